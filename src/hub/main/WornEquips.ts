import type { Equip } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { setUIGroupEquip } from '../../shared/ui/cells';
import { playOnce } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { type Hub, model } from './hub';

type Cell = NonNullable<ReturnType<Hub['parts']['list_equip']['getRow']>>;

/** The twelve places for equipment, and what is worn there. */
export class WornEquips {
  /** One record a place, empty where nothing is worn. */
  equipArr: readonly Partial<Equip>[] = [];
  /** A piece that changes from now on shows it. */
  isOneEquipEff = false;
  readonly #hub: Hub;

  constructor(hub: Hub) {
    this.#hub = hub;
  }

  /** Names the places and draws them all. */
  build(): void {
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

  /** Draws one place anew: what has just been put on shines. */
  renderListItem(index: number): void {
    const cell = this.#hub.parts.list_equip.getRow(index);
    const equip = this.equipArr[index];
    if (!cell || !equip) return;
    this.#draw(equip, cell);
    if (!this.isOneEquipEff || !isWorn(equip)) return;
    AudioManager.playEFT(AUDIO_SOURCE.EFF_EQUIP_DOWNHERO);
    playOnce(cell.parts.loader_spine_new, 'jm_zhuangbei_tihuan');
  }

  #draw(equip: Partial<Equip> | undefined, cell: Cell): void {
    cell.visible = equip !== undefined && isWorn(equip);
    if (equip && isWorn(equip)) setUIGroupEquip(equip, cell.parts.group_equip);
  }
}

const isWorn = (equip: Partial<Equip>): equip is Equip => equip.eid !== undefined;
