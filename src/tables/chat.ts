/** From this level on, or after a payment, nobody is held for repeating himself. */
export const trustedLevel = 80;
