/*
 * Lists the marked monsters of the clan, lets the player help against the living ones and collect
 * the reward for his own fallen one. The server's answers pass through #list(), which replaces
 * #marks and starts the rows anew; the renderer then draws each row and notes its entry in #shown.
 * A timer goes through #shown every second to move the countdowns, so that map must match what the
 * rows really show.
 */
import type { MarkMonsterHelp, Reply } from '#generated/messages';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open, statics } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { listItems } from '../../shared/ui/cells';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { PointRedType } from '../../vocabulary/PointRedType';
import { explain, isleNow, itemsOf, monsterOf, settings, showFigure, texts, zoneName } from './isle';
import type ui from './LyBrumeIsleLog.ui';

/**
 * Type of a list row taken from the layout itself, so that a change of the row there is checked
 * here.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_all']['cell']['parts']>;

/**
 * Compares the marking player with the own guid; the entry's sorting, badge and claim depend on
 * it.
 */
const isOwn = ({ markMonsterItem }: MarkMonsterHelp): boolean =>
  markMonsterItem.playerId === GameServerData.getInstance().getPlayerFullInfo().base.guid;
/** The reward of a fallen monster waits for who has marked it. */
const isListed = (entry: MarkMonsterHelp): boolean => entry.markMonsterItem.monsterCURHP > 0 || isOwn(entry);

/** Monsters that members of the clan have marked: whoever has time helps. */
export class LyBrumeIsleLog extends ViewLayer<typeof ui> {
  #marks: readonly MarkMonsterHelp[] = [];
  /** Which mark a row shows now; rows are used again. */
  readonly #shown = new Map<Row, MarkMonsterHelp>();

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_point, list_all, group_null } = main.parts;
    bringUp(this, main);
    btn_point.onClick(explain);
    group_null.visible = false;
    list_all.virtual = true;
    // The list asks by index and may do so when #marks has become shorter, hence the check for a
    // missing entry.
    list_all.itemRenderer = (index, row) => {
      const entry = this.#marks[index];
      if (entry) this.#showRow(row, entry);
    };
    // Shows the helps left from the known state before the list has arrived.
    this.#countHelp();
    this.setInterval(() => {
      for (const [row, entry] of this.#shown) this.#countDown(row, entry);
    }, 1000);
    // The first loading and the one after a reconnect are the same request.
    this.onViewReconnect();
  }
  override onViewReconnect(): boolean {
    this.ask('getClanMarkMonsterList', {}, ({ markMonsterHelp }) => {
      const listed = markMonsterHelp.filter(isListed);
      // Own marks come first; within both groups the order of the server is kept.
      this.#list([...listed.filter(isOwn), ...listed.filter(entry => !isOwn(entry))]);
    });
    return true;
  }

  #countHelp(): void {
    // Helps left are the configured number less those used: 10 and 3 give 7. Without an isle, none
    // count as used.
    const left = Number(settings().assistanceFrequency) - (isleNow()?.helpBattleCnt ?? 0);
    this.parts.main.parts.label_xzNumber.text = stringFormat(texts.STR27, [left]);
  }

  #list(marks: readonly MarkMonsterHelp[]): void {
    const { group_null, list_all } = this.parts.main.parts;
    this.#marks = marks;
    // Forgets the old pairs before the rows are drawn again; otherwise the timer would go on
    // writing times of entries that are no longer listed.
    this.#shown.clear();
    group_null.visible = marks.length === 0;
    setFguiGlistDelayNumItems(list_all, marks.length);
    fitSheet(list_all);
    this.#countHelp();
  }

  #showRow(row: Row, entry: MarkMonsterHelp): void {
    const { parts } = row;
    const { monsterConfigID, monsterCURHP, monsterMAXHP, name } = entry.markMonsterItem;
    const { row: monster, proto, model } = monsterOf(monsterConfigID);
    const isDead = monsterCURHP <= 0;
    // Overwrites the entry this row showed before, which keeps a reused row from counting down for
    // two monsters.
    this.#shown.set(row, entry);
    parts.img_me.visible = isOwn(entry);
    parts.group_attack.visible = !isDead;
    parts.group_get.visible = isDead;
    parts.label_zone.text = zoneName(monster?.group ?? '');
    parts.label_name.text = name;
    parts.label_monstername.text = proto?.monster_name ?? '';
    parts.bar_hp.max = monsterMAXHP;
    parts.bar_hp.value = monsterCURHP;
    showFigure(parts.loader3d_monster, model);
    const rewards = getBonuseItemsByBonusesId(monster?.bonuses ?? '');
    listItems(parts.list_item, rewards);
    const { btn_attack, btn_get } = parts;
    // Rows are used again, so every drawing has to bind the button to its present entry.
    btn_attack.setClick(() => this.#help(entry));
    btn_get.setClick(() => this.#claim());
    // The red point needs both a fallen monster and a running activity.
    PointRedData.getInstance().updateManualPoint(btn_get, isDead && (statics('LyBrumeIsle')?.isActOpen() ?? false));
    this.#countDown(row, entry);
  }

  #countDown({ parts: { group_time } }: Row, { time, markMonsterItem }: MarkMonsterHelp): void {
    // The deadline is the entry's time plus intervalTime in hours: with 2 hours and a mark 1800
    // seconds old, 5400 seconds are left. A time of 0, a dead monster or a passed deadline hides
    // the group.
    const left = time + 3600 * Number(settings().intervalTime) - GameServerData.getInstance().getServerTime();
    group_time.visible = time > 0 && markMonsterItem.monsterCURHP > 0 && left > 0;
    group_time.parts.label_time.text = splitTimeString(left);
  }

  #help({ markMonsterItem: { playerId, monsterConfigID } }: MarkMonsterHelp): void {
    this.ask('domainHelpBatle', { id: playerId }, reply => {
      const helped = reply.markMonsterHelp;
      // Puts the returned entry in the place of the old one without a new request. If the blow was
      // deadly and the mark belongs to someone else, isListed drops it at once.
      this.#list(this.#marks.map(entry => (entry.markMonsterItem.playerId === playerId ? helped : entry)).filter(isListed));
      this.#showResult(reply, monsterOf(monsterConfigID).model.name);
    });
  }

  #showResult({ battleResult, attackDamageCount, pRankNum, gRankNum }: Reply<'domainHelpBatle'>, name: string): void {
    const desc1 = stringFormat(battleResult.isWin ? texts.STR2 : texts.STR3, [name, nToFStr(attackDamageCount)]);
    // Only the two score amounts are turned into reward items here.
    const bonunItems = itemsOf({ pRankNum, gRankNum });
    open('LyBattleResult', { battleResult, bonuseString: '', typeInfo: { type: BATTLE_TYPE.BRUMELISLE_ATTACK, desc1, bonunItems } });
  }

  #claim(): void {
    this.ask('getMarkMonsterDieBonuses', {}, reply => {
      // The claim names no entry, so all own marks leave the list once it succeeds.
      this.#list(this.#marks.filter(entry => !isOwn(entry)));
      PointRedData.getInstance().updatePointChild(PointRedType.LyBrumeIsMarkGet);
      showItemReward({ bonuseItems: itemsOf(reply) });
    });
  }
}
