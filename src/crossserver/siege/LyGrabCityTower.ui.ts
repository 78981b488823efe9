/*
 * Describes the tower screen: a banner with the tier's name, a purse with the count of charms,
 * nine chests in a square, the button for going up and two tick boxes. One function builds all the
 * chests from their number, so they differ only in place and sample. LyGrabCityTower finds them by
 * their numbered names and fills them from the server's record.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  caption,
  check,
  entry,
  foot,
  frame,
  help,
  layout,
  loader,
  numbered,
  picture,
  pressable,
  ribbon,
  row,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { banner, page } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { plaque } from '../cells.ui';

const texts = StrVal.LYGRABCITY;

/** Three floors of three chests, each in its niche. */
const [across, down] = [214, 212];
/**
 * Samples by site, where index 0 is site 1: here sites 2 and 5 hold something. The list decides
 * the sample pose, the strength of the glow and whether group_item starts hidden. Chest.show later
 * sets the item's visibility from the record.
 */
const found = ['', 'goods_tea_5', '', '', 'chests_box_5', '', '', '', ''];
/**
 * Sites run from 1 to 9, row by row. Site 5 gives x = (4 % 3) × 214 = 214 and y = 1 × 212 = 212,
 * the middle of the square. Taking 12 off width and height leaves the gap between neighbours.
 * graph_click comes last so that it lies unseen over the whole niche and takes the press wherever
 * it lands.
 */
const chest = (site: number) =>
  frame(
    { x: ((site - 1) % 3) * across, y: Math.floor((site - 1) / 3) * down, width: across - 12, height: down - 12 },
    picture('tip', { at: 'fill', alpha: 0.86 }),
    picture('glow', { at: 'bottom', y: 34, size: 190, alpha: found[site - 1] ? 0.7 : 0.25 }),
    picture('stage', { at: 'bottom', y: -10, width: 176, height: 54 }),
    {
      loader_spine: skeleton({
        at: 'bottom',
        y: -34,
        width: 184,
        height: 170,
        scale: 0.69,
        pivot: [0.5, 1],
        through: true,
        sample: found[site - 1] ? 'chest_open' : 'chest_closed',
      }),
    },
    {
      group_item: use(itemCell, {
        at: 'top',
        y: 12,
        size: 84,
        hidden: !found[site - 1],
        sample: { loader_icon: found[site - 1] || 'goods_tea_5', loader_back: 'quality_5', label_count: '3' },
      }),
    },
    { graph_click: shape({ at: 'fill', opacity: 0 }) },
  );

/**
 * The chests fill only 630 of the 642 across, as the last one has its gap of 12 on the right, and
 * the x of 6 brings them back to the middle. numbered must go on making group_baoxiang1 to
 * group_baoxiang9, the names LyGrabCityTower asks for. The part called icon in btn_next takes the
 * word picture that class sets.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityTower',
  page(
    'scene_treasureVault',
    {
      group_main: frame(
        { at: 'fill' },
        banner({ title: plaque('九重宝塔'), rules: { btn_detail: help() } }),
        { btn_reward: entry('chest_open', '奖励预览', { at: 'top right', x: -14, y: 150 }) },
        {
          label_name: ribbon('', 'vermilion', {
            at: 'top',
            y: 122,
            width: 372,
            height: 78,
            size: 46,
            margin: [0, 50, 14, 50],
            sample: '第3重',
          }),
        },
        row(
          { at: 'top', y: 212, height: 52, width: 190, back: 'purse', pad: [0, 16, 0, 10], gap: 6 },
          { loader_icon: loader({ size: 48, sample: 'goods_ticket_5' }) },
          { label_count: text('', { size: 28, bold: true, color: 'pale', align: 'center', grow: 1, sample: '26/3' }) },
        ),
        frame({ at: 'center', x: 6, y: -34, width: across * 3, height: down * 3 }, numbered('group_baoxiang', 1, 9, chest)),
        { label_tips: caption(texts.STR81, { at: 'bottom', y: -290, width: 600, align: 'center', color: 'glow' }) },
        {
          btn_next: pressable(
            frame({ width: 420, height: 92 }, picture('button_gold', { at: 'fill' }), {
              icon: loader({ at: 'center', y: -4, width: 340, height: 64, sample: 'ui://LyGrabCity/word_qianwangxiayiceng' }),
            }),
            { at: 'bottom', y: -182 },
          ),
        },
        row(
          { at: 'bottom', y: -112, width: 560, justify: 'between' },
          { btn_check_auto: check(texts.STR83, { color: 'pale' }), btn_check_skip: check(texts.STR82, { color: 'pale' }) },
        ),
      ),
    },
    foot({ btn_close: back(), group_chat: use(chatStrip, { grow: 1 }) }),
  ),
);
