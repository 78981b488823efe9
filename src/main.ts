import { assets } from './engine/assets';
import { createBrowserHost } from './engine/browser';
import { runFrames } from './engine/browser/frames';
import { PixiScreen } from './engine/PixiScreen';
import { openStage } from './engine/stage';

openStage(createBrowserHost(), await PixiScreen.open());
await assets.open();
runFrames();
// The game starts here.
