/*
 * Lays out a scrolling path of stops under a small scene. Within a stop the line, the hub, the
 * icon and the night shade are all centred on x = 48, so moving one means moving the others. The
 * button and the claimed seal share the same box at the right, and the locked text covers that
 * area too, so only one of the three may be visible; seal and locked group start hidden. For the
 * samples, way turns a state into these visibilities: 'open' shows the button, 'taken' the seal,
 * and a number such as 3 the lock with its count of tasks.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import {
  button,
  close,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  scene,
  seal,
  shape,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** What stands at the end of a stop: one of these at a time. */
const end = { x: 472, y: 30, width: 134, height: 72 } as const;

/** A stop on the way: what is learned there, what waits there, and how far it still is. */
const stop = frame(
  { width: 618, height: 132 },
  shape({ color: '#b8955c', x: 41, y: 0, width: 14, height: 132 }),
  shape({ color: '#e8cf97', x: 45, y: 0, width: 6, height: 132 }),
  picture('row', { x: 66, y: 5, width: 552, height: 122 }),
  picture('hub', { x: 0, y: 18, width: 96, height: 96 }),
  { loader_icon: loader({ x: 15, y: 31, size: 66, sample: 'system_pet' }) },
  { label_name: name('', { size: 29, x: 110, y: 17, width: 240, sample: '侠侣' }) },
  {
    label_des: text('', {
      size: 23,
      color: 'note',
      fit: 'box',
      leading: 6,
      valign: 'top',
      x: 110,
      y: 57,
      width: 258,
      height: 60,
      sample: '一人一竿太冷清，添个人划船。',
    }),
  },
  { gourp_item: use(itemCell, { size: 86, x: 374, y: 23 }) },
  { btn_get: button('jade', StrVal.LYMAINPAGE.STR20, { ...end, over: true }) },
  { get: seal('claimed', { ...end, hidden: true }) },
  group(
    'group_suo',
    frame(
      { at: 'fill' },
      shape({ color: 'night', opacity: 0.4, radius: 43, x: 5, y: 23, width: 86, height: 86 }),
      picture('mark_locked', { x: 27, y: 43, size: 42 }),
      {
        label_task: text('', {
          size: 22,
          color: 'note',
          fit: 'box',
          leading: 6,
          align: 'center',
          x: 466,
          y: 22,
          width: 146,
          height: 88,
          sample: '还需完成3个主线任务解锁',
        }),
      },
    ),
    { hidden: true },
  ),
);

/** Taken, to be taken, or still this many tasks away. */
const way = (state: 'taken' | 'open' | number, icon: string, label_name: string, label_des: string, prize: string, grade: number) => ({
  loader_icon: `system_${icon}`,
  label_name,
  label_des,
  btn_get: state === 'open' ? 'shown' : 'hidden',
  get: state === 'taken' ? 'shown' : 'hidden',
  group_suo: typeof state === 'number' ? 'shown' : 'hidden',
  label_task: `还需完成${state}个主线任务解锁`,
  'gourp_item.loader_icon': prize,
  'gourp_item.loader_back': `quality_${grade}`,
});

/**
 * The sizes here depend on each other. A stop is 618 wide, and the list's padding of 14 on both
 * sides makes 646, the width of the scene above. The gap has to stay 0, because each stop draws
 * its own 132 high piece of the line and any space would break the path. Of the 820 height, 792
 * remain inside the padding, exactly six stops, so the seventh sample shows the list scrolling.
 * The samples stand in the order LyDemonPath sorts by: claimable, locked, taken.
 */
export default layout(
  'LyMainPage',
  'LyDemonPath',
  over(
    { btn_backMask: cover() },
    {
      main: paper(
        { gap: 0, pad: [30, 30, 34, 30] },
        frame(
          { width: 646, height: 236 },
          scene('scene_villageBridge', { margin: 0 }),
          living('ren_master', 0.6, { at: 'bottom', x: 206, y: -30 }, 'left'),
          living('ren_boy', 0.84, { at: 'bottom', x: -196, y: -16 }),
          living('cw_otter', 0.94, { at: 'bottom', x: -84, y: -12 }),
        ),
        { label_title: title('', { sample: '武道录' }), btn_close: close() },
        {
          list_all: list(stop, {
            back: 'well',
            height: 820,
            pad: 14,
            gap: 0,
            sample: [
              way('open', 'pet', '侠侣', '一人一竿太冷清，添个人划船。', 'gifts_flower_5', 5),
              way('open', 'gem', '修行', '闭上眼，听经脉里的水声。', 'goods_incense_4', 4),
              way(3, 'mount', '坐骑', '两条腿走江湖，不如四条腿逛江湖。', 'goods_seeds_4', 3),
              way(6, 'elite', '门客', '茶到位了，人就到位了。', 'goods_tea_5', 5),
              way(10, 'duel', '江湖擂台', '以武会友，友不友的打完再说。', 'books_taiji_3', 6),
              way(13, 'haven', '镖局', '开门做生意，关门数银子。', 'icon_coins', 3),
              way('taken', 'adventure', '冒险', '一关一景，一景一架，打完收工。', 'goods_berries_4', 4),
            ],
          }),
        },
      ),
    },
  ),
);
