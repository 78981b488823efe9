export { escapeMarkup } from '../../kit/markup';

/** Fills {0}, {1} … of a text. What is missing stays empty. */
export const stringFormat = (format: string, values: readonly unknown[]): string =>
  format.replace(/\{(\d+)\}/g, (_, index) => {
    const value = values[Number(index)];
    return value === undefined || value === null ? '' : String(value);
  });

export const base64Encode = (text: string): string => {
  let bytes = '';
  for (const byte of new TextEncoder().encode(text)) bytes += String.fromCharCode(byte);
  return btoa(bytes);
};

export const base64Decode = (text: string): string =>
  new TextDecoder().decode(Uint8Array.from(atob(text), character => character.charCodeAt(0)));

/** Letters, digits and "_" make an account or a password; anything else is illegal. */
export const regAc = /^[A-Za-z0-9_]+$/;
export const illegalAccount = (account: string): boolean => !regAc.test(account);

/** How wide a name is written: characters outside ASCII count twice. */
export const getUTF8Count = (text: string): number => {
  let count = 0;
  for (let index = 0; index < text.length; index++) count += text.charCodeAt(index) < 128 ? 1 : 2;
  return count;
};
