import {
  button,
  check,
  close,
  column,
  combo,
  controller,
  cover,
  frame,
  layout,
  name,
  note,
  over,
  paper,
  row,
  text,
  title,
} from '../../kit/pieces';

const line = { width: 646, height: 72, gap: 12 } as const;
const box = { width: 646, back: 'well', pad: [8, 20], gap: 2 } as const;
/** A second tap takes the choice back. */
const choice = { look: 'radio', mode: 'check' } as const;

export default layout(
  'LyVein',
  'LyVeinAuto',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 14 },
        { con_isAnd: controller('either', 'both') },
        { label_zdms: title('自动模式'), btn_close: close() },
        { label_fj: note('开启自动模式后, 满足以下条件将提示', { width: 646, align: 'center', size: 26 }) },
        row(
          { ...line, justify: 'between', pad: [0, 20] },
          { label_zbpz: name('品质', { width: 120 }), cbox_quality: combo('【清心】或以上', { width: 330 }) },
        ),
        column(
          box,
          { btn_combatPower: check('装备战力提升时停止', { width: 600 }) },
          row(
            { height: 72, gap: 50, pad: [0, 0, 0, 60] },
            { btn_ts: check('同时', { ...choice, width: 150 }) },
            { btn_h: check('或', { ...choice, width: 120 }) },
            { label_huo: text('', { hidden: true }) },
          ),
          row(
            { height: 72, gap: 8 },
            { btn_attr1: check('属性', { width: 128 }), cbox_battleAttr1: combo('任意', { width: 206 }) },
            { label_he: note('和', { width: 30, align: 'center' }), cbox_defenseAttr1: combo('任意', { width: 206 }) },
          ),
          row({ height: 72, gap: 8 }, { btn_zuhe: check('组合', { width: 128 }), cbox_buff: combo('离火朱雀', { width: 300 }) }),
        ),
        column(
          box,
          row(
            { height: 72, gap: 8, justify: 'between' },
            { btn_count: check('每次净化数量', { width: 300 }), cbox_count: combo('1', { width: 150 }) },
          ),
          row({ height: 72, gap: 8 }, { btn_speed: check('激发加速', { width: 210 }), n89: note('(购买终身卡后获得)', { grow: 1 }) }),
        ),
        frame({ width: 420, height: 84 }, { btn_start: button('gold', '开始', { width: 420, height: 84 }) }),
      ),
    },
  ),
);
