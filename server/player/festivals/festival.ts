import type { ActivityData, GiftTook, MilestoneTook, TaskState } from '#generated/messages';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import type { ActivityGift, ActivityTask } from '../../../src/vocabulary/dynamicActivities';
import type { ErrorName } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { activityOf } from '../activities';
import type { Run } from '../dynamicActivities';
import type { Deed } from '../tasks';

/** What the player is told who asks for something that is not there, not due yet, or gone. */
export interface Refusals {
  readonly unknown: ErrorName;
  readonly early: ErrorName;
  readonly gone: ErrorName;
}

type Name = 'fortune' | 'reincarnationHall' | 'gremlinExperience' | 'animalFairyland' | 'theurgyAbhiseca';

/** Most classes name their errors alike. */
export const taskRefusals = (name: Name | 'openCelebration' | 'animalFairyland_explore') =>
  ({ unknown: `${name}_task_not_exist`, early: `${name}_task_not_done`, gone: `${name}_task_bonuses_took` }) as const;
const giftRefusals = (name: Name) =>
  ({ unknown: `${name}_gift_not_exist`, early: `${name}_gift_need_pay`, gone: `${name}_gift_not_enough` }) as const;

/** What a type of task asks for. */
export interface Ask {
  readonly deed: Deed;
  /** How far the player has come; without it the deeds count from the activity's start. The numbers are those of the task's `params`. */
  readonly reads?: (player: Player, numbers: readonly number[]) => number;
}

/** What has no number among the deeds of main tasks, by the names that the client gives to types of tasks. */
const deeds: Readonly<Record<string, Ask>> = {
  upgrade: { deed: MainTaskType.level, reads: ({ info }) => info.base.level },
  treeUpgrade: { deed: MainTaskType.evolution, reads: ({ info }) => info.base.evolutionLevel },
  equip: {
    deed: MainTaskType.equip,
    reads: ({ info }, [, least = 0]) => info.battleEquips.filter(({ quality }) => quality >= least).length,
  },
  passTower: {
    deed: MainTaskType.passTower,
    reads: player => activityOf(player, ACTIVITY_ID.MONSTOR_TOWER)?.activityTower?.highTier ?? 0,
  },
  costAnimalStone: { deed: 'petStone' },
  theurgyUpgrade: { deed: 'artLevel' },
  theurgyUP: { deed: 'artPhase' },
  theurgyPump: { deed: 'artDraw' },
  theurgySealHC: { deed: 'sealMerge' },
  dhamaUpgrade: { deed: 'treasureLevel' },
  dhamaPump: { deed: 'treasureDraw' },
  attackQunying: { deed: 'ladderFight' },
};
const mainDeeds: Readonly<Record<string, number>> = MainTaskType;

/** What the types of tasks of a class ask for. Those that nobody can do ask for nothing. */
export const asksOf = (types: Readonly<Record<string, number>>): Readonly<Record<number, Ask>> =>
  Object.fromEntries(
    Object.entries(types).flatMap(([name, type]) => {
      const main = mainDeeds[name];
      const ask = deeds[name] ?? (main === undefined ? undefined : { deed: main });
      return ask ? [[type, ask]] : [];
    }),
  );

export interface TaskList {
  readonly rows: readonly ActivityTask[];
  readonly states: TaskState[];
  /** By the type of the task. */
  readonly asks: Readonly<Record<number, Ask>>;
  /** The value type that `score` of a row is paid in. */
  readonly currency?: string;
  /** Stays as it is when a day begins, though other tasks begin anew. */
  readonly isLasting?: boolean;
  readonly refusals: Refusals;
}

export interface GiftList {
  readonly rows: readonly ActivityGift[];
  readonly records: GiftTook[];
  /** What the records name their gifts by. */
  readonly key: 'id' | 'payId';
  readonly currency?: string;
  /** `early` answers whoever takes a gift that has to be paid for. */
  readonly refusals: Refusals;
  /** What a delivery is marked with: `bonusesEventSourceType`. */
  readonly source: number;
}

export interface Milestone {
  /** What has to be reached. */
  readonly at: number;
  readonly bonuses: string;
  /** The milestone that has to be taken first. */
  readonly lock?: number;
}

interface MilestoneList {
  readonly rows: readonly Milestone[];
  readonly records: MilestoneTook[];
  /** What the records name their milestones by. */
  readonly key: 'count' | 'score' | 'money';
  /** How far the player has come. */
  readonly reached: number;
  readonly refusals: Refusals;
}

/** Some festivals list all milestones from the start, others only what was taken. */
export const isTaken = ({ records, key }: MilestoneList, at: number): boolean => {
  const record = records.find(one => one[key] === at);
  return record !== undefined && record.isTook !== false;
};

/** Everything that can be taken in a festival, whatever it is called there. The lists of the player's record are the record's own. */
export interface Lists {
  readonly tasks: readonly TaskList[];
  readonly gifts: GiftList;
  readonly milestones?: MilestoneList;
}

/** What an activity gives a player when it begins, and does later on. */
export interface Season {
  /** As the server's calendar names it: its class, or its id in the Activities table. */
  readonly activity: number;
  begin(server: Server, run: Run, player: Player): ActivityData;
  /** A new day has begun: brings back what belongs to a day. Tasks and gifts of festivals come back by themselves. */
  renew?(data: ActivityData, server: Server, player: Player): void;
  /** Brings into the present what runs by the clock in it, before a new day renews anything. */
  watch?(server: Server, player: Player): void;
  /** Counts what was paid while it runs: prices in fen, and vouchers that were spent. */
  spend?(data: ActivityData, fen: number, vouchers: number): void;
  /** It is over: rankings pay their prizes. The record goes afterwards. */
  end?(server: Server, run: Run, player: Player): void;
}

/** Most classes have one list of tasks and one of gifts, which pay in the same coin if they have one. */
export const usualLists = (
  name: Name,
  { taskGroup, giftsGroup }: { readonly taskGroup: TaskList['rows']; readonly giftsGroup: GiftList['rows'] },
  { tasksStates, giftsRecords }: { readonly tasksStates: TaskState[]; readonly giftsRecords: GiftTook[] },
  { asks, source, ...coin }: Pick<TaskList, 'asks' | 'currency'> & Pick<GiftList, 'source'>,
): Pick<Lists, 'tasks' | 'gifts'> => ({
  tasks: [{ rows: taskGroup, states: tasksStates, asks, refusals: taskRefusals(name), ...coin }],
  gifts: { rows: giftsGroup, records: giftsRecords, key: 'id', source, refusals: giftRefusals(name), ...coin },
});

interface About {
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly detail: string;
  /** "1" when its tasks begin anew each day. */
  readonly daily: string;
}

/** An activity of the server's own making. Each class has a screen; tasks, gifts and milestones are taken alike in all of them. */
export interface Festival extends Season {
  about(tables: Tables): About;
  /** The JSON in the `data` of its definition. */
  offer(tables: Tables, run: Run): object;
  /** Undefined when the record belongs to another festival. */
  lists(tables: Tables, run: Run, data: ActivityData): Lists | undefined;
  /** Adds to an amount that it keeps itself: its score, its tickets. True when it was one of those. */
  earn?(data: ActivityData, currency: string, amount: number): boolean;
  /** Counts what its milestones ask for. True when something changed. */
  note?(data: ActivityData, deed: Deed, times: number): boolean;
  /** Something was taken: what follows from it. */
  settle?(tables: Tables, run: Run, data: ActivityData): void;
}

export const festivalOf = ({ features }: Server, activity: number): Festival | undefined =>
  features.festivals.find(own => own.activity === activity);
export const seasonOf = (server: Server, activity: number): Season | undefined =>
  festivalOf(server, activity) ?? server.features.seasons.find(own => own.activity === activity);

type Counted<R, K extends keyof R> = Omit<R, K> & { readonly [Column in K]: number };

/** Rows as definitions carry them: with numbers in these columns. */
export const counted = <R extends object, K extends keyof R & string>(rows: readonly R[], ...columns: readonly K[]): Counted<R, K>[] =>
  rows.map(row => ({ ...row, ...(Object.fromEntries(columns.map(column => [column, Number(row[column])])) as Record<K, number>) }));
