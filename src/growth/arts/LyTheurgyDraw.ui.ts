/*
 * Holds two layouts: the library in which arts are drawn, and the pop-up that lists how likely
 * each quality is. `cost` builds the price strip over either draw button, and `daily` the cell
 * below either card entry, so the two of a pair look alike and differ in their arguments.
 * `LyTheurgyDraw.ts` reaches the parts of the library by the names given here, and the price
 * strips by `loader_icon`, `label_number` and `btn_add` within them.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { chestFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  caption,
  column,
  cover,
  entry,
  foot,
  frame,
  layout,
  list,
  loader,
  message,
  name,
  over,
  picture,
  pressable,
  rich,
  row,
  scene,
  shape,
  skeleton,
  subject,
  text,
  use,
} from '../../kit/pieces';
import { banner, hall, inside } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { stock } from './cells.ui';

/**
 * The headings and draw buttons take their words from this table as they are. The counters
 * `label_baodi` and `label_hxDesc` start empty, and the view fills them from STR27 and STR55 with
 * the numbers put in; the title of `btn_adRefresh` comes from STR53 in the same way.
 */
const texts = StrVal.LYTHEURGY;

/** What a draw costs: the whole strip leads to where more can be had. */
const cost = (sample: string) =>
  frame(
    { width: 240, height: 56 },
    picture('purse', { at: 'fill' }),
    {
      loader_icon: loader({ size: 48, at: 'left', x: 14, sample: 'scrolls_wind_2' }),
      label_number: name('', { size: 28, color: 'pale', align: 'center', at: 'left', x: 64, width: 124, sample }),
    },
    {
      btn_add: pressable(frame({ width: 240, height: 72, opaque: true }, picture('plus', { at: 'right', size: 40, x: -10 })), {
        at: 'center',
        press: 1,
      }),
    },
  );

/** Something that waits to be taken today. */
const daily = (icon: string) =>
  frame({ width: 104, height: 104 }, picture('glow', { size: 150 }), {
    GroupItem: use(itemCell, { size: 88, sample: { loader_back: 'quality_5', loader_icon: icon, label_count: '20' } }),
  });

/**
 * The order of the parts matters. `loader_bx3` comes after the chest and fills its frame, so it
 * takes the tap for the whole area, and the label above it lets taps through. Near the end comes
 * the cover `btn_back`, above every button, and after it `lorderd_effect`, so the turning pages
 * are seen over the cover. Both start hidden, as does `btn_adRefresh`, which the view shows while
 * adverts are left. This cover shares its name with the outer `btn_back` that closes the view, and
 * the two are told apart by going through `main`.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyDraw',
  hall(scene('scene_egretAcademy', { margin: [-150, 0, -90, 0] }), {
    main: inside(
      { gap: 14 },
      banner({
        title: { label_title: text(texts.STR33) },
        purses: row({ gap: 14 }, { btn_add1: stock('scrolls_wind_2', '236') }, { btn_add2: stock('icon_jade', '1280') }),
      }),
      // The book that opens before the library, and two who wait for what it says.
      frame(
        { at: 'center', y: -118, width: 750, height: 620 },
        shape({ color: 'black', opacity: 0.14, radius: 16, at: 'bottom', y: -8, width: 420, height: 30 }),
        picture('rays', { size: 640, at: 'top', y: -60, alpha: 0.75, through: true }),
        picture('glow', { size: 520, at: 'top', y: 0, through: true }),
        picture('thumb_ren_master_1', { size: 250, at: 'bottom', x: -232, y: -2 }),
        picture('thumb_js_heroine_3_1', { size: 250, at: 'bottom', x: 232, y: -2 }),
        picture('stage', { at: 'bottom', y: 26, width: 330 }),
        { lorderd_effectJon: skeleton({ at: 'bottom', y: -60, width: 330, height: 380, through: true, sample: 'scrolls_taiji_5' }) },
      ),
      column(
        { at: 'top left', x: 16, y: 186, gap: 4, align: 'center' },
        { btn_unite: entry('system_privilege_card', '周卡') },
        { group_itemUnite: daily('scrolls_wind_2') },
        { btn_zs: entry('icon_card', '终身卡') },
        { group_itemleft: daily('scrolls_wind_2') },
      ),
      { btn_gl: entry('icon_fortune', '概率', { at: 'top right', x: -16, y: 196 }) },
      // Every draw brings the chest nearer.
      frame(
        { at: 'top right', x: -4, y: 330, width: 164, height: 190 },
        { loader_bx: chestFigure(170, { at: 'top', y: 128 - 320, sample: 'sample_case' }) },
        { loader_bx3: loader({ at: 'fill' }) },
        {
          label_hxDesc: caption('', {
            size: 22,
            fit: 'box',
            align: 'center',
            at: 'bottom',
            width: 152,
            height: 62,
            leading: 4,
            through: true,
            sample: '距离下次奖励还需参悟150次',
          }),
        },
      ),
      row(
        { back: 'toast', width: 640, height: 52, pad: [0, 50], justify: 'center' },
        {
          label_baodi: rich('', {
            size: 26,
            bold: true,
            color: 'pale',
            align: 'center',
            grow: 1,
            sample: '再抽[color=#04A100]46[/color]次, 必定出现[color=#FBEB95]化境[/color]秘籍',
          }),
        },
      ),
      row(
        { gap: 26, justify: 'center' },
        column(
          { width: 322, gap: 12, align: 'center' },
          { btn_addone: cost('236/20') },
          { btn_one: button('paper', texts.STR31, { width: 322, height: 84 }) },
        ),
        column(
          { width: 322, gap: 12, align: 'center' },
          { btn_addten: cost('236/200') },
          { btn_ten: button('gold', texts.STR32, { width: 322, height: 84 }) },
        ),
      ),
      foot({ btn_close: back() }, { btn_adRefresh: button('azure', '免费参悟:2/2', { width: 300, height: 84, size: 30, hidden: true }) }),
      // Over everything while the pages turn.
      { btn_back: cover({ hidden: true, over: true }) },
      // It opens where it floats.
      { lorderd_effect: skeleton({ at: 'center', y: -58, width: 2, height: 2, through: true, hidden: true }) },
    ),
  }),
);

/** How likely each quality is. */
export const odds = layout(
  'LyTheurgy',
  'group_mainGL',
  over(
    { btn_back: cover() },
    {
      main: message(
        { label_title: subject(texts.STR36) },
        {
          list_gl: list(
            frame(
              { width: 552, height: 60 },
              { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_gailvdi2' }) },
              { label_tage: name('', { size: 30, at: 'left', x: 70, width: 160, sample: '观形' }) },
              { label_gv: name('', { size: 30, align: 'right', at: 'right', x: -70, width: 180, sample: '64.08%' }) },
            ),
            {
              width: 552,
              gap: 10,
              scroll: false,
              sample: [
                {},
                { loader_bg: 'ui://CCommon/frame_gailvdi3', label_tage: '悟意', label_gv: '32.06%' },
                { loader_bg: 'ui://CCommon/frame_gailvdi4', label_tage: '融神', label_gv: '3.21%' },
                { loader_bg: 'ui://CCommon/frame_gailvdi5', label_tage: '化境', label_gv: '0.65%' },
              ],
            },
          ),
        },
      ),
    },
  ),
);
