/*
 * Lays out the invitation screen: a sheet with a scene and the running total at the top, and the
 * list of task rows below. The part names are a contract with LyFriendInvite.ts, whose Row type
 * follows the path group_main, list_item, cell, so renaming a part here breaks the code there.
 * Texts and bar values that depend on the player start empty or at 0 and are filled in by that
 * screen.
 */
import { living } from '../../kit/common/figures.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import { bar, button, close, cover, frame, layout, list, onSeal, over, paper, picture, rich, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYFRIENDINVITE;

/**
 * The bar's range of 0 to 1 and the empty label_name and label_done are only starting values,
 * since #showTask sets them for the task at hand. It also leaves at most one of btn_go, btn_take
 * and img_done visible, according to the task's state.
 */
const invitation = taskRow({
  name: { label_name: text('', { sample: '邀请1位好友' }) },
  progress: { bar_count: bar('jade', { min: 0, max: 1, value: 0 }) },
  rewards: {
    list_item: rewards({
      sample: [sampleItem(5, 'icon_jade', '100'), sampleItem(4, 'goods_berries_4', '50'), sampleItem(6, 'chests_box_5', '1')],
    }),
  },
  action: {
    btn_go: button('paper', texts.STR1),
    btn_take: button('jade', texts.STR2),
    img_done: seal('done'),
    label_done: onSeal(''),
  },
});

/** Two in a boat catch more. */
export default layout(
  'LyFriendInvite',
  'LyFriendInvite',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 16, pad: [56, 28, 36, 28] },
        title('邀请好友'),
        { btn_close: close() },
        {
          group_view: view(
            'scene_peachVillage',
            [375, 825],
            { width: 650, height: 270 },
            living('js_hero_2', 0.72, { at: 'bottom', x: -96 }),
            living('js_heroine_2', 0.72, { at: 'bottom', x: 44 }, 'left'),
            living('cw_otter', 1, { at: 'bottom', x: 178, y: 4 }, 'left'),
            frame({ at: 'top left', x: 14, y: 14, width: 220, height: 56 }, picture('tip', { at: 'fill' }), {
              label_total: rich('', {
                size: 26,
                align: 'center',
                at: 'fill',
                margin: [10, 8, 0, 8],
                sample: '[color=#E0E4C9]已邀请：[/color][color=#E3DBA0]1名[/color]',
              }),
            }),
          ),
        },
        {
          list_item: list(invitation, {
            back: 'well',
            height: 640,
            pad: 14,
            gap: 12,
            sample: [{}, { label_name: '邀请2位好友' }, { label_name: '邀请3位好友' }, { label_name: '邀请5位好友' }],
          }),
        },
      ),
    },
  ),
);
