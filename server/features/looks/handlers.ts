/*
 * Lets players obtain, wear and raise looks, and clears expired ones from the whole world at
 * night. Requests look up the table row and what is owned before an item is taken, so those
 * refusals cost nothing. Buying or raising ends with `refreshPower`, after the look has been kept.
 * The nightly sweep keeps its mark on the world, not on a player.
 */
import { Personalization, wornAs } from '../../../src/vocabulary/constants/items';
import { midnightOf, unlessFar } from '../../core/clock';
import { type Context, handlers, refuse } from '../../core/handlers';
import { shelf } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { take } from '../../player/bag';
import { midnights } from '../../player/calendar';
import { newPhase } from '../../player/hooks';
import { dropOldLooks, earnPortrait, keepLook, lookOf, ownSuits, takeOff, tellLook } from '../../player/looks';

/** What is missing where something can't be worn. */
const missing = {
  appearance: 'character_not_contain',
  avatar: 'avatar_not_contain',
  avatarBorder: 'avatar_border_not_contain',
  chatBubble: 'chatBubble_not_contain',
  title: 'title_not_contain',
} as const;

/** Frames and bubbles are bought with an item each. The client writes down by itself that it owns them now. */
const unlock = (
  { server, player, tables }: Context,
  section: 'Character.avatarBorder' | 'Character.chatBubble',
  kind: { readonly type: number; readonly cfgId: number },
) => {
  const row = tables.find(section, 'id', kind.cfgId) ?? refuse('character_not_found');
  // Must stand before `take`: a frame or bubble already owned would otherwise use up a second
  // item.
  if (lookOf(server, player, kind)) refuse('character_unlocked');
  const itemRemoves = take(player, Number(row.unlockItemId), 1);
  const { expire } = keepLook(server, player, kind, Number(row.expire));
  refreshPower(server, player);
  return { itemRemoves, expire };
};

const notes = shelf('looks', () => ({ endedAt: 0 }));

/** Whoever is away is still seen: what has run out goes each night, with the strength that it gave. */
export const endLooks = newPhase(midnights, server => {
  const own = notes(server.world);
  const today = midnightOf(server.now());
  // The mark is a midnight, not a moment: a run at 0:00 stores it, and another at 15:00 works out
  // the same midnight and stops. A world never swept has 0 and goes on.
  if (unlessFar(own.endedAt, today) >= today) return;
  own.endedAt = today;
  for (const player of server.world.players.values()) dropOldLooks(server, player);
});

export const looks = handlers({
  editPersonalization({ server, player }, { type, cfgId }) {
    // One field name serves twice: as the place in `base` that is written, and as the key of the
    // refusal in `missing`.
    const field = wornAs.get(type) ?? refuse('param_error');
    if (!lookOf(server, player, { type, cfgId })) refuse(missing[field]);
    player.info.base[field] = cfgId;
    return undefined;
  },

  /** The first item brings an appearance with its portrait, every later one raises it. */
  levelUpAppearance({ server, player, tables }, { appearance }) {
    const row = tables.find('Character.activity', 'id', appearance) ?? refuse('character_not_found');
    const kind = { type: Personalization.MODEL_ACTIVITY, cfgId: appearance };
    const owned = lookOf(server, player, kind);
    // `attrValue` holds one part per level, separated by commas. With three parts, a look at 2 may
    // still rise to 3, and one at 3 is refused.
    if (owned && Number(owned.value) >= row.attrValue.split(',').length) refuse('character_max_level');
    const itemRemoves = take(player, Number(row.levelUpItemId), 1);
    if (owned) owned.value = String(Number(owned.value) + 1);
    else earnPortrait(server, player, 'appearance', row.id);
    // `keepLook` runs only for a first item; an owned look was raised in place above, so the same
    // object is told with its new level.
    tellLook(server, player, owned ?? keepLook(server, player, kind, Number(row.expire)));
    refreshPower(server, player);
    return { itemRemoves };
  },

  unlockAvatarBorder(context, { id }) {
    return unlock(context, 'Character.avatarBorder', { type: Personalization.HEADK, cfgId: id });
  },
  unlockChatBubble(context, { id }) {
    return unlock(context, 'Character.chatBubble', { type: Personalization.BUBBLE, cfgId: id });
  },

  /** Somebody else wears his own clothes. */
  changeCharacter({ server, player, tables }, { character }) {
    const { base } = player.info;
    // Choosing the present character is refused too, so no item is spent on a change that changes
    // nothing.
    if (!tables.find('Character.character', 'id', character) || character === base.character) refuse('character_not_found');
    const itemRemoves = take(player, Number(tables.settings('Character').changeCharacterItemId), 1);
    // Written before the two calls below, which get only the player and so find the new character
    // there.
    base.character = character;
    ownSuits(server, player);
    takeOff(server, player, 'appearance');
    return { itemRemoves };
  },
});
