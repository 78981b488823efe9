/** One busy scene, twice: with PixiJS alone, and with the game's nodes. Timed frame by frame, in turns. */
import { startBare } from './bare';
import { loadFigures, steps } from './motion';
import { startNodes } from './nodes';

const figures = await loadFigures();
const bare = await startBare(figures);
const nodes = await startNodes(figures);
const runs = { bare, nodes: (step: number) => nodes.move(step), still: () => nodes.stand() };

/** Waits until the graphics side has caught up, or it would stop the script in the middle of a frame. */
const settle = (): void => {
  for (const element of document.querySelectorAll('canvas')) {
    const context = element.getContext('webgl2');
    context?.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, new Uint8Array(4));
  }
};

/** Median milliseconds of script for each frame. */
const measure = async (rounds: number): Promise<Record<string, number>> => {
  const times: Record<string, number[]> = { bare: [], nodes: [], still: [] };
  for (let round = 0; round < rounds; round++) {
    await new Promise(requestAnimationFrame);
    for (const [name, run] of Object.entries(runs)) {
      settle();
      const start = performance.now();
      run(round % steps);
      times[name]?.push(performance.now() - start);
    }
  }
  return Object.fromEntries(
    Object.entries(times).map(([name, list]) => [name, list.sort((a, b) => a - b)[Math.floor(list.length / 2)] ?? 0]),
  );
};
Object.assign(globalThis, { measure });
