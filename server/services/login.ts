/*
 * Serves the login over HTTP. The form is read from the body, signIn judges it, and the verdict
 * becomes either a refusal or a welcome with servers, roles and a new token. Both come as a record
 * whose errorcode tells them apart.
 */
import { gameServers } from '../core/gameServers';
import { type HttpCall, Later, type Services } from '../core/http';
import type { Server } from '../core/server';
import { signIn, type Verdict } from './accounts';

/** The login service wraps every result as text in a record of this form. */
const succeed = (data: object) => ({ errorcode: 0, msg: '', data: JSON.stringify(data) });
const fail = (msg: string) => ({ errorcode: 1, msg, data: '' });

const announcement = [
  {
    table: '江湖告示',
    content: '一竿在手，江湖我有。\n\n各路少侠：渡口已开，鱼汛正旺。钓得神兵莫忘披挂，遇着强敌记得先练功。\n\n祝各位竿竿不空！',
  },
];

/**
 * Pages count from 1: page 2 of size 10 takes the entries 10 to 19. A page past the end is empty.
 */
const pageOf = <T>(list: readonly T[], { pageNo, pageSize }: { readonly pageNo: number; readonly pageSize: number }): readonly T[] =>
  list.slice((pageNo - 1) * pageSize, pageNo * pageSize);

/**
 * Takes whole numbers from 1 to 999999 without leading zeros; 0, -1, 007 or a missing field give
 * the fallback.
 */
const numberIn = (text: string | null, fallback: number) => (text !== null && /^[1-9]\d{0,5}$/.test(text) ? Number(text) : fallback);

/**
 * Replaces just the leading http, so https becomes wss.
 */
const socketAddress = ({ origin }: HttpCall) => `${origin.replace(/^http/, 'ws')}/game`;

/** What somebody finds who has logged in. */
const welcome = ({ world, tokens }: Server, call: HttpCall, form: URLSearchParams, userId: string) => {
  const page = { pageNo: numberIn(form.get('pageNo'), 1), pageSize: numberIn(form.get('pageSize'), 100) };
  return succeed({
    servers: pageOf(gameServers, page).map(server => ({ ...server, url: socketAddress(call) })),
    total: gameServers.length,
    players: world.rolesOf(userId).map(({ serverId, lastLogin, info }) => ({ serverId, lastTime: lastLogin, name: info.base.name })),
    token: tokens.give(userId),
    recommendId: 0,
  });
};

const refusals = { wrong: '账号或密码错误。', later: '操作过于频繁，请稍候' } as const satisfies Record<Exclude<Verdict, 'right'>, string>;

export const login: Services = {
  'POST /login/getLoginGameServer': (server, call) => {
    const form = new URLSearchParams(call.body);
    const userId = form.get('userId') ?? '';
    const attempt = { address: call.address, userId, password: form.get('password') ?? '' };
    // The verdict may have to wait for the slow hash, so the answer is handed over later. The
    // welcome is built only then, and a token is given only for a right password.
    return new Later(answer =>
      signIn(server, attempt, verdict =>
        answer(() => (verdict === 'right' ? welcome(server, call, form, userId) : fail(refusals[verdict]))),
      ),
    );
  },

  'POST /login/getAnnounment': () => succeed({ announcement: Buffer.from(JSON.stringify(announcement)).toString('base64') }),
};
