/*
 * Carries a run against one other clan from its opening to its end, and shows the client how it
 * stands. The run hangs on the fighter's record: beginRun puts it there, drink strengthens it,
 * fightOne wears it down and books the wins, and endRun closes it and pays. Attributes and
 * opponents aren't stored but worked out from the run whenever they are needed, so a change to its
 * energy, buff or beaten list shows at once. Phase, admission and payment are the business of the
 * callers.
 */
import type { BattleResult, ClanCard, ClanSoloMyselfInfo, PlayerCard } from '#generated/messages';
import { fullEnergy } from '../../../src/tables/clanSolo';
import { ENTITIATTR, soloAttributes } from '../../../src/vocabulary/constants/battle';
import { type Attributes, attributeOf, powerOf, withBasics } from '../../battle/attributes';
import { fightOn } from '../../battle/battle';
import { worthOf as companyWorth } from '../../battle/fighter';
import { refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { attributesAt } from '../../player/attributes';
import { cardOf, summonedPet } from '../../player/card';
import { companyOf } from '../../player/company';
import { fighterIn, playerFighter } from '../../player/fighter';
import { catchUp } from '../../player/neighbours';
import { bandOf, bookWin, fighterOf, findTeam, logRaid, purse, type Run, type Team, worthOf } from './solo';

/** For each finished run; the letter of a challenge brings twice as much. */
const prestige = { match: 100, challenge: 200 } as const;
/** How many of the other clan stand ready at a time. */
const ready = 3;

/** What a draught adds, and what tired arms take away. */
const attributesIn = ({ tables }: Server, player: Player, run: Run | undefined): Attributes => {
  const draught = Number(tables.find('ClanSolo.buff', 'id', run?.buffId ?? 0)?.value ?? 0);
  // Buff and tiredness multiply each other: a buff of 20 gives 1.2 at full energy and 0.6 at half.
  // Without a run or a buff the factor at full energy is 1.
  const factor = ((1 + draught / 100) * (run?.energy ?? fullEnergy)) / fullEnergy;
  return withBasics(attributesAt(tables, player, 'sword'), factor);
};
/**
 * Rounded in one place, so that the health a run starts with and the maximum it is capped by are
 * comparable whole numbers.
 */
const healthOf = (attributes: Attributes): number => Math.round(attributeOf(attributes, ENTITIATTR.FINAL_HP));

type Condition = Pick<
  ClanSoloMyselfInfo,
  | 'buffId'
  | 'energy'
  | 'fightHP'
  | 'fightHPMax'
  | 'fightAttrs'
  | 'combatPower'
  | 'isFighting'
  | 'onceWinCount'
  | 'winScoreChange'
  | 'fightCount'
>;

/** How a player stands in his run, the last one when it is over. */
export const conditionOf = (server: Server, player: Player): Condition => {
  const { run, fightCount } = fighterOf(server, player);
  // With no run yet, these are the attributes at full energy without a buff, and health is shown
  // as full.
  const attributes = attributesIn(server, player, run);
  // The fight attributes are sent as text with at most one decimal: 12.34 becomes 123.4, then 123,
  // then "12.3".
  return {
    buffId: run?.buffId ?? 0,
    energy: run?.energy ?? fullEnergy,
    fightHP: run?.health ?? healthOf(attributes),
    fightHPMax: healthOf(attributes),
    fightAttrs: [...soloAttributes.amounts, ...soloAttributes.chances].map(id => String(Math.round(attributeOf(attributes, id) * 10) / 10)),
    combatPower: String(Math.round(powerOf(attributes) * companyWorth(companyOf(server.tables, player.info)))),
    isFighting: run !== undefined && !run.isOver,
    onceWinCount: run?.beaten.length ?? 0,
    winScoreChange: run?.score ?? 0,
    fightCount,
  };
};

const strengthOf = ({ info }: Player): number => Number(info.base.combatPower);

/** Whom the other clan sends: the next one stronger than the player and the two next weaker ones, as far as there are any. */
const opponentsOf = (server: Server, player: Player, run: Run): readonly Player[] => {
  // A clan that can't be found gives an empty list. The others are brought up to date by catchUp
  // before they are sorted, so the order follows their present strength.
  const standing = (findTeam(server, run.clanId)?.members ?? [])
    .filter(id => !run.beaten.includes(id))
    .flatMap(id => server.world.players.get(id) ?? [])
    .map(one => catchUp(server, one))
    .sort((one, other) => strengthOf(other) - strengthOf(one));
  const stronger = standing.filter(one => strengthOf(one) > strengthOf(player)).length;
  // Sorted from strong to weak, the weakest of the stronger ones stands at stronger - 1. With 10
  // standing and 4 stronger the three start at index 3; with all 10 stronger at 7, so that three
  // remain; with none stronger at 0.
  const first = Math.max(0, Math.min(stronger - 1, standing.length - ready));
  return standing.slice(first, first + ready);
};

export const opponentCards = (server: Server, player: Player): PlayerCard[] => {
  const { run } = fighterOf(server, player);
  if (!run || run.isOver) return [];
  return opponentsOf(server, player, run).map(one => {
    // Uses the level and the wins so far, as fightOne does, so the card promises what a win in the
    // next fight is worth.
    const { scale, points } = worthOf(server, one.info.base.level, run.beaten.length);
    const summonPet = summonedPet(one)?.protoId ?? 0;
    return { playerId: one.info.base.guid, summonPet, winScore: points, scoreScale: scale, ...cardOf(one) };
  });
};

export const teamCard = ({ clanId, name, flag, serverId, members }: Team): ClanCard => ({
  clanId,
  name,
  flag,
  serverId,
  number: members.length,
});
export const opponentClan = (server: Server, player: Player): ClanCard | undefined => {
  const { run } = fighterOf(server, player);
  // Unlike the opponents' cards, the clan is still named when the run is over.
  const team = run && findTeam(server, run.clanId);
  return team && teamCard(team);
};

export const beginRun = (server: Server, player: Player, clanId: string, from: number): void => {
  const fighter = fighterOf(server, player);
  // Replaces the former run without asking whether it is over; the callers have to make sure of
  // that.
  fighter.run = { clanId, from, buffId: 0, energy: fullEnergy, health: 0, beaten: [], score: 0, loss: 0, isOver: false };
  // Left at 0, the first fight would begin without health.
  fighter.run.health = healthOf(attributesIn(server, player, fighter.run));
  fighter.fightCount++;
};

/** The run that a player is in. */
export const currentRun = (server: Server, player: Player): Run => {
  const { run } = fighterOf(server, player);
  return run && !run.isOver ? run : refuse('clan_solo_not_in_fight');
};

/** The draught is drunk before the first fight. */
export const drink = (server: Server, player: Player, buffId: number): void => {
  const run = currentRun(server, player);
  run.buffId = buffId;
  // The buff has to be set first, because the attributes are read from the run. Filling health up
  // gives nothing away, as clanSoloFight accepts no fight before a buff.
  run.health = healthOf(attributesIn(server, player, run));
};

export const endRun = (server: Server, player: Player, run: Run): void => {
  const fighter = fighterOf(server, player);
  const won = run.from ? prestige.challenge : prestige.match;
  // The run handed in must still be open: nothing here asks for that, and a second call would pay
  // again.
  run.isOver = true;
  purse(player).prestige += won;
  server.world.players.touched.add(player.info.base.guid);
  fighter.oncePrestige += won;
  const target = findTeam(server, run.clanId);
  // A run without a single win is logged as well. If the other clan can't be found there is no
  // entry, but the prestige has been paid.
  if (target) logRaid(server, player, target, run.beaten.length, run.loss, server.now());
};

interface Bout {
  readonly battleResult: BattleResult;
  /** Points that this one has brought. */
  readonly points: number;
}

/** One fight of a run. Health stays as it is, every fight makes tired, and the first defeat ends the run. */
export const fightOne = (server: Server, player: Player, run: Run, opponent: Player): Bout => {
  const { tables } = server;
  // The health of the run replaces the full health of a fresh fighter, which is how wounds last
  // from one fight to the next.
  const own = { ...playerFighter(tables, player, attributesIn(server, player, run)), health: run.health };
  const { battleResult, left } = fightOn(tables, server.chance, own, fighterIn(tables, opponent, 'sword'));
  const target = findTeam(server, run.clanId);
  // Kept from before this fight: both the points and the loss of energy go by the wins until now,
  // although the list grows in between.
  const wins = run.beaten.length;
  const points = battleResult.isWin && target ? worthOf(server, opponent.info.base.level, wins).points : 0;
  if (battleResult.isWin && target) {
    run.loss += bookWin(server, player, target, points);
    run.score += points;
    run.beaten.push(opponent.info.base.guid);
    fighterOf(server, player).winCount++;
  }
  // Defeats tire as well. Energy stops at 0: with 8 left, a decrease of 10 leaves 0, and the run
  // ends.
  run.energy = Math.max(0, run.energy - Number(bandOf(tables.rows('ClanSolo.energy'), wins)?.decrease ?? 0));
  // Comes after the energy, since less energy lowers the maximum. With a new maximum of 850, 900
  // left become 850, while 600 stay 600.
  run.health = Math.min(left.attacker, healthOf(attributesIn(server, player, run)));
  // The opponents are asked for after the win was booked, so the one just beaten no longer counts
  // as left.
  if (!battleResult.isWin || !run.energy || !opponentsOf(server, player, run).length) endRun(server, player, run);
  return { battleResult, points };
};

/** Somebody whom the player sees before him. */
export const findOpponent = (server: Server, player: Player, run: Run, guid: string): Player =>
  opponentsOf(server, player, run).find(({ info }) => info.base.guid === guid) ?? refuse('clan_solo_not_fight_opponent');

/** Fights until it is over, whoever is next in strength below the player first. */
export const fightThrough = (server: Server, player: Player, run: Run): number => {
  let points = 0;
  // This comes to an end because a booked win shortens the list of opponents and a defeat closes
  // the run.
  while (!run.isOver) {
    const opponents = opponentsOf(server, player, run);
    // The list goes from strong to weak, so the first one not above the player is the strongest of
    // those. Against 600, 450 and 400 a player of 500 takes the 450; if all are stronger, the
    // weakest is taken.
    const next = opponents.find(one => strengthOf(one) <= strengthOf(player)) ?? opponents.at(-1);
    if (!next) break;
    points += fightOne(server, player, run, next).points;
  }
  return points;
};
