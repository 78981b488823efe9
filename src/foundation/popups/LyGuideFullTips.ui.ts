/*
 * Lays out the preview sheet; its four numbered `label_attr` texts are the series that
 * LyGuideFullTips fills, and so limit the attributes shown.
 */
import { divider, layout, name, note, numbered, prose, tip } from '../../kit/pieces';

export default layout(
  'LyGuideFullTips',
  'LyGuideFullTips',
  tip(
    { label_name: name('', { size: 32, sample: '洛青衣' }) },
    { label_note: note('满级预览') },
    divider(),
    { label_level: name('', { size: 26, sample: '青衣心法 10级' }) },
    { label_desc: prose('', { sample: '攻击时有几率使敌人眩晕。' }) },
    numbered('label_attr', 1, 4, () => name('', { size: 26, color: 'better', sample: '生命+120%' })),
  ),
);
