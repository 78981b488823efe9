import type { ActivityHaven, HavenSlot } from '#generated/messages';
import { haulier, nextStep, wayLeft } from '../../../src/tables/agency';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { payOtherType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { luckAt } from '../../core/chance';
import { day } from '../../core/clock';
import { type Context, handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { spendAdvert } from '../../player/adverts';
import { take } from '../../player/bag';
import { cardOf } from '../../player/card';
import { board, catchUp } from '../../player/neighbours';
import { productOf, seller } from '../../player/offers';
import { giveGains } from '../../player/rewards';
import { isUnlocked, needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';
import { agencyNotes, drawGoods, emptySlot, findAgency, isReserved, lookAt, openAgency, tellAgency } from './agency';
import { employGuards, raidedBy, station, tellChange, watchAgency, watchGuards } from './escorts';

const nearby = 3;
const peers = 4;
/** Between two looks for others nearby, in seconds. */
const lookAgain = 600;
const bestGoods = '5';
const statue = { closed: 0, active: 1, claimed: 2 } as const;

const rulesOf = ({ tables }: Pick<Server, 'tables'>) => tables.finders.getActivityXml('201') ?? refuse('unknown_error');

/** An agency as it is right now. Neighbours open theirs when somebody comes. */
const visit = (server: Server, owner: Player): ActivityHaven => {
  if (isNeighbour(owner)) openAgency(server, catchUp(server, owner));
  return watchAgency(server, owner) ?? refuse('haven_player_not_enter');
};

const homeOf = ({ server, player }: Context): ActivityHaven => {
  needSystem(player, SYSYTEM_ID.haven);
  return visit(server, player);
};

const ownerOf = (server: Server, guid: string): Player => server.world.players.get(guid) ?? refuse('haven_player_not_exist');

const describe = (server: Server, owner: Player) => {
  const { resource } = visit(server, owner);
  return { playerInfo: cardOf(owner), havenResource: resource };
};

const goodsAt = ({ resource }: ActivityHaven, id: number): HavenSlot =>
  resource.find(slot => slot.id === id && slot.itemId) ?? refuse('haven_resource_id_not_enough');

const isIdle = ({ winner }: HavenSlot): boolean => winner === haulier.nobody;

/** Sends so many guards, or calls all of them home with 0. */
const order = ({ server, player }: Context, owner: Player, slot: HavenSlot, count: number): void => {
  station(server, owner, slot, player, count);
  if (owner !== player) tellAgency(server, player);
  tellChange(server, owner, player);
  watchAgency(server, owner);
};

const send = (context: Context, owner: Player, slot: HavenSlot, count: number): undefined => {
  const { mouseAmount } = owner === context.player ? slot.defender : slot.attacker;
  if (count < 1 || count > Number(rulesOf(context).maxAmount)) refuse('haven_mouse_count_error');
  if (count === mouseAmount) refuse('haven_mouse_count_same');
  if (count - mouseAmount > (findAgency(context.player)?.restMouse ?? 0)) refuse('haven_mouse_not_enough');
  order(context, owner, slot, count);
};

/** Everybody whose agency can be visited, the strongest first. */
const hosts = board(() => player => (isNeighbour(player) || findAgency(player) ? Number(player.info.base.combatPower) : undefined));
const hostsFor = (server: Server, viewer: Player): readonly Player[] => hosts.list(server, viewer).map(({ player }) => player);

const idsOf = (players: readonly Player[]): string => players.map(({ info }) => info.base.guid).join(';');

/** Three others who were not there before. */
const lookAround = (server: Server, player: Player, agency: ActivityHaven, now: number): Player[] => {
  const before = agency.randomPlayers.split(';');
  const others = hostsFor(server, player).filter(other => other !== player && !before.includes(other.info.base.guid));
  const luck = luckAt(player.info.base.guid, now);
  const found = Array.from({ length: nearby }, () => others.splice(luck.between(0, others.length - 1), 1)).flat();
  agency.randomPlayers = idsOf(found);
  return found;
};

/** Those who come next in power, above if there are any. */
const findPeers = (server: Server, player: Player, agency: ActivityHaven): void => {
  const known = agency.randomPlayers.split(';');
  const own = (hosts.placeOf(server, player)?.rank ?? 1) - 1;
  const all = hosts.list(server);
  // Those who are known already stand among them.
  const reach = peers + known.length;
  const around = (from: number, to: number) =>
    all
      .slice(Math.max(0, from), to)
      .flatMap(({ player: other }) => (other === player || known.includes(other.info.base.guid) ? [] : other));
  const above = around(own - reach, own).slice(-peers);
  agency.specialPlayers = idsOf([...above, ...around(own, own + reach + 1)].slice(0, peers));
};

export const agency = handlers({
  /** Opens the gate: what has arrived meanwhile is handed over. */
  enterHaven(context) {
    const { server, player, now } = context;
    const home = homeOf(context);
    lookAt(server, player, player.info.base.guid);
    if (!home.randomPlayers) lookAround(server, player, home, now);
    // A clock that was set back keeps nobody waiting for longer.
    home.randomPlayersRefreshTime = Math.min(home.randomPlayersRefreshTime, now + lookAgain);
    findPeers(server, player, home);
    tellAgency(server, player);
    const arrived = agencyNotes(player).waiting.splice(0);
    const amounts = arrived.filter(({ type }) => type !== bonusType.item);
    return {
      itemInserts: giveGains(server, player, arrived).inserts,
      moneyBounse: amounts.map(({ type, count }) => ({ bonusType: type, bonusCount: count })),
    };
  },
  exitHaven({ server, player }) {
    lookAt(server, player, '');
    return undefined;
  },

  enterRoomHaven({ server, player }, { roomPlayerId }) {
    const { resource } = visit(server, ownerOf(server, roomPlayerId));
    lookAt(server, player, roomPlayerId);
    return { resource };
  },
  exitRoomHaven({ server, player }) {
    lookAt(server, player, player.info.base.guid);
    return undefined;
  },

  /** As many at once as the list of others holds. */
  getHavenResourceByPlayerId({ server }, { targetPlayerIdArr }) {
    if (targetPlayerIdArr.length > nearby + peers) refuse('param_error');
    return { getHavenResourceArr: targetPlayerIdArr.map(guid => describe(server, ownerOf(server, guid))) };
  },

  refreshHavenRandomPlayers(context) {
    const { server, player, now } = context;
    const home = homeOf(context);
    if (now <= home.randomPlayersRefreshTime) refuse('haven_not_refresh_time');
    const found = lookAround(server, player, home, now);
    home.randomPlayersRefreshTime = now + lookAgain;
    findPeers(server, player, home);
    // Or whoever opens the list again would find the old ones.
    tellAgency(server, player);
    return { getHavenResourceArr: found.map(other => describe(server, other)), activityHaven: home };
  },

  gatheringHavenResources(context, { id, mouseCount }) {
    return send(context, context.player, goodsAt(homeOf(context), id), mouseCount);
  },
  plunderingHavenResources(context, { id, mouseCount, targetPlayerId }) {
    const { server, player } = context;
    homeOf(context);
    const owner = ownerOf(server, targetPlayerId);
    if (owner === player) refuse('param_error');
    const slot = goodsAt(visit(server, owner), id);
    if (slot.isSpecialResource || isReserved(server, owner, id)) refuse('haven_special_resource_cannot_collected');
    if (slot.attacker.mouseAmount && slot.attacker.playerId !== player.info.base.guid) refuse('haven_resource_being_collected_others');
    return send(context, owner, slot, mouseCount);
  },

  /** Whoever calls the guards home from goods that are his alone gives them up. */
  gatheringRecall(context, { id }) {
    const home = homeOf(context);
    const slot = goodsAt(home, id);
    if (!slot.defender.mouseAmount) refuse('haven_mouse_count_error');
    if (slot.isSpecialResource) Object.assign(slot, { ...emptySlot(id), defender: slot.defender });
    order(context, context.player, slot, 0);
    return undefined;
  },
  plunderingRecall(context, { id, targetPlayerId }) {
    const owner = ownerOf(context.server, targetPlayerId);
    const slot = goodsAt(visit(context.server, owner), id);
    if (slot.attacker.playerId !== context.player.info.base.guid) refuse('haven_mouse_count_error');
    order(context, owner, slot, 0);
    return undefined;
  },

  /** Jade for every place where nobody works, also for those that are empty. */
  refreshHavenResource(context) {
    const { server, player, chance } = context;
    const home = homeOf(context);
    const idle = home.resource.filter(isIdle);
    if (!idle.length) refuse('haven_not_refresh_resource');
    changeValue(server, player, 'stone', -idle.length * Number(rulesOf(context).refreshCost));
    for (const slot of idle) Object.assign(slot, drawGoods(server, player, chance, slot.id));
    tellChange(server, player);
    return undefined;
  },
  /** An advert brings something rare that nobody else can take. */
  refreshHavenResourceByAds(context) {
    const { server, player, tables, chance } = context;
    const home = homeOf(context);
    const slot = home.resource.findLast(isIdle) ?? refuse('haven_not_refresh_resource');
    if (home.watchedAdCount >= Number(rulesOf(context).advancedRefresh)) refuse('haven_ad_refresh_count_max');
    spendAdvert(player);
    home.watchedAdCount++;
    const row = chance.pick(tables.findAll('Activities.201.resource', 'level', bestGoods));
    Object.assign(slot, { ...emptySlot(slot.id), itemId: Number(row?.id), route: Number(row?.route) / 2, isSpecialResource: 1 });
    tellChange(server, player);
    return undefined;
  },

  hireAndTrainMouse(context) {
    const { server, player, tables } = context;
    const home = homeOf(context);
    const { isHiring, step } = nextStep(tables.finders, home);
    if (!step) return refuse('haven_train_level_max');
    const itemRemoves = take(player, Number(step.item), Number(step.price));
    if (isHiring) {
      home.totalMouse++;
      home.restMouse++;
    } else home.trainLevel++;
    tellAgency(server, player);
    watchGuards(server, player);
    noteDeed(server, player, MainTaskType.havenNums);
    return { costResult: { itemRemoves } };
  },

  getHavencollectingInProgress(context) {
    const { server, player, tables } = context;
    const { guid } = player.info.base;
    homeOf(context);
    const collectingInProgress = [player, ...raidedBy(server, player)].flatMap(owner => {
      const isHome = owner === player;
      const works = (slot: HavenSlot) => (isHome ? slot.defender.mouseAmount > 0 : slot.attacker.playerId === guid);
      return visit(server, owner)
        .resource.filter(works)
        .map(slot => {
          const [mine, theirs] = isHome ? [slot.defender, slot.attacker] : [slot.attacker, slot.defender];
          const track = Number(tables.finders.getHavenItem(slot.itemId)?.route);
          return {
            itemId: slot.itemId,
            targetPlayerId: owner.info.base.guid,
            resourceId: slot.id,
            winner: slot.winner,
            mouseCount: mine.mouseAmount,
            targetMouseCount: theirs.mouseAmount,
            playerName: theirs.name,
            route: wayLeft(slot.winner, slot.route, track),
            velocity: slot.velocity,
          };
        });
    });
    return { collectingInProgress };
  },

  /** Tells the steward what to fetch, each up to a level, or to stop. */
  autoCollectionActivated(context, { isOpen, setResource = [] }) {
    const { server, player, tables } = context;
    const home = homeOf(context);
    if (!home.autoCollectionTime) refuse('haven_auto_collection_expired');
    if (isOpen) {
      for (const { itemId, itemLevel } of setResource) {
        const levels = tables.findAll('Activities.201.resource', 'itemId', itemId).map(({ level }) => Number(level));
        if (!levels.length) refuse('haven_item_not_auto_collection');
        if (!levels.includes(itemLevel)) refuse('haven_over_grade');
      }
      const wanted = new Set(setResource.map(({ itemId }) => itemId));
      if (!wanted.size || wanted.size < setResource.length) refuse('param_error');
      home.autoResourceCollection = [...setResource];
    }
    home.isAutoCollectionActivated = isOpen ? 1 : 0;
    employGuards(server, player);
    return undefined;
  },
  /** The steward works for a day, once. */
  activityAutoCollectionTrial(context) {
    const { server, player, now } = context;
    const home = homeOf(context);
    needSystem(player, SYSYTEM_ID.haven_automation);
    if (now <= server.world.openedAt + day * Number(rulesOf(context).autoUnlockDay)) refuse('haven_server_start_date_unvalid');
    if (home.startTrial) refuse('haven_start_trial_is_used');
    Object.assign(home, { startTrial: 1, autoCollectionTime: now + day });
    tellAgency(server, player);
    watchAgency(server, player);
    return undefined;
  },

  /** The first statue costs nothing. */
  openTreasureHaven(context) {
    const [first] = homeOf(context).treasureData;
    if (first?.state !== statue.closed) return refuse('haven_treasureData_non_reactivation');
    first.state = statue.active;
    tellAgency(context.server, context.player);
    return undefined;
  },
  takeHavenTreasureDataBonuse(context, { level }) {
    const { server, player, tables } = context;
    const own = homeOf(context).treasureData[level - 1];
    if (!own || own.state === statue.closed) return refuse('haven_treasureData_not_activation');
    if (own.state === statue.claimed) refuse('haven_treasureData_non_reactivation');
    if (own.progress < 100) refuse('haven_treasureData_progress_not_reach');
    own.state = statue.claimed;
    changeValue(server, player, 'stone', Number(tables.find('Activities.201.cornucopia', 'id', level)?.reward));
    tellAgency(server, player);
    return undefined;
  },
});

/** Statues that are activated with money, by what activates them: their place among all. */
const statueOffers: Readonly<Record<string, number>> = { [payOtherType.jinchan]: 1, [payOtherType.pixiu]: 2 };
/** For how many days a steward is hired. */
const stewardOffers: Readonly<Record<string, number>> = { [payOtherType.havenAuto7day]: 7, [payOtherType.havenAuto30day]: 30 };

export const statues = seller((server, player, wish) => {
  const row = productOf(server, wish, ...Object.keys(statueOffers));
  const own = row && findAgency(player)?.treasureData[statueOffers[row.value] ?? 0];
  if (!own) return undefined;
  return {
    row,
    left: own.state === statue.closed ? 1 : 0,
    give() {
      own.state = statue.active;
      tellAgency(server, player);
    },
  };
});

/** Who is hired again stays longer. */
export const stewards = seller((server, player, wish) => {
  const row = productOf(server, wish, ...Object.keys(stewardOffers));
  const home = findAgency(player);
  if (!row || !home || !isUnlocked(player, SYSYTEM_ID.haven_automation)) return undefined;
  return {
    row,
    left: Number.POSITIVE_INFINITY,
    give() {
      home.autoCollectionTime = Math.max(server.now(), home.autoCollectionTime) + day * (stewardOffers[row.value] ?? 0);
      tellAgency(server, player);
      watchAgency(server, player);
    },
  };
});
