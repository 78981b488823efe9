/** The siege as all of its screens know it. */
import type { BonusesResult, SiegeClan, SiegeMember } from '#generated/messages';
import { serverName } from '../../foundation/platform';
import { statics } from '../../foundation/views';
import { GameServerData } from '../../state/GameServerData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByBonusesId, getBonuseItemsByString } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { GrabCityState } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYGRABCITY;

/** Nothing before it was first asked for. */
export const siege = () => GameServerData.getInstance().getGrabCityPlayer();
export const phaseNow = (): number => siege()?.state ?? GrabCityState.close;
/** Whether a table of phases knows this one. */
export const isPhaseIn = <T extends object>(phase: number, table: T): phase is number & keyof T => phase in table;
/** Until the places stand there is something to do; what is claimed afterwards has no dot. */
export const isGoingOn = (): boolean => statics('LyGrabCity')?.isActOpen() === true && phaseNow() !== GrabCityState.over;
/** Without one the player's clan does not take part. */
export const ownCity = (): SiegeClan | undefined => siege()?.clanState;
export const ownDefender = (): SiegeMember | undefined => GameServerData.getInstance().getGrabCityClanPlayerInfo();

/** How much of a city or its defender still stands, of 100. Whatever stands can be seen. */
export const percentLeft = ({ HP, maxHP }: { readonly HP: number; readonly maxHP: number }): number =>
  HP > 0 ? Math.max(1, (HP / maxHP) * 100) : 0;

/** Of several values, one for each level of rewards, the one that holds in this siege. */
export const ofLevel = (values = ''): string => values.split(';')[(siege()?.bonusesLevel ?? 1) - 1] ?? '';

/** The name of a server, or its number when nobody knows the name. */
export const serverOf = (serverId: number | undefined): string => serverName(serverId) || String(serverId ?? '');

/** The siege's own currencies, in the order in which the server counts them. */
export const tokens = [bonusType.grabCityTiger, bonusType.grabCitysw, bonusType.grabCityDonate, bonusType.grabCityDraw] as const;

/** What a row of the tables gives: its rewards, and tokens like "1,3;4,10", three of the first kind and ten of the fourth. */
export const rewardsOf = ({ bonusesId, activityItem }: { readonly bonusesId: string; readonly activityItem: string }): BonuseItem[] => [
  ...getBonuseItemsByBonusesId(bonusesId),
  ...activityItem.split(';').flatMap(entry => {
    const [kind = 0, count = 0] = entry.split(',').map(Number);
    const token = tokens[kind - 1];
    return token ? [getBonuseItem(token, undefined, undefined, count)] : [];
  }),
];

/** What a reply has brought: tokens first, then everything else. */
export const gainsOf = (activityItem: readonly number[] | undefined, bonusesResult?: BonusesResult): BonuseItem[] => {
  const before = siege()?.lastActItem ?? [];
  const won = (activityItem ?? []).flatMap((count, place) => {
    const token = tokens[place];
    const gain = count - (before[place] ?? count);
    return token && gain > 0 ? [getBonuseItem(token, undefined, undefined, gain)] : [];
  });
  const others = bonusesResult && GameServerData.getInstance().bonusesResultsToString([bonusesResult]);
  return [...won, ...getBonuseItemsByString(others)];
};
