/*
 * Takes the player from the start of the SDK through account, server choice and consent to the
 * connection with a game server. The first login chains doSdkInit, doSdkLogin, the announcement
 * and the consent box; later logins come from a press and end with the account and its server.
 * `#userInfo` and `#serverItem` decide what a press does: without a user, the login, server and
 * enter buttons all lead to `#sign`. SDK answers come back through callbacks, and those that
 * change the screen ask `isDisposed` first.
 */
import { host } from '../engine/stage';
import { AudioManager } from '../foundation/AudioManager';
import { confirm, lockMask, lockWait, showMsgBox, showMsgTip, unlockMask, unlockWait } from '../foundation/flow';
import { stringFormat } from '../foundation/helpers/text';
import { LocaleUser } from '../foundation/LocaleUser';
import { doSdkGetAgreeInfo, doSdkInit, doSdkLogout, doSdkOnShareGame, tumoMd } from '../foundation/platform/extras';
import { doSdkLogin, getGameServerList } from '../foundation/platform/login';
import { machine } from '../foundation/platform/machine';
import {
  getGameServerItem,
  getLastPlayerGameServerItem,
  getMaxIdGameServerItem,
  type ServerInfo,
  type ServerItem,
  type UserInfo,
} from '../foundation/platform/serverList';
import { getUpdateCfg, onAnnouncement, postSdkPointData } from '../foundation/platform/services';
import {
  getCopyrightText,
  getFullVersion,
  getLinkAgreement,
  getLinkPolicy,
  isSaleOffBranch01_dorvex,
  isSaleOffBranch01ShowImg,
} from '../foundation/platform/updateDocument';
import { ResourceManager } from '../foundation/ResourceManager';
import { openLinksOf } from '../foundation/RichTextBehaviour';
import { open } from '../foundation/views';
import { GameServer } from '../shared/GameServer';
import { showSpine } from '../shared/ui/effects';
import { showAnnouncement } from '../shared/ui/notices';
import { restartGame } from '../shared/ui/restart';
import { ViewLayer } from '../shared/ViewLayer';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../vocabulary/constants/resources';
import { FIELD_SV } from '../vocabulary/constants/settings';
import { LyMsgBox } from '../vocabulary/constants/ui';
import { GAME_POINT, ServerStatus, TUMO_TRACKID } from '../vocabulary/enums';
import { PErrCode } from '../vocabulary/PErrCode';
import { StrVal } from '../vocabulary/StrVal';
import { forgetPatches } from './hotUpdate';
import type ui from './LyLogin.ui';
import { rest } from './rest';

const refreshEvery = 60_000;
/** Milliseconds after which nobody is logged in yet because a form or a question waits for the player. */
const soonLoggedIn = 3000;

/** What the plate of the chosen server says of it. */
const lights: Readonly<Partial<Record<ServerStatus, number>>> = {
  [ServerStatus.RECOMMEND]: 0,
  [ServerStatus.HOT]: 1,
  [ServerStatus.NORMAL]: 1,
  [ServerStatus.NEW]: 2,
};
/**
 * Also shown for a status that `lights` does not list. All these numbers are positions in the
 * `state` controller of the plate in LyLogin.ui.ts (smooth, full, fresh, closed, none), so the two
 * must change together.
 */
const closedLight = 3;
/** Nothing is chosen. */
const noLight = 4;

/** Between the start and the hub: the player's account, a server, the announcement, and in. */
export class LyLogin extends ViewLayer<typeof ui> {
  #userInfo: UserInfo | null = null;
  #serverItem: ServerItem | undefined;
  /**
   * Set when the consent is first asked for, not when the answer comes, so it is asked for once
   * per screen.
   */
  #isAgreeInit = false;
  /**
   * True from the start of a connection until its answer; meanwhile neither music nor the
   * announcement may begin.
   */
  #isEntering = false;

  onViewCreate(): void {
    this.#dress();
    const { btn_notice, btn_clear, btn_sign, btn_server, btn_login, loader_age } = this.parts;
    btn_notice.onClick(() => this.#showNotice(true));
    btn_clear.onClick(() => confirm(StrVal.COMMON.STR25, () => this.#clearCache()));
    btn_sign.onClick(() => this.#sign());
    btn_server.onClick(() => this.#chooseServer());
    btn_login.onClick(() => {
      tumoMd(GAME_POINT.LOGIN_CLICK);
      this.#enterGame();
    });
    loader_age.onClick(() =>
      getUpdateCfg(document => {
        if (document) open('LyGuideDetail', { title: StrVal.LYLOGIN.STR12, detail: document.agreement });
      }),
    );
    // Before the login starts, so that this empty state can never overwrite a user whom the login
    // has brought.
    this.#setUser(null);
    this.#logInFirst();
    doSdkOnShareGame();
    tumoMd(GAME_POINT.LOGIN_SHOW);
    this.setInterval(() => this.#refreshServers(), refreshEvery);
    // Once there is a user, the music is left to `#showNotice`, which waits for the hub and for
    // `rest.firstMinute`.
    this.setTimeout(() => {
      if (!this.#userInfo) this.#playMusic();
    }, soonLoggedIn);
  }

  /** The server list tells which one was chosen. */
  override onViewUpdate(serverId: number): void {
    // An id that the list does not hold is no error: `#setServer` falls back to another server.
    this.#setServer(serverId);
  }

  #dress(): void {
    const { label_copyright, label_yinsi, label_version, img_logo, img_logo2, img_banner, btn_sign, agree, loader_spine } = this.parts;
    label_copyright.text = getCopyrightText();
    label_yinsi.text = stringFormat(StrVal.LYLOGIN.STR14, [getLinkAgreement(), getLinkPolicy()]);
    for (const label of [label_copyright, label_yinsi]) openLinksOf(label);
    label_version.text = getFullVersion();
    img_logo.visible = isSaleOffBranch01ShowImg();
    img_banner.visible = !img_logo.visible;
    img_logo2.visible = isSaleOffBranch01_dorvex();
    btn_sign.visible = !machine.tumo;
    // Position 0 is `off`: the box to tick stays hidden, and `#enterGame` does not ask for it,
    // until `#askForConsent` sets 1.
    agree.selectedIndex = 0;
    showSpine(loader_spine, UI_EFF_NAME.spine_login);
  }

  // ---- the account

  #logInFirst(): void {
    // A failed login also comes back here and starts again from doSdkInit, not from the login
    // alone.
    const retry = (contentText: string) => showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText, callOk: () => this.#logInFirst() });
    postSdkPointData(TUMO_TRACKID.INIT_SDK_DO);
    lockWait();
    doSdkInit(({ errmsg }) => {
      // Stands before the `isDisposed` test, as the lock has to go even if the screen has closed
      // meanwhile.
      unlockWait();
      if (this.isDisposed) return;
      postSdkPointData(errmsg === undefined ? TUMO_TRACKID.INIT_SDK_SUCC : TUMO_TRACKID.INIT_SDK_FAIL);
      if (errmsg !== undefined) {
        retry(errmsg);
        return;
      }
      // Runs after user and server are set. `#sign` passes no such callback, so announcement and
      // consent do not come again with a later login.
      this.#logIn(true, retry, () => {
        this.#showNotice(false);
        if (!machine.tumo) this.#askForConsent();
        // Who has no account but the one that this device knows should hear it before he plays for an evening.
        if (!host.store.lasts) showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText: StrVal.LYLOGIN.STR17 });
      });
    });
  }

  #logIn(isFirst: boolean, failed: (errmsg: string) => void, done?: () => void): void {
    postSdkPointData(TUMO_TRACKID.LUNCH_LOGIN);
    doSdkLogin((errmsg, user, servers) => {
      if (this.isDisposed) return;
      // An account without a server list counts as a failure too, and leaves the screen as it was.
      if (!user || !servers) {
        postSdkPointData(TUMO_TRACKID.LUNCH_LOGIN_FAIL);
        failed(errmsg);
        return;
      }
      postSdkPointData(TUMO_TRACKID.LUNCH_LOGIN_SUCC);
      this.#setUser(user);
      this.#setServer(servers.recommendId);
      done?.();
    }, isFirst);
  }

  #setUser(user: UserInfo | null): void {
    this.#userInfo = user;
    this.parts.btn_sign.title = user ? StrVal.LYLOGIN.STR3 : StrVal.LYLOGIN.STR2;
    // Logging out takes the chosen server away as well; for a new user the caller chooses one
    // right after.
    if (!user) this.#showServer(undefined);
  }

  /** Logs out, or in. */
  #sign(): void {
    // A failure here is only a tip, unlike the first login, whose box starts another attempt.
    if (!this.#userInfo) {
      this.#logIn(false, showMsgTip);
      return;
    }
    confirm(StrVal.LYLOGIN.STR8, () =>
      doSdkLogout(() => {
        // Saved even if the screen has closed meanwhile; only the redrawing depends on it.
        LocaleUser.saveGlobal(FIELD_SV.LOGIN_CH_ACC, '1');
        if (!this.isDisposed) this.#setUser(null);
      }),
    );
  }

  // ---- the server

  /** The one with that id, else the player's last one, else what is recommended to newcomers. */
  #setServer(serverId: number): void {
    // With a `recommendId` of 0 the first lookup is skipped and the player's last server comes
    // next. The final call names no status and so takes what is left; if that finds nothing
    // either, the plate shows that none is chosen.
    this.#showServer(
      (serverId > 0 ? getGameServerItem(serverId) : undefined) ??
        getLastPlayerGameServerItem() ??
        getMaxIdGameServerItem(ServerStatus.RECOMMEND) ??
        getMaxIdGameServerItem(ServerStatus.NEW) ??
        getMaxIdGameServerItem(),
    );
  }

  #showServer(server: ServerItem | undefined): void {
    this.#serverItem = server;
    const { btn_server } = this.parts;
    btn_server.title = server?.name ?? StrVal.LYLOGIN.STR5;
    // The inner `??` matters: the light of a recommended server is 0, which `||` would replace
    // with the closed one.
    btn_server.parts.state.selectedIndex = server ? (lights[server.status] ?? closedLight) : noLight;
  }

  /** Reads the list anew; the choice stays as long as it is in it. */
  #readServers(done: (servers: ServerInfo) => void): void {
    getGameServerList((errmsg, _user, servers) => {
      if (this.isDisposed) return;
      if (!servers) {
        showMsgTip(errmsg);
        return;
      }
      // Sets the item anew even when the id is the same, so that `done` finds its present status.
      // If the id has gone from the list, `done` finds the server that `#setServer` fell back to.
      if (this.#serverItem) this.#setServer(this.#serverItem.serverId);
      done(servers);
    });
  }

  #chooseServer(): void {
    if (this.#userInfo) this.#readServers(servers => open('LyLoginServerList', servers));
    else this.#sign();
  }

  #refreshServers(): void {
    // Runs by itself each minute, so a failure gives no tip and the old choice stays.
    if (!this.#userInfo) return;
    getGameServerList(
      (_errmsg, _user, servers) => {
        if (servers && !this.isDisposed && this.#serverItem) this.#setServer(this.#serverItem.serverId);
      },
      false,
      true,
    );
  }

  // ---- into the game

  #enterGame(): void {
    // The checks run in order: user, consent, fresh list, server. Logging in or ticking the box
    // does not carry on into the game; the player presses again.
    if (!this.#userInfo) {
      this.#sign();
      return;
    }
    const { agree, check_agree } = this.parts;
    if (agree.selectedIndex === 1 && !check_agree.selected) {
      this.#remindOfConsent();
      return;
    }
    // Read again at the press, because `#connect` judges by the status, which may have changed
    // since the last refresh.
    this.#readServers(() => {
      if (this.#serverItem) this.#connect(this.#serverItem);
      else this.#chooseServer();
    });
  }

  #connect(serverItem: ServerItem): void {
    // Looked up again, as the player may have logged out while the list was on its way.
    const userInfo = this.#userInfo;
    if (!userInfo) return;
    // Relies on the order of the enum: WAIT and every status below it are turned away.
    if (serverItem.status <= ServerStatus.WAIT) {
      const { STR26: opens, STR11: closed } = StrVal.COMMON;
      const text = serverItem.status === ServerStatus.WAIT ? stringFormat(opens, [serverItem.openTime]) : closed;
      // An empty `desc` gives way to the general text too, hence `||`.
      showMsgTip(serverItem.desc || text);
      return;
    }
    lockWait();
    // Set before the hub loads, so that music and announcement hold back during the loading as
    // well.
    this.#isEntering = true;
    void rest.loadHub().then(() =>
      GameServer.getInstance().connect(
        errorcode => {
          unlockWait();
          // Has to come before `#playMusic` below, which does nothing while this is set.
          this.#isEntering = false;
          if (errorcode === 0) tumoMd(GAME_POINT.LOGIN_SUCC);
          else if (errorcode !== PErrCode.user_login_nochar) {
            showMsgTip(errorcode);
            tumoMd(GAME_POINT.LOGIN_FAIL);
            this.#playMusic();
          }
        },
        { userInfo, serverItem },
      ),
    );
  }

  /** Music is big: nobody misses it at first, and whoever is on his way into the game would wait for it. */
  #playMusic(): void {
    if (!this.isDisposed && !this.#isEntering) AudioManager.playBGM(AUDIO_SOURCE.BGM_LOGIN);
  }

  // ---- notices and consent

  #showNotice(showEmptyTip: boolean): void {
    // The music takes its own path and is not awaited. Only the button passes true, so after the
    // login an empty announcement shows nothing.
    onAnnouncement(async notice => {
      // Not before: all this would hold up the login's own questions to the server.
      void rest
        .loadHub()
        .then(() => rest.firstMinute)
        .then(() => this.#playMusic());
      await rest.letters;
      // Whoever has pressed already on a slow line does not want to read now.
      if (!this.isDisposed && !this.#isEntering && (notice || showEmptyTip)) showAnnouncement(notice);
    });
  }

  /** Shows the box to tick; where the platform allows it, the tick is remembered. */
  #askForConsent(): void {
    if (this.#isAgreeInit) return;
    this.#isAgreeInit = true;
    doSdkGetAgreeInfo((errmsg, info) => {
      if (this.isDisposed) return;
      if (errmsg !== undefined) {
        showMsgTip(errmsg);
        return;
      }
      const { agree, check_agree } = this.parts;
      agree.selectedIndex = 1;
      // The box is on view by now in either case. Without this flag it starts unticked and its
      // state is not saved.
      if (info?.isCheckOne !== '1') return;
      check_agree.selected = LocaleUser.getGlobal(FIELD_SV.LOGIN_AGREE) === '1';
      check_agree.onClick(() => {
        LocaleUser.saveGlobal(FIELD_SV.LOGIN_AGREE, check_agree.selected ? '1' : '0');
      });
    });
  }

  #remindOfConsent(): void {
    showMsgBox({
      style: LyMsgBox.STYLE_TWO,
      contentText: stringFormat(StrVal.LYLOGIN.STR15, [getLinkAgreement(), getLinkPolicy()]),
      confirmText: StrVal.LYLOGIN.STR16,
      // A click instead of setting `selected`, so that the handler from `#askForConsent` runs and
      // saves the tick. It is offered only while the box is unticked.
      callConfirm: () => this.parts.check_agree.fireClick(),
    });
  }

  /** Forgets what has been fetched, and starts afresh. */
  #clearCache(): void {
    tumoMd(GAME_POINT.LOGIN_CACHE);
    if (machine.app) forgetPatches(machine.app.files, ResourceManager.getSaveRootPath());
    // Keeps presses away during the second before the restart.
    lockMask();
    this.setTimeout(() => {
      unlockMask();
      restartGame();
    }, 1000);
  }
}
