import { frame, layout, rich, row, text } from '../../kit/layout';
import { button, check, close, message, over, subject } from '../../kit/pieces';

/** The view stacks what it shows, from the words down. */
export default layout(
  'CMemory',
  'LyMsgBox',
  over({
    group_main: message(
      { label_title: subject('提示') },
      frame(
        { height: 130 },
        {
          label_text: text('', {
            size: 30,
            fit: 'wrap',
            leading: 12,
            align: 'center',
            at: 'top',
            width: 552,
            sample: '是否登出当前账号？',
          }),
          label_text_rich: rich('', { size: 30, leading: 12, align: 'center', at: 'top', width: 552 }),
        },
      ),
      { label_count: rich('', { size: 26, color: 'note', align: 'center', width: 552 }) },
      row(
        { justify: 'center' },
        {
          group_checkbox: frame(
            { width: 360, height: 72 },
            { btn_checkbox: check('', { at: 'left', width: 360 }) },
            { label_checkbox: text('本次登录不再提示。', { size: 28, fit: 'grow', at: 'left', x: 60, through: true }) },
          ),
        },
      ),
      row(
        { gap: 24, height: 84, justify: 'center' },
        {
          btn_cancel: button('paper', '取消', { width: 236, height: 84 }),
          btn_confirm: button('gold', '确定', { width: 292, height: 84 }),
        },
      ),
      { btn_ok: button('gold', '确定', { width: 340, height: 84 }) },
      { btn_close: close() },
    ),
  }),
);
