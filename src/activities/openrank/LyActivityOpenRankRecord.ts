/*
 * Draws a cell for each ranked day, asks the server who won the days that have begun, and counts
 * down to those ahead. `redraw` notes the current day and sets the number of rows, which has
 * `#show` fill them; the answers come later and finish each cell on their own. A timer rewrites
 * only the line of time every second and falls back to `redraw` once the day has turned. Choosing
 * a day that has begun passes it to `LyActivityOpenRank` and closes this view.
 */
import type { PlayerCard } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import { statics, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServer } from '../../shared/GameServer';
import { getRankColor } from '../../shared/ui/colours';
import { showSpine } from '../../shared/ui/effects';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { rankedDays } from '../../tables/openRank';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { festiveTaskState } from '../../vocabulary/constants/tasks';
import { StrVal } from '../../vocabulary/StrVal';
import { matterOf, picture, today } from './days';
import type ui from './LyActivityOpenRankRecord.ui';

/**
 * Taken from the layout, so a part renamed there fails to compile here.
 */
type Day = GComponent<PartsOf<typeof ui>['list_item']['cell']['parts']>;

const texts = StrVal.ACTIVITY_OPENRANK;

/** The six days: which is over, which is on, and who has won. */
export class LyActivityOpenRankRecord extends ViewLayer<typeof ui> {
  /** What the rows were drawn for. */
  #today = 0;

  onViewCreate(): void {
    const { btn_back, btn_close, list_item, loader_effect, loader_effect3 } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    showSpine(loader_effect, 'ui_qingdian_denglong');
    showSpine(loader_effect3, 'ui_qingdian_niao');
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    // Rows count from 0 and days from 1. The renderer has to be in place before `redraw` sets the
    // number of rows.
    list_item.itemRenderer = (index, cell) => this.#show(cell, index + 1);
    // At midnight the day's prize can be claimed.
    this.watchActivity(ACTIVITY_ID.OPEN_RANK, () => this.redraw());
    // Only the times change each second; a full redraw would ask for every winner again.
    this.setInterval(() => this.#showTimes(), 1000);
    this.redraw();
  }

  override redraw(): void {
    // Must come before `#showTimes`, which calls `redraw` whenever this differs from the current
    // day: set later, the two would call each other without end.
    this.#today = today();
    this.parts.list_item.numItems = rankedDays;
    this.#showTimes();
  }

  #showTimes(): void {
    if (this.#today !== today()) {
      this.redraw();
      return;
    }
    // The server counts in seconds and the midnights are in milliseconds; `until` divides back to
    // seconds.
    const now = GameServerData.getInstance().getServerTime() * 1000;
    for (const [index, { parts }] of this.parts.list_item.rows.entries()) {
      // On day 3, day 5 is 2 ahead and passes 1 to `getNextDateTime`: the next midnight opens day
      // 4, the one after it day 5.
      const ahead = index + 1 - today();
      const until = (midnight: number) => splitTimeString((midnight - now) / 1000, true);
      if (ahead < 0) parts.label_desc.text = texts.STR4;
      else if (ahead === 0) parts.label_desc.text = stringFormat(texts.STR5, [until(getNextDateTime(now))]);
      else parts.label_desc.text = stringFormat(texts.STR6, [until(getNextDateTime(now, ahead - 1))]);
    }
  }

  #show(cell: Day, day: number): void {
    const { loader_bg, loader_title, group_head, label_name, img_xuwei, img_lock } = cell.parts;
    const { part } = matterOf(day);
    const isOpen = day <= today();
    loader_bg.url = picture(`frame_ranklist_${part}`);
    loader_title.url = picture(`word_${part}-2`);
    const state = statics('LyActivityOpenRank')?.isCanTakeDayBonuse(day);
    // Set before the early return, so days still ahead have their mark cleared as well.
    PointRedData.getInstance().updateManualPoint(cell, state === festiveTaskState.claimable);
    // Hidden until the answer comes, or a redrawn cell would show its former winner meanwhile.
    group_head.visible = label_name.visible = false;
    img_xuwei.visible = img_lock.visible = !isOpen;
    if (!isOpen) return;
    cell.setClick(() => {
      update('LyActivityOpenRank', { day });
      this.close();
    });
    const showWinner = (winner: PlayerCard | undefined) => {
      // The answer may arrive after the view was closed and its cells disposed.
      if (cell.isDisposed) return;
      img_xuwei.visible = !winner;
      group_head.visible = label_name.visible = winner !== undefined;
      if (!winner) return;
      showHead(group_head.parts.group_icon, winner);
      group_head.parts.btn_frame.setClick(() => onShowPlayerInfo(winner.guid ?? ''));
      label_name.text = winner.name ?? '';
      label_name.color = getRankColor(1);
    };
    // Only the first of the first page is wanted. A failed request ends like a day without a
    // winner.
    GameServer.getInstance().send(
      'viewOpenRanks',
      { page: 1, day },
      ({ data }) => showWinner(data.find(({ rank }) => rank === 1)),
      () => showWinner(undefined),
    );
  }
}
