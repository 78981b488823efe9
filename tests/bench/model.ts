/** What the player model, the red dots and the tables cost, with a full bag. */
import { HeadlessScreen } from '../../src/engine/HeadlessScreen';
import { createHeadlessHost } from '../../src/engine/headless';
import { openStage } from '../../src/engine/stage';
import { useViews } from '../../src/foundation/views';
import { GameServerData } from '../../src/state/GameServerData';
import { LocaleData } from '../../src/state/LocaleData';
import { PointRedData } from '../../src/state/PointRedData';
import { accessors } from '../../src/tables';
import { builtTable } from '../../src/tables/testing';
import { views } from '../../src/views';
import { makeRecord } from './record';
import { tell } from './tell';

openStage(createHeadlessHost(), new HeadlessScreen());
useViews(views);
// The tables have to be attached before `getAllItemProto` is asked for the kinds below.
LocaleData.attach(builtTable);

/** The best of many tries: a busy machine is not a slow game. */
const best = <T>(rounds: number, prepare: () => T, run: (prepared: T) => void): number => {
  const times = Array.from({ length: rounds }, () => {
    // Prepared before the clock is read, so the copying of a whole record is not part of the time.
    const prepared = prepare();
    const start = performance.now();
    run(prepared);
    return performance.now() - start;
  });
  return Math.min(...times);
};
const tellBest = (what: string, value: number, most: number, unit: string): void =>
  tell(what, value, most, `${value.toPrecision(2)} ${unit}`);

const kinds = LocaleData.getAllItemProto().map(({ id }) => Number(id));
/**
 * The ids run from 1 to 5000, and the kinds are used in turn: with 3 kinds, place 3 gets the first
 * one again.
 */
const items = Array.from({ length: 5000 }, (_, place) => ({ id: place + 1, protoId: kinds[place % kinds.length] ?? 0, count: 3 }));
const record = { ...makeRecord(), items };
const model = GameServerData.getInstance();
/**
 * Every round gets its own copy of the record, so nothing that one entering changes in it can
 * reach the next.
 */
const enter = best(
  30,
  () => structuredClone(record),
  info => {
    model.on_entergame({ errorcode: 0, info, time: 1 });
    PointRedData.getInstance().initPointTree(model.getDynamicActivityParams());
  },
);
tellBest('entering with 5,000 items, and every red dot', enter, 50, 'ms');
/**
 * Works on the model as the last entering left it, and 4999 is one of the ids given out above.
 */
const push = () => model.env_itemInserts({ itemInserts: [{ itemid: 4999, addCount: 1 }], source: 0 });
tellBest(
  'one more of an item, and what hangs on it',
  best(1000, () => {}, push),
  1,
  'ms',
);

/** Items, equipment, models and skills, each with so many rows. */
const tablesOf = (count: number) => {
  const rows = Array.from({ length: count }, (_, place) => ({ id: String(100_001 + place) }));
  const section = [{ _item: rows }];
  const { getItemProto, getEquipProto, getModelItem, getSkillProto } = accessors(() => ({
    _root: [{ _item: rows, _equip: section, _model: section, _skill: section }],
  }));
  // The last row is the one looked for, where a search from the front would take longest: 100,090
  // among 90 rows.
  const last = 100_000 + count;
  const look = () => {
    for (let time = 0; time < 1000; time++) for (const find of [getItemProto, getEquipProto, getModelItem, getSkillProto]) find(last);
  };
  // An untimed pass first keeps the work of a first look-up out of the times. Each pass makes
  // 4,000 look-ups, 1,000 in each of the four tables.
  look();
  return best(200, () => {}, look);
};
tellBest('finding a row among 90,000 against one among 90', tablesOf(90_000) / tablesOf(90), 2, '×');
