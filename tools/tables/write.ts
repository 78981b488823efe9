/*
 * Turns the joined sections and settings into the nested documents that are written as JSON, and
 * into the TypeScript source for their row types. A document is built from the inside out: rows go
 * into sections, sections into activities or the table, and those into one root element. Settings
 * become plain members of the element they belong to, while names of nested lists start with an
 * underscore. The types come from the same data, with one interface for each section and each
 * owner of settings.
 */
import { type Child, isBare, parseAddress, rowName, type TableDocument } from '../../src/tables/document';
import { type SERVER_TABLE, TABLES, type Table } from '../../src/tables/names';
import type { Data, Section } from './data';

/** An element without columns and children is written as an empty list. */
const element = (members: Record<string, string | readonly Child[]>): Child => (Object.keys(members).length ? members : []);

type Named = readonly [name: string, children: readonly Child[]];

/**
 * Without `owner` this takes the sections of the table itself; with one, those of that activity.
 */
const sectionsOf = (data: Data, table: string, owner?: string) => {
  const members = [...data.sections].flatMap(([address, { rows }]): Named[] => {
    const place = parseAddress(address);
    if (place.table !== table || place.owner !== owner) return [];
    // The rows of a bare section are the list itself, and without rows the member is left out.
    if (isBare(place)) return rows.length ? [[`_${place.section}`, rows]] : [];
    const own = data.settings.get(address)?.rows[0];
    // Other sections get one element around their rows, which also holds their settings. It stays
    // even when both are missing, and is then written as an empty list.
    return [[`_${place.section}`, [element({ ...own, ...(rows.length ? { [`_${rowName(place)}`]: rows } : {}) })]]];
  });
  return Object.fromEntries(members);
};

/** An activity exists once it has settings or rows. */
const activitiesOf = ({ sections, settings }: Data, table: string) => {
  const filled = [...sections, ...settings].filter(([, { rows }]) => rows.length).map(([address]) => parseAddress(address));
  // Ids become numbers so that 20 sorts before 109; as text, 109 would come first.
  const ids = filled.flatMap(({ table: of, owner }) => (of === table && owner !== undefined ? [Number(owner)] : []));
  return [...new Set(ids)].sort((a, b) => a - b).map(String);
};

export const toDocument = (data: Data, table: Table | typeof SERVER_TABLE): TableDocument => {
  const activities = activitiesOf(data, table).map(id => ({
    id,
    ...data.settings.get(`${table}.${id}`)?.rows[0],
    ...sectionsOf(data, table, id),
  }));
  const own = { ...data.settings.get(table)?.rows[0], ...sectionsOf(data, table) };
  // `_activity` is added only if there are activities, so that a table with nothing in it still
  // counts as empty for `element`.
  return { _root: [element(activities.length ? { ...own, _activity: activities } : own)] };
};

const typeName = (address: string) =>
  address
    .split('.')
    .map(part => part.charAt(0).toUpperCase() + part.slice(1))
    .join('');
/**
 * Addresses such as "Pet.items" are no identifiers and need quotes as member names.
 */
const member = (name: string) => (/^[A-Za-z_]\w*$/.test(name) ? name : `'${name}'`);

const rowType = (name: string, { columns, rows }: Section) => {
  // A column is optional once a single row lacks it, as happens when a feature's file brings more
  // columns. Without rows, all columns count as required.
  const members = columns.map(column => `  readonly ${member(column)}${rows.every(row => column in row) ? '' : '?'}: string;\n`);
  return `export interface ${name} {\n${members.join('')}}\n`;
};

const dictionary = (name: string, entries: Iterable<readonly [string, string]>) =>
  `export interface ${name} {\n${[...entries].map(([key, type]) => `  readonly ${member(key)}: ${type};\n`).join('')}}\n`;

/** The types of rows and settings, made from the headers. */
export const toTypes = ({ sections, settings }: Data): string => {
  // Each of TABLES gets a settings type even without a settings file; it is then an empty
  // interface.
  const owners = [...new Set([...TABLES, ...settings.keys()])];
  const names = [...sections.keys()].map(typeName).concat(owners.map(owner => `${typeName(owner)}Settings`));
  // Dots vanish in type names, so different addresses can collide: a section "Funds.levelSettings"
  // and the settings of "Funds.level" would both be FundsLevelSettings.
  const twice = names.find((name, index) => names.indexOf(name) !== index);
  if (twice) throw new Error(`two sections would have the type ${twice}`);
  return [
    '// Made from the headers in data/.\n',
    ...[...sections].map(([address, section]) => rowType(typeName(address), section)),
    ...owners.map(owner => rowType(`${typeName(owner)}Settings`, settings.get(owner) ?? { columns: [], rows: [] })),
    '/** The rows of each section, by its address. */',
    dictionary(
      'Sections',
      [...sections.keys()].map(address => [address, typeName(address)] as const),
    ),
    '/** The columns of root elements, by table, and of section elements, by address. */',
    dictionary(
      'Settings',
      owners.map(owner => [owner, `${typeName(owner)}Settings`] as const),
    ),
  ].join('\n');
};
