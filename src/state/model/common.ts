/** Puts the entry in place of the first one that matches; false when none does. */
export function replaceFirst<T>(list: T[], entry: T, matches: (held: T) => boolean): boolean {
  const index = list.findIndex(matches);
  if (index >= 0) list[index] = entry;
  return index >= 0;
}

/** The same, but adds the entry when none matches. */
export function put<T>(list: T[], entry: T, matches: (held: T) => boolean): void {
  if (!replaceFirst(list, entry, matches)) list.push(entry);
}

export function removeFirst<T>(list: T[], matches: (held: T) => boolean): void {
  const index = list.findIndex(matches);
  if (index >= 0) list.splice(index, 1);
}

/** The server leaves out what is empty; whoever reads or adds to it finds it all the same. */
export const complete = <T extends object>(record: T, empty: Partial<T>): T => ({ ...empty, ...record });
