/*
 * Lays out the window of catalogs and the row it repeats. A row has the name, level and gain on
 * top, the member arts in the middle and the condition at the bottom. The two buttons share one
 * 150 by 72 box, so the window must show one and hide the other. The member list is scaled by 0.9,
 * which brings its 690 by 204 down to about 621 by 184, inside the 630 by 188 frame.
 */
import { artCell } from '../../kit/common/arts.ui';
import { button, close, column, cover, frame, layout, list, name, over, paper, rich, round, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The button captions come from this table, while the title below takes its text from LYTHEURGY,
 * so the same STR number means another text there.
 */
const texts = StrVal.LYELITEMONSTER;

/**
 * Builds one sample member, with the quality repeated in its four pictures: wave with quality 4
 * gives scrolls_wave_4, frame_name4, frame_kuang4 and frame_dj4.
 */
const art = (label_name: string, icon: string, quality: number, level: string) => ({
  label_name,
  loader_icon: `scrolls_${icon}_${quality}`,
  loader_dikuang: `ui://LyTheurgy/frame_name${quality}`,
  loader_qua: `ui://LyTheurgy/frame_kuang${quality}`,
  loader_grade: `ui://LyTheurgy/frame_dj${quality}`,
  label_grade: level,
});

/** Arts that belong together, and what they give when all are owned. */
export const bond = layout(
  'LyTheurgy',
  'group_jiban',
  column(
    { width: 646, back: 'row', pad: [16, 8, 16, 8], gap: 12 },
    row(
      { height: 72, pad: [0, 12], gap: 12 },
      column(
        { grow: 1, gap: 6 },
        row(
          { height: 36, gap: 14 },
          { label_name: name('', { size: 32, fit: 'grow', sample: '江湖夜雨' }) },
          { label_grade: name('', { size: 26, width: 90, sample: '3级' }) },
        ),
        { label_arrt: text('', { size: 26, color: 'better', sample: '攻击百分比:6%' }) },
      ),
      { btn_info: round('help', { size: 48 }) },
      frame(
        { width: 150, height: 72 },
        { btn_active: button('jade', texts.STR26, { width: 150, at: 'center', hidden: true }) },
        { btn_up: button('jade', texts.STR25, { width: 150, at: 'center', over: true }) },
      ),
    ),
    frame(
      { width: 630, height: 188 },
      {
        list_thes: list(artCell, {
          arrange: 'row',
          at: 'center',
          width: 690,
          height: 204,
          scale: 0.9,
          gap: 16,
          align: 'center',
          scroll: false,
          sample: [art('千帆过尽', 'wave', 4, '4阶'), art('赤焰刀', 'flame', 3, '6阶'), art('步步莲', 'lotus', 2, '5阶')],
        }),
      },
    ),
    { label_des: rich('', { size: 24, align: 'center', sample: '组合内秘籍均达到4阶 [color=#2b841c](3/3)[/color]' }) },
  ),
);

/**
 * The sizes nest: 706 less 20 on both sides gives the 666 of the list, and 10 more on both sides
 * gives the 646 of a row. In height, 1096 less 56 and 30 leaves 1010.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyGroup',
  over(
    { btn_closeMask: cover(), sheet: frame({ at: 'center', width: 706, height: 1096, opaque: true }) },
    paper(
      { pad: [56, 20, 30, 20], opaque: false },
      { label_title: title(StrVal.LYTHEURGY.STR35), btn_close: close() },
      {
        list_jiban: list(bond, {
          width: 666,
          height: 1010,
          back: 'well',
          pad: [12, 10],
          gap: 14,
          sample: [
            {},
            { label_name: '风起青萍', label_grade: '2级', label_arrt: '生命百分比:4%' },
            { label_name: '渔火三更', label_grade: '1级' },
          ],
        }),
      },
    ),
  ),
);
