/*
 * Shows the stage the player has to beat next and sends the challenge for it to the server.
 * Everything on the layer is filled by refreshStage from the player's progress, so it can run
 * again whenever that progress may have changed. After a challenge the battle view opens and this
 * layer refreshes itself behind it; the figure on the map walks on when the layer comes back to
 * the front. The static members work without an instance: the test for the battle button's red
 * point, the guide's target, and the flag that skips the opening animation.
 */
import type { StageItems } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { behindClouds } from '../../foundation/clouds';
import type { GuideLines } from '../../foundation/guide';
import { nToFStr, onNumberToChinese, stringFormat } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAniBook } from '../../shared/ui/animations';
import { setUIEliteItem, setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { single } from '../../tables/find';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { ChapterMap } from './ChapterMap';
import type ui from './LyStage.ui';
import { chapterOf, isAdventureOpen, nextStage } from './stages';

/** The next stage of the main line: who guards it, what it brings, and the way there. */
export class LyStage extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.CHALLENGE_STAGE]: { find: ({ group_main }) => group_main.parts.btn_battle },
  };
  /** The tutorial points at a button that must not move. */
  static isSkipPlayAni = false;

  /**
   * The point lights when the player's power reaches that of the guard, and equal power is enough:
   * 5000 against 5000 gives true. A closed adventure or a stage without a known guard gives false.
   */
  static isViewRedPointBattle(): boolean {
    const monster = isAdventureOpen() ? LocaleData.getMonsterProto(nextStage()?.monster_id) : undefined;
    const { combatPower } = GameServerData.getInstance().getPlayerFullInfo().base;
    return monster !== undefined && Number(combatPower) >= Number(monster.monster_power);
  }

  readonly #monster = new SpinePlayer();
  readonly #pet = new SpinePlayer();
  /**
   * Set in onViewCreate before the first refreshStage, which ends by showing the stage on it.
   */
  #map!: ChapterMap;

  onViewCreate(): void {
    const { btn_back, btn_reward, group_main, group_map } = this.parts;
    const { btn_battle } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag holds for one opening only: it is cleared as soon as it is read, so the next
    // opening is animated again.
    if (LyStage.isSkipPlayAni) LyStage.isSkipPlayAni = false;
    else playCommonGroupAniBook(group_main);
    btn_back.onClick(() => this.close());
    btn_reward.onClick(() => open('LyStageReward'));
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_reward, PointRedType.LyStageReward);
    dots.registerPoint(btn_battle, PointRedType.LyStageBattle);
    // The panel is anchored at its middle, so half the height is taken off to get its upper edge:
    // y 1000 and height 606 give 697. It is passed as a function so that the map reads the
    // position when it needs it.
    this.#map = new ChapterMap(group_map, () => group_main.y - group_main.height / 2);
    this.refreshStage();
  }

  /** Back from a battle that was won, the figure goes on to the next stage. */
  override onViewShowFront(): void {
    this.#map.walkOn();
  }

  /** The answer to a battle may have been lost with the line: whoever has won it goes on. */
  override redraw(): void {
    this.refreshStage();
    this.#map.walkOn();
  }

  refreshStage(): void {
    const stage = nextStage();
    const monster = LocaleData.getMonsterProto(stage?.monster_id);
    // Without a stage or its guard the layer keeps what it showed before, click handlers included.
    if (!stage || !monster) return;
    const { label_chapterName, label_chapterNo, group_main } = this.parts;
    const { loader_poster, label_stage, label_chapter, label_monster, label_info, btn_info, btn_battle } = group_main.parts;
    const { list_item, list_elite, group_elite, label_line, loader_spine_role, loader_spine_pet } = group_main.parts;
    label_chapterName.text = stage.chapter_name;
    label_chapterNo.text = `第${onNumberToChinese(Number(stage.chapter_id))}章`;
    loader_poster.url = `ui://CCommonBG/${stage.img_poster}`;
    label_stage.text = stage.stage_name;
    label_chapter.text = stringFormat(StrVal.LYSTAGE.STR6, [stage.chapter_id, stage.stage_id]);
    label_monster.text = monster.monster_name;
    label_info.text = nToFStr(monster.monster_power);
    // Both handlers hold this very stage and guard, so they are set anew on each refresh;
    // otherwise the button would go on challenging a stage already beaten.
    btn_info.setClick(() => open('LyDetailAttr', { type: LyDetailAttrType.STAGEMONSTER, monsterProto: monster }));
    btn_battle.setClick(() => this.#challenge(stage));

    const rewards = getBonuseItemsByBonusesId(stage.reward);
    list_item.itemRenderer = (index, cell) => setUIGroupItem(rewards[index], cell);
    list_item.numItems = rewards.length;
    const retainers = LocaleData.getEliteMonsterByMonsterProto(monster);
    // The retainers and the line of the chapter share one place, so exactly one of them is
    // visible. The line comes from the chapter's first row in the table.
    group_elite.visible = retainers.length > 0;
    label_line.visible = !group_elite.visible;
    label_line.text = chapterOf(stage)[0]?.chapter_line ?? '';
    list_elite.itemRenderer = (index, cell) => setUIEliteItem(retainers[index], cell.parts.group_head);
    list_elite.numItems = retainers.length;

    this.#monster.loadSpineByModelId(null, loader_spine_role, monster.modelId);
    // An id of one character or none counts as no pet. The loader is then freed, or the pet of the
    // previous guard would stay beside the new one.
    const pet = monster.pet_id.length > 1 ? single(LocaleData.getPetProto(monster.pet_id)) : undefined;
    if (pet) this.#pet.loadSpineByModelId(null, loader_spine_pet, pet.modelId);
    else loader_spine_pet.freeSpine();
    this.#map.show(stage);
  }

  #challenge({ id, img_battle }: StageItems): void {
    this.ask('challengestage', { stageId: Number(id) }, ({ stageId, battleResult, bonusesResult }) => {
      const bonuseString = GameServerData.getInstance().bonusesResultsToString([bonusesResult]);
      openAnew('LyBattleMain', { img_battle, resultParams: { battleResult, bonuseString, typeInfo: { type: BATTLE_TYPE.STAGE } } });
      // The next stage is drawn only if the answer carries the id that was challenged. The figure
      // does not walk here but in onViewShowFront, where the player can see it.
      if (stageId === Number(id)) behindClouds(this, () => this.refreshStage());
    });
  }
}
