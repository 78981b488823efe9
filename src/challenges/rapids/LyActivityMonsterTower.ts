/*
 * Runs the tower's main screen: it shows the next stage with its guard, rewards and the player's
 * buffs, and starts the fights. Nearly everything is read from towerNow() at the moment of use. A
 * tap on the battle button enters #goOn, which settles waiting buffs or asks for a fight;
 * #showFight then opens the battle or its bare result. After a watched fight the result can call
 * #follow, which taps the same button again and so closes the circle.
 */
import type { Reply } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { behindClouds } from '../../foundation/clouds';
import type { GuideLines } from '../../foundation/guide';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAniBook } from '../../shared/ui/animations';
import { listItems, setUIEliteItem, setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { single } from '../../tables/find';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type { Mode } from '../modes';
import type ui from './LyActivityMonsterTower.ui';
import { fillAttr8Comp } from './slots';
import { stageAfter, texts, towerNow } from './tower';

/**
 * Both red dot tests ask this first, so a locked tower shows neither dot.
 */
const isOpen = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.monster_tower);

/** The tower in the rapids: who guards its next stage, and what makes the player stronger there. */
export class LyActivityMonsterTower extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.MONSTER_TOWER]: { find: ({ group_main }) => group_main.parts.btn_battle },
  };
  /** The tutorial points at a button that must not move. */
  static isSkipPlayAni = false;
  /** All screens of the tower show the player's buffs alike. */
  static readonly fillAttr8Comp = fillAttr8Comp;

  /** Nobody has climbed today. */
  static isViewRedPointBattle(): boolean {
    return isOpen() && !towerNow().curTier;
  }
  /**
   * Stays on as long as wishes are switched off, whether or not the player has climbed today.
   */
  static isViewRedPointAuto(): boolean {
    return isOpen() && !towerNow().preinstallStart;
  }

  /**
   * One player for each loader, kept as long as the view, so a new stage loads its models into the
   * same two.
   */
  readonly #monster = new SpinePlayer();
  readonly #pet = new SpinePlayer();

  onViewCreate({ outItem: { name } }: { readonly outItem: Pick<Mode, 'name'> }): void {
    const { btn_back, group_main } = this.parts;
    const { label_title, btn_detail, btn_info, graph_info, btn_reward, btn_rank, btn_auto, btn_battle } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag is used up by one opening: it skips the animation and is reset, so the next opening
    // plays it again.
    if (LyActivityMonsterTower.isSkipPlayAni) LyActivityMonsterTower.isSkipPlayAni = false;
    else playCommonGroupAniBook(group_main);
    btn_back.onClick(() => this.close());
    label_title.text = name;
    const detail = LocaleData.getActivityXml(ACTIVITY_ID.MONSTOR_TOWER)?.detail ?? '';
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail }));
    // Passes the tap on to btn_info, whose handler changes with the stage; only that one has to be
    // kept up to date.
    graph_info.onClick(() => btn_info.fireClick());
    btn_reward.onClick(() => this.#showSweeps());
    btn_rank.onClick(() => this.ask('towerRanks', {}, reply => open('LyActivityMonsterTowerRank', reply)));
    btn_auto.onClick(() => open('LyActivityMonsterTowerOneKey'));
    btn_battle.onClick(() => this.#goOn());
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_auto, PointRedType.LyActivityMonsterTowerAuto);
    dots.registerPoint(btn_battle, PointRedType.LyActivityMonsterTowerBattle);
    this.#watchMidnight();
    this.redraw();
  }

  /** Buffs were chosen, or wishes were switched on or off. */
  override onViewUpdate(): void {
    // The stage doesn't depend on buffs, so its models needn't be loaded again.
    this.#showBuffs();
  }

  /** The way up begins anew: the server says when. */
  #watchMidnight(): void {
    const tick = (): void => {
      const now = GameServerData.getInstance().getServerTime() * 1000;
      this.parts.group_main.parts.label_time.text = stringFormat(texts.STR6, [splitTimeString((getNextDateTime(now) - now) / 1000)]);
    };
    this.setInterval(tick, 1000);
    // Shows the time at once instead of after the first second.
    tick();
    // Remembers the tier seen last, because the activity's state holds only the new one.
    let { curTier } = towerNow();
    this.watchActivity(ACTIVITY_ID.MONSTOR_TOWER, () => {
      const before = curTier;
      curTier = towerNow().curTier;
      // Only the fall to 0 counts: 12 to 0 redraws, 12 to 13 does not, since #goOn redraws after a
      // fight by itself.
      if (before && !curTier) this.redraw();
    });
  }

  // ---- what stands there

  override redraw(): void {
    this.#showBuffs();
    this.#showStage();
  }

  #showBuffs(): void {
    const { group_attr8, btn_battle } = this.parts.group_main.parts;
    const { buff, buffList, preinstallStart, quick, curTier } = towerNow();
    fillAttr8Comp(group_attr8, buff);
    // The title follows the branches of #goOn: with buffs waiting it depends on whether wishes are
    // on, otherwise on whether the next fight is a quick one.
    if (buffList.length) btn_battle.title = preinstallStart ? texts.STR9 : texts.STR10;
    else btn_battle.title = quick ? texts.STR8 : texts.STR11;
    // Tiers are numbered on by one. If the table ends at 30, a curTier of 30 finds no row 31 and
    // the button turns grey.
    btn_battle.grayed = !LocaleData.getTowerItem(curTier + 1);
  }

  #showStage(): void {
    const { loader_poster, label_stage, btn_info } = this.parts.group_main.parts;
    const { curTier, highTier } = towerNow();
    const stage = stageAfter(curTier);
    const monster = LocaleData.getMonsterProto(stage?.monsterID);
    // Past the last stage the parts keep what they showed before.
    if (!stage || !monster) return;
    loader_poster.url = `ui://CCommonBG/${stage.img_poster}`;
    label_stage.text = stringFormat(texts.STR4, [stage.tierID, stage.stageID]);
    // Set anew for each stage, as the handler holds on to the monster it was made for.
    btn_info.setClick(() => open('LyDetailAttr', { type: LyDetailAttrType.STAGEMONSTER, monsterProto: monster }));
    // Below the highest tier the coming stage was cleared before: at 4 with a highest of 9, stage
    // 5 has been paid; at 9 and 9, stage 10 is new.
    this.#showPrizes(stage, curTier < highTier);
    this.#showGuard(monster);
  }

  /** The first reward is covered when it was paid on another day. */
  #showPrizes({ farstBonuseID, bonuseID }: { readonly farstBonuseID: string; readonly bonuseID: string }, wasPaid: boolean): void {
    const { list_item1, list_item2 } = this.parts.group_main.parts;
    const first = getBonuseItemsByBonusesId(farstBonuseID);
    list_item1.itemRenderer = (index, { parts }) => {
      setUIGroupItem(first[index], parts.group_item);
      parts.img_dark.visible = parts.img_check.visible = wasPaid;
    };
    list_item1.numItems = first.length;
    const each = getBonuseItemsByBonusesId(bonuseID);
    listItems(list_item2, each);
  }

  #showGuard(monster: NonNullable<ReturnType<typeof LocaleData.getMonsterProto>>): void {
    const { group_elite, list_elite, loader_spine_role, loader_spine_pet } = this.parts.group_main.parts;
    const retainers = LocaleData.getEliteMonsterByMonsterProto(monster);
    group_elite.visible = retainers.length > 0;
    list_elite.itemRenderer = (index, { parts }) => setUIEliteItem(retainers[index], parts.group_head);
    list_elite.numItems = retainers.length;
    this.#monster.loadSpineByModelId(null, loader_spine_role, monster.modelId);
    // A pet_id of length 0 or 1 names no pet. The loader is then emptied, or the pet of the
    // previous guard would remain beside the new one.
    const pet = monster.pet_id.length > 1 ? single(LocaleData.getPetProto(monster.pet_id)) : undefined;
    if (pet) this.#pet.loadSpineByModelId(null, loader_spine_pet, pet.modelId);
    else loader_spine_pet.freeSpine();
  }

  #showSweeps(): void {
    const { highTier } = towerNow();
    // The group is that of the first tier not yet reached. Once highTier is the last row there is
    // no next one, so the group after the last is taken: a tierID of 20 gives 21.
    const next = LocaleData.getTowerItem(highTier + 1)?.tierID;
    open('LyActivityMonsterTowerReward', { groupID: Number(next ?? Number(LocaleData.getTowerItem(highTier)?.tierID) + 1) });
  }

  // ---- the way up

  /** A buff that waits comes before the next fight. */
  #goOn(): void {
    // The order matters: a fight is asked for only when no buff waits. With wishes on, the waiting
    // buff is settled by a request with zeros instead of a choice; with wishes off, the window for
    // choosing opens.
    const { buffList, preinstallStart, curTier } = towerNow();
    if (buffList.length && preinstallStart) this.ask('towerBuff', { buff: 0, trench: 0 }, () => this.#showBuffs());
    else if (buffList.length) open('LyActivityMonsterTowerAddVal');
    else {
      // Taken before the request, because curTier may have moved on by the time of the reply and
      // the background belongs to the stage being fought.
      const background = stageAfter(curTier)?.img_battle;
      this.ask('towerFight', {}, reply => {
        this.#showFight(reply, background);
        behindClouds(this, () => this.redraw());
      });
    }
  }

  /** The player watches a fight; a sweep has only its result. */
  #showFight({ battleResult, bonusesResultArr }: Reply<'towerFight'>, img_battle: string | undefined): void {
    // Without any bonuses the text stays undefined instead of being built from an empty list.
    const bonuseString = bonusesResultArr.length ? GameServerData.getInstance().bonusesResultsToString(bonusesResultArr) : undefined;
    const type = BATTLE_TYPE.MONSTER_TOWER;
    if (!battleResult) {
      openAnew('LyBattleResult', { bonuseString, typeInfo: { type } });
      return;
    }
    // Read after the reply, unlike the background, so it names the stage that comes next. At the
    // top there is none, and the countdown gets no text.
    const next = stageAfter(towerNow().curTier);
    const towerCDText = next && stringFormat(StrVal.LYBATTLE_RESULT.STR3, [next.tierID, next.stageID]);
    const towerCDCall = () => this.#follow();
    openAnew('LyBattleMain', { img_battle, resultParams: { battleResult, bonuseString, typeInfo: { type, towerCDCall, towerCDText } } });
  }

  /** After a victory nobody has to tap for the next fight. Where wishes are at work, a choice waits for the player's own tap. */
  #follow(): void {
    const { buffList, preinstallStart } = towerNow();
    // The call comes from the result of a battle, by which time this view may be gone and its
    // parts with it.
    if (this.isDisposed || (buffList.length && preinstallStart)) return;
    // Goes through the button instead of calling #goOn, so the automatic step takes the same way
    // as a tap.
    this.parts.group_main.parts.btn_battle.fireClick();
  }
}
