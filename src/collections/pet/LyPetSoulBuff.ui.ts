/*
 * Lays out the sheet for choosing a passive: four places in a well on top, the name and effect of
 * the choice in the middle, and a list of passives in four columns below. Places and choices use
 * the same cell, petBuffCell, so LyPetSoulBuff fills both in one way. The hint is visible until a
 * first choice hides it.
 */
import { petBuffCell } from '../../kit/common/cells.ui';
import { button, close, column, cover, layout, list, name, note, numbered, over, paper, row, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/**
 * Words for the samples of the list. Sixteen of them make four full rows, and their order counts:
 * the first twelve get one quality frame, the last four another.
 */
const choices = [
  '连击',
  '反击',
  '暴击',
  '闪避',
  '吸血',
  '击晕',
  '抗连击',
  '抗反击',
  '抗暴击',
  '抗闪避',
  '抗吸血',
  '抗击晕',
  '最终增伤',
  '最终减伤',
  '强化爆伤',
  '强化侠侣',
];

/**
 * The places are numbered from 1, hence the index - 1 when a sample title is picked: place 1 shows
 * a passive and the other three are empty.
 */
export default layout(
  'LyPet',
  'LyPetSoulBuff',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        title('择一而悟'),
        { btn_close1: close() },
        row(
          { back: 'well', height: 116, gap: 12, justify: 'center' },
          numbered('group_buff', 1, 4, index =>
            use(petBuffCell, {
              width: 144,
              height: 76,
              sample: {
                title: ['暴击', '', '', ''][index - 1] ?? '',
                img_quality: index === 1 ? 'ui://CCommon/frame_fangkuaidi2' : 'cell_empty',
              },
            }),
          ),
        ),
        column(
          { gap: 8 },
          { label_buffName: name('', { size: 32, align: 'center', sample: '最终增伤' }) },
          { label_hint: note('从下面选一项，悟入此位', { size: 26, align: 'center', at: 'center', width: 600 }) },
          { label_buffDec: text('', { size: 28, bold: true, color: 'better', align: 'center', sample: '最终增伤+5%' }) },
        ),
        {
          list_buff: list(petBuffCell, {
            height: 440,
            grow: 1,
            columns: 4,
            gap: [18, 14],
            select: 'single',
            sample: choices.map((words, index) => ({
              title: words,
              label_level: '10',
              img_quality: `ui://CCommon/frame_fangkuaidi${index < 12 ? 2 : 3}`,
            })),
          }),
        },
        row(
          { gap: 22, justify: 'center' },
          {
            btn_close2: button('paper', texts.STR40, { width: 200, height: 84 }),
            btn_save: button('gold', texts.STR64, { width: 320, height: 84 }),
          },
        ),
      ),
    },
  ),
);
