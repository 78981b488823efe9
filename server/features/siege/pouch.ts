import type { GiftLog } from '#generated/messages';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { type ErrorName, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { keeper } from '../../player/hooks';

/** The siege's own currencies, in the order in which the client counts them. */
export const tokenPlace = { tally: 0, command: 1, brick: 2, charm: 3 } as const;

/** What a player keeps from one siege to the next. */
export const pouchOf = shelf('siegePouch', () => ({
  tokens: [0, 0, 0, 0],
  /** Packs that were taken today. */
  gifts: [] as GiftLog[],
  /** The siege whose champion he has liked last, and the one in which he has last paid for anything. */
  likedRound: 0,
  paidRound: 0,
}));

/** As replies carry them. */
export const activityItem = (player: Player): number[] => [...pouchOf(player).tokens];

/** Tokens as the tables write them: "1,3;4,10" are three of the first kind and ten of the fourth. */
const readTokens = (text: string): readonly { readonly place: number; readonly count: number }[] =>
  text.split(';').flatMap(entry => {
    const [kind = 0, count = 0] = entry.split(',').map(Number);
    return kind ? [{ place: kind - 1, count }] : [];
  });
export const addTokens = (player: Player, text: string): void => {
  const { tokens } = pouchOf(player);
  for (const { place, count } of readTokens(text)) tokens[place] = Number(tokens[place]) + count;
};

const { grabCityTiger, grabCitysw, grabCityDonate, grabCityDraw } = bonusType;
const tokenTypes = [grabCityTiger, grabCitysw, grabCityDonate, grabCityDraw] as const;
/** The same for a letter. */
export const tokenGains = (text: string) =>
  readTokens(text).map(({ place, count }) => ({ type: tokenTypes[place] ?? '', protoId: 0, count }));

export const spendToken = (player: Player, place: number, count: number, reason: ErrorName): void => {
  const { tokens } = pouchOf(player);
  const left = Number(tokens[place]) - count;
  if (left < 0) refuse(reason);
  tokens[place] = left;
};

/** Tells a player of his tokens and packs, when no reply does. */
export const tellPouch = (server: Server, player: Player): void => {
  const { tokens, gifts } = pouchOf(player);
  server.tell(player.info.base.guid, 'siegeOnPayMoney', { bonusesResult: { inserts: [] }, activityItem: [...tokens], giftLog: gifts });
};

const winToken =
  (place: number) =>
  (server: Server, player: Player, count: number): void => {
    addTokens(player, `${place + 1},${count}`);
    tellPouch(server, player);
  };

/** Tokens that come with other things. */
export const siegeTokens = keeper({
  grabCityTiger: winToken(tokenPlace.tally),
  grabCitysw: winToken(tokenPlace.command),
  grabCityDonate: winToken(tokenPlace.brick),
  grabCityDraw: winToken(tokenPlace.charm),
});
