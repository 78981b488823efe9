/*
 * Lays out the announcement: a cover behind, and on it a paper with headline, scrolling text and
 * one button. The frame's height of 640 is also the upper limit for the sheet, because
 * LyLoginNotice only ever shrinks `img_well` from the height it has here. Cover, cross and button
 * all close the layer.
 */
import { button, close, column, cover, frame, headline, layout, over, paper, picture, prose, title } from '../kit/pieces';

export default layout(
  'LyLogin',
  'LyLoginNotice',
  over(
    { btn_close: cover() },
    {
      group_loginNotice: paper(
        { label_title: title('公告') },
        { btn_close1: close() },
        { label_name: headline('江湖告示', { size: 40, color: 'jade', margin: [10, 0, 0, 0] }) },
        frame(
          { width: 646, height: 640 },
          {
            img_well: picture('well', { at: 'fill' }),
            group_notice: column(
              { at: 'fill', scroll: 'vertical', pad: 24, opaque: true },
              {
                label_txt: prose('', {
                  sample: '一竿在手，江湖我有。\n\n各路少侠：渡口已开，鱼汛正旺。钓得神兵莫忘披挂，遇着强敌记得先练功。',
                }),
              },
            ),
          },
        ),
        { btn_ok: button('gold', '知道了', { width: 300, height: 84 }) },
      ),
    },
  ),
);
