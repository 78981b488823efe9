/*
 * Works out what the player can still claim by comparing the clan's duel progress with the
 * player's own, and shows it above a log of fights. The red point, the reward list and the claim
 * button all rest on that one computation, so they agree with each other. The log is filled once
 * at creation, while redraw renews just the rewards and runs again after a claim.
 */
import { open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByBonusesId, showBonusesResult, summed } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { ownClan } from '../clans';
import { hasSettled, isMember } from './duties';
import type ui from './LyClanBattleReward.ui';

/** What the clan has won and the player has not claimed: for each boss that fell, and the chests. */
const waiting = (): BonuseItem[] => {
  const { duelMonsterId = 0, duelRewardNum = 0 } = ownClan().clanInfo ?? {};
  const { dailyDuelMonsterReward = 0, dailyDuelRewardNum = 0 } = ownClan().myselfInfo ?? {};
  // Both bounds are exclusive: with 2 as the player's mark and 5 as the clan's, rows 3 and 4
  // count. The boss at the clan's own mark is still standing and brings nothing yet.
  const fallen = LocaleData.getRows('Clan.monster').filter(({ id }) => Number(id) > dailyDuelMonsterReward && Number(id) < duelMonsterId);
  // With 12 chests won and 9 taken, one entry with a count of 3 is added; zero or less adds none.
  const chests = duelRewardNum - dailyDuelRewardNum;
  const boxes = chests > 0 ? [getBonuseItem(bonusType.item, undefined, LocaleData.getClanRoot().boxItemId, chests)] : [];
  return [...summed(fallen.flatMap(({ duelBonusesId }) => getBonuseItemsByBonusesId(duelBonusesId))), ...boxes];
};

/** The fights of the day, and what they have brought. */
export class LyClanBattleReward extends ViewLayer<typeof ui> {
  static isViewRedPointReward(): boolean {
    return isMember() && hasSettled() && waiting().length > 0;
  }

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_calnPopup3, btn_clanDuelClaimReward } = main.parts;
    bringUp(this, main);
    btn_calnPopup3.onClick(() => open('LyClanPopup', { tispType: 3 }));
    btn_clanDuelClaimReward.onClick(() =>
      this.ask('clanDuelClaimReward', {}, ({ claimReward }) => {
        showBonusesResult(claimReward);
        this.redraw();
      }),
    );
    this.#listFights();
    this.redraw();
  }

  override redraw(): void {
    const { list_reward, btn_clanDuelClaimReward } = this.parts.main.parts;
    const rewards = waiting();
    listItems(list_reward, rewards);
    btn_clanDuelClaimReward.enabled = rewards.length > 0;
  }

  #listFights(): void {
    const { list_log, label_noLog } = this.parts.main.parts;
    // The filter makes a new array, so sorting it newest first does not reorder the clan's stored
    // log.
    const fights = (ownClan().clanLog ?? [])
      .filter(({ type, log }) => type === 1 && log)
      .sort((one, other) => other.createTime - one.createTime);
    list_log.itemRenderer = (index, { parts }) => {
      parts.label_dec.text = fights[index]?.log ?? '';
    };
    list_log.numItems = fights.length;
    label_noLog.visible = !fights.length;
  }
}
