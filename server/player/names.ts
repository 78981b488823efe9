import type { Maker } from '../core/server';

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

/** The server names the role; a number follows once the names run short. */
export const nameRole = ({ chance, world }: Maker): string => {
  const taken = new Set([...world.players.values()].map(player => player.info.base.name));
  for (let attempt = 0; attempt < 20; attempt++) {
    const name = `${chance.pick(places)}${chance.pick(people)}`;
    if (!taken.has(name)) return name;
  }
  return `少侠${world.nextNumber()}`;
};
