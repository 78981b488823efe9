import { upsert } from '../../src/tables/find';
import { hasWord, looksOf, visible } from '../../src/tables/writing';
import { CHARLENGTH } from '../../src/vocabulary/constants/ui';
import { refuse } from '../core/handlers';
import type { Maker, Server } from '../core/server';
import type { Tables } from '../core/tables';
import type { Player, World } from '../core/world';

const places = [
  '青衫',
  '白衣',
  '听雨',
  '醉月',
  '寒江',
  '孤舟',
  '烟波',
  '竹林',
  '踏雪',
  '长亭',
  '南山',
  '扶风',
  '照夜',
  '枕石',
  '沧浪',
  '云中',
];
const people = ['客', '生', '剑', '笛', '翁', '子', '侠', '刀', '琴', '钓叟', '书生', '游侠', '散人', '过客', '渔郎', '行者'];

const taken = new WeakMap<World, { count: number; readonly names: Set<string> }>();

/** The names that players have, as they look. To read them all takes long: only those of newcomers are added, who stand last. */
export const takenNames = ({ world }: Pick<Server, 'world'>): ReadonlySet<string> => {
  const known = upsert(taken, world, () => ({ count: 0, names: new Set<string>() }));
  if (known.count === world.players.size) return known.names;
  for (const { info } of [...world.players.values()].slice(known.count)) known.names.add(looksOf(info.base.name));
  known.count = world.players.size;
  return known.names;
};

export const changeName = ({ world }: Server, { info }: Player, name: string): void => {
  info.base.name = name;
  taken.delete(world);
};

/** Whether a text has a word in it that nobody shall read, also in signs that look the same, or parted by what nobody sees. */
export const hasSensitive = ({ finders }: Tables, text: string): boolean =>
  hasWord(finders.getSensitiveWords(), visible(text).normalize('NFKC'));

/** What a player wants to be called. Chinese characters count twice. */
export const checkName = (server: Server, name: string): void => {
  if (!looksOf(name)) refuse('name_cannot_blank');
  if (name.replace(/[^ -~]/g, '--').length > CHARLENGTH.CREATEROLE) refuse('name_too_long');
  if (visible(name) !== name || hasSensitive(server.tables, name)) refuse('name_has_sensitive_word');
  if (takenNames(server).has(looksOf(name))) refuse('name_has_exist');
};

/** The server names the role; a number follows once the names run short. */
export const nameRole = (server: Maker): string => {
  const { chance, world } = server;
  const taken = takenNames(server);
  for (let attempt = 0; attempt < 20; attempt++) {
    const name = `${chance.pick(places)}${chance.pick(people)}`;
    if (!taken.has(name)) return name;
  }
  return `少侠${world.nextNumber()}`;
};
