/*
 * Puts the connection through what can go wrong: dropped lines, lost answers, a silent server,
 * broken messages, a second login, failing web services, and midnight passing while a screen is
 * open. The server's `troubles` hold answers back or split them, while `isOffline`, `dropLine` and
 * `tamper` disturb the way in between. The tests then check that the client recovers with the true
 * state, that nothing is asked twice, and that the busy overlay does not stay. The number of
 * `entergame` requests tells how often the client entered.
 */
import { expect, test } from 'vitest';
import type { RequestName } from '#generated/messages';
import { adTimesType } from '../../../src/vocabulary/constants/payments';
import type { ViewName } from '../../../src/vocabulary/views';
import { enterGame, enterHub, openGame, type Player, piece } from '../game';
import { lateEvening } from '../steps';

const busyText = '网络连接中';

test('the line drops while three answers are awaited, and comes back without the player doing anything', async () => {
  const player = await enterGame();
  const { GameServer, open, opened } = player.client;
  open('LyGuideDetail', { title: '规则', detail: '一竿一鱼。' });
  let reconnects = 0;
  // The hook counts how often the open view is told of the return. Without the view it would hang
  // on an empty object, and the wait below would run out.
  Object.assign(opened('LyGuideDetail') ?? {}, { onViewReconnect: () => ++reconnects });

  const failures: unknown[] = [];
  // The answers are held back for five seconds so that all three requests are still open when the
  // line drops.
  player.server.troubles.holdBack('queryPlayerInfo', 5000);
  for (const _ of [1, 2, 3])
    GameServer.getInstance().send('queryPlayerInfo', { guid: '1' }, undefined, errorcode => failures.push(errorcode));
  // Has to be set before the drop, or the client would be back at once.
  player.isOffline = true;
  player.dropLine();
  await player.until('FmWait');
  // Each of the three callers hears of the failure once, so none of them waits for ever.
  expect(failures).toEqual([901202, 901202, 901202]);
  await player.run(1000);
  expect(player.text('label_tips')).toContain(busyText);
  await player.run(8000);
  expect(reconnects).toBe(0);
  player.isOffline = false;
  await player.until(() => reconnects);
  expect(GameServer.isGameEnter()).toBe(true);
  expect(player.views()).toEqual(['BmGameBack', 'LyMainPage', 'LyGuideDetail']);
  // One for the first login and one for the return; the failed attempts in between did not get
  // that far.
  expect(player.sent('entergame')).toHaveLength(2);
});

/**
 * One request whose answer gets lost. The same test runs for each case, so a new case only needs
 * its taps and a way to see the outcome.
 */
interface Loss {
  readonly request: RequestName;
  readonly view: ViewName;
  /** What opens the view, and what asks there. */
  readonly taps: readonly [string, string];
  /**
   * Reads the outcome from the screen. It must be false before the line drops and true after the
   * return, otherwise the case proves nothing.
   */
  readonly isKnown: (player: Player) => boolean;
}

test.each<Loss>([
  {
    request: 'challengestage',
    view: 'LyStage',
    taps: ['btn_adventure', 'group_main.btn_battle'],
    isKnown: player => player.text('LyStage.label_chapter') === '第1章2关',
  },
  { request: 'evolve', view: 'LyEvolution', taps: ['btn_evolution', 'btn_up'], isKnown: player => player.sees('btn_addSpeed') },
  {
    request: 'breakdown',
    view: 'LyAttachEquip',
    taps: ['btn_operate', 'btn_breakdown'],
    // Both are needed: the view has closed, and the piece that was broken down is no longer shown.
    isKnown: player => !player.views().includes('LyAttachEquip') && !player.sees('img_equip0'),
  },
])('$view shows what became of $request, although the answer was lost with the line', async ({ request, view, taps, isKnown }) => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    values: { money: 500 },
    prepare: ({ info }) => info.forgeEquips.push(piece()),
  });
  // The answer waits for 1000 ms and the line drops 100 ms after the tap. The server has then done
  // its work, but the client has not heard of it.
  player.server.troubles.holdBack(request, 1000);
  player.tap(taps[0]);
  await player.until(view);
  await player.run(1000);
  player.tap(taps[1]);
  await player.run(100);
  expect(isKnown(player)).toBe(false);
  player.dropLine();
  await player.run(5000);
  // The request is not repeated, as that could do the deed twice; the result comes with the new
  // entry.
  expect(player.sent(request)).toHaveLength(1);
  expect(isKnown(player)).toBe(true);
});

test('when nothing helps, the player is asked, tries again, and may go back to the login', async () => {
  const player = await enterGame();
  player.isOffline = true;
  player.dropLine();
  // The client first tries by itself for a while, hence the long limit.
  await player.until('FmMsgBox', 60_000);
  expect(player.text('label_text')).toBe('连接被中断，与服务器已断开。');
  // Still offline, so this attempt fails too, and another text tells of it.
  player.tap('btn_confirm');
  await player.until('FmMsgBox', 20_000);
  expect(player.text('label_text')).toBe('重连失败，请检查您的网络，稍后再试。');
  player.isOffline = false;
  player.tap('btn_ok');
  await player.until('LyLogin');
});

test('a server that falls silent is left and entered anew, and nothing stays locked', async () => {
  const player = await enterGame();
  // The line stays up this time; only the answer is missing, far longer than the client is willing
  // to wait.
  player.server.troubles.holdBack('queryPlayerInfo', 30_000);
  player.client.request('queryPlayerInfo', { guid: '1' });
  await player.run(9000);
  // After nine seconds the client is still patient and has not entered again.
  expect(player.sent('entergame')).toHaveLength(1);
  await player.until(() => player.sent('entergame').length === 2);
  await player.until(() => !player.views().includes('FmWait'));
});

test('a record in pieces arrives whole, and garbage on the line costs nothing but itself', async () => {
  // The big answer to `entergame` comes in several parts, and the seven items show that it was put
  // together rightly.
  const player = await enterGame({ items: { 120002: 7 }, prepare: (_role, { troubles }) => troubles.split('entergame') });
  expect(player.client.GameServerData.getInstance().getItemCountByProtoId(120002)).toBe(7);
  // Malformed messages go straight to the client, past the encoding of the server. They may leave
  // errors behind, but the request below must still be answered on the same line.
  for (const frame of [[], [0], [0, 4, 255, 255, 255, 255], [0, 9, 1]]) player.server.sessions[0]?.peer.send(Uint8Array.from(frame));
  await player.run(100);
  expect(player.errors().length).toBeGreaterThan(0);
  let name = '';
  player.client.request('queryPlayerInfo', { guid: player.role.info.base.guid }, reply => {
    name = reply.playerInformation.simpleBase.name;
  });
  await player.until(() => name);
  expect(name).toBe(player.role.info.base.name);
});

test('a login elsewhere is told above the busy overlay, and leads back to the login', async () => {
  const player = await enterGame();
  const { role, client } = player;
  // Keeps the busy overlay up, so that the message has something to lie above.
  player.server.troubles.holdBack('queryPlayerInfo', 5000);
  client.request('queryPlayerInfo', { guid: role.info.base.guid });
  expect(player.views()).toContain('FmWait');
  // The same account enters a second time, which puts the first one out.
  player.meet(role.account, '908172');
  await player.until('FmMsgBox');
  expect(player.text('label_text')).toBe('您的账号在别处登录。');
  player.tap('btn_ok');
  await player.until('LyLogo');
  await player.until('LyLogin');
});

/** What a service may say instead of its answer; the last one says nothing at all. */
const nonsense = [
  { status: 500, text: 'the server failed' },
  { status: 200, text: '{"errorcode":0,' },
  { status: 200, text: '{"errorcode":0,"msg":""}' },
  { status: 200, text: '' },
  undefined,
];

test('ten wrong answers of each service in a row leave a clear text and a way on', async () => {
  const player = openGame();
  let broken = 'none';
  let time = 0;
  // Reads `broken` and `time` anew at each call, so the loop below decides what the next request
  // gets. Ten rounds over five answers use each of them twice: rounds 0 and 5 get the first,
  // rounds 4 and 9 none.
  player.tamper = (url, own) => (url.includes(broken) ? nonsense[time % nonsense.length] : own);
  /** Whatever the service says, the player reads something in `view`, and goes on by `tap`. */
  const bear = async (name: string, view: ViewName, label: string, tap: string) => {
    broken = name;
    for (time = 0; time < 10; time++) {
      // A box is already on its way in the first round, because the failing step has begun by
      // itself. A tip needs its tap in that round too.
      if (time > 0 || view === 'FmMsgTip') player.tap(tap);
      await player.until(view, 15_000);
      // Four Chinese characters in a row stand for a real sentence, as opposed to a bare code or
      // an empty label.
      expect(player.text(`${view}.${label}`)).toMatch(/[\u4e00-\u9fff]{4}/);
      expect(player.views()).not.toContain('FmWait');
      // A tip left over from this round would pass for the answer of the next.
      if (view === 'FmMsgTip') await player.until(() => !player.views().includes(view));
    }
    broken = 'none';
  };
  await bear('update.json', 'LyMsgBox', 'label_text', 'btn_ok');
  // Set before the tap, because that tap leads on to the next service, and `bear` would come too
  // late to spoil its first answer.
  broken = 'getLoginGameServer';
  player.tap('btn_ok');
  await player.until('LyLogin');
  await bear('getLoginGameServer', 'LyMsgBox', 'label_text', 'btn_ok');
  // Without news nobody is kept from playing.
  broken = 'getAnnounment';
  player.tap('btn_ok');
  await player.run(1000);
  await bear('getAnnounment', 'FmMsgTip', 'label_tip', 'btn_notice');
  player.tap('check_agree');
  await bear('getLoginGameServer', 'FmMsgTip', 'label_tip', 'btn_login');
  player.tap('btn_login');
  await player.until(() => player.client.GameServer.isGameEnter());
});

test('a screen that stays open over midnight offers what the new day brings', async () => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    prepare(role, server) {
      lateEvening(role, server);
      // Both free times of the day are used up, which is why the button is missing until midnight.
      role.info.ad = [{ adId: Number(adTimesType.theurgyDarw), count: 2 }];
    },
  });
  player.client.open('LyTheurgyDraw');
  await player.run(1000);
  expect(player.sees('btn_adRefresh')).toBe(false);
  await player.run(65_000);
  expect(player.text('btn_adRefresh')).toBe('免费参悟:2/2');
});

test('who has looked at his full bag of scrolls is reminded of it after midnight, without coming back', async () => {
  const player = await enterHub({ level: 60, allSystems: true, items: { 120020: 200 }, prepare: lateEvening });
  const isReminded = () => player.sees('btn_theurgy.img_red_point');
  expect(isReminded()).toBe(true);
  player.client.open('LyTheurgyDraw');
  await player.run(1000);
  player.client.close('LyTheurgyDraw');
  await player.run(500);
  // Looking at the scrolls has put the reminder out although all 200 are still there, so only the
  // new day can bring it back.
  expect(isReminded()).toBe(false);
  await player.run(65_000);
  expect(isReminded()).toBe(true);
});
