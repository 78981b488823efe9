import { createCredentials } from './browser/credentials';
import { files } from './browser/files';
import { registerFont } from './browser/fonts';
import { createAudio } from './browser/sound';
import type { Host, Http, KeyValueStore, Socket, SocketEvents } from './host';
import { guard } from './report';

/** Some browsers refuse storage altogether; then the settings live as long as the page. */
const createStore = (): KeyValueStore => {
  const memory = new Map<string, string>();
  const tryStorage = <T>(use: (storage: Storage) => T, instead: () => T): T => {
    try {
      return use(localStorage);
    } catch (error) {
      console.warn('The browser stores nothing:', error);
      return instead();
    }
  };
  return {
    get: key =>
      memory.get(key) ??
      tryStorage(
        storage => storage.getItem(key),
        () => null,
      ),
    set(key, value) {
      memory.delete(key);
      tryStorage(
        storage => storage.setItem(key, value),
        () => void memory.set(key, value),
      );
    },
    remove(key) {
      memory.delete(key);
      tryStorage(
        storage => storage.removeItem(key),
        () => {},
      );
    },
    keys: () => [
      ...memory.keys(),
      ...tryStorage(
        storage => Object.keys(storage),
        () => [],
      ),
    ],
    get lasts() {
      const trial = 'trial';
      return tryStorage(
        storage => {
          storage.setItem(trial, trial);
          storage.removeItem(trial);
          return true;
        },
        () => false,
      );
    },
  };
};

const http: Http = {
  send({ method, url, headers, body }, done) {
    const abort = new AbortController();
    const content = body instanceof Uint8Array ? body.slice() : body;
    fetch(url, { method, signal: abort.signal, ...(headers && { headers }), ...(content !== undefined && { body: content }) })
      .then(async response => [response.status, await response.text(), response.statusText] as const)
      .catch(() => [0, '', ''] as const)
      .then(answer => {
        if (!abort.signal.aborted) guard(done, ...answer);
      });
    return { cancel: () => abort.abort() };
  },
};

const openingLimit = 10_000;

const openSocket = (url: string, events: SocketEvents): Socket => {
  // An address without a server would lead to the page's own.
  if (!/^wss?:\/\/./i.test(url)) throw new SyntaxError(`Not the address of a socket: "${url}"`);
  const socket = new WebSocket(url);
  socket.binaryType = 'arraybuffer';
  // Browsers go on trying for minutes, while the player waits behind a locked screen.
  setTimeout(() => {
    if (socket.readyState === WebSocket.CONNECTING) socket.close();
  }, openingLimit);
  socket.onopen = () => guard(() => events.onOpen());
  socket.onmessage = ({ data }) => {
    if (data instanceof ArrayBuffer) guard(() => events.onMessage(new Uint8Array(data)));
  };
  socket.onclose = () => guard(() => events.onClose());
  socket.onerror = () => guard(() => events.onError());
  return {
    send: bytes => socket.send(bytes.slice()),
    close: () => socket.close(),
  };
};

/** Without a secure context the player has to copy by hand. */
const writeClipboard = async (text: string): Promise<boolean> => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return prompt('请复制：', text) !== null;
  }
};

/**
 * A phone's back key, like a swipe from its edge, leaves the page at once. Each touch puts an entry before the game's own into the
 * history, and going back costs that one first. Browsers count only entries that were made by a touch.
 */
const holdBack = (onBack: () => void): void => {
  const entry = 'game';
  addEventListener('pointerup', () => {
    if (history.state !== entry) history.pushState(entry, '');
  });
  addEventListener('popstate', () => {
    if (history.state !== entry) onBack();
  });
};

/** The browser as the game's machine. */
export const createBrowserHost = (): Host => {
  const host: Host = {
    store: createStore(),
    credentials: createCredentials(),
    http,
    clipboard: { write: writeClipboard },
    audio: createAudio(),
    platform: 'browser',
    system: 'web',
    address: location.href,
    readAsset: files.read,
    async decodePicture(_file, bytes) {
      const source = await createImageBitmap(new Blob([bytes.slice()]));
      return { width: source.width, height: source.height, source };
    },
    registerFont,
    openSocket,
    openAddress: url => void open(url, '_blank', 'noopener'),
    restart: () => location.reload(),
    now: Date.now,
    random: Math.random,
    onError: error => console.error(error),
    onBack: () => {},
    onOutdated: () => {},
  };
  holdBack(() => host.onBack());
  files.onGone = () => host.onOutdated();
  addEventListener('error', ({ error, message }) => host.onError(error ?? message));
  addEventListener('unhandledrejection', ({ reason }) => host.onError(reason));
  return host;
};
