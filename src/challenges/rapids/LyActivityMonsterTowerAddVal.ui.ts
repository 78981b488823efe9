/*
 * Builds the dialog in which a new buff is chosen: a title, a view of the tower scene, the eight
 * current places, the offer with its description, and two buttons. The scene and the places are
 * exported because the slot-choosing dialog shows them too, so a change to either affects both
 * dialogs. Only the height of the scene is left to the caller.
 */
import { living } from '../../kit/common/figures.ui';
import { button, close, column, cover, frame, heading, layout, list, note, over, paper, picture, row, text, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { buff, held, locked } from './buffs.ui';

const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/**
 * Three held buffs and five locks give eight samples, which fill the four columns of the places
 * list in two full rows. The line break and second word are appended here, so the array needs only
 * the stage, such as 9-1.
 */
const now = [
  held('利刃', '3', 4),
  held('壮血', '1', 2),
  held('饮血', '2', 3),
  ...['9-1', '13-1', '18-1', '24-1', '31-1'].map(at => locked(`${at}\n解锁`)),
];

/** Somebody stands in the light before the tower. */
export const lesson = (height: number) =>
  view(
    'scene_rapidsTower',
    [375, 700],
    { width: 646, height, zoom: 0.87, through: true },
    picture('glow', { at: 'bottom', y: 40, size: 330 }),
    living('ren_monk', 0.74, { at: 'bottom', y: -20 }),
  );

/** The eight places as they are now. */
export const places = frame(
  { width: 622, height: 280 },
  { list_attr: list(buff, { at: 'fill', columns: 4, gap: [24, 36], scroll: false, sample: now }) },
);

/**
 * Two lists bear the name list_attr: one inside group_attr8 for the places the player has, one
 * directly under group_main for the offer. They don't clash because each is reached through its
 * own parent, but moving either up or down a level would break the code that looks it up.
 */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerAddVal',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18, pad: [46, 30, 36, 30] },
        { label_title: title(texts.STR301), btn_close: close() },
        { group_view: lesson(250) },
        { group_attr8: places },
        column(
          { back: 'well', width: 646, pad: [18, 20, 22, 20], gap: 16, align: 'center' },
          { label_add: heading(texts.STR302, { width: 500 }) },
          {
            list_attr: list(buff, {
              arrange: 'row',
              width: 480,
              height: 140,
              gap: 46,
              pad: 6,
              scroll: false,
              align: 'center',
              sample: [held('要害', '', 5), held('利刃', '', 4), held('滑步', '', 2)],
            }),
            label_attrdesc: text('', { size: 32, bold: true, color: 'better', align: 'center', sample: '攻击 +4%' }),
            label_desc: note('', { align: 'center', sample: '剩余可选次数：3' }),
          },
        ),
        row(
          { width: 646, gap: 24, justify: 'center' },
          {
            btn_cancel: button('paper', StrVal.COMMON.STR32, { width: 220, height: 84 }),
            btn_comfirm: button('gold', StrVal.COMMON.STR33, { width: 320, height: 84 }),
          },
        ),
      ),
    },
  ),
);
