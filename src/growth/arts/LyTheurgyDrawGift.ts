/*
 * Runs the wheel paid with tickets and the row of rewards for many draws. Each answered turn
 * lights its place and adds to a batch; the batch is shown together once it is full or the turns
 * pause. Counters, prizes, flashes and timer belong to that one batch and are reset with it. The
 * way is laid out once on opening, and `redraw` then updates tickets, bar, lit stops and the
 * button for earned rewards.
 */
import type { itemCell } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { GObject } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { owned } from '../../shared/ui/bag';
import { getItemIconUrl, setUIGroupItem } from '../../shared/ui/cells';
import { playOnce } from '../../shared/ui/effects';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import {
  type BonuseItem,
  getBonuseItem,
  getBonuseItemsByBonusesId,
  getBonuseItemsByString,
  showBonusesResult,
  showItemReward,
} from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { PointRedType } from '../../vocabulary/PointRedType';
import { showOdds } from './drawn';
import type ui from './LyTheurgyDrawGift.ui';
import type { effect } from './LyTheurgyDrawGift.ui';

/**
 * Id of the item whose icon and count stand on the turn button.
 */
const ticket = 120041;
/** The prizes of quick turns come together: of ten at most, and a second after the last. */
const mostTogether = 10;
const patience = 1000;
/**
 * Milliseconds for which the turn button stays off after the prizes were shown.
 */
const rest = 500;
/** How far the way goes on with each reward. */
const stopWidth = 83;

/**
 * Fetched anew at each use, so a redraw after an answer works with the current record.
 */
const base = () => GameServerData.getInstance().getPlayerFullInfo().base;

/** Without the plate behind it, and what lies on that. */
const showBare = (cell: GComponent<PartsOf<typeof itemCell>>, item: BonuseItem | undefined): void => {
  // The cell is filled first and its plate hidden afterwards; the other way round, filling could
  // bring the plate back.
  setUIGroupItem(item, cell, null, true);
  cell.parts.loader_back.visible = cell.parts.img_count.visible = false;
};

/** The wheel in the library's chest, and what many draws have earned. */
export class LyTheurgyDrawGift extends ViewLayer<typeof ui> {
  #turns = 0;
  #prizes: BonuseItem[] = [];
  #flashes: GObject[] = [];
  #timer = 0;

  onViewCreate(): void {
    const { btn_back, main } = this.parts;
    const { btn_close, btn_dw, btn_get, btn_gl, loader3D_book, draw } = main.parts;
    playCommonGroupAni(main);
    btn_back.onClick(() => {
      PointRedData.getInstance().updatePointChild(PointRedType.LyTheurgy);
      this.close();
    });
    btn_close.onClick(() => this.close());
    btn_dw.parts.loader_use.url = getItemIconUrl(ticket);
    btn_dw.onClick(() => this.#turn());
    btn_get.onClick(() => this.#take());
    btn_gl.onClick(() => showOdds(this.getUiPanel(), ({ specialweight }) => specialweight));
    new SpinePlayer().loadSpine(book => book.playAnimation('Stand2', true), loader3D_book, 'jm_feipan_shu');
    this.#showPrizes();
    // The way gets its width and renderer before `redraw` computes the bar and counts the items.
    // The scrolling below comes last because it goes to the end of that bar.
    this.#layWay();
    this.redraw();
    draw.scroll.to(draw.parts.pro_score.parts.bar.width, 0);
  }

  #showPrizes(): void {
    // Places count from 0 and table rows from 1. The id in a turn's answer counts from 1 too,
    // which is why `#flash` subtracts one.
    series(this.parts.main, 'group_item').forEach(({ parts: { Group_item } }, index) => {
      const { bonusesId } = LocaleData.getTheurgProbability(index + 1) ?? {};
      showBare(Group_item, getBonuseItem(bonusType.item, undefined, bonusesId, 1));
    });
  }

  /** The last reward stands beside the way, the others along it. Those that were reached are lit. */
  #layWay(): void {
    const { draw, group_itemMax, n3 } = this.parts.main.parts;
    const { pro_score, list_item } = draw.parts;
    const milestones = LocaleData.getTheurgAllGuarantees();
    const last = milestones.at(-1);
    const rewardOf = (bonuses: string | undefined) => getBonuseItemsByBonusesId(bonuses ?? '')[0];
    // Six milestones make a way of 6 * 83 = 498.
    pro_score.width = stopWidth * milestones.length;
    n3.text = last?.time ?? '';
    showBare(group_itemMax, rewardOf(last?.bonuses));
    // Cell 0 is the start, with the label 0 and no reward, and cell 1 shows the first milestone.
    // As there are as many cells as milestones, six of them fill cells 1 to 5 with the first five,
    // and the sixth goes to `group_itemMax`.
    list_item.itemRenderer = (index, { parts: { label_score, group_item, c1 } }) => {
      const milestone = milestones[index - 1];
      label_score.text = milestone?.time ?? '0';
      group_item.visible = milestone !== undefined;
      // Page 0 is the lit one. The start compares with 0 and so counts as reached.
      c1.selectedIndex = base().theurgyDeriveSpecialCount >= Number(milestone?.time ?? 0) ? 0 : 1;
      if (milestone) setUIGroupItem(rewardOf(milestone.bonuses), group_item, null, true);
    };
  }

  override redraw(): void {
    const { main } = this.parts;
    const { btn_dw, draw, group_get } = main.parts;
    const { pro_score, list_item } = draw.parts;
    const milestones = LocaleData.getTheurgAllGuarantees();
    btn_dw.parts.label_have.text = String(owned(ticket));
    // The bar grows in proportion to the last milestone: on a way of 498 with the last at 600, 300
    // draws give 249.
    pro_score.parts.bar.width = (pro_score.width * base().theurgyDeriveSpecialCount) / Number(milestones.at(-1)?.time);
    // Set again on each redraw so that the cells are rendered with the new count and newly reached
    // stops light up.
    list_item.numItems = milestones.length;
    group_get.visible = base().theurgyDeriveSpecialBonusesList !== '';
    stack(main, group_get.y, [[group_get]], { gap: 18, bottom: 36 });
  }

  #turn(): void {
    this.ask('takeTheurgySpecialLottery', {}, ({ id, bonusesResult }) => {
      this.#flash(id);
      this.#prizes.push(...getBonuseItemsByString(GameServerData.getInstance().bonusesResultsToString([bonusesResult])));
      // Each answer starts the wait afresh: turns answered at 0, 400 and 900 ms are shown together
      // at 1900 ms. The tenth shows them at once, with no timer left behind.
      this.clearTimeout(this.#timer);
      if (++this.#turns >= mostTogether) this.#showWon();
      else this.#timer = this.setTimeout(() => this.#showWon(), patience);
      this.redraw();
    });
  }

  #flash(place: number): void {
    const flash = UIPackage.createObject<typeof effect>('LyTheurgy', 'group_effect');
    flash.setPosition(10, 10);
    series(this.parts.main, 'group_item')[place - 1]?.addChild(flash);
    playOnce(flash.parts.loader_effect, 'jm_miji_feibian', 'animation');
    // Remembered so that `#showWon` can dispose of it; the flash stays on its place until then.
    this.#flashes.push(flash);
  }

  #showWon(): void {
    const { btn_dw } = this.parts.main.parts;
    showItemReward({ bonuseItems: this.#prizes });
    for (const flash of this.#flashes) flash.dispose();
    this.#flashes = [];
    // A new array rather than an emptied one, because the old one was just handed to the reward
    // screen.
    this.#prizes = [];
    this.#turns = 0;
    // The short pause keeps a tap meant for quick turning from starting another turn just as the
    // prizes appear.
    btn_dw.enabled = false;
    this.setTimeout(() => {
      btn_dw.enabled = true;
    }, rest);
  }

  #take(): void {
    this.ask('takeTheurgySpecialBonuses', {}, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      // Once the rewards are taken and the list is empty, this hides the button again.
      this.redraw();
    });
  }
}
