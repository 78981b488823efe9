/*
 * Lays out the chat room: title, channel tabs, the list of messages, the line to type into and a
 * hidden panel of faces. A message row holds a full speaker for both sides; showMessage in
 * Message.ts shows one of them and fits bubble and row to the words. LyChatRoom.ts and Message.ts
 * reach the parts by their names here, and the sample rows use dotted paths into the same parts,
 * so a renamed part has to be changed in all these places.
 */
import { playerHead, titleBadge } from '../../kit/common/cells.ui';
import {
  button,
  close,
  cover,
  field,
  frame,
  headline,
  layout,
  list,
  loader,
  note,
  picture,
  pressable,
  round,
  row,
  shape,
  tab,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Who speaks, and the bubble. Its drawing reaches a little farther than its size, so that the words keep the same room on both sides.
 * On the right, x names the right edge of bubble and words.
 */
const speaker = (side: 'left' | 'right') => {
  // The right side counts x inwards from the right edge: an inset of 116 becomes x -116, so both
  // sides share the same distances.
  const mirrored = side === 'right';
  // The pivot at the right end keeps that edge in place when Message.ts sets a new width, so the
  // bubble grows to the left, away from the head.
  const held = mirrored ? ({ pivot: [1, 0], anchor: true } as const) : {};
  /** So far from the edge on which the speaker stands. */
  const from = (inset: number, y: number) => ({ at: `top ${side}`, x: mirrored ? -inset : inset, y }) as const;
  // Message.ts takes the room around the words from these places: 158 - 116 = 42 at the side and
  // 108 - 80 = 28 above. Words of 200 by 40 then get a bubble 200 + 42 + 10 = 252 wide and 40 + 2
  // * 28 = 96 high, so moving bubble or words alone changes the size of the bubbles. The bubble
  // comes before the words so that it lies behind them.
  return frame(
    { at: 'fill' },
    {
      group_head: use(playerHead, { size: 104, ...from(4, 46) }),
      btn_frame: touch({ width: 104, height: 104, ...from(4, 46) }),
      label_name: note('', { size: 25, width: 168, height: 36, align: side, ...from(128, 50), sample: mirrored ? '江南钓客' : '苏小满' }),
      loader_phase: use(titleBadge, { size: 136, ...from(300, 34), through: true }),
      img_text: frame(
        { width: 388, height: 92, through: true, ...from(116, 80), ...held },
        {
          loader_bubble: loader(
            { at: 'fill', fit: 'stretch', margin: mirrored ? [0, 0, 0, -24] : [0, -24, 0, 0] },
            mirrored ? 'chat_own_0' : 'chat_other_0',
          ),
        },
      ),
      label_content: text('', {
        size: 28,
        fit: 'grow',
        maxWidth: 350,
        leading: 8,
        ...from(158, 108),
        ...held,
        sample: '湖心起雾啦，谁来一起钓？',
      }),
      loader_content: loader({ size: 120, ...from(128, 86) }),
    },
  );
};

/** One message. Every hour the time stands above. */
const said = frame(
  { width: 702, height: 182 },
  { group_left: speaker('left'), group_right: speaker('right') },
  { img_time: loader({ at: 'top', y: 2, width: 440, height: 40, fit: 'stretch' }, 'section_mid') },
  { label_time: note('', { size: 22, at: 'top', y: 2, width: 200, height: 36, align: 'center', sample: '5分钟前' }) },
);

// In the gallery a message shows one of its two sides.
const nobody = (side: 'left' | 'right') => ({
  [`group_${side}.group_head.loader_icon`]: '',
  [`group_${side}.group_head.loader_frame`]: '',
  [`group_${side}.loader_phase.loader_phase`]: '',
  [`group_${side}.label_name`]: '',
  [`group_${side}.img_text.loader_bubble`]: '',
  [`group_${side}.label_content`]: '',
});
/**
 * Leaves the time blank. It is spread before more, so a row can bring its time back, as the first
 * sample does.
 */
const quiet = { img_time: '', label_time: '' };
/**
 * A name such as title_101 goes to loader_ch and empties loader_phase; any other, such as phase_4,
 * goes to loader_phase. The order of the spreads counts: more comes last and wins over what stands
 * before it.
 */
const message = (who: string, head: string, border: string, title: string, words: string, more = {}) => ({
  ...nobody('right'),
  'group_left.group_head.loader_icon': `round_${head}`,
  'group_left.group_head.loader_frame': border,
  ...(title.startsWith('title')
    ? { 'group_left.loader_phase.loader_phase': '', 'group_left.loader_phase.loader_ch': title }
    : { 'group_left.loader_phase.loader_phase': title }),
  'group_left.label_name': who,
  'group_left.label_content': words,
  ...quiet,
  ...more,
});
/**
 * Passed to message as more: it empties the bubble and puts a picture where the words would be,
 * which are then given as empty text.
 */
const face = (name: string) => ({ 'group_left.img_text.loader_bubble': '', 'group_left.loader_content': name });

/**
 * One face to pick; the renderer in LyChatRoom.ts fills icon by that name. Six of these cells take
 * 624 of the 674 that the panel leaves between its margins (718 - 2 * 22), so 50 remain for the
 * five gaps between them.
 */
const emoji = pressable(frame({ width: 104, height: 104 }, { icon: loader({ size: 96, sample: 'frame_hello' }) }), {});

/** The faces open above the line to type into. */
const faces = frame(
  { at: 'fill', hidden: true },
  { graph_mask: shape({ at: 'fill', margin: [-90, 0] }) },
  frame({ at: 'bottom', y: -124, width: 718, height: 494 }, picture('paper', { at: 'fill' }), {
    list_emoji: list(emoji, {
      at: 'fill',
      margin: 22,
      columns: 6,
      gap: [12, 8],
      sample: [
        'please',
        'hello',
        'smile',
        'laugh',
        'cry',
        'angry',
        'shy',
        'sleepy',
        'dizzy',
        'question',
        'thumb',
        'clap',
        'fist',
        'fight',
        'run',
        'tea',
        'wine',
        'fish',
        'empty',
        'rich',
        'heart',
        'sweat',
        'goodnight',
        'handsome',
      ].map(name => ({ icon: `frame_${name}` })),
    }),
  }),
);

/** The room lies over the lower part of the lake; a touch above it leaves. */
export default layout(
  'LyChatRoom',
  'LyChatRoom',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'fill', margin: [150, 0, 0, 0], opaque: true },
        shape({ color: 'night', at: 'bottom', y: 90, width: 750, height: 90 }),
        picture('screen', { at: 'fill' }),
        { label_title: headline('', { at: 'top', y: 18, width: 420, height: 64, sample: '世界' }) },
        { btn_close: close({ at: 'top right', x: -16, y: 14, over: false }) },
        picture('well', { at: 'fill', margin: [188, 12, 126, 12] }),
        row(
          { at: 'top left', x: 24, y: 118, gap: 10 },
          {
            btn_chanel_world: tab('世界', { width: 160, selected: true }),
            btn_chanel_faction: tab('帮派', { width: 160 }),
            btn_chanel_activity: tab('活动', { width: 160, hidden: true }),
          },
        ),
        {
          list_chat: list(said, {
            at: 'fill',
            margin: [200, 24, 128, 24],
            gap: 0,
            sample: [
              message('苏小满', 'js_heroine_2_1', 'head_3', 'title_101', '湖心起雾啦，谁来一起钓？', {
                img_time: 'section_mid',
                label_time: '1小时前',
              }),
              message('寒江叟', 'ren_ferryman_1', 'head_4', 'phase_4', '正是钓灵鱼的好时候。'),
              {
                ...nobody('left'),
                ...quiet,
                'group_right.loader_phase.loader_phase': '',
                'group_right.label_content': '老地方见，我带了莲子饵。',
              },
              message('燕北归', 'js_hero_5_1', 'head_6', 'title_301', '', face('frame_thumb')),
              message('白鹿先生', 'ren_scholar_1', 'head_1', 'phase_5', '塔顶风大，诸位抓紧栏杆。'),
            ],
          }),
        },
        { img_null: empty('湖上静悄悄') },
        row(
          { at: 'bottom', width: 750, height: 116, pad: [0, 22], gap: 16 },
          { btn_emoji: round('frame_smile', { size: 76 }) },
          { input_content: field('点击输入内容', { size: 26, fit: 'cut' }) },
          { btn_send: button('gold', StrVal.LYCHATROOM.STR4, { width: 168, height: 80 }) },
        ),
        { group_emoji: faces },
      ),
    },
  ),
);
