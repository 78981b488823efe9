import type { Asset } from '../engine/assets';
import type { AudioSource } from '../engine/host';
import { host } from '../engine/stage';
import { GRoot } from '../kit/GRoot';
import { AUDIO_SOURCE } from '../vocabulary/constants/resources';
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
/** Music takes many megabytes: only what plays lies there, and what played before, since a battle soon ends. */
let decoded: readonly Asset<'sound'>[] = [];
const mostDecoded = 2;
/** Also asked for while the music is still on its way. */
let isPaused = false;

/** Music with a way back (a battle's music returns to the hub's), and sounds. */
export const AudioManager = {
  playBGM(path: string): void {
    if (path === backBGMPaths.at(-1)) return;
    destroySource();
    if (!path) return;
    isPaused = false;
    backBGMPaths = [...backBGMPaths, path].slice(-longestHistory);
    if (!isOpenBGM) return;
    void loadSound(path, sound => {
      keepDecoded(sound);
      if (!isOpenBGM || path !== backBGMPaths.at(-1)) return;
      const music = getSource();
      music.clip = sound.clip;
      if (!isPaused) music.play();
    });
  },

  /** Back to the music before. */
  playBGMBack(): void {
    backBGMPaths.pop();
    playTopAgain();
  },

  playEFT(path: string): void {
    if (!path || !isOpenEFT) return;
    void loadSound(path, ({ clip }) => {
      if (isOpenEFT) getSource().playOneShot(clip, mix(volumeEFT));
    });
  },

  /** Fetches what will be heard, in the order in which a player hears it. */
  async preload(): Promise<void> {
    const effects = Object.values(AUDIO_SOURCE).filter(path => !path.startsWith('audio/bgm'));
    if (isOpenBGM) await loadSound(AUDIO_SOURCE.BGM_MAIN, keepDecoded);
    await Promise.all(effects.map(path => loadSound(path)));
    if (isOpenBGM) await loadSound(AUDIO_SOURCE.BGM_BATTLE, keepDecoded);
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
    isPaused = pause;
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
    decoded = [];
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
const loadSound = (path: string, use?: (sound: Asset<'sound'>) => void): Promise<void> =>
  new Promise(done => {
    const loaded = (sound?: Asset<'sound'>): void => {
      if (sound) use?.(sound);
      done();
    };
    ResourceManager.getResourceAsync(loaded, path, 'sound');
  });

const keepDecoded = (music: Asset<'sound'>): void => {
  const kept = [music, ...decoded.filter(other => other !== music)].slice(0, mostDecoded);
  if (!decoded.includes(music)) music.addRef();
  for (const other of decoded) if (!kept.includes(other)) other.decRef();
  decoded = kept;
};
