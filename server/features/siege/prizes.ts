/*
 * Works out what a siege has won for a player and hands it over when it ends. A fighter's own
 * place and his clan's place are each looked up in a table of rank bands, and the value found is
 * then chosen by the age of the server. The claim handlers use the same functions as the final
 * mail, which leaves out whatever is marked as claimed.
 */
import type { Sections } from '#generated/tables';
import { CLAN_ROLE } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { sendLeftovers } from '../../player/leftovers';
import { sendLetter } from '../../player/mails';
import { listInPalace } from '../../player/palaces';
import { drawRewards, writeGains } from '../../player/rewards';
import { serverDay } from '../../player/systems';
import { tokenGains } from './pouch';
import { allFighters, type City, citiesByScore, type Fighter, fightersByHarm, guessedRow, leadingCities, placeIn } from './siege';

/** Which of several values a column has for the age of the server. From 1 on. */
export const rewardLevel = (server: Server, player: Player): number => Math.min(3, 1 + Math.floor(serverDay(player, server) / 30));
/**
 * On server day 45 the level is 1 + 1 = 2, so "10;20;30" gives "20". From day 60 on the third
 * value is used. A column with fewer values gives its last one.
 */
export const atLevel = (server: Server, player: Player, values: string): string => {
  const all = values.split(';');
  return all[rewardLevel(server, player) - 1] ?? all.at(-1) ?? '0';
};

/**
 * Both ends belong to the band. A place that no band covers wins nothing.
 */
const bandOf = <R extends { readonly minRank: string; readonly maxRank: string }>(rows: readonly R[], place: number): R | undefined =>
  rows.find(({ minRank, maxRank }) => Number(minRank) <= place && place <= Number(maxRank));

/** Of a clan's place its leader has the most, then its elite and above. */
const sharesOf = (row: Sections['Activities.707.clanRank'], role: number): { readonly palace: string; readonly bonuses: string } => {
  if (role === CLAN_ROLE.leader) return { palace: row.leaderPalaceId, bonuses: row.leaderBonuseId };
  if (role >= CLAN_ROLE.elite) return { palace: row.viceLeaderPalaceId, bonuses: row.viceLeaderBonuseId };
  return { palace: row.PalaceId, bonuses: row.BonuseId };
};

interface Prize {
  readonly place: number;
  /** "0" for none. */
  readonly palace: string;
  readonly bonuses: string;
}

/** What somebody's own place has won; undefined without one. */
export const prizeOf = (server: Server, { player, defender }: Fighter, best = fightersByHarm(server)): Prize | undefined => {
  // The ranking can be handed in, so that paying out many fighters does not sort them anew for
  // each.
  const place = placeIn(best, one => one.defender === defender);
  const row = bandOf(server.tables.rows('Activities.707.rank'), place);
  return row && { place, palace: atLevel(server, player, row.palaceId), bonuses: atLevel(server, player, row.bonuseId) };
};
/** And that of his clan. */
export const clanPrizeOf = (server: Server, { player, city, defender }: Fighter): Prize | undefined => {
  const place = placeIn(citiesByScore(server), one => one === city);
  const row = bandOf(server.tables.rows('Activities.707.clanRank'), place);
  if (!row) return undefined;
  // The role is the one noted on the defender, not looked up in the clan, so somebody who has left
  // since still gets his share.
  const { palace, bonuses } = sharesOf(row, defender.role);
  return { place, palace: atLevel(server, player, palace), bonuses: atLevel(server, player, bonuses) };
};

const house = (server: Server, { player }: Fighter, prize: Prize | undefined): void => {
  // A missing prize becomes NaN and "0" becomes 0; neither moves anybody in.
  if (Number(prize?.palace)) listInPalace(server, player, Number(prize?.palace));
};
/** Whoever has won a title moves into its palace. */
export const giveTitles = (server: Server): void => {
  // The best fighter alone gets a palace for his own place, and he is housed before the clans.
  for (const best of fightersByHarm(server).slice(0, 1)) house(server, best, prizeOf(server, best));
  for (const fighter of allFighters(server)) house(server, fighter, clanPrizeOf(server, fighter));
};

/** How many members of the clan have paid for something. */
const payersIn = ({ defenders }: City): number => defenders.filter(({ hasPaid }) => hasPaid).length;
/** The rows of the clan's help that are reached and not claimed. */
export const helpFor = (server: Server, { city, defender }: Fighter): readonly Sections['Activities.707.task'][] =>
  server.tables
    .rows('Activities.707.task')
    .filter(({ number }) => Number(number) <= payersIn(city) && Number(number) > (defender.payAward ?? 0));

/** Whatever was not claimed comes by mail. */
export const payOut = (server: Server): void => {
  // Nothing is marked as claimed in here, so this must run once for each siege, while its cities
  // are still there.
  const best = fightersByHarm(server);
  const result = leadingCities(server).map(({ guid }) => guid);
  // Neighbours are skipped; they get no letters.
  for (const fighter of allFighters(server).filter(({ player }) => !isNeighbour(player))) {
    const { player, defender } = fighter;
    const { hasClaimed } = defender;
    const letters = [
      ['siegePlayer', hasClaimed.place ? undefined : prizeOf(server, fighter, best)],
      ['siegeClan', hasClaimed.clan ? undefined : clanPrizeOf(server, fighter)],
    ] as const;
    // Each unclaimed prize is a letter of its own and names the place it was won for.
    for (const [id, prize] of letters)
      if (prize) sendLetter(server, player, id, { word: String(prize.place), attaches: writeGains(drawRewards(server, prize.bonuses)) });
    const help = helpFor(server, fighter);
    const guessed = hasClaimed.guess ? undefined : server.tables.find('Activities.707.guess', 'id', guessedRow(server, defender, result));
    const gains = [...help, ...(guessed ? [guessed] : [])].flatMap(({ bonusesId }) => drawRewards(server, bonusesId));
    // Tokens are turned into gains like any other, so that they can lie in the same letter as the
    // rest.
    gains.push(...help.flatMap(({ activityItem }) => tokenGains(activityItem)));
    sendLeftovers(server, player, '', gains, 'siegeRest');
  }
};
