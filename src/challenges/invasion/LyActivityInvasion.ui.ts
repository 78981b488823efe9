/*
 * Lays out the invasion scene: poster, fires, invader and pet behind, then the title, the side
 * buttons, the panel of drops and the bottom bar with count and fight button. LyActivityInvasion
 * takes the types of its parts from this layout, so a part renamed here has to be renamed there
 * too. Figures and fires have their pivot at the middle of the bottom edge, so a change of scale
 * makes them grow upwards from their feet and leaves them standing where they are.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  back,
  button,
  column,
  entry,
  frame,
  headline,
  help,
  layout,
  list,
  name,
  note,
  picture,
  row,
  scene,
  shade,
  skeleton,
  text,
  timer,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { drops } from '../samples.ui';

/**
 * Wording that stays the same comes from here: the two side entries, the heading of the drops, the
 * note beside the clock and the fight button. label_title, label_monster, label_time and
 * label_count start empty and are written by LyActivityInvasion, which takes STR11 and STR12 from
 * the same table. label_count needs its markup switched on, because the class puts a colour into
 * the text it builds.
 */
const texts = StrVal.LYACTIVITY_INVASION;

/** Fires that burn at the feet of whoever comes. */
const fire = (x: number, y: number, scale: number) =>
  skeleton(
    { at: 'bottom', x, y, width: 160, height: 170, pivot: [0.5, 1], scale, through: true, sample: 'ui://LyBrumeIsle/frame_gouhuo' },
    'cj_gongcheng_fire',
  );

/** The scene opens like a scroll; then the invader stands there, as large as the screen. */
export default layout(
  'LyActivityInvasion',
  'LyActivityInvasion',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_main: frame(
        { at: 'fill', pivot: [0.5, 0], anchor: true, opaque: true },
        { loader_poster: scene('', { sample: 'bg_siege' }) },
        frame(
          { at: 'fill' },
          picture('glow', { at: 'bottom', y: -380, size: 960, color: '#ff6a3c', through: true }),
          shade(620),
          fire(-280, -330, 1.5),
          fire(280, -330, 1.5),
          {
            loader_spine_role: skeleton({
              at: 'bottom',
              y: -392,
              width: 420,
              height: 420,
              pivot: [0.5, 1],
              scale: 2.1,
              through: true,
              sample: 'thumb_ren_demon_1',
            }),
            loader_spine_pet: skeleton({
              at: 'bottom',
              x: 230,
              y: -380,
              width: 150,
              height: 150,
              pivot: [0.5, 1],
              scale: 1.5,
              through: true,
            }),
          },
          banner({ title: { label_title: text('', { sample: '魔教来袭' }) }, rules: { btn_detail: help() } }),
          {
            label_monster: headline('', {
              size: 64,
              color: 'pale',
              stroke: 4,
              fit: 'box',
              leading: 6,
              at: 'top left',
              x: 30,
              y: 150,
              width: 76,
              height: 420,
              valign: 'top',
              sample: '血灯长老',
            }),
          },
          column(
            { at: 'top right', x: -20, y: 150, gap: 18 },
            { btn_rank: entry('icon_rank', texts.STR7), btn_reward: entry('chests_chest_5', texts.STR5) },
          ),
          column(
            { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [26, 30, 30, 30], gap: 16 },
            row(
              { justify: 'between' },
              { label_reward: name(texts.STR2, { size: 28, fit: 'grow' }) },
              row({ gap: 10 }, { label_time: timer('', { sample: '08:42:10' }) }, { label_chapter: note(texts.STR1, { fit: 'grow' }) }),
            ),
            { list_item: list(itemCell, { arrange: 'row', height: 112, gap: 16, scroll: 'horizontal', sample: drops }) },
          ),
          row(
            { at: 'bottom', width: 750, height: 116, pad: [0, 24, 0, 128], justify: 'between' },
            row(
              { back: 'strip', width: 248, height: 54, pad: [0, 20] },
              {
                label_count: text('', {
                  bold: true,
                  markup: true,
                  align: 'center',
                  grow: 1,
                  sample: '今日次数：[color=#2b841c]3/3[/color]',
                }),
              },
            ),
            { btn_battle: button('gold', texts.STR4, { width: 320, height: 84 }) },
          ),
        ),
      ),
    },
    { btn_back: back({ at: 'bottom left', x: 24, y: -16, over: true }) },
  ),
);
