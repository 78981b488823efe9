/*
 * Lays out the welcome gift: turning rays and two figures above, and below them a sheet with a
 * greeting, a sideways scrolling list of items and the accepting button. The rays go from 0 to 360
 * degrees, so each turn ends where the next begins. The controller c1 decides whether the gold tag
 * at the right is shown, which happens only on its second page, rich; LyCreateGift selects that
 * page by index, so the order of the two names matters. The claimed seal shares a frame with the
 * button and starts hidden.
 */
import { namedItemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { always, button, column, controller, frame, layout, list, over, picture, rays, ribbon, row, seal, text } from '../../kit/pieces';

/**
 * Builds one sample cell. The grade picks the backing, so 6 gives quality_6, and it is independent
 * of the digit at the end of the icon's name.
 */
const thing = (grade: number, icon: string, count: string, label_name: string) => ({
  loader_back: `quality_${grade}`,
  loader_icon: icon,
  label_count: count,
  label_name,
});

/** What the newcomer finds on the shore. */
export default layout(
  'LyMainPage',
  'LyCreateGift',
  over({
    main: frame(
      { at: 'center', width: 750, height: 1010 },
      { c1: controller('plain', 'rich') },
      { img_rays: rays({ at: 'top', y: -40, width: 820, height: 820, through: true }) },
      { trans_rays: always(-1, { of: 'img_rays', time: [0, 40], turn: [0, 360] }) },
      living('ren_maiden', 1.5, { at: 'top', x: -150, y: 100 }),
      living('cw_otter', 1.3, { at: 'top', x: 64, y: 304 }, 'left'),
      picture('glow', { at: 'top', x: 210, y: 220, size: 340 }),
      picture('chests_chest_6', { at: 'top', x: 210, y: 284, size: 190 }),
      column(
        { at: 'bottom', width: 706, height: 550, back: 'paper', pad: [92, 34, 40, 34], gap: 26, align: 'center' },
        ribbon('初入江湖', 'vermilion', { at: 'top', y: -52 }),
        text('少侠头一回来湖上，这些先拿着用。', { size: 28, color: 'note', align: 'center', width: 620 }),
        {
          list_item: list(namedItemCell, {
            back: 'well',
            width: 638,
            arrange: 'row',
            height: 196,
            gap: -8,
            pad: [22, 5],
            scroll: 'horizontal',
            sample: [
              thing(6, 'goods_berries_5', '200', '灵果'),
              thing(5, 'icon_jade', '500', '玉璧'),
              thing(4, 'goods_bait_4', '20', '鱼饵'),
              thing(7, 'chests_box_5', '1', '锦盒'),
            ],
          }),
        },
        frame(
          { width: 380, height: 96, margin: [8, 0, 0, 0] },
          { btn_get: button('gold', '收下', { width: 380, height: 92 }), img_get: seal('claimed', { hidden: true }) },
        ),
      ),
      row(
        { at: 'top right', x: -26, y: 420, height: 44, pad: [0, 18], back: 'tag_gold', on: { c1: 'rich' } },
        text('新人见面礼', { size: 25, bold: true, color: 'bronze', fit: 'grow' }),
      ),
    ),
  }),
);
