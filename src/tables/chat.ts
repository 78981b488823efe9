/** From this level on one is heard. */
export const CHATMONEY_NUM_LEVEL = 50;
/** From this level on, or after a payment, nobody is held for repeating himself. */
export const trustedLevel = 80;
