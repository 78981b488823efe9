export type ItemGroup =
  'equipment' | 'weapons' | 'goods' | 'books' | 'scrolls' | 'fragments' | 'seals' | 'treasures' | 'chests' | 'gems' | 'gifts' | 'thoughts';
/** What there is in each group, and in how many grades. */
export const groups: Readonly<
  Record<ItemGroup, { readonly things: Readonly<Record<string, unknown>>; readonly levels: readonly unknown[] }>
>;
/** A thing on clear ground, 112 x 112; a grade above the highest gives the highest. */
export const item: (group: ItemGroup, name: string, grade?: number) => string;
