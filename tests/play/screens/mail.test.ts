/*
 * Follows letters through the mail box: they arrive, are read, give up what came with them, and
 * are thrown away by hand or by age. Letters are put in on the server, before entering or while
 * the box is open, and `letters` then reads the order and state of the rows from the open view.
 * That order changes as letters are read and taken, so an index means another letter after each
 * step. The last test also watches the bird on the main page, whose animation tells whether new
 * mail is waiting.
 */
import { expect, test, vi } from 'vitest';
import { day } from '../../../server/core/clock';
import { dropOldMails, sendLetter, sendMail } from '../../../server/player/mails';
import { enterHub, type Player } from '../game';

const openBox = async (player: Player): Promise<void> => {
  player.tap('btn_mail');
  await player.until('LyMail');
  await player.run(600);
};
/**
 * `index` counts the rows as they stand at this moment, not in the order in which the letters were
 * sent.
 */
const read = async (player: Player, index: number): Promise<void> => {
  player.tap(`list_mails[${index}]`);
  await player.until('LyMailOpen');
  await player.run(600);
};
/** The letters in their order, each with whether it is new, read or taken. */
const letters = (player: Player) => {
  // `expect.fail` throws, so a closed box ends the test here with a clear message instead of an
  // error about undefined.
  const { list_mails } = (player.client.opened('LyMail') ?? expect.fail('the box is closed')).parts.main.parts;
  return list_mails.rows.map(({ parts }) => `${parts.title_text.text} ${parts.con_read.selectedPage}`);
};
/**
 * The plain letter of these tests; where attachments matter, it is spread and `attaches` is
 * replaced.
 */
const fog = { title: '湖心起雾', content: '今夜雾大，出船的都回来。', senderName: '守湖人', attaches: '' };

test('a newcomer reads the greeting, takes what came with it, and throws away what was read', async () => {
  const player = await enterHub({
    prepare(role, server) {
      sendLetter(server, role, 'welcome');
      sendMail(server, role, fog);
    },
  });
  await openBox(player);
  await player.picture('mail');
  expect(letters(player)).toEqual(['初入江湖，见信如面 new', '湖心起雾 new']);
  expect(player.text('label_emailNumber')).toBe('当前邮件 2/50');

  await read(player, 0);
  await player.picture('mail-open');
  expect([player.sees('btn_get'), player.sees('btn_delect')]).toEqual([true, false]);
  player.tap('btn_get');
  await player.until('LyItemReward');
  await player.run(2000);
  expect(player.role.info.items.map(({ protoId }) => protoId)).toEqual(expect.arrayContaining([160002, 160201]));
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  expect([player.sees('btn_get'), player.sees('btn_delect')]).toEqual([false, true]);
  player.tap('LyMailOpen.btn_close');
  await player.run(300);
  expect(letters(player)).toEqual(['湖心起雾 new', '初入江湖，见信如面 taken']);

  // Row 0 is the fog letter now, because the greeting sank below it when its gift was taken.
  await read(player, 0);
  await player.picture('mail-plain');
  expect([player.sees('btn_get'), player.sees('btn_delect')]).toEqual([false, true]);
  player.tap('btn_delect');
  await player.run(300);
  expect(letters(player)).toEqual(['初入江湖，见信如面 taken']);
  // `btn_delect` removed the one letter that was open; `delet_btn` clears the list itself, where
  // the taken greeting is the last one left.
  player.tap('delet_btn');
  await player.run(300);
  await player.picture('mail-empty');
  expect([player.text('label_emailNumber'), player.sees('img_null')]).toEqual(['当前邮件 0/50', true]);
});

test('everything is taken at once; a second time there is nothing to show', async () => {
  const player = await enterHub({
    prepare(role, server) {
      // Entries are parted by semicolons, and those that begin with 2 bring money: 300 from the
      // first letter and 50 from the third make the 350 expected below.
      for (const attaches of ['2,300', '', '1,120001,5;2,50']) sendMail(server, role, { ...fog, attaches });
    },
  });
  await openBox(player);
  player.tap('allget_btn');
  await player.until('LyItemReward');
  await player.run(2000);
  expect(player.role.info.base.money).toBe(350);
  player.tap('LyItemReward.btn_back');
  await player.run(300);
  expect(letters(player)).toEqual(['湖心起雾 read', '湖心起雾 taken', '湖心起雾 taken']);
  player.tap('allget_btn');
  await player.run(500);
  expect(player.views()).not.toContain('LyItemReward');
});

test('letters that come and go by themselves are seen in the open box, and by the bird at the pond', async () => {
  const player = await enterHub({});
  const bird = player.client.opened('LyMainPage')?.parts.btn_mail.parts.loader_spine_mail.content ?? expect.fail('no bird');
  // The spy has to be in place before the first letter is sent. It still lets the real animation
  // run, and the second argument of its last call is the name of the movement.
  const moves = vi.spyOn(bird, 'setAnimation');
  await openBox(player);
  sendMail(player.server, player.role, fog);
  await player.run(300);
  expect(letters(player)).toEqual(['湖心起雾 new']);
  expect(moves.mock.lastCall?.[1]).toBe('stand_youjian');

  await read(player, 0);
  sendMail(player.server, player.role, fog);
  // 31 days make both letters too old, the one being read and the new one. Dropping them must also
  // close `LyMailOpen`, which would otherwise show a letter that no longer exists.
  player.server.world.clockOffset += 31 * day;
  dropOldMails(player.server, player.role);
  await player.run(600);
  expect(player.views()).not.toContain('LyMailOpen');
  expect(letters(player)).toEqual([]);
  expect(moves.mock.lastCall?.[1]).toBe('stand');
});
