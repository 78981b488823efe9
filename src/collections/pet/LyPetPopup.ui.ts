/*
 * Draws the popup with three sheets on the same spot, of which the view class leaves one visible.
 * Each sheet sits in a named group, so that it can be shown, hidden and measured as a whole. The
 * cells of the lists are declared first and handed to the layout, where fixed sample rows fill
 * them; the view class draws its rows from the tables instead.
 */
import { petBuffCell } from '../../kit/common/cells.ui';
import { close, column, cover, frame, group, layout, list, loader, name, note, over, text, title } from '../../kit/pieces';
import { skillRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/**
 * The name runs from 110 to 270 and the percentage from 290 to 490, which leaves 20 between them.
 */
const odds = frame(
  { width: 600, height: 72 },
  { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_gailvdi3' }) },
  {
    label_tage: name('', { size: 32, at: 'left', x: 110, width: 160, sample: '稀有' }),
    label_gv: name('', { size: 32, align: 'right', at: 'right', x: -110, width: 200, sample: '28.01%' }),
  },
);
/**
 * Sample row with the same step from grade to picture as #showOdds: grade 5 takes frame_gailvdi6.
 */
const quality = (grade: number, label_tage: string, label_gv: string) => ({
  loader_bg: `ui://CCommon/frame_gailvdi${grade + 1}`,
  label_tage,
  label_gv,
});

const step = skillRow({
  name: { label_name: text('参战技能 1级') },
  level: { label_lock: text('召唤后解锁') },
  effect: { label_dec: text('端起小碗一泼，东海的浪就到了：对敌人造成100%攻击的伤害。') },
});

/**
 * The order counts, because the index picks the sample's frame: the first four get 1, the next
 * twelve 2 and the last six 3.
 */
const passives = [
  '护体',
  '利爪',
  '厚皮',
  '疾足',
  '连击',
  '反击',
  '暴击',
  '闪避',
  '吸血',
  '击晕',
  '抗连击',
  '抗反击',
  '抗暴击',
  '抗闪避',
  '抗吸血',
  '抗击晕',
  '最终增伤',
  '最终减伤',
  '强化爆伤',
  '强化侠侣',
  '强化绝学伤害',
  '强化治疗',
];

/** One stands at a time, each with the height that it needs. */
const sheet = (height: number) =>
  ({ at: 'top', width: 706, height, back: 'paper', pad: [64, 30, 36, 30], gap: 16, align: 'center' }) as const;

/**
 * The 900 of main is only a start, with room for the highest sheet at 830; onViewCreate cuts it
 * down. In the skill samples the first row keeps the texts of step, and the others begin at 2, so
 * index 0 with level 20 becomes the second step.
 */
export default layout(
  'LyPet',
  'LyPetPopup',
  over(
    { btn_back: cover() },
    {
      main: frame(
        { at: 'center', width: 706, height: 900 },
        group(
          'group_gl',
          column(sheet(640), title('结伴概率'), note('每次刷新，按品质出现', { align: 'center' }), {
            list_quality: list(odds, {
              width: 600,
              grow: 1,
              gap: 22,
              pad: [20, 0],
              scroll: false,
              sample: [
                quality(1, '常见', '49.98%'),
                quality(2, '稀有', '28.01%'),
                quality(3, '卓越', '16%'),
                quality(4, '传说', '5.81%'),
                quality(5, '神话', '0.2%'),
              ],
            }),
          }),
          { hidden: true },
        ),
        group(
          'group_skill',
          column(
            sheet(830),
            { label_title2: title(texts.STR133) },
            {
              list_skill: list(step, {
                grow: 1,
                gap: 14,
                sample: [
                  {},
                  ...[20, 40, 60, 80].map((level, index) => ({ label_name: `参战技能 ${index + 2}级`, label_lock: `侠侣${level}级解锁` })),
                ],
              }),
            },
          ),
        ),
        group(
          'group_quality',
          column(
            sheet(730),
            { label_title3: title(texts.STR132) },
            {
              list_buff: list(petBuffCell, {
                grow: 1,
                columns: 4,
                gap: [18, 14],
                sample: passives.map((words, index) => ({
                  title: words,
                  label_level: '10',
                  img_quality: `ui://CCommon/frame_fangkuaidi${index < 4 ? 1 : index < 16 ? 2 : 3}`,
                })),
              }),
            },
          ),
          { hidden: true },
        ),
        { btn_close: close() },
      ),
    },
  ),
);
