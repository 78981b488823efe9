/*
 * Checks which places the ladder offers to somebody on a given place, then lets one climber ask
 * for opponents and challenge them through the server's own requests. The helpers that enter
 * returns share one player record, so whatever a challenge changes shows in the next reading of
 * tokens and state.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../src/vocabulary/constants/systems';
import { PErrCode } from '../../src/vocabulary/PErrCode';
import { ladderLog, placesAbove } from '../player/ladder';
import { setLevel } from '../player/level';
import { BarePlayer, startServer } from '../testing';

const token = 120021;

/**
 * Given the result of an earlier call, it brings a second player onto the same server; without one
 * it starts a new server.
 */
const enter = (joined = startServer(), name = 'climber') => {
  const player = new BarePlayer(joined);
  const { guid } = player.enter(name).info.base;
  const own = joined.server.world.players.get(guid);
  if (!own) throw new Error('the role is gone');
  player.ask('setActivationSkip', {});
  setLevel(joined.server, own, 60);
  // Somebody without a single token may have no such item at all, which counts as 0.
  const tokens = () => own.info.items.find(({ protoId }) => protoId === token)?.count ?? 0;
  const state = () => own.info.activityStates.find(({ activityId }) => activityId === Number(ACTIVITY_ID.QUNYIN))?.data?.activityQunYin;
  const look = () => player.ask('queryChallengeList', {})?.opps.map(({ rank }) => rank);
  const challenge = (oppRank: number, count?: number) =>
    player.ask('challengeOpp', { oppRank, battleModelInfo: { character: 1, phase: 1 }, ...(count === undefined ? {} : { count }) });
  /** Strong enough for everybody on the mountain, or for nobody. */
  const become = (isStrong: boolean) => {
    // An array inside a template is joined with commas, so this makes sixteen numbers: four large
    // ones and twelve zeros.
    own.info.battleEquips = isStrong
      ? [{ eid: 1, cid: 10101, slot: 1, quality: 1, level: 1, attrs: `9000000,9000000,900000,900000,${new Array(12).fill(0)}` }]
      : [];
  };
  return { ...joined, player, own, info: own.info, guid, tokens, state, look, challenge, become };
};

// The places for 512 are 97, 90, 80, 70 and 60 percent of it, rounded down: 496.64 gives 496, and
// 307.2 gives 307.
test.each([
  ['without a place', 5001, [4850, 4500, 4000, 3500, 3000]],
  ['in the middle', 512, [496, 460, 409, 358, 307]],
  ['near the top, where shares fall together', 11, [10, 9, 8, 7, 6]],
  ['below the podium', 4, [3, 2, 1]],
  ['at the top', 1, []],
])('places offered: %s', (_what, own, places) => {
  expect(placesAbove(own)).toEqual(places);
});

test('a climb', () => {
  const { look, challenge, become, tokens, state } = enter();
  console.log(look(), tokens(), state());
  become(true);
  console.log(challenge(3000)?.errorcode, tokens(), state(), look());
});
test('x', () => {
  const { look, challenge, become, tokens, state, info, player } = enter();
  const a = [look(), tokens(), state()];
  const weak = [3000, 4850].map(place => {
    const r = challenge(place);
    return [place, r?.errorcode, r?.battleResult?.isWin, info.base.combatPower];
  });
  become(true);
  const r = challenge(3000);
  throw new Error(
    JSON.stringify([a, weak, r?.errorcode, r?.battleResult?.isWin, tokens(), state(), look(), player.ask('queryChallengeList', {})?.opps]),
  );
});
