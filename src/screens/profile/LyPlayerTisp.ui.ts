import { cover, heading, layout, over, paper } from '../../kit/pieces';
import { gemSets, pet, retainers } from './panels.ui';

const sheet = { width: 640, pad: [30, 34, 38, 34], gap: 14, align: 'left' } as const;

/** More about a part of a build: its retainers, its gems or its pet. One of the three shows. */
export default layout(
  'LyPlayerInfo',
  'LyPlayerTisp',
  over(
    { btn_close: cover() },
    {
      group_elite: paper(sheet, retainers()),
      group_gem1: paper(sheet, { hidden: true }, { label_str105: heading('八卦游龙') }, gemSets(620)),
      proup_pet1: paper(sheet, { hidden: true }, pet()),
    },
  ),
);
