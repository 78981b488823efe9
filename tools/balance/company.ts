/*
 * Plays the systems in which a simulated player meets others: the haven with its neighbours,
 * companions, and the clan with its solo fights. The habits send requests through `visitor.did`,
 * each with the seconds it takes, and decide the next one by the answer or by the player's own
 * data. Several objects are fetched once and then read again between requests, so the checks on
 * them count on the requests changing those same objects.
 */
import type { ActivityData } from '#generated/messages';
import { activityOf } from '../../server/player/activities';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { type Habit, repeat } from './habits';
import type { Visitor } from './visitor';

/**
 * The type of the answer follows from `key`. It is undefined as long as the player has no such
 * activity, so callers must be ready for that.
 */
const recordOf = <K extends keyof ActivityData>({ player }: Visitor, id: string, key: K): ActivityData[K] | undefined =>
  activityOf(player, id)?.[key];

/** Goods that nobody needs before one pet has taken in five others. */
const forRerolls: readonly string[] = ['120012', '120013'];

const agency: Habit = {
  name: 'agency',
  system: SYSYTEM_ID.haven,
  visit(visitor) {
    visitor.did('enterHaven', {}, 4);
    const home = recordOf(visitor, ACTIVITY_ID.HAVEN, 'activityHaven');
    if (!home) return;
    repeat(() => visitor.did('hireAndTrainMouse', {}));
    // Two tasks change what he gathers. If he is sent to others, he leaves his own land alone;
    // under either task he takes any goods, even those he would otherwise leave lying.
    const isSentOut = visitor.isSentFor(MainTaskType.landGatherOthers);
    const takesAll = isSentOut || visitor.isSentFor(MainTaskType.landGatherSelf);
    const isUseful = (goods: number) =>
      takesAll || !forRerolls.includes(visitor.tables.find('Activities.201.resource', 'id', goods)?.itemId ?? '');
    // One mouse goes to each of his own places that holds goods and has none of his yet, while any
    // are at rest. When he is sent to the neighbours the list is empty, which saves the mice for
    // them.
    for (const { id, itemId, defender } of isSentOut ? [] : home.resource)
      if (isUseful(itemId) && itemId && !defender.mouseAmount && home.restMouse)
        visitor.did('gatheringHavenResources', { id, mouseCount: 1 });
    // Whoever is sent to the neighbours calls a guard home for it.
    const busy = home.resource.find(({ defender }) => defender.mouseAmount);
    if (isSentOut && !home.restMouse && busy) visitor.did('gatheringRecall', { id: busy.id, mouseCount: 0 });
    // The text holds identifiers between semicolons: "a;b;" becomes a and b. Without the filter,
    // the end of the text would ask for a player with no name.
    const targetPlayerIdArr = home.randomPlayers.split(';').filter(Boolean);
    if (home.restMouse)
      for (const { playerInfo, havenResource } of visitor.did('getHavenResourceByPlayerId', { targetPlayerIdArr })?.getHavenResourceArr ??
        [])
        for (const { id, itemId, defender, attacker } of havenResource)
          if (isUseful(itemId) && itemId && home.restMouse && !defender.mouseAmount && !attacker.mouseAmount)
            visitor.did('plunderingHavenResources', { id, mouseCount: 1, targetPlayerId: playerInfo.guid ?? '' });
    visitor.did('openTreasureHaven', {});
    // The list counts from 0 and the levels from 1, so the third entry is asked for as level 3.
    home.treasureData.forEach((_, level) => {
      visitor.did('takeHavenTreasureDataBonuse', { level: level + 1 });
    });
    visitor.did('exitHaven', {}, 0);
  },
};

const wine = 120022;

const companions: Habit = {
  name: 'companions',
  system: SYSYTEM_ID.companion,
  visit(visitor) {
    const { tables, info } = visitor;
    const { companionData } = info;
    // Uses up all he has of it before exploring, so that the stamina is there for the loop below.
    visitor.did('addExploreStamina', { count: visitor.has(wine) });
    // Tries the big exploration first, and the single one only when that gives nothing, which also
    // uses up a remainder too small for the big one.
    repeat(() => visitor.did('explore', { ten: 1 }, 6) ?? visitor.did('explore', { ten: 0 }, 4));
    // Goes through a copy, because unlocking may change the list itself and entries would then be
    // passed over.
    for (const { id } of [...companionData.companionCounter]) visitor.did('unlockCompanion', { companionId: id }, 5);
    for (const { id } of tables.rows('Companion.skin')) repeat(() => visitor.did('unlockCompanionSkin', { skinId: id }));
    for (const { companionId } of companionData.companions) {
      const liked = tables.find('Companion.companion', 'id', companionId)?.likingItemId.split(',') ?? [];
      for (const itemId of liked) repeat(() => visitor.did('increaseCompanionLiking', { companionId, itemId, count: 10 }));
    }
    for (const companion of companionData.companions) {
      // Read anew for each duel: at `duelPhase` 3 this finds the row of phase 4, and after a win
      // the one behind it.
      const next = () =>
        tables
          .findAll('Companion.duel', 'companionId', companion.companionId)
          .find(({ phase }) => Number(phase) === companion.duelPhase + 1);
      const powerOf = () =>
        Number(tables.find('Monster.items', 'monster_id', next()?.monsterId)?.monster_power ?? Number.POSITIVE_INFINITY);
      // Behind the last phase the power is infinite, so the comparison fails and no duel is asked
      // for. A lost duel ends the loop as well, as he would meet the same monster again.
      const wins = () =>
        visitor.power >= powerOf() &&
        visitor.did('duelCompanion', { companionId: companion.companionId, duelPhase: companion.duelPhase + 1 }, 14)?.battleResult.isWin;
      repeat(wins);
    }
  },
};

const clan: Habit = {
  name: 'clan',
  system: SYSYTEM_ID.clan,
  visit(visitor) {
    const { info, tables } = visitor;
    // Without a clan he tries to join one, and if that fails, the rest of the visit is left out.
    if (!info.clan.clanInfo && !visitor.did('joinClan', {}, 10)) return;
    visitor.did('clanEvolveSpeedUpReq', {});
    visitor.did('clanDuelBuff', {});
    repeat(() => visitor.did('clanDuel', {}, 14));
    visitor.did('clanDuelClaimReward', {});
    repeat(() => visitor.did('clanClaimActive', {}));
    visitor.did('clanMerchantBargain', {});
    for (const { id } of tables.rows('Clan.goods').toReversed()) repeat(() => visitor.did('clanBuyGoods', { goodsId: id, count: 1 }, 0.5));
  },
};

const clanSolo: Habit = {
  name: 'clan solo',
  system: SYSYTEM_ID.clan,
  visit(visitor) {
    // Fetches the opponents again before each fight and takes the first, so an empty list ends the
    // fights.
    const fightNext = () => {
      const [first] = visitor.did('clanSoloGetInfo', {}, 0)?.opponentPlayers ?? [];
      return first && visitor.did('clanSoloFight', { opponentId: first.playerId ?? first.guid ?? '' }, 5);
    };
    repeat(() => {
      if (!visitor.did('clanSoloFightMatch', {}, 5)) return false;
      visitor.did('clanSoloBuyBuff', { buffId: 1 });
      // A fight without a named opponent comes first. Only if that gives nothing does he go
      // through the listed opponents one by one.
      if (!visitor.did('clanSoloFight', {}, 5)) repeat(fightNext, 60);
      // However the fights went, he asks for another match; the loop ends when there is none to be
      // had.
      return true;
    });
    repeat(() => visitor.did('clanSoloFinishTask', { type: 1 }) ?? visitor.did('clanSoloFinishTask', { type: 2 }));
    visitor.did('clanSoloClaimPassportReward', {});
    visitor.did('clanSoloClaimRankReward', { type: 1 });
    visitor.did('clanSoloLike', {});
    for (const { id } of visitor.tables.rows('ClanSolo.goods'))
      repeat(() => visitor.did('clanSoloGoodsBuy', { goodsId: id, count: 1 }, 0.5), 50);
  },
};

/** Where others are met. */
export const company: readonly Habit[] = [agency, companions, clan, clanSolo];
