/*
 * Sends a small program through a Vite build with the plugin and runs what comes out. The text
 * must be free of private names, and the exported values must be those that the classes would give
 * with them.
 */
import { build } from 'vite';
import { expect, test } from 'vitest';
import { plainNames } from './plainNames.mjs';

/**
 * Parent and Child both have #name and #loud, one a getter and the other a method, so names mixed
 * up between classes would change the results.
 */
const program = `
  class Parent {
    #name = 'parent';
    static #count = 0;
    static count = () => Parent.#count;
    constructor() { Parent.#count++; }
    get #loud() { return this.#name.toUpperCase(); }
    parent() { return this.#loud; }
    static isOne(other: object) { return #name in other; }
  }
  class Child extends Parent {
    #name = 'child';
    #loud() { return this.#name + '!'; }
    inner = new (class { #name = 'inner'; tell = (child: Child) => this.#name + ' of ' + child.#loud(); })();
    child() { return this.inner.tell(this); }
  }
  const child = new Child();
  export default [child.parent(), child.child(), Parent.count(), Parent.isOne(child), Parent.isOne({})];`;

test('private names mean what they meant, each in its class', async () => {
  // Serves the program from memory; its id ends in .ts because the plugin's filter asks for that.
  const given = { name: 'given', resolveId: (id: string) => (id === 'given.ts' ? id : null), load: () => program };
  const input = { input: 'given.ts', preserveEntrySignatures: 'strict' } as const;
  const built = await build({
    configFile: false,
    logLevel: 'silent',
    plugins: [given, plainNames],
    build: { write: false, rolldownOptions: input },
  });
  const [{ code = '' } = {}] = 'output' in built ? built.output.map(file => ('code' in file ? file : { code: '' })) : [];
  expect(code).not.toContain('#');
  // The count is 1 because creating the one Child runs Parent's constructor once.
  expect((await import(`data:text/javascript,${encodeURIComponent(code)}`)).default).toEqual(['PARENT', 'inner of child!', 1, true, false]);
});
