/*
 * Lays out the window for first purchases from a row for a day, a tab for a tier, and a frame that
 * holds a list of each. What changes with state hangs on controllers: a piece with an "on"
 * condition belongs to one page, and the view switches pages by setting an index. The keys given
 * to pieces are the names by which LyPayFirstGift.ts reaches them, and its types are derived from
 * this layout, so a renamed key must be renamed there too. In a day row the lock text, the button
 * and the done text share one spot, each on its own page.
 */
import { equipCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  note,
  over,
  picture,
  pressable,
  ribbon,
  row,
  seal,
  text,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { buy, contents, things } from '../offers.ui';

/**
 * Wording that stays the same is set from here, while the day, level, lock and price labels get
 * their text from the view.
 */
const texts = StrVal.LYPAY_RECHARGE;

/** A day and what it brings. */
const day = layout(
  'LyPayFirstGift',
  'DayCell',
  row(
    { height: 142, back: 'row', pad: [12, 14], gap: 16 },
    { c1: controller('waiting', 'ready', 'taken') },
    frame({ width: 96, height: 96 }, picture('quality_6', { at: 'fill' }), {
      label_day: text('', { size: 28, bold: true, color: 'glow', align: 'center', at: 'center', width: 84 }),
    }),
    column(
      { grow: 1, gap: 2 },
      { list_item: contents(80, { width: 344, sample: things.slice(0, 4) }) },
      { label_level: note('', { size: 22 }) },
    ),
    frame(
      { width: 136, height: 100 },
      {
        label_lock: text('', {
          size: 28,
          bold: true,
          color: 'dim',
          align: 'center',
          at: 'center',
          width: 136,
          on: { c1: 'waiting' },
          sample: '未激活',
        }),
      },
      { btn_take: button('jade', texts.STR113, { width: 136, at: 'center', on: { c1: 'ready' } }) },
      {
        label_done: text(texts.STR114, {
          size: 28,
          bold: true,
          color: 'better',
          align: 'center',
          at: 'center',
          width: 136,
          on: { c1: 'taken' },
        }),
      },
    ),
  ),
);

/**
 * Both backgrounds fill the same frame, one on the "up" page and one on the "down" page, so a
 * selected tab changes its look without any work in the view. The title changes along with them,
 * from pale to ink. The claimed mark does not depend on the controller: it starts hidden, and the
 * tab renderer shows it for a tier that was bought.
 */
const tier = pressable(
  frame(
    { width: 150, height: 72 },
    { button: controller('up', 'down') },
    picture('button_night', { at: 'fill', on: { button: 'up' } }),
    picture('button_paper', { at: 'fill', on: { button: 'down' } }),
    {
      title: text('', {
        size: 32,
        bold: true,
        align: 'center',
        at: 'fill',
        margin: [0, 12, 7, 12],
        color: 'pale',
        change: { button: { down: { color: 'ink' } } },
      }),
    },
    { img_paydone: picture('mark_claimed', { at: 'top right', x: 2, y: -8, size: 36, hidden: true }) },
  ),
  { mode: 'radio', press: 1 },
);

/** Who presents each tier. */
const host = (who: string, page: number) => picture(`thumb_${who}`, { at: 'bottom left', x: 44, y: -34, size: 250, on: { c1: page } });

/**
 * The three pages of c1 stand for the tiers from cheapest to dearest, and each has its own host
 * picture; a fourth tier would need a page and a picture here. The day list does not scroll and is
 * sized for two rows: 142 + 12 + 142 makes its height of 296. Its width of 638 is the 690 of the
 * paper less 26 of padding on either side. The pay button with its hot mark and the bought seal
 * occupy the same frame, and the view shows either the one or the other.
 */
export default layout(
  'LyPayFirstGift',
  'LyPayFirstGift',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', y: 14, width: 714, gap: -12, align: 'center', opaque: true },
        { c1: controller('first', 'second', 'third') },
        frame(
          { width: 714, height: 462 },
          picture('gift_stage', { at: 'fill' }),
          host('ren_girl_2', 0),
          host('js_heroine_4_1', 1),
          host('js_hero_6_1', 2),
          {
            group_draw: frame(
              { at: 'bottom', y: -76, width: 320, height: 280 },
              picture('glow', { size: 300, at: 'center', y: 10 }),
              { group_equip: use(equipCell, { size: 156, at: 'bottom' }) },
              {
                label_drop: headline('', {
                  size: 54,
                  spacing: 4,
                  stroke: 4,
                  strokeColor: 'night',
                  at: 'top',
                  y: 44,
                  width: 320,
                  sample: '击晕+5%',
                }),
              },
            ),
          },
          group(
            'group_speed',
            frame(
              { at: 'bottom right', x: -36, y: -22, width: 190, height: 250 },
              picture('thumb_cw_chick_2', { size: 178, at: 'top', y: -4 }),
              { btn_play: button('night', texts.STR105, { at: 'bottom', width: 180, size: 28 }) },
            ),
          ),
        ),
        column(
          { width: 690, back: 'paper', pad: [48, 26, 30, 26], gap: 14, align: 'center' },
          {
            list_item: list(day, {
              width: 638,
              height: 296,
              gap: 12,
              scroll: false,
              sample: [{ label_day: '第1天' }, { label_day: '第2天', label_level: '等级达20可立即领取' }],
            }),
          },
          { label_desc: note(texts.STR102, { align: 'center', width: 600 }) },
          frame(
            { width: 638, height: 92 },
            { btn_pay: buy('gold', '6元', { width: 420, height: 92, at: 'center' }) },
            { img_discount: picture('mark_hot', { at: 'top left', x: 96, y: -14, size: 60, through: true }) },
            { img_paydone: seal('bought', { at: 'center', hidden: true }) },
          ),
        ),
        {
          list_group: list(tier, {
            arrange: 'row',
            align: 'center',
            at: 'top',
            y: 432,
            width: 520,
            height: 72,
            gap: 14,
            scroll: false,
            sample: [{ title: '¥6' }, { title: '¥98' }],
          }),
        },
        ribbon('首充豪礼', 'vermilion', { at: 'top', y: -64 }),
        { btn_close: close({ y: -30, x: 12 }) },
      ),
    },
  ),
);
