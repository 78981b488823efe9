/*
 * Checks that each way named in an item's getParam leads to a place where that item can be had.
 * The tables are loaded once, and `inside`, `rewards`, `column` and `packs` turn rows of them into
 * flat lists of item ids and bonus types. `given` collects these lists by way while the module
 * loads, so the helpers have to stand above it. The test then walks the item rows and looks for
 * the item's id or value in the list of each of its ways.
 */
import { expect, test } from 'vitest';
import type { Sections } from '#generated/tables';
import { Tables } from '../../server/core/tables';
import { loadBuild } from '../../server/load';
import { bonusType, itemtype } from '../../src/vocabulary/constants/items';
import { GIFT_OTH_GROU } from '../../src/vocabulary/constants/payments';
import { GUIDE_TYPE } from '../../src/vocabulary/constants/systems';

/**
 * Loaded while the module is read, because `given` already needs the tables then; if loading
 * throws, no test is even registered.
 */
const tables = new Tables(loadBuild().tables);

/** A thing, and what is in it if it is a chest. */
const inside = (id: string): readonly string[] => {
  const chest = tables.find('Items.item', 'id', id);
  // Both kinds of chest count alike: whatever may come out is listed, with no regard to chance or
  // choice.
  const isOpened = chest?.subType === itemtype.randomChest || chest?.subType === itemtype.chooseChest;
  // The chest's own id stays in the list, so a way that gives a chest counts for the chest as well
  // as for its contents. Its data is a list of bonus ids, and `rewards` comes back here for items,
  // so chests within chests are opened too. The tables must not let a chest lead back to itself,
  // since nothing else ends the recursion.
  return isOpened ? [id, ...chest.data.split(',').flatMap(rewards)] : [id];
};
/**
 * A bonus may have several rows. An item row gives the item and its contents, any other row gives
 * its bare type, which the test compares with an item's value. An id without rows gives an empty
 * list.
 */
const rewards = (id: string): readonly string[] =>
  tables.findAll('Bonuses.bonuses', 'bonusesId', id).flatMap(({ type, protoId }) => (type === bonusType.item ? inside(protoId) : [type]));

/** What some columns of a section give: things, things with their number ("120017:1,120001:5"), or rewards. */
const column = <S extends keyof Sections>(section: S, ...names: (keyof Sections[S] & string)[]): readonly string[] =>
  tables.rows(section).flatMap(row =>
    names.flatMap(name => {
      // Only the id before the colon counts: "120017:1,120001:5" becomes 120017 and 120001, and a
      // cell without a colon is kept whole.
      const ids = String(row[name])
        .split(',')
        .map(cell => cell.split(':')[0] ?? '');
      // The column's name decides how its ids are read: 'chapter_reward' and 'farstBonuseID' hold
      // bonus ids, while 'itemId', 'box' and 'icon' hold things. A column of bonus ids under
      // another name would be taken for things.
      return ids.flatMap(/bonus|reward/i.test(name) ? rewards : inside);
    }),
  );

/**
 * Fixed and optional groups are treated as one list: '1,2' and '3' give the groups 1, 2 and 3. A
 * row whose protoId is '0' names no item, so its btype stands for it.
 */
const packs = (gifts: readonly Sections['Pay.gift'][]): readonly string[] =>
  gifts
    .flatMap(({ fixItems, optionItems }) => `${fixItems},${optionItems}`.split(','))
    .flatMap(group => tables.findAll('Pay.item', 'groupId', group))
    .flatMap(({ protoId, btype }) => (protoId === '0' ? [btype] : inside(protoId)));
/**
 * These two tables lend only their ids; what is in the gifts comes from the rows of Pay.gift with
 * the same id.
 */
const daily = [...tables.rows('Pay.dailyGift'), ...tables.rows('Pay.optionGift')].flatMap(({ id }) => tables.findAll('Pay.gift', 'id', id));

/** What is to be had where each way leads. Values stand here by name where no table says so: a catch is broken down, a duel brings score. */
const given: Readonly<Record<string, readonly string[]>> = {
  [GUIDE_TYPE.KANSHU]: [bonusType.equip, bonusType.money, bonusType.exp, ...column('Evolution.evolution', 'bonusesId1')],
  [GUIDE_TYPE.ACTIVITY_SHOP]: column('Activities.102.shop', 'itemId'),
  [GUIDE_TYPE.CHALLENGE_STAGE]: column('Stage.items', 'reward', 'chapter_reward'),
  [GUIDE_TYPE.PET_CALL]: column('Pet.specialGuarantees', 'bonuses', 'box'),
  [GUIDE_TYPE.DUEL_CHALLENGE]: [
    ...[bonusType.duelscore, ...column('Duel.rankReward', 'dailyBonusesId', 'weeklyBonusesId')],
    ...rewards(tables.settings('Duel').victoryBonusesId),
  ],
  [GUIDE_TYPE.KING_MONSTER]: [...column('Activities.105.item', 'bonuseID'), ...column('Activities.105.quick', 'bonuseID')],
  [GUIDE_TYPE.INVASION]: [...column('Activities.108.Invasion', 'bonusesId'), ...column('Activities.108.Ranking', 'bonusesId')],
  [GUIDE_TYPE.MONSTER_TOWER]: [
    ...column('Activities.109.tier', 'farstBonuseID', 'bonuseID'),
    ...column('Activities.109.quick', 'bonuseID'),
  ],
  [GUIDE_TYPE.HAVEN_GET]: column('Activities.201.resource', 'itemId'),
  [GUIDE_TYPE.HAVEN_FINDOTHER]: column('Activities.201.resource', 'itemId'),
  [GUIDE_TYPE.FABAO_CALL]: [
    ...[bonusType.magicWeaponFrag, ...column('Server.treasureDraw', 'itemId')],
    // What is left of a treasure's pieces turns to sand.
    ...column('MagicWeapon.dust', 'itemId'),
  ],
  [GUIDE_TYPE.ELITE_CALL]: column('EliteMonster.specialguarantees', 'icon'),
  [GUIDE_TYPE.THEURG_CALL]: [
    ...column('Theurgy.specialGuarantees', 'bonuses'),
    ...[tables.settings('Theurgy').specialItemID, ...tables.rows('Theurgy.specialProbability').map(({ bonusesId }) => bonusesId)],
  ],
  [GUIDE_TYPE.MAIN_TASK]: tables.findAll('Task.item', 'type', '1').flatMap(({ bonusesId }) => rewards(bonusesId)),
  [GUIDE_TYPE.CLAN]: [
    ...[bonusType.clanPoint, bonusType.activeScore, bonusType.clanExp, bonusType.clanGlory, bonusType.clanRare],
    ...[...column('Clan.goods', 'itemId'), ...column('Clan.merchant', 'itemId1', 'itemId2', 'itemId3', 'itemId4')],
    ...inside(tables.settings('Clan').boxItemId),
  ],
  [GUIDE_TYPE.PALACE]: [...column('Palace.goods', 'itemId'), tables.settings('Palace').grantItemId],
  [GUIDE_TYPE.QUNYIN]: [
    // Its tokens come back by themselves.
    ...[bonusType.qunyin, ...tables.findAll('Items.item', 'subType', itemtype.qunyin_challenge).map(({ id }) => id)],
    ...column('Activities.704.shop', 'itemId'),
  ],
  [GUIDE_TYPE.COMPANION_EXPLORE]: [...column('Companion.explore', 'item'), ...rewards(tables.settings('Companion').exploreBonusesId)],
  [GUIDE_TYPE.MONTH_CARD]: [bonusType.stone, ...column('Pay.payCard', 'itemId', 'itemId2')],
  [GUIDE_TYPE.TREE_REBEAT]: packs(tables.findAll('Pay.gift', 'giftGroupId', GIFT_OTH_GROU.FANLI)),
  [GUIDE_TYPE.DAILY_GIFT]: packs(daily),
  [GUIDE_TYPE.LEI_TOTAL]: [bonusType.chance, ...column('Activities.111.perpetual', 'bonuseID')],
  [GUIDE_TYPE.REMAINS]: [...column('Activities.204.tower', 'bonusesId'), ...column('Activities.204.Award', 'bonusesId')],
};

test('whoever follows a way to an item finds it there', () => {
  // A way that `given` does not know counts as wrong, just like one that lacks the item. Empty
  // entries and '0' are passed over as no way at all, and a value of '0' never counts as a match.
  const wrong = tables.rows('Items.item').flatMap(({ id, name, value, getParam }) =>
    getParam
      .split(',')
      .filter(way => way && way !== '0' && !given[way]?.some(thing => thing === id || (thing === value && value !== '0')))
      .map(way => `${name}: ${way}`),
  );
  // Comparing the list itself, not its length, makes a failure show the wrong pairs of item and
  // way.
  expect(wrong).toEqual([]);
});
