/** What the ladder gives to spend: tokens for its fights, and the score that they win. */

import type { ActivityQunYin } from '#generated/messages';
import { itemtype } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { Appointments, grownSince, minute } from '../../core/clock';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import { type Player, shelf } from '../../core/world';
import { activityOf, keepActivity, tellActivity } from '../../player/activities';
import { countOf, give, take } from '../../player/bag';
import { keeper, newDay, watcher } from '../../player/hooks';
import { isUnlocked } from '../../player/systems';
import { changeValue } from '../../player/values';

export const ladderRules = ({ finders }: Tables) => finders.getActivityXml(ACTIVITY_ID.QUNYIN) ?? refuse('unknown_error');

/** What the player has reached and won; begun when first looked at. */
export const ladderOf = (player: Player): ActivityQunYin => {
  const known = activityOf(player, ACTIVITY_ID.QUNYIN)?.activityQunYin;
  if (known) return known;
  const activityQunYin: ActivityQunYin = { rank: 0, highRank: 0, taid: [], score: 0, shop: [] };
  keepActivity(player, ACTIVITY_ID.QUNYIN, { activityQunYin });
  return activityQunYin;
};

export const tellLadder = (server: Server, player: Player): void => tellActivity(server, player, ACTIVITY_ID.QUNYIN);

export const changeScore = (server: Server, player: Player, change: number): void => {
  ladderOf(player).score += change;
  tellLadder(server, player);
};
export const ladderScore = keeper({ qunyin: changeScore });

// ---- tokens

const notes = shelf('ladderTokens', () => ({ boughtAt: 0 }));

const tokenOf = ({ tables }: Server) => tables.find('Items.item', 'subType', itemtype.qunyin_challenge) ?? refuse('item_not_exist');

const recoveries = new Appointments();

/** Brings tokens back one by one, now and by itself from then on. To be called whenever their number or the clock has changed. */
export const watchTokens = watcher((server, player) => {
  recoveries.cancel(player);
  if (!isUnlocked(player, SYSYTEM_ID.qunyin)) return;
  const { info } = player;
  const { chaTokenMax, chaRecoverMin } = ladderRules(server.tables);
  const token = Number(tokenOf(server).id);
  const pause = minute * Number(chaRecoverMin);
  const now = server.now();
  const missing = Math.max(0, Number(chaTokenMax) - countOf(player, token));
  // Who comes for the first time finds all of them.
  const { count: back, since } = grownSince(info.chaRecoverTime ?? 0, now, pause, missing);
  if (back) server.tell(info.base.guid, 'itemInserts', { itemInserts: give(server, player, token, back), source: 0 });
  info.chaRecoverTime = back < missing ? since : now;
  if (back < missing) {
    const next = info.chaRecoverTime + pause - now;
    recoveries.make(server.clockOf(player), player, () => watchTokens(server, player), 1000 * next);
  }
  tellTokens(server, player);
});

const tellTokens = (server: Server, player: Player): void => {
  const { base, chaBuyCount = 0, chaRecoverTime = 0 } = player.info;
  server.tell(base.guid, 'qunyinChaBuyCountChanged', { count: chaBuyCount, chaBuyTime: notes(player).boughtAt, chaRecoverTime });
};

export const spendTokens = (server: Server, player: Player, count: number) => {
  const token = Number(tokenOf(server).id);
  const owned = countOf(player, token);
  if (owned < count) refuse('qunyin_challenge_item_not_enough');
  // Full until now, they begin to come back at this moment.
  if (owned >= Number(ladderRules(server.tables).chaTokenMax)) player.info.chaRecoverTime = server.now();
  const itemRemoves = take(player, token, count);
  watchTokens(server, player);
  return itemRemoves;
};

export const buyTokens = (server: Server, player: Player, count: number) => {
  const { info } = player;
  const bought = (info.chaBuyCount ?? 0) + count;
  if (count < 1) refuse('param_error');
  if (bought > Number(ladderRules(server.tables).chaBuyMax)) refuse('qunyin_buybook_max');
  const { id, data: price } = tokenOf(server);
  changeValue(server, player, 'stone', -count * Number(price));
  info.chaBuyCount = bought;
  notes(player).boughtAt = server.now();
  // What has come back by itself is told first.
  watchTokens(server, player);
  return give(server, player, Number(id), count);
};

/** A new day: everything can be bought again. */
export const renewLadder = newDay((server, player) => {
  if (!isUnlocked(player, SYSYTEM_ID.qunyin)) return;
  const { info } = player;
  info.base.qunyinRefreshCount = 0;
  server.tell(info.base.guid, 'playerAttrChanged', { key: 'qunyinRefreshCount', value: '0' });
  info.chaBuyCount = 0;
  ladderOf(player).shop = [];
  tellTokens(server, player);
  tellLadder(server, player);
});
