/*
 * Lays out the target chooser: a scrolling well of city rows in a frame that can grow, with a
 * notice in the same frame for when no city is left to attack.
 */
import { bar, button, close, cover, frame, layout, list, loader, over, paper, text, title } from '../../kit/pieces';
import { empty, personRow } from '../../kit/rows';
import { dusk } from '../siege/cells.ui';

/**
 * Name and health bar share a width of 296 so that their edges line up; a longer name shrinks
 * instead of pushing the button aside.
 */
const target = personRow({
  head: { icon_flag: loader({ sample: 'icon_bangpaiqizhihuo' }) },
  name: { label_name: text('', { width: 296, fit: 'shrink', sample: '漠北商会  12级' }) },
  facts: { pro_hp: bar('vermilion', { width: 296, height: 32, shows: 'percent', value: 64 }) },
  action: { btn_atk: button('vermilion', '攻击') },
});

/**
 * The notice comes after the list in the frame and so lies over it. Five samples fill the well,
 * the first with the row's defaults.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityWeaponAtk',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('选择目标'), btn_close: close() },
        frame(
          { width: 646, height: 690, grow: 1 },
          {
            list_all: list(target, {
              back: 'well',
              pad: 14,
              at: 'fill',
              sample: [
                {},
                { label_name: '青崖书院  11级', icon_flag: 'icon_bangpaiqizhimu' },
                { label_name: '寒山寺  9级', icon_flag: 'icon_bangpaiqizhijin' },
                { label_name: '镜湖水寨  8级', icon_flag: 'icon_bangpaiqizhitu' },
                { label_name: '听雨楼  8级', icon_flag: 'icon_bangpaiqizhimu' },
              ],
            }),
          },
          { img_empty_mask: empty('别的城池都已成废墟') },
        ),
      ),
    },
  ),
);
