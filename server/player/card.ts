import { writeOnce } from '../../src/sproto/index';
import { upsert } from '../../src/tables/find';
import type { Player } from '../core/world';
import type { Ranked } from './neighbours';

/**
 * What others see of a player wherever his name stands. Whoever adds something names it first and the card last,
 * `{ score, ...cardOf(player) }`: any other order takes twenty times as long, and boards hold hundreds of cards.
 */
export const cardOf = ({ info, serverId }: Player) => {
  const { guid, name, level, phase, combatPower, character, appearance, avatar, avatarBorder, chatBubble, title } = info.base;
  const { mountType, mountSkin } = info.base;
  const look = { character, appearance, avatar, avatarBorder, chatBubble, title, mountType, mountSkin };
  return { guid, name, level, phase, combatPower, serverId, ...look };
};

/** The pet at a player's side. */
export const summonedPet = ({ info }: Player) => info.petModuleInfo.pet.find(({ id }) => id === info.base.summonPet);

/** Whoever looks at a board is sent the same cards: each of its entries has one, made and written once. */
export const boardCard = <Entry extends object, Card extends object>(make: (entry: Entry) => Card): ((entry: Entry) => Card) => {
  const cards = new WeakMap<Entry, Card>();
  return entry => upsert(cards, entry, () => writeOnce(make(entry)));
};

/** Somebody in a ranking, with all that the board shows of him. */
export const rankedCard = boardCard(({ player, score, rank }: Ranked) => ({
  score,
  rankOf: rank,
  summonPet: summonedPet(player)?.protoId ?? 0,
  ...cardOf(player),
}));

/** The same in the contests of clans, which have names of their own for who he is and for his pet. */
export const contenderCard = ({ player, score, rank }: Ranked) => ({
  playerId: player.info.base.guid,
  summonPetProtoId: summonedPet(player)?.protoId ?? 0,
  rankOf: rank,
  score,
  ...cardOf(player),
});
