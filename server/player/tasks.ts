import type { Task } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { bonusType } from '../../src/vocabulary/constants/items';
import { ACTIVITY_ID } from '../../src/vocabulary/constants/systems';
import { MainTaskType, taskState, taskType } from '../../src/vocabulary/constants/tasks';
import type { Server } from '../core/server';
import type { Tables } from '../core/tables';
import type { Player } from '../core/world';
import { activityOf } from './activities';
import { noteForFestivals } from './festivals/progress';
import { fedSoFar } from './mounts';
import type { Gain } from './rewards';
import { offerGuide, unlockSystems } from './systems';
import { notePlaysOf } from './treasures/plays';

type Row = Sections['Task.item'];

/** What only activities ask for: of pets and arts, of treasures, at the ladder, and where buddies are sent out. */
type ArtDeed = 'artLevel' | 'artPhase' | 'artDraw' | 'sealMerge';
type OtherDeed = 'petStone' | 'treasureLevel' | 'treasureDraw' | 'ladderFight' | 'buddyScore' | 'buddyTeam' | 'buddyQuick';
/** What a task asks for: a `MainTaskType`, somebody who came by the player's link, or a deed for activities. */
export type Deed = number | 'invitation' | ArtDeed | OtherDeed;
/** Where friends are invited, it takes more than to share the game. */
const deedOf = ({ type, conditionType }: Row): Deed => (type === taskType.invite ? 'invitation' : Number(conditionType));

/** What tasks ask of the player's record itself; every other kind counts deeds from the moment the task opens. */
const measures: ReadonlyMap<Deed, (player: Player, tables: Tables) => number> = new Map([
  [MainTaskType.adventureMax, ({ info }) => info.base.curStageLevel],
  [MainTaskType.level, ({ info }) => info.base.level],
  [MainTaskType.evolution, ({ info }) => info.base.evolutionLevel],
  [MainTaskType.stage, ({ info }) => info.base.phase],
  [MainTaskType.equip, ({ info }) => info.battleEquips.length],
  [MainTaskType.summonPet, ({ info }) => (info.base.summonPet ? 1 : 0)],
  [MainTaskType.vehicleUpgrade, ({ info }, tables) => fedSoFar(tables, info.mount)],
  [MainTaskType.havenNums, player => activityOf(player, ACTIVITY_ID.HAVEN)?.activityHaven?.totalMouse ?? 0],
  [MainTaskType.joinClan, ({ info }) => (info.clan.clanInfo ? 1 : 0)],
  [MainTaskType.gremlinActivite, ({ info }) => info.elitemonsterInfo.elitemonster.length],
  [MainTaskType.gremlinUpgrade, ({ info }) => info.elitemonsterInfo.elitemonster.reduce((sum, { level }) => sum + level - 1, 0)],
  [MainTaskType.passTower, player => activityOf(player, ACTIVITY_ID.MONSTOR_TOWER)?.activityTower?.highTier ?? 0],
]);

/**
 * The deeds that screens of the game lead to. A task that asks for any other counts as done, so that it holds nobody up;
 * a feature adds its deeds here together with its screens.
 */
const reachable: ReadonlySet<Deed> = new Set<Deed>([
  'invitation',
  MainTaskType.cutTree,
  MainTaskType.breakdown,
  MainTaskType.adventureMax,
  MainTaskType.adventure,
  MainTaskType.level,
  MainTaskType.evolution,
  MainTaskType.stage,
  MainTaskType.equip,
  MainTaskType.gremlinCall,
  MainTaskType.gremlinActivite,
  MainTaskType.gremlinUpgrade,
  MainTaskType.share,
  MainTaskType.breakdownByMoney,
  MainTaskType.animalCall,
  MainTaskType.summonPet,
  MainTaskType.animalUpgrade,
  MainTaskType.vehicleUpgrade,
  MainTaskType.mountainTrigger,
  MainTaskType.joinClan,
  MainTaskType.clanDamage,
  MainTaskType.surfAds,
  MainTaskType.landGatherSelf,
  MainTaskType.landGatherOthers,
  MainTaskType.havenNums,
  MainTaskType.companionExplore,
  MainTaskType.companionGift,
  MainTaskType.fight,
  MainTaskType.challengeMonster,
  MainTaskType.passTower,
  MainTaskType.strangeAnimalInvade,
]);

const targetOf = ({ conditionParam }: Row): number => Number(conditionParam.split(',')[0]);

const startTask = ({ tables }: Server, player: Player, row: Row): Task => {
  const deed = deedOf(row);
  const count = reachable.has(deed) ? (measures.get(deed)?.(player, tables) ?? 0) : targetOf(row);
  return { id: Number(row.id), state: count >= targetOf(row) ? taskState.claimable : taskState.running, count };
};

const tell = (server: Server, { info }: Player, type: string, task: Task): void => {
  const { finishCount } = info;
  server.tell(info.base.guid, 'taskChanged', { type: Number(type), task: { ...task }, finishCount });
};

/** A kind of task that has one current task in the record itself, not a list. */
interface Current {
  read(player: Player): Task;
  write(player: Player, task: Task): void;
}
const currents: Readonly<Record<string, Current>> = {
  [taskType.main]: {
    read: ({ info }) => ({ id: info.mainTaskId, state: info.mainState, count: info.mainCount }),
    write: ({ info }, { id, state, count }) => Object.assign(info, { mainTaskId: id, mainState: state, mainCount: count }),
  },
  [taskType.rebate]: {
    read: ({ info }) => ({ id: info.rebateTaskId, state: info.rebateState, count: info.rebateCount }),
    write: ({ info }, { id, state, count }) => Object.assign(info, { rebateTaskId: id, rebateState: state, rebateCount: count }),
  },
};

const listsOf = ({ info }: Player): readonly (readonly [type: string, tasks: Task[]])[] => [
  [taskType.break, info.breakTask],
  [taskType.xianyuan, info.xianyuanTask],
  [taskType.clan, info.factionTask],
  [taskType.invite, info.inviteTask],
];

/** Every task of the player, each as it stands. */
const allTasks = (player: Player): { readonly type: string; readonly task: Task; save(): void }[] => [
  ...Object.entries(currents).map(([type, { read, write }]) => {
    const task = read(player);
    return { type, task, save: () => write(player, task) };
  }),
  ...listsOf(player).flatMap(([type, tasks]) => tasks.map(task => ({ type, task, save() {} }))),
];

/**
 * Tells all tasks that something was done `times` times; or, without `times`, that the player's record
 * has changed in a way that a task may ask for.
 */
export const noteDeed = (server: Server, player: Player, deed: Deed, times = 0): void => {
  const measured = measures.get(deed)?.(player, server.tables);
  for (const { type, task, save } of allTasks(player)) {
    const row = server.tables.find('Task.item', 'id', task.id);
    const count = measured ?? task.count + times;
    if (!row || task.state !== taskState.running || deedOf(row) !== deed || count === task.count) continue;
    task.count = count;
    if (count >= targetOf(row)) task.state = taskState.claimable;
    save();
    tell(server, player, type, task);
  }
  notePlaysOf(server, player, deed, times);
  noteForFestivals(server, player, deed, times);
};

/** Begins the next task of a kind that has one at a time; after the last, that one stays as claimed. */
const openNext = (server: Server, player: Player, type: string): void => {
  const current = currents[type];
  const last = current?.read(player).id ?? 0;
  const next = server.tables.findAll('Task.item', 'type', type).find(({ id }) => Number(id) > last);
  if (!next) return;
  current?.write(player, startTask(server, player, next));
  offerGuide(server, player, Number(next.guideId));
};

export const openFirstTasks = (server: Server, player: Player): void => {
  for (const type of Object.keys(currents)) openNext(server, player, type);
  openBreakTasks(server, player);
  player.info.inviteTask = startAll(server, player, taskType.invite);
};

const startAll = (server: Server, player: Player, type: string): Task[] =>
  server.tables.findAll('Task.item', 'type', type).map(row => startTask(server, player, row));

/** All tasks of a kind begin anew, as the client does by itself when it hears this push. What counts already is told after it. */
const startAgain = (server: Server, player: Player, type: string, push: 'factionTaskResetChanged' | 'xyTaskResetChanged'): Task[] => {
  const tasks = startAll(server, player, type);
  server.tell(player.info.base.guid, push, {});
  for (const task of tasks) if (task.count) tell(server, player, type, task);
  return tasks;
};

/** All tasks of the clans, anew each day; also for whoever has no clan yet, since none can be added while he plays. */
export const beginClanTasks = (server: Server, player: Player): void => {
  player.info.factionTask = startAgain(server, player, taskType.clan, 'factionTaskResetChanged');
};

/** A round of the score pass brings its tasks; each day they begin anew. */
export const beginPassTasks = (server: Server, player: Player): void => {
  const { info } = player;
  info.xianyuanTask = startAll(server, player, taskType.xianyuan);
  server.tell(info.base.guid, 'xyTaskCreated', { tasks: info.xianyuanTask });
};
export const renewPassTasks = (server: Server, player: Player): void => {
  player.info.xianyuanTask = startAgain(server, player, taskType.xianyuan, 'xyTaskResetChanged');
};
export const endPassTasks = (server: Server, { info }: Player): void => {
  info.xianyuanTask = [];
  server.tell(info.base.guid, 'xyTaskDisappeared', {});
};

/** What the next phase asks for. */
export const openBreakTasks = (server: Server, player: Player): void => {
  const { info } = player;
  const rows = server.tables.findAll('Task.item', 'type', taskType.break).filter(({ subType }) => Number(subType) === info.base.phase);
  info.breakTask = rows.map(row => startTask(server, player, row));
  server.tell(info.base.guid, 'newBreakTaskChanged', { tasks: info.breakTask });
};

/** What a task pays in amounts, beside its reward. */
export const amountsOf = ({ clanContribution, activeScore, clanExp, score }: Row): Gain[] =>
  [
    { type: bonusType.clanPoint, protoId: 0, count: Number(clanContribution) },
    { type: bonusType.activeScore, protoId: 0, count: Number(activeScore) },
    { type: bonusType.clanExp, protoId: 0, count: Number(clanExp) },
    { type: bonusType.xianyuanScore, protoId: 0, count: Number(score) },
  ].filter(({ count }) => count);

/** Their time is over: claims all tasks of a kind that are done, without a word, and answers what they pay. */
export const claimDone = ({ tables }: Server, player: Player, type: string): Row[] =>
  allTasks(player).flatMap(({ type: own, task }) => {
    const row = own === type && task.state === taskState.claimable && tables.find('Task.item', 'id', task.id);
    if (!row) return [];
    task.state = taskState.claimed;
    return [row];
  });

/** Marks a task as claimed; undefined while it is not done, or when its reward was taken. */
export const claimTask = (server: Server, player: Player, id: number): Row | undefined => {
  const found = allTasks(player).find(({ task }) => task.id === id);
  const row = server.tables.find('Task.item', 'id', id);
  if (!found || !row || found.task.state !== taskState.claimable) return undefined;
  found.task.state = taskState.claimed;
  found.save();
  if (found.type === taskType.main) player.info.finishCount++;
  openNext(server, player, found.type);
  tell(server, player, found.type, currents[found.type]?.read(player) ?? found.task);
  unlockSystems(server, player);
  return row;
};

/** Goes on to a later main task, as if everything before it were done. */
export const skipToTask = (server: Server, player: Player, id: number): boolean => {
  const { info } = player;
  const skipped = server.tables
    .findAll('Task.item', 'type', taskType.main)
    .filter(row => Number(row.id) >= info.mainTaskId && Number(row.id) < id);
  if (!skipped.length) return false;
  info.finishCount += skipped.length;
  info.mainTaskId = id - 1;
  openNext(server, player, taskType.main);
  tell(server, player, taskType.main, { id: info.mainTaskId, state: info.mainState, count: info.mainCount });
  unlockSystems(server, player);
  return true;
};
