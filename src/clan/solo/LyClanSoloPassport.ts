/*
 * Draws the reward track of the solo contest: a win counter on top and, below it, a list with one
 * row per level of the passport table. State is read afresh through `myself()` on each redraw, so
 * a purchase notice, a claim reply or a reconnect needs only `redraw()` to bring locks, marks and
 * touch areas up to date. Paid columns lead through `offer` to the gift view, while reached prizes
 * lead through `#claim` to the server. The static check answers from the same counters without an
 * open view.
 */
import type { ClanSoloPassport } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import type ui from './LyClanSoloPassport.ui';
import { contest, countDown, myself, texts } from './solo';

type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_passport']['cell']['parts']>;
type Prize = Row['parts']['group_lowItem'];

const winsALevel = 6;
/** Bits of `passport`, and what the purchase is asked for by. */
const tiers = { mid: 1, high: 2 } as const;
/**
 * `passport` is a bit mask, so the tiers are independent: 1 owns the middle one, 2 the high one, 3
 * both, and a missing player counts as 0.
 */
const owns = (tier: number): boolean => ((myself()?.passport ?? 0) & tier) > 0;

/** Rewards for how many opponents were beaten, in three tiers of which one is free. */
export class LyClanSoloPassport extends ViewLayer<typeof ui> {
  static isViewRedPointPassport(): boolean {
    const own = myself();
    if (!own) return false;
    const { passportLevel, lowPassportClaimedLevel, midPassportClaimedLevel, highPassportClaimedLevel } = own;
    // Each claimed counter is compared with the level reached. A paid tier counts only once it is
    // owned: at level 5 with 5 free prizes claimed and none of the middle ones, nothing waits
    // while `passport` is 0, but with 1 the test 5 > 0 succeeds.
    return (
      passportLevel > lowPassportClaimedLevel ||
      (owns(tiers.mid) && passportLevel > midPassportClaimedLevel) ||
      (owns(tiers.high) && passportLevel > highPassportClaimedLevel)
    );
  }

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_midItem, btn_highItem, label_time } = main.parts;
    bringUp(this, main);
    btn_midItem.onClick(() => offer(tiers.mid));
    btn_highItem.onClick(() => offer(tiers.high));
    countDown(this, contest()?.clanSoloInfo.endTime ?? 0, left => {
      label_time.text = stringFormat(texts.STR96, [left]);
    });
    this.registerRequest(() => this.redraw(), 'onClanSoloPayPassport');
    this.redraw();
  }
  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const { label_winCount, label_level, bar_level, list_passport } = this.parts.main.parts;
    const levels = LocaleData.getClanSoloPassport();
    const { winCount = 0, passportLevel = 0 } = myself() ?? {};
    // Only the wins since the last full six fill the bar: 19 wins leave 19 % 6 = 1, shown as 1 of
    // 6. At the top level the label changes to a fixed text, yet the bar keeps showing this
    // remainder.
    const wins = winCount % winsALevel;
    label_winCount.text = winCount;
    label_level.text = passportLevel >= levels.length ? texts.STR82 : stringFormat(texts.STR60, [wins, winsALevel]);
    bar_level.max = winsALevel;
    bar_level.value = wins;
    // The renderer is set before `numItems`, because filling the list is what calls it.
    list_passport.itemRenderer = (index, row) => {
      const level = levels[index];
      if (level) this.#show(row, level, index, levels.length - 1);
    };
    list_passport.numItems = levels.length;
  }

  #show({ parts }: Row, level: ClanSoloPassport, index: number, last: number): void {
    const { passportLevel = 0, lowPassportClaimedLevel = 0, midPassportClaimedLevel = 0, highPassportClaimedLevel = 0 } = myself() ?? {};
    // Rows count from 0 and levels from 1, so the row at `index` is reached once the level exceeds
    // it: level 3 opens rows 0, 1 and 2. The claimed counters below are read the same way.
    const isReached = passportLevel > index;
    parts.label_target.text = stringFormat(texts.STR15, [level.level]);
    parts.group_yellow.visible = isReached;
    // The line joining the levels has no upper half in the first row and no lower half in the
    // last.
    parts.img_gray1.visible = parts.img_yellow1.visible = index > 0;
    parts.img_gray2.visible = parts.img_yellow2.visible = index < last;
    parts.group_midLock.visible = !owns(tiers.mid);
    parts.group_highLock.visible = !owns(tiers.high);
    parts.group_midLock.setClick(() => offer(tiers.mid));
    parts.group_highLock.setClick(() => offer(tiers.high));
    const { lowItemId, lowItemCount, midItemId, midItemCount, highItemId, highItemCount, highItemId2, highItemCount2 } = level;
    const low = [[parts.group_lowItem, lowItemId, lowItemCount]] as const;
    const mid = [[parts.group_midItem, midItemId, midItemCount]] as const;
    const high = [
      [parts.group_highItem, highItemId, highItemCount],
      [parts.group_highItem2, highItemId2, highItemCount2],
    ] as const;
    for (const [prizes, isOpen, claimed, pulse, touch] of [
      [low, isReached, lowPassportClaimedLevel, parts.ani_lowItem, parts.group_lowGet],
      [mid, isReached && owns(tiers.mid), midPassportClaimedLevel, parts.ani_midItem, parts.group_midGet],
      [high, isReached && owns(tiers.high), highPassportClaimedLevel, parts.ani_highItem, parts.group_highGet],
    ] as const) {
      const isClaimed = claimed > index;
      for (const [cell, id, count] of prizes) showPrize(cell, id, count, isOpen, isClaimed);
      touch.visible = isOpen && !isClaimed;
      touch.setClick(() => this.#claim());
      // A running pulse is left alone, so that a redraw doesn't start it over. It loops until its
      // prize is claimed or no longer open.
      if (!touch.visible) pulse.stop();
      else if (!pulse.playing) pulse.play(undefined, { times: -1 });
    }
  }

  #claim(): void {
    // The request names neither tier nor level, so the touch areas of all three columns send the
    // same thing. What was won is known only from the reply.
    this.ask('clanSoloClaimPassportReward', {}, ({ itemInserts }) => {
      this.redraw();
      showBonusesResult({ inserts: itemInserts });
    });
  }
}

const offer = (tier: 1 | 2): void => {
  // An owned tier isn't offered again, so the header buttons do nothing after the purchase.
  if (!owns(tier)) open('LyClanSoloPassportGift', { type: tier });
};

const showPrize = ({ parts }: Prize, id: string, count: string, isOpen: boolean, isClaimed: boolean): void => {
  setUIGroupItem(getBonuseItem(bonusType.item, undefined, id, count), parts.group_item);
  // A prize out of reach is dark with a lock, one ready to take is bare, and one already taken is
  // dark with a tick. The lock and the tick never show together.
  parts.img_dark.visible = !isOpen || isClaimed;
  parts.img_lock.visible = !isOpen;
  parts.img_check.visible = isOpen && isClaimed;
};
