/*
 * Shows the step from the player's phase to the next: level caps, attributes before and after,
 * experience and the tasks to be done. A single method fills the whole view from the current game
 * data; it runs on creation, on redraw and on two server pushes, so no copy of the data is kept
 * between runs. Claiming a reward redraws the tasks alone. The main button checks the conditions
 * again at the moment of the tap before it hands both sides of the step to the next view.
 */
import type { Task } from '#generated/messages';
import type { PlayerGrowPhase } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { stack } from '../../shared/ui/places';
import { progressOf } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { StageTaskType, taskState } from '../../vocabulary/constants/tasks';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { baseAttrsAt, breakTasks, expOf, isReady, levelAfter, phasesOf } from './breakthrough';
import type ui from './LyBreakStage.ui';

/**
 * Derived from the first task group; the groups share one layout, so the type fits them all.
 */
type TaskGroup = GComponent<PartsOf<typeof ui>['group_breakStage']['parts']['group_task1']['parts']>;

/** One side of the step that a breakthrough is. */
export interface StageData {
  /**
   * For the first side this is the phase the player is in, for the second the one that follows.
   */
  readonly data: PlayerGrowPhase;
  /** Health, attack, defense and agility, as texts. */
  readonly attrs: readonly string[];
}

const texts = StrVal.LYBREAKSTAGE;
/** How a task shows its state: the word, its colour, the picture of the chest. */
const looks: Readonly<Record<number, readonly [word: string, color: number, chest: string]>> = {
  1: [texts.STR9, 0x477557, 'frame_task reward1'],
  2: [texts.STR10, 0xb35d00, 'frame_task reward2'],
  3: [texts.STR11, 0x829193, 'frame_task reward3'],
};
/** Where the tutorial leads for a task that is still open. */
const guides: ReadonlyMap<number, string> = new Map([
  [StageTaskType.cutTree, GUIDE_TYPE.KANSHU],
  [StageTaskType.level, GUIDE_TYPE.KANSHU],
  [StageTaskType.adventureMax, GUIDE_TYPE.CHALLENGE_STAGE],
  [StageTaskType.evolution, GUIDE_TYPE.EVOLUTION],
]);

/** What stands between the player and the next phase, which raises the level cap. */
export class LyBreakStage extends ViewLayer<typeof ui> {
  /**
   * The same test guards the button in #tryBreak, so the mark and the button agree.
   */
  static isViewRedPointBreak(): boolean {
    return isReady();
  }
  static isViewRedPointTake(): boolean {
    return breakTasks().some(({ state }) => state === taskState.claimable);
  }

  onViewCreate(): void {
    const { group_breakStage } = this.parts;
    const { btn_up } = group_breakStage.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_breakStage);
    PointRedData.getInstance().registerPoint(btn_up, PointRedType.LyBreakStageBreak);
    for (const push of ['playerAttrChanged', 'taskChanged'] as const) this.registerRequest(() => this.initialize(), push);
    this.initialize();
  }

  override redraw(): void {
    this.initialize();
  }

  initialize(): void {
    const { phase, level, exp } = GameServerData.getInstance().getPlayerFullInfo().base;
    const phases = phasesOf(phase);
    // Without a set of phases nothing is redrawn, and the view keeps what it showed before.
    if (!phases) return;
    const [now, next, after] = phases;
    const { label_level1, label_level2, label_stage1, img_stage, img_stage1, btn_up } = this.parts.group_breakStage.parts;
    label_level1.text = stringFormat(texts.STR1, [next.level]);
    label_level2.text = stringFormat(texts.STR1, [after.level]);
    label_stage1.text = now.name;
    // The name of the next phase in brush strokes, its two halves apart.
    img_stage.url = `ui://CCommon/s_phase${Math.ceil(Number(next.id) / 3)}`;
    // Three ids in a row share the first half: 7, 8 and 9 give s_phase3. The remainder picks the
    // second half, here 1, 2 and 0.
    img_stage1.url = `ui://CCommon/phase_stage_${Number(next.id) % 3}`;

    const before = baseAttrsAt(level);
    // The level to compare with comes from the caps of the next two phases and the experience in
    // hand, so the gain isn't simply that of one level.
    const then = baseAttrsAt(levelAfter(Number(next.level), Number(after.level), exp, expOf));
    this.#showAttrs(before, then);
    this.#showExp(level, exp);
    const stageData1 = { data: now, attrs: before.map(nToFStr) };
    const stageData2 = { data: next, attrs: then.map(nToFStr) };
    // The handler holds the figures of this pass, which is why it is set again on each run.
    btn_up.setClick(() => this.#tryBreak(stageData1, stageData2));
    this.#showTasks();
  }

  #showAttrs(before: readonly number[], then: readonly number[]): void {
    const { label_hp1, label_attack1, label_defense1, label_spd1, ...more } = this.parts.group_breakStage.parts;
    const { label_hp2, label_attack2, label_defense2, label_spd2 } = more;
    for (const [index, label] of [label_hp1, label_attack1, label_defense1, label_spd1].entries()) label.text = nToFStr(before[index] ?? 0);
    // The second label carries the difference, not the new total: 486 before and 498 after give a
    // gain of 12. A value that is absent counts as 0.
    for (const [index, label] of [label_hp2, label_attack2, label_defense2, label_spd2].entries())
      label.text = stringFormat(texts.STR2, [nToFStr((then[index] ?? 0) - (before[index] ?? 0))]);
  }

  /** A level that asks for nothing is full. */
  #showExp(level: number, exp: number): void {
    const { bar_exp } = this.parts.group_breakStage.parts;
    const needed = expOf(level);
    // Keeps the maximum above 0 when the level needs nothing; the value is then 1 of 1.
    bar_exp.max = needed || 1;
    bar_exp.value = needed ? exp : 1;
  }

  #showTasks(): void {
    const tasks = breakTasks();
    const { group_breakStage } = this.parts;
    const groups = series(group_breakStage, 'group_task');
    groups.forEach((group, index) => {
      // Tasks meet groups by index. A group without a task gets undefined and is hidden.
      this.onTask(group, tasks[index]);
    });
    const rows = [...groups, group_breakStage.parts.btn_up].map(part => [part]);
    // Comes after the groups have been filled and shown or hidden. The button goes in as the last
    // row, below the tasks.
    stack(group_breakStage, group_breakStage.parts.group_task1.y, rows, { gap: 12, bottom: 36 });
  }

  onTask(group: TaskGroup, task: Task | undefined): void {
    const row = LocaleData.getTaskRoot(task?.id);
    group.visible = row !== undefined;
    if (!task || !row) return;
    const { label_state, img_state, ani_ok, group_icon, label_dec, label_task } = group.parts;
    // A state outside the table leaves the word blank and the colour 0.
    const [word, color, chest] = looks[task.state] ?? ['', 0, ''];
    label_state.text = word;
    label_state.color = color;
    img_state.url = `ui://LyBreakStage/${chest}`;
    if (task.state !== taskState.claimable) {
      ani_ok.stop();
      // The animation swings the icon between -7 and 7, and stopping it midway could leave the
      // icon tilted.
      group_icon.rotation = 0;
    } else if (!ani_ok.playing) ani_ok.play(undefined, { times: -1 });
    // Of the bonuses a task gives, the first one stands for the reward.
    setUIGroupItem(getBonuseItemsByBonusesId(row.bonusesId)[0], group_icon);
    label_dec.text = row.desc;
    const { done, target } = progressOf(row, task);
    label_task.text = stringFormat(StrVal.LYMAINPAGE.STR2, [done, target]);
    group.setClick(() => {
      // A claimable task is claimed, a running one starts its tutorial, and in other states a tap
      // does nothing.
      if (task.state === taskState.claimable) this.#claim(task.id);
      else if (task.state === taskState.running) guideTo(Number(row.conditionType));
    });
  }

  #claim(id: number): void {
    this.ask('takeTaskBonuses', { id }, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      // Runs in the reply, after the result is shown, and reads the tasks anew.
      this.#showTasks();
    });
  }

  #tryBreak(stageData1: StageData, stageData2: StageData): void {
    // At the top level the tap ends without a message. After that the order decides which tip
    // appears: unmet conditions come first, then rewards still waiting to be claimed.
    if (GameServerData.getInstance().getPlayerFullInfo().base.level >= Number(LocaleData.getPlayerMaxLevel())) return;
    if (!isReady()) showMsgTip(texts.STR8);
    else if (LyBreakStage.isViewRedPointTake()) showMsgTip(texts.STR7);
    else {
      open('LyThunder', { stageData1, stageData2 });
      this.giveWayTo('LyThunder');
    }
  }
}

const guideTo = (conditionType: number): void => {
  const guideType = guides.get(conditionType);
  // A condition with no entry in the table starts no tutorial.
  if (guideType) guide.startGuide({ guideType });
};
