/**
 * Plays new roles for some days, as somebody would who likes the game, has two hours a day and buys nothing; tells how far they
 * come, what stood still, and what each currency is good for:
 * node tools/run.mjs tools/balance.ts [--days 15] [--seeds 1,2,3] [--money]
 */
import { parseArgs } from 'node:util';
import { challenges } from './balance/challenges';
import { company } from './balance/company';
import { gifts } from './balance/gifts';
import { growth } from './balance/growth';
import { Journal } from './balance/journal';
import { stepOn } from './balance/road';
import { Visitor } from './balance/visitor';

const { values } = parseArgs({
  options: {
    days: { type: 'string', default: '15' },
    seeds: { type: 'string', default: '1,2,3' },
    money: { type: 'boolean', default: false },
  },
});

const habits = [...gifts, ...company, ...growth, ...challenges];

/** Two hours a day, at noon and in the evening. */
const sittings = [
  { minutes: 60, hoursUntilNext: 7 },
  { minutes: 60, hoursUntilNext: 15 },
] as const;
/** So often somebody looks into every system that is open, and whenever the main task has changed. */
const lookEvery = 10;

const play = (visitor: Visitor, journal: Journal, minutes: number): void => {
  const until = visitor.minutes + minutes;
  let lookAt = visitor.minutes;
  let task = 0;
  while (visitor.minutes < until) {
    if (visitor.minutes >= lookAt || task !== visitor.info.mainTaskId) {
      if (visitor.minutes >= lookAt) lookAt = visitor.minutes + lookEvery;
      task = visitor.info.mainTaskId;
      for (const { name, system, visit } of habits) {
        if (system && !visitor.isOpen(system)) continue;
        journal.book(() => {
          visit(visitor);
          return name;
        });
      }
    }
    journal.book(() => stepOn(visitor));
  }
};

for (const seed of values.seeds.split(',')) {
  const visitor = new Visitor(Number(seed));
  const journal = new Journal(visitor);
  console.log(`\nseed ${seed}`);
  for (let day = 1; day <= Number(values.days); day++) {
    for (const { minutes, hoursUntilNext } of sittings) {
      visitor.sitDown();
      play(visitor, journal, minutes);
      visitor.leave(hoursUntilNext);
    }
    console.log(journal.describeDay(day));
  }
  console.log(journal.describeRoad());
  if (values.money) console.log(journal.describeMoney());
}
