/*
 * Continues the main tasks from level 102 to 300. Each turn covers two levels and gives two
 * errands, then the breakthroughs that fall into them, then the level itself. Ids are handed out
 * at the very end, by place in the finished list.
 */
import { type Formula, range } from '../tools/tables/formula';

const main = 1;
/** What the tasks ask for, as the server counts it. */
const deeds = { catches: 1, brokenDown: 2, level: 5, phase: 7, neighbours: 17, tea: 19, money: 22 } as const;

/** The sheet leads up to level 100. From there on every second level is a task, after two errands of half an hour each. */
const from = 100;
const to = 300;
const step = 2;
/**
 * Ids run on without gaps from here, so one more phase or errand shifts the id of every task
 * behind it.
 */
const firstId = 1201;

/**
 * `count` is worked out once for a level, and `text` gets that same number, so that the words and
 * the condition agree.
 */
interface Errand {
  readonly deed: number;
  readonly bonusesId: number;
  /** How often, or how much, at some level; it takes half an hour. */
  readonly count: (level: number) => number;
  readonly text: (count: number) => string;
  readonly titles: readonly string[];
}
const errands: readonly Errand[] = [
  {
    deed: deeds.neighbours,
    bonusesId: 901202,
    count: () => 7,
    text: count => `去别家镖局采集${count}次`,
    titles: ['出门串个亲', '墙头又矮了', '隔壁不上锁', '礼尚往来'],
  },
  {
    deed: deeds.money,
    bonusesId: 901203,
    // At level 102 this asks for 306000.
    count: level => 3000 * level,
    text: count => `分解得到${count}云英`,
    titles: ['铁里有银', '账房笑了', '积少成多', '秤星数不清'],
  },
  {
    deed: deeds.tea,
    bonusesId: 901204,
    count: () => 15,
    text: count => `品茶结交${count}次`,
    titles: ['再续一壶', '茶钱照旧', '壶里有乾坤', '新客带旧客'],
  },
  {
    deed: deeds.brokenDown,
    bonusesId: 901205,
    count: () => 1200,
    text: count => `分解${count}件装备`,
    titles: ['炉膛又满了', '锈剑不留人', '打铁趁热', '一炉好火'],
  },
  {
    deed: deeds.catches,
    bonusesId: 901201,
    count: () => 1200,
    text: count => `钓鱼${count}次`,
    titles: ['湖上又一日', '鱼比话多', '蓑衣没干过', '竿影斜阳'],
  },
];
const levelBonuses = 901206;
const phaseBonuses = 901207;

const levelTitles = [
  '百尺竿头',
  '雁过留声',
  '水到渠成',
  '老树新枝',
  '灯火可亲',
  '山高水长',
  '风满蓑衣',
  '月下添酒',
  '旧友重逢',
  '浪静船稳',
];
/**
 * Picked by the phase's id rather than by turn.
 */
const phaseTitles = ['潮平两岸阔', '一苇渡江', '湖心有月'];

/** One after the other, again and again. */
const turn = <T>(list: readonly T[], place: number): T => {
  // An empty list makes the remainder NaN and the entry undefined, which ends in the error below
  // instead of a task without words.
  const chosen = list[place % list.length];
  if (chosen === undefined) throw new Error('there is nothing to take turns');
  return chosen;
};

/**
 * Titles move on only after a full round of errands: place 7 takes the third errand with its
 * second title. With five errands of four titles, a pair comes back after 20 places.
 */
const errandAt = (place: number, level: number) => {
  const { deed, bonusesId, count, text, titles } = turn(errands, place);
  const amount = count(level);
  const title = turn(titles, Math.floor(place / errands.length));
  return { conditionType: deed, conditionParam: amount, desc: `${title}<br/>${text(amount)}`, bonusesId };
};

const tasks: Formula = read => {
  const phases = read('PlayerGrow.phase');
  // A hundred turns; the first stands for level 102, as level 100 is already in the sheet.
  return range(1, (to - from) / step)
    .flatMap(turnOf => {
      const level = from + step * turnOf;
      // The lower end counts and the upper does not, so a phase at level 102 waits for the turn of
      // 104 and none comes up twice.
      const breakthroughs = phases
        .filter(phase => Number(phase.level) >= level - step && Number(phase.level) < level)
        .map(({ id, name }) => ({
          conditionType: deeds.phase,
          conditionParam: id,
          bonusesId: phaseBonuses,
          desc: `${turn(phaseTitles, Number(id))}<br/>突破到${name}`,
        }));
      // Places start at 0 and go up by two a turn, so the errands run on from one turn to the
      // next.
      return [
        errandAt(2 * turnOf - 2, level),
        errandAt(2 * turnOf - 1, level),
        ...breakthroughs,
        {
          conditionType: deeds.level,
          conditionParam: level,
          desc: `${turn(levelTitles, turnOf)}<br/>升到${level}级`,
          bonusesId: levelBonuses,
        },
      ];
    })
    .map((task, place) => ({
      id: firstId + place,
      type: main,
      subType: 0,
      ...task,
      score: 0,
      clanContribution: 0,
      activeScore: 0,
      clanExp: 0,
      guideId: '',
      guideDesc: '',
    }));
};
export default tasks;
