/*
 * Shows one art of the player and carries out what can be done with it. The buttons get their
 * handlers once, when the window opens, and a redraw then looks up the current record and derives
 * texts, visibility, costs and red dots from it. Wearing, levelling and resetting go to the
 * server, and their answers lead back to the redraw. The tick for many levels is shared state: it
 * sets both the cost that is shown and the count that is asked for. On closing, two other windows
 * are told to update.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { open, update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { artSkill } from '../../shared/ui/arts';
import { hangJadePurse, offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl, listItems, setNeedItemGroup } from '../../shared/ui/cells';
import { layOver } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Theurgy } from '../../state/model/records';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { costOfLevels } from '../../tables/arts';
import { bonusType } from '../../vocabulary/constants/items';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import { canBreakThrough, canLevelUp, current, showAbout, topLevel, topPhase, typeSealNumber } from './arts';
import type ui from './LyTheurgyInfo.ui';
import type { reset } from './LyTheurgyInfo.ui';
import { hasSecondSeal, showSealPlaces } from './seals';

const texts = StrVal.LYTHEURGY;
/** Levels that the tick raises an art by at once. */
const stride = 10;

/**
 * Read anew at each call, so a redraw after an answer shows what the player has by then.
 */
const base = () => GameServerData.getInstance().getPlayerFullInfo().base;
const levelItem = (): string => LocaleData.getTheurgyRoot().levelUpItemId;

/**
 * What it takes to go from one level to another. The same sum serves the next level, a stride of
 * several and the refund of a reset, which counts from level 1.
 */
const costOf = (from: number, to: number) => costOfLevels(LocaleData.getRows('Theurgy.theurgyLevel'), from, to);

/** An art of the player: worn, raised, sealed, or taken back to its beginning. */
export class LyTheurgyInfo extends ViewLayer<typeof ui> {
  #art!: Theurgy;

  onViewCreate({ theurgyInst }: { readonly theurgyInst: Theurgy }): void {
    this.#art = theurgyInst;
    // Opening the window counts as having seen the art, so the mark is taken off the very record
    // that was passed in.
    delete theurgyInst.new;
    bringUp(this, this.parts.main);
    // This has to come before the redraw, because it restores the tick that the cost is worked out
    // from.
    this.#hang();
    this.redraw();
  }

  override onViewShowFront(): void {
    this.redraw();
  }
  override onViewDestroy(): void {
    update('LyTheurgy');
    update('LyTheurgyGroupInfo');
  }

  #hang(): void {
    const { btn_add1, btn_add2, btn_chuzhan, btn_chongzhi, btn_tupo, btn_sj, btn_isTen } = this.parts.main.parts;
    btn_add1.parts.loader_icon.url = getItemIconUrl(levelItem());
    btn_add1.parts.btn_add.onClick(() => offerItem(levelItem(), () => this.redraw()));
    hangJadePurse(btn_add2, btn_add2.parts.loader_icon);
    // Anything but a stored 1, including nothing stored yet, leaves the tick off.
    btn_isTen.selected = LocaleUser.getGlobal(FIELD_SV.THEURGY_TENUP) === '1';
    btn_isTen.onClick(() => {
      LocaleUser.saveGlobal(FIELD_SV.THEURGY_TENUP, btn_isTen.selected ? '1' : '0');
      this.#showCost();
    });
    btn_chuzhan.onClick(() => this.#wear());
    btn_chongzhi.onClick(() => this.#tryReset());
    // The handlers read the field when clicked, so they get the record of the latest redraw and
    // not the one the window was opened with.
    btn_tupo.onClick(() => open('LyTheurgyTuPo', this.#art));
    btn_sj.onClick(() => this.#levelUp());
  }

  // ---- what there is

  override redraw(): void {
    // An answer from the server may have brought a newer record, so the field is renewed before
    // anything below reads it.
    this.#art = current(this.#art);
    const { main } = this.parts;
    const { cfgId, phase, level, status } = this.#art;
    const { label_skillDes, btn_chuzhan, n121, group_maxPhase, n115, group_max, btn_add1, btn_add2, btn_tupo, btn_sj } = main.parts;
    showAbout(main, this.#art);
    label_skillDes.parts.label_skillDes.text = artSkill(cfgId, phase)?.desc ?? '';
    btn_chuzhan.visible = status === 0;
    // The two groups are opposites: below the top phase the breakthrough is offered, and at the
    // top the note takes its place. Levels work the same way two lines on.
    n121.visible = phase < topPhase();
    group_maxPhase.visible = !n121.visible;
    n115.visible = level < topLevel();
    group_max.visible = !n115.visible;
    btn_add1.parts.label_number.text = owned(levelItem());
    btn_add2.parts.label_number.text = base().stone;
    this.#showSeals();
    this.#showCost();
    const dots = PointRedData.getInstance();
    dots.updateManualPoint(btn_tupo, canBreakThrough(this.#art));
    dots.updateManualPoint(btn_sj, canLevelUp(this.#art));
  }

  #showSeals(): void {
    const { loader_yj1, loader_yj2 } = this.parts.main.parts;
    const { type, level, seal } = this.#art;
    const { seal1Level, seal2Level } = LocaleData.getTheurgyRoot();
    showSealPlaces(
      [
        [loader_yj1, loader_yj1.parts.label_name],
        [loader_yj2, loader_yj2.parts.label_name],
      ],
      this.#art,
    );
    loader_yj2.visible = hasSecondSeal(this.#art);
    const places = [
      [loader_yj1, seal1Level],
      [loader_yj2, seal2Level],
    ] as const;
    places.forEach(([place, opening], pos) => {
      // The opening level itself is enough: a place that opens at 30 can be clicked at level 30
      // but not at 29.
      const isOpen = level >= Number(opening);
      place.setClick(isOpen ? () => open('LyTheurgySeal', { theurgyInst: this.#art, pos }) : undefined);
      // The dot needs an open place, nothing set in it, and at least one seal counted for the type
      // of this art.
      PointRedData.getInstance().updateManualPoint(place, isOpen && !seal[pos] && typeSealNumber(type) > 0);
    });
  }

  /** With the tick as far as the phase allows, ten levels at most. */
  get #stride(): number {
    const cap = Number(LocaleData.getTheurgPhase(this.#art.phase)?.levelCap);
    const left = cap - this.#art.level;
    // With a cap of 40, level 37 gives 3 and level 25 gives the full 10. At the cap nothing is
    // left, and the stride is 10 again. A phase without a row makes the cap NaN, which fails the
    // comparison and also ends at 10.
    return left > 0 && left < stride ? left : stride;
  }
  get #count(): number {
    return this.parts.main.parts.btn_isTen.selected ? this.#stride : 1;
  }

  #showCost(): void {
    const { btn_isTen, group_needThe, needItem1, needItem2 } = this.parts.main.parts;
    const { cfgId, phase, level } = this.#art;
    // The price covers as many levels as the tick asks for: at level 37 with 3 left under the cap
    // it runs from 37 to 40.
    const { money, items } = costOf(level, level + this.#count);
    const held = GameServerData.getInstance().getTheurgyFragNumber(cfgId);
    const fragment = `ui://CCommon/suipian_${LocaleData.getTheurgyById(cfgId)?.icon}`;
    // The caption names the stride whether or not the tick is set, so near the cap it reads less
    // than ten.
    btn_isTen.parts.n4.text = stringFormat(texts.STR30, [this.#stride]);
    setNeedItemGroup(needItem1, getItemIconUrl(levelItem()), owned(levelItem()), items);
    setNeedItemGroup(needItem2, getItemIconUrl(bonusType.money), base().money, money);
    setNeedItemGroup(group_needThe, fragment, held, LocaleData.getTheurgPhase(phase)?.fragAmount ?? 0);
  }

  // ---- what can be done

  #wear(): void {
    this.ask('theurgyAttach', { theurgyId: this.#art.cfgId }, () => {
      showMsgTip(texts.STR49);
      this.redraw();
    });
  }

  /** Who can pay for one level may ask for more: the server gives as many as there is enough for. */
  #levelUp(): void {
    const { money, items } = costOf(this.#art.level, this.#art.level + 1);
    // Money is looked at before the item, so if both are short only the money is offered. Having
    // exactly the price is enough. Both offers redraw once something was bought, and the player
    // then presses again.
    if (base().money < money) {
      open('LyGuideGetItem', { bonuseItem: getBonuseItem(bonusType.money, undefined, undefined, 1), buyCall: () => this.redraw() });
    } else if (owned(levelItem()) < items) offerItem(levelItem(), () => this.redraw());
    else this.ask('theurgyLevelUp', { theurgyId: this.#art.cfgId, count: this.#count }, () => this.redraw());
  }

  #tryReset(): void {
    const { cfgId, level } = this.#art;
    // An art at level 1 has had nothing spent on its levels, so there would be nothing to give
    // back.
    if (level === 1) {
      showMsgTip(texts.STR50);
      return;
    }
    // The refund is fixed before the question is asked. Once the reset is answered, the redraw
    // renews the record, and its old level can no longer be read from there.
    const { money, items } = costOf(1, level);
    const refund = [
      getBonuseItem(bonusType.money, undefined, undefined, money),
      getBonuseItem(bonusType.item, undefined, levelItem(), items),
    ];
    const question = layOver<typeof reset>(this.getUiPanel(), 'LyTheurgy', 'group_reset');
    const { btn_back, main } = question.parts;
    const { group_needThe, list_item, btn_chongzhi } = main.parts;
    setNeedItemGroup(group_needThe, getItemIconUrl(bonusType.stone), base().stone, LocaleData.getTheurgyRoot().resetStoneAmount);
    listItems(list_item, refund);
    btn_back.onClick(() => question.dispose());
    btn_chongzhi.onClick(() =>
      this.ask('theurgyReset', { theurgyId: cfgId }, () => {
        // The window is redrawn first, then the reward is shown, and the question goes last.
        this.redraw();
        showItemReward({ bonuseItems: refund });
        question.dispose();
      }),
    );
  }
}
