/** So many fights wait for a player; then each costs time, or a thing. */
export const fullStamina = 5;

/** What a fighter begins with. The more of it is gone, the weaker he is. */
export const fullEnergy = 500;
