// @ts-check
// What two threads must not do at the same time: each takes its turn first. The one that ends a process never gives it back.

/** @param {Int32Array} turn 0 while nobody has it */
export const takeTurn = turn => {
  while (Atomics.compareExchange(turn, 0, 0, 1)) Atomics.wait(turn, 0, 1);
};

/** @param {Int32Array} turn */
export const giveTurn = turn => {
  Atomics.store(turn, 0, 0);
  Atomics.notify(turn, 0);
};
