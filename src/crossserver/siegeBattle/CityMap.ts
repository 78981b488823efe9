import type { SiegeClan } from '#generated/messages';
import { after, nToFStr } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { playOnce, showSpine } from '../../shared/ui/effects';
import { flyNumber } from '../../shared/ui/flyingNumber';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { percentLeft } from '../siege/event';
import { attackCity, homeOf, isBattle, isOwnCity, isTruce } from './cities';
import type ui from './LyGrabCityZone.ui';

type Ground = GComponent<PartsOf<typeof ui>['group_map']['parts']>;
type Row = NonNullable<ReturnType<Ground['parts']['list_city']['getRow']>>;

/** How high a piece of the land is, and what the buttons at the foot cover of it. */
const land = 1178;
const foot = 220;
/** How far below the top a city is brought that is about to be struck. */
const inSight = 400;
/** Longer than any weapon strikes. */
const longestStrike = 5000;

/** Two cities below the mountains, three on each piece of land that follows; the own one comes first. */
export class CityMap {
  readonly #ground: Ground;
  #cities: SiegeClan[] = [];

  constructor(ground: Ground) {
    this.#ground = ground;
    const { list_city, list_land } = ground.parts;
    list_city.itemRenderer = (index, row) => this.#showCity(index, row);
    list_land.itemRenderer = (index, { parts }) => parts.img_land.setScale(index % 2 ? -1 : 1, 1);
  }

  get size(): number {
    return this.#cities.length;
  }

  show(cities: readonly SiegeClan[]): void {
    this.#cities = inOrder(cities);
    this.redraw();
  }

  redraw(): void {
    const { list_city, list_land } = this.#ground.parts;
    list_city.numItems = this.#cities.length;
    list_city.resizeToFit();
    // The land goes on below the screen, but one can only go as far as the last city stands clear of the buttons.
    const length = Math.max(list_city.y + list_city.height + foot, this.#ground.height) - list_land.y;
    list_land.numItems = Math.ceil(length / land);
    list_land.height = length;
  }

  /**
   * Brings the first of these cities into sight and plays the weapon on all of them, which then look as they do afterwards.
   * Whatever becomes of its picture, `done` is called once.
   */
  strike(struck: readonly SiegeClan[], animation: string, harm: number, done: () => void): void {
    const { list_city } = this.#ground.parts;
    const hits = struck.flatMap(city => {
      const index = this.#cities.findIndex(({ guid }) => guid === city.guid);
      const row = list_city.getRow(index);
      return row ? [{ city, index, row }] : [];
    });
    const end = after(1, done);
    const hit = after(hits.length, end);
    for (const { city, index, row } of hits) {
      const { loader_attack, loader_city } = row.parts;
      playOnce(loader_attack, 'jm_gcld_jinen', animation, () => {
        if (this.#cities[index]?.guid === city.guid) this.#cities[index] = city;
        this.#showCity(index, row);
        flyNumber(row, `-${nToFStr(harm)}`, 'damage', hit, { x: loader_city.x + loader_city.width / 2, y: 0 });
      });
    }
    const [first] = hits;
    if (!first) return;
    this.#ground.scroll.to(0, list_city.y + first.row.y - inSight, true);
    // A city that leaves the map takes its effect with it.
    this.#ground.setTimeout(end, longestStrike);
  }

  #showCity(index: number, row: Row): void {
    const city = this.#cities[index];
    if (!city) return;
    const { parts } = row;
    const { star = 0, pic = '' } = LocaleData.getGrabCityPrepare(isBattle() ? city.battleLevel : city.level) ?? {};
    parts.c1.selectedIndex = index % 2;
    parts.loader_city.url = `ui://LyGrabCity/${pic}${city.HP > 0 ? '' : '_zero'}`;
    parts.loader_city.setClick(() => attackCity(city));
    for (const [place, picture] of series(row, 'star').entries()) picture.grayed = place >= Number(star);
    parts.label_rank.text = index + 1;
    parts.label_name.text = city.name;
    parts.label_severName.text = homeOf(city);
    parts.img_xiuzhan.visible = isTruce();
    parts.pro_hp.tweenValue(percentLeft(city), 0.5);
    const isBurning = (city.fireTime ?? 0) > GameServerData.getInstance().getServerTime();
    for (const loader of [parts.loader_fire1, parts.loader_fire2]) setFire(loader, isBurning);
  }
}

const setFire = (loader: GLoader3D, isBurning: boolean): void => {
  if (!isBurning) loader.freeSpine();
  else if (!loader.content) showSpine(loader, 'cj_gongcheng_fire', { animation: 'animation' });
};

/** By their ids, so that everybody stays where he was; the own city is brought to the front, and one without a server behind it. */
const inOrder = (cities: readonly SiegeClan[]): SiegeClan[] => {
  const order = cities.toSorted((a, b) => a.guid.localeCompare(b.guid));
  for (const city of [...order]) {
    const place = isOwnCity(city) ? 0 : city.serverId === 0 ? 1 : undefined;
    if (place === undefined) continue;
    order.splice(order.indexOf(city), 1);
    order.splice(place, 0, city);
  }
  return order;
};
