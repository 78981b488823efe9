/*
 * Works out what owned treasures and their sets add to a player, from the tables and his record,
 * without changing either. `addTreasures` gathers what holds everywhere into a sum the caller
 * brings, and `treasureAttrs` puts the same into a sum of its own as text. Treasures tied to one
 * place are left to `withTreasuresOf`, which lays their effect over finished attributes. The rest
 * answers what treasures mean for money from broken-down equipment and for a treasure that is
 * gained again.
 */
import type { MagicWeapon, PlayerFullInfo } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { baseEffectOf, stacksOf, starFactorOf, type Treasure, treasureGain } from '../../../src/tables/treasures';
import { ENTITIATTR } from '../../../src/vocabulary/constants/battle';
import { type Attributes, Sum } from '../../battle/attributes';
import { fromTables, type Tables } from '../../core/tables';

/** Where some treasures do more than elsewhere: `activity_type` of their stars. */
export const treasurePlaces = {
  isle: '1',
  sword: '2',
  wilds: '3',
  invasion: '4',
  remains: '5',
  duel: '6',
  adventure: '7',
  arena: '8',
  demons: '9',
  clan: '10',
} as const;

/** What the levels of a set give, each in percent. */
const setColumns = [
  ['final_bonus', ENTITIATTR.FINAL_ADD_DAMADE],
  ['final_reduction', ENTITIATTR.FINAL_REDUCE_DAMADE],
  ['attack', ENTITIATTR.ATTACK_GROWUP_PCT],
  ['health', ENTITIATTR.HEALTH_GROWUP_PCT],
  ['lifesteal', ENTITIATTR.CHANGE_VAMPIRE],
  ['stun', ENTITIATTR.CHANCE_VERTIGO],
  ['counter', ENTITIATTR.CHANCE_COUNTER],
  ['combo', ENTITIATTR.CHANCE_COMBO],
  ['critical_hit', ENTITIATTR.CHANCE_CRITICAL],
  ['eva', ENTITIATTR.CHANCE_MISS],
] as const;

const { FINAL_ATTACK, FINAL_DEFENSE, FINAL_HP } = ENTITIATTR;
/**
 * Keyed by `gainType`. A type that is not here adds no effect of this kind, though its star still
 * gives its two basic attributes.
 */
const directGain: Readonly<Record<string, number>> = { 5: FINAL_ATTACK, 6: FINAL_HP, 7: FINAL_ATTACK, 8: FINAL_HP };
/** `cumulativeAttribute` names the three for each quality. */
const cumulativeGain = [FINAL_ATTACK, FINAL_DEFENSE, FINAL_HP] as const;

/**
 * Undefined when the table has no row for this tier; `addTreasure` then leaves out the whole
 * treasure, and `withTreasuresOf` skips it.
 */
export const starOf = (tables: Tables, { protoId, tier }: MagicWeapon): Sections['MagicWeapon.starGrowth'] | undefined =>
  tables.findAll('MagicWeapon.starGrowth', 'treasure_id', protoId).find(({ starlevel }) => Number(starlevel) === tier);

/**
 * Nothing is stored: stacks follow from level and count at the moment of asking. A treasure the
 * tables do not know has 0.
 */
export const stacksNow = (tables: Tables, { protoId, level, taskCount }: MagicWeapon): number => {
  const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId);
  return treasure ? stacksOf(treasure, tables.find('MagicWeapon.levelGrowth', 'level', level), taskCount).stacks : 0;
};

/**
 * What the level gives, times the factor of the star. It is not rounded here: `addTreasure` rounds
 * down, `withTreasuresOf` adds it as it is.
 */
const effectOf = (tables: Tables, treasure: Treasure, owned: MagicWeapon): number =>
  Number(baseEffectOf(treasure, tables.find('MagicWeapon.levelGrowth', 'level', owned.level))) *
  starFactorOf(treasure, starOf(tables, owned));

const addTreasure = (tables: Tables, owned: MagicWeapon, sum: Sum): void => {
  const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', owned.protoId);
  const star = starOf(tables, owned);
  if (!treasure || !star) return;
  sum.add(Number(star.basic_attribute_type_1), Number(star.basic_attribute_value_1));
  sum.add(Number(star.basic_attribute_type_2), Number(star.basic_attribute_value_2));
  const effect = effectOf(tables, treasure, owned);
  const own = directGain[treasure.gainType];
  if (own) sum.add(own, Math.floor(effect));
  // The three repeat for each quality: 1, 4 and 7 give attack, 5 gives (5 - 1) % 3 = 1, which is
  // defense. A 0 gives -1, finds nothing, and nothing is added.
  const gathered = cumulativeGain[(Number(treasure.cumulativeAttribute) - 1) % cumulativeGain.length];
  // Rounded down only after multiplying: an effect of 2.5 with 3 stacks adds 7, not 6.
  if (treasure.gainType === treasureGain.cumulative && gathered) sum.add(gathered, Math.floor(effect * stacksNow(tables, owned)));
};

/**
 * The ids become numbers because `addSets` looks them up in a map keyed by `protoId`, where text
 * would never match.
 */
const sets = fromTables(tables =>
  tables.rows('MagicWeapon.setBonus').map(row => ({ row, members: row.associated_treasure_id_group.split(',').map(Number) })),
);

/** A set works once all of it is there, as far as its lowest star. */
const addSets = (tables: Tables, treasures: readonly MagicWeapon[], sum: Sum): void => {
  const tiers = new Map(treasures.map(({ protoId, tier }) => [protoId, tier]));
  const reached = new Map<string, Sections['MagicWeapon.setBonus']>();
  for (const { row, members } of sets(tables)) {
    // A member that is not owned counts as 0 and pulls the whole set down to it; stars of 3, 5 and
    // 2 give 2.
    const lowest = Math.min(...members.map(id => tiers.get(id) ?? 0));
    // A later row of the same set replaces the earlier one, so levels do not add up. With a lowest
    // star of 4 and rows for 1, 3 and 5, the row for 3 stays. This relies on the table listing the
    // levels of a set in rising order.
    if (lowest >= Number(row.all_treasure_starlevel_reached)) reached.set(row.set_id, row);
  }
  for (const row of reached.values()) for (const [column, id] of setColumns) sum.add(id, Number(row[column]));
};

/** What treasures do everywhere. */
export const addTreasures = (tables: Tables, { magicWeaponModuleInfo }: PlayerFullInfo, sum: Sum): void => {
  const { magicWeapon } = magicWeaponModuleInfo;
  for (const owned of magicWeapon) addTreasure(tables, owned, sum);
  addSets(tables, magicWeapon, sum);
};

/** The same by itself, for the player to read. */
export const treasureAttrs = (tables: Tables, info: PlayerFullInfo): string[] => {
  const sum = new Sum();
  addTreasures(tables, info, sum);
  // Kept to one decimal: 12.34 becomes `12.3`.
  return sum.attributes.map(value => String(Math.round(value * 10) / 10));
};

/** Attributes, with what treasures add to them in one place only. */
export const withTreasuresOf = (
  tables: Tables,
  { magicWeaponModuleInfo }: PlayerFullInfo,
  attributes: Attributes,
  place: keyof typeof treasurePlaces,
): Attributes => {
  const sum = new Sum();
  for (const owned of magicWeaponModuleInfo.magicWeapon) {
    const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', owned.protoId);
    const star = starOf(tables, owned);
    // Both must fit: the kind of treasure, and the place its present star names. Without a star
    // row the place is undefined and matches none.
    if (treasure?.gainType !== treasureGain.activity || star?.activity_type !== treasurePlaces[place]) continue;
    sum.add(Number(star.activity_bonus_type), effectOf(tables, treasure, owned));
  }
  // Answers a new list and leaves the given one alone, so attributes for one place do not leak
  // into others.
  return attributes.map((value, index) => value + (sum.attributes[index] ?? 0));
};

/** Economic treasures, by `economic_bonus_type`. */
const breakdown = '4';
const moreMoney = 0.05;

/** By how much more money broken-down equipment brings. */
export const breakdownFactor = (tables: Tables, { magicWeaponModuleInfo }: PlayerFullInfo): number => {
  // Owning it is enough; level and star do not matter here.
  const owned = magicWeaponModuleInfo.magicWeapon.filter(
    ({ protoId }) => tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId)?.economic_bonus_type === breakdown,
  );
  // Treasures add up and do not multiply: none gives 1, three give 1.15.
  return 1 + moreMoney * owned.length;
};

/** A whole treasure comes as what it is made from. Who has raised it far gets sand instead. */
export const piecesOf = (
  tables: Tables,
  { magicWeaponModuleInfo }: PlayerFullInfo,
  { id, quality, debris_id, activationDebrisCount }: Treasure,
): { readonly protoId: number; readonly count: number } => {
  const { repeatedDustLevel, repeatedDustCount } = tables.settings('MagicWeapon');
  const owned = magicWeaponModuleInfo.magicWeapon.find(({ protoId }) => protoId === Number(id));
  // Reaching the level exactly is enough for sand. Whoever does not own the treasure, has it
  // lower, or has a quality without a row for dust gets the pieces.
  const sand = owned && owned.tier >= Number(repeatedDustLevel) && tables.find('MagicWeapon.dust', 'quality', quality);
  return sand
    ? { protoId: Number(sand.itemId), count: Number(repeatedDustCount) }
    : { protoId: Number(debris_id), count: Number(activationDebrisCount) };
};
