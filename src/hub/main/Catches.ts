import type { Equip } from '#generated/messages';
import { GTween } from '../../engine/tween';
import { random } from '../../foundation/helpers';
import type { GObject, Point } from '../../kit/GObject';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { playCommonDropAni } from '../../shared/ui/animations';
import { getDiaoyuSpineName, playOnce, showSpine } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { PACKAGE_FGUIS } from '../../vocabulary/constants/resources';
import { type Hub, player } from './hub';

type Icon = Hub['parts']['img_equip0'];
interface Shown {
  readonly icon: Icon;
  /** The catch that it shows; 0 when it is free. */
  eid: number;
}

const drift = 100;
/** How high a catch hops, and a grain of one that bursts. */
const hops = { catch: 100, grain: 150 } as const;
/** Between the raft and the chest, and above the line with what is said: how far from the splash a catch comes to lie. */
const shore = { left: -drift, right: 30, up: 22 } as const;
/** A catch beside the water shines, but not as far as what is written around it. */
const light = 0.45;

/** The catches that lie beside the water until the player has decided on them. */
export class Catches {
  readonly img_equipArr: readonly Shown[];
  readonly #hub: Hub;

  constructor(hub: Hub, choose: (eid: number) => void) {
    this.#hub = hub;
    this.img_equipArr = series(hub.getUiPanel(), 'img_equip').map(icon => ({ icon, eid: 0 }));
    for (const shown of this.img_equipArr) shown.icon.onClick(() => choose(shown.eid));
    this.onEquipsItem();
  }

  /** Hides them all. */
  onEquipsItem(): void {
    for (const shown of this.img_equipArr) {
      shown.eid = 0;
      shown.icon.visible = false;
    }
  }

  /** Brings the icons in line with what waits. Freshly caught, a piece falls out of the splash. */
  show(isFalling = true): void {
    const { forgeEquips } = player();
    const icons = this.img_equipArr;
    for (const { eid } of icons) if (eid && !forgeEquips.some(equip => equip.eid === eid)) this.take({ eid });
    for (const equip of forgeEquips) {
      if (icons.some(({ eid }) => eid === equip.eid)) continue;
      // One that still bursts is the last to be used again.
      const free = icons.find(({ eid, icon }) => eid === 0 && !icon.visible) ?? icons.find(({ eid }) => eid === 0);
      if (!free) break;
      this.#lay(equip, free, isFalling);
    }
  }

  #lay(equip: Equip, shown: Shown, isFalling: boolean): void {
    const { icon } = shown;
    const { group_equip, img_equip, loader_spine_quality } = icon.parts;
    const { x, y } = this.#hub.parts.loader_spine_rushui;
    GTween.kill(icon);
    const aside = random(shore.left, shore.right);
    const start = { x, y: y - shore.up };
    if (isFalling) playCommonDropAni(undefined, icon, start, aside, hops.catch);
    else icon.setPosition(start.x + aside, start.y);
    showSpine(loader_spine_quality, getDiaoyuSpineName(equip.quality), { animation: 'zhuangbei' }, () =>
      loader_spine_quality.setScale(light),
    );
    const row = LocaleData.getEquipProto(equip.cid);
    img_equip.url = row && `ui://CCommon/${row.icon}`;
    shown.eid = equip.eid;
    group_equip.visible = icon.visible = icon.touchable = true;
  }

  placeOf(eid: number): Point | undefined {
    const icon = this.#iconsOf({ eid })[0]?.icon;
    return icon?.localToGlobal(icon.width / 2, icon.height / 2);
  }

  /** Takes a worn piece away. */
  take(equip: Pick<Equip, 'eid'>): void {
    for (const shown of this.#iconsOf(equip)) {
      shown.eid = 0;
      shown.icon.visible = false;
    }
  }

  /** Breaks a catch down into experience and money. */
  burst(equip: Pick<Equip, 'eid'>, particles: number): void {
    for (const shown of this.#iconsOf(equip)) {
      const { icon } = shown;
      const { group_equip, loader_spine_breakdown } = icon.parts;
      shown.eid = 0;
      group_equip.visible = false;
      icon.touchable = false;
      const place = { x: icon.x, y: icon.y };
      for (let count = 0; count < particles; count++) {
        this.playBreakdownAni(place, 'gourp_boxExp');
        this.playBreakdownAni(place, 'gourp_boxMoney');
      }
      playOnce(loader_spine_breakdown, 'jm_zhuangbei_fenjie', undefined, () => {
        // The place may have been given to the next catch.
        if (shown.eid === 0) icon.visible = false;
      });
    }
  }

  /** One grain flies from the catch to where it counts. */
  playBreakdownAni(start: Point, component: 'gourp_boxExp' | 'gourp_boxMoney'): void {
    const panel = this.#hub.getUiPanel();
    const { bar_exp, label_money } = this.#hub.parts;
    const grain: GObject = panel.addChild(UIPackage.createObject(PACKAGE_FGUIS.LyMainPage, component));
    grain.touchable = false;
    const end = component === 'gourp_boxExp' ? { x: bar_exp.x + bar_exp.width / 2, y: bar_exp.y } : { x: label_money.x, y: label_money.y };
    playCommonDropAni(() => grain.dispose(), grain, start, random(-drift, drift), hops.grain, end);
  }

  #iconsOf({ eid }: Pick<Equip, 'eid'>): readonly Shown[] {
    return this.img_equipArr.filter(shown => shown.eid === eid);
  }
}
