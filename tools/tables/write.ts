import { type Child, isBare, parseAddress, rowName, type TableDocument } from '../../src/tables/document';
import { type SERVER_TABLE, TABLES, type Table } from '../../src/tables/names';
import type { Data, Section } from './data';
import type { Row } from './sheets';

/** An element without columns and children is written as an empty list. */
const element = (members: Record<string, string | readonly Child[]>): Child => (Object.keys(members).length ? members : []);

const sectionsOf = (data: Data, table: string, owner?: string) =>
  [...data.sections].flatMap(([address, section]) => {
    const place = parseAddress(address);
    return place.table === table && place.owner === owner ? [{ address, place, section }] : [];
  });

const sectionElements = (data: Data, table: string, owner?: string) => {
  const members: Record<string, readonly Child[]> = {};
  for (const { address, place, section } of sectionsOf(data, table, owner)) {
    if (isBare(place)) {
      const withOwn = (row: Row) => (row.id === undefined ? row : { ...row, ...sectionElements(data, table, row.id) });
      if (section.rows.length) members[`_${place.section}`] = section.rows.map(withOwn);
    } else {
      const rows = section.rows.length ? { [`_${rowName(place)}`]: section.rows } : {};
      members[`_${place.section}`] = [element({ ...data.settings.get(address), ...rows })];
    }
  }
  return members;
};

export const toDocument = (data: Data, table: Table | typeof SERVER_TABLE): TableDocument => ({
  _root: [element({ ...data.settings.get(table), ...sectionElements(data, table) })],
});

const typeName = (address: string) =>
  address
    .split('.')
    .map(part => part.charAt(0).toUpperCase() + part.slice(1))
    .join('');
const member = (name: string) => (/^[A-Za-z_]\w*$/.test(name) ? name : `'${name}'`);

const rowType = (name: string, { columns, rows }: Section) => {
  const members = columns.map(column => `  readonly ${member(column)}${rows.every(row => column in row) ? '' : '?'}: string;\n`);
  return `export interface ${name} {\n${members.join('')}}\n`;
};

const dictionary = (name: string, entries: Iterable<readonly [string, string]>) =>
  `export interface ${name} {\n${[...entries].map(([key, type]) => `  readonly ${member(key)}: ${type};\n`).join('')}}\n`;

/** The types of rows and settings, made from the headers. */
export const toTypes = ({ sections, settings }: Data): string => {
  const settingsOf = (address: string) => settings.get(address) ?? {};
  const owners = [...new Set([...TABLES, ...settings.keys()])];
  const names = [...sections.keys()].map(typeName).concat(owners.map(owner => `${typeName(owner)}Settings`));
  const twice = names.find((name, index) => names.indexOf(name) !== index);
  if (twice) throw new Error(`two sections would have the type ${twice}`);
  return [
    '// Made from the headers in data/.\n',
    ...[...sections].map(([address, section]) => rowType(typeName(address), section)),
    ...owners.map(owner => rowType(`${typeName(owner)}Settings`, { columns: Object.keys(settingsOf(owner)), rows: [] })),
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
