/*
 * Draws the screen on which jade or vouchers are bought, as two layouts: a cell for one amount,
 * and the whole screen with a list of such cells below two tabs. Both carry a backdrop for either
 * money, with the voucher one hidden, so what shows at first agrees with the jade tab, which
 * starts selected. A change of money therefore has to swap banner, keeper and cells together. The
 * helpers in between build the banner and the sample rows.
 */
import {
  caption,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  picture,
  row,
  tab,
  text,
  title,
  touch,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Shared by the tip and the gift stage, so the two cover the same spot. The vault's view is set 5
 * further in: it starts at 13 instead of 8 and is 122 high instead of 132, which leaves an even
 * rim. Change one and the other has to follow.
 */
const stand = { at: 'top', y: 8, width: 194, height: 132 } as const;

/** An amount to buy: jade lies in the vault, vouchers are handed out on the stage. The more it is, the higher it is piled. */
const amount = layout(
  'LyPayRecharge',
  'RechargeCell',
  frame(
    { width: 208, height: 256, opaque: true },
    picture('row', { at: 'fill' }),
    picture('tip', stand),
    {
      back1: picture('gift_stage', { ...stand, hidden: true }),
      back2: view(
        'scene_treasureVault',
        [375, 800],
        { at: 'top', y: 13, width: 184, height: 122, zoom: 0.42 },
        picture('glow', { at: 'center', size: 190 }),
      ),
    },
    { loader_icon: loader({ size: 108, at: 'top', y: 20 }, 'ui://CCommon/icon_jade') },
    { label_count: name('', { size: 28, markup: true, align: 'center', at: 'top', y: 150, width: 190 }) },
    picture('button_jade', { at: 'bottom', y: -8, width: 192, height: 62 }),
    { label_rmb: text('', { size: 28, bold: true, color: 'cream', align: 'center', at: 'bottom', y: -22, width: 160 }) },
    { graph_back: touch() },
    group(
      'group_double',
      frame(
        { at: 'top left', x: -5, y: -5, width: 116, height: 36, back: 'tag_vermilion' },
        text('首充双倍', { size: 23, bold: true, color: 'cream', align: 'center', at: 'center', width: 104 }),
      ),
    ),
    group(
      'group_give',
      frame(
        { at: 'top right', x: 5, y: -5, width: 116, height: 36, back: 'tag_gold' },
        {
          img_first: picture('mark_new', { at: 'left', x: 6, size: 28, hidden: true }),
          img_nofirst: picture('up', { at: 'left', x: 8, size: 22, hidden: true }),
        },
        { label_give: text('', { size: 23, bold: true, color: 'bronze', align: 'center', at: 'right', x: -8, width: 72, sample: '+60' }) },
      ),
      { hidden: true },
    ),
  ),
);

/** The place for each money, and who keeps it there. */
const ground = (scene: string, y: number, hidden = false) =>
  frame(
    { at: 'fill', clip: true, hidden },
    picture(scene, { at: 'top', y, width: 750 }),
    picture('glow', { at: 'right', x: 40, size: 520 }),
  );
/**
 * The figure is 236 wide and the pile 150, in a frame of 380, so they overlap by 6 in the middle.
 * The pile comes second and thus lies in front.
 */
const keeper = (who: string, pile: string, hidden = false) =>
  frame(
    { at: 'bottom', x: 150, width: 380, height: 230, through: true, hidden },
    picture(who, { size: 236, at: 'bottom left', y: -4 }),
    loader({ size: 150, at: 'bottom right', y: -12, through: true }, pile),
  );

/**
 * Makes one sample row from an amount and its place. 60 at place 0 gives the first jade picture
 * and 6元; 1280 at place 4 gives the fifth picture, 128元 and a bonus of +128. The first four keep
 * what the cell shows by itself, the sign for double; from the fifth on that gives way to the
 * bonus sign.
 */
const pack = (value: number, index: number) => ({
  loader_icon: `ui://LyPayExquisite/pisces jade${index + 1}`,
  label_count: `[img=24]ui://CCommon/icon_jade[/img]${value}`,
  label_rmb: `${value / 10}元`,
  ...(index < 4 ? {} : { group_double: 'hidden', group_give: 'shown', img_nofirst: 'shown', label_give: `+${value / 10}` }),
});

/**
 * The widths fit exactly: three cells of 208, two gaps of 10 and a margin of 7 on both sides make
 * the 658 of the column. A wider cell or gap needs a wider column, which has 682 to grow into.
 */
export default layout(
  'LyPayRecharge',
  'LyPayRecharge',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 28, 12], gap: 14, align: 'center', opaque: true },
        frame(
          { width: 682, height: 270 },
          { back1: ground('scene_shopStreet', -480, true), back2: ground('scene_treasureVault', -610) },
          {
            paster1: keeper('thumb_ren_boy_1', 'ui://LyPayExquisite/coupon6', true),
            paster2: keeper('thumb_ren_girl_1', 'ui://LyPayExquisite/pisces jade7'),
          },
          row(
            { at: 'left', x: 26, y: 6, width: 230, height: 64, back: 'purse', pad: [0, 22, 0, 12], gap: 10 },
            { loader_icon: loader({ size: 60 }, 'ui://CCommon/icon_jade') },
            { label_stone: text('', { size: 32, bold: true, color: 'glow', align: 'center', grow: 1, sample: '3,260' }) },
          ),
          { label_tips: caption(StrVal.LYPAY_RECHARGE.STR1, { size: 22, at: 'left', x: 26, y: 66, width: 230, align: 'center' }) },
        ),
        column(
          { width: 658, gap: 0 },
          row(
            { gap: 0, pad: [0, 8] },
            { btn_stone: tab('玉璧', { selected: true }), btn_chance: tab('代金券') },
            { label_warn: note('', { size: 23, align: 'right', grow: 1 }) },
          ),
          {
            list_item: list(amount, {
              back: 'well',
              columns: 3,
              pad: [16, 7],
              gap: [14, 10],
              height: 826,
              sample: [60, 180, 300, 680, 1280, 1980, 3280, 6480].map(pack),
            }),
          },
        ),
        title('充值'),
        { btn_close: close() },
      ),
    },
  ),
);
