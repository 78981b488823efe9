import { itemCell } from '../../kit/common/cells.ui';
import { caption, column, cover, frame, layout, list, name, note, over, picture, ribbon, row, text, use } from '../../kit/pieces';

/** Somebody has driven the player out of the heart of the isle. */
export default layout(
  'LyItemReward',
  'LyBrumeIsleDown',
  over(
    { btn_back: cover() },
    {
      main: column(
        { at: 'center', width: 750, gap: 26, align: 'center', through: true },
        ribbon('遭到突袭', 'vermilion'),
        column(
          { width: 690, back: 'tip', pad: [40, 44, 40, 44], gap: 24, align: 'center' },
          {
            label_desc: text('', {
              size: 28,
              color: 'pale',
              fit: 'box',
              leading: 12,
              width: 600,
              height: 118,
              align: 'center',
              markup: true,
              sample:
                '[color=#DFD689]大漠孤烟铁手阿三[/color]通过【雾隐核心】对你造成[color=#E63C16]12.8万[/color]的伤害，你被掠夺了[color=#E63C16]3个雾隐血刃[/color]',
            }),
          },
          row(
            { width: 600, height: 150, back: 'well', pad: [0, 30], gap: 18, justify: 'center' },
            {
              list_item: list(
                frame(
                  { width: 112, height: 112 },
                  {
                    group_item: use(itemCell, { sample: { loader_back: 'quality_6', loader_icon: 'weapons_daggers_6', label_count: '7' } }),
                  },
                ),
                { arrange: 'row', width: 112, height: 112, margin: [19, 0], scroll: false, sample: 1 },
              ),
            },
            column({ width: 130, gap: 6 }, note('突袭前', { align: 'center' }), {
              label_befer: name('', { size: 40, align: 'center', sample: '10' }),
            }),
            picture('becomes', { height: 34 }),
            column({ width: 130, gap: 6 }, note('突袭后', { align: 'center' }), {
              label_now: name('', { size: 40, align: 'center', color: 'worse', sample: '7' }),
            }),
          ),
          {
            label_back: text('', {
              size: 28,
              color: 'pale',
              bold: true,
              align: 'center',
              width: 600,
              markup: true,
              sample: '即将返回 [color=#DFD689]雾隐外围[/color]',
            }),
          },
        ),
        { label_tips: caption('【点击空白区域继续】', { size: 24 }) },
      ),
    },
  ),
);
