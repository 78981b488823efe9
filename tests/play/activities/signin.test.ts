/*
 * Lets a returning player sign in on two days in a row. The state is put on the server before the
 * client enters, and the button, the red dot and the client's own record must then follow each
 * signing and the new day.
 */
import { expect, test } from 'vitest';
import { putSignIn } from '../../../server/features/signIn/signIn';
import { enterHub } from '../game';
import { closeReward } from '../steps';

test('whoever comes back signs in once a day, until seven days are full', async () => {
  const player = await enterHub({ allSystems: true, prepare: (role, server) => putSignIn(server, role, { signNum: 2 }) });
  const { client } = player;
  // Asks the class itself and not an open view, so it also works before the screen is opened.
  const hasDot = () => client.statics('LyActivitySevenDays')?.isViewRedPoint();
  expect(hasDot()).toBe(true);
  client.open('LyActivitySevenDays');
  await player.until('LyActivitySevenDays');
  await player.run(600);
  const sign = async () => {
    player.tap('btn_sevenDays');
    await closeReward(player);
  };
  await sign();
  await player.picture('sign-in');
  expect([player.sees('btn_sevenDays'), player.sees('group_ok'), hasDot()]).toEqual([false, true, false]);
  // The view stays open over midnight, so the button has to come back without the screen being
  // opened anew.
  client.fetch('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  await player.run(1000);
  expect(player.sees('btn_sevenDays')).toBe(true);
  await sign();
  // Two signings were there from the start and two were added: 2 + 1 + 1 = 4.
  expect(player.client.GameServerData.getInstance().getActivityState('110')?.data?.activitySevenDays).toEqual([
    { id: 1, signStart: 1, signNum: 4, start: 0 },
  ]);
});
