import { refuse } from '../core/handlers';
import type { Server } from '../core/server';
import { type Player, shelf } from '../core/world';

const watched = shelf('ads', () => ({ unspent: 0 }));

export const noteAdvert = (player: Player): void => {
  watched(player).unspent++;
};

/** Pays with an advert that was watched. Each is worth one thing. */
export const spendAdvert = (player: Player): void => {
  const adverts = watched(player);
  if (adverts.unspent < 1) refuse('ad_count_not_enough');
  adverts.unspent--;
};

/** The same for what only so many adverts a day are worth. `kind` is an id of the advert table. */
export const spendDailyAdvert = (server: Server, player: Player, kind: string): void => {
  const { info } = player;
  const used = info.ad.find(({ adId }) => adId === Number(kind))?.count ?? 0;
  if (used >= Number(server.tables.find('Ad.ad', 'id', kind)?.count)) refuse('ad_count_not_enough');
  spendAdvert(player);
  info.ad = [...info.ad.filter(({ adId }) => adId !== Number(kind)), { adId: Number(kind), count: used + 1 }];
  server.tell(info.base.guid, 'adRefresh', { ad: info.ad });
};
