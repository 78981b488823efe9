interface Step {
  readonly rank: number | string;
  readonly chance2: string;
}

/** A place in the list, or the sentence below the last place that asks for so many vouchers. */
interface RankLine {
  readonly place: number;
  readonly vouchers?: string;
}

const listed = 201;

/** The ranking of a festival, line by line. */
export const rankLines = (steps: readonly Step[]): readonly RankLine[] =>
  Array.from({ length: listed }, (_, index) => index + 1).flatMap(place => [
    { place },
    ...steps.filter(({ rank }) => Number(rank) === place).map(({ chance2 }) => ({ place, vouchers: chance2 })),
  ]);
