import { CHARLENGTH } from '../../src/vocabulary/constants/ui';
import { refuse } from '../core/handlers';
import type { Maker, Server } from '../core/server';
import type { Tables } from '../core/tables';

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

const isTaken = ({ world }: Pick<Server, 'world'>, name: string): boolean =>
  [...world.players.values()].some(({ info }) => info.base.name === name);

/** Whether a text has a word in it that nobody shall read. */
export const hasSensitive = (tables: Tables, text: string): boolean =>
  tables.rows('SensitiveWord.word').some(({ word }) => text.includes(word));

/** What a player wants to be called. Chinese characters count twice. */
export const checkName = (server: Server, name: string): void => {
  if (!name.trim()) refuse('name_cannot_blank');
  if (name.replace(/[^ -~]/g, '--').length > CHARLENGTH.CREATEROLE) refuse('name_too_long');
  if (hasSensitive(server.tables, name)) refuse('name_has_sensitive_word');
  if (isTaken(server, name)) refuse('name_has_exist');
};

/** The server names the role; a number follows once the names run short. */
export const nameRole = (server: Maker): string => {
  const { chance, world } = server;
  for (let attempt = 0; attempt < 20; attempt++) {
    const name = `${chance.pick(places)}${chance.pick(people)}`;
    if (!isTaken(server, name)) return name;
  }
  return `少侠${world.nextNumber()}`;
};
