/*
 * Keeps the texts and buttons around the battlefield in step with the state that `wilds()`
 * returns. The constructor hides both lines of news, wires the buttons and draws everything once.
 * Afterwards the clock renews itself by the interval, and a claim renews the basket; otherwise the
 * public methods wait until the owner calls them. News goes through `#tell`, where a later text
 * replaces the earlier one on the same line.
 */
import { parseTimeToString, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { leadToChat } from '../../shared/ui/chat';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type { Pushed } from '../../state/model/group';
import { showBonusesResult } from '../../state/rewards';
import { nameOf, now, quality } from './battle';
import type ui from './LyConquestSeekMain.ui';
import { texts, timeLeft, wilds } from './wilds';

/** From so many rewards on the basket looks fuller. */
const baskets = [
  [20, 'frame_beilou3'],
  [10, 'frame_beilou2'],
  [0, 'frame_beilou'],
] as const;

/**
 * Undefined, 0 and negative ranks all read as STR26.
 */
const placeText = (rank: number | undefined): string => (rank && rank > 0 ? String(rank) : texts.STR26);

/** How the battle goes: places and counts, the time that is left, the news, and the basket. */
export class BattlePanel {
  readonly #view: ViewLayer<typeof ui>;

  constructor(view: ViewLayer<typeof ui>) {
    this.#view = view;
    const { parts } = view;
    parts.group_notice.visible = false;
    parts.group_log.visible = false;
    parts.btn_map.onClick(() => open('LyConquestSeekMap'));
    parts.group_unclaimedReward.onClick(() => this.#claim());
    leadToChat(parts.group_chat, { activityId: null });
    this.showStanding();
    this.showBasket();
    // Must come after both lines are hidden above, since it may show the log line again at once.
    this.showBoss();
    this.#tick();
    view.setInterval(() => this.#tick(), 1000);
  }

  showStanding(): void {
    const { label_selfRank, label_totalKill, label_streakKill, label_clanRank, label_clanScore } = this.#view.parts;
    const { myInfo, myClanInfo } = wilds() ?? {};
    label_selfRank.text = placeText(myInfo?.playerKillRankOf);
    label_totalKill.text = String(myInfo?.totalKill ?? 0);
    label_streakKill.text = String(myInfo?.streakKill ?? 0);
    // Without a clan entry the rank kept with the player is used. A clan rank of 0 isn't missing
    // to `??`, so it stays and reads as STR26.
    label_clanRank.text = placeText(myClanInfo?.rankOf ?? myInfo?.clanScoreRankOf);
    label_clanScore.text = String(myClanInfo?.score ?? 0);
  }

  showBasket(): void {
    const { label_unclaimedReward, group_unclaimedReward } = this.#view.parts;
    const count = wilds()?.unclaimedReward?.length ?? 0;
    label_unclaimedReward.text = String(count);
    // The thresholds run downwards and the first one reached counts: 12 rewards miss 20 but reach
    // 10, which gives `frame_beilou2`. The 0 at the end takes whatever is left, so a row is found
    // for an empty basket too.
    group_unclaimedReward.icon = `ui://LyConquestSeek/${baskets.find(([least]) => count >= least)?.[1]}`;
  }

  /** Somebody has made himself a name. */
  tellDefeat({ attacker, streakKill, totalKill }: Pushed<'onConquestKillChange'>): void {
    const name = nameOf(attacker);
    const total = LocaleData.getConquestCumulativeNoticeByNum(totalKill);
    const streak = LocaleData.getConquestContinuityNoticeByNum(streakKill);
    // A notice for the total goes before one for the streak, and only one is told. If neither
    // number has a notice, `news` is undefined and the line stays as it was.
    const news = total ? stringFormat(total.text1, [name, totalKill]) : streak && stringFormat(streak.text2, [name, streakKill]);
    if (news) this.#tell('notice', stringFormat(texts.STR30, [news]));
  }

  tellBossDefeat({ attacker, monsterId, score }: Pushed<'onConquestBossDefeated'>): void {
    this.#view.parts.btn_goBoss.visible = false;
    const monster = LocaleData.getConquestMonsterById(monsterId)?.name;
    this.#tell('log', stringFormat(texts.STR31, [nameOf(attacker), monster, score]));
  }

  /** Where the boss is, or when it comes. */
  showBoss(): void {
    const { btn_goBoss } = this.#view.parts;
    // Hidden before the early returns, so that no button from an earlier boss stays when there is
    // none or it has yet to come.
    btn_goBoss.visible = false;
    const kindOf = (id: number) => LocaleData.getConquestMonsterById(id);
    // Searches from the end: of several bosses in the scene the last one counts.
    const boss = wilds()?.scene?.monsters?.findLast(({ id }) => kindOf(id)?.quality === quality.boss);
    const kind = boss && kindOf(boss.id);
    if (!boss || !kind) return;
    // The wait is worked out at this call, so the text is only as fresh as the latest call.
    const wait = boss.showTime - now();
    if (wait > 0) {
      this.#tell('log', stringFormat(texts.STR32, [kind.name, parseTimeToString(wait), kind.integral]));
      return;
    }
    this.#tell('log', stringFormat(texts.STR33, [kind.name, kind.integral]));
    btn_goBoss.visible = true;
    btn_goBoss.setClick(() => open('LyConquestSeekMap', { x: boss.x, y: boss.y }));
  }

  /** A line shows as soon as there is something to read. */
  #tell(line: 'notice' | 'log', words: string): void {
    const { parts } = this.#view;
    parts.img_news.visible = true;
    parts[`group_${line}`].visible = true;
    parts[`label_${line}`].text = words;
  }

  #tick(): void {
    const { label_str29, label_endTime } = this.#view.parts.group_miniMap.parts;
    const left = timeLeft();
    label_str29.text = left === 0 ? '' : texts.STR27;
    label_endTime.text = left === 0 ? '' : splitTimeString(left);
  }

  #claim(): void {
    if (!wilds()?.unclaimedReward?.length) return;
    this.#view.ask('conquestClaimFightReward', {}, ({ bonusesResult }) => {
      // Counts from `wilds()` and not from the reply, so the state has to be up to date by now.
      this.showBasket();
      showBonusesResult(bonusesResult);
    });
  }
}
