/** What an empty field says, in the colour of all prompts. */
export const promptOf = (words: string): string => `[color=#76684f]${words}[/color]`;
