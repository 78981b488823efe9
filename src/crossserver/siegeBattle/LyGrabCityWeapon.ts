/*
 * Lists the weapons from the activity's skill rows, with the damage they promise, the token cost
 * and a button to use them. Drawing reads the token count and the own defender afresh, so it runs
 * at creation and again after a use. A use leads either to the layer that picks a target or
 * straight to useWeapon, whose callbacks close this layer or refresh it together with the zone.
 */
import { showMsgTip } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl, listItems, setNeedItemGroup } from '../../shared/ui/cells';
import { rememberTick } from '../../shared/ui/choices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ownDefender, texts } from '../siege/event';
import { askGroup, isOwnCity, isTruce, ownGroup } from './cities';
import type ui from './LyGrabCityWeapon.ui';
import { skipKey, useWeapon } from './weapons';

const token = bonusType.grabCitysw;
const frame = 'ui://CCommon/daojuku_6';

/** The crossbow hits one city that is chosen, the burning rocks several. Each use costs a token. */
export class LyGrabCityWeapon extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_point, btn_skipAnim, list_reward } = group_main.parts;
    const { detailCannon: detail = '' } = LocaleData.getGrabCityRoot() ?? {};
    bringUp(this, group_main);
    btn_point.onClick(() => open('LyGuideDetail', { title: texts.STR181, detail }));
    rememberTick(btn_skipAnim, skipKey);
    // One reward list serves the whole layer and is taken from the first skill row; without such a
    // row the bonus id is empty.
    listItems(list_reward, getBonuseItemsByBonusesId(LocaleData.getRows('Activities.707.skill')[0]?.bonusId ?? ''));
    this.redraw();
  }

  override redraw(): void {
    const { list_weapon } = this.parts.group_main.parts;
    const model = GameServerData.getInstance();
    // The promised damage is twice the defender's combat power, so 1500 reads as 3000; with no
    // defender it is 0.
    const damage = 2 * Number(ownDefender()?.combatPower ?? 0);
    const weapons = LocaleData.getRows('Activities.707.skill');
    list_weapon.itemRenderer = (index, { parts }) => {
      const weapon = weapons[index];
      if (!weapon) return;
      parts.label_name.text = weapon.name;
      parts.label_desc.text = weapon.desc + stringFormat(texts.STR182, [nToFStr(damage)]);
      parts.group_skillIcon.parts.loader_back.url = frame;
      parts.group_skillIcon.parts.loader_icon.url = `ui://LyGrabCity/${weapon.icon}`;
      setNeedItemGroup(parts.group_need, getItemIconUrl(token), model.getValueTypeCount(token), 1);
      parts.btn_use.setClick(() => this.#use(weapon.id));
    };
    list_weapon.numItems = weapons.length;
  }

  /**
   * The truce is checked before anything else, so no target can be picked during one. Id '1' still
   * needs a city; any other id is used at once as skill 2.
   */
  #use(id: string): void {
    if (isTruce()) showMsgTip(texts.STR183);
    else if (id === '1') this.#choose();
    else useWeapon(this, { skill: 2 }, { toField: () => this.close(), stay: () => this.#stay() });
  }

  #stay(): void {
    update('LyGrabCityZone', { refreshList: true });
    this.redraw();
  }

  /**
   * The own group is asked for again at this moment instead of reusing an older list. The own city
   * and those at HP 0 are left out: from the own city, one at 0 and one at 40, just the last is
   * offered.
   */
  #choose(): void {
    askGroup(this, ownGroup(), cities =>
      open(
        'LyGrabCityWeaponAtk',
        cities.filter(city => !isOwnCity(city) && city.HP !== 0),
      ),
    );
  }
}
