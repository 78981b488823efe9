/*
 * Lays out the screen of one retainer on a sheet of 750 by 1334. The keys of the pieces are the
 * names by which LyEliteInfo reaches them through parts, so renaming one here means changing the
 * view too. Whatever comes later lies above what comes before: the closing mask is under
 * group_main, and the panel of all skills is over both. Words given in the layout are fixed labels
 * or first values, while names, levels, gains and skill texts are filled in by the view's redraw
 * and list renderers.
 */
import { personFigure } from '../../kit/common/figures.ui';
import { retainerCell } from '../../kit/common/retainers.ui';
import {
  back,
  bar,
  button,
  caption,
  close,
  column,
  cover,
  foot,
  frame,
  group,
  headline,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  picture,
  prose,
  round,
  row,
  shade,
  tab,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { ground, inner } from '../cells.ui';
import { gain } from './LyEliteMonster.ui';

const texts = StrVal.LYELITEMONSTER;

/** What can be done for a retainer. */
const act = { at: 'bottom left', y: -16, width: 214, height: 84 } as const;
/**
 * Turns a height measured from the top of the sheet into an offset from its middle, 667 being half
 * of 1334. The stage at 596 thus gets 596 - 667 = -71 and sits 71 above the centre, and the arrows
 * at 430 get -237.
 */
const inGrove = (y: number) => ({ at: 'center', y: y - 667 }) as const;

/** One level on the way to the next step of the skill. */
const level = (index: number) =>
  frame(
    { width: 60, height: 76 },
    { n61: picture('node_on', { at: 'top', size: 40 }) },
    { n62: name(`${6 + index}`, { size: 24, align: 'center', at: 'bottom', width: 60 }) },
  );

/**
 * One row of list_all, filled by the renderer in #wireSkills with the skill's name, the level that
 * unlocks it and its description. The sides take 2 * 22 of the 646, leaving 602, so the
 * description of 580 fits. Its box keeps a height of 66 whatever the text, which makes all rows
 * equally tall.
 */
const step = layout(
  'LyEliteMonster',
  'group_oneSkill',
  column(
    { width: 646, back: 'row', pad: [16, 22], gap: 8 },
    row(
      { gap: 12 },
      { label_skillName: name('', { size: 28, grow: 1, sample: '面具千张 5级' }) },
      { label_lock: note('', { size: 23, width: 220, align: 'right', sample: '门客5级解锁' }) },
    ),
    {
      label_des: prose('', {
        size: 24,
        leading: 8,
        fit: 'box',
        height: 66,
        width: 580,
        valign: 'top',
        sample: '出手时有一成半机会令对手迟缓一回合，并回复自身少许生命。',
      }),
    },
  ),
);

/**
 * The marks group_nextLevel0 to group_nextLevel3 share the 560 of the bar, 140 for each, with
 * centres at 70, 210, 350 and 490. A bar at 3 of 4 ends at 420, past the third mark and short of
 * the fourth, so the number of marks and the bar's max have to agree; the view takes max from the
 * marks. Deploy and withdraw both stand at x 396, and redraw shows the one that applies. The tip
 * group_des starts hidden and is toggled by skillBtn.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteInfo',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_bambooSea'),
    shade(640),
    { btn_closeMask: cover() },
    {
      group_main: frame(
        { at: 'fill' },
        picture('stage', { ...inGrove(596), width: 380 }),
        { loader3d_spine: personFigure(560, { ...inGrove(424), sample: 'thumb_ren_fox_1' }) },
        {
          label_name: headline('', {
            size: 60,
            fit: 'box',
            leading: 6,
            color: 'pale',
            stroke: 4,
            at: 'top left',
            x: 36,
            y: 60,
            width: 72,
            height: 330,
            valign: 'top',
            sample: '狐面',
          }),
          label_grade: caption('', { size: 28, color: 'glow', align: 'center', at: 'top left', x: 112, y: 66, width: 96, sample: '8级' }),
        },
        { btn_last: round('page_left', { ...inGrove(430), x: -326 }), btn_next: round('page_right', { ...inGrove(430), x: 326 }) },
        {
          btn_eliteM: use(retainerCell, {
            at: 'top right',
            x: -28,
            y: 48,
            sample: { laoder_icon: 'head_ren_fox_1', laoder_qua: 'quality_5', label_suip: '32/30', label_grade: '8级' },
          }),
        },
        column(
          { at: 'bottom', y: -124, width: 714, back: 'paper', pad: [28, 34, 32, 34], gap: 14 },
          row(
            { height: 84, gap: 0 },
            frame(
              { grow: 1, height: 84 },
              { pro_level: bar('gold', { at: 'top', y: 8, width: 560, height: 26, value: 3, max: 4 }) },
              row({ at: 'top', width: 560, justify: 'around', gap: 0, height: 76 }, numbered('group_nextLevel', 0, 3, level)),
            ),
          ),
          frame(
            { height: 156 },
            { Loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyEliteMonster/frame_skill5' }) },
            column(
              { at: 'fill', pad: [4, 16, 14, 24], gap: 0 },
              row(
                { height: 72, gap: 8 },
                { label_skill: name('', { size: 30, fit: 'grow', sample: '面具千张 2级' }) },
                { skillBtn: round('help', { size: 44 }) },
                frame({ grow: 1, height: 36 }),
                { btn_info: tab('全部技能', { look: 'chip', mode: 'common' }) },
              ),
              {
                label_skilDes: prose('', {
                  size: 24,
                  leading: 8,
                  fit: 'box',
                  height: 66,
                  valign: 'top',
                  sample: '出手时有一成半机会令对手迟缓一回合，并回复自身少许生命。',
                }),
              },
            ),
          ),
          row(
            { height: 34 },
            {
              label_nextGrade: note('', { size: 25, width: 170, sample: '门客9级: ' }),
              label_next: name('', { size: 26, color: 'better', grow: 1, sample: '反击+0.4%' }),
            },
          ),
          {
            list_arrts: list(gain, {
              height: 76,
              columns: 3,
              gap: [8, 14],
              sample: ['生命+3.6%', '攻击+2.4%', '反击+0.8%', '暴击+1.2%', '闪避+0.4%'].map(title => ({ title })),
            }),
          },
        ),
        group(
          'group_des',
          column(
            { at: 'bottom', y: -560, width: 420, back: 'tip', pad: [18, 24, 20, 24], gap: 8 },
            {
              n69: caption(texts.STR36, { size: 24 }),
              n70: caption(texts.STR35, { size: 24 }),
            },
          ),
          { hidden: true },
        ),
        foot({ btn_close: back() }),
        {
          btn_up: button('gold', '升级', { ...act, x: 140 }),
          btn_deploy: button('jade', texts.STR16, { ...act, x: 396 }),
          btn_down: button('paper', texts.STR17, { ...act, x: 396, over: true, hidden: true }),
        },
      ),
      group_skillInfoitem: inner(900, '全部技能', { btn_close: close() }, { list_all: list(step, { grow: 1, gap: 12, sample: 5 }) }),
    },
  ),
);
