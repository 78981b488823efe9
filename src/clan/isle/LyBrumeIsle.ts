/*
 * Runs the screen from which players set out for the isle. On creation it wires the buttons, asks
 * which servers take part, works out today's landing hours and starts a tick each second. The tick
 * decides whether landing is allowed and keeps the countdown and the day's task current, while
 * changes of the activity's state switch the buttons. The static methods answer questions about
 * the isle from shared state alone, so other code can use them without an open view.
 */
import { showMsgTip } from '../../foundation/flow';
import { getStartDateTime, splitTimeString, stringFormat, TimeToStr } from '../../foundation/helpers';
import { getGameServerItem } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { SPINE_ANI_NAME } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { DayTask } from './DayTask';
import { explain, isleNow, leadOn, openState, openStates, settings, texts } from './isle';
import type ui from './LyBrumeIsle.ui';

const model = () => GameServerData.getInstance();
const now = () => model().getServerTime();
/** So many servers are named; the others are behind a tap. */
const namedServers = 2;

/**
 * Both conditions must hold: the system is activated for the player, and the isle's present state
 * is one of those given. -1 stands in when no state is known.
 */
const isUnlockedIn = (...states: readonly number[]): boolean =>
  model().isActivationSys(SYSYTEM_ID.BrumeIsle) && states.includes(openState()?.state ?? -1);

/** The jetty from which the isle is reached. */
export class LyBrumeIsle extends ViewLayer<typeof ui> {
  /** It can be explored. */
  static isActOpen(): boolean {
    return isUnlockedIn(openStates.open);
  }
  /** It can be explored, or its rewards wait. */
  static isActNoClose(): boolean {
    return isUnlockedIn(openStates.open, openStates.ended);
  }
  /** The marked monster has fallen, and its reward waits. */
  static isRedPointMarkDie(): boolean {
    // Only the first marked monster is looked at; an empty or missing list means no red point.
    const [marked] = isleNow()?.moarkMonsterList ?? [];
    return LyBrumeIsle.isActOpen() && marked !== undefined && marked.monsterCURHP <= 0;
  }
  static isRedPointFullPower(): boolean {
    return LyBrumeIsle.isActOpen() && (isleNow()?.energy ?? 0) >= Number(settings().energyMax);
  }
  /** How much the player has of one of the isle's counted values. */
  static getValueNumber(id: number | string): string {
    // Ids are compared as strings because callers may pass either kind. A value the player does
    // not have counts as "0".
    return String(isleNow()?.allProperty?.find(property => String(property.id) === String(id))?.count ?? 0);
  }

  /**
   * Set in onViewCreate, so the hooks below rely on creation having run first.
   */
  #task!: DayTask;
  /**
   * Landing hours as seconds of server time, the same clock that #tick compares them with.
   */
  #opensAt = 0;
  #closesAt = 0;
  #canLand = false;

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_close, btn_join, btn_point, btn_gift, label_actTime, loader_bg, group_task, Group_Chat } = main.parts;
    const { durationTime } = settings();
    label_actTime.text = stringFormat(texts.STR46, [durationTime]);
    btn_close.onClick(() => this.close());
    btn_join.onClick(() => this.#land());
    btn_point.onClick(explain);
    leadOn(this, main.parts);
    const red = PointRedData.getInstance();
    red.registerPoint(btn_join, PointRedType.LyBrumeIsJoin);
    red.registerPoint(btn_gift, PointRedType.LyBrumeIsGift);
    showSpine(loader_bg, 'jm_wuyindao_bg', { animation: SPINE_ANI_NAME.stand });
    this.#askServers();
    this.#showState();

    const today = getStartDateTime(now() * 1000) / 1000;
    // parseInt stops at the colon, so only whole hours count: "10:00-22:00" gives today + 36000
    // and today + 79200.
    const [from = 0, until = 0] = durationTime.split('-').map(time => today + 3600 * Number.parseInt(time, 10));
    this.#opensAt = from;
    this.#closesAt = until;
    leadToChat(Group_Chat);
    this.#task = new DayTask(this, group_task);
    this.setInterval(() => this.#tick(), 1000);
    // The first tick runs at once so that #canLand is right before a second has passed. It has to
    // follow the creation of #task, which it calls while the isle is open.
    this.#tick();
    this.registerRequest(({ id }) => {
      if (String(id) === ACTIVITY_ID.BRUMEISLE) this.#showState();
    }, 'activityOpenState');
  }

  override onViewShowFront(): void {
    // The task may have changed while another view lay in front, and the tick sets its missed mark
    // without waiting for the interval.
    this.#task.fill();
    this.#task.tick(now());
  }
  override redraw(): void {
    this.#showState();
    this.#task.fill();
  }
  override onViewUpdate({ isChatRoomMsg }: { readonly isChatRoomMsg?: boolean } = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.main.parts.Group_Chat);
  }

  /** Whose clans meet there, and when. */
  #askServers(): void {
    const { label_sever, label_moreSever, group_sever, label_openTime } = this.parts.main.parts;
    const { btn_closeSever, list_allSever, label_jointime } = group_sever.parts;
    label_moreSever.onClick(() => {
      group_sever.visible = true;
    });
    btn_closeSever.onClick(() => {
      group_sever.visible = false;
    });
    this.ask('getServerGroupList', {}, ({ serverArr, openTimeData }) => {
      // Servers without a known name drop out, since flatMap spreads the empty array into nothing.
      // The count of names, not of ids, therefore sizes the list below.
      const names = serverArr.flatMap(id => getGameServerItem(id)?.name ?? []);
      // With three names the label shows the first two and "..."; with two it shows both and no
      // dots.
      label_sever.text = `${names.slice(0, namedServers).join(',')}${names.length > namedServers ? '...' : ''}`;
      list_allSever.itemRenderer = (index, { parts }) => {
        parts.title.text = names[index] ?? '';
      };
      list_allSever.numItems = names.length;
      const period = `${TimeToStr(openTimeData.openTime)}~${TimeToStr(openTimeData.endTime)}`;
      label_openTime.text = period;
      label_jointime.text = period;
    });
  }

  #showState(): void {
    const { btn_join, group_joinTime, btn_Overreward, btn_ready } = this.parts.main.parts;
    // The three states exclude each other, so at most one of the stacked buttons is visible. With
    // no state known, all of them are hidden.
    const state = openState()?.state;
    btn_join.visible = state === openStates.open;
    group_joinTime.visible = state === openStates.open;
    btn_Overreward.visible = state === openStates.ended;
    btn_ready.visible = state === openStates.preparing;
  }

  #tick(): void {
    const { state, startTime = 0 } = openState() ?? {};
    if (state !== openStates.open) return;
    // Both ends count: landing is still allowed in the very second of closing.
    this.#canLand = this.#opensAt <= now() && now() <= this.#closesAt;
    this.parts.main.parts.group_joinTime.parts.label_joinPaseTime.text = stringFormat(texts.STR40, [splitTimeString(startTime - now())]);
    this.#task.tick(now());
  }

  #land(): void {
    // The isle opens only in the answer to the request, so its view does not appear before the
    // server has let the player in. #canLand is as of the last tick.
    if (this.#canLand) this.ask('enterDomainActivity', {}, () => open('LyBrumeIsleLand'));
    else showMsgTip(texts.STR41);
  }
}
