/*
 * Lays out the window of offers and payment rewards that LyPayAllEntry fills. One controller named
 * page switches between a list of offers and two tracks, and the tabs and contents refer to its
 * pages by name. Both tracks come from the same builder with the same tier cell, so a change to
 * either shows on both pages. The names in braces are the parts that the view reads, and renaming
 * one means changing the view as well.
 */
import { itemCell } from '../../kit/common/cells.ui';
import type { Named } from '../../kit/draft';
import {
  bar,
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  loader,
  over,
  picture,
  row,
  seal,
  skeleton,
  tab,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { things } from '../offers.ui';

/** The way to one offer: a window into its place. */
const entry = layout(
  'LyPayRecharge',
  'EntryCell',
  frame(
    { width: 638, height: 150, opaque: true },
    { loader_icon: loader({ at: 'fill', fit: 'stretch' }) },
    { img_diban: picture('timer', { at: 'bottom right', x: -160, y: -14, width: 226, height: 36, hidden: true }) },
    {
      label_des: caption('', {
        size: 23,
        align: 'center',
        at: 'bottom right',
        x: -170,
        y: -19,
        width: 174,
      }),
    },
  ),
);

/** What has been reached, and what still lies ahead. */
const tier = layout(
  'LyPayRecharge',
  'ChargeTierCell',
  taskRow({
    name: { label_des: text('', { sample: '累积充值达到30元' }) },
    rewards: { list_item: rewards({ sample: things.slice(0, 3) }) },
    progress: { pro: bar('gold', { value: 20 }) },
    action: {
      btn_go: button('paper', '前往'),
      group_yilingqu: frame({ width: 168, height: 76 }, seal('claimed', { height: 72, at: 'center' })),
    },
  }),
);

/**
 * Sample rows whose keys match the parts of the entry cell, with icon addresses put together as
 * showEntry does it. Real rows come from LyPayAllEntry.
 */
const ways = [
  ['frame_recharge', ''],
  ['frame_self selected activities', '09:26:18 后重置'],
  ['frame_value Pack', '09:26:18 后重置'],
  ['frame_monthly card', ''],
  ['frame_xiuwei', ''],
].map(([icon = '', label_des = '']) => ({ loader_icon: `ui://LyPayRecharge/${icon}`, label_des }));

/** Where the first reward of a track stands. */
const hall = () =>
  frame(
    { at: 'fill', clip: true },
    picture('scene_palaceOfFame', { at: 'top', y: -400, width: 750 }),
    picture('rays', { size: 420, at: 'right', x: 60 }),
  );
/** One track of spending: its first reward on the stage, the others below. */
const track = <const V extends Named, const D extends Named, const T extends Named, const F extends Named, const A extends Named>(
  page: string,
  view: V,
  done: D,
  time: T,
  first: F,
  all: A,
) =>
  column(
    { at: 'fill', margin: 12, gap: 12, on: { page } },
    frame(
      { height: 216 },
      view,
      column({ at: 'left', x: 24, width: 330, gap: 20 }, done, time),
      picture('stage', { at: 'bottom right', x: -46, y: -14, width: 220 }),
      first,
    ),
    all,
  );
/**
 * Its middle lies over that of the stage picture in `track`: 92 + 128 / 2 = 156 from the right,
 * and 46 + 220 / 2 = 156. The mark in group_isget starts hidden and is shown by the view once the
 * first tier is claimed.
 */
const firstReward = () =>
  frame(
    { at: 'bottom right', x: -92, y: -62, width: 128, height: 128, opaque: true },
    { group_item: use(itemCell, { size: 128, sample: { loader_icon: 'chests_chest_6', loader_back: 'quality_6', label_count: '1' } }) },
    group(
      'group_isget',
      frame(
        { at: 'fill' },
        picture('cell_dim', { at: 'fill', through: true }),
        picture('check_on', { size: 64, at: 'center', through: true }),
      ),
      { hidden: true },
    ),
  );
/**
 * As wide as the column that holds it in `track`, so both widths of 330 should change together.
 */
const sum = (sample: string) => headline('', { size: 36, align: 'left', spacing: 2, stroke: 4, strokeColor: 'night', width: 330, sample });
const left = (sample: string) => timer('', { width: 250, sample });
const tiers = () => list(tier, { height: 560, grow: 1, sample: 4 });

/**
 * Frames without a name add no level, so label_time and label_time2 both end up directly in the
 * parts of group_main and need different names. Inside group_oneGet1 and group_oneGet2 the same
 * names may repeat, as each of these has parts of its own. The order of the controller's pages is
 * also fixed by the numbers in LyPayAllEntry.
 */
export default layout(
  'LyPayRecharge',
  'LyPayAllEntry',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, height: 1010, back: 'paper', pad: [52, 20, 22, 20], gap: 0, opaque: true },
        { page: controller('offers', 'amount', 'days') },
        row(
          { pad: [0, 10], gap: 0 },
          {
            btn_page0: tab('豪礼', { page: { page: 'offers' }, selected: true }),
            btn_page1: tab('累充', { page: { page: 'amount' } }),
            btn_page2: tab('累天', { page: { page: 'days' } }),
          },
        ),
        frame(
          { back: 'well', grow: 1, height: 800 },
          { list_item: list(entry, { at: 'fill', margin: 2, pad: 12, gap: 12, on: { page: 'offers' }, sample: ways }) },
          track(
            'amount',
            { group_view1: hall() },
            { label_leijicz: sum('已累计充值: 128') },
            { label_time: left('3天12小时') },
            { group_oneGet1: firstReward() },
            { list_all: tiers() },
          ),
          track(
            'days',
            { group_view2: hall() },
            { label_leijicz2: sum('累计充值3天') },
            { label_time2: left('3天12小时') },
            { group_oneGet2: firstReward() },
            { list_all2: tiers() },
          ),
          {
            loader_effect: skeleton(
              { x: 206, y: 88, width: 2, height: 2, scale: 0.66, through: true, on: { page: ['amount', 'days'] } },
              'ui_qingdian_saoguang',
            ),
          },
        ),
        title('充值豪礼'),
        { btn_close: close() },
      ),
    },
  ),
);
