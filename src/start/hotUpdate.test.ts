/*
 * Checks the helpers of the hot update one by one: which patch is due, when a partial download may
 * go on, which archives are refused, how the digest is compared and what may be deleted. Disks are
 * plain objects, mostly `none` with single methods replaced, so no real file is touched.
 */
import { zipSync } from 'fflate';
import { md5 } from 'js-md5';
import { expect, test } from 'vitest';
import type { Files } from '../foundation/platform/machine';
import { duePatch, forgetPatches, isSound, readPatch, settleDownload } from './hotUpdate';

/**
 * The newest stands in the middle, and numbers are mixed with strings, so neither the order nor
 * the type of `ver` may matter.
 */
const versions = [
  { ver: 13092, md5: 'a' },
  { ver: '13150', md5: 'b' },
  { ver: 13120, md5: 'c' },
];
const patchUrl = 'http://files/';

// In each patch the name runs from the current version to the newest, while the digest is that of
// the current one: from 13120 to 13150 it is 'c', not 'b'.
test.each([
  [
    'from an old version',
    { patchUrl, versions_and: versions },
    'and',
    '13092',
    { name: '13092_13150', url: `${patchUrl}and/13092_13150.zip`, md5: 'a' },
  ],
  [
    'without a list of its own',
    { patchUrl, versions },
    'ios',
    '13120',
    { name: '13120_13150', url: `${patchUrl}ios/13120_13150.zip`, md5: 'c' },
  ],
  ['from the newest', { patchUrl, versions }, 'win', '13150', undefined],
  ['from a version that is not listed', { patchUrl, versions }, 'and', '1', undefined],
  ['without any list', {}, 'and', '1', undefined],
])('the patch %s', (_what, document, system, current, patch) => {
  expect(duePatch(document, system, current)).toEqual(patch);
});

test('an unfinished download goes on only for the same patch', () => {
  const written = new Map<string, string | Uint8Array>();
  const files: Pick<Files, 'exists' | 'readText' | 'remove' | 'write'> = {
    exists: path => written.has(path),
    readText: path => String(written.get(path)),
    remove: path => void written.delete(path),
    write: (path, content) => void written.set(path, content),
  };
  // `files` is spread last and so replaces the empty methods of `none`. That constant is declared
  // further down, which works because settle runs only inside the test.
  const settle = (name: string) => settleDownload({ ...none, ...files }, 'match', 'zip.tmp', name);
  settle('1_2');
  written.set('zip.tmp', 'half');
  settle('1_2');
  expect([...written]).toEqual([
    ['match', '1_2'],
    ['zip.tmp', 'half'],
  ]);
  // Another patch name: the half file is thrown away and the note now says '1_3'.
  settle('1_3');
  expect([...written]).toEqual([['match', '1_3']]);
});
const none: Files = {
  exists: () => false,
  readText: () => '',
  readBytes: () => new Uint8Array(),
  write() {},
  remove() {},
  isDirectory: () => true,
  makeDirectory() {},
  removeDirectory() {},
};

/**
 * Packs one byte under each name and reads it back, giving the names, or undefined when the
 * archive is refused.
 */
const read = (names: readonly string[]) =>
  new Promise(resolve =>
    readPatch(zipSync(Object.fromEntries(names.map(name => [name, new Uint8Array([1])]))), entries =>
      resolve(entries?.map(([name]) => name)),
    ),
  );

test('a patch with one name that leads out of its folder is refused whole', async () => {
  // Two dots inside a name are harmless; only '..' as a step of the path leads out.
  expect(await read(['src/a.js', 'b..js'])).toEqual(['src/a.js', 'b..js']);
  // These climb out directly or after one step in, start at the root, name a drive, or climb with
  // backslashes. The good 'ok' beside them doesn't save the archive.
  for (const name of ['../x', 'a/../../x', '/etc/x', 'C:x', 'a\\..\\x']) expect(await read(['ok', name])).toBeUndefined();
  // Bytes that are no archive give undefined too, rather than an exception.
  expect(await new Promise(resolve => readPatch(new Uint8Array([1, 2, 3]), resolve))).toBeUndefined();
});

test('a patch is checked by its digest unless none is asked for', () => {
  const patch = new Uint8Array([1, 2]);
  // '*' accepts any bytes; any other value has to equal the digest.
  expect([isSound(patch, md5(patch)), isSound(patch, 'x'), isSound(patch, '*')]).toEqual([true, false, true]);
});

test('with the patches nothing else is thrown away', () => {
  const removed: string[] = [];
  // A root made of nothing but slashes would take far more than the patches along, so just
  // '/data/game' may reach removeDirectory.
  for (const root of ['', '/', '//', '\\', '/data/game'])
    forgetPatches({ ...none, removeDirectory: path => void removed.push(path) }, root);
  expect(removed).toEqual(['/data/game']);
});
