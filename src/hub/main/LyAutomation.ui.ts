import {
  button,
  check,
  close,
  column,
  combo,
  controller,
  cover,
  frame,
  group,
  haloed,
  layout,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  rich,
  row,
  section,
  shape,
  title,
} from '../../kit/pieces';

const box = { width: 646, back: 'well', pad: [6, 18], gap: 0 } as const;
const line = { width: 610, height: 72, gap: 12 } as const;
const attributes = { width: 206 } as const;
const choice = { look: 'radio', color: 'ink' } as const;

export default layout(
  'LyMainPage',
  'LyAutomation',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 12, pad: [54, 30, 32, 30] },
        { con_isAnd: controller('and', 'or') },
        { label_zdms: title('[size=42]自[/size]动模式', { markup: true }), btn_close: close() },
        section('收竿条件', { width: 646 }),
        column(
          box,
          row(
            { ...line, justify: 'between' },
            { label_zbpz: name('装备品质', { size: 28, width: 200 }), cbox_quality: combo('【珍稀】或以上', { width: 330 }) },
          ),
          { btn_combatPower: check('装备战力提升时停止', { width: 600 }) },
          frame(
            { width: 600, height: 72 },
            group(
              'group_isAnd1',
              row(
                { at: 'fill', gap: 40, pad: [0, 0, 0, 60] },
                {
                  btn_ts: check('同时', { ...choice, width: 150, page: { con_isAnd: 'and' } }),
                  btn_h: check('或', { ...choice, width: 120, page: { con_isAnd: 'or' } }),
                },
              ),
            ),
            group(
              'group_isAnd2',
              row(
                { at: 'fill', gap: 40, pad: [0, 0, 0, 60] },
                {
                  btn_ts1: check('同时', { ...choice, width: 150, alpha: 0.6, through: true }),
                  btn_h1: check('或', { ...choice, width: 120, alpha: 0.6, through: true }),
                },
              ),
            ),
          ),
          frame(
            { width: 610, height: 196 },
            column(
              { at: 'fill', gap: 0 },
              row(
                { height: 72, gap: 8 },
                { btn_attr1: check('属性', { width: 128 }), cbox_battleAttr1: combo('任意', attributes) },
                { label_he: note('和', { width: 28, align: 'center' }), cbox_defenseAttr1: combo('任意', attributes) },
              ),
              { label_huo: note('或', { height: 44, align: 'center' }) },
              row(
                { height: 72, gap: 8 },
                { btn_attr2: check('属性', { width: 128 }), cbox_battleAttr2: combo('任意', attributes) },
                { label_he2: note('和', { width: 28, align: 'center' }), cbox_defenseAttr2: combo('任意', attributes) },
              ),
            ),
            {
              btn_attrAdd: pressable(
                frame(
                  { width: 610, height: 196, opaque: true },
                  shape({ at: 'fill', color: '#5b5142', opacity: 0.45, radius: 12 }),
                  picture('mark_locked', { at: 'center', size: 60 }),
                ),
                { at: 'fill', over: true, press: 1 },
              ),
            },
          ),
          { btn_ticket: check('江湖令满时停止', { width: 600 }) },
        ),
        {
          label_fj: rich('条件不足的装备将自动[color=#ff0000]分解[/color]', {
            ...haloed,
            size: 26,
            color: 'note',
            align: 'center',
            width: 600,
          }),
        },
        section('垂钓方式', { width: 646 }),
        column(
          box,
          row(line, {
            btn_count: check('基础钓鱼消耗', { grow: 1 }),
            cbox_count: combo('1', { width: 150 }),
            label_tl: note('体力', { width: 60 }),
          }),
          row(line, { btn_speed: check('钓鱼加速', { width: 220 }), label_str18: note('（购买月卡后解锁）', { width: 300 }) }),
          { btn_itemTisp: check('自动拾取（关闭额外产出提示）', { width: 600 }) },
        ),
        { btn_start: button('gold', '开始', { width: 300, height: 84 }) },
      ),
    },
  ),
);
