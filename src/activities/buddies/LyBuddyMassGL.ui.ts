/** What the wheel holds, the rare first, and how often it comes. */
import { itemCell } from '../../kit/common/cells.ui';
import { sampleItems } from '../../kit/common/samples.ui';
import type { Sample } from '../../kit/draft';
import { close, column, cover, layout, list, name, over, paper, row, section, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * One prize of the inner list. The view fills `group_item` and `label_name` by these names from
 * the same item.
 */
const prize = column(
  { width: 118, gap: 8, align: 'center' },
  { group_item: use(itemCell, { size: 104 }) },
  { label_name: text('', { size: 22, align: 'center', width: 118, sample: '云雾茶' }) },
);

/**
 * One group of prizes. The inner list does not scroll: the view resizes it to its items and then
 * sets the height of the whole row from it.
 */
const share = column(
  { back: 'well', pad: [14, 18, 18, 18], gap: 12 },
  row(
    { height: 44 },
    { label_title: section('', { grow: 1, sample: '稀有奖励' }) },
    { label_gv: name('', { color: 'gold', align: 'right', width: 140, sample: '12.50%' }) },
  ),
  { list_item: list(prize, { columns: 5, gap: [12, 4], scroll: false, sample: 5 }) },
);

/**
 * Makes the sample of one group. The first three fields of each tuple go to the item cells, the
 * fourth becomes the name below the prize, under a key that counts from 0: the second prize of the
 * first group gives `list_item.1.label_name` the value '油纸伞'.
 */
const shown = (words: string, part: string, ...things: readonly (readonly [number, string, string, string])[]): Sample => ({
  label_title: words,
  label_gv: part,
  ...sampleItems('list_item', ...things.map(([grade, icon, count]) => [grade, icon, count] as const)),
  ...Object.fromEntries(things.map(([, , , called], index) => [`list_item.${index}.label_name`, called])),
});

/**
 * The view finds its parts by the names given here: `btn_back` at the root, `btn_close` and
 * `list_all` inside `group_main`. The `label_title` of the paper has a fixed text, while the one
 * in each row takes the caption of its group. The sample shares add up to 100%.
 */
export default layout(
  'LyEliteMonster',
  'LyBuddyMassGL',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYBUDDYMASS.STR11), btn_close: close() },
        {
          list_all: list(share, {
            height: 850,
            gap: 14,
            sample: [
              shown(
                '稀有奖励',
                '2.00%',
                [6, 'treasures_lamp_1', '1', '莲花灯'],
                [6, 'treasures_umbrella_1', '1', '油纸伞'],
                [6, 'goods_feather_6', '100', '凤羽'],
                [6, 'goods_key_6', '2', '玄钥'],
                [6, 'books_wind_4', '1', '听风诀'],
              ),
              shown(
                '高级奖励',
                '12.00%',
                [5, 'goods_letter_4', '1', '名帖'],
                [5, 'goods_feather_5', '30', '灵羽'],
                [5, 'goods_key_5', '1', '金钥'],
                [5, 'goods_herb_5', '20', '灵草'],
                [5, 'icon_jade', '90', '玉璧'],
              ),
              shown(
                '普通奖励',
                '86.00%',
                [3, 'goods_berries_4', '5', '朱果'],
                [3, 'goods_herb_4', '80', '青草'],
                [3, 'icon_jade', '30', '玉璧'],
                [3, 'icon_coins', '4000', '铜钱'],
                [3, 'goods_ore_4', '5', '精铁'],
              ),
            ],
          }),
        },
      ),
    },
  ),
);
