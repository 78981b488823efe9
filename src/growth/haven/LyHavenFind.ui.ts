/*
 * Lays out the window for looking up other agencies and the row that stands for one agency. The
 * row is a layout of its own because the nearby and the peer list both use it, and the window
 * class takes its row type from it. It holds a head, a name, a button to go there and a strip of
 * numbered goods cells, which the class fills by index.
 */
import { itemCell, playerHead } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  name,
  numbered,
  over,
  paper,
  row,
  section,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { goods } from './cells.ui';

const texts = StrVal.LYHAVEN;

/**
 * One entry for each goods cell of a row, picked by the cell's index from 0 to 5. Six cells of 72
 * with gaps of 6 take 462, within the 468 that the row has left beside the head.
 */
const kinds = [
  goods(4, 'goods_tea_4', '2级'),
  goods(5, 'chests_box_5', '4级'),
  goods(3, 'goods_ore_3', '1级'),
  goods(6, 'gems_drop_6', '5级'),
  goods(4, 'goods_silk_4', '3级'),
  goods(2, 'goods_berries_2', '1级'),
];

/** Somebody's agency with the goods that lie in it. */
export const agency = layout(
  'LyHaven',
  'group_otherItem',
  row(
    { width: 606, back: 'row', pad: [12, 14, 14, 16], gap: 16, align: 'top' },
    frame(
      { width: 92, height: 100 },
      { loader_tx: use(playerHead, { size: 122, sample: { loader_icon: 'round_js_heroine_6_1' } }) },
      {
        isCj: row(
          { at: 'bottom', y: 14, back: 'tag_jade', width: 92, height: 32, hidden: true },
          text('采集中', { size: 22, color: 'cream', align: 'center', grow: 1 }),
        ),
      },
    ),
    column(
      { grow: 1, gap: 8 },
      row(
        { height: 72 },
        { label_name: name('', { size: 30, grow: 1, sample: '沈听澜' }) },
        { btn_go: button('paper', texts.STR17, { width: 140 }) },
      ),
      row(
        { gap: 6 },
        numbered('item', 0, 5, index => use(itemCell, { size: 72, through: true, sample: { ...kinds[index] } })),
      ),
    ),
  ),
);

/**
 * Turns pairs of name and face into row values. The dotted key reaches into the nested head:
 * 'hero_4' becomes 'round_js_hero_4_1' on the loader_icon inside loader_tx.
 */
const others = (names: readonly (readonly [string, string])[]) =>
  names.map(([label_name, face]) => ({ label_name, 'loader_tx.loader_icon': `round_js_${face}_1` }));

/**
 * Only the outer column scrolls. Both lists have scrolling off and are resized to their content by
 * the window class, so the peer group moves along below the nearby one. Side padding of 20 leaves
 * 646 - 40 = 606, the width of an agency row. In the bottom frame the centred button starts at
 * (646 - 280) / 2 = 183, so the clock of width 172 on the left does not touch it.
 */
export default layout(
  'LyHaven',
  'LyHavenFind',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        title('寻镖'),
        { btn_close: close() },
        {
          group_dragCom: column(
            { width: 646, height: 830, scroll: 'vertical', gap: 18, clip: true },
            {
              group_nearby: column(
                { width: 646, back: 'well', pad: [12, 20, 16, 20], gap: 12 },
                { name: section(texts.STR14) },
                {
                  list_allItem: list(agency, {
                    gap: 10,
                    scroll: false,
                    sample: others([
                      ['沈听澜', 'heroine_6'],
                      ['云中君', 'hero_4'],
                      ['燕北归', 'hero_5'],
                    ]),
                  }),
                },
              ),
            },
            {
              group_peer: column(
                { width: 646, back: 'well', pad: [12, 20, 16, 20], gap: 12 },
                { name: section(texts.STR15) },
                {
                  list_pree: list(agency, {
                    gap: 10,
                    scroll: false,
                    sample: others([
                      ['白鹿先生', 'hero_6'],
                      ['苏小满', 'heroine_2'],
                      ['阿古拉', 'heroine_4'],
                    ]),
                  }),
                },
              ),
            },
          ),
        },
        frame(
          { width: 646, height: 84 },
          group('group_time', row({ at: 'left', width: 172 }, { label_time: timer('', { width: 172, sample: '08:42' }) })),
          { btn_refresh: button('gold', texts.STR13, { at: 'center', width: 280, height: 84 }) },
        ),
      ),
    },
  ),
);
