/** Looks that were activated, by id, with their levels: read from "id,level;…". */
export const skinsOf = ({ cactivate }: { readonly cactivate: string }): Map<number, number> =>
  new Map(
    cactivate
      .split(';')
      .map(entry => entry.split(',').map(Number))
      .flatMap(([id = 0, level = 0]) => (id ? [[id, level] as const] : [])),
  );

export const writeSkins = (skins: ReadonlyMap<number, number>): string => [...skins].map(entry => entry.join()).join(';');
