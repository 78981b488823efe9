const decoder = new TextDecoder();
const encoder = new TextEncoder();

/** Most texts are names and short lists of numbers, for which the platform's decoder costs more than the work itself. */
const shortText = 48;

export const readText = (bytes: Uint8Array, start: number, end: number): string => {
  if (end - start > shortText) return decoder.decode(bytes.subarray(start, end));
  let text = '';
  let at = start;
  while (at < end) {
    const first = bytes[at] as number;
    if (first < 0x80) {
      text += String.fromCharCode(first);
      at++;
      continue;
    }
    // Three bytes hold every Chinese character; anything else, broken texts included, is left to the decoder.
    const second = bytes[at + 1] as number;
    const third = bytes[at + 2] as number;
    const code = ((first & 15) << 12) | ((second & 63) << 6) | (third & 63);
    if (at + 3 > end || first >> 4 !== 14 || second >> 6 !== 2 || third >> 6 !== 2 || code < 0x800 || (code >= 0xd800 && code < 0xe000)) {
      return decoder.decode(bytes.subarray(start, end));
    }
    text += String.fromCharCode(code);
    at += 3;
  }
  return text;
};

/** Writes at `start`, where three bytes for each character must be free; returns the end. */
export const writeText = (bytes: Uint8Array, start: number, text: string): number => {
  const { length } = text;
  if (length > shortText) return start + encoder.encodeInto(text, bytes.subarray(start)).written;
  let at = start;
  for (let index = 0; index < length; index++) {
    const code = text.charCodeAt(index);
    if (code < 0x80) bytes[at++] = code;
    else if (code < 0x800) {
      bytes[at++] = 0xc0 | (code >> 6);
      bytes[at++] = 0x80 | (code & 63);
    } else if (code >= 0xd800 && code < 0xe000) {
      return start + encoder.encodeInto(text, bytes.subarray(start)).written;
    } else {
      bytes[at++] = 0xe0 | (code >> 12);
      bytes[at++] = 0x80 | ((code >> 6) & 63);
      bytes[at++] = 0x80 | (code & 63);
    }
  }
  return at;
};
