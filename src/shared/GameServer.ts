import type { Pushes } from '#generated/messages';
import { guard } from '../engine/report';
import { above } from '../foundation/above';
import { lockWait, showSysBox, unlockWait } from '../foundation/flow';
import { stringFormat } from '../foundation/helpers/text';
import { enterGameRecord } from '../foundation/platform/enterGameRecord';
import { getGameServerList } from '../foundation/platform/login';
import {
  getGameServerItem,
  type LoginParams,
  loginParams,
  type ServerInfo,
  serverInfo,
  setLoginParams,
} from '../foundation/platform/serverList';
import type { Failed } from '../foundation/request';
import { ScriptTimer } from '../foundation/ScriptTimer';
import { SocketClient } from '../foundation/SocketClient';
import { ViewDispatcher } from '../foundation/ViewDispatcher';
import { type Field, type Incoming, loadSchema } from '../sproto';
import { GameServerData } from '../state/GameServerData';
import type { Reply, RequestName, Sent } from '../state/model/group';
import { showEnterGameSend } from '../state/sharedEvents';
import { LyMsgBox } from '../vocabulary/constants/ui';
import { ServerStatus } from '../vocabulary/enums';
import { PErrCode } from '../vocabulary/PErrCode';
import { StrVal } from '../vocabulary/StrVal';
import { BigMessages } from './BigMessages';
import { watchDays } from './newDay';
import { createRole } from './roleCreation';
import { showEnterGameView } from './ui/enterGame';
import { takeStock } from './ui/gains';
import { offerUpdate, restartGame } from './ui/restart';

/** A request that waits for its answer. */
interface Pending {
  readonly name: string;
  readonly sarg: object;
  readonly timeoutId: number;
  done(reply: object): void;
  failed(errorcode: number | string): void;
}

type Codec = ReturnType<ReturnType<typeof loadSchema>['host']>;

const longestPackage = 65_535;
/** In milliseconds: a line that is alive answers much sooner. */
const signOfLife = 3000;
const tries = 10;
const pause = 3000;

/**
 * The one connection to the game server: enters the game, asks for everybody, hands pushes to the player model,
 * and comes back by itself when the line drops. Screens ask through `ask` of their own; see `request.ts`.
 */
export class GameServer {
  static readonly GAMESTATE_CLOSE = 1001;
  static readonly GAMESTATE_ENTER = 1004;
  static readonly SEND_TIMEOUT = 10_000;
  /** Hears of every request on its way out, for whoever watches the game. */
  static onSend: (name: RequestName, args: object) => void = () => {};

  static #instance: GameServer | null = null;
  static #codec: Codec | null = null;

  #gamestate: number = GameServer.GAMESTATE_CLOSE;
  /** The player was in the game when the line dropped, so the hub stands already. */
  #isReturning = false;
  /** Shows what came while the line was down. */
  #showGains = (): void => {};
  #isEnded = false;
  #session = 0;
  readonly #pending = new Map<number, Pending>();
  readonly #bigMessages = new BigMessages();
  #reconnectTimeId = 0;
  readonly #client = new SocketClient();
  readonly #model = GameServerData.getInstance();

  private constructor() {
    this.#client.setCallback(
      bytes => this.#receive(bytes),
      () => this.#lose(PErrCode.ERROR_REMOTE_CLOSED, StrVal.GAMESERVER.STR103),
    );
  }

  static getInstance(): GameServer {
    GameServer.#instance ??= new GameServer();
    return GameServer.#instance;
  }

  static destroyInstance(): void {
    GameServer.clear();
    GameServer.#instance = null;
    setLoginParams(null);
  }

  /** Ends the session for good. Nobody who still waits is told. */
  static clear(callback?: () => void): void {
    const session = GameServer.#instance;
    if (session) {
      session.#isEnded = true;
      session.close();
    }
    callback?.();
  }

  /** Reads the message schema, once. */
  static loadSproto(compiled: Uint8Array): void {
    GameServer.#codec ??= loadSchema(compiled).host('package');
  }

  static getLoginParams(): LoginParams | null {
    return loginParams;
  }

  static isGameEnter(): boolean {
    return GameServer.#instance?.isGameEnter() ?? false;
  }

  isGameEnter(): boolean {
    return this.#gamestate === GameServer.GAMESTATE_ENTER;
  }

  /** Enters the game on a server. Answers 0, or what the player is to be told. */
  connect(callback: Failed, params: LoginParams): void {
    setLoginParams(params);
    this.#isEnded = false;
    this.#enter(callback, params, serverInfo);
  }

  /**
   * Sends a request. A success has been applied to the player model when `done` hears of it;
   * `failed` gets the server's refusal or what went wrong on the way.
   */
  send<N extends RequestName>(name: N, args: Sent<N>, done?: (reply: Reply<N>) => void, failed?: Failed): void {
    const refuse = (errorcode: number) => failed && guard(failed, errorcode);
    const session = ++this.#session;
    const frame = this.#encode(name, args, session);
    if (!frame) {
      refuse(PErrCode.ERROR_SPROTO_NOTFOUND);
      return;
    }
    this.#client.send(code => {
      if (code !== 0) {
        refuse(code);
        return;
      }
      GameServer.onSend(name, args);
      const timeoutId = ScriptTimer.setTimeout(
        () => this.#lose(PErrCode.ERROR_SEND_TIMEOUT, StrVal.GAMESERVER.STR108),
        GameServer.SEND_TIMEOUT,
      );
      this.#pending.set(session, { name, sarg: args, timeoutId, done: done ?? (() => {}), failed: failed ?? (() => {}) });
    }, frame);
  }

  /** Ends the session. With a code, everybody who still waits hears it. */
  close(errorcode = 0): void {
    this.#gamestate = GameServer.GAMESTATE_CLOSE;
    this.#client.close();
    ScriptTimer.clearTimeout(this.#reconnectTimeId);
    const waiting = [...this.#pending.values()];
    this.#pending.clear();
    this.#bigMessages.clear();
    this.#session = 0;
    GameServer.#codec?.forget();
    for (const { timeoutId } of waiting) ScriptTimer.clearTimeout(timeoutId);
    if (errorcode !== 0) for (const request of waiting) guard(() => request.failed(errorcode));
  }

  /** The account was logged in elsewhere. */
  kickClose(): void {
    this.close(PErrCode.ERROR_REMOTE_CLOSED);
    showSysBox({
      style: LyMsgBox.STYLE_ONE,
      contentText: StrVal.GAMESERVER.STR101,
      okText: StrVal.GAMESERVER.STR102,
      callOk: restartGame,
    });
  }

  /** A phone that slept may hold a line that is long dead: better it finds out than the player's next tap. */
  static checkLine(): void {
    const session = GameServer.#instance;
    if (session?.isGameEnter()) session.#checkLine();
  }

  #checkLine(): void {
    const limit = ScriptTimer.setTimeout(() => this.#lose(PErrCode.ERROR_SEND_TIMEOUT, StrVal.GAMESERVER.STR108), signOfLife);
    const answered = () => ScriptTimer.clearTimeout(limit);
    this.send('queryPlayerInfo', { guid: this.#model.getPlayerFullInfo().base.guid }, answered, answered);
  }

  // ---- entering

  #enter(callback: Failed, { userInfo, serverItem }: LoginParams, list: ServerInfo | null): void {
    console.log(stringFormat('connecting game server({0}) -- {1}', [serverItem.serverId, serverItem.url]));
    const fail: Failed = errorcode => {
      this.close();
      callback(errorcode);
    };
    this.#client.connect(code => {
      if (code !== 0) {
        fail(code);
        return;
      }
      console.log('connecting game server -- succeed');
      const record = enterGameRecord(userInfo, serverItem, list?.token ?? '');
      this.send(
        'entergame',
        record,
        () => callback(0),
        errorcode => {
          if (errorcode === PErrCode.user_login_nochar) createRole(record, 1, () => callback(0), fail);
          else if (errorcode === PErrCode.please_upgrade_version) this.#refuseVersion(callback);
          else fail(errorcode);
        },
      );
    }, serverItem.url);
  }

  /** The server speaks a newer protocol; a restart fetches the update. */
  #refuseVersion(callback: Failed): void {
    this.close();
    offerUpdate();
    if (this.#isReturning) unlockWait();
    else callback(PErrCode.please_upgrade_version);
  }

  /** Enters again where the player was, by a fresh server list. */
  #enterAgain(callback: Failed): void {
    getGameServerList((failure, _user, list) => {
      const last = loginParams;
      if (this.#isEnded || !last) return;
      if (failure || !list) {
        callback(failure);
        return;
      }
      const serverItem = getGameServerItem(last.serverItem.serverId);
      if (serverItem?.url) this.#enter(callback, { ...last, serverItem }, list);
      else callback(serverItem && serverItem.status !== ServerStatus.CLOSE ? serverItem.desc : PErrCode.ERROR_NO_REMOTE);
    });
  }

  // Losing the line, and coming back

  #lose(errorcode: number, text: string): void {
    const wasInGame = this.isGameEnter();
    this.#isReturning ||= wasInGame;
    guard(() => {
      if (wasInGame) this.#showGains = takeStock([...this.#pending.values()].map(({ name }) => [name, GameServer.#replyFields(name)]));
    });
    this.close(errorcode);
    if (wasInGame) this.#reconnect(true, tries, text);
  }

  #reconnect(showWait: boolean, triesLeft: number, failText?: string): void {
    if (showWait) lockWait();
    this.#enterAgain(errorcode => {
      if (errorcode === 0 || errorcode === PErrCode.user_login_nochar) {
        unlockWait();
        this.#isReturning = false;
        if (errorcode !== 0) return;
        ViewDispatcher.doViewReconnect();
        guard(this.#showGains);
      } else if (triesLeft > 1) {
        this.#reconnectTimeId = ScriptTimer.setTimeout(() => this.#reconnect(false, triesLeft - 1, failText), pause);
      } else {
        unlockWait();
        this.#askWhatNow(failText);
      }
    });
  }

  #askWhatNow(failText: string | undefined): void {
    const { STR102: backToLogin, STR104: again, STR105: failed } = StrVal.GAMESERVER;
    const leave = () => {
      this.#isReturning = false;
      restartGame();
    };
    if (failText) {
      const callConfirm = () => this.#reconnect(true, 1);
      showSysBox({
        style: LyMsgBox.STYLE_TWO,
        contentText: failText,
        cancelText: backToLogin,
        callCancel: leave,
        confirmText: again,
        callConfirm,
      });
    } else {
      showSysBox({ style: LyMsgBox.STYLE_ONE, contentText: failed, okText: backToLogin, callOk: leave });
    }
  }

  // ---- messages

  #encode(name: RequestName, args: object, session: number): Uint8Array | undefined {
    try {
      const content = GameServer.#codec?.request(name, args, session);
      if (!content) throw new Error('the message schema is not loaded');
      if (content.length > longestPackage) throw new Error(`${content.length} bytes are too many for one package`);
      const frame = new Uint8Array(content.length + 2);
      new DataView(frame.buffer).setUint16(0, content.length);
      frame.set(content, 2);
      return frame;
    } catch (error) {
      console.error(`the request ${name} can't be sent`, error);
      return undefined;
    }
  }

  static #replyFields(request: string): readonly Field[] {
    return GameServer.#codec?.replyFields(request) ?? [];
  }

  /** The first two bytes are the length, which the WebSocket knows anyway. */
  #receive(bytes: Uint8Array): void {
    this.#read(bytes.subarray(2));
  }

  #read(content: Uint8Array): void {
    let message: Incoming | undefined;
    try {
      message = GameServer.#codec?.dispatch(content);
    } catch (error) {
      console.error('a message of the server can not be read, and is left out', error);
    }
    if (message?.kind === 'response') this.#answer(message.session, message.content);
    else if (message) this.#hear(message.name, message.content);
  }

  #answer(session: number, reply: { readonly errorcode?: unknown }): void {
    const request = this.#pending.get(session);
    if (!request) {
      console.warn('收到未知回应 session:', session, reply);
      return;
    }
    this.#pending.delete(session);
    ScriptTimer.clearTimeout(request.timeoutId);
    const { name } = request;
    const isEntry = name === 'entergame' || name === 'createcharcter';
    if (!isEntry && !this.isGameEnter()) {
      console.warn('登录主页前收到早期无效的回应', name);
      guard(() => request.failed(PErrCode.ERROR_REMOTE_CLOSED));
      return;
    }
    console.log('请求回应', name);
    const errorcode = () => Number(reply.errorcode ?? PErrCode.ERROR_SPROTO_NOTFOUND);
    if (errorcode() === 0) {
      guard(() => this.#model.putAway(name, reply, GameServer.#replyFields(name)));
      this.#callHook(`on_${name}`, reply, request.sarg);
    }
    // The model refuses a reply that it can't live with by writing the code into it.
    if (errorcode() !== 0) {
      guard(() => request.failed(errorcode()));
      return;
    }
    if (isEntry) this.#entered();
    guard(() => request.done(reply));
  }

  #entered(): void {
    const wasInGame = this.#isReturning || this.isGameEnter();
    this.#gamestate = GameServer.GAMESTATE_ENTER;
    if (!wasInGame) {
      guard(showEnterGameView);
      watchDays();
    }
    guard(showEnterGameSend);
  }

  #hear(name: string, body: object): void {
    if (name === 'heartbeat') return;
    if (isBigHeader(name, body)) {
      this.#bigMessages.begin(body);
      return;
    }
    if (isBigContent(name, body)) {
      const whole = this.#bigMessages.add(body);
      if (whole) this.#read(whole);
      return;
    }
    if (!this.isGameEnter()) {
      console.log('登录主页前收到早期无效的事件', name);
      return;
    }
    console.log('收到事件', name);
    this.#callHook(`env_${name}`, body);
    guard(() => this.#model.onInvokeRequest(name, body));
  }

  /** The player model hears of everything first, in a member named after the message, if it has one. */
  #callHook(hook: string, ...args: readonly object[]): void {
    const call: unknown = Reflect.get(this.#model, hook);
    if (typeof call === 'function') guard(() => call.apply(this.#model, args));
  }
}

const isBigHeader = (name: string, body: object): body is Pushes['bigdataHeader'] => name === 'bigdataHeader' && 'index' in body;
const isBigContent = (name: string, body: object): body is Pushes['bigdataContent'] => name === 'bigdataContent' && 'data' in body;

above.send = (...request) => GameServer.getInstance().send(...request);
above.isGameEnter = GameServer.isGameEnter;
above.kickClose = () => GameServer.getInstance().kickClose();
