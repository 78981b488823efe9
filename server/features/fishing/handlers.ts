/*
 * Runs the round of fishing: forge turns bait into catches, and attachEquip and breakdown clear
 * them away again. The catches lie in info.forgeEquips, and no new cast is possible until that
 * list is empty. Whatever is destroyed, be it a catch or the piece worn before, goes through
 * breakDown, which pays money and experience. The steps are also noted as deeds for the tasks.
 */
import type { Equip } from '#generated/messages';
import { isBought } from '../../../src/tables/offers';
import { withPhaseGains } from '../../../src/tables/refining';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { MonthCardItemType } from '../../../src/vocabulary/enums';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { countOf, take } from '../../player/bag';
import { drawCatch, worthOf } from '../../player/equipment';
import { gainExp } from '../../player/level';
import { noteCasts, takeExpFactor } from '../../player/marvels';
import { blessings, useBlessing } from '../../player/palaces';
import { cardBenefits } from '../../player/privileges';
import { drawGains, type Gain, giveGains } from '../../player/rewards';
import { noteDeed } from '../../player/tasks';
import { breakdownFactor } from '../../player/treasures/treasures';
import { changeValue } from '../../player/values';

/** So many pieces of bait may go into one cast; the pond's level decides. */
const checkCast = ({ tables }: Server, { info }: Player, count: number): void => {
  // A count without a row of its own is refused, so the table bounds how much bait a request can
  // ask for.
  const step = tables.find('Evolution.stamina', 'count', count) ?? refuse('player_evolution_stamina_not_found');
  if (info.base.evolutionLevel < Number(step.level)) refuse('player_evolution_stamina_below_level');
};

/** What comes up beside the catches. The pond gives no more duel tickets than a player has room for. */
const drawDrops = (server: Server, player: Player, casts: number): Gain[] => {
  const { tables } = server;
  const { duelItemId, duelItemDropLimit } = tables.settings('Evolution');
  const ticket = Number(duelItemId);
  const most = cardBenefits(tables, player.info, MonthCardItemType.duel_item).reduce((sum, more) => sum + more, Number(duelItemDropLimit));
  const bonuses = tables.find('Evolution.evolution', 'level', player.info.base.evolutionLevel)?.bonusesId1 ?? '';
  const drops = Array.from({ length: casts }, () => drawGains(server, bonuses)).flat();
  const isTicket = ({ type, protoId }: Gain) => type === bonusType.item && protoId === ticket;
  // With a limit of 3 and 2 tickets held, one drawn ticket stays. The lower bound of 0 matters
  // when more are held than the limit: a negative end would make slice cut from the back and let
  // tickets through.
  const tickets = drops.filter(isTicket).slice(0, Math.max(0, most - countOf(player, ticket)));
  return drops.filter(drop => !isTicket(drop) || tickets.includes(drop));
};

const breakDown = (server: Server, player: Player, pieces: readonly Equip[]): void => {
  const worths = pieces.map(worthOf);
  // The factor is applied to the sum and rounded once, so no fractions get lost piece by piece.
  const money = Math.round(worths.reduce((sum, worth) => sum + worth.money, 0) * breakdownFactor(server.tables, player.info));
  // A blessing factor of 0 falls back to 1, as it would otherwise wipe out the experience.
  const exp =
    worths.reduce((sum, worth) => sum + worth.exp, 0) * takeExpFactor(player) * (useBlessing(server, player, blessings.breakdownExp) || 1);
  changeValue(server, player, 'money', money);
  gainExp(server, player, exp);
  noteDeed(server, player, MainTaskType.breakdown, pieces.length);
  noteDeed(server, player, MainTaskType.breakdownByMoney, money);
};

export const fishing = handlers({
  /** One cast: every piece of bait brings one catch. */
  forge({ server, player, tables }, { count }) {
    const { info } = player;
    // The new catches replace the whole list below, so anything still lying there would be lost.
    if (info.forgeEquips.length) refuse('equip_forge_not_empty');
    checkCast(server, player, count);
    const bait = Number(tables.settings('Evolution').staminaItemId);
    // The last check before bait is taken; a refusal up to here costs nothing.
    if (countOf(player, bait) < count) refuse('equip_forge_item_not_enough', bait);
    const itemRemoves = take(player, bait, count);
    info.forgeEquips = Array.from({ length: count }, () => drawCatch(server, player));
    refreshPower(server, player);
    const dropReward = giveGains(server, player, drawDrops(server, player, count));
    const itemInserts = noteCasts(server, player, count);
    noteDeed(server, player, MainTaskType.cutTree, count);
    return { itemRemoves, itemInserts, forgeEquips: info.forgeEquips, dropReward };
  },

  /** Wears a catch. What was worn there is broken down, or lies among the catches again. */
  attachEquip({ server, player, tables }, { equipId, breakdown }) {
    const { info } = player;
    const piece = info.forgeEquips.find(({ eid }) => eid === equipId) ?? refuse('equip_forge_not_found');
    const worn = info.battleEquips.find(({ slot }) => slot === piece.slot);
    info.forgeEquips = info.forgeEquips.filter(one => one !== piece);
    // Taking out the old piece keeps one piece to a slot. The new one is a copy without
    // diffCombatPower, a value that compares a catch with what is worn.
    info.battleEquips = [...info.battleEquips.filter(one => one !== worn), { ...piece, diffCombatPower: undefined }];
    const { percent } = tables.find('EquipRefine.phase', 'phase', info.equipRefineInfo.phase) ?? {};
    info.equipRefines = withPhaseGains(info.equipRefines, info.battleEquips, percent);
    if (worn && !breakdown) info.forgeEquips.push(worn);
    // Has to follow the push above: the piece that came off carries no diffCombatPower until it is
    // measured against its successor.
    refreshPower(server, player);
    if (worn && breakdown) breakDown(server, player, [worn]);
    noteDeed(server, player, MainTaskType.equip);
    return { battleEquips: info.battleEquips, forgeEquips: info.forgeEquips };
  },

  /** Breaks down some catches, or all of them but for what was paid for. */
  breakdown({ server, player, tables }, { equipIds }) {
    const { info } = player;
    // Pieces that were paid for are spared only when no ids are given; naming them breaks them
    // down too.
    const isBroken = (piece: Equip) => (equipIds ? equipIds.includes(piece.eid) : !isBought(section => tables.rows(section), piece));
    const pieces = info.forgeEquips.filter(isBroken);
    // One unknown id refuses the whole request. The set ignores repeated ids: [7, 7] asks for one
    // piece. An empty list passes here and is refused in the next line.
    if (equipIds && pieces.length < new Set(equipIds).size) refuse('equip_forge_not_found');
    if (!pieces.length) refuse('equip_breakdown_empty');
    info.forgeEquips = info.forgeEquips.filter(piece => !pieces.includes(piece));
    breakDown(server, player, pieces);
    return { forgeEquips: info.forgeEquips };
  },
});
