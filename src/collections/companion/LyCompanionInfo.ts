/*
 * Shows one companion at a time, either as a friend with liking and gifts or as a stranger with
 * the condition for becoming one. The view holds only #companionId; #with finds the matching entry
 * in everybody() whenever it is needed, so a redraw follows the current state. #show switches
 * companion and loads its figure, then redraw branches to #showFriend or #showStranger, and both
 * fill the liking panel through #showLiking. #befriend turns a stranger into a friend, after which
 * the same redraw takes the other branch.
 */
import type { Companion, CompanionCounter } from '#generated/messages';
import type { CompanionCompanion } from '#generated/tables';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { bringUp } from '../../shared/ui/animations';
import { offerItem } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import {
  colouredName,
  type Entry,
  everybody,
  idOf,
  isFriend,
  isReady,
  keepsakeOf,
  levelLine,
  mainLine,
  sideLine,
  thresholdLine,
} from './companions';
import { Gifts } from './Gifts';
import type ui from './LyCompanionInfo.ui';

const texts = StrVal.LYCOMPANION;
/** On pictures. */
const bright = 1;
/** Heart demons are not counted one by one: it is done, or not. */
const demonCounter = 'monsterKingStage';

/** One companion: how to become friends, and how good friends we are. */
export class LyCompanionInfo extends ViewLayer<typeof ui> {
  readonly #figure = new SpinePlayer();
  /**
   * Created in onViewCreate before the first #show, because drawing a friend already uses it.
   */
  #gifts!: Gifts;
  #companionId = 0;

  onViewCreate({ companionId }: { readonly companionId: number }): void {
    const { main } = this.parts;
    const { btn_likingdDtails, btn_battle, btn_skin, btn_left, btn_right, btn_lock, btn_lock1 } = main.parts;
    bringUp(this, main);
    btn_likingdDtails.onClick(() => this.#with(companionInfo => open('LyCompanionLiking', { companionInfo })));
    btn_battle.onClick(() => this.#with(companionInfo => open('LyCompanionBattle', { companionInfo })));
    btn_skin.onClick(() => showMsgTip(texts.STR53));
    btn_left.onClick(() => this.#turn(1));
    btn_right.onClick(() => this.#turn(-1));
    btn_lock.onClick(() => this.#befriend());
    btn_lock1.onClick(() => this.#befriend());
    this.#gifts = new Gifts(this, () => this.redraw());
    this.#show(companionId);
  }
  override onViewShowFront(): void {
    this.parts.main.parts.label_likingStage.visible = false;
    this.redraw();
  }

  /**
   * Does nothing when no entry has the current id, so callers need no check of their own. The
   * entry is looked up at the click, which gives the buttons the companion now shown, not the one
   * the view was opened with.
   */
  #with(act: (entry: Entry) => void): void {
    const entry = everybody().find(other => idOf(other) === this.#companionId);
    if (entry) act(entry);
  }

  #turn(steps: number): void {
    const entries = everybody();
    const place = entries.findIndex(entry => idOf(entry) === this.#companionId);
    // Wraps at both ends. With 5 entries, place 4 and step 1 give 5 % 5 = 0, the first; place 0
    // and step -1 give -1, which at() reads as the last. An empty list yields undefined and
    // nothing is shown.
    const next = entries.at((place + steps) % entries.length);
    if (next) this.#show(idOf(next));
  }

  #show(companionId: number): void {
    this.#companionId = companionId;
    // The figure is loaded only when the companion changes; redraw leaves it alone, so a gift does
    // not load it again.
    this.#figure.loadSpineByModelId(null, this.parts.main.parts.loader_spine, LocaleData.getCompanionById(companionId)?.modelId ?? '');
    this.redraw();
  }

  override redraw(): void {
    this.#with(entry => {
      const { img_quality, label_name } = this.parts.main.parts;
      const row = LocaleData.getCompanionById(idOf(entry));
      if (!row) return;
      img_quality.url = `ui://CCommon/frame_name${row.quality}`;
      label_name.text = colouredName(row);
      if (isFriend(entry)) this.#showFriend(entry, row);
      else this.#showStranger(entry, row);
    });
  }

  #showFriend(friend: Companion, row: CompanionCompanion): void {
    const { c1, btn_battle } = this.parts.main.parts;
    c1.selectedPage = 'friend';
    PointRedData.getInstance().registerPoint(btn_battle, PointRedType.LyCompanionBattle);
    this.#showLiking(row, friend);
    this.#gifts.show(friend, row);
  }

  /** The next level and the next phase; who can't be dearer shows the last ones. */
  #showLiking(row: CompanionCompanion, { level, liking, phase }: Pick<Companion, 'level' | 'liking' | 'phase'>): void {
    const { bar_liking, label_liking, label_upAttr, label_likingDec, label_mainAttr, label_sideAttr } = this.parts.main.parts;
    // At the top level there is no row for level + 1, so the current level's own row supplies the
    // bar's maximum and the gain line.
    const next = LocaleData.getCompanionLikingLevelByLevel(level + 1) ?? LocaleData.getCompanionLikingLevelByLevel(level);
    bar_liking.max = Number(next?.liking);
    bar_liking.value = liking;
    label_liking.text = level;
    label_upAttr.text = next ? levelLine(next) : '';
    label_likingDec.text = thresholdLine(phase + 1);
    label_mainAttr.text = mainLine(row, phase + 1);
    label_sideAttr.text = sideLine(row, phase + 1);
  }

  #showStranger(stranger: CompanionCounter, row: CompanionCompanion): void {
    const { c1, label_lockDec, btn_lock, group_number } = this.parts.main.parts;
    const { counterKey, nowValue, targetValue } = stranger;
    const keepsake = keepsakeOf(stranger);
    const isOver = isReady(stranger);
    c1.selectedPage = keepsake === undefined ? 'locked' : 'token';
    if (keepsake !== undefined) {
      const { label_number, img_itemIcon } = group_number.parts;
      label_number.text = stringFormat(texts.STR12, [nowValue, targetValue]);
      label_number.color = getEnoughColor(isOver, bright);
      img_itemIcon.url = getItemIconUrl(keepsake);
    }
    // A stranger is shown what the first level and phase would bring: zeros here make #showLiking
    // ask for level 1 and phase 1.
    this.#showLiking(row, { level: 0, liking: 0, phase: 0 });
    // The outer label_lockDec is the group and the inner one its text, hence the rename to
    // condition.
    const { label_lockDec: condition, label_lockNum } = label_lockDec.parts;
    // The heart demon counter reads 0 or 1 out of 1. Other counts are capped at the target, so 7
    // of 5 is shown as 5 of 5.
    const counted = counterKey === demonCounter ? [Number(isOver), 1] : [Math.min(nowValue, targetValue), targetValue];
    condition.text = stringFormat(row.unlockDesc, [targetValue]);
    label_lockNum.visible = targetValue > 0;
    label_lockNum.text = stringFormat(texts.STR31, counted);
    label_lockNum.color = getEnoughColor(isOver);
    // Only btn_lock is switched off while the condition is unmet. btn_lock1, on the 'token' page,
    // stays usable so that #befriend can offer the missing item.
    btn_lock.enabled = isOver;
  }

  /** Who still misses something is told where it may be. */
  #befriend(): void {
    this.#with(entry => {
      if (isFriend(entry)) return;
      const keepsake = keepsakeOf(entry);
      if (keepsake !== undefined && !isReady(entry)) {
        offerItem(keepsake);
        return;
      }
      // The entry was found before the request, so LyCompanionLock receives the stranger's entry.
      // chooseFirst comes before redraw, which then passes the friend to the gifts.
      this.ask('unlockCompanion', { companionId: entry.id }, () => {
        update('LyCompanion');
        open('LyCompanionLock', { companionInfo: entry });
        this.#gifts.chooseFirst();
        this.redraw();
      });
    });
  }
}
