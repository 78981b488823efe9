/*
 * Answers what a player asks about companions: exploring, winning them as friends, presents, duels
 * and looks. Each request checks its conditions first, then changes the companion data in place
 * and replies with the changed parts. Friends and those not yet won stand in two separate lists,
 * and unlocking moves a companion from one to the other, which also decides what can still be
 * found outside. Whatever may alter the bonuses that companions bring ends in a new sum of them
 * and of the player's power.
 */
import type { Companion } from '#generated/messages';
import type { Sections } from '#generated/tables';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { fight } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { type Context, handlers, refuse } from '../../core/handlers';
import type { Player } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { countOf, take } from '../../player/bag';
import { isDearest, keepsakeOf, mostStamina, raiseLiking, sumCompanions, watchStamina } from '../../player/companions';
import { playerFighter } from '../../player/fighter';
import { drawGains, type Gain, giveGains, giveRewards } from '../../player/rewards';
import { isUnlocked, needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';

type Place = Sections['Companion.explore'];

const manyOutings = 10;
const mostGifts = 10;

/**
 * Also serves as the check that the companion is a friend: for anybody else the request ends here.
 */
const friendOf = ({ info }: Player, companionId: number): Companion =>
  info.companionData.companions.find(companion => companion.companionId === companionId) ?? refuse('companion_no_unlock');

const staminaOf = ({ info: { companionData } }: Player) => {
  const { stamina, staminaRecoverTime, nextStaminaRecoverTime } = companionData;
  return { stamina, staminaRecoverTime, nextStaminaRecoverTime };
};

/** After anything that companions bring more by. */
const strengthen = ({ server, player }: Context): void => {
  // The sum comes first, because the power is worked out from what the player has by then.
  sumCompanions(server, player);
  refreshPower(server, player);
};

/**
 * What lies at a place. What a companion has lost is as rare as that companion itself, and nobody finds it twice,
 * nor once its owner is a friend.
 */
const findThing = ({ player, tables, chance }: Context, { item }: Place, found: readonly Gain[]): Gain | undefined => {
  // Only companions still waiting have a counter. Once one is a friend its counter is gone, its
  // keepsake has no owner in this map, and the weight below becomes 0.
  const owners = new Map(
    player.info.companionData.companionCounter.map(({ id, counterKey }) => [keepsakeOf(tables, counterKey), id] as const),
  );
  // Taken from the table of all companions, not from the counters, so that a friend's keepsake is
  // still known as one and does not pass for an ordinary thing with weight 100.
  const keepsakes = new Set(tables.rows('Companion.companion').map(row => keepsakeOf(tables, row.unlockCounterKey)));
  const things = item.split(',').map(entry => {
    const [protoId, count] = entry.split(':').map(Number);
    return { type: bonusType.item, protoId: protoId ?? 0, count: count ?? 1 };
  });
  // Weights are relative: beside two ordinary things, a keepsake of weight 50 would have 50 parts
  // of 250.
  return chance.weighted(things, ({ protoId }) => {
    if (!keepsakes.has(protoId)) return 100;
    const owner = tables.find('Companion.companion', 'id', owners.get(protoId));
    // The bag alone does not tell: what earlier outings of the same request found is handed over
    // only after the last of them.
    const isHeld = countOf(player, protoId) > 0 || found.some(gain => gain.protoId === protoId);
    return owner && !isHeld ? Number(owner.exploreWeight) : 0;
  });
};

/** Friends who live at a place, and happen to be at home. */
const meetFriends = ({ player, tables, chance }: Context, { companion }: Place): { companionId: number; liking: number }[] =>
  companion.split(',').flatMap(id => {
    const friend = player.info.companionData.companions.find(({ companionId }) => companionId === Number(id));
    const row = tables.find('Companion.companion', 'id', id);
    // The weight that makes a keepsake rare is here the chance of a meeting. Who is not met gains
    // no liking and is left out of the reply.
    if (!friend || !row || !chance.happens(Number(row.exploreWeight))) return [];
    raiseLiking(tables, friend, Number(row.exploreLiking));
    return [{ companionId: friend.companionId, liking: Number(row.exploreLiking) }];
  });

export const companions = handlers({
  /** Out into the world, once or ten times: something is found, and friends are met. */
  explore(context, { ten }) {
    const { server, player, tables, chance } = context;
    const { base, companionData } = player.info;
    const { tenExplorePlayerLevel, exploreBonusesId } = tables.settings('Companion');
    if (!isUnlocked(player, SYSYTEM_ID.companion)) refuse('companion_explore_no_companion');
    needSystem(player, SYSYTEM_ID.COMPANION_EXPLORE);
    if (ten && base.level < Number(tenExplorePlayerLevel)) refuse('companion_explore_ten_level_no');
    const outings = ten ? manyOutings : 1;
    if (companionData.stamina < outings) refuse('companion_explore_stamina_not_enough');
    companionData.stamina -= outings;
    // Stamina has just changed, so its recovery times must be brought in line before the reply
    // reads them. The same holds after wine.
    watchStamina(server, player);

    const gains: Gain[] = [];
    // Liking gained per friend over all outings: one met three times for 5 each is reported once,
    // with 15.
    const met = new Map<number, number>();
    for (let outing = 0; outing < outings; outing++) {
      const place = chance.pick(tables.rows('Companion.explore')) ?? refuse('param_error');
      // Gets the gains so far, so that ten outings cannot bring the same keepsake twice.
      const thing = findThing(context, place, gains);
      // The general bonus is drawn on each outing, even where the place itself yielded nothing.
      gains.push(...(thing ? [thing] : []), ...drawGains(server, exploreBonusesId));
      for (const { companionId, liking } of meetFriends(context, place)) met.set(companionId, liking + (met.get(companionId) ?? 0));
    }
    const dropReward = giveGains(server, player, gains);
    // Without a meeting no liking has risen, so there is nothing to sum anew, and the reply leaves
    // the friends out as well.
    if (met.size) strengthen(context);
    noteDeed(server, player, MainTaskType.companionExplore, outings);
    const encounterCompanion = [...met].map(([companionId, liking]) => ({ companionId, liking }));
    return { dropReward, ...staminaOf(player), encounterCompanion, ...(met.size && { companions: companionData.companions }) };
  },

  /** Takes no more than there is room for. */
  addExploreStamina({ server, player, tables }, { count }) {
    const { companionData } = player.info;
    // With 10 of 11 and a count of 5 this is 1. Full stamina, or a count of zero or less, gives
    // less than 1 and is refused before anything is taken.
    const used = Math.min(count, mostStamina(server, player) - companionData.stamina);
    if (used < 1) refuse('param_error');
    const itemRemoves = take(player, Number(tables.settings('Companion').staminaRecoverItemId), used);
    companionData.stamina += used;
    watchStamina(server, player);
    return { itemRemoves, ...staminaOf(player) };
  },

  /** Whoever waited long enough, or gets back what was lost, is a friend. */
  unlockCompanion(context, { companionId }) {
    const { player, tables } = context;
    const { companionData } = player.info;
    if (companionData.companions.some(friend => friend.companionId === companionId)) refuse('companion_unlocked');
    const waiting = companionData.companionCounter.find(({ id }) => id === companionId) ?? refuse('companion_not_exist');
    const { counterKey, nowValue, targetValue } = waiting;
    // A counter without a key asks for nothing, so such a companion can be won at once.
    if (counterKey && nowValue < targetValue) refuse('companion_insufficient_unlock');
    const keepsake = keepsakeOf(tables, counterKey);
    // Only a keepsake is handed back, as many as the counter asked for. Where the counter measured
    // something else, nothing leaves the bag.
    const itemRemoves = keepsake ? take(player, keepsake, targetValue) : [];
    const companion: Companion = { companionId, level: 0, liking: 0, phase: 0, duelPhase: 0, skinId: 0 };
    // Must go together with the new friend: a counter left behind would let the keepsake be found
    // again.
    companionData.companionCounter = companionData.companionCounter.filter(counter => counter !== waiting);
    companionData.companions.push(companion);
    strengthen(context);
    return { itemRemoves, companionAttrs: companionData.companionAttrs, companion };
  },

  /** Gives as many as were meant, as there are, and as are still of use. */
  increaseCompanionLiking(context, { companionId, itemId, count }) {
    const { server, player, tables } = context;
    const companion = friendOf(player, companionId);
    const row = tables.find('Companion.companion', 'id', companionId);
    // An item without a row gives NaN, which is refused below just as 0 is.
    const points = Number(tables.find('Companion.likingValue', 'itemId', itemId)?.value);
    // The list is split so that whole ids are compared: part of a longer id does not count as a
    // match.
    if (!points || !row?.likingItemId.split(',').includes(String(itemId)) || count < 1) refuse('param_error');
    // Ten meant and seven in the bag make seven. A larger count is cut to ten without a refusal.
    const most = Math.min(count, mostGifts, countOf(player, itemId));
    if (most < 1) refuse('companion_using_liking_item_empty');
    if (isDearest(tables, companion)) refuse('item_used_already_max');
    let given = 0;
    // Looks again before each present, since one may bring the friendship to its top. The count
    // outlives the loop, so exactly the presents that had an effect are taken and noted, and the
    // bag holds them because the limit came from it.
    for (; given < most && !isDearest(tables, companion); given++) raiseLiking(tables, companion, points);
    const itemRemoves = take(player, itemId, given);
    strengthen(context);
    noteDeed(server, player, MainTaskType.companionGift, given);
    return { itemRemoves, companionAttrs: player.info.companionData.companionAttrs, companion };
  },

  /** One duel after the other, as far as the player and the friendship have come. */
  duelCompanion({ server, player, tables, chance }, { companionId, duelPhase }) {
    const companion = friendOf(player, companionId);
    const duels = tables.findAll('Companion.duel', 'companionId', companionId);
    const duel = duels.find(({ phase }) => Number(phase) === duelPhase);
    // Only the duel after the last one won is open: after 20 that is 21. A lost duel can be tried
    // again, a won one cannot, so its reward comes once.
    if (!duel || duelPhase !== companion.duelPhase + 1) return refuse('param_error');
    if (player.info.base.level < Number(duel.playerLevel)) refuse('companion_duel_player_not_enough');
    // A new friend starts at level 0 but counts as 1 here, or a duel that asks for level 1 would
    // be closed to him.
    if (Math.max(1, companion.level) < Number(duel.likingLevel)) refuse('companion_duel_liking_not_enough');
    const opponent = monsterFighter(tables, duel.monsterId) ?? refuse('companion_not_exist');
    const battleResult = fight(tables, chance, playerFighter(tables, player), opponent);
    if (battleResult.isWin) companion.duelPhase = duelPhase;
    // A defeat still answers with a reward, an empty one, so the reply has the same shape either
    // way.
    const dropReward = battleResult.isWin ? giveRewards(server, player, duel.bonusesId) : { inserts: [] };
    return { battleResult, dropReward, companion };
  },

  /** The first one unlocks a look, more of the same raise it. */
  unlockCompanionSkin(context, { skinId }) {
    const { player, tables } = context;
    const { companionData } = player.info;
    const row = tables.find('Companion.skin', 'id', skinId) ?? refuse('companion_skin_not_exist');
    // Called for its refusal alone: a look can be bought only for a friend.
    friendOf(player, Number(row.companionId));
    const owned = companionData.companionSkins.find(skin => skin.skinId === skinId);
    // The prices stand in order of level. Without the look the first is due, at level 1 the
    // second; with three prices, level 3 finds none and is the highest.
    const price = row.unlockItemCount.split(',')[owned?.level ?? 0] ?? refuse('companion_skin_max_level');
    const itemRemoves = take(player, Number(row.unlockItemId), Number(price));
    // An owned look is the very object in the player's list, so raising it below is enough. A new
    // one starts at 0, is put into the list, and is raised to 1 by the same line.
    const companionSkin = owned ?? { skinId, level: 0 };
    if (!owned) companionData.companionSkins.push(companionSkin);
    companionSkin.level++;
    strengthen(context);
    return { itemRemoves, companionSkinAttrs: companionData.companionSkinAttrs, companionSkin };
  },

  /** 0 is the companion's own look. */
  changeCompanionSkin({ player, tables }, { companionId, skinId }) {
    const companion = friendOf(player, companionId);
    const row = tables.find('Companion.skin', 'id', skinId);
    // Both checks are skipped for 0, which has no owner to compare. Any other look must belong to
    // this companion and have been unlocked.
    if (skinId && Number(row?.companionId) !== companionId) refuse('companion_skin_not_exist');
    if (skinId && !player.info.companionData.companionSkins.some(skin => skin.skinId === skinId)) refuse('companion_skin_no_unlock');
    companion.skinId = skinId;
    return { itemRemoves: [] };
  },
});
