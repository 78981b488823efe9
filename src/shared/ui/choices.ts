import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers/text';
import { LocaleUser } from '../../foundation/LocaleUser';
import { Events } from '../../kit/events';
import type { GButton } from '../../kit/GButton';
import type { GComboBox } from '../../kit/GComboBox';

export const isTicked = (key: string): boolean => LocaleUser.getUser(key) === '1';
export const keepTick = (key: string, isOn: boolean): void => LocaleUser.saveUser(key, isOn ? '1' : '0');

/** A tick that stays as the player left it. */
export const rememberTick = (tick: GButton, key: string): void => {
  tick.selected = isTicked(key);
  tick.onClick(() => keepTick(key, tick.selected));
};

/** One of several values, which stays chosen; at first it is the first one. */
export const rememberChoice = (box: GComboBox, key: string, entries: readonly (readonly [value: string, text: string])[]): void => {
  box.values = entries.map(([value]) => value);
  box.items = entries.map(([, text]) => text);
  box.selectedIndex = Math.max(0, box.values.indexOf(LocaleUser.getUser(key) ?? ''));
  box.on(Events.STATUS_CHANGED, () => LocaleUser.saveUser(key, box.value));
};

interface Counts {
  /** How many at once, and the level that this takes. */
  readonly steps: readonly { readonly count: string; readonly level: string }[];
  readonly level: number;
  /** Says which level is missing. */
  readonly refusal: string;
}

/** How many at once: the more, the higher a level is. */
export const rememberCount = (box: GComboBox, key: string, { steps, level, refusal }: Counts): void => {
  box.values = box.items = steps.map(({ count }) => count);
  box.selectedIndex = Math.max(0, box.values.indexOf(LocaleUser.getUser(key) ?? ''));
  box.on(Events.STATUS_CHANGED, () => {
    const needed = steps.find(({ count }) => count === box.value)?.level ?? '0';
    if (Number(needed) > level) {
      showMsgTip(stringFormat(refusal, [needed]));
      box.value = LocaleUser.getUser(key) ?? '1';
    } else LocaleUser.saveUser(key, box.value);
  });
};
