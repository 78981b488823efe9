/*
 * Gathers the festival's settings and tables into one offer, which the record, the lists, the
 * wheel and the teams are all built on. Columns named in a call to counted are used as numbers;
 * others, such as a team's captainProtoIds, stay text.
 */
import type { BuddyMassData } from '../../../src/vocabulary/dynamicActivities';
import { fromTables } from '../../core/tables';
import { counted } from '../../player/festivals/festival';

/**
 * Blessings are cut down to id, name and desc. Their weights and percentages are not in the offer,
 * so the code that needs them reads the table itself.
 */
export const buddiesOffer = fromTables((tables): BuddyMassData => {
  const { guaranteeCount, poolMaxScore, refreshBuffCost } = tables.settingsOf('Server.1000005');
  return {
    guaranteeCount: Number(guaranteeCount),
    poolMaxScore: Number(poolMaxScore),
    refreshBuffCost: Number(refreshBuffCost),
    luckyRoulette: counted(tables.rows('Server.1000005.luckyRoulette'), 'id', 'count', 'quality', 'rate', 'maxCount'),
    teamsInfo: counted(tables.rows('Server.1000005.teamsInfo'), 'id', 'slotCount'),
    qualityAddData: counted(tables.rows('Server.1000005.qualityAddData'), 'quality', 'baseValue', 'devourLevelAdd', 'captainAddCoef'),
    blessingBuffs: counted(tables.rows('Server.1000005.blessingBuffs'), 'id').map(({ id, name, desc }) => ({ id, name, desc })),
    ranksBonuses: counted(tables.rows('Server.1000005.ranksBonuses'), 'rank'),
    taskGroup: counted(tables.rows('Server.1000005.taskGroup'), 'id', 'type', 'score'),
    exploreTaskGroup: counted(tables.rows('Server.1000005.exploreTaskGroup'), 'id', 'type', 'score'),
    giftsGroup: counted(tables.rows('Server.1000005.giftsGroup'), 'id', 'type', 'score', 'maxBuyCount'),
  };
});
