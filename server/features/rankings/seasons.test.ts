import { expect, test } from 'vitest';
import { neighbours } from '../../player/neighbours';
import { unlockSystems } from '../../player/systems';
import { enter } from '../../player/testing';
import { risingStarBoard } from './seasons';

test('of two who have come equally far, the one who was there first stands higher', () => {
  const late = enter();
  const early = enter(late, 'early');
  const [strongest = expect.fail()] = neighbours(late.server).toSorted((one, other) => other.info.base.level - one.info.base.level);
  for (const { server, player, role, clock } of [early, late]) {
    unlockSystems(server, role, true);
    role.info.battleEquips = strongest.info.battleEquips;
    player.ask('challengestage', { stageId: 1 });
    clock.turn(60_000);
  }
  const board = risingStarBoard(late.server);
  const rankOf = (role: typeof late.role) => board.find(({ player }) => player === role)?.rank ?? expect.fail();
  expect(late.info.base.curStageLevel).toBe(1);
  expect(rankOf(late.role) - rankOf(early.role)).toBe(1);
});
