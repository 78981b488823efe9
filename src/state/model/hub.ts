/*
 * Applies what the server says about gear, refinement, evolution, veins and stages to `fullInfo`,
 * then tells the hub view, the red dots and the fund displays where they depend on it. Messages
 * with the same effect share one method, such as the two that add a caught piece through
 * `addForgeEquip`. Lists the server may leave out are stored as empty ones, so readers can loop
 * over them without a check.
 */
import type { Equip } from '#generated/messages';
import { tumoMd } from '../../foundation/platform/extras';
import { update } from '../../foundation/views';
import { withPhaseGains } from '../../tables/refining';
import { payOtherType } from '../../vocabulary/constants/payments';
import { GAME_POINT } from '../../vocabulary/enums';
import { tables } from '../tables';
import { refreshDots, refreshFund, tellHub } from './effects';
import type { Group, Reply } from './group';

/** Stages whose first clearing is tracked, as chapter-stage. */
const milestones: ReadonlyMap<string, GAME_POINT> = new Map([
  ['1-1', GAME_POINT.PASS_STAGE1_1],
  ['1-5', GAME_POINT.PASS_STAGE1_5],
  ['1-10', GAME_POINT.PASS_STAGE1_10],
  ['2-1', GAME_POINT.PASS_STAGE2_1],
  ['2-5', GAME_POINT.PASS_STAGE2_5],
  ['2-10', GAME_POINT.PASS_STAGE2_10],
]);

export const hub = {
  /** A copy of the worn piece of that slot, empty when nothing is worn there. */
  newEquipShowInst(slot: number | string): Partial<Equip> {
    const worn = this.fullInfo.battleEquips.find(equip => equip.slot === Number(slot));
    if (!worn) return {};
    const { eid, cid, slot: place, quality, level, attrs } = worn;
    // Only the outer object is new: `attrs` is still the list of the worn piece, so changing its
    // entries changes that piece too.
    return { eid, cid, slot: place, quality, level, attrs };
  },
  /** Replaces what was caught and is not decided on yet. */
  setForgeEquips(forgeEquips: Equip[] | undefined): void {
    // A reply without the list means nothing is pending, so the old pieces are dropped and not
    // kept.
    this.fullInfo.forgeEquips = forgeEquips ?? [];
  },
  addForgeEquip(equip: Equip): void {
    const { forgeEquips } = this.fullInfo;
    forgeEquips.push(equip);
    // Listeners get the very array the model holds, with the new piece last, not a copy.
    tellHub({ UpDateEquips: true, data: forgeEquips, isForgeEquipAdd: true });
  },

  on_forge({ forgeEquips }) {
    this.setForgeEquips(forgeEquips);
    tellHub({ updateInfo: true });
  },
  on_onReplaceEquip({ equip }) {
    this.addForgeEquip(equip);
  },
  env_onForgeEquipAdd({ forgeEquip }) {
    this.addForgeEquip(forgeEquip);
  },
  on_attachEquip({ battleEquips, forgeEquips }) {
    const { fullInfo } = this;
    fullInfo.battleEquips = battleEquips ?? [];
    const phase = tables.getEquipRefinePhase(fullInfo.equipRefineInfo.phase);
    // The worn pieces must be stored before this line, because the gains are worked out from the
    // new set. The phase is the one already held, as this reply brings none; without a table row
    // the percentage is undefined.
    fullInfo.equipRefines = withPhaseGains(fullInfo.equipRefines, fullInfo.battleEquips, phase?.percent);
    this.setForgeEquips(forgeEquips);
    tellHub({ updateInfo: true });
    refreshDots('LyBreakStage');
  },
  on_breakdown({ forgeEquips }) {
    this.setForgeEquips(forgeEquips);
    tellHub({ updateInfo: true });
    refreshDots('LyBreakStage');
  },

  on_equipRefineLevelUp({ equipRefineInfo, equipRefines }) {
    // Both parts are exchanged whole, not merged with what was held.
    Object.assign(this.fullInfo, { equipRefineInfo, equipRefines: equipRefines ?? [] });
    refreshDots('LyEquipRefine');
  },
  on_equipRefinePhaseUp(reply) {
    this.on_equipRefineLevelUp(reply);
  },
  on_equipRefineActivateAdd({ equipRefineAddId }) {
    this.fullInfo.equipRefineInfo.addId = equipRefineAddId;
    refreshDots('LyEquipRefine');
  },

  on_evolve({ evolveFinishTime }) {
    this.fullInfo.base.evolveFinishTime = evolveFinishTime;
    refreshDots('LyEvolution');
  },
  on_speedUpEvolve({ evolveFinishTime }) {
    this.fullInfo.base.evolveFinishTime = evolveFinishTime;
    refreshDots('LyEvolution');
  },
  on_speedUpEvolveForAd({ evolveFinishTime }) {
    this.fullInfo.base.evolveFinishTime = evolveFinishTime;
    refreshDots('LyEvolution');
  },
  env_onEvolveTimeChange({ evolveFinishTime }) {
    this.fullInfo.base.evolveFinishTime = evolveFinishTime;
    refreshDots('LyEvolutionLevelUp');
  },
  env_onEvolveFinish({ evolutionLevel, evolveFinishTime }) {
    const { base } = this.fullInfo;
    // A level that is missing or 0 leaves the held one alone and skips the fund refresh, but the
    // finish time is written in either case.
    if (evolutionLevel) {
      base.evolutionLevel = evolutionLevel;
      refreshFund(payOtherType.fundxianshu);
    }
    base.evolveFinishTime = evolveFinishTime;
    update('LyEvolution', { up: true });
    tellHub({ updatePlayerShow: true });
    refreshDots('LyEvolution');
  },
  // An arrow function has no `this` of its own; that is fine here because no model state is
  // touched.
  on_clanEvolveSpeedUp: () => refreshDots('LyClanTaskEvolve'),
  env_onClanEvolveHelpReceive: () => refreshDots('LyClanTaskEvolve'),

  on_veinExcite({ pendingGems }) {
    this.fullInfo.veinInfo.pendingGems = pendingGems ?? [];
    refreshDots('LyVeinStimule');
  },
  on_veinLearn({ learnLevel }) {
    this.fullInfo.veinInfo.learnLevel = learnLevel;
    refreshDots('LyVeinSatori');
  },
  on_attachGems({ battleGems, pendingGems, veinLevel, veinExp, attrs }) {
    const { veinInfo } = this.fullInfo;
    veinInfo.battleGems = battleGems ?? [];
    veinInfo.pendingGems = pendingGems ?? [];
    // Level and experience are written only when they are not 0 or missing: with level 4 held, a
    // reply with 0 keeps 4. The lists behave the other way, and a missing one empties what was
    // held.
    if (veinLevel) veinInfo.veinLevel = veinLevel;
    if (veinExp) veinInfo.veinExp = veinExp;
    veinInfo.attrs = attrs ?? [];
    tellHub({ upActivationNotify: true });
  },
  on_discardGems({ pendingGems, veinExp, veinLevel }) {
    const { veinInfo } = this.fullInfo;
    veinInfo.pendingGems = pendingGems ?? [];
    // Here the experience is taken as sent, so 0 does reset it, unlike in `on_attachGems`.
    veinInfo.veinExp = veinExp;
    if (veinLevel) veinInfo.veinLevel = veinLevel;
  },
  on_addVeinLevel({ veinLevel }) {
    this.fullInfo.veinInfo.veinLevel = veinLevel;
  },

  // Only `stageId` is asked for, which lets `on_testchallengestage` pass its own reply.
  on_challengestage({ stageId }: Pick<Reply<'challengestage'>, 'stageId'>) {
    const { base } = this.fullInfo;
    // This must be compared before the next line overwrites the old stage. Any different id counts
    // as new, and the same id again reports no milestone.
    const isNew = base.curStageLevel !== stageId;
    base.curStageLevel = stageId;
    refreshDots('LyStageReward', 'LyStageBattle');
    refreshFund(payOtherType.fundstage);
    const stage = isNew ? tables.getStageItem(stageId) : undefined;
    // A row with chapter 1 and stage 5 makes the key '1-5' and finds its point; chapter 3 has no
    // entry, so nothing is reported.
    const point = stage && milestones.get(`${stage.chapter_id}-${stage.stage_id}`);
    if (point) tumoMd(point);
  },
  on_testchallengestage(reply) {
    this.on_challengestage(reply);
  },
  on_claimchapterreward() {
    const { base } = this.fullInfo;
    // The claim covers everything up to the stage reached now, so the reply's content is not
    // needed.
    base.curChapterReward = base.curStageLevel;
    refreshDots('LyStageReward');
  },
  on_breakthrough({ phase, level, exp }) {
    // Written before the calls below, so whoever they wake reads the new level.
    Object.assign(this.fullInfo.base, { phase, level, exp });
    tellHub({ isPlayerAttrChanged: true });
    tellHub({ UpDataSkin: true });
    refreshFund(payOtherType.fundxiuwei);
    this.submitSdkInfo('LEVEL_UP');
    refreshDots('LyBreakStage');
  },
  on_directLevel({ level, phase }) {
    // Experience is not part of this reply, so `base.exp` keeps its value.
    Object.assign(this.fullInfo.base, { level, phase });
    refreshFund(payOtherType.fundxiuwei);
    this.submitSdkInfo('LEVEL_UP');
  },
} satisfies Group;
