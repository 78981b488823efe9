/*
 * Lays out one sheet for each kind over a full-screen back button. They share the head, the
 * description and the attribute lines, and differ in whether they have a level and attributes.
 */
import { cover, divider, frame, layout, name, note, numbered, prose, slip } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const head = (sample: string) =>
  [{ label_name: name('', { size: 32, sample }) }, { label_note: note(StrVal.LYPAY_SEVEBGIFTGROUP.STR101) }, divider()] as const;
const level = (sample: string) => ({ label_level: name('', { size: 26, sample }) });
const desc = { label_desc: prose('', { sample: '攻击时有几率使敌人眩晕。' }) };
/**
 * The view collects these by their prefix, label_attr, so the names must stay numbered from 1 to
 * 4.
 */
const attrs = numbered('label_attr', 1, 4, () => name('', { size: 26, color: 'better', sample: '生命+120%' }));

const retainer = slip(...head('洛青衣'), level('青衣心法 10级'), desc, attrs);

/** A sheet for each kind: the code shows one of them. */
export default layout(
  'LyGuideFullTips',
  'LyGuideFullTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_pet: slip(...head('小青龙'), desc, attrs),
      group_theurgy: slip(...head('太极拳经'), level('5阶 (攻击时触发)'), desc),
      group_elite1: retainer,
      group_elite2: retainer,
    },
  ),
);
