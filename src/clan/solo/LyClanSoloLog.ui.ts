/*
 * Lays out the log window: a title, two tabs, and a frame in which each tab has a page of its own.
 * A page holds a list and a hidden notice for when the list is empty. Both lists build their cells
 * with report, so their parts have the same names and LyClanSoloLog can fill either with the same
 * code. The helper's colour sets the clan name and also picks the button, vermilion for 'worse'
 * and jade for 'better'.
 */
import { playerHead, titleBadge } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  name,
  note,
  over,
  paper,
  row,
  tabs,
  text,
  title,
  use,
} from '../../kit/pieces';
import { shadows } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/** A raid: who went out, against whom, and how it ended. */
const report = (color: 'better' | 'worse', said: string, deed: string) =>
  row(
    { back: 'row', pad: [14, 16], gap: 14 },
    column(
      { width: 96, gap: 6, align: 'center' },
      { group_head: use(playerHead, { size: 92 }) },
      { label_createTime: note('', { size: 22, align: 'center', sample: '21:05:09' }) },
    ),
    column(
      { grow: 1, gap: 6 },
      row(
        { height: 50, gap: 8 },
        { label_playerName: name('', { size: 28, grow: 1, sample: '铁手阿三' }) },
        { loader_phase: use(titleBadge, { size: 100 }) },
      ),
      { label_clanName: text('', { size: 26, bold: true, color, sample: '漠北商会' }) },
      row(
        {},
        {
          label_dec: text('', {
            size: 24,
            fit: 'box',
            leading: 6,
            height: 60,
            width: 240,
            grow: 1,
            valign: 'top',
            markup: true,
            sample: said,
          }),
        },
      ),
    ),
    { btn_battle: button(color === 'worse' ? 'vermilion' : 'jade', deed, { width: 130 }) },
  );

/**
 * Shared by both lists. A margin of 12 on every side of the 646 by 912 frame leaves them 622 by
 * 888.
 */
const rows = { at: 'fill', margin: 12, gap: 12 } as const;
/**
 * Each entry overrides parts of the cell by name, and what it leaves out stays as report has it.
 * The first changes the head alone, the second keeps the clan name.
 */
const names = [
  { 'group_head.loader_icon': 'round_ren_smith_1' },
  { label_playerName: '阿古拉', 'group_head.loader_icon': 'round_js_heroine_4_1' },
  { label_playerName: '飞鸿', label_clanName: '八荒盟', 'group_head.loader_icon': 'round_ren_archer_1' },
  { label_playerName: '白衣卖油郎', label_clanName: '听雨楼', 'group_head.loader_icon': 'round_ren_scholar_1' },
  { label_playerName: '一蓑烟', label_clanName: '寒山寺', 'group_head.loader_icon': 'round_ren_ferryman_1' },
];
/**
 * Generic for the sake of the key: the name of the label passed in stays part of the type of the
 * layout.
 */
const nobody = <const T extends Readonly<Record<string, ReturnType<typeof note>>>>(words: T) =>
  column({ at: 'center', width: 480, gap: 20, align: 'center' }, shadows(), words);

/**
 * A page is tied to its tab by key: the values under on.page have to be the very keys given to
 * tabs, btn_bp for list_clanLog and btn_hjb for list_playerLog. Both notices are hidden groups
 * with names of their own, since LyClanSoloLog shows or hides each by the length of its own list.
 * Renaming a key or a group here means changing the other place too.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloLog',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0 },
        { label_title: title(texts.STR3), btn_close1: close() },
        tabs('page', { btn_bp: texts.STR9, btn_hjb: texts.STR63 }, { width: 646 }),
        frame(
          { width: 646, height: 912, back: 'well' },
          frame(
            { at: 'fill', on: { page: 'btn_bp' } },
            {
              list_clanLog: list(report('worse', '击败了[color=#D82A21]6[/color]个成员,全帮派成员积分[color=#D82A21]-38[/color]', '反击'), {
                ...rows,
                sample: names,
              }),
            },
            group('group_isClanLog', nobody({ label_str111: note(texts.STR110, { align: 'center' }) }), { hidden: true }),
          ),
          frame(
            { at: 'fill', on: { page: 'btn_hjb' } },
            {
              list_playerLog: list(
                report('better', '匹配帮派【[color=#D82A21]青崖书院[/color]】,击败[color=#D82A21]9[/color]名成员', '挑战'),
                { ...rows, sample: names },
              ),
            },
            group('group_isPlayerLog', nobody({ label_str110: note(texts.STR110, { align: 'center' }) }), { hidden: true }),
          ),
        ),
      ),
    },
  ),
);
