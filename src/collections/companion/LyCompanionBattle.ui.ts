/*
 * Lays out the duel view: a ladder of rungs near the bottom, a versus picture and banner above it,
 * and a way back in the foot. A rung has one controller, c1, and the view code picks its page; the
 * pieces show or hide themselves by it.
 */
import {
  back,
  button,
  column,
  controller,
  cover,
  foot,
  frame,
  haloed,
  layout,
  list,
  loader,
  name,
  picture,
  row,
  seal,
  shade,
  text,
} from '../../kit/pieces';
import { banner, rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * The button, the seal, the waiting text and the two conditions share one 176 by 100 frame, so
 * each page of c1 must show just one of them. 'won' and 'later' also share a background, while
 * 'next' and 'closed' have their own.
 */
const rung = frame(
  { width: 702, height: 148 },
  { c1: controller('won', 'next', 'later', 'closed') },
  picture('row', { at: 'fill', on: { c1: ['won', 'later'] } }),
  picture('row_on', { at: 'fill', on: { c1: 'next' } }),
  picture('row_dim', { at: 'fill', on: { c1: 'closed' } }),
  row(
    { at: 'fill', pad: [0, 18], gap: 16 },
    { img_icon: loader({ size: 108, sample: 'round_zq_deer_1' }) },
    column({ grow: 1, gap: 8 }, { label_stage: name('', { size: 28, sample: '初出茅庐·前期' }) }, { list_prop: rewards({ size: 78 }) }),
    frame(
      { width: 176, height: 100 },
      { btn_battle: button('gold', texts.STR27, { at: 'center', width: 170, on: { c1: 'next' } }) },
      seal('claimed', { at: 'center', on: { c1: 'won' } }),
      text('未开始', { size: 26, color: 'note', align: 'center', at: 'center', width: 170, on: { c1: 'later' } }),
      column(
        { at: 'fill', gap: 8, justify: 'center', on: { c1: 'closed' } },
        {
          label_condition1: name('', { ...haloed, size: 24, align: 'center', sample: '好感度12级解锁' }),
          label_condition2: name('', { ...haloed, size: 24, align: 'center', sample: '角色46级解锁' }),
        },
      ),
    ),
  ),
);

/**
 * The keys of the parts are what LyCompanionBattle reads through the type of this layout, so main,
 * list_battle and the names inside a rung have to change in both places together.
 */
export default layout(
  'LyCompanion',
  'LyCompanionBattle',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_arena'),
    shade(620),
    { btn_close: cover() },
    {
      main: frame(
        { at: 'fill' },
        picture('versus', { at: 'center', y: -232, size: 150 }),
        banner({ title: { label_str27: text(texts.STR27) } }),
        {
          list_battle: list(rung, {
            at: 'bottom',
            y: -124,
            width: 702,
            height: 690,
            gap: 12,
            pad: [4, 0],
            sample: [
              { c1: 'won' },
              { c1: 'next', label_stage: '初出茅庐·中期' },
              { c1: 'later', label_stage: '初出茅庐·后期' },
              { c1: 'closed', label_stage: '渐入江湖·前期' },
              { c1: 'closed', label_stage: '渐入江湖·中期' },
            ],
          }),
        },
        foot({ btn_close1: back() }),
      ),
    },
  ),
);
