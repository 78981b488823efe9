/*
 * Drives the main view of the siege: it turns the siege record and the current phase into visible
 * groups, buttons and countdowns, and opens the other siege views. onViewCreate binds the clicks,
 * starts a tick each second and calls redraw, which hands the phase on to the helpers for buttons,
 * time, sign-up and results. Later redraws come through onViewUpdate when the record is renewed.
 * Phase, city and record are read anew on each redraw and tick; the view itself remembers only the
 * clan, to notice a change when it returns to the front.
 */
import type { BonusesResult, PlayerInformation } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { splitTimeString, stringFormat, TimeToStr } from '../../foundation/helpers';
import { fetch } from '../../foundation/request';
import { open } from '../../foundation/views';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { flagUrl } from '../../shared/ui/clans';
import { showFigure } from '../../shared/ui/figures';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setGroupTitle } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { type BonuseItem, showBonusesResult } from '../../state/rewards';
import { clansEachServer } from '../../tables/siege';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { GrabCityState } from '../../vocabulary/enums';
import { PErrCode } from '../../vocabulary/PErrCode';
import { PointRedType } from '../../vocabulary/PointRedType';
import { randomGreeting } from '../palace/palaces';
import { gainsOf, isPhaseIn, ofLevel, ownCity, phaseNow, serverOf, siege, texts, tokens } from './event';
import type ui from './LyGrabCity.ui';

/**
 * Taken out of the enum so that the phases can serve as computed keys in countdowns and as short
 * names in the comparisons below.
 */
const { signUp, ready1, battle1, ready2, battle2, over, close } = GrabCityState;

/** Which time each phase counts down to, and the words for it. */
const countdowns = {
  [ready1]: ['firstPrepareTime', texts.STR7],
  [battle1]: ['firstFightTime', texts.STR8],
  [ready2]: ['secondPrepareTime', texts.STR7],
  [battle2]: ['secondFightTime', texts.STR8],
} as const;

/**
 * Undefined for a player without a clan, so joining, leaving and changing clans all show up as a
 * different value.
 */
const ownClan = (): string | undefined => GameServerData.getInstance().getPlayerFullInfo().clan.clanInfo?.guid;

/** Where the clans gather before the walls: everything about the siege begins here. */
export class LyGrabCity extends ViewLayer<typeof ui> {
  /** The siege's own currencies. */
  static readonly GrabCityActItem = tokens;

  /**
   * Needs both the unlocked system and a running phase. The comparison counts on close having the
   * lowest number among the phases.
   */
  static isActOpen(): boolean {
    return GameServerData.getInstance().isActivationSys(SYSYTEM_ID.GrabCity) && phaseNow() > close;
  }
  static getRewardBonuseItem(activityItem: readonly number[] | undefined, bonusesResult?: BonusesResult): BonuseItem[] {
    return gainsOf(activityItem, bonusesResult);
  }

  /** The player's clan when the record was asked for last. */
  #clan = ownClan();

  onViewCreate(): void {
    const { btn_close, btn_point, Group_Chat, label_goJoin, btn_rank, btn_chests, btn_like } = this.parts;
    btn_close.onClick(() => this.close());
    btn_point.onClick(() => {
      // The defaults keep the guide opening with empty texts when the root entry is absent.
      const { name = '', desc = '' } = LocaleData.getGrabCityRoot() ?? {};
      open('LyGuideDetail', { title: name, detail: desc });
    });
    leadToChat(Group_Chat);
    this.#leadOn();
    btn_rank.onClick(() => this.#showPlayers());
    btn_chests.onClick(() => this.#guess());
    label_goJoin.onClick(() => this.#showCandidates());
    btn_like.onClick(() => this.#like());
    this.#showServers();
    // Only the countdown texts are renewed each second; what is visible changes in redraw alone,
    // apart from the server list and the champion.
    this.setInterval(() => this.#tick(), 1000);
    this.redraw();
    // Comes after redraw and does nothing outside ready2 or without a city of one's own.
    this.#tellFirstResult();
    // Neighbours have given, paid and fought since the record was asked for last.
    if (ownCity() && phaseNow() !== over) fetch('siegeGetDatail', {});
  }

  /** The phase has changed and the new record is there, or somebody has said something. */
  override onViewUpdate(news?: { readonly isRenewed?: boolean; readonly isChatRoomMsg?: boolean }): void {
    // Stands before the check for isRenewed, so a chat message refreshes the strip without
    // redrawing the siege and asking for ranks again.
    showNewestLine(this.parts.Group_Chat);
    if (!news?.isRenewed) return;
    this.redraw();
    // Said after redraw has hidden btn_join, and only on an update: opening the view when the
    // siege is already closed brings no message.
    if (phaseNow() === close) showMsgTip(PErrCode.activity_time_end);
  }
  override onViewShowFront(): void {
    // The way to the clans begins here, and ends here again.
    if (this.#clan !== ownClan()) fetch('siegeGetDatail', {});
  }

  #leadOn(): void {
    const { btn_pileUp, btn_tower, btn_allview, btn_join, btn_reward, btn_fenzu, btn_gift, btn_assist } = this.parts;
    btn_pileUp.onClick(() => open('LyGrabCityReady'));
    btn_tower.onClick(() => open('LyGrabCityTower'));
    btn_allview.onClick(() => open('LyGrabCityZongLan'));
    btn_join.onClick(() => open('LyGrabCityZone'));
    btn_reward.onClick(() => open('LyGrabCityAward'));
    btn_fenzu.onClick(() => open('LyGrabCityGroup'));
    btn_gift.onClick(() => open('LyGrabCityGift'));
    btn_assist.onClick(() => open('LyGrabCityClanHelp'));
    // Only these three buttons are tied to a red dot type here; the others just open their views.
    const dots = PointRedData.getInstance();
    dots.registerPoint(btn_pileUp, PointRedType.LyGrabCityReady);
    dots.registerPoint(btn_gift, PointRedType.LyGrabCityGift);
    dots.registerPoint(btn_assist, PointRedType.LyGrabCityHelp);
  }

  #showServers(): void {
    const { label_sever, label_moreSever, group_sever } = this.parts;
    const { btn_closeSever, list_allSever } = group_sever.parts;
    const names = (siege()?.serverList ?? []).map(serverOf);
    // Up to two names are written in full, more are cut: A and B read "A,B", while A, B and C read
    // "A,B...". The whole list waits in group_sever.
    label_sever.text = names.length > 2 ? `${names.slice(0, 2).join()}...` : names.join();
    list_allSever.itemRenderer = (index, { parts }) => {
      parts.label_name.text = names[index] ?? '';
    };
    // Set after the renderer, so that the rows find it when they are asked for.
    list_allSever.numItems = names.length;
    label_moreSever.onClick(() => {
      group_sever.visible = true;
    });
    btn_closeSever.onClick(() => {
      group_sever.visible = false;
    });
  }

  // What each phase shows

  override redraw(): void {
    // Remembered before the early return, so a closed siege does not leave an old clan behind and
    // cause a fetch each time the view comes to the front.
    this.#clan = ownClan();
    const phase = phaseNow();
    if (phase === close) {
      // How it has ended can still be read; only the field is empty.
      this.parts.btn_join.visible = false;
      return;
    }
    const { timeList, serverList = [] } = siege() ?? {};
    const { label_openTime, label_jointime, label_baomingdes, group_signUp, group_state5, group_troops } = this.parts;
    // The arrow passes on the time alone; handing TimeToStr to map directly would also give it the
    // index as a second argument. Without a record both labels become empty.
    label_openTime.text = label_jointime.text = (timeList?.activityTime ?? []).map(time => TimeToStr(time)).join('~');
    // The places grow with the servers taking part: at 8 clans for each server, three servers
    // would make 24.
    label_baomingdes.text = stringFormat(texts.STR1, [clansEachServer * serverList.length]);
    group_signUp.visible = phase === signUp;
    group_state5.visible = phase === over;
    group_troops.visible = phase !== over;
    this.#showButtons(phase);
    this.#placeTime(phase);
    // The tick leaves this label alone for a player without a city, so the words stay until the
    // next redraw.
    if (!ownCity()) this.parts.label_stateTime.text = texts.STR6;
    if (phase === signUp) this.#showOwnPlace();
    if (phase === over) this.#showResults();
    // Fills the countdowns at once instead of leaving them blank or stale until the next second.
    this.#tick();
  }

  /**
   * Sets each button on each redraw, so nothing depends on the phase before. During sign-up there
   * are rank, reward, allview and gift. From ready1 to battle2 a player with a city sees all ten,
   * one without only rank and gift. In the end the first keeps rank, join, chests, tower and
   * reward, the other rank alone.
   */
  #showButtons(phase: number): void {
    const { btn_join, btn_chests, btn_fenzu, btn_assist, btn_pileUp, btn_tower, btn_reward, btn_rank, btn_allview, btn_gift } = this.parts;
    const isIn = ownCity() !== undefined;
    const isBefore = phase === signUp;
    btn_rank.visible = true;
    btn_join.visible = isIn && !isBefore;
    for (const button of [btn_chests, btn_tower]) button.visible = isIn && !isBefore;
    btn_reward.visible = isIn || isBefore;
    btn_allview.visible = (isIn || isBefore) && phase !== over;
    btn_gift.visible = phase !== over;
    for (const button of [btn_fenzu, btn_assist, btn_pileUp]) button.visible = isIn && !isBefore && phase !== over;
  }

  /** In the end the best clans stand where the time was; who was not among them reads so beside the button. */
  #placeTime(phase: number): void {
    const { group_time, btn_join } = this.parts;
    // Hidden during sign-up, shown through the four phases with a countdown, and in the end shown
    // only to a player without a city. That is just the case where btn_join is hidden, so the
    // words can take its place.
    group_time.visible = phase !== signUp && (phase !== over || !ownCity());
    if (phase !== over) return;
    // Centres the group on the button by half the difference in size: a button 400 wide and a
    // group 330 wide give an offset of 35.
    group_time.x = btn_join.x + (btn_join.width - group_time.width) / 2;
    group_time.y = btn_join.y + (btn_join.height - group_time.height) / 2;
  }

  #tick(): void {
    const { label_signUp, label_stateTime } = this.parts;
    const { timeList } = siege() ?? {};
    const phase = phaseNow();
    // Takes the second value of a time pair, the end, and subtracts the server's time: an end of
    // 5000 at time 4400 leaves 600. A missing pair is read as an end of 0, so an absent record
    // does not throw.
    const left = ([, end = 0]: readonly number[] = []) => splitTimeString(end - GameServerData.getInstance().getServerTime());
    if (phase === signUp) label_signUp.text = left(timeList?.applyTime);
    // isPhaseIn narrows the phase to the keys of countdowns, without which the lookup below would
    // not compile. Sign-up has its own label, and over and close have no entry.
    if (ownCity() && isPhaseIn(phase, countdowns)) {
      const [time, words] = countdowns[phase];
      label_stateTime.text = stringFormat(words, [left(timeList?.[time])]);
    }
  }

  /**
   * Runs on each redraw during sign-up, so the rank is asked for again each time. With a clan,
   * label_myRank stays empty until the answer comes; a clan without a rank then reads STR59.
   */
  #showOwnPlace(): void {
    const { label_myRank, label_goJoin } = this.parts;
    const hasClan = GameServerData.getInstance().isClanHas();
    label_goJoin.text = hasClan ? texts.STR3 : texts.STR5;
    label_myRank.text = hasClan ? '' : texts.STR4;
    if (!hasClan) return;
    this.ask('siegeClanCombatPowerRank', {}, ({ selfClan }) => {
      label_myRank.text = stringFormat(texts.STR2, [selfClan.rankOf ?? texts.STR59]);
    });
  }

  // Lists that open from here

  #showCandidates(): void {
    // The same test chose the words on label_goJoin, so label and click agree. Joining a clan
    // changes ownClan, which onViewShowFront notices on the way back.
    if (!GameServerData.getInstance().isClanHas()) open('LyClanJoin');
    else {
      this.ask('siegeClanCombatPowerRank', {}, ({ rankList, selfClan }) => open('LyGrabCityRank', { rankList, type: 1, selfClan }));
    }
  }
  #showPlayers(): void {
    // LyGrabCityRank serves both lists: type 2 comes with selfPlayerInfo, type 1 above with
    // selfClan.
    this.ask('siegegroupPlayerRank', {}, ({ rankList, selfPlayerInfo }) => open('LyGrabCityRank', { rankList, type: 2, selfPlayerInfo }));
  }
  #guess(): void {
    // Compares by number, so the phases must be numbered in order of time. Before ready2, or
    // without a city, the click only brings a message.
    const isOpen = ownCity() && phaseNow() >= ready2;
    if (isOpen) this.ask('siegeGroupScoreClanRank', {}, ({ rankList }) => open('LyGrabCityGuess', { factions: rankList }));
    else showMsgTip(texts.STR9);
  }

  // How it has ended

  /** Whoever comes after the first battle hears once what it has brought his clan. */
  #tellFirstResult(): void {
    const city = ownCity();
    // Only the pause after the first battle counts; who first comes during battle2 or later is not
    // told.
    if (!city || phaseNow() !== ready2) return;
    const { advancedName = '', primaryName = '' } = LocaleData.getGrabCityRoot() ?? {};
    // Both outcomes share this line, built from the city as it stands before the server is asked.
    const tip1 = stringFormat(texts.STR12, [city.frastRank, city.score, city.scoreRank]);
    this.ask('siegeState', {}, ({ state }) => {
      // The server decides whether there is still something to tell; any state but 1 ends here
      // silently. After that a stage of 2 means the clan has advanced, any other that it has not.
      if (state !== 1) return;
      if (city.stage === 2) open('LyItemRewardCityWin', { tip: stringFormat(texts.STR10, [advancedName]), tip1 });
      else open('LyItemRewardCityLose', { tip: stringFormat(texts.STR11, [primaryName]), tip1 });
    });
  }

  #showResults(): void {
    const { btn_like, group_playerTop, group_clanTop1, group_clanTop2, group_clanTop3 } = this.parts;
    const { playerChampion, clanTopThree = [], playerInfo } = siege() ?? {};
    // Needs a champion to like and a praiseAward that is not yet set; without a record the button
    // is disabled.
    btn_like.enabled = playerChampion !== undefined && !playerInfo?.praiseAward;
    // The plates are listed by place, not as they stand on the screen, so index 0 of clanTopThree
    // meets group_clanTop1. With only two clans the third plate is hidden.
    for (const [place, plate] of [group_clanTop1, group_clanTop2, group_clanTop3].entries()) {
      const clan = clanTopThree[place];
      plate.visible = clan !== undefined;
      if (!clan) continue;
      plate.parts.label_clanName.text = clan.name;
      plate.parts.label_clanServer.text = serverOf(clan.serverId);
      plate.parts.img_clanFlag.url = flagUrl(clan.flag);
    }
    // Hidden until the champion's data arrive, so that neither sample nor old data show meanwhile.
    // Without a champion it stays hidden.
    group_playerTop.visible = false;
    if (playerChampion)
      this.ask('queryPlayerInfo', { guid: playerChampion.guid }, ({ playerInformation }) => this.#showChampion(playerInformation));
  }

  #showChampion({ simpleBase }: PlayerInformation): void {
    const { group_playerTop } = this.parts;
    const { label_level, label_name, label_server, loader_title, loader_phase } = group_playerTop.parts;
    const [first] = LocaleData.getRows('Activities.707.rank');
    group_playerTop.visible = true;
    label_level.text = stringFormat(texts.STR22, [simpleBase.level]);
    label_name.text = simpleBase.name;
    label_server.text = serverOf(simpleBase.serverid);
    // The title comes from the first row of the rank table, not from the player. Where the row or
    // its palace is missing, the id is undefined.
    setGroupTitle(loader_title, undefined, LocaleData.getPalaceItem(ofLevel(first?.palaceId))?.titleId);
    loader_phase.url = `ui://CCommon/phase${simpleBase.phase}`;
    // The player's data carry the pet as summonPetProtoId, while the figure is given it as
    // petProtoId; the spread stands first so that this value wins.
    showFigure(group_playerTop.parts, { ...simpleBase, petProtoId: simpleBase.summonPetProtoId });
    group_playerTop.setClick(() => onShowPlayerInfo(simpleBase.guid));
  }

  #like(): void {
    const champion = siege()?.playerChampion;
    // Without a champion there is nobody to thank for the like, so the server is not asked at all.
    if (!champion) return;
    this.ask('siegePraiseAward', {}, ({ stone, bonusesResult }) => {
      open('LyPalaceLike', {
        playerId: champion.guid,
        grantId: randomGreeting()?.id,
        stone,
        palaceIds: [LocaleData.getRows('Activities.707.rank')[0]?.palaceId1 ?? ''],
        // The items and the disabled button wait for LyPalaceLike to call back, so the reward does
        // not cover the champion's thanks.
        doneCall: () => {
          showBonusesResult(bonusesResult);
          this.parts.btn_like.enabled = false;
        },
      });
    });
  }
}
