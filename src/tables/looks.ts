import { find } from './find';
import type { Rows } from './reader';

/** Something that a player may wear. `expire` is its end in seconds, 0 for ever. */
interface Look {
  readonly type: number;
  readonly cfgId: number;
  readonly value: string;
  readonly expire: number;
}

/** What the row of a look says of its worth. "0" is no attribute. */
interface Worth {
  readonly id: string;
  readonly attrId: string;
  readonly attrValue: string;
}

/** The kinds of looks that make stronger, as `Personalization` numbers them, and their tables. */
const sections: ReadonlyMap<number, 'Character.activity' | 'Character.avatarBorder' | 'Character.chatBubble' | 'Character.title'> = new Map(
  [
    [2, 'Character.activity'],
    [7, 'Character.avatarBorder'],
    [8, 'Character.chatBubble'],
    [9, 'Character.title'],
    [10, 'Character.title'],
    [11, 'Character.title'],
  ] as const,
);
/** Only these have levels, with a value for each. */
const appearance = 2;

export const lasts = ({ expire }: Pick<Look, 'expire'>, now: number): boolean => expire === 0 || expire > now;

/** What owned looks bring together, worn or not: a number for each row of `Character.attr`. */
export const gainsOfLooks = (rows: Rows, looks: readonly Look[]): number[] => {
  const gains = rows('Character.attr').map(() => 0);
  for (const { type, cfgId, value } of looks) {
    const section = sections.get(type);
    const { attrId = '0', attrValue = '' } = (section && find<Worth>(rows(section), 'id', cfgId)) ?? {};
    const gain = type === appearance ? attrValue.split(',')[Number(value) - 1] : attrValue;
    const place = Number(attrId) - 1;
    if (place >= 0) gains[place] = (gains[place] ?? 0) + Number(gain);
  }
  return gains;
};
