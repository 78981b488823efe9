/*
 * Shows the prizes around the wheel, what a turn costs and how many are left, and plays the draw.
 * The prizes are laid out once in the constructor; `refresh` updates the counts and the cost. A
 * draw asks the server first, and the needle then only acts out a result that is already known.
 * Ten turns or one, and whether to skip the needle, are read from the two tick buttons at the
 * moment they are needed.
 */
import type { BonusesResult } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GObject } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { rememberTick } from '../../shared/ui/choices';
import type { ViewLayer } from '../../shared/ViewLayer';
import { showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyBuddyMass.ui';
import { Needle } from './needle';
import { type Outing, offerIn, own } from './outing';

type Page = PartsOf<typeof ui>['pageDarw']['parts'];

const texts = StrVal.LYBUDDYMASS;
/**
 * The quality at which a prize is worth pointing the needle at when several are won.
 */
const rare = 3;
const tickLength = 5;
/** Where the tag stands that says how many are left. */
const tags = { none: 0, left: 1, right: 2 } as const;

/** A wheel of prizes: each token turns it once. */
export class WheelPage {
  readonly #view: ViewLayer;
  readonly #page: GComponent<Page>;
  /** Keeps fingers away while the needle turns. */
  readonly #mask: GObject;
  readonly #outing: Outing;
  /**
   * The running interval of the needle, or 0 before the first turn.
   */
  #spin = 0;

  constructor(view: ViewLayer, page: GComponent<Page>, mask: GObject, outing: Outing) {
    this.#view = view;
    this.#page = page;
    this.#mask = mask;
    this.#outing = outing;
    const { btn_ten, btn_skipAnim, btn_gift, btn_draw } = page.parts;
    // Comes before `#showCost`, which reads the tick of `btn_ten`.
    rememberTick(btn_ten, FIELD_SV.BUDDY_TEN);
    rememberTick(btn_skipAnim, FIELD_SV.BUDDY_SKIPANIM);
    btn_ten.onClick(() => this.#showCost());
    btn_gift.onClick(() => open('LyBuddyMassGL', offerIn(outing).luckyRoulette));
    btn_draw.onClick(() => this.#draw());
    this.#showPrizes();
    this.#showCost();
  }

  refresh(): void {
    const { totalPumpCount = 0, drawRecords = [] } = own(this.#outing.id) ?? {};
    const { luckyRoulette, guaranteeCount } = offerIn(this.#outing);
    for (const [index, { parts }] of series(this.#page, 'item').entries()) {
      const { id = 0, maxCount = 0 } = luckyRoulette[index] ?? {};
      // A prize with no record has not been won yet, so its full `maxCount` is left.
      const won = drawRecords.find(record => record.id === id)?.count ?? 0;
      parts.last_time1.text = stringFormat(texts.STR18, [maxCount - won]);
    }
    // With a guarantee of 50 and 120 turns made, 30 are left. Right after a multiple of 50 it says
    // 50 again, never 0.
    this.#page.parts.label_baodi.text = stringFormat(texts.STR12, [guaranteeCount - (totalPumpCount % guaranteeCount)]);
    this.#showCost();
  }

  get #count(): 1 | 10 {
    return this.#page.parts.btn_ten.selected ? 10 : 1;
  }

  #showPrizes(): void {
    for (const [index, cell] of series(this.#page, 'item').entries()) {
      const prize = offerIn(this.#outing).luckyRoulette[index];
      // The page may have more cells than there are prizes; the surplus is hidden.
      cell.visible = prize !== undefined;
      if (!prize) continue;
      const { pos, loader_frame, loader_icon, label_number } = cell.parts;
      // Compares the middle of the cell with the middle of the page: at x 300 and width 140 the
      // middle is 370, which is right on a page 720 wide.
      const isRight = cell.x + cell.width / 2 > this.#page.width / 2;
      loader_frame.url = `ui://LyEliteMonster/frame_item${prize.quality}`;
      // Items have a picture of their own by `protoId`; for other prizes the type itself stands
      // for the picture.
      loader_icon.url = getItemIconUrl(prize.type === bonusType.item ? prize.protoId : prize.type);
      label_number.text = prize.count;
      pos.selectedIndex = !prize.maxCount ? tags.none : isRight ? tags.right : tags.left;
    }
  }

  #showCost(): void {
    this.#page.parts.btn_draw.title = this.#count === 10 ? texts.STR10 : texts.STR9;
    // The page itself is passed as the group, since the parts that show the cost lie directly on
    // it.
    setNeedItemGroup(this.#page, getItemIconUrl(bonusType.buddyToken), own(this.#outing.id)?.pumpCount ?? 0, this.#count);
  }

  #draw(): void {
    this.#view.ask('animalFairylandDraw', { activityId: this.#outing.id, count: this.#count }, ({ ids, bonusesResult }) => {
      // The tick is read when the answer arrives, so it can still be changed while waiting.
      if (this.#page.parts.btn_skipAnim.selected) showBonusesResult(bonusesResult);
      else this.#turn(this.#cellOf(ids), bonusesResult);
    });
  }

  /** Of several prizes the needle shows the first rare one; without one it stops before the first cell. */
  #cellOf(ids: readonly number[]): number {
    const [only = 0] = ids;
    // Ids are taken as places counted from 1, so a single id 7 gives cell 6. Of ten, the first
    // with quality 3 decides: if that is id 4, the cell is 3. An empty answer gives -1, as does a
    // draw without a rare prize.
    const shown = ids.length > 1 ? (ids.find(id => offerIn(this.#outing).luckyRoulette[id - 1]?.quality === rare) ?? 0) : only;
    return shown - 1;
  }

  /**
   * A new needle starts from angle 0 each time, wherever the last one stopped.
   */
  #turn(cell: number, won: BonusesResult): void {
    const { img_point } = this.#page.parts;
    const needle = new Needle(cell);
    // Two intervals would both turn the same picture, so an earlier one is ended first.
    this.#view.clearInterval(this.#spin);
    this.#mask.visible = true;
    this.#spin = this.#view.setInterval(() => {
      const isThere = needle.tick();
      // Set before the check, so that the last step is shown too. The result and the release of
      // the mask wait until the needle has arrived.
      img_point.rotation = needle.angle;
      if (!isThere) return;
      this.#view.clearInterval(this.#spin);
      showBonusesResult(won);
      this.#mask.visible = false;
    }, tickLength);
  }
}
