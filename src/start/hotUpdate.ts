import { unzip } from 'fflate';
import { md5 } from 'js-md5';
import { stringFormat } from '../foundation/helpers/text';
import type { Files } from '../foundation/platform/machine';
import type { PatchVersion, UpdateData } from '../foundation/platform/updateDocument';

/** A patch that brings this version to the newest. */
export interface Patch {
  /** Like "13092_13150". */
  readonly name: string;
  readonly url: string;
  /** Of the file, in small hexadecimal digits; "*" when it is not checked. */
  readonly md5: string;
}

const lists = { and: 'versions_and', ios: 'versions_ios' } as const;

/** The patch that is due for this version, if there is one. The digest of a patch stands at the version that it starts from. */
export const duePatch = (document: UpdateData, system: string, current: string): Patch | undefined => {
  const word = system === 'and' || system === 'ios' ? system : 'win';
  const versions = (word === 'win' ? undefined : document[lists[word]]) ?? document.versions ?? [];
  const newest = versions.reduce<PatchVersion | undefined>(
    (best, one) => (best && Number(best.ver) >= Number(one.ver) ? best : one),
    undefined,
  );
  const own = versions.findLast(one => Number(one.ver) === Number(current));
  if (!own || !newest || Number(newest.ver) === Number(own.ver)) return undefined;
  const name = `${current}_${newest.ver}`;
  return { name, url: stringFormat('{0}{1}/{2}.zip', [document.patchUrl, word, name]), md5: own.md5 };
};

/** Keeps what has been fetched of this very patch, and throws away the rest of any other. */
export const settleDownload = (files: Files, matchFile: string, patchTemp: string, patchName: string): void => {
  const isSame = files.exists(matchFile) && files.exists(patchTemp) && files.readText(matchFile) === patchName;
  if (!isSame) for (const file of [matchFile, patchTemp]) if (files.exists(file)) files.remove(file);
  files.write(matchFile, patchName);
};

export const isSound = (patch: Uint8Array, digest: string): boolean => digest === '*' || md5(patch) === digest.toLowerCase();

/** Names that would lead out of the folder that they are unpacked into. */
const leadsOut = (name: string): boolean => /^[/\\]|^[A-Za-z]:|\\|\0/.test(name) || name.split('/').includes('..');

/** The files of a patch by their paths below the writable root. One bad name and the whole patch is refused. */
export const readPatch = (patch: Uint8Array, done: (entries: [name: string, bytes: Uint8Array][] | undefined) => void): void => {
  try {
    unzip(patch, (error, content) => {
      const entries = error ? [] : Object.entries(content);
      done(entries.length === 0 || entries.some(([name]) => leadsOut(name)) ? undefined : entries);
    });
  } catch {
    done(undefined);
  }
};

/** Writes one entry; names that end in a stroke are folders. */
export const writeEntry = (files: Files, root: string, name: string, bytes: Uint8Array): void => {
  const path = `${root}/${name}`;
  const folder = path.slice(0, path.lastIndexOf('/'));
  if (!files.isDirectory(folder)) files.makeDirectory(folder);
  if (!name.endsWith('/')) files.write(path, bytes);
};

/** Throws away all that patches have brought. A root that names nothing, or the whole disk, is left alone. */
export const forgetPatches = (files: Files, root: string): void => {
  if (!/[^/\\]/.test(root)) return;
  files.removeDirectory(root);
  console.log('removeDirectory -> ', root);
};
