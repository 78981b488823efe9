/*
 * Lays out the demon challenge as a tree of pieces: a scene at the back, a full-size btn_back, and
 * a main column stacked towards the lower edge with the figures, a banner, the list of demons and
 * a foot. Names given in braces are the handles by which code reaches a piece, so a renamed one
 * must be renamed there too. Each row of the list is built from the same demon frame, which holds
 * the pieces for all its states at once, with the rarer ones hidden until code shows them.
 */
import { titleBadge } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import {
  back,
  button,
  column,
  cover,
  foot,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  onSeal,
  picture,
  price,
  scene,
  seal,
  shade,
  text,
  use,
} from '../../kit/pieces';
import { banner, rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { gifts } from '../samples.ui';

/**
 * STR6 words the challenge button and STR1 the seal of a beaten demon; the wording of the sweep
 * button stands in the layout itself.
 */
const texts = StrVal.ACTIVITY_KINGMONSTER;

/**
 * Spread into label_count, whose width of 168 equals that of its frame, so the centred words stand
 * in the middle above the buttons. That frame runs from x 470 to 638 in a row 654 wide, which
 * leaves 16 at the edge. The done seal at 484 and the lock at 532 fall into the same stretch but
 * lie outside group_quick, so the buttons there have to be hidden when a seal or lock is shown, as
 * the sample rows do: the first is beaten, the second can be swept, the third can be fought, the
 * last two are locked.
 */
const right = { width: 168, align: 'center' } as const;

/** One heart demon. Everything at its right waits for the code, which shows what goes for this one. */
const demon = frame(
  { width: 654, height: 148, back: 'row' },
  frame(
    { at: 'left', x: 8, width: 116, height: 130 },
    { loader_icon: loader({ at: 'top', y: 14, size: 74, sample: 'round_yg_demon_1' }) },
    picture('head_7', { at: 'top', size: 112 }),
    { loader_phase: use(titleBadge, { at: 'bottom', size: 108, through: true }) },
  ),
  {
    label_addition: text('', { size: 22, color: 'better', x: 132, y: 8, width: 508 }),
    list_item: rewards({ x: 130, y: 36, width: 328, gap: 8, size: 76, sample: gifts() }),
  },
  group(
    'group_quick',
    frame(
      { x: 470, y: 18, width: 168, height: 112 },
      { label_count: text('', { ...right, size: 22, at: 'top', hidden: true, sample: '今日次数：5/5' }) },
      {
        btn_challenge: button('gold', texts.STR6, { at: 'bottom', y: -20 }),
        btn_speed: button('jade', '免费速战', { at: 'bottom', y: -6, size: 28, hidden: true, over: true }),
        btn_stone: price('paper', 'icon_jade', '48', { at: 'bottom', y: -6, hidden: true, over: true }),
      },
    ),
  ),
  {
    img_done: seal('done', { x: 484, y: 28, hidden: true }),
    label_done: onSeal(texts.STR1, { at: 'top left', x: 502, y: 52, height: 44, hidden: true }),
    img_lock: picture('mark_locked', { x: 532, y: 22, size: 44, hidden: true }),
    label_open: text('', {
      x: 504,
      y: 70,
      width: 100,
      height: 60,
      align: 'center',
      size: 24,
      color: 'note',
      fit: 'box',
      leading: 4,
      hidden: true,
      sample: '挑战前一关后解锁',
    }),
  },
);

/** What one has to beat is oneself: the demons stand in the storm, below them wait the fights. */
export default layout(
  'LyActivityKingMonster',
  'LyActivityKingMonster',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_tribulation', { margin: [-330, 0, -90, 0] }),
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'fill', pad: [180, 24, 128, 24], justify: 'end', align: 'center', opaque: true },
        picture('thumb_yg_demon_3', { at: 'bottom', x: -234, y: -830, size: 290 }),
        picture('thumb_yg_demon_2', { at: 'bottom', x: 234, y: -830, size: 290 }),
        picture('glow', { at: 'bottom', y: -768, size: 470 }),
        living('yg_demon', 1.3, { at: 'bottom', y: -847 }, 'left'),
        shade(240),
        banner({ title: { label_title: text('', { sample: '心魔试炼' }) }, rules: { btn_detail: help() } }),
        column(
          { width: 702, back: 'paper', pad: 24 },
          {
            list_king: list(demon, {
              height: 690,
              sample: [
                { btn_challenge: 'hidden', img_done: 'shown', label_done: 'shown' },
                { loader_icon: 'round_yg_demon_2', btn_challenge: 'hidden', btn_speed: 'shown', label_count: 'shown' },
                { loader_icon: 'round_yg_demon_3' },
                { loader_icon: 'round_js_hero_2_1', btn_challenge: 'hidden', img_lock: 'shown', label_open: 'shown' },
                { loader_icon: 'round_js_hero_3_1', btn_challenge: 'hidden', img_lock: 'shown', label_open: 'shown' },
              ],
            }),
          },
        ),
        foot(
          { btn_close: back() },
          frame(
            { grow: 1, height: 72 },
            picture('purse', { at: 'fill', margin: [8, 0] }),
            picture('system_king_monster', { at: 'left', x: 14, size: 48 }),
            {
              label_desc: text('', {
                at: 'fill',
                margin: [8, 26, 8, 76],
                size: 26,
                color: 'pale',
                sample: '心魔每日零点养足精神，等你再来。',
              }),
            },
          ),
        ),
      ),
    },
  ),
);
