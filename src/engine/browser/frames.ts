import { frame } from '../frame';

/** Screens that refresh faster than this, in milliseconds, get every second frame. */
const shortestFrame = 10;
const hiddenTick = 100;
/** A page that stood still for so many milliseconds was asleep, and then hears first what has come meanwhile. */
const sleep = 2000;
const hearing = 200;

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
  let turned = last;
  let awake = last;
  const advance = (seen: boolean): void => {
    const now = performance.now();
    // Otherwise the clock would give up requests whose answers lie here.
    if (now - turned > sleep) awake = now + hearing;
    turned = now;
    if (now < awake) return;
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
