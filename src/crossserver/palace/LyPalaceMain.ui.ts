/*
 * Draws the mountain screen and works out where the fifteen houses stand. The palace function
 * turns a number into a button: the number picks the grade, the side of the stairs and the height.
 * Houses and scenery lie in the scrolling group, while title, entries and foot stay outside it and
 * keep their places.
 */
import { air } from '../../kit/common/air.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  entry,
  foot,
  frame,
  help,
  layout,
  numbered,
  picture,
  pressable,
  row,
  shade,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { plaque } from '../cells.ui';
import { likeButton } from './cells.ui';

/**
 * The size is used three times: it picks the picture, sets the height of the button and moves its
 * top edge.
 */
const grades = {
  hall: { house: 'icon_palace', tag: 'tag_gold', color: 'bronze', size: 160 },
  court: { house: 'system_palace', tag: 'tag_violet', color: 'cream', size: 146 },
  lodge: { house: 'system_haven', tag: 'tag_azure', color: 'cream', size: 132 },
} as const;
/**
 * Samples only, read by number - 1; the view writes the names from the table over them.
 */
const names = [
  '乾坤殿',
  '扶桑殿',
  '蓬莱殿',
  '金乌殿',
  '七星宫',
  '琉璃宫',
  '云上宫',
  '梧桐宫',
  '瑶台宫',
  '月华宫',
  '玄铁阁',
  '丹霞阁',
  '月桂阁',
  '昆仑阁',
  '璇玑阁',
];

/** The mountain is higher than the screen. The highest palace stands on its peak, the others beside the stairs. */
const height = 2200;
const first = 484;
/**
 * Distance from one pair of houses to the next, a pair being one on the left and one on the right.
 */
const step = 196;

/** All of them scroll with the mountain, so none leaves the screen for good. */
const palace = (number: number) => {
  // Numbers 1 to 4 are halls, 5 to 10 courts, 11 to 15 lodges.
  const { house, tag, color, size } = grades[number < 5 ? 'hall' : number < 11 ? 'court' : 'lodge'];
  const plate = row(
    { at: 'bottom', y: -2, height: 48, width: 168, back: tag, pad: [0, 12] },
    { title: text('', { size: 32, brush: true, color, align: 'center', grow: 1, sample: names[number - 1] ?? '' }) },
  );
  // The peak has a place of its own and no house picture, just the plate in a larger area for the
  // tap.
  if (number === 1) return pressable(frame({ width: 310, height: 280, opaque: true }, plate), { x: 220, y: 424, over: true });
  const place = number - 2;
  const left = place % 2 === 0;
  // Taking off the size keeps the lower edges in step whatever the grade. Palace 2 gets y 484 +
  // 178 - 160 = 502, palace 3 on the right 76 more, 578. The last one starts at 1782 and ends at
  // 1950, well above the end of the mountain at 2200.
  return pressable(
    frame(
      { width: 176, height: size + 36, opaque: true },
      picture('glow', { at: 'bottom', y: 10, width: 240, height: 150, alpha: 0.5 }),
      picture(`${house}@${size}`, { at: 'bottom', y: -32 }),
      plate,
    ),
    { x: left ? 40 : 534, y: first + 178 - size + Math.floor(place / 2) * step + (left ? 0 : 76), over: true },
  );
};

/**
 * The view collects the houses by the name btn_house and their number. The clouds of the arrival
 * come last, to lie over everything else.
 */
export default layout(
  'LyPalace',
  'LyPalaceMain',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_main: frame(
        { at: 'fill', scroll: 'vertical' },
        {
          loader_spine: skeleton(
            { x: 0, y: -272, width: 750, height: 1624, scale: 1.53, pivot: [0.5, 0], through: true, sample: 'scene_challengePeak' },
            'cj_cuiweibang',
          ),
        },
        // Room below the last palace, where the foot of the screen lies over the mountain.
        shape({ x: 0, y: 0, width: 750, height, through: true }),
        air('clouds', { x: 0, y: 0 }),
        air('clouds', { x: 0, y: 866 }),
        numbered('btn_house', 1, 15, palace),
      ),
    },
    // The palaces pass below the title.
    picture('shade', { at: 'top', y: -90, width: 750, height: 270, turn: 180 }),
    banner({ title: plaque('翠微榜'), rules: { btn_detail: help() } }),
    shade(250),
    { btn_shenyu: entry('icon_fortune', '天道', { at: 'bottom left', x: 36, y: -118 }) },
    { btn_xuanjinsi: entry('icon_market', '悬镜司', { at: 'bottom right', x: -36, y: -118 }) },
    { btn_dianzan: likeButton('今日点赞', { at: 'bottom', y: -124, over: true }) },
    foot({ btn_close: back(), group_chat: use(chatStrip, { grow: 1 }) }),
    { loader_yunwu: skeleton({ at: 'fill', through: true }) },
  ),
);
