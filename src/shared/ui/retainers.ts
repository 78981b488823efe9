import { StrVal } from '../../vocabulary/StrVal';

export interface RetainerAttr {
  readonly id: string;
  readonly name: string;
  readonly num: number;
}

/** The attributes that a retainer's level row adds, in the row's order. */
export const getProtoAttr = (levelRow: object): RetainerAttr[] =>
  Object.entries(levelRow).flatMap(([id, value]) => {
    const name = StrVal.ELITEATTR_NAME[id];
    return name && value !== '0' ? [{ id, name, num: Number(value) }] : [];
  });
