import type { Server } from './server';

export interface HttpCall {
  readonly method: string;
  /** Without the query. */
  readonly path: string;
  /** What the addresses begin with that the client reaches the server by, like "http://localhost:8080". */
  readonly origin: string;
  /** Where it comes from. */
  readonly address: string;
  readonly body: string;
}

export interface HttpAnswer {
  readonly status: number;
  readonly type: string;
  readonly body: string | Uint8Array;
}

type Answer = (make: () => string | object) => void;

/** What a service answers only when something else is done. */
export class Later {
  readonly wait: (answer: Answer) => void;

  constructor(wait: (answer: Answer) => void) {
    this.wait = wait;
  }
}

/** Answers a text, bytes, or a record that goes out as JSON. Whatever follows "*" in the address arrives as `rest`. */
type Service = (server: Server, call: HttpCall, rest: string) => string | object;

/** By method and path: `'POST /login/getAnnounment'`, `'GET /place/*'`. */
export type Services = { readonly [address: string]: Service };

const typeOf = (body: string | object) => {
  if (typeof body === 'string') return 'text/plain; charset=utf-8';
  return body instanceof Uint8Array ? 'application/octet-stream' : 'application/json; charset=utf-8';
};

const find = (services: Services, { method, path }: HttpCall): { readonly service: Service; readonly rest: string } | undefined => {
  const address = `${method} ${path}`;
  const exact = Object.hasOwn(services, address) ? services[address] : undefined;
  if (exact) return { service: exact, rest: '' };
  for (const [pattern, service] of Object.entries(services)) {
    if (pattern.endsWith('*') && address.startsWith(pattern.slice(0, -1))) return { service, rest: address.slice(pattern.length - 1) };
  }
  return undefined;
};

/** Answers nothing when no service has that address. */
export const serve = (server: Server, services: Services, call: HttpCall, done: (answer?: HttpAnswer) => void): void => {
  const found = find(services, call);
  if (!found) {
    done();
    return;
  }
  const answer: Answer = make => {
    try {
      const body = make();
      if (body instanceof Later) body.wait(answer);
      else
        done({
          status: 200,
          type: typeOf(body),
          body: typeof body === 'string' || body instanceof Uint8Array ? body : JSON.stringify(body),
        });
    } catch (error) {
      server.log(`${call.method} ${call.path} failed: ${error instanceof Error ? error.stack : error}`);
      done({ status: 500, type: 'text/plain; charset=utf-8', body: 'the server failed' });
    }
  };
  answer(() => found.service(server, call, found.rest));
};
