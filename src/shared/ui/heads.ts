/*
 * Fills a portrait cell with two pictures of the common package: an icon looked up by the looks on
 * the card, and a frame whose name is built from its number.
 */
import type { PlayerCard } from '#generated/messages';
import type { playerHead } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';

type Look = Pick<PlayerCard, 'character' | 'phase' | 'appearance' | 'avatar' | 'avatarBorder'>;

/** Another player's portrait, in the frame that he has chosen. */
export const showHead = (
  { parts: { loader_icon, loader_frame } }: GComponent<PartsOf<typeof playerHead>>,
  { character = 0, phase = 0, appearance, avatar, avatarBorder = 0 }: Look,
): void => {
  loader_icon.url = `ui://CCommon/${LocaleData.getCharShowResInfo(character, phase, appearance, avatar).icon}`;
  // A card without a frame number gets `head_0`.
  loader_frame.url = `ui://CCommon/head_${avatarBorder}`;
};
