import { LyMsgBox } from '../vocabulary/constants/ui';
import { StrVal } from '../vocabulary/StrVal';
import type { ValueOf } from '../vocabulary/shapes';
import { stringFormat } from './helpers/text';
import { ViewDispatcher } from './ViewDispatcher';
import { atOnce, openAnother } from './views';

/** A short text that floats by. Numbers are error codes and show what they mean. */
export const showMsgTip = (message?: unknown): void => atOnce.openAnotherAbove('FmMsgTip', tipText(message));

const tipText = (message: unknown): string => {
  if (typeof message === 'string') return message;
  const code = typeof message === 'number' ? message : '';
  return StrVal.ERRCODE[code] || stringFormat(StrVal.COMMON.STR1, [code]);
};

/** Shows how the combat power has changed, in place of an earlier change that still runs. */
export const showMsgPower = (power: string | number, powernew: string | number): void => {
  atOnce.close('FmGuideFifgtPower');
  atOnce.openAnotherAbove('FmGuideFifgtPower', { power, powernew });
};

/** Locks input and says that the network is busy, until as many `unlockWait` have followed. */
export const lockWait = (): void => {
  atOnce.openAbove('FmWait');
  atOnce.update('FmWait', { count: 1 });
};
export const unlockWait = (): void => atOnce.update('FmWait', { count: -1 });
export const isWaiting = (): boolean => ViewDispatcher.getViews().some(view => view.getViewCtor() === 'FmWait');

/** The same with nothing to see, while an animation plays. */
export const lockMask = (): void => {
  atOnce.openAbove('FmMask');
  atOnce.update('FmMask', { count: 1 });
};
export const unlockMask = (): void => atOnce.update('FmMask', { count: -1 });

/** Answers a button of a box; hears whether the box's checkbox is ticked. */
export type BoxCall = (isChecked: boolean) => void;

/** A question to the player. The box closes after any button. */
export interface MsgBoxParams {
  /** STYLE_ONE has the one button "ok", the others "cancel" and "confirm"; STYLE_TWO2 lets confirm only after three seconds. */
  readonly style: ValueOf<typeof LyMsgBox>;
  /** "提示" when absent. */
  readonly title?: string;
  /** May carry markup. Texts of other players go through `escapeMarkup` first. */
  readonly contentText: string;
  /** Only with it there is a close button. */
  readonly callClose?: BoxCall;
  /** "取消" when absent, like "确定" for the other two. */
  readonly cancelText?: string;
  readonly callCancel?: BoxCall;
  readonly confirmText?: string;
  readonly callConfirm?: BoxCall;
  readonly okText?: string;
  readonly callOk?: BoxCall;
  readonly oth?: { readonly checkBoxText?: string; readonly needCountText?: string; readonly grayCancel?: boolean };
}

/** Asks above all screens, once they are through with what they do. */
export const showMsgBox = (params: MsgBoxParams): void => openAnother('LyMsgBox', params);

/** Asks above everything, at once: for what must be answered before the game can go on. */
export const showSysBox = (params: MsgBoxParams): void => atOnce.openAnotherAbove('FmMsgBox', params);

/** Yes or no, the most common question. */
export const confirm = (contentText: string, callConfirm: BoxCall): void =>
  showMsgBox({ style: LyMsgBox.STYLE_TWO, contentText, callConfirm });
