/*
 * Lets a player fight stages in order, pays him for finished chapters and leads him into the next
 * phase. Fights and claims share two marks: `curStageLevel` is the highest stage beaten,
 * `curChapterReward` the stage up to which chapters are paid. A first victory moves the one, a
 * claim draws the other level with it, and the chapter ends between them are what is still owed.
 * The tool for tests goes through the same fight, but without the checks of order.
 */
import type { BattleResult, BonusesResult } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType, taskState } from '../../../src/vocabulary/constants/tasks';
import { fight } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { give } from '../../player/bag';
import { fighterIn } from '../../player/fighter';
import { capOf, expOf, gainExp } from '../../player/level';
import { ownSuits } from '../../player/looks';
import { giveRewards } from '../../player/rewards';
import { roadOf } from '../../player/road';
import { needSystem } from '../../player/systems';
import { noteDeed, openBreakTasks } from '../../player/tasks';

type Stage = Sections['Stage.items'];

interface Outcome {
  /** The last stage beaten, after the fight. */
  readonly stageId: number;
  readonly battleResult: BattleResult;
  readonly bonusesResult: BonusesResult;
}

/** Fights for a stage. Only the first victory pays, also on the last one, which can be fought again. */
const fightStage = (server: Server, player: Player, { id, monster_id, reward }: Stage): Outcome => {
  const { base } = player.info;
  const { tables, chance } = server;
  const opponent = monsterFighter(tables, monster_id) ?? refuse('stage_not_exist');
  const battleResult = fight(tables, chance, fighterIn(tables, player, 'adventure'), opponent);
  // With stage 12 as the highest beaten, winning 13 is a first victory; winning 12 again is not
  // and changes no mark.
  const isFirst = battleResult.isWin && Number(id) > base.curStageLevel;
  if (isFirst) {
    base.curStageLevel = Number(id);
    roadOf(player).wonAt = server.now();
  }
  // A defeat or a repeated victory still answers with a result, only an empty one.
  const bonusesResult = isFirst ? giveRewards(server, player, reward) : { inserts: [] };
  // Lost fights count as deeds too. Both are noted after the mark has moved.
  noteDeed(server, player, MainTaskType.adventure, 1);
  noteDeed(server, player, MainTaskType.adventureMax);
  return { stageId: base.curStageLevel, battleResult, bonusesResult };
};

/**
 * The ends of chapters between the two marks. With 10 paid and 30 beaten, these are the rows from
 * 11 to 30 that have a reward; a text of one character or less counts as none.
 */
const chapterEnds = ({ tables }: Server, { info }: Player): Stage[] =>
  tables
    .rows('Stage.items')
    .filter(
      ({ id, chapter_reward }) =>
        chapter_reward.length > 1 && Number(id) > info.base.curChapterReward && Number(id) <= info.base.curStageLevel,
    );

/** Every chapter that was finished since the last claim. The equipment of a chapter lies among the catches. */
const claimChapters = (server: Server, player: Player): BonusesResult[] => {
  const { base } = player.info;
  const chapters = chapterEnds(server, player);
  // The list has to be made before this line: once the marks are level, the filter finds nothing.
  // For the same reason a second claim pays nothing.
  base.curChapterReward = base.curStageLevel;
  return chapters.map(({ chapter_reward, equipId }) => {
    if (equipId.length > 1) give(server, player, Number(equipId), 1);
    return giveRewards(server, player, chapter_reward);
  });
};

export const stages = handlers({
  challengestage({ server, player, tables }, { stageId }) {
    needSystem(player, SYSYTEM_ID.adventure);
    const stage = tables.find('Stage.items', 'id', stageId) ?? refuse('stage_not_exist');
    const { curStageLevel } = player.info.base;
    const next = tables.find('Stage.items', 'id', curStageLevel + 1);
    if (stageId > curStageLevel + 1) refuse('stage_not_reach_level');
    // With 12 beaten, 13 is open, 14 is too far, and 12 is closed as long as there is a stage 13.
    if (stageId <= curStageLevel && next) refuse('stage_level_cleared');
    const outcome = fightStage(server, player, stage);
    // A defeat is no refusal: the player still gets the outcome, so that the fight can be shown.
    if (!outcome.battleResult.isWin) server.noteNeed(player, 'strength');
    return outcome;
  },

  claimchapterreward({ server, player }) {
    return { bonusesResultArr: claimChapters(server, player) };
  },

  /** Leads from the level cap into the next phase. */
  breakthrough({ server, player, tables }) {
    const { info } = player;
    const { base } = info;
    // All three checks come before the first change, so a refusal leaves the player as he was. He
    // needs a further phase, the highest level of this one with its exp full, and every task for
    // the breakthrough claimed.
    if (!tables.find('PlayerGrow.phase', 'id', base.phase + 1)) refuse('player_grow_phase_upper');
    if (base.level < capOf(tables, base.phase) || base.exp < expOf(tables, base.level)) refuse('level_not_enough');
    if (info.breakTask.some(({ state }) => state !== taskState.claimed)) refuse('player_grow_breakthrough_task_not_finish');
    base.phase++;
    openBreakTasks(server, player);
    ownSuits(server, player);
    noteDeed(server, player, MainTaskType.stage);
    // This adds no exp of its own. It comes after the new phase is set, and the answer reads level
    // and exp only afterwards.
    gainExp(server, player, 0);
    return { phase: base.phase, level: base.level, exp: base.exp };
  },
});

export const stageTools = handlers({
  /** A tool for tests. The reward of a chapter waits to be claimed, as ever. */
  testchallengestage({ server, player, tables }, { stageId }) {
    // Any stage in the table will do. A victory at 40 with 3 beaten moves the mark to 40, and the
    // chapter ends from 4 to 40 are then owed.
    const stage = tables.find('Stage.items', 'id', stageId) ?? refuse('stage_not_exist');
    return { ...fightStage(server, player, stage), chapterBonusesResult: { inserts: [] } };
  },
});
