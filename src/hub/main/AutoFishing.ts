import type { Equip } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getDuelItemLimitCount } from '../../state/cards';
import { LocaleData } from '../../state/LocaleData';
import { isBought } from '../../tables/offers';
import { UI_EFF } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import { Fishing } from './Fishing';
import { type Hub, model, player } from './hub';
import type { WornEquips } from './WornEquips';

/** Which special attributes a catch must have: places in its list of values, -1 for any. */
export interface AttrFilter {
  readonly battleAttr: number;
  readonly defenseAttr: number;
}

/** What the player has chosen in the settings of auto-fishing. */
export interface automationData {
  /** The lowest quality that can stop it. */
  readonly quality: number;
  /** Stops when the catch would raise the combat power. */
  readonly combatPower: boolean;
  /** Only when power and attributes both hold. */
  readonly isAnd: boolean;
  readonly isAttr1: boolean;
  readonly isAttr2: boolean;
  readonly attr1: AttrFilter;
  readonly attr2: AttrFilter;
  readonly speed: number;
  /** Stamina items spent in each cast. */
  readonly count: number;
  /** Stops when no more arena tokens can be held. */
  readonly ticket: boolean;
  /** Says nothing of extra drops. */
  readonly itemTisp: boolean;
}

/** What the settings and the compare screen tell. */
export interface AutoNews {
  readonly automationData?: automationData;
  /** The player has left the compare screen undecided: it waits. */
  readonly hideEff?: boolean;
}

/** Whether the player can hold no more arena tokens. */
export const isTicketFull = (): boolean =>
  model().getItemCountByProtoId(LocaleData.getEvolutionRoot().duelItemId) >= getDuelItemLimitCount();

const has = (values: readonly string[], { battleAttr, defenseAttr }: AttrFilter): boolean =>
  [battleAttr, defenseAttr].every(attr => attr === -1 || (values[attr] ?? '0') !== '0');

/** Whether a catch is worth the player's attention. */
export const onReachEquip = (record: automationData | undefined, equip: Equip | undefined): boolean => {
  if (!record || !equip?.attrs) return false;
  if (isBought(section => LocaleData.getRows(section), equip)) return true;
  if (equip.quality < record.quality) return false;
  const values = equip.attrs.split(',');
  const isBetter = record.combatPower && (equip.diffCombatPower ?? 0) > 0;
  const filters = [...(record.isAttr1 ? [record.attr1] : []), ...(record.isAttr2 ? [record.attr2] : [])];
  const isWanted = filters.some(filter => has(values, filter));
  if (record.isAnd) return isBetter && (isWanted || filters.length === 0);
  return isBetter || isWanted || (!record.combatPower && filters.length === 0);
};

const filterOf = (attr: number): number | undefined => (attr === -1 ? undefined : attr);

/** Casts again and again, breaks down what is not worth a look, and stops at the first catch that is. */
export class AutoFishing {
  /** Only while it runs or waits for a decision. */
  automationData: automationData | undefined;
  readonly fishing: Fishing;
  readonly #hub: Hub;
  readonly #glow = new SpinePlayer();

  constructor(hub: Hub, worn: WornEquips) {
    this.#hub = hub;
    this.fishing = new Fishing(hub, this, worn);
  }

  get isRunning(): boolean {
    return this.automationData !== undefined;
  }

  /** It ends; a cast that is under way is finished. */
  stop(): void {
    this.automationData = undefined;
    this.#hub.parts.loader_spine_automatic.visible = false;
  }

  /** Begins with new settings, or goes on after a decision. */
  onUpdate({ automationData, hideEff }: AutoNews): void {
    const { loader_spine_automatic } = this.#hub.parts;
    if (hideEff) {
      loader_spine_automatic.visible = false;
      return;
    }
    if (automationData) {
      if (model().getItemCountByProtoId(this.fishing.physical) > 0) this.automationData = automationData;
      else if (!player().forgeEquips.length) showMsgTip(StrVal.LYMAINPAGE.STR8);
      this.#glow.loadSpineByModelId(null, loader_spine_automatic, UI_EFF.loader_spine_automatic);
    }
    this.onAutomation();
  }

  /** One step: decide on what lies there, or cast. */
  onAutomation(): void {
    const { fishing } = this;
    if (fishing.isForge) return;
    this.#hub.parts.loader_spine_automatic.visible = this.isRunning;
    const { forgeEquips } = player();
    const [first] = forgeEquips;
    if (!first) {
      if (this.automationData) this.#cast(this.automationData);
      return;
    }
    if (!this.automationData) fishing.pushLyAttachEquip();
    else if (!forgeEquips.some(equip => this.#isWorthwhile(equip))) this.#breakdownAll(forgeEquips);
    else if (this.#isWorthwhile(first)) fishing.pushLyAttachEquip({ automation: true });
    else this.#breakdown(first);
  }

  #isWorthwhile(equip: Equip | undefined): boolean {
    return onReachEquip(this.automationData, equip);
  }

  #breakdownAll(equips: readonly Equip[]): void {
    for (const equip of equips) this.fishing.burst(equip);
    this.#request({});
  }

  #breakdown(equip: Equip): void {
    this.#request({ equipIds: [equip.eid] }, () => this.fishing.burst(equip));
  }

  /** Nothing else happens before the server has broken them down. */
  #request(args: { readonly equipIds?: number[] }, done?: () => void): void {
    const { fishing } = this;
    fishing.state = 'busy';
    this.#hub.ask(
      'breakdown',
      args,
      () => {
        done?.();
        fishing.state = 'free';
        this.onAutomation();
      },
      () => {
        this.#halt();
        fishing.catches.show(false);
      },
    );
  }

  /** The server refuses. It stands still until something gives it a push, and the player can fish by hand. */
  #halt(): void {
    this.fishing.state = 'free';
    this.#hub.parts.loader_spine_automatic.visible = false;
  }

  #cast(record: automationData): void {
    const { fishing } = this;
    if (record.ticket && isTicketFull()) {
      this.stop();
      showMsgTip(StrVal.LYAUTOMATION.STR16);
      return;
    }
    const { attr1, attr2, count } = record;
    fishing.state = 'busy';
    this.#hub.ask(
      'forge',
      {
        count,
        attr1: filterOf(attr1.battleAttr),
        attr2: filterOf(attr1.defenseAttr),
        attr3: filterOf(attr2.battleAttr),
        attr4: filterOf(attr2.defenseAttr),
      },
      reply => fishing.land(reply),
      code => {
        this.#halt();
        fishing.showFull(code);
        fishing.restLater();
      },
    );
  }

  /** A catch has landed. While this runs, what is not worth a look goes; everything else the player sees. */
  judge(): void {
    const [first] = player().forgeEquips;
    if (this.isRunning && first && !this.#isWorthwhile(first)) this.#breakdown(first);
    else this.onAutomation();
  }
}
