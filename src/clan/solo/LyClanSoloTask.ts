/*
 * Lists fight-count tasks in two lists, one for the player and one for the clan, and claims their
 * rewards. The server's state holds no mark per task, only how many of each kind were claimed, so
 * the first tasks of the table are taken as the claimed ones. Comparing that number with the tasks
 * reached drives the red points, and the split of the list gives each row its state. Each claim
 * asks by kind and redraws both lists on the reply.
 */
import type { ClanSoloTask } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import type ui from './LyClanSoloTask.ui';
import { contest, myself, texts } from './solo';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_task']['cell']['parts']>;

/** The player's own tasks and those of the clan, as the server knows them. */
const kinds = { own: 1, clan: 2 } as const;
type Kind = (typeof kinds)[keyof typeof kinds];

/**
 * The brackets let `?? 0` cover both branches, so a missing player counts as nothing claimed.
 */
const claimedOf = (kind: Kind): number => (kind === kinds.own ? myself()?.playerTaskCount : myself()?.clanTaskCount) ?? 0;
/**
 * The clan's fights come from its entry in the contest, not from the player's data, and count as 0
 * when there is no such entry.
 */
const fightsOf = (kind: Kind): number => (kind === kinds.own ? myself()?.fightCount : contest()?.myselfClanInfo?.fightCount) ?? 0;
const reachedOf = (kind: Kind): number =>
  LocaleData.getClanSoloTaskByType(kind).filter(({ fightCount }) => Number(fightCount) <= fightsOf(kind)).length;
/**
 * If tasks ask for 1, 3 and 5 fights and 4 were fought, 2 are reached. With 1 claimed there is
 * something to take; with 2 claimed there isn't.
 */
const canClaim = (kind: Kind): boolean => reachedOf(kind) > claimedOf(kind);

/** Rewards for going into the ring again and again. They are claimed in their order. */
export class LyClanSoloTask extends ViewLayer<typeof ui> {
  static isViewRedPointTask(): boolean {
    return canClaim(kinds.own) || canClaim(kinds.clan);
  }

  onViewCreate(): void {
    const { main } = this.parts;
    bringUp(this, main);
    this.redraw();
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const { list_task, list_clanTask, btn_gr, btn_bp } = this.parts.main.parts;
    this.#list(list_task, kinds.own);
    this.#list(list_clanTask, kinds.clan);
    PointRedData.getInstance().updateManualPoint(btn_gr, canClaim(kinds.own));
    PointRedData.getInstance().updateManualPoint(btn_bp, canClaim(kinds.clan));
  }

  /** What was claimed sinks to the end. */
  #list(list: LyClanSoloTask['parts']['main']['parts']['list_task'], kind: Kind): void {
    const tasks = LocaleData.getClanSoloTaskByType(kind);
    const claimed = claimedOf(kind);
    // With tasks a, b, c, d and 1 claimed, the order becomes b, c, d, a. Both parts keep the table
    // order, so the next task to claim is on top.
    const sorted = [...tasks.slice(claimed), ...tasks.slice(0, claimed)];
    // A virtual list reuses its cells while scrolling, so `#show` has to set each state mark both
    // ways and not just switch it on.
    list.virtual = true;
    list.itemRenderer = (index, row) => {
      const task = sorted[index];
      // `index` is the place in the sorted list, so the claimed state is found from the place in
      // the table. Slices hold the same objects, which is why `indexOf` finds them.
      if (task) this.#show(row, task, kind, tasks.indexOf(task) < claimed);
    };
    setFguiGlistDelayNumItems(list, sorted.length);
  }

  #show({ parts }: Row, { fightCount, bonusesId }: ClanSoloTask, kind: Kind, isClaimed: boolean): void {
    const fights = fightsOf(kind);
    const items = getBonuseItemsByBonusesId(bonusesId);
    parts.label_dec.text = stringFormat(kind === kinds.own ? texts.STR22 : texts.STR23, [fightCount]);
    listItems(parts.list_item, items);
    parts.bar_num.max = Number(fightCount);
    // Capped at the target, so 7 fights for a task of 5 show 5 of 5.
    parts.bar_num.value = Math.min(fights, Number(fightCount));
    parts.label_state3.visible = isClaimed;
    // Exactly one of the three marks shows: claimed, still short of fights, or ready to take. The
    // last is derived from this one, so it must be set after it.
    parts.btn_go.visible = !isClaimed && fights < Number(fightCount);
    parts.btn_takeTaskBonuses.visible = !isClaimed && !parts.btn_go.visible;
    parts.btn_takeTaskBonuses.setClick(() =>
      this.ask('clanSoloFinishTask', { type: kind }, ({ bonusesResult }) => {
        // The rows hold the claimed count from when they were drawn, so the lists are built anew
        // before the reward is shown.
        this.redraw();
        showBonusesResult(bonusesResult);
      }),
    );
  }
}
