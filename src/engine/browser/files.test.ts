/*
 * Checks the reader of built files against real output: a stubbed `fetch` answers from
 * `build/served`, and the bytes are compared with `build/assets`, so a build has to exist first.
 * The module under test keeps its index and opened packs from one test to the next; tests that
 * need it empty reset the modules and import it anew.
 */
import { readFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { files } from './files';

/** The server, which names every file that is fetched. */
const serve = (fails: (name: string) => boolean = () => false): string[] => {
  const fetched: string[] = [];
  vi.stubGlobal('fetch', async (address: string) => {
    const name = address.replace(/^assets\//, '');
    // Records the name without its changing part, so that `game-1a2b.pack` counts as `game.pack`.
    fetched.push(name.replace(/-\w+(?=\.)/, ''));
    return fails(name) ? new Response('', { status: 503 }) : new Response(readFileSync(`build/served/${name}`));
  });
  return fetched;
};
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const built = (file: string): Uint8Array => new Uint8Array(readFileSync(`build/assets/${file}`));

test('every built file comes as it was built, those that are needed together in one piece, and after a failure again', async () => {
  serve(() => true);
  await expect(files.read('settings.json')).rejects.toThrow('503');
  // Now the index arrives and only the pack fails. A 503 is no `TypeError`, so neither failure is
  // retried after a pause.
  serve(name => name.endsWith('.pack'));
  await expect(files.read('settings.json')).rejects.toThrow('503');

  const fetched = serve();
  await files.fetchAhead(Promise.resolve());
  // The index is absent here because the attempt before has already brought it.
  expect(fetched).toEqual(['logo.pack', 'login.pack', 'game.pack']);
  const names: readonly string[] = JSON.parse(new TextDecoder().decode(await files.read('index.json')));
  const wrong: string[] = [];
  for (const name of names) if (Buffer.compare(await files.read(name), built(name))) wrong.push(name);
  expect(wrong).toEqual([]);
  expect(fetched.filter(name => name.endsWith('.pack'))).toHaveLength(3);

  // What was read once is not kept, and can be had again.
  expect(await files.read('data/Items.json')).toEqual(built('data/Items.json'));
  await expect(files.read('data/Nowhere.json')).rejects.toThrow('data/Nowhere.json');
});

test('a file that the line broke off comes all the same', async () => {
  serve();
  const whole = fetch;
  let breaks = 1;
  // Only a `TypeError` is tried again. The first call uses up the one break, and the next, 300 ms
  // later, reaches the server.
  vi.stubGlobal('fetch', (address: string) => (breaks-- > 0 ? Promise.reject(new TypeError('Failed to fetch')) : whole(address)));
  expect(await files.read('data/Items.json')).toEqual(built('data/Items.json'));
});

test('over a slow line each file can be had before the last one has come', async () => {
  serve();
  const whole = fetch;
  vi.stubGlobal('fetch', async (address: string) => {
    const { body } = await whole(address);
    if (!address.includes('game-')) return new Response(body);
    const [first] =
      (await body
        ?.getReader()
        .read()
        .then(({ value }) => [value])) ?? [];
    // Hands on at most a million bytes and never closes, so the pack never counts as whole. The
    // read can only succeed if a file is given out as soon as its own bytes are there.
    return new Response(new ReadableStream({ start: line => line.enqueue(first?.subarray(0, 1_000_000)) }));
  });
  vi.resetModules();
  const { files } = await import('./files');
  expect(await files.read('data/Activities.json')).toEqual(built('data/Activities.json'));
});

test('what the browser has kept from the last visit lets the first screen go first', async () => {
  vi.resetModules();
  const { files } = await import('./files');
  const fetched = serve();
  const { packs } = JSON.parse(readFileSync('build/served/index.json', 'utf8'));
  // A transfer size of 0 under a pack's full name is what marks it as kept by the browser.
  vi.spyOn(performance, 'getEntriesByType').mockReturnValue(packs.map(({ name }: { name: string }) => ({ name, transferSize: 0 })));
  let open = (): void => {};
  const ahead = files.fetchAhead(
    new Promise<void>(done => {
      open = done;
    }),
  );
  // Time enough to go as far as it can: after the first pack it has to wait for `open`.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(fetched).toEqual(['index.json', 'logo.pack']);
  open();
  await ahead;
  expect(fetched).toEqual(['index.json', 'logo.pack', 'login.pack', 'game.pack']);
});
