/*
 * Runs the inn, where tea or an advert is exchanged for retainers and fragments. Opening starts
 * the animations, wires the buttons and then calls redraw, which reads the player's record anew
 * and is also handed on as the callback wherever counts may change. Cups go through the TeaTable
 * and adverts through a request of their own, but both deliver their debris to #stamp. That plays
 * the seal, or skips it if the player ticked so, and opens the reward view.
 */
import type { EliteMonsterDebris } from '#generated/messages';
import { stringFormat, TimeToDateStr } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { isBinaryExamine, isSaleOffBranch01 } from '../../foundation/platform';
import { open, statics, update } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { advertsToday, watchAdvert } from '../../shared/ui/adverts';
import { hangJadePurse, offerItem, owned } from '../../shared/ui/bag';
import { getItemIconUrl } from '../../shared/ui/cells';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { getQualityColor } from '../../shared/ui/colours';
import { showLifeCardGift, showWeekCardGift } from '../../shared/ui/dailyGifts';
import { crossClouds } from '../../shared/ui/effects';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { layOver } from '../../shared/ui/places';
import { setButtonIcon } from '../../shared/ui/prices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { cupsToLegend, cupsToMyth, teaAdverts } from '../../tables/retainers';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { explainChest, milestones, showChestIcon } from './chests';
import type ui from './LyEliteDraw.ui';
import type { odds } from './LyEliteDraw.ui';
import { model, player } from './retainers';
import { type Cups, TeaTable, tea } from './tea';

const texts = StrVal.LYELITEMONSTER;
/** The day on which the player last saw that there is tea for five. */
const seenKey = 'LyEliteDrawRedPoint';
/** The number stands by itself in its sentence, like one written into a form. */
const filledIn = '[color=#ffe6a8] {0} [/color]';
/** The retainers' own entry of the week card. */
const retainerEntry = 2;

/**
 * The day comes from the server's time, both when it is saved and when it is compared.
 */
const today = (): string => TimeToDateStr(model().getServerTime());

/** The inn: whoever is treated to tea leaves his card. */
export class LyEliteDraw extends ViewLayer<typeof ui> {
  /**
   * The day is saved only when the screen opens with five cups or more. Whoever looks in with
   * three cups and gets two more later that day can therefore still see the mark.
   */
  static isViewRedPoint(): boolean {
    return model().isActivationSys(SYSYTEM_ID.elite) && owned(tea()) >= 5 && LocaleUser.getUser(seenKey) !== today();
  }

  /**
   * The seal and the chest are fields because #stamp and #showChest change their animation later;
   * the hostess keeps the one she starts with.
   */
  readonly #seal = new SpinePlayer();
  readonly #chest = new SpinePlayer();
  readonly #table = new TeaTable(this);

  onViewCreate(): void {
    const { btn_back, mian, loader3d_join } = this.parts;
    const { loader_role, loader_dask, loader_bx, draw } = mian.parts;
    // Everything in mian stays hidden until crossClouds calls back, and btn_back has no handler
    // before then either.
    mian.visible = false;
    crossClouds(loader3d_join, () => {
      btn_back.onClick(() => this.close());
      mian.visible = true;
      new SpinePlayer().loadSpine(host => host.playAnimation('stand', true), loader_role, 'jm_menkechouka_yaoyue');
      this.#seal.loadSpine(seal => seal.playAnimation('stand', true), loader_dask, 'jm_menke_chouka');
    });
    if (owned(tea()) >= 5) LocaleUser.saveUser(seenKey, today());
    // The redraw at the end of this method may come before the skeleton is there, and #showChest
    // then skips the chest. This callback draws again once it has loaded.
    this.#chest.loadSpine(() => this.redraw(), loader_bx, 'ui_xiaobaoxiang');
    this.#wireButtons();
    this.#wireTea();
    this.#wireMilestones();
    this.redraw();
    // This needs the value that redraw has just set. With the layout's max of 200 and width of
    // 176, 150 cups scroll the road by 132, exactly one step.
    const { value, max, width } = draw.parts.pro_score;
    draw.scroll.x = (value / max) * width;
  }

  override onViewShowFront(): void {
    this.redraw();
    this.#table.offerGift();
  }
  /**
   * An update may carry a gift, a wish to redraw, both or nothing. The gift is only remembered
   * here; onViewShowFront is where the table is told to offer it.
   */
  override onViewUpdate(news?: { readonly giftId?: number; readonly refreshUI?: boolean }): void {
    if (news?.giftId) this.#table.remember(news.giftId);
    if (news?.refreshUI) this.redraw();
  }
  override onViewDestroy(): void {
    update('LyEliteMonster');
    update('LyEliteDisperse');
    PointRedData.getInstance().updatePointChild(PointRedType.LyEliteDraw);
  }

  #wireButtons(): void {
    const { btn_close, btn_card, btn_zs, btn_bx, btn_gl, btn_skip, group_add1, group_add2 } = this.parts.mian.parts;
    btn_close.onClick(() => this.close());
    btn_card.visible = btn_zs.visible = !isBinaryExamine();
    btn_card.onClick(() => open('LyPayUniteWeekCard', { type: 1 }));
    btn_zs.onClick(() => open('LyPayUniteWeekCard', { type: 0 }));
    btn_bx.onClick(() => open('LyEliteDrawGift'));
    btn_gl.onClick(() => this.#showOdds());
    rememberTick(btn_skip, FIELD_SV.ElLITE_SKIPANIM);
    group_add1.parts.loader_item.url = getItemIconUrl(tea());
    group_add1.onClick(() => offerItem(tea(), () => this.redraw()));
    hangJadePurse(group_add2, group_add2.parts.loader_item);
  }

  #wireTea(): void {
    const { btn_one, btn_five, btn_ad } = this.parts.mian.parts;
    setButtonIcon(btn_one, tea(), texts.STR9).onClick(() => this.#serve(1));
    setButtonIcon(btn_five, tea(), texts.STR10).onClick(() => this.#serve(5));
    btn_ad.onClick(() => this.#watch());
    // The mark hangs on the button for five cups, the same number that isViewRedPoint asks for.
    PointRedData.getInstance().registerPoint(btn_five, PointRedType.LyEliteDraw);
  }

  /** The last milestone stands at the end of the way, under the great chest. */
  #wireMilestones(): void {
    const { draw, n108 } = this.parts.mian.parts;
    draw.onClick(() => open('LyEliteDrawGift'));
    n108.text = milestones().at(-1)?.times ?? '';
    draw.parts.list_item.itemRenderer = (index, { parts: { c1, line, group_item, label_score } }) => {
      // Place 0 is the start of the road and has no row, so place 1 shows milestones()[0].
      const row = milestones()[index - 1];
      const isReached = player().base.elityMonsterDrawCardRewardCount >= Number(row?.times ?? 0);
      group_item.visible = row !== undefined;
      label_score.text = row?.times ?? '0';
      c1.selectedIndex = isReached ? 0 : 1;
      // The line reaches back to the mark before this one, and the start has none before it.
      line.visible = isReached && row !== undefined;
      if (!row) return;
      showChestIcon(group_item, row);
      group_item.setClick(event => {
        // The road has a click of its own that opens LyEliteDrawGift. Without this, a tap on a
        // chest would explain it and open that view as well.
        event.stopPropagation();
        explainChest(row, group_item);
      });
    };
    // The start takes up one place, so the last milestone drops off the list: of 20 milestones,
    // place 19 shows the nineteenth, and the twentieth is the one written in n108.
    setFguiGlistDelayNumItems(draw.parts.list_item, milestones().length);
  }

  override redraw(): void {
    const { group_add1, group_add2, label_drawTimes, label_baodi, btn_ad, draw, group_left, group_right } = this.parts.mian.parts;
    const { base, elitemonsterInfo } = player();
    group_add1.parts.label_number.text = owned(tea());
    group_add2.parts.label_number.text = base.stone;
    const { guaranteed_base_number, dailyRecruitLimit } = LocaleData.getEliteMonsterRoot();
    const left = elitemonsterInfo.eliteMonsterRecruitLimit || dailyRecruitLimit;
    // Formatted twice: the number first gets its colour, then the coloured piece goes into the
    // sentence.
    label_drawTimes.text = stringFormat(texts.STR55, [stringFormat(filledIn, [left])]);
    const adverts = advertsToday(teaAdverts);
    btn_ad.visible = adverts.left > 0 && !isSaleOffBranch01();
    btn_ad.title = stringFormat(texts.STR54, [adverts.left, adverts.most]);
    // The remainder falls back to 0 at each multiple of cupsToMyth, and the number shown then
    // starts again from guaranteed_base_number. From cupsToLegend on, only STR49 is still
    // promised.
    const served = base.elityMonsterPitySystemCount % cupsToMyth;
    const sure = served < cupsToLegend ? [texts.STR48, texts.STR49] : [texts.STR49];
    label_baodi.text = stringFormat(texts.STR47, [Number(guaranteed_base_number) - served, ...sure]);
    draw.parts.pro_score.value = base.elityMonsterDrawCardRewardCount;
    draw.parts.list_item.numItems = milestones().length;
    this.#showChest();
    const again = () => this.redraw();
    showWeekCardGift(this, group_left, retainerEntry, again);
    // Without the statics of that view the result is undefined, which the comparison turns into
    // false.
    const hasCard = statics('LyPayUniteWeekCard')?.isViewRedPointLife() === true;
    showLifeCardGift(this, group_right, 'takeEliteMonsterCardCard', hasCard, again);
  }

  /** It shakes while something waits in it, most of all for the last milestone. */
  #showChest(): void {
    const earned = player().base.elityMonsterDrawCardReward;
    // The last milestone is asked about first, since its reward would also satisfy the plain check
    // for any reward.
    const isLast = earned.includes(Number(milestones().at(-1)?.id));
    const animation = isLast ? 'stand_3' : earned.length ? 'stand_2' : 'stand_1';
    if (this.#chest.getSpineSke()) this.#chest.playAnimation(animation, true);
  }

  #serve(cups: Cups): void {
    const again = () => this.redraw();
    this.#table.serve(cups, debris => this.#stamp(cups === 1 ? 'L' : 'B', debris), again);
  }

  /**
   * The request goes out from the callback of watchAdvert, and its answer gets the same seal as a
   * single cup.
   */
  #watch(): void {
    watchAdvert(this, () => this.ask('recruitEliteMonsterForAd', {}, ({ debris }) => this.#stamp('L', debris)));
  }

  /** The seal comes down on the invitations, and whoever answers them shows himself. */
  #stamp(animation: 'L' | 'B', debris: readonly EliteMonsterDebris[]): void {
    const show = () => {
      this.redraw();
      open('LyEliteDrawReward', { debris });
    };
    if (isTicked(FIELD_SV.ElLITE_SKIPANIM)) {
      show();
      return;
    }
    const { btn_back, mian } = this.parts;
    // Touch is off while the seal falls, so no second draw or closing can cut in. Only the
    // callback below turns it on again, so any new way out of the animation must do so too.
    btn_back.touchable = mian.touchable = false;
    this.#seal.playAnimation(animation, false, 1, null, () => {
      btn_back.touchable = mian.touchable = true;
      show();
      this.#seal.playAnimation('stand', true);
    });
  }

  /** How likely everybody is, whole or in pieces. */
  #showOdds(): void {
    const panel = layOver<typeof odds>(this.getUiPanel(), 'LyEliteMonster', 'group_mainGL');
    const rows = LocaleData.getRows('EliteMonster.qualityprobability');
    // The first half of the rows is for whole retainers, the second for fragments in the same
    // order. With 10 rows there are 5 qualities, and row 0 pairs with row 5.
    const qualities = rows.length / 2;
    // Number drops the zeros that toFixed leaves: '0.015' becomes '1.50' and then 1.5%.
    const percent = (probability: string | undefined) => `${Number((100 * Number(probability)).toFixed(2))}%`;
    panel.parts.btn_back.onClick(() => panel.dispose());
    panel.parts.list_gl.itemRenderer = (index, { parts: { loader_full, loader_suip, label_name, label_1, label_2 } }) => {
      const [whole, pieces] = [rows[index], rows[index + qualities]];
      loader_full.url = `ui://CCommon/frame_gailvdi${whole?.quality}`;
      loader_suip.url = `ui://CCommon/frame_gailvdi${pieces?.quality}`;
      label_name.text = StrVal.MAGIC_QUALITY_NAME[index] ?? '';
      label_1.text = percent(whole?.probability);
      label_2.text = percent(pieces?.probability);
      for (const label of [label_name, label_1, label_2]) label.strokeColor = getQualityColor(whole?.quality ?? 0);
    };
    panel.parts.list_gl.numItems = qualities;
  }
}
