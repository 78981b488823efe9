/*
 * Lays out the window that sums up a finished run. Over a full cover stands one centred column:
 * rays, a title image, a stage with the hero, the pet and the win count, and below it a paper
 * panel with the verdict, three gains and a button. The helpers gain, word and number build the
 * three gains, so that these differ in caption, colour and part names alone. Captions are read
 * from StrVal here, while the changing labels start empty.
 */
import { figure } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import { button, caption, column, cover, frame, layout, loader, name, note, over, picture, rays, row, text, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

type Words = Readonly<Record<string, ReturnType<typeof text>>>;
/**
 * C and V are generic so that the exact keys survive. Typed as plain Words they would widen to any
 * string, and the type of the layout would no longer know label_oncePrestige and its neighbours.
 */
const gain = <const C extends Words, const V extends Words>(words: C, value: V) =>
  column({ grow: 1, back: 'well', pad: [12, 8], gap: 4, align: 'center' }, words, value);
const word = (words: string) => note(words, { size: 24, align: 'center' });
const number = (color: 'better' | 'worse' | 'gold', sample: string) => text('', { size: 42, brush: true, color, align: 'center', sample });

/**
 * The widths hang together: the paper is 706 wide and padded by 36 on both sides, which leaves the
 * 634 of the row. Two gaps of 14 take 28 of it, so the three gains of equal grow share 606, or 202
 * each. Whoever changes one of these numbers has to change the others.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloBattleResult',
  over(
    { btn_close: cover() },
    {
      main: column(
        { at: 'center', width: 750, gap: 0, align: 'center' },
        rays({ at: 'top', y: -190, through: true }),
        { img_title: loader({ width: 460, height: 128, sample: 'ui://LyClanSolo/word_qikaidesheng' }) },
        frame(
          { width: 700, height: 380 },
          picture('stage', { at: 'bottom', width: 400 }),
          {
            group_spine_ram: use(figure, {
              size: 272,
              at: 'bottom',
              y: -48,
              through: true,
              sample: { loader_spine_role: 'thumb_js_hero_3_1' },
            }),
          },
          { loader_spine_pet: petFigure(116, { at: 'bottom', x: 140, y: -40 }, 'left') },
          {
            label_onceWinCount: caption('', {
              size: 52,
              brush: true,
              color: 'glow',
              at: 'left',
              x: 40,
              y: -40,
              width: 180,
              sample: '12连胜',
            }),
          },
        ),
        column(
          { width: 706, back: 'paper', pad: [34, 36, 36, 36], gap: 22, align: 'center' },
          {
            label_dec: name('', {
              size: 28,
              align: 'center',
              fit: 'box',
              leading: 10,
              width: 620,
              height: 76,
              sample: '您在本次战斗中以一当十，成功击败【大漠孤烟】漠北商会的12名成员。',
            }),
          },
          row(
            { width: 634, gap: 14 },
            gain({ label_str52: word(texts.STR52) }, { label_oncePrestige: number('gold', '+100') }),
            gain({ label_str53: word(texts.STR53) }, { label_winScoreChange: number('better', '+486') }),
            gain({ label_str54: word(texts.STR54) }, { label_opponentClanScoreChange: number('worse', '-120') }),
          ),
          { label_ok: button('gold', texts.STR55, { width: 340, height: 84 }) },
        ),
      ),
    },
  ),
);
