import { column, cover, divider, frame, layout, name, note, numbered, prose } from '../../kit/pieces';
import { tipStyle } from './tips.ui';

const line = { width: 424, margin: [0, 28] } as const;

export default layout(
  'LyGuideFullTips',
  'LyGuideFullTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        { ...tipStyle, pad: [32, 0, 36, 0] },
        { label_name: name('', { ...line, size: 32, sample: '洛青衣' }) },
        { label_note: note('满级预览', line) },
        divider(),
        { label_level: name('', { ...line, size: 26, sample: '青衣心法 10级' }) },
        { label_desc: prose('', { ...line, sample: '攻击时有几率使敌人眩晕。' }) },
        numbered('label_attr', 1, 4, () => name('', { ...line, size: 26, color: 'better', sample: '生命+120%' })),
      ),
    },
  ),
);
