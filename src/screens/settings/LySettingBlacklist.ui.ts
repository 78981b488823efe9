/*
 * Lays out the blacklist: a title and an explanation, the list, and below it the count with the
 * button that releases everybody. The list and the picture for an empty list share one frame of
 * 660, and LySettingBlacklist shows that picture only when the count is zero. It also writes the
 * count and disables the button when nobody is left.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { button, close, cover, frame, layout, list, name, over, paper, picture, prose, row, text, title, use } from '../../kit/pieces';
import { empty, personRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYSETTING;

/**
 * The cell of the list, from which LySettingBlacklist derives the type of its rows. The slots only
 * arrange: label_name and btn_blockPlayer are direct parts of the row, while the portrait is
 * reached through group_head, as the sample key group_head.loader_icon shows.
 */
const banned = personRow({
  head: { group_head: use(playerHead) },
  name: { label_name: text('', { sample: '八方来财' }) },
  facts: { label_level: text('', { sample: '识波小成' }), label_combatPower: text('', { color: 'gold', sample: '12.8万' }) },
  action: { btn_blockPlayer: button('paper', texts.STR39) },
});

/** Whose messages nobody wants to read. */
export default layout(
  'LySetting',
  'LySettingBlacklist',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 18 },
        { label_str35: title(texts.STR35), btn_close: close() },
        {
          label_str36: prose(texts.STR36, { size: 25, color: 'note', align: 'center', width: 620 }),
        },
        frame({ height: 660 }, picture('well', { at: 'fill' }), {
          list_blacklistitem: list(banned, {
            at: 'fill',
            pad: 14,
            sample: [
              { 'group_head.loader_icon': 'round_ren_bandit_1' },
              { label_name: '倒卖鱼饵的', 'group_head.loader_icon': 'round_ren_drunkard_1' },
              { label_name: '一刀九九九', 'group_head.loader_icon': 'round_ren_pirate_1' },
            ],
          }),
          img_null: empty('谁的话都还听得进去'),
        }),
        row(
          { width: 640, justify: 'between' },
          {
            label_blockPlayerNum: name('', { size: 27, width: 320, sample: '黑名单上限：3/99' }),
            btn_blockPlayerAll: button('vermilion', texts.STR38, { width: 220 }),
          },
        ),
      ),
    },
  ),
);
