/*
 * Runs the season boards on a simulated server whose clock is turned by hand, in milliseconds,
 * while the server itself counts seconds. Players come in through `enter`, earn their scores by
 * requests or have them written straight into their state, and are then looked up on the boards
 * that `seasons.ts` makes. The tests cover equal scores, payment after an absence, payments from
 * an earlier run, and how long a finished board is reused.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { day, midnightOf } from '../../core/clock';
import { runOf } from '../../player/dynamicActivities';
import { neighbours } from '../../player/neighbours';
import { noteSpending } from '../../player/offers';
import { unlockSystems } from '../../player/systems';
import { enter } from '../../player/testing';
import { payBoard, risingStarBoard } from './seasons';

test('of two who have come equally far, the one who was there first stands higher', () => {
  const late = enter();
  const early = enter(late, 'early');
  const [strongest = expect.fail()] = neighbours(late.server).toSorted((one, other) => other.info.base.level - one.info.base.level);
  // The early one fights first and the clock moves on a minute before the late one does, so their
  // wins differ in time alone.
  for (const { server, player, role, clock } of [early, late]) {
    unlockSystems(server, role, true);
    role.info.battleEquips = strongest.info.battleEquips;
    player.ask('challengestage', { stageId: 1 });
    clock.turn(60_000);
  }
  const board = risingStarBoard(late.server);
  const rankOf = (role: typeof late.role) => board.find(({ player }) => player === role)?.rank ?? expect.fail();
  expect(late.info.base.curStageLevel).toBe(1);
  // Neighbours count as arriving at the moment the board is made, a minute after the later win, so
  // none can come between the two.
  expect(rankOf(late.role) - rankOf(early.role)).toBe(1);
});

test('the place of the last evening is the one that is paid, however late the first one comes back', () => {
  const { server, clock, player, role, info } = enter();
  unlockSystems(server, role, true);
  // Stops one second short of that midnight, so that the run still counts.
  clock.turn((midnightOf(server.now(), 7) - server.now()) * 1000 - 1000);
  // A neighbour scores at most its level, so drawing level with the highest is enough.
  info.base.curStageLevel = Math.max(...neighbours(server).map(({ info: { base } }) => base.level));
  expect(player.ask('risingStar', {})?.selfRank?.rankOf).toBe(1);
  player.close();
  clock.turn(3 * day * 1000);
  player.enter();
  expect(info.mails.map(({ content }) => content)).toContainEqual(expect.stringContaining('开服冲榜第1名'));
});

test("whoever has paid most a month ago, and has not come back since, stands in nobody's way", () => {
  const joined = enter();
  const { server, clock, player, role } = joined;
  clock.turn(8 * day * 1000);
  player.enter();
  // In fen: 1e7 makes 1,000,000 points, ten times what the payer gets below, so counting the old
  // run would put him first.
  noteSpending(server, role, 1e7, 0);
  player.close();
  clock.turn(28 * day * 1000);
  const { role: payer } = enter(joined, 'payer');
  noteSpending(server, payer, 1e6, 0);
  const run = runOf(payer, Number(ACTIVITY_ID.PAYRANK)) ?? expect.fail();
  expect(payBoard(server, run)[0]?.player).toBe(payer);
});

test('however often a ranking is looked at, it is made once in a second; whoever has come further finds himself there at once', () => {
  const { server, role, clock } = enter();
  const look = () => risingStarBoard(server, role);
  const first = look();
  // `toBe` compares identity: the very same array has to come back, not an equal one.
  expect(look()).toBe(first);
  role.info.base.curStageLevel = 1000;
  expect(look()[0]?.player).toBe(role);
  expect(look()).toBe(look());
  clock.turn(1000);
  expect(look()).not.toBe(first);
});
