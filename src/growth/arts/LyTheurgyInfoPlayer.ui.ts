/*
 * Lays out the panel for an art on somebody else's side: a cover behind, and a sheet of paper in
 * front. The sheet goes from the shared header to the skill text with the gains under it, and ends
 * with two named seal places side by side. Header, gains and seal places come from the shared
 * cells, so a change there shows here too.
 */
import { close, column, controller, cover, layout, over, paper, picture, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { about, gains, heading, namedSealPlace } from './cells.ui';

const texts = StrVal.LYTHEURGY;

/**
 * The box keeps its 150 height whatever the length of the skill text, so the divider and the gains
 * below it stay where they are.
 */
const effect = { size: 26, fit: 'box', leading: 12, width: 606, height: 150, valign: 'top' } as const;

/** An art that somebody else wears. */
export default layout(
  'LyTheurgy',
  'LyTheurgyInfoPlayer',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { c1: controller(3) },
        { label_title: title(texts.STR29), btn_close: close() },
        about(),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 10 },
          { n69: heading(texts.STR5) },
          {
            label_skillDes: text('', {
              ...effect,
              sample: '怒气满时化出万道剑影，对全体对手造成320%伤害，并令其防御降低两成，持续两回合。',
            }),
          },
          picture('divider', { width: 606 }),
          gains(),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 12 },
          { n66: heading(texts.STR19) },
          row(
            { gap: 14 },
            {
              loader_yj1: namedSealPlace({ icon: 'seals_sun_3', name: '深琢日印', effect: '强化爆伤+20.4%' }),
              loader_yj2: namedSealPlace({ icon: 'seals_moon_2', name: '浅雕月印', effect: '强化暴击+8.1%' }),
            },
          ),
        ),
      ),
    },
  ),
);
