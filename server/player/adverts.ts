import { refuse } from '../core/handlers';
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
