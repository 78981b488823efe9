/*
 * Works out what the player has of a treasure, what its next star or level costs and whether that
 * can be paid, and draws the shelf cell from the answers. Player data comes from GameServerData
 * and table rows from LocaleData at the moment of each call, so a result is a snapshot to be asked
 * for again after a change. Helpers beside this group treasures, count them and word set bonuses.
 */
import type { MagicWeaponLevelGrowth, MagicWeaponSetBonus, MagicWeaponStarGrowth } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type Treasure, treasureGain } from '../../tables/treasures';
import { StrVal } from '../../vocabulary/StrVal';
import type { treasure as treasureCell } from './cells.ui';

const model = () => GameServerData.getInstance();

/** The treasure as the player has it, once it is activated. */
export const ownedOf = ({ id }: Pick<Treasure, 'id'>) => model().getMagicWeaponInst(id);
export type Owned = NonNullable<ReturnType<typeof ownedOf>>;

export const fragmentsOf = ({ debris_id }: Treasure): number => model().getMagicWeaponFragInst(debris_id)?.count ?? 0;
export const isReady = (treasure: Treasure): boolean =>
  !ownedOf(treasure) && fragmentsOf(treasure) >= Number(treasure.activationDebrisCount);

/** What the next step costs, and how much of it is there. */
export interface Cost {
  readonly itemId: string;
  readonly held: number;
  readonly needed: number;
}
const costOf = (itemId: string, needed: string): Cost => ({ itemId, held: model().getItemCount(itemId) ?? 0, needed: Number(needed) });
/**
 * No cost means no next step, not a free one, so it counts as out of reach.
 */
export const isAffordable = (cost: Cost | undefined): boolean => cost !== undefined && cost.held >= cost.needed;

export const starOf = ({ id }: Treasure, star: number): MagicWeaponStarGrowth | undefined => LocaleData.getMagicWeaponStar(id, star);
export const levelOf = (level: number): MagicWeaponLevelGrowth | undefined => LocaleData.getMagicWeaponLevel(level) ?? undefined;

/** Nothing at the top. */
export const starCost = (treasure: Treasure, tier: number): Cost | undefined => {
  const star = starOf(treasure, tier);
  // The top is found by row identity: there the lookup must hand back the same row for `tier` and
  // `tier + 1`. An undefined next row would differ from `star` and still yield a cost.
  return star && star !== starOf(treasure, tier + 1) ? costOf(star.starlevel_cost_item, star.starlevel_cost_amount) : undefined;
};
export const levelCost = (treasure: Treasure, level: number): Cost | undefined => {
  const row = levelOf(level);
  // Economic treasures have no level cost. For the others the last level shows itself as in
  // starCost, by two lookups giving one row.
  const canGrow = treasure.gainType !== treasureGain.economic && row && row !== levelOf(level + 1);
  return canGrow ? costOf(row.consumeItemId, row.consumeQuantity) : undefined;
};

/** Whether the player can make something of it now. */
export const canGrow = (treasure: Treasure): boolean => {
  const owned = ownedOf(treasure);
  if (!owned) return isReady(treasure);
  return isAffordable(starCost(treasure, owned.tier)) || isAffordable(levelCost(treasure, owned.level));
};

/** The qualities that there are names and shelves for. */
export const shownGrade = (quality: string): number => Math.max(2, Math.min(6, Number(quality)));
/**
 * The names start at grade 2: quality '4' reads entry 2, and '9' is held at 6 and reads entry 4.
 */
export const nameOfGrade = (quality: string): string => StrVal.MAGIC_QUALITY_NAME[shownGrade(quality) - 2] ?? '';

/** Treasures that stand together, under one title. */
export interface Group {
  /** A quality, or what they do. */
  readonly key: string;
  readonly treasures: readonly Treasure[];
}
/**
 * Groups come in the order in which their keys first turn up: keys 3, 5, 3 give group 3 with the
 * first and third treasure, then group 5. `keyOf` runs again while filtering, so it must answer
 * the same each time.
 */
export const groupBy = (treasures: readonly Treasure[], keyOf: (treasure: Treasure) => string): Group[] =>
  [...new Set(treasures.map(keyOf))].map(key => ({ key, treasures: treasures.filter(treasure => keyOf(treasure) === key) }));

/** A treasure on its shelf. */
export const showTreasure = (cell: GComponent<PartsOf<typeof treasureCell>>, treasure: Treasure, isDotted: boolean): void => {
  const { loader_back, loader_icon, bar_progress, group_star, label_level } = cell.parts;
  const owned = ownedOf(treasure);
  loader_back.url = `ui://LyMagicWeapon/dec_shelf${shownGrade(treasure.quality)}`;
  loader_icon.url = `ui://CCommon/${treasure.img_id}`;
  loader_icon.grayed = !owned;
  bar_progress.max = Number(treasure.activationDebrisCount);
  bar_progress.value = fragmentsOf(treasure);
  group_star.visible = owned !== undefined;
  // The tier is the page of the star row: at 7, two stars are vermilion and three golden.
  group_star.parts.c1.selectedIndex = owned?.tier ?? 0;
  label_level.text = owned ? stringFormat(StrVal.LYMAGIC_WEAPON.STR1, [owned.level]) : '';
  PointRedData.getInstance().updateManualPoint(cell, isDotted);
};

/**
 * Ids without a table row drop out, so the result can be shorter than `ids`.
 */
export const membersOf = (ids: readonly string[]): Treasure[] => ids.flatMap(id => LocaleData.getMagicWeaponProto(id) ?? []);
export const countOwned = (treasures: readonly Treasure[]): number => treasures.filter(treasure => ownedOf(treasure)).length;

const setTexts = Object.entries(StrVal.LyMagicWeaponGroup);
/** What a level of a set gives. */
export const setBonusText = (level: MagicWeaponSetBonus): string => {
  const columns: Readonly<Record<string, string>> = { ...level };
  // The first text whose column is not '0' wins, and a row of zeros gives ''. Each name in
  // setTexts has to be a column, since a missing one is undefined and passes the test too.
  const [column, text] = setTexts.find(([name]) => columns[name] !== '0') ?? [];
  return column && text ? stringFormat(text, [columns[column]]) : '';
};
