import { showMsgTip } from '../../foundation/flow';
import { random } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GButton } from '../../kit/GButton';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItem, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYPALACE;
export const model = () => GameServerData.getInstance();
export const isPalaceOpen = (): boolean => model().isActivationSys(SYSYTEM_ID.palace);

/** What `getSelfPalaceLike` answers. */
export const likeState = { nobody: 0, open: 1, liked: 2 } as const;

type LikeButton = GButton<{ readonly c1: { readonly kind: 'controller' } }>;

/** Shows whether the hall, or one palace, can still be liked today. */
export const showLike = (button: LikeButton, palaceId?: string): void => {
  const isOpen = model().getSelfPalaceLike(palaceId) === likeState.open;
  button.parts.c1.selectedPage = isOpen ? 'like' : 'liked';
  PointRedData.getInstance().updateManualPoint(button, isOpen);
};

/** Likes what can be liked; says so when that was done today. */
export const tryLike = (like: () => void, palaceId?: string): void => {
  const state = model().getSelfPalaceLike(palaceId);
  if (state === likeState.open) like();
  else if (state === likeState.liked) showMsgTip(texts.STR2);
};

export const randomGreeting = () => {
  const greetings = LocaleData.getPalaceGrantItems();
  return greetings[random(0, greetings.length - 1)];
};

export const showJade = (stone: number, doneCall?: () => void): void =>
  showItemReward({ bonuseItems: [getBonuseItem(bonusType.stone, undefined, undefined, stone)], doneCall });

/** Whoever holds the palace thanks for a like, then comes what it has brought. With nobody there it comes at once. */
export const thank = (palaceId: string | undefined, stone: number, doneCall?: () => void): void => {
  const holder = palaceId === undefined ? undefined : model().getPalaceInfos(palaceId)[0];
  const reward = () => showJade(stone, doneCall);
  if (holder) open('LyPalaceLike', { playerId: holder.playerId, grantId: randomGreeting()?.id, stone, doneCall: reward });
  else reward();
};
