/** Who and what is met in the eight wilds: figures on the battlefield, and their markers on the maps. */
import { sizes } from '../../../art/events';
import { wilds } from '../../../art/events/eightWilds';
import type { Change } from '../../kit/draft';
import { always, bar, caption, controller, frame, group, layout, loader, picture, row, shape, text } from '../../kit/pieces';

/** So far the land goes on beyond the edge of the battlefield: further than the tallest screen sees. */
const beyond = 1200;
const field = 4000;
const all = field + 2 * beyond;
const things = wilds.map(([name, x, y]) => {
  const [width, height] = sizes[name] ?? [0, 0];
  return picture(name, { x: x - beyond - width / 2, y: y - beyond - height + 16, keep: ['start', 'start'] });
});
/** It darkens by and by outside of the field. */
const dusk = [0, 30, 60, 90, 120, 150].flatMap(off => {
  const veil = { color: 'night', opacity: 0.1 } as const;
  const [near, deep, side] = [field + off, beyond - off, field + 2 * off];
  return [
    shape({ ...veil, x: -beyond, y: -beyond, width: all, height: deep, keep: ['both', 'start'] }),
    shape({ ...veil, x: -beyond, y: near, width: all, height: deep, keep: ['both', 'end'] }),
    shape({ ...veil, x: -beyond, y: -off, width: deep, height: side, keep: ['start', 'both'] }),
    shape({ ...veil, x: near, y: -off, width: deep, height: side, keep: ['end', 'both'] }),
  ];
});
/** The battlefield itself, with what stands there. Where nobody can go it lies in the dark. */
export const ground = layout(
  'LyConquestSeek',
  'Ground',
  frame(
    { width: field, height: field, through: true },
    picture('wilds_ground', { x: -beyond, y: -beyond, width: all, height: all, tile: true, keep: ['both', 'both'] }),
    ...things,
    ...dusk,
  ),
);

const sides = {
  own: { ring: 'head_1', tone: 'jade', name: 'glow', who: 'round_js_hero_3_1', words: '江南钓客' },
  friend: { ring: 'head_0', tone: 'azure', name: '#bfe0ff', who: 'round_js_heroine_4_1', words: '云中君' },
  enemy: { ring: 'head_0', tone: 'vermilion', name: '#ffc9b8', who: 'round_js_hero_5_1', words: '燕北归' },
} as const;

/** The many are smaller than whoever counts. */
const lesser = (change: Change) => ({ change: { kind: { rabble: change } } });

/** A portrait that walks the map: effects play in its middle. Name and life stand over it, where nobody in front covers them. */
const figure = (side: keyof typeof sides) => {
  const { ring, tone, name, who, words } = sides[side];
  return frame(
    { width: 250, height: 250, through: true },
    { kind: controller('person', 'rabble') },
    picture('stage', { x: 55, y: 164, width: 140, height: 40, alpha: 0.55, ...lesser({ scale: 0.7, y: -14 }) }),
    picture(ring, { at: 'center', size: 146, ...lesser({ scale: 0.72 }) }),
    {
      img_icon: loader({ size: 94, at: 'center', sample: who, ...lesser({ scale: 0.72 }) }),
      img_iconFrame: loader({ size: 146, at: 'center', ...lesser({ scale: 0.72 }) }),
      bar_hp: bar(tone, { at: 'top', y: 38, width: 112, height: 18, ground: 'scenery', value: 72, ...lesser({ scale: 0.72, y: 22 }) }),
      label_name: caption('', {
        size: 24,
        color: name,
        align: 'center',
        at: 'top',
        y: 2,
        width: 250,
        pivot: [0.5, 1],
        sample: words,
        ...lesser({ y: 26 }),
      }),
    },
    group(
      'group_money',
      row(
        { back: 'tag_gold', at: 'bottom', y: -30, height: 34, width: 106, pad: [0, 8] },
        { label_money: text('', { size: 22, bold: true, color: 'bronze', align: 'center', grow: 1, sample: '赏金40' }) },
      ),
      side === 'enemy' ? { hidden: true } : {},
    ),
  );
};

/** Among forty others, one finds oneself at a glance. */
export const ownFigure = layout(
  'LyConquestSeek',
  'group_player',
  frame(
    { width: 250, height: 250, through: true },
    picture('glow', { at: 'center', size: 300 }),
    shape({ color: '#ffd24a', radius: 65, at: 'center', width: 130, height: 130 }),
    figure('own'),
    { img_here: picture('pin_here', { at: 'top', y: -76, width: 54, height: 70 }) },
    { hop: always(-1, { of: 'img_here', time: [0, 0.5], y: [0, 12], ease: 'SineOut', repeat: 1, yoyo: true }) },
  ),
);
export const friendFigure = layout('LyConquestSeek', 'group_player_friend', figure('friend'));
export const enemyFigure = layout('LyConquestSeek', 'group_player_enemy', figure('enemy'));

/** Somebody on a map: the middle stands on the place. Pictures keep their own size. */
export const marker = layout(
  'LyConquestSeek',
  'group_point',
  frame(
    { width: 220, height: 148, through: true },
    { icon: loader({ at: 'center', size: 92, fit: 'none', sample: 'ui://LyConquestSeek/frame_diren2' }) },
    { title: caption('', { size: 24, align: 'center', at: 'bottom', width: 220 }) },
  ),
);

/** The place that was chosen on the full map: the point of the pin. */
export const selection = layout(
  'LyConquestSeek',
  'group_select',
  frame({ width: 68, height: 88, through: true }, picture('pin_here', { at: 'fill' })),
);
