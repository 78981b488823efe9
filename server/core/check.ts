import type { RequestName } from '#generated/messages';
import { requestRules } from '#generated/requestRules';
import type { Received } from './handlers';

export const isRequestName = (name: string): name is RequestName => Object.hasOwn(requestRules, name);

/** Looks along a path like "chestSelectArr.index"; a record that is absent lacks nothing inside. */
const isMissing = (content: unknown, [name, ...rest]: readonly string[]): boolean => {
  if (name === undefined) return content === undefined;
  if (Array.isArray(content)) return content.some(entry => isMissing(entry, [name, ...rest]));
  const member: unknown = typeof content === 'object' && content !== null ? Reflect.get(content, name) : undefined;
  return member === undefined ? rest.length === 0 : isMissing(member, rest);
};

const hasNumber = (content: unknown, isMeant: (number: number) => boolean): boolean => {
  if (typeof content === 'number') return isMeant(content);
  return typeof content === 'object' && content !== null && Object.values(content).some(value => hasNumber(value, isMeant));
};

/** Messages can bring larger numbers than they can be written with: whatever kept one could not be told to anybody any more. */
export const isTooLarge = (number: number): boolean => Math.abs(number) > Number.MAX_SAFE_INTEGER;
/** Ids, counts and flags are never negative; only the tools for tests may take something away. */
const isNegative = (number: number): boolean => number < 0;

/** The codec has seen to the types; here everything that the request needs is there, and in its range. */
export const isSound = <N extends RequestName>(name: N, content: unknown): content is Received<N> => {
  const { required, debug } = requestRules[name];
  const isOutOfRange = (number: number) => isTooLarge(number) || (!debug && isNegative(number));
  return !required.some(path => isMissing(content, path.split('.'))) && !hasNumber(content, isOutOfRange);
};
