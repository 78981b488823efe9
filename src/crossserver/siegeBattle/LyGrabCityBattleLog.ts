/*
 * Joins the own city's defend or attack record with clan data and draws the result as rows ordered
 * by harm. The record gives a guid and a harm, so names and flags come from the stored cities,
 * handed in at creation and fetched again on update. Both tabs and the update end in the same
 * drawing step, which also remembers the open tab so that an update does not switch it.
 */
import type { SiegeClan } from '#generated/messages';
import { bringUp } from '../../shared/ui/animations';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { ownCity } from '../siege/event';
import { askGroup, attackCity, ownGroup } from './cities';
import { showClanRow } from './clanRow';
import type ui from './LyGrabCityBattleLog.ui';

/** Who has attacked the own city, and whom the own clan has attacked. */
export class LyGrabCityBattleLog extends ViewLayer<typeof ui> {
  #cities: readonly SiegeClan[] = [];
  #shown: 'defend' | 'attack' = 'defend';

  onViewCreate(cities: readonly SiegeClan[]): void {
    const { group_main } = this.parts;
    const { btn_sj, btn_jg } = group_main.parts;
    this.#cities = cities;
    bringUp(this, group_main);
    btn_sj.onClick(() => this.#show('defend'));
    btn_jg.onClick(() => this.#show('attack'));
    this.#show('defend');
  }

  /** One comes back from an attack. */
  override onViewUpdate(_news?: object): void {
    askGroup(this, ownGroup(), cities => {
      this.#cities = cities;
      this.#show(this.#shown);
    });
  }

  #show(shown: 'defend' | 'attack'): void {
    const { list_all, img_empty_mask } = this.parts.group_main.parts;
    // An entry whose guid is not among the stored cities is dropped. flatMap builds a new array,
    // so sorting leaves the record itself untouched: harms 5, 9, 7 become places 9, 7, 5.
    const lines = (ownCity()?.[shown] ?? [])
      .flatMap(({ guid, harm }) => {
        const city = this.#cities.find(other => other.guid === guid);
        return city ? [{ city, harm }] : [];
      })
      .sort((a, b) => b.harm - a.harm);
    this.#shown = shown;
    list_all.itemRenderer = (index, { parts }) => {
      const line = lines[index];
      if (!line) return;
      showClanRow(parts, index + 1, line.city, line.harm);
      parts.btn_atk.setClick(() => attackCity(line.city));
    };
    img_empty_mask.visible = !lines.length;
    setFguiGlistDelayNumItems(list_all, lines.length);
  }
}
