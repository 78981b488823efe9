/*
 * Encrypts named texts with AES-GCM and keeps them in one IndexedDB store, where the key object
 * lies beside them. Creating the vault at once opens the database and finds or makes the key;
 * saving and loading then wait on those two shared promises. Where the page lacks a secure context
 * or IndexedDB, unencrypted session storage takes its place, and `lasts` tells callers which one
 * they got.
 */
import type { CredentialStore } from '../host';

const secrets = 'secrets';
/**
 * Shares the store with the secrets, so no text may be saved under this name.
 */
const keyName = '#key';

interface Secret {
  readonly iv: Uint8Array<ArrayBuffer>;
  readonly text: ArrayBuffer;
}

const answer = <T>(request: IDBRequest<T>): Promise<T> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const openDatabase = async (): Promise<IDBDatabase> => {
  const request = indexedDB.open('credentials', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(secrets);
  return answer(request);
};

/** Texts encrypted under a key that the browser uses but never gives out. */
class Vault implements CredentialStore {
  readonly lasts = true;
  readonly #database = openDatabase();
  /**
   * Must stay below `#database`: the search reads through that field at once.
   */
  readonly #key = this.#findKey();

  constructor() {
    // Whoever saves or loads hears of it.
    this.#key.catch(() => undefined);
  }

  async save(name: string, text: string): Promise<void> {
    // AES-GCM must not meet the same iv twice under one key, so each save draws a new one and
    // stores it for `load`.
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const encrypted = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await this.#key, new TextEncoder().encode(text));
    await this.#write(name, { iv, text: encrypted } satisfies Secret);
  }

  async load(name: string): Promise<string | null> {
    const secret: Secret | undefined = await this.#read(name);
    if (!secret) return null;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: secret.iv }, await this.#key, secret.text);
    return new TextDecoder().decode(text);
  }

  async #findKey(): Promise<CryptoKey> {
    const known: CryptoKey | undefined = await this.#read(keyName);
    if (known) return known;
    // `false` forbids exporting the key; IndexedDB can store the object all the same.
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    await this.#write(keyName, key);
    return key;
  }

  async #read(name: string): Promise<ReturnType<typeof JSON.parse>> {
    return answer((await this.#database).transaction(secrets).objectStore(secrets).get(name));
  }

  async #write(name: string, value: unknown): Promise<void> {
    await answer((await this.#database).transaction(secrets, 'readwrite').objectStore(secrets).put(value, name));
  }
}

/** A page without a secure context has no encryption: what it keeps ends with the session. */
const forThisSession: CredentialStore = {
  async save(name, text) {
    sessionStorage.setItem(`credential:${name}`, text);
  },
  async load(name) {
    return sessionStorage.getItem(`credential:${name}`);
  },
  lasts: false,
};

export const createCredentials = (): CredentialStore => (isSecureContext && 'indexedDB' in globalThis ? new Vault() : forThisSession);
