/**
 * How rows lie in a table's document. The build writes documents by these rules and the finders read by them.
 *
 * An element holds its texts as columns and its children in lists named "_" + their name; an element without either is `[]`.
 */
export type Element = { readonly [member: string]: string | readonly Child[] };
export type Child = Element | readonly [];
export interface TableDocument {
  readonly _root: readonly Child[];
}

/**
 * A section ("Pet.items"), a section that one activity has to itself ("Activities.109.tier"), the activity ("Activities.109")
 * or the table's root ("Pet").
 */
export interface Address {
  readonly table: string;
  /** The activity's id. */
  readonly owner: string | undefined;
  readonly section: string | undefined;
}

export const parseAddress = (address: string): Address => {
  const [table = '', ...parts] = address.split('.');
  const owner = /^\d/.test(parts[0] ?? '') ? parts.shift() : undefined;
  return { table, owner, section: parts[0] };
};

/** Sections whose rows lie right under the root element, without an element of the section's own. */
const bare = new Set(['Items.item', 'Task.item', 'Boost.item', 'Counter.item', 'ItemMerge.item', 'SensitiveWord.word']);
export const isBare = ({ table, section }: Address) => bare.has(`${table}.${section}`);

/** Rows are named "item", in some sections like the section. */
export const rowName = ({ table, section = '' }: Address) => {
  const likeSection = table === 'Pet' ? section !== 'specialGuarantees' : ['Ticker.ticker', 'Chat.emoji'].includes(`${table}.${section}`);
  return likeSection ? section : 'item';
};

export const isElement = (child: Child | undefined): child is Element => child !== undefined && !Array.isArray(child);
const none: readonly Child[] = [];

/** The children of one name, in their order; none where the element is missing or empty. */
const childrenOf = (parent: Child | undefined, name: string): readonly Child[] => {
  const list = isElement(parent) ? parent[`_${name}`] : undefined;
  return typeof list === 'object' ? list : none;
};

/** The element at an address: a root, an activity, or a section, which may have columns of its own. */
export const elementAt = (document: TableDocument, { owner, section }: Address): Child | undefined => {
  const root = document._root[0];
  const parent = owner === undefined ? root : childrenOf(root, 'activity').find(activity => isElement(activity) && activity.id === owner);
  return section === undefined ? parent : childrenOf(parent, section)[0];
};

/** The list of a section's rows itself, not a copy. */
export const rowsAt = (document: TableDocument, address: Address): readonly Child[] =>
  isBare(address) ? childrenOf(document._root[0], address.section ?? '') : childrenOf(elementAt(document, address), rowName(address));
