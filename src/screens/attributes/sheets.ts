import type { MonsterItems } from '#generated/tables';
import { addEntitiAttrVal } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { ENTITIATTR, monsterAttributes } from '../../vocabulary/constants/battle';
import { LyDetailAttrType } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

/** Whose attributes are shown. */
export type Source =
  /** Everything that counts in a fight: the player's own values, unless somebody else's are given. */
  | { readonly type: typeof LyDetailAttrType.MAINPAGE; readonly attr?: readonly string[] }
  /** What the skins of mounts bring together: the level of each by its id. */
  | { readonly type: typeof LyDetailAttrType.MOUNTSKIN; readonly cactivate: ReadonlyMap<string, number> }
  | { readonly type: typeof LyDetailAttrType.STAGEMONSTER; readonly monsterProto: MonsterItems }
  /** What looks bring, by the ids of the table `Character.attr`. */
  | { readonly type: typeof LyDetailAttrType.CHARACTER; readonly attr: readonly string[] }
  /** What the skins of companions bring, in an order of their own. */
  | { readonly type: typeof LyDetailAttrType.COMPANION; readonly attr: readonly string[] };

export interface Sheet {
  readonly title: string;
  /** The values are bonuses and get a plus. */
  readonly isAddVal: boolean;
  /** The value of id 1 first. */
  readonly vals: readonly string[];
  /** The ids of basic attributes, those for battle, the resistances to them, and special ones. */
  readonly sections: readonly [basic: Ids, battle: Ids, resistance: Ids, special: Ids];
  nameOf(id: number): string;
  /** All others are shares, in percent. */
  isAmount(id: number): boolean;
}

type Ids = readonly number[];

const { STR101: ownTitle, STR102: bonusTitle, STR103: enemyTitle } = StrVal.LYDETAILATTR;

const span = (first: number, last: number): Ids => Array.from({ length: last - first + 1 }, (_, index) => first + index);

const basic = span(ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_SPEED);
const battle = span(ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.CHANGE_VAMPIRE);
const resistance = span(ENTITIATTR.RESISTANCE_CRITICAL, ENTITIATTR.RESISTANCE_VAMPIRE);
const special = span(ENTITIATTR.IGNORE_BATTLE_ATTR, ENTITIATTR.WEAKNESS_MAGIC);
const blocking = span(ENTITIATTR.BLOCK, ENTITIATTR.RESISTANCE_ARMOR_BREAK);
const amounts = new Set([...basic, ...blocking]);

const combat = {
  sections: [basic, battle, resistance, special],
  nameOf: (id: number) => StrVal.ENTITI_NAMES[id] ?? '',
  isAmount: (id: number) => amounts.has(id),
} as const;

/** The same as everybody's, in the order of equipment, with what basic attributes grow by. */
const companion = {
  growth: [ENTITIATTR.HEALTH_GROWUP_PCT, ENTITIATTR.ATTACK_GROWUP_PCT, ENTITIATTR.DEFENSE_GROWUP_PCT],
  battle: [13, 15, 11, 14, 16, 12],
  resistance: [33, 35, 31, 34, 36, 32],
  special: [ENTITIATTR.FINAL_ADD_DAMADE, ENTITIATTR.FINAL_REDUCE_DAMADE, ENTITIATTR.ENHANCE_SPIRIT_PET, ENTITIATTR.ENHANCE_MAGIC],
} as const;
const companionOrder = [...basic, ...companion.battle, ...companion.resistance, ...companion.special, ...companion.growth];

const sum = (gains: Iterable<readonly [id: number, amount: number | string]>): readonly string[] => {
  const vals = new Array<string>(ENTITIATTR.MAX).fill('0');
  for (const [id, amount] of gains) addEntitiAttrVal(vals, id, amount);
  return vals;
};

/** A skin adds to one attribute, or to all six resistances. */
const gainsOfSkins = (levels: ReadonlyMap<string, number>) =>
  [...levels].flatMap(([id, level]) => {
    const skin = LocaleData.getMountClothesItem(id);
    if (!skin) return [];
    const ids = skin.attributeId === '0' ? resistance : [Number(skin.attributeId)];
    return ids.map(attribute => [attribute, level * Number(skin.attribute)] as const);
  });

export const sheetOf = (source: Source): Sheet => {
  switch (source.type) {
    case LyDetailAttrType.MAINPAGE: {
      const vals = source.attr ?? GameServerData.getInstance().getPlayerFullInfo().playerEntityAttr;
      return { ...combat, title: ownTitle, isAddVal: false, vals, sections: [basic, battle, resistance, [...special, ...blocking]] };
    }
    case LyDetailAttrType.MOUNTSKIN:
      return { ...combat, title: bonusTitle, isAddVal: true, vals: sum(gainsOfSkins(source.cactivate)) };
    case LyDetailAttrType.STAGEMONSTER: {
      const { monsterProto } = source;
      const vals = sum(monsterAttributes.map(([column, id]) => [id, monsterProto[column]]));
      return { ...combat, title: enemyTitle, isAddVal: false, vals };
    }
    case LyDetailAttrType.CHARACTER:
      return {
        title: bonusTitle,
        isAddVal: true,
        vals: source.attr,
        sections: [span(1, 4), span(5, 10), span(11, 16), span(17, 30)],
        nameOf: id => single(LocaleData.getCharacterAttrById(id))?.name ?? '',
        isAmount: id => id <= 4,
      };
    case LyDetailAttrType.COMPANION: {
      const vals = sum(companionOrder.map((id, place) => [id, source.attr[place] ?? 0]));
      const sections = [[...basic, ...companion.growth], companion.battle, companion.resistance, companion.special] as const;
      return { ...combat, title: bonusTitle, isAddVal: true, vals, sections };
    }
  }
};
