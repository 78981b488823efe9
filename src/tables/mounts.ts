/** Looks that were activated, by id, with their levels: read from "id,level;…". */
export const skinsOf = ({ cactivate }: { readonly cactivate: string }): Map<string, number> =>
  new Map(
    cactivate
      .split(';')
      .map(entry => entry.split(','))
      .flatMap(([id, level]) => (id ? [[id, Number(level)] as const] : [])),
  );

export const writeSkins = (skins: ReadonlyMap<string, number>): string => [...skins].map(entry => entry.join()).join(';');
