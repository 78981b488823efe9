/*
 * Runs the supreme treasures: draws that lead to them, stars that raise them, and the abilities a
 * player uses by hand. The state is in `goldFinger`: `ids` holds the owned treasures, `score`
 * grows with draws, and `param` holds the uses of each ability. An exchange first passes
 * `needUses`, then `findOther` settles what comes; only then do goods change hands and `countUse`
 * books it. A new day sets the uses by hand back to zero.
 */
import type { BonusesResult, Item, Pet } from '#generated/messages';
import { mostStars, starCost } from '../../../src/tables/marvels';
import { GOLDFINGER_TYPE } from '../../../src/vocabulary/constants/items';
import { type Context, type ErrorName, handlers, refuse } from '../../core/handlers';
import { refreshPower } from '../../player/attributes';
import { give, take } from '../../player/bag';
import { makeFinest } from '../../player/equipment';
import { newDay } from '../../player/hooks';
import { abilityOf } from '../../player/marvelAbilities';
import { countUse, earnMarvel, firstMarvel, noteVouchers, tellGoldFinger } from '../../player/marvels';
import { counter } from '../../player/offers';
import { giveRewards } from '../../player/rewards';

const pointsOfDraw = 10;

/**
 * Answers the player's own entry and not a copy, so a change to it is a change to the treasure.
 */
const needMarvel = ({ player }: Context, id: number) =>
  player.info.goldFinger.ids.find(owned => owned.id === id) ?? refuse('goldfinger_do_not_gain');

/** The one that draws lead to; none when all are owned. */
const nextMarvel = ({ player, tables }: Context) => {
  // The order of the table decides: the first row that is not owned comes next, whatever gaps the
  // player has.
  const { ids } = player.info.goldFinger;
  return tables.rows('GoldFinger.list').find(({ id }) => !ids.some(owned => owned.id === Number(id)));
};

/** One draw. It brings the next marvel when its mark is reached, or by luck. */
const draw = (context: Context): BonusesResult | undefined => {
  const { server, player, tables, chance } = context;
  const { goldFinger } = player.info;
  // Nothing here takes points away, so a mark that was passed stays passed, and the next draw
  // makes it good.
  goldFinger.score += pointsOfDraw;
  const marvel = nextMarvel(context);
  // With a `max` of 500, the draw that lifts the score from 490 to 500 is the one that brings the
  // treasure.
  const isDue = marvel && goldFinger.score >= Number(marvel.max);
  // A row without `bonuses` stands for the treasure itself. When all are owned such rows drop out,
  // so that each draw hits a row with a prize.
  const rows = tables.rows('GoldFinger.raffle').filter(({ bonuses }) => bonuses || marvel);
  const prize = isDue ? undefined : chance.weighted(rows, ({ prop }) => Number(prop));
  if (prize?.bonuses) return giveRewards(server, player, prize.bonuses);
  // Reached when the mark is due or luck hit a row without `bonuses`. The treasure is not part of
  // the answer, hence `undefined`.
  if (marvel) earnMarvel(server, player, Number(marvel.id));
  return undefined;
};

/** What the player may do himself today. Refuses more than is left. */
const needUses = ({ player, tables }: Context, kind: string, count: number, spent: ErrorName): readonly number[] => {
  const ability = abilityOf(tables, player.info, kind) ?? refuse('goldfinger_has_no_ablity');
  // Kinds count from 1 and places from 0, so kind 3 is kept at place 2. A place never written
  // counts as unused.
  const used = player.info.goldFinger.param[Number(kind) - 1] ?? 0;
  // Without this a negative count would slip under the limit below.
  if (count < 1) refuse('param_error');
  // The last number of an ability is its daily limit: with 10 allowed and 8 used, 2 more pass and
  // 3 are refused.
  if (used + count > (ability.at(-1) ?? 0)) refuse(spent);
  return ability;
};

interface Kind {
  readonly id: string;
  readonly quality: string;
}

/** What somebody or something becomes: another of the same quality, which only more stars let the player choose. */
const findOther = ({ chance }: Context, kinds: readonly Kind[], own: number, [quality, isChosen]: readonly number[], wish = 0): number => {
  // The ability names the quality that may be exchanged. What the player gives must be of it too,
  // or the next line refuses.
  const peers = kinds.filter(kind => Number(kind.quality) === quality);
  if (!peers.some(({ id }) => Number(id) === own)) refuse('goldfinger_replace_quality_error');
  const others = peers.filter(({ id }) => Number(id) !== own);
  // Without the right to choose, the wish is ignored and chance decides. With it, a missing wish
  // is 0, and a wish for the same kind or another quality finds nothing; both are refused.
  const other = isChosen ? others.find(({ id }) => Number(id) === wish) : chance.pick(others);
  return Number(other?.id ?? refuse('goldfinger_replace_quality_error'));
};

interface Trade {
  readonly kind: string;
  readonly spent: ErrorName;
  /** What the player has, and all that there is of it. */
  readonly stacks: readonly Item[];
  readonly kinds: readonly Kind[];
  /**
   * The id of the stack the player holds, not of its kind; `trade` reads the kind from the stack's
   * `protoId`.
   */
  readonly stackId: number;
  readonly wish: number | undefined;
  readonly count: number;
}

/** Fragments for as many others. */
const trade = (context: Context, { kind, spent, stacks, kinds, stackId, wish, count }: Trade) => {
  const { server, player } = context;
  // The limit, the stack and the exchange are all settled before anything is taken, so these
  // refusals cost nothing.
  const ability = needUses(context, kind, count, spent);
  const { protoId } = stacks.find(({ id }) => id === stackId) ?? refuse('item_not_exist');
  const other = findOther(context, kinds, protoId, ability, wish);
  const itemRemoves = take(player, protoId, count);
  const itemInserts = give(server, player, other, count);
  // Each fragment is a use: exchanging five takes five from the day's limit.
  countUse(player, kind, count);
  tellGoldFinger(server, player);
  return { other, itemRemoves, itemInserts };
};

/** Nobody has raised it, and nobody needs it. */
const needUntouched = ({ player }: Context, pet: Pet): void => {
  const { base, petModuleInfo } = player.info;
  if (pet.isLock) refuse('pet_is_locked');
  // `assignPet` of a pet names its helper, so it is the helper that counts as busy here, not the
  // one it helps.
  const isBusy = pet.id === base.summonPet || petModuleInfo.pet.some(({ assignPet }) => assignPet === pet.id);
  if (isBusy) refuse('animalFairyland_pet_battled');
  if (pet.level > 1 || pet.devourLevel || pet.soulLevel) refuse('param_error');
};

export const supreme = handlers({
  pumpGoldFinger(context, { count }) {
    const { server, player, tables } = context;
    if (count !== 1 && count !== 5) refuse('param_error');
    needMarvel(context, firstMarvel);
    const itemRemoves = take(player, Number(tables.settings('GoldFinger').raffleId), count);
    // The draws run one after another, each with the score and treasures the last one left. Those
    // that bring a treasure are filtered out, so there may be fewer results than `count`.
    const bonusesArr = Array.from({ length: count }, () => draw(context)).filter(result => result !== undefined);
    tellGoldFinger(server, player);
    return { itemRemoves, bonusesArr };
  },

  levelUpGoldFinger(context, { id }) {
    const { server, player, tables } = context;
    const marvel = needMarvel(context, id);
    if (marvel.level >= mostStars) refuse('goldfinger_max_level');
    const settings = tables.settings('GoldFinger');
    // The price depends on the stars before the rise, so it is taken first.
    const itemRemoves = take(player, Number(settings.upgradeItem), starCost(settings, marvel.level));
    marvel.level++;
    tellGoldFinger(server, player);
    refreshPower(server, player);
    return { itemRemoves };
  },

  /** A pet leaves, another one comes. */
  replacePetInst(context, { petId, protoId }) {
    const { server, player, tables } = context;
    const { petModuleInfo } = player.info;
    const ability = needUses(context, GOLDFINGER_TYPE.PETREPLACE, 1, 'goldfinger_pet_replace_max');
    const old = petModuleInfo.pet.find(({ id }) => id === petId) ?? refuse('pet_not_exist');
    needUntouched(context, old);
    const other = findOther(context, tables.rows('Pet.items'), old.protoId, ability, protoId);
    petModuleInfo.pet = petModuleInfo.pet.filter(pet => pet !== old);
    const [arrival] = give(server, player, other, 1);
    countUse(player, GOLDFINGER_TYPE.PETREPLACE);
    tellGoldFinger(server, player);
    return { pet: arrival?.itemInst?.pet ?? refuse('pet_protoid_error') };
  },

  /** Fragments of one retainer for those of another. */
  exchangeDebris(context, { id, protoId, count }) {
    // A fragment carries the id of its retainer as `protoId`, which is why the table of retainers
    // can serve as the kinds.
    const { itemRemoves, itemInserts } = trade(context, {
      kind: GOLDFINGER_TYPE.ELITEREPLACE,
      spent: 'goldfinger_elite_replace_max',
      stacks: context.player.info.elitemonsterInfo.elitemonsterDebris,
      kinds: context.tables.rows('EliteMonster.items'),
      stackId: id,
      wish: protoId,
      count,
    });
    return { itemRemoves, itemInserts };
  },

  /** Pages of one secret art for those of another, which is named once however many there are. */
  replaceTheurgyFrag(context, { instId, bProtoId, count }) {
    const { other, itemRemoves, itemInserts } = trade(context, {
      kind: GOLDFINGER_TYPE.SKILLATTR,
      spent: 'goldfinger_replace_theurgy_max',
      stacks: context.player.info.theurgyInfo.theurgyFrag,
      kinds: context.tables.rows('Theurgy.theurgy'),
      stackId: instId,
      wish: bProtoId,
      count,
    });
    return { itemRemoves, itemInserts, newTheurgies: [], deriveTheurgyId: [other] };
  },

  /** A piece of equipment for a slot, better than any that could be caught. */
  onReplaceEquip(context, { slot }) {
    const { server, player, tables } = context;
    if (!tables.find('Equip.slot', 'id', slot)) refuse('param_error');
    // For this ability the first number is a percentage for the making, not a quality.
    const [percent = 0] = needUses(context, GOLDFINGER_TYPE.EQUIP, 1, 'goldfinger_equip_max');
    const equip = makeFinest(server, player, slot, percent);
    player.info.forgeEquips.push(equip);
    refreshPower(server, player);
    countUse(player, GOLDFINGER_TYPE.EQUIP);
    tellGoldFinger(server, player);
    return { equip };
  },
});

export const towardsMarvels = counter((server, player, _fen, vouchers) => {
  if (vouchers) noteVouchers(server, player, vouchers);
});

/** Abilities that the player uses himself, so many times a day. */
const usedByHand = [GOLDFINGER_TYPE.PETREPLACE, GOLDFINGER_TYPE.ELITEREPLACE, GOLDFINGER_TYPE.EQUIP, GOLDFINGER_TYPE.SKILLATTR];

export const restMarvels = newDay((server, player) => {
  const { param } = player.info.goldFinger;
  // Only these kinds are cleared; the other places of `param` keep their numbers over midnight.
  for (const type of usedByHand) if (param[Number(type) - 1]) param[Number(type) - 1] = 0;
  tellGoldFinger(server, player);
});
