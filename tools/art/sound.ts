/** Makes the game's music and sounds small: MP3, which every browser can play. */
import { createMp3Encoder } from 'wasm-media-encoders';
import type { Sound } from '../../art/kit/types';
import { sounds } from '../../art/sounds/effects';
import { music } from '../../art/sounds/music';

/** Samples a second. Music at that bitrate has no higher ones, and takes its memory by them. */
const musicRate = 24_000;

/** MP3 begins and ends with a little silence, so music hears its own start again after its end, and loops within that. */
const again = 0.3;
const loopStart = 0.15;

const repeated = (samples: Float32Array, count: number): Float32Array => {
  const all = new Float32Array(samples.length + count);
  all.set(samples);
  all.set(samples.subarray(0, count), samples.length);
  return all;
};

/** Where to loop, as a comment at the head of the file: "LOOP", both ends in seconds, and the samples a second. */
const loopTag = (seconds: number): Uint8Array => {
  const text = `\0LOOP\0${loopStart} ${(loopStart + seconds).toFixed(6)} ${musicRate}`;
  const tag = Buffer.alloc(20 + text.length);
  tag.write('ID3\x03\0\0\0\0\0', 0, 'latin1');
  tag[9] = 10 + text.length;
  tag.write('TXXX', 10, 'latin1');
  tag.writeUInt32BE(text.length, 14);
  tag.write(text, 20, 'latin1');
  return tag;
};

const encode = async (
  { rate, left, right }: Sound,
  quality: { readonly bitrate: 64; readonly outputSampleRate: typeof musicRate } | { readonly vbrQuality: number },
): Promise<Uint8Array> => {
  const encoder = await createMp3Encoder();
  const mono = left === right;
  encoder.configure({ sampleRate: rate, channels: mono ? 1 : 2, ...quality });
  // What the encoder returns lies in its own memory until the next call.
  const first = encoder.encode(mono ? [left] : [left, right]).slice();
  return Buffer.concat([first, encoder.finalize()]);
};

export const buildSound = async (name: string): Promise<Uint8Array> => {
  const piece = music[name]?.();
  if (piece) {
    const count = Math.round(again * piece.rate);
    const longer = { rate: piece.rate, left: repeated(piece.left, count), right: repeated(piece.right, count) };
    return Buffer.concat([loopTag(piece.left.length / piece.rate), await encode(longer, { bitrate: 64, outputSampleRate: musicRate })]);
  }
  const sound = sounds[name]?.();
  if (!sound) throw new Error(`Nobody made the sound ${name}`);
  return encode(sound, { vbrQuality: 6 });
};
