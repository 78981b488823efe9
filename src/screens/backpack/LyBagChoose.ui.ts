/*
 * Lays out the dialogue for chests of choice: the chest's head, a well with the offers, the sum
 * chosen and the button to open. Two lists lie on the same spot, one for goods and one for arts;
 * the latter starts hidden, and the screen's code shows one of them. Both cells are built from the
 * same `pick` and `owned`, so one method can fill either.
 */
import { artCell } from '../../kit/common/arts.ui';
import { itemCell } from '../../kit/common/cells.ui';
import { button, column, cover, frame, group, layout, list, name, over, paper, picture, round, row, text, use } from '../../kit/pieces';
import { chestHead } from './cells.ui';

/** How many of one thing to take. */
const pick = row(
  { width: 188, height: 72, gap: 0, justify: 'between' },
  { btn_jianshao: round('minus', { size: 52 }) },
  { label_number: name('0', { align: 'center', width: 44, margin: [0, -6], sample: '1' }) },
  { btn_add: round('plus', { size: 52 }) },
);

/** The player has some already. */
const owned = group(
  'group_have',
  row({ at: 'top left', x: 6, y: 6, height: 34, pad: [0, 10], back: 'tag_jade' }, text('已有', { size: 22, bold: true, color: 'cream' })),
);

/**
 * Three columns of 200 with two gaps of 8 and 14 of padding at each side take 644; a wider cell
 * needs a wider list.
 */
const goods = column(
  { width: 200, back: 'row', pad: [16, 6, 8, 6], gap: 8, align: 'center' },
  { item: use(itemCell) },
  { label_name: name('', { size: 26, align: 'center', width: 184, sample: '云雾茶' }) },
  pick,
  owned,
);
/**
 * Has no name of its own below the picture, unlike the cell of goods; the code for this list sets
 * none.
 */
const arts = column(
  { width: 200, back: 'row', pad: [16, 6, 8, 6], gap: 8, align: 'center' },
  { the: use(artCell, { size: 138 }) },
  pick,
  owned,
);

/**
 * Keys with a dot reach into the nested `item` cell, the others are parts of the goods cell
 * itself. The count within `item` is what one chest gives, `label_number` how many are taken.
 */
const offer = (grade: number, icon: string, words: string, count: string) => ({
  'item.loader_back': `quality_${grade}`,
  'item.loader_icon': icon,
  'item.label_count': '1',
  label_name: words,
  label_number: count,
});

/** A chest of choice: as many things as there are chests, in any mixture. */
export default layout(
  'LyBackPack',
  'LyBagChoose',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18, pad: [28, 30, 36, 30] },
        chestHead,
        frame({ height: 544 }, picture('well', { at: 'fill' }), {
          list_item: list(goods, {
            at: 'fill',
            columns: 3,
            gap: [12, 8],
            pad: [14, 14],
            sample: [
              offer(7, 'treasures_bell_1', '听潮铃', '1'),
              offer(7, 'treasures_umbrella_1', '烟雨伞', '0'),
              offer(7, 'treasures_flute_1', '折柳笛', '2'),
              offer(6, 'treasures_lamp_1', '渔火灯', '0'),
              offer(6, 'treasures_gourd_1', '醉仙葫', '0'),
              offer(6, 'treasures_mirror_1', '照影镜', '0'),
            ],
          }),
          list_the: list(arts, { at: 'fill', columns: 3, gap: [12, 8], pad: [14, 14], hidden: true, over: true, sample: 0 }),
        }),
        { label_haveNumber: name('', { align: 'center', markup: true, width: 500, sample: '已选择：[color=#2b7f4c](3/5)[/color]' }) },
        { btn_use: button('gold', '打开', { width: 340, height: 88 }) },
      ),
    },
  ),
);
