/*
 * Lays out the academy screen and its two inner panels, one for choosing which team fights and one
 * for choosing its members. The numbered pieces loader_img, loader_on, loader_spine and btn_stand
 * all run from 0 to 2, and LyEliteMonster gathers them by name and joins them by index, so their
 * numbering has to stay in step. The list row named gain is exported and serves the screen of a
 * single retainer too. People and bonuses written here are samples; the view fills the real ones.
 */
import { air } from '../../kit/common/air.ui';
import { personFigure } from '../../kit/common/figures.ui';
import { retainerCell } from '../../kit/common/retainers.ui';
import {
  back,
  button,
  column,
  cover,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  picture,
  row,
  shade,
  skeleton,
  text,
  touch,
} from '../../kit/pieces';
import { banner, empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground, inner } from '../cells.ui';

const texts = StrVal.LYELITEMONSTER;

/** Where the three of the team stand; the first in the middle, a step before the others. */
const stands = [
  { x: 0, y: 566, size: 356 },
  { x: -232, y: 528, size: 312 },
  { x: 232, y: 528, size: 312 },
] as const;
/**
 * Gives the spot of a stand as an offset from the middle of the 1334 high sheet, raised by lift.
 * Stand 1 with a lift of 167 lands at x -232 and y 528 - 167 - 667 = -306; a lift of -6 puts the
 * stage slightly below the feet instead. An unknown index falls back to the middle stand.
 */
const inHall = (index: number, lift = 0) => {
  const { x, y } = stands[index] ?? stands[0];
  return { at: 'center', x, y: y - lift - 667 } as const;
};
/**
 * Sample figures in the order of the stands, so the first belongs to the middle.
 */
const looks = ['thumb_ren_general_1', 'thumb_ren_fox_1', 'thumb_ren_scholar_3'] as const;
const sizeOf = (index: number): number => stands[index]?.size ?? 0;

/** Behind the figures, so that an empty place can be seen and touched. */
const team = frame(
  { at: 'fill' },
  frame(
    { at: 'fill' },
    ...[1, 2, 0].map(index => picture('stage', { ...inHall(index, -6), width: index ? 236 : 270, height: index ? 68 : 78 })),
  ),
  numbered('loader_img', 0, 2, index => loader({ ...inHall(index, 84), size: 84 }, index ? '' : 'cell_add')),
  { loader_on1: personFigure(sizeOf(1), { ...inHall(1, 167), sample: looks[1] }) },
  { loader_on2: personFigure(sizeOf(2), { ...inHall(2, 167), sample: looks[2] }, 'left') },
  { loader_on0: personFigure(sizeOf(0), { ...inHall(0, 167), sample: looks[0] }) },
  numbered('loader_spine', 0, 2, index => skeleton({ ...inHall(index, 120), width: 2, height: 2, through: true })),
  numbered('btn_stand', 0, 2, index => touch({ ...inHall(index, 130), width: 210, height: 290 })),
);

/**
 * One of the four main sums. Four cells of 154 with three gaps of 12 take 652, and the paper
 * leaves 750 - 36 - 60 = 654, so a wider cell would no longer fit in the row. No colour is set
 * because the renderer gives each title its own.
 */
const bonus = layout(
  'LyEliteMonster',
  'group_infoArr',
  frame({ width: 154, height: 34 }, { title: text('', { size: 26, bold: true, align: 'center', at: 'fill', sample: '生命+12%' }) }),
);
/** Another attribute, and by how much it is raised. */
export const gain = layout(
  'LyEliteMonster',
  'group_infoArr2',
  frame({ width: 206, height: 34 }, { title: text('', { size: 24, color: 'note', at: 'fill', sample: '击晕 +3.6%' }) }),
);

/**
 * The keys are the part names of retainerCell, so a sample fills the same pieces that the views
 * fill later.
 */
const person = (look: string, grade: number, level: string, parts: string) => ({
  laoder_icon: `head_ren_${look}`,
  laoder_qua: `quality_${grade}`,
  label_grade: level,
  label_suip: parts,
});
/**
 * Shared by the long list and by the choice of members; the fragments are written as owned over
 * needed.
 */
const people = [
  person('general_1', 6, '12级', '46/40'),
  person('fox_1', 5, '8级', '32/30'),
  person('scholar_3', 4, '21级', '18/60'),
  person('dragon_1', 6, '1级', '4/20'),
  person('witch_1', 6, '3级', '6/20'),
  person('iron_1', 5, '5级', '11/30'),
  person('archer_3', 4, '15级', '22/50'),
  person('girl_1', 2, '30级', '64/80'),
  person('monk_1', 4, '10级', '9/40'),
  person('opera_1', 3, '11级', '3/40'),
];

// ---- which team fights, and who is in it

const portrait = frame(
  { width: 100, height: 100 },
  { laoder_qua: loader({ at: 'fill', sample: 'quality_5' }), laoder_icon: loader({ size: 88, at: 'center', sample: 'head_ren_fox_1' }) },
);
/**
 * One row for each of the three teams, labelled from 1 while the index starts at 0. The tag for
 * the current team and the button to switch share the centre of one frame, and the button starts
 * hidden in the first row.
 */
const preset = (index: number) =>
  row(
    { back: 'row', height: 132, pad: [0, 20], gap: 16 },
    { label_xuhao: name(`${index + 1}`, { size: 44, brush: true, color: 'gold', width: 40, align: 'center' }) },
    numbered('loader_icon', 0, 2, () => portrait),
    frame(
      { grow: 1, height: 76 },
      {
        group_now: row(
          { at: 'center', back: 'tag_gold', height: 44, width: 96, pad: [0, 8] },
          { n14: text(texts.STR39, { size: 26, bold: true, color: 'bronze', align: 'center', grow: 1 }) },
        ),
      },
      { btn_up: button('jade', texts.STR16, { width: 150, at: 'center', over: true, hidden: index === 0 }) },
    ),
  );

/**
 * Of the 1334, the margins of 146 and 124 leave 1064, which the empty frame and the paper share
 * equally. The paper therefore begins at 146 + 532 = 678, just under the middle at 667, and leaves
 * the stands free to be seen and touched. The mask btn_back comes before group_main and so lies
 * beneath it, while both inner panels come after and cover it.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteMonster',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_egretAcademy'),
    air('clouds'),
    shade(620),
    { btn_back: cover() },
    {
      group_main: frame(
        { at: 'fill' },
        team,
        banner({ title: { label_title: text(texts.STR1, { markup: true }) }, rules: { btn_what: help() } }),
        row(
          { at: 'center', y: -38, gap: 20 },
          { btn_changeTeam: button('night', texts.STR4, { width: 190 }), btn_editTeam: button('night', texts.STR5, { width: 190 }) },
        ),
        // Below the middle, where the three stand.
        column(
          { at: 'fill', pad: [146, 18, 124, 18], gap: 0 },
          frame({ grow: 1 }),
          column(
            { grow: 1, back: 'paper', pad: [20, 30, 26, 30], gap: 8 },
            row(
              { height: 34 },
              { label_number: name('', { size: 28, grow: 1, sample: '门客 (12/45)' }) },
              { label_de2: note(texts.STR32, { size: 24, align: 'right', width: 200 }) },
            ),
            {
              list_mainArr: list(bonus, {
                height: 34,
                arrange: 'row',
                gap: 12,
                scroll: false,
                sample: [{}, { title: '攻击+9%' }, { title: '防御+8%' }, { title: '敏捷+3%' }],
              }),
            },
            {
              list_errArr: list(gain, {
                height: 82,
                columns: 3,
                gap: [0, 10],
                sample: ['击晕 +3.6%', '暴击 +2.4%', '连击 +1.8%', '闪避 +1.2%', '反击 +0.4%', '吸血 +0.8%'].map(title => ({ title })),
              }),
            },
            { list_allEditMo: list(retainerCell, { grow: 1, columns: 5, gap: [14, 18], pad: [8, 0], sample: people }) },
          ),
        ),
        foot(
          { btn_close: back() },
          row(
            { gap: 16 },
            {
              btn_resonance: button('paper', texts.STR3, { height: 84, width: 170 }),
              btn_darwCard: button('gold', texts.STR2, { width: 290, height: 84 }),
            },
          ),
        ),
      ),
      group_mainTeam: inner(560, '切换队伍', numbered('label_xuhao', 0, 2, preset)),
      group_editTeam: inner(
        820,
        '编辑阵容',
        frame(
          { grow: 1 },
          { img_well: picture('well', { at: 'fill' }) },
          { img_no: empty('门下还没有人，先去结交几位') },
          {
            list_choose: list(retainerCell, { at: 'fill', margin: [4, 0], columns: 4, gap: [16, 36], pad: [16, 22], sample: people }),
          },
        ),
        { btn_sure: button('gold', '确定', { width: 320, height: 84 }) },
      ),
    },
  ),
);
