/*
 * Sends one request through the host and turns whatever happens (an answer, an error status, a
 * throw or silence) into a single call of the callback. `once` encodes the body, starts a timer
 * and hands the request over; each outcome then goes through `answer`, where the first one wins.
 */
import { clock } from '../engine/clock';
import { guard } from '../engine/report';
import { host } from '../engine/stage';

export const HEADER_TYPE = { formdata: 0, json: 1, text: 2, www: 3 } as const;
export type HEADER_TYPE = (typeof HEADER_TYPE)[keyof typeof HEADER_TYPE];

const timeLimit = 10_000;

/** What is sent: a record as JSON or as a multipart form, or a text that is ready. */
export type HttpBody =
  | { readonly headerType: typeof HEADER_TYPE.formdata; readonly body: Readonly<Record<string, string>> }
  | { readonly headerType: typeof HEADER_TYPE.json; readonly body: object }
  | { readonly headerType: typeof HEADER_TYPE.text | typeof HEADER_TYPE.www; readonly body: string };

export const HttpClient = {
  /** One request: with a body it is posted, without one the address is read. Answers once: the text, or nothing and what went wrong. */
  once(callback: (text: string | undefined, failure: string) => void, url: string, body?: HttpBody): void {
    const method = body ? 'POST' : 'GET';
    console.log(`${method} ${url}`);
    let isAnswered = false;
    // Later outcomes are dropped here, such as a reply after the timeout. The callback runs under
    // `guard`, so its errors are reported instead of reaching the host.
    const answer = (text: string | undefined, failure = '') => {
      if (isAnswered) return;
      isAnswered = true;
      clock.clear(timer);
      guard(callback, text, failure);
    };
    // Must be set before the request is sent: `answer` clears it, and `send` may fail at once.
    const timer = clock.setTimeout(() => {
      request?.cancel();
      answer(undefined, '0 timeout');
    }, timeLimit);
    // Against stale copies, a page adds a timestamp to a GET without a query; elsewhere headers do
    // it. In a browser those headers would make a cross-origin request need a preflight.
    const isPage = host.platform === 'browser';
    const { headers, text } = body ? encode(body) : { headers: {}, text: undefined };
    let request: { cancel(): void } | undefined;
    try {
      request = host.http.send(
        {
          method,
          url: isPage && !body && !url.includes('?') ? `${url}?timestamp=${host.now()}` : url,
          headers: isPage ? headers : { ...headers, 'Cache-Control': 'no-cache', Pragma: 'no-cache' },
          ...(text === undefined ? {} : { body: text }),
        },
        (status, text, reason = '') => {
          // Only 200 counts as success, so even 204 is a failure. Status 404 with the reason "Not
          // Found" gives "404 Not Found", without a reason just "404".
          if (status === 200) answer(text);
          else answer(undefined, status === 0 ? '0 onerror' : `${status} ${reason}`.trimEnd());
        },
      );
    } catch (error) {
      answer(undefined, String(error));
    }
  },
};

const encode = (content: HttpBody): { readonly headers: Readonly<Record<string, string>>; readonly text: string } => {
  switch (content.headerType) {
    case HEADER_TYPE.formdata: {
      // The boundary must not occur in any value, or the form would be split there; hence the time
      // and a random number.
      const boundary = `----form${host.now()}${Math.floor(host.random() * 1e9)}`;
      const parts = Object.entries(content.body).map(
        ([name, value]) => `--${boundary}\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n${value}\r\n`,
      );
      return { headers: { 'Content-Type': `multipart/form-data; boundary=${boundary}` }, text: `${parts.join('')}--${boundary}--\r\n` };
    }
    case HEADER_TYPE.json:
      return { headers: { 'Content-Type': 'application/json' }, text: JSON.stringify(content.body) };
    case HEADER_TYPE.text:
      return { headers: {}, text: content.body };
    // The text goes out as it is, so the caller has already form-encoded it.
    case HEADER_TYPE.www:
      return { headers: { 'Content-Type': 'application/x-www-form-urlencoded' }, text: content.body };
  }
};
