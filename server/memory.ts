import type { Http, Socket, SocketEvents } from '../src/engine/host';
import type { Server } from './core/server';

/** What a client finds when it asks its host for the network. */
export interface Network {
  readonly http: Http;
  openSocket(address: string, events: SocketEvents): Socket;
}

/** The name that the server goes by in memory. */
export const memoryHost = 'memory';
const address = '127.0.0.1';

/** Joins clients to a server without sockets. Everything travels for `travelTime` ms of the server's clock, in order. */
export const joinInMemory = (server: Server, travelTime = 5): Network => {
  const { clock } = server;
  const later = (call: () => void) => clock.later(call, travelTime);
  return {
    http: {
      send({ method, url, body = '' }, done) {
        let isCancelled = false;
        later(() => {
          const { pathname: path, origin } = new URL(url, `http://${memoryHost}`);
          const text = typeof body === 'string' ? body : new TextDecoder().decode(body);
          server.http({ method, path, origin, address, body: text }, answer =>
            later(() => {
              if (isCancelled) return;
              const content = answer?.body ?? '';
              done(answer?.status ?? 404, typeof content === 'string' ? content : new TextDecoder().decode(content));
            }),
          );
        });
        return {
          cancel() {
            isCancelled = true;
          },
        };
      },
    },

    openSocket(url, events) {
      if (!/^wss?:$/.test(new URL(url).protocol)) throw new Error(`"${url}" is no address of a socket`);
      let isOpen = true;
      const close = () => {
        if (!isOpen) return;
        isOpen = false;
        later(() => events.onClose());
      };
      const session = server.connect({
        address,
        send: frame => {
          later(() => {
            if (isOpen) events.onMessage(frame);
          });
        },
        // What was sent before the end still arrives.
        close: () => later(close),
      });
      later(() => {
        if (isOpen) events.onOpen();
      });
      return {
        send: bytes => {
          const frame = bytes.slice();
          later(() => {
            if (isOpen) session.receive(frame);
          });
        },
        close() {
          if (!isOpen) return;
          isOpen = false;
          later(() => session.closed());
        },
      };
    },
  };
};
