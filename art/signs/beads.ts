/*
 * Pairs bead numbers with a tone and a mark, and draws such a pair as a hanging bead centred on
 * 0,0. The drawing function takes one entry of the table and works out its lighter and darker
 * shades from that single tone.
 */
import { deep, disc, gem, gold, oval, pale, red, soft } from '../kit/hand';
import { dipper, dragonMark, type Marked, taiji, tigerMark } from './badges';
import { glyphOf, shell } from './glyphs';
import { cutOut } from './states';
import { cord, halo, put, solid } from './strokes';

/** The beads of the mind, by their number: tone and mark. */
export const beads: Readonly<Record<string, Marked>> = {
  1: ['#3f7f74', shell],
  2: ['#3fa866', dragonMark],
  3: ['#a9b6c4', tigerMark],
  4: ['#e8502e', glyphOf('rise')],
  5: ['#4a5fd0', dipper],
  6: ['#e8a92e', taiji],
};
/**
 * Later parts paint over earlier ones, so the mark has to follow the disc and the white shine has
 * to follow the mark. A mark that reaches 17 units from its middle grows to about 19 at scale
 * 1.14, which stays well inside the disc of 34.
 */
export const bead = ([tone, mark]: Marked) =>
  halo(pale(tone, 0.3), 0, 0, 46, 1) +
  cord(gold, 4, 'M0,-43V-32') +
  solid(tone, disc(34, 1), oval(pale(tone, 0.35), 0, 20, 26, 16, soft(0.6)) + oval(deep(tone, 0.35), 0, -30, 40, 22, soft(0.35)), 5) +
  put(0, 3, cutOut('m', mark), 1.14) +
  oval('#fff', -14, -19, 8, 4.6, ' opacity=".8" transform="rotate(-32 -14 -19)"') +
  solid(gold, 'M-9,-38L9,-38L7,-30L-7,-30Z', '', 1) +
  gem(red, 0, -41, 3.4);
