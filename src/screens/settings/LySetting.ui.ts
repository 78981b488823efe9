/*
 * Describes the settings screen as a tree of named parts, to which LySetting adds the data and the
 * clicks. Small helpers make the switches, the picture buttons and the underlined words, and the
 * card joins the player's portrait with four facts. Containers without a name of their own add no
 * step to the path: label_uid lies inside the card and a frame, yet LySetting finds it directly in
 * the parts of group_main, while the name and level sit one step deeper in group_view. LySetting
 * takes its types from this tree, so a renamed part has to be renamed there too.
 */
import { living } from '../../kit/common/figures.ui';
import {
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  loader,
  note,
  over,
  paper,
  picture,
  pressable,
  round,
  row,
  text,
  title,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * These words are fixed when the module loads. Labels that begin with an empty string, such as
 * label_server or label_versions, are written by LySetting from the same set of strings.
 */
const texts = StrVal.LYSETTING;

/** Something that is on or off, with its name. */
const choice = (words: string) =>
  pressable(
    row(
      { height: 72, gap: 10 },
      { button: controller('up', 'down') },
      { title: text(words, { size: 27, bold: true, fit: 'grow' }) },
      frame(
        { width: 88, height: 48 },
        picture('switch_off', { width: 88, height: 48, on: { button: 'up' } }),
        picture('switch_on', { width: 88, height: 48, on: { button: 'down' } }),
      ),
    ),
    { mode: 'check', press: 1, selected: true },
  );

/** A way to somewhere else. */
const way = (icon: string, words: string) =>
  pressable(
    frame({ width: 150, height: 126 }, picture('hub', { at: 'top', width: 84, height: 88 }), {
      icon: loader({ size: 58, at: 'top', y: 12 }, icon),
      title: text(words, { size: 26, bold: true, align: 'center', at: 'bottom', width: 150, height: 34 }),
    }),
  );

/** A word that leads somewhere. */
const link = (words: string, width: number) =>
  pressable(
    frame(
      { width, height: 72, opaque: true },
      { title: text(words, { size: 25, color: 'jade', underline: true, align: 'center', at: 'fill' }) },
    ),
    { press: 1 },
  );

/**
 * Spread first in each label, so that what follows can override it. The uid does so with a width
 * of 210: it ends at 12 + 210 = 222, just before the copy button at 226. The others keep 280, so
 * the left column ends at 292 and the right one begins at 336. Two lines of 40, at 0 and 44, fill
 * the frame's height of 84.
 */
const fact = { size: 25, width: 280, height: 40 } as const;

/** Who one is to the others. */
const card = column(
  { back: 'row', pad: [10, 10, 16, 10], gap: 14 },
  {
    group_view: view(
      'scene_moonLake',
      [375, 743],
      { width: 630, height: 206 },
      living('cw_fox', 1.05, { at: 'bottom right', x: -36, y: 2 }, 'left'),
      picture('tip', { x: 130, y: 40, width: 340, height: 112, alpha: 0.85 }),
      {
        img_icon: loader({ x: 42, y: 52, size: 102, sample: 'round_js_hero_1_1' }),
        img_avatarBorder: loader({ x: 13, y: 23, size: 160 }, 'head_1'),
        label_name: caption('', { x: 192, y: 46, width: 230, height: 50, size: 36, sample: '江南钓客' }),
        label_level: caption('', { x: 192, y: 104, width: 280, height: 36, size: 26, color: 'glow', sample: '37级·识波小成' }),
        btn_rename: round('goods_brush_3', { x: 404, y: 34, size: 58 }),
      },
    ),
  },
  frame(
    { height: 84 },
    {
      label_uid: text('', { ...fact, x: 12, y: 0, width: 210, sample: '编号：10086213' }),
      btn_copy: pressable(
        frame(
          { width: 76, height: 72, opaque: true },
          picture('strip', { width: 76, height: 40 }),
          text('复制', { size: 22, color: 'jade', align: 'center', width: 70 }),
        ),
        { x: 226, y: -16, over: true },
      ),
      label_faction: text('', { ...fact, x: 336, y: 0, sample: '帮派：青崖书院' }),
      label_server: text('', { ...fact, x: 12, y: 44, sample: '区服：江南一区' }),
      label_ip: text('', { ...fact, x: 336, y: 44, sample: 'IP属地：杭州' }),
    },
  ),
);

/**
 * The cover is listed first and the paper after it. Four ways of 150 with three gaps of 12 need
 * 636, so a fifth would not fit beside them and belongs in another row. The two buttons for server
 * and sign-out both grow and so share their row evenly. The switches are built as selected, and
 * LySetting sets their real state before the player uses them. Despite its name label_attr is a
 * button like its neighbours, and LySetting gives it a click.
 */
export default layout(
  'LySetting',
  'LySetting',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 16, pad: [60, 28, 30, 28] },
        { label_sz: title(texts.STR1, { size: 40, markup: true }), btn_close: close() },
        card,
        row(
          { back: 'well', height: 88, pad: [0, 20], justify: 'between' },
          { btn_music: choice(texts.STR5), btn_soundEffect: choice(texts.STR6), btn_grant: choice(texts.STR46) },
        ),
        column(
          { gap: 14 },
          row(
            { gap: 12, justify: 'between' },
            {
              btn_cuiweicifu: way('system_palace', '赐福'),
              btn_code: way('icon_first_gift', '兑换码'),
              btn_notice: way('system_score_pass', texts.STR8),
              btn_kefu: way('system_chat', texts.STR11),
            },
          ),
          row(
            { gap: 12, justify: 'between' },
            {
              btn_character: way('round_js_heroine_5_1', '百相阁'),
              label_attr: way('system_stronger', texts.STR28),
              btn_blacklist: way('frame_angry', '黑名单'),
              btn_warn: way('goods_tea_4', '适度提示'),
            },
          ),
        ),
        row(
          { gap: 24 },
          {
            btn_server: button('paper', texts.STR16, { grow: 1, height: 80 }),
            btn_sign: button('paper', texts.STR24, { grow: 1, height: 80 }),
          },
        ),
        row({ gap: 30, justify: 'center' }, { btn_agreement: link(texts.STR13, 150), btn_policy: link(texts.STR14, 150) }),
        row(
          { gap: 30, justify: 'center' },
          {
            label_versions: note('', { size: 22, fit: 'grow', sample: '版本号：3.47.9' }),
            label_beian: note('', { size: 22, fit: 'grow', sample: '备案号：KOBRAN' }),
          },
        ),
      ),
    },
  ),
);
