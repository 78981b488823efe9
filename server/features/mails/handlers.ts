/*
 * Reads, empties and deletes a player's letters, one at a time or all together. A letter's `state`
 * guards its attachments: it becomes taken before the gains are given, and whatever `isFull` still
 * reports is kept from deletion. The single requests refuse an unknown id through `find`.
 */
import type { Mail } from '#generated/messages';
import { mailState } from '../../../src/vocabulary/constants/mails';
import { handlers, refuse } from '../../core/handlers';
import type { Player } from '../../core/world';
import { hasRoom, needRoom } from '../../player/bag';
import { isFull } from '../../player/mails';
import { type Gain, giveGains, parseGains } from '../../player/rewards';

/**
 * Hands out the letter itself, not a copy, so callers change its state directly.
 */
const find = ({ info }: Player, mailId: number): Mail => info.mails.find(({ id }) => id === mailId) ?? refuse('mail_not_exist');

export const mails = handlers({
  readMail({ player }, { mailId }) {
    const mail = find(player, mailId);
    if (mail.state === mailState.unread) mail.state = mailState.read;
    return { mailId };
  },

  takeMailBonuses({ server, player }, { mailId }) {
    const mail = find(player, mailId);
    if (!mail.attaches) refuse('mail_has_not_bonuses');
    if (mail.state === mailState.taken) refuse('mail_already_took');
    const gains = parseGains(mail.attaches);
    // Has to come before the state changes, or a letter without room would count as taken with
    // nothing given.
    needRoom(player, gains);
    mail.state = mailState.taken;
    return { mailId, bonusesResult: giveGains(server, player, gains) };
  },

  /** Nothing that was not taken is thrown away. */
  deleteMail({ player }, { mailId }) {
    const mail = find(player, mailId);
    if (isFull(mail)) refuse('mail_not_take');
    player.info.mails = player.info.mails.filter(one => one !== mail);
    return { mailId };
  },

  /** A letter with a pet that has no place waits, and keeps no other one from being taken. */
  quickTakeMailBonuses({ server, player }) {
    const { mails } = player.info;
    const waiting = mails.filter(isFull);
    const others = mails.filter(mail => mail.state === mailState.unread && !isFull(mail));
    const gains: Gain[] = [];
    // Each letter is tried together with all accepted before it. With room for two pets and three
    // letters of one pet each, the first two fit and the third waits; its gains are not added, so
    // a later letter without a pet can still pass.
    const full = waiting.filter(({ attaches }) => {
      const own = parseGains(attaches);
      const fits = hasRoom(player, [...gains, ...own]);
      if (fits) gains.push(...own);
      return fits;
    });
    if (waiting.length && !full.length) refuse('bag_pet_not_enough');
    for (const mail of full) mail.state = mailState.taken;
    for (const mail of others) mail.state = mailState.read;
    return { bonusesResult: giveGains(server, player, gains), mailIds: full.map(({ id }) => id), readMailIds: others.map(({ id }) => id) };
  },

  quickDeleteMails({ player }) {
    // Unread letters stay even when they hold nothing.
    const done = player.info.mails.filter(mail => mail.state !== mailState.unread && !isFull(mail));
    if (!done.length) refuse('mail_candelete_isnull');
    player.info.mails = player.info.mails.filter(mail => !done.includes(mail));
    return { mailIds: done.map(({ id }) => id) };
  },
});
