// @ts-check
// Writes a game's records in a thread of its own, so that nobody who plays waits for the disk. Plain JavaScript: a thread begins with a file.
import { parentPort, workerData } from 'node:worker_threads';
import { open } from 'lmdb';
import { giveTurn, takeTurn } from './turn.mjs';

/** @type {import('lmdb').RootDatabase<string, string>} */
const store = open(workerData.options);
/**
 * What is new, by its name; without a text it is forgotten.
 * @type {Map<string, string | undefined>}
 */
const changed = new Map();

/** All or nothing, and on the disk when this returns. What could not be written is tried again with whatever comes next. */
const write = () => {
  takeTurn(workerData.turn);
  try {
    store.transactionSync(() => {
      for (const [name, text] of changed) {
        if (text === undefined) store.removeSync(name);
        else store.putSync(name, text);
      }
    });
  } finally {
    giveTurn(workerData.turn);
  }
  changed.clear();
};

/** @param {readonly (readonly [name: string, text?: string])[] | 'write'} message */
const hear = message => {
  if (message === 'write') {
    try {
      if (changed.size) write();
      parentPort?.postMessage('');
    } catch (error) {
      parentPort?.postMessage(error instanceof Error ? error.message : String(error));
    }
    return;
  }
  for (const [name, text] of message) {
    if (text === store.get(name)) changed.delete(name);
    else changed.set(name, text);
  }
};
parentPort?.on('message', hear);
