import { report } from '../engine/report';
import { host } from '../engine/stage';

type Texts = Record<string, string>;
interface Root {
  /** What holds for everybody on this device. */
  readonly global: Texts;
  /** What each player has chosen, by the role's id. */
  readonly user: Record<string, Texts>;
}

const KEY = 'LOCALEUSER_ROOT';
/** Where a document goes that could not be read. */
const BROKEN_KEY = 'LOCALEUSER_ROOT_BROKEN';

let root: Root | undefined;
let userid = '';

/** Keys may have any name, so nothing is inherited: a player without a setting "constructor" has none. */
const plain = <T>(entries: Iterable<readonly [string, T]> = []): Record<string, T> => {
  const record: Record<string, T> = Object.create(null);
  for (const [key, value] of entries) record[key] = value;
  return record;
};

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const textsOf = (value: unknown): Texts =>
  plain(isRecord(value) ? Object.entries(value).flatMap(([key, text]) => (typeof text === 'string' ? [[key, text] as const] : [])) : []);

const parse = (text: string): Root => {
  const value: unknown = JSON.parse(text);
  if (!isRecord(value) || !isRecord(value.global) || !isRecord(value.user)) throw new Error('the settings lack a part');
  return { global: textsOf(value.global), user: plain(Object.entries(value.user).map(([id, texts]) => [id, textsOf(texts)])) };
};

/** Only texts are kept, and no empty ones: some of what is asked to be kept comes from records that may hold numbers. */
const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** A device that forbids or has filled its storage still plays; it only forgets. */
const attempt = <T>(work: () => T): T | undefined => {
  try {
    return work();
  } catch (error) {
    report(error);
    return undefined;
  }
};

const load = (): Root => {
  const stored = attempt(() => host.store.get(KEY));
  const read = stored ? attempt(() => parse(stored)) : undefined;
  if (stored && !read) attempt(() => host.store.set(BROKEN_KEY, stored));
  return read ?? { global: plain(), user: plain() };
};

const ofUser = (): Texts | undefined => {
  if (!userid) return undefined;
  const { user } = LocaleUser.getSafeRoot();
  user[userid] ??= plain();
  return user[userid];
};

/** The settings that stay on this device. They change in memory; `flush` writes them down. Only texts are kept, and no empty ones. */
export const LocaleUser = {
  getSafeRoot: (): Root => (root ??= load()),

  setGlobal(key: string, value: string): void {
    if (isText(key) && isText(value)) LocaleUser.getSafeRoot().global[key] = value;
  },
  getGlobal: (key: string): string | undefined => LocaleUser.getSafeRoot().global[key],
  /** Sets it and writes it down. */
  saveGlobal(key: string, value: string): void {
    LocaleUser.setGlobal(key, value);
    LocaleUser.flush();
  },
  removeGlobal(key: string): void {
    delete LocaleUser.getSafeRoot().global[key];
  },

  /** Whose settings `setUser` and `getUser` mean from now on. */
  setUserId(id: string): void {
    if (isText(id)) userid = id;
  },
  setUser(key: string, value: string): void {
    const texts = ofUser();
    if (texts && isText(key) && isText(value)) texts[key] = value;
  },
  saveUser(key: string, value: string): void {
    LocaleUser.setUser(key, value);
    LocaleUser.flush();
  },
  getUser: (key: string): string | undefined => ofUser()?.[key],

  flush(): void {
    const text = JSON.stringify(LocaleUser.getSafeRoot());
    attempt(() => host.store.set(KEY, text));
  },
  /** Forgets all settings of all players; what others keep in the same storage stays. */
  deleteAll(): void {
    root = undefined;
    for (const key of [KEY, BROKEN_KEY]) attempt(() => host.store.remove(key));
  },
};
