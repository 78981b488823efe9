/*
 * Lays out the choice of a guest: the chosen one with name, skill and gains in the upper part,
 * everybody on offer in a grid below, and the confirming button at the foot. A press in the grid
 * makes the view fill the upper part again, so the texts there have places that bear a change of
 * length.
 */
import { personFigure } from '../../kit/common/figures.ui';
import { namedRetainerCell } from '../../kit/common/retainers.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  prose,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * One gain, name and value in a single text; the view writes it into title.
 */
const gain = frame({ width: 180, height: 32 }, { title: text('', { size: 24, color: 'note', at: 'fill', sample: '生命+3.6%' }) });
/**
 * The spelling of the laoder keys must match the cell's part names. The quality is fixed because
 * all guests in one chest share it.
 */
const offered = (look: string, label_name: string) => ({
  laoder_icon: `head_ren_${look}`,
  laoder_qua: 'quality_5',
  label_name,
});

/**
 * The figure is 350 wide but the window behind it 252, and the window clips. The figure is
 * therefore a neighbour of group_view and not its child, or its sides would be cut off. In the
 * column beside it, the name line of 44, the skill frame of 168 and two gaps of 12 leave 144 of
 * the 380 for the gains: three lines of 32 with their gaps. The skill description keeps a fixed
 * box of 96, so a long one does not push the gains down.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteGiftChoose',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        title('择一而交'),
        { btn_close: close() },
        row(
          { height: 380, gap: 22 },
          {
            group_view: frame(
              { width: 252, height: 380, clip: true },
              picture('scene_bambooSea', { at: 'center', y: -60, height: 900 }),
              picture('stage', { at: 'bottom', y: -14, width: 230, height: 70 }),
            ),
          },
          column(
            { grow: 1, gap: 12 },
            row(
              { height: 44, gap: 14 },
              { label_name: name('', { size: 38, brush: true, bold: false, fit: 'grow', longest: '碧面护法', sample: '狐面' }) },
              { label_grade: name('', { size: 26, color: 'gold', grow: 1, sample: '5级' }) },
            ),
            frame(
              { height: 168 },
              { Loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyEliteMonster/frame_skill5' }) },
              column(
                { at: 'fill', pad: [14, 20], gap: 8 },
                { label_skill: name('', { size: 27, sample: '面具千张 2级' }) },
                {
                  label_skilDes: prose('', {
                    size: 24,
                    leading: 8,
                    fit: 'box',
                    height: 96,
                    valign: 'top',
                    sample: '出手时有一成半机会令对手迟缓一回合，并回复自身少许生命。',
                  }),
                },
              ),
            ),
            {
              list_arrts: list(gain, {
                grow: 1,
                columns: 2,
                gap: [8, 10],
                sample: ['生命+3.6%', '攻击+2.4%', '反击+0.8%', '暴击+1.2%'].map(title => ({ title })),
              }),
            },
          ),
          { loader3d_spine: personFigure(350, { at: 'top left', x: -41, y: 17, sample: 'thumb_ren_fox_1' }) },
        ),
        {
          list_allEditMo: list(namedRetainerCell, {
            height: 344,
            columns: 5,
            gap: [14, 10],
            back: 'well',
            pad: [16, 8],
            sample: [
              offered('iron_1', '问鞘'),
              offered('priest_2', '白首山长'),
              offered('general_3', '锁关将'),
              offered('ghost_1', '提灯女'),
              offered('demon_2', '碧面护法'),
              offered('monk_2', '铜皮僧'),
              offered('veiled_2', '舀月人'),
              offered('fox_1', '狐面'),
              offered('assassin_3', '雪衣'),
              offered('maiden_2', '断弦'),
            ],
          }),
        },
        { btn_up: button('gold', StrVal.LYELITEMONSTER.STR58, { width: 360, height: 84 }) },
      ),
    },
  ),
);
