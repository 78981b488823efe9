/*
 * Lays out the screen of the next stage from back to front: the map with its road, a shade, the
 * chapter's name and number, the chest, and the panel with poster, rewards and battle button. The
 * keys of the objects are the names by which LyStage reaches the parts, so renaming one means
 * changing the class as well. Most texts are empty here and filled by refreshStage. The places on
 * the road are not written out but computed from the table in road.ts.
 */
import { eliteCell, itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  caption,
  column,
  frame,
  group,
  headline,
  help,
  layout,
  list,
  loader,
  name,
  numbered,
  picture,
  power,
  pressable,
  prose,
  row,
  shade,
  shape,
  skeleton,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { mapHeight, sizeAt, stops } from './road';

const texts = StrVal.LYSTAGE;

/** A place on the road; its picture says whether it is done. */
const stop = (number: number) => {
  // Places are numbered from 1 while the table counts from 0. A number beyond the table falls back
  // to the first stop.
  const [x, y] = stops[number - 1] ?? stops[0];
  const size = sizeAt(y);
  // The picture shrinks with distance and is shifted so that the stop lies at the middle of its
  // width, a little above the middle of its height. Stop 1 at 375, 1440 has size 0.9736, which
  // makes it about 117 wide with its left edge near 317; stop 12 at height 545 has size 0.3829 and
  // is only about 46 wide.
  return loader({ x: x - 60 * size, y: y - 32 * size, width: 120 * size, height: 72 * size, through: true, sample: 'stage_open' });
};

/** The chest of the chapters. */
const chest = pressable(
  frame({ width: 150, height: 132 }, picture('chest_closed', { at: 'top', height: 92 }), {
    title: caption(texts.STR5, { size: 26, align: 'center', at: 'bottom', width: 150 }),
    img_red_point: picture('dot', { at: 'top', x: 48, hidden: true }),
  }),
  { at: 'top right', x: -18, y: 22 },
);

/**
 * The renderer of list_elite hands group_head to setUIEliteItem, so the head sits in a cell of its
 * own and does not form the cell itself.
 */
const retainer = frame({ width: 82, height: 82 }, { group_head: use(eliteCell, { size: 82 }) });

/**
 * Shared by the chapter's name and number. Their boxes are hardly wider than one character, 72 for
 * size 62 and 40 for size 30, so the text breaks after each character and reads downwards. Options
 * written after the spread win, as the colour of the number does.
 */
const upright = { fit: 'box', leading: 4, color: 'pale', stroke: 4, align: 'center' } as const;

/**
 * Some values here depend on others. The 12 places match the length of stops in road.ts, so a
 * longer road needs both changed. group_main is anchored at its middle, and LyStage counts on that
 * when it works out the panel's upper edge for the map. label_line and group_elite take the same
 * space at the right of the rewards, which works because LyStage never shows both.
 */
export default layout(
  'LyStage',
  'LyStage',
  frame(
    { width: 750, height: 1334, opaque: true },
    shape({ color: 'night', at: 'fill', margin: [-90, 0] }),
    {
      group_map: frame(
        { x: 0, y: -300, width: 750, height: mapHeight, through: true, keep: ['start', 'start'] },
        { loader_ground: loader({ at: 'fill', through: true, sample: 'scene_stage_green' }) },
        numbered('stop', 1, 12, stop),
        {
          loader_spine_self: skeleton({
            x: 375,
            y: 1010,
            width: 200,
            height: 240,
            pivot: [0.5, 1],
            anchor: true,
            through: true,
            sample: 'thumb_js_hero_1_1',
          }),
        },
      ),
    },
    shade(760),
    {
      label_chapterName: headline('', {
        ...upright,
        size: 62,
        at: 'top left',
        x: 34,
        y: 26,
        width: 72,
        height: 300,
        valign: 'top',
        sample: '青石村',
      }),
      label_chapterNo: headline('', {
        ...upright,
        size: 30,
        color: 'glow',
        at: 'top left',
        x: 112,
        y: 34,
        width: 40,
        height: 200,
        valign: 'top',
        sample: '第三章',
      }),
    },
    { btn_reward: chest },
    {
      group_main: frame(
        { at: 'bottom', y: -20, width: 706, height: 606, pivot: [0.5, 0.5], anchor: true, back: 'paper', opaque: true },
        column(
          { at: 'center', width: 706, height: 606, pad: [26, 28, 28, 28], gap: 12 },
          frame(
            { width: 650, height: 282 },
            { loader_poster: loader({ at: 'fill', fit: 'cover', sample: 'bg_bridge_s' }) },
            picture('shade', { at: 'bottom', width: 650, height: 90 }),
            { loader_spine_pet: skeleton({ at: 'bottom', x: 190, y: -18, width: 160, height: 160, through: true }) },
            {
              loader_spine_role: skeleton({
                at: 'bottom',
                x: 60,
                y: -18,
                width: 240,
                height: 240,
                through: true,
                sample: 'thumb_yg_otter_1',
              }),
            },
            {
              label_stage: headline('', {
                size: 44,
                spacing: 2,
                color: 'pale',
                stroke: 3,
                align: 'left',
                at: 'top left',
                x: 18,
                y: 12,
                width: 420,
                sample: '青石村·村口',
              }),
              label_chapter: caption('', { at: 'top left', x: 20, y: 66, width: 240, color: 'glow', sample: '第1章1关' }),
              label_monster: caption('', { size: 32, at: 'bottom left', x: 18, y: -62, width: 300, sample: '偷鱼獭' }),
            },
            { label_info: power('', { at: 'bottom left', x: 10, y: 4, sample: '12.86万' }) },
            { btn_info: help({ at: 'bottom right', x: 0, y: 0 }) },
          ),
          row(
            { height: 150, gap: 16, align: 'top' },
            column(
              { grow: 1, gap: 6 },
              { label_reward: name(texts.STR2, { size: 26, color: 'note' }) },
              { list_item: list(itemCell, { arrange: 'row', height: 112, gap: 12, scroll: 'horizontal', sample: 3 }) },
            ),
            {
              label_line: prose('', {
                at: 'top right',
                width: 250,
                size: 23,
                leading: 8,
                color: 'note',
                y: 12,
                sample: '一根竹竿，一篓鱼饵，桥头的人说：出了村就别空着手回来。',
              }),
            },
            group(
              'group_elite',
              column({ width: 262, gap: 6 }, name('门客助阵', { size: 26, color: 'note' }), {
                list_elite: list(retainer, { arrange: 'row', height: 82, gap: 8, scroll: false, sample: 3 }),
              }),
            ),
          ),
          { btn_battle: button('gold', texts.STR4, { width: 520, height: 84, margin: [0, 0, 0, 130] }) },
        ),
      ),
    },
    { btn_back: back({ at: 'bottom left', x: 50, y: -46, over: true }) },
  ),
);
