/*
 * Describes the window of gifts to the city: a small scene with three living figures on top, and
 * below it two columns, city levels on the left and members with their gifts on the right.
 * LyGrabCityStats reaches both lists through group_main and writes the labels of their rows by
 * name. The whole lies over a dusk and a cover, and a click on that cover closes it.
 */
import { living } from '../../kit/common/figures.ui';
import { column, cover, layout, list, name, note, over, paper, picture, row, section, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { dusk } from './cells.ui';

/** What the city gains with each level. */
const level = row(
  { back: 'row', height: 98, pad: [0, 8, 0, 12], gap: 12 },
  picture('city_3', { width: 78, height: 65 }),
  column(
    { grow: 1, gap: 8 },
    { label_level: name('', { size: 26, sample: '城池等级：8' }) },
    { label_buff: name('', { size: 24, color: 'better', sample: '城池生命+35%' }) },
  ),
);
/**
 * The number has a fixed width and the name takes what is left: 316 less 36 of padding, 10 of gap
 * and 90 for the number gives 180. A longer number needs room taken from the name.
 */
const member = row(
  { back: 'table_row', height: 64, pad: [0, 18], gap: 10 },
  { label_name: name('', { size: 26, grow: 1, sample: '沈听澜' }) },
  { label_number: name('', { size: 28, color: 'gold', align: 'right', width: 90, sample: '28' }) },
);

/**
 * Two columns of 316 and the gap of 14 between them make 646, the width of the row that holds them
 * and of the scene above. Change one and the others must follow.
 */
const half = { width: 316, gap: 12 } as const;
/**
 * Both lists share this height so that the columns end level. It fits whole rows: six levels take
 * 6 × 98 + 5 × 10 = 638, and ten members take 10 × 64 = 640.
 */
const high = 640;

/** What all have built together, and who gave how much. */
export default layout(
  'LyGrabCity',
  'LyGrabCityStats',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 16, pad: [46, 30, 30, 30] },
        title('贡献统计'),
        {
          group_view: view(
            'scene_siegeWall',
            [375, 740],
            { width: 646, height: 330, zoom: 0.87, through: true },
            living('ren_smith', 0.62, { at: 'bottom', x: -190, y: -18 }),
            living('ren_general', 0.72, { at: 'bottom', x: 0, y: -12 }),
            living('ren_girl', 0.62, { at: 'bottom', x: 170, y: -20 }, 'left'),
          ),
        },
        row(
          { width: 646, gap: 14, align: 'top' },
          column(half, section('城池等级'), {
            list_all: list(level, {
              gap: 10,
              height: high,
              sample: [
                { label_level: '城池等级：1', label_buff: '城池生命+0%' },
                { label_level: '城池等级：2', label_buff: '城池生命+5%' },
                { label_level: '城池等级：3', label_buff: '城池生命+10%' },
                { label_level: '城池等级：4', label_buff: '城池生命+15%' },
                { label_level: '城池等级：5', label_buff: '城池生命+20%' },
                { label_level: '城池等级：6', label_buff: '城池生命+25%' },
              ],
            }),
          }),
          column(half, section('帮众贡献'), {
            list_all2: list(member, {
              gap: 0,
              height: high,
              sample: [
                {},
                { label_name: '燕北归', label_number: '21' },
                { label_name: '云中君', label_number: '18' },
                { label_name: '江南钓客', label_number: '12' },
                { label_name: '苏小满', label_number: '9' },
                { label_name: '白鹿先生', label_number: '6' },
                { label_name: '阿古拉', label_number: '3' },
                { label_name: '了尘', label_number: '2' },
                { label_name: '温酒酒', label_number: '1' },
                { label_name: '唐不语', label_number: '1' },
              ],
            }),
          }),
        ),
        note('点击空白处关闭', { align: 'center' }),
      ),
    },
  ),
);
