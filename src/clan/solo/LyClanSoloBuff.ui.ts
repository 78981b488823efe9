/*
 * Lays out the choice of a draught: title and explanation, three offers side by side, and a note
 * below. One helper builds all three offers, and the number it is given decides both their look
 * and the names of their parts.
 */
import { button, column, layout, name, note, numbered, over, paper, picture, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

const draughts = [
  ['goods_tea_3', '基础属性 +20%', '免费'],
  ['goods_wine_4', '基础属性 +50%', '50/1280'],
  ['goods_ginseng_6', '基础属性 +100%', '100/1280'],
] as const;
/**
 * Offers count from 1, the array from 0: offer 3 takes draughts[2]. For 1 to 3 the fallback is
 * never reached.
 */
const draught = (index: number) => draughts[index - 1] ?? draughts[0];

/** One of three draughts before the fight; the first costs nothing. */
const offer = (index: 1 | 2 | 3) => {
  // The number becomes part of the name, which gives label_money1 to label_money3. LyClanSoloBuff
  // takes the parts by these names, as it does label_attr and btn_buy.
  const price = numbered('label_money', index, index, () =>
    text('', { size: 22, bold: true, color: 'better', fit: 'grow', sample: draught(index)[2] }),
  );
  const line = { height: 36, gap: 4, justify: 'center' } as const;
  return column(
    { width: 204, back: index === 3 ? 'row_on' : 'row', pad: [22, 12, 14, 12], gap: 12, align: 'center' },
    picture(draught(index)[0], { size: 132 }),
    numbered('label_attr', index, index, () =>
      name('', { size: 26, align: 'center', fit: 'box', leading: 4, height: 68, width: 180, sample: draught(index)[1] }),
    ),
    index > 1 ? row(line, picture('icon_jade', { height: 30 }), price) : row(line, price),
    numbered('btn_buy', index, index, () => button(index === 3 ? 'gold' : 'jade', texts.STR42, { width: 176 })),
  );
};

export default layout(
  'LyClanSolo',
  'LyClanSoloBuff',
  over({
    main: paper(
      { gap: 22 },
      { label_title: title(texts.STR38) },
      { label_dec: name(texts.STR37, { size: 28, align: 'center', width: 640 }) },
      row({ gap: 14 }, offer(1), offer(2), offer(3)),
      { label_str39: note(texts.STR39, { align: 'center', width: 640 }) },
    ),
  }),
);
