import { column, cover, divider, frame, layout, name, note, numbered, prose } from '../../kit/pieces';

const attrs = (last: 3 | 4) =>
  numbered('label_attr', 1, last, () => name('', { size: 26, color: 'better', width: 424, margin: [0, 28], sample: '生命+120%' }));
const desc = (sample: string) => prose('', { width: 424, margin: [0, 28], sample });
const level = (sample: string) => name('', { size: 26, width: 424, margin: [0, 28], sample });

/** A retainer with its skill and what it adds. */
const retainer = () =>
  column({ width: 480, gap: 10 }, { label_level: level('青衣心法 10级'), label_desc: desc('攻击时有几率使敌人眩晕。') }, attrs(4));

export default layout(
  'LyGuideFullTips',
  'LyGuideFullTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        { x: 135, y: 300, width: 480, back: 'paper', pad: [24, 0, 30, 0], gap: 12, opaque: true },
        { label_name: name('', { size: 32, width: 424, margin: [0, 28], sample: '洛青衣' }) },
        { label_note: note('满级预览', { width: 424, margin: [0, 28] }) },
        divider(),
        frame(
          { height: 300 },
          {
            group_pet: column({ at: 'top', width: 480, gap: 10, hidden: true }, { label_desc: desc('唤来群狐助战。') }, attrs(4)),
            group_theurgy: column(
              { at: 'top', width: 480, gap: 10, hidden: true },
              { label_level: level('七阶'), label_desc: desc('剑气纵横三千里。') },
            ),
            group_elite1: frame({ at: 'top', width: 480, height: 300 }, retainer()),
            group_elite2: frame({ at: 'top', width: 480, height: 300, hidden: true }, retainer()),
          },
        ),
      ),
    },
  ),
);
