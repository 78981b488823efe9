import type { BonusesResult, Equip } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { ResourceManager } from '../../foundation/ResourceManager';
import { isLineLost } from '../../foundation/request';
import { isOnTop, openAnew, opened, statics } from '../../foundation/views';
import { showJumpItems } from '../../shared/ui/drops';
import { getDiaoyuSpineName, loadSpineEffAndShow } from '../../shared/ui/effects';
import { plateOf } from '../../shared/ui/equipment';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { showItemRewardForge } from '../../state/rewards';
import { SPINE_FISHING_NAME, UI_EFF } from '../../vocabulary/constants/resources';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import type { AutoFishing } from './AutoFishing';
import { Catches } from './Catches';
import { Fisher } from './Fisher';
import { type Hub, model, player } from './hub';
import type { WornEquips } from './WornEquips';

export type Drops = Pick<Reply<'forge'>, 'itemInserts' | 'dropReward'>;

/** How the player has decided on a catch, as the compare screen tells it; or that one has been added. */
export interface Decision {
  readonly data?: Pick<Equip, 'eid' | 'slot'> | readonly unknown[];
  readonly isBreakdown?: boolean;
  readonly isAttach?: boolean;
  readonly isAttach1?: boolean;
  readonly isForgeEquipAdd?: boolean;
}

const byHand = 1.5;
const hurried = 2;
const idleAfter = 10_000;
const usualParticles = 5;

type State =
  | 'free'
  /** A request, a cast or an auto step is under way. */
  | 'busy'
  /** The light of a new level rises, and nobody fishes. One tap meanwhile is remembered. */
  | 'resting'
  | 'asked'
  /** The line to the server broke in the middle of a cast: nobody knows yet whether there is a catch. */
  | 'unsure';

const isOne = (data: Decision['data']): data is Pick<Equip, 'eid' | 'slot'> => data !== undefined && 'eid' in data;

/** What the whole game turns around: a tap, a cast, a catch to decide on. */
export class Fishing {
  state: State = 'free';
  readonly fisher: Fisher;
  readonly catches: Catches;
  readonly physical = LocaleData.getEvolutionRoot().staminaItemId;
  readonly #hub: Hub;
  readonly #auto: AutoFishing;
  readonly #worn: WornEquips;
  #restTime: number | undefined;

  constructor(hub: Hub, auto: AutoFishing, worn: WornEquips) {
    this.#hub = hub;
    this.#auto = auto;
    this.#worn = worn;
    this.fisher = new Fisher(hub);
    this.catches = new Catches(hub, eid => this.#choose(eid));
    hub.parts.btn_operate.onClick(() => this.tap());
  }

  /** Nothing else may begin. */
  get isForge(): boolean {
    return this.state === 'busy' || this.fisher.isCasting;
  }

  /** A catch may come of what the player has tapped. */
  get isAwaited(): boolean {
    return this.state !== 'free' && this.state !== 'resting';
  }

  /** A new level has been reached. */
  rest(): void {
    if (this.state === 'free') this.state = 'resting';
  }

  /** Its light is gone: whoever has tapped meanwhile fishes now. */
  wake(): void {
    const isAsked = this.state === 'asked';
    if (isAsked || this.state === 'resting') this.state = 'free';
    if (isAsked && isOnTop('LyMainPage')) this.tap();
  }

  /** The fishing button. */
  tap(): void {
    if (this.state === 'resting') this.state = 'asked';
    if (this.state === 'asked') return;
    if (model().getItemCountByProtoId(this.physical) === 0) {
      showMsgTip(StrVal.LYMAINPAGE.STR8);
      return;
    }
    this.#hub.clearTimeout(this.#restTime);
    if (this.isForge) {
      if (!this.#auto.isRunning) this.fisher.setTimeScale(hurried * this.fisher.forgeSpeed);
      this.#auto.stop();
    } else if (player().forgeEquips.length > 0) this.pushLyAttachEquip();
    else this.#fish();
  }

  #fish(): void {
    this.state = 'busy';
    loadSpineEffAndShow(this.#hub.parts.btn_operate.parts.loader_spine_forge, UI_EFF.loader_spine_forge, false);
    this.#auto.stop();
    this.#hub.ask(
      'forge',
      { count: 1 },
      reply => this.land(reply),
      code => {
        // The figure still throws its line, and comes back with nothing.
        this.onForgeAnimation();
        this.showFull(code);
        if (isLineLost(code)) this.state = 'unsure';
      },
    );
  }

  /** Everything is known again: a catch whose answer was lost is looked at like any other. */
  goOn(): void {
    if (this.state !== 'unsure') return;
    if (this.isForge) {
      this.#hub._partner.callLater(() => this.goOn());
      return;
    }
    this.state = 'free';
    this.#auto.judge();
  }

  /** Brings in what the server has given. */
  land(drops: Drops): void {
    const showDrops = this.#describe(drops);
    this.onForgeAnimation(() => {
      showDrops();
      this.#auto.judge();
    });
  }

  /** The server has no room for another catch: show what waits. */
  showFull(errorcode: number | string): void {
    if (errorcode === PErrCode.equip_forge_not_empty) this.catches.show();
  }

  /** What came up beside the equipment is read at once: before the line is in, somebody may have spent it. */
  #describe({ itemInserts, dropReward }: Drops): () => void {
    const textOf = (result: BonusesResult) => ({ bonuseString: model().bonusesResultsToString([result]) });
    const flying = itemInserts?.length && textOf({ inserts: itemInserts });
    const won = dropReward?.inserts?.length && textOf(dropReward);
    return () => {
      if (flying) showJumpItems(flying);
      if (won && !this.#auto.automationData?.itemTisp) showItemRewardForge(won);
    };
  }

  /** Plays one cast. */
  onForgeAnimation(landed?: () => void): void {
    this.#hub.clearTimeout(this.#restTime);
    this.#prepareCard();
    this.fisher.cast(
      player().forgeEquips,
      this.#auto.automationData?.speed ?? byHand,
      () => this.catches.show(),
      () => {
        if (this.state === 'busy') this.state = 'free';
        landed?.();
        if (!this.#auto.isRunning) this.restLater();
      },
    );
  }

  /** The compare screen opens with everything on it: what it shows comes while the line is out. */
  #prepareCard(): void {
    const { forgeEquips, battleEquips } = player();
    const [caught] = forgeEquips;
    const worn = battleEquips.find(({ slot }) => slot === caught?.slot);
    if (!caught) return;
    const plates = [caught, ...(worn ? [worn] : [])].map(({ quality }) => plateOf(quality));
    for (const url of ['ui://CCommon/n31', ...plates]) ResourceManager.loadPicture(() => {}, url);
    const { spine } = LocaleData.getModelShowInfo(LocaleData.getCharShowResInfoSelf());
    ResourceManager.prepareSpines(spine, getDiaoyuSpineName(caught.quality));
  }

  /** The figure sits down again when nothing happens for a while. */
  restLater(): void {
    this.#hub.clearTimeout(this.#restTime);
    this.#restTime = this.#hub.setTimeout(() => {
      if (!this.isForge) this.fisher.rest(SPINE_FISHING_NAME.stand_fishing);
    }, idleAfter);
  }

  /** A new look on the raft. Auto-fishing that stands still goes on; while it is busy, or a catch is being compared, it is left alone. */
  updataPlayerSkin(): void {
    this.fisher.dress(() => (this.#auto.isRunning ? SPINE_FISHING_NAME.stand : SPINE_FISHING_NAME.stand_fishing));
    if (this.#auto.isRunning && !this.isForge && !opened('LyAttachEquip')) this.#auto.onAutomation();
  }

  /** The compare screen has decided, or the server has added a catch. */
  updataEquip({ data, isBreakdown, isAttach, isAttach1, isForgeEquipAdd }: Decision): void {
    const equip = isOne(data) ? data : undefined;
    if (equip && !isBreakdown) {
      this.#worn.isOneEquipEff = true;
      this.#worn.renderListItem(this.#worn.placeOf(equip.slot));
    }
    const hasMore = player().forgeEquips.length > 0;
    if (hasMore && isForgeEquipAdd) this.catches.show();
    else if (!equip || (hasMore && !isBreakdown && !isAttach && !isAttach1)) this.catches.show(false);
    else if (isAttach1 && !hasMore) this.catches.take(equip);
    else this.burst(equip);
  }

  burst(equip: Pick<Equip, 'eid'>): void {
    const { automationData } = this.#auto;
    this.catches.burst(equip, automationData ? Math.max(2, usualParticles + 1 - automationData.count) : usualParticles);
  }

  /** Opens the compare screen, unless the tutorial, a new system or the first supreme treasure has the player's attention. */
  pushLyAttachEquip(params: { readonly automation?: true; readonly equipIndex?: number } = {}): void {
    const isForced = opened('LyGuideStart') !== undefined && statics('LyGuideStart')?.isForce;
    if ((opened('LyActivationOpen') || opened('LyGoldFingerSucc') || isForced) && !statics('LyAttachEquip')?.isGuideCanPush) return;
    openAnew('LyAttachEquip', params);
  }

  #choose(eid: number): void {
    const equipIndex = player().forgeEquips.findIndex(equip => equip.eid === eid);
    if (equipIndex >= 0 && !this.isForge) this.pushLyAttachEquip({ equipIndex });
  }
}
