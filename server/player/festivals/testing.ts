import { expect, test } from 'vitest';
import type { RequestName } from '#generated/messages';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { unlockSystems } from '../systems';
import { type Deed, noteDeed } from '../tasks';
import { enter } from '../testing';
import { changeValue } from '../values';

type NameOf<Kind extends string> = Extract<RequestName, `take${string}${Kind}Bonuses`>;

interface Taking {
  /** A day of the server on which the festival runs. */
  readonly day: number;
  readonly activityId: number;
  /** What asks for the reward of a task, which task, and what it counts. */
  readonly task: NameOf<'Task'>;
  readonly taskId: number;
  readonly deed: Deed;
  /** What asks for a gift. The first one is free. */
  readonly gift: NameOf<'Gifts'>;
  /** A gift that is sold twice a day, and what its two deliveries are marked with. */
  readonly payId: number;
  readonly sources: readonly number[];
}

/** What all festivals have in common. */
export const testTaking = ({ day, activityId, task, taskId, deed, gift, payId, sources }: Taking): void =>
  test('tasks pay once, free gifts once a day, and bought ones as often as they are sold', () => {
    const { server, clock, player, role } = enter();
    player.ask('setopenday', { day });
    expect(player.ask(gift, { activityId, id: 1 })?.errorcode).toBe(PErrCode.activation_sys_insufficient);
    unlockSystems(server, role, true);
    const claim = () => player.ask(task, { activityId, taskId })?.errorcode === 0;
    const take = () => player.ask(gift, { activityId, id: 1 })?.errorcode === 0;
    expect([claim(), take(), take()]).toEqual([false, true, false]);
    noteDeed(server, role, deed, 50);
    expect([claim(), claim()]).toEqual([true, false]);

    changeValue(server, role, 'chance', 100);
    const buy = () => player.ask('buyGiftWithChance', { id: payId })?.errorcode;
    expect([buy(), buy(), buy()]).toEqual([0, 0, PErrCode.pay_buy_gift_max]);
    expect(player.told('itemInserts').map(told => told.source)).toEqual(sources);
    clock.turn(24 * 3_600_000);
    expect([take(), buy()]).toEqual([true, 0]);
  });
