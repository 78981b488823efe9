/*
 * Plays the battle of the wilds through a started server with one player among the neighbours, and
 * checks walking, coming back, kills, boss notices, damage and points. Each case builds its own
 * world with enterField, which keeps an order: the player enrols while the state is READY and
 * enters the scene once BATTLE has come. Some cases read what the client was told; others change
 * the field's heroes directly to set up a blow.
 */
import { expect, test } from 'vitest';
import { ConquestState } from '../../../src/vocabulary/enums';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { phaseOf } from '../../player/calendar';
import { setLevel } from '../../player/level';
import { unlockSystems } from '../../player/systems';
import { BarePlayer, startServer } from '../../testing';
import { strike } from './blows';
import { wildsDays } from './calendar';
import { entrantOf, wildsOf } from './conquest';
import { knownField, replace } from './field';

/** Somebody on the field, a moment after the battle has begun. */
const enterField = () => {
  const turned = startServer();
  const player = new BarePlayer(turned);
  player.enter('walker', 2);
  const [role = expect.fail()] = [...turned.server.world.players.values()].filter(({ account }) => account);
  unlockSystems(turned.server, role, true);
  // Opened by hand, since openWilds would ask for a level first; mayCome of the event's course
  // reads this flag.
  role.info.conquestOpen = true;
  const goTo = (state: number) => {
    while (phaseOf(turned.server, wildsDays).state !== state) player.ask('conquestNextPhase', {});
  };
  goTo(ConquestState.READY);
  player.ask('conquestEnroll', {});
  goTo(ConquestState.BATTLE);
  player.ask('conquestEnterScene', {});
  return { ...turned, player, role, goTo, places: () => player.told('onConquestMyselfChange').map(({ myself }) => myself) };
};

test.each([0, 1, 3])('the stick leads on at the same pace when the client is %i messages behind', behind => {
  const { player, places } = enterField();
  const [start = expect.fail()] = places();
  // Towards the middle, so that the margin at the edge does not cut the walk short.
  const ways = start.x < 2000 ? 30 : -30;
  for (let step = 0; step < 20; step++) {
    // An old place can make the goal lie behind him: he walks about 23 a step, so three messages
    // back is some 70, more than the 30 added. In the first steps there is no such message yet,
    // and start stands in.
    const known = places().at(-1 - behind) ?? start;
    player.ask('conquestMove', { x: known.x + ways, y: known.y }, 117);
  }
  const end = places().at(-1) ?? start;
  // 200 a second for 19 steps.
  expect(Math.abs(end.x - start.x)).toBeGreaterThan(400);
  // 19 steps of 117 ms at 200 a second make about 445.
  expect(Math.abs(end.x - start.x)).toBeLessThan(500);
  expect(end.y).toBe(start.y);
});

test('whoever leaves and comes back is who he was; after the battle nobody comes in', () => {
  const { player, goTo, places } = enterField();
  player.ask('conquestTP', { x: 99_999, y: 0 });
  // Places are held 150 from each edge, so the far x ends at 3850 and the y of 0 at 150.
  expect(places().at(-1)).toMatchObject({ x: 3850, y: 150 });
  player.ask('conquestLeave', {});
  expect(player.ask('conquestMove', { x: 1, y: 1 })?.errorcode).toBe(PErrCode.conquest_no_in_scene);
  player.ask('conquestEnterScene', {});
  expect(places().at(-1)).toMatchObject({ x: 3850, y: 150 });
  goTo(ConquestState.OVER);
  expect(player.ask('conquestEnterScene', {})?.errorcode).toBe(PErrCode.conquest_no_fight_time);
});

test.each([
  ['stays', 60],
  ['only looks in at the turn of each minute', 2],
])('the neighbours fight as much in the last minute as in those before when a player %s', (_, seconds) => {
  const { server, clock, player, role } = enterField();
  const fightMinutes = (count: number) => {
    // With 2 seconds, each round is one second inside, 58 away and one inside again, so he is
    // there at every turn of a minute. The time he watched must be neither lost nor counted twice.
    for (let minute = 0; minute < count; minute++) {
      clock.turn(500 * seconds);
      if (seconds < 60) player.ask('conquestLeave', {}, 0);
      clock.turn(1000 * (60 - seconds));
      if (seconds < 60) player.ask('conquestEnterScene', {}, 0);
      clock.turn(500 * seconds);
    }
    const neighbours = Object.entries(wildsOf(server).entrants).filter(([guid]) => guid !== role.info.base.guid);
    return neighbours.reduce((sum, [, { totalKill }]) => sum + totalKill, 0);
  };
  const before = fightMinutes(14);
  const last = fightMinutes(1) - before;
  expect(Math.round((14 * last) / before)).toBe(1);
});

test('there is time to read who has felled the boss before its next coming is told', () => {
  const { server, clock, player } = enterField();
  const field = knownField(server) ?? expect.fail();
  const boss = field.monsters.find(({ kind }) => kind.quality === '3') ?? expect.fail();
  const isTold = () =>
    player
      .told('onConquestSceneChange')
      .at(-1)
      ?.monsters.some(({ monsterForkId }) => monsterForkId === boss.number);
  expect(isTold()).toBe(true);
  // Its number stays while its id changes, so isTold still finds the next one. It is hidden while
  // more than its cd less 10 seconds remain: at 8 seconds it still is, at 13 no longer.
  replace(server, field, boss);
  clock.turn(8000);
  expect(isTold()).toBe(false);
  clock.turn(5000);
  expect(isTold()).toBe(true);
});

test('a treasure for the wilds makes blows between heroes harder', () => {
  const damageWith = (protoId: number) => {
    const { server, role } = enterField();
    setLevel(server, role, 100);
    role.info.magicWeaponModuleInfo.magicWeapon = [{ id: 1, protoId, level: 100, tier: 10, taskCount: 0 }];
    const field = knownField(server) ?? expect.fail();
    const own = field.heroes.get(role.info.base.guid) ?? expect.fail();
    const other = [...field.heroes.values()].find(hero => hero !== own) ?? expect.fail();
    Object.assign(own, { place: other.place, readyAt: 0 });
    const blow = strike(server, field, own)?.blow;
    return blow && 'other' in blow ? (blow.push.playerBattleResult[0]?.damage ?? 0) : expect.fail();
  };
  // The other gives the same everywhere, and helps among the ruins.
  expect(damageWith(70042)).toBeGreaterThan(damageWith(70034));
});

test('friends who let themselves be beaten bring a clan next to nothing: not without a victory of their own, and not again and again', () => {
  const { server, role } = enterField();
  const field = knownField(server) ?? expect.fail();
  const own = field.heroes.get(role.info.base.guid) ?? expect.fail();
  const [other = expect.fail(), mate = expect.fail()] = [...field.heroes.values()].filter(hero => hero !== own);
  // The price on a head is noted by clan, so these two must share one for the mate's blow to meet
  // the same note.
  for (const { player } of [own, mate]) entrantOf(server, player).clanId = '1';
  const pointsFor = (streakKill: number, victor = own) => {
    entrantOf(server, other.player).streakKill = streakKill;
    // So little life that one blow fells him, and set anew each time, so he need not rise between
    // the calls.
    other.life = 0.1;
    Object.assign(victor, { place: other.place, readyAt: 0 });
    return strike(server, field, victor)?.defeats.map(({ points }) => points);
  };
  // The list is filled from left to right: the basket is read after the blow.
  expect([pointsFor(0), entrantOf(server, role).basket]).toEqual([[0], []]);
  expect([pointsFor(7), entrantOf(server, role).basket]).toEqual([[40], ['420005']]);
  expect([pointsFor(7), entrantOf(server, role).basket]).toEqual([[0], ['420005']]);
  expect(pointsFor(7, mate)).toEqual([0]);
  server.world.clockOffset += 180;
  expect(pointsFor(7)).toEqual([40]);
});
