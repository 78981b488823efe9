/*
 * Plays the tower through requests, as a client would, and reads the results both from the replies
 * and from the live tower object. `enter` starts a server with one climber and can lift him to a
 * stage without fights or pay. Several tests then write into the tower directly to set up a case,
 * and a change of day is brought about with the `settime` request.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { setLevel } from '../../player/level';
import { BarePlayer, startServer } from '../../testing';
import { climbTo, towerBoard, towerOf } from './rapids';

/**
 * Attributes as wishes name them, not ids of buffs: a wish for one of them fits its buffs of every
 * quality.
 */
const attack = 51;
const critical = 11;
/** Of attack, of critical hits, of agility: the number says how good they are. */
const buffs = { attack2: 2, attack5: 22, critical2: 5, agility5: 24 } as const;

/** Somebody of some strength in the tower, with stages behind him today. */
const enter = (stage = 0, level = 60) => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const { guid } = player.enter('climber').info.base;
  const own = joined.server.world.players.get(guid) ?? expect.fail();
  player.ask('setActivationSkip', {});
  setLevel(joined.server, own, level);
  const tower = towerOf(own);
  // Slots and offers come about as in a real climb, since the same function does the work.
  if (stage) climbTo(joined.server, tower, stage);
  return { ...joined, player, own, info: own.info, tower };
};

test('a stage pays twice the first time, and once on other days; lost fights pay nothing', () => {
  const { player, info, tower } = enter();
  expect(player.ask('towerFight', {})).toMatchObject({ battleResult: { isWin: true }, bonusesResultArr: [{ money: 360, stone: 21 }] });
  expect(info.activityStates.some(({ activityId }) => activityId === 109)).toBe(true);
  // Back to the foot while `highTier` stays 1, so stage 1 is won again but is no longer new.
  tower.curTier = 0;
  expect(player.ask('towerFight', {})?.bonusesResultArr).toMatchObject([{ money: 360 }]);
  // The match above would let further fields pass; the unchanged stones prove that the first
  // reward was not paid again.
  expect(info.base.stone).toBe(21);
  // Far beyond his strength: the guard of stage 501 has to win.
  tower.curTier = 500;
  expect(player.ask('towerFight', {})).toMatchObject({ battleResult: { isWin: false }, bonusesResultArr: [] });
  expect(tower).toMatchObject({ curTier: 500, highTier: 1 });
  // No stage 1091 exists, so the request is refused instead of fought.
  tower.curTier = 1090;
  expect(player.ask('towerFight', {})?.errorcode).toBe(PErrCode.tower_max_tier);
});

test('after midnight everybody begins anew, and one sweep leads back up, pays for whole floors and offers a buff for each', () => {
  const { player, tower } = enter(49);
  // From stage 0 to 49 he enters four floors: one choice lies open with three buffs, and three
  // more wait.
  expect([tower.buff.length, tower.buffList.length, tower.buffNum]).toEqual([2, 3, 3]);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(tower).toMatchObject({ curTier: 0, highTier: 49, quick: 1, buff: [], buffList: [], buffNum: 0 });
  const reply = player.ask('towerFight', {});
  expect(reply?.battleResult).toBeUndefined();
  // Two floors pay for the sweep, and their money arrives as one gain.
  expect(reply?.bonusesResultArr).toMatchObject([{ money: 600 + 730 }]);
  expect(tower).toMatchObject({ curTier: 49, quick: 0, buffNum: 3 });
});

test('below the first floor that pays for it there is no sweep: every stage is climbed for its own reward', () => {
  const { player, tower } = enter(29);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  // 29 stages are 2.9 floors, which falls short of the first row that pays, so `quick` stays 0.
  expect(tower).toMatchObject({ curTier: 0, highTier: 29, quick: 0 });
  expect(player.ask('towerFight', {})).toMatchObject({ battleResult: { isWin: true }, bonusesResultArr: [{ money: 360 }] });
});

test('buffs are taken into slots that are open, raised where they are, and only make strong in the tower', () => {
  const { player, info, tower } = enter(30);
  const ask = (buff: number, trench: number) => player.ask('towerBuff', { buff, trench })?.errorcode;
  tower.buffList = [buffs.attack5, buffs.critical2];
  // There is no fourth buff among the two on offer, and at stage 30 there are two slots, not
  // three.
  expect([ask(4, 1), ask(1, 3)]).toEqual([PErrCode.tower_not_buff, PErrCode.tower_buff_num]);
  const power = info.base.combatPower;
  expect(ask(1, 1)).toBe(0);
  // Stage 30 brought three choices: one is made, the next lies open, one waits.
  expect([tower.buffList.length, tower.buffNum]).toEqual([3, 1]);
  tower.buffList = [buffs.attack5];
  // Slot 1 holds this buff already, so slot 2 is refused and slot 1 rises to level 2.
  expect([ask(1, 2), ask(1, 1)]).toEqual([PErrCode.param_error, 0]);
  expect(tower.buff).toEqual([
    { buffId: buffs.attack5, buffLevel: 2 },
    { buffId: 0, buffLevel: 0 },
  ]);
  // Buffs are added when a tower fight begins and never enter the power that others see.
  expect(info.base.combatPower).toBe(power);
  // Both at 0 with the wishes switched off passes the last choice by; after that nothing is left
  // to choose.
  expect([ask(0, 0), ask(0, 0)]).toEqual([0, PErrCode.tower_not_buff]);
});

test.each([
  ['the first wish on offer', [buffs.agility5, buffs.critical2, buffs.attack2], [0, 0], [buffs.attack2, 0]],
  ['else the best one', [buffs.agility5, 6], [0, 0], [buffs.agility5, 0]],
  ['over the poorest', [buffs.critical2], [buffs.agility5, buffs.attack2], [buffs.critical2, buffs.attack2]],
  ['never over a better one', [buffs.agility5], [buffs.critical2, buffs.attack2], [buffs.critical2, buffs.attack2]],
])('wishes choose %s', (_what, offered, held, after) => {
  const { player, tower } = enter(30);
  // Attack goes first and so weighs 5000, critical hits 4000; without a wish a buff counts by its
  // quality alone.
  for (const [place, attr] of [attack, critical].entries()) player.ask('towerPreset', { place: place + 1, attr });
  // Place 0 turns the wishes on, which were off until now.
  player.ask('towerPreset', { place: 0, attr: 0 });
  // With no further choice waiting, the result shows exactly one decision.
  Object.assign(tower, { buffList: offered, buffNum: 0, buff: held.map(buffId => ({ buffId, buffLevel: 1 })) });
  expect(player.ask('towerBuff', { buff: 0, trench: 0 })?.errorcode).toBe(0);
  expect(tower.buff.map(({ buffId }) => buffId)).toEqual(after);
  expect(tower.buffList).toEqual([]);
});

test('a wish stands at one place only, and only attributes of buffs can be wished for', () => {
  const { player, tower } = enter();
  const ask = (place: number, attr: number) => player.ask('towerPreset', { place, attr })?.errorcode;
  expect([ask(1, attack), ask(2, critical), ask(1, critical)]).toEqual([0, 0, 0]);
  // The third request swapped the two wishes instead of naming critical hits twice.
  expect(tower.preinstall).toEqual([critical, attack, 0, 0, 0]);
  // Places 6 and -1 lie outside the five, and no buff raises attribute 1.
  expect([ask(6, attack), ask(-1, attack), ask(3, 1)]).toEqual(Array(3).fill(PErrCode.param_error));
});

test('the board lists whoever has cleared a stage, by the best of all days', () => {
  const { player, own, server, tower } = enter();
  expect(player.ask('towerRanks', {})?.selfRank).toEqual({ rankOf: 0, score: 0 });
  Object.assign(tower, { highTier: 40 });
  const reply = player.ask('towerRanks', {});
  expect(reply?.towerRank[(reply.selfRank.rankOf ?? 0) - 1]).toMatchObject({ guid: own.info.base.guid, score: 40 });
  // Somebody stands above his 40, so the board holds neighbours as well and he is not first by
  // being alone.
  expect(towerBoard.list(server)[0]?.score).toBeGreaterThan(40);
});
