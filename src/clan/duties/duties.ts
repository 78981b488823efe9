/*
 * Answers what the clan's tasks are, how they stand and what they bring, for the windows and red
 * points that need it. Tasks come from the table and their states from the game's data, and the
 * two are joined by id. Nothing is stored, so each call sees the current state.
 */
import type { TaskItem } from '#generated/tables';
import { TimeToDateStr } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { taskState, taskType } from '../../vocabulary/constants/tasks';
import { ownClan } from '../clans';

/**
 * A function, so that the instance is fetched when something is asked and not while modules are
 * still loading.
 */
const model = () => GameServerData.getInstance();

/** Nobody but members has duties. */
export const isMember = (): boolean => model().isActivationSys(SYSYTEM_ID.clan) && model().isClanHas();
/** The boss is for members from their second day on. */
export const hasSettled = (): boolean => TimeToDateStr(ownClan().myselfInfo?.joinTime ?? 0) !== TimeToDateStr(model().getServerTime());

/** `subType` of the clans' tasks. */
export const duties = { daily: '1', boss: '2' } as const;
/**
 * The kind is compared strictly with the table's `subType`, so it has to be a string such as '1'.
 */
export const tasksOf = (kind: string): readonly TaskItem[] =>
  LocaleData.getTaskByType(taskType.clan).filter(({ subType }) => subType === kind);
/**
 * States carry numeric ids, so the table's id is converted before comparing. A task without a
 * state gives undefined, and callers choose their own default.
 */
export const stateOf = ({ id }: TaskItem) =>
  model()
    .getTaskState(taskType.clan)
    ?.find(task => task.id === Number(id));
/**
 * A task without a state does not count as claimable.
 */
export const canClaim = (kind: string): boolean => tasksOf(kind).some(task => stateOf(task)?.state === taskState.claimable);

/** What a task brings the clan and who does it. */
export const gainsOf = ({
  clanContribution,
  activeScore,
  clanExp,
}: {
  /**
   * Amounts may be strings or numbers, so that a table row and a server reply both fit. Zero,
   * missing and unreadable amounts are dropped: '60', 0 and undefined give a single item of 60.
   */
  readonly clanContribution?: string | number | undefined;
  readonly activeScore?: string | number | undefined;
  readonly clanExp?: string | number | undefined;
}): BonuseItem[] =>
  [
    [bonusType.clanPoint, clanContribution] as const,
    [bonusType.activeScore, activeScore] as const,
    [bonusType.clanExp, clanExp] as const,
  ].flatMap(([type, amount]) => (Number(amount) ? [getBonuseItem(type, undefined, undefined, Number(amount))] : []));
