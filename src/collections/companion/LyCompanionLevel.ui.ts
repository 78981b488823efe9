/*
 * Lays out the view for a new phase: the companion's figure and name plate on top, the change of
 * phase and its gains below, all over a cover that closes it. The parts are filled by
 * LyCompanionLevel, partly through introduce.
 */
import { beastFigure } from '../../kit/common/figures.ui';
import { caption, cover, frame, heading, layout, name, over, picture, row, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { light, nameOn, plateOf, revealed } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * In the row of phases label_stage2 stands on the left and label_stage1 on the right, with the
 * 'becomes' picture between them. The old phase therefore belongs in label_stage2 and the new one
 * in label_stage1; swapping them would turn the change round.
 */
export default layout(
  'LyCompanion',
  'LyCompanionLevel',
  over(
    { btn_close: cover() },
    frame(
      { at: 'center', width: 750, height: 990 },
      light(),
      { loader_spine: beastFigure(400, { at: 'top', y: 152, sample: 'thumb_zq_deer_1' }) },
      {
        img_quality: plateOf({ at: 'top', y: 500, sample: 'ui://LyPet/frame_quality2' }),
        label_name: nameOn('呦呦', { at: 'top', y: 500 }),
      },
      revealed(
        row(
          { height: 48, gap: 24, justify: 'center' },
          { label_stage2: name('', { size: 32, align: 'right', width: 220, color: 'note', sample: '点头之交' }) },
          picture('becomes'),
          { label_stage1: name('', { size: 34, width: 220, color: 'worse', sample: '分食之谊' }) },
        ),
        { label_str42: heading(texts.STR42) },
        row(
          { height: 44, gap: 16, justify: 'center' },
          {
            label_mainDec: text('', { size: 28, color: 'note', fit: 'grow', sample: '生命' }),
            label_mainAttr: name('', { size: 32, color: 'better', fit: 'grow', sample: '+3%' }),
          },
        ),
        { label_sideAttr: name('', { size: 28, align: 'center', color: 'better', sample: '暴击+2%' }) },
      ),
      { label_str44: caption(texts.STR44, { size: 24, align: 'center', at: 'bottom', width: 500, through: true }) },
    ),
  ),
);
