import type { SevenDaysRecord } from '#generated/messages';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, putActivity } from '../../player/activities';
import { newDay } from '../../player/hooks';

/** The only set of rewards for signing in. */
const first: SevenDaysRecord = { id: 1, signStart: 0, signNum: 0, start: 0 };

export const signInOf = (player: Player): SevenDaysRecord => activityOf(player, ACTIVITY_ID.SEVENDAYS)?.activitySevenDays?.[0] ?? first;

export const putSignIn = (server: Server, player: Player, change: Partial<SevenDaysRecord>): void =>
  putActivity(server, player, ACTIVITY_ID.SEVENDAYS, { activitySevenDays: [{ ...signInOf(player), ...change }] });

/** Each day one can sign in once more, until all are signed. */
export const renewSignIn = newDay((server, player) => {
  if (!signInOf(player).start) putSignIn(server, player, { signStart: 0 });
});
