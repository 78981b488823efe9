import type { Sections } from '#generated/tables';
import { stringFormat } from '../foundation/helpers/text';
import { ResourceManager } from '../foundation/ResourceManager';
import { accessors } from '../tables';
import type { modelShowInfo } from '../tables/accessors/looks';
import type { TableDocument } from '../tables/document';
import type { Key } from '../tables/find';
import type { Source } from '../tables/reader';
import { MonthCardItemType } from '../vocabulary/enums';
import { getMonthLifeCardActiveItem } from './cards';
import { offers } from './data/offers';
import { GameServerData } from './GameServerData';

/** The first screen has loaded all tables; tests may read them from elsewhere. */
let source: Source = table => {
  const document: TableDocument | undefined = ResourceManager.getResource_Data(table);
  if (!document) throw new Error(`the table ${table} is read before it is loaded`);
  return document;
};
const tables = accessors(table => source(table));

/** Everything that the configuration tables can be asked. Rows are shared: nobody writes to them. */
export const LocaleData = {
  ...tables,
  ...offers(tables),

  /** Has the documents read from elsewhere. */
  attach(documents: Source): void {
    source = documents;
  },

  /** How the player looks. */
  getCharShowResInfoSelf(): modelShowInfo {
    const { character, phase, appearance, avatar } = GameServerData.getInstance().getPlayerFullInfo().base;
    return tables.getCharShowResInfo(character, phase, appearance, avatar);
  },
  /** What an ability of a supreme treasure does at a level. */
  getGoldFingerLevelItemDesc(type: Key, level: Key): string {
    const ability = tables.getGoldFingerLevelItem(type, level);
    return ability ? stringFormat(ability.desc, ability.data.split(',')) : '';
  },
  /** How often the heart demons can be fought in a day. */
  getKingMonsterMaxCount(): number {
    const card = getMonthLifeCardActiveItem(MonthCardItemType.king_monster);
    return Number(tables.getRows('Activities.105.config')[0]?.refCnt ?? 0) + Number(card?.count ?? 0);
  },
  /** The reward sets of the clan fights, by the server's age when they began. */
  getClanSoloRank: (days: number): Sections['ClanSolo.rank'][] =>
    tables.getClanSoloRankOfDay(GameServerData.getInstance().getServerCreateDay() - days),
};
