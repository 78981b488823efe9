/*
 * Keeps the player's mails in step with the server, in order of creation. Replies (`on_`) mark or
 * drop mails, pushes (`env_`) insert or remove them, and each handler ends by telling the hub,
 * after the list has changed.
 */
import type { Mail } from '#generated/messages';
import { mailState } from '../../vocabulary/constants/mails';
import { removeFirst } from './common';
import { tellHub } from './effects';
import type { Group } from './group';

export const mail = {
  /** The oldest first. */
  getMails(): Mail[] {
    return this.fullInfo.mails;
  },
  sortMail: (a: Pick<Mail, 'createTime'>, b: Pick<Mail, 'createTime'>): number => a.createTime - b.createTime,
  /** Marks the first mail with each id. */
  markMails(ids: readonly number[] | undefined, state: number): void {
    for (const id of ids ?? []) {
      const held = this.fullInfo.mails.find(entry => entry.id === id);
      if (held) held.state = state;
    }
  },

  on_readMail({ mailId }) {
    // Asks for an unread mail, so that reading one whose bonuses are taken does not set it back to
    // read.
    const unread = this.fullInfo.mails.find(({ id, state }) => id === mailId && state === mailState.unread);
    if (unread) unread.state = mailState.read;
    tellHub({ updateMail: true });
  },
  on_takeMailBonuses({ mailId }) {
    this.markMails([mailId], mailState.taken);
    tellHub({ updateMail: true });
  },
  on_quickTakeMailBonuses({ mailIds, readMailIds }) {
    this.markMails(mailIds, mailState.taken);
    this.markMails(readMailIds, mailState.read);
    tellHub({ updateMail: true });
  },
  on_deleteMail({ mailId }) {
    removeFirst(this.fullInfo.mails, ({ id }) => id === mailId);
    tellHub({ updateMail: true });
  },
  on_quickDeleteMails({ mailIds }) {
    for (const mailId of mailIds ?? []) removeFirst(this.fullInfo.mails, ({ id }) => id === mailId);
    tellHub({ updateMail: true });
  },
  env_insertMail({ mail: arrived }) {
    const { mails } = this.fullInfo;
    // Relies on a list that is already sorted. With times 10, 20, 20, 30 a mail of time 20 goes to
    // index 3, behind its equals; one older than all gives -1 + 1 and goes to the front.
    mails.splice(mails.findLastIndex(({ createTime }) => createTime <= arrived.createTime) + 1, 0, arrived);
    tellHub({ updateMail: true });
  },
  env_removeMail({ id: mailId }) {
    removeFirst(this.fullInfo.mails, ({ id }) => id === mailId);
    tellHub({ updateMail: true });
  },
} satisfies Group;
