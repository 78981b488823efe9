import { AudioManager } from '../../foundation/AudioManager';
import { stringFormat } from '../../foundation/helpers';
import { PlatformAPI } from '../../foundation/PlatformAPI';
import { playCommonGroupAni } from '../../foundation/ui/animations';
import { getQualityColor, toHex } from '../../foundation/ui/colours';
import { gradeName, lookOf } from '../../foundation/ui/equipment';
import { showMsgTip } from '../../foundation/ui/flow';
import { ViewLayer } from '../../foundation/ViewLayer';
import { open, update } from '../../foundation/views';
import { Events } from '../../kit/events';
import type { GButton } from '../../kit/GButton';
import type { GComboBox } from '../../kit/GComboBox';
import { LocaleData } from '../../state/LocaleData';
import { LocaleUser } from '../../state/LocaleUser';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { type AttrFilter, isTicketFull } from './AutoFishing';
import { model, player } from './hub';
import type ui from './LyAutomation.ui';

type Setting = keyof typeof FIELD_SV;

const texts = StrVal.LYAUTOMATION;
const any = '-1';
/** Places of the special attributes and of the resistances to them in a catch's list of values. */
const battleAttrs = [4, 5, 6, 7, 8, 9];
const defenseAttrs = [10, 11, 12, 13, 14, 15];
const speeds = { usual: 1.5, fast: 2 } as const;

const stored = (key: Setting): string | undefined => LocaleUser.getUser(FIELD_SV[key]);
const store = (key: Setting, value: string | boolean): void => {
  LocaleUser.saveUser(FIELD_SV[key], typeof value === 'string' ? value : value ? '1' : '0');
};

/** What auto-fishing looks for, and how it goes about it. Every choice is kept. */
export class LyAutomation extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_close1, group_main } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    playCommonGroupAni(group_main);
    this.#write();
    btn_close1.onClick(() => this.close());
    group_main.parts.btn_close.onClick(() => this.close());
    group_main.parts.btn_start.onClick(() => this.#start());
    this.#offerQualities();
    this.#offerCounts();
    this.#offerAttributes();
    this.#offerAnd();
    this.#offerSpeed();
    this.#remember(group_main.parts.btn_ticket, 'FORGE_TICKET');
    this.#remember(group_main.parts.btn_count, 'FORGE_ISCOUNT');
    this.#remember(group_main.parts.btn_itemTisp, 'FORGE_ITEMTISP');
  }

  #write(): void {
    const { parts } = this.parts.group_main;
    parts.label_zdms.text = texts.STR1;
    parts.label_he.text = parts.label_he2.text = texts.STR2;
    parts.label_huo.text = parts.btn_h.title = parts.btn_h1.title = texts.STR3;
    parts.label_tl.text = texts.STR4;
    parts.label_fj.text = texts.STR5;
    parts.label_zbpz.text = texts.STR6;
    parts.btn_combatPower.title = texts.STR7;
    parts.btn_attr1.title = parts.btn_attr2.title = texts.STR8;
    parts.btn_ticket.title = texts.STR9;
    parts.btn_speed.title = texts.STR10;
    parts.btn_count.title = texts.STR11;
    parts.btn_start.title = texts.STR12;
    parts.btn_ts.title = parts.btn_ts1.title = texts.STR14;
    parts.label_str18.text = texts.STR18;
    parts.label_str18.visible = !PlatformAPI.isBinaryExamine();
    parts.btn_itemTisp.title = texts.STR20;
  }

  #remember(tick: GButton, key: Setting): void {
    tick.selected = stored(key) === '1';
    tick.onClick(() => store(key, tick.selected));
  }

  #choose(box: GComboBox, key: Setting, entries: readonly (readonly [value: string, text: string])[]): void {
    box.values = entries.map(([value]) => value);
    box.items = entries.map(([, text]) => text);
    box.selectedIndex = Math.max(0, box.values.indexOf(stored(key) ?? ''));
    box.on(Events.STATUS_CHANGED, () => store(key, box.value));
  }

  /** Those that the pond can give. */
  #offerQualities(): void {
    const pond = LocaleData.getEvolutionByLevel(player().base.evolutionLevel);
    const weights = pond?.qualityDropWeight.split(',') ?? [];
    const qualities = (pond?.quality.split(',') ?? []).filter((_, index) => Number(weights[index]));
    this.#choose(
      this.parts.group_main.parts.cbox_quality,
      'FORGE_QUALITY',
      qualities.map(id => [id, `[color=#${toHex(getQualityColor(lookOf(id)))}]${stringFormat(texts.STR13, [gradeName(id)])}[/color]`]),
    );
  }

  /** A better pond lets the player spend more at once. */
  #offerCounts(): void {
    const { cbox_count } = this.parts.group_main.parts;
    const counts = LocaleData.getEvolutionsStamina();
    cbox_count.values = cbox_count.items = counts.map(({ count }) => count);
    cbox_count.selectedIndex = Math.max(0, cbox_count.values.indexOf(stored('FORGE_COUNT') ?? ''));
    cbox_count.on(Events.STATUS_CHANGED, () => {
      const needed = counts.find(({ count }) => count === cbox_count.value)?.level ?? '0';
      if (Number(needed) > player().base.evolutionLevel) {
        showMsgTip(stringFormat(texts.STR15, [needed]));
        cbox_count.value = stored('FORGE_COUNT') ?? '1';
      } else store('FORGE_COUNT', cbox_count.value);
    });
  }

  #offerAttributes(): void {
    const { btn_attrAdd, cbox_battleAttr1, cbox_battleAttr2, cbox_defenseAttr1, cbox_defenseAttr2 } = this.parts.group_main.parts;
    const entries = (attrs: readonly number[]) =>
      [[any, texts.STR17] as const, ...attrs.map(attr => [`${attr}`, StrVal.EQUIPATTR_NAMES[attr] ?? ''] as const)] as const;
    this.#choose(cbox_battleAttr1, 'FORGE_BATTLEATTR1', entries(battleAttrs));
    this.#choose(cbox_battleAttr2, 'FORGE_BATTLEATTR2', entries(battleAttrs));
    this.#choose(cbox_defenseAttr1, 'FORGE_DEFENSEATTR1', entries(defenseAttrs));
    this.#choose(cbox_defenseAttr2, 'FORGE_DEFENSEATTR2', entries(defenseAttrs));
    const { attrFilterLevel } = LocaleData.getEvolutionRoot();
    btn_attrAdd.visible = player().base.level < Number(attrFilterLevel);
    btn_attrAdd.onClick(() => showMsgTip(stringFormat(texts.STR19, [attrFilterLevel])));
  }

  /** Whether power and attributes must hold together is a question only when both are wanted. */
  #offerAnd(): void {
    const { btn_combatPower, btn_attr1, btn_attr2, btn_ts, btn_h, con_isAnd, group_isAnd1, group_isAnd2 } = this.parts.group_main.parts;
    const align = (): void => {
      group_isAnd1.visible = btn_combatPower.selected && (btn_attr1.selected || btn_attr2.selected);
      group_isAnd2.visible = !group_isAnd1.visible;
    };
    this.#remember(btn_combatPower, 'FORGE_COMBATPOWER');
    this.#remember(btn_attr1, 'FORGE_ATTR1');
    this.#remember(btn_attr2, 'FORGE_ATTR2');
    for (const tick of [btn_combatPower, btn_attr1, btn_attr2]) tick.onClick(align);
    con_isAnd.selectedIndex = stored('FORGE_ISAND') === '1' ? 1 : 0;
    btn_ts.selected = con_isAnd.selectedIndex === 0;
    btn_h.selected = con_isAnd.selectedIndex === 1;
    btn_ts.onClick(() => store('FORGE_ISAND', '0'));
    btn_h.onClick(() => store('FORGE_ISAND', '1'));
    align();
  }

  #offerSpeed(): void {
    const { btn_speed } = this.parts.group_main.parts;
    btn_speed.selected = model().isHaveMonthCard() && stored('FORGE_SPEED') === '1';
    btn_speed.onClick(() => {
      if (model().isHaveMonthCard() || PlatformAPI.isBinaryExamine()) {
        store('FORGE_SPEED', btn_speed.selected);
        return;
      }
      btn_speed.selected = false;
      open('LyPayExquisite', { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Month });
    });
  }

  #start(): void {
    const { parts } = this.parts.group_main;
    if (parts.btn_ticket.selected && isTicketFull()) {
      showMsgTip(texts.STR16);
      return;
    }
    const filter = (battle: GComboBox, defense: GComboBox): AttrFilter => ({
      battleAttr: Number(battle.value),
      defenseAttr: Number(defense.value),
    });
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
    update('LyMainPage', { UpDateAutomation: true, automationData });
    this.close();
  }
}
