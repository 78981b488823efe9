import { ACTIVITY_CLASZ, ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { buddies } from './buddies';
import { celebration } from './celebration';
import type { Festival, Season } from './festival';
import { payRank, risingStar, spendingRank } from './fixed';
import { fortune } from './fortune';
import { hall } from './hall';
import { insight } from './insight';
import { trial } from './trial';
import { turntable } from './turntable';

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
