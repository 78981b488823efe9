/*
 * Plays one trial from its tabs to the rest of the retainers after it. The role gets its three
 * retainers, the right day and a late hour before the client enters, so that midnight comes within
 * the test. The score is random within a range, so it is held against the estimate the screen gave
 * before the fight. The server's record is what decides.
 */
import { expect, test } from 'vitest';
import { give } from '../../../server/player/bag';
import { enterHub } from '../game';
import { lateEvening, seen } from '../steps';

/**
 * The attack page comes last, because the loop leaves it open and the rest of the test goes on
 * from there.
 */
const pages = ['btn_rank', 'btn_task', 'btn_gift', 'btn_total', 'btn_attack'] as const;

test('two retainers go up the mountain: the score lies in the estimate, the ticket is spent, and both rest until midnight', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    values: { stone: 500 },
    prepare(role, server) {
      lateEvening(role, server);
      role.info.openDay = 15;
      // Two of them are sent out; the third makes the list longer than the team.
      for (const id of [20001, 20003, 20016]) give(server, role, id, 1);
    },
  });
  const [trial] = player.client.GameServerData.getInstance().getDynamicActivityParamsByClasZ(1000004);
  // Without the trial there is nothing to open. The return also tells the compiler that trial is
  // set from here on.
  if (!trial) return expect.fail('the trial has not come');
  player.client.open('LyEliteAttack', { dynamicParam: trial });
  await player.run(800);
  for (const page of pages) {
    player.tap(`LyEliteAttack.${page}`);
    await seen(player, `trial-${page}`);
  }
  const { base } = player.role.info;
  // The number is kept, because base is the live record and its stone changes with the refresh.
  const before = base.stone;
  player.tap('btn_refresh');
  await player.run(600);
  expect(base.stone).toBeLessThan(before);
  // The label shows what is owned against the price of the next refresh, which equals the one just
  // paid. Had 20 been spent, it would read 480/20.
  expect(player.text('group_need.label_number')).toContain(`${base.stone}/${before - base.stone}`);
  player.tap('group1.btn_attack');
  await player.until('LyEliteDisperse');
  await seen(player, 'trial-team');
  player.tap('list_Elite[0]');
  player.tap('list_Elite[1]');
  await player.run(300);
  await player.picture('trial-chosen');
  // The estimate is the last two numbers in the label, so others before them do no harm. If none
  // are found both are 0, and a real score fails the upper bound.
  const [least = 0, most = 0] = player.text('label_desScore').match(/\d+/g)?.slice(-2).map(Number) ?? [];
  player.tap('btn_qusan');
  await player.until('LyEliteAttackReward');
  await seen(player, 'trial-reward');
  const own = player.role.info.activityStates.find(({ activityId }) => activityId === trial.id)?.data?.activityGremlinExperience;
  expect(own?.score).toBeGreaterThanOrEqual(least);
  expect(own?.score).toBeLessThanOrEqual(most);
  expect([own?.attackCount, own?.gremlinsLog.length]).toEqual([2, 2]);
  player.tap('LyEliteAttackReward.btn_back');
  await seen(player, 'trial-after');
  player.tap('group0.btn_attack');
  await player.until('LyEliteDisperse');
  await player.run(600);
  // This row holds a retainer that has just fought, so the tap brings up a box and does not choose
  // him.
  player.tap('list_Elite[2]');
  await player.until('LyMsgBox');
  await seen(player, 'trial-resting');
  player.tap('LyMsgBox.btn_ok');
  // A minute crosses midnight from the late evening. After that the same row must be free to
  // choose, without the box.
  await player.run(60_000);
  player.tap('list_Elite[2]');
  await player.run(300);
  expect(player.views()).not.toContain('LyMsgBox');
});
