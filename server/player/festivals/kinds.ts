import { ACTIVITY_CLASZ, ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { buddies } from '../../features/buddies/festival';
import { celebration } from '../../features/celebration/festival';
import { fortune } from '../../features/fortune/festival';
import { insight } from '../../features/insight/festival';
import { payRank, risingStar, spendingRank } from '../../features/rankings/seasons';
import { hall } from '../../features/reincarnation/festival';
import { trial } from '../../features/retainerTrial/festival';
import { turntable } from '../../features/turntable/festival';
import type { Festival, Season } from './festival';

// They are looked up when they are asked for: their rankings know the whole server.

/** The activities of the server's own making, by their class. */
const festivals = (): Readonly<Record<string, Festival>> => ({
  [ACTIVITY_CLASZ.OPENCELEBRATION]: celebration,
  [ACTIVITY_CLASZ.FORTUNE]: fortune,
  [ACTIVITY_CLASZ.REINCARNATIONHALL]: hall,
  [ACTIVITY_CLASZ.ELITEMONSTOR_LL]: trial,
  [ACTIVITY_CLASZ.BUDDYMASS]: buddies,
  [ACTIVITY_CLASZ.PSYCHICINSIGHT]: insight,
});

/** Those of the Activities table. */
const fixed = (): Readonly<Record<string, Season>> => ({
  [ACTIVITY_ID.RISINGSTAR]: risingStar,
  [ACTIVITY_ID.OPEN_RANK]: spendingRank,
  [ACTIVITY_ID.TURNTABLE]: turntable,
  [ACTIVITY_ID.PAYRANK]: payRank,
});

export const festivalOf = (activity: number): Festival | undefined => festivals()[activity];
export const seasonOf = (activity: number): Season | undefined => festivalOf(activity) ?? fixed()[activity];
