import type { Item, PlayerFullInfo, Theurgy } from '#generated/messages';
import type { Tables } from '../core/tables';

/** An art as it is when it has just been learned. */
export const newArt = (tables: Tables, cfgId: number): Theurgy => {
  const type = Number(tables.find('Theurgy.theurgy', 'id', cfgId)?.type);
  return { cfgId, type, level: 1, phase: 1, status: 0, frag: 0, seal: [] };
};

/** Counts anew how many seals of a stack are in no art. None is told by no number. */
export const countFree = ({ theurgyInfo }: PlayerFullInfo, seal: Item): void => {
  const set = theurgyInfo.theurgies.flatMap(art => art.seal).filter(id => id === seal.protoId);
  seal.placeCount = seal.count - set.length || undefined;
};
