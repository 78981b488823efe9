/** The card for good, when something asks for it. */
import { cover, frame, layout, loader, over, picture, row, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { lifeCard } from '../shop/cards.ui';

/**
 * Used with an x of -250 and 250, which puts the two amounts equally far from the middle. Both use
 * the names loader_icon and label_count, which do not clash because each frame is a named group
 * with its own parts.
 */
const money = (x: number, icon: string, sample: string) =>
  frame(
    { at: 'top', x, y: 20, width: 176, height: 72 },
    picture('purse', { at: 'center', width: 160, height: 44 }),
    { loader_icon: loader({ size: 54, at: 'left', sample: icon }) },
    { label_count: text('', { size: 26, bold: true, color: 'pale', align: 'center', at: 'center', x: 18, width: 96, sample }) },
  );

/**
 * The view hands group_life to the static methods of LyPayExquisite, so it has to remain the
 * shared lifeCard.
 */
export default layout(
  'LyPayExquisite',
  'LyPayExquisiteLifeCard',
  over(
    { btn_back: cover() },
    { group_value_chance: money(-250, 'icon_voucher', '36'), group_value_stone: money(250, 'icon_jade', '1280') },
    {
      group_cards: frame(
        { at: 'center', width: 608, height: 1240 },
        row(
          { at: 'top', y: 96, width: 720, height: 56, back: 'toast', pad: [0, 40] },
          { label_desc: text(StrVal.LYPAY_RECHARGE.STR235, { size: 28, bold: true, color: 'glow', align: 'center', grow: 1 }) },
        ),
        { group_life: lifeCard },
      ),
    },
  ),
);
