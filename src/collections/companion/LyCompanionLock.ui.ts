/*
 * Lays out the view for a new friend: figure and name plate above, then the gains of a phase and
 * the line saying when it opens. A cover behind it all closes the view.
 */
import { beastFigure } from '../../kit/common/figures.ui';
import { caption, cover, frame, heading, layout, name, note, over, row, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { light, nameOn, plateOf, revealed } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * The main gain is split into label_mainDec for the attribute and label_mainAttr for the amount,
 * while label_sideAttr holds its whole line. LyCompanionLevel's layout uses the same names, as
 * both views are filled through introduce.
 */
export default layout(
  'LyCompanion',
  'LyCompanionLock',
  over(
    { btn_close: cover() },
    frame(
      { at: 'center', width: 750, height: 980 },
      light(),
      { loader_spine: beastFigure(400, { at: 'top', y: 152, sample: 'thumb_zq_tiger_2' }) },
      {
        img_quality: plateOf({ at: 'top', y: 500, sample: 'ui://CCommon/frame_name3' }),
        label_name: nameOn('大猫', { at: 'top', y: 500 }),
      },
      revealed(
        { label_str43: heading(texts.STR43) },
        row(
          { height: 44, gap: 16, justify: 'center' },
          {
            label_mainDec: text('', { size: 28, color: 'note', fit: 'grow', sample: '攻击' }),
            label_mainAttr: name('', { size: 32, color: 'better', fit: 'grow', sample: '+3%' }),
          },
        ),
        { label_sideAttr: name('', { size: 28, align: 'center', color: 'better', sample: '归隐侠侣多得8%同心玉' }) },
        { label_likingDec: note('', { size: 25, align: 'center', sample: '好感等级达到20级解锁' }) },
      ),
      { label_str44: caption(texts.STR44, { size: 24, align: 'center', at: 'bottom', width: 500, through: true }) },
    ),
  ),
);
