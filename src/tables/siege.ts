/** So many clans of each server take part. */
export const clansEachServer = 12;

/** So many times his own power each defender can bear, before the walls add to it. */
export const endurance = 20;

/** The top of the treasure tower: its way up leads to the bottom. */
export const lastTier = 9;
