import type { SiegeClan } from '#generated/messages';
import { update } from '../../foundation/views';
import { isTicked } from '../../shared/ui/choices';
import type { ViewLayer } from '../../shared/ViewLayer';
import type { Sent } from '../../state/model/group';
import { showItemReward } from '../../state/rewards';
import { gainsOf } from '../siege/event';

/** Whoever never chose sees the weapons strike. */
export const skipKey = 'LyGrabCityWeapon_skipAnim';

/**
 * Uses a weapon. The battlefield shows how it strikes, and then what it has brought; `toField` clears the way.
 * Whoever skips that has the reward at once, and `stay` is called.
 */
export const useWeapon = (
  view: Pick<ViewLayer, 'ask'>,
  weapon: { readonly skill: number; readonly target?: SiegeClan },
  { toField, stay }: { readonly toField: () => void; readonly stay: () => void },
): void => {
  const { skill, target } = weapon;
  const args: Sent<'siegeSkill'> = { skill, ...(target && { battleClanId: target.guid }) };
  view.ask('siegeSkill', args, reply => {
    const bonuseItems = gainsOf(reply.activityItem, reply.bonusesResult);
    const reward = () => {
      if (bonuseItems.length) showItemReward({ bonuseItems });
    };
    if (isTicked(skipKey)) {
      reward();
      stay();
      return;
    }
    update('LyGrabCityZone', { wid: String(skill), harm: reply.harm, city: reply.battleList, callBack: reward });
    toField();
  });
};
