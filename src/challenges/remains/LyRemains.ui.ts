/*
 * Lays out the main view of the ruins on 750 by 1334. `LyRemains` reaches the named parts through
 * `group_main.parts`, even those in nested frames, rows and columns without a name, so such a
 * wrapper can change without touching the view; only `btn_close` lies beside `group_main`. Glow,
 * stage and guard are placed from the bottom edge and raised by their negative `y`, as are the
 * name row and the prize panel, so moving one means adjusting the others. The guard's box of 417
 * is scaled by 1.5 about its lower middle: it grows to about 625 while his feet stay in place.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  caption,
  column,
  entry,
  frame,
  heading,
  headline,
  help,
  layout,
  list,
  picture,
  power,
  row,
  scene,
  shade,
  skeleton,
  text,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../samples.ui';

/**
 * Words that stay the same are taken from here while the layout is built. Stage, name and power
 * start empty instead, because `#showStage` writes them for each guard; their samples are no real
 * values.
 */
const texts = StrVal.LYREMAINS;

/** What the smith left behind still keeps watch before his tower. */
export default layout(
  'LyRemains',
  'LyRemains',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_main: frame(
        { at: 'fill', pivot: [0.5, 0], anchor: true, opaque: true },
        scene('scene_ruinedTower', { margin: [-300, 0, -90, 0] }),
        frame(
          { at: 'fill' },
          shade(560),
          picture('glow', { at: 'bottom', y: -420, size: 560, alpha: 0.7, through: true }),
          picture('stage', { at: 'bottom', y: -424, width: 440, through: true }),
          {
            loader_spine: skeleton({
              at: 'bottom',
              y: -490,
              width: 417,
              height: 417,
              pivot: [0.5, 1],
              scale: 1.5,
              through: true,
              sample: 'thumb_ren_dragon_1',
            }),
          },
          banner({ title: { label_str1: text(texts.STR1) }, rules: { btn_desc: help() } }),
          {
            label_stage: headline('', {
              size: 54,
              color: 'pale',
              stroke: 4,
              spacing: 4,
              at: 'top',
              y: 112,
              width: 460,
              sample: '第3层2关',
            }),
          },
          column(
            { at: 'top right', x: -20, y: 230, gap: 18 },
            { btn_rank: entry('icon_rank', texts.STR6), btn_task: entry('chests_chest_5', texts.STR5) },
            { btn_rankAward: entry('system_clan', texts.STR7) },
          ),
          row(
            { at: 'bottom', y: -392, height: 64, gap: 18, justify: 'center' },
            {
              label_monsterName: caption('', { size: 32, fit: 'grow', sample: '青面守炉将' }),
              label_combatPower: power('', { sample: '86.4万' }),
            },
          ),
          column(
            { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [26, 30, 30, 30], gap: 14, align: 'center' },
            { label_str3: heading(texts.STR3, { width: 560 }) },
            {
              list_bonuses: list(itemCell, {
                arrange: 'row',
                height: 112,
                gap: 16,
                align: 'center',
                scroll: 'horizontal',
                sample: prizes(4),
              }),
            },
          ),
          row(
            { at: 'bottom', width: 750, height: 116, pad: [0, 24], justify: 'end' },
            { btn_battle: button('gold', texts.STR4, { width: 360, height: 84 }) },
          ),
        ),
      ),
    },
    { btn_close: back({ at: 'bottom left', x: 24, y: -16, over: true }) },
  ),
);
