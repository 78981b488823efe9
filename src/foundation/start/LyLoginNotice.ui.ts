/*
 * Lays out the announcement window, with the text in a column that scrolls vertically, so that an
 * announcement taller than 640 can still be read to its end.
 */
import { column, layout, row } from '../../kit/layout';
import { button, close, cover, headline, over, paper, prose, title } from '../../kit/pieces';

/**
 * `btn_close` covers the area behind the sheet, while `btn_close1` and `btn_ok` lie on it.
 */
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
        {
          group_notice: column(
            { height: 640, scroll: 'vertical', back: 'well', pad: 24, opaque: true },
            {
              label_txt: prose('', {
                sample: '一竿在手，江湖我有。\n\n各路少侠：渡口已开，鱼汛正旺。钓得神兵莫忘披挂，遇着强敌记得先练功。',
              }),
            },
          ),
        },
        row({ height: 84, justify: 'center' }, { btn_ok: button('gold', '知道了', { width: 300, height: 84 }) }),
      ),
    },
  ),
);
