import { frame } from '../frame';

/** Screens that refresh faster than this, in milliseconds, get every second frame. */
const shortestFrame = 10;
const hiddenTick = 100;

/** A worker's timer keeps its pace where the page's own timers are slowed down. */
const startTicker = (tick: () => void): ((on: boolean) => void) => {
  const program = `let id; onmessage = ({ data }) => { clearInterval(id); if (data) id = setInterval(() => postMessage(0), ${hiddenTick}); };`;
  const worker = new Worker(URL.createObjectURL(new Blob([program], { type: 'text/javascript' })));
  worker.onmessage = tick;
  return on => worker.postMessage(on);
};

/** Runs the game in the pace of the screen, and ten times a second while the page is hidden. */
export const runFrames = (): void => {
  let last = performance.now();
  const advance = (seen: boolean): void => {
    const now = performance.now();
    const passed = now - last;
    last = now;
    frame.follow(passed, seen);
  };
  const draw = (): void => {
    requestAnimationFrame(draw);
    if (performance.now() - last >= shortestFrame) advance(true);
  };
  const tickWhileHidden = startTicker(() => {
    if (document.hidden) advance(false);
  });
  document.addEventListener('visibilitychange', () => tickWhileHidden(document.hidden));
  tickWhileHidden(document.hidden);
  requestAnimationFrame(draw);
};
