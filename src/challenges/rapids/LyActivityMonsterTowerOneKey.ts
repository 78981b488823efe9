/*
 * Lets the player rank buff kinds in a series of combo boxes and saves each change at once with a
 * towerPreset request. Setup fills the boxes first and then shows the stored wishes, because a
 * wish can only be shown if its value is among the box's options. The big button sends the same
 * request with place 0, then refreshes the tower view and closes this one.
 */
import { open, update } from '../../foundation/views';
import { Events } from '../../kit/events';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { buffKinds } from '../../tables/rapids';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyActivityMonsterTowerOneKey.ui';
import { texts, towerNow } from './tower';

/** Which buffs the player likes best, so that they are chosen for him. */
export class LyActivityMonsterTowerOneKey extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_detail, btn_comfirm } = group_main.parts;
    bringUp(this, group_main);
    // Without a table row or a preset the help view still opens, with an empty detail.
    const detail = LocaleData.getActivityXml(ACTIVITY_ID.MONSTOR_TOWER)?.detailPreset ?? '';
    btn_detail.onClick(() => open('LyGuideDetail', { title: texts.STR401, detail }));
    const places = [texts.STR411, texts.STR412, texts.STR413, texts.STR414, texts.STR415];
    // Labels are matched to texts by position; one beyond the fifth text would be left blank.
    for (const [index, label] of series(group_main, 'label_prop').entries()) label.text = places[index] ?? '';
    // Place 0 is none of the ranked places, which count from 1, so this request can't overwrite a
    // wish.
    btn_comfirm.onClick(() =>
      this.ask('towerPreset', { place: 0, attr: 0 }, () => {
        update('LyActivityMonsterTower');
        this.close();
      }),
    );
    this.#fillBoxes();
    this.#showWishes();
  }

  /**
   * Only the values are refreshed. Running #fillBoxes again would add a second set of listeners to
   * each box.
   */
  override redraw(): void {
    this.#showWishes();
  }

  #fillBoxes(): void {
    // Option 0 comes first and stands for no wish, the same value #showWishes falls back to for a
    // place without an entry.
    const options = [['0', StrVal.COMMON.STR19] as const, ...buffKinds(LocaleData.getTowerBuffItems())];
    for (const [index, box] of series(this.parts.group_main, 'combo_prop').entries()) {
      // Values and names come from the same array in the same order; the two lists must stay
      // parallel, or a box would send a different kind from the one it shows.
      box.values = options.map(([value]) => value);
      box.items = options.map(([, name]) => name);
      box.on(Events.STATUS_CHANGED, () => {
        // Choosing value 3 in the second box sends place 2, attr 3.
        this.ask('towerPreset', { place: index + 1, attr: Number(box.value) }, () => this.#showWishes());
      });
      box.on(Events.OPEN, () => {
        // Worked out at each opening, so the ticks follow the latest state. The numbers become
        // strings because the option values are strings and includes compares strictly.
        const wishes = towerNow().preinstall.map(String);
        for (const [option, row] of (box.list?.rows ?? []).entries()) {
          const mark = row.getChild('img_check');
          if (mark) mark.visible = wishes.includes(box.values[option] ?? '');
        }
      });
    }
  }

  #showWishes(): void {
    const { preinstallStart, preinstall } = towerNow();
    this.parts.group_main.parts.btn_comfirm.title = preinstallStart ? texts.STR403 : texts.STR402;
    for (const [index, box] of series(this.parts.group_main, 'combo_prop').entries()) {
      const wish = String(preinstall[index] ?? 0);
      // A stored wish that is not among the options leaves the box as it was.
      if (box.values.includes(wish)) box.value = wish;
    }
  }
}
