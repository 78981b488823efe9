/** Whether a text carries markup: colours, sizes or pictures. */
export const isUBBText = (text: string): boolean => /color|size|img/.test(text);
