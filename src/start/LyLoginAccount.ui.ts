/*
 * Lays out the login popup with its two fields, the cancel and confirm buttons and a closing note.
 * LyLoginAccount takes its types from this layout and finds the fields and buttons by the keys
 * used here, so a key can only be renamed in both.
 */
import { column, layout, row, text } from '../kit/layout';
import { button, close, field, name, popup, title } from '../kit/pieces';

export default layout(
  'LyLogin',
  'LyLoginAccount',
  popup(
    { label_title: title('账号登录') },
    { btn_close: close() },
    column(
      { gap: 10, pad: [20, 24, 8, 24] },
      { label_acount: name('请输入账号', { size: 28 }) },
      row({ height: 72 }, { input_account: field('请输入账号', { align: 'center', height: 72 }) }),
      { label_pass: name('请输入密码', { size: 28, margin: [16, 0, 0, 0] }) },
      row({ height: 72 }, { input_password: field('请输入密码', { align: 'center', password: true, height: 72 }) }),
    ),
    row(
      { gap: 24, height: 84, justify: 'center' },
      { btn_cancel: button('paper', '取消', { width: 236, height: 84 }), btn_confirm: button('gold', '登录', { width: 320, height: 84 }) },
    ),
    text('首次登录的账号会自动注册', { size: 24, color: 'note', align: 'center' }),
  ),
);
