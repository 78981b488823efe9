/*
 * Lays out the page where jade is bought with money, on the frame that `shopPage` gives to the
 * pages of the shop. Below the head stand a line of advice, the strip with the next reward, two
 * tabs with a note beside them, and a grid of amounts. The names in the braces become the parts
 * that a view fills, while the samples stand in for data. A card takes its look from its own `c1`:
 * the bonus line belongs to `first` and `again`, the ribbon in the corner to `first`.
 */
import { column, controller, frame, layout, list, loader, name, picture, pressable, row, shape, tab, text } from '../../kit/pieces';
import { rebate } from '../offers.ui';
import { line, nextReward, shopPage } from './parts.ui';

/** An amount to buy; the whole card is the button. */
const amount = layout(
  'LyPayExquisite',
  'RechargeCell',
  pressable(
    frame(
      { width: 216, height: 258 },
      { c1: controller('plain', 'used', 'first', 'again') },
      picture('row', { at: 'fill' }),
      picture('glow', { at: 'top', y: -14, size: 170 }),
      { loader_icon: loader({ size: 112, at: 'top', y: 14 }) },
      { label_count: name('', { size: 30, markup: true, align: 'center', at: 'top', y: 126, width: 196 }) },
      {
        label_give: text('', {
          size: 24,
          bold: true,
          color: 'worse',
          markup: true,
          align: 'center',
          at: 'top',
          y: 162,
          width: 196,
          on: { c1: ['first', 'again'] },
        }),
      },
      picture('button_jade', { at: 'bottom', y: -6, width: 204, height: 62 }),
      { label_rmb: text('', { size: 28, bold: true, color: 'cream', align: 'center', at: 'bottom', y: -24, width: 180 }) },
      picture('tag_vermilion', { at: 'top left', x: -5, y: -5, width: 118, height: 36, on: { c1: 'first' } }),
      {
        label_tip: text('首充双倍', {
          size: 23,
          bold: true,
          color: 'cream',
          align: 'center',
          at: 'top left',
          x: 2,
          y: -1,
          width: 104,
          on: { c1: 'first' },
        }),
      },
      { group_rebeatfan: rebate() },
    ),
  ),
);

/**
 * Makes the sample of one card from its amount. The icons are numbered from 1 while the index
 * starts at 0: the first, 60, gets the icon ending in 1, a price of 6元, and a bonus as large as
 * the amount itself.
 */
const pack = (value: number, index: number) => ({
  loader_icon: `ui://LyPayExquisite/pisces jade${index + 1}`,
  label_count: `[img=24]ui://CCommon/icon_jade[/img]${value}`,
  label_rmb: `${value / 10}元`,
  label_give: `赠[img=22]ui://CCommon/icon_jade[/img]${value}`,
});

/**
 * Three cards of 216, two gaps of 12 and the pads of 14 take 700 of the 702 that the column is
 * wide, so a wider card or gap would no longer fit.
 */
export const recharge = layout(
  'LyPayExquisite',
  'group_page_recharge',
  shopPage(
    'scene_treasureVault',
    '充值',
    { c1: controller('vouchers', 'jade') },
    { label_time: line('适度游戏，理性消费') },
    { group_leichong: nextReward },
    column(
      { width: 702, gap: 0, grow: 1 },
      row(
        { pad: [0, 8], gap: 0 },
        { btn_chance: tab('代金券'), btn_stone: tab('玉璧', { selected: true }) },
        {
          group_tisp01: row(
            { width: 334, height: 68, pad: [0, 18], margin: [0, 0, 4, 20] },
            shape({ at: 'fill', radius: 12, color: 'night' }),
            {
              label_dec: text('', {
                size: 24,
                fit: 'box',
                grow: 1,
                height: 64,
                leading: 3,
                color: 'glow',
                sample: '付费代金券200倍价值，可用于游戏内购买',
              }),
            },
          ),
        },
      ),
      {
        list_item: list(amount, {
          back: 'well',
          columns: 3,
          pad: 14,
          gap: [14, 12],
          height: 700,
          grow: 1,
          sample: [60, 180, 300, 680, 1280, 1980, 3280, 6480].map(pack),
        }),
      },
    ),
  ),
);
