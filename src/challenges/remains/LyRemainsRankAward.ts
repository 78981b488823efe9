/*
 * Pages through the milestones of the whole server and claims the prize of the one shown. `#page`
 * is the only state kept here: opening, turning and claiming all end in `redraw`, which reads
 * milestones, log and claims afresh. One list of due stages steers the claim button as well as the
 * dots on both arrows.
 */
import type { PlayerCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showChart } from '../../shared/ui/board';
import { setUIGroupItem } from '../../shared/ui/cells';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showBonusesResult } from '../../state/rewards';
import type ui from './LyRemainsRankAward.ui';
import { dueStages, explorer, lastPage, milestones, openingPage, ownRemains, stageText, texts, towerLog } from './remains';

/** How far the whole server has come: a milestone on each page, and who was there. */
export class LyRemainsRankAward extends ViewLayer<typeof ui> {
  /** From 1 on. */
  #page = 1;

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { btn_left, btn_right, btn_get } = group_main.parts;
    bringUp(this, group_main);
    btn_left.onClick(() => this.#turn(-1));
    btn_right.onClick(() => this.#turn(1));
    btn_get.onClick(() => this.#claim());
    // Must come before the first `redraw`, which draws whatever `#page` says. With the first two
    // milestones reached and only the first claimed, it opens on page 2.
    this.#page = openingPage(milestones(), towerLog(), ownRemains().serverAwardLog);
    this.redraw();
  }

  /**
   * The range is not checked here; `redraw` keeps it by disabling the arrows at page 1 and at
   * `lastPage`.
   */
  #turn(step: number): void {
    this.#page += step;
    this.redraw();
  }

  override redraw(): void {
    const { parts } = this.parts.group_main;
    // Pages count from 1, rows from 0.
    const milestone = milestones()[this.#page - 1];
    if (!milestone) return;
    const { towerId, people, bonusesId } = milestone;
    const stage = Number(towerId);
    const log = towerLog();
    const { serverAwardLog } = ownRemains();
    // A stage that is not in the log yet counts as nobody there, and the bar stands at 0.
    const players = log.find(({ sId }) => sId === stage)?.playerList ?? [];

    setUIGroupItem(getBonuseItemsByBonusesId(bonusesId)[0], parts.group_award);
    parts.label_stage.text = stageText(stage);
    const { chapter_id, stage_id } = LocaleData.getTowerByCurTier(stage) ?? {};
    parts.label_taskDesc.text = stringFormat(texts.STR13, [people, chapter_id, stage_id]);
    parts.bar_task.max = Number(people);
    parts.bar_task.value = players.length;

    const due = dueStages(milestones(), log, serverAwardLog);
    parts.btn_get.title = serverAwardLog.includes(stage) ? texts.STR11 : texts.STR10;
    parts.btn_get.enabled = due.includes(stage);
    parts.btn_left.enabled = this.#page > 1;
    // The log's length sets this limit: ten milestones and three entries in the log let the player
    // turn as far as page 7.
    parts.btn_right.enabled = this.#page < lastPage(milestones(), log);
    const dots = PointRedData.getInstance();
    dots.updateManualPoint(parts.btn_get, due.includes(stage));
    // An arrow gets a dot when something due lies on its side. On the page of stage 30, a due
    // stage 10 marks the left one. This compares stage numbers, so it needs milestones that ascend
    // by `towerId`.
    dots.updateManualPoint(
      parts.btn_left,
      due.some(other => other < stage),
    );
    dots.updateManualPoint(
      parts.btn_right,
      due.some(other => other > stage),
    );
    const powerOf = ({ combatPower = '0' }: PlayerCard) => nToFStr(combatPower);
    // The order within the log decides the rank: the first player gets 1.
    showChart(
      parts,
      players.map((player, place) => ({ ...explorer(player), rankOf: place + 1 })),
      { champion: player => stringFormat(texts.STR14, [powerOf(player)]), other: powerOf },
    );
  }

  #claim(): void {
    const towerId = Number(milestones()[this.#page - 1]?.towerId);
    this.ask('remainsServerAward', { towerId }, ({ bonuseResults }) => {
      // Drawn again because the button's title and all three dots depend on `serverAwardLog`.
      this.redraw();
      showBonusesResult(bonuseResults);
    });
  }
}
