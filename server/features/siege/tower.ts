import { lastTier } from '../../../src/tables/siege';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { drawGains, type Gain } from '../../player/rewards';
import { pouchOf, spendToken, tokenPlace } from './pouch';
import { siegeRules } from './siege';

const sites = 9;

const freshTier = (tier: number) => ({
  tier,
  opened: Array.from({ length: sites }, () => 0),
  /** What each chest has held, as the client reads it. */
  log: Array.from({ length: sites }, () => ''),
  /** Where the way up is hidden; 0 as long as nobody has looked. */
  treasure: 0,
  isWayOpen: false,
});

/** How far somebody has come in the treasure tower; he goes on there in the next siege. */
export const towerOf = shelf('siegeTower', () => freshTier(1));

/** As the client reads it. */
export const towerRecord = (player: Player) => {
  const { opened: tower, log: towerLog, isWayOpen, tier: towerTier } = towerOf(player);
  return { tower, towerLog, towerTier, towerOpen: isWayOpen ? 1 : 0 };
};

/** Up, or from the top to the bottom again. */
export const climb = (player: Player): void => {
  const tower = towerOf(player);
  Object.assign(tower, freshTier((tower.tier % lastTier) + 1));
};

/** At the top one of the great prizes waits. */
const treasureIn = (server: Server, tier: number): Gain[] => {
  if (tier < lastTier) return drawGains(server, server.tables.find('Activities.707.tower', 'id', tier)?.passBonuseId ?? '0');
  const prize = server.chance.pick(drawGains(server, siegeRules(server.tables).prizeId));
  return prize ? [prize] : [];
};

/** Opens a chest for as many charms as the tier's number. */
export const openChest = (server: Server, player: Player, site: number): Gain[] => {
  const tower = towerOf(player);
  spendToken(player, tokenPlace.charm, tower.tier, 'item_num_no_enough');
  tower.treasure ||= server.chance.between(1, sites);
  const isTreasure = site === tower.treasure;
  const row = server.tables.find('Activities.707.tower', 'id', tower.tier);
  const gains = isTreasure ? treasureIn(server, tower.tier) : drawGains(server, row?.chestBonuseId ?? '0');
  const [best] = gains;
  tower.opened[site - 1] = 1;
  tower.log[site - 1] = best ? `${best.protoId || best.type},${best.count}` : '';
  tower.isWayOpen ||= isTreasure;
  return gains;
};

const closedSites = (player: Player): readonly number[] => towerOf(player).opened.flatMap((opened, place) => (opened ? [] : [place + 1]));

/** Opens chests and climbs until the charms run out. */
export const searchTower = (server: Server, player: Player): Gain[] => {
  const tower = towerOf(player);
  const gains: Gain[] = [];
  const canPay = () => Number(pouchOf(player).tokens[tokenPlace.charm]) >= tower.tier;
  if (!canPay()) refuse('item_num_no_enough');
  while (canPay()) {
    if (tower.isWayOpen) climb(player);
    else gains.push(...openChest(server, player, server.chance.pick(closedSites(player)) ?? 1));
  }
  return gains;
};
