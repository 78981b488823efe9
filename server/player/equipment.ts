import type { Equip, PlayerFullInfo } from '#generated/messages';
import type { Chance } from '../core/chance';
import type { Maker, Server } from '../core/server';
import type { Tables } from '../core/tables';
import type { Player } from '../core/world';

const flatAttributes = ['health', 'attack', 'defense', 'agility'] as const;
const chancesOfPieces = 6;
export const equipSlots = 12;

/** What every piece has, against its level's. */
const luck = { least: 0.9, span: 0.2 } as const;

/** A piece gets special attributes from these qualities on, one each. */
const specialsFrom = [6, 13] as const;

interface Kind {
  readonly slot: number;
  readonly quality: number;
  readonly level: number;
}

/** The sixteen values of a caught piece; data/README.md tells the formula. */
const drawAttributes = (tables: Tables, chance: Chance, { slot, quality, level }: Kind, share: number): string => {
  const growth = (10 + 3 * level + (level * level) / 20) * 1.07 ** (quality - 1);
  const weights = tables.find('Equip.attack', 'id', slot);
  const flat = flatAttributes.map(name => Math.round((growth * share * Number(weights?.[name] ?? 0)) / 100));
  const special = new Array<number>(2 * chancesOfPieces).fill(0);
  const free = [...special.keys()];
  for (const from of specialsFrom) {
    if (quality < from) break;
    const [place = 0] = free.splice(chance.between(0, free.length - 1), 1);
    const percent = 1 + level / 20;
    special[place] = Math.round(10 * (place < chancesOfPieces ? percent : percent / 2)) / 10;
  }
  return [...flat, ...special].join(',');
};

/** A piece as it might be caught. */
export const makePiece = ({ tables, chance, world }: Maker, kind: Kind, share = luck.least + luck.span * chance.next()): Equip => {
  const row = tables.findAll('Equip.equip', 'quality', kind.quality).find(({ slot }) => Number(slot) === kind.slot);
  return { eid: world.nextNumber(), cid: Number(row?.id), ...kind, attrs: drawAttributes(tables, chance, kind, share) };
};

/** The pond's odds: each quality with its weight. */
const oddsOf = ({ tables }: Server, { base }: PlayerFullInfo) => {
  const rows = tables.rows('Evolution.evolution');
  const { quality = '1', qualityDropWeight = '1' } = rows[Math.min(base.evolutionLevel, rows.length) - 1] ?? {};
  const weights = qualityDropWeight.split(',').map(Number);
  return quality.split(',').map((id, place) => ({ quality: Number(id), weight: weights[place] ?? 0 }));
};

/** What the pond gives: its qualities by its odds, and levels up to two below the player's. */
export const drawCatch = (server: Server, { info }: Player): Equip => {
  const { chance } = server;
  const quality = chance.weighted(oddsOf(server, info), ({ weight }) => weight)?.quality ?? 1;
  return makePiece(server, { slot: chance.between(1, equipSlots), quality, level: Math.max(1, info.base.level - chance.between(0, 2)) });
};

/** A piece for a slot as good as the pond could ever give it now, and so many percent better. */
export const makeFinest = (server: Server, { info }: Player, slot: number, percent: number): Equip => {
  const quality = Math.max(...oddsOf(server, info).flatMap(odds => (odds.weight > 0 ? odds.quality : [])));
  return makePiece(server, { slot, quality, level: info.base.level }, (luck.least + luck.span) * (1 + percent / 100));
};

/** A piece with values of its own, as chapters and duels give them. */
export const makeExtra = ({ tables, world }: Server, id: string | number): Equip | undefined => {
  const row = tables.find('Equip.extra', 'id', id);
  if (!row) return undefined;
  const { slot, quality, level, attrs } = row;
  return { eid: world.nextNumber(), cid: Number(id), slot: Number(slot), quality: Number(quality), level: Number(level), attrs };
};

/** What is left of a piece that is broken down. */
export const worthOf = ({ level, quality }: Equip): { readonly money: number; readonly exp: number } => ({
  money: 5 + level + 4 * quality,
  exp: 4 + 2 * level + 2 * quality,
});
