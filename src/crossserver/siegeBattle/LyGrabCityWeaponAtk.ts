/*
 * Shows the cities it is handed, with flag, level and remaining walls, and fires the crossbow at
 * the one picked. It does no filtering of its own; the caller decides which cities are targets.
 * Closing the layer is what refreshes the weapon layer and the zone, so the shot's callbacks need
 * not do it themselves.
 */
import type { SiegeClan } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { close, update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { flagUrl } from '../../shared/ui/clans';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { percentLeft, texts } from '../siege/event';
import type ui from './LyGrabCityWeaponAtk.ui';
import { useWeapon } from './weapons';

/** Which city the crossbow is to hit. */
export class LyGrabCityWeaponAtk extends ViewLayer<typeof ui> {
  onViewCreate(targets: readonly SiegeClan[]): void {
    const { group_main } = this.parts;
    const { list_all, img_empty_mask } = group_main.parts;
    bringUp(this, group_main);
    list_all.itemRenderer = (index, { parts }) => {
      const city = targets[index];
      if (!city) return;
      parts.icon_flag.url = flagUrl(city.flag);
      parts.label_name.text = stringFormat(texts.STR161, [city.name, city.level]);
      parts.pro_hp.value = percentLeft(city);
      parts.btn_atk.setClick(() => this.#shoot(city));
    };
    img_empty_mask.visible = !targets.length;
    setFguiGlistDelayNumItems(list_all, targets.length);
    fitSheet(list_all);
  }

  /** A token fewer is left, and a city has less of its walls. */
  override onViewDestroy(): void {
    // This runs on closing without a shot as well, where the refresh merely draws the same state
    // again.
    update('LyGrabCityWeapon', {});
    update('LyGrabCityZone', { refreshList: true });
  }

  /**
   * Both callbacks close this layer, so its list, which is not reloaded, does not stay open after
   * they run. Going to the field closes the weapon layer too.
   */
  #shoot(target: SiegeClan): void {
    const stay = () => this.close();
    const toField = () => {
      close('LyGrabCityWeapon');
      this.close();
    };
    useWeapon(this, { skill: 1, target }, { toField, stay });
  }
}
