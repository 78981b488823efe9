/** What belongs to the character before it: accents, skin colours, and whatever joins small pictures into one. */
const attached = /[\p{M}\p{Emoji_Modifier}\p{Regional_Indicator}\u200D]/u;
const signs = /\p{Regional_Indicator}{2}|.(?:[\p{M}\p{Emoji_Modifier}]|\u200D\p{Extended_Pictographic}?)*/gsu;
/** The characters as a reader counts them. */
export const signsOf = (text: string): Iterable<string> => (attached.test(text) ? (text.match(signs) ?? []) : text);
