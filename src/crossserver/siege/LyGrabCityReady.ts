/*
 * Runs the screen where a player gives money or bricks to strengthen the clan's city and looks
 * over its members. The class keeps no state of its own: rules, held counts and the city's level
 * row are read anew at each use. onViewCreate sets the picture, the gift lists and the handlers,
 * then calls redraw. A gift goes to the server through #give, which shows the gains and redraws.
 * The clan page is filled apart from this, by #showClan on a press of btn_jg.
 */
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { getItemIconUrl, listItems, setNeedItemGroup } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { showHead } from '../../shared/ui/heads';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { endurance } from '../../tables/siege';
import { bonusType } from '../../vocabulary/constants/items';
import { gainsOf, isGoingOn, ownCity, ownDefender, percentLeft, texts } from './event';
import type ui from './LyGrabCityReady.ui';

const rules = () => LocaleData.getGrabCityRoot();
const held = (type: string): number => GameServerData.getInstance().getValueTypeCount(type);
/**
 * Without a city this looks up level 0, so callers must be ready for a missing row.
 */
const levelRow = () => LocaleData.getGrabCityPrepare(ownCity()?.level ?? 0);

/** How often the player can still give money, and what it costs the next time. */
const nextGift = () => {
  const left = ownDefender()?.donateCount ?? 0;
  // Picks the price by the number of the coming gift. With a prepareCount of 3, 3 left asks for 3
  // - 3 + 1 = 1 and 1 left asks for 3. With none left it asks for 4, but left > 0 then keeps
  // canGive false. A price of 0 can be met with no money at all.
  const price = LocaleData.getGrabCityPreCost(Number(rules()?.prepareCount) - left + 1);
  return { left, price, canGive: left > 0 && held(bonusType.money) >= price };
};

/** Where the members of a clan make their city strong before a battle. */
export class LyGrabCityReady extends ViewLayer<typeof ui> {
  /**
   * Static, so it can be asked while the screen is closed. Bricks count even when no money gifts
   * are left.
   */
  static isRedPoint(): boolean {
    if (!isGoingOn() || !ownCity()) return false;
    return nextGift().canGive || held(bonusType.grabCityDonate) > 0;
  }

  onViewCreate(): void {
    const { btn_back, btn_close, btn_gx1, btn_gx2, btn_jg, label_look, loader_city } = this.parts;
    const city = ownCity();
    for (const button of [btn_back, btn_close]) button.onClick(() => this.close());
    const look = levelRow()?.pic;
    // Only an HP of exactly 0 picks the ruined picture: a pic of city_3 becomes city_3_zero. A
    // missing city does not count as ruined.
    loader_city.url = look ? `ui://LyGrabCity/${look}${city?.HP === 0 ? '_zero' : ''}` : '';
    this.#listGifts();
    btn_gx1.onClick(() => this.#give(0));
    btn_gx2.onClick(() => {
      const bricks = held(bonusType.grabCityDonate);
      // An amount of 0 means a gift of money, so a press without bricks must send nothing.
      if (bricks) this.#give(bricks);
    });
    btn_jg.onClick(() => this.#showClan());
    label_look.onClick(() => open('LyGrabCityStats', ownCity()?.playerInfo ?? []));
    this.registerRequest(() => this.redraw(), 'siegeClanStateChage');
    this.redraw();
  }

  /** What each of the two gifts brings. */
  #listGifts(): void {
    const { list_item, list_item2, label_addExp1, label_addExp2 } = this.parts;
    // These gains come from the rules and not from the city's level, so they are listed once at
    // creation and redraw leaves them alone.
    const { prepareBonuseId = '', highPrepareBonuseId = '', prepareExp, highPrepareExp } = rules() ?? {};
    listItems(list_item, getBonuseItemsByBonusesId(prepareBonuseId));
    listItems(list_item2, getBonuseItemsByBonusesId(highPrepareBonuseId));
    label_addExp1.text = stringFormat(texts.STR21, [prepareExp]);
    label_addExp2.text = stringFormat(texts.STR21, [highPrepareExp]);
  }

  override redraw(): void {
    const city = ownCity();
    if (!city) return;
    const { label_clanname, label_name, label_clanLevel, pro_hp, label_hpAdd, label_nextHpAdd, star1, star2, star3 } = this.parts;
    const row = levelRow();
    const next = LocaleData.getGrabCityPrepare(city.level + 1);
    label_clanname.text = city.name;
    label_name.text = ownDefender()?.name ?? '';
    label_clanLevel.text = stringFormat(texts.STR22, [city.level]);
    // Places count from 0, so a row with 2 stars leaves places 0 and 1 lit and greys place 2.
    for (const [place, star] of [star1, star2, star3].entries()) star.grayed = place >= Number(row?.star);
    pro_hp.max = Number(row?.exp);
    pro_hp.value = city.EXP;
    label_hpAdd.text = stringFormat(texts.STR23, [row?.buff]);
    // If there is no row for the level above, the label is left untouched.
    if (next) label_nextHpAdd.text = stringFormat(texts.STR23, [next.buff]);
    this.#showGifts();
  }

  #showGifts(): void {
    const { btn_gx1, btn_gx2, label_gxNumber1, group_needItem1, group_needItem2 } = this.parts;
    const { left, price, canGive } = nextGift();
    const bricks = held(bonusType.grabCityDonate);
    label_gxNumber1.text = left;
    label_gxNumber1.color = getEnoughColor(left > 0);
    // Only the number of gifts left decides this. A lack of money leaves the button pressable and
    // merely takes away its red point, which follows canGive.
    btn_gx1.enabled = left > 0;
    // STR24 stands only for a coming gift that costs nothing; with none left the title is STR25
    // whatever the price.
    btn_gx1.title = left > 0 && !price ? texts.STR24 : texts.STR25;
    group_needItem1.visible = price > 0;
    setNeedItemGroup(group_needItem1, getItemIconUrl(bonusType.money), held(bonusType.money), price);
    // The need shown is 1, the least that can be given, though a press sends all that is held:
    // with 12 bricks the cell gets 12 and 1, and the amount sent is 12.
    setNeedItemGroup(group_needItem2, getItemIconUrl(bonusType.grabCityDonate), bricks, 1);
    PointRedData.getInstance().updateManualPoint(btn_gx1, canGive);
    PointRedData.getInstance().updateManualPoint(btn_gx2, bricks > 0);
  }

  /** 0 gives money, anything else so many bricks. */
  #give(amount: number): void {
    // Both result fields of the reply go through gainsOf to make the list of rewards. The redraw
    // then reads gifts left, price and bricks again.
    this.ask('siegeDonate', { amount }, ({ activityItem, bonusesResult }) => {
      showItemReward({ bonuseItems: gainsOf(activityItem, bonusesResult) });
      this.redraw();
    });
  }

  /**
   * Called on a press and not by redraw, so the totals on the clan page are those of the last
   * press.
   */
  #showClan(): void {
    const city = ownCity();
    const own = ownDefender();
    if (!city || !own) return;
    const { group_title, group_head, label_clanNumber, label_clanLevel2, label_baseHp, label_allHp, label_combatPower } = this.parts;
    const { pro_selfhp, list_all } = this.parts;
    setGroupTitle(group_title, own.phase, own.title);
    showHead(group_head, own);
    label_clanNumber.text = city.playerInfo.length;
    label_clanLevel2.text = city.level;
    label_baseHp.text = nToFStr(endurance * Number(city.combatPower));
    label_allHp.text = `${nToFStr(city.maxHP)}+(${levelRow()?.buff}%)`;
    label_combatPower.text = own.combatPower;
    pro_selfhp.value = percentLeft(own);
    // Set before the count below, since setting the count is what makes a FairyGUI list draw its
    // rows. The member is looked up when a row is drawn, and an index without a member is passed
    // over.
    list_all.itemRenderer = (index, { parts }) => {
      const member = city.playerInfo[index];
      if (!member) return;
      showHead(parts.group_head, member);
      parts.label_combatPower.text = member.combatPower;
      parts.pro_hp.value = percentLeft(member);
      setGroupTitle(parts.group_title, member.phase, member.title);
      parts.label_name.text = member.name;
    };
    setFguiGlistDelayNumItems(list_all, city.playerInfo.length);
  }
}
