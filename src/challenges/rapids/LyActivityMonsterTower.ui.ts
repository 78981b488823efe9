/*
 * Lays out the full 750 by 1334 tower screen as one tree: the scene and stage lie at the back, the
 * two figures and the banner come over them, and the prize and buff panel and the battle strip
 * close the bottom. The constants above the layout supply its cells and sample contents. Offsets
 * count from the named edge, so the 116 high strip and the panel at y -126 leave a gap of 10
 * between them. Many labels start empty and carry only a sample, so their real wording has to be
 * set from outside this layout.
 */
import { eliteCell, itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  caption,
  column,
  entry,
  frame,
  group,
  headline,
  help,
  layout,
  list,
  name,
  numbered,
  picture,
  rich,
  row,
  scene,
  shade,
  shape,
  skeleton,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../samples.ui';
import { held, locked, smallBuff } from './buffs.ui';

/**
 * The wording comes from the same table that the other tower layouts use, so a changed entry shows
 * up wherever that key is read.
 */
const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/** A reward of the first climb: covered and ticked off once it was paid. */
const firstPrize = frame(
  { width: 92, height: 92 },
  { group_item: use(itemCell, { size: 92 }) },
  { img_dark: picture('cell_dim', { at: 'fill', hidden: true }), img_check: picture('check_on', { size: 48, hidden: true }) },
);
/**
 * Same size and same group_item name as the first-climb cell, but without the dimming and the
 * tick. Keeping the name equal lets one set of samples fill both prize lists.
 */
const prize = frame({ width: 92, height: 92 }, { group_item: use(itemCell, { size: 92 }) });
/**
 * The sample prizes describe a bare item cell, while here that cell sits inside a frame as
 * group_item. Each key therefore gets a path in front: a key called k becomes group_item.k.
 * Renaming group_item in either prize frame means changing the prefix here as well.
 */
const shown = prizes(3).map(one => Object.fromEntries(Object.entries(one).map(([key, value]) => [`group_item.${key}`, value])));
/**
 * Shared by both prize lists so that they stay alike. The height of 92 equals that of a prize
 * cell, so one row fits exactly and further prizes are reached by scrolling sideways. Without as
 * const the words row and horizontal would widen to plain strings and lose their literal types.
 */
const shelf = { arrange: 'row', height: 92, gap: 10, scroll: 'horizontal' } as const;

/**
 * The 76 high cell decides the height of list_elite: three cells and two gaps of 12 make 228 + 24
 * = 252. That list doesn't scroll, so a new cell size, gap or count needs a new height there too.
 */
const retainer = frame({ width: 76, height: 76 }, { group_head: use(eliteCell, { size: 76, sample: { loader_icon: 'head_ren_monk_1' } }) });

/**
 * Samples for the first three places. Their number is tied to the 3 that place subtracts below, so
 * adding or removing one here shifts which lock text each later place gets.
 */
const buffs = [held('利刃', '3', 4), held('壮血', '1', 2), held('饮血', '2', 3)];
/**
 * Five lock texts for the places after the three held ones, which makes eight in all. The line
 * break inside each string keeps the stage above the second word in the small cell.
 */
const closed = ['9-1\n解锁', '13-1\n解锁', '18-1\n解锁', '24-1\n解锁', '31-1\n解锁'];

/**
 * Picks the sample for one of the eight places, counted from 0. Places 0 to 2 find a held buff;
 * from 3 on the lookup gives undefined and a lock text is used, so place 3 takes closed[0], the
 * 9-1 text, and place 7 takes closed[4], the 31-1 text. The layout calls it for 0 to 3 and 4 to 7,
 * one call per row of four. These places share the 574 wide group_attr8 with list_attr, which
 * covers the same area but starts hidden and without samples.
 */
const place = (index: number) => use(smallBuff, { sample: buffs[index] ?? locked(closed[index - 3] ?? '') });

/** The tower rises from the rapids; whoever holds its next floor stands before it. */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTower',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_main: frame(
        { at: 'fill', pivot: [0.5, 0], anchor: true, opaque: true },
        { loader_poster: scene('scene_rapidsTower', { margin: [-350, 0, -90, 0] }) },
        frame(
          { at: 'fill' },
          shade(560),
          picture('stage', { at: 'bottom', y: -470, width: 420, through: true }),
          {
            graph_info: shape({ at: 'bottom', y: -530, width: 300, height: 330 }),
            loader_spine_role: skeleton({
              at: 'bottom',
              y: -530,
              width: 268,
              height: 268,
              pivot: [0.5, 1],
              scale: 1.5,
              through: true,
              sample: 'thumb_yg_crab_1',
            }),
            loader_spine_pet: skeleton({ at: 'bottom', x: 130, y: -510, width: 140, height: 140, pivot: [0.5, 1], through: true }),
          },
          banner({ title: { label_title: text('', { sample: '激流塔' }) }, rules: { btn_detail: help() } }),
          {
            label_stage: headline('', {
              size: 54,
              color: 'pale',
              stroke: 4,
              spacing: 4,
              at: 'top',
              y: 112,
              width: 460,
              sample: '第3层第8关',
            }),
          },
          group(
            'group_elite',
            column({ at: 'left', x: 24, y: 40, width: 110, gap: 8, align: 'center' }, caption('门客助阵', { size: 24 }), {
              list_elite: list(retainer, { width: 76, height: 252, gap: 12, scroll: false, sample: 3 }),
            }),
          ),
          column(
            { at: 'top right', x: -20, y: 230, gap: 18 },
            { btn_rank: entry('icon_rank', texts.STR14), btn_reward: entry('chests_chest_5', texts.STR101) },
            { btn_auto: entry('system_insight', '加成偏好') },
          ),
          row(
            { at: 'bottom', y: -458, height: 72, gap: 2, justify: 'center' },
            {
              label_info: rich(texts.STR13, {
                bold: true,
                color: 'pale',
                stroke: 3,
                strokeColor: 'night',
                fit: 'grow',
              }),
              btn_info: help({ over: true }),
            },
          ),
          column(
            { at: 'bottom', y: -126, width: 702, back: 'paper', pad: [30, 30, 26, 30], gap: 12 },
            row(
              { gap: 26, align: 'top' },
              column(
                { grow: 1, gap: 8 },
                { label_reward1: name(texts.STR2, { size: 26 }), list_item1: list(firstPrize, { ...shelf, sample: shown }) },
              ),
              column(
                { grow: 1, gap: 8 },
                { label_reward2: name(texts.STR3, { size: 26 }), list_item2: list(prize, { ...shelf, sample: shown }) },
              ),
            ),
            row(
              { gap: 12 },
              { label_add: name(texts.STR5, { size: 26, width: 56 }) },
              {
                group_attr8: frame(
                  { width: 574, height: 144 },
                  { list_attr: list(smallBuff, { at: 'fill', columns: 4, gap: [0, 7], scroll: false, hidden: true, sample: 0 }) },
                  group(
                    'group_attr',
                    column(
                      { at: 'fill', gap: 0 },
                      row({ gap: 7 }, numbered('group_attr', 0, 3, place)),
                      row({ gap: 7 }, numbered('group_attr', 4, 7, place)),
                    ),
                  ),
                ),
              },
            ),
          ),
          row(
            { at: 'bottom', width: 750, height: 116, pad: [0, 24, 0, 128], justify: 'between' },
            {
              label_time: timer('', { width: 276, sample: '08:42:10 后重置。' }),
              btn_battle: button('gold', '继续挑战', { width: 310, height: 84 }),
            },
          ),
        ),
      ),
    },
    { btn_back: back({ at: 'bottom left', x: 24, y: -16, over: true }) },
  ),
);
