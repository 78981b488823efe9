/**
 * Accepts a reward text and does nothing with it.
 */
export const showJumpItems = (_reward: { readonly bonuseString: string }): void => {};
