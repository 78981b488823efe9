/*
 * Builds the skill tip from a heading with name and level, a divider and the description; the
 * function is exported so that other layouts can have the same parts with their own samples.
 */
import { divider, layout, name, prose, row, tip } from '../../kit/pieces';

/** A skill beside the cell that was touched. */
export const skillTip = (sample: string, words: string) =>
  tip(
    row(
      { height: 40, gap: 14 },
      {
        label_name: name('', { size: 30, grow: 1, sample }),
        label_level: name('', { size: 26, color: 'gold', align: 'right', width: 90, sample: '3级' }),
      },
    ),
    divider(),
    { label_desc: prose('', { size: 25, leading: 10, sample: words }) },
  );

export default layout('CCommon', 'LyEliteTips', skillTip('撑开一千把', '伞面挡下10%伤害，持续2回合'));
