/*
 * Wraps one socket of the host at a time and turns its events into callbacks. `connect` starts an
 * attempt with a number of its own, and events count only while that number is current. Failure
 * and loss both run through `#lost`, which tidies up with `close` before it tells anybody.
 * `setCallback` belongs before `connect`, since until then messages and losses go to empty
 * functions.
 */
import type { Socket } from '../engine/host';
import { host } from '../engine/stage';
import { PErrCode } from '../vocabulary/PErrCode';

/** One WebSocket: says once how the opening went, and once when an open connection is lost. */
export class SocketClient {
  static readonly TCP_INIT = 1;
  static readonly TCP_CONNECTING = 2;
  static readonly TCP_CONNECTED = 3;
  static readonly TCP_CLOSED = 4;

  state: number = SocketClient.TCP_INIT;
  #socket: Socket | null = null;
  #attempt = 0;
  #receiveCallback: (bytes: Uint8Array) => void = () => {};
  #becloseCallback: () => void = () => {};
  #connectCallback: ((code: number) => void) | null = null;

  setCallback(onReceive: (bytes: Uint8Array) => void, onDropped: () => void): void {
    this.#receiveCallback = onReceive;
    this.#becloseCallback = onDropped;
  }

  /** Answers 0 when the connection is open, else a code of PErrCode. */
  connect(callback: (code: number) => void, address: string): void {
    if (this.state === SocketClient.TCP_CONNECTED) {
      callback(PErrCode.ERROR_CONNECTED);
      return;
    }
    if (this.state === SocketClient.TCP_CONNECTING) {
      callback(PErrCode.ERROR_CONNECTING);
      return;
    }
    this.#connectCallback = callback;
    this.state = SocketClient.TCP_CONNECTING;
    try {
      this.#open(address);
    } catch (error) {
      this.#lost(`no connection can be opened to "${address}": ${error}`);
    }
  }

  send(callback: (code: number) => void, bytes: Uint8Array): void {
    // The state alone is not enough: if the host reports the opening from inside `openSocket`, the
    // state is already connected while the socket is not stored yet.
    const isOpen = this.state === SocketClient.TCP_CONNECTED && this.#socket !== null;
    if (isOpen) this.#socket?.send(bytes);
    callback(isOpen ? 0 : PErrCode.ERROR_NOCONNECT);
  }

  close(): void {
    const socket = this.#socket;
    // From here on the old socket's events are ignored, so closing on purpose reports no loss, and
    // a pending `connect` gets no answer.
    this.#attempt++;
    this.#socket = null;
    this.#connectCallback = null;
    if (this.state !== SocketClient.TCP_INIT) this.state = SocketClient.TCP_CLOSED;
    socket?.close();
  }

  #open(address: string): void {
    // Caught in `connect`, so the caller hears ERROR_CONNECT before `connect` returns.
    if (!address) throw new Error('the server has no address');
    // A socket that was given up may still speak; only the current one is heard.
    const attempt = ++this.#attempt;
    const heard =
      <A extends readonly unknown[]>(call: (...args: A) => void) =>
      (...args: A) => {
        if (attempt === this.#attempt) call(...args);
      };
    const socket = host.openSocket(address, {
      onOpen: heard(() => {
        console.log('onSocketOpen');
        this.state = SocketClient.TCP_CONNECTED;
        const done = this.#connectCallback;
        this.#connectCallback = null;
        done?.(0);
      }),
      onMessage: heard(bytes => this.#receiveCallback(bytes)),
      onClose: heard(() => this.#lost('onSocketClose')),
      onError: heard(() => this.#lost('onSocketError')),
    });
    // An event during `openSocket` may already have ended this attempt; its socket is then closed
    // instead of replacing the current state.
    if (attempt === this.#attempt) this.#socket = socket;
    else socket.close();
  }

  #lost(how: string): void {
    console.warn(how);
    // Both are read before `close`, which wipes them. The callbacks come last, when the state is
    // closed, so they may call `connect` again at once.
    const wasConnected = this.state === SocketClient.TCP_CONNECTED;
    const connecting = this.#connectCallback;
    this.close();
    if (wasConnected) this.#becloseCallback();
    else connecting?.(PErrCode.ERROR_CONNECT);
  }
}
