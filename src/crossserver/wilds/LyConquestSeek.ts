/*
 * Runs the screen where players wait for the battle, with one main button that enrols or enters
 * depending on the phase. `onViewCreate` wires the parts once; from then on `redraw` derives the
 * times and the button's page from `wilds()` and `phaseNow()`, and `#tick` renews the countdown. A
 * change of phase, a renewed update and a return to the front each check whether the event has
 * closed, and then offer the way out.
 */
import { showMsgBox, showMsgTip } from '../../foundation/flow';
import { stringFormat, TimeToStr } from '../../foundation/helpers';
import { fetch } from '../../foundation/request';
import { isOnTop, open } from '../../foundation/views';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { ConquestState } from '../../vocabulary/enums';
import { PointRedType } from '../../vocabulary/PointRedType';
import type ui from './LyConquestSeek.ui';
import { battleTime, isRunning, phaseLine, phaseNow, texts, wilds } from './wilds';

const countdowns = { [ConquestState.READY]: texts.STR3, [ConquestState.LOCK]: texts.STR4, [ConquestState.BATTLE]: texts.STR5 };

/** Where players gather before and after the battle in the eight wilds. */
export class LyConquestSeek extends ViewLayer<typeof ui> {
  static isConquestOpen(): boolean {
    return isRunning();
  }

  onViewCreate(): void {
    const { btn_close, btn_detail, btn_lastwiner, btn_reward, btn_rank, btn_task, btn_headRank, btn_enter, group_chat } = this.parts;
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => {
      const { name, desc } = LocaleData.getConquestRoot();
      open('LyGuideDetail', { title: name, detail: desc });
    });
    // A missing top player and one with server 0 are treated alike: there is no winner to show
    // yet.
    btn_lastwiner.onClick(() => (wilds()?.lastTopPlayer?.serverId ? open('LyConquestSeekWiner') : showMsgTip(texts.STR7)));
    // The rewards open only after the info has arrived. The screen may have been closed by then,
    // and nothing must open in its place.
    btn_reward.onClick(() => fetch('getConquestInfo', {}, () => !this.isDisposed && open('LyConquestSeekRankReward')));
    btn_rank.onClick(() => open('LyConquestSeekRank'));
    btn_task.onClick(() => open('LyConquestSeekTask'));
    btn_headRank.onClick(() => open('LyConquestSeekHeadRank'));
    btn_enter.onClick(() => this.#enter());
    leadToChat(group_chat, { activityId: null });
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_lastwiner, PointRedType.LyConquestSeekWiner);
    dots.registerPoint(btn_reward, PointRedType.LyConquestSeekReward);
    dots.registerPoint(btn_task, PointRedType.LyConquestSeekTask);
    this.registerRequest(() => {
      this.redraw();
      this.#leaveWhenOver();
    }, 'onConquestPhaseChange');
    this.setInterval(() => this.#tick(), 1000);
    this.redraw();
  }

  override onViewUpdate(news?: { readonly isRenewed?: boolean; readonly isChatRoomMsg?: boolean }): void {
    showNewestLine(this.parts.group_chat);
    this.redraw();
    // News of a chat line comes through here too. Only a renewal checks for the end, so that
    // chatting doesn't raise the box again and again.
    if (news?.isRenewed) this.#leaveWhenOver();
  }
  override onViewShowFront(): void {
    this.#leaveWhenOver();
  }

  override redraw(): void {
    const { activityInfo, myInfo } = wilds() ?? {};
    const { btn_enter, label_time, label_battle, group_cd } = this.parts;
    label_time.text = stringFormat(texts.STR1, [TimeToStr(activityInfo?.startTime ?? 0, '/'), TimeToStr(activityInfo?.endTime ?? 0, '/')]);
    label_battle.text = battleTime(texts.STR2);
    const phase = phaseNow();
    const isBefore = phase === ConquestState.READY || phase === ConquestState.LOCK;
    // The names must match the pages of `c1` in the layout. Any phase but READY, LOCK and BATTLE,
    // even an undefined one, counts as 'over'.
    const page = isBefore ? (myInfo?.isEnroll ? 'enrolled' : 'enrol') : phase === ConquestState.BATTLE ? 'enter' : 'over';
    group_cd.visible = page !== 'over';
    btn_enter.parts.c1.selectedPage = page;
    // In READY the button works until the player has enrolled, and in LOCK not at all. It stays
    // enabled on 'over', so that a click during OVER can be answered with STR6.
    btn_enter.enabled = !isBefore || (phase === ConquestState.READY && !myInfo?.isEnroll);
    // Renews the countdown at once, or it would show the old phase until the next second.
    this.#tick();
  }

  #tick(): void {
    this.parts.label_cd.text = phaseLine(countdowns);
  }

  #enter(): void {
    const phase = phaseNow();
    if (phase === ConquestState.READY) this.ask('conquestEnroll', {}, () => this.redraw());
    else if (phase === ConquestState.BATTLE) this.#join();
    else if (phase === ConquestState.OVER) showMsgTip(texts.STR6);
  }

  /** Nobody has told him since the lists were closed for which clan he fights, and so who his friends are. */
  #join(): void {
    // Nobody waits for this reply: the request to enter follows at once, and its answer alone
    // opens the battlefield.
    fetch('getConquestInfo', {});
    this.ask('conquestEnterScene', {}, () => open('LyConquestSeekMain'));
  }

  /** Whoever stays after the end is told that there is nothing more to wait for. */
  #leaveWhenOver(): void {
    // Without data nobody is sent away. If another screen covers this one, the box is put off
    // until `onViewShowFront` asks again.
    if (wilds()?.activityInfo.phase !== ConquestState.CLOSE || !isOnTop('LyConquestSeek')) return;
    showMsgBox({ style: LyMsgBox.STYLE_ONE, contentText: texts.STR8, okText: texts.STR9, callOk: () => this.close() });
  }
}
