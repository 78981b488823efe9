/**
 * How the rows of a section lie in a table's document. The build writes documents by these rules and the finders read by them.
 *
 * An element holds its texts as columns and its children in lists named "_" + their name; an element without either is `[]`.
 */
export type Element = { readonly [member: string]: string | readonly Child[] };
export type Child = Element | readonly [];
export interface TableDocument {
  readonly _root: readonly Child[];
}

/** A section's address: "Pet.items", or "Activities.109.tier" for a section that one activity has to itself. */
export interface Address {
  readonly table: string;
  readonly owner: string | undefined;
  readonly section: string;
}

export const parseAddress = (address: string): Address => {
  const [table = '', second = '', third] = address.split('.');
  return third === undefined ? { table, owner: undefined, section: second } : { table, owner: second, section: third };
};

/** Sections whose rows lie right under the root element, without an element of the section's own. */
const bare = new Set([
  'Items.item',
  'Task.item',
  'Boost.item',
  'Counter.item',
  'ItemMerge.item',
  'SensitiveWord.word',
  'Activities.activity',
]);

/** Sections whose rows are named like the section, where others name them "item". */
const named = ({ table, section }: Address) =>
  (table === 'Pet' && section !== 'specialGuarantees') ||
  (table === 'Ticker' && section === 'ticker') ||
  (table === 'Chat' && section === 'emoji');

export const isBare = ({ table, owner, section }: Address) => owner === undefined && bare.has(`${table}.${section}`);
export const rowName = (address: Address) => (named(address) ? address.section : 'item');

const isElement = (child: Child | undefined): child is Element => child !== undefined && !Array.isArray(child);
const none: readonly Child[] = [];

/** The children of one name, in their order; none where the element is missing or empty. */
export const childrenOf = (parent: Child | undefined, name: string): readonly Child[] => {
  const list = isElement(parent) ? parent[`_${name}`] : undefined;
  return typeof list === 'object' ? list : none;
};

const ownerOf = (root: Child | undefined, id: string) =>
  childrenOf(root, 'activity').find(activity => isElement(activity) && activity.id === id);

/** The element of a section, which may have columns of its own. */
export const sectionOf = (document: TableDocument, { owner, section }: Address): Child | undefined => {
  const root = document._root[0];
  return childrenOf(owner === undefined ? root : ownerOf(root, owner), section)[0];
};

/** The list of a section's rows itself, not a copy. */
export const rowsOf = (document: TableDocument, address: Address): readonly Child[] =>
  isBare(address) ? childrenOf(document._root[0], address.section) : childrenOf(sectionOf(document, address), rowName(address));
