import type { Equip } from '#generated/messages';
import { ease } from '../../engine/ease';
import { GTween } from '../../engine/tween';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgBox } from '../../foundation/flow';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { type News, opened, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { setUIGroupEquip } from '../../shared/ui/cells';
import { rememberTick } from '../../shared/ui/choices';
import { getDiaoyuSpineName, showSpine } from '../../shared/ui/effects';
import { attrDesc, attrName, attrText, basics, gradeName, showQuality, specialsOf } from '../../shared/ui/equipment';
import { centre } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE, SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import type { attrLine } from './cells.ui';
import type ui from './LyAttachEquip.ui';

type AttrLine = GComponent<PartsOf<typeof attrLine>>;

interface Params {
  /** Auto-fishing has stopped here and waits for the decision. */
  readonly automation?: boolean;
  /** Which of the catches. */
  readonly equipIndex?: number;
}

/** One side of the comparison: the lines of a special, and what holds them. */
interface Special {
  readonly group: { visible: boolean };
  readonly line: AttrLine;
  readonly desc: GTextField;
}

/** Seconds that the lake takes to fade, and the catch to come up. */
const fade = 0.14;
const flight = 0.36;
/** How large a catch lies beside the water. */
const asCaught = 0.55;
/** Room for a name on its plate. */
const widest = 300;
const mostSpecials = 2;
/** One of them with the gap above it. */
const specialHeight = 110;
const better = 0x2b841c;
const worse = 0xc33312;
const plain = 0x2c241c;
const { STR1: nameFormat, ...texts } = StrVal.LYATTACHEQUIP;
/** The server no longer has the catch. */
const isGone = (errorcode: number | string): boolean =>
  errorcode === PErrCode.equip_forge_not_found || errorcode === PErrCode.equip_breakdown_empty;

/** Sets a catch beside what is worn in its place: wear it, or break it down. */
export class LyAttachEquip extends ViewLayer<typeof ui> {
  /** The tutorial has it open even while it holds back everything else. */
  static isGuideCanPush = false;
  /** What the player does not want to be asked again before the next start. */
  static isAttachCheckSel = false;
  static isBreakdownCheckSel = false;

  #isAutomation = false;
  #equipIndex = 0;
  /** Which piece that is, wherever it lies among the catches meanwhile. */
  #eid = 0;
  /** How much lower than laid out the sheet begins. */
  #drawnIn = 0;

  onViewCreate({ automation = false, equipIndex = 0 }: Params = {}): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    this.#isAutomation = automation;
    this.#equipIndex = equipIndex;
    const { btn_close, btn_automatic } = this.parts;
    rememberTick(btn_automatic, FIELD_SV.EQUIP_BREAKDOWN);
    btn_close.onClick(() => {
      if (this.#isAutomation) update('LyMainPage', { UpDateAutomation: true, hideEff: true });
      this.close();
    });
    this.#showPlayer();
    this.initialize();
    this.#rise();
  }

  /** The lake fades, and the catch comes along from where it lies there. The buttons answer at once. */
  #rise(): void {
    const panel = this.getUiPanel();
    const { loader_catch, loader_spine_catch } = this.parts;
    const lake = opened('LyMainPage')?.placeOfCatch(this.#eid);
    panel.alpha = 0;
    this.viewTween(panel).to(fade, { alpha: 1 }).start();
    if (!lake) return;
    const { x, y } = loader_catch;
    const start = panel.globalToLocal(lake.x, lake.y);
    loader_catch.setPosition(start.x - loader_catch.width / 2, start.y - loader_catch.height / 2);
    loader_catch.setScale(asCaught);
    loader_spine_catch.alpha = 0;
    this.viewTween(loader_catch)
      .to(flight, { x, y, scaleX: 1, scaleY: 1 }, { easing: ease.CubicInOut })
      .call(() => {
        loader_spine_catch.alpha = 1;
      })
      .start();
  }

  override onViewDestroy(): void {
    opened('LyMainPage')?.brighten();
  }

  override onViewUpdate({ isAutomation }: { readonly isAutomation: boolean }): void {
    this.#isAutomation = isAutomation;
  }

  /** The decision may have arrived, although its answer was lost with the line. */
  override redraw(): void {
    this.#turnTo(this.#eid);
  }

  #turnTo(eid: number | undefined): void {
    this.#equipIndex = GameServerData.getInstance()
      .getPlayerFullInfo()
      .forgeEquips.findIndex(equip => equip.eid === eid);
    this.initialize();
  }

  /** Shows the chosen catch. One that is gone meanwhile leaves nothing to decide. */
  initialize(): void {
    const { forgeEquips, battleEquips } = GameServerData.getInstance().getPlayerFullInfo();
    const caught = forgeEquips[this.#equipIndex];
    if (!caught) {
      this.#leave({ UpDateEquips1: true });
      return;
    }
    this.#eid = caught.eid;
    const worn = battleEquips.find(({ slot }) => slot === caught.slot);
    const { btn_breakdown, btn_attach, btn_attach1 } = this.parts;
    if (!worn) this.#showEmpty(caught.slot);
    const shown = this.#showCaught(caught, worn?.attrs.split(','));
    this.#drawIn(Math.max(shown, worn ? this.#showWorn(worn) : 0));
    this.#showPower(caught.diffCombatPower ?? 0);
    const isBetter = !worn || (caught.diffCombatPower ?? 0) > 0;
    btn_attach.parts.advice.selectedIndex = Number(isBetter);
    btn_breakdown.parts.advice.selectedIndex = Number(!isBetter);
    this.#celebrate(caught);
    btn_breakdown.setClick(() => this.#tryBreakdown(caught));
    btn_attach.setClick(() => this.#tryReplace(caught));
    btn_attach1.setClick(() => this.#attach(caught, () => this.#leave({ UpDateEquips: true, data: caught, isAttach1: true })));
  }

  /** The place that waits for the catch stands beside it. Whoever comes here stays: a slot is never empty again. */
  #showEmpty(slot: number): void {
    const { c1, label_slot, group_power, btn_automatic } = this.parts;
    if (c1.selectedIndex === 1) return;
    c1.selectedIndex = 1;
    label_slot.text = LocaleData.getRows('Equip.slot').find(({ id }) => id === `${slot}`)?.name ?? '';
    group_power.y += btn_automatic.height / 2;
  }

  #showWorn(worn: Equip): number {
    const { label_name, img_quality, img_icon, list_attr } = this.parts;
    const { group_special1, group_attr1, label_dec1, group_special2, group_attr2, label_dec2 } = this.parts;
    const values = worn.attrs.split(',');
    writeName(label_name, texts.STR2, worn);
    showQuality(label_name, img_quality, worn.quality);
    setUIGroupEquip(worn, img_icon, () => {});
    list_attr.itemRenderer = (id, line) => this.loadAttr(line, { id, attr: values[id] ?? '0', url: '' });
    list_attr.numItems = basics;
    return this.#showSpecials(values, [
      { group: group_special1, line: group_attr1, desc: label_dec1 },
      { group: group_special2, line: group_attr2, desc: label_dec2 },
    ]);
  }

  #showCaught(caught: Equip, old: readonly string[] | undefined): number {
    const { label_nameNew, img_qualityNew, img_iconNew, list_attrNew } = this.parts;
    const { group_specialNew1, group_attr1New, label_dec1New, group_specialNew2, group_attr2New, label_dec2New } = this.parts;
    const values = caught.attrs.split(',');
    writeName(label_nameNew, texts.STR3, caught);
    showQuality(label_nameNew, img_qualityNew, caught.quality);
    setUIGroupEquip(caught, img_iconNew, () => {});
    list_attrNew.itemRenderer = (id, line) => {
      const attr = values[id] ?? '0';
      this.loadAttr(line, { id, attr, url: old ? markOf(attr, old[id]) : 'n31' });
    };
    list_attrNew.numItems = basics;
    return this.#showSpecials(
      values,
      [
        { group: group_specialNew1, line: group_attr1New, desc: label_dec1New },
        { group: group_specialNew2, line: group_attr2New, desc: label_dec2New },
      ],
      old,
    );
  }

  /** There is room for two. Answers how many there are. */
  #showSpecials(values: readonly string[], places: readonly Special[], old?: readonly string[]): number {
    const specials = specialsOf(values).slice(0, places.length);
    places.forEach(({ group, line, desc }, index) => {
      const special = specials[index];
      group.visible = special !== undefined;
      if (!special) return;
      const before = old?.[special.id];
      this.loadAttr(line, { ...special, url: before === '0' ? 'new' : markOf(special.attr, before) });
      desc.text = attrDesc(special);
    });
    return specials.length;
  }

  /** Without specials the sheet is smaller: it begins lower. The buttons stay, so that a finger finds them from catch to catch. */
  #drawIn(specials: number): void {
    const { group_scene, loader_catch, group_upper, img_paper, img_old, img_empty, img_new } = this.parts;
    const drawnIn = (mostSpecials - specials) * specialHeight;
    const by = drawnIn - this.#drawnIn;
    this.#drawnIn = drawnIn;
    // Still on its way, it would come to where its place was.
    GTween.kill(loader_catch, true);
    for (const part of [group_scene, loader_catch, img_paper, group_upper]) part.y += by;
    for (const paper of [img_paper, img_old, img_empty, img_new]) paper.height -= by;
  }

  loadAttr(line: AttrLine, { url, ...attr }: { readonly id: number; readonly attr: string; readonly url: string }): void {
    const { label_name, label_num, img_icon } = line.parts;
    label_name.text = attrName(attr);
    label_num.text = attrText(attr);
    img_icon.url = url && `ui://CCommon/${url}`;
    label_num.color = url === 'n31' ? better : url === 'n32' ? worse : plain;
  }

  #showPower(change: number): void {
    const { group_power, label_str10, label_addNew, img_jt, btn_automatic, label_th } = this.parts;
    group_power.visible = change !== 0;
    // Without the band the tick stands in the middle between cards and buttons.
    const above = group_power.y - group_power.restY - (change === 0 ? group_power.height / 2 : 0);
    for (const part of [btn_automatic, label_th]) part.y = part.restY + above;
    label_addNew.text = `${change >= 0 ? '+' : '-'}${nToFStr(Math.abs(change))}`;
    label_addNew.color = change >= 0 ? better : worse;
    img_jt.url = `ui://CCommon/${change >= 0 ? 'n31' : 'n32'}`;
    centre([label_str10, label_addNew, img_jt], 12);
  }

  /** The player is proud of it, and it shines by its quality. */
  #showPlayer(): void {
    new SpinePlayer().loadSpineByModelId(
      player => player.playAnimation(SPINE_ANI_NAME.idea_pose, true),
      this.parts.loader_spine,
      LocaleData.getCharShowResInfoSelf(),
    );
  }

  #celebrate({ cid, quality }: Equip): void {
    const { loader_spine_catch, loader_catch } = this.parts;
    showSpine(loader_spine_catch, getDiaoyuSpineName(quality), { animation: 'zhuangbei' });
    loader_catch.url = `ui://CCommon/${LocaleData.getEquipProto(cid)?.icon}`;
  }

  #tryBreakdown(caught: Equip): void {
    if (!((caught.diffCombatPower ?? 0) > 0) || LyAttachEquip.isBreakdownCheckSel) {
      this.#breakdown(caught);
      return;
    }
    ask(texts.STR8, isSilenced => {
      LyAttachEquip.isBreakdownCheckSel = isSilenced;
      this.#breakdown(caught);
    });
  }

  #breakdown(caught: Equip): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFF_EQUIP_DECOMPOSE);
    this.ask(
      'breakdown',
      { equipIds: [caught.eid] },
      () => this.#leave({ UpDateEquips: true, data: caught, isBreakdown: true }),
      code => this.#refused(code),
    );
  }

  #tryReplace(caught: Equip): void {
    const isWorse = (caught.diffCombatPower ?? 0) < 0;
    if (!isWorse || !this.parts.btn_automatic.selected || LyAttachEquip.isAttachCheckSel) {
      this.#replace(caught);
      return;
    }
    ask(texts.STR9, isSilenced => {
      LyAttachEquip.isAttachCheckSel = isSilenced;
      this.#replace(caught);
    });
  }

  /** What comes off is broken down as well, or is the next to decide on. */
  #replace(caught: Equip): void {
    const { battleEquips } = GameServerData.getInstance().getPlayerFullInfo();
    const removed = battleEquips.find(({ slot }) => slot === caught.slot);
    const isBrokenDown = this.parts.btn_automatic.selected;
    this.#attach(caught, () => {
      if (isBrokenDown) {
        this.#leave({ UpDateEquips: true, data: caught, isAttach: true });
        return;
      }
      update('LyMainPage', { UpDateEquips: true, data: caught });
      this.#turnTo(removed?.eid);
      if (this.isDisposed) return;
      // The two cards change places: what was new is worn now.
      this.parts.c2.selectedIndex = 1;
      this.parts.ani_swap.play();
    });
  }

  #attach({ eid }: Equip, done: () => void): void {
    const breakdown = this.parts.btn_automatic.selected ? 1 : 0;
    this.ask('attachEquip', { breakdown, equipId: eid }, done, code => this.#refused(code));
  }

  /** Tells the hub how the player decided; auto-fishing goes on from there. */
  #leave(news: News<'LyMainPage'>[0]): void {
    this.close();
    update('LyMainPage', { ...news, ...(this.#isAutomation ? { UpDateAutomation: true } : {}) });
  }

  #refused(errorcode: number | string): void {
    if (!isGone(errorcode)) return;
    update('LyMainPage', { UpDateEquips1: true });
    this.close();
  }
}

/** The name itself stands on a line of its own: the label is only as wide as what comes before it. */
const writeName = (label: GTextField, role: string, { cid }: Equip): void => {
  const row = LocaleData.getEquipProto(cid);
  const before = [role, gradeName(row?.quality)];
  label.width = widest;
  label.text = stringFormat(nameFormat, before);
  label.width = Math.ceil(label.textWidth) + 1;
  label.text = stringFormat(nameFormat, [...before, row?.name]);
};

const markOf = (value: string, before: string | undefined): string => {
  if (before === undefined || Number(value) === Number(before)) return '';
  return Number(value) > Number(before) ? 'n31' : 'n32';
};

const ask = (contentText: string, callConfirm: (isSilenced: boolean) => void): void =>
  showMsgBox({ style: LyMsgBox.STYLE_TWO, contentText, callConfirm, oth: { checkBoxText: StrVal.COMMON.STR35 } });
