/*
 * Sets up the choices for auto-fishing and turns them into one order for the lake. On creation the
 * ticks and combo boxes are tied to FIELD_SV settings, so that a choice is kept beyond this
 * screen. Starting reads the controls themselves, not the kept settings, so what they show at that
 * moment is what counts. The order goes through update() to LyMainPage, which hands it to
 * AutoFishing, and then this screen closes.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { isBinaryExamine } from '../../foundation/platform';
import { open, update } from '../../foundation/views';
import type { GComboBox } from '../../kit/GComboBox';
import { bringUp } from '../../shared/ui/animations';
import { isTicked, keepTick, rememberChoice, rememberCount, rememberTick } from '../../shared/ui/choices';
import { getQualityColor2, withDeepTags } from '../../shared/ui/colours';
import { gradeName, lookOf } from '../../shared/ui/equipment';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { type AttrFilter, isTicketFull } from './AutoFishing';
import { model, player } from './hub';
import type ui from './LyAutomation.ui';

const texts = StrVal.LYAUTOMATION;
/**
 * The combo value for "no particular attribute". It reaches the AttrFilter as the number -1, which
 * is no place in either list below.
 */
const any = '-1';
/** Places of the special attributes and of the resistances to them in a catch's list of values. */
const battleAttrs = [4, 5, 6, 7, 8, 9];
const defenseAttrs = [10, 11, 12, 13, 14, 15];
/**
 * Fishing passes this to the cast in place of its own speed by hand, and Fisher multiplies it by
 * quality / 15 + 1. A catch of quality 15 thus plays at 2 * 2 = 4 when fast and at 1.5 * 2 = 3
 * otherwise.
 */
const speeds = { usual: 1.5, fast: 2 } as const;

/** What auto-fishing looks for, and how it goes about it. Every choice is kept. */
export class LyAutomation extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { group_main } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    group_main.parts.label_str18.visible = !isBinaryExamine();
    group_main.parts.btn_start.onClick(() => this.#start());
    this.#offerQualities();
    this.#offerCounts();
    this.#offerAttributes();
    this.#offerAnd();
    this.#offerSpeed();
    rememberTick(group_main.parts.btn_ticket, FIELD_SV.FORGE_TICKET);
    rememberTick(group_main.parts.btn_count, FIELD_SV.FORGE_ISCOUNT);
    rememberTick(group_main.parts.btn_itemTisp, FIELD_SV.FORGE_ITEMTISP);
  }

  /** Those that the pond can give. */
  #offerQualities(): void {
    const pond = LocaleData.getEvolutionByLevel(player().base.evolutionLevel);
    const weights = pond?.qualityDropWeight.split(',') ?? [];
    // Both lists are matched by position, so they must keep the same order. Quality "1,2,3" with
    // weights "0,50,10" leaves 2 and 3; a missing weight becomes NaN and drops its quality too.
    const qualities = (pond?.quality.split(',') ?? []).filter((_, index) => Number(weights[index]));
    rememberChoice(
      this.parts.group_main.parts.cbox_quality,
      FIELD_SV.FORGE_QUALITY,
      qualities.map(id => [
        id,
        withDeepTags(`[color=${getQualityColor2(lookOf(id))}]${stringFormat(texts.STR13, [gradeName(id)])}[/color]`),
      ]),
    );
  }

  /** A better pond lets the player spend more at once. */
  #offerCounts(): void {
    rememberCount(this.parts.group_main.parts.cbox_count, FIELD_SV.FORGE_COUNT, {
      steps: LocaleData.getEvolutionsStamina(),
      level: player().base.evolutionLevel,
      refusal: texts.STR15,
    });
  }

  #offerAttributes(): void {
    const { btn_attrAdd, cbox_battleAttr1, cbox_battleAttr2, cbox_defenseAttr1, cbox_defenseAttr2 } = this.parts.group_main.parts;
    // The attribute's number is both its place in EQUIPATTR_NAMES and, as text, the value that is
    // kept. Changing the numbers would therefore give choices already kept another meaning.
    const entries = (attrs: readonly number[]) =>
      [[any, texts.STR17] as const, ...attrs.map(attr => [`${attr}`, StrVal.EQUIPATTR_NAMES[attr] ?? ''] as const)] as const;
    rememberChoice(cbox_battleAttr1, FIELD_SV.FORGE_BATTLEATTR1, entries(battleAttrs));
    rememberChoice(cbox_battleAttr2, FIELD_SV.FORGE_BATTLEATTR2, entries(battleAttrs));
    rememberChoice(cbox_defenseAttr1, FIELD_SV.FORGE_DEFENSEATTR1, entries(defenseAttrs));
    rememberChoice(cbox_defenseAttr2, FIELD_SV.FORGE_DEFENSEATTR2, entries(defenseAttrs));
    const { attrFilterLevel } = LocaleData.getEvolutionRoot();
    // While the level is too low this button lies over both attribute rows and answers a tap with
    // the level needed. It is gone as soon as the level equals the limit.
    btn_attrAdd.visible = player().base.level < Number(attrFilterLevel);
    btn_attrAdd.onClick(() => showMsgTip(stringFormat(texts.STR19, [attrFilterLevel])));
  }

  /** Whether power and attributes must hold together is a question only when both are wanted. */
  #offerAnd(): void {
    const { btn_combatPower, btn_attr1, btn_attr2, btn_ts, btn_h, con_isAnd, group_isAnd1, group_isAnd2 } = this.parts.group_main.parts;
    // Exactly one of the two groups is visible: the working pair when power and at least one
    // attribute are ticked, otherwise its dimmed copy. #start relies on this visibility, so it
    // must follow every change of the three ticks.
    const align = (): void => {
      group_isAnd1.visible = btn_combatPower.selected && (btn_attr1.selected || btn_attr2.selected);
      group_isAnd2.visible = !group_isAnd1.visible;
    };
    rememberTick(btn_combatPower, FIELD_SV.FORGE_COMBATPOWER);
    rememberTick(btn_attr1, FIELD_SV.FORGE_ATTR1);
    rememberTick(btn_attr2, FIELD_SV.FORGE_ATTR2);
    for (const tick of [btn_combatPower, btn_attr1, btn_attr2]) tick.onClick(align);
    // A kept true stands for page 1, "or", and false for page 0, "and". The automationData has it
    // the other way round: isAnd is read from btn_ts, the button of page 0.
    con_isAnd.selectedIndex = isTicked(FIELD_SV.FORGE_ISAND) ? 1 : 0;
    btn_ts.selected = con_isAnd.selectedIndex === 0;
    btn_h.selected = con_isAnd.selectedIndex === 1;
    btn_ts.onClick(() => keepTick(FIELD_SV.FORGE_ISAND, false));
    btn_h.onClick(() => keepTick(FIELD_SV.FORGE_ISAND, true));
    // Comes last because it reads the ticks set up above; without it the groups would be right
    // only after the first tap.
    align();
  }

  #offerSpeed(): void {
    const { btn_speed } = this.parts.group_main.parts;
    // A kept tick shows only while the month card is held. Unticking it here leaves the kept
    // setting as it is, so the choice returns with a new card.
    btn_speed.selected = model().isHaveMonthCard() && isTicked(FIELD_SV.FORGE_SPEED);
    btn_speed.onClick(() => {
      if (model().isHaveMonthCard() || isBinaryExamine()) {
        keepTick(FIELD_SV.FORGE_SPEED, btn_speed.selected);
        return;
      }
      // Without the card the tick is taken back and nothing is kept; the player is led to the
      // month card instead.
      btn_speed.selected = false;
      open('LyPayExquisite', { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Month });
    });
  }

  #start(): void {
    const { parts } = this.parts.group_main;
    // Checked before anything is sent, so a refusal leaves the screen open and auto-fishing
    // unchanged.
    if (parts.btn_ticket.selected && isTicketFull()) {
      showMsgTip(texts.STR16);
      return;
    }
    const filter = (battle: GComboBox, defense: GComboBox): AttrFilter => ({
      battleAttr: Number(battle.value),
      defenseAttr: Number(defense.value),
    });
    // isAnd can be true only while the working pair is visible, so a leftover "and" has no effect
    // when just one condition is wanted. Without its tick, count falls back to 1. Fishing also
    // derives the particles of a burst from count: 1 gives 5, and 4 or more gives 2. With itemTisp
    // set, Fishing leaves out the reward display for drops.
    const automationData = {
      quality: Number(parts.cbox_quality.value),
      combatPower: parts.btn_combatPower.selected,
      isAnd: parts.group_isAnd1.visible && parts.btn_ts.selected,
      isAttr1: parts.btn_attr1.selected,
      isAttr2: parts.btn_attr2.selected,
      attr1: filter(parts.cbox_battleAttr1, parts.cbox_defenseAttr1),
      attr2: filter(parts.cbox_battleAttr2, parts.cbox_defenseAttr2),
      speed: parts.btn_speed.selected ? speeds.fast : speeds.usual,
      count: parts.btn_count.selected ? Number(parts.cbox_count.value) : 1,
      ticket: parts.btn_ticket.selected,
      itemTisp: parts.btn_itemTisp.selected,
    };
    update('LyAttachEquip', { isAutomation: true });
    // LyMainPage passes the news on to AutoFishing only when UpDateAutomation is set;
    // automationData alone would start nothing.
    update('LyMainPage', { UpDateAutomation: true, automationData });
    this.close();
  }
}
