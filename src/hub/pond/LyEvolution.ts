/*
 * Draws the pond's level with its odds now and after the next upgrade, and lets the player pay for
 * an upgrade, shorten it or call on the clan. Everything starts from the live base record: redraw
 * lets loadData derive the next level and both odds, then updateUI fills the parts from them, so
 * the order matters. An evolveFinishTime of 0 means that no upgrade runs, and nearly every choice
 * here hangs on that. Successful requests end in a redraw, while a tick each second moves only the
 * countdown. The speed-up panel belongs to this screen, which creates and disposes of it.
 */
import type { EvolutionEvolution } from '#generated/tables';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { getItemIconUrl, setNeedItemGroup, setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColor, getQualityColor } from '../../shared/ui/colours';
import { gradeName, lookOf } from '../../shared/ui/equipment';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEvolution.ui';
import { getProbability, nextLevel, type Odds, oddsOf, ownedSpeedUps, secondsPerItem, speedUpItem, upgradeLeft } from './pond';
import { SpeedUp } from './SpeedUp';

type Cells = PartsOf<typeof ui>;
type Chance = GComponent<Cells['list_show']['cell']['parts']>;
type Drop = GComponent<Cells['list_reward']['cell']['parts']>;

const texts = StrVal.LYEVOLUTION;
const white = 0xffffff;
const ink = 0x16191a;
const jade = 0x30a12d;

/**
 * Called anew at each use and not kept, so that what is drawn after a request comes from the
 * current record.
 */
const base = () => GameServerData.getInstance().getPlayerFullInfo().base;

/** The fish pond. Its level says what can be caught; an upgrade costs money, and then time. */
export class LyEvolution extends ViewLayer<typeof ui> {
  /**
   * Gives no target while an upgrade runs, as none can be begun then.
   */
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.EVOLUTION]: { find: ({ btn_up }) => (base().evolveFinishTime === 0 ? btn_up : undefined) },
  };

  /**
   * Needs no running upgrade, a level still to reach and the full price; exactly the price is
   * enough.
   */
  static cnaUpLevel(): boolean {
    const { evolutionLevel, evolveFinishTime, money } = base();
    const next = nextLevel(evolutionLevel);
    return evolveFinishTime === 0 && next !== undefined && money >= Number(next.money);
  }
  /**
   * True only when the items owned cover all the time that is left. With 2.4 items' worth
   * remaining, 2 are too few and 3 are enough.
   */
  static canAddSpeed(): boolean {
    return base().evolveFinishTime !== 0 && ownedSpeedUps() >= upgradeLeft().items;
  }

  /**
   * Undefined at the highest level; the price, the duration and the next odds all have to allow
   * for that.
   */
  #next: EvolutionEvolution | undefined;
  #odds: Odds = oddsOf(undefined);
  #nextOdds: Odds = oddsOf(undefined);
  /** The pond's level when the player last heard of it. */
  #lastLevel = 0;
  /**
   * Set only while the panel is open.
   */
  #speedUp: SpeedUp | undefined;

  onViewCreate(): void {
    const { btn_backMask, btn_close, btn_up, btn_addSpeed, btn_xiezu, list_show, list_reward } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    btn_backMask.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    btn_up.onClick(() => this.#upgrade());
    btn_addSpeed.onClick(() => this.#trySpeedUp());
    btn_xiezu.onClick(() => this.#askClan());
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_up, PointRedType.LyEvolutionLevelUp);
    dots.registerPoint(btn_addSpeed, PointRedType.LyEvolutionSpeed);
    // Rice may have come, or time gone by, since the upgrade began.
    dots.updatePointChild(PointRedType.LyEvolutionSpeed);
    // Both renderers have to be in place before the redraw below, which sets numItems and so has
    // the rows drawn.
    list_show.itemRenderer = (index, cell) => this.initShow(index, cell);
    list_reward.itemRenderer = (index, cell) => this.initUnLockItem(index, cell);
    this.redraw();
    this.#lastLevel = base().evolutionLevel;
    this.registerRequest(() => this.redraw(), 'onEvolveTimeChange');
    this.#tick();
    this.setInterval(() => this.#tick(), 1000);
  }

  override onViewUpdate(news?: { readonly up?: boolean }): void {
    this.redraw();
    if (news?.up) showMsgTip(stringFormat(texts.STR20, [base().evolutionLevel]));
  }
  override onViewShowFront(): void {
    this.redraw();
  }
  /**
   * The hub writes the pond's level on its own button, so it is told to draw the player again.
   */
  override onViewDestroy(): void {
    update('LyMainPage', { updatePlayerShow: true });
  }

  override redraw(): void {
    this.loadData();
    this.updateUI();
  }

  loadData(): void {
    const { evolutionLevel } = base();
    this.#next = nextLevel(evolutionLevel);
    this.#odds = oddsOf(LocaleData.getEvolutionByLevel(evolutionLevel));
    this.#nextOdds = oddsOf(this.#next);
  }

  /**
   * Of group_speed, group_up and label_top exactly one is visible: the first while an upgrade
   * runs, the second when one can follow, the last at the highest level.
   */
  updateUI(): void {
    const { evolutionLevel, evolveFinishTime } = base();
    const isUpgrading = evolveFinishTime !== 0;
    const { label_des1, label_des2, img_becomes, list_show, list_reward, img_no, img_ing, group_speed, group_up, label_top } = this.parts;
    label_des1.text = stringFormat(texts.STR3, [evolutionLevel]);
    label_des2.text = stringFormat(texts.STR4, [evolutionLevel + 1]);
    for (const part of [img_becomes, label_des2]) part.visible = this.#next !== undefined;
    list_show.numItems = this.#odds.qualities.length;
    list_reward.numItems = LocaleData.getEvolutionsDrop().length;
    img_no.visible = !isUpgrading && this.#next !== undefined;
    img_ing.visible = isUpgrading;
    group_speed.visible = isUpgrading;
    group_up.visible = !isUpgrading && this.#next !== undefined;
    label_top.visible = !isUpgrading && this.#next === undefined;
    // An upgrade can end while the panel is open, and there is then nothing left to shorten.
    if (!isUpgrading) this.#closeSpeedUp();
    this.#showTime(isUpgrading);
    this.#showCosts();
    this.#showClan();
  }

  /**
   * Shows the time left of a running upgrade, or else how long the next would take. The table
   * counts in minutes and the label in seconds: 90 becomes 5400. With no upgrade running and no
   * next level, both labels are hidden.
   */
  #showTime(isUpgrading: boolean): void {
    const { label_timeDes, label_time } = this.parts;
    const minutes = Number(this.#next?.time ?? 0);
    label_timeDes.text = isUpgrading ? texts.STR2 : texts.STR1;
    label_timeDes.color = isUpgrading ? white : ink;
    label_time.text = parseTimeToString(isUpgrading ? upgradeLeft().seconds : 60 * minutes);
    label_time.color = isUpgrading ? white : jade;
    for (const label of [label_timeDes, label_time]) label.visible = isUpgrading || this.#next !== undefined;
  }

  #showCosts(): void {
    const { group_need1, group_need2 } = this.parts;
    setNeedItemGroup(group_need1, getItemIconUrl(bonusType.money), base().money, this.#next?.money ?? 0);
    // Only whole items can be spent, so 2.4 is shown as 3; a remainder below zero is shown as 0.
    setNeedItemGroup(group_need2, getItemIconUrl(speedUpItem()), ownedSpeedUps(), Math.max(0, Math.ceil(upgradeLeft().items)));
  }

  /** The clan helps once with each level. */
  #showClan(): void {
    const { btn_xiezu, label_xiezu } = this.parts;
    const { clanInfo, myselfInfo } = GameServerData.getInstance().getPlayerFullInfo().clan;
    // Help counts as asked for while the noted level lies above the pond's. A noted 6 blocks the
    // button's look at level 5 and no longer at 6, so each new level frees it by itself. Without a
    // clan it is never grayed.
    const isAsked = clanInfo !== undefined && (myselfInfo?.evolveHelpLevel ?? 0) > base().evolutionLevel;
    btn_xiezu.grayed = isAsked;
    label_xiezu.grayed = isAsked;
    label_xiezu.text = isAsked ? texts.STR14 : texts.STR13;
  }

  /** How likely each quality is now, and how likely it will be. */
  initShow(index: number, { parts: { label_name, label_now, label_next, loader_now, loader_next } }: Chance): void {
    const quality = this.#odds.qualities[index] ?? '';
    loader_now.url = loader_next.url = `ui://CCommon/frame_gailvdi${lookOf(quality)}`;
    label_name.text = gradeName(quality);
    label_now.text = getProbability(this.#odds, quality);
    for (const label of [label_name, label_now]) label.strokeColor = getQualityColor(lookOf(quality));
    // Looked up by quality and not by row, since the rows follow the present odds. Empty at the
    // highest level.
    label_next.text = this.#next ? getProbability(this.#nextOdds, quality) : '';
  }

  /** What comes up beside the catch, from which level on. */
  initUnLockItem(index: number, cell: Drop): void {
    const { id, level } = LocaleData.getEvolutionsDrop()[index] ?? {};
    // Without an id or a level the cell is left as it was.
    if (!id || !level) return;
    setUIGroupItem(LocaleData.isItem(id) ? itemOf(id) : getBonuseItem(id, undefined, undefined, ''), cell);
    const { label_name } = cell.parts;
    // The level itself counts: what is listed for 5 is open at 5.
    const isOpen = base().evolutionLevel >= Number(level);
    label_name.text = isOpen ? texts.STR7 : stringFormat(texts.STR8, [level]);
    label_name.color = getEnoughColor(isOpen);
    label_name.stroke = 0;
  }

  #tick(): void {
    // With no upgrade running the label shows the length of the next one, which the countdown must
    // not overwrite.
    if (base().evolveFinishTime === 0) return;
    const { seconds } = upgradeLeft();
    this.parts.label_time.text = parseTimeToString(seconds);
    this.#speedUp?.showTime();
    // The panel goes with the last second, before items are spent on an upgrade that is all but
    // done.
    if (seconds <= 1) this.#closeSpeedUp();
  }

  /**
   * The price is checked before the server is asked, so a player short of money is shown where to
   * get some.
   */
  #upgrade(): void {
    if (this.#next && base().money >= Number(this.#next.money)) this.ask('evolve', {}, () => this.redraw());
    else this.#offer(getBonuseItem(bonusType.money, undefined, undefined, 1));
  }

  /** Says where something comes from. */
  #offer(bonuseItem: BonuseItem): void {
    open('LyGuideGetItem', { bonuseItem, buyCall: () => this.redraw() });
  }

  #trySpeedUp(): void {
    // The server's word that it is done is on its way.
    if (upgradeLeft().items <= 0) return;
    // With items in hand the panel lets the player choose how many. With none, a single one is
    // still requested, and only when that fails is the source of the item offered.
    if (ownedSpeedUps() > 0) {
      this.#speedUp = new SpeedUp(this.getUiPanel(), {
        sure: count => this.#spend(count),
        close: () => {
          this.redraw();
          this.#closeSpeedUp();
        },
      });
    } else
      this.ask(
        'speedUpEvolve',
        { count: 1 },
        () => this.redraw(),
        () => this.#offer(itemOf(speedUpItem(), 1)),
      );
  }

  /**
   * May be called with no panel open. Clearing the field keeps the tick from calling showTime on a
   * disposed panel.
   */
  #closeSpeedUp(): void {
    this.#speedUp?.dispose();
    this.#speedUp = undefined;
  }

  /** Where it ended the upgrade, the new level says so itself. */
  #spend(count: number): void {
    this.ask('speedUpEvolve', { count }, () => {
      this.redraw();
      this.#closeSpeedUp();
      const { evolutionLevel } = base();
      // An unchanged level means the upgrade goes on, so the message names the time gained: at 300
      // seconds an item, 3 items give 900.
      if (evolutionLevel === this.#lastLevel) showMsgTip(stringFormat(texts.STR12, [parseTimeToString(count * secondsPerItem())]));
      this.#lastLevel = evolutionLevel;
    });
  }

  /**
   * Three cases: a member asks the clan, a player without one is led to joining, and where clans
   * are still locked a notice is shown instead.
   */
  #askClan(): void {
    if (GameServerData.getInstance().getPlayerFullInfo().clan.clanInfo) this.ask('clanEvolveSpeedUpReq', {}, () => this.redraw());
    else if (GameServerData.getInstance().isActivationSys(SYSYTEM_ID.clan)) open('LyClanJoin');
    else onShowActivationTisp(SYSYTEM_ID.clan);
  }
}

/**
 * Stands below the class and can be used there because only methods call it, after the module has
 * loaded; a static initialiser could not.
 */
const itemOf = (id: string, count: number | '' = ''): BonuseItem => getBonuseItem(bonusType.item, undefined, id, count);
