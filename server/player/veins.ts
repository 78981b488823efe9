import type { Gem, VeinInfo } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { oddsAt } from '../../src/tables/veins';
import type { Maker } from '../core/server';
import type { Player } from '../core/world';

const flatAttributes = 4;
const chancesOfGems = 6;
const attributesOfGems = flatAttributes + 2 * chancesOfGems;

/** What the flat attributes of a gem are worth beside each other: health, attack, defense, agility. */
const flatWeights = [10, 1.5, 1, 0.5] as const;

/** One value of a gem: percentages grow slowly, resistances count half. */
const drawnValue = (place: number, level: number, quality: number): number => {
  const weight = flatWeights[place];
  if (weight !== undefined) return Math.round(weight * (4 + level) * 1.2 ** (quality - 1));
  const percent = (0.5 + level / 40) * (1 + 0.15 * (quality - 1));
  return Math.round(10 * (place < flatAttributes + chancesOfGems ? percent : percent / 2)) / 10;
};

const drawValues = ({ chance, tables }: Maker, level: number, quality: number): string => {
  const count = tables.rows('Vein.attrNumber').filter(row => Number(row.level) <= level).length;
  const free = Array.from({ length: attributesOfGems }, (_, place) => place);
  const values = new Array<number>(attributesOfGems).fill(0);
  for (let drawn = 0; drawn < count; drawn++) {
    const [place = 0] = free.splice(chance.between(0, free.length - 1), 1);
    values[place] = drawnValue(place, level, quality);
  }
  return values.join(',');
};

/** A gem as the player's veins bring it, for any slot or for that one. */
export const drawGem = (maker: Maker, { info }: Player, wanted?: Sections['Vein.slot']): Gem => {
  const { tables, chance, world } = maker;
  const { veinLevel, learnLevel } = info.veinInfo;
  const odds = oddsAt(tables.rows('Vein.learn'), learnLevel).map((weight, place) => ({ quality: place + 1, weight }));
  const quality = chance.weighted(odds, ({ weight }) => Math.max(0, weight))?.quality ?? 1;
  const level = Math.max(1, veinLevel - chance.between(0, 2));
  const slot = wanted ?? chance.pick(tables.rows('Vein.slot'));
  const set = slot?.core === 'Y' ? chance.pick(tables.rows('Vein.attrSet')) : undefined;
  return {
    gid: world.nextNumber(),
    slot: slot?.en ?? '',
    quality,
    level,
    setId: Number(set?.id ?? 0),
    attrs: drawValues(maker, level, quality),
  };
};

const sumOf = (gems: readonly Gem[]): string[] =>
  Array.from({ length: attributesOfGems }, (_, place) => {
    const total = gems.reduce((sum, { attrs }) => sum + Number(attrs.split(',')[place]), 0);
    return String(Math.round(10 * total) / 10);
  });

/** The veins with other gems in them. */
export const withGems = (veinInfo: VeinInfo, battleGems: Gem[]): VeinInfo => ({ ...veinInfo, battleGems, attrs: sumOf(battleGems) });

/** The worn gems after one of them, or none, has made room for a new one. */
export const replaceGem = ({ battleGems }: VeinInfo, gem: Gem): Gem[] => [...battleGems.filter(({ slot }) => slot !== gem.slot), gem];
