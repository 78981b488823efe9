export const isNotEmptyObject = (record: object): boolean => Object.keys(record).length > 0;

/** Adds to an attribute. Lists of attributes hold texts, the one with the id 1 first. */
export const addEntitiAttrVal = (attrs: string[], attrId: number, amount: number | string): void => {
  attrs[attrId - 1] = String(Number(attrs[attrId - 1] ?? 0) + Number(amount));
};

/** The highest first by their first mark, among equals by the next one. Who is equal in all stays in order. */
export const bestFirst = <T>(list: readonly T[], marksOf: (one: T) => readonly number[]): T[] =>
  list
    .map(one => ({ one, marks: marksOf(one) }))
    .sort((a, b) => b.marks.map((mark, place) => mark - (a.marks[place] ?? 0)).find(Boolean) ?? 0)
    .map(({ one }) => one);

/** A copy of plain data. */
export const deepCopy = <T>(record: T): T => JSON.parse(JSON.stringify(record));
