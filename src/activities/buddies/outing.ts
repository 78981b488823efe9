import { LocaleData } from '../../state/LocaleData';
import type { DynamicActivityOf } from '../../state/model/records';
import { single } from '../../tables/find';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import type { BuddyMassData } from '../../vocabulary/dynamicActivities';
import { offerOf, recordOf } from '../festivals';

/** The festival as the server has announced it. */
export type Outing = DynamicActivityOf<typeof ACTIVITY_CLASZ.BUDDYMASS>;

const nothing: BuddyMassData = {
  luckyRoulette: [],
  guaranteeCount: 1,
  teamsInfo: [],
  qualityAddData: [],
  poolMaxScore: 0,
  refreshBuffCost: 0,
  blessingBuffs: [],
  ranksBonuses: [],
  taskGroup: [],
  exploreTaskGroup: [],
  giftsGroup: [],
};
export const offerIn = ({ data }: Outing): BuddyMassData => data || nothing;
/** The same of one that is known by its id. */
export const offers = (id: number | string): BuddyMassData => offerOf(ACTIVITY_CLASZ.BUDDYMASS, id) ?? nothing;

/** What the player has of it. */
export const own = (id: number | string) => recordOf(id, 'activityAnimalFairyland');

export const petOf = (protoId: number | string) => single(LocaleData.getPetProto(protoId));
export const qualityOf = (protoId: number | string): string | undefined => petOf(protoId)?.quality;
