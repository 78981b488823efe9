import { AudioManager } from '../../foundation/AudioManager';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { GObject } from '../../kit/GObject';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { playCommonGroupAni, playCommonResultAni } from '../ui/animations';
import { showSpine } from '../ui/effects';

/** How every reward comes up. */
export const celebrate = (panel: GObject, sparkle: GLoader3D): void => {
  AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
  playCommonGroupAni(panel);
  showSpine(sparkle, UI_EFF_NAME.spine_result2);
};

const margin = 20;
/** Unrolls the band behind what was won, which stands in its place by now. */
export const unrollBehind = (band: GObject, ...won: readonly GObject[]): void => {
  band.y = Math.min(...won.map(({ y }) => y)) - margin;
  band.height = Math.max(...won.map(({ y, height }) => y + height)) + margin - band.y;
  playCommonResultAni(band);
};
