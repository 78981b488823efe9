/*
 * Runs the window in which the player either stays for a reward at once or moves on to another
 * zone. Opening reads the isle's state into `#isle` and `#zone`, and texts, figures, buttons and
 * rewards follow from these two. Both choices ask `zoneEventDone`, leaving with `toNext: 1`;
 * staying shows the reward and closes, while leaving first moves the marker across the map. The
 * reply to leaving is kept in `#done`, and destroying the view hands it to `LyBrumeIsleLand`.
 * Opened with `back`, it plays the way from zone 3 to zone 2 at once and closes.
 */
import type { ActivityDomainMonster, Reply } from '#generated/messages';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItemsByBonusesId, showItemReward } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { encounters } from './Encounter';
import { isleNow, leadOn, settings, texts, valueItem } from './isle';
import type ui from './LyBrumeIsleChoose.ui';

/** Where the marker stands on the map, by zone. */
const places = [
  { x: 191, y: 1075 },
  { x: 468, y: 465 },
  { x: 381, y: 109 },
] as const;
/**
 * Zones count from 1, so this one is `places[2]`. It has its own texts, figures and pair of
 * buttons.
 */
const core = 3;

const rounded = (factor: number): string => factor.toFixed(1);
const change = (before: unknown, after: unknown, arrow = '->'): string => `${before}${arrow}[color=#6FAA8C]${after}[/color]`;
/**
 * The upper bound matches the 200 places that `#showFigures` asks for. A rank of 0 stands for no
 * place in that range and gives the fixed text.
 */
const rankText = (rank: number): string => (rank >= 1 && rank <= 200 ? `${rank}` : StrVal.LYCHALLENGE_DUEL.STR9);

/** What staying brings at once. */
const rewardOf = (zone: number): BonuseItem[] => {
  // Amounts are strings in the table, hence the comparison with '0'; an amount of zero adds no
  // item. A zone without a row gives an empty list.
  const row = LocaleData.getBrumeIsleZone(zone);
  if (!row) return [];
  const { refusalPRankNum, refusalGRankNum, refusalBonuses } = row;
  return [
    ...(refusalPRankNum === '0' ? [] : [valueItem(bonusType.brumeIsleScore, refusalPRankNum)]),
    ...(refusalGRankNum === '0' ? [] : [valueItem(bonusType.brumeIsleClanScore, refusalGRankNum)]),
    ...getBonuseItemsByBonusesId(refusalBonuses),
  ];
};

/** The choice at the camp: stay for a reward, or go where more can be won. Its map also shows the way back of who was beaten. */
export class LyBrumeIsleChoose extends ViewLayer<typeof ui> {
  /**
   * Read once on opening, so it still tells where the player was before the choice. `#goOn` calls
   * `isleNow()` again to learn the new zone.
   */
  #isle: ActivityDomainMonster | undefined;
  #zone = 1;
  /** What the way to another zone has brought. */
  #done: Reply<'zoneEventDone'> | undefined;

  onViewCreate({ back }: { readonly back?: boolean } = {}): void {
    const { main, main_map } = this.parts;
    const { label_power, label_saveTime, list_item } = main.parts;
    this.#isle = isleNow();
    this.#zone = this.#isle?.zoneLevel ?? 1;
    bringUp(this, main);
    leadOn(this, main.parts);
    main_map.parts.group_mapTx.parts.loader_icon.url = `ui://CCommon/${LocaleData.getCharShowResInfoSelf().icon}`;
    this.#describe();
    const rewards = rewardOf(this.#zone);
    // The renderer is set before the count, so that it is in place when the list fills its cells.
    list_item.itemRenderer = (index, { parts }) => setUIGroupItem(rewards[index], parts.group_item);
    setFguiGlistDelayNumItems(list_item, rewards.length);
    this.#showFigures();
    label_saveTime.visible = this.#zone === core;
    label_power.text = stringFormat(texts.STR52, [`${this.#isle?.energy ?? 0}/${settings().energyMax}`]);
    // The interval first fires after a full second; the direct call after it fills the label until
    // then.
    this.setInterval(() => this.#tick(), 1000);
    this.#tick();
    this.#connect(rewards);
    this.ask('enterDomainActivity', {});
    if (back) this.#move(core, 2, 1, () => this.close());
  }
  /** Who has left the camp has chosen: only the answer was lost. */
  override onViewReconnect(): boolean {
    // With no isle or an empty event list the type is undefined, which counts as having left the
    // camp too.
    if (isleNow()?.eventList?.[0]?.type !== encounters.camp) this.close();
    return true;
  }
  /** The isle hears of the way also when this is closed before the marker has arrived. */
  override onViewDestroy(): void {
    // Only leaving sets `#done`. After staying, or closing without a choice, the isle gets just
    // the refresh below.
    if (this.#done) update('LyBrumeIsleLand', { zoneEventDoneArgs: this.#done });
    update('LyBrumeIsleLand', { isUpdate: true });
  }

  #describe(): void {
    const { label_name1, label_desc1, label_name2, label_desc2, label_likaiDec2 } = this.parts.main.parts;
    const isCore = this.#zone === core;
    label_name1.text = isCore ? texts.STR8 : texts.STR7;
    label_desc1.text = isCore ? texts.STR10 : texts.STR9;
    label_name2.text = isCore ? texts.STR13 : texts.STR12;
    label_desc2.text = isCore ? texts.STR15 : texts.STR14;
    label_likaiDec2.text = isCore ? stringFormat(texts.STR17, [rounded(this.#factor)]) : texts.STR16;
  }

  #connect(rewards: readonly BonuseItem[]): void {
    const { btn_shengxing, btn_shenru, btn_zhenfeng, btn_likai } = this.parts.main.parts;
    const isCore = this.#zone === core;
    // Each choice has two buttons in the same spot, one for the core and one for the other zones.
    // Both get the same handler, and only the fitting one is visible. The reward shown after
    // staying is the list built on opening, not something read from the reply.
    for (const [button, isShown] of [
      [btn_shengxing, !isCore],
      [btn_shenru, isCore],
    ] as const) {
      button.visible = isShown;
      button.onClick(() =>
        this.ask('zoneEventDone', {}, () => {
          showItemReward({ bonuseItems: rewards });
          this.close();
        }),
      );
    }
    for (const [button, isShown] of [
      [btn_zhenfeng, !isCore],
      [btn_likai, isCore],
    ] as const) {
      button.visible = isShown;
      button.onClick(() => this.ask('zoneEventDone', { toNext: 1 }, done => this.#goOn(done)));
    }
  }

  /** By how much the score of the core counts when one leaves now. */
  get #factor(): number {
    // Each tenth step adds one markup, and the one added to the count makes it fall due at 9, 19
    // and so on. With 19 explored and a markup of 0.1 this gives 1 + 2 * 0.1 = 1.2; with 8
    // explored it stays 1.
    const explored = this.#isle?.tempZoneInfo?.searchCnt ?? 0;
    return 1 + Math.floor((explored + 1) / 10) * Number(settings().integralMarkup);
  }

  #showFigures(): void {
    const { group_zone3, label_rank, label_score, label_lsScore, label_lkbeil, label_playerScore } = this.parts.main.parts;
    const { rankOf = 0, pRankNum = 0, tempZoneInfo } = this.#isle ?? {};
    group_zone3.visible = this.#zone === core;
    // Outside the core only the present rank and score are shown, and the ranking is not asked
    // for.
    if (this.#zone !== core) {
      label_rank.text = `${rankOf}`;
      label_score.text = `${pRankNum}`;
      return;
    }
    const held = tempZoneInfo?.pRandNum ?? 0;
    const more = Number(LocaleData.getBrumeIsleZone(core)?.refusalPRankNum ?? 0);
    label_lsScore.text = change(nToFStr(held), nToFStr(held + more));
    label_lkbeil.text = change(rounded(this.#factor), rounded(this.#factor + 0.1), ' -> ');
    label_playerScore.text = change(nToFStr(pRankNum), nToFStr(pRankNum + held));
    // The forecast arrives later than the other figures, and uses the same sum that the score
    // label has just shown.
    this.ask('getDomainPRank', { from: 1, to: 200 }, reply => this.#forecast(reply, pRankNum + held));
  }

  /** The place that the score would reach. */
  #forecast({ rankOf, ranks }: Reply<'getDomainPRank'>, score: number): void {
    // Takes the first entry whose score is not above the given one, so it relies on the entries
    // coming with the highest score first. With 9000, 5000 and 3000 in the list, a score of 4460
    // gets the third one's rank. An empty list gives rank 1, and no match gives 0, which
    // `rankText` turns into its fixed text.
    const next = ranks.length ? (ranks.find(entry => (entry.score ?? 0) <= score)?.rankOf ?? 0) : 1;
    this.parts.main.parts.label_scoreRank.text = change(rankText(rankOf), rankText(next), ' -> ');
  }

  #tick(): void {
    // A missing or zero time means there is nothing to count down to, so a fixed text takes the
    // place of the difference. The clock is the server's, not the device's.
    const safeTime = this.#isle?.safeTime ?? 0;
    const left = safeTime ? splitTimeString(safeTime - GameServerData.getInstance().getServerTime()) : texts.STR49;
    this.parts.main.parts.label_saveTime.text = stringFormat(texts.STR44, [left]);
  }

  #goOn(done: Reply<'zoneEventDone'>): void {
    // Kept before the marker starts, so that `onViewDestroy` can pass it on even if the view goes
    // in the middle of the move.
    this.#done = done;
    this.#move(this.#zone, isleNow()?.zoneLevel ?? this.#zone, 0.5, () => this.close());
  }

  #move(from: number, to: number, seconds: number, done: () => void): void {
    const { main, main_map } = this.parts;
    const { group_mapTx, t0 } = main_map.parts;
    // Zones are shifted by one to index `places`: from 3 to 2 runs from (381, 109) to (468, 465).
    // A zone outside the table falls back to the first place instead of failing.
    const [start = places[0], end = places[0]] = [places[from - 1], places[to - 1]];
    main.visible = false;
    main_map.visible = true;
    group_mapTx.setPosition(start.x, start.y);
    // `done` runs only after the marker has arrived and `t0` has played to its end. The callers
    // close the view there, so closing earlier would cut the animation short.
    this.viewTween(group_mapTx)
      .to(seconds, { x: end.x, y: end.y })
      .call(() => t0.play(done))
      .start();
  }
}
