/*
 * Runs the main view of the ruins: it shows the stage after the player's `curTier` with its guard
 * and prizes, starts the fight and leads to the tasks, the ranking and the server's awards.
 * Display and fight both work out the stage from `ownRemains()` whenever they run, so no progress
 * is stored in the view. A battle's reply is handed to the battle view, and then `behindClouds`
 * gets the callback that brings the next stage.
 */
import { behindClouds } from '../../foundation/clouds';
import { nToFStr } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAniBook } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyRemains.ui';
import { dueStages, isOpen, milestones, ownRemains, secretsDue, stageText, texts, towerLog } from './remains';

/** The smith's ruins: one guard after the other, and each is beaten for good. */
export class LyRemains extends ViewLayer<typeof ui> {
  /** The server has reached something that the player may claim. */
  static isViewRedPoint(): boolean {
    // While the system is closed, `&&` stops here and neither milestones nor log are read.
    return isOpen() && dueStages(milestones(), towerLog(), ownRemains().serverAwardLog).length > 0;
  }
  /** So has he himself. */
  static isViewRedPoint1(): boolean {
    return isOpen() && secretsDue();
  }

  /**
   * One player serves the view for all its guards; each `#showStage` loads the current model
   * through it into the same loader.
   */
  readonly #guard = new SpinePlayer();

  onViewCreate(): void {
    const { btn_close, group_main } = this.parts;
    const { btn_task, btn_rank, btn_rankAward, btn_desc, btn_battle } = group_main.parts;
    playCommonGroupAniBook(group_main);
    btn_close.onClick(() => this.close());
    btn_task.onClick(() => open('LyRemainsTask'));
    // The board opens only from within the reply, since `LyRemainsRank` takes its `selfOf` and
    // `rankList` from there.
    btn_rank.onClick(() => this.ask('remainsRank', {}, board => open('LyRemainsRank', board)));
    btn_rankAward.onClick(() => open('LyRemainsRankAward'));
    btn_desc.onClick(() =>
      open('LyGuideDetail', { title: StrVal.LYCLAN.STR73, detail: LocaleData.getActivityXml(ACTIVITY_ID.REMAINS)?.desc ?? '' }),
    );
    btn_battle.onClick(() => this.#fight());
    PointRedData.getInstance().registerPoint(btn_task, PointRedType.LyRemainsTask);
    PointRedData.getInstance().registerPoint(btn_rankAward, PointRedType.LyRemainsRank);
    this.#showStage();
  }

  override redraw(): void {
    this.#showStage();
  }

  /** The next stage; behind the last one, that one stays to be seen. */
  #showStage(): void {
    const { label_stage, btn_battle, label_monsterName, label_combatPower, loader_spine, list_bonuses } = this.parts.group_main.parts;
    const { curTier } = ownRemains();
    // `curTier` is the last stage beaten, so 0 looks for stage 1. Behind the last stage `next` is
    // undefined and `stage` falls back to the one just beaten.
    const next = LocaleData.getTowerByCurTier(curTier + 1);
    const stage = next ?? LocaleData.getTowerByCurTier(curTier);
    const guard = LocaleData.getMonsterProto(stage?.monster_id);
    // This hangs on `next`, not on `stage`: the last guard can still be seen, but no longer
    // fought.
    btn_battle.enabled = next !== undefined;
    label_stage.text = stageText(next?.id, texts.STR2, texts.STR18);
    // Button and stage text are set before this return, so they are right even when a row is
    // lacking; the guard and his prizes then stay as they were.
    if (!stage || !guard) return;
    label_monsterName.text = guard.monster_name;
    label_combatPower.text = nToFStr(guard.monster_power);
    this.#guard.loadSpineByModelId(null, loader_spine, guard.modelId);
    const prizes = getBonuseItemsByBonusesId(stage.bonusesId);
    list_bonuses.itemRenderer = (index, cell) => setUIGroupItem(prizes[index], cell);
    list_bonuses.numItems = prizes.length;
  }

  #fight(): void {
    // Read before the request, because `curTier` may have moved on by the time the reply is
    // handled, and adding 1 would then give the stage after this one.
    const { img_battle = '' } = LocaleData.getTowerByCurTier(ownRemains().curTier + 1) ?? {};
    this.ask('remainsBattle', {}, ({ battleResult, bonuseResult }) => {
      const bonuseString = GameServerData.getInstance().bonusesResultsToString([bonuseResult]);
      openAnew('LyBattleMain', { img_battle, resultParams: { battleResult, bonuseString, typeInfo: { type: BATTLE_TYPE.STAGE } } });
      behindClouds(this, () => this.#showStage());
    });
  }
}
