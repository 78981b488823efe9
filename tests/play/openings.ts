/** With what the views are opened that want a record. Whoever lacks what a view shows gets no record, and can't open it either. */
import type { Arguments, Reply, RequestName } from '#generated/messages';
import type { Args } from '../../src/foundation/views';
import { recordedBattle } from '../../src/hub/battle/report.testing';
import type { SectionName } from '../../src/tables/reader';
import { BATTLE_TYPE } from '../../src/vocabulary/constants/battle';
import { itemtype } from '../../src/vocabulary/constants/items';
import { payOtherType } from '../../src/vocabulary/constants/payments';
import { ACTIVITY_CLASZ, ACTIVITY_ID } from '../../src/vocabulary/constants/systems';
import { LyMsgBox } from '../../src/vocabulary/constants/ui';
import { LyDetailAttrType } from '../../src/vocabulary/enums';
import type { ViewName } from '../../src/vocabulary/views';
import type { Player } from './game';
import { fail } from './known';

/** What a player may call himself, or a clan. */
export const wild = "[img]x[/img]<on click='x'>";

/** The way into the game, which every story walks, and what lies over the screen while others work. */
const unvisited = [
  ...(['BmGameBack', 'LyLogo', 'LyLogoUpdate', 'LyLogin', 'LyLoginNotice', 'LyLoginAccount', 'LyLoginServerList'] as const),
  ...(['LyLoginCreateRole', 'LyMainPage', 'FmDebugStatus', 'FmMask', 'FmWait'] as const),
] as const;
/**
 * Anything outside the list counts as visited, even a name that belongs to no view. The comparison
 * goes item by item because a plain string would not be accepted by includes on this tuple of
 * literals.
 */
export const isVisited = (name: string): boolean => !unvisited.some(other => other === name);

/**
 * A type-only import: it gives the checker the registry of views without loading their code here.
 */
type Views = typeof import('../../src/views').views;
/**
 * The registered views without those listed in unvisited; taking a name off that list makes it
 * subject to the rules below.
 */
type Visited = Exclude<keyof Views, (typeof unvisited)[number]>;
/**
 * Keeps the names of views that can't be opened without an argument. If an empty tuple fits
 * Args<N>, as with an optional argument, the entry becomes never and drops out of the union; a
 * required argument leaves the name in it.
 */
type Wanting = { readonly [N in Visited]: [] extends Args<N> ? never : N }[Visited];
/**
 * Every wanting view is a required key, so registering a view with a required argument breaks type
 * checking of openingsOf until a record is added there. The record's type is the view's own first
 * argument, and undefined says that this player has nothing to open it with.
 */
type Openings = { readonly [N in Wanting]: () => Args<N>[0] | undefined | Promise<Args<N>[0] | undefined> } & {
  /** Nobody has written these yet. */
  readonly [N in Exclude<ViewName, keyof Views>]?: () => unknown;
};

/** A record made of what the player has; none without. */
const given = <T, R>(thing: T | undefined, record: (thing: T) => R): R | undefined => (thing === undefined ? undefined : record(thing));

/** Whoever has the game open, headless or in a page. */
type Opener = Pick<Player, 'until'> & {
  /**
   * Narrowed to the parts that are used below, so something much smaller than a full Player can be
   * passed in.
   */
  readonly client: Pick<Player['client'], 'LocaleData' | 'UtilsUI' | 'GameServerData' | 'GameServer'>;
};

/**
 * Builds the table of records for one player. The functions in it are lazy and read the player's
 * state when called, but the table rows below are read at once, so the client's tables must be
 * loaded before this is called.
 */
export const openingsOf = (player: Opener): Openings => {
  const { LocaleData, UtilsUI, GameServerData, GameServer } = player.client;
  const model = GameServerData.getInstance();
  // Fetched anew on each call, so a record reflects what the player owns at that moment and not
  // when the table was built.
  const own = () => model.getPlayerFullInfo();
  // Turns the callback style of send into a promise. The answer has three states: undefined while
  // waiting, null once refused, otherwise the reply. Without the separate null a refusal would
  // look like waiting, and the loop below would not end.
  const ask = async <N extends RequestName>(name: N, args: Arguments<N>): Promise<Reply<N> | undefined> => {
    let answer: Reply<N> | null | undefined;
    GameServer.getInstance().send(
      name,
      args,
      reply => (answer = reply),
      () => (answer = null),
    );
    await player.until(() => answer !== undefined);
    // A refusal becomes undefined, which given and the callers treat as having no record.
    return answer ?? undefined;
  };
  const words = '鱼汛正旺';
  const item = (id: string, count = 1) => UtilsUI.getBonuseItem('1', undefined, id, count);
  // A place on the screen for views that are positioned beside something. Spreading it copies only
  // the outer level, so the records share the same pos and size objects.
  const anchor = { pos: { x: 300, y: 500 }, size: { width: 100, height: 100 } };
  // Returns a function rather than a record, so the item is built when the view is opened and not
  // when the table is.
  const tip = (id: string) => () => ({ bonuseItem: item(id), ...anchor });
  const mode = () => ({ outItem: { name: words } });
  const page = { from: 1, to: 200 };
  const question = () => ({ contentText: words, style: LyMsgBox.STYLE_TWO });
  // Looks for the first item in the bag whose table entry has the wanted subType; items without an
  // entry are passed over. If the player owns no such chest, there is no record and the view stays
  // closed.
  const chest = (type: string) => () =>
    given(
      model.getItems().find(({ protoId }) => LocaleData.getItemProto(protoId)?.subType === type),
      itemInst => ({ itemInst, bonuseItem: item(`${itemInst.protoId}`) }),
    );
  /** A row of the tables. */
  const row = <S extends SectionName>(section: S, index = 0) => LocaleData.getRows(section)[index] ?? fail(`${section} is empty`);
  // Evaluated while the table is being built, so one empty section among these stops all openings
  // and not just the views that use it.
  const retainer = row('EliteMonster.elitemonster');
  const petId = row('Pet.items').id;
  // Read without row, so an empty list is tolerated here.
  const treasures = LocaleData.getRows('MagicWeapon.treasureShapeDescription');
  const arts = LocaleData.getRows('Theurgy.theurgy').map(({ id }) => Number(id));
  const companionId = Number(row('Companion.companion').id);
  // Only the phase row differs between calls; the attributes are the same four strings.
  const phase = (index: number) => ({ data: row('PlayerGrow.phase', index), attrs: ['100', '10', '10', '10'] });

  // Undefined for a player without pets. Some records below pass that on, others replace the
  // missing id with 0.
  const pet = () => own().petModuleInfo.pet[0];
  // Wraps the first art the player owns in the shape three views share; two further records unwrap
  // or extend it.
  const art = () => given(own().theurgyInfo.theurgies[0], theurgyInst => ({ theurgyInst }));
  const friend = () => given(own().companionData.companions[0], companionInfo => ({ companionInfo }));
  const marvel = () => ({ goldItem: row('GoldFinger.list') });
  const ability = () => ({ levelItem: row('GoldFinger.ability') });
  // Taken from the model's own method, so the accepted classes follow its signature.
  type Festival = Parameters<typeof model.getDynamicActivityParamsByClasZ>[0];
  // Takes the first activity of the class, and is undefined when none is running.
  const running = <C extends Festival>(clasz: C) => model.getDynamicActivityParamsByClasZ(clasz)[0];
  // Called with a class while the table is built, but looks for the running activity only when the
  // view is opened. The generic keeps the type of dynamicParam tied to that class.
  const festival =
    <C extends Festival>(clasz: C) =>
    () =>
      given(running(clasz), dynamicParam => ({ dynamicParam }));
  const outing = () => running(ACTIVITY_CLASZ.BUDDYMASS);
  const trial = () => running(ACTIVITY_CLASZ.ELITEMONSTOR_LL);

  // One made-up city for four views. Both its names hold markup, so a view that fails to escape
  // them shows it at once. The object is shared and not copied: a view that changed it would
  // change it for the others as well.
  const city = {
    guid: '1',
    name: wild,
    leaderName: wild,
    combatPower: '1000',
    serverId: 2,
    flag: 1,
    level: 3,
    EXP: 0,
    HP: 60,
    maxHP: 100,
    stage: 1,
    packet: 0,
    rankOf: 1,
    rankAward: 0,
    frastRank: 0,
    score: 50,
    scoreRank: 1,
    harm: 0,
    present: 0,
    battleLevel: 1,
    defend: [],
    attack: [],
    playerInfo: [],
  };

  // Each function is to be called shortly before its view is opened, and awaited, since some of
  // them ask the server first. An undefined result means that the view is to be skipped.
  return {
    FmDropItemTo: () => ({ protoId: '120001', dropEndPos: anchor.pos }),
    FmGuideFifgtPower: () => ({ power: 100, powernew: 120 }),
    FmMsgBox: question,
    // This view takes a bare string as its argument and not an object.
    FmMsgTip: () => words,
    FmPalaceBuffHit: () => ({ buffId: 1 }),
    LyActivationOpen: () => ({ openSysItem: row('Activation.sys') }),
    LyActivityFortune: festival(ACTIVITY_CLASZ.FORTUNE),
    LyActivityInvasion: mode,
    // The server's reply is itself the record, so a refusal leaves the view without one.
    LyActivityInvasionRank: () => ask('getInvasionRank', page),
    LyActivityKingMonster: mode,
    LyActivityMonsterTower: mode,
    LyActivityMonsterTowerAddValMin: () => ({ callback() {} }),
    LyActivityMonsterTowerRank: () => ask('towerRanks', {}),
    LyActivityMonsterTowerReward: () => ({ groupID: 1 }),
    LyActivityOpenCelebration: festival(ACTIVITY_CLASZ.OPENCELEBRATION),
    LyActivityReincarnationHall: festival(ACTIVITY_CLASZ.REINCARNATIONHALL),
    LyActivityShopBuy: () => ({ shopBuy: { costBonuseItem: item('120001'), bonuseItem: item('130001'), set_need: 5 }, maxCount: 9 }),
    LyBagChoose: chest(itemtype.chooseChest),
    LyBagRandom: chest(itemtype.randomChest),
    // Wants just the rounds of the battle, while the two views after it take the whole result.
    // Being recorded, the battle need not be fought first.
    LyBattleDetail: () => ({ detail: recordedBattle().roundInfoStr }),
    LyBattleMain: () => ({ resultParams: { battleResult: recordedBattle() } }),
    // The type brings its own fields along: both duelists get the markup name, so the result
    // screen is tried with hostile input too.
    LyBattleResult: () => ({
      battleResult: recordedBattle(),
      typeInfo: {
        type: BATTLE_TYPE.CROSS_QUNYIN,
        qunyinScore: 5,
        qunyinCount: 1,
        duelName1: wild,
        duelName2: wild,
        duelIcon1: '',
        duelIcon2: '',
      },
    }),
    LyBrumeIsleDown: () => ({
      isLeaveMaxZone: 0,
      attackServerId: 2,
      attackName: wild,
      costDamage: 5,
      defenceAddgRankNum: -5,
      defenceOldTempgRankNum: 20,
      defenceTempgRankNum: 15,
    }),
    LyBrumeIsleJoinReward: () => ({ bounArr: [item('120001')], gRankNum: 50 }),
    LyBrumeIsleMark: () => ({ markMonsterId: 1 }),
    LyBrumeIsleRank: () => ask('getDomainPRank', page),
    LyBuddyChoose: () =>
      given(outing(), dynamicParam => {
        // No running activity has already led to undefined through given. Reaching this line
        // without a team means that the activity's data is incomplete, and that fails loudly
        // instead of skipping the view.
        const [teamXml = fail('no team')] = dynamicParam.data ? dynamicParam.data.teamsInfo : [];
        return { type: 0, teamXml, temaData: [], dynamicParam, posId: 1 };
      }),
    LyBuddyMass: festival(ACTIVITY_CLASZ.BUDDYMASS),
    LyBuddyMassGL: () => given(outing(), ({ data }) => (data ? data.luckyRoulette : [])),
    LyBuddyWish: festival(ACTIVITY_CLASZ.BUDDYMASS),
    LyChallengeDuel: mode,
    // The reply has other names than the view expects, so myRankOf becomes rank and members
    // becomes ranks.
    LyClanBattleRank: async () =>
      given(await ask('getClanDuelDamageRank', {}), ({ myRankOf, members }) => ({ rank: myRankOf, ranks: members, dailyDuelDamage: 1 })),
    // Uses the first clan of the ranking. Both a refused request and an empty list end in
    // undefined, so no record is made.
    LyClanInfo: async () => given((await ask('getClanRank', {}))?.clanList[0], calnItem => ({ calnItem, members: [] })),
    LyClanLog: () => ({ type: 0 }),
    LyClanPopup: () => ({ tispType: 1 }),
    LyClanRevise: () => ({ reviseType: 1 }),
    LyClanSoloBattleResult: () => ({
      battleOver: {
        winScoreChange: 10,
        lossScoreChange: 5,
        fightFrom: 0,
        onceWinCount: 3,
        clanNumber: 9,
        clanName: wild,
        server: '烟波渡',
      },
    }),
    LyClanSoloPassportGift: () => ({ type: 1 }),
    LyClanSoloTisp: () => ({ type: 2 }),
    // Needs the player's own entry as a clan member; without it there is no record.
    LyClanTisp: () => given(own().clan.myselfInfo, clanMemberItem => ({ tispType: 2, clanMemberItem })),
    LyCompanionBattle: friend,
    LyCompanionInfo: () => ({ companionId }),
    LyCompanionLevel: friend,
    LyCompanionLiking: friend,
    LyCompanionLock: friend,
    LyCompanionSkin: () => ({ companionId }),
    LyCompanionTravel: () => ({ explore: row('Companion.explore') }),
    LyCompanionUse: () => ({ shopBuy: { bonuseItem: item('120001') }, maxCount: 3, doneCall() {} }),
    LyCrossQunYinLog: () => ({
      result: [
        {
          attId: '1',
          attName: wild,
          attLevel: 60,
          attRank: 30,
          attModel: 1,
          attAvatar: 0,
          isWin: 1,
          defId: '2',
          defName: wild,
          defLevel: 60,
          defRank: 20,
          defModel: 2,
          defAvatar: 0,
        },
      ],
    }),
    LyCrossQunYinRank: async () => given(await ask('viewRankInfo', { page: 1 }), ({ result }) => ({ rank: 3, ranks: result })),
    LyDetailAttr: () => ({ type: LyDetailAttrType.MAINPAGE }),
    LyEliteAttack: festival(ACTIVITY_CLASZ.ELITEMONSTOR_LL),
    LyEliteAttackReward: () => ({ addScore: 20, rank: 3, bonusesResult: { inserts: [] } }),
    LyEliteDisperse: () =>
      given(trial(), dynamicParam => {
        // The same split as for the teams above: an activity that isn't running skips the view,
        // one without monster groups fails.
        const [monsterXml = fail('no opponent')] = dynamicParam.data ? dynamicParam.data.monsterGroups : [];
        return { monsterState: { id: monsterXml.id, state: 0 }, monsterXml, dynamicParam };
      }),
    LyEliteDrawReward: () => ({ debris: [] }),
    LyEliteGet: () => ({
      inst: {
        proto: retainer,
        own: null,
        ownDebr: 0,
        needNumber: 1,
        isAtTop: false,
        inTeam: false,
        modelShowInfo: LocaleData.getModelShowInfo(retainer.modelId),
      },
    }),
    // The table row is handed over as it is, without a wrapping object.
    LyEliteGiftChoose: () => row('EliteMonster.specialguarantees'),
    LyEliteInfo: () => ({ protoId: retainer.id }),
    LyEliteTips: () => ({ eliteProto: retainer, ...anchor }),
    LyEquipTips: () => ({ equipInst: row('Equip.equip'), ...anchor }),
    LyGoldFingerEliteSel: ability,
    LyGoldFingerEquipSel: ability,
    LyGoldFingerLevel: marvel,
    LyGoldFingerPetSel: ability,
    LyGoldFingerRate: marvel,
    LyGoldFingerSucc: marvel,
    LyGoldFingerTheurgySel: ability,
    LyGoldFingerUpgrade: marvel,
    LyGrabCityBattle: () => city,
    LyGrabCityBattleLog: () => [city],
    // Empty lists here, and in the ranking and the statistics below, try these views with nothing
    // to show.
    LyGrabCityGuess: () => ({ factions: [] }),
    LyGrabCityRank: () => ({ type: 2, rankList: [], selfPlayerInfo: { rankOf: 0, harm: 0 } }),
    LyGrabCityStats: () => [],
    LyGrabCityWeaponAtk: () => [city],
    LyGuideDesc: () => ({ title: words, contentItems: [{ name: words, desc: words }] }),
    LyGuideDetail: () => ({ title: words, detail: words }),
    LyGuideFullTips: () => ({ protoId: petId, ...anchor }),
    LyGuideGetItem: () => ({ bonuseItem: item('120001') }),
    LyGuideStart: () => ({ guideObject: undefined, detail: words, isForce: false, clickCall() {} }),
    LyHavenFind: () => ({ data: [] }),
    // Any missing link from the activity's state down to its first resource yields undefined. The
    // resource itself comes from the player's activity, its description from the tables, where the
    // first row is taken.
    LyHavenResInfo: () =>
      given(model.getActivityState(ACTIVITY_ID.HAVEN)?.data?.activityHaven?.resource[0], data => ({
        data: { data, resourceXml: row('Activities.201.resource') },
        otherGuId: '0',
      })),
    LyItemBoxTips: tip('130001'),
    // The list of recipes goes through given and not row, so an empty one skips the view instead
    // of failing.
    LyItemCraft: () => given(LocaleData.getAllItemMerge()[0], mergesData => ({ mergesData })),
    LyItemPetTips: tip('120001'),
    // Two gifts, parted by a semicolon. The middle numbers are ids that item is given elsewhere in
    // this table.
    LyItemReward: () => ({ bonuseString: '1,130001,1;1,120001,5' }),
    LyItemRewardCity: () => ({ tip: words, bonuseString: '1,120001,5' }),
    LyItemRewardCityLose: () => ({ tip: words, tip1: words }),
    LyItemRewardCityWin: () => ({ tip: words, tip1: words }),
    LyItemRewardExplore: () => ({ bonuseString: '1,120001,5', encounterCompanion: [], tip: words }),
    LyItemRewardForge: () => ({ bonuseString: '1,120001,5' }),
    LyItemTips: tip('120001'),
    LyMagicWeaponAttr: () => ({ bonuseItem: item(treasures[0]?.id ?? '') }),
    // Passes the entire list together with the position to start from.
    LyMagicWeaponLevel: () => ({ magarr: treasures, nowIndex: 0 }),
    // Not a mere look-up: this sends a real draw request, so calling it can change what the player
    // owns, and a refusal leaves no record.
    LyMagicWeaponPumpCard: () => ask('recruitMagicWeapon', { consumptionCount: 1, isAds: false }),
    // The first mail as it is, or undefined when there is none.
    LyMailOpen: () => model.getMails()[0],
    LyMonsTowerBuffTips: () => ({ eliteProto: retainer, ...anchor }),
    LyMountAttr: () => ({ mount: { tid: 1, cid: 0, stage: 1, level: 1, item: 0, tactivate: '', cactivate: '' } }),
    LyMsgBox: question,
    LyPalaceBuffStart: () => ({ buffId: 1 }),
    LyPalaceLike: () => ({ playerId: own().base.guid, grantId: 1, palaceIds: ['1'] }),
    // Combines two sources: the history is asked from the server, the infos come from what the
    // client already holds for the same palace.
    LyPalaceRank: async () =>
      given(await ask('palaceGetHistoryInfo', { palaceId: 1 }), ({ palaceHistoryInfo }) => ({
        recordInfos: palaceHistoryInfo,
        palaceInfos: model.getPalaceInfos(1),
      })),
    LyPalaceRoom: () => ({ palaceItem: row('Palace.palace') }),
    LyPayFundPreview: () => ({ payOtherType: payOtherType.fundstage }),
    LyPayFunds: () => ({ payOtherType: payOtherType.fundstage }),
    LyPayGiftDailyChooseSel: () => ({ optionIds: ['1'], selectIds: [''], startIndex: 0, callback() {} }),
    LyPaySevenGiftGroup: () => ({ activeGroups: LocaleData.getActiveSevenGiftGroups() }),
    LyPayUniteWeekCard: () => ({ type: 1 }),
    // Without a pet the id falls back to 0, so the view still gets a record, unlike those below
    // that go through given and are skipped.
    LyPetAssign: () => ({ mainPetId: pet()?.id ?? 0, petAssignId: 0, petPosition: 0 }),
    LyPetAssignAll: () => ({ mainPetId: pet()?.id ?? 0 }),
    LyPetBuffTips: () => ({ buffData: { buffId: Number(row('Pet.buff').buffId), buffLevel: 1 }, ...anchor }),
    LyPetDevourpet: pet,
    LyPetPopup: () => ({ type: 1 }),
    // Here the view needs the whole pet, so a missing one can't be replaced by a number and the
    // record is left out.
    LyPetRefreshBuff: () => given(pet(), petProto => ({ petProto, petPosition: 0 })),
    LyPetSoul: () => ({ petId: pet()?.id ?? 0, petPosition: 0 }),
    LyPetSoulBuff: () => ({ pet: { id: pet()?.id ?? 0 }, petPosition: 0 }),
    LyPetSoulSkill: () => ({ pet: { protoId: Number(petId), level: 1, soulLevel: 0 }, type: 1 }),
    LyPetTisp: () => given(pet(), newcomer => ({ type: 1, pet: newcomer })),
    // Asks for the player's own public information, which guarantees a guid that exists, and
    // passes on just the inner part of the reply.
    LyPlayerInfo: async () => (await ask('queryPlayerInfo', { guid: own().base.guid }))?.playerInformation,
    LyPlayerStronger: async () => given(await ask('strongerPraise', { praise: 0 }), data => ({ data })),
    LyPlayerTisp: () => ({ type: 3, data: petId }),
    LyPsychicInsight: festival(ACTIVITY_CLASZ.PSYCHICINSIGHT),
    LyRemainsRank: () => ask('remainsRank', {}),
    LySettingMsgBox: () => ({ type: 1 }),
    // In spite of the key's name, the whole table row is passed and not its id.
    LyTheurgyGroupInfo: () => ({ protoId: row('Theurgy.theurgy') }),
    LyTheurgyInfo: art,
    LyTheurgyInfoPlayer: art,
    LyTheurgyInfoStronger: art,
    LyTheurgyReward: () => ({ type: 0, args: { deriveTheurgyId: arts.slice(0, 1), newTheurgies: [] } }),
    // Takes up to ten ids; a shorter table simply gives fewer, as slice doesn't fill up.
    LyTheurgyRewardTen: () => ({ args: { deriveTheurgyId: arts.slice(0, 10), newTheurgies: [] } }),
    // Spreads the wrapped art and adds a position, so the record has theurgyInst and pos side by
    // side.
    LyTheurgySeal: () => given(art(), worn => ({ ...worn, pos: 0 })),
    // This view wants the art itself, so the wrapper is taken off again; without an art the result
    // is undefined.
    LyTheurgyTuPo: () => art()?.theurgyInst,
    // Needs two rows in PlayerGrow.phase: with a single one, the second call ends in fail.
    LyThunder: () => ({ stageData1: phase(0), stageData2: phase(1) }),
  };
};
