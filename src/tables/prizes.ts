/** Something that is won: a thing, or an amount of jade. */
export interface Prize {
  /** As reward texts call it. */
  readonly type: string;
  /** 0 for jade. */
  readonly protoId: number;
  readonly count: number;
}

export const thing = (protoId: string | number, count: string | number): Prize => ({
  type: '1',
  protoId: Number(protoId),
  count: Number(count),
});
export const jade = (count: string | number): Prize => ({ type: '4', protoId: 0, count: Number(count) });
