/**
 * Every view class that exists, by its name. Only whoever starts the game reads this file;
 * everybody else opens views by name (`foundation/views.ts`).
 */
import * as activities from './activities/views';
import * as challenges from './challenges/views';
import * as clan from './clan/views';
import * as collections from './collections/views';
import * as crossserver from './crossserver/views';
import * as foundation from './foundation/ownViews';
import * as growth from './growth/views';
import * as hub from './hub/views';
import * as payments from './payments/views';
import * as screens from './screens/views';

export const views = {
  ...foundation,
  ...hub,
  ...screens,
  ...growth,
  ...collections,
  ...clan,
  ...challenges,
  ...crossserver,
  ...activities,
  ...payments,
};
