/*
 * Runs the path from files to faults, documents and types on small data folders made for each
 * test. The helper writes the files, reads them back with the real reader and joins the faults of
 * reading, references and keys in that order. One test fixes the shape of the documents, the other
 * the exact texts and order of the faults.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { checkKeys, checkReferences } from './check';
import { readData } from './data';
import { readRules } from './sheets';
import { toDocument, toTypes } from './write';

/** Reads a data folder with these files; "|" stands for a tab. */
const read = async (files: Readonly<Record<string, string>>) => {
  // Each call has its own folder, which is removed below even if reading throws.
  const folder = await mkdtemp(join(tmpdir(), 'tables-'));
  try {
    for (const [name, text] of Object.entries(files)) await writeFile(join(folder, `${name}.tsv`), text.replaceAll('|', '\t'));
    const data = await readData(folder);
    const [references, keys] = [await readRules(folder, 'references'), await readRules(folder, 'keys')];
    // "tea_1" is here for the stem "tea_", which is looked up with quality 1 added.
    const pictures = new Set(['tea_1', 'boat']);
    return {
      data,
      faults: [...data.faults, ...checkReferences(data, references, pictures), ...checkKeys(data, keys)].map(({ text }) => text),
    };
  } finally {
    await rm(folder, { recursive: true });
  }
};

test('each table gets the nesting that its readers expect', async () => {
  const { data, faults } = await read({
    'Items.item': 'id|name\n1|tea\n',
    'Items.item.boats': 'id|name|speed\n2|boat|9\n',
    'Pet.root': 'level_limit\n200\n',
    'Pet.items': 'id\n7\n',
    'Pet.specialGuarantees': 'id\n8\n',
    'Funds.level.root': 'name\nfund\n',
    'Funds.level': 'id\n1\n',
    'Vein.attrs': 'id\n',
    'Activities.109.root': 'name\ntower\n',
    'Activities.109.tier': 'id\n3\n',
    'Activities.20.tier': 'id\n',
  });
  expect(faults).toEqual([]);
  expect(toDocument(data, 'Items')).toEqual({
    _root: [
      {
        _item: [
          { id: '1', name: 'tea' },
          { id: '2', name: 'boat', speed: '9' },
        ],
      },
    ],
  });
  // Rows sit one level deeper here than in Items, and the name of the inner list depends on the
  // section: `_items` in one, `_item` in the other.
  expect(toDocument(data, 'Pet')).toEqual({
    _root: [{ level_limit: '200', _items: [{ _items: [{ id: '7' }] }], _specialGuarantees: [{ _item: [{ id: '8' }] }] }],
  });
  expect(toDocument(data, 'Funds')).toEqual({ _root: [{ _level: [{ name: 'fund', _item: [{ id: '1' }] }] }] });
  // Activity 20 has a header but neither rows nor settings, so it does not appear.
  expect(toDocument(data, 'Activities')).toEqual({
    _root: [{ _activity: [{ id: '109', name: 'tower', _tier: [{ _item: [{ id: '3' }] }] }] }],
  });
  // A section with a header alone stays as an empty element, and a table without any file still
  // gets its root.
  expect(toDocument(data, 'Vein')).toEqual({ _root: [{ _attrs: [[]] }] });
  expect(toDocument(data, 'Effect')).toEqual({ _root: [[]] });
  // The tea row comes from a file without `speed`, which makes that column optional.
  expect(toTypes(data)).toContain('readonly name: string;\n  readonly speed?: string;');
});

test('what does not fit is named, and the rest stands', async () => {
  const { data, faults } = await read({
    'Item.item': 'id\n1\n',
    'Items.item': 'id|icon|data|kind\n100001|boat|100002,100003|chest\n100002|tea_||\n100002|raft|9|other\n100004\n',
    'Items.item.more': 'id|icon\n5|boat\n',
    'Vein.level': 'level\n1\n2\n4\n',
    references: 'column|names|when|form\nItems.item.icon|picture||\nItems.item.data|object|kind=chest|\nItems.item.cost|object||\n',
    keys: 'section|key|levels\nVein.level|level|level\n',
  });
  // The order is part of the test: unknown tables come first, then faults in sheets, references
  // and keys. The 9 in the raft row is not reported, because its kind is not chest. The two spaces
  // after `cost` surround an empty form.
  expect(faults).toEqual([
    'Item.item.tsv: there is no table Item',
    'Items.item.tsv: line 5 has 1 cells for 4 columns',
    'Items.item.more.tsv: lacks data, kind',
    'Items.item.icon of 100002 raft: there is no picture raft',
    'Items.item.data of 100001 boat: there is no object 100003',
    'references: Items.item.cost  does not exist',
    'Items.item: id 100002 stands twice',
    'Vein.level: level 4 leaves a gap after level 2',
  ]);
  // Both rows with id 100002 stay, since a repeated key is reported but not removed; the short
  // line and the whole `more` file are left out.
  expect(data.sections.get('Items.item')?.rows).toHaveLength(3);
});
