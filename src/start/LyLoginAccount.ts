/*
 * Fills the login form with the last account, or a new device id, and with the remembered
 * password, then tries to log in with them before the player sees anything. The panel stays hidden
 * while the password is fetched. #begin then either submits through onConfirmClick, just as the
 * button does, or shows the form. Success and cancel both end in #answer, which closes the layer
 * and calls the callback once.
 */
import { showMsgTip } from '../foundation/flow';
import { illegalAccount, stringFormat } from '../foundation/helpers/text';
import { LocaleUser } from '../foundation/LocaleUser';
import type { AccountResult } from '../foundation/platform/login';
import { newDeviceId } from '../foundation/platform/params';
import { rememberedPassword, rememberPassword } from '../foundation/platform/password';
import { playCommonGroupAni } from '../shared/ui/animations';
import { ViewLayer } from '../shared/ViewLayer';
import { FIELD_SV } from '../vocabulary/constants/settings';
import { CHARLENGTH } from '../vocabulary/constants/ui';
import { StrVal } from '../vocabulary/StrVal';
import type ui from './LyLoginAccount.ui';

/** The game's own login, where the platform has none. It logs in by itself unless the player wants another account. */
export class LyLoginAccount extends ViewLayer<typeof ui> {
  #callback: AccountResult = () => {};

  onViewCreate({ callback }: { readonly callback: AccountResult; readonly isFirst: boolean }): void {
    this.#callback = callback;
    const { group_main } = this.parts;
    const { input_account, btn_cancel, btn_close, btn_confirm } = group_main.parts;
    input_account.text = LocaleUser.getGlobal(FIELD_SV.TAG_USER_ID) ?? newDeviceId();
    btn_confirm.onClick(() => this.onConfirmClick());
    for (const button of [btn_cancel, btn_close]) button.onClick(() => this.#answer(undefined, StrVal.LYLOGINACCOUNT.STR8));
    this.getUiPanel().visible = false;
    void rememberedPassword().then(password => this.#begin(password));
  }

  #begin(password: string): void {
    if (this.isDisposed) return;
    const { group_main } = this.parts;
    group_main.parts.input_password.text = password;
    // A stored '1' asks for the form just once: it is set back to '0' here, so the next opening
    // tries to log in by itself again.
    if (LocaleUser.getGlobal(FIELD_SV.LOGIN_CH_ACC) === '1') {
      LocaleUser.saveGlobal(FIELD_SV.LOGIN_CH_ACC, '0');
    } else this.onConfirmClick();
    // Who is logged in by now never sees the form.
    if (this.isDisposed) return;
    this.getUiPanel().visible = true;
    playCommonGroupAni(group_main);
  }

  onConfirmClick(): void {
    const { input_account, input_password } = this.parts.group_main.parts;
    const userId = input_account.text;
    const userPass = input_password.text;
    const { STR2, STR3, STR6, STR7 } = StrVal.LYLOGINACCOUNT;
    // whyNot gives an empty string for good input, so the password is looked at only once the
    // account has passed, and the player reads one complaint at a time.
    const refusal = whyNot(userId, CHARLENGTH.ACCOUNT, STR2, STR6) || whyNot(userPass, CHARLENGTH.PASSWORD, STR3, STR7);
    if (refusal) {
      showMsgTip(refusal);
      return;
    }
    LocaleUser.saveGlobal(FIELD_SV.TAG_USER_ID, userId);
    void rememberPassword(userPass);
    this.#answer({ userId, userPass, nickname: '' });
  }

  /**
   * Closing comes first: #begin looks at isDisposed right after onConfirmClick to learn whether
   * the login went through.
   */
  #answer(...result: Parameters<AccountResult>): void {
    this.close();
    this.#callback(...result);
  }
}

const whyNot = (text: string, longest: number, missing: string, illegal: string): string => {
  if (!text) return missing;
  // A text of exactly `longest` characters still passes.
  if (text.length > longest) return stringFormat(StrVal.COMMON.STR7, [longest]);
  return illegalAccount(text) ? illegal : '';
};
