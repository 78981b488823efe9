/*
 * Sends mails with attachments straight into a player's box and checks what reading, taking,
 * deleting, overflow and age do to it. Attachments are text, entries split by semicolons, so
 * '1,120001,5;2,300' yields five of one item and 300 money. The tests empty info.mails before a
 * scenario, so that the ids and counts they compare belong to the mails sent there.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { sendLetter, sendMail } from '../../player/mails';
import { enter } from '../../player/testing';

const day = 24 * 3600 * 1000;

test('a newcomer is greeted; mails are read, emptied once, and thrown away when empty', () => {
  const { player, info, server, role, clock } = enter();
  expect(info.mails).toMatchObject([{ state: 0, attaches: '1,160002,1;1,160201,1' }]);
  info.mails = [];
  const letter = { title: '', content: '', senderName: '' };
  for (const attaches of ['1,120001,5;2,300', '', '4,10']) sendMail(server, role, { ...letter, attaches });
  const [first, second, third] = info.mails.map(({ id }) => id);
  // Deleting is refused while the attachments are still untaken.
  expect(player.ask('deleteMail', { mailId: first ?? 0 })?.errorcode).toBe(PErrCode.mail_not_take);
  expect(player.ask('takeMailBonuses', { mailId: first ?? 0 })?.bonusesResult).toMatchObject({ money: 300, inserts: [{ addCount: 5 }] });
  expect(player.ask('takeMailBonuses', { mailId: first ?? 0 })?.errorcode).toBe(PErrCode.mail_already_took);
  // The first mail was emptied above, so just the third pays; the second holds nothing and is
  // merely marked as read.
  expect(player.ask('quickTakeMailBonuses', {})).toMatchObject({ mailIds: [third], readMailIds: [second], bonusesResult: { stone: 10 } });
  expect(info.base).toMatchObject({ money: 300, stone: 10 });
  expect(player.ask('quickDeleteMails', {})?.mailIds).toStrictEqual([first, second, third]);

  // Seven pets find no place, and wait.
  sendMail(server, role, { ...letter, attaches: '1,15002,7' });
  const pets = info.mails[0]?.id ?? 0;
  expect(player.ask('takeMailBonuses', { mailId: pets })?.errorcode).toBe(PErrCode.bag_pet_not_enough);
  expect(player.ask('deleteMail', { mailId: pets })?.errorcode).toBe(PErrCode.mail_not_take);
  info.mails = [];

  // A full box loses the oldest that holds nothing.
  sendMail(server, role, { ...letter, attaches: '4,10' });
  for (let count = 0; count < 100; count++) sendMail(server, role, { ...letter, attaches: '' });
  expect(info.mails).toHaveLength(50);
  expect(info.mails[0]?.attaches).toBe('4,10');
  clock.turn(31 * day);
  // One letter with stones and a hundred empty ones make 101: 51 were pushed out to keep the box
  // at fifty, and the other fifty go when 31 days have passed.
  expect(player.told('removeMail')).toHaveLength(101);
  expect(info.mails).toStrictEqual([]);
});

test('everything is taken but for pets without a place; and a box full of rewards loses none', () => {
  const { player, info, server, role } = enter();
  info.mails = [];
  const letter = { title: '', content: '', senderName: '' };
  for (const attaches of ['1,15002,7', '1,15002,6', '4,10', '1,15002,1']) sendMail(server, role, { ...letter, attaches });
  const [first, second, third, fourth] = info.mails.map(({ id }) => id);
  // Seven pets do not fit, six do, and then not even one more does. A mail that fails is passed
  // over, and later ones are still tried.
  expect(player.ask('quickTakeMailBonuses', {})).toMatchObject({ errorcode: 0, mailIds: [second, third], bonusesResult: { stone: 10 } });
  expect(info.mails.filter(({ state }) => state === 0).map(({ id }) => id)).toEqual([first, fourth]);
  expect(player.ask('quickTakeMailBonuses', {})?.errorcode).toBe(PErrCode.bag_pet_not_enough);

  info.mails = [];
  for (let count = 0; count < 60; count++) sendMail(server, role, { ...letter, attaches: '4,10' });
  expect(info.mails).toHaveLength(50);
  // The ten mails beyond the fifty shown still pay: 60 × 10 = 600.
  expect(player.ask('quickTakeMailBonuses', {})?.bonusesResult.stone).toBe(600);
});

test('a letter names a clan as it is written, whatever its leader has thought of', () => {
  const { info, server, role } = enter();
  // These signs are replacement patterns to String.replace, which would expand them if the word
  // were passed as a plain replacement string.
  sendLetter(server, role, 'leftovers', { word: "$'$'$&" });
  expect(info.mails.at(-1)?.content).toContain("您在“$'$'$&”挣下了几份彩头");
});
