/** Our message codec against protobufjs, with the record that a player gets on entering the game. */
import { readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { type Field, loadSchema } from '../../src/sproto/index';
import { makeRecord } from './record';

const schema = loadSchema(readFileSync('build/assets/proto/sp.bin'));
const record = makeRecord();

/** The same records as protobuf messages. */
const protobufType = ({ type, digits }: Field): string => {
  // protobufjs reads a dot as a path through namespaces, so names are flattened. The types below
  // are renamed in the same way, or the reference would not be found.
  if (typeof type === 'object') return type.record.replaceAll('.', '_');
  // An integer with digits carries a fraction, which int32 would cut off.
  if (type === 'integer') return digits ? 'double' : 'int32';
  return { boolean: 'bool', string: 'string', binary: 'bytes', double: 'double' }[type];
};
const root = new protobuf.Root();
// Types refer to each other by name, and protobufjs resolves the names later, so the order of
// adding does not matter.
for (const { name, fields } of schema.model.types.values()) {
  const message = new protobuf.Type(name.replaceAll('.', '_'));
  // Tags may start at 0 here, but protobuf numbers its fields from 1: tag 0 becomes field 1.
  for (const field of fields)
    message.add(new protobuf.Field(field.name, field.tag + 1, protobufType(field), field.list ? 'repeated' : undefined));
  root.add(message);
}
const message = root.lookupType('playerFullInfo');

const ours = schema.encode('playerFullInfo', record);
const theirs = message.encode(record).finish();
/**
 * The texts match only if the fields also come back in the order in which the record was made.
 */
const back = JSON.stringify(schema.decode('playerFullInfo', ours));
if (back !== JSON.stringify(record)) throw new Error('the record did not come back as it was');

/** The fastest of many short rounds, taken by turns, so that both see the same machine. */
const compare = (what: string, own: () => unknown, other: () => unknown) => {
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY];
  for (let round = 0; round < 60; round++) {
    for (const [index, run] of [own, other].entries()) {
      const start = performance.now();
      for (let count = 0; count < 10; count++) run();
      // Ten calls share one reading of the timer, hence the division. The minimum leaves out
      // rounds that garbage collection or other work has slowed down.
      best[index] = Math.min(best[index] ?? 0, (performance.now() - start) / 10);
    }
  }
  // The ratio is our time over theirs, so below 1 means that ours is faster.
  const [mine = 0, others = 1] = best;
  console.log(`codec, ${what}: ${(mine / others).toFixed(2)} × protobufjs (${mine.toFixed(2)} ms against ${others.toFixed(2)} ms)`);
};

console.log(`a record of ${Math.round(ours.length / 1024)} KB, ${Math.round(theirs.length / 1024)} KB with protobufjs`);
compare(
  'writing',
  () => schema.encode('playerFullInfo', record),
  () => message.encode(record).finish(),
);
compare(
  'reading',
  () => schema.decode('playerFullInfo', ours),
  () => message.decode(theirs),
);
