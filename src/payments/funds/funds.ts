/*
 * Tells how a fund stands for the player by joining table rows from `LocaleData` with what
 * `GameServerData` knows of purchase, progress and claims. `stateOfFund` builds on `fundOf` and
 * turns that into one of the values in `fundState`, while `conditionOf` puts a milestone's
 * condition into words.
 */
import { stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { payOtherType } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPAY_FUNDS;
const model = () => GameServerData.getInstance();

/** What a fund holds for the player. */
export const fundState = { nothing: 0, claimable: 1, finished: 2, tooEarly: 3 } as const;

/** A fund by its `payOtherType`, as it stands for the player. */
export const fundOf = (kind: string) => {
  const milestones = LocaleData.getFundItemsByType(kind);
  const item = LocaleData.getPayItemByOtherType(kind);
  const isBought = item !== undefined && model().isHavePayRecharge(item.id);
  return { milestones, item, isBought, progress: model().getFundLevel(kind) ?? 0, ...model().getFundState(kind) };
};

export const stateOfFund = (kind: string): number => {
  const root = LocaleData.getFundRootByType(kind);
  // A fund without a root counts as too early as well, and nothing more is looked up for it.
  if (!root || model().getPlayerFullInfo().base.level < Number(root.needLevel)) return fundState.tooEarly;
  const { milestones, progress, isBought, awardId, awardExtraId } = fundOf(kind);
  const last = Number(milestones.at(-1)?.id);
  // Without milestones `last` is NaN, which equals nothing, so an empty fund falls through and
  // ends as `nothing`.
  if (last === awardId && last === awardExtraId) return fundState.finished;
  // A bought fund is claimed as far as the side that lags: with `awardId` 5 and `awardExtraId` 2,
  // milestone 3 is due once its condition is reached. Unbought, the extra side does not count.
  const claimed = isBought ? Math.min(awardId, awardExtraId) : awardId;
  const isDue = milestones.some(({ id, condition }) => Number(id) > claimed && Number(condition) <= progress);
  return isDue ? fundState.claimable : fundState.nothing;
};

/** How far one has to come, as the player counts it. */
export const conditionOf = (kind: string, condition: string): string => {
  if (kind === payOtherType.fundstage) {
    const { chapter_id, stage_id } = LocaleData.getStageItem(condition) ?? {};
    return stringFormat(texts.STR64, [chapter_id, stage_id]);
  }
  if (kind === payOtherType.fundtower) {
    const { tierID, stageID } = LocaleData.getTowerItem(condition) ?? {};
    return stringFormat(texts.STR64, [tierID, stageID]);
  }
  return stringFormat(texts.STR54, [condition]);
};
