/*
 * Describes the buddies' festival to the shared festival code: the record a player starts with,
 * the lists of tasks and gifts, where earned amounts go, and how the ranking is settled at the
 * end. What begin lays out is what the other steps read and change; lists, earn and spend pass
 * over a player who has no such record.
 */
import { bonusesEventSourceType, bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import { BUDDYTaskType } from '../../../src/vocabulary/constants/tasks';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import type { Run } from '../../player/dynamicActivities';
import { festivalBoard, type Placed, payPrize, prizeAfter } from '../../player/festivals/boards';
import { asksOf, type TaskList, taskRefusals, usualLists } from '../../player/festivals/festival';
import { festival } from '../../player/hooks';
import { buddiesOffer } from './offer';
import { comeHome } from './outings';

const asks = asksOf(BUDDYTaskType);
/** Points taken, pets in teams at once, quick rounds. */
const exploreTypes = { score: 1, pets: 2, quick: 3 } as const;

/** Where its amounts stand in the record. */
const purse = new Map<string, 'crystal' | 'pumpCount' | 'score'>([
  [bonusType.buddyCrystal, 'crystal'],
  [bonusType.buddyToken, 'pumpCount'],
  [bonusType.buddyScore, 'score'],
]);

/**
 * The viewer is given when a player asks for the ranking, and left out when prizes are settled.
 */
export const buddiesBoard = (server: Server, run: Run, viewer?: Player): readonly Placed[] =>
  festivalBoard(server, run, [1000, 300_000], data => data.activityAnimalFairyland, viewer);

export const buddyFestival = festival({
  activity: ACTIVITY_CLASZ.BUDDYMASS,
  about: tables => tables.settingsOf('Server.1000005'),
  offer: buddiesOffer,
  // Teams are laid out in the order of the offer, because a team is later found in the record by
  // its place alone. The first blessing of the table holds from the start.
  begin: ({ tables }) => ({
    activityAnimalFairyland: {
      score: 0,
      chance: 0,
      crystal: 0,
      pumpCount: 0,
      totalPumpCount: 0,
      drawRecords: [],
      poolScore: 0,
      buffState: { id: buddiesOffer(tables).blessingBuffs[0]?.id ?? 0 },
      teamsInfo: buddiesOffer(tables).teamsInfo.map(({ slotCount }) => ({
        slotsInfo: Array.from({ length: slotCount }, () => ({ petId: 0, petProtoId: 0, petDevourLevel: 0 })),
      })),
      tasksStates: [],
      exploreTasksStates: [],
      giftsRecords: [],
    },
  }),
  lists(tables, _run, { activityAnimalFairyland: own }) {
    const offer = buddiesOffer(tables);
    if (!own) return undefined;
    const source = bonusesEventSourceType.animalFairylandRecharge;
    const { tasks, gifts } = usualLists('animalFairyland', offer, own, { asks, source, currency: bonusType.buddyCrystal });
    const exploring: TaskList = {
      rows: offer.exploreTaskGroup,
      states: own.exploreTasksStates,
      currency: bonusType.buddyToken,
      isLasting: true,
      asks: {
        [exploreTypes.score]: { deed: 'buddyScore' },
        [exploreTypes.pets]: {
          deed: 'buddyTeam',
          // Counts the slots filled at this moment: three pets spread over two teams make 3.
          reads: () => own.teamsInfo.flatMap(({ slotsInfo }) => slotsInfo).filter(({ petId }) => petId).length,
        },
        [exploreTypes.quick]: { deed: 'buddyQuick' },
      },
      refusals: taskRefusals('animalFairyland_explore'),
    };
    // Exploring has to stay at index 1, by which the handler for its bonuses picks it.
    return { tasks: [...tasks, exploring], gifts };
  },
  // A currency that is not in the purse changes nothing and is answered with false.
  earn({ activityAnimalFairyland: own }, currency, amount) {
    const kept = purse.get(currency);
    if (!own || !kept) return false;
    own[kept] += amount;
    return true;
  },
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Server.1000005');
    const prizeAt = prizeAfter(server.tables.rows('Server.1000005.ranksBonuses'));
    // Points still in the pools have to be in the scores before places are read. Calling this
    // again adds nothing, as the pools are empty by then and the time up to the end is used up.
    const board = () => {
      comeHome(server, run);
      return buddiesBoard(server, run);
    };
    payPrize(server, run, player, { name, board, prizeAt });
  },
  spend({ activityAnimalFairyland: own }, _fen, vouchers) {
    if (own) own.chance += vouchers;
  },
});
