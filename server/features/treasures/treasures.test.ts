/*
 * Plays with treasures on a started server, from drawing and activating to their effect on
 * attributes and fights. `enter` makes a role with its systems unlocked and the wanted items in
 * the bag, and returns helpers that look into the role or change it directly. Where costs and
 * refusals matter, the cases go through requests; where only a high level or star matters, they
 * put the treasure in with `has`. The expected numbers depend on the game's tables.
 */
import { expect, test } from 'vitest';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { attributesAt, attributesOf } from '../../player/attributes';
import { unlockSystems } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { treasureAttrs } from '../../player/treasures/treasures';
import { BarePlayer, startServer } from '../../testing';

const day = 24 * 3600 * 1000;
const ticket = 120050;
const oil = 120051;

const enter = (things: string) => {
  const joined = startServer();
  const { server } = joined;
  const player = new BarePlayer(joined);
  // The role as the server keeps it. The cases change it directly and count on the next request to
  // see the change.
  const own = server.world.players.get(player.enter().info.base.guid) ?? expect.fail('the role is gone');
  unlockSystems(server, own, true);
  player.ask('addItems', { param: things });
  const { info } = own;
  const module = info.magicWeaponModuleInfo;
  // Adds a treasure without cost, notice or new power. Its id is its `protoId`, so one role should
  // get each kind only once. The entry is returned so that a case can raise it later.
  const has = (protoId: number, tier = 1, level = 1) => {
    const treasure = { id: protoId, protoId, level, tier, taskCount: 0 };
    module.magicWeapon.push(treasure);
    return treasure;
  };
  // Fragments lie in a list of their own beside the bag, so both are searched. What is in neither
  // counts as 0.
  const countOf = (id: number) => [...info.items, ...module.magicWeaponDebris].find(({ protoId }) => protoId === id)?.count ?? 0;
  // `power` is a function because the value is wanted afresh after each step; the role keeps it in
  // a form that has to be turned into a number.
  return { ...joined, player, own, info, module, has, countOf, power: () => Number(info.base.combatPower) };
};

test('each day gives one draw and two for adverts; every twentieth brings a whole treasure of the better kinds', () => {
  const { player, module, clock, countOf } = enter(`${ticket},30;`);
  const draw = (consumptionCount = 1, isAds = false) => player.ask('recruitMagicWeapon', { consumptionCount, isAds });
  const [first] = draw()?.recruitMagicWeaponResult ?? [];
  // The fragments of a treasure have its id plus 5000, as 75012 belongs to 70012. The card shows
  // 50, and 50 fragments are in the bag.
  expect([first?.count, countOf((first?.item ?? 0) + 5000)]).toEqual([50, 50]);
  expect([countOf(ticket), module.magicWeaponFreeRecruit]).toEqual([30, 0]);

  // No advert has been watched yet. The refusal must leave the two advert draws of the day
  // untouched, since both are used below.
  expect(draw(1, true)?.errorcode).toBe(PErrCode.ad_count_not_enough);
  // Three adverts for two draws: the third draw then fails for the day's count and not for want of
  // an advert.
  for (let advert = 0; advert < 3; advert++) player.ask('watchad', { type: 1 });
  expect([draw(1, true), draw(1, true), draw(1, true)].map(reply => reply?.errorcode)).toEqual([0, 0, PErrCode.magicweapon_not_ads]);
  expect([draw(7), draw(10, true)].map(reply => reply?.errorcode)).toEqual([PErrCode.param_error, PErrCode.param_error]);

  draw(10);
  for (let single = 0; single < 6; single++) draw();
  // One free draw, two for adverts, ten at once and six single ones make 19. Sixteen of them cost
  // a ticket, so 14 of the 30 are left.
  expect([module.magicWeaponTotalCount, module.magicWeaponSafeCount, countOf(ticket)]).toEqual([19, 19, 14]);
  const [sure] = draw()?.recruitMagicWeaponResult ?? [];
  // Ids from 75000 on would be fragments, so a smaller one shows that the twentieth draw brought a
  // whole treasure.
  expect(sure?.item).toBeLessThan(75_000);
  expect([40, 50]).toContain(sure?.count);
  // The entries are worked out from left to right: the count is read first, then ten of the 13
  // tickets go, and the 3 that are left are too few for ten more.
  expect([module.magicWeaponSafeCount, draw(10)?.errorcode, draw(10)?.errorcode]).toEqual([0, 0, PErrCode.item_num_no_enough]);
  clock.turn(day);
  expect(module).toMatchObject({ magicWeaponFreeRecruit: 1, magicWeaponADSCount: 2 });
});

test('a whole treasure comes as its fragments, and as sand to whoever has raised it far; spare fragments become sand', () => {
  const { player, has, countOf } = enter('70012,1;');
  expect(countOf(75012)).toBe(50);
  // There are 50 fragments, but the treasure is not owned yet, so they are still needed and
  // nothing can be exchanged.
  expect(player.ask('exchangeMagicWeapon', {})?.errorcode).toBe(PErrCode.magicweapon_not_exchange);
  has(70012, 5);
  player.ask('addItems', { param: '70012,1;75011,9;' });
  // At five stars the same treasure comes as 50 sand, while the 50 fragments from before stay
  // where they are.
  expect([countOf(75012), countOf(120056)]).toEqual([50, 50]);
  expect(player.ask('exchangeMagicWeapon', {})?.errorcode).toBe(0);
  // The 50 old fragments join the 50 sand to make 100. The 9 of 75011 stay, because treasure 70011
  // is not owned.
  expect([countOf(75012), countOf(75011), countOf(120056)]).toEqual([0, 9, 100]);
});

test('treasures are activated once and grow up to their ends; each step makes stronger', () => {
  const { player, module, countOf, power } = enter(`75012,100;75089,60;${oil},20;`);
  const activate = (protoId: number) => player.ask('activationMagicWeapon', { protoId });
  const before = power();
  const id = activate(70012)?.magicWeapon.id ?? 0;
  const activated = power();
  // The second try fails because the treasure is owned already, the other one because there are no
  // fragments of 75011.
  expect([activate(70012), activate(70011)].map(reply => reply?.errorcode)).toEqual([
    PErrCode.magicweapon_not_repeat_activity,
    PErrCode.item_num_no_enough,
  ]);
  expect(player.ask('upgradeMagicWeapon', { magicWeaponId: id })?.magicWeapon).toMatchObject({ level: 2, tier: 1 });
  const raised = power();
  expect(player.ask('advanceMagicWeapon', { magicWeaponId: id })?.magicWeapon).toMatchObject({ level: 2, tier: 2 });
  expect([activated - before, raised - activated, power() - raised].every(gain => gain > 0)).toBe(true);
  // The level cost 8 of the 20 oil. Activation and the second star together cost 70 of the 100
  // fragments.
  expect([countOf(oil), countOf(75012)]).toEqual([12, 30]);
  // 40 for each level and a fifth more with the second star; two stars of 3 * (1 + 2) * 14.
  expect(module.magicWeaponAttrs[50]).toBe('96');

  const [treasure] = module.magicWeapon;
  // Puts the treasure at both ends at once, instead of paying for every step on the way.
  Object.assign(treasure ?? {}, { level: 100, tier: 10 });
  const economic = activate(70089)?.magicWeapon.id ?? 0;
  const upgrade = (magicWeaponId: number) => player.ask('upgradeMagicWeapon', { magicWeaponId })?.errorcode;
  // The economic treasure is only at level 1, but is refused just like the one at its last level.
  // The id 1 belongs to no owned treasure.
  expect([upgrade(id), upgrade(economic), upgrade(1)]).toEqual([
    PErrCode.magicweapon_has_full_level,
    PErrCode.magicweapon_has_full_level,
    PErrCode.magicweapon_not_activity,
  ]);
  expect(player.ask('advanceMagicWeapon', { magicWeaponId: id })?.errorcode).toBe(PErrCode.magicweapon_has_full_star_level);
});

test('some grow by playing, some help in one place only, one makes catches worth more, and sets need all their members', () => {
  const { server, clock, player, own, has } = enter('');
  const boat = has(70001);
  // Attributes are numbered from 1 and the list starts at 0, hence the step back by one.
  const total = (attribute: number) => Number(treasureAttrs(server.tables, own.info)[attribute - 1]);
  noteDeed(server, own, MainTaskType.adventure, 9);
  // Measured after nine deeds, so that the difference below comes from the tenth alone.
  const before = total(ENTITIATTR.FINAL_ATTACK);
  noteDeed(server, own, MainTaskType.adventure, 1);
  expect(total(ENTITIATTR.FINAL_ATTACK) - before).toBe(2);
  clock.turn(100);
  // Both counts are told, 9 and 10, but the attributes only once, with the total that holds after
  // the tenth.
  expect(player.told('magicWeaponTaskCountChange').map(({ magicWeapon }) => magicWeapon[0]?.taskCount)).toEqual([9, 10]);
  expect(player.told('magicWeaponEncyclopediaChange').map(({ magicWeaponAttrs }) => magicWeaponAttrs[ENTITIATTR.FINAL_ATTACK - 1])).toEqual(
    [`${total(ENTITIATTR.FINAL_ATTACK)}`],
  );

  // The chess game of 70016 helps in the adventure.
  const gainAt = (place: 'adventure' | 'duel') => {
    // Adds up what the place gives beyond the plain attributes, so 0 means that the treasure does
    // not help there.
    const plain = attributesOf(server.tables, own);
    return attributesAt(server.tables, own, place).reduce((sum, value, index) => sum + value - (plain[index] ?? 0), 0);
  };
  has(70016);
  expect([gainAt('adventure'), gainAt('duel')]).toEqual([3.1, 0].map(gain => expect.closeTo(gain)));

  const breakDown = () => {
    const money = own.info.base.money;
    // Puts the same piece in again each time, since breaking down uses it up. Both calls can then
    // be compared: 100 before 70092 is owned and 105 with it.
    own.info.forgeEquips = [{ eid: 1, cid: 10101, slot: 1, quality: 1, level: 91, attrs: '' }];
    player.ask('breakdown', {});
    return own.info.base.money - money;
  };
  expect(breakDown()).toBe(100);
  has(70092);
  expect(breakDown()).toBe(105);

  for (const member of [70002, 70003]) has(member, 5);
  const health = total(ENTITIATTR.HEALTH_GROWUP_PCT);
  const gains = () => total(ENTITIATTR.HEALTH_GROWUP_PCT) - health;
  // The set is complete only now. It is held back by its weakest member: 1.6 while the boat has
  // one star, and 3.2 once the boat has two like this one.
  has(70004, 2);
  expect(gains()).toBeCloseTo(1.6);
  boat.tier = 2;
  expect(gains()).toBeCloseTo(3.2);
});

test.each<[place: string, treasure: number, twin: number, fight: (player: BarePlayer) => unknown]>([
  ['demons', 70038, 70034, player => player.ask('monsterKingChallenge', { id: 1001, isQuick: 0 })?.battleResult],
  [
    'duel',
    70025,
    70029,
    player => {
      // The list of opponents comes as a message and not as the answer, so it has to be asked for
      // before a guid can be read from it.
      player.ask('getDuelInfo', {});
      const opponentId = player.told('onDuelListChange').at(-1)?.duelList[0]?.guid ?? '';
      return player.ask('duel', { opponentId })?.battleResult;
    },
  ],
  [
    'arena',
    70067,
    70063,
    player => {
      const oppRank = player.ask('queryChallengeList', {})?.opps.at(-1)?.rank ?? 0;
      return player.ask('challengeOpp', { oppRank, battleModelInfo: { character: 1, phase: 1 } })?.battleResult;
    },
  ],
])('a treasure for the %s changes the fight there', (_place, treasure, twin, fight) => {
  // Each fight gets a server and a role of its own with the same items, so the treasure is the one
  // thing that is set up differently.
  const [there, elsewhere] = [treasure, twin].map(protoId => {
    const { player, has } = enter('120003,1;120021,1;');
    has(protoId, 10, 100);
    return fight(player);
  });
  // The twin gives the same everywhere, and helps in another place.
  expect(elsewhere).toBeDefined();
  // This says something only because the other fight is known to have a result: a missing one
  // would differ too.
  expect(there).not.toEqual(elsewhere);
});
