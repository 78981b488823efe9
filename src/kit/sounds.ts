import type { AudioSource } from '../engine/host';
import { host } from '../engine/stage';
import { itemOf } from './registry';

let source: AudioSource | null = null;

/** The interface's own sounds. */
export const sounds = {
  /** 0 to 1. */
  volume: 1,

  /** Plays a loaded sound of a package by its address. */
  play(url: string): void {
    const item = url && sounds.volume > 0 ? itemOf(url) : undefined;
    const clip = item?.owner.getClip(item);
    if (!clip) return;
    source ??= host.audio.createSource();
    source.playOneShot(clip, sounds.volume);
  },

  release(): void {
    source?.destroy();
    source = null;
  },
};
