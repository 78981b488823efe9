import { guard } from '../../engine/report';
import { screen } from '../../engine/stage';
import type { BoxCall, MsgBoxParams } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers/text';
import { openLinksOf } from '../../foundation/RichTextBehaviour';
import { atOnce } from '../../foundation/views';
import type { GTextField } from '../../kit/GTextField';
import { LyMsgBox as STYLE } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { playCommonGroupAni } from '../ui/animations';
import { isUBBText } from '../ui/markup';
import { stack } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyMsgBox.ui';

/** Asks the player something. Opened by `showMsgBox`. */
export class LyMsgBox extends ViewLayer<typeof ui> {
  onViewCreate(params: MsgBoxParams): void {
    // A field that is being typed into is drawn above every view.
    screen.endEdit();
    const { group_main } = this.parts;
    const { label_title, btn_close } = group_main.parts;
    label_title.text = params.title || StrVal.COMMON.STR31;
    btn_close.visible = params.callClose !== undefined;
    btn_close.onClick(() => this.#answer(params.callClose));
    this.#write(params);
    this.#showButtons(params);
    playCommonGroupAni(group_main);
  }

  /** Puts the words, the count, the checkbox and the buttons below each other; the box is as high as they are. */
  #write({ contentText, oth, style }: MsgBoxParams): void {
    const { group_main } = this.parts;
    const { label_text, label_text_rich, label_count, group_checkbox, btn_ok, btn_cancel, btn_confirm } = group_main.parts;
    const isRich = isUBBText(contentText);
    const label = isRich ? label_text_rich : label_text;
    label.text = contentText;
    evenOut(label);
    openLinksOf(label_text_rich);
    label_text.visible = !isRich;
    label_text_rich.visible = isRich;
    label_count.text = oth?.needCountText ?? '';
    label_count.visible = Boolean(oth?.needCountText);
    const { btn_checkbox, label_checkbox } = group_checkbox.parts;
    label_checkbox.text = oth?.checkBoxText ?? '';
    // Its words can be tapped too.
    btn_checkbox.width = group_checkbox.width = label_checkbox.x + label_checkbox.width;
    group_checkbox.x = (group_main.width - group_checkbox.width) / 2;
    group_checkbox.visible = Boolean(oth?.checkBoxText);
    const buttons = style === STYLE.STYLE_ONE ? [btn_ok] : [btn_cancel, btn_confirm];
    stack(group_main, 118, [[label], [label_count], [group_checkbox], buttons], { gap: 28, bottom: 42, least: 330 });
  }

  #showButtons(params: MsgBoxParams): void {
    const { btn_ok, btn_cancel, btn_confirm } = this.parts.group_main.parts;
    const isOne = params.style === STYLE.STYLE_ONE;
    btn_ok.visible = isOne;
    btn_cancel.visible = !isOne;
    btn_confirm.visible = !isOne;
    btn_ok.title = params.okText || StrVal.COMMON.STR33;
    btn_cancel.title = params.cancelText || StrVal.COMMON.STR32;
    btn_confirm.title = params.confirmText || StrVal.COMMON.STR33;
    btn_cancel.grayed = params.oth?.grayCancel ?? false;
    btn_ok.onClick(() => this.#answer(params.callOk));
    btn_cancel.onClick(() => this.#answer(params.callCancel));
    btn_confirm.onClick(() => this.#answer(params.callConfirm));
    if (params.style === STYLE.STYLE_TWO2) this.#holdBack(btn_confirm.title);
  }

  /** What can't be undone can be confirmed after three seconds. */
  #holdBack(word: string): void {
    const { btn_confirm } = this.parts.group_main.parts;
    let seconds = 3;
    const show = () => {
      btn_confirm.title = seconds > 0 ? stringFormat(StrVal.COMMON.STR208, [word, seconds]) : word;
      btn_confirm.enabled = seconds <= 0;
    };
    show();
    const timer = this.setInterval(() => {
      seconds--;
      show();
      if (seconds === 0) this.clearInterval(timer);
    }, 1000);
  }

  /** The box closes whatever the caller does. */
  #answer(call: BoxCall | undefined): void {
    if (call) guard(call, this.getCheckBoxSelected());
    this.onCloseClick();
  }

  getCheckBoxSelected(): boolean {
    return this.parts.group_main.parts.group_checkbox.parts.btn_checkbox.selected;
  }

  /** Also where it stands above everything, whatever the screens are busy with. */
  onCloseClick(): void {
    atOnce.close(this.getViewUuid());
  }
}

/** Makes the lines about equally long, so that no half of a word stands alone in the last one. */
const evenOut = (label: GTextField): void => {
  const { x, width, textHeight, fontSize } = label;
  do label.width -= fontSize;
  while (label.textHeight === textHeight && label.width > width / 2);
  label.width += fontSize;
  label.x = x + (width - label.width) / 2;
};
