/** States of mails. */
export const mailState = { unread: 0, read: 1, taken: 2 } as const;
