/*
 * Checks the length read from an MP3 file and that a silent source keeps to its clip's duration on
 * the frame clock.
 */
import { expect, test } from 'vitest';
import { frame } from './frame';
import { createHeadlessHost, soundLength } from './headless';

/** Ten frames of an MP3 file, 417 bytes each, behind a comment of 20. */
const file = () => {
  const bytes = new Uint8Array(30 + 4170);
  bytes.set([0x49, 0x44, 0x33, 3, 0, 0, 0, 0, 0, 20]);
  for (let index = 0; index < 10; index++) bytes.set([0xff, 0xfb, 0x90, 0xc4], 30 + index * 417);
  return bytes;
};

test('a silent source plays as long as its file says, pauses included', async () => {
  expect(soundLength(file())).toBeCloseTo((10 * 1152) / 44_100);
  const host = createHeadlessHost();
  const source = host.audio.createSource();
  source.clip = { file: 'audio/song.mp3', duration: 10, source: null };
  source.play();
  frame.run(4000);
  source.pause();
  frame.run(60_000);
  source.play();
  frame.run(5900);
  // By now 4 + 5.9 = 9.9 of the 10 seconds have played; the minute of pause does not count.
  expect(source.playing).toBe(true);
  frame.run(200);
  expect(source.playing).toBe(false);
  // Going on after a pause is not recorded as a second start.
  expect(host.heard).toEqual([{ file: 'audio/song.mp3', volume: 1, loop: false }]);
});
