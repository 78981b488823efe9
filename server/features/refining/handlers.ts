/*
 * Raises the refining of equipment slots in passes, lifts the phase that limits those passes, and
 * activates the bonuses that phases open. Each request checks its conditions before it takes or
 * changes anything. The two paid ones then go through `pay`, change the state in place and end in
 * `finish`, which works out the slots' gains anew, refreshes the player's power and builds the
 * reply.
 */
import type { EquipRefine, ItemRemove } from '#generated/messages';
import { withPhaseGains } from '../../../src/tables/refining';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { countOf, take } from '../../player/bag';
import { needSystem } from '../../player/systems';
import { amountOf, changeValue } from '../../player/values';

/**
 * Amounts are strings, as the tables hold them; `pay` turns them into numbers.
 */
interface Cost {
  readonly itemId: string;
  readonly itemCount: string;
  readonly money: string;
}

/** Takes both or nothing. */
const pay = (server: Server, player: Player, { itemId, itemCount, money }: Cost): ItemRemove[] => {
  // Both refusals have to come before the first change, or a player short of money could lose his
  // items.
  if (countOf(player, Number(itemId)) < Number(itemCount)) refuse('item_num_no_enough');
  if (amountOf(player, 'money') < Number(money)) refuse('money_not_enough');
  changeValue(server, player, 'money', -Number(money));
  return take(player, Number(itemId), Number(itemCount));
};

/**
 * A phase without a row lies beyond the last one, which is why the refusal speaks of the highest
 * phase.
 */
const phaseOf = (tables: Tables, phase: number) => tables.find('EquipRefine.phase', 'phase', phase) ?? refuse('equip_refine_max_phase');

/** What a slot gains by its level, and by the phase through what is worn there. */
const describeSlots = (tables: Tables, { info }: Player): EquipRefine[] => {
  const { phase } = info.equipRefineInfo;
  const slots = info.equipRefines.map(refine => {
    // A level without a row gains nothing: the three values fall back to 0.
    const row = tables.find('EquipRefine.level', 'level', refine.level);
    // Phase and gains are derived, and overwrite what the slot carried from the last time; the
    // slot's own level is what lasts.
    return { ...refine, phase, levelAttr: [row?.health ?? '0', row?.attack ?? '0', row?.defense ?? '0'] };
  });
  return withPhaseGains(slots, info.battleEquips, phaseOf(tables, phase).percent);
};

const finish = (server: Server, player: Player, itemRemoves: ItemRemove[]) => {
  const { info } = player;
  // Replaces the whole array, so a reference to the old one is out of date after this.
  info.equipRefines = describeSlots(server.tables, player);
  refreshPower(server, player);
  return { equipRefineInfo: info.equipRefineInfo, equipRefines: info.equipRefines, itemRemoves };
};

export const refining = handlers({
  /** Raises the next slot; after the twelfth the next pass begins, one level higher. */
  equipRefineLevelUp({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.EquipRefine);
    const { equipRefineInfo: state, equipRefines } = player.info;
    // `state.level` counts finished passes, and the phase sets how many are allowed; after that
    // the phase has to rise first.
    if (state.level >= Number(phaseOf(tables, state.phase).level)) refuse('equip_refine_level_by_phase');
    // The price follows the pass, not the slot, so it stays the same for all slots of one pass.
    const cost = tables.find('EquipRefine.level', 'level', state.level) ?? refuse('equip_refine_max_level');
    const itemRemoves = pay(server, player, { itemId: tables.settings('EquipRefine').levelUpItemId, ...cost });
    const slot = equipRefines[state.slot];
    if (slot) slot.level++;
    // With twelve slots, 11 is followed by 0, and that return to the first slot is what ends the
    // pass.
    state.slot = (state.slot + 1) % equipRefines.length;
    if (state.slot === 0) state.level++;
    return finish(server, player, itemRemoves);
  },

  equipRefinePhaseUp({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.EquipRefine);
    const { equipRefineInfo: state, base } = player.info;
    const phase = phaseOf(tables, state.phase);
    // Called for its refusal alone: without a next phase the player must not pay for one.
    phaseOf(tables, state.phase + 1);
    // The same number that stops the passes in `equipRefineLevelUp` is what has to be reached
    // here.
    if (state.level < Number(phase.level)) refuse('equip_refine_all_not_enough');
    if (base.level < Number(phase.playerLevel)) refuse('level_not_enough');
    const itemRemoves = pay(server, player, { itemId: tables.settings('EquipRefine').phaseUpItemId, ...phase });
    // Raised before `finish`, which reads the new phase to work out the gains through worn
    // equipment.
    state.phase++;
    return finish(server, player, itemRemoves);
  },

  /** Activates the next of the bonuses that phases of refining open. */
  equipRefineActivateAdd({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.EquipRefine);
    const { equipRefineInfo: state } = player.info;
    // Bonuses follow one another by id, so none can be skipped.
    const next = tables.find('EquipRefine.add', 'id', state.addId + 1) ?? refuse('equip_refine_max_phase');
    // The phase is a condition and not a price: nothing is taken for a bonus.
    if (state.phase < Number(next.phase)) refuse('equip_refine_phase_not_enough');
    state.addId++;
    // The slots stay as they are, so refreshing the power is enough here.
    refreshPower(server, player);
    return { equipRefineAddId: state.addId };
  },
});
