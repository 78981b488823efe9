import type { AudioClip, AudioSource } from '../engine/host';
import { host } from '../engine/stage';
import { GRoot } from '../kit/GRoot';
import { ResourceManager } from './ResourceManager';

const longestHistory = 20;

let isOpenBGM = true;
let isOpenEFT = true;
let volumeALL = 100;
let volumeBGM = 100;
let volumeEFT = 100;
/** One source for all: the music in a loop, the sounds on top. */
let sourceBGM: AudioSource | null = null;
/** The current music is the last. */
let backBGMPaths: string[] = [];

/** Music with a way back (a battle's music returns to the hub's), and sounds. */
export const AudioManager = {
  playBGM(path: string): void {
    if (path === backBGMPaths.at(-1)) return;
    destroySource();
    if (!path) return;
    backBGMPaths = [...backBGMPaths, path].slice(-longestHistory);
    if (!isOpenBGM) return;
    loadClip(path, clip => {
      if (!isOpenBGM || path !== backBGMPaths.at(-1)) return;
      const music = getSource();
      music.clip = clip;
      music.play();
    });
  },

  /** Back to the music before. */
  playBGMBack(): void {
    backBGMPaths.pop();
    playTopAgain();
  },

  playEFT(path: string): void {
    if (!path || !isOpenEFT) return;
    loadClip(path, clip => {
      if (isOpenEFT) getSource().playOneShot(clip, mix(volumeEFT));
    });
  },

  isBGMEnabled: (): boolean => isOpenBGM,
  isEFTEnabled: (): boolean => isOpenEFT,

  setBGMEnabled(on: boolean): void {
    if (on === isOpenBGM) return;
    isOpenBGM = on;
    if (on) playTopAgain();
    else destroySource();
  },

  /** The clicks of buttons follow the sounds. */
  setEFTEnabled(on: boolean): void {
    isOpenEFT = on;
    GRoot.inst.volumeScale = on ? 1 : 0;
  },

  setBGMPause(pause: boolean): void {
    if (sourceBGM?.playing !== pause) return;
    if (pause) sourceBGM.pause();
    else sourceBGM.play();
  },

  setALLVolume(volume: number): void {
    volumeALL = volume;
    AudioManager.setBGMVolume(volumeBGM);
  },

  setBGMVolume(volume: number): void {
    volumeBGM = volume;
    if (sourceBGM) sourceBGM.volume = mix(volume);
  },

  setEFTVolume(volume: number): void {
    volumeEFT = volume;
  },

  clear(): void {
    destroySource();
    backBGMPaths = [];
  },
};

/** 0 to 1, from two volumes up to 100. */
const mix = (volume: number): number => (volumeALL * volume) / 10_000;

const playTopAgain = (): void => {
  const path = backBGMPaths.pop();
  if (path === undefined) destroySource();
  else AudioManager.playBGM(path);
};

const getSource = (): AudioSource => {
  if (!sourceBGM) {
    sourceBGM = host.audio.createSource();
    sourceBGM.loop = true;
    sourceBGM.volume = mix(volumeBGM);
  }
  return sourceBGM;
};

const destroySource = (): void => {
  sourceBGM?.destroy();
  sourceBGM = null;
};

/** A sound that can't be loaded is left out. */
const loadClip = (path: string, done: (clip: AudioClip) => void): void =>
  ResourceManager.getResourceAsync(asset => asset && done(asset.clip), path, 'sound');
