import { bandOf } from '../../../src/tables/bands';
import { bonusesEventSourceType, bonusType } from '../../../src/vocabulary/constants/items';
import { MenKeTFTaskType } from '../../../src/vocabulary/constants/tasks';
import type { RetainerTrialData } from '../../../src/vocabulary/dynamicActivities';
import { Chance } from '../../core/chance';
import type { Server, Server } from '../../core/server';
import type { Tables, Tables } from '../../core/tables';
import { activityOf, putGlobalState } from '../activities';
import type { Run, Run } from '../dynamicActivities';
import { festivalBoard } from './board';
import { festivalBoard, type Placed, payPrize, prizeAfter } from './boards';
import { type Ask, asksOf, counted, counted, type Festival, type Festival, giftRefusals, giftRefusals, taskRefusals, taskRefusals } from './festival';
import { payPrize } from './prizes';

const asks = asksOf(MenKeTFTaskType);

export const trialOffer = (tables: Tables): RetainerTrialData => {
  const { attackMonstersRefreshCost, attackCountRecoverTime, attenuationCoefGroup } = tables.settingsOf('Server.1000004');
  return {
    attackMonstersRefreshCost: Number(attackMonstersRefreshCost),
    attackCountRecoverTime: Number(attackCountRecoverTime),
    attenuationCoefGroup,
    ranksBonuses: counted(tables.rows('Server.1000004.ranksBonuses'), 'rank'),
    taskGroup: counted(tables.rows('Server.1000004.taskGroup'), 'id', 'type', 'score'),
    giftsGroup: counted(tables.rows('Server.1000004.giftsGroup'), 'id', 'type', 'maxBuyCount'),
    rechargeTaskGroups: counted(tables.rows('Server.1000004.rechargeTaskGroups'), 'money'),
    monsterGroups: counted(tables.rows('Server.1000004.monsterGroups'), 'id', 'quality', 'slotCount').map(
      ({ id, name, quality, spine: icon, slotCount, bonuses }) => ({ id, name, quality, icon, slotCount, bonuses }),
    ),
    qualityGroups: counted(
      tables.rows('Server.1000004.qualityGroups'),
      ...(['quality', 'levelAddScore', 'scoreMinQuality1', 'scoreMinQuality2', 'scoreMinQuality3'] as const),
      ...(['scoreMaxQuality1', 'scoreMaxQuality2', 'scoreMaxQuality3'] as const),
    ),
  };
};

export const trialBoard = (server: Server, run: Run): readonly Placed[] =>
  festivalBoard(server, run, [100, 30_000], data => data.activityGremlinExperience);
/** Points for each retainer who is called to the inn. */
const pointsForCall = 20;
const opponents = 3;
/** One for each of them. */
const firstTickets = opponents;

/** Three others, none of them twice. */
export const drawOpponents = ({ tables }: Server, chance: Chance) => {
  const left = [...tables.rows('Server.1000004.monsterGroups')];
  return Array.from({ length: opponents }, () => {
    const drawn = chance.weighted(left, ({ weight }) => Number(weight));
    if (drawn) left.splice(left.indexOf(drawn), 1);
    return { id: Number(drawn?.id), state: 0 };
  });
};

/** Who has won most. The higher a neighbour's level, the better are his retainers. */
export const trialBoard = (server: Server, run: Run) =>
  festivalBoard(server, run, {
    recordOf: player => activityOf(player, String(run.id))?.activityGremlinExperience,
    paceOf: ({ info }) => 40 + 2 * info.base.level,
  });

export const trial: Festival = {
  about: tables => tables.settingsOf('Server.1000004'),
  offer: trialOffer,
  begin(server, { id }, player) {
    const monstersState = drawOpponents(server, new Chance(Number(player.info.base.guid) ^ id));
    putGlobalState(server, player, { activityId: id, data: { activityGlobalGremlinExperience: { lastRecoverTime: server.now() } } });
    return {
      activityGremlinExperience: {
        ...{ score: 0, chance: 0, attackCount: firstTickets, monstersState, gremlinsLog: [] },
        ...{ totalMoney: 0, tookTotalRechargeRecords: [], tasksStates: [], giftsRecords: [] },
      },
    };
  },
  lists(tables, _run, { activityGremlinExperience: own }) {
    const offer = trialOffer(tables);
    return (
      own && {
        tasks: [
          {
            ...{ rows: offer.taskGroup, states: own.tasksStates, asks, currency: bonusType.elitescore },
            refusals: taskRefusals('gremlinExperience'),
          },
        ],
        gifts: {
          ...{ rows: offer.giftsGroup, records: own.giftsRecords, key: 'id' },
          source: bonusesEventSourceType.gremlinExperienceRecharge,
          refusals: giftRefusals('gremlinExperience'),
        },
        milestones: {
          rows: offer.rechargeTaskGroups.map(({ money, bonuses, lock }) => ({ at: money, bonuses, lock: Number(lock) })),
          // The tiers count fen, the record yuan.
          ...{ records: own.tookTotalRechargeRecords, key: 'money', reached: own.totalMoney * 100 },
          refusals: {
            unknown: 'gremlinExperience_totalRecharge_money_not_exist',
            early: 'gremlinExperience_totalRecharge_money_not_done',
            gone: 'gremlinExperience_totalRecharge_money_took',
          },
        },
      }
    );
  },
  earn({ activityGremlinExperience: own }, currency, amount) {
    if (!own || currency !== bonusType.elitescore) return false;
    own.attackCount += amount;
    return true;
  },
  spend({ activityGremlinExperience: own }, fen, vouchers) {
    if (!own) return;
    own.totalMoney += fen / 100;
    own.chance += vouchers;
  },
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Server.1000004');
    const prizeAt = prizeAfter(server.tables.rows('Server.1000004.ranksBonuses'));
    payPrize(server, run, player, { name, board: () => trialBoard(server, run), prizeAt });
  note({ activityGremlinExperience: own }, deed, times) 
    if (!own || deed !== MainTaskType.gremlinCall) return false;
    own.score += pointsForCall * times;
    return true;,
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Server.1000004');
    const { ranksBonuses } = trialOffer(server.tables);
    payPrize(server, run, player, {
      ...{ name, placesOf: () => trialBoard(server, run) },
      prizeAt: place => bandOf(ranksBonuses, place)?.bonuses,
    });
  },
  /** Retainers who have fought are rested in the morning. */
  renew(activityGremlinExperience: own ) 
    if (own) own.gremlinsLog = [];,
};
