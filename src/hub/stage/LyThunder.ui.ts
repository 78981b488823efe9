/*
 * Lays out the tribulation as two pages over one stormy backdrop, switched by the controller c1:
 * the strikes with bar, figure and fetters, and the result with the old and new stage. LyThunder
 * starts on the first page and turns to the second when the breakthrough has succeeded. The flash
 * and shake of a strike are declared here as the transition ani_strike, which the class merely
 * plays.
 */
import {
  bar,
  button,
  caption,
  column,
  controller,
  frame,
  headline,
  layout,
  list,
  name,
  picture,
  rays,
  ribbon,
  row,
  scenery,
  shape,
  skeleton,
  text,
  touch,
  transition,
} from '../../kit/pieces';

/** One attribute before and after. */
const attribute = row(
  { width: 600, height: 52, pad: [0, 16] },
  picture('divider', { at: 'bottom', width: 600, height: 6, alpha: 0.7 }),
  { label_attr1: text('', { size: 28, grow: 1, sample: '生命          4860' }) },
  picture('becomes'),
  { label_attr2: name('', { size: 30, color: 'better', align: 'right', width: 170, sample: '5120' }) },
);

/** Everything that stands in the circle of lightning has its feet here, and is drawn so much larger. */
const ground = { at: 'center', x: 0, through: true, pivot: [0.5, 1], scale: 1.6 } as const;

/**
 * The order of the skeletons gives depth: the second fetter lies behind the figure, the first in
 * front of it at half opacity so that the figure shows through. loader_thunder overrides the
 * common scale of 1.6 because the class sets its scale for each light. In ani_strike the flash
 * rises to half opacity within 0.04 seconds and is gone at 0.25, while the shaking lasts until
 * 0.4, well within the 2 seconds between two beats. The pages of c1 are counted from 0 in the
 * order given, and LyThunder selects the result by its number.
 */
export default layout(
  'LyBreakStage',
  'LyThunder',
  scenery(
    'scene_storm',
    { c1: controller('strikes', 'result') },
    { loader_sky: skeleton({ at: 'center', width: 2, height: 2, through: true, on: { c1: 'strikes' } }) },
    {
      group_start: frame(
        { at: 'fill', through: true, on: { c1: 'strikes' } },
        column(
          { at: 'top', y: 60, width: 640, gap: 14, align: 'center' },
          headline('渡劫', { size: 76, color: 'pale', stroke: 5, spacing: 26 }),
          { bar_blood: bar('vermilion', { ground: 'scenery', width: 560, height: 34 }) },
          { label_blood: caption('', { size: 28, align: 'center', width: 600, sample: '战力：12.86万/15.20万' }) },
        ),
        { loader_spine_fire: skeleton({ ...ground, y: 130, width: 300, height: 300 }) },
        { loader_spine_fetter2: skeleton({ ...ground, y: 110, width: 320, height: 320 }) },
        { loader_spine: skeleton({ ...ground, y: 90, width: 300, height: 340, sample: 'thumb_js_hero_1_1' }) },
        { loader_spine_fetter1: skeleton({ ...ground, alpha: 0.5, y: 110, width: 320, height: 320 }) },
        { loader_thunder: skeleton({ ...ground, scale: 1, y: 110, width: 320, height: 320 }) },
      ),
    },
    { graph_flash: shape({ color: 'white', at: 'fill', margin: [-90, 0], alpha: 0, through: true }) },
    {
      ani_strike: transition(
        { of: 'graph_flash', time: [0, 0.04], alpha: [0, 0.5] },
        { of: 'graph_flash', time: [0.04, 0.25], alpha: [0.5, 0] },
        { of: 'group_start', time: [0, 0.4], shake: 22 },
      ),
    },
    { img_thunder: touch({ on: { c1: 'strikes' }, sound: '' }) },
    { label_hurry: caption('点击天雷，可加快渡劫', { size: 32, at: 'bottom', y: -110, through: true }) },
    column(
      { at: 'center', width: 750, gap: 0, align: 'center', on: { c1: 'result' } },
      rays({ at: 'top', y: -200, through: true }),
      ribbon('突破成功', 'gold'),
      { loader_spine1: skeleton({ width: 300, height: 330, through: true, sample: 'thumb_js_hero_1_1' }) },
      column(
        { width: 680, back: 'paper', pad: [34, 38, 36, 38], gap: 14, align: 'center' },
        row(
          { height: 56, gap: 24, justify: 'center' },
          { label_stage1: name('', { size: 34, align: 'right', width: 230, sample: '观水小成' }) },
          picture('becomes'),
          { label_stage2: name('', { size: 38, color: 'gold', width: 230, sample: '观水大成' }) },
        ),
        { list_attr: list(attribute, { width: 600, gap: 0, scroll: false, sample: 4 }) },
      ),
      { btn_close: button('gold', '继续', { width: 320, height: 84, margin: [30, 0, 0, 0] }) },
    ),
  ),
);
