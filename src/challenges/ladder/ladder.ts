import type { ActivityQunYin, LadderEntry, PlayerCard } from '#generated/messages';
import type { Activities704Achievement, Activities704Settings } from '#generated/tables';
import { homeName } from '../../foundation/platform';
import { owned } from '../../shared/ui/bag';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import { fillerAt, nextArrival } from '../../tables/ladder';
import { bonusType, itemtype } from '../../vocabulary/constants/items';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYQUNYIN;

/** A number that the ladder's table sets. */
export const rule = (name: Exclude<keyof Activities704Settings, 'name' | 'desc'>): number =>
  Number(LocaleData.getActivityXml(ACTIVITY_ID.QUNYIN)?.[name]);

/** What a fight costs. */
export const token = () => LocaleData.getItemProtoBySubType(itemtype.qunyin_challenge);
export const tokensLeft = (): number => owned(token()?.id ?? 0);

/** What the player has reached and won; nothing before the ladder was first looked at. */
export const ownLadder = (): ActivityQunYin | undefined =>
  GameServerData.getInstance().getActivityState(ACTIVITY_ID.QUNYIN)?.data?.activityQunYin;

export const scoreItem = (count: number | string): BonuseItem => getBonuseItem(bonusType.qunyin, undefined, undefined, count);

/** The reward for a first arrival that comes next; none once all are claimed. */
export const nextReward = (taken: readonly number[] = []): Activities704Achievement | undefined =>
  nextArrival(LocaleData.getRows('Activities.704.achievement'), taken.length);

// ---- who stands there

export const bandOf = (place: number) => fillerAt(LocaleData.getRows('Activities.704.random'), place);

/** Somebody on the ladder. Of a filler only the tables know name and look. */
export const cardOf = ({ id: guid, rank: rankOf, isPlayer, jingjie: phase, model: appearance, ...look }: LadderEntry): PlayerCard => {
  if (isPlayer) return { ...look, guid, rankOf, phase, appearance };
  const { name = '', model = 0 } = bandOf(rankOf) ?? {};
  return { ...look, rankOf, name, character: 1, phase: Number(LocaleData.getCharSuitItem(model)?.phase), appearance: Number(model) };
};

export const homeOf = ({ isPlayer, rank, serverId }: LadderEntry): string =>
  isPlayer ? homeName(serverId) : (bandOf(rank)?.serverName ?? texts.STR30);
