/*
 * Shows the ladder of heart demons and lets the player fight the next one or sweep the last one
 * beaten. `redraw` takes the ladder from `getAtcIndexs`, and every row compares its index with it
 * to become done, sweepable, open to a fight or locked. Fights and sweeps send the same request,
 * told apart by `isQuick`, and show their own results. They don't redraw the list themselves: that
 * happens through the watch on the activity set up in `onViewCreate`.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { behindClouds } from '../../foundation/clouds';
import { showMsgBox } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl, listItems } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { setButtonIcon } from '../../shared/ui/prices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { priceOfSweep } from '../../tables/sweeps';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { getQuickData, quickLeft } from '../counters';
import type { Mode } from '../modes';
import { getAtcIndexs, getKingItems, getKingMonsterData, getKingSpeedInfo, type Ladder, phaseOf } from './demons';
import type ui from './LyActivityKingMonster.ui';

type Row = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_king']['cell']['parts']>;
type Demon = ReturnType<typeof getKingItems>[number];

const texts = StrVal.ACTIVITY_KINGMONSTER;
/** The companion who digs for berries among the demons. */
const digger = 1;
/** How far a row's rewards make room for a line above them. */
const lineHeight = 20;

const model = () => GameServerData.getInstance();

/** What the companion adds to a sweep, in words. */
const additionText = (): string => {
  // The boosts are a comma-separated list with one value for each phase, counted from one: phase 2
  // of '5,10,15' gives '10'. A phase beyond the end takes the last value. Phase 0, or no companion
  // data, gives an empty text, which `showPrizes` takes as no line to make room for.
  const phase = model().getCompanionData(digger)?.phase ?? 0;
  const companion = LocaleData.getCompanionById(digger);
  const values = companion?.boostValue.split(',') ?? [];
  return phase > 0 ? stringFormat(texts.STR11, [companion?.name ?? '', values[phase - 1] ?? values.at(-1) ?? '']) : '';
};

/** The heart demons: each is fought once, the last one can be beaten again in passing. */
export class LyActivityKingMonster extends ViewLayer<typeof ui> {
  static readonly getQuickData = getQuickData;
  static readonly getKingItems = getKingItems;
  static readonly getKingMonsterData = getKingMonsterData;
  static readonly getKingSpeedInfo = getKingSpeedInfo;
  static readonly getAtcIndexs = getAtcIndexs;
  /** Whoever has ticked it is not asked about the price again, until the game restarts. */
  static isCheckSel = false;

  /**
   * With the system open, a sweep left today is enough for the point, and so is a demon to fight
   * beyond the one that can be swept.
   */
  static isViewRedPoint(): boolean {
    const { chalIdx, speedIdx } = getAtcIndexs();
    return model().isActivationSys(SYSYTEM_ID.king_monster) && (quickLeft() > 0 || chalIdx > speedIdx);
  }

  /**
   * The positions all rows are drawn by. `redraw` renews them before it touches the list, so that
   * the rows of one drawing agree.
   */
  #ladder: Ladder = getAtcIndexs();

  onViewCreate({ outItem }: { readonly outItem: Pick<Mode, 'name'> }): void {
    const { group_main } = this.parts;
    const { label_title, label_desc, btn_detail, list_king } = group_main.parts;
    const { desc = '', detail = '' } = LocaleData.getActivityXml(ACTIVITY_ID.KING_MONSTER) ?? {};
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    label_title.text = outItem.name;
    label_desc.text = desc;
    btn_detail.onClick(() => open('LyGuideDetail', { title: outItem.name, detail }));
    list_king.virtual = true;
    list_king.itemRenderer = (index, row) => {
      const demon = getKingItems()[index];
      if (demon) this.#showDemon(index, demon, row);
    };
    this.redraw();
    this.watchActivity(ACTIVITY_ID.KING_MONSTER, () => behindClouds(this, () => this.redraw()));
  }

  override redraw(): void {
    const { list_king } = this.parts.group_main.parts;
    this.#ladder = getAtcIndexs();
    list_king.numItems = getKingItems().length;
    // Scrolls to the further of the two positions; the 0 keeps the target on the list when neither
    // index is above it.
    list_king.scrollToItem(Math.max(0, this.#ladder.speedIdx, this.#ladder.chalIdx));
  }

  #showDemon(index: number, demon: Demon, row: Row): void {
    const { speedIdx, chalIdx } = this.#ladder;
    const { parts } = row;
    parts.loader_icon.url = `ui://CCommon/${LocaleData.getModelShowInfo(LocaleData.getMonsterProto(demon.monsterID)?.modelId ?? '').icon}`;
    setTitleIconByTitleId(parts.loader_phase, phaseOf(demon));
    // Must come before the branches below: they switch parts on and rely on everything else being
    // hidden.
    clear(row);
    // The order of the cases counts. With `speedIdx` 4 and `chalIdx` 5, rows 0 to 3 are done, 4
    // can be swept, 5 can be fought and 6 onwards are locked. Should both indexes be the same, the
    // row offers the sweep, because that is asked first.
    if (index > chalIdx) this.#showLocked(index, demon, row);
    else if (index === speedIdx) this.#showSweep(demon, row);
    else if (index === chalIdx) this.#showFight(demon, row);
    else {
      for (const part of [parts.label_done, parts.img_done]) part.visible = true;
      showPrizes(row, getKingSpeedInfo(demon.quickGroup, 1).quickItem?.bonuseID);
    }
  }

  #showLocked(index: number, demon: Demon, row: Row): void {
    const { label_open, img_lock } = row.parts;
    for (const part of [label_open, img_lock]) part.visible = true;
    // Up to `openIdx` a locked row shows a fixed text; further on it names the phase that belongs
    // to the demon.
    const isNear = index <= this.#ladder.openIdx;
    label_open.text = isNear ? texts.STR10 : stringFormat(texts.STR2, [LocaleData.getPlayerPhaseById(phaseOf(demon))?.name ?? '']);
    showPrizes(row, demon.bonuseID);
  }

  #showFight(demon: Demon, row: Row): void {
    const { btn_challenge } = row.parts;
    btn_challenge.visible = true;
    PointRedData.getInstance().updateManualPoint(btn_challenge, true);
    btn_challenge.setClick(() => this.#fight(demon));
    showPrizes(row, demon.bonuseID);
  }

  #showSweep(demon: Demon, row: Row): void {
    const { label_count, label_addition, btn_speed, btn_stone } = row.parts;
    const { quickMax } = getQuickData();
    const left = quickLeft();
    // When none is left, the last one of the day stays there to be seen.
    const { quickItem } = getKingSpeedInfo(demon.quickGroup, left ? undefined : quickMax);
    const price = priceOfSweep(quickItem);
    label_count.visible = true;
    label_count.text = stringFormat(texts.STR4, [left, quickMax]);
    label_count.color = getEnoughColor(left > 0);
    // Has to be written before `showPrizes`, which looks at this text to decide how far the
    // rewards move down.
    label_addition.text = additionText();
    showPrizes(row, quickItem?.bonuseID);
    // A sweep that costs something gets the button with the price. Otherwise `btn_speed` appears:
    // enabled while sweeps are left that cost nothing, disabled with another title once the day's
    // count is used up. With 2 left and a price of 50 it is the stone button; with 0 left it is
    // the disabled one, whatever the price.
    if (left && price) {
      btn_stone.visible = true;
      setButtonIcon(btn_stone, bonusType.stone, String(price));
      btn_stone.parts.title.color = getEnoughColor(model().getPlayerFullInfo().base.stone >= price);
      btn_stone.setClick(() => this.#pay(demon, price));
    } else {
      btn_speed.visible = true;
      btn_speed.enabled = left > 0;
      btn_speed.title = left ? texts.STR3 : texts.STR5;
      PointRedData.getInstance().updateManualPoint(btn_speed, left > 0);
      btn_speed.setClick(() => this.#sweep(demon));
    }
  }

  /**
   * Asks before stones are spent, unless the box was ticked earlier. The tick is kept on the
   * class, so it outlives this view, and it is taken over on confirming, just before the sweep.
   */
  #pay(demon: Demon, price: number): void {
    if (LyActivityKingMonster.isCheckSel) {
      this.#sweep(demon);
      return;
    }
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      title: '',
      contentText: stringFormat(texts.STR7, [price, getItemIconUrl(bonusType.stone)]),
      callConfirm: isChecked => {
        LyActivityKingMonster.isCheckSel = isChecked;
        this.#sweep(demon);
      },
      oth: { checkBoxText: StrVal.COMMON.STR35 },
    });
  }

  #sweep({ id }: Demon): void {
    this.ask('monsterKingChallenge', { id, isQuick: 1 }, ({ bonusesResult, companionBoostBonuses, palaceBoostBonuses }) => {
      // A kind of bonus missing from the answer stays undefined instead of becoming a text.
      const textOf = (result: typeof companionBoostBonuses) => result && model().bonusesResultsToString([result]);
      showItemReward({
        bonuseString: textOf(bonusesResult),
        bonuseStringCompanion: textOf(companionBoostBonuses),
        bonuseStringPalace: textOf(palaceBoostBonuses),
      });
    });
  }

  #fight({ id }: Demon): void {
    this.ask('monsterKingChallenge', { id, isQuick: 0 }, ({ battleResult, bonusesResult }) => {
      // An answer without a battle opens nothing.
      if (!battleResult) return;
      const bonuseString = model().bonusesResultsToString([bonusesResult]);
      openAnew('LyBattleMain', { resultParams: { battleResult, bonuseString, typeInfo: { type: BATTLE_TYPE.KING_MONSTER } } });
    });
  }
}

/** Rows are used again and again: nothing of the last demon stays. */
const clear = ({ parts }: Row): void => {
  const { btn_speed, btn_stone, btn_challenge, label_done, img_done, label_count, label_open, img_lock } = parts;
  for (const part of [btn_speed, btn_stone, btn_challenge, label_done, img_done, label_count, label_open, img_lock]) part.visible = false;
  // These are the two buttons on which the rows set a point by hand, so it has to be taken off by
  // hand as well.
  for (const button of [btn_speed, btn_challenge]) PointRedData.getInstance().updateManualPoint(button, false);
  parts.label_addition.text = '';
};

const showPrizes = ({ parts }: Row, bonusesId = ''): void => {
  const { list_item, label_addition, group_quick } = parts;
  const prizes = getBonuseItemsByBonusesId(bonusesId);
  listItems(list_item, prizes);
  // Both parts are placed from `restY`, not from where they are now. Rows are drawn repeatedly,
  // and adding to the current position would push them down by another 20 each time.
  const lower = label_addition.text ? lineHeight : 0;
  list_item.y = list_item.restY + lower;
  group_quick.y = group_quick.restY + lower;
};
