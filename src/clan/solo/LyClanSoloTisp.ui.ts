/*
 * Draws one sheet with two groups lying over each other, `group_1` with the rules and a button,
 * `group_2` with the time and the servers. `group_2` starts hidden and `group_1` does not, so the
 * view's code has to set both when it wants the second.
 */
import { button, close, column, cover, frame, group, layout, name, note, over, prose, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/**
 * The width follows from the well around it: 580 less 20 of padding on either side leaves 540.
 */
const rule = (words: string) => text(words, { size: 24, width: 540 });

/** What happens when one fights through to the end. */
const through = group(
  'group_1',
  column(
    { at: 'fill', pad: [60, 44, 40, 44], gap: 16, align: 'center' },
    { label_str83: name(texts.STR83, { size: 28, align: 'center' }) },
    column(
      { width: 580, back: 'well', pad: [26, 20], gap: 22 },
      { label_str84: rule(texts.STR84) },
      { label_str85: rule(texts.STR85) },
      { label_str86: rule(texts.STR86) },
    ),
    { btn_battle: button('gold', texts.STR87, { width: 340, height: 84 }) },
  ),
);

/** Whose clans meet. */
const servers = group(
  'group_2',
  column(
    { at: 'fill', pad: [60, 44, 36, 44], gap: 16, align: 'center' },
    {
      label_clanSoloTime: text('', {
        size: 26,
        align: 'center',
        fit: 'box',
        leading: 6,
        height: 68,
        width: 560,
        sample: '活动时间：12-23 10:00:00~12-24 21:00:00',
      }),
    },
    { label_servers: name(texts.STR31, { size: 28, width: 560 }) },
    {
      group_servers: frame(
        { width: 580, height: 210, back: 'well', scroll: 'vertical' },
        { label_dec: prose('', { x: 24, y: 18, width: 530, size: 28, sample: '江南烟雨\n大漠孤烟\n烟雨楼台\n青衫故人' }) },
      ),
    },
    { label_str30: note(texts.STR30, { align: 'center' }) },
  ),
  { hidden: true },
);

/**
 * The sheet's width carries the widths inside both groups: 668 less 44 of padding left and right
 * gives the 580 of their wells. Change one and the others have to follow.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloTisp',
  over(
    { btn_close: cover() },
    {
      main: frame({ at: 'center', width: 668, height: 500, back: 'paper', opaque: true }, through, servers, title('单刀赴会'), {
        btn_close1: close(),
      }),
    },
  ),
);
