/*
 * Runs a view of two pages: one spends items on draws towards the next treasure, the other lists
 * the treasures two to a row. The pages are built once on creation and then refilled from the game
 * data. A draw only sends a request and shows its bonuses; the target, the progress and the case
 * follow when goldFingerChanged calls redraw. The treasure shown last is remembered, and by
 * comparing it with the new target the view notices a win and opens the window for it.
 */
import type { GoldFingerList } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { stringFormat } from '../../foundation/helpers';
import { open, openAnotherAbove } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { offerItem, owned, showCost } from '../../shared/ui/bag';
import { playOnce, showSpine } from '../../shared/ui/effects';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { showItemReward } from '../../state/rewards';
import { AUDIO_SOURCE, UI_EFF, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyGoldFinger.ui';
import { blackOrRed, canBeUsed, canRise, lightStars, nameUrl, nextMarvel, showMarvel, showSplendour, starsOf } from './marvels';

/**
 * Taken from the first group of a row. The second is built by the same helper, so the type fits
 * both.
 */
type Cell = PartsOf<typeof ui>['group_golds']['parts']['list_golds']['cell']['parts']['group_item1']['parts'];

const texts = StrVal.LYGOLDFINGER;
/**
 * A function, so the table is read when the item is needed and not while the module loads.
 */
const drawItem = (): string => LocaleData.getGoldFingerRoot().raffleId;

/** The supreme treasures: one page draws for the next one, the other shows those that there are. */
export class LyGoldFinger extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.TASK_GOLDFINGER]: { find: ({ btn_zhibao }) => btn_zhibao },
  };

  /** How many draws a button makes, and what they cost. */
  static readonly PUMP_ONCE = 1;
  static readonly PUMP_MULT = 5;

  /** What is drawn for; nothing when all are owned. */
  static getGoldFingerPumpItem(): GoldFingerList | undefined {
    return nextMarvel();
  }
  /**
   * With 3 of the item owned, a single draw gives true and the draw of five false. Once no
   * treasure is left it is false however many are owned.
   */
  static isViewRedPointPump(multi: boolean): boolean {
    return nextMarvel() !== undefined && owned(drawItem()) >= (multi ? LyGoldFinger.PUMP_MULT : LyGoldFinger.PUMP_ONCE);
  }

  /** What the draw page shows. */
  #shown: GoldFingerList | undefined;
  /** Nothing is left to be won. */
  #isComplete = false;
  /**
   * How many of the draw item there were when the counts were last shown. #draw compares against
   * it when its second callback runs.
   */
  #held = 0;

  onViewCreate(): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    const { btn_close, btn_jiangchi, btn_zhibao } = this.parts;
    btn_close.onClick(() => this.close());
    btn_jiangchi.onClick(() => this.#turnTo('draw'));
    btn_zhibao.onClick(() => this.#turnTo('case'));
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_jiangchi, PointRedType.LyGoldFingerPump);
    dots.registerPoint(btn_zhibao, PointRedType.LyGoldFingerLevel);
    this.#buildDraw();
    this.#buildCase();
    this.#showTarget();
    // Must come after #buildCase: turning to the case fills the list at once, and that needs its
    // renderer. With every treasure won there is nothing to draw for, so the view starts at the
    // case.
    this.#turnTo(nextMarvel() ? 'draw' : 'case');
    this.registerRequest<'goldFingerChanged'>(() => this.redraw(), 'goldFingerChanged');
    // New items change what can be paid but not the target, so the counts alone are refreshed.
    this.registerRequest<'itemInserts'>(() => this.#showCounts(), 'itemInserts');
  }

  #turnTo(page: 'draw' | 'case'): void {
    const { btn_jiangchi, btn_zhibao, group_main, group_golds } = this.parts;
    group_main.visible = btn_jiangchi.selected = page === 'draw';
    group_golds.visible = btn_zhibao.selected = page === 'case';
    // The case is filled on each visit, because redraw leaves it alone while it is hidden.
    if (page === 'case') this.#fillCase();
  }

  override redraw(): void {
    this.#showTarget();
    this.#showCounts();
    if (this.parts.group_golds.visible) this.#fillCase();
  }

  // ---- drawing

  #buildDraw(): void {
    const { parts } = this.parts.group_main;
    parts.btn_pump1.title = stringFormat(texts.STR6, [LyGoldFinger.PUMP_ONCE]);
    parts.btn_pump5.title = stringFormat(texts.STR6, [LyGoldFinger.PUMP_MULT]);
    showSplendour(parts);
    // #shown is read at the time of the click, so the window opens for the present target and not
    // for the one at creation.
    parts.loader_icon.onClick(() => this.#shown && open('LyGoldFingerLevel', { goldItem: this.#shown }));
    parts.btn_reward.onClick(() => this.#shown && open('LyGoldFingerRate', { goldItem: this.#shown }));
    parts.btn_pump1.onClick(() => this.#draw(LyGoldFinger.PUMP_ONCE));
    parts.btn_pump5.onClick(() => this.#draw(LyGoldFinger.PUMP_MULT));
    this.#showCounts();
  }

  /** The treasure that is drawn for, and how close it is. The one that stood there before has been won. */
  #showTarget(): void {
    const target = nextMarvel();
    // When all are won, the last treasure of the table stays on the page.
    const marvel = target ?? LocaleData.getGoldFingerItems().at(-1);
    if (!marvel) return;
    const before = this.#shown;
    // On the first call nothing was shown before, so no window opens. Later a changed target means
    // that the earlier one was won. Winning the last of the table leaves the same treasure on
    // show, so the second condition catches that: no target now, yet #isComplete still false. It
    // is set just below, which keeps later redraws from opening the window again.
    if (before && (before !== marvel || (!target && !this.#isComplete))) openAnotherAbove('LyGoldFingerSucc', { goldItem: before });
    this.#shown = marvel;
    this.#isComplete = !target;
    const { c1, loader_name, label_right, loader_spine_main, bar_progress } = this.parts.group_main.parts;
    const { score } = GameServerData.getInstance().getGoldFingerInfo();
    // The indexes follow the order in the layout: 0 is 'draw', 1 is 'owned'.
    c1.selectedIndex = target ? 0 : 1;
    loader_name.url = nameUrl(marvel, true);
    label_right.text = marvel.tip;
    showMarvel(loader_spine_main, marvel);
    bar_progress.max = Number(marvel.max);
    bar_progress.value = score;
    bar_progress.parts.label_title.text = stringFormat(texts.STR4, [score, marvel.max]);
  }

  #showCounts(): void {
    const { loader_icon1, loader_icon5, label_need1, label_need5, btn_pump1, btn_pump5 } = this.parts.group_main.parts;
    const dots = PointRedData.getInstance();
    this.#held = owned(drawItem());
    // What showCost returns also decides the red dot on the button.
    dots.updateManualPoint(btn_pump1, showCost(loader_icon1, label_need1, drawItem(), LyGoldFinger.PUMP_ONCE, blackOrRed));
    dots.updateManualPoint(btn_pump5, showCost(loader_icon5, label_need5, drawItem(), LyGoldFinger.PUMP_MULT, blackOrRed));
  }

  #draw(count: number): void {
    this.ask(
      'pumpGoldFinger',
      { count },
      ({ bonusesArr }) => {
        playOnce(this.parts.group_main.parts.loader_spine_exp, LocaleData.getModelShowInfo(UI_EFF.loader_spine_exp).spine);
        this.#showCounts();
        // The treasure itself has its ceremony.
        const bonuseString = GameServerData.getInstance().bonusesResultsToString(bonusesArr);
        // If the bonuses come to an empty string, no reward window opens.
        if (bonuseString) showItemReward({ bonuseString });
      },
      () => {
        // The item is offered only if too few were held: with 3 held, a draw of 5 offers it and a
        // draw of 1 does not.
        if (this.#held < count) offerItem(drawItem(), () => this.#showTarget());
      },
    );
  }

  // ---- the case

  #buildCase(): void {
    const { loader_spine_bj, list_golds } = this.parts.group_golds.parts;
    showSpine(loader_spine_bj, UI_EFF_NAME.spine_fabaochouqu_bj);
    const marvels = LocaleData.getGoldFingerItems();
    list_golds.itemRenderer = (index, row) => {
      // Row 2 takes the treasures at 4 and 5. Past the end of the table the entry is undefined,
      // and showPlace draws an empty place.
      for (const [place, cell] of series(row, 'group_item').entries()) showPlace(cell, marvels[2 * index + place]);
    };
  }

  /** Two in a row. */
  #fillCase(): void {
    // The added row leaves at least one empty place at the end. Five treasures make 3 rows with
    // one place empty, six make 4 rows with two empty.
    setFguiGlistDelayNumItems(this.parts.group_golds.parts.list_golds, Math.floor(LocaleData.getGoldFingerItems().length / 2) + 1);
  }
}

/** A treasure in the case, grey while it is not owned, or an empty place. */
const showPlace = (cell: GComponent<Cell>, marvel: GoldFingerList | undefined): void => {
  const { c1, loader_name, loader_spine_main } = cell.parts;
  c1.selectedIndex = marvel ? 0 : 1;
  loader_name.visible = marvel !== undefined;
  // The dot is updated for empty places too, so that they show none.
  PointRedData.getInstance().updateManualPoint(cell, marvel !== undefined && (canRise(marvel.id) || canBeUsed(marvel.id)));
  cell.setClick(marvel && (() => open('LyGoldFingerLevel', { goldItem: marvel })));
  if (!marvel) {
    loader_spine_main.freeSpine();
    return;
  }
  // Undefined means not owned, while 0 is an owned treasure without stars. The tests below
  // therefore compare with undefined and don't just ask whether the value is falsy.
  const stars = starsOf(marvel.id);
  loader_name.url = nameUrl(marvel);
  loader_name.grayed = stars === undefined;
  lightStars(series(cell, 'img_star'), stars ?? 0);
  showMarvel(loader_spine_main, marvel);
  // Grey for one not owned, white otherwise. Both are written, since the cell may have shown
  // another treasure before.
  loader_spine_main.color = stars === undefined ? 0x808080 : 0xffffff;
};
