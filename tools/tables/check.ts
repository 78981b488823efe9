/*
 * Checks the joined tables against rules that are themselves rows of tables, and returns faults
 * instead of throwing. One check follows ids and pictures from a cell to the columns that may
 * define them; the other looks for repeated or empty keys and for gaps between levels. Each fault
 * carries the table it belongs to, taken from the first part of the address, so that the caller
 * can tell which tables are affected.
 */
import type { Data, Fault } from './data';
import type { Row } from './sheets';

const OBJECTS = [
  ...['Items.item.id', 'Equip.extra.id', 'Pet.items.id', 'EliteMonster.elitemonster.id', 'EliteMonster.items.id', 'Theurgy.theurgy.id'],
  ...['Theurgy.seal.id', 'MagicWeapon.treasureShapeDescription.id', 'MagicWeapon.treasureShapeDescription.debris_id'],
];
/** What ids may name, as the columns that hold them. All other names are columns themselves. */
const GROUPS: Readonly<Record<string, readonly string[]>> = {
  object: OBJECTS,
  value: ['Items.item.value'],
  thing: [...OBJECTS, 'Items.item.value'],
  bonuses: ['Bonuses.bonuses.bonusesId'],
  model: ['Character.model.id'],
  skill: ['Skill.skill.id'],
  monster: ['Monster.items.monster_id'],
};
const ITEM_TYPE = '1';

/** How ids stand in a cell. */
const FORMS: Readonly<Record<string, (cell: string) => string[]>> = {
  '': cell => cell.split(/[,;:@ -]/),
  /** "id:count,id:count" */
  counted: cell => cell.split(',').map(pair => pair.split(':')[0] ?? ''),
  /** "type,id,count;type,count": only items have an id. */
  reward: cell =>
    cell.split(';').flatMap(entry => {
      // "1,100001,5;2,300" gives just 100001: the second entry has another type, so its 300 is a
      // count and must not be looked up.
      const [type, id = ''] = entry.split(',');
      return type === ITEM_TYPE ? [id] : [];
    }),
};

/**
 * Cuts at the last dot, as addresses hold dots too: "Activities.109.tier.id" becomes
 * "Activities.109.tier" and "id".
 */
const split = (place: string): readonly [address: string, column: string] => {
  const dot = place.lastIndexOf('.');
  return [place.slice(0, dot), place.slice(dot + 1)];
};
const describe = (row: Row) => Object.values(row).slice(0, 2).join(' ');

/** Names every id and picture that leads nowhere. `rules` are the rows of references.tsv. */
export const checkReferences = (
  { sections, settings }: Data,
  rules: readonly Row[],
  pictures: ReadonlySet<string> | undefined,
): Fault[] => {
  // "Pet.root" means the settings stored under "Pet"; the five characters cut off are ".root".
  const sectionAt = (address: string) => (address.endsWith('.root') ? settings.get(address.slice(0, -5)) : sections.get(address));
  const valuesOf = (place: string) => {
    const [address, column] = split(place);
    return (sectionAt(address)?.rows ?? []).map(row => row[column] ?? '');
  };
  // Target sets are kept by name, so several rules for the same target gather its ids once.
  const known = new Map<string, ReadonlySet<string>>();
  const targetsOf = (names: string) => {
    const targets = known.get(names) ?? new Set((GROUPS[names] ?? [names]).flatMap(valuesOf));
    known.set(names, targets);
    return targets;
  };
  /** After a stem that ends in "_" comes the quality. */
  const isDrawn = (name: string) => !pictures || pictures.has(name.endsWith('_') ? `${name}1` : name);
  // `names` is the word picture, a key of GROUPS, or else a single column place such as
  // "Pet.items.id".
  const leadsSomewhere = (names: string, id: string) => (names === 'picture' ? isDrawn(id) : targetsOf(names).has(id));

  return rules.flatMap(({ column: place = '', names = '', when = '', form = '' }) => {
    const [address, column] = split(place);
    const section = sectionAt(address);
    const [condition = '', wanted = ''] = when.split('=');
    const partsOf = names === 'picture' ? (cell: string) => [cell] : FORMS[form];
    // A rule for an unknown section, column or form is a fault itself; otherwise a misspelt rule
    // would pass without checking anything.
    if (!section?.columns.includes(column) || !partsOf)
      return [{ table: 'references', text: `references: ${place} ${form} does not exist` }];
    return section.rows.flatMap(row => {
      if (when !== '' && row[condition] !== wanted) return [];
      // An empty cell and 0 mean that nothing is named, so neither is looked up.
      const lost = partsOf(row[column] ?? '').filter(id => id !== '' && id !== '0' && !leadsSomewhere(names, id));
      return lost.map(id => ({ table: address.split('.')[0] ?? '', text: `${place} of ${describe(row)}: there is no ${names} ${id}` }));
    });
  });
};

/** Names rows that share a key, and levels with gaps: finders count on one row a level. `rules` are the rows of keys.tsv. */
export const checkKeys = ({ sections }: Data, rules: readonly Row[]): Fault[] => {
  // If two rules name the same section, the later one holds.
  const ruleOf = new Map(rules.map(rule => [rule.section, rule]));
  return [...sections].flatMap(([address, { columns, rows }]) => {
    // A section without a rule is checked by its id column, and skipped if it has none.
    const { key = columns.includes('id') ? 'id' : '', levels = '' } = ruleOf.get(address) ?? {};
    if (key === '') return [];
    const seen = new Set<string>();
    const last = new Map<string, number>();
    const table = address.split('.')[0] ?? '';
    return rows.flatMap((row): Fault[] => {
      const values = key.split(',').map(column => row[column] ?? '');
      const faults: string[] = [];
      if (seen.has(values.join(','))) faults.push('stands twice');
      if (values.some(value => value === '' || value === '-1')) faults.push('has no key');
      seen.add(values.join(','));
      if (levels !== '') {
        // Levels are counted separately for each owner, the key without its level column: with key
        // "id,level" that is the id.
        const owner = key
          .split(',')
          .flatMap(column => (column === levels ? [] : [row[column]]))
          .join(',');
        const before = last.get(owner);
        const level = Number(row[levels]);
        // The first level may be 1 or lower, and each later one must be one higher than the row
        // before. Levels 1, 2, 4 give a fault at 4, and so would the right levels in the wrong
        // order.
        if (before === undefined ? level > 1 : level !== before + 1) faults.push(`leaves a gap after level ${before ?? 0}`);
        last.set(owner, level);
      }
      return faults.map(fault => ({ table, text: `${address}: ${key} ${values.join(',')} ${fault}` }));
    });
  });
};
