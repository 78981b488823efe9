/*
 * Lists the rewards for finished chapters and claims them all with one request. A row's state is
 * not stored but derived from two numbers of the player, the last stage beaten and the last stage
 * whose chapter reward was taken. The red point, the order of the list, the buttons and the
 * equipment to be shown all ask getItemState, so they cannot disagree. A claim notes the equipment
 * first, joins it with the rewards in the answer, shows both and draws the list again.
 */
import type { StageItems } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { inClaimOrder } from '../../shared/ui/tasks';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByBonusesId, getBonuseItemsByString, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyStageReward.ui';
import { isAdventureOpen } from './stages';

/**
 * These states count from 0, unlike the task states in tasks.ts, which run from 1 to 3. That is
 * why inClaimOrder is told which value stands for which state.
 */
const unfinished = 0;
const claimable = 1;
const claimed = 2;
type State = typeof unfinished | typeof claimable | typeof claimed;

const texts = StrVal.LYSTAGEREWARD;

/** What the chapters of the main line bring. One claim takes all that are finished. */
export class LyStageReward extends ViewLayer<typeof ui> {
  /**
   * With curStageLevel 25 and curChapterReward 10, the stage with id 10 is claimed, 20 is
   * claimable and 30 is unfinished. Both limits belong to the lower state: an id equal to
   * curStageLevel counts as beaten, one equal to curChapterReward as taken.
   */
  static getItemState({ id }: Pick<StageItems, 'id'>): State {
    const { curStageLevel, curChapterReward } = GameServerData.getInstance().getPlayerFullInfo().base;
    if (Number(id) > curStageLevel) return unfinished;
    return Number(id) > curChapterReward ? claimable : claimed;
  }
  static isViewRedPoint(): boolean {
    return isAdventureOpen() && LocaleData.getStageChapterRewardItems().some(stage => LyStageReward.getItemState(stage) === claimable);
  }

  onViewCreate(): void {
    const { group_main } = this.parts;
    bringUp(this, group_main);
    this.refreshList();
  }

  override redraw(): void {
    this.refreshList();
  }

  getListData(): StageItems[] {
    return inClaimOrder(LocaleData.getStageChapterRewardItems(), LyStageReward.getItemState, { running: unfinished, claimable, claimed });
  }

  refreshList(): void {
    const { list_reward } = this.parts.group_main.parts;
    const stages = this.getListData();
    list_reward.itemRenderer = (index, row) => {
      const stage = stages[index];
      if (!stage) return;
      const { label_tips, list_item, btn_take, label_take, img_paster } = row.parts;
      label_tips.text = stringFormat(texts.STR5, [stage.stage_name, stage.chapter_id, stage.stage_id]);
      const rewards = [...getBonuseItemsByBonusesId(stage.chapter_reward), ...equipmentOf(stage)];
      listItems(list_item, rewards);
      // A virtual list reuses its rows for other stages, so each property is set for every state,
      // off as well as on; otherwise a row would keep the seal or red point of the stage it showed
      // before.
      const state = LyStageReward.getItemState(stage);
      PointRedData.getInstance().updateManualPoint(btn_take, state === claimable);
      btn_take.visible = state !== claimed;
      btn_take.enabled = state === claimable;
      btn_take.parts.state.selectedIndex = state === unfinished ? 1 : 0;
      btn_take.title = state === claimable ? texts.STR2 : texts.STR3;
      btn_take.setClick(() => this.#claim());
      label_take.text = state === claimed ? texts.STR1 : '';
      img_paster.visible = state === claimed;
    };
    list_reward.virtual = true;
    setFguiGlistDelayNumItems(list_reward, stages.length);
  }

  /** The equipment of everything that can be claimed: the server's answer does not name it. */
  getEquipBonuseItems(): BonuseItem[] {
    return this.getListData()
      .filter(stage => LyStageReward.getItemState(stage) === claimable)
      .flatMap(equipmentOf);
  }

  #claim(): void {
    // Gathered before the request: once curChapterReward has risen, these stages count as claimed
    // and the filter would no longer find them.
    const equipment = this.getEquipBonuseItems();
    this.ask('claimchapterreward', {}, ({ bonusesResultArr }) => {
      const rewards = getBonuseItemsByString(GameServerData.getInstance().bonusesResultsToString(bonusesResultArr ?? []));
      const bonuseItems = [...equipment, ...rewards];
      if (!bonuseItems.length) return;
      showItemReward({ bonuseItems });
      this.refreshList();
    });
  }
}

/**
 * An id of one character or none stands for no equipment; a longer one gives a single piece.
 */
const equipmentOf = ({ equipId }: StageItems): BonuseItem[] =>
  equipId.length > 1 ? [getBonuseItem(bonusType.equip, undefined, equipId, 1)] : [];
