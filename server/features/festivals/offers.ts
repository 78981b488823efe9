import { festivalOffer, spendInActivities } from '../../player/festivals/taking';
import { counter, seller } from '../../player/offers';

/** Gifts of all festivals that are paid for. */
export const activityGifts = seller((server, player, { id }) => festivalOffer(server, player, id));

export const activitySpending = counter(spendInActivities);
