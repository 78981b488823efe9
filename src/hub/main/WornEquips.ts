import type { Equip } from '#generated/messages';
import { ease } from '../../engine/ease';
import { GTween } from '../../engine/tween';
import { AudioManager } from '../../foundation/AudioManager';
import { FguiGTween } from '../../foundation/FguiGTween';
import { guide } from '../../foundation/guide';
import { ResourceManager } from '../../foundation/ResourceManager';
import { setUIGroupEquip } from '../../foundation/ui/cells';
import { playOnce } from '../../foundation/ui/effects';
import type { Point } from '../../kit/GObject';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { type Hub, model } from './hub';

/** Seconds on the way. */
const flight = 0.28;
/** Where it lands. */
const flash = 'jm_zhuangbei_tihuan';
/** Milliseconds that one needs to see it shine. */
const shine = 400;

type Cell = NonNullable<ReturnType<Hub['parts']['list_equip']['getRow']>>;

/** The twelve places for equipment, and what is worn there. */
export class WornEquips {
  /** One record a place, empty where nothing is worn. */
  equipArr: readonly Partial<Equip>[] = [];
  /** A piece that changes from now on shows it. */
  isOneEquipEff = false;
  readonly #hub: Hub;
  /** Where the piece on its way belongs, or -1. */
  #goal = -1;
  /** Runs while the piece that has arrived shines. */
  #shine: number | undefined;

  constructor(hub: Hub) {
    this.#hub = hub;
  }

  /** A piece is being put on. Whoever has something to say waits for it. */
  get isDressing(): boolean {
    return this.#goal >= 0 || this.#shine !== undefined;
  }

  /** Names the places and draws them all. */
  build(): void {
    this.#land();
    const { list_equip1, list_equip } = this.#hub.parts;
    const places = LocaleData.getRows('Equip.slot');
    list_equip1.itemRenderer = (index, cell) => {
      cell.parts.title.text = places[index]?.name ?? '';
    };
    list_equip1.numItems = places.length;
    list_equip.itemRenderer = (index, cell) => this.#draw(this.equipArr[index], cell);
    list_equip.numItems = places.length;
  }

  onEquip(): void {
    this.equipArr = LocaleData.getRows('Equip.slot').map(({ id }) => model().newEquipShowInst(id));
  }

  /** The place of a piece, -1 for one that is worn nowhere. */
  placeOf(slot: number | undefined): number {
    return this.equipArr.findIndex(worn => worn.slot !== undefined && worn.slot === slot);
  }

  /** A piece flies from where it was chosen into its place. */
  putOn(index: number, from: Point): void {
    this.#land();
    const { list_equip, group_flying } = this.#hub.parts;
    const cell = list_equip.getRow(index);
    const equip = this.equipArr[index];
    if (!cell || !equip || !isWorn(equip)) return;
    this.#goal = index;
    ResourceManager.prepareSpines(flash);
    setUIGroupEquip(equip, group_flying);
    const panel = this.#hub.getUiPanel();
    const start = panel.globalToLocal(from.x, from.y);
    const place = cell.localToGlobal(cell.width / 2, cell.height / 2);
    const { x, y } = panel.globalToLocal(place.x, place.y);
    const size = cell.width / group_flying.width;
    group_flying.setPosition(start.x, start.y);
    group_flying.setScale(1);
    group_flying.visible = true;
    FguiGTween.new(group_flying)
      .to(flight, { x, y, scaleX: size, scaleY: size }, { easing: ease.QuadIn })
      .call(() => this.#land())
      .start();
  }

  #land(): void {
    const index = this.#goal;
    if (index < 0) return;
    const { group_flying } = this.#hub.parts;
    this.#goal = -1;
    GTween.kill(group_flying);
    group_flying.visible = false;
    this.renderListItem(index);
    this.#hub.clearTimeout(this.#shine);
    this.#shine = this.#hub.setTimeout(() => {
      this.#shine = undefined;
      guide.triggerGuide();
    }, shine);
  }

  /** Draws one place anew: what has just been put on shines. */
  renderListItem(index: number): void {
    const cell = this.#hub.parts.list_equip.getRow(index);
    const equip = this.equipArr[index];
    if (!cell || !equip) return;
    this.#draw(equip, cell);
    if (!this.isOneEquipEff || !isWorn(equip)) return;
    AudioManager.playEFT(AUDIO_SOURCE.EFF_EQUIP_DOWNHERO);
    playOnce(cell.parts.loader_spine_new, flash);
  }

  #draw(equip: Partial<Equip> | undefined, cell: Cell): void {
    cell.visible = equip !== undefined && isWorn(equip);
    if (equip && isWorn(equip)) setUIGroupEquip(equip, cell.parts.group_equip);
  }
}

const isWorn = (equip: Partial<Equip>): equip is Equip => equip.eid !== undefined;
