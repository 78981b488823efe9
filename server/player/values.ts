import type { PlayerBase } from '#generated/messages';
import { type ErrorName, refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Player } from '../core/world';

/** What a role has an amount of. */
export type Value = 'money' | 'physical' | 'stone' | 'exp' | 'chance' | 'totalCharge';

const missing: Readonly<Partial<Record<Value, ErrorName>>> = {
  money: 'money_not_enough',
  physical: 'physical_not_enough',
  stone: 'stone_not_enough',
  chance: 'chance_not_enough',
};

export const amountOf = (player: Player, value: Value): number => Number(player.info.base[value]);

const write = (base: PlayerBase, value: Value, amount: number) => {
  if (value === 'chance') base.chance = String(amount);
  else base[value] = amount;
};

/** Adds to an amount, or takes from it, and tells the player. Refuses to take what is not there. */
export const changeValue = (server: Server, player: Player, value: Value, change: number): void => {
  // Vouchers have one decimal, which sums must not smear.
  const amount = Math.round((amountOf(player, value) + change) * 100) / 100;
  if (amount < 0) refuse(missing[value] ?? 'param_error');
  write(player.info.base, value, amount);
  server.tell(player.info.base.guid, 'playerAttrChanged', { key: value, value: String(amount) });
};
