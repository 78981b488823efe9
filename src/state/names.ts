/*
 * Judges names and looks for sensitive words in texts. The name check stops at the first fault, so
 * a name both too long and sensitive is told only of its length.
 */
import { getUTF8Count, stringFormat } from '../foundation/helpers';
import { hasWord, looksOf, visible } from '../tables/writing';
import { CHARLENGTH } from '../vocabulary/constants/ui';
import { StrVal } from '../vocabulary/StrVal';
import { LocaleData } from './LocaleData';

export const hasSensitive = (text: string): boolean => hasWord(LocaleData.getSensitiveWords(), text);

/** Why nobody can be called so; empty when the name will do. */
export const faultOfName = (name: string): string => {
  if (!looksOf(name)) return StrVal.LYCREATEROLE.STR1;
  // The message tells half the limit: 12 would be shown as 6.
  if (getUTF8Count(name) > CHARLENGTH.CREATEROLE) return stringFormat(StrVal.COMMON.STR7, [CHARLENGTH.CREATEROLE / 2]);
  return visible(name) !== name || hasSensitive(name) ? StrVal.LYCREATEROLE.STR2 : '';
};
