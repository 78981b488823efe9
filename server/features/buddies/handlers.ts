/*
 * Answers the festival's requests for the ranking, tasks, gifts, the wheel and the teams, mostly
 * by changing the player's record in place and then telling the player. Sending a pet and emptying
 * the pool both begin with gather, which counts the time so far, and end with watchOutings, which
 * sets up the next look. Quick rounds and new blessings are paid in crystals and leave the pool
 * alone.
 */
import type { ActivityAnimalFairyland } from '#generated/messages';
import { ACTIVITY_CLASZ } from '../../../src/vocabulary/constants/systems';
import type { RouletteCell } from '../../../src/vocabulary/dynamicActivities';
import type { Chance } from '../../core/chance';
import { type Context, handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { needRun } from '../../player/dynamicActivities';
import { boardReply } from '../../player/festivals/boards';
import { needVisit } from '../../player/festivals/progress';
import { takeGift, takeTask } from '../../player/festivals/taking';
import { giveGains } from '../../player/rewards';
import { noteDeed } from '../../player/tasks';
import { buddiesBoard } from './festival';
import { buddiesOffer } from './offer';
import { blessed, gather, nobody, paceOf, watchOutings } from './outings';

/**
 * BUDDYMASS is declared further down, which works because this runs only on a request, when the
 * module has long been loaded.
 */
const needOwn = ({ server, player }: Context, activityId: number): ActivityAnimalFairyland =>
  needVisit(server, player, BUDDYMASS, activityId).data.activityAnimalFairyland ?? refuse('activity_not_exist');

const { BUDDYMASS } = ACTIVITY_CLASZ;
/** The second list of tasks tells of teams that are sent out. */
const exploring = 1;

// ---- the wheel

const drawCounts = [1, 10];
const rare = 3;

/**
 * A prize that was never drawn has no record yet and counts as 0.
 */
const drawnOf = ({ drawRecords }: ActivityAnimalFairyland, { id }: RouletteCell): number =>
  drawRecords.find(record => record.id === id)?.count ?? 0;

/** One turn. Some prizes are there only so many times, and every so many turns a rare one is sure to come. */
const draw = (chance: Chance, own: ActivityAnimalFairyland, cells: readonly RouletteCell[], guaranteeCount: number): RouletteCell => {
  // A maxCount of 0 means no limit; with 3, the prize drops out after its third win.
  const left = cells.filter(cell => !cell.maxCount || drawnOf(own, cell) < cell.maxCount);
  // The counter rises before it is tested, so with a guaranteeCount of 50 the turns 50, 100 and so
  // on are due. It runs on from request to request, and a rare prize won in between does not reset
  // it.
  const isDue = ++own.totalPumpCount % guaranteeCount === 0;
  const promised = isDue ? left.filter(({ quality }) => quality === rare) : [];
  // When no rare prize is left, a due turn draws from whatever remains.
  const drawn = chance.weighted(promised.length ? promised : left, ({ rate }) => rate) ?? refuse('unknown_error');
  const record = own.drawRecords.find(({ id }) => id === drawn.id);
  if (record) record.count++;
  else own.drawRecords.push({ id: drawn.id, count: 1 });
  return drawn;
};

// ---- the teams

/** Points count for the ranking as soon as they are taken. */
const takePoints = ({ server, player }: Context, activityId: number, own: ActivityAnimalFairyland, addScore: number) => {
  // The score has to rise before the player is told, or the message would show the old one.
  own.score += addScore;
  tellActivity(server, player, String(activityId));
  noteDeed(server, player, 'buddyScore', addScore);
  return { addScore };
};

/**
 * A quick round and a new blessing cost the same. With a price of 30, 60 crystals pay for two of
 * them, and a refusal takes none.
 */
const payCrystals = ({ tables }: Context, own: ActivityAnimalFairyland): void => {
  const { refreshBuffCost } = buddiesOffer(tables);
  if (own.crystal < refreshBuffCost) refuse('animalFairyland_crystal_not_enough');
  own.crystal -= refreshBuffCost;
};

/** The pets' outing in spring. */
export const buddies = handlers({
  getAnimalFairylandRanks: ({ server, player }, { activityId }) =>
    boardReply(buddiesBoard(server, needRun(player, BUDDYMASS, activityId), player), player),

  takeAnimalFairylandTaskBonuses: (context, wish) => ({ addCrystal: takeTask(context, BUDDYMASS, wish).earned }),
  takeAnimalFairylandExploreTaskBonuses: (context, wish) => ({ addPumpCount: takeTask(context, BUDDYMASS, wish, exploring).earned }),
  takeAnimalFairylandGiftsBonuses: (context, wish) => takeGift(context, BUDDYMASS, wish),

  animalFairylandDraw(context, { activityId, count }) {
    const { server, player, tables, chance } = context;
    const own = needOwn(context, activityId);
    const { luckyRoulette, guaranteeCount } = buddiesOffer(tables);
    if (!drawCounts.includes(count)) refuse('param_error');
    if (own.pumpCount < count) refuse('animalFairyland_pump_count_not_enough');
    own.pumpCount -= count;
    // Each turn notes its prize before the next one draws, so a prize with one piece left cannot
    // come twice among ten.
    const drawn = Array.from({ length: count }, () => draw(chance, own, luckyRoulette, guaranteeCount));
    tellActivity(server, player, String(activityId));
    const gains = drawn.map(({ type, protoId, count: amount }) => ({ type, protoId: Number(protoId), count: amount }));
    // The ids are places on the wheel, counted from 1. Finding them by indexOf works because draw
    // hands back the very cells of luckyRoulette.
    return { ids: drawn.map(cell => luckyRoulette.indexOf(cell) + 1), bonusesResult: giveGains(server, player, gains) };
  },

  /** A pet that is under way with another team leaves it. */
  animalFairylandTeamBattle(context, { activityId, teamId, slotId, petId }) {
    const { server, player, tables } = context;
    const own = needOwn(context, activityId);
    const { teamsInfo } = buddiesOffer(tables);
    const team = teamsInfo.find(({ id }) => id === teamId) ?? refuse('animalFairyland_team_not_exist');
    // The record keeps no team ids, so the team's place in the offer leads to its slots.
    const slots = own.teamsInfo[teamsInfo.indexOf(team)]?.slotsInfo;
    // Slots count from 1; 0 or a number past the last slot finds nothing and is refused.
    const slot = slots?.[slotId - 1] ?? refuse('animalFairyland_slot_not_exist');
    const pet = player.info.petModuleInfo.pet.find(({ id }) => id === petId) ?? refuse('pet_not_exist');
    // Only the first slot is bound to certain pets. Splitting the list compares whole ids, so 1500
    // would not pass for 15001.
    if (slotId === 1 && !team.captainProtoIds.split(',').includes(String(pet.protoId))) refuse('animalFairyland_pet_quality_error');
    // Minutes gone by belong to the teams as they were; gathering after the change would count
    // them at the new pace.
    gather(server, player, own);
    // Clearing comes before filling: a pet sent to the slot it already holds would otherwise be
    // wiped out again.
    for (const other of own.teamsInfo.flatMap(({ slotsInfo }) => slotsInfo)) if (other.petId === petId) Object.assign(other, nobody);
    Object.assign(slot, { petId, petProtoId: pet.protoId, petDevourLevel: pet.devourLevel });
    tellActivity(server, player, String(activityId));
    noteDeed(server, player, 'buddyTeam', 1);
    // The watch stops while no team earns anything, so the first pet sent out has to start it.
    watchOutings(server, player);
    return undefined;
  },

  takeAnimalFairylandPoolScore(context, { activityId }) {
    const { server, player } = context;
    const own = needOwn(context, activityId);
    // Brings in what has come since the last look, so that the pool is up to date before it is
    // judged empty.
    gather(server, player, own);
    const points = own.poolScore || refuse('animalFairyland_pool_not_score');
    own.poolScore = 0;
    // The blessing counts at the moment of taking, not of gathering: 708 points with 5% more are
    // 743, rounded down.
    const taken = takePoints(context, activityId, own, blessed(server, own, points, 'take'));
    // A full pool ends the watch, so an emptied one needs it started again.
    watchOutings(server, player);
    return taken;
  },

  /** An hour's way at once. */
  takeAnimalFairylandQuickOnHookScore(context, { activityId }) {
    const own = needOwn(context, activityId);
    // At 11.8 points a minute this is 708. Without pets it is 0 and refused before any crystals
    // are paid.
    const points = Math.floor(60 * paceOf(context.server, own)) || refuse('animalFairyland_not_battle_pet');
    payCrystals(context, own);
    const taken = takePoints(context, activityId, own, blessed(context.server, own, points, 'quick'));
    noteDeed(context.server, context.player, 'buddyQuick', 1);
    return taken;
  },

  /** Another blessing than the present one. */
  animalFairylandRefreshBuff(context, { activityId }) {
    const { server, player, tables, chance } = context;
    const own = needOwn(context, activityId);
    payCrystals(context, own);
    // The present blessing is left out of the draw, so paying always brings a change. Ids in the
    // table are text, hence the conversion.
    const others = tables.rows('Server.1000005.blessingBuffs').filter(({ id }) => Number(id) !== own.buffState?.id);
    own.buffState = { id: Number(chance.weighted(others, ({ weight }) => Number(weight))?.id) };
    tellActivity(server, player, String(activityId));
    return undefined;
  },
});
