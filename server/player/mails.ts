import type { Mail } from '#generated/messages';
import { mailState } from '../../src/vocabulary/constants/mails';
import { day } from '../core/clock';
import type { Server } from '../core/server';
import { isNeighbour, type Player } from '../core/world';

/** Has something that was not taken yet. */
export const isFull = ({ attaches, state }: Mail): boolean => attaches !== '' && state !== mailState.taken;

const remove = (server: Server, { info }: Player, mails: readonly Mail[]): void => {
  info.mails = info.mails.filter(mail => !mails.includes(mail));
  for (const { id } of mails) server.tellSoon(info.base.guid, 'removeMail', { id });
};

/** Mails are kept for so many days. */
export const dropOldMails = (server: Server, player: Player): void => {
  const oldest = server.now() - day * Number(server.tables.settings('Character').mailExpiredTime);
  remove(
    server,
    player,
    player.info.mails.filter(({ createTime }) => createTime < oldest),
  );
};

interface Letter {
  readonly title: string;
  readonly content: string;
  readonly senderName: string;
  /** A reward text like "1,120001,5;2,300". */
  readonly attaches: string;
}

/** The oldest letters go, rather those that hold nothing. What the others hold is not lost: the next letter brings it. */
const makeRoom = (server: Server, player: Player, tooMany: number): void => {
  const { mails, base } = player.info;
  const byWorth = [...mails.filter(one => !isFull(one)), ...mails.filter(isFull)];
  const going = byWorth.slice(0, tooMany);
  const heir = byWorth[tooMany];
  remove(server, player, going);
  const left = going.filter(isFull).map(({ attaches }) => attaches);
  if (!left.length || !heir) return;
  heir.attaches = [...left, heir.attaches].join(';');
  server.tellSoon(base.guid, 'removeMail', { id: heir.id });
  server.tellSoon(base.guid, 'insertMail', { mail: heir });
};

/** Sends a mail. The box holds so many. Neighbours read none. */
export const sendMail = (server: Server, player: Player, letter: Letter): void => {
  if (isNeighbour(player)) return;
  const { info } = player;
  const mail = { id: server.world.nextNumber(), state: mailState.unread, createTime: server.now(), ...letter };
  info.mails.push(mail);
  server.tellSoon(info.base.guid, 'insertMail', { mail });
  const tooMany = info.mails.length - Number(server.tables.settings('Character').mailMax);
  if (tooMany > 0) makeRoom(server, player, tooMany);
};

interface Enclosure {
  /** What goes with it, instead of what always does. */
  readonly attaches?: string;
  /** Takes the place of "{0}". */
  readonly word?: string;
}

/** Sends a letter that the tables hold. */
export const sendLetter = (server: Server, player: Player, id: string, { attaches, word = '' }: Enclosure = {}): void => {
  const row = server.tables.find('Server.mail', 'id', id);
  if (!row) throw new Error(`There is no letter "${id}".`);
  const { title, senderName } = row;
  const content = row.content.replaceAll('<br/>', '\n').replaceAll('{0}', () => word);
  sendMail(server, player, { title, senderName, content, attaches: attaches ?? row.attaches });
};
