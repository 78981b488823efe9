/*
 * Lays out the reward screen and, apart from it, the card that its list repeats. Scenery, veil and
 * shade come first and the named parts lie over them. The view class hides group_outani until the
 * opening animation has ended, shows group_show with the draw button when another ten may be
 * drawn, and gives list_item its size, scale and cards.
 */
import { artCard } from '../../kit/common/arts.ui';
import { living } from '../../kit/common/figures.ui';
import { button, caption, cover, frame, group, layout, list, picture, rays, ribbon, scene, shade, skeleton, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Fits the shared art card to the list's cell. A card of 164 by 276 becomes about 226 by 381, and
 * with the 14 above it that fills the cell of 226 by 394.
 */
const zoom = 1.38;

/** A card in the list of what was drawn. */
export const drawn = layout(
  'LyTheurgy',
  'group_drawTen',
  frame(
    { width: 226, height: 394 },
    { loader_light: skeleton({ at: 'center', width: 2, height: 2, scale: zoom, through: true }) },
    { main: use(artCard, { x: 0, y: 14, scale: zoom, pivot: [0, 0] }) },
  ),
);

/**
 * Three full-size cards need at most 3 * 226 + 2 * 16 = 710 of the 720 in group_outani. For more
 * cards the view class scales the list to 0.64 and widens it to 720 / 0.64 = 1125, which takes
 * four in a row.
 */
export default layout(
  'LyItemReward',
  'LyTheurgyReward',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_scrollStudy'),
    picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.5 }),
    shade(420),
    { btn_back: cover() },
    {
      main: frame(
        { at: 'center', width: 750, height: 1160 },
        rays({ at: 'center', y: -30, size: 1000, alpha: 0.7, through: true }),
        picture('glow', { size: 860, at: 'center', y: -30, alpha: 0.9 }),
        picture('stage', { at: 'bottom', y: -250, width: 470 }),
        living('ren_priest', 0.92, { at: 'bottom', x: -262, y: -226 }),
        living('cw_monkey', 1.3, { at: 'bottom', x: 262, y: -226 }, 'left'),
        { loader_spine: skeleton({ at: 'top', y: 126, width: 2, height: 60, through: true }) },
        {
          back_win: frame(
            { at: 'top', y: 112, width: 548, height: 110, through: true },
            { title_win: frame({ at: 'fill' }, ribbon('恭喜获得')) },
          ),
        },
        {
          group_outani: frame(
            { at: 'top', y: 204, width: 720, height: 800 },
            {
              list_item: list(drawn, {
                at: 'fill',
                arrange: 'flow',
                align: 'center',
                valign: 'middle',
                gap: [16, 14],
                sample: 1,
              }),
            },
          ),
        },
        group(
          'group_show',
          frame({ at: 'bottom', y: -70, width: 320, height: 84 }, { btn_draw: button('gold', '参悟十次', { width: 320, height: 84 }) }),
        ),
        { label_tips: caption(StrVal.COMMON.STR9, { size: 24, align: 'center', at: 'bottom', y: -14, width: 400, through: true }) },
      ),
    },
  ),
);
