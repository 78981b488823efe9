/*
 * Lays out a backdrop that is itself the back button, and over it a sheet with a title, a close
 * button and a high list whose rows pair a field with a button.
 */
import { button, close, cover, field, layout, list, over, paper, row, title } from '../../kit/pieces';
import { promptOf } from '../../kit/prompt';

/** One command: what it wants to know, and a button. */
const command = row(
  { back: 'row', height: 96, pad: [0, 14], gap: 12 },
  { label_des: field('', { size: 24, sample: promptOf('添加物品[protoId,数量]') }) },
  { btn_sure: button('jade', '执行', { width: 130 }) },
);

/**
 * Sample rows for the layout only; LyGM sets the real prompts and the row count from commands.
 */
const words = [
  '增加主角属性[属性类型,数值]',
  '开启所有系统',
  '添加物品[protoId,数量]',
  '物品表所有物品+10000',
  '升到指定等级',
  '加经验[数量]',
  '设置主线任务[ID]只往后调',
  '挑战指定关卡[id]',
  '设置开服天数',
];

/** The console of test builds. */
export default layout(
  'CCommon',
  'LyGM',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 0, pad: [62, 26, 34, 26] },
        title('调试'),
        { btn_close: close() },
        { list_item: list(command, { back: 'well', height: 960, pad: 12, gap: 10, sample: words.map(label_des => ({ label_des })) }) },
      ),
    },
  ),
);
