/** Prints a figure, and whether it keeps within its limit. */
export const tell = (what: string, value: number, most: number, figure: string, more?: string): void =>
  console.log(`${value <= most ? 'ok  ' : 'SLOW'} ${what}: ${figure} (at most ${most}${more ? `; ${more}` : ''})`);
