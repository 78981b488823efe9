import { expect, test } from 'vitest';
import { clockFrom } from '../../server/core/clock';
import { loadBuild } from '../../server/load';
import { joinInMemory } from '../../server/memory';
import { startServer } from '../../server/testing';
import { clock } from '../../src/engine/clock';
import { frame } from '../../src/engine/frame';
import { GameServer } from '../../src/foundation/GameServer';
import * as platform from '../../src/foundation/platform';
import { loggingViews, startStage } from '../../src/foundation/testing';
import { GameServerData } from '../../src/state/GameServerData';
import { LocaleData } from '../../src/state/LocaleData';
import { ServerStatus } from '../../src/vocabulary/enums';

/** Runs `ask` and turns the clock until its answer is there. */
const answerOf = <T>(ask: (answer: (value: T) => void) => void): T | undefined => {
  let answer: T | undefined;
  ask(value => {
    answer = value;
  });
  frame.run(300);
  return answer;
};

test('the session finds its way from the update document into the game, and back in when the line drops', () => {
  const { server } = startServer({ clock: clockFrom(clock, Date.now()) });
  startStage(joinInMemory(server));
  const log: string[] = [];
  loggingViews(log, ['LyMainPage', 'FmWait', 'FmMsgBox', 'FmMsgTip']);
  LocaleData.attach(loadBuild().tables);
  GameServer.loadSproto(server.schema.compiled);

  platform.storeParams({ URL_UPDATE: '/wxgame/version_alpha/update.json', SDK_BIG: '100', SDK_SMALL: '10', BVER: '1' });
  expect(answerOf(platform.requestUpdateServerData)).toBe(true);
  const userInfo = { userId: 'angler', userPass: 'secret' };
  platform.setUserInfo(userInfo);
  expect(answerOf<string>(answer => platform.getGameServerList(answer))).toBe('');
  const serverItem = platform.getMaxIdGameServerItem(ServerStatus.RECOMMEND);
  if (!serverItem) throw new Error('no server is recommended');
  expect(serverItem.name).toBe('烟波渡');

  expect(answerOf<number | string>(answer => GameServer.getInstance().connect(answer, { userInfo, serverItem }))).toBe(0);
  const { name } = GameServerData.getInstance().getPlayerFullInfo().base;
  expect(server.world.rolesOf('angler').map(({ info }) => info.base.name)).toEqual([name]);
  expect(log).toContain('LyMainPage create');

  for (const session of server.sessions) session.close();
  frame.run(1000);
  expect(GameServer.isGameEnter()).toBe(true);
  expect(log.filter(line => line === 'LyMainPage create')).toHaveLength(1);
});
