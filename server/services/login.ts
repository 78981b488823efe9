import { gameServers } from '../core/gameServers';
import type { HttpCall, Services } from '../core/http';
import { signIn } from './accounts';

/** The login service wraps every result as text in a record of this form. */
const succeed = (data: object) => ({ errorcode: 0, msg: '', data: JSON.stringify(data) });
const fail = (msg: string) => ({ errorcode: 1, msg, data: '' });

const announcement = [
  {
    table: '江湖告示',
    content: '一竿在手，江湖我有。\n\n各路少侠：渡口已开，鱼汛正旺。钓得神兵莫忘披挂，遇着强敌记得先练功。\n\n祝各位竿竿不空！',
  },
];

const pageOf = <T>(list: readonly T[], { pageNo, pageSize }: { readonly pageNo: number; readonly pageSize: number }): readonly T[] =>
  list.slice((pageNo - 1) * pageSize, pageNo * pageSize);

const numberIn = (text: string | null, fallback: number) => (text !== null && /^[1-9]\d{0,5}$/.test(text) ? Number(text) : fallback);

const socketAddress = ({ host }: HttpCall) => `ws://${host}/game`;

export const login: Services = {
  'POST /login/getLoginGameServer': ({ world, tokens }, call) => {
    const form = new URLSearchParams(call.body);
    const userId = form.get('userId') ?? '';
    if (!signIn(world, userId, form.get('password') ?? '')) return fail('账号或密码错误。');
    const page = { pageNo: numberIn(form.get('pageNo'), 1), pageSize: numberIn(form.get('pageSize'), 100) };
    return succeed({
      servers: pageOf(gameServers, page).map(server => ({ ...server, url: socketAddress(call) })),
      total: gameServers.length,
      players: world.rolesOf(userId).map(({ serverId, lastLogin, info }) => ({ serverId, lastTime: lastLogin, name: info.base.name })),
      token: tokens.give(userId),
      recommendId: 0,
    });
  },

  'POST /login/getAnnounment': () => succeed({ announcement: Buffer.from(JSON.stringify(announcement)).toString('base64') }),
};
