/*
 * Lays out the dialog of clan titles: a picture of the highest one over a view of the yard, then
 * two rows of three steps and the rules in prose. The names given to parts here are what the
 * view's code destructures, and its types come from this default export, so renaming a part breaks
 * the code that fills it.
 */
import { close, column, cover, frame, headline, layout, over, paper, picture, prose, row, text, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { phase } from '../cells.ui';

/**
 * These names and the badges below only feed `sample`; the view sets the shown names and pictures
 * from the table of titles.
 */
const names = ['潜龙在渊', '锋芒毕露', '声名鹊起', '威震四方', '雄霸江湖', '独步寰宇'] as const;
const badges = [
  'icon_shengmingjianqi',
  'icon_fengmangbilu',
  'icon_weimingyuanyang',
  'icon_shengweihaodang',
  'icon_mingdongtianxia',
  'icon_xiongbahuanyu',
] as const;

/**
 * One step of the ladder. The narrow index type keeps both lookups inside their six entries, and
 * every step gets the same two part names, so one loop can fill them all.
 */
const step = (index: 0 | 1 | 2 | 3 | 4 | 5) =>
  column(
    { width: 190, gap: 8, align: 'center' },
    { img_icon: phase({ size: 116, sample: badges[index] }) },
    { label_title: text('', { size: 26, bold: true, align: 'center', sample: names[index] }) },
  );

/**
 * Containers without a name add no level to `parts`: group_phase0 sits inside a column and a row,
 * yet is reached straight from group_titleDec. Wrapping the steps in a named part would change
 * that path.
 */
export default layout(
  'LyClan',
  'LyClanTitle',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 18, pad: [52, 30, 40, 30] },
        { label_bxl: title(StrVal.LYCLAN.STR133), btn_close1: close() },
        frame(
          { width: 646, height: 300 },
          { group_view: view('clan_yard', [760, 280], { width: 646, height: 300, through: true }) },
          picture('rays', { size: 420, at: 'center', y: -20, alpha: 0.7, through: true }),
          { img_highestPhase: phase({ size: 190, at: 'center', y: -34, sample: 'icon_mingdongtianxia' }) },
          text('历史最高', {
            size: 24,
            bold: true,
            color: 'pale',
            stroke: 3,
            strokeColor: 'night',
            at: 'top left',
            x: 18,
            y: 14,
            width: 120,
          }),
          {
            label_highestPhase: headline('', {
              size: 50,
              at: 'bottom',
              y: -10,
              width: 400,
              color: 'pale',
              stroke: 3,
              strokeColor: 'night',
              sample: '雄霸江湖',
            }),
          },
        ),
        {
          group_titleDec: column(
            { width: 646, gap: 18 },
            column(
              { back: 'well', pad: [18, 20], gap: 16 },
              row({ justify: 'between' }, { group_phase0: step(0), group_phase1: step(1), group_phase2: step(2) }),
              row({ justify: 'between' }, { group_phase3: step(3), group_phase4: step(4), group_phase5: step(5) }),
            ),
            {
              label_dec: prose('', {
                size: 24,
                color: 'note',
                markup: true,
                sample:
                  '一、头衔高低\n由低到高依次为：潜龙在渊、锋芒毕露、声名鹊起、威震四方、雄霸江湖、独步寰宇。\n二、头衔升降\n1. 依单刀赴会的名次升降。\n2. 头名升一级，末名降一级，其余不动。\n3. 曾达到的最高头衔会留在帮史中，风雨不改。',
              }),
            },
          ),
        },
      ),
    },
  ),
);
