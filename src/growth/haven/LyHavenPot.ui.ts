/*
 * Lays out a sheet that sells three statues, where the chosen tab decides both the figure on the
 * stage and the button that pays for it. The tabs drive the controller btn, and each statue and
 * pay button is bound to one of its pages 0, 1 and 2, so a change of tab swaps both without any
 * handler here. Tabs, statues and buttons must therefore keep the same order. Prize, count, rebate
 * and progress carry no page and stay in place on all three tabs.
 */
import { itemCell, rebateBadge } from '../../kit/common/cells.ui';
import {
  bar,
  button,
  caption,
  close,
  column,
  cover,
  frame,
  layout,
  loader,
  note,
  over,
  paper,
  picture,
  seal,
  tabs,
  title,
  transition,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Shared by the three pay buttons, so that they lie on one spot and the page alone decides which
 * is seen. Centred in the frame of 646, a button of 380 leaves 133 on either side.
 */
const main = { at: 'center', width: 380, height: 84 } as const;
/** Three statues: of clay, of gold, of old gold. */
const statue = (who: string, color: `#${string}`, page: number) =>
  picture(who, { size: 330, at: 'bottom', x: -90, y: -96, color, on: { btn: page } });

/**
 * Later pieces lie over earlier ones: the shade of 130 covers the lowest 34 of the statues, which
 * stand 96 above the edge, and the name comes after it to stay readable. Rays aside, the stage,
 * statues and name share the shift of 90 to the left, so a statue of 330 spans 68 to 398 and keeps
 * clear of the prize, which begins at 460. group_isget comes after GroupItem to cover it, and
 * starts hidden.
 */
export default layout(
  'LyHaven',
  'LyHavenPot',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { label_title: title(StrVal.LYHAVEN.STR23), btn_close: close() },
        column(
          { width: 646, gap: 0 },
          tabs('btn', { btn_tab1: '泥财神', btn_tab2: '金蟾', btn_tab3: '貔貅' }),
          frame(
            { width: 646, height: 520 },
            loader({ at: 'fill', fit: 'cover' }, 'scene_treasureVault'),
            picture('rays', { size: 500, at: 'top', x: -60, y: 4, alpha: 0.6 }),
            picture('stage', { at: 'bottom', x: -90, y: -78, width: 340 }),
            statue('thumb_ren_priest_1', '#e9c39a', 0),
            statue('thumb_yg_toad_1', '#ffd668', 1),
            statue('thumb_yg_lion_1', '#f2c061', 2),
            picture('shade', { at: 'bottom', width: 646, height: 130 }),
            {
              label_name: caption('', {
                size: 46,
                bold: false,
                brush: true,
                color: 'glow',
                stroke: 4,
                align: 'center',
                at: 'bottom',
                x: -90,
                y: -22,
                width: 320,
                sample: '泥财神',
              }),
            },
            {
              group_item: frame(
                { at: 'right', x: -36, y: -10, width: 150, height: 170 },
                picture('glow', { size: 200, at: 'top', y: -26 }),
                {
                  GroupItem: use(itemCell, {
                    size: 132,
                    at: 'top',
                    sample: { loader_back: 'quality_5', loader_icon: 'icon_jade', label_count: '' },
                  }),
                  group_isget: frame({ at: 'top', width: 150, height: 132, through: true, hidden: true }, seal('claimed', { width: 140 })),
                  t0: transition({ of: 'GroupItem', time: [0, 0.5], scale: [1, 1.08], ease: 'SineOut', repeat: 1, yoyo: true }),
                },
              ),
            },
            {
              label_number: caption('', {
                size: 32,
                align: 'center',
                color: 'glow',
                at: 'right',
                x: -36,
                y: 88,
                width: 150,
                sample: 'x200',
              }),
            },
            { group_rebeatfan: use(rebateBadge, { at: 'top right', x: -16, y: 16 }) },
          ),
        ),
        column(
          { width: 646, back: 'well', pad: [18, 24], gap: 12, align: 'center' },
          { pro: bar('gold', { width: 590, height: 32, value: 65, shows: 'percent' }) },
          { label_proDes: note('', { align: 'center', width: 590, sample: '每次成功采集他人镖局都能增加5%拜神进度' }) },
        ),
        frame(
          { width: 646, height: 84 },
          { btn_dmPay: button('gold', '激活', { ...main, on: { btn: 0 } }) },
          { btn_yfPay: button('gold', '30元', { ...main, over: true, on: { btn: 1 } }) },
          { btn_ggPay: button('gold', '68元', { ...main, over: true, on: { btn: 2 } }) },
        ),
      ),
    },
  ),
);
