/** Every piece once, to look at: npm run gallery tools/layouts/examples/pieces.ui.ts */
import { equipCell, itemCell, petBuffCell, stepper } from '../../../src/kit/common/cells.ui';
import {
  amount,
  back,
  bar,
  button,
  caption,
  check,
  close,
  column,
  combo,
  divider,
  dot,
  entry,
  field,
  foot,
  frame,
  head,
  heading,
  headline,
  help,
  layout,
  mark,
  name,
  note,
  over,
  paper,
  picture,
  power,
  price,
  prose,
  purse,
  rays,
  ribbon,
  round,
  row,
  scenery,
  screen,
  seal,
  section,
  shade,
  slider,
  tabs,
  timer,
  title,
  toggle,
  touch,
  use,
} from '../../../src/kit/pieces';

/**
 * The pieces that stand in the flow of a screen: each row follows the one before, so hardly any
 * piece needs a position. Where a state is worth seeing it is set by hand, such as the selected
 * radio or the bar at 30. The three layouts here share their first name, so the second one has to
 * tell them apart.
 */
export const onPaper = layout(
  'LySetting',
  'OnPaper',
  screen(
    head(
      { label_title: headline('物件'), btn_help: help({ at: 'right', x: -14 }) },
      { label_time: timer('9:42:10', { at: 'left', x: 20 }) },
    ),
    column(
      { back: 'row', pad: 20, gap: 16 },
      { label_name: name('名称 name'), label_note: note('旁注 note') },
      { label_prose: prose('一段话 prose：湖心起雾的夜里，灵鱼最爱咬钩。带上莲子饵，坐稳了，慢慢等。') },
      { label_section: section('小节 section'), label_heading: heading('中题 heading') },
      divider(),
      row(
        { gap: 30 },
        { label_merit: amount('icon_merit', '3,260'), group_cell: use(itemCell, { size: 96 }) },
        frame({ width: 120, height: 80 }, picture('cell_empty'), mark('new'), dot()),
        seal('claimed'),
      ),
    ),
    row(
      { gap: 14, wrap: true },
      {
        btn_gold: button('gold', '主按钮'),
        btn_jade: button('jade', '前往'),
        btn_paper: button('paper', '取消'),
      },
      {
        btn_ad: price('azure', 'icon_jade', '免费'),
        btn_rare: button('violet', '限定'),

        btn_dim: button('dim', '已领'),
      },
    ),
    row(
      { gap: 20 },
      {
        check_agree: check('勾选 check'),
        check_one: check('单选', { look: 'radio', selected: true }),
        btn_sound: toggle({ selected: true }),
      },
      { btn_plus: round('plus') },
    ),
    row({ gap: 20 }, { bar_exp: bar('jade', { shows: 'percent' }), bar_rage: bar('gold', { ground: 'scenery', value: 30 }) }),
    row({ gap: 20 }, { pro_use: slider({ value: 40 }), group_count: use(stepper) }),
    row({ gap: 20 }, { input_name: field('请输入名字', { width: 320 }), cbox_quality: combo('全部品质') }),
    foot({ btn_close: back() }, tabs('page', { btn_a: '战力', btn_b: '等级' }, { look: 'chip' }), {
      btn_main: button('gold', '一键领取', { width: 292, height: 80 }),
    }),
  ),
);

/**
 * The pieces that lie on a picture and are placed by a corner or side plus an offset. Offsets from
 * the right or the bottom are negative to lead inwards, as with -24 and -18 for the main button.
 * Purses and entries take one position from their row or column, so they move together. The frame
 * starts at 250 and is 400 high, so it ends at 650.
 */
export const onScenery = layout(
  'LySetting',
  'OnScenery',
  scenery(
    'scene_lake',
    shade(),
    { label_power: power('12.8万', { at: 'top right', y: 130 }) },
    row({ at: 'top right', x: -20, y: 24, gap: 14 }, { label_coins: purse('icon_coins', '8.6万'), label_jade: purse('icon_jade', '1280') }),
    column(
      { at: 'top left', x: 20, y: 130, gap: 8 },
      { btn_lantern: entry('icon_celebration', '灯会'), btn_gift: entry('icon_first_gift', '每日礼') },
    ),
    frame({ at: 'top', y: 250, width: 750, height: 400 }, rays({ alpha: 0.7 }), { label_won: ribbon('恭喜获得') }),
    { label_caption: caption('湖上的字 caption', { at: 'center' }) },
    row({ at: 'center', y: 150, gap: 24 }, { group_equip: use(equipCell), group_buff: use(petBuffCell) }),
    tabs('page', { btn_a: '升级', btn_b: '升星' }, { look: 'side', at: 'right', y: 200 }),
    {
      btn_back: back({ at: 'bottom left', x: 24, y: -18 }),
      btn_main: button('gold', '挑战', { at: 'bottom right', x: -24, y: -18, width: 292, height: 84 }),
    },
  ),
);

/**
 * A window over whatever is behind it. The touch area that covers everything is listed ahead of
 * the paper; keep it there, since a later part lies over an earlier one and would otherwise take
 * the presses meant for the window's buttons.
 */
export const popups = layout(
  'LySetting',
  'Popups',
  over({
    btn_back: touch({ cover: true }),
    group_main: paper({ label_title: title('弹窗'), btn_close: close() }, prose('纸上的一段话。'), {
      btn_ok: button('gold', '收下', { width: 296, height: 84 }),
    }),
  }),
);
