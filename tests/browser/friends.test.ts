/*
 * Lets two players meet on one server: one plays in a browser page, the other is a bare connection
 * that asks the server directly. The page's player founds a clan and lets the friend in, both
 * write in its chat, and each wins one arena fight against the other. What one side does is mostly
 * checked on the other, so the order of the steps matters: the page has to show a change before
 * the friend asks about it. Who wins is settled by setting the equipment in the server's roles.
 */
import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import type { Player as Role } from '../../server/core/world';
import { BarePlayer } from '../../server/testing';
import { CHAT_CHANNELTYPE } from '../../src/vocabulary/enums';
import { makeKnown } from '../play/known';
import * as backend from '../play/server';
import { openPhone, tap, timeToLogin, until } from './game';
import { openBrowser } from './page';
import { openServer } from './server';

const ticket = 120003;
const clanName = '江南渔社';

/** What a player meets in the game depends on the day: here it is always the same one. */
const turnBack = (ms: number): void => {
  // The real function is kept first, since a replacement that called Date.now would call itself
  // without end. This runs inside the page, so it can use nothing but its argument and the page's
  // globals.
  const { now } = Date;
  Date.now = () => now() - ms;
};

/**
 * The tap has to bring up an HTML input, and only one: the locator is strict and fails when
 * several match.
 */
const type = async (page: Page, part: string, words: string): Promise<void> => {
  await tap(page, part);
  await page.locator('input').fill(words);
  await page.locator('input').press('Enter');
};
/** Waits until a part can be read, and says that. */
const says = (page: Page, part: string, words: string) =>
  page.waitForFunction(([path = '', text = '']) => player.sees(path) && player.text(path).includes(text), [part, words]);

/** Somebody who plays with a bare connection, and has come as far as the player. */
const invite = (server: Parameters<typeof makeKnown>[1], friend: BarePlayer): Role => {
  friend.enter('friend');
  // Takes the role that stands last for the friend's, so nobody else may join between entering and
  // this line.
  const role = [...server.world.players.values()].at(-1) ?? expect.fail('nobody came');
  Object.assign(role.info.base, { name: '苏小满', character: 2 });
  backend.setLevel(server, role, 60);
  backend.unlockSystems(server, role, true);
  backend.give(server, role, ticket, 1);
  backend.changeValue(server, role, 'money', 100_000);
  return role;
};

/** Attacks somebody in the arena, after as many looks around as it takes to find him. */
const attack = (friend: BarePlayer, opponentId: string) => {
  friend.ask('getDuelInfo', {});
  // Each refresh can bring other opponents, so the list is asked for up to 200 times and the duel
  // follows at the first one that holds the id. A missing answer counts as an empty list.
  for (let look = 0; look < 200; look++) {
    const { duelList = [] } = friend.ask('refreshDuelList', {}, 20) ?? {};
    if (duelList.some(({ guid }) => guid === opponentId)) return friend.ask('duel', { opponentId });
  }
  return expect.fail('the friend did not find the player in the arena');
};

test('two players meet in a clan, talk there, and fight each other in the arena', async () => {
  mkdirSync('build/pictures', { recursive: true });
  const { server, clock, network, address, logged, behind, stop } = await openServer();
  const friend = new BarePlayer({ server, clock, network });
  const browser = await openBrowser();
  try {
    const page = await openPhone(browser);
    /** A picture to look at, after the opening movements. */
    const keep = async (name: string, ms = 1000) => {
      await page.waitForTimeout(ms);
      await page.screenshot({ path: `build/pictures/friends-${name}.png` });
    };
    // Has to be added before the page goes anywhere, so that the clock is turned back when the
    // game's first line runs. That is why the page comes from openPhone and not from openGame,
    // which loads the game at once.
    await page.addInitScript(turnBack, behind);
    await page.goto(`${address}?probe`);
    await timeToLogin(page);
    const own = makeKnown(backend, server, { level: 60, allSystems: true, values: { stone: 5000 }, items: { [ticket]: 1 } });
    for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await tap(page, part);
    await until(page, 'LyMainPage');
    // Waits until the page's player is in the hub, because invite takes the newest role for the
    // friend's.
    const other = invite(server, friend);

    await tap(page, 'btn_clan');
    await tap(page, 'btn_clanFound');
    await type(page, 'LyClanFound.label_name', clanName);
    await tap(page, 'btn_needApply');
    await tap(page, 'LyClanFound.btn_clan');
    await until(page, 'LyClan');
    const [clan] = friend.ask('searchClanInfo', { keyword: clanName })?.clanList ?? [];
    // Zero means that the request was accepted, not that the friend is a member: the page's player
    // still has to approve it.
    expect(friend.ask('joinClan', { clanId: clan?.guid })?.errorcode).toBe(0);
    // The list shows who has asked by the time it opens.
    await page.waitForFunction(() => player.sees('btn_clanApply.img_red_point'));
    await tap(page, 'btn_clanApply');
    await says(page, 'list_clanApply[0].label_name', '苏小满');
    await keep('1-apply');
    await tap(page, 'list_clanApply[0].btn_clanApproveMember');
    // The page has to show both members first, or the friend's question below could overtake the
    // approval.
    await says(page, 'LyClan.label_number', '2/20');
    expect(friend.ask('getMyClanInfo', {})?.clanInfo?.name).toBe(clanName);
    await tap(page, 'LyClanApply.btn_close1');
    await tap(page, 'btn_clanMain1');
    await says(page, 'list_people[1].label_name', '苏小满');
    await keep('2-members');
    await tap(page, 'LyClanMain.btn_close1');
    await tap(page, 'LyClan.btn_close');

    const channelType = CHAT_CHANNELTYPE.FACTION;
    expect(friend.ask('sendMsgChat', { content: '擂台见！', channelType, activityId: 0 })?.errorcode).toBe(0);
    await says(page, 'group_chat.label_content', '擂台见！');
    await tap(page, 'group_chat');
    // Lines of others stand in the left group, the player's own in the right one.
    await says(page, 'list_chat[0].group_left.label_content', '擂台见！');
    await type(page, 'input_content', '我这就来');
    await tap(page, 'btn_send');
    await says(page, 'list_chat[1].group_right.label_content', '我这就来');
    await keep('3-chat');
    // The friend is told of both lines, his own included, in the order they were sent.
    expect(friend.told('chatInfoChanged').map(({ chatInfo }) => chatInfo.content)).toEqual(['擂台见！', '我这就来']);
    await tap(page, 'LyChatRoom.btn_close');

    // Whoever wears the armour wins: first the friend, then the player.
    const armour = backend.neighbours(server).at(-1)?.info.battleEquips ?? [];
    other.info.battleEquips = armour;
    expect(attack(friend, own.info.base.guid)?.battleResult.isWin).toBe(true);
    own.info.battleEquips = armour;
    // Needs a new array. The player's role now holds the very array that the friend wore, so
    // emptying that one would undress both.
    other.info.battleEquips = [];
    await tap(page, 'btn_challenge');
    await tap(page, 'list_item[0].btn_challenge');
    await tap(page, 'LyChallengeDuel.btn_record');
    await says(page, 'list_record[0].label_name', '苏小满');
    await keep('4-beaten');
    await tap(page, 'list_record[0].btn_challenge');
    await until(page, 'LyBattleMain');
    await keep('5-fight', 3000);
    await until(page, 'LyBattleResult');
    await keep('6-result', 2000);
    await tap(page, 'LyBattleResult.btn_back');
    // The friend's attack alone made one record, so an entry at index 1 shows that the answering
    // fight was added.
    await says(page, 'list_record[1].label_name', '苏小满');
    await keep('7-answered');
    await tap(page, 'LyChallengeDuelRecord.btn_close');
    // The board tells both the same.
    const { ranks = [] } = friend.ask('getDuelRank', { from: 1, to: 200 }) ?? {};
    // The expected score comes from the friend's answer. If the player were not among the 200
    // ranks, the text would end in "undefined" and the wait would not be met.
    await says(page, 'label_selfscore', `当前积分：${ranks.find(({ guid }) => guid === own.info.base.guid)?.duelScore}`);
    await keep('8-board');
    friend.ask('getDuelInfo', {});
    // Seen from the friend, newest first: the player's answer, in which he defended (side 1) and
    // lost, then his own attack (side 0), which he won. There must be exactly two records, though
    // each may have more fields.
    expect(friend.told('onDuelInfoChange').at(-1)?.duelRecord).toMatchObject([
      { opponent: { guid: own.info.base.guid }, won: 0, side: 1, canCounter: 1 },
      { opponent: { guid: own.info.base.guid }, won: 1, side: 0 },
    ]);

    expect(logged).toEqual([]);
    expect(await page.evaluate(() => player.errors())).toEqual([]);
  } finally {
    await browser.close();
    await stop();
  }
});
