import type { ActivityTower, TowerBuff } from '#generated/messages';
import type { Sections } from '#generated/tables';

type Buff = Sections['Activities.109.buff'];

/** A climb that has yet to begin. */
export const newTower = (): ActivityTower => ({
  curTier: 0,
  highTier: 0,
  quick: 0,
  buffList: [],
  buff: [],
  buffNum: 0,
  preinstallStart: 0,
  preinstall: [0, 0, 0, 0, 0],
});

/** The slot that a buff goes to by itself, counted from 0: where the same one is already, else the first empty one; -1 when there is none. */
export const slotFor = (slots: readonly TowerBuff[], buff: number): number => {
  const same = slots.findIndex(({ buffId }) => buffId === buff);
  return same < 0 ? slots.findIndex(({ buffId }) => !buffId) : same;
};

/** The attributes that buffs raise, in their order, each with the name of its buffs. */
export const buffKinds = (buffs: readonly Pick<Buff, 'buffId' | 'name'>[]): readonly (readonly [attribute: string, name: string])[] =>
  [...new Map(buffs.map(({ buffId, name }) => [buffId, name]))].sort(([one], [other]) => Number(one) - Number(other));
