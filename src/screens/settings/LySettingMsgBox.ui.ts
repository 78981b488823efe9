/*
 * Lays two forms over each other in one frame, of which LySettingMsgBox shows one. The code form
 * starts hidden, and the title is replaced on creation. A group adds no step to the path, so
 * label_name and label_code are direct parts of group_main, whereas label_itemNum is reached
 * through group_itemNum.
 */
import { button, close, column, cover, field, frame, group, layout, message, name, over, picture, row, subject } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYSETTING;

/**
 * The size of both confirming buttons; the one for the code spreads it and adds a setting of its
 * own.
 */
const gold = { width: 340, height: 84 } as const;
/**
 * Shared by both input fields, which keeps them equally wide and centred.
 */
const line = { align: 'center', width: 500 } as const;

/** A new name, or a code to be exchanged. */
export default layout(
  'LySetting',
  'LySettingMsgBox',
  over(
    { btn_close1: cover() },
    {
      group_main: message(
        { label_title: subject('改名'), btn_close: close() },
        frame(
          { height: 340 },
          group(
            'group_rename',
            column(
              { at: 'fill', gap: 22, align: 'center' },
              { label_name: field('点击输入新昵称', line) },
              { label_renameNum: name('', { size: 26, align: 'center', width: 400, sample: '今日已改名0/2次' }) },
              {
                group_itemNum: row({ width: 200, height: 72, gap: 10, justify: 'center' }, picture('goods_brush_4', { size: 72 }), {
                  label_itemNum: name('', { size: 28, fit: 'grow', sample: '1/1' }),
                }),
              },
              { btn_rename: button('gold', texts.STR20, gold) },
            ),
          ),
          group(
            'group_code',
            column(
              { at: 'fill', gap: 30, align: 'center', justify: 'center' },
              picture('icon_first_gift', { size: 110 }),
              { label_code: field('点击输入兑换码', line) },
              { btn_code: button('gold', texts.STR21, { ...gold, over: true }) },
            ),
            { hidden: true },
          ),
        ),
      ),
    },
  ),
);
