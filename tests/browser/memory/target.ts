/*
 * Drives a page through DevTools messages alone. The page gets a browser context of its own, and
 * each command travels as JSON text through the browser's session. A command waits in a map under
 * its number until the answer with that number arrives, or until a crash or disconnect fails all
 * that wait.
 */
import type { Browser } from 'playwright-core';

type Fields = { readonly [name: string]: unknown };
interface Answer {
  readonly result?: Fields;
  readonly error?: Fields;
}

/** A page, reached by the browser's own commands. */
export interface Target {
  send(method: string, params?: object): Promise<Fields>;
  evaluate<T>(expression: string): Promise<T>;
}

/** Opens a page that the test library does not know of: it would have the browser keep everything that was fetched. */
export const openTarget = async (browser: Browser, url: string): Promise<Target> => {
  const system = await browser.newBrowserCDPSession();
  const { browserContextId } = await system.send('Target.createBrowserContext');
  const { targetId } = await system.send('Target.createTarget', { url, browserContextId });
  const { sessionId } = await system.send('Target.attachToTarget', { targetId, flatten: false });
  const waiting = new Map<number, (answer: Answer) => void>();
  system.on('Target.receivedMessageFromTarget', event => {
    const { id, ...answer } = JSON.parse(event.message);
    // Events of the page carry no id, so they find nobody waiting and are dropped.
    waiting.get(id)?.(answer);
    waiting.delete(id);
  });
  const fail = (message: string) => {
    for (const end of waiting.values()) end({ error: { message } });
  };
  system.on('Target.targetCrashed', () => fail('the page has crashed'));
  browser.on('disconnected', () => fail('the browser has ended'));
  let last = 0;
  const send = async (method: string, params: object = {}): Promise<Fields> => {
    const id = ++last;
    // Entered in the map before the message leaves, so that a quick answer cannot be missed.
    const answer = new Promise<Answer>(resolve => waiting.set(id, resolve));
    await system.send('Target.sendMessageToTarget', { sessionId, message: JSON.stringify({ id, method, params }) });
    const { result = {}, error } = await answer;
    if (error) throw new Error(`${method}: ${error.message}`);
    return result;
  };
  const evaluate = async (expression: string) => {
    const { result, exceptionDetails } = await send('Runtime.evaluate', { expression, awaitPromise: true, returnByValue: true });
    if (exceptionDetails) throw new Error(`${expression.slice(0, 100)}: ${JSON.stringify(exceptionDetails)}`);
    return Object(result).value;
  };
  // A new page may still be blank but complete, so the address is compared too. The url must be
  // spelled as the browser reports it, with the slash after a bare host, or this never ends.
  while (!(await evaluate(`location.href === '${url}' && document.readyState === 'complete'`)));
  return { send, evaluate };
};
