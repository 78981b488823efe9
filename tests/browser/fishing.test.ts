/*
 * Plays a newcomer's first minutes in a real browser, against a server that runs in the same
 * process as the test. The steps form one chain from the login over the gift and the first catch
 * to the stage after the first one. Having the server at hand, the test changes the player's role
 * halfway instead of fishing up to the level that the stage asks for. The page has no time limit
 * of its own, so a part that never appears holds the test until the runner ends it.
 */
import { mkdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { systemClock } from '../../server/core/clock';
import { startGame } from '../../server/game';
import { listen } from '../../server/listen';
import { loadBuild } from '../../server/load';
import { setLevel } from '../../server/player/level';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { openGame, tap, timeToLogin, until } from './game';
import { openBrowser } from './page';

test('a newcomer fishes, wears the catch, and beats the first stage', async () => {
  mkdirSync('build/pictures', { recursive: true });
  const server = startGame({ ...loadBuild(), clock: systemClock, seed: 1, log: console.log });
  const { port, close } = await listen(server, 0);
  const browser = await openBrowser();
  try {
    const page = await openGame(browser, `http://localhost:${port}/`);
    /** A picture to look at, after the opening movements. */
    const keep = async (name: string, ms = 1000) => {
      await page.waitForTimeout(ms);
      await page.screenshot({ path: `build/pictures/fishing-${name}.png` });
    };
    await timeToLogin(page);
    // The first tap on login only brings up the agreement. Once that is confirmed, login has to be
    // tapped again.
    for (const part of ['btn_ok', 'btn_login', 'btn_confirm', 'btn_login']) await tap(page, part);
    await until(page, 'LyCreateGift');
    await keep('0-gift', 1500);
    await tap(page, 'LyCreateGift.btn_get');
    await until(page, 'LyItemReward');
    await page.waitForTimeout(1000);
    await tap(page, 'LyItemReward.btn_back');
    /** Listens to the end, until a finger shows where to tap. */
    const hearOut = async () => {
      // The check is repeated until it holds, and taps as it goes, so a talk of any length is
      // clicked through.
      await page.waitForFunction(() => {
        const isTalking = player.sees('LyGuideStart.group_detail');
        if (isTalking) player.tap('LyGuideStart.graph_back');
        return !isTalking && player.views().includes('LyGuideStart');
      });
      // The light finds its place two frames later.
      await page.waitForTimeout(700);
    };
    await until(page, 'LyGuideStart');
    await keep('1-hub', 1500);
    await hearOut();
    // Has to be read before the catch is worn: the wait after btn_attach1 wants a figure strictly
    // above this one.
    const power = Number(await page.evaluate(() => player.text('LyMainPage.label_combatPower')));
    await tap(page, 'btn_operate');
    await page.waitForFunction(() => player.sees('img_equip0'));
    await keep('2-catch', 0);
    await until(page, 'LyAttachEquip');
    await keep('3-compare');
    await tap(page, 'btn_attach1');
    await page.waitForFunction(before => Number(player.text('LyMainPage.label_combatPower')) > before, power);
    await keep('4-worn', 0);
    await hearOut();
    await page.waitForFunction(() => player.sees('btn_skip'));
    await tap(page, 'btn_skip');
    await tap(page, 'btn_confirm');
    await page.waitForFunction(() => !player.views().includes('LyGuideStart'));

    // The way to the first stage takes a newcomer a dozen casts.
    const adventure = { id: SYSYTEM_ID.adventure, take: 2, finish: 1 };
    for (const role of server.world.players.values()) {
      // The push changes the role on the server, and the message carries the same entry to the
      // page.
      role.info.activation.sys.push(adventure);
      server.tell(role.info.base.guid, 'activationNotify', { type: 'sys', sys: adventure });
      setLevel(server, role, 5);
    }
    await page.waitForTimeout(500);
    await tap(page, 'btn_adventure');
    await keep('5-stage', 1500);
    await tap(page, 'group_main.btn_battle');
    // Round 2 of 15 shows that the fight is really under way before it is skipped.
    await page.waitForFunction(() => player.views().includes('LyBattleMain') && player.text('label_round') === '第2/15回合');
    await keep('6-battle');
    await tap(page, 'btn_skip');
    await until(page, 'LyBattleResult');
    await keep('7-result', 1500);
    await tap(page, 'LyBattleResult.btn_back');
    await keep('8-next-stage', 1500);
    // Chapter 1, stage 2: the board has moved on from the stage just fought.
    expect(await page.evaluate(() => player.text('LyStage.label_chapter'))).toBe('第1章2关');
    expect(await page.evaluate(() => player.errors())).toEqual([]);
  } finally {
    await browser.close();
    await close();
  }
});
