/*
 * Lays out the scene in which a retainer shows himself: the figure above, his name on a quality
 * plate, then a sheet with what he brings and his skill. A controller with two pages decides which
 * of two rows appears in the sheet's first line. The cover behind it all is the button that closes
 * the view.
 */
import { personFigure } from '../../kit/common/figures.ui';
import { caption, controller, cover, frame, heading, layout, name, over, picture, prose, row } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { light, nameOn, plateOf, revealed } from '../cells.ui';

/**
 * Both levels are equally wide, so the arrow between them stays in the middle when a level gains a
 * digit.
 */
const level = { size: 34, width: 130 } as const;

/**
 * The pages of c1 are chosen by number in the view, new as 0 and raised as 1, so their order here
 * must not change. Both rows fill one frame 52 high, and the sheet keeps its shape on either page.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteGet',
  over(
    { btn_close: cover() },
    {
      group_main: frame(
        { at: 'center', width: 750, height: 1010, through: true },
        { c1: controller('new', 'raised') },
        light(),
        { loader_spine: personFigure(480, { at: 'top', y: 117, sample: 'thumb_ren_fox_1' }) },
        {
          img_quality: plateOf({ at: 'top', y: 500, sample: 'ui://LyPet/frame_quality4' }),
          label_name: nameOn('狐面', { at: 'top', y: 500 }),
        },
        revealed(
          frame(
            { height: 52 },
            row(
              { at: 'fill', gap: 20, justify: 'center', on: { c1: 'new' } },
              {
                label_mainDec: name('', { size: 30, fit: 'grow', color: 'note', sample: '反击' }),
                label_mainAttr: name('', { size: 34, fit: 'grow', color: 'better', sample: '+0.4%' }),
              },
            ),
            row(
              { at: 'fill', gap: 24, justify: 'center', on: { c1: 'raised' } },
              { label_nowLaevel: name('', { ...level, align: 'right', sample: '4级' }) },
              picture('becomes'),
              { label_nextevel: name('', { ...level, color: 'better', sample: '5级' }) },
            ),
          ),
          { label_str42: heading(StrVal.LYELITEMONSTER.STR52) },
          {
            label_sideAttr: prose('', {
              size: 26,
              leading: 12,
              align: 'center',
              sample: '出手时有一成半机会令对手迟缓一回合，并回复自身少许生命。',
            }),
          },
        ),
        { label_tip: caption('【点击空白区域继续】', { size: 24, align: 'center', at: 'bottom', width: 400, through: true }) },
      ),
    },
  ),
);
