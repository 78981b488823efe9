import type { TheurgyCatalog } from '#generated/tables';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Theurgy } from '../../state/model/records';
import { theurgyInfo } from './arts';

/** Arts that do something together, and how far the player is with them. */
export interface Catalog {
  readonly row: TheurgyCatalog;
  /** 0 until it is activated. */
  readonly level: number;
  readonly members: readonly { readonly id: string; readonly art: Theurgy | null }[];
  /** Which phase all of them need for the next level. */
  readonly nextPhase: number;
  /** How many members are so far. */
  readonly ready: number;
}

/** The phase that a level of any catalog asks for; beyond the last one, that of the last. */
export const phaseFor = (level: number): number => Number(LocaleData.getTheurgCatalogLevel(level)?.phase);
export const countAt = ({ members }: Pick<Catalog, 'members'>, phase: number): number =>
  members.filter(({ art }) => art && art.phase >= phase).length;

const catalogOf = (row: TheurgyCatalog): Catalog => {
  const level = theurgyInfo().theurgyCatalog.findLast(({ id }) => String(id) === row.id)?.level ?? 0;
  const members = row.theurgy.split(',').map(id => ({ id, art: GameServerData.getInstance().getTheurgyByProto(id) }));
  const nextPhase = phaseFor(level + 1);
  return { row, level, members, nextPhase, ready: countAt({ members }, nextPhase) };
};

/** Whether it can be activated or raised. Its row has a value for each level. */
export const isReady = ({ row, level, ready, members }: Catalog): boolean =>
  level < row.value.split(',').length && ready === members.length;

/** What can be activated or raised comes first. */
export const catalogs = (): readonly Catalog[] =>
  LocaleData.getTheurgCatalogs()
    .map(catalogOf)
    .sort((one, other) => Number(isReady(other)) - Number(isReady(one)) || Number(one.row.id) - Number(other.row.id));
