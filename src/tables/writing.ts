/** What players write, as client and server both read it. */

/** Controls, selectors, fillers, and whatever else is drawn as nothing or as a hair of space. */
const nothing = /[\p{C}\p{Default_Ignorable_Code_Point}\u2000-\u200A\u202F\u205F\u2800\uFFFC\u{1D159}]/gu;
/** A phone's own emoji come with such signs, which belong to them. */
const emoji = /\p{Extended_Pictographic}\p{Emoji_Modifier}?\uFE0F?\u200D?/gu;
const emojiOrNothing = new RegExp(`(${emoji.source})|${nothing.source}`, 'gu');

/** A text without what nobody sees. */
export const visible = (text: string): string => text.replace(emojiOrNothing, '$1');

/** What is left of a name to the eye: two that share it cannot be told apart, since the same signs can be written in several ways. Empty for a blank. */
export const looksOf = (text: string): string => text.replace(nothing, '').normalize('NFKC').replace(/\s/g, '');

/** Whether one of the words is in a text. */
export const hasWord = (words: readonly string[], text: string): boolean => words.some(word => word !== '' && text.includes(word));
