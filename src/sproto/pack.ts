/*
 * Shortens bytes by dropping the zeros in each group of eight, and restores them. Input that is no
 * multiple of eight comes back with zeros behind it: 10 bytes return as 16. unpack measures its
 * input first, which also refuses a cut-off one before any byte is copied.
 */
import { SprotoError } from './model';

/** Leaves out zero bytes: each group of eight becomes a byte that says which of them are not zero, and those bytes. */
export const pack = (bytes: Uint8Array): Uint8Array => {
  const groups = Math.ceil(bytes.length / 8);
  // At worst every group stays whole, with two bytes of run head for each 256 of them.
  const packed = new Uint8Array(groups * 8 + Math.ceil(groups / 256) * 2 + groups);
  let at = 0;
  // Place of the open run's count byte, or -1 when the last group was not a whole one.
  let run = -1;
  for (let group = 0; group < groups; group++) {
    const start = group * 8;
    const end = Math.min(start + 8, bytes.length);
    let mask = 0;
    // Bit 0 stands for the first byte: 0 5 0 0 7 0 0 0 gives the mask 0x12 and packs to 0x12 5 7.
    // A short last group cannot reach 0xff.
    for (let index = start; index < end; index++) if (bytes[index] !== 0) mask |= 1 << (index - start);
    if (mask === 0xff) {
      // The count byte holds the groups after the first, so a run ends at 256 groups: 300 make one
      // with 255 and one with 43.
      if (run < 0 || packed[run] === 0xff) {
        packed[at++] = 0xff;
        run = at++;
        packed[run] = 0;
      } else packed[run] = (packed[run] ?? 0) + 1;
      packed.set(bytes.subarray(start, end), at);
      at += 8;
      continue;
    }
    run = -1;
    packed[at++] = mask;
    for (let index = start; index < end; index++) if (bytes[index] !== 0) packed[at++] = bytes[index] ?? 0;
  }
  return packed.slice(0, at);
};

const countBits = (mask: number): number => {
  let count = 0;
  // Each step clears the lowest bit that is set.
  for (let rest = mask; rest; rest &= rest - 1) count++;
  return count;
};

const unpackedLength = (packed: Uint8Array): number => {
  let length = 0;
  let at = 0;
  while (at < packed.length) {
    const mask = packed[at++] ?? 0;
    // Without its count byte the run is NaN, which is falsy, so `at` moves past the end and the
    // check below throws.
    const run = mask === 0xff ? ((packed[at++] ?? Number.NaN) + 1) * 8 : 0;
    at += run || countBits(mask);
    length += run || 8;
  }
  if (at !== packed.length) throw new SprotoError('a packed message ends within a group');
  return length;
};

export const unpack = (packed: Uint8Array): Uint8Array => {
  const bytes = new Uint8Array(unpackedLength(packed));
  let at = 0;
  let to = 0;
  while (at < packed.length) {
    const mask = packed[at++] ?? 0;
    if (mask === 0xff) {
      const size = ((packed[at++] ?? 0) + 1) * 8;
      bytes.set(packed.subarray(at, at + size), to);
      at += size;
      to += size;
      continue;
    }
    for (let bit = 0; bit < 8; bit++) if (mask & (1 << bit)) bytes[to + bit] = packed[at++] ?? 0;
    to += 8;
  }
  return bytes;
};
