/*
 * Plays recruiting, chests, teams and levels through player.ask and checks both the answers and
 * the player's own info. The helper enter gives a player his first things and two readers, for the
 * quality and the number of pieces. The tests then write counters, limits and levels straight into
 * info, so that a distant threshold is one request away. Requests within a test build on each
 * other, so their order matters.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enterWithThings } from '../../player/testing';

const enter = (things: string) => {
  const { player, info, server } = enterWithThings(things);
  const { elitemonster, elitemonsterDebris } = info.elitemonsterInfo;
  const qualityOf = (debrisId = 0) => server.tables.find('EliteMonster.items', 'id', debrisId)?.quality;
  const countOf = (id: number) => elitemonsterDebris.find(({ protoId }) => protoId === id)?.count ?? 0;
  return { player, info, base: info.base, ids: elitemonster.map(({ id }) => id), elitemonster, qualityOf, countOf };
};

test('every hundredth cup brings a legend, every second of them a myth; after three thousand the chests begin anew', () => {
  const { player, base, info, qualityOf } = enter('120007,40;');
  const [rare = [], mythic = []] = [99, 199].map(before =>
    [1, 2, 3, 4, 5, 6].map(() => {
      // Set anew before each request, because serving raises the count first: 99 makes this the
      // 100th cup, 199 the 200th.
      base.elityMonsterPitySystemCount = before;
      const [card] = player.ask('recruitsingleelitemonster', {})?.debris ?? [];
      expect(card?.debrisCount).toBe(30);
      return qualityOf(card?.debrisProtoId);
    }),
  );
  // The hundredth cup is drawn by weight among legend and myth, so both pass here; the two
  // hundredth leaves no choice.
  expect(rare.filter(quality => quality !== '5' && quality !== '6')).toEqual([]);
  expect(new Set(mythic)).toEqual(new Set(['6']));
  // Five cups follow: 2999, then 3000, which earns chest 20 and sets the count to 0, then 1, 2 and
  // 3.
  base.elityMonsterDrawCardRewardCount = 2998;
  expect(player.ask('recruitmultipleelitemonsters', {})).toMatchObject({
    elityMonsterDrawCardReward: [20],
    elityMonsterDrawCardRewardCount: 3,
  });
  info.elitemonsterInfo.eliteMonsterRecruitLimit = 4;
  expect(player.ask('recruitmultipleelitemonsters', {})?.errorcode).toBe(PErrCode.elite_monster_daily_recruit_max);
  // No advert has been watched yet, so this error also shows that the daily limit is checked
  // before the adverts.
  expect(player.ask('recruitEliteMonsterForAd', {})?.errorcode).toBe(PErrCode.elite_monster_daily_recruit_max);
  info.elitemonsterInfo.eliteMonsterRecruitLimit = 20;
  expect(player.ask('recruitEliteMonsterForAd', {})?.errorcode).toBe(PErrCode.ad_count_not_enough);
  for (let advert = 0; advert < 3; advert++) player.ask('watchad', { type: 1 });
  const served = [1, 2, 3].map(() => player.ask('recruitEliteMonsterForAd', {})?.errorcode);
  expect(served).toEqual([0, 0, PErrCode.ad_count_not_enough]);
});

test('eight cups, as many as main tasks pay for, compose the first retainer and raise him twice', () => {
  const { player } = enter('120007,8;');
  const cards = Array.from({ length: 8 }, () => player.ask('recruitsingleelitemonster', {})?.debris[0]);
  const first = cards[0]?.debrisProtoId;
  // Cups 1, 2 and 8 bring the same retainer whole. The sum is only a lower bound, since the cups
  // between them are left to chance and may add pieces of him.
  const pieces = cards.reduce((sum, card) => sum + (card?.debrisProtoId === first ? (card?.debrisCount ?? 0) : 0), 0);
  expect(pieces).toBeGreaterThanOrEqual(30 + 20 + 20);
});

test('a chest is opened once, and brings whoever was chosen, in pieces if he is here already', () => {
  const { player, base, countOf } = enter('20028,1;');
  // Two entries of the same number are two chests, and each successful choice uses up one.
  base.elityMonsterDrawCardReward = [8, 8];
  const choose = (itemId: number, eliteMonsterProtoId?: number) =>
    player.ask('openSpecialguarantees', { itemId, ...(eliteMonsterProtoId && { eliteMonsterProtoId }) })?.errorcode;
  expect([choose(1), choose(8), choose(8, 20039)]).toEqual([
    PErrCode.elite_monster_reward_not_exist,
    PErrCode.elite_monster_reward_not_select_item,
    PErrCode.elite_monster_reward_quality_err,
  ]);
  // The refusals above cost no chest. The first choice falls on a retainer he has and becomes 30
  // pieces, the second takes the last chest, and the third finds none.
  expect([choose(8, 20028), choose(8, 20029), choose(8, 20029)]).toEqual([0, 0, PErrCode.elite_monster_reward_not_exist]);
  expect(countOf(25028)).toBe(30);
});

test('a team has three places, which open by level, and nobody stands in two', () => {
  const { player, base, ids } = enter('20001,1;20002,1;');
  const [one, two] = ids;
  const edit = (eliteMonsterIdStr: string, teamId = 2) => player.ask('editteamcomposition', { teamId, eliteMonsterIdStr })?.errorcode;
  expect([edit(`${one};${two};0;`), edit('5;0;0;'), edit('0;0;0;', 4)]).toEqual([
    PErrCode.elite_position_not_unlock,
    PErrCode.elite_monster_absent,
    PErrCode.elite_monster_teamid_num_error,
  ]);
  base.level = 55;
  // Ids are compared as numbers: a space or leading zeros do not hide a repeated retainer. The
  // accepted team is stored without them and cut to three places.
  expect([edit(`${one};0; 0${one};`), edit(`00${one};0;${two};0;0;`)]).toEqual([PErrCode.elite_monster_not_repeat_deploy, 0]);
  expect(base.eliteMonsterTeam.map(({ eliteMonsterId }) => eliteMonsterId)).toEqual(['0;0;0', `${one};0;${two}`, '0;0;0']);
  // Taken after the team is filled but before it is chosen for battle, so the rise comes from the
  // choice alone.
  const alone = Number(base.combatPower);
  player.ask('setelitemonsterbattleteamid', { teamId: 2 });
  expect(Number(base.combatPower)).toBeGreaterThan(alone);
});

test('a retainer rises to the sixtieth level, a set as far as its members; both are told in the sums', () => {
  const { player, elitemonster, ids } = enter('20001,1;20002,1;25001,150;25003,30;');
  const rise = () => player.ask('activateOrUpgradeEliteMonsterEncyclopedia', { resonanceId: 1 });
  expect(rise()?.errorcode).toBe(PErrCode.elite_monster_condition_not_met);
  expect(player.ask('activiteEliteMonster', { eliteMonsterProtoId: 20003 })?.elitemonster).toMatchObject({ protoId: 20003, level: 1 });
  expect(player.ask('activiteEliteMonster', { eliteMonsterProtoId: 20003 })?.errorcode).toBe(PErrCode.elite_monster_not_repeat_activity);
  expect(rise()).toMatchObject({ resonanceLevel: 1, attrs: expect.arrayContaining(['2']) });
  expect(rise()?.errorcode).toBe(PErrCode.elite_monster_condition_not_met);
  // One level short of the highest, which is enough for the set to reach its last level, 6, and
  // leaves each retainer a single raise.
  for (const retainer of elitemonster) retainer.level = 59;
  for (let level = 2; level <= 6; level++) expect(rise()?.resonanceLevel).toBe(level);
  expect(rise()?.errorcode).toBe(PErrCode.elite_monster_encyclopedia_has_full_level);
  const raise = () => player.ask('levelUpEliteMonster', { eliteMonsterId: ids[0] ?? 0 })?.errorcode;
  expect([raise(), raise()]).toEqual([0, PErrCode.elite_monster_has_full_level]);
});
