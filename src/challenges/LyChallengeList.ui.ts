import { column, frame, layout, list, loader, over, picture, pressable, text, title } from '../kit/pieces';

/** A door: its picture shows the place, and who waits there. */
const door = frame(
  { width: 646, height: 152 },
  {
    btn_challenge: pressable(frame({ opaque: true }, picture('row', { at: 'fill' }), { icon: loader({ at: 'fill', align: 'right' }) }), {
      at: 'fill',
      press: 0.98,
    }),
  },
  {
    label_title: text('', { size: 46, brush: true, spacing: 4, x: 30, y: 34, width: 250 }),
    label_desc: text('', { size: 26, bold: true, color: 'better', x: 32, y: 96, width: 240 }),
  },
);
const doors = [
  ['江湖擂台', '江湖令：3', 'frame_doufa'],
  ['心魔试炼', '速战次数：5', 'frame_tiaozhanyaowang'],
  ['魔教来袭', '挑战次数：3', 'frame_yishouruqin'],
  ['激流塔', '当前:3-8层', 'frame_zhenyaota'],
  ['华山论剑', '拜剑帖：8', 'frame_qunyingbang'],
  ['神匠遗迹', '第3层2关', 'frame_shengjiangyiji'],
];

/** Six doors. A touch beside them closes the list, as does the mark below. */
export default layout(
  'LyMainPage',
  'LyChallengeList',
  over(
    {
      btn_back: pressable(frame({ opaque: true }, picture('close', { at: 'bottom', y: -112, size: 76 })), {
        at: 'fill',
        margin: [-90, 0],
        cover: true,
        press: 1,
        sound: '',
      }),
    },
    { img_back: picture('paper', { at: 'center', y: -26, width: 706, height: 1070 }) },
    column({ at: 'center', y: -26, width: 706, height: 1070, pad: [58, 30, 30, 30] }, title('挑战'), {
      list_item: list(door, {
        height: 972,
        scroll: false,
        sample: doors.map(([label_title = '', label_desc = '', icon = '']) => ({
          label_title,
          label_desc,
          btn_challenge: `ui://LyMainPage/${icon}`,
        })),
      }),
    }),
  ),
);
