import type { Sections } from '#generated/tables';
import { findAll, findLevel, type Key, scan, upsert } from './find';
import type { Rows } from './reader';

/** Counts the adverts that are watched for tea: a row of the Ad table. */
export const teaAdverts = '1';
/** Each of so many cups of tea brings somebody legendary at least, every second time somebody mythic. */
export const cupsToLegend = 100;
export const cupsToMyth = 2 * cupsToLegend;

/** Who a player has, and how far each set has come. */
interface Owned {
  readonly elitemonster: readonly { readonly protoId: number; readonly level: number }[];
  readonly activityEliteMonsterEncyclopedia: readonly { readonly resonanceId: number; readonly resonanceLevel: number }[];
}

/** A set of retainers: what it gives now, what it asks for next, and who is that far. */
export interface RetainerSet {
  readonly id: string;
  /** 0 before it is activated. */
  readonly level: number;
  /** What it gives, or would give first. */
  readonly row: Sections['EliteMonster.encyclopedia'];
  /** The next level; at the top there is none. */
  readonly next: Sections['EliteMonster.encyclopedia'] | undefined;
  /** Level 0 stands for somebody who is still missing. */
  readonly members: readonly { readonly protoId: string; readonly level: number }[];
  /** So many members are as far as the next level asks. */
  readonly ready: number;
}

export const retainerSet = (rows: Rows, owned: Owned, id: Key): RetainerSet | undefined => {
  const steps = findAll(rows('EliteMonster.encyclopedia'), 'resonance_id', id);
  const level = owned.activityEliteMonsterEncyclopedia.find(({ resonanceId }) => resonanceId === Number(id))?.resonanceLevel ?? 0;
  const row = scan(steps, 'resonance_level', level || 1) ?? steps.at(-1);
  if (!row) return undefined;
  const next = scan(steps, 'resonance_level', level + 1);
  const { associated_monster_id_group, all_monsters_level_reached } = next ?? row;
  const needed = level ? Number(all_monsters_level_reached) : 1;
  const members = associated_monster_id_group.split(',').map(protoId => {
    const retainer = owned.elitemonster.find(other => other.protoId === Number(protoId));
    return { protoId, level: retainer?.level ?? 0 };
  });
  return { id: row.resonance_id, level, row, next, members, ready: members.filter(member => member.level >= needed).length };
};

/** Whether everybody is there, or far enough, for the next level. */
export const canSetRise = ({ next, ready, members }: RetainerSet): boolean => next !== undefined && ready >= members.length;

export const retainerSets = (rows: Rows, owned: Owned): RetainerSet[] =>
  [...new Set(rows('EliteMonster.encyclopedia').map(row => row.resonance_id))].flatMap(id => retainerSet(rows, owned, id) ?? []);

const resistances = ['stun_resis', 'crit_resis', 'combo_resis', 'eva_resis', 'counter_resis', 'lifesteal_resis'] as const;
/** The columns that the list of sums begins with, in its order. */
const listed = [
  ...(['hp', 'attack', 'defense', 'spd', 'stun', 'critical_hit', 'combo', 'eva', 'counter', 'lifesteal'] as const),
  ...resistances,
  ...(['final_damage', 'final_reduction', 'enhanced_blast', 'enhanced_treatment', 'weakening_treatment'] as const),
  ...(['enhanced_pets', 'weakening_pets'] as const),
];
const listLength = 27;
/** Sets strengthen all resistances at once. */
const allResistances = 'qhzdkx';

export type RetainerColumn = (typeof listed)[number] | 'weakening_blast';
const columns: ReadonlySet<string> = new Set<RetainerColumn>([...listed, 'weakening_blast']);
const isColumn = (name: string): name is RetainerColumn => columns.has(name);

/** What a row brings, read once. */
const brought = new WeakMap<object, readonly (readonly [RetainerColumn, number])[]>();
const gainsIn = (row: object) =>
  upsert(brought, row, () =>
    Object.entries(row).flatMap(([name, value]) =>
      (name === allResistances ? resistances : [name]).filter(isColumn).map(column => [column, Number(value)] as const),
    ),
  );

/** What all retainers and sets bring together, in percent. */
export const gainsOfRetainers = (rows: Rows, owned: Owned): ReadonlyMap<RetainerColumn, number> => {
  const gains = new Map<RetainerColumn, number>();
  const add = (row: object) => {
    for (const [column, gain] of gainsIn(row)) gains.set(column, (gains.get(column) ?? 0) + gain);
  };
  for (const { protoId, level } of owned.elitemonster)
    add(findLevel(findAll(rows('EliteMonster.level'), 'elite_monster_id', protoId), 'level', level) ?? {});
  for (const { resonanceId } of owned.activityEliteMonsterEncyclopedia) add(retainerSet(rows, owned, resonanceId)?.row ?? {});
  return gains;
};

/** The same as the list that players see. No retainer gives the last four of its attributes. */
export const sumsOfRetainers = (rows: Rows, owned: Owned): number[] => {
  const gains = gainsOfRetainers(rows, owned);
  return Array.from({ length: listLength }, (_, place) => {
    const column = listed[place];
    return Math.round(100 * ((column && gains.get(column)) ?? 0)) / 100;
  });
};
