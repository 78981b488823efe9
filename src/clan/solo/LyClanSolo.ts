/*
 * Draws the main view of the clan contest and switches it between sign-up, fight and results by
 * the state in the shared contest record. The view keeps no copy of that record: redraw and its
 * helpers read contest() and myself() afresh each time. Redraw decides first which group is
 * visible, then fills that group and starts its countdown. The battle button asks for an opponent,
 * plays the meeting of both sides and then opens LyClanSoloMain, while a change of stamina
 * refreshes just the stamina line.
 */
import { stringFormat } from '../../foundation/helpers';
import { serverName } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { GameServer } from '../../shared/GameServer';
import { owned } from '../../shared/ui/bag';
import { setPaleColor } from '../../shared/ui/colours';
import { playOnce } from '../../shared/ui/effects';
import { showOwnFigure } from '../../shared/ui/figures';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { fullStamina } from '../../tables/clanSolo';
import { PointRedType } from '../../vocabulary/PointRedType';
import { flagUrl, ownClan } from '../clans';
import type ui from './LyClanSolo.ui';
import { Results } from './Results';
import { contest, countDown, myself, placeText, soloState, texts, timeLine } from './solo';

const colours = { meets: 0x34c830, lacks: 0xf83838 } as const;

/** Where its buttons lead. */
const doors = [
  ['btn_rank', 'LyClanSoloRank'],
  ['btn_award', 'LyClanSoloAward'],
  ['btn_shop', 'LyClanSoloShop'],
  ['btn_task', 'LyClanSoloTask'],
  ['btn_gift', 'LyClanSoloGift'],
  ['btn_log', 'LyClanSoloLog'],
  ['btn_fund', 'LyClanSoloPassport'],
] as const;

/** The contest of the clans, from the sign-up to the greeting of who has won it. */
export class LyClanSolo extends ViewLayer<typeof ui> {
  /**
   * Holds what countDown gave back for the state timer, so that the next redraw can stop it; 0
   * until the first one starts.
   */
  #countdown = 0;
  /**
   * Kept apart from the state timer, because a change of stamina restarts this one without a full
   * redraw.
   */
  #recovery = 0;

  /** A run can begin. */
  static isViewRedPoint(): boolean {
    // Missing player data counts as no stamina and a missing record as no fight, so both give
    // false. Items that can stand in for stamina are not looked at here.
    return contest()?.clanSoloInfo.state === soloState.fight && (myself()?.physical ?? 0) > 0;
  }

  onViewCreate(): void {
    const { btn_close, btn_shop, btn_task, btn_gift, btn_fund, label_more } = this.parts;
    btn_close.onClick(() => this.close());
    for (const [button, view] of doors) this.parts[button].onClick(() => open(view));
    label_more.onClick(() => open('LyClanSoloTisp', { type: 2 }));
    const red = PointRedData.getInstance();
    red.registerPoint(btn_shop, PointRedType.LyClanSoloShop);
    red.registerPoint(btn_gift, PointRedType.LyClanSoloGift);
    red.registerPoint(btn_fund, PointRedType.LyClanSoloPassport);
    red.registerPoint(btn_task, PointRedType.LyClanSoloTask);
    // Who takes part in any other state arrives a moment later, with the whole record.
    this.registerRequest(({ state }) => (state === soloState.results ? this.close() : this.redraw()), 'onClanSoloStateChange');
    this.registerRequest(() => this.#showStamina(), 'onClanSoloPhysicalChange');
    this.redraw();
  }

  override onViewReconnect(): boolean {
    this.ask('clanSoloGetInfo', {}, () => this.redraw());
    return true;
  }

  override redraw(): void {
    const record = contest();
    if (!record) return;
    const { state, nextStateTime, servers } = record.clanSoloInfo;
    const { hasJoin } = record.clanSoloMyselfInfo;
    const { group_state2, group_state4, group_noJoin, group_state5, img_duel, btn_task, btn_award, btn_log } = this.parts;
    const isFight = state === soloState.fight;
    // Not having joined matters once the fight has begun: such a player still sees the task and
    // award buttons during sign-up and lock, and loses them in fight and results.
    const isOut = !hasJoin && (isFight || state === soloState.results);
    this.parts.label_clanName.text = this.#clanLine(state);
    // Takes two servers at most and drops names that come back empty. Each name left is followed
    // by a space, so A and B give "A B ", and an empty list gives an empty string.
    this.parts.label_servers.text = stringFormat(texts.STR29, [
      servers
        .slice(0, 2)
        .map(id => serverName(id))
        .filter(Boolean)
        .map(name => `${name} `)
        .join(''),
    ]);
    this.parts.label_nextStateTime.text = timeLine();
    group_state2.visible = state === soloState.signUp || state === soloState.locked;
    group_state4.visible = isFight && hasJoin;
    group_noJoin.visible = isFight && !hasJoin;
    group_state5.visible = state === soloState.results;
    img_duel.visible = !group_state5.visible;
    btn_task.visible = btn_award.visible = !isOut;
    btn_log.visible = group_state4.visible;
    // Stops the old timer before a group can start a new one: tellTime overwrites the field, and a
    // timer still running would go on with nothing left to stop it by. In a fight the player has
    // not joined, no new one starts.
    this.clearInterval(this.#countdown);
    const tellTime = (show: (left: string) => void) => {
      this.#countdown = countDown(this, nextStateTime, show);
    };
    if (group_state2.visible) this.#showWaiting(state, tellTime);
    if (group_state4.visible) this.#showFight(tellTime);
    if (group_state5.visible) {
      const { label_openTime } = group_state5.parts.btn_like.parts;
      tellTime(left => {
        label_openTime.text = left;
      });
      new Results(this, group_state5).show();
    }
  }

  #clanLine(state: number): string {
    // The contest record comes before the player's own clan. An empty name in the record does not
    // fall through to the own clan, since ?? passes over just null and undefined; it ends in the
    // texts for no clan.
    const name = contest()?.myselfClanInfo?.name ?? ownClan().clanInfo?.name;
    if (name) return stringFormat(texts.STR97, [name]);
    return state === soloState.signUp ? texts.STR98 : texts.STR105;
  }

  /** Up to the first fight. */
  #showWaiting(state: number, tellTime: (show: (left: string) => void) => void): void {
    const { label_str26, label_nextStateTime2, label_str27, label_str28, label_str92, label_join } = this.parts.group_state2.parts;
    const { clanInfo } = ownClan();
    const isSignUp = state === soloState.signUp;
    const hasNoClan = isSignUp && !clanInfo?.name;
    tellTime(left => {
      label_nextStateTime2.text = left;
    });
    label_str26.text = isSignUp ? texts.STR26 : texts.STR106;
    label_str28.text = isSignUp ? texts.STR90 : texts.STR91;
    label_str92.visible = label_join.visible = hasNoClan;
    label_join.setClick(() => {
      this.close();
      open('LyClanJoin');
    });
    label_str27.visible = !hasNoClan;
    const { numberLimit } = LocaleData.getClanSoloRoot();
    // During sign-up the clan's size is held against the table's limit: a limit of 2 with 2
    // members is enough, and a missing clan counts as 0. Once locked, a size other than 0 in the
    // contest record is enough.
    const isFit = isSignUp ? Number(numberLimit) <= (clanInfo?.number ?? 0) : Boolean(contest()?.myselfClanInfo?.number);
    if (isSignUp) label_str27.text = stringFormat(texts.STR27, [numberLimit, isFit ? texts.STR88 : texts.STR89]);
    else label_str27.text = isFit ? texts.STR107 : texts.STR108;
    setPaleColor(label_str27, isFit ? colours.meets : colours.lacks);
  }

  #showFight(tellTime: (show: (left: string) => void) => void): void {
    const { parts } = this.parts.group_state4;
    const own = myself();
    const clan = contest()?.myselfClanInfo;
    parts.label_myScore.text = own?.score ?? 0;
    parts.label_myRank.text = placeText(own?.rankOf);
    parts.label_clanScore.text = clan?.score ?? 0;
    parts.label_clanRank.text = placeText(clan?.rankOf);
    // A redraw in a joined fight takes down the meeting overlay, even one still playing.
    this.parts.group_battleLoad.visible = false;
    const { btn_battle } = parts;
    tellTime(left => {
      btn_battle.parts.label_openTime.text = stringFormat(texts.STR109, [left]);
    });
    this.#showDeed();
    // isFighting is looked up at the press, not at drawing, so a match found since then leads back
    // to the running fight.
    btn_battle.setClick(() => (myself()?.isFighting ? open('LyClanSoloMain') : this.#match()));
    this.#showStamina();
  }

  #showDeed(): void {
    this.parts.group_state4.parts.btn_battle.icon = `ui://LyClanSolo/${myself()?.isFighting ? 'word_back' : 'word_match'}`;
  }

  #match(): void {
    // The icon and the stamina are refreshed right after the meeting has been started, while
    // LyClanSoloMain waits for the callback handed to playOnce.
    this.ask('clanSoloFightMatch', {}, () => {
      this.#showMeeting(() => {
        this.parts.group_battleLoad.visible = false;
        open('LyClanSoloMain');
      });
      this.#showDeed();
      this.#showStamina();
    });
  }

  /** Both sides come before each other. */
  #showMeeting(done: () => void): void {
    const { group_battleLoad } = this.parts;
    const { parts } = group_battleLoad;
    const opponent = contest()?.opponentClanInfo;
    const { name, phase, title } = GameServerData.getInstance().getPlayerFullInfo().base;
    group_battleLoad.visible = true;
    parts.img_clanFlag.url = flagUrl(opponent?.flag ?? 0);
    parts.label_clanName.text = opponent?.name ?? '';
    parts.label_clanServer.text = serverName(opponent?.serverId);
    parts.label_playerName.text = name;
    parts.label_playerServer.text = GameServer.getLoginParams()?.serverItem.name ?? '';
    setTitleIconByTitleId(parts.loader_playerPhase, phase, title);
    showOwnFigure(parts);
    playOnce(parts.loader_3d_effect, 'jm_bangpai_duijie', 'jm_bangpai_duijie', done);
  }

  /** A point of stamina for each run; without one it takes a dagger flag. */
  #showStamina(): void {
    // The stamina event can arrive in any state, while these parts belong to a joined fight.
    // Redraw must therefore set the group's visibility before this method runs.
    if (!this.parts.group_state4.visible) return;
    const { group_prop, label_str33, img_propIcon, label_propNum, label_propTime } = this.parts.group_state4.parts.btn_battle.parts;
    const { physical = 0, nextPhysicalRecoverTime = 0 } = myself() ?? {};
    label_str33.visible = physical > 0;
    img_propIcon.visible = !physical;
    // With 3 points left this reads 3 over fullStamina; with 0 it gives what is owned of the item
    // in physicalItemId, beside the icon that the line above has just shown.
    label_propNum.text = physical ? `${physical}/${fullStamina}` : owned(LocaleData.getClanSoloRoot().physicalItemId);
    label_propTime.visible = physical < fullStamina;
    // What is left of the line stays in the middle.
    group_prop.x = group_prop.restX + (label_propTime.visible ? 0 : label_propTime.width / 2);
    // Cleared before the early return, so that full stamina leaves no recovery timer running.
    this.clearInterval(this.#recovery);
    if (!label_propTime.visible) return;
    this.#recovery = countDown(this, nextPhysicalRecoverTime, left => {
      label_propTime.text = stringFormat(texts.STR95, [left]);
    });
  }
}
