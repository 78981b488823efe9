/*
 * Draws the sheet for picking a flag: a large preview over a strip of scenery, a grid of choices,
 * a line of warning and the confirm button. A choice is a radio button whose up and down pages
 * swap the plain background for the lit one, so the view has to set the selected row but not its
 * look. LyClanFlag fills the grid and decides whether the warning shows.
 */
import { button, close, controller, cover, frame, layout, list, loader, over, paper, picture, pressable, text } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { flag, heading } from '../cells.ui';

const texts = StrVal.LYCLAN;

/** A flag to choose; a lock on those that the clan has not won. */
const choice = pressable(
  frame(
    { width: 198, height: 204 },
    { button: controller('up', 'down') },
    picture('row', { at: 'fill', on: { button: 'up' } }),
    picture('row_on', { at: 'fill', on: { button: 'down' } }),
    { img_flag: flag({ size: 132, at: 'center', y: -8 }) },
    { img_ownFlag: picture('mark_locked', { at: 'top right', x: -6, y: 6, size: 44, hidden: true }) },
    { label_isFlag: text('使用中', { size: 24, bold: true, color: 'better', align: 'center', at: 'bottom', y: -8, width: 180 }) },
  ),
  { mode: 'radio', press: 0.97 },
);

/**
 * Two rows of 204, the gap of 14 between them and two pads of 14 take 450 of the list's 452, so
 * six flags fit and a seventh needs scrolling. In the samples ' ' blanks label_isFlag, whose words
 * would otherwise show on those flags too.
 */
export default layout(
  'LyClan',
  'LyClanFlag',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 18, pad: [52, 30, 36, 30] },
        { label_bxl: heading(texts.STR69), btn_close1: close() },
        frame(
          { width: 646, height: 300 },
          { group_sky: view('clan_yard', [760, 300], { width: 646, height: 300, through: true }) },
          picture('glow', { size: 300 }),
          { img_icon: loader({ size: 260, sample: 'icon_bangpaiqizhihuo' }) },
        ),
        {
          list_flag: list(choice, {
            columns: 3,
            width: 646,
            height: 452,
            back: 'well',
            pad: 14,
            gap: 14,
            select: 'single',
            sample: [
              { img_flag: 'icon_bangpaiqizhijin', label_isFlag: ' ' },
              { img_flag: 'icon_bangpaiqizhimu', label_isFlag: ' ' },
              { img_flag: 'icon_bangpaiqizhishui' },
              { img_flag: 'icon_bangpaiqizhihuo', label_isFlag: ' ' },
              { img_flag: 'icon_bangpaiqizhitu', label_isFlag: ' ' },
              { img_flag: 'icon_bahuangqiz', label_isFlag: ' ' },
            ],
          }),
        },
        { label_str60: text(texts.STR60, { size: 24, color: 'worse', align: 'center', width: 646 }) },
        { btn_ok: button('gold', texts.STR91, { width: 360, height: 84 }) },
      ),
    },
  ),
);
