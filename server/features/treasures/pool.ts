/*
 * Draws treasures for a player, moves the counts in the player's module and gives what was won.
 * Each draw picks an output row by weight, then a treasure of that row's quality, and makes a card
 * of it. The very first draw takes a fixed row instead, and the last of each count picks only
 * among the promised rows. What is given can differ from the card, which shows a whole treasure
 * together with the number of its fragments.
 */
import type { ItemInsert } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { isDirect, type Treasure } from '../../../src/tables/treasures';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { give } from '../../player/bag';
import { piecesOf } from '../../player/treasures/treasures';

type Output = Sections['Server.treasureDraw'];

/** What a card shows. */
interface Won {
  readonly item: number;
  readonly count: number;
}

const isWhole = ({ gives }: Output): boolean => gives === 'whole';
/** What the end of each count is sure to bring. */
const isPromised = (output: Output): boolean => isWhole(output) && Number(output.quality) >= 4;

/**
 * The weight is not in the row itself but in `MagicWeapon.poolOutput`, under the same type. A
 * narrower filter keeps the weights of the rows that are left.
 */
const drawOutput = ({ tables, chance }: Server, isWanted: (output: Output) => boolean): Output | undefined =>
  chance.weighted(tables.rows('Server.treasureDraw').filter(isWanted), ({ type }) =>
    Number(tables.find('MagicWeapon.poolOutput', 'type', type)?.probability),
  );

const winOf = (server: Server, player: Player, output: Output, isWanted = (_treasure: Treasure): boolean => true): Won => {
  const { tables, chance } = server;
  const treasure = chance.pick(tables.findAll('MagicWeapon.treasureShapeDescription', 'quality', output.quality).filter(isWanted));
  // Without a fitting treasure of this quality, the row brings its own item.
  if (!treasure) return { item: Number(output.itemId), count: Number(output.count) };
  if (!isWhole(output)) return { item: Number(treasure.debris_id), count: Number(output.count) };
  const { protoId, count } = piecesOf(tables, player.info, treasure);
  // When the pieces are the treasure's own fragments, the card shows the treasure instead: 50 of
  // 75012 appear as 70012 with a count of 50. Other pieces are shown as they are.
  return { item: protoId === Number(treasure.debris_id) ? Number(treasure.id) : protoId, count };
};

/** The very first draw brings a whole treasure of the best kind, and one that helps at once. */
const drawFirst = (server: Server, player: Player): Won => {
  // The order of the rows matters: the last whole one counts as the best.
  const best = server.tables.rows('Server.treasureDraw').findLast(isWhole);
  if (!best) throw new Error('there is no whole treasure to draw');
  return winOf(server, player, best, isDirect);
};

/** One draw. The last of each count is sure to bring a whole treasure. */
const drawOne = (server: Server, player: Player): Won => {
  const module = player.info.magicWeaponModuleInfo;
  const isFirst = module.magicWeaponTotalCount === 0;
  module.magicWeaponTotalCount++;
  // Runs from 0 up to one less than `safeCount` and then back to 0. With 20, the draw that finds
  // 19 here makes it 0 and is the sure one.
  module.magicWeaponSafeCount = (module.magicWeaponSafeCount + 1) % Number(server.tables.settings('MagicWeapon').safeCount);
  const isSure = module.magicWeaponSafeCount === 0;
  // Both counts have moved by now, so the first draw is also one of those that lead to the sure
  // one.
  if (isFirst) return drawFirst(server, player);
  const output = drawOutput(server, isSure ? isPromised : () => true);
  if (!output) throw new Error('there is nothing among the treasures to draw');
  return winOf(server, player, output);
};

/** Draws so many times, and gives what came. */
export const drawTreasures = (
  server: Server,
  player: Player,
  count: number,
): { readonly won: Won[]; readonly itemInserts: ItemInsert[] } => {
  // All draws are done before anything is given, so each of them sees the bag as it was at the
  // start.
  const won = Array.from({ length: count }, () => drawOne(server, player));
  const isTreasure = (item: number) => server.tables.find('MagicWeapon.treasureShapeDescription', 'id', item) !== undefined;
  // The count on a treasure's card means fragments, so the treasure is given once: 70012 with 50
  // is one treasure, not fifty.
  return { won, itemInserts: won.flatMap(({ item, count }) => give(server, player, item, isTreasure(item) ? 1 : count)) };
};
