/*
 * Lays out the sheet of gathered strength: four bonus lines in two rows, and below them a grid of
 * nine soul cells. Two small helpers keep the lines alike and leave only the value's name to each
 * of them.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { close, column, cover, frame, layout, list, over, paper, picture, row, section, text, title, use } from '../../kit/pieces';

/**
 * The generic keeps the exact key of `value`, such as label_atk, in the result's type; a plain
 * record would lose it for code that reads these parts.
 */
const line = <V extends Readonly<Record<string, ReturnType<typeof text>>>>(icon: string, words: string, value: V) =>
  row(
    { grow: 1, height: 64, back: 'row', pad: [0, 18], gap: 10 },
    picture(icon, { size: 40 }),
    text(words, { size: 26, color: 'note', grow: 1 }),
    value,
  );
const gain = (sample: string) => text('', { size: 30, bold: true, color: 'better', align: 'right', width: 110, sample });

/**
 * Both lists serve only the samples, one entry per soul. Only the length of this one is used, to
 * make nine cells.
 */
const souls = ['村民', '渔夫', '樵夫', '守夜犬', '纸伞女', '石像鬼', '雾狐', '摆渡人', '白猿'] as const;
const seals = ['sun', 'moon', 'stars', 'mountain', 'fish', 'bird', 'cup', 'river', 'fire'] as const;

/**
 * The grid fills its column exactly: three cells of 132, two gaps of 40 and a padding of 85 on
 * each side make 646. In the samples, index 4 gets quality 4 and a count of 14.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleAddArr',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        title('雾岛属性'),
        { btn_close: close() },
        column(
          { width: 646, gap: 12 },
          row({ gap: 14 }, line('buff_110', '攻击', { label_atk: gain('+12%') }), line('buff_118', '生命', { label_hp: gain('+9%') })),
          row({ gap: 14 }, line('buff_111', '防御', { label_def: gain('+7%') }), line('buff_114', '敏捷', { label_mj: gain('+5%') })),
        ),
        column({ width: 646, gap: 12 }, section('收集的魂力'), {
          list_item: list(frame({ width: 132, height: 118 }, { group_item: use(itemCell) }), {
            columns: 3,
            back: 'well',
            pad: [18, 85],
            gap: [18, 40],
            scroll: false,
            sample: souls.map((_, index) => ({
              'group_item.loader_back': `quality_${3 + Math.floor(index / 3)}`,
              'group_item.loader_icon': `seals_${seals[index]}_4`,
              'group_item.label_count': `${26 - index * 3}`,
            })),
          }),
        }),
      ),
    },
  ),
);
