/*
 * Describes the ten cards of a draw and the scene behind them. One builder makes each card from
 * its index, which picks both a spot and a sample. The controller c1 tells a single card from
 * many, and the view class fills, hides and scales the cards at run time.
 */
import {
  caption,
  controller,
  cover,
  frame,
  layout,
  loader,
  mark,
  numbered,
  picture,
  ribbon,
  round,
  scene,
  skeleton,
  text,
} from '../../kit/pieces';

/**
 * Samples of name, icon, quality and count. The count also decides the marks: "1" shows the new
 * mark, while more of a treasure shows the piece mark.
 */
const won = [
  ['照影菱花', 'treasures_mirror_1', 5, '1'],
  ['陨星砂', 'goods_ore_3', 3, '10'],
  ['风雨伞', 'treasures_umbrella_1', 4, '12'],
  ['玲珑塔', 'treasures_pagoda_1', 6, '50'],
  ['云雾茶', 'goods_tea_4', 4, '20'],
  ['夜渡灯', 'treasures_lamp_1', 4, '8'],
  ['半截乌篷', 'treasures_boat_1', 3, '6'],
  ['醉翁葫芦', 'treasures_gourd_1', 5, '15'],
  ['玉珠', 'goods_pearl_3', 3, '3'],
  ['祖传钓竿', 'treasures_rod_1', 3, '9'],
] as const;
/**
 * Rows of three, four and three cards, each 172 wide. The short rows are centred: 103 is free on
 * the left, and 750 - 475 - 172 = 103 on the right. The last row ends at 540 + 250 = 790, inside
 * the frame's 800.
 */
const spots = [
  [103, 0],
  [289, 0],
  [475, 0],
  [12, 270],
  [197, 270],
  [382, 270],
  [567, 270],
  [103, 540],
  [289, 540],
  [475, 540],
] as const;

/** Something from the chest, on its shelf. */
const card = (index: number) => {
  const [x, y] = spots[index] ?? [0, 0];
  const [words, icon, grade, count] = won[index] ?? won[0];
  const treasure = icon.startsWith('treasures');
  // Only the first card reacts to the page "single", since a lone result lands in it. Its spot
  // plus the change is 103 + 186 = 289, the middle column, whose centre 289 + 86 = 375 is half of
  // 750.
  return frame(
    { x, y, width: 172, height: 250, ...(index ? {} : { change: { c1: { single: { x: 186, y: 230 } } } }) },
    {
      main: frame(
        { width: 172, height: 250, opaque: true },
        { loader_spine: skeleton({ x: 86, y: 90, width: 2, height: 2, through: true }) },
        picture('glow', { size: 220, at: 'top', y: -16 }),
        {
          loader_back: loader({
            at: 'top',
            y: 144,
            width: 172,
            height: 32,
            fit: 'stretch',
            sample: `ui://LyMagicWeapon/dec_shelf${grade}`,
          }),
        },
        { loader_icon: loader({ size: 136, at: 'top', y: 14, sample: icon }) },
        {
          label_count: caption('', { size: 28, color: 'glow', align: 'right', at: 'top right', x: -14, y: 112, width: 100, sample: count }),
        },
        { img_frag: picture('icon_piece', { size: 48, at: 'top left', x: 8, y: 106, hidden: !treasure || count === '1' }) },
        { label_name: caption('', { size: 26, align: 'center', at: 'top', y: 184, width: 170, sample: words }) },
        { img_new: mark('new', { size: 52, x: 6, y: 6, hidden: count !== '1' }) },
        { loader_spine_chouqi: skeleton({ x: 86, y: 110, width: 2, height: 2, through: true }) },
      ),
    },
  );
};

/**
 * The numbers 0 to 9 must match the ten spots, and the name item_card is the one by which the view
 * class collects the cards.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeaponPumpCard',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_treasureVault'),
    picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.72 }),
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'center', width: 750, height: 1100 },
        { c1: controller('many', 'single') },
        picture('rays', { size: 1100, at: 'center', y: 20, alpha: 0.5, through: true }),
        ribbon('喜得珍宝', 'gold', { at: 'top', y: 10, through: true }),
        frame({ x: 0, y: 170, width: 750, height: 800 }, numbered('item_card', 0, 9, card)),
        { btn_close: round('close', { at: 'top right', x: -16, y: -10 }) },
        text('【点击空白区域继续】', { size: 24, color: 'pale', align: 'center', at: 'bottom', width: 400, through: true }),
      ),
    },
  ),
);
