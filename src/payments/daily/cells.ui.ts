/*
 * Holds the pieces shared by the daily gift pop-ups: the row of an offer, the booth at the head,
 * the cell of a slot, and sample offers. A row's controller `c1` has three pages, and each shows
 * one of three scenes behind the gift's icon; the first two share a background and the third has
 * its own. What the gift contains is passed in by the caller, so both pop-ups use the same frame
 * around different contents. The pieces fit closely: the contents end at 464 and the button's
 * corner begins at 474.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { sampleItems, type Thing } from '../../kit/common/samples.ui';
import type { Content, Named } from '../../kit/draft';
import { controller, frame, group, loader, name, picture, text, use } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { buy } from '../offers.ui';

/**
 * One glow for all three scenes, given to each `view` as its content.
 */
const glow = picture('glow', { at: 'center', size: 170 });
/**
 * The card behind the scene and the icon, at the left of the row.
 */
const place = { at: 'left', x: 12, width: 112, height: 154 } as const;
/**
 * The scene's window, 5 smaller than `place` on every side: 12 + 5 gives 17, 112 - 10 gives 102
 * and 154 - 10 gives 144. Change the two together, or the rim becomes uneven.
 */
const inner = { at: 'left', x: 17, width: 102, height: 144 } as const;

/** A gift of the day. Dearer ones have a better place: the street, the stage, the vault. `inside` says what is in it. */
export const offerRow = <const N extends Named>(inside: N) =>
  frame(
    { width: 618, height: 178 },
    { c1: controller('small', 'good', 'great') },
    picture('row', { at: 'fill', on: { c1: ['small', 'good'] } }),
    picture('row_on', { at: 'fill', on: { c1: 'great' } }),
    picture('tip', place),
    {
      group_small: view('scene_shopStreet', [375, 760], { ...inner, zoom: 0.46, on: { c1: 'small' } }, glow),
      group_good: view('gift_stage', [170, 110], { ...inner, zoom: 0.7, on: { c1: 'good' } }, glow),
      group_great: view('scene_treasureVault', [375, 800], { ...inner, zoom: 0.46, on: { c1: 'great' } }, glow),
    },
    { loader_icon: loader({ size: 92, at: 'left', x: 22, y: 6, sample: 'chests_bag_2' }) },
    { label_name: name('', { size: 28, at: 'top left', x: 140, y: 26, width: 300, sample: '早市小篮' }) },
    frame({ at: 'bottom left', x: 140, y: -20, width: 324, height: 78 }, inside),
    {
      label_count: text('', {
        size: 22,
        color: 'better',
        align: 'center',
        at: 'top right',
        x: -14,
        y: 30,
        width: 152,
        sample: '每日限购：2',
      }),
    },
    frame(
      { at: 'bottom right', x: -14, y: -21, width: 130, height: 76 },
      { btn_buy: buy('jade', '', { width: 130, at: 'center' }) },
      group(
        'group_done',
        frame(
          { at: 'fill' },
          picture('button_dim', { at: 'fill' }),
          text('已购买', { size: 30, bold: true, color: '#574e3f', align: 'center', at: 'center', y: -3, width: 110 }),
        ),
        { hidden: true },
      ),
    ),
  );

/** Who sells them: the head of the pop-up is a window into the street. */
export const booth = <const A extends readonly Content[]>(y: number, ...content: A) =>
  frame({ width: 682, height: 250 }, { group_street: view('scene_shopStreet', [375, y], { width: 682, height: 250 }) }, ...content);

/** One thing that the player chooses: empty with a plus until then. */
export const choice = (size: number) => frame({ width: size, height: size }, { group_item: use(itemCell, { size }) });

/**
 * The keys are the names of the row's parts, and `c1` chooses its page. A name changed in
 * `offerRow` has to be changed here as well.
 */
const offer = (c1: string, loader_icon: string, label_name: string, label_count: string, btn_buy: string, ...inside: readonly Thing[]) => ({
  c1,
  loader_icon,
  label_name,
  label_count,
  btn_buy,
  ...sampleItems('list_item', ...inside),
});
/**
 * The samples go through all three pages of `c1`, with limits of one and two, a free gift and
 * contents without a count. There are five of them, more than the height of the daily list can
 * hold, so the list is also seen with a row cut off.
 */
export const offers = [
  offer(
    'small',
    'goods_berries_3',
    '每日好礼',
    '每日限购：1',
    '免费',
    [3, 'goods_berries_3', '50'],
    [2, 'icon_coins', '800'],
    [4, 'goods_tea_4', '1'],
  ),
  offer(
    'small',
    'chests_bag_2',
    '早市小篮',
    '每日限购：1',
    '6元',
    [4, 'icon_jade', '60'],
    [3, 'goods_seeds_5', '20'],
    [5, 'goods_pill_5', '5'],
  ),
  offer(
    'good',
    'goods_bait_5',
    '塘边窝料',
    '每日限购：2',
    '30元',
    [4, 'icon_jade', '300'],
    [5, 'goods_letter_5', '10'],
    [4, 'fish_koi', '3'],
  ),
  offer(
    'great',
    'treasures_gourd_1',
    '掌柜私藏',
    '每日限购：2',
    '128元',
    [6, 'icon_jade', '1280'],
    [6, 'goods_key_5', '10'],
    [8, 'treasures_lamp_1'],
  ),
  offer(
    'great',
    'chests_chest_6',
    '天字一号',
    '每日限购：1',
    '328元',
    [6, 'icon_jade', '3280'],
    [6, 'chests_chest_6', '3'],
    [8, 'treasures_orb_1'],
  ),
];
