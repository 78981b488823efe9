import type { AudioClip, AudioSource } from '../engine/host';
import { host } from '../engine/stage';
import { GRoot } from '../kit/GRoot';
import { ResourceManager } from './ResourceManager';

const longestHistory = 20;

/** Music with a way back (a battle's music returns to the hub's), and sounds. */
export class AudioManager {
  static #isOpenBGM = true;
  static #isOpenEFT = true;
  static #volumeALL = 100;
  static #volumeBGM = 100;
  static #volumeEFT = 100;
  /** One source for all: the music in a loop, the sounds on top. */
  static #sourceBGM: AudioSource | null = null;
  /** The current music is the last. */
  static #backBGMPaths: string[] = [];

  static playBGM(path: string): void {
    if (path === AudioManager.#backBGMPaths.at(-1)) return;
    AudioManager.#destroySource();
    if (!path) return;
    AudioManager.#backBGMPaths = [...AudioManager.#backBGMPaths, path].slice(-longestHistory);
    if (!AudioManager.#isOpenBGM) return;
    loadClip(path, clip => {
      if (!AudioManager.#isOpenBGM || path !== AudioManager.#backBGMPaths.at(-1)) return;
      const source = AudioManager.#source();
      source.clip = clip;
      source.play();
    });
  }

  /** Back to the music before. */
  static playBGMBack(): void {
    AudioManager.#backBGMPaths.pop();
    AudioManager.#playTopAgain();
  }

  static playEFT(path: string): void {
    if (!path || !AudioManager.#isOpenEFT) return;
    loadClip(path, clip => {
      if (AudioManager.#isOpenEFT) AudioManager.#source().playOneShot(clip, AudioManager.#mix(AudioManager.#volumeEFT));
    });
  }

  static isBGMEnabled(): boolean {
    return AudioManager.#isOpenBGM;
  }
  static isEFTEnabled(): boolean {
    return AudioManager.#isOpenEFT;
  }

  static setBGMEnabled(on: boolean): void {
    if (on === AudioManager.#isOpenBGM) return;
    AudioManager.#isOpenBGM = on;
    if (on) AudioManager.#playTopAgain();
    else AudioManager.#destroySource();
  }

  /** The clicks of buttons follow the sounds. */
  static setEFTEnabled(on: boolean): void {
    AudioManager.#isOpenEFT = on;
    GRoot.inst.volumeScale = on ? 1 : 0;
  }

  static setBGMPause(pause: boolean): void {
    const source = AudioManager.#sourceBGM;
    if (!source || source.playing !== pause) return;
    if (pause) source.pause();
    else source.play();
  }

  static setALLVolume(volume: number): void {
    AudioManager.#volumeALL = volume;
    AudioManager.setBGMVolume(AudioManager.#volumeBGM);
  }
  static setBGMVolume(volume: number): void {
    AudioManager.#volumeBGM = volume;
    if (AudioManager.#sourceBGM) AudioManager.#sourceBGM.volume = AudioManager.#mix(volume);
  }
  static setEFTVolume(volume: number): void {
    AudioManager.#volumeEFT = volume;
  }

  static clear(): void {
    AudioManager.#destroySource();
    AudioManager.#backBGMPaths = [];
  }

  /** 0 to 1, from two volumes up to 100. */
  static #mix(volume: number): number {
    return (AudioManager.#volumeALL * volume) / 10_000;
  }

  static #playTopAgain(): void {
    const path = AudioManager.#backBGMPaths.pop();
    if (path === undefined) AudioManager.#destroySource();
    else AudioManager.playBGM(path);
  }

  static #source(): AudioSource {
    if (!AudioManager.#sourceBGM) {
      AudioManager.#sourceBGM = host.audio.createSource();
      AudioManager.#sourceBGM.loop = true;
      AudioManager.#sourceBGM.volume = AudioManager.#mix(AudioManager.#volumeBGM);
    }
    return AudioManager.#sourceBGM;
  }

  static #destroySource(): void {
    AudioManager.#sourceBGM?.destroy();
    AudioManager.#sourceBGM = null;
  }
}

/** A sound that can't be loaded is left out. */
const loadClip = (path: string, done: (clip: AudioClip) => void): void =>
  ResourceManager.getResourceAsync(asset => asset && done(asset.clip), path, 'sound');
