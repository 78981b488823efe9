import type ui from '../../kit/common/bonds.ui';
import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import { StrVal } from '../../vocabulary/StrVal';
import { setPaleColor } from './colours';
import { fitSheet } from './lists';
import { layOver } from './places';

/** What a set gives at one of its levels. */
export interface BondLevel {
  readonly level: string;
  /** What it takes, with how many members are so far. */
  readonly condition: string;
  readonly gain: string;
  readonly isReached: boolean;
}

const reached = 0x2b841c;
const ahead = 0x909090;

/** What a set gives: green once it does, grey as long as it only would. */
export const showBondGain = (label: GTextField, gain: string, isReached: boolean): void => {
  label.text = gain;
  setPaleColor(label, isReached ? reached : ahead);
};

/** Lays the table of a set over a screen, level by level. */
export const showBondLevels = (owner: GComponent, name: string, levels: readonly BondLevel[]): void => {
  const table = layOver<typeof ui>(owner, 'LyEliteMonster', 'group_jbInfo');
  const { label_title, btn_close, list_all } = table.parts.group_main.parts;
  label_title.text = name;
  for (const button of [btn_close, table.parts.btn_back]) button.onClick(() => table.dispose());
  list_all.itemRenderer = (index, { parts: { label_level, label_des, label_jc, label_attr } }) => {
    const row = levels[index];
    if (!row) return;
    label_level.text = row.level;
    label_des.text = row.condition;
    label_jc.text = StrVal.LYELITEMONSTER.STR30;
    showBondGain(label_attr, row.gain, row.isReached);
  };
  list_all.numItems = levels.length;
  fitSheet(list_all);
};
