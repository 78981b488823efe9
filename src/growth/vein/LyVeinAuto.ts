/*
 * Lets the player set what the automatic gem search accepts, keeps the choices for next time and
 * hands them over as one record. Opening the view halts the search through LyVein, then the
 * controls are filled from what was kept. A tap on start goes through offerLearning first, and
 * only its first callback reads the controls and passes the record on. Until then the controls
 * themselves hold the current choices.
 */
import { stringFormat } from '../../foundation/helpers';
import { LocaleUser } from '../../foundation/LocaleUser';
import { isBinaryExamine } from '../../foundation/platform';
import { open, statics } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { isTicked, keepTick, rememberChoice, rememberCount, rememberTick } from '../../shared/ui/choices';
import { ViewLayer } from '../../shared/ViewLayer';
import { getMonthLifeCardActiveItem } from '../../state/cards';
import { LocaleData } from '../../state/LocaleData';
import { MonthCardItemType, MonthCardType, PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { veinInfo } from './gems';
import type ui from './LyVeinAuto.ui';

const texts = StrVal.LYVEIN;
const words = StrVal.LYAUTOMATION;
/** Places in a gem's list of values, in the order of the choices. */
const battleAttrs = [-1, 4, 5, 6, 7, 8, 9];
/**
 * The first entry, -1, asks for nothing. A chosen position is translated through this array:
 * position 3 means place 12 in the gem's values.
 */
const defenseAttrs = [-1, 10, 11, 12, 13, 14, 15];

/**
 * Names under which the choices are kept; after a change here, an earlier choice is no longer
 * found.
 */
const keys = {
  quality: 'VeinAuto_Qua',
  combatPower: 'VeinAuto_combatPower',
  isAnd: 'VeinAuto_andor',
  isAttr: 'VeinAuto_boolAttr',
  battleAttr: 'VeinAuto_attrValue',
  defenseAttr: 'VeinAuto_defenseValue',
  isSet: 'VeinAuto_btn_zuhe',
  set: 'VeinAuto_zuhe',
  speed: 'VeinAuto_SPEED',
  isCount: 'VeinAuto_btn_count',
  count: 'VeinAuto_COUNTNUMBER',
} as const;

/** A choice that cannot be made now. */
const faint = 0.6;
/** Whether power and attributes must hold together. */
const [none, either, both] = [-1, 0, 1];

/** What the automatic mode looks for. It rests while this is open. */
export class LyVeinAuto extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    statics('LyVein')?.turnAuto();
    const { main } = this.parts;
    bringUp(this, main);
    main.parts.btn_start.onClick(() => this.#tryStart());
    main.parts.n89.visible = !isBinaryExamine();
    this.#offerChoices();
    this.#offerAnd();
    this.#offerSpeed();
  }

  #offerChoices(): void {
    const { cbox_quality, cbox_battleAttr1, cbox_defenseAttr1, cbox_buff, btn_zuhe, btn_count, cbox_count } = this.parts.main.parts;
    // The key is the position and not the place, because #start goes back through the same array
    // by selectedIndex. Position 2 of battleAttrs shows the name at place 5.
    const attrName = (place: number, index: number) =>
      [`${index}`, place < 0 ? words.STR17 : (StrVal.EQUIPATTR_NAMES[place] ?? '')] as const;
    rememberChoice(
      cbox_quality,
      keys.quality,
      LocaleData.getVeinQua().map(({ id, name }) => [id, stringFormat(words.STR13, [name])]),
    );
    rememberChoice(cbox_battleAttr1, keys.battleAttr, battleAttrs.map(attrName));
    rememberChoice(cbox_defenseAttr1, keys.defenseAttr, defenseAttrs.map(attrName));
    rememberChoice(
      cbox_buff,
      keys.set,
      LocaleData.getVeinAttrSet().map(({ name }, index) => [`${index}`, name]),
    );
    rememberTick(btn_zuhe, keys.isSet);
    rememberTick(btn_count, keys.isCount);
    rememberCount(cbox_count, keys.count, {
      steps: LocaleData.getVeinStamina(),
      level: veinInfo().veinLevel,
      refusal: texts.STR34,
    });
  }

  /** Whether both must hold is a question only when both are wanted. */
  #offerAnd(): void {
    const { btn_combatPower, btn_attr1, btn_ts, btn_h } = this.parts.main.parts;
    rememberTick(btn_combatPower, keys.combatPower);
    rememberTick(btn_attr1, keys.isAttr);
    // With fewer than two ticks there is nothing to combine, so both options fade and the kept
    // answer is overwritten with -1 too.
    const align = (): void => {
      const isAsked = btn_combatPower.selected && btn_attr1.selected;
      for (const choice of [btn_ts, btn_h]) {
        choice.enabled = isAsked;
        choice.alpha = isAsked ? 1 : faint;
      }
      if (!isAsked) this.#chooseAnd(none);
    };
    for (const tick of [btn_combatPower, btn_attr1]) tick.onClick(align);
    btn_ts.onClick(() => this.#chooseAnd(btn_ts.selected ? both : none));
    btn_h.onClick(() => this.#chooseAnd(btn_h.selected ? either : none));
    // The kept answer has to be restored before align runs, which wipes it unless both ticks are
    // set.
    this.#chooseAnd(Number(LocaleUser.getUser(keys.isAnd) ?? none));
    align();
  }

  #chooseAnd(isAnd: number): void {
    const { con_isAnd, btn_ts, btn_h } = this.parts.main.parts;
    // The same number is the page of con_isAnd, 0 for either and 1 for both, and the value that is
    // kept. Both buttons are derived from it, so they cannot be on together.
    con_isAnd.selectedIndex = isAnd;
    btn_ts.selected = isAnd === both;
    btn_h.selected = isAnd === either;
    LocaleUser.saveUser(keys.isAnd, `${isAnd}`);
  }

  #offerSpeed(): void {
    const { btn_speed } = this.parts.main.parts;
    const isPaid = (): boolean => getMonthLifeCardActiveItem(MonthCardItemType.vein_speed) !== undefined;
    btn_speed.selected = isTicked(keys.speed);
    btn_speed.onClick(() => {
      // Without the card the tick is taken back and the pay page opens. Where isBinaryExamine()
      // holds, the tick stays on for this opening but is still kept as off.
      if (!isPaid() && !isBinaryExamine()) {
        btn_speed.selected = false;
        open('LyPayExquisite', { page: PayExquisitePage.MONTHCARD, type: MonthCardType.Life });
      }
      keepTick(keys.speed, isPaid() && btn_speed.selected);
    });
  }

  #tryStart(): void {
    statics('LyVein')?.offerLearning(
      () => this.#start(),
      () => this.close(),
    );
  }

  #start(): void {
    const { parts } = this.parts.main;
    // The set is chosen by position but handed over by its id. Unticked extras fall back to speed
    // 1 and count 1.
    statics('LyVein')?.turnAuto({
      quality: Number(parts.cbox_quality.value),
      combatPower: parts.btn_combatPower.selected,
      isAnd: parts.con_isAnd.selectedIndex,
      isAttr1: parts.btn_attr1.selected,
      isBuff: parts.btn_zuhe.selected,
      attr: {
        battleAttr: battleAttrs[parts.cbox_battleAttr1.selectedIndex] ?? none,
        defenseAttr: defenseAttrs[parts.cbox_defenseAttr1.selectedIndex] ?? none,
      },
      buff: Number(LocaleData.getVeinAttrSet()[parts.cbox_buff.selectedIndex]?.id),
      speed: parts.btn_speed.selected ? 2 : 1,
      count: parts.btn_count.selected ? Number(parts.cbox_count.value) : 1,
    });
    this.close();
  }
}
