/*
 * Reads how much the player has spent and shows on a strip the nearest reward still to be earned.
 * The strip is the one laid out in `parts.ui.ts`; its picture, words and bar are filled from the
 * first tier above the sum.
 */
import type { PerpetualTrack } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { setUIGroupItem } from '../../shared/ui/cells';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type { nextReward } from './parts.ui';

/**
 * Partial, because before the activity's data is there `spendingTrack` gives an empty object.
 */
type Track = Partial<PerpetualTrack>;

/** What the player has spent for good. Amounts are in hundredths of a voucher. */
export const spendingTrack = (): Track =>
  GameServerData.getInstance().getActivityState(ACTIVITY_ID.PAYACC)?.data?.totalCharge?.perpetual ?? {};

/** `start` of a tier. */
export const tierState = { ahead: 0, claimable: 1, claimed: 2 } as const;

/** The next reward for spending, until there is none any more. */
export const showNextReward = (strip: GComponent<typeof nextReward.parts>): void => {
  const { money: spent = 0 } = spendingTrack();
  // `toSorted` makes a copy, so the table keeps its order. A tier that is just reached is passed
  // over. With 2800 spent and the next tier at 10000, the words say 72 and the bar stands at 28 of
  // 100.
  const tiers = LocaleData.getLeiTotalItems().toSorted((one, other) => Number(one.money) - Number(other.money));
  const next = tiers.find(({ money }) => Number(money) > spent);
  strip.visible = next !== undefined;
  if (!next) return;
  const { group_item, label_desc, bar_progress } = strip.parts;
  setUIGroupItem(getBonuseItemsByBonusesId(next.bonuseID)[0], group_item);
  label_desc.text = stringFormat(StrVal.LYPAYALLENTRY.STR114, [(Number(next.money) - spent) / 100]);
  bar_progress.max = Number(next.money) / 100;
  bar_progress.value = spent / 100;
};
