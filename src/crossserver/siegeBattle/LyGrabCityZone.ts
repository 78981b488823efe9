import type { SiegeClan } from '#generated/messages';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { rankText } from '../../shared/ui/board';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { flagUrl } from '../../shared/ui/clans';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { GrabCityState } from '../../vocabulary/enums';
import { isPhaseIn, ownCity, phaseNow, siege, texts } from '../siege/event';
import { CityMap } from './CityMap';
import { askGroup, type Group, isOwnCity, offerGroups, ownGroup, whenChosen } from './cities';
import type ui from './LyGrabCityZone.ui';

/** A weapon has struck cities: how hard, and what to do when it has been seen. */
interface Strike {
  readonly wid: string;
  readonly harm: number;
  readonly city: readonly SiegeClan[];
  readonly callBack?: () => void;
}
type News = Partial<Strike> & {
  readonly isChatRoomMsg?: boolean;
  /** A city of the own group was attacked. */
  readonly refreshList?: boolean;
  /** The event has gone on, and the own clan may have come into another group. */
  readonly isRenewed?: boolean;
};

const weapons: Readonly<Record<string, string>> = { 1: 'stand_2', 2: 'stand_1' };

/** What the clock counts down to in each phase: the first or last moment of a battle. */
const countdowns = {
  [GrabCityState.ready1]: { battle: 'firstFightTime', moment: 0, words: texts.STR122 },
  [GrabCityState.battle1]: { battle: 'firstFightTime', moment: 1, words: texts.STR123 },
  [GrabCityState.ready2]: { battle: 'secondFightTime', moment: 0, words: texts.STR124 },
  [GrabCityState.battle2]: { battle: 'secondFightTime', moment: 1, words: texts.STR125 },
} as const;

/** The field of a group, with the cities of its clans on both sides of the road. */
export class LyGrabCityZone extends ViewLayer<typeof ui> {
  #map!: CityMap;
  /** Of the own clan in its group; 0 until that was asked for. */
  #place = 0;

  onViewCreate(): void {
    const { btn_close, btn_point, btn_rank, btn_gongcheng, btn_zhanbao, Group_Chat, main_ui, group_map } = this.parts;
    const { name: title = '', desc: detail = '' } = LocaleData.getGrabCityRoot() ?? {};
    this.#map = new CityMap(group_map);
    btn_close.onClick(() => this.close());
    btn_point.onClick(() => open('LyGuideDetail', { title, detail }));
    btn_rank.onClick(() => open('LyGrabCityGroup'));
    btn_gongcheng.onClick(() => open('LyGrabCityWeapon'));
    btn_zhanbao.onClick(() => askGroup(this, ownGroup(), cities => open('LyGrabCityBattleLog', cities)));
    leadToChat(Group_Chat);
    whenChosen(main_ui.parts.cbox_group, group => this.chooseClanRank(group));
    this.registerRequest(() => this.#map.redraw(), 'siegeStateChage');
    this.registerRequest(() => this.#showOwn(), 'siegeClanStateChage');
    this.setInterval(() => this.#countDown(), 1000);
    this.#begin();
  }

  override onViewUpdate({ isChatRoomMsg, refreshList, isRenewed, wid = '', harm = 0, city, callBack }: News = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.Group_Chat);
    if (refreshList) this.chooseClanRank(ownGroup());
    if (isRenewed) this.#begin();
    if (city) this.#strike({ wid, harm, city, ...(callBack && { callBack }) });
  }

  #begin(): void {
    offerGroups(this.parts.main_ui.parts.cbox_group);
    this.#showOwn();
    this.#countDown();
    this.chooseClanRank(ownGroup());
  }

  chooseClanRank(group: Group | undefined): void {
    askGroup(this, group, cities => {
      this.#place = cities.findIndex(isOwnCity) + 1 || this.#place;
      this.#map.show(cities);
      this.#showOwn();
    });
  }

  #showOwn(): void {
    const { icon_flag, label_name, bar_hp, label_rank, label_rankDes } = this.parts.main_ui.parts;
    const { name = '', level = 0, flag = 0, HP = 0, maxHP = 0, rankOf = 0 } = ownCity() ?? {};
    icon_flag.url = flagUrl(flag);
    label_name.text = name && stringFormat(texts.STR121, [name, level]);
    bar_hp.max = maxHP;
    bar_hp.value = HP;
    bar_hp.text = `${nToFStr(HP)}/${nToFStr(maxHP)}`;
    // In the end the record tells the place among all clans.
    label_rank.text = stringFormat(texts.STR131, [rankText(phaseNow() === GrabCityState.over ? this.#place : rankOf)]);
    label_rankDes.text = stringFormat(texts.STR132, [Math.ceil(this.#map.size / 2)]);
  }

  #countDown(): void {
    const { group_time, label_time } = this.parts.main_ui.parts;
    const { state = GrabCityState.close, timeList } = siege() ?? {};
    group_time.visible = isPhaseIn(state, countdowns);
    if (!timeList || !isPhaseIn(state, countdowns)) return;
    const { battle, moment, words } = countdowns[state];
    const left = (timeList[battle][moment] ?? 0) - GameServerData.getInstance().getServerTime();
    label_time.text = stringFormat(words, [splitTimeString(left)]);
  }

  /** Nothing else is touched until the weapon has been seen. */
  #strike({ wid, harm, city, callBack }: Strike): void {
    this.touchable = false;
    this.#map.strike(city, weapons[wid] ?? 'stand_1', harm, () => {
      this.touchable = true;
      if (!callBack) return;
      callBack();
      this.chooseClanRank(ownGroup());
    });
  }
}
