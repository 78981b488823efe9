import { md5 } from 'js-md5';
import { postException } from './services';
import { BUILD_CURRENT } from './updateDocument';

/** Digests of the error texts that have been reported. */
const jsExceptions = new Set<string>();

export const clearExceptions = (): void => jsExceptions.clear();

/** Reports each distinct text once. The player sees nothing of it. */
export const onJsException = (text: string): void => {
  const key = md5(text);
  if (jsExceptions.has(key)) return;
  jsExceptions.add(key);
  postException(BUILD_CURRENT, text);
};

export const postGameError = (error: unknown): void => {
  const text = error instanceof Error ? (error.stack ?? error.message) : String(error);
  console.error(text);
  onJsException(text);
};
