/*
 * Plays a client against the whole server. Most of the tests run in memory: startServer gives a
 * server with a clock turned by hand, BarePlayer sends requests and reads the replies, and time
 * passes when a test turns the clock or asks with a wait. The later tests call listen and use real
 * sockets, fetch and raw TCP lines, as limits on floods, unread data and fairness show only there.
 * Spies on the prototypes or on the server count what gets through. What a test patches globally
 * it must restore, or the tests after it would run with it.
 */
import { once } from 'node:events';
import { connect } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { loadSchema } from '../src/sproto/index';
import { pack, unpack } from '../src/sproto/pack';
import { CHAT_CHANNELTYPE } from '../src/vocabulary/enums';
import { PErrCode } from '../src/vocabulary/PErrCode';
import { systemClock } from './core/clock';
import { gather } from './core/handlers';
import { Server } from './core/server';
import { Session } from './core/session';
import { startGame } from './game';
import { listen } from './listen';
import { loadBuild } from './load';
import { BarePlayer, HandClock, startServer } from './testing';

/**
 * The fields that the entergame requests share. Tests spread it first and put their own fields
 * after it, so that a later key such as serverid: 3 replaces the one from here.
 */
const ticket = { userid: 'angler', serverid: 2, serverName: '', platform: 10010, clientInformation: '', nickname: '' };

describe('entering the game', () => {
  test('a newcomer logs in, gets a role with a name of its own, and finds it again', () => {
    const joined = startServer();
    const first = new BarePlayer(joined).enter('angler');
    const second = new BarePlayer(joined).enter('rival');
    expect(first.info.base.name).not.toBe('');
    expect(second.info.base.guid).not.toBe(first.info.base.guid);
    // Entering a third time under the first name must find the stored role, equal in its whole
    // record, instead of making a new one.
    expect(new BarePlayer(joined).enter('angler').info).toStrictEqual(first.info);
  });

  test('of those who come in the same second, one has the server look at every role', () => {
    const joined = startServer();
    new BarePlayer(joined).enter();
    // The spy is set after the first entry, so it counts the second one alone.
    const look = vi.spyOn(joined.server.world.players, 'values');
    new BarePlayer(joined).enter();
    expect(look).not.toHaveBeenCalled();
  });

  test('whoever opens a line and never enters makes room for others', () => {
    const joined = startServer();
    const [idle, player] = [new BarePlayer(joined), new BarePlayer(joined)];
    idle.open();
    player.enter('angler');
    // 61 seconds are just past a minute. The line that never entered is closed by then, while the
    // one that entered at the start stays open.
    joined.clock.turn(61_000);
    expect([idle.isOpen, player.isOpen]).toEqual([false, true]);
  });

  test('only with a token of one’s own, the right version and an open server', () => {
    const joined = startServer();
    const player = new BarePlayer(joined);
    player.open();
    // The token is taken straight from the server, with no password involved. Each of the next
    // three requests spoils one thing: the version, the user, then the server.
    const token = joined.server.tokens.give('angler');
    const version = PErrCode.content_version;
    expect(player.ask('entergame', { ...ticket, token, version: '3.0.0' })?.errorcode).toBe(PErrCode.please_upgrade_version);
    expect(player.ask('entergame', { ...ticket, userid: 'rival', token, version })?.errorcode).toBe(PErrCode.user_platform_err);
    expect(player.ask('entergame', { ...ticket, serverid: 3, token, version })?.errorcode).toBe(PErrCode.server_is_maintenance);
    expect(player.ask('forge', { count: 1 })?.errorcode).toBe(PErrCode.user_not_ingame);
    // With everything right the answer is still an error code, but the one for an account without
    // a role. It shows that the token was accepted.
    expect(player.ask('entergame', { ...ticket, token, version })?.errorcode).toBe(PErrCode.user_login_nochar);
    // After 25 hours the same token is refused with the code that another user's token gets. The
    // line is opened anew because one that does not enter is closed after about a minute.
    joined.clock.turn(25 * 3600 * 1000);
    player.open();
    expect(player.ask('entergame', { ...ticket, token, version })?.errorcode).toBe(PErrCode.user_platform_err);
  });

  test('a second login ends the first connection, which is told why', () => {
    const joined = startServer();
    const here = new BarePlayer(joined);
    // Both entries give no name and so stand for the same account, which is what makes the second
    // replace the first.
    here.enter();
    new BarePlayer(joined).enter();
    expect(here.told('replaceuser')).toHaveLength(1);
    expect(here.isOpen).toBe(false);
  });

  test('who was replaced and goes on talking is not heard', () => {
    const joined = startServer();
    const { guid } = new BarePlayer(joined).enter().info.base;
    // The session must be picked up before the second login, while it is the only one. The default
    // runs if there is none and fails the test, which also spares the checks for undefined below.
    const [deaf = expect.fail()] = joined.server.sessions;
    new BarePlayer(joined).enter();
    const message = loadSchema(joined.server.schema.compiled).host().request('forge', { count: 1 }, 1);
    // The bytes go straight into the old session, since its player's line is closed. A frame
    // starts with its length in two bytes, high byte first; the fixed 0 holds as long as the
    // message is shorter than 256 bytes.
    deaf.receive(Uint8Array.from([0, message.length, ...message]));
    expect(joined.server.world.players.get(guid)?.info.forgeEquips).toStrictEqual([]);
  });

  test('a password that was right is known again at once, and a wrong one never', () => {
    const player = new BarePlayer(startServer());
    const login = (password: string) =>
      JSON.parse(player.call('POST', '/login/getLoginGameServer', `userId=angler&password=${password}`).text);
    const start = performance.now();
    // The first round makes the account and needs the hash; the other 99 can be answered from the
    // remembered digest. Hashing each time would take about 100 × 40 = 4000 ms, far beyond the
    // 1500 allowed.
    for (let times = 0; times < 100; times++) expect(login('secret').errorcode).toBe(0);
    // Each hash takes some 40 ms.
    expect(performance.now() - start).toBeLessThan(1500);
    // This differs from the right password in one capital, so the digest does not match and the
    // hash has to decide.
    expect(login('Secret').errorcode).toBe(1);
  });

  test('a role of an older server gets what came later; a damaged game tells nothing of itself', () => {
    const before = startServer();
    const { info } = new BarePlayer(before).enter();
    const saved = before.server.world.save();
    const later = ['rebateGift', 'petBackpackCapacity', 'ahead'];
    // A reviver that returns undefined removes the property, at whatever depth it stands. The
    // result looks like a save from before these three names existed.
    const older = JSON.parse(saved, (name, value) => (later.includes(name) ? undefined : value));
    expect(new BarePlayer(startServer({ saved: JSON.stringify(older) })).enter().info).toStrictEqual(info);
    // 200 characters are a torn piece of JSON. The pattern is anchored at both ends, so the
    // message may not quote anything of the save or of the parser's error.
    expect(() => startServer({ saved: saved.slice(0, 200) })).toThrow(/^the saved game is damaged$/);
  });

  test('what was saved is there after a restart', () => {
    const before = startServer();
    const { info } = new BarePlayer(before).enter();
    const after = startServer({ saved: before.server.world.save() });
    expect(new BarePlayer(after).enter().info).toStrictEqual(info);
    // A name without an account would get one at once with whatever password came, so a refusal
    // shows that the account is there.
    const login = new BarePlayer(after).call('POST', '/login/getLoginGameServer', 'userId=angler&password=wrong');
    expect(JSON.parse(login.text)).toMatchObject({ errorcode: 1, msg: '账号或密码错误。' });
  });
});

describe('what may go wrong on the way', () => {
  test('a reply is held back, or comes in pieces; a connection drops', () => {
    const joined = startServer();
    const player = new BarePlayer(joined);
    const { guid } = player.enter().info.base;
    joined.server.troubles.holdBack('queryPlayerInfo', 10_000);
    // The reply is held for 10 seconds and this call does not wait that long, so it gets nothing.
    // The next one waits 10,100 ms, just beyond the delay.
    expect(player.ask('queryPlayerInfo', { guid })).toBeUndefined();
    expect(player.ask('queryPlayerInfo', { guid }, 10_100)?.errorcode).toBe(0);
    joined.server.troubles.clear();
    joined.server.troubles.split('queryPlayerInfo');
    expect(player.ask('queryPlayerInfo', { guid })?.playerInformation.simpleBase.guid).toBe(guid);
    for (const session of joined.server.sessions) session.close();
    // The closing reaches the player by the clock, so a little time has to pass before he sees it.
    joined.clock.turn(100);
    expect(player.isOpen).toBe(false);
  });

  test('a record too long for one frame arrives whole', () => {
    const joined = startServer();
    const { guid } = new BarePlayer(joined).enter().info.base;
    const info = joined.server.world.players.get(guid)?.info;
    // Each content is 20 characters of 3 bytes in UTF-8, so the texts alone come to 3000 × 60 =
    // 180,000 bytes. The two length bytes of a frame can name 65,535 at most.
    const letters = Array.from({ length: 3000 }, (_, id) => ({
      id,
      state: 0,
      createTime: joined.server.now() + id,
      title: `${id}`,
      content: '鱼'.repeat(20),
      senderName: '',
      attaches: '',
    }));
    // Replaces the letters inside the existing array, so whatever holds that array sees the new
    // ones.
    info?.mails.splice(0, Infinity, ...letters);
    expect(new BarePlayer(joined).enter().info.mails).toStrictEqual(letters);
  });

  test('whoever asks without end is closed; junk is told of once', () => {
    const joined = startServer();
    const player = new BarePlayer(joined);
    const { guid } = player.enter().info.base;
    const [session = expect.fail()] = joined.server.sessions;
    const junk = (count: number) => {
      // The header promises nine bytes and none follow, so the frame cannot be read as a message.
      for (let sent = 0; sent < count; sent++) session.receive(Uint8Array.of(0, 9));
    };
    // 90 broken frames are still borne: they leave a single line in the log, and the player gets
    // his answer afterwards. The 150 that follow are too many.
    junk(90);
    expect(joined.logged.filter(line => line.includes('dropped'))).toHaveLength(1);
    expect(player.ask('queryPlayerInfo', { guid }, 3000)?.errorcode).toBe(0);
    junk(150);
    joined.clock.turn(100);
    expect(player.isOpen).toBe(false);
    expect(joined.server.isOnline(guid)).toBe(false);
    // On a new line he has what is left of his patience, not all of it.
    joined.clock.turn(1000);
    player.enter();
    const [again = expect.fail()] = joined.server.sessions;
    // The same 90 that a fresh player survived above now cost him the line, because one second has
    // restored little of his allowance.
    for (let sent = 0; sent < 90; sent++) again.receive(Uint8Array.of(0, 9));
    expect(joined.server.isOnline(guid)).toBe(false);
    // Nor does he come in on one line after the other.
    joined.clock.turn(10_000);
    const entries = vi.spyOn(joined.server, 'enter');
    const { schema, tokens } = joined.server;
    const content = { ...ticket, token: tokens.give('angler'), version: PErrCode.content_version };
    const message = schema.host().request('entergame', content, 1);
    // Each round opens a line of its own and sends one valid entergame with the same token. If the
    // count were kept by line, all 150 would reach enter; just 5 do.
    for (let line = 0; line < 150; line++) {
      const session = joined.server.connect({ address: '', send: () => {}, close: () => {} });
      session.receive(Uint8Array.of(0, message.length, ...message));
    }
    expect(entries).toHaveBeenCalledTimes(5);
  });

  test('nothing that a client sends harms the server', () => {
    const joined = startServer({ isDebug: false });
    const player = new BarePlayer(joined);
    player.enter();
    const { chance } = joined.server;
    for (let round = 0; round < 2000; round++) {
      // Up to 60 random bytes a round. Left like this, the first two rarely agree with the real
      // length, so such frames test the check of the header.
      const frame = Uint8Array.from({ length: chance.between(0, 60) }, () => chance.between(0, 255));
      // Every other round gets a true header, so that the noise behind it reaches the decoder: a
      // frame of 42 bytes starts with 0, 40.
      if (round % 2 && frame.length > 1) frame.set([0, frame.length - 2]);
      player.send(frame);
    }
    // A text of which the server thinks for long: one of these a second would be enough.
    expect(player.ask('rename', { name: 'a\u0323\u0301'.repeat(5000) })).toBeUndefined();
    // On a plain object this key would find the prototype instead of nothing, so the lookup must
    // say that there is no such player.
    expect(player.ask('queryPlayerInfo', { guid: '__proto__' })?.errorcode).toBe(PErrCode.player_not_exist);
    expect(player.ask('shopBuy', { id: 1, num: -5 })?.errorcode).toBe(PErrCode.param_error);
    // Without debug mode this request is refused like one with bad parameters, and the log names
    // the switch that would allow it.
    expect(player.ask('addItem', { protoId: 120001, count: 1 })?.errorcode).toBe(PErrCode.param_error);
    expect(joined.logged.at(-1)).toContain('--debug');
  });

  test('a number too large for any answer ends no server, and keeps nobody out of it', () => {
    const joined = startServer();
    const { server, clock } = joined;
    // As where a game is saved, the answer comes when nobody waits for its failure.
    server.world.secure = done => void clock.later(() => done(true), 10);
    const player = new BarePlayer(joined);
    player.enter();
    player.ask('setActivationSkip', {});
    for (const { info } of server.world.players.values()) info.base.level = 50;
    // Needs eight bytes and has a pattern that is easy to find: in little-endian order it is 01 00
    // 00 00 00 00 10 00. It marks the place where the real number goes.
    const large = 2 ** 52 + 1;
    const send = (name: string, content: object, session: number) => {
      const bytes = Buffer.from(unpack(loadSchema(server.schema.compiled).host().request(name, content, session)));
      // Looks for the marker in the unpacked message, where numbers stand byte for byte. If it
      // were missing, the place would be -1 and the write below would throw, so the test cannot
      // pass without the large number.
      const place = bytes.indexOf(Buffer.of(1, 0, 0, 0, 0, 0, 16, 0));
      // 2^60 lies beyond 2^53, up to which a JavaScript number holds whole numbers exactly.
      // Writing it as a BigInt after the encoding puts it into the message unrounded.
      bytes.writeBigInt64LE(2n ** 60n, place);
      const message = pack(bytes);
      player.send(Uint8Array.of(0, message.length, ...message));
    };
    // Here the large number is the session that the reply has to repeat; in the next request it is
    // a field of the content. Both places must be checked.
    send('applyServerOrder', { id: 1 }, large);
    send('sendMsgChat', { content: '钓鱼去', channelType: CHAT_CHANNELTYPE.WORLD, activityId: large }, 100);
    // The rival must be able to enter, and the message with the large number must not have gone
    // into the history that he is sent.
    expect(new BarePlayer(joined).enter('rival').info.chatHistory.world).toEqual([]);
    expect(player.isOpen).toBe(true);
  });
});

test('real sockets and HTTP carry the same', async () => {
  const logged: string[] = [];
  const clock = new HandClock();
  const server = startGame({ ...loadBuild(), clock, log: text => logged.push(text) });
  // Must come before listen, so that the intervals it starts are the fake ones. Timeouts stay
  // real, because sockets and fetch depend on them.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  // Port 0 lets the system choose a free one.
  const { port, close } = await listen(server, 0);
  try {
    const origin = `http://localhost:${port}`;
    const login = await fetch(`${origin}/login/getLoginGameServer`, { method: 'POST', body: 'userId=angler&password=secret' });
    // Parsed twice, because the login service puts its result as JSON text into the field data of
    // another JSON record.
    const list = JSON.parse(JSON.parse(await login.text()).data);
    // Who says too much is answered, or cut off in the middle.
    const endless = fetch(`${origin}/login/getLoginGameServer`, { method: 'POST', body: 'a&'.repeat(40_000) });
    // The 80,000 bytes may be refused with a status, or the line may be cut while they are sent,
    // in which case fetch rejects. Both count as not ok.
    expect(await endless.catch(() => ({ ok: false }))).toMatchObject({ ok: false });
    const host = loadSchema(server.schema.compiled).host();
    const socket = new WebSocket(list.servers[0].url);
    const reply = await new Promise(resolve => {
      socket.on('open', () => {
        const message = host.request('entergame', { ...ticket, token: list.token, version: PErrCode.content_version }, 1);
        // The length takes two bytes, high byte first: 300 becomes 1, 44.
        socket.send(Uint8Array.from([message.length >> 8, message.length & 0xff, ...message]));
      });
      socket.on('message', data => resolve(data instanceof Uint8Array ? host.dispatch(data.subarray(2)) : data));
    });
    expect(reply).toMatchObject({ kind: 'response', name: 'entergame', content: { errorcode: PErrCode.user_login_nochar } });
    // Whoever only looks on hears something twice a minute, or proxies would end his line.
    const isAlive = new Promise(resolve => {
      socket.on('message', data => data instanceof Uint8Array && host.dispatch(data.subarray(2)).name === 'heartbeat' && resolve(true));
    });
    const birth = host.request(
      'createcharcter',
      { ...ticket, token: list.token, version: PErrCode.content_version, sex: 1, character: 1 },
      2,
    );
    socket.send(Uint8Array.from([birth.length >> 8, birth.length & 0xff, ...birth]));
    // Time may move on only when the player is in the game; a heartbeat that fell due earlier
    // would not reach him, and isAlive would wait on.
    await vi.waitFor(() => expect(server.present).toHaveLength(1));
    vi.advanceTimersByTime(30_000);
    expect(await isAlive).toBe(true);
    // Whoever has left something unread for a minute is let go, however little it is.
    const waiting = vi.spyOn(WebSocket.prototype, 'bufferedAmount', 'get').mockReturnValue(1);
    // Two steps of 40 seconds: after the first he is within the minute and stays, after the
    // second, at 80, he is gone. The check runs when something is sent, hence tellAll in each
    // round.
    for (const online of [1, 0]) {
      clock.turn(40_000);
      server.tellAll('heartbeat', {});
      expect(server.present).toHaveLength(online);
    }
    waiting.mockRestore();
    // The slash written as %2f goes out as it stands, so the server has to deal with it. The
    // %2e%2e segments are folded by the URL parser of fetch, and that path arrives as
    // /package.json.
    for (const path of ['/assets/..%2fserver/Server.json', '/assets/%2e%2e/%2e%2e/package.json', '/nowhere']) {
      expect((await fetch(`${origin}${path}`)).status).toBe(404);
    }
    // The index is asked for at each visit; what it names changes its name when it changes, and is kept.
    const index = await fetch(`${origin}/assets/index.json`);
    const { packs } = await index.json();
    const pack = await fetch(`${origin}/assets/${packs[0].name}`);
    expect([index, pack].map(({ headers }) => [headers.get('content-encoding'), headers.get('cache-control')])).toEqual([
      ['gzip', 'no-cache'],
      ['gzip', 'public, max-age=31536000, immutable'],
    ]);
    const whole = await pack.arrayBuffer();
    // Pairs of the accepted encodings and the one expected: no header for identity, and br where
    // the client offers it. As fetch unpacks the body, the bytes must equal the earlier ones in
    // both cases.
    for (const [accepted, encoding] of Object.entries({ identity: null, 'gzip, deflate, br, zstd': 'br' })) {
      const same = await fetch(`${origin}/assets/${packs[0].name}`, { headers: { 'Accept-Encoding': accepted } });
      expect(same.headers.get('content-encoding')).toBe(encoding);
      expect(await same.arrayBuffer()).toEqual(whole);
    }
    // Many who ask for a large file and do not read it cost little.
    const large = packs.find(({ name }: { readonly name: string }) => name.startsWith('game'));
    const before = process.memoryUsage().arrayBuffers;
    const lines = Array.from({ length: 20 }, () => connect(port, 'localhost'));
    for (const line of lines) line.write(`GET /assets/${large.name} HTTP/1.1\r\nHost: localhost\r\n\r\n`);
    // Waits until the first bytes of each answer are there but takes none, so the rest has to wait
    // on the server's side.
    await Promise.all(lines.map(line => once(line, 'readable')));
    // 50 MB for 20 lines leaves 2.5 MB for each, as both ends live in this process.
    expect(process.memoryUsage().arrayBuffers - before).toBeLessThan(50_000_000);
    for (const line of lines) line.destroy();
    // Whoever asks on without waiting for an answer is cut off, as is whoever talks on after he was closed.
    const upgrade = ['GET /game HTTP/1.1', 'Host: localhost', 'Connection: Upgrade', 'Upgrade: websocket', 'Sec-WebSocket-Version: 13'];
    // The handshake is written by hand so that frames can follow it in the same write, before the
    // server has answered.
    const opening = Buffer.from([...upgrade, `Sec-WebSocket-Key: ${'A'.repeat(22)}==`, '\r\n'].join('\r\n'));
    const pong = Buffer.of(0x8a, 0x80, 0, 0, 0, 0);
    // Binary frames of one byte each: the first opens a message, the next ones continue it, and
    // none carries the bit that ends it. A mask of zeros leaves the payload as it is.
    const [firstLetter, nextLetter] = [2, 0].map(kind => Buffer.of(kind, 0x81, 0, 0, 0, 0, 1));
    const ask = `GET /assets/${large.name} HTTP/1.1\r\nHost: localhost\r\n\r\n`;
    const form = 'POST /login/getAnnounment HTTP/1.1\r\nHost: localhost\r\nTransfer-Encoding: chunked\r\n\r\n';
    const floods = [
      Buffer.from(ask.repeat(1000)),
      Buffer.concat([opening, ...Array(1000).fill(pong)]),
      // So is whoever sends a message or a form letter by letter, also while he waits for a file.
      Buffer.concat([opening, firstLetter, ...Array(1000).fill(nextLetter)]),
      Buffer.from(ask + form + '1\r\na\r\n'.repeat(1000)),
    ];
    for (const flood of floods) {
      const line = connect(port, 'localhost').on('error', () => {});
      line.write(flood);
      // The answers must be read and thrown away by resume, or the close event would not come
      // while data is waiting.
      const isOver = new Promise(ended => line.on('close', () => ended(true)).resume());
      // The promised setTimeout resolves to its second argument, so a line still open after 3
      // seconds gives false.
      expect(await Promise.race([isOver, setTimeout(3000, false)])).toBe(true);
      line.destroy();
    }
    // And whoever asks whether somebody is there, again with each answer.
    const ping = Buffer.of(0x89, 0x80, 0, 0, 0, 0);
    const line = connect(port, 'localhost').on('error', () => {});
    line.write(opening);
    // Each piece of data that arrives sends another ping, whose answer is data again. Unlike the
    // floods above, this one waits for its replies, and it must still end.
    const isOver = new Promise(ended => line.on('close', () => ended(true)).on('data', () => line.write(ping)));
    expect(await Promise.race([isOver, setTimeout(3000, false)])).toBe(true);
    line.destroy();
    // Behind a proxy everybody still has an address of his own, and a page that came by https is sent to nothing that it may not ask.
    const asked = vi.spyOn(server, 'http');
    const headers = { 'X-Forwarded-For': '1.2.3.4, 203.0.113.7', 'X-Forwarded-Proto': 'https' };
    const secure = await fetch(`${origin}/login/getLoginGameServer`, { method: 'POST', body: 'userId=angler&password=secret', headers });
    expect(JSON.parse(JSON.parse(await secure.text()).data).servers[0].url).toBe(`wss://localhost:${port}/game`);
    // Of the two forwarded addresses the last counts, the one that the nearest proxy added. Those
    // before it can be made up by the client.
    expect(asked.mock.lastCall?.[0].address).toBe('203.0.113.7');
  } finally {
    vi.useRealTimers();
    await close();
  }
});

/** A server on real sockets, and what it hears. */
const listenIn = async () => {
  const { port, close } = await listen(startGame({ ...loadBuild(), clock: systemClock }), 0);
  // Set on the prototype, so it also sees sessions made later. The calls still go through to the
  // real method unless a test replaces it.
  const heard = vi.spyOn(Session.prototype, 'receive');
  // Registered here so that the server closes and the spy goes even when an expectation fails.
  onTestFinished(() => {
    heard.mockRestore();
    return close();
  });
  const open = async () => {
    const socket = new WebSocket(`ws://localhost:${port}/game`);
    await once(socket, 'open');
    return socket;
  };
  return { heard, open, port };
};

test('whoever asks for much at once is not heard to the end before others', async () => {
  const { heard, open } = await listenIn();
  const [greedy, other] = await Promise.all([open(), open()]);
  // The greedy one sends 5 bytes a frame and the other 3, so the length tells later whose frame
  // was heard.
  for (let times = 0; times < 50; times++) greedy.send(new Uint8Array(5));
  other.send(new Uint8Array(3));
  await vi.waitFor(() => expect(heard).toHaveBeenCalledTimes(51));
  // Served in order of arrival, the other could stand behind 50 frames. He must be among the first
  // five.
  expect(heard.mock.calls.findIndex(([frame]) => frame.length === 3)).toBeLessThan(5);
});

test('newcomers are let in while many ask for much', async () => {
  const { heard, open } = await listenIn();
  heard.mockImplementation(() => {
    // Keeps the thread busy for 3 ms a message, so the 400 messages of the crowd are worth some
    // 1.2 seconds of work.
    const end = performance.now() + 3;
    while (performance.now() < end);
  });
  const crowd = await Promise.all(Array.from({ length: 40 }, open));
  for (const socket of crowd) for (let times = 0; times < 10; times++) socket.send(new Uint8Array(5));
  await Promise.all(Array.from({ length: 5 }, open));
  // All five newcomers are connected by now, and less than a quarter of the 400 messages may have
  // been worked through before that.
  expect(heard.mock.calls.length).toBeLessThan(100);
});

test('players are heard while a hundred ask for a page', async () => {
  const { heard, open, port } = await listenIn();
  const player = await open();
  const asked = vi.spyOn(Server.prototype, 'http').mockImplementation((_call, done) => done());
  onTestFinished(() => asked.mockRestore());
  const lines = Array.from({ length: 100 }, () => connect(port, 'localhost'));
  const askAll = () => {
    for (const line of lines) line.write('GET /nowhere HTTP/1.1\r\nHost: localhost\r\n\r\n');
  };
  askAll();
  // The first round makes sure that the lines are connected and answered. The count is cleared
  // after it, so that the second measures requests alone, without the cost of connecting.
  await Promise.all(lines.map(line => once(line, 'data')));
  asked.mockClear();
  // Resolves with the number of page requests served at the moment the player is first heard.
  const before = new Promise<number>(done => heard.mockImplementation(() => done(asked.mock.calls.length)));
  askAll();
  player.send(new Uint8Array(3));
  expect(await before).toBeLessThan(30);
  // The rest must not be lost either: after the player's turn the remaining requests are served
  // too.
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(100));
  for (const line of lines) line.destroy();
});

test('what fails by the clock is told of, and the server lives on', async () => {
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const fault = new Error('the fog did not lift');
  // An error thrown from a bare Node timer would end the process. The clock has to catch it and
  // hand the very same object to console.error.
  systemClock.later(() => {
    throw fault;
  }, 0);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith(fault));
  told.mockRestore();
});

test('whoever waits for months is not called at once', async () => {
  const call = vi.fn();
  // 40 days are 3,456,000,000 ms, more than the 2,147,483,647 that a Node timer can hold. Given
  // such a delay directly, Node would fire after 1 ms, which the 30 ms below would show.
  const cancel = systemClock.later(call, 40 * 24 * 3600 * 1000);
  await setTimeout(30);
  cancel();
  expect(call).not.toHaveBeenCalled();
});

test('a request that two features answer stops the start', () => {
  const answer = () => undefined;
  // Merged without a check, the second handler would silently replace the first.
  expect(() => gather([{ clanEvolveSpeedUpReq: answer }, { clanEvolveSpeedUpReq: answer }])).toThrow(
    '"clanEvolveSpeedUpReq" is answered by two',
  );
});
