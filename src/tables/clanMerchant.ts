import type { Sections } from '#generated/tables';

/** What the clan's merchant offers in one bundle. */
export const bundleOf = (row: Sections['Clan.merchant']) =>
  [
    { id: row.itemId1, count: row.itemCount1 },
    { id: row.itemId2, count: row.itemCount2 },
    { id: row.itemId3, count: row.itemCount3 },
    { id: row.itemId4, count: row.itemCount4 },
  ] as const;
