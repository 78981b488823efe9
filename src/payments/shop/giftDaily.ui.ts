/*
 * Lays out the page of daily gifts and the cell for one gift. The cell's c1 has two pages: on sale
 * the buy button shows, and on sold the seal, the dim button and the done label appear instead.
 * Selling out is therefore one switch of c1, with no part to hide by hand.
 */
import { column, controller, entry, frame, layout, list, loader, name, picture, row, seal, text, timer } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { buy, contents, rebate } from '../offers.ui';
import { nextReward, shopPage } from './parts.ui';

const texts = StrVal.LYPAYALLENTRY;

/** A gift on its little stage, and what is in it. */
const gift = layout(
  'LyPayExquisite',
  'DailyGiftCell',
  column(
    { width: 344, back: 'row', pad: [12, 12, 14, 12], gap: 12, align: 'center' },
    { c1: controller('sale', 'sold') },
    { label_name: name('', { size: 30, align: 'center', width: 300 }) },
    frame(
      { width: 320, height: 202 },
      { loader_tai: loader({ at: 'fill', sample: 'gift_stage' }) },
      { loader_icon: loader({ size: 124, at: 'bottom', y: -40 }) },
      { img_sold: seal('sold_out', { at: 'center', on: { c1: 'sold' } }) },
      row(
        { at: 'top left', x: -6, y: -4, width: 104, height: 38, back: 'tag_violet', pad: [0, 12, 0, 10], gap: 4, justify: 'center' },
        { label_xian: text(texts.STR115, { size: 23, bold: true, color: 'cream', fit: 'grow' }) },
        { label_count: text('', { size: 23, bold: true, color: 'cream', fit: 'grow' }) },
      ),
      { group_rebeatfan: rebate() },
    ),
    { list_item: contents(76, { width: 320, align: 'center' }) },
    frame(
      { width: 320, height: 76 },
      { btn_buy: buy('jade', '', { width: 320, on: { c1: 'sale' } }) },
      picture('button_dim', { at: 'fill', on: { c1: 'sold' } }),
      {
        label_done: text(texts.STR104, {
          size: 32,
          bold: true,
          color: '#574e3f',
          align: 'center',
          at: 'center',
          y: -3,
          width: 280,
          on: { c1: 'sold' },
        }),
      },
    ),
  ),
);

/**
 * Sample data for one gift. The keys are part names of the cell, so renaming a part there means
 * renaming it here. All four arguments are strings, so a wrong order would pass the type check.
 */
const offer = (label_name: string, loader_icon: string, btn_buy: string, label_count: string) => ({
  label_name,
  loader_icon,
  btn_buy,
  label_count,
});

/**
 * Two cells of 344 and a gap of 14 make a grid 702 wide, so a wider cell needs a smaller gap or
 * fewer columns. The name group_leichong matters: the shop looks for that part when it refreshes
 * the next reward. btn_leichong starts hidden.
 */
export const giftDaily = layout(
  'LyPayExquisite',
  'group_page_giftdaily',
  shopPage(
    'scene_shopStreet',
    '每日好礼',
    { btn_rank: entry('icon_rank', '开服冲榜', { at: 'top left', x: 10 }) },
    { btn_leichong: entry('icon_recharge', '累充', { at: 'top right', x: -10, hidden: true }) },
    {
      label_time: timer('', {
        at: 'top left',
        x: 24,
        y: 118,
        width: 330,
        size: 24,
        bold: false,
        markup: true,
        sample: '距离刷新时间：[color=#55F351]09:26:18[/color]',
      }),
    },
    { group_leichong: nextReward },
    {
      list_daily: list(gift, {
        columns: 2,
        gap: 14,
        height: 900,
        grow: 1,
        sample: [
          offer('每日好礼', 'goods_berries_3', '免费', '1次'),
          offer('早市小篮', 'chests_bag_2', '6元', '1次'),
          offer('塘边窝料', 'goods_seeds_5', '18元', '2次'),
          offer('茶馆雅座', 'goods_tea_5', '68元', '2次'),
        ],
      }),
    },
  ),
);
