/**
 * Plays new roles for some days, as somebody would who likes the game, has two hours a day and buys nothing; tells how far they
 * come, what stood still, and what each currency is good for:
 * node tools/run.mjs tools/balance.ts [--days 15] [--seeds 1,2,3] [--money]
 */
import { parseArgs } from 'node:util';
import { playDay } from './balance/day';
import { Journal } from './balance/journal';
import { Visitor } from './balance/visitor';

const { values } = parseArgs({
  options: {
    days: { type: 'string', default: '15' },
    seeds: { type: 'string', default: '1,2,3' },
    money: { type: 'boolean', default: false },
  },
});

for (const seed of values.seeds.split(',')) {
  const visitor = new Visitor(Number(seed));
  const journal = new Journal(visitor);
  console.log(`\nseed ${seed}`);
  for (let day = 1; day <= Number(values.days); day++) {
    playDay(visitor, act => journal.book(act));
    console.log(journal.describeDay(day));
  }
  console.log(journal.describeRoad());
  if (values.money) console.log(journal.describeMoney());
}
