import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { type WebSocket, WebSocketServer } from 'ws';
import { upsert } from '../src/tables/find';
import type { HttpAnswer } from './core/http';
import type { Server } from './core/server';
import { serveFile } from './files';

/** Forms and reports are short. Longer ones would keep everybody waiting while they are read. */
const maxBody = 1 << 14;
const maxFrame = 0xffff + 2;
/** A form or message comes in a dozen pieces at most. Each takes hundreds of bytes, also one that holds a single letter. */
const mostPieces = 100;
/** Bytes that wait for a client which does not read. A long record has some hundred thousand; hundreds of players may share one address. */
const maxWaiting = 2 << 20;
/** Milliseconds after which a line is given up on which nothing has moved: a file that nobody reads, a phone without a signal. */
const patience = 60_000;
/** Where a call comes from. A reverse proxy on this machine names last whom it speaks for; what others say of themselves counts for nothing. */
const addressOf = ({ socket, headers }: IncomingMessage): string => {
  const address = socket.remoteAddress?.replace(/^::ffff:/, '') ?? '';
  const named = String(headers['x-forwarded-for'] ?? '')
    .split(',')
    .at(-1)
    ?.trim();
  return (ownAddresses.includes(address) && named) || address;
};
const ownAddresses: readonly string[] = ['127.0.0.1', '::1'];

/** A page that came by https may only ask addresses with https, and only the proxy knows that it did. */
const originOf = ({ headers }: IncomingMessage): string =>
  `${String(headers['x-forwarded-proto']).startsWith('https') ? 'https' : 'http'}://${headers.host ?? 'localhost'}`;

const readBody = async (request: IncomingMessage): Promise<string | null> => {
  const chunks: Uint8Array[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > maxBody || chunks.length === mostPieces) return null;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
};

const latest = new WeakMap<Socket, ServerResponse>();

/** So many calls begin in one turn, and players are heard before the next: thousands who ask for a page would keep them waiting for seconds. */
const callsInTurn = 5;
let begun = 0;
let turn = Promise.resolve();
const waitForTurn = (): Promise<void> => {
  if (++begun % callsInTurn === 0) turn = turn.then(() => nextTurn());
  return turn;
};

/**
 * Browsers ask again on the same line once they have read the last answer, which may be just before it counts as sent here: so one request
 * may wait for it. If more could wait, each would hold a file open, even when the line is gone.
 */
const answer = async (server: Server, request: IncomingMessage, response: ServerResponse) => {
  const { method = 'GET', socket } = request;
  const former = latest.get(socket);
  latest.set(socket, response);
  if (!response.socket && !former?.socket) {
    socket.destroy();
    return;
  }
  const path = (request.url ?? '/').replace(/[?#].*/s, '');
  // Before it waits: nobody else would count its pieces.
  const body = await readBody(request);
  if (body === null) {
    response.writeHead(413, { Connection: 'close' }).end();
    return;
  }
  if (!response.socket && former?.socket) await once(former, 'close');
  await waitForTurn();
  if (!response.socket || socket.destroyed) return;
  const call = { method, path, origin: originOf(request), address: addressOf(request), body };
  const result = await new Promise<HttpAnswer | undefined>(done => server.http(call, done));
  if (result) response.writeHead(result.status, { 'Content-Type': result.type, 'Cache-Control': 'no-store' }).end(result.body);
  else if (!['GET', 'HEAD'].includes(method) || !(await serveFile(path, request, response))) {
    response.writeHead(404, { 'Content-Type': 'text/plain; charset=utf-8' }).end('not found');
  }
};

/** Milliseconds for which lines are heard at a time. Between two of them only one newcomer is let in: hundreds who ask would keep others out. */
const portion = 2;
/** More than anybody may ask for at once. */
const mostUnheard = 100;
/** What has come on each line and is not heard yet. The first line is next. */
const unheard = new Map<WebSocket, (() => void)[]>();

const hearLines = (): void => {
  const end = performance.now() + portion;
  for (const [line, calls] of unheard) {
    unheard.delete(line);
    calls.shift()?.();
    // Whoever has more to say waits until all others were heard.
    if (calls.length) unheard.set(line, calls);
    else if (line.isPaused) line.resume();
    if (performance.now() > end) break;
  }
  if (unheard.size) setImmediate(hearLines);
};

const hearInTurn = (line: WebSocket, call: () => void): void => {
  if (!unheard.size) setImmediate(hearLines);
  const calls = upsert(unheard, line, () => []);
  calls.push(call);
  if (calls.length > mostUnheard) line.terminate();
  else if (calls.length > 1) line.pause();
};

/** What a player is told in one turn goes out as one: a new day alone is some thirty messages. */
const gather = (line: Socket): void => {
  if (line.writableCorked) return;
  line.cork();
  process.nextTick(() => line.uncork());
};

/** Puts real sockets and HTTP under a server; all on one port, 0 takes a free one. */
export const listen = async (server: Server, port: number): Promise<{ readonly port: number; close(): Promise<void> }> => {
  const http = createServer({ keepAlive: true, keepAliveInitialDelay: patience }, (request, response) => {
    answer(server, request, response).catch(error => {
      server.log(`${request.method} ${request.url} failed: ${error}`);
      response.destroy();
    });
  });
  http.setTimeout(patience);
  const limits = { maxPayload: maxFrame, maxFragments: mostPieces, maxBufferedChunks: mostPieces };
  const sockets = new WebSocketServer({ server: http, ...limits });
  // Without a listener a port that is taken would end the process from here as well.
  sockets.on('error', () => {});
  sockets.on('connection', (socket, request) => {
    socket.binaryType = 'nodebuffer';
    /** When nothing waited last. Short answers take thirty times the bytes that they count. */
    let readAt = server.clock.now();
    const session = server.connect({
      address: addressOf(request),
      send: frame => {
        if (!socket.bufferedAmount) readAt = server.clock.now();
        if (socket.bufferedAmount < maxWaiting && server.clock.now() - readAt < patience) {
          gather(request.socket);
          socket.send(frame);
        } else {
          server.log('a connection that does not read was ended');
          session.closed();
          socket.terminate();
        }
      },
      close: () => socket.close(),
    });
    const hear = (data: unknown) => {
      // Whoever goes on after the end would be listened to for as long as he likes.
      if (socket.readyState !== socket.OPEN) socket.terminate();
      else if (data instanceof Uint8Array) hearInTurn(socket, () => session.receive(data));
    };
    // A ping, and a pong that nobody asked for, count like anything else.
    socket.on('message', hear).on('ping', hear).on('pong', hear);
    // What he asked for before he went is heard first.
    socket.on('close', () => hearInTurn(socket, () => session.closed()));
    socket.on('error', error => server.log(`a connection failed: ${error.message}`));
  });
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, resolve);
  });
  // Proxies end a line on which the server has said nothing for a minute, though somebody sits there and reads.
  const beat = setInterval(() => server.tellAll('heartbeat', {}), patience / 2).unref();
  const address: AddressInfo | string | null = http.address();
  return {
    port: typeof address === 'object' && address ? address.port : port,
    close: () =>
      new Promise(resolve => {
        clearInterval(beat);
        for (const socket of sockets.clients) socket.terminate();
        http.close(() => resolve());
        http.closeAllConnections();
      }),
  };
};
