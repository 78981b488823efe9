/*
 * Lays out one sheet of 706 by 960 with two groups in the same space: group_des, a scene with the
 * pet above a list of steps, and group_skin, a large figure with its name and a note. group_skin
 * starts hidden, and LyPetSoulSkill then sets both so that exactly one is visible. In a step of
 * the list the bar, the glow and the gem share the centre x 48, and the bar is as high as the
 * step, so with a gap of 0 the bars join into one line through all steps.
 */
import { petFigure } from '../../kit/common/figures.ui';
import {
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  name,
  note,
  over,
  picture,
  prose,
  row,
  scene,
  shape,
  text,
  title,
} from '../../kit/pieces';
import { nameOn, plateOf } from '../cells.ui';

/** A step of the way to the stars, and what it brings. */
const step = frame(
  { width: 618, height: 138 },
  shape({ color: '#d9a94a', x: 45, y: 0, width: 6, height: 138 }),
  picture('row', { x: 60, y: 6, width: 558, height: 126 }),
  picture('glow', { x: -12, y: 9, size: 120, alpha: 0.9 }),
  picture('gems_star_5', { x: 4, y: 25, size: 88 }),
  row(
    { x: 112, y: 18, width: 486, height: 36, gap: 12 },
    {
      label_name: name('', { size: 28, width: 130, sample: '凝魄3阶' }),
      label_is: text('', { size: 24, bold: true, color: '#5b9f57', width: 110, sample: '(已激活)' }),
    },
    frame({ grow: 1, height: 30 }),
    { label_attr: note('', { size: 24, align: 'right', width: 130, sample: '属性加成' }) },
  ),
  {
    label_dec: prose('', {
      size: 25,
      leading: 6,
      fit: 'box',
      valign: 'top',
      x: 112,
      y: 60,
      width: 486,
      height: 64,
      color: '#5b9f57',
      sample: '生命+2%',
    }),
  },
);
/**
 * A sample step that is still ahead; it replaces the words in label_is, which say by default that
 * the step is reached.
 */
const ahead = (label_name: string, label_dec: string) => ({ label_name, label_is: '(未激活)', label_dec });

/**
 * The widths hang together: the sheet's 706 less two pads of 30 gives 646 for the scene and the
 * list, and less the list's own pad of 14 on both sides gives 618, the width of a step. In
 * group_skin the figure stands outside group_view, so the clipping trims the rays, which are 760
 * across in a view of 646, but leaves the pet whole. The plate and the name share y 778 so that
 * the name lies on the plate. The close button belongs to neither group and so serves both views.
 */
export default layout(
  'LyPet',
  'LyPetSoulSkill',
  over(
    { btn_close: cover() },
    {
      group_main: frame(
        { at: 'center', width: 706, height: 960 },
        { group_sheet: frame({ at: 'fill', back: 'paper', opaque: true }) },
        group(
          'group_des',
          column(
            { at: 'fill', pad: [30, 30, 34, 30], gap: 0 },
            frame(
              { width: 646, height: 250 },
              scene('scene_starTerrace', { margin: 0 }),
              picture('glow', { size: 320, at: 'bottom', y: 60 }),
              picture('stage', { at: 'bottom', y: -8, width: 300 }),
              { loader_self: petFigure(160, { at: 'bottom', y: -46 }) },
              picture('ui://LyPet/btn_soul3', { at: 'center', x: -196, y: 14, size: 76 }),
              picture('ui://LyPet/btn_soul4', { at: 'center', x: 196, y: 14, size: 76 }),
            ),
            { label_str62: title('', { sample: '属性加成' }) },
            {
              list_attr: list(step, {
                grow: 1,
                gap: 0,
                back: 'well',
                pad: 14,
                sample: [
                  {},
                  { label_name: '凝魄7阶', label_dec: '攻击+2%' },
                  ahead('凝魄11阶', '防御+2%'),
                  ahead('凝魄15阶', '连击+1%'),
                  ahead('凝魄19阶', '生命+3%'),
                ],
              }),
            },
          ),
        ),
        group(
          'group_skin',
          frame(
            { at: 'fill' },
            title('侠侣化影'),
            {
              group_view: frame(
                { at: 'top', y: 30, width: 646, height: 720, clip: true },
                picture('scene_starTerrace', { at: 'center', y: 20 }),
                picture('rays', { size: 760, at: 'center', y: 40, alpha: 0.6 }),
                picture('glow', { size: 560, at: 'center', y: 60 }),
                picture('stage', { at: 'bottom', y: -60, width: 420 }),
              ),
            },
            { loader_pet: petFigure(430, { at: 'top', y: 516, sample: 'thumb_cw_fox_3' }) },
            {
              img_quality: plateOf({ at: 'top', y: 778, sample: 'ui://CCommon/frame_name5' }),
              label_name: nameOn('绛雪', { at: 'top', y: 778 }),
            },
            { label_des: note('', { size: 26, align: 'center', at: 'top', y: 862, width: 620, sample: '凝魄10阶后可转换侠侣形象' }) },
          ),
          { hidden: true },
        ),
        { btn_close1: close() },
      ),
    },
  ),
);
