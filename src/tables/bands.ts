interface Band {
  readonly rank: number | string;
}

/** The band of a ranking that a place belongs to. A band begins after its own rank and ends with that of the next one. */
export const bandOf = <B extends Band>(bands: readonly B[], place: number): B | undefined =>
  bands.find(({ rank }, index) => {
    const next = Number(bands[index + 1]?.rank ?? rank);
    return (next - Number(rank) === 1 && place === Number(rank)) || (place > Number(rank) && place <= next);
  });

interface Span {
  readonly min: string;
  /** Nothing where it has no end. */
  readonly max: string;
}

/** The same in tables whose rows say where they begin and end. */
export const spanOf = <S extends Span>(spans: readonly S[], place: number): S | undefined =>
  spans.find(({ min, max }) => place >= Number(min) && place <= (Number(max) || Number.POSITIVE_INFINITY));

/** From the first place down. */
export const byPlace = <B extends Band>(rows: readonly B[]): B[] => rows.toSorted((one, other) => Number(one.rank) - Number(other.rank));

/** The band of a place where each row holds for all places down to its own. */
export const prizeOf = <B extends Band>(bands: readonly B[], place: number): B | undefined =>
  byPlace(bands).find(({ rank }) => Number(rank) >= place);
