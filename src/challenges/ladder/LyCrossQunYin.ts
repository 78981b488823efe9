/*
 * Drives the ladder screen, where the player fights those above and sweeps whoever is right below.
 * Lists of opponents come in through onViewUpdate, a refresh or a climb, and all end in #take,
 * which sorts them, redraws and scrolls to the player. redraw does nothing until there is such a
 * list, then renews reward, tokens, refreshes and places from the model and the rules. The
 * player's own place is read from the model first and from the last answer otherwise, and the
 * fights offered on each place are worked out from it.
 */
import type { ActivityQunYin, LadderEntry } from '#generated/messages';
import { behindClouds } from '../../foundation/clouds';
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { nToFStr, splitTimeString, stringFormat } from '../../foundation/helpers';
import { close, open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { crossClouds } from '../../shared/ui/effects';
import { showRider } from '../../shared/ui/figures';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { givesWay, isInReach, podium } from '../../tables/ladder';
import { bonusType } from '../../vocabulary/constants/items';
import { ACTIVITY_ID, GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import { climb, sweep } from './fights';
import type ui from './LyCrossQunYin.ui';
import type { place } from './LyCrossQunYin.ui';
import { cardOf, homeOf, nextReward, ownLadder, rule, texts, token, tokensLeft } from './ladder';

/**
 * The podium slots and the rows of the list both go through #showPlace under this type, so a part
 * used there must exist in both templates.
 */
type Place = GComponent<PartsOf<typeof place>>;

const isOwn = ({ id }: LadderEntry): boolean => id === GameServerData.getInstance().getPlayerFullInfo().base.guid;

/** Below everybody. */
const unplaced = 99_999;
/** From one place to the next. */
const stepHeight = 310;

/**
 * No record and rank 0 both become 99999, so comparisons with smaller-is-better ranks need no
 * special case; a bare 0 would count as ahead of everybody.
 */
const placeOf = (own: ActivityQunYin | undefined): number => (own && own.rank > 0 ? own.rank : unplaced);

/**
 * Either field may be missing: a list replaces the one shown, while a record alone just leads to a
 * redraw.
 */
interface News {
  readonly opps?: readonly LadderEntry[];
  readonly activityState?: ActivityQunYin;
}

/** The way up the mountain: who stands above, who right below, and the best three before their hall. */
export class LyCrossQunYin extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = { [GUIDE_TYPE.QUNYIN]: { find: () => undefined } };

  /** A first arrival waits for its reward, or no more tokens come back. */
  static isViewRedPoint(): boolean {
    const own = ownLadder();
    const next = own && nextReward(own.taid);
    // Without a reward still to come there is no dot, whatever the tokens say.
    if (!next || !GameServerData.getInstance().isActivationSys(SYSYTEM_ID.qunyin)) return false;
    // Smaller is higher: a reward for rank 500 lights the dot at place 500 or 480, but not at 501.
    return placeOf(own) <= Number(next.rank) || tokensLeft() >= rule('chaTokenMax');
  }

  /** In the order of their places; nothing before the first answer. */
  #entries: readonly LadderEntry[] | undefined;
  /** What the last answer said of the player. */
  #told: ActivityQunYin | undefined;
  /**
   * Id of the running token clock, kept so that #showTokens can stop it before starting another.
   */
  #countdown = 0;

  onViewCreate(): void {
    const { btn_close, group_qunyin, loader3d_join } = this.parts;
    // The content stays hidden and the way out untouchable until crossClouds calls back, which
    // releases both together.
    group_qunyin.visible = false;
    btn_close.touchable = false;
    btn_close.onClick(() => this.close());
    crossClouds(loader3d_join, () => {
      group_qunyin.visible = btn_close.touchable = true;
    });
    this.#wireButtons();
    // If the player was passed, the shown list no longer fits and a new one is asked for;
    // otherwise a redraw from the model is enough.
    this.watchActivity(ACTIVITY_ID.QUNYIN, () => behindClouds(this, () => (this.#isPassed() ? this.#load() : this.redraw())));
    this.registerRequest(() => this.redraw(), 'qunyinChaBuyCountChanged');
    this.#load();
  }

  /** `opps` says who stands where: that is asked for here, and whenever the game is entered. */
  override onViewUpdate({ opps, activityState }: News = {}): void {
    // The record is stored before the list is taken, because #take redraws at once and works out
    // the player's place from it.
    if (activityState) this.#told = activityState;
    if (opps) this.#take(opps);
    else this.redraw();
  }

  /** The player's own record, also while the model has none. */
  get #own(): ActivityQunYin | undefined {
    return ownLadder() ?? this.#told;
  }

  #load(): void {
    this.ask('queryChallengeList', {});
  }

  /** Somebody has taken the player's place while he looked. */
  #isPassed(): boolean {
    const own = this.#entries?.find(isOwn);
    // Compares the place on the shown list with the record. Shown at 120 and now recorded at 135,
    // the player was passed; recorded at 110 he has climbed, and the answer is no. Without a list,
    // or when he isn't on it, it is no as well.
    return own !== undefined && own.rank < placeOf(this.#own);
  }

  #take(opps: readonly LadderEntry[]): void {
    // The order matters beyond the looks: #placeBelow takes the entry after the player's own as
    // the one below him.
    this.#entries = opps.toSorted((one, other) => one.rank - other.rank);
    // Redrawing comes first, since the scrolling below depends on the number of rows and on the
    // height that #showPlaces sets.
    this.redraw();
    const { scroll, parts } = this.parts.group_qunyin.parts.group_charts;
    // The next opponents stand right above oneself, and oneself at the foot. Right below the best three, these are they.
    if (parts.list_rank.numItems > 2) scroll.toEnd();
    else scroll.to(0, 0);
  }

  #wireButtons(): void {
    const { parts } = this.parts.group_qunyin;
    const { name: title = '', desc: detail = '' } = LocaleData.getActivityXml(ACTIVITY_ID.QUNYIN) ?? {};
    parts.btn_plaint.onClick(() => open('LyGuideDetail', { title, detail }));
    parts.btn_refresh.onClick(() => this.#refresh());
    parts.btn_shop.onClick(() => open('LyCrossQunYinShop'));
    parts.btn_rank.onClick(() =>
      this.ask('viewRankInfo', { page: 1 }, ({ result }) => open('LyCrossQunYinRank', { rank: this.#own?.rank ?? 0, ranks: result })),
    );
    parts.btn_award.onClick(() => open('LyCrossQunYinAward'));
    parts.btn_log.onClick(() => this.ask('queryChallengeLog', { page: 1 }, reply => open('LyCrossQunYinLog', reply)));
    parts.btn_box.onClick(() => open('LyCrossQunYinAchievement'));
    parts.group_rank.onClick(() => this.#claim());
    parts.btn_qunyinBuy.onClick(() => this.#buyTokens());
  }

  override redraw(): void {
    // Activity news or a change of purchases may call this before the first list has come.
    if (!this.#entries) return;
    this.#showReward();
    this.#showTokens();
    this.#showRefreshes();
    this.#showPlaces(this.#entries);
  }

  // ---- first arrivals

  #showReward(): void {
    const { label_rank1, label_rank2, ani } = this.parts.group_qunyin.parts.group_rank.parts;
    const next = nextReward(this.#own?.taid);
    const place = placeOf(this.#own);
    label_rank1.visible = label_rank2.visible = next !== undefined;
    label_rank1.text = stringFormat(texts.STR3, [next?.rank ?? '']);
    label_rank2.text = place === unplaced ? texts.STR34 : stringFormat(texts.STR4, [place]);
    // The chest swings only while the reward can be taken. A swing already running is left alone,
    // or each redraw would start it over.
    if (!next || place > Number(next.rank)) ani.stop(true);
    else if (!ani.playing) ani.play(undefined, { times: -1 });
  }

  #claim(): void {
    const next = nextReward(this.#own?.taid);
    // As long as the rank isn't reached, a tap opens the list of achievements and no request is
    // sent.
    if (!next || placeOf(this.#own) > Number(next.rank)) {
      open('LyCrossQunYinAchievement');
      return;
    }
    this.ask('takeQunYinAchievement', { id: Number(next.rank) }, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      this.redraw();
    });
  }

  // ---- tokens

  #showTokens(): void {
    const { label_coin, label_time } = this.parts.group_qunyin.parts;
    const most = rule('chaTokenMax');
    // The rule is in minutes and the server's clock in seconds: 10 minutes become 600.
    const period = 60 * rule('chaRecoverMin');
    const model = GameServerData.getInstance();
    label_coin.text = `${tokensLeft()}/${most}`;
    // Stopped before anything else, so that repeated redraws don't pile up clocks and a full purse
    // leaves none running.
    this.clearInterval(this.#countdown);
    if (tokensLeft() >= most) {
      label_time.text = texts.STR33;
      return;
    }
    const now = model.getServerTime();
    const due = (model.getPlayerFullInfo().chaRecoverTime ?? 0) + period;
    // Counts to the end of the present period, or through a whole new one if that has passed. With
    // a period of 600 and a last recovery at 1000, the target is 1600 when it is 1300, and 2300
    // when it is 1700.
    const next = due > now ? due : now + period;
    const tick = (): void => {
      // At zero #showTokens starts over: it reads the tokens again, and either says they are full
      // or sets the next target.
      const left = next - model.getServerTime();
      if (left > 0) label_time.text = stringFormat(StrVal.LYCOMPANION.STR7, [splitTimeString(left)]);
      else this.#showTokens();
    };
    // The id is stored before the first tick, as a tick may call #showTokens, which needs it to
    // stop this clock. The tick by hand fills the label without a second's wait.
    this.#countdown = this.setInterval(tick, 1000);
    tick();
  }

  #buyTokens(): void {
    const { id, data = 0 } = token() ?? {};
    // A missing count means nothing bought yet. With a limit of 5 and 2 bought, the shop window
    // allows 3 at most.
    const left = rule('chaBuyMax') - (GameServerData.getInstance().getPlayerFullInfo().chaBuyCount ?? 0);
    if (left <= 0) {
      showMsgTip(texts.STR31);
      return;
    }
    const shopBuy = {
      costBonuseItem: getBonuseItem(bonusType.stone, undefined, undefined, 1),
      bonuseItem: getBonuseItem(bonusType.item, undefined, id, 1),
      set_need: data,
    };
    // Handed to the shop window, which gives back the chosen count. The window closes from within
    // the answer, not at the click.
    const doneCall = (count: number) =>
      this.ask('qunyin_buy', { count }, ({ itemInserts }) => {
        close('LyActivityShopBuy');
        showBonusesResult({ inserts: itemInserts });
        this.redraw();
      });
    open('LyActivityShopBuy', { shopBuy, maxCount: left, doneCall });
  }

  // ---- other opponents

  #refreshesLeft(): number {
    return rule('refreshCount') - GameServerData.getInstance().getPlayerFullInfo().base.qunyinRefreshCount;
  }

  #showRefreshes(): void {
    const { label_gold, label_refreshNum } = this.parts.group_qunyin.parts;
    const { stone } = GameServerData.getInstance().getPlayerFullInfo().base;
    label_gold.text = stringFormat(texts.STR2, [stone, rule('refreshStone')]);
    label_refreshNum.text = stringFormat(texts.STR1, [this.#refreshesLeft(), rule('refreshCount')]);
  }

  #refresh(): void {
    // The new opponents come with this answer, so they go straight to #take without another #load.
    if (this.#refreshesLeft() > 0) this.ask('refreshQunYinList', {}, ({ opps }) => this.#take(opps));
    else showMsgTip(texts.STR38);
  }

  // ---- who stands where

  #showPlaces(entries: readonly LadderEntry[]): void {
    const { group_rank1, group_rank2, group_rank3, list_rank } = this.parts.group_qunyin.parts.group_charts.parts;
    for (const [index, slot] of [group_rank1, group_rank2, group_rank3].entries()) {
      // Found by rank and not by position, because the list may lack one of the best three; that
      // slot is then hidden and the others keep their places.
      const entry = entries.find(({ rank }) => rank === index + 1);
      slot.visible = entry !== undefined;
      if (entry) this.#showPlace(slot, entry);
    }
    const others = entries.filter(({ rank }) => rank > podium);
    list_rank.itemRenderer = (index, row) => {
      const entry = others[index];
      if (!entry) return;
      // Even rows stand on the left, odd ones on the right. The stones follow the same turn: row 1
      // shows img_left, row 2 img_right, and row 0 none.
      row.parts.side.selectedIndex = index % 2;
      row.parts.img_right.visible = index > 0 && index % 2 === 0;
      row.parts.img_left.visible = index % 2 === 1;
      this.#showPlace(row, entry);
    };
    // The rows have to exist before they can be placed below, so the count is set first. The
    // height is set by hand to hold them all: 5 rows take 1550, and row 3 goes to x 450, y 930.
    list_rank.numItems = others.length;
    list_rank.height = others.length * stepHeight;
    // They stand left and right of the stairs.
    for (const [index, row] of list_rank.rows.entries()) row.setPosition(index % 2 ? 450 : 100, index * stepHeight);
  }

  #showPlace({ parts }: Place, entry: LadderEntry): void {
    const card = cardOf(entry);
    showRider(parts.group_spine_ram, card);
    parts.label_combatPower.text = nToFStr(entry.power);
    setTitleIconByTitleId(parts.loader_stage, card.phase, card.title);
    parts.label_name.text = card.name ?? '';
    parts.label_server.text = homeOf(entry);
    parts.group_player.visible = isOwn(entry);
    parts.label_rank.text = entry.rank > podium ? `${entry.rank}` : '';
    // The best three get a picture of their own and no number, so place 2 asks for frame_rank2.
    // All others share one picture, whose name contains the blank, with their number written on
    // it.
    parts.loader_rank.url = `ui://CCommon/frame_rank${entry.rank > podium ? ' odinary' : entry.rank}`;
    // An entry that is no player gets undefined for its click, so no player info is asked for it.
    parts.btn_playerInfo.setClick(entry.isPlayer ? () => onShowPlayerInfo(entry.id) : undefined);
    this.#offerFight(parts, entry);
  }

  #offerFight({ btn_battle, group_speed, btn_speedBattle, btn_speedNumBattle }: Place['parts'], entry: LadderEntry): void {
    const own = placeOf(this.#own);
    const isOpen = isInReach(own, entry.rank);
    const failed = (errorcode: number | string) => {
      // Somebody else has come to that place, or to one's own.
      if (errorcode === PErrCode.qunyin_refresh_opp_first) this.#load();
      else this.redraw();
    };
    // The rank alone doesn't rule out oneself: when the list is older than the record, the own
    // entry may still stand at 120 while the record says 135.
    btn_battle.visible = isOpen && entry.rank < own && !isOwn(entry);
    btn_battle.title = givesWay(entry, this.#own?.highRank ?? 0) ? texts.STR29 : texts.STR15;
    btn_battle.setClick(() => climb(this, entry, this.#own, opps => behindClouds(this, () => this.#take(opps)), failed));
    group_speed.visible = isOpen && entry.rank === this.#placeBelow();
    btn_speedBattle.setClick(() => sweep(this, entry, undefined, () => this.redraw(), failed));
    // Title and click use the same number, read at this drawing; the redraw after a sweep renews
    // both.
    const count = tokensLeft();
    btn_speedNumBattle.title = stringFormat(texts.STR14, [count]);
    btn_speedNumBattle.setClick(() => sweep(this, entry, count, () => this.redraw(), failed));
  }

  /** Who follows oneself; 0 when nobody is shown there. */
  #placeBelow(): number {
    // Without the player on the list, or with nobody after him, the result is 0. Places begin at
    // 1, so no entry matches and no sweep is offered.
    const own = this.#entries?.findIndex(isOwn) ?? -1;
    return own < 0 ? 0 : (this.#entries?.[own + 1]?.rank ?? 0);
  }
}
