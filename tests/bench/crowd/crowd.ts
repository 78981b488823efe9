/** Players by the thousand, without sockets: what they are sent is counted and dropped. */
import { existsSync, readFileSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import type { Arguments, RequestName } from '#generated/messages';
import { Chance } from '../../../server/core/chance';
import { day } from '../../../server/core/clock';
import type { Server } from '../../../server/core/server';
import type { Session } from '../../../server/core/session';
import type { Player } from '../../../server/core/world';
import { noteClearance, remainsOf } from '../../../server/features/remains/remains';
import { give } from '../../../server/player/bag';
import { join, makeClan, standingOf } from '../../../server/player/clans';
import { setLevel } from '../../../server/player/level';
import { neighbours } from '../../../server/player/neighbours';
import { makeRole } from '../../../server/player/role';
import { unlockSystems } from '../../../server/player/systems';
import { changeValue } from '../../../server/player/values';
import type { Host } from '../../../src/sproto/index';
import { PErrCode } from '../../../src/vocabulary/PErrCode';

const serverId = 2;
const clanSize = 30;
const chance = new Chance(7);
/** Ids of what is used up every day, from bait to tea. */
const materials = { from: 120001, to: 120050 } as const;

const frameOf = (message: Uint8Array): Uint8Array => {
  const frame = new Uint8Array(message.length + 2);
  frame.set([message.length >> 8, message.length & 0xff]);
  frame.set(message, 2);
  return frame;
};

/** Somebody who plays. */
export class Client {
  readonly role: Player;
  readonly session: Session;
  #last: Uint8Array = new Uint8Array();
  readonly #host: Host;
  readonly #others: readonly Player[];

  constructor(server: Server, role: Player, others: readonly Player[]) {
    this.role = role;
    this.#others = others;
    this.#host = server.schema.host();
    const send = (frame: Uint8Array) => {
      this.#last = frame;
    };
    this.session = server.connect({ address: '127.0.0.1', send, close: () => {} });
    const userid = role.account;
    const ticket = { userid, serverid: serverId, token: server.tokens.give(userid), version: PErrCode.content_version, serverName: '' };
    this.session.receive(this.write('entergame', { ...ticket, platform: 10010, clientInformation: '', nickname: '' }));
    if (!this.session.player) throw new Error(`${userid} was not let in`);
  }

  write<N extends RequestName>(name: N, content: Arguments<N>): Uint8Array {
    return frameOf(this.#host.request(name, content, 1));
  }

  /** What the last request has come to; a long record comes in pieces, which say nothing. */
  get errorcode(): number {
    const { content } = this.#host.dispatch(this.#last.subarray(2));
    return typeof content.errorcode === 'number' ? content.errorcode : 0;
  }

  readonly pick = (count: number): number => chance.between(1, count);
  readonly other = (): Player => chance.pick(this.#others) ?? this.role;
}

/** Somebody who has played for some weeks, as far as his number says. */
const makeVeteran = (server: Server, number: number): Player => {
  const role: Player = { account: `crowd${number}`, serverId, info: makeRole(server, 1), lastLogin: server.now(), shelves: {} };
  const { info } = role;
  server.world.players.set(info.base.guid, role);
  setLevel(server, role, 30 + (number % 70));
  unlockSystems(server, role, true);
  const alike = neighbours(server)[number % 60];
  info.battleEquips = structuredClone(alike?.info.battleEquips ?? []);
  info.base.curStageLevel = 10 + (number % 300);
  for (const name of ['money', 'stone', 'physical'] as const) changeValue(server, role, name, 1_000_000);
  for (const { id } of server.tables.rows('Items.item'))
    if (materials.from <= Number(id) && Number(id) <= materials.to) give(server, role, Number(id), 5000);
  for (const { id } of server.tables.rows('EliteMonster.elitemonster')) give(server, role, Number(id), 1);
  remainsOf(role).curTier = number % 150;
  noteClearance(server, role, 10 * Math.floor(remainsOf(role).curTier / 10));
  return role;
};

/** So many veterans, each in a clan. */
export const fill = (server: Server, count: number): readonly Player[] => {
  const roles = Array.from({ length: count }, (_, number) => makeVeteran(server, number));
  for (let first = 0; first < count; first += clanSize) {
    const [leader, ...members] = roles.slice(first, first + clanSize);
    if (!leader) break;
    const texts = { notice: '', declaration: '' };
    const clan = makeClan(server, leader, { name: `帮派${first}`, flag: 1, needApply: 0, level: 5, isFounded: true, ...texts });
    for (const member of members) join(server, clan, member);
    // Newcomers may not do everything yet.
    for (const member of [leader, ...members]) standingOf(member).joinTime -= 7 * day;
  }
  return roles;
};

/** Milliseconds without those for which others had the processor: a busy machine is not a slow server. */
const ownTime = (): number => {
  const file = '/proc/thread-self/schedstat';
  const waited = existsSync(file) ? Number(readFileSync(file, 'utf8').split(' ')[1]) : 0;
  return performance.now() - waited / 1e6;
};

export interface Waits {
  /** In milliseconds: what half of them waited at most, 99 of 100, and all. */
  readonly half: number;
  readonly most: number;
  readonly longest: number;
  /** The longest time for which nobody was answered. */
  readonly pause: number;
}

/** Has players ask so many times a second, whether or not the server keeps up. */
export const play = async (
  clients: readonly Client[],
  requests: readonly ((client: Client) => Uint8Array)[],
  { rate, seconds }: { readonly rate: number; readonly seconds: number },
): Promise<Waits> => {
  const waits: number[] = [];
  let pause = 0;
  const start = ownTime();
  for (let heardAt = start; waits.length < rate * seconds; heardAt = ownTime()) {
    await setTimeout(1);
    const now = ownTime();
    pause = Math.max(pause, now - heardAt);
    // Whatever has come meanwhile is answered at once, as when it comes over sockets.
    const come = Math.min(rate * seconds, ((now - start) * rate) / 1000);
    while (waits.length < come) {
      const client = chance.pick(clients);
      const request = chance.pick(requests);
      if (client && request) client.session.receive(request(client));
      waits.push(ownTime() - start - (1000 * waits.length) / rate);
    }
  }
  waits.sort((one, other) => one - other);
  const share = (part: number) => waits[Math.floor(part * (waits.length - 1))] ?? 0;
  return { half: share(0.5), most: share(0.99), longest: share(1), pause };
};
