import { nToFStr, random } from '../../foundation/helpers';
import { UIPackage } from '../../kit/UIPackage';
import { playCommonDropAni } from '../../shared/ui/animations';
import { showSpine } from '../../shared/ui/effects';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import type { BattleField } from './BattleField';
import type { BattleObject } from './BattleObject';
import type { box } from './LyBattleMain.ui';

/** How far the hunt of an invading boss has come: the damage done, and a chest for every monster that fell. */
export class InvasionProgress {
  readonly #parts: BattleField['parts'];
  #replaceMonsterNum = 0;

  constructor(parts: BattleField['parts']) {
    this.#parts = parts;
    parts.group_progressboss.visible = true;
    this.showCount(0);
    this.showHealth(0, 0);
  }

  showName(name: string): void {
    this.#parts.group_progressboss.parts.label_boss.text = name;
  }

  showHealth(hp: number, max: number): void {
    const { bar_bloodboss } = this.#parts.group_progressboss.parts;
    bar_bloodboss.max = max;
    bar_bloodboss.value = max - hp;
    bar_bloodboss.text = `${nToFStr(max - hp)}/${nToFStr(max)}`;
  }

  showCount(count: number): void {
    const { label_count, loader_spine_box } = this.#parts.group_progressboss.parts;
    label_count.text = count;
    if (count > 0) showSpine(loader_spine_box, UI_EFF_NAME.spine_battlebox, { loop: false });
  }

  /** A chest flies from the fallen monster to the others. It has its own time, however fast the battle runs. */
  playBossDropAni(figure: BattleObject): void {
    const chest = UIPackage.createObject<typeof box>('LyBattleMain', 'group_box');
    const { group_progressboss, group_battle } = this.#parts;
    const { img_box } = group_progressboss.parts;
    group_battle.parts.group_iner_eft.addChild(chest);
    const start = figure.getSkeAniBoneInContentPos('');
    const end = { x: group_progressboss.x + img_box.x, y: group_progressboss.y + img_box.y };
    playCommonDropAni(
      () => {
        chest.dispose();
        this.showCount(++this.#replaceMonsterNum);
      },
      chest,
      { x: start.x - chest.width / 2, y: start.y - chest.height },
      random(-200, 200),
      150,
      end,
    );
  }
}
