/*
 * Brings a player into the game without drawing any screens, by joining the real client session to
 * a server in the same process. The steps follow those of a login: update data, user, server list,
 * connection. Each one needs what the earlier ones have stored, so their order matters. `answerOf`
 * turns each callback into a value that can be checked on the spot.
 */
import { expect } from 'vitest';
import { clockFrom } from '../../server/core/clock';
import { loadBuild } from '../../server/load';
import { joinInMemory } from '../../server/memory';
import { startServer } from '../../server/testing';
import { clock } from '../../src/engine/clock';
import { frame } from '../../src/engine/frame';
import * as platform from '../../src/foundation/platform';
import { startStage } from '../../src/foundation/testing';
import { GameServer } from '../../src/shared/GameServer';
import { loggingViews } from '../../src/shared/testing';
import { LocaleData } from '../../src/state/LocaleData';
import { ServerStatus } from '../../src/vocabulary/enums';

/** Runs `ask` and turns the clock until its answer is there. */
const answerOf = <T>(ask: (answer: (value: T) => void) => void): T | undefined => {
  let answer: T | undefined;
  ask(value => {
    answer = value;
  });
  // The clock is turned by hand, so nothing has to be awaited. An answer that takes longer than
  // this leaves `undefined`, which the checks below refuse.
  frame.run(300);
  return answer;
};

/** Somebody in the game without its screens: only the session, and what the client keeps. `log` tells which views would open. */
export const enterWithoutScreens = () => {
  // The server's clock is built on the client's, so one turn moves both; the fixed seed makes
  // chance repeat itself.
  const { server } = startServer({ clock: clockFrom(clock, Date.now()), seed: 4 });
  startStage(joinInMemory(server));
  const log: string[] = [];
  loggingViews(log, ['LyMainPage', 'FmWait', 'FmMsgBox', 'FmMsgTip']);
  // The tables and the message schema have to be there before `connect`, which exchanges encoded
  // messages.
  LocaleData.attach(loadBuild().tables);
  GameServer.loadSproto(server.schema.compiled);

  platform.storeParams({ URL_UPDATE: '/wxgame/version_alpha/update.json', SDK_BIG: '100', SDK_SMALL: '10', BVER: '1' });
  expect(answerOf(platform.requestUpdateServerData)).toBe(true);
  const userInfo = { userId: 'angler', userPass: 'secret' };
  platform.setUserInfo(userInfo);
  expect(answerOf<string>(answer => platform.getGameServerList(answer))).toBe('');
  const serverItem = platform.getMaxIdGameServerItem(ServerStatus.RECOMMEND) ?? expect.fail('no server is recommended');
  expect(answerOf<number | string>(answer => GameServer.getInstance().connect(answer, { userInfo, serverItem }))).toBe(0);
  // The default is only evaluated when the list is empty, so a login that made no role fails here.
  const [player = expect.fail('no role was made')] = server.world.rolesOf('angler');
  return { server, player, log };
};
