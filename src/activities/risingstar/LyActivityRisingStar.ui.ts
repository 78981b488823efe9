/** The race of a new server along the road of stages: three riders before the mountain, everybody else below. */
import { playerHead, titleBadge } from '../../kit/common/cells.ui';
import { sampleItems } from '../../kit/common/samples.ui';
import {
  caption,
  close,
  column,
  cover,
  frame,
  help,
  layout,
  list,
  loader,
  note,
  over,
  paper,
  picture,
  row,
  tabs,
  text,
  timer,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { empty, podium, rankHead, rankRow, rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Read while the module loads: the column heads and the note under the prizes are fixed in the
 * layout, and the code doesn't write them again.
 */
const texts = StrVal.LYACTIVITYRISINGSTAR;

/**
 * The three medals start hidden and fill the same place, so at most one may be shown at a time.
 * The code shows the one whose number equals the band's id and empties label_top; for later bands
 * it leaves all three hidden and writes the range. A medal for a fourth place would need its own
 * part here and an entry in the medals array of #showAwards, whose length also decides from which
 * band on the range is written.
 */
const award = rankRow({
  rank: {
    label_top: text('', { sample: '' }),
    group_top1: frame({ at: 'fill', hidden: true }, picture('medal_1', { at: 'center', height: 74 })),
    group_top2: frame({ at: 'fill', hidden: true }, picture('medal_2', { at: 'center', height: 74 })),
    group_top3: frame({ at: 'fill', hidden: true }, picture('medal_3', { at: 'center', height: 74 })),
  },
  rewards: { list_rankItem: rewards() },
});
/**
 * Counts from 1, unlike the usual index, because each call passes the band's number. The shift
 * halves and rounds down, so the grade of the keys falls only at every second band: 7 for band 1,
 * 6 for bands 2 and 3, 5 for 4 and 5. Band 1 gets grades 8, 7 and 6 with 11 keys and 899 jade;
 * band 7 gets 2, 4 and 6 with 5 keys and 299 jade. A ninth band would bring the first grade to 0.
 */
const gifts = (index: number) =>
  sampleItems(
    'list_rankItem',
    [9 - index, 'treasures_banner_1', '1'],
    [7 - (index >> 1), 'goods_key_5', `${12 - index}`],
    [6, 'icon_jade', `${999 - index * 100}`],
  );

/**
 * Two columns fill the same frame of 646 by 902, and page shows one of them. The keys btn_rank and
 * btn_award serve as tab buttons and as page names at once, so renaming one means changing the
 * tabs, the column's condition and the comparison in the code together. The podium has a fixed
 * height of 500 and one's own row sits at the bottom, so the list takes what remains. Its samples
 * begin with place 4, as the podium holds the first three, and the empty first sample keeps the
 * texts written in the row.
 */
export default layout(
  'LyActivityRisingStar',
  'LyActivityRisingStar',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 12, pad: [52, 30, 26, 30] },
        { label_title: title('[size=42]开[/size]服冲榜', { markup: true }), btn_close: close() },
        frame(
          { width: 646, height: 902 },
          column(
            { at: 'fill', gap: 10, on: { page: 'btn_rank' } },
            frame(
              { width: 642, height: 500 },
              podium({ label_duelScore: text('', { sample: '第8章6关' }) }, 'scene_challengePeak'),
              { label_date: caption('', { size: 24, at: 'top left', x: 16, y: 14, width: 240, sample: '12月08日-12月14日' }) },
              { label_time: timer('', { at: 'top right', x: -14, y: 10, width: 240, sample: '09:42:10后结束' }) },
            ),
            column(
              { gap: 0, width: 646, grow: 1 },
              rankHead({
                rank: { label_rank: text(texts.STR3) },
                name: { label_name: text(texts.STR4) },
                value: { label_damage: text(texts.STR5) },
              }),
              frame(
                { grow: 1 },
                {
                  list_rank: list(
                    rankRow(
                      {
                        rank: { loader_rank: loader({}, 'medal_plain'), label_rank: text('', { sample: '4' }) },
                        head: frame({ width: 84, height: 84 }, { group_head: use(playerHead, { size: 84 }), btn_frame: touch() }),
                        name: { label_name: text('', { sample: '白鹿先生' }) },
                        badge: { loader_phase: use(titleBadge) },
                        value: { label_duelScore: text('', { width: 136, sample: '第8章2关' }) },
                      },
                      { gap: 14 },
                    ),
                    {
                      at: 'fill',
                      gap: 0,
                      sample: [
                        {},
                        {
                          label_rank: '5',
                          label_name: '阿古拉',
                          label_duelScore: '第7章10关',
                          'group_head.loader_icon': 'round_js_heroine_4_1',
                        },
                        {
                          label_rank: '6',
                          label_name: '苏小满',
                          label_duelScore: '第7章9关',
                          'group_head.loader_icon': 'round_js_heroine_2_1',
                        },
                      ],
                    },
                  ),
                },
                { img_empty_mask: empty('还没有别人上榜') },
              ),
            ),
            rankRow(
              {
                rank: { label_selfrank: text('', { sample: '128' }) },
                head: { group_selfHead: use(playerHead, { sample: { loader_icon: 'round_js_hero_1_1' } }) },
                name: { label_selfName: text('', { sample: '江南钓客' }) },
                value: { label_selfdamage: text('', { sample: '第5章3关' }) },
              },
              { back: 'row_on', width: 646 },
            ),
          ),
          column(
            { at: 'fill', gap: 12, on: { page: 'btn_award' } },
            {
              list_award: list(award, {
                grow: 1,
                gap: 0,
                sample: [
                  { group_top1: 'shown', ...gifts(1) },
                  { group_top2: 'shown', ...gifts(2) },
                  { group_top3: 'shown', ...gifts(3) },
                  { label_top: '4~10', ...gifts(4) },
                  { label_top: '11~50', ...gifts(5) },
                  { label_top: '51~200', ...gifts(6) },
                  { label_top: '200以外', ...gifts(7) },
                ],
              }),
            },
            { label_str10: note(texts.STR10, { align: 'center' }) },
          ),
        ),
        row(
          { width: 646, justify: 'between' },
          { btn_detail: help() },
          tabs('page', { btn_rank: '排行', btn_award: '奖励' }, { look: 'chip' }),
        ),
      ),
    },
  ),
);
