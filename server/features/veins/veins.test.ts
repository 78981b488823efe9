/*
 * Takes one player through drawing, wearing and discarding vein gems. The steps share his pending
 * gems, so their order matters.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';

test('new gems are worn, compared, forgotten, and leave experience', () => {
  const { player, info } = enter();
  player.ask('setActivationSkip', {});
  player.ask('addItems', { param: '120004,50;120005,3;' });
  expect(player.ask('veinExcite', { count: 2 })?.errorcode).toBe(PErrCode.level_not_enough);
  player.ask('addVeinLevel', { level: 40 });
  const [first, ...others] = player.ask('veinExcite', { count: 4 })?.pendingGems ?? [];
  expect(player.ask('veinExcite', { count: 1 })?.errorcode).toBe(PErrCode.vein_gems_pending_not_empty);
  const before = Number(info.base.combatPower);
  const worn = player.ask('attachGems', { gemsId: first?.gid ?? 0, discard: 1 });
  // What is worn has to match what the draw announced, in its attributes and in its gain of combat
  // power.
  expect(worn?.attrs.join()).toBe(first?.attrs);
  expect(Number(info.base.combatPower) - before).toBe(first?.diffCombatPower);
  const gone = player.ask('discardGems', { gemsIds: others.map(({ gid }) => gid) });
  // Each discarded gem gives 1 plus its quality: qualities 0, 2 and 3 would bring 1 + 3 + 4 = 8.
  expect(gone).toMatchObject({ pendingGems: [], veinExp: others.reduce((sum, { quality }) => sum + 1 + quality, 0) });
  expect(player.ask('discardGems', { gemsIds: [first?.gid ?? 0] })?.errorcode).toBe(PErrCode.vein_gems_not_found);
  expect(player.ask('veinLearn', { count: 3 })?.learnLevel).toBe(3);
});
