/** What many stories do by the way. */
import { expect } from 'vitest';
import type { RequestName } from '#generated/messages';
import type { Player } from './game';

/** Lets a screen come to rest, and draws it; waits for a view first, if one is named. */
export const seen = async (player: Player, picture: string, view?: Parameters<Player['until']>[0]): Promise<void> => {
  if (view) await player.until(view);
  await player.run(1200);
  await player.picture(picture);
};

/** From the news to the lake, for whoever has played before. */
export const logIn = async (player: Player): Promise<void> => {
  await player.until('LyLoginNotice');
  player.tap('btn_close');
  player.tap('btn_login');
  await player.until('LyMainPage');
  await player.run(500);
};

/** Loads the game anew. */
export const comeBack = async (player: Player): Promise<void> => {
  player.reload();
  await logIn(player);
};

/** What the hub's bar lists, by name. */
export const entries = ({ client }: Player): readonly string[] =>
  (client.opened('LyMainPage') ?? expect.fail('the hub is closed')).parts.list_activity.rows.map(row => row.parts.title.text);

/** Where an entry of the bar stands. */
export const entry = (player: Player, name: string): string => `LyMainPage.list_activity[${entries(player).indexOf(name)}]`;

export const tapEntry = async (player: Player, name: string): Promise<void> => {
  player.tap(entry(player, name));
  await player.run(1500);
};

/** Waits for what was won, and puts it away. */
export const closeReward = async (player: Player): Promise<void> => {
  await player.until('LyItemReward');
  await player.run(600);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
};

/** For `prepare`: the game begins at that time of the day. */
export const beginAt =
  (hour: number, minute: number) =>
  (_role: unknown, server: Player['server']): void => {
    server.world.clockOffset += new Date(1000 * server.now()).setHours(hour, minute, 0, 0) / 1000 - server.now();
  };

/** For `prepare`: a minute before midnight. */
export const lateEvening = beginAt(23, 59);

/** Taps a button whose request is heard, but the line drops before the answer comes. */
export const loseAnswer = async (player: Player, request: RequestName, button: string): Promise<void> => {
  const before = player.sent(request).length;
  player.server.troubles.holdBack(request, 1000);
  player.tap(button);
  await player.until(() => player.sent(request).length > before);
  await player.run(100);
  player.dropLine();
};

/** Something happens while the line is down. */
export const whileOffline = async (player: Player, happen: () => void): Promise<void> => {
  player.isOffline = true;
  player.dropLine();
  happen();
  await player.run(500);
  player.isOffline = false;
};

/** Buys something for vouchers. */
export const payWithVouchers = async (player: Player, button: string): Promise<void> => {
  player.tap(button);
  await player.until('LyMsgBox');
  player.tap('LyMsgBox.btn_confirm');
  await player.run(500);
};

/** Past a fight's playback; its result stays open. */
export const watchFight = async (player: Player): Promise<void> => {
  await player.until('LyBattleMain');
  await player.until('LyBattleResult', 120_000);
  await player.run(1500);
};
