import { caption, cover, frame, layout, list, loader, picture, pressable } from '../../kit/pieces';

/** A place to go to: a window on it, its name, and what waits there. */
const place = frame(
  { width: 640, height: 156 },
  {
    btn_challenge: pressable(frame({ width: 640, height: 156 }, { icon: loader({ at: 'fill', sample: 'home_haven' }) }), {
      at: 'fill',
      press: 0.98,
    }),
  },
  {
    label_title: caption('', {
      size: 50,
      bold: false,
      brush: true,
      color: 'glow',
      stroke: 3,
      x: 34,
      y: 32,
      width: 270,
      through: true,
      sample: '龙门镖局',
    }),
    label_desc: caption('', { size: 26, x: 36, y: 98, width: 270, through: true, sample: '闲置镖师：2' }),
  },
);

const sample = (btn_challenge: string, label_title: string, label_desc = '') => ({ btn_challenge, label_title, label_desc });

export default layout(
  'LyMainPage',
  'LyHomeList',
  frame(
    { width: 750, height: 1334, opaque: true },
    picture('veil', { at: 'fill', margin: [-90, 0] }),
    { btn_back: cover() },
    {
      img_back: picture('paper', { at: 'center', width: 700, height: 1058 }),
      list_item: list(place, {
        at: 'center',
        width: 640,
        height: 996,
        gap: 12,
        scroll: false,
        sample: [
          sample('home_haven', '龙门镖局', '闲置镖师：2'),
          sample('home_forge', '装备精炼', '锤炼阶级 12段'),
          sample('home_companions', '兽友', '剩余体力：6'),
          sample('home_palace', '翠微榜'),
          sample('home_looks', '百相阁'),
          sample('home_bag', '行囊'),
        ],
      }),
    },
  ),
);
