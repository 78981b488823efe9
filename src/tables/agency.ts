import type { HavenSide } from '#generated/messages';
import type { Accessors } from './index';

type Finders = Pick<Accessors, 'getActivityXml' | 'getHavenAcquisition' | 'getHavenHire' | 'getHavenTrain' | 'getHavenWorker'>;

/** Guards on a piece of goods: how many there are, and how good. */
export type Guards = Omit<HavenSide, 'playerId' | 'name'>;

/** Who draws the goods home. */
export const haulier = { nobody: 0, owner: 1, attacker: 2 } as const;

/** How far the goods still have to go. The owner lives at 0, everybody else at the end of the track. */
export const wayLeft = (winner: number, route: number, track: number): number => (winner === haulier.owner ? route : track - route);

/** What comes next for somebody's guards: another one joins them, as long as there are any to hire; then all of them learn. */
export const nextStep = (tables: Finders, { totalMouse, trainLevel }: Pick<Guards, 'totalMouse' | 'trainLevel'>) => {
  const hire = tables.getHavenHire(totalMouse);
  return { isHiring: hire !== undefined, step: hire ?? tables.getHavenTrain(trainLevel + 1) };
};

/** What the owner's guards have learnt, in percent. Those hired beyond the first ones count by their number. */
const skillOf = (tables: Finders, { trainLevel, totalMouse }: Guards): number => {
  const initial = Number(tables.getActivityXml('201')?.initialAmount);
  const step =
    trainLevel > 0 ? tables.getHavenTrain(trainLevel) : tables.getHavenHire(totalMouse === initial ? initial : totalMouse - initial);
  return Number(step?.speedUp ?? 100);
};

/** Which side is stronger, and how far it draws the goods in a second. */
export const contest = (tables: Finders, owner: Guards, attacker: Guards): { readonly winner: number; readonly speed: number } => {
  const row = tables.getHavenAcquisition(owner.mouseAmount, attacker.mouseAmount);
  const winner = row?.winer === '2' ? haulier.attacker : haulier.owner;
  const strongest = winner === haulier.owner ? owner : attacker;
  const strength = Number(tables.getHavenWorker(strongest.staminaConsumed, strongest.extStaminaAdd)?.effi) / 100;
  const skill = winner === haulier.owner ? skillOf(tables, owner) / 100 : 1;
  const resistance = Number(row?.timeRatio) / 100 || 1;
  return { winner, speed: (Number(tables.getActivityXml('201')?.velocity) * strength * skill) / resistance };
};
