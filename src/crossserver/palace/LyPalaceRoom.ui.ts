/*
 * Lays out the room of one palace. Everything about a holder lies in group_main, which the view
 * hides as a whole when nobody lives there. The notice and the title plate for that case lie
 * beside it and start hidden, so they do not show before the view has looked. Roll, like button
 * and foot are outside the group, and the way back carries the name of the palace as a picture.
 */
import { air } from '../../kit/common/air.ui';
import { figure } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  caption,
  column,
  entry,
  foot,
  frame,
  layout,
  loader,
  picture,
  pressable,
  round,
  row,
  scene,
  shade,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { titlePlate } from '../cells.ui';
import { likeButton } from './cells.ui';

/**
 * Guards, pet and holder all stand on the middle of their lower edge, so their different scales
 * leave the feet where they are placed.
 */
const standing = { pivot: [0.5, 1], through: true } as const;
/**
 * The samples show the grouping: first and second guard flank the holder at 236 to either side,
 * the third stands higher and smaller behind them. The view relies on the second being at the
 * right when there is only one.
 */
const guard = (x: number, y: number, scale: number, sample: string) =>
  skeleton({ at: 'bottom', x, y, width: 320, height: 320, scale, ...standing, sample });

/**
 * Two plates are called loader_title. They do not clash, as the one in group_main is reached
 * through the parts of that group. The clear shape graph_player comes after the figures and takes
 * the tap that opens the holder's information.
 */
export default layout(
  'LyPalace',
  'LyPalaceRoom',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_palaceOfFame'),
    air('lanterns'),
    shade(300),
    {
      img_empty: caption('虚位以待', {
        size: 60,
        brush: true,
        bold: false,
        color: 'glow',
        align: 'center',
        at: 'center',
        y: 120,
        width: 400,
        hidden: true,
      }),
    },
    { loader_title: use(titlePlate, { at: 'center', y: -400, scale: 1.4, hidden: true }) },
    {
      group_main: frame(
        { at: 'center', width: 750, height: 1100 },
        { loader_title: use(titlePlate, { at: 'top', y: 56, scale: 1.4 }) },
        picture('rays', { at: 'top', y: 120, size: 700, alpha: 0.55 }),
        {
          loader_spine_elite3: guard(-126, -500, 0.74, 'thumb_ren_master_1'),
          loader_spine_elite1: guard(-236, -366, 0.95, 'thumb_ren_general_1'),
          loader_spine_elite2: guard(236, -366, 0.95, 'thumb_ren_maiden_1'),
        },
        picture('stage', { at: 'bottom', y: -222, width: 470, height: 146 }),
        { loader_spine_pet1: skeleton({ at: 'bottom', x: 196, y: -262, width: 150, height: 150, ...standing, sample: 'thumb_cw_fox_1' }) },
        {
          group_spine_ram: use(figure, {
            at: 'bottom',
            y: -284,
            scale: 1.5,
            ...standing,
            sample: { loader_spine_role: 'thumb_js_hero_6_1' },
          }),
        },
        { graph_player: shape({ at: 'bottom', y: -240, width: 380, height: 470, opacity: 0 }) },
        {
          btn_arrowbigL: round('page_left', { at: 'bottom left', x: 22, y: -130 }),
          btn_arrowbigR: round('page_right', { at: 'bottom right', x: -22, y: -130 }),
        },
        row(
          { at: 'bottom', y: -118, width: 520, height: 96, back: 'tip', pad: [0, 26], gap: 18 },
          { loader_phase: loader({ width: 130, height: 60, sample: 'phase_5' }) },
          column(
            { grow: 1, gap: 6 },
            { label_name: text('', { size: 32, bold: true, color: 'glow', sample: '沈听澜' }) },
            row(
              { gap: 14 },
              { label_level: text('', { size: 24, color: 'pale', width: 90, sample: '186级' }) },
              { label_server: text('', { size: 24, color: 'pale', grow: 1, sample: '江南一区' }) },
            ),
          ),
        ),
      ),
    },
    { btn_yinghaolu: entry('system_score_pass', '英豪录', { at: 'top right', x: -12, y: 150 }) },
    { btn_dianzan: likeButton('点赞', { at: 'bottom', y: -124 }) },
    foot(
      {
        btn_close: pressable(
          frame({ width: 250, height: 84, opaque: true }, picture('back', { at: 'left', size: 84 }), {
            loader_name: loader({ at: 'right', width: 158, height: 64, sample: 'ui://LyPalace/word_15' }),
          }),
        ),
      },
      { group_chat: use(chatStrip, { grow: 1 }) },
    ),
  ),
);
