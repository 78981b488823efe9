import { HeadlessScreen } from './HeadlessScreen';
import type { Host } from './host';
import { Node } from './node';
import { setReporter } from './report';
import type { Screen } from './screen';

/** The machine below the game. Nothing may ask for it before `openStage`. */
export let host: Host;

/** What the game is drawn on. */
export let screen: Screen = new HeadlessScreen();

/** The node above all others, drawn from here down. */
export const scene = new Node();
scene.name = 'Scene';

/** Where the interface hangs, above the picture that the player sees until the first screen opens. */
export const canvas = new Node();
canvas.name = 'Canvas';
scene.addChild(canvas);

/** Gives the game its machine and its screen. Whoever runs it does this once, before anything else. */
export const openStage = (newHost: Host, newScreen: Screen): void => {
  host = newHost;
  screen = newScreen;
  setReporter(error => newHost.onError(error));
  const splash = new Node();
  splash.name = 'SplashSprite';
  splash.content = { kind: 'shape', width: newScreen.width, height: newScreen.height, color: 0x16242e, alpha: 1, radius: 0 };
  canvas.getChild(splash.name)?.destroy();
  canvas.addChild(splash, 0);
};
