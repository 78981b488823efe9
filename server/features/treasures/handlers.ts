/*
 * Lets a player draw treasures, activate them, raise their level and star, and turn spare
 * fragments into sand. The requests check first and take the cost before they change a treasure,
 * so a refusal for missing items leaves level and star as they were. Whatever makes a treasure
 * stronger ends in `changed`, which works out the attributes and the power again. Drawing is left
 * to `drawTreasures`, which also moves the counts that the answer reports.
 */
import type { MagicWeapon } from '#generated/messages';
import { treasureGain } from '../../../src/tables/treasures';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { spendAdvert } from '../../player/adverts';
import { refreshPower } from '../../player/attributes';
import { countOf, give, take } from '../../player/bag';
import { newDay } from '../../player/hooks';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { starOf, treasureAttrs } from '../../player/treasures/treasures';
import { drawTreasures } from './pool';

/**
 * Searches by the id of the owned treasure, not by its `protoId`. The entry itself comes back, so
 * callers raise it in place.
 */
const findOwned = ({ info }: Player, instId: number): MagicWeapon =>
  info.magicWeaponModuleInfo.magicWeapon.find(({ id }) => id === instId) ?? refuse('magicweapon_not_activity');

/** It does more than before. */
const changed = (server: Server, player: Player, magicWeapon: MagicWeapon) => {
  // The attributes come from the whole of `player.info`, so the treasure has to be added or raised
  // before this is called.
  const module = player.info.magicWeaponModuleInfo;
  module.magicWeaponAttrs = treasureAttrs(server.tables, player.info);
  refreshPower(server, player);
  return { magicWeapon, magicWeaponAttrs: module.magicWeaponAttrs };
};

export const treasures = handlers({
  /** Free once a day, then for tickets; or for a watched advert. */
  recruitMagicWeapon({ server, player, tables }, { consumptionCount, isAds }) {
    needSystem(player, SYSYTEM_ID.magicWeapon);
    const module = player.info.magicWeaponModuleInfo;
    // Only 1 or 10 draws go at once, and an advert pays for just one: 7 is refused, and so is 10
    // with an advert.
    if (consumptionCount !== 1 && (consumptionCount !== 10 || isAds)) refuse('param_error');
    // A single draw uses up the free one by itself while it is there; ten at once leave it alone
    // and cost ten tickets.
    const isFree = !isAds && consumptionCount === 1 && module.magicWeaponFreeRecruit > 0;
    if (isAds) {
      // The day's count is checked first, so that a watched advert is not spent on a draw that is
      // refused. It falls only after `spendAdvert` has gone through.
      if (module.magicWeaponADSCount < 1) refuse('magicweapon_not_ads');
      spendAdvert(player);
      module.magicWeaponADSCount--;
    }
    if (isFree) module.magicWeaponFreeRecruit--;
    const itemRemoves = isAds || isFree ? [] : take(player, Number(tables.settings('MagicWeapon').costItem), consumptionCount);
    const { won, itemInserts } = drawTreasures(server, player, consumptionCount);
    noteDeed(server, player, 'treasureDraw', consumptionCount);
    // Read after the draw, because `drawTreasures` changes the safe and total counts in this same
    // module. Read earlier, they would tell the client old numbers.
    const { magicWeaponADSCount, magicWeaponFreeRecruit, magicWeaponSafeCount, magicWeaponTotalCount } = module;
    const counters = { magicWeaponADSCount, magicWeaponFreeRecruit, magicWeaponSafeCount, magicWeaponTotalCount };
    return { recruitMagicWeaponResult: won, itemRemoves, itemInserts, ...counters };
  },

  /** Enough fragments make a treasure. */
  activationMagicWeapon({ server, player, tables }, { protoId }) {
    needSystem(player, SYSYTEM_ID.magicWeapon);
    const { magicWeapon } = player.info.magicWeaponModuleInfo;
    const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId) ?? refuse('param_error');
    // Each kind can be owned once. This comes before `take`, so that a second try costs no
    // fragments.
    if (magicWeapon.some(owned => owned.protoId === protoId)) refuse('magicweapon_not_repeat_activity');
    const itemRemoves = take(player, Number(treasure.debris_id), Number(treasure.activationDebrisCount));
    const owned = { id: server.world.nextNumber(), protoId, level: 1, tier: 1, taskCount: 0 };
    magicWeapon.push(owned);
    return { itemRemoves, ...changed(server, player, owned) };
  },

  /** Raises the level. Economic treasures have none. */
  upgradeMagicWeapon({ server, player, tables }, { magicWeaponId }) {
    const owned = findOwned(player, magicWeaponId);
    // The row of the present level holds the price of leaving it, and the row after it only shows
    // that there is a next level. At the last level the first is found and the second is not,
    // which is refused as full.
    const level = tables.find('MagicWeapon.levelGrowth', 'level', owned.level) ?? refuse('param_error');
    const isEconomic = tables.find('MagicWeapon.treasureShapeDescription', 'id', owned.protoId)?.gainType === treasureGain.economic;
    if (isEconomic || !tables.find('MagicWeapon.levelGrowth', 'level', owned.level + 1)) refuse('magicweapon_has_full_level');
    const itemRemoves = take(player, Number(level.consumeItemId), Number(level.consumeQuantity));
    owned.level++;
    noteDeed(server, player, 'treasureLevel', 1);
    return { itemRemoves, ...changed(server, player, owned) };
  },

  /** Raises the star. */
  advanceMagicWeapon({ server, player, tables }, { magicWeaponId }) {
    const owned = findOwned(player, magicWeaponId);
    const star = starOf(tables, owned) ?? refuse('param_error');
    // Asks for the next star with a copy that is one tier higher, so the treasure itself stays
    // unchanged if there is none.
    if (!starOf(tables, { ...owned, tier: owned.tier + 1 })) refuse('magicweapon_has_full_star_level');
    const itemRemoves = take(player, Number(star.starlevel_cost_item), Number(star.starlevel_cost_amount));
    owned.tier++;
    return { itemRemoves, ...changed(server, player, owned) };
  },

  /** Fragments that no star needs any more become sand of their quality. */
  exchangeMagicWeapon({ server, player, tables }) {
    const done = Number(tables.settings('MagicWeapon').repeatedDustLevel);
    const spare = player.info.magicWeaponModuleInfo.magicWeapon.flatMap(({ protoId, tier }) => {
      const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId);
      const fragments = Number(treasure?.debris_id);
      const sand = Number(tables.find('MagicWeapon.dust', 'quality', treasure?.quality ?? '')?.itemId);
      const count = countOf(player, fragments);
      // Three things are needed: enough stars, a known sand and at least one fragment. Without a
      // row in the dust table `sand` is NaN, which is falsy, so the treasure is passed over.
      return tier >= done && sand && count ? [{ fragments, sand, count }] : [];
    });
    // Nothing has been taken yet at this point. Below, each fragment becomes one grain of sand: 50
    // fragments bring 50.
    if (!spare.length) refuse('magicweapon_not_exchange');
    return {
      itemRemoves: spare.flatMap(({ fragments, count }) => take(player, fragments, count)),
      itemInserts: spare.flatMap(({ sand, count }) => give(server, player, sand, count)),
    };
  },
});

const drawsADay = { magicWeaponFreeRecruit: 1, magicWeaponADSCount: 2 } as const;

/**
 * The numbers are set, not added, so draws left from yesterday do not pile up: each new day starts
 * with one free draw and two for adverts.
 */
export const renewTreasures = newDay((server, { info }) => {
  Object.assign(info.magicWeaponModuleInfo, drawsADay);
  server.tell(info.base.guid, 'onMagicWeaponRecruitReset', drawsADay);
});
