/*
 * Lays out the view for choosing a look: a title, a scene with the ridden mount, a line for the
 * effect of the next level, and a row with cost and button. Inside the scene, the list of looks,
 * the name, the entry to the attributes, the wear buttons and the description are placed around
 * the figure. The view code fills the parts by their names and switches between those that exclude
 * each other.
 */
import { figure } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  cover,
  frame,
  group,
  haloed,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  rich,
  row,
  scene,
  shape,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { mountCell } from './cells.ui';

const texts = StrVal.LYMOUNT;

/**
 * The cost strip is the same in both groups, so the cost stays in place when the view changes from
 * unlocking to raising.
 */
const held = { back: 'strip', width: 190, height: 56, pad: [0, 8, 0, 14], gap: 8 } as const;

/**
 * Parts for opposite states lie in one frame, and #show decides which is seen. btn_used and
 * btn_unused share the bottom right corner of the scene; for a look that is neither unlocked nor
 * worn both are hidden. group_uplevel and group_active share the last frame, and group_active
 * begins hidden. Each group has its own icon and count, numbered 2 and 1, because the view reads
 * them from one set of parts, where names must differ. The scene keeps a fixed 646 by 660, as wide
 * as the button row below it.
 */
export default layout(
  'LyMount',
  'LyMountSkin',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 20 },
        { label_title: title(texts.STR9), btn_close: close() },
        frame(
          { width: 646, height: 660 },
          scene('scene_lastSea', { margin: 0 }),
          picture('glow', { size: 620, at: 'center', x: 50, y: -10, alpha: 0.75 }),
          shape({ color: 'black', opacity: 0.2, radius: 20, at: 'bottom', x: 60, y: -78, width: 380, height: 40 }),
          {
            group_spine_ram: use(figure, {
              size: 500,
              at: 'bottom',
              x: 60,
              y: -96,
              through: true,
              sample: { loader_spine_role: 'sample_rider2' },
            }),
          },
          picture('shade', { at: 'bottom', width: 646, height: 116 }),
          // The looks that there are, below each other at the side.
          {
            list_mount: list(mountCell, {
              at: 'top left',
              x: 8,
              y: 104,
              width: 164,
              height: 468,
              gap: 14,
              pad: 12,
              stretch: false,
              sample: [{ loader_icon: 'thumb_zq_koi_1', img_count: 'shown', label_count: '使用中', 'btn_frame.button': 'down' }],
            }),
          },
          {
            label_name: caption('', {
              size: 56,
              bold: false,
              brush: true,
              color: 'glow',
              stroke: 4,
              at: 'top left',
              x: 26,
              y: 24,
              width: 330,
              sample: '天地乾鲲',
            }),
          },
          frame(
            { at: 'top right', x: -16, y: 22, width: 110, height: 108 },
            picture('hub', { at: 'top' }),
            picture('system_stronger', { size: 62, at: 'top', y: 11 }),
            { label_additive: caption(texts.STR101, { size: 24, align: 'center', at: 'bottom', width: 110 }) },
            { btn_additive: touch() },
          ),
          frame(
            { at: 'bottom right', x: -20, y: -22, width: 200, height: 76 },
            { btn_used: button('jade', texts.STR105, { width: 200, height: 76, at: 'center' }) },
            { btn_unused: button('paper', texts.STR106, { width: 200, height: 76, at: 'center', hidden: true, over: true }) },
          ),
          { label_desc: caption('', { size: 24, at: 'bottom left', x: 24, y: -26, width: 380, sample: '获取途径：限时活动' }) },
        ),
        {
          label_attr: rich('', {
            ...haloed,
            size: 30,
            bold: true,
            align: 'center',
            width: 620,
            sample: '升级效果：强化战斗抗性[color=#4F9D1A]+2%[/color]',
          }),
        },
        frame(
          { width: 646, height: 84 },
          group(
            'group_uplevel',
            row(
              { at: 'fill', gap: 20 },
              row(held, {
                loader_icon2: loader({ size: 48, sample: 'goods_pearl_5' }),
                label_need2: name('', { size: 28, grow: 1, sample: '2/1' }),
              }),
              { btn_uplevel: button('gold', texts.STR12, { grow: 1, height: 84 }) },
            ),
          ),
          group(
            'group_active',
            row(
              { at: 'fill', gap: 20 },
              row(held, {
                loader_icon1: loader({ size: 48, sample: 'goods_pearl_5' }),
                label_need1: name('', { size: 28, grow: 1, sample: '0/1' }),
              }),
              { btn_active: button('gold', texts.STR103, { grow: 1, height: 84, over: true }) },
            ),
            { hidden: true },
          ),
        ),
      ),
    },
  ),
);
