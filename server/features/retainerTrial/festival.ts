/*
 * Defines the trial festival: what it offers, how a player's record starts, what adds to it and
 * how the ranking pays out. Points come from fights in the handlers and from calling retainers
 * through note; vouchers and money come in through spend and tickets through earn, all on the one
 * record activityGremlinExperience. The time from which the next ticket counts is kept apart, in
 * the global state that begin writes and watchTrial reads. When the run ends, the board built from
 * those records decides the prize.
 */
import { bonusesEventSourceType, bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { MainTaskType, MenKeTFTaskType } from '../../../src/vocabulary/constants/tasks';
import type { RetainerTrialData } from '../../../src/vocabulary/dynamicActivities';
import { Chance } from '../../core/chance';
import type { Server } from '../../core/server';
import { fromTables } from '../../core/tables';
import type { Player } from '../../core/world';
import { putGlobalState } from '../../player/activities';
import type { Run } from '../../player/dynamicActivities';
import { festivalBoard, type Placed, payPrize, prizeAfter } from '../../player/festivals/boards';
import { asksOf, counted, usualLists } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';
import { watchTrial } from './tickets';

const asks = asksOf(MenKeTFTaskType);

/**
 * The columns named in each call are the ones needed as numbers. Others stay as the table has
 * them, so lock and weight are converted where they are used.
 */
export const trialOffer = fromTables((tables): RetainerTrialData => {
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
});

/** Points for each retainer who is called to the inn. */
const pointsForCall = 20;
const opponents = 3;

/** Three others, none of them twice. */
export const drawOpponents = ({ tables }: Server, chance: Chance) => {
  // A copy, because drawn rows are cut out below and the table itself must stay whole.
  const left = [...tables.rows('Server.1000004.monsterGroups')];
  return Array.from({ length: opponents }, () => {
    const drawn = chance.weighted(left, ({ weight }) => Number(weight));
    // The handlers look an opponent up by id, so a second one with the same id could not be
    // reached.
    if (drawn) left.splice(left.indexOf(drawn), 1);
    return { id: Number(drawn?.id), state: 0 };
  });
};

export const trialBoard = (server: Server, run: Run, viewer?: Player): readonly Placed[] =>
  festivalBoard(server, run, [100, 30_000], data => data.activityGremlinExperience, viewer);

export const trialFestival = festival({
  activity: ACTIVITY_CLASZ.ELITEMONSTOR_LL,
  about: tables => tables.settingsOf('Server.1000004'),
  offer: trialOffer,
  /** Opponents wait at once, and a ticket for each of them. */
  begin(server, { id }, player) {
    // Seeded with the player and the run, so beginning the same run again from the same tables
    // draws the same three.
    const monstersState = drawOpponents(server, new Chance(Number(player.info.base.guid) ^ id));
    // The time for the next ticket counts from here. Without this entry watchTrial would start
    // from the present moment at each call.
    putGlobalState(server, player, { activityId: id, data: { activityGlobalGremlinExperience: { lastRecoverTime: server.now() } } });
    return {
      activityGremlinExperience: {
        score: 0,
        chance: 0,
        attackCount: opponents,
        monstersState,
        gremlinsLog: [],
        totalMoney: 0,
        tookTotalRechargeRecords: [],
        tasksStates: [],
        giftsRecords: [],
      },
    };
  },
  lists(tables, _run, { activityGremlinExperience: own }) {
    const offer = trialOffer(tables);
    return (
      own && {
        ...usualLists('gremlinExperience', offer, own, {
          asks,
          source: bonusesEventSourceType.gremlinExperienceRecharge,
          currency: bonusType.elitescore,
        }),
        milestones: {
          rows: offer.rechargeTaskGroups.map(({ money, bonuses, lock }) => ({ at: money, bonuses, lock: Number(lock) })),
          // The tiers count fen, the record yuan.
          records: own.tookTotalRechargeRecords,
          key: 'money',
          reached: own.totalMoney * 100,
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
    // The answer tells whether the currency was meant for this festival. Elitescore is credited as
    // tickets, not as points.
    if (!own || currency !== bonusType.elitescore) return false;
    own.attackCount += amount;
    return true;
  },
  spend({ activityGremlinExperience: own }, fen, vouchers) {
    if (!own) return;
    // 6800 fen are kept as 68 here, and lists multiplies by 100 again to compare with the tiers.
    own.totalMoney += fen / 100;
    own.chance += vouchers;
  },
  note({ activityGremlinExperience: own }, deed, times) {
    if (!own || deed !== MainTaskType.gremlinCall) return false;
    // Five cups of tea in one go are noted as five calls and bring 5 times 20, so 100 points.
    own.score += pointsForCall * times;
    return true;
  },
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Server.1000004');
    const prizeAt = prizeAfter(server.tables.rows('Server.1000004.ranksBonuses'));
    // The board is handed over as a function, so it is built when payPrize asks for it, and
    // without a viewer.
    payPrize(server, run, player, { name, board: () => trialBoard(server, run), prizeAt });
  },
  watch: watchTrial,
  /** Retainers who have fought are rested in the morning. */
  renew({ activityGremlinExperience: own }) {
    if (own) own.gremlinsLog = [];
  },
});
