/** What the screens of the battle know of it. */
import type { ConquestFighter, PlayerCard } from '#generated/messages';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { wilds } from './wilds';

export const quality = { common: '1', elite: '2', boss: '3' } as const;
/** What comes into range or moves there, and what leaves it. */
export const change = { entering: 1, leaving: 2 } as const;

export const model = () => GameServerData.getInstance();
export const now = () => model().getServerTime();

/** The field's size. */
export const fieldSize = (): { readonly width: number; readonly height: number } => {
  const scene = LocaleData.getConquestSceneById(wilds()?.activityInfo.sceneId);
  return { width: Number(scene?.width ?? 0), height: Number(scene?.height ?? 0) };
};

/** What the client knows of another player, once he has been met. */
export const featureOf = (id: string): PlayerCard | undefined => wilds()?.features?.find(({ playerId }) => playerId === id);

/** Nobody without a clan is a friend. */
export const isFriend = (id: string): boolean => {
  const clanId = featureOf(id)?.clanId;
  return Boolean(clanId) && clanId === wilds()?.myClanInfo?.clanId;
};

/** What somebody is called in the news. Whoever is told of was introduced before, but for the player himself. */
export const nameOf = (id: string): string => featureOf(id)?.name ?? model().getPlayerFullInfo().base.name;

/** The frame around a head, by the place held on the day of enrolment. */
export const frameOf = (rank: number | undefined): string => {
  const band = Number(rank) > 0 ? LocaleData.getConquestRankingByRange(rank) : undefined;
  return band && 'frame' in band ? `ui://CCommon/frame_${band.frame}` : '';
};

/** Whether a push says where somebody stands: some tell only of his life. */
export const hasPlace = ({ x, y }: Pick<ConquestFighter, 'x' | 'y'>): boolean => x !== 0 && y !== 0;
