/*
 * Lays out the sheet for one seal place and, as a second layout, the layer that shows what merging
 * brought. The sheet sets the worn seal beside the chosen one, with the list of free seals and the
 * merge button below. Both large seals are built by one function, and both lists take their sample
 * looks from the same rows. The view class fills the two lists with the same code, so their cells
 * must keep the same part names.
 */
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  over,
  paper,
  picture,
  rays,
  ribbon,
  row,
  text,
  title,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { gotSealCell, sealCell } from './cells.ui';

const texts = StrVal.LYTHEURGY;

/** A seal as it is worn or chosen, with its effect. */
const shown = (sample: { readonly icon: string; readonly effect: string; readonly count?: string }, chosen: boolean) =>
  frame(
    { width: 300, height: 190, opaque: true },
    picture('glow', { size: 190, at: 'top', y: -38, alpha: 0.7 }),
    { loader_dikuang: loader({ size: 112, at: 'top', sample: 'quality_4' }) },
    { loader_icon: loader({ size: 90, at: 'top', y: 11, sample: sample.icon }) },
    { label_count: caption('', { size: 24, align: 'right', at: 'top', x: -6, y: 78, width: 96, sample: sample.count ?? '' }) },
    { label_name: text('', { size: 24, align: 'center', at: 'bottom', y: -40, width: 290 }) },
    { label_buff: text('', { size: 26, bold: true, align: 'center', at: 'bottom', y: -26, width: 290, sample: sample.effect }) },
    group(
      'group_lock',
      frame({ at: 'fill' }, picture('row_dim', { at: 'fill' }), {
        label_lock: text(texts.STR43, { size: 28, color: 'dim', align: 'center', at: 'center', width: 240 }),
      }),
      { hidden: !chosen },
    ),
  );
/**
 * Shared by both columns, so that they stay equal; the right one changes nothing but its back. Two
 * columns of 314 with a gap of 18 make exactly the 646 of the row.
 */
const side = { width: 314, back: 'row', pad: [16, 7, 16, 7], gap: 14, align: 'center' } as const;
/**
 * Builds the sample looks of a list cell, keyed by the names of the parts they fill. The grade
 * picks the frame behind the icon, so grade 6 gives quality_6.
 */
const seal = (label_name: string, icon: string, grade: number, label_count: string) => ({
  label_name,
  loader_icon: `seals_${icon}`,
  loader_dikuang: `quality_${grade}`,
  label_count,
});
/**
 * Ordered from the highest grade down, much as the view class sorts the real seals. The merged
 * layer shows the first four.
 */
const owned = [
  seal('烈日印', 'sun_5', 6, '1'),
  seal('望月印', 'moon_4', 5, '2'),
  seal('星河印', 'stars_3', 4, '3'),
  seal('青山印', 'mountain_3', 4, '1'),
  seal('游鱼印', 'fish_2', 3, '6'),
  seal('飞鸟印', 'bird_2', 3, '2'),
  seal('江水印', 'river_1', 2, '8'),
];

/**
 * The take-off and set buttons each sit in a frame of 220 by 72, which keeps its room when the
 * view class hides the button, so the columns do not shrink. The list and the notice for no seals
 * share one frame of 398, where the notice appears when the list is empty. Both large seals start
 * with group_lock hidden; the view class shows it on the right one while nothing is chosen.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgySeal',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { label_title: title(texts.STR19), btn_close: close() },
        row(
          { width: 646, gap: 18, align: 'top' },
          column(
            side,
            { n42: text(texts.STR15, { size: 28, color: 'note', align: 'center' }) },
            { seal1: shown({ icon: 'seals_sun_3', effect: '强化爆伤+20.4%' }, false) },
            frame({ width: 220, height: 72 }, { btn_xiexia: button('paper', texts.STR17, { width: 220 }) }),
          ),
          column(
            { ...side, back: 'row_on' },
            { n43: text(texts.STR16, { size: 28, color: 'note', align: 'center' }) },
            { seal2: shown({ icon: 'seals_moon_4', effect: '强化爆伤+32.6%', count: '2' }, false) },
            frame({ width: 220, height: 72 }, { btn_zhuangbei: button('gold', texts.STR18, { width: 220 }) }),
          ),
        ),
        frame(
          { width: 646, height: 398 },
          {
            list_all: list(sealCell, {
              at: 'fill',
              back: 'well',
              columns: 4,
              align: 'center',
              gap: [12, 12],
              pad: [16, 16],
              sample: owned,
            }),
          },
          { img_noHave: empty('还没有合适的印记', { things: ['seals_fire_3', 'seals_fish_4', 'seals_moon_5', 'seals_bird_2'] }) },
        ),
        { btn_merge: button('jade', texts.STR20, { width: 320, height: 84 }) },
      ),
    },
  ),
);

/** What came of merging seals. */
export const merged = layout(
  'LyTheurgy',
  'group_getSeal',
  over(
    { btn_back: cover() },
    // It lies over other seals, which would shine through.
    picture('veil', { at: 'fill', margin: [-90, 0], through: true }),
    column(
      { at: 'center', y: -60, width: 750, gap: 28, align: 'center' },
      rays({ at: 'top', y: -320, through: true }),
      { label_title: ribbon(texts.STR39, 'jade', { through: true }) },
      { n42: caption(texts.STR40, { size: 28, align: 'center', through: true }) },
      {
        list_all: list(gotSealCell, { width: 640, height: 170, columns: 4, align: 'center', gap: [12, 12], sample: owned.slice(0, 4) }),
      },
      { n44: caption(texts.STR41, { size: 24, align: 'center', through: true }) },
    ),
  ),
);
