const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/** Up to these lengths in bytes it takes longer to call the platform's decoder than to do its work: numbers, names, chat. */
const shortNumber = 24;
const shortText = 240;

const codes = new Uint16Array(shortText);

const codeAt = (place: number): number => codes[place] ?? 0;

/** A text made four characters at a time is made in half the time. */
const joinCodes = (count: number): string => {
  let text = '';
  let at = 0;
  for (; at + 4 <= count; at += 4) text += String.fromCharCode(codeAt(at), codeAt(at + 1), codeAt(at + 2), codeAt(at + 3));
  if (at + 2 <= count) {
    text += String.fromCharCode(codeAt(at), codeAt(at + 1));
    at += 2;
  }
  return at < count ? text + String.fromCharCode(codeAt(at)) : text;
};

export const readText = (bytes: Uint8Array, start: number, end: number): string => {
  if (start === end) return '';
  const limit = (bytes[start] ?? 0) < 0x80 ? shortNumber : shortText;
  if (end - start > limit) return decoder.decode(bytes.subarray(start, end));
  let count = 0;
  for (let at = start; at < end; ) {
    const first = bytes[at++] ?? 0;
    if (first < 0x80) {
      codes[count++] = first;
      continue;
    }
    // Three bytes hold every Chinese character; anything else, broken texts included, is left to the decoder.
    const second = bytes[at++] ?? 0;
    const third = bytes[at++] ?? 0;
    const code = ((first & 15) << 12) | ((second & 63) << 6) | (third & 63);
    if (at > end || first >> 4 !== 14 || second >> 6 !== 2 || third >> 6 !== 2 || code < 0x800 || (code >= 0xd800 && code < 0xe000)) {
      return decoder.decode(bytes.subarray(start, end));
    }
    codes[count++] = code;
  }
  return joinCodes(count);
};
