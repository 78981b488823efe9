/*
 * Lists the gifts a friend likes and sends the chosen one to the server. `show` stores the friend,
 * the liked ids and the choice, and the click handlers wired in the constructor read them later,
 * so a press on the button before the first `show` does nothing. After a reply `LyCompanion` is
 * updated, the effects play and the owner's `given` runs, in that order.
 */
import type { Companion } from '#generated/messages';
import type { CompanionCompanion } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, openAbove, update } from '../../foundation/views';
import { offerItem, owned } from '../../shared/ui/bag';
import { setUIGroupItem } from '../../shared/ui/cells';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { loadSpineEffAndShow, playOnce } from '../../shared/ui/effects';
import { anchorOf } from '../../shared/ui/places';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Reply } from '../../state/model/group';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { UI_EFF } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import { thresholdLine } from './companions';
import type ui from './LyCompanionInfo.ui';

const texts = StrVal.LYCOMPANION;

/** What a friend likes to be given, and the giving. */
export class Gifts {
  readonly #screen: ViewLayer<typeof ui>;
  readonly #given: () => void;
  #friend: Companion | undefined;
  /**
   * Holds ids in the order of the rows, since a click tells an index and not an id.
   */
  #liked: readonly string[] = [];
  #chosen: string | undefined;

  constructor(screen: ViewLayer<typeof ui>, given: () => void) {
    this.#screen = screen;
    this.#given = given;
    const { btn_isTen, btn_increaseCompanionLiking, list_likingProp } = screen.parts.main.parts;
    // The tick is kept under this key, and `#give` reads it from there and not from the button.
    rememberTick(btn_isTen, FIELD_SV.COMPANION_LIKING);
    btn_increaseCompanionLiking.onClick(() => this.#give());
    list_likingProp.onClickItem(index => {
      this.#chosen = this.#liked[index];
    });
  }

  /** Somebody new begins with what he likes first. */
  chooseFirst(): void {
    // Call this before `show`: that one fills in the first gift where nothing is chosen.
    this.#chosen = undefined;
  }

  /** The chosen gift stays chosen with whomever one looks at. */
  show(friend: Companion, { likingItemId }: CompanionCompanion): void {
    const { list_likingProp } = this.#screen.parts.main.parts;
    this.#friend = friend;
    this.#liked = likingItemId.split(',');
    // Fills a gap but replaces nothing: for "12,15" a missing choice becomes "12", while a "15"
    // chosen earlier stays.
    this.#chosen ??= this.#liked[0];
    list_likingProp.itemRenderer = (index, cell) => {
      const id = this.#liked[index] ?? '';
      const bonuseItem = getBonuseItem(bonusType.item, undefined, id, owned(id));
      setUIGroupItem(bonuseItem, cell.parts.group_item);
      // Dimmed when one has none, yet it may still be the chosen gift.
      cell.parts.group_item.alpha = owned(id) ? 1 : 0.5;
      cell.parts.btn_select.setClick(() => openAbove('LyItemTips', { bonuseItem, ...anchorOf(cell) }));
    };
    list_likingProp.numItems = this.#liked.length;
    list_likingProp.selectedIndex = this.#liked.indexOf(this.#chosen ?? '');
  }

  #give(): void {
    const friend = this.#friend;
    const itemId = this.#chosen;
    if (!friend || !itemId) return;
    // `phase` is taken before asking, because the reply carries the friend as he is afterwards and
    // only the difference shows that a stage was reached.
    const { companionId, phase } = friend;
    // Counted before the request, so the last callback offers the item by what was there when the
    // button was pressed.
    const held = owned(itemId);
    this.#screen.ask(
      'increaseCompanionLiking',
      { companionId, itemId: Number(itemId), count: isTicked(FIELD_SV.COMPANION_LIKING) ? 10 : 1 },
      reply => {
        update('LyCompanion');
        this.#celebrate(reply, phase, itemId);
        this.#given();
      },
      () => {
        if (held < 1) offerItem(itemId);
      },
    );
  }

  #celebrate({ companion, itemRemoves }: Reply<'increaseCompanionLiking'>, phase: number, itemId: string): void {
    const { loader_spine_level, loader_spine_exp, label_likingStage, label_likingUp, t0 } = this.#screen.parts.main.parts;
    playOnce(loader_spine_level, 'jm_shouyou_xin');
    loadSpineEffAndShow(loader_spine_exp, UI_EFF.loader_spine_exp, false);
    label_likingStage.visible = companion.phase !== phase;
    if (companion.phase !== phase) {
      // `phase` is the old one: a friend who was at 2 gets the line for 3. The return then skips
      // the line of points, as `LyCompanionLevel` opens instead.
      label_likingStage.text = thresholdLine(phase + 1);
      open('LyCompanionLevel', { companionInfo: companion });
      return;
    }
    const points = Number(LocaleData.getCompanionlikingValueByItemId(itemId)?.value);
    // Counts what the reply says was taken, not what was asked for: 10 items at 5 points each show
    // 50, and no removal shows 0.
    label_likingUp.text = stringFormat(texts.STR28, [(itemRemoves?.[0]?.count ?? 0) * points]);
    t0.play();
  }
}
