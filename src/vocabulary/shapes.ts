/** What the members of a constant group may be: `ValueOf<typeof BATTLE_TYPE>`. */
export type ValueOf<T> = T[keyof T];

type Texts = Readonly<Record<string | number, string>>;

/** A table that is also asked for keys it may lack: those it has answer a text, any other may answer none. */
export function lookup<T extends Texts>(texts: T): Readonly<T> & { readonly [key: string | number]: string | undefined } {
  return { __proto__: null, ...texts };
}
