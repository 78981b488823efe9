import { createServer, type Server as HttpServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { WebSocketServer } from 'ws';
import type { HttpAnswer } from './core/http';
import type { Server } from './core/server';
import { serveFile } from './files';

/** Forms and reports are short. One of a million bytes would keep everybody waiting while it is read. */
const maxBody = 1 << 16;
const maxFrame = 0xffff + 2;
/** Bytes that wait for a client which does not read. A long record has some hundred thousand. */
const maxWaiting = 8 << 20;
/** Milliseconds after which a line is given up on which nothing has moved: a file that nobody reads, a phone without a signal. */
const patience = 60_000;
/** Lines from one address. A whole class has some hundred; with all that there are, nobody else could come. */
const mostLines = 1000;

const addressOf = ({ socket }: IncomingMessage): string => socket.remoteAddress?.replace(/^::ffff:/, '') ?? '';

const readBody = async (request: IncomingMessage): Promise<string | null> => {
  const chunks: Uint8Array[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > maxBody) return null;
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString('utf8');
};

const answer = async (server: Server, request: IncomingMessage, response: ServerResponse) => {
  const { method = 'GET', headers } = request;
  const path = (request.url ?? '/').replace(/[?#].*/s, '');
  const body = await readBody(request);
  if (body === null) {
    response.writeHead(413, { Connection: 'close' }).end();
    return;
  }
  const call = { method, path, host: headers.host ?? 'localhost', address: addressOf(request), body };
  const result = await new Promise<HttpAnswer | undefined>(done => server.http(call, done));
  if (result) response.writeHead(result.status, { 'Content-Type': result.type, 'Cache-Control': 'no-store' }).end(result.body);
  else if (!['GET', 'HEAD'].includes(method) || !(await serveFile(path, request, response))) {
    response.writeHead(404, { 'Content-Type': 'text/plain; charset=utf-8' }).end('not found');
  }
};

/** What a player is told in one turn goes out as one: a new day alone is some thirty messages. */
const gather = (line: Socket): void => {
  if (line.writableCorked) return;
  line.cork();
  process.nextTick(() => line.uncork());
};

/** Ends each line that comes from an address which has enough of them. */
const limitLines = (http: HttpServer): void => {
  const counts = new Map<string, number>();
  http.on('connection', line => {
    const { remoteAddress = '' } = line;
    const count = counts.get(remoteAddress) ?? 0;
    if (count >= mostLines) {
      line.destroy();
      return;
    }
    counts.set(remoteAddress, count + 1);
    line.once('close', () => {
      const left = (counts.get(remoteAddress) ?? 0) - 1;
      if (left > 0) counts.set(remoteAddress, left);
      else counts.delete(remoteAddress);
    });
  });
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
  limitLines(http);
  const sockets = new WebSocketServer({ server: http, maxPayload: maxFrame });
  // Without a listener a port that is taken would end the process from here as well.
  sockets.on('error', () => {});
  sockets.on('connection', (socket, request) => {
    socket.binaryType = 'nodebuffer';
    const session = server.connect({
      address: addressOf(request),
      send: frame => {
        if (socket.bufferedAmount < maxWaiting) {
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
    socket.on('message', data => {
      if (data instanceof Uint8Array) session.receive(data);
    });
    socket.on('close', () => session.closed());
    socket.on('error', error => server.log(`a connection failed: ${error.message}`));
  });
  await new Promise<void>((resolve, reject) => {
    http.once('error', reject);
    http.listen(port, resolve);
  });
  const address: AddressInfo | string | null = http.address();
  return {
    port: typeof address === 'object' && address ? address.port : port,
    close: () =>
      new Promise(resolve => {
        for (const socket of sockets.clients) socket.terminate();
        http.close(() => resolve());
        http.closeAllConnections();
      }),
  };
};
