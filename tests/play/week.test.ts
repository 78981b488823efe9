import { expect, test } from 'vitest';
import { enterHub, type Player } from './game';
import { closeReward, entries, logIn, tapEntry } from './steps';

const hour = 3600_000;
const monday = 1;
const [daily, weekly] = ['江湖擂台每日奖励', '江湖擂台每周奖励'];

/** Leaves whatever has opened by itself. */
const backToLake = async (player: Player): Promise<void> => {
  // A tip fades by itself.
  const top = () => player.views().findLast(view => view !== 'FmMsgTip');
  for (let view = top(); view !== 'LyMainPage'; view = top()) {
    player.tap(`${view}.${player.sees(`${view}.btn_close`) ? 'btn_close' : 'btn_back'}`);
    await player.run(600);
  }
};

/** Whether the day's sign-in paid anything. */
const signIn = async (player: Player): Promise<boolean> => {
  await tapEntry(player, '七日签到');
  const isOffered = player.sees('btn_sevenDays');
  if (isOffered) {
    player.tap('btn_sevenDays');
    await closeReward(player);
  }
  await backToLake(player);
  return isOffered;
};

const enterAgain = async (player: Player): Promise<void> => {
  await logIn(player);
  await player.run(500);
  await backToLake(player);
};

test('a night brings its letters, events and the sign-in once, and so do four nights that the server sleeps through', async () => {
  const player = await enterHub({ level: 60, dressed: true, allSystems: true });
  const known = new Set<number>();
  /** The titles of those that have come since this was last asked: none of them twice. */
  const newLetters = (): string[] => {
    const letters = player.role.info.mails.filter(({ id }) => !known.has(id));
    for (const { id } of letters) known.add(id);
    const titles = letters.map(({ title }) => title);
    expect(titles).toEqual([...new Set(titles)]);
    return titles;
  };
  const fromArena = (titles: readonly string[]) => titles.filter(title => title.startsWith('江湖擂台'));
  expect(await signIn(player)).toBe(true);
  for (let night = 1; night <= 5; night++) {
    const now = player.server.now() * 1000;
    const midnight = new Date(new Date(now).setHours(24, 0, 0, 0));
    player.rest(midnight.getTime() - now + 5000);
    await player.run(1000);
    expect(fromArena(newLetters())).toEqual(midnight.getDay() === monday ? [daily, weekly] : [daily]);
    // Somebody who was there all night sees what opens on the fourth day, and what is over on the seventh.
    expect(entries(player).includes('藏经飞盘'), `disc after night ${night}`).toBe(night >= 3);
    player.rest(9 * hour);
    await player.run(1000);
    await backToLake(player);
    expect([await signIn(player), await signIn(player)]).toEqual([true, false]);
  }

  player.restartServer(4 * 24 * hour);
  await enterAgain(player);
  expect(fromArena(newLetters())).toEqual([daily, weekly]);
  expect(await signIn(player)).toBe(true);
  player.restartServer(1000);
  await enterAgain(player);
  expect(newLetters()).toEqual([]);
  expect(entries(player)).not.toContain('七日签到');
});
