import type { Sections } from '#generated/tables';
import { stringFormat } from '../foundation/helpers/text';
import type { modelShowInfo } from '../tables/accessors/looks';
import type { Key } from '../tables/find';
import { MonthCardItemType } from '../vocabulary/enums';
import { getMonthLifeCardActiveItem } from './cards';
import { offers } from './data/offers';
import { packs } from './data/packs';
import { GameServerData } from './GameServerData';
import { attach, tables } from './tables';

/** Everything that the configuration tables can be asked, also what depends on the player. */
export const LocaleData = {
  ...tables,
  ...packs,
  ...offers,
  attach,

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
