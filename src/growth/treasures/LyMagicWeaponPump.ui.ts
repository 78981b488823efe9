/*
 * Describes the chest view as a newspaper page. Under the headline come the date and the link to
 * the chances, then the chest between two columns of mock print, then the guarantee, the two tick
 * boxes and the ways to draw. Fixed words are taken from the string table here, while labels that
 * depend on counters, tickets or the date get their text from the view class. That class finds the
 * parts by the names given here, most of them inside group_main.
 */
import { chestFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  check,
  column,
  cover,
  frame,
  haloed,
  headline,
  layout,
  loader,
  name,
  picture,
  pressable,
  rich,
  round,
  row,
  scene,
  shade,
  shape,
  text,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * STR2, STR4, STR6, STR10 and STR11 are placed here for good. The view class reads the same table
 * for the strings that need numbers or names filled in.
 */
const texts = StrVal.LYMAGIC_WEAPON;

/**
 * A printed line across the page. Its width of 634 is what the paper leaves inside its padding:
 * 706 less 36 on each side. The line under the headline is 5 thick, the other one keeps the
 * default of 3.
 */
const rule = (height = 3) => shape({ color: 'ink', width: 634, height, opacity: 0.85 });
/** What nobody reads: a column of small print. */
const print = (lines: number) =>
  column(
    { width: 92, gap: 11 },
    ...Array.from({ length: lines }, (_, line) =>
      shape({ color: 'ink', opacity: 0.26, width: line % 5 === 4 ? 56 : 92, height: 5, radius: 2 }),
    ),
  );

/**
 * The rows are measured to fill 634 exactly, so a change to one width needs another to make up for
 * it. The picture row is 92 + 20 + 410 + 20 + 92. Its 24 lines of print are 24 × 5 plus 23 gaps of
 * 11, which is 373 and stays below the picture's 384. In the last row the advert button takes 132
 * and the gap 18, which leaves 484 for the draw button of 470. btn_add spans the whole price strip
 * and is taller than it, 72 against 52, so a tap on the price counts as well as one on the plus.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeaponPump',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_shopStreet'),
    shade(240),
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'fill', opaque: true },
        // Somebody calls out the news, somebody else cannot wait.
        picture('thumb_ren_boy_1', { size: 164, at: 'bottom left', x: 4, y: -118 }),
        picture('thumb_cw_monkey_1', { size: 136, at: 'bottom right', x: -8, y: -118 }),
        column(
          { at: 'center', y: -102, width: 706, back: 'paper', pad: [30, 36, 34, 36], gap: 12, align: 'center' },
          row(
            { width: 634, height: 96 },
            { label_index: name('', { size: 28, width: 120, sample: '第128期' }) },
            { label_title: headline(texts.STR2, { size: 76, color: 'ink', spacing: 6, grow: 1 }) },
            {
              label_tips1: text(texts.STR4, {
                size: 26,
                bold: true,
                fit: 'box',
                align: 'center',
                leading: 2,
                width: 82,
                height: 70,
                color: 'worse',
              }),
            },
          ),
          rule(5),
          row(
            { width: 634, height: 72 },
            {
              label_tips2: text('', {
                size: 22,
                color: 'note',
                fit: 'box',
                leading: 4,
                width: 330,
                height: 60,
                sample: '异度之门出版社\n2026/12/23',
              }),
            },
            {
              label_rate: text(texts.STR6, { size: 26, color: 'note', underline: true, align: 'right', grow: 1 }),
              btn_rate: round('help', { size: 48 }),
            },
          ),
          rule(),
          row(
            { width: 634, gap: 20, align: 'top', margin: [6, 0, 0, 0] },
            print(24),
            frame(
              { width: 410, height: 384 },
              picture('row', { at: 'fill' }),
              frame({ at: 'fill', margin: 10 }, loader({ at: 'fill', fit: 'cover' }, 'scene_treasureVault')),
              picture('rays', { size: 370, at: 'center', y: 10, alpha: 0.8 }),
              { spine_pump: chestFigure(290, { at: 'bottom', y: -40, sample: 'sample_case' }) },
              picture('treasures_pagoda_1', { size: 96, x: 44, y: 40 }),
              picture('treasures_mirror_1', { size: 104, x: 156, y: 14 }),
              picture('treasures_umbrella_1', { size: 96, x: 272, y: 44 }),
            ),
            print(24),
          ),
          row(
            { width: 634, height: 76, back: 'row', pad: [0, 22], gap: 10 },
            { label_count: name('', { size: 30, color: 'worse', width: 200, sample: '再试剑  12  次' }) },
            {
              label_baodi: rich('', {
                ...haloed,
                size: 24,
                align: 'right',
                grow: 1,
                sample: '必定获得[size=28][color=#8759A7]卓越[/color][color=#F08325]传说[/color][/size]珍宝',
              }),
            },
          ),
          row(
            { width: 634, justify: 'between' },
            { btn_check_10: check(texts.STR10, { width: 260 }) },
            { btn_check_skip: check(texts.STR11, { width: 240 }) },
          ),
          row(
            { width: 634, gap: 18 },
            {
              btn_adrefresh: pressable(
                frame({ width: 132, height: 108 }, picture('button_azure', { at: 'fill' }), {
                  label_free: text('免费\n抽奖\n2/2', {
                    size: 24,
                    bold: true,
                    color: 'cream',
                    stroke: 2,
                    strokeColor: '#17375c',
                    fit: 'box',
                    leading: 3,
                    align: 'center',
                    at: 'fill',
                    margin: [8, 6, 12, 6],
                  }),
                }),
              ),
            },
            column(
              { grow: 1, gap: 10, align: 'center' },
              frame(
                { width: 250, height: 52 },
                picture('strip', { at: 'fill' }),
                {
                  loader_need: loader({ size: 48, at: 'left', x: 16, sample: 'goods_ticket_5' }),
                  label_need: name('', { size: 28, at: 'center', x: 10, width: 120, align: 'center', sample: '12/1' }),
                },
                {
                  btn_add: pressable(frame({ width: 250, height: 72, opaque: true }, picture('plus', { at: 'right', size: 38, x: -10 })), {
                    at: 'center',
                    press: 1,
                  }),
                },
              ),
              { btn_pump: button('gold', '馈宝', { width: 470, height: 84 }) },
            ),
          ),
        ),
        { btn_close: back({ at: 'bottom left', x: 24, y: -16 }) },
      ),
    },
  ),
);
