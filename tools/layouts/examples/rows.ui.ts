/** The blocks that many screens share, in screens as they are meant: npm run gallery tools/layouts/examples/rows.ui.ts */
import { costCell, itemCell, playerHead, rebateBadge } from '../../../src/kit/common/cells.ui';
import { sampleItem } from '../../../src/kit/common/samples.ui';
import {
  back,
  bar,
  button,
  close,
  column,
  cover,
  foot,
  frame,
  head,
  headline,
  help,
  layout,
  list,
  loader,
  mark,
  note,
  over,
  paper,
  picture,
  price,
  purse,
  row,
  screen,
  seal,
  tabs,
  text,
  timer,
  title,
  touch,
  use,
} from '../../../src/kit/pieces';
import {
  banner,
  card,
  chest,
  draws,
  empty,
  milestone,
  milestones,
  page,
  personRow,
  podium,
  priced,
  rankHead,
  rankRow,
  rewards,
  skillRow,
  taskRow,
} from '../../../src/kit/rows';

/**
 * Shared by the reward lists of tasks, offers and awards. The last of them spreads it into a new
 * array to add a fourth prize, so this one stays at three.
 */
const prizes = [sampleItem(4, 'goods_tea_4', '20'), sampleItem(5, 'chests_box_4', '2'), sampleItem(3, 'gems_drop_4', '5')];

/** In the game one list holds them; here each shows another state. */
const goal = (score: string, look: 'closed' | 'open' | 'taken') =>
  milestone({ state: { group_chest: chest(look) }, score: { label_score: text(score) }, press: { btn_chest: touch() } }, { grow: 1 });

/**
 * Builds one task row whose state follows from the icon and the value. The icon gems_star_4 stands
 * for the finished task and is tested first, so its value of 100 does not make it ready to
 * collect. The other row at 100 is ready, and the one at 67 is still open.
 */
const daily = (grade: number, icon: string, words: string, value: number, count: string) => {
  const open = { btn_go: button('paper', '前往') };
  const ready = { btn_get: button('jade', '领取') };
  const done = { img_done: seal('claimed') };
  // The action holds all three parts in every state and only their order differs, with the fitting
  // one in front: done for gems_star_4, ready at 100, open at 67. Spreading keeps the order in
  // which the keys were written, so the order of the spreads counts.
  return taskRow(
    {
      item: { group_item: use(itemCell, { sample: { loader_back: `quality_${grade}`, loader_icon: icon, label_count: '10' } }) },
      name: { label_dec: text(words) },
      progress: { bar_num: bar(icon === 'gems_star_4' ? 'dim' : 'jade', { value }), label_num: text(count) },
      action:
        icon === 'gems_star_4'
          ? { ...done, ...open, ...ready }
          : value === 100
            ? { ...ready, ...open, ...done }
            : { ...open, ...ready, ...done },
    },
    icon === 'gems_star_4' ? { back: 'row_dim' } : {},
  );
};

/**
 * The numbers of the milestones belong together: a score of 640 on a scale up to 1000 fills the
 * bar to 64. So 200, 400 and 600 are reached, the last with its chest still to be taken, and 800
 * and 1000 stay closed. In list_pack the empty sample leaves the first row as the template words
 * it, and the second changes only its description.
 */
export const tasks = layout(
  'LyClan',
  'RowsTasks',
  screen(
    { gap: 14 },
    head({ label_title: headline('帮派事务'), label_time: timer('9:42:10', { at: 'right', x: -20 }) }),
    milestones({
      label: { label_str110: text('今日活跃') },
      score: { label_dailyActiveScore: text('640') },
      bar: { bar_dailyActiveNode: bar('gold', { value: 64 }) },
      marks: row(
        { gap: 0 },
        { group_1: goal('200', 'taken'), group_2: goal('400', 'taken'), group_3: goal('600', 'open') },
        { group_4: goal('800', 'closed'), group_5: goal('1000', 'closed') },
      ),
    }),
    {
      group_task1: daily(4, 'goods_line_4', '垂钓 20 次', 100, '20/20'),
      group_task2: daily(5, 'weapons_sword_4', '历练获胜 3 场', 67, '2/3'),
      group_task3: daily(3, 'gems_star_4', '帮派祈福 1 次', 100, '1/1'),
    },
    {
      list_pack: list(
        taskRow({
          name: { label_dec: text('帮派总出战 300 次') },
          progress: { bar_num: bar('jade', { value: 60 }) },
          rewards: { list_item: rewards({ sample: prizes }) },
          action: { btn_go: button('paper', '前往'), btn_get: button('jade', '领取'), label_state3: text('已领取') },
        }),
        { scroll: false, gap: 14, sample: [{}, { label_dec: '累计出战 10 次' }] },
      ),
    },
    foot({ btn_close: back(), btn_all: button('gold', '一键领取', { width: 292, height: 84 }) }),
  ),
);

/**
 * One window holds both kinds of offer: gifts as wide rows under the tabs, goods as cards, whose
 * three samples fill one line of three columns. Price button and sold-out seal share the action of
 * a row, so both states have their part. In the card samples the name is written before the
 * spread, so a label_name coming from sampleItem would win over it.
 */
export const offers = layout(
  'LyClan',
  'RowsOffers',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('每日特惠'), btn_close: close() },
        column({ gap: 0 }, tabs('page', { btn_gift: '礼包', btn_shop: '商店', btn_card: '珍稀' }), {
          list_gift: list(
            taskRow({
              name: { label_des: text('江湖行囊') },
              note: { label_day: text('每日限购：2') },
              rewards: { list_item: rewards({ sample: prizes }) },
              rebate: { group_rebeatfan: use(rebateBadge) },
              action: { btn_go: price('jade', 'icon_jade', '60'), btn_ad: button('azure', '免费'), img_out: seal('sold_out') },
            }),
            { back: 'well', pad: 14, scroll: false, sample: [{}, { label_des: '灵鱼饵料包' }, { label_des: '锦缎行囊' }] },
          ),
        }),
        {
          list_shop: list(
            card({
              name: { label_name: text('惊鸿残卷') },
              item: { group_item: use(itemCell) },
              mark: { img_hot: mark('hot') },
              note: { label_limit: text('每日限购：3') },
              action: { btn_buy: price('jade', 'icon_merit', '120'), img_over: seal('sold_out') },
            }),
            {
              columns: 3,
              scroll: false,
              sample: [
                sampleItem(6, 'books_swallow_4'),
                { label_name: '云雾茶', ...sampleItem(3, 'goods_tea_4', '10') },
                { label_name: '沧海玉坠', ...sampleItem(8, 'gems_drop_4') },
              ],
            },
          ),
        },
      ),
    },
  ),
);

/**
 * The keys rank, name and value are the same slots that the rows of the ranking use, which is how
 * each heading finds its column.
 */
const ranks = { rank: { label_rank: text('排名') }, name: { label_name: text('玩家') }, value: { label_damage: text('伤害') } };

/**
 * The list goes on at rank 4, below the podium, and its empty first sample keeps the template's
 * own words. The other samples reach into the nested head with a dotted key. Four rows share a
 * height of 384, which leaves 96 for each. The player's own row stands outside the list with part
 * names of its own, and its width of 646 must match that of the column to keep both in line.
 */
export const ranking = layout(
  'LyClan',
  'RowsRanking',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title('每日排行'), btn_close: close() },
        podium({ label_duelScore: text('98.1万') }),
        column({ gap: 0, width: 646 }, rankHead(ranks), {
          list_rank: list(
            rankRow({
              rank: { loader_rank: loader({}, 'medal_plain'), label_rank: text('4') },
              head: { group_head: use(playerHead) },
              name: { label_name: text('白鹿先生') },
              note: { label_clan: text('青崖书院') },
              value: { label_duelScore: text('86.2万') },
            }),
            {
              gap: 0,
              height: 384,
              sample: [
                {},
                { label_rank: '5', label_name: '阿古拉', label_clan: '漠北商会', 'group_head.loader_icon': 'round_js_heroine_4_1' },
                { label_rank: '6', label_name: '苏小满', label_clan: '江南渔社', 'group_head.loader_icon': 'round_js_heroine_2_1' },
                { label_rank: '7', label_name: '了尘', label_clan: '寒山寺', 'group_head.loader_icon': 'round_js_hero_5_1' },
              ],
            },
          ),
        }),
        rankRow(
          {
            rank: { label_selfrank: text('128') },
            head: { group_head: use(playerHead) },
            name: { label_selfName: text('江南钓客') },
            value: { label_selfdamage: text('25.6万') },
          },
          { back: 'row_on', width: 646 },
        ),
      ),
    },
  ),
);

/**
 * The rank slot holds a medal and a text at once, and the template leaves both without content.
 * Each sample then fills just one of them: the first three rows get a medal, the last two a range
 * such as 4-10. A sample that set both would show them together.
 */
export const awards = layout(
  'LyClan',
  'RowsAwards',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('排行奖励'), btn_close: close() },
        column({ gap: 0, width: 646 }, rankHead({ rank: { label_rank: text('排名') }, name: { label_name: text('奖励') } }), {
          list_award: list(
            rankRow({
              rank: { loader_rank: loader(), label_rank: text('') },
              rewards: { list_item: rewards({ sample: [...prizes, sampleItem(6, 'books_swallow_4')] }) },
            }),
            {
              gap: 0,
              scroll: false,
              sample: [
                { loader_rank: 'medal_1' },
                { loader_rank: 'medal_2' },
                { loader_rank: 'medal_3' },
                { label_rank: '4-10' },
                { label_rank: '11-50' },
              ],
            },
          ),
        }),
        { label_tips: note('每日 22:00 以邮件发放') },
      ),
    },
  ),
);

/**
 * The first member sample changes only the portrait, while the second replaces every text of the
 * row as well. The role sits inside a badge row, yet the samples name it directly, without a path.
 * The skills give a plain count instead of a list of samples, so their two rows look alike. The
 * note for an empty list is set to be visible here so that it can be seen beside the filled ones.
 */
export const people = layout(
  'LyClan',
  'RowsPeople',
  screen(
    head({ label_title: headline('帮众'), btn_help: help({ at: 'right', x: -14 }) }),
    {
      list_member: list(
        personRow({
          head: { group_head: use(playerHead) },
          name: { label_name: text('沈听澜') },
          badge: row(
            { back: 'tag_gold', height: 34, pad: [0, 12] },
            { label_role: text('帮主', { size: 22, bold: true, color: 'bronze', fit: 'grow' }) },
          ),
          facts: { label_level: text('62级'), label_time: text('刚刚在线') },
          value: { label_combatPower: text('98.1万') },
          action: { btn_manage: button('paper', '管理') },
        }),
        {
          scroll: false,
          sample: [
            { 'group_head.loader_icon': 'round_js_heroine_6_1' },
            {
              label_name: '燕北归',
              label_role: '长老',
              label_level: '58级',
              label_time: '2小时前',
              label_combatPower: '88.7万',
              'group_head.loader_icon': 'round_js_hero_5_1',
            },
          ],
        },
      ),
      list_skill: list(
        skillRow({
          icon: { group_item: use(itemCell, { sample: { loader_back: 'quality_4', loader_icon: 'scrolls_lotus_4', label_count: '' } }) },
          name: { label_name: text('踏雪寻梅') },
          level: { label_level: text('3级') },
          effect: { label_dec: text('出手时有三成机会令对手迟缓一回合，并回复自身少许生命。') },
          action: { label_lock: text('五阶解锁') },
        }),
        { scroll: false, sample: 2 },
      ),
    },
    frame({ back: 'well', height: 262 }, { img_empty_mask: empty('还没有人来过', { hidden: false }) }),
    foot({ btn_close: back() }, { btn_ok: button('gold', '招募', { width: 292, height: 84 }) }),
  ),
);

/**
 * Single and tenfold draw are built alike, and both call their cost group_need. The names do not
 * clash because each lies in a group of its own, group_one or group_ten; code that wants a cost
 * has to go through that group. The picture starts at 380 and is 300 in size, so it reaches down
 * to 680.
 */
export const lots = layout(
  'LyClan',
  'RowsDraws',
  page(
    'scene_starTerrace',
    banner({
      title: { label_title: text('参悟') },
      rules: { btn_what: help() },
      purses: { label_ticket: purse('icon_voucher', '36') },
    }),
    picture('scrolls_taiji_5', { at: 'top', y: 380, size: 300 }),
    draws({
      hint: { label_baodi: text('再抽 46 次，必定出现化境秘籍') },
      one: { group_one: priced({ cost: { group_need: use(costCell) }, action: { btn_one: button('paper', '参悟一次') } }) },
      ten: { group_ten: priced({ cost: { group_need: use(costCell) }, action: { btn_ten: button('gold', '参悟十次') } }) },
    }),
    foot({ btn_close: back() }),
  ),
);
