export const isNotEmptyObject = (record: object): boolean => Object.keys(record).length > 0;

/** Adds to an attribute. Lists of attributes hold texts, the one with the id 1 first. */
export const addEntitiAttrVal = (attrs: string[], attrId: number, amount: number | string): void => {
  attrs[attrId - 1] = String(Number(attrs[attrId - 1] ?? 0) + Number(amount));
};

/** A copy of plain data. */
export const deepCopy = <T>(record: T): T => JSON.parse(JSON.stringify(record));
