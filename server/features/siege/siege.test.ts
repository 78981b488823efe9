/*
 * Plays whole sieges through a client against a server whose clock the tests turn by hand. Each
 * test starts from enter, during sign-up unless it gives another time, and moves on with turnTo.
 * Where a fight would take too long, the tests write tokens, life or harm straight into the state
 * and then look at the replies, the error codes and the messages. The helper win brings a player
 * to the end of a siege as its champion, for the tests about prizes.
 */
import { expect, test } from 'vitest';
import { GrabCityState } from '../../../src/vocabulary/enums';
import type { Player } from '../../core/world';
import { clanOf, clans, leave, makeClan, standingOf } from '../../player/clans';
import { neighbours, ranking } from '../../player/neighbours';
import { holders } from '../../player/palaces';
import { unlockSystems } from '../../player/systems';
import { enterClanAt, momentOf } from '../../player/testing';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';
import { pouchOf } from './pouch';
import { allFighters, citiesByScore, fighterOf, groupOf, siegeOf } from './siege';

/** On a Thursday morning the clans sign up. */
const enter = (time = '2024-06-20T09:00:00') => {
  // Unlocks the siege and gives enough money for all ten gifts, so that tests fail for reasons of
  // the siege alone.
  const entered = enterClanAt(time);
  const { server, own, player } = entered;
  unlockSystems(server, player, true);
  changeValue(server, player, 'money', 500_000);
  const info = () => own.ask('siegeGetDatail', {}) ?? expect.fail();
  info();
  // Looked up at each call, because before the lists are closed there is no fighter to be found.
  const fighter = () => fighterOf(server, player) ?? expect.fail('he does not take part');
  return { ...entered, info, fighter };
};
/**
 * The moments at which each state begins, from Friday noon to Saturday evening.
 */
const [ready1, battle1, ready2, battle2, over] = [
  '2024-06-21T12:00:00',
  '2024-06-21T20:00:00',
  '2024-06-21T20:30:00',
  '2024-06-22T20:00:00',
  '2024-06-22T20:30:00',
] as const;

test('the siege goes through its four days by the calendar, and everybody online is told', () => {
  const { own, turnTo, info } = enter();
  expect(info()).toMatchObject({
    state: GrabCityState.signUp,
    initial: 0,
    timeList: { applyTime: ['2024-06-20T00:00:00', ready1].map(momentOf) },
  });
  for (const time of [ready1, battle1, ready2, battle2, over, '2024-06-24T00:00:00', '2024-06-27T00:00:00']) turnTo(time);
  // The state of sign-up is missing at the start, as he came in while it already held. After the
  // end come 0 for the closed siege and 1 for the next sign-up.
  expect(own.told('siegeStateChage').map(({ state }) => state)).toEqual([2, 3, 4, 5, 6, 0, 1]);
});

test('whoever comes late finds a siege that others have fought', () => {
  // Ten minutes before the second battle ends, on a server that nobody has entered before.
  const { server, turnTo, info } = enter('2024-06-22T20:20:00');
  expect(info()).toMatchObject({ state: GrabCityState.battle2, initial: 2, advanced: 1 });
  // All six cities of the last group have done harm, though no player was there to watch.
  expect(groupOf(server, 2, 1).map(({ harm }) => harm > 0)).toEqual(Array(6).fill(true));
  turnTo('2024-06-24T00:00:00');
  expect(info().state).toBe(GrabCityState.close);
});

test('guests are as many as ever and keep up with the clans here: in a month of sieges nobody wins for ever', () => {
  const { server, turnTo } = enter();
  // The clans that live on this server; any other winner is a guest.
  const home = new Set(clans(server).map(({ info }) => info.guid));
  const crowds = new Set<number>();
  // Six Saturdays in a row, each at the minute the second battle ends.
  const winners = ['06-22', '06-29', '07-06', '07-13', '07-20', '07-27'].map(day => {
    turnTo(`2024-${day}T20:30:00`);
    // A set of how many fought each week, to compare the largest crowd with the smallest.
    crowds.add(allFighters(server).length);
    return citiesByScore(server)
      .slice(0, 3)
      .map(({ guid }) => guid);
  });
  // In each half of three weeks both a clan from here and a guest must have stood among the first
  // three.
  for (const month of [winners.slice(0, 3), winners.slice(3)]) {
    const places = month.flat().map(guid => home.has(guid));
    expect([places.includes(true), places.includes(false)]).toEqual([true, true]);
  }
  expect(new Set(winners.map(([first]) => first)).size).toBeGreaterThan(2);
  expect(Math.max(...crowds) - Math.min(...crowds)).toBeLessThan(5);
});

test.each([1, 9])('clans without people, %i of them, keep no guests away and leave no group alone', count => {
  const { server, turnTo, info } = enter();
  const founders = neighbours(server).filter(one => !clanOf(server, one));
  // Each founder stays alone in his new clan, so it adds one city and one fighter.
  for (const founder of founders.slice(0, count))
    makeClan(server, founder, { name: founder.info.base.name, flag: 3, needApply: 1, notice: '', declaration: '', isFounded: true });
  turnTo(ready1);
  // Twelve cities without the new clans: three from here with 49 members, and nine guests of
  // fifteen. With one more clan that makes 13 cities and 49 + 1 + 135 = 185 fighters.
  expect([siegeOf(server).cities.length, allFighters(server).length]).toEqual([12 + count, 49 + count + 9 * 15]);
  expect(info().initial).toBe(4);
});

test('gifts make the city grow: the first is free, each costs more, and ten are the limit', () => {
  const { own, player, turnTo, fighter } = enter();
  // During sign-up there is no city that could take a gift.
  expect(own.ask('siegeDonate', { amount: 0 })?.errorcode).toBe(19004);
  turnTo(ready1);
  const before = player.info.base.money;
  const gift = own.ask('siegeDonate', { amount: 0 });
  expect(gift).toMatchObject({ errorcode: 0, clanState: { EXP: 10 }, bonusesResult: { money: 500 } });
  for (let count = 1; count < 10; count++) own.ask('siegeDonate', { amount: 0 });
  // The ten gifts cost 115,000 together, and each gave 500 back, so 110,000 are gone.
  expect(before - player.info.base.money).toBe(115_000 - 10 * 500);
  expect(own.ask('siegeDonate', { amount: 0 })?.errorcode).toBe(19012);
  // Bricks have their own way to fail: the limit on money does not matter, but he owns none yet.
  expect(own.ask('siegeDonate', { amount: 5 })?.errorcode).toBe(26);
  pouchOf(player).tokens[2] = 5;
  expect(own.ask('siegeDonate', { amount: 5 })).toMatchObject({
    errorcode: 0,
    clanState: { level: 2, EXP: 100 },
    activityItem: [0, 0, 0, 0],
  });
  // Ten gifts of money at 10 and five bricks at 100 make 600.
  expect(fighter().defender.donated).toBe(600);
});

/** As his client was told last. */
const staminaOf = (client: BarePlayer, { info }: Player): number | undefined => {
  // Reads the last message and asks for nothing, so it shows what the client knows without a
  // request. Undefined if he was never told.
  const city = client.told('siegeClanStateChage').at(-1)?.siegeClanState;
  return city?.playerInfo.find(({ guid }) => guid === info.base.guid)?.stamina;
};

test('an attack costs stamina, then tallies; the next defender takes over until the city falls', () => {
  const { server, own, player, turnTo, fighter } = enter();
  turnTo(battle1);
  const { city } = fighter();
  const [target = expect.fail()] = groupOf(server, 1, city.packet).filter(other => other !== city);
  // In the first stage the player's group is 1 or 2, and 3 minus its number is the other one.
  const [stranger = expect.fail()] = groupOf(server, 1, 3 - city.packet);
  expect(own.ask('siegeBattle', { battleClanId: stranger.guid })?.errorcode).toBe(19009);
  const attack = () => own.ask('siegeBattle', { battleClanId: target.guid });
  const power = Number(player.info.base.combatPower);
  const harm = attack()?.harm ?? 0;
  // Chance moves a blow by about a tenth of the power up or down.
  expect(Math.abs(harm / power - 1)).toBeLessThan(0.11);
  // He still rests and has no tally.
  expect(attack()?.errorcode).toBe(19010);
  pouchOf(player).tokens[0] = 2;
  // Everybody but the last defender is worn out, so the next blow must find the last one in front.
  for (const { life } of target.defenders.slice(0, -1)) if (life) life.left = 0;
  expect(attack()).toMatchObject({
    errorcode: 0,
    battleClanState: { present: target.defenders.length },
    clanState: { attack: [{ guid: target.guid }] },
  });
  // Leaves one point to the last and keeps the others at zero. The harm is then 1, since a blow
  // counts no more than the life it takes.
  for (const { life } of target.defenders) if (life) life.left = Math.min(life.left, 1);
  expect(attack()).toMatchObject({ harm: 1, battleClanState: { present: 0, HP: 0 } });
  // Both tallies are gone by now, yet he hears that the city has fallen: the target is checked
  // before the payment.
  expect(attack()?.errorcode).toBe(19011);
  turnTo('2024-06-21T20:01:00');
  // He has sent nothing since; the news comes from the appointment made by his first attack.
  expect(staminaOf(own, player)).toBe(1);
});

test('a weapon does twice the harm of its master, to one city or shared by several', () => {
  const { server, own, player, turnTo, fighter } = enter();
  turnTo(battle1);
  const { city, defender } = fighter();
  const [target = expect.fail()] = groupOf(server, 1, city.packet).filter(other => other !== city);
  // There are enemies enough, but he has no command to spend.
  expect(own.ask('siegeSkill', { skill: 2 })?.errorcode).toBe(26);
  pouchOf(player).tokens[1] = 3;
  const twice = 2 * Number(player.info.base.combatPower);
  // Exactly twice the power: unlike an attack, a weapon leaves nothing to chance.
  expect(own.ask('siegeSkill', { skill: 1, battleClanId: target.guid })).toMatchObject({
    harm: twice,
    battleList: [{ guid: target.guid }],
  });
  expect(own.ask('siegeSkill', { skill: 2 })?.battleList).toHaveLength(3);
  // One bolt and one fire shared by three add up to two full strikes. Rounding takes care of what
  // the thirds lose.
  expect(Math.round(defender.harm / twice)).toBe(2);
  // Just the first defender has life left, 7 points, and the rest of the strike is lost.
  for (const [place, { life }] of target.defenders.entries()) if (life) life.left = place ? 0 : 7;
  expect(own.ask('siegeSkill', { skill: 1, battleClanId: target.guid })?.harm).toBe(7);
});

/** He has done more harm than all others in both battles. */
const win = (played: ReturnType<typeof enter>) => {
  const { server, own, turnTo, fighter } = played;
  turnTo(battle1);
  // Fighters are ranked by their own harm and cities by theirs, so both are set. It is done again
  // in the second battle, whose result decides the prizes.
  fighter().defender.harm = fighter().city.harm = 1e9;
  turnTo(ready2);
  // The first request sees the result of the battle, the second no longer finds it new.
  expect([1, 0]).toEqual([own.ask('siegeState', {})?.state, own.ask('siegeState', {})?.state]);
  const guess = groupOf(server, 2, 1).map(({ guid }) => guid);
  // The same clan named twice is refused.
  expect(own.ask('siegeGuessing', { guessing: [guess[0] ?? '', guess[0] ?? '', ''] })?.errorcode).toBe(1);
  turnTo(battle2);
  fighter().defender.harm = fighter().city.harm = 1e9;
  // His own clan is certain to be among the leading ones, so one right name is enough for a prize.
  fighter().defender.guess = [fighter().city.guid, '', ''];
  // Three members who have paid reach the first steps of the clan's help.
  for (const defender of fighter().city.defenders.slice(0, 3)) defender.hasPaid = true;
  turnTo(over);
};

test('a clock that is put right brings nothing back that is over', () => {
  const { own, player, turnTo, info } = enter();
  // Goes back twice: from the battle to the preparation, and from the new sign-up to two seconds
  // before it.
  for (const time of [battle1, ready1, battle1, '2024-06-27T00:00:00', '2024-06-26T23:59:58']) turnTo(time);
  // Neither step back is announced, and the later battle is not announced a second time.
  expect([info().state, own.told('siegeStateChage').map(({ state }) => state)]).toEqual([GrabCityState.signUp, [3, 0, 1]]);
  // A single letter shows that the siege was paid out once.
  expect(player.info.mails.filter(({ title }) => title === '攻城掠地帮派奖励')).toHaveLength(1);
});

test('who was away for a whole week learns that another siege is on, though it stands where he left the last one', () => {
  const { own, turnTo } = enter();
  turnTo(battle1);
  turnTo('2024-06-28T20:00:00');
  // Both Fridays stand at the first battle, so comparing states alone would miss the change. The 0
  // between them tells him that the old siege was closed.
  expect(own.told('siegeStateChage').map(({ state }) => state)).toEqual([3, 0, 3]);
});

test('places, guesses and the help of the clan are paid once; the champion moves into a palace', () => {
  const played = enter();
  const { server, own, player, info } = played;
  win(played);
  const { guid } = player.info.base;
  expect(info()).toMatchObject({ playerChampion: { guid }, clanTopThree: [{}, {}, {}], clanState: { rankOf: 1 } });
  expect(holders(server).find(({ palaceId }) => palaceId === 13)?.playerId).toBe(guid);
  // No claim needs anything but the state that win has left behind, and a second try gets the same
  // refusal from all five.
  for (const claim of ['siegeRankAward', 'siegeClanRankAward', 'siegeGuessingAward', 'siegePayAward', 'siegePraiseAward'] as const) {
    expect(own.ask(claim, {}), claim).toMatchObject({ errorcode: 0, bonusesResult: expect.anything() });
    expect(own.ask(claim, {})?.errorcode, claim).toBe(11734);
  }
});

test('what was not claimed comes by mail when the siege closes', () => {
  const played = enter();
  win(played);
  played.turnTo('2024-06-24T00:00:00');
  const letters = played.player.info.mails.filter(({ senderName }) => senderName === '攻城掠地');
  // One letter for his own place, one for his clan's, and one for the guess and the help together.
  expect(letters.map(({ title }) => title)).toEqual(['攻城掠地名次奖励', '攻城掠地帮派奖励', '攻城掠地余下奖励']);
  expect(letters.every(({ attaches }) => attaches.length > 1)).toBe(true);
  // Tokens lie in the letter too, and reach him from there.
  const rest = letters.at(-1) ?? expect.fail();
  expect(played.own.ask('takeMailBonuses', { mailId: rest.id })?.errorcode).toBe(0);
  // Bricks are among the tokens that come with the clan's help.
  expect(pouchOf(played.player).tokens[2]).toBeGreaterThan(0);
});

test('the tower: a chest costs as many charms as the tier, one hides the way up, and the top leads to the bottom', () => {
  const { own, player, turnTo } = enter();
  turnTo(ready1);
  expect(own.ask('siegeTowerOpen', { site: 1 })?.errorcode).toBe(26);
  expect(own.ask('siegeTowerOpen', { site: 10 })?.errorcode).toBe(1);
  // Enough to open all nine chests of the first tier at one charm each.
  pouchOf(player).tokens[3] = 9;
  expect(own.ask('siegeTowerAllOpen', {})?.errorcode).toBe(19006);
  let site = 0;
  // Opens one chest after another until the reply says that the way is open. The check inside ends
  // the loop with a failure if the ninth chest did not have it either.
  while (!own.ask('siegeTowerOpen', { site: ++site })?.towerOpen) expect(site).toBeLessThan(9);
  expect(own.ask('siegeTowerOpen', { site })?.errorcode).toBe(19005);
  // Climbing closes all nine chests again for the next tier.
  expect(own.ask('siegeTowerNext', {})).toMatchObject({ tower: Array(9).fill(0), towerTier: 2 });
  // The way up has to be found anew on each tier.
  expect(own.ask('siegeTowerNext', {})?.errorcode).toBe(19006);
  // Nine chests of all tiers cost 405 charms at most, so this is enough to begin again.
  pouchOf(player).tokens[3] = 500;
  const found = own.ask('siegeTowerAllOpen', {});
  // The search goes on until the charms left no longer pay for a chest of the tier he has reached.
  expect(found?.activityItem[3]).toBeLessThan(found?.towerTier ?? 0);
});

test('packs are free, cost jade or an advert, and come back every day', () => {
  const { own, player, turnTo, server } = enter();
  const take = (id: number) => own.ask('siegeGift', { id });
  expect(take(1)).toMatchObject({ errorcode: 0, activityItem: [1, 0, 0, 1], giftLog: [{ id: 1, num: 1 }] });
  // The free pack can be had once a day.
  expect(take(1)?.errorcode).toBe(20002);
  expect(take(2)?.errorcode).toBe(287);
  changeValue(server, player, 'stone', 398);
  // Adds to what the first pack gave: two tallies, five bricks and five charms more.
  expect(take(2)).toMatchObject({ errorcode: 0, activityItem: [3, 0, 5, 6] });
  expect(take(3)?.errorcode).toBe(45);
  expect(take(4)?.errorcode).not.toBe(0);
  turnTo('2024-06-21T00:00:01');
  own.ask('settime', { day: 0, hour: 0, min: 0, sec: 1 });
  expect(take(1)?.errorcode).toBe(0);
});

test('whoever pays before the lists are closed helps his clan all the same', () => {
  const { own, player, server, turnTo, fighter } = enter();
  changeValue(server, player, 'chance', 100);
  // Bought during sign-up, when his clan has no city yet on which the payment could be noted.
  expect(own.ask('buyGiftWithChance', { id: 360 })?.errorcode).toBe(0);
  turnTo(ready1);
  expect(fighter().defender.hasPaid).toBe(true);
});

test('whoever looks at his group hears how his own city stands now', () => {
  const { own, turnTo, fighter } = enter();
  turnTo(battle1);
  // The last thing he was told when the battle began, kept to compare with.
  const before = own.told('siegeClanStateChage').at(-1)?.siegeClanState;
  turnTo('2024-06-21T20:10:00');
  own.ask('siegeGroupPacketClanRank', { stage: 1, packet: fighter().city.packet });
  const after = own.told('siegeClanStateChage').at(-1)?.siegeClanState;
  // Others have attacked his city in those ten minutes, and he learns it although he asked about
  // the group.
  expect(after?.HP).toBeLessThan(before?.HP ?? 0);
  expect(after?.defend.length).toBeGreaterThan(0);
});

test('a player who has left his clan keeps what his place in it has won', () => {
  const played = enter();
  const { server, own, player } = played;
  win(played);
  // Leaves after the end and before claiming, so the prize can no longer be found through his
  // clan.
  leave(server, clanOf(server, player) ?? expect.fail(), player);
  const before = standingOf(player).point;
  const prize = own.ask('siegeClanRankAward', {})?.bonusesResult.clanPoint ?? 0;
  expect(prize).toBeGreaterThan(0);
  // The points reach him in full although he belongs to no clan any more.
  expect(standingOf(player).point - before).toBe(prize);
});

test('a server that starts again still tells when somebody can attack again', () => {
  const { server, own, player, turnTo, fighter } = enter();
  turnTo(battle1);
  const target = groupOf(server, 1, fighter().city.packet).find(({ guid }) => guid !== fighter().city.guid) ?? expect.fail();
  own.ask('siegeBattle', { battleClanId: target.guid });
  // The second server knows only what was saved. The appointment of the first is not part of that.
  const again = startServer({ saved: server.world.save() });
  const back = new BarePlayer(again);
  back.enter();
  // Opening the siege books the rest again from the saved time; without this request nobody would
  // tell him.
  back.ask('siegeGetDatail', {});
  again.clock.turn(60_000);
  // The old player object serves for its guid alone, which is the same on both servers.
  expect(staminaOf(back, player)).toBe(1);
});

test('only clans that take part have a city; nobody outside of the siege meets their strangers', () => {
  const { server, turnTo } = enter();
  expect(siegeOf(server).cities).toHaveLength(0);
  turnTo(ready1);
  // Nine of the twelve cities belong to guests, but the lists of clans and neighbours here do not
  // grow by them.
  expect([siegeOf(server).cities.length, clans(server).length, neighbours(server).length]).toEqual([12, 3, 60]);
  // The sixty neighbours and the player himself.
  expect(ranking(server, () => 1)).toHaveLength(61);
});
