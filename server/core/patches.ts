import { createHash } from 'node:crypto';

interface Version {
  readonly ver: string;
  readonly md5: string;
}

const listNames = { and: 'versions_and', ios: 'versions_ios', win: 'versions' } as const;

/** Archives that bring an older client up to date, by names like "and/13092_13150.zip". */
export class Patches {
  readonly #archives = new Map<string, Uint8Array>();

  get size(): number {
    return this.#archives.size;
  }

  add(name: string, archive: Uint8Array): void {
    if (!/^(and|ios|win)\/\d+_\d+\.zip$/.test(name)) throw new Error(`"${name}" is no patch: and/OLD_NEW.zip is`);
    this.#archives.set(name, archive);
  }

  read(name: string): Uint8Array {
    const archive = this.#archives.get(name);
    if (!archive) throw new Error(`there is no patch "${name}"`);
    return archive;
  }

  /** The lists of the update document: the digest of a patch stands at the version that it starts from. */
  versions(): { readonly [list: string]: readonly Version[] } {
    const lists: Record<string, Version[]> = { versions: [], versions_and: [], versions_ios: [] };
    for (const [system, list] of Object.entries(listNames)) {
      const newest = new Set<string>();
      for (const [name, archive] of this.#archives) {
        const [, found, from = '', to = ''] = /^(\w+)\/(\d+)_(\d+)/.exec(name) ?? [];
        if (found !== system) continue;
        lists[list]?.push({ ver: from, md5: createHash('md5').update(archive).digest('hex') });
        newest.add(to);
      }
      for (const ver of newest) lists[list]?.push({ ver, md5: '*' });
    }
    return lists;
  }
}
