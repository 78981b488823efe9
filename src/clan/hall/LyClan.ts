/*
 * Shows the clan's courtyard and opens the other clan windows from it. On creation the scene is
 * hidden behind clouds, the doors are wired, and the clan's data is used or first asked for. The
 * clouds and the data run independently: one reveals the scene, the other fills it. Later changes
 * of the clan or the player's own membership go through `redraw`, which also restarts the
 * merchant's countdown. The doors check for a clan when touched, since it can be lost while the
 * window is open.
 */
import { showMsgTip } from '../../foundation/flow';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { crossClouds, showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { CLAN_ROLE } from '../../vocabulary/constants/systems';
import { PErrCode } from '../../vocabulary/PErrCode';
import { PointRedType } from '../../vocabulary/PointRedType';
import { badgeUrl, flagUrl, leaveScreens, ownClan, ownRole, placesAt, texts } from '../clans';
import { hasSettled } from '../duties/duties';
import type ui from './LyClan.ui';

/** Where the courtyard is first seen. */
const entrance = 120;

/**
 * The end times from the clan's data are compared with the server's time, so a wrong clock on the
 * device does not matter.
 */
const now = () => GameServerData.getInstance().getServerTime();

/** The clan's courtyard, from which everything that members do begins. */
export class LyClan extends ViewLayer<typeof ui> {
  /**
   * The running countdown's handle. `#showMerchant` clears it before starting another, or each
   * redraw would add one more timer.
   */
  #merchantTimer = 0;

  onViewCreate(): void {
    const { btn_close, group_clan, loader3d_join } = this.parts;
    // The scene stays hidden and the way back untouchable until `#reveal` runs, so nobody closes
    // the window in the middle of the clouds.
    group_clan.visible = false;
    btn_close.touchable = false;
    btn_close.onClick(() => this.close());
    crossClouds(loader3d_join, () => this.#reveal());
    this.registerRequest(() => showMsgTip(PErrCode.clan_not_have), 'onKicked');
    this.registerRequest(() => this.redraw(), 'onClanInfoChange');
    this.registerRequest(({ clanMember }) => {
      // Changes to other members are ignored. The player's own can alter his role, which decides
      // whether `btn_clanApply` is visible.
      if (clanMember.playerId === ownClan().myselfInfo?.playerId) this.redraw();
    }, 'onClanMemberChange');
    this.#openDoors();
    // Data already at hand is drawn at once; otherwise the reply to the request fills the window.
    if (ownClan().myselfInfo) this.#fill();
    else this.ask('getMyClanInfo', {}, () => this.#fill());
  }

  /** The clouds have closed: behind them the courtyard takes its place. */
  #reveal(): void {
    this.parts.group_clan.visible = true;
    this.parts.btn_close.touchable = true;
  }

  #fill(): void {
    // Decided here once, not in `redraw`, so the button stays as it is if the time runs out while
    // the window is open. Without a clan the end counts as 0 and the button is hidden.
    this.parts.group_clan.parts.btn_clanHelp.visible = now() < (ownClan().clanInfo?.rechargeTime ?? 0);
    this.redraw();
  }

  #openDoors(): void {
    const { group_clanMap, btn_clanMain1, btn_clanHelp, btn_clanApply, btn_clanRank, btn_clanEvolveSpeedUpReq, btn_leaveClan } =
      this.parts.group_clan.parts;
    const { loader_spine_bg, btn_clanShop, btn_clanMain, btn_clanMerchant, btn_clanTask, btn_clanBattle } = group_clanMap.parts;
    showSpine(loader_spine_bg, 'cj_bangpai', { animation: SPINE_ANI_NAME.stand });
    // The map is wider than the screen, so its first view has to be chosen.
    group_clanMap.scroll.x = entrance;
    btn_clanShop.onClick(() => enter('LyClanShop'));
    for (const door of [btn_clanMain, btn_clanMain1]) door.onClick(() => enter('LyClanMain'));
    btn_clanMerchant.onClick(() => enter('LyClanMerchant'));
    btn_clanTask.onClick(() => enter('LyClanTask'));
    btn_clanBattle.onClick(() => enterBattle());
    btn_clanHelp.onClick(() => enter('LyClanHelp'));
    btn_clanApply.onClick(() => enter('LyClanApply'));
    btn_clanRank.onClick(() => enter('LyClanRank'));
    btn_clanEvolveSpeedUpReq.onClick(() => this.ask('clanEvolveSpeedUpReq', {}));
    // The screens are left only when the reply arrives, not at the touch.
    btn_leaveClan.onClick(() => this.ask('leaveClan', {}, leaveScreens));
    this.parts.group_clan.parts.btn_clanTitle.onClick(() => enter('LyClanTitle'));
    const red = PointRedData.getInstance();
    red.registerPoint(btn_clanApply, PointRedType.LyClanApply);
    red.registerPoint(btn_clanShop, PointRedType.LyClanShop);
    red.registerPoint(btn_clanTask, PointRedType.LyClanTask);
    red.registerPoint(btn_clanBattle, PointRedType.LyClanBattle);
    red.registerPoint(btn_clanMerchant, PointRedType.LyClanMerchant);
  }

  override redraw(): void {
    const { clanInfo } = ownClan();
    // A change can also arrive when there is no clan any more. The old picture then stays, and the
    // doors answer with a message.
    if (!clanInfo) return;
    const { btn_clanTitle, label_name, img_flag, label_number, btn_clanApply, btn_clanHelp } = this.parts.group_clan.parts;
    const { phase, name, flag, number, level } = clanInfo;
    btn_clanTitle.icon = badgeUrl(phase);
    label_name.text = name;
    img_flag.url = flagUrl(flag);
    label_number.text = stringFormat(texts.STR14, [number, placesAt(level)]);
    // Roles are compared as numbers, so a deputy and any role with a higher value see the
    // applications.
    btn_clanApply.visible = ownRole() >= CLAN_ROLE.deputy;
    // The help button sits below the one for applications. When that one is hidden it moves up
    // into its place, and it returns to its own when the role changes, so no gap is left.
    btn_clanHelp.y = btn_clanApply.visible ? btn_clanHelp.initY : btn_clanApply.initY;
    this.#showMerchant(clanInfo.merchantTime);
  }

  #showMerchant(until: number): void {
    const { btn_clanMerchant } = this.parts.group_clan.parts.group_clanMap.parts;
    const tick = () => {
      // The remaining time is worked out from the server's time at each tick instead of being
      // counted down, so late or skipped ticks add no error.
      const left = until - now();
      btn_clanMerchant.visible = left > 0;
      btn_clanMerchant.title = parseTimeToString(Math.max(0, left));
      if (left <= 0) this.clearInterval(this.#merchantTimer);
    };
    this.clearInterval(this.#merchantTimer);
    // The timer has to be stored before the first direct `tick`. If the merchant has already left,
    // that call hides him and clears this very timer. The direct call also saves a second of
    // waiting for the right time.
    this.#merchantTimer = this.setInterval(tick, 1000);
    tick();
  }
}

/**
 * `LyClanBattle` is left out on purpose of the type: `enter` would open it without the conditions
 * in `enterBattle`.
 */
type Door = 'LyClanApply' | 'LyClanHelp' | 'LyClanMain' | 'LyClanMerchant' | 'LyClanRank' | 'LyClanShop' | 'LyClanTask' | 'LyClanTitle';

/** Who was sent away while he was looking finds the doors closed. */
const enter = (name: Door): void => {
  if (ownClan().clanInfo) open(name);
  else showMsgTip(PErrCode.clan_not_have);
};

/** Newcomers fight from their second day on. */
const enterBattle = (): void => {
  // No clan, no `duelMonsterId` and a first day in the clan all end in the same message.
  if (ownClan().clanInfo?.duelMonsterId && hasSettled()) open('LyClanBattle');
  else showMsgTip(texts.STR67);
};
