/*
 * Adds up what a player's possessions give him in attributes, and derives his combat power from
 * them. Each source writes into a `Sum` by attribute id, and the results are kept in three parts,
 * equipment, gems and the rest, until `totalOf` merges them and applies the percentages.
 * `refreshPower` is the way in after a change: it counts once, tries each waiting piece and gem by
 * swapping a single part, and then stores and tells what differs from the values kept in the
 * player's record. Since it compares with that record, the change itself has to be made before the
 * call.
 */
import type { Equip, Gem, PlayerFullInfo } from '#generated/messages';
import { gainsOfLooks } from '../../src/tables/looks';
import { skinsOf } from '../../src/tables/mounts';
import { gainsOfRetainers, type RetainerColumn } from '../../src/tables/retainers';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { GOLDFINGER_TYPE } from '../../src/vocabulary/constants/items';
import { type Attributes, attributeOf, basics, chances, pieceOrder, powerOf, Sum } from '../battle/attributes';
import { worthOf } from '../battle/fighter';
import { type Skill, skillOf } from '../battle/skills';
import type { Server } from '../core/server';
import { fromTables, type Tables } from '../core/tables';
import { type Player, shelf } from '../core/world';
import { companyOf, skillOfArt } from './company';
import { abilityOf } from './marvelAbilities';
import { addPetBonds, addPets } from './petStrength';
import { addTreasures, type treasurePlaces, withTreasuresOf } from './treasures/treasures';
import { replaceGem, withGems } from './veins';

/** What the columns of retainers and their sets raise, each in percent. */
const retainerAttributes: Readonly<Record<RetainerColumn, number>> = {
  hp: ENTITIATTR.HEALTH_GROWUP_PCT,
  attack: ENTITIATTR.ATTACK_GROWUP_PCT,
  defense: ENTITIATTR.DEFENSE_GROWUP_PCT,
  spd: ENTITIATTR.SPEED_GROWUP_PCT,
  stun: ENTITIATTR.CHANCE_VERTIGO,
  critical_hit: ENTITIATTR.CHANCE_CRITICAL,
  combo: ENTITIATTR.CHANCE_COMBO,
  eva: ENTITIATTR.CHANCE_MISS,
  counter: ENTITIATTR.CHANCE_COUNTER,
  lifesteal: ENTITIATTR.CHANGE_VAMPIRE,
  stun_resis: ENTITIATTR.RESISTANCE_VERTIGO,
  crit_resis: ENTITIATTR.RESISTANCE_CRITICAL,
  combo_resis: ENTITIATTR.RESISTANCE_COMBO,
  eva_resis: ENTITIATTR.RESISTANCE_MISS,
  counter_resis: ENTITIATTR.RESISTANCE_COUNTER,
  lifesteal_resis: ENTITIATTR.RESISTANCE_VAMPIRE,
  final_damage: ENTITIATTR.FINAL_ADD_DAMADE,
  final_reduction: ENTITIATTR.FINAL_REDUCE_DAMADE,
  enhanced_blast: ENTITIATTR.ENHANCE_CIRTIAL,
  weakening_blast: ENTITIATTR.WEAKNESS_CIRTIAL,
  enhanced_treatment: ENTITIATTR.ENHANCE_HEALING,
  weakening_treatment: ENTITIATTR.WEAKNESS_HEALING,
  enhanced_pets: ENTITIATTR.ENHANCE_SPIRIT_PET,
  weakening_pets: ENTITIATTR.WEAKNESS_SPIRIT_PET,
};

/** One thing that makes a player stronger. */
type Source = (tables: Tables, info: PlayerFullInfo, sum: Sum) => void;

/**
 * Matches values to attributes by position alone: `values[0]` goes to the first id of `order`, and
 * so on. A missing value counts as 0, and values beyond the end of `order` are ignored, so an
 * empty list does no harm.
 */
const addValues = (sum: Sum, values: readonly (string | number)[], order = pieceOrder) => {
  for (const [place, id] of order.entries()) sum.add(id, Number(values[place] ?? 0));
};

/** What all levels up to each give together: health, attack, defense, agility. */
const levelGains = fromTables(tables => {
  // A running total. `map` below makes a new array for each row, so earlier levels keep their own
  // sums: rows "10,1,1,0" and "20,2,2,1" become [10,1,1,0] and [30,3,3,1]. This relies on the rows
  // standing in order of level.
  let sum: readonly number[] = [0, 0, 0, 0];
  return tables.rows('PlayerGrow.level').map(({ baseAttrs }) => {
    const gains = baseAttrs.split(',').map(Number);
    sum = sum.map((value, place) => value + (gains[place] ?? 0));
    return sum;
  });
});

/** What is worn, with what a slot's refining adds to it. */
const addEquips: Source = (tables, info, sum) => {
  // A phase without a row gives 0 percent, so the equipment then counts without a bonus.
  const percent = Number(tables.find('EquipRefine.phase', 'phase', info.equipRefineInfo.phase)?.percent ?? 0);
  for (const { slot, attrs } of info.battleEquips) {
    const { levelAttr = [] } = info.equipRefines.find(refine => refine.slot === slot) ?? {};
    const flat = attrs.split(',').map(Number);
    addValues(sum, flat);
    // The first three places of `attrs` must stand for the same attributes as the first three of
    // `basics`, because `flat` is read here by the same place.
    for (const [place, { base }] of basics.slice(0, 3).entries()) {
      // The percentage is of this piece's own value, which was already added above. With a flat
      // 200, 15 percent and 30 from the slot, this adds 30 + 30, so the piece comes to 260.
      sum.add(base, Number(levelAttr[place] ?? 0) + ((flat[place] ?? 0) * percent) / 100);
    }
  }
};

const addRefining: Source = (tables, { equipRefineInfo }, sum) => {
  for (const { id, attr, value } of tables.rows('EquipRefine.add')) {
    // Rows up to `addId` all count together, so 3 gives rows 1, 2 and 3. Stopping at the first
    // higher id needs the table to be sorted by id.
    if (Number(id) > equipRefineInfo.addId) break;
    sum.add(attr === '1' ? ENTITIATTR.FINAL_REDUCE_DAMADE : ENTITIATTR.FINAL_ADD_DAMADE, Number(value));
  }
};

const addMount: Source = (tables, { mount }, sum) => {
  const stage = tables.find('Mount.mountlevel', 'mount_stage', mount?.stage);
  // Without a mount, or without a row for its stage, nothing is added, not even for skins.
  if (!mount || !stage) return;
  // A stage gives a fixed part and a part for each level: 1000 with a growth of 50 makes 1200 at
  // level 4.
  sum.add(ENTITIATTR.HEALTH, Number(stage.hp) + mount.level * Number(stage.g_hp));
  sum.add(ENTITIATTR.ATTACK, Number(stage.atk) + mount.level * Number(stage.g_atk));
  sum.add(ENTITIATTR.DEFENSE, Number(stage.def) + mount.level * Number(stage.g_def));
  for (const { resistance } of chances) sum.add(resistance, Number(stage.resis));
  // The mount's type may name one resistance that gets `al_resis` on top of what all have just
  // received. A type with 0 there, or without a row, gets no more.
  const own = Number(tables.find('Mount.mounttype', 'id', mount.tid)?.resis);
  if (own) sum.add(own, Number(stage.al_resis));
  for (const [id, level] of skinsOf(mount)) {
    const skin = tables.find('Mount.mountclothes', 'id', id);
    // A skin without an attribute of its own raises all resistances alike. At level 3, with an
    // `attribute` of 2, each of them gets 6.
    const raised = Number(skin?.attributeId) ? [Number(skin?.attributeId)] : chances.map(({ resistance }) => resistance);
    for (const attribute of raised) sum.add(attribute, level * Number(skin?.attribute));
  }
};

/**
 * Passes an empty list of sets, so that only the retainers themselves count. `addRetainerSets`
 * does the reverse; the two are apart because a different ability raises each.
 */
const addRetainers: Source = (tables, { elitemonsterInfo: { elitemonster } }, sum) => {
  const gains = gainsOfRetainers(section => tables.rows(section), { elitemonster, activityEliteMonsterEncyclopedia: [] });
  for (const [column, gain] of gains) sum.add(retainerAttributes[column], gain);
};
const addRetainerSets: Source = (tables, { elitemonsterInfo: { activityEliteMonsterEncyclopedia } }, sum) => {
  const gains = gainsOfRetainers(section => tables.rows(section), { elitemonster: [], activityEliteMonsterEncyclopedia });
  for (const [column, gain] of gains) sum.add(retainerAttributes[column], gain);
};

/** What a skill raises that is always at work. */
const addSkill = (sum: Sum, { deeds }: Skill): void => {
  // Deeds with any other word are passed over here, as they are no lasting gain.
  for (const { word, attribute, amount } of deeds) if (word === 'up') sum.add(attribute, amount);
};

/** What each row of `Theurgy.attr` adds to. One stands for everything that keeps chance away. */
const artOrder: readonly (readonly number[])[] = [
  ...pieceOrder.map(id => [id]),
  ...[[ENTITIATTR.ENHANCE_CIRTIAL], [ENTITIATTR.WEAKNESS_CIRTIAL], [ENTITIATTR.FINAL_REDUCE_DAMADE], [ENTITIATTR.FINAL_ADD_DAMADE]],
  ...[[ENTITIATTR.ENHANCE_MAGIC], [ENTITIATTR.WEAKNESS_MAGIC], [ENTITIATTR.ENHANCE_SPIRIT_PET], [ENTITIATTR.ENHANCE_HEALING]],
  ...[[ENTITIATTR.WEAKNESS_HEALING], [ENTITIATTR.WEAKNESS_SPIRIT_PET]],
  ...[[ENTITIATTR.IGNORE_BATTLE_RESISTANCE], [ENTITIATTR.IGNORE_BATTLE_ATTR], chances.map(({ resistance }) => resistance)],
  ...basics.map(({ percent }) => [percent]),
];

/**
 * Rows are numbered from 1 and places from 0, so "1" reads the first entry of `artOrder`. An
 * attribute that is missing or out of range finds no ids, and nothing is added.
 */
const addOfArts = (sum: Sum, attribute: string | undefined, amount: string | undefined): void => {
  for (const id of artOrder[Number(attribute) - 1] ?? []) sum.add(id, Number(amount));
};

/** Worn arts give what their level and seals give. Those of the fourth kind are always at work; the others wait for a battle. */
const addArts: Source = (tables, { theurgyInfo }, sum) => {
  for (const art of theurgyInfo.theurgies.filter(({ status }) => status === 1)) {
    const gains = tables.find('Theurgy.theurgyLevel', 'level', art.level);
    sum.add(ENTITIATTR.HEALTH, Number(gains?.health));
    sum.add(ENTITIATTR.ATTACK, Number(gains?.strength));
    sum.add(ENTITIATTR.DEFENSE, Number(gains?.defense));
    // An id that is set twice into an art counts twice.
    for (const id of art.seal) {
      const seal = tables.find('Theurgy.seal', 'id', id);
      addOfArts(sum, seal?.sealAttr, seal?.value);
    }
    if (art.type === 4) addSkill(sum, skillOfArt(tables, art));
  }
};
const addCatalogs: Source = (tables, { theurgyInfo }, sum) => {
  for (const { id, level } of theurgyInfo.theurgyCatalog) {
    const catalog = tables.find('Theurgy.catalog', 'id', id);
    // Holds one value for each level, and only that of the present level counts: level 2 of
    // "5,8,12" adds 8, not 13.
    addOfArts(sum, catalog?.attr, catalog?.value.split(',')[level - 1]);
  }
};

/** The number of worn gems of a set picks what it does. */
const addGemSets: Source = (tables, { veinInfo }, sum) => {
  for (const { id, skillId } of tables.rows('Vein.attrSet')) {
    const worn = veinInfo.battleGems.filter(({ setId }) => setId === Number(id)).length;
    // Only the skill for the exact number is added, not those for fewer: three worn gems of a set
    // with "11,12,13" give skill 13 alone. Without the check, no worn gems would ask for a skill
    // at place -1.
    if (worn) addSkill(sum, skillOf(tables, Number(skillId.split(',')[worn - 1])));
  }
};

/** Companions add to the same values as equipment, and to seven more. */
const companionOrder = [
  ...pieceOrder,
  ...[ENTITIATTR.FINAL_ADD_DAMADE, ENTITIATTR.FINAL_REDUCE_DAMADE, ENTITIATTR.ENHANCE_SPIRIT_PET, ENTITIATTR.ENHANCE_MAGIC],
  ...[ENTITIATTR.HEALTH_GROWUP_PCT, ENTITIATTR.ATTACK_GROWUP_PCT, ENTITIATTR.DEFENSE_GROWUP_PCT],
];

/**
 * Both lists are read in the same order, so a companion's skin adds to the same attributes as the
 * companion.
 */
const addCompanions: Source = (_tables, { companionData }, sum) => {
  addValues(sum, companionData.companionAttrs, companionOrder);
  addValues(sum, companionData.companionSkinAttrs, companionOrder);
};

/** What each row of `Character.attr` adds to: the last two stand for everything that happens by chance, and against it. */
const lookOrder: readonly (readonly number[])[] = [
  ...[ENTITIATTR.HEALTH, ENTITIATTR.ATTACK, ENTITIATTR.DEFENSE, ENTITIATTR.SPEED],
  ...[ENTITIATTR.CHANCE_VERTIGO, ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.CHANCE_COMBO],
  ...[ENTITIATTR.CHANCE_MISS, ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.CHANGE_VAMPIRE],
  ...[ENTITIATTR.RESISTANCE_VERTIGO, ENTITIATTR.RESISTANCE_CRITICAL, ENTITIATTR.RESISTANCE_COMBO],
  ...[ENTITIATTR.RESISTANCE_MISS, ENTITIATTR.RESISTANCE_COUNTER, ENTITIATTR.RESISTANCE_VAMPIRE],
  ...[ENTITIATTR.FINAL_ADD_DAMADE, ENTITIATTR.FINAL_REDUCE_DAMADE, ENTITIATTR.ENHANCE_CIRTIAL, ENTITIATTR.WEAKNESS_CIRTIAL],
  ...[ENTITIATTR.ENHANCE_HEALING, ENTITIATTR.WEAKNESS_HEALING, ENTITIATTR.ENHANCE_SPIRIT_PET, ENTITIATTR.WEAKNESS_SPIRIT_PET],
  ...[ENTITIATTR.ENHANCE_MAGIC, ENTITIATTR.WEAKNESS_MAGIC, ENTITIATTR.IGNORE_BATTLE_ATTR, ENTITIATTR.IGNORE_BATTLE_RESISTANCE],
]
  .map(id => [id])
  .concat([chances.map(({ chance }) => chance), chances.map(({ resistance }) => resistance)]);

const addLooks: Source = (tables, { personalization }, sum) => {
  const gains = gainsOfLooks(section => tables.rows(section), personalization);
  // Gains come by place, the first for row 1. One gain is added in full to every id of its row,
  // not shared out among them.
  for (const [place, gain] of gains.entries()) for (const id of lookOrder[place] ?? []) sum.add(id, gain);
};

/** A supreme treasure may raise all that something gives, by so many percent. */
const raisedBy =
  (kind: string, source: Source): Source =>
  (tables, info, sum) => {
    // Without such an ability the percentage is 0, and the gains pass through unchanged.
    const [percent = 0] = abilityOf(tables, info, kind) ?? [];
    // The source fills a sum of its own, so that the percentage touches its gains and not what
    // other sources have already added. A gain of 40 raised by 25 percent arrives as 50.
    const gains = new Sum();
    source(tables, info, gains);
    for (const [place, gain] of gains.attributes.entries()) if (gain) sum.add(place + 1, gain * (1 + percent / 100));
  };

/**
 * Values come from `attrs` and sets from `battleGems`, so whoever passes in other vein data has to
 * have both agree.
 */
const addGems: Source = (tables, info, sum) => {
  addValues(sum, info.veinInfo.attrs);
  addGemSets(tables, info, sum);
};

/** What makes somebody stronger beside what he wears. */
const others: readonly Source[] = [
  (tables, { base }, sum) => {
    const gains = levelGains(tables);
    // Levels beyond the table keep the gains of its last row: with 100 rows, level 120 reads place
    // 99. A level of 0 finds no row and adds nothing.
    addValues(sum, gains[Math.min(base.level, gains.length) - 1] ?? []);
  },
  addRefining,
  addMount,
  addPetBonds,
  raisedBy(GOLDFINGER_TYPE.PETATTR, addPets),
  raisedBy(GOLDFINGER_TYPE.ELITEATTR, addRetainers),
  raisedBy(GOLDFINGER_TYPE.ELITEMAPATTR, addRetainerSets),
  addArts,
  raisedBy(GOLDFINGER_TYPE.SKILLMAP, addCatalogs),
  addCompanions,
  addLooks,
  addTreasures,
];

/** What the tools for tests add. */
export const extraAttributes = shelf('attributes', (): { readonly gains: Record<string, number> } => ({ gains: {} }));

/**
 * Starts from an empty sum each time, so a part can be counted again without touching the others.
 */
const gainsBy = (sources: readonly Source[], tables: Tables, info: PlayerFullInfo): Attributes => {
  const sum = new Sum();
  for (const add of sources) add(tables, info, sum);
  return sum.attributes;
};

/** What a player has gained, apart: a catch that waits would only change what his equipment gives, and a gem what gems give. */
interface Gains {
  readonly equips: Attributes;
  readonly gems: Attributes;
  readonly rest: Attributes;
}

const gainsOf = (tables: Tables, player: Player): Gains => {
  // Made here because a source is handed only `info`, while the extra gains hang on the whole
  // player. Their keys are attribute ids, which an object holds as text.
  const addExtra: Source = (_tables, _info, sum) => {
    for (const [id, gain] of Object.entries(extraAttributes(player).gains)) sum.add(Number(id), gain);
  };
  return {
    equips: gainsBy([addEquips], tables, player.info),
    gems: gainsBy([addGems], tables, player.info),
    rest: gainsBy([...others, addExtra], tables, player.info),
  };
};

/**
 * The parts have to be merged before the percentages apply, since a percentage from one part
 * raises the basic values of all. Equipment with 1000 and the rest with 500 and 10 percent make
 * 1650, which adding up finished parts would miss.
 */
const totalOf = ({ equips, gems, rest }: Gains): Attributes => {
  const sum = new Sum();
  for (const gains of [equips, gems, rest]) for (const [place, gain] of gains.entries()) sum.add(place + 1, gain);
  for (const { base, percent, final } of basics) {
    sum.add(final, Math.round(attributeOf(sum.attributes, base) * (1 + attributeOf(sum.attributes, percent) / 100)));
  }
  // Keeps one decimal place, so 12.34 becomes 12.3.
  return sum.attributes.map(value => Math.round(value * 10) / 10);
};

/** Everything that a player can do. */
export const attributesOf = (tables: Tables, player: Player): Attributes => totalOf(gainsOf(tables, player));

/** The same where some treasures do more than elsewhere. */
export const attributesAt = (tables: Tables, player: Player, place: keyof typeof treasurePlaces): Attributes =>
  withTreasuresOf(tables, player.info, attributesOf(tables, player), place);

/** What each catch and each new gem would add to combat power. Tells where that is no longer what the player was told. */
const compare = (server: Server, { info }: Player, gainOf: (instead: Partial<Gains>) => number): void => {
  const { base, forgeEquips, battleEquips, veinInfo } = info;
  // Stores the new difference in any case, but reports a change only if there was an earlier one.
  // A thing that is new is therefore not told here: `deliver` in the bag sends it after this has
  // run, with its number already set.
  const isOutdated = (thing: Equip | Gem, instead: Partial<Gains>): boolean => {
    const told = thing.diffCombatPower;
    thing.diffCombatPower = gainOf(instead);
    return told !== undefined && told !== thing.diffCombatPower;
  };
  // Works on a shallow copy of the player's record, so trying something on changes nothing that he
  // wears.
  const wearing = (source: Source, instead: Partial<PlayerFullInfo>) => gainsBy([source], server.tables, { ...info, ...instead });
  const equips = forgeEquips.filter(piece => {
    // The piece takes the place of whatever is worn in its slot, and the other slots stay as they
    // are.
    const worn = [...battleEquips.filter(({ slot }) => slot !== piece.slot), piece];
    return isOutdated(piece, { equips: wearing(addEquips, { battleEquips: worn }) });
  });
  // `filter` also does the updating here, as it does for the pieces above: it visits each waiting
  // gem, and keeps those whose number has changed.
  const gems = veinInfo.pendingGems.filter(gem =>
    isOutdated(gem, { gems: wearing(addGems, { veinInfo: withGems(veinInfo, replaceGem(veinInfo, gem)) }) }),
  );
  if (!equips.length && !gems.length) return;
  server.tell(base.guid, 'waitingPowerChanged', {
    equips: equips.map(({ eid, diffCombatPower = 0 }) => ({ id: eid, diffCombatPower })),
    gems: gems.map(({ gid, diffCombatPower = 0 }) => ({ id: gid, diffCombatPower })),
  });
};

/** After anything that makes a player stronger or weaker: counts anew, and tells what has changed. */
export const refreshPower = (server: Server, player: Player): void => {
  const { info } = player;
  // Kept in parts so that each trial below recounts just the one it replaces.
  const gains = gainsOf(server.tables, player);
  const attributes = totalOf(gains);
  // Does not depend on the player's own attributes, so one count serves for all trials.
  const company = worthOf(companyOf(server.tables, info));
  /** Combat power, with everybody who fights at the player's side. */
  const fullPower = (own: Attributes) => Math.round(powerOf(own) * company);
  const power = fullPower(attributes);
  // Comes before the early return below, because the differences can shift even where the power
  // itself stays the same. A trial that reaches 1080 against a power of 1000 is noted as 80, and a
  // weaker thing gets a negative number.
  compare(server, player, instead => fullPower(totalOf({ ...gains, ...instead })) - power);
  const texts = attributes.map(String);
  // The record holds texts, so the comparison is between texts too. This spares the client a
  // message when nothing has moved.
  if (texts.join() !== info.playerEntityAttr.join()) {
    info.playerEntityAttr = texts;
    server.tell(info.base.guid, 'playerAllEntityAttrChanged', { attrs: texts });
  }
  // Attributes may change while the rounded power does not; then there is nothing more to tell.
  if (String(power) === info.base.combatPower) return;
  info.base.combatPower = String(power);
  server.tell(info.base.guid, 'playerCombatPowerChanged', { combatPower: info.base.combatPower });
};
