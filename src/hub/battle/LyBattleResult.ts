/*
 * Shows the outcome of a battle and leads the player back out of it. The kind of battle picks one
 * of six groups, which is made visible and handed to the method that fills it. Four of them end in
 * `#initCommonMain`, which adds the word, the hero, the sound and the replay button; the other two
 * tell no win from loss in their ribbon and skip it. Rewards become items, then cells, and the
 * number of rows seen decides the sheet behind them. Everything reads the one stored record, and
 * leaving runs its callbacks before the screen closes.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { guide } from '../../foundation/guide';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { close, opened, statics } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import type { GObject } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAni, playCommonResultAni } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColorToHEX } from '../../shared/ui/colours';
import { showJumpItems } from '../../shared/ui/drops';
import { showRibbon, showSpine } from '../../shared/ui/effects';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { stack } from '../../shared/ui/places';
import { tryShowPayFirstGift } from '../../shared/ui/purchases';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { type BonuseItem, getBonuseItem, getBonuseItemsByString } from '../../state/rewards';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { bonusType } from '../../vocabulary/constants/items';
import { AUDIO_SOURCE, SPINE_ANI_NAME, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyBattleResult.ui';
import type { ResultParams, TypeInfo } from './launch';

/**
 * Taken from the layout through a type-only import, so a part renamed there stops compiling here
 * while nothing of the layout is loaded by this line.
 */
type Groups = PartsOf<typeof ui>;
type Usual = Groups['group_result']['parts'];
/** What every result has that ends with a win or a loss: the word on its ribbon and the hero below it. */
type Common = GComponent<
  Pick<Usual, 'c1' | 'title_win' | 'title_lost' | 'loader_spine' | 'loader_spine2' | 'loader_spine_hero' | 'label_tips'> &
    Pick<Usual, 'back_win' | 'back_lost' | 'btn_replay'>
>;
/**
 * Serves the duel and the ladder too, since all three build their loot with the same function of
 * the layout.
 */
type Loot = GComponent<Usual['group_outani']['parts']['group_loot']['parts']>;
type Items = Loot['parts']['list_item'];
/**
 * Asks for these four parts alone, so that both a `group_vs` and the clan solo's `group_outani`
 * fit, whatever else they hold.
 */
type Heads = GComponent<
  Pick<
    Groups['group_result_duel']['parts']['group_vs']['parts'],
    'group_head_left' | 'group_head_right' | 'label_name_left' | 'label_name_right'
  >
>;
/**
 * Picks the members of `TypeInfo` whose `type` is the named constant. Several names joined by |
 * give a union, as `#showHeads` uses it, and then only fields common to them can be read.
 */
type Info<N extends keyof typeof BATTLE_TYPE> = Extract<TypeInfo, { readonly type: (typeof BATTLE_TYPE)[N] }>;

/**
 * One more than the player sees: the first tick comes at once and shows 3, then 2 and 1 follow a
 * second apart, and the third second brings 0 and the click.
 */
const towerSeconds = 4;
/** How high a sheet with one and two rows of rewards is. */
const lootHeights = [0, 268, 432] as const;
/** How far the ways to grow push down what a lost fight has brought all the same. */
const helpHeight = 246;
const companionMark = 'ui://CCommon/frame_shouyou';

/** How a battle ended: who won, what it brought, and what its kind of battle has to say. */
export class LyBattleResult extends ViewLayer<typeof ui> {
  /**
   * Set at the start of `onViewCreate`, not in a constructor, hence the `!`. `#isWin` and the
   * methods that fill the groups read it, so nothing may run before that.
   */
  #record!: ResultParams;

  onViewCreate(record: ResultParams): void {
    this.#record = record;
    const { btn_back, graph_ground, ...groups } = this.parts;
    // Any other screen would shine through.
    graph_ground.visible = opened('LyBattleMain') === undefined;
    btn_back.onClick(() => this.#close());
    const info = record.typeInfo;
    // Returns the very group it was given, with its type, so showing and filling fit in one call.
    // The layout hides all six groups, and exactly one is shown.
    const show = <G extends { visible: boolean }>(group: G): G => {
      group.visible = true;
      return group;
    };
    // A record without `typeInfo` has no type to match and gets the usual group. INVASION and
    // MONSTER_TOWER land there too; `#initBattleMain` tells them apart itself.
    switch (info?.type) {
      case BATTLE_TYPE.DUEL:
        this.#initDuelMain(show(groups.group_result_duel), info);
        break;
      case BATTLE_TYPE.CROSS_QUNYIN:
        this.#initQunyinMain(show(groups.group_result_qunyin), info);
        break;
      case BATTLE_TYPE.CLAN:
        this.#initClanDuelMain(show(groups.group_result_clanDuel), info);
        break;
      case BATTLE_TYPE.CLANSOLO:
        this.#initClansoloMain(show(groups.group_result_clanSolo), info);
        break;
      case BATTLE_TYPE.BRUMELISLE_ATTACK:
        this.#initBrumeIsle1(show(groups.group_result_brumeIsle1), info);
        break;
      default:
        this.#initBattleMain(show(groups.group_result), info);
    }
  }

  get #isWin(): boolean {
    // A missing result counts as a win, so a loss has to be stated.
    return this.#record.battleResult?.isWin ?? true;
  }

  /** Back to where the player was before the battle, with an offer perhaps for who has lost. */
  #close(): void {
    // Renamed here: this is not the record's own `bonuseString`, which the sheet has already
    // listed, but a second string shown in a popup on leaving.
    const { closeBack, typeInfo, bonuseStringGoldFinger: bonuseString } = this.#record;
    // Both callbacks run while this screen is still open, because closing is the last step. An
    // exception in either would leave it open.
    closeBack?.();
    typeInfo?.callBack?.();
    const isClan = typeInfo?.type === BATTLE_TYPE.CLAN;
    // After a loss, a clan battle brings neither offer, an invasion only the second, and other
    // kinds ask for both.
    if (!this.#isWin && !isClan && typeInfo?.type !== BATTLE_TYPE.INVASION) tryShowPayFirstGift(2);
    if (!this.#isWin && !isClan) statics('LyPayGiftGroup')?.tryShowPayGiftGroupBattle();
    if (bonuseString) showJumpItems({ bonuseString });
    close('LyBattleResult');
  }

  /**
   * Callers fill their texts and set the height of the backs first, since the animations start in
   * here.
   */
  #initCommonMain(group: Common): void {
    const { c1, title_win, title_lost, loader_spine, loader_spine2, loader_spine_hero } = group.parts;
    const { back_win, back_lost, btn_replay } = group.parts;
    const isWin = this.#isWin;
    playCommonGroupAni(group);
    // The layout ties both titles and both backs to this controller, so choosing the page is
    // enough to swap them.
    c1.selectedIndex = isWin ? 1 : 0;
    showRibbon(loader_spine, isWin ? title_win : title_lost, isWin ? 'won' : 'lost');
    if (isWin) showSpine(loader_spine2, UI_EFF_NAME.spine_result2);
    showHero(loader_spine_hero, isWin);
    AudioManager.playEFT(isWin ? AUDIO_SOURCE.EFT_BATTLERESULT_WIN : AUDIO_SOURCE.EFT_BATTLERESULT_LOST);
    playCommonResultAni(isWin ? back_win : back_lost);
    const { replayBack } = this.#record;
    btn_replay.visible = replayBack !== undefined;
    // Replaying does not go through `#close`: neither the callbacks for leaving nor the offers
    // run.
    btn_replay.onClick(() => {
      replayBack?.();
      close('LyBattleResult');
    });
  }

  /** What the fight has brought; the companions' share with a mark of its own. */
  #showRewards(loot: Loot, mostRows?: 1 | 2): number {
    const { bonuseString, bonuseStringCompanion } = this.#record;
    const own = getBonuseItemsByString(bonuseString);
    // Own rewards come first, so the index alone tells whose a cell is: with 3 own and 2 from
    // companions, cells 3 and 4 get the mark. Without own rewards the companions' share is not
    // listed either.
    const all = bonuseString ? [...own, ...getBonuseItemsByString(bonuseStringCompanion)] : [];
    return this.#showLoot(loot, all, mostRows, index => (index < own.length ? '' : companionMark));
  }

  /** Lists it, and answers how many rows can be seen at once. */
  #showLoot(loot: Loot, items: readonly BonuseItem[], mostRows = 1, markOf?: (index: number) => string): number {
    const { list_item } = loot.parts;
    // The renderer must be in place before the count is set, because the count is what makes cells
    // get drawn.
    drawItems(list_item, items, markOf);
    setFguiGlistDelayNumItems(list_item, items.length);
    list_item.resizeToFit(4 * mostRows);
    loot.visible = items.length > 0;
    // Four cells fit in a row: 4 × 132 plus 3 gaps of 12 is 564 of the list's 592. Five items give
    // 2 rows if two are allowed, otherwise 1, and no items give 0.
    return Math.min(mostRows, Math.ceil(items.length / 4));
  }

  #initBattleMain(group: GComponent<Usual>, info: TypeInfo | undefined): void {
    const { group_outani, label_damage, back_win, back_lost } = group.parts;
    const { group_help, group_loot } = group_outani.parts;
    const isWin = this.#isWin;
    group_help.visible = !isWin;
    // The row count is the index: 5 items after a win make 2 rows and a height of 432. A loss
    // allows one row, leaving room for the ways to grow.
    const lootHeight = lootHeights[this.#showRewards(group_loot, isWin ? 2 : 1)] ?? 0;
    if (isWin) {
      back_win.height = lootHeight;
      back_win.visible = lootHeight > 0;
    } else {
      this.#offerHelp(group_help);
      // Added to the place the layout gives, so this may run only once for each screen; a second
      // run would push the loot down again.
      group_loot.y += helpHeight;
      // With loot the sheet becomes 246 + 268 = 514 high. Without it the layout's own height
      // stays, which holds the help alone.
      if (lootHeight) back_lost.height = helpHeight + lootHeight;
    }
    label_damage.text = info?.type === BATTLE_TYPE.INVASION ? stringFormat(StrVal.LYBATTLE_RESULT.STR2, [nToFStr(info.damage)]) : '';
    this.#initCommonMain(group);
    // Both tower parts are hidden in the layout and stay so after a loss, or when there is no
    // callback to lead on.
    if (isWin && info?.type === BATTLE_TYPE.MONSTER_TOWER && info.towerCDCall) this.#countDown(group, info);
  }

  /** Three ways to grow. The tutorial leads there, past all screens. */
  #offerHelp(help: GComponent<Usual['group_outani']['parts']['group_help']['parts']>): void {
    const { btn_lostGo1, btn_lostGo2, btn_lostGo3 } = help.parts;
    // `as const` keeps each pair a tuple, so the button and its guide type are typed separately.
    for (const [button, guideType] of [
      [btn_lostGo1, GUIDE_TYPE.EVOLUTION],
      [btn_lostGo2, GUIDE_TYPE.PET_CALL],
      [btn_lostGo3, GUIDE_TYPE.KANSHU],
    ] as const)
      button.onClick(() => guide.startGuide({ guideType }));
  }

  /** The next floor follows by itself, unless the player closes this first. */
  #countDown(group: GComponent<Usual>, info: Info<'MONSTER_TOWER'>): void {
    const { btn_tower_cd, label_tower_level } = group.parts;
    btn_tower_cd.visible = label_tower_level.visible = true;
    label_tower_level.text = info.towerCDText ?? '';
    // A tap and the end of the countdown both come through here, so the next floor starts only
    // after the usual steps of leaving.
    btn_tower_cd.onClick(() => {
      this.#close();
      info.towerCDCall?.();
    });
    let left = towerSeconds;
    const tick = (): void => {
      left--;
      btn_tower_cd.title = stringFormat(StrVal.LYBATTLE_RESULT.STR1, [left]);
      if (left > 0) return;
      // Stopped before the click, so that no later tick can fire it a second time.
      this.clearInterval(timer);
      btn_tower_cd.fireClick();
    };
    // Has to be assigned before the first direct `tick`: were `towerSeconds` 1, that call would
    // already reach `clearInterval` and read `timer`.
    const timer = this.setInterval(tick, 1000);
    tick();
  }

  /** Both heads with their names. */
  #showHeads(group: Heads, info: Info<'DUEL' | 'CROSS_QUNYIN' | 'CLANSOLO'>): void {
    const { group_head_left, group_head_right, label_name_left, label_name_right } = group.parts;
    group_head_left.parts.group_icon.parts.loader_icon.url = `ui://CCommon/${info.duelIcon1}`;
    group_head_right.parts.group_icon.parts.loader_icon.url = `ui://CCommon/${info.duelIcon2}`;
    label_name_left.text = info.duelName1;
    label_name_right.text = info.duelName2;
  }

  #initDuelMain(group: GComponent<Groups['group_result_duel']['parts']>, info: Info<'DUEL'>): void {
    const { group_vs, group_outani, back_loot } = group.parts;
    const { label_score_left, label_score_right } = group_vs.parts;
    this.#showHeads(group_vs, info);
    label_score_left.text = scoreText(info.duelScore1, info.duelScoreAdd1);
    label_score_right.text = scoreText(info.duelScore2, info.duelScoreAdd2);
    // The sheet is a picture beside the loot, not inside it, so it has to be hidden separately
    // when there is nothing to list. No row limit is passed, which means one row.
    back_loot.visible = this.#showRewards(group_outani.parts.group_loot) > 0;
    this.#initCommonMain(group);
  }

  #initQunyinMain(group: GComponent<Groups['group_result_qunyin']['parts']>, info: Info<'CROSS_QUNYIN'>): void {
    const { group_vs, group_outani, back_loot } = group.parts;
    const { STR201, STR202 } = StrVal.LYBATTLE_RESULT;
    this.#showHeads(group_vs, info);
    // A rank of 0 or none at all falls to the second text, which tells the count instead of the
    // new rank and the rise.
    const climbed = info.qunyinRank ? stringFormat(STR201, [info.qunyinRank, info.qunyinRankUp]) : stringFormat(STR202, [info.qunyinCount]);
    // Whoever loses stays where he was, and wins nothing.
    group_vs.parts.label_rankDec.text = this.#isWin ? climbed : '';
    // The points arrive as a number, not as a reward string, and are wrapped as one item so that
    // the same list can draw them. After a loss the empty list also hides the sheet.
    const points = this.#isWin ? [getBonuseItem(bonusType.qunyin, undefined, undefined, info.qunyinScore)] : [];
    back_loot.visible = this.#showLoot(group_outani.parts.group_loot, points) > 0;
    this.#initCommonMain(group);
  }

  #initClansoloMain(group: GComponent<Groups['group_result_clanSolo']['parts']>, info: Info<'CLANSOLO'>): void {
    const { bar_hp_left, bar_hp_right, label_score } = group.parts.group_outani.parts;
    const isWin = this.#isWin;
    // Anything that is missing, 0 or not a number becomes 1, so the bar has a maximum above 0.
    bar_hp_left.max = Number(info.clansoloHpMax1) || 1;
    // A winner without a usable value still gets 1, so his bar is not empty beside a win; a
    // loser's falls to 0.
    bar_hp_left.value = Number(info.clansoloHpValue1) || (isWin ? 1 : 0);
    bar_hp_right.max = Number(info.clansoloHpMax2);
    // A win empties the right bar, whatever value came along; only a loss shows what the opponent
    // has left.
    bar_hp_right.value = isWin ? 0 : Number(info.clansoloHpValue2);
    const { STR78, STR79 } = StrVal.LYCLANSOLO;
    label_score.text = stringFormat(isWin ? STR78 : STR79, [info.playerScore, info.scoreChange]);
    this.#showHeads(group.parts.group_outani, info);
    this.#initCommonMain(group);
  }

  #initClanDuelMain(group: GComponent<Groups['group_result_clanDuel']['parts']>, info: Info<'CLAN'>): void {
    const { group_sheet, label_tips, loader_spine_hero } = group.parts;
    const { label_desc1, label_desc2, list_item, label_desc3 } = group_sheet.parts;
    label_desc1.text = info.desc1;
    label_desc2.visible = this.#isWin;
    label_desc3.text = info.desc3;
    this.#showSpoils(list_item, getBonuseItemsByString(this.#record.bonuseString));
    // Comes after the texts and the list are filled, as the sheet is fitted to them.
    fitBelow(group_sheet, [label_desc1, label_desc2, list_item, label_desc3], label_tips);
    // Called without the outcome, so the hero cheers even when the clan's fight was lost.
    showHero(loader_spine_hero);
  }

  #initBrumeIsle1(group: GComponent<Groups['group_result_brumeIsle1']['parts']>, info: Info<'BRUMELISLE_ATTACK'>): void {
    const { group_sheet, label_tips, loader_spine_hero } = group.parts;
    const { label_desc1, list_item } = group_sheet.parts;
    label_desc1.text = info.desc1;
    // These rewards come ready as items with the battle's info; the record's reward strings are
    // not read here.
    this.#showSpoils(list_item, info.bonunItems);
    fitBelow(group_sheet, [label_desc1, list_item], label_tips);
    showHero(loader_spine_hero);
  }

  #showSpoils(list: Items, items: readonly BonuseItem[]): void {
    drawItems(list, items);
    // Set directly instead of through the delayed helper of `#showLoot`, as both callers fit the
    // sheet to the list right afterwards. The 8 below stands for two rows of four.
    list.numItems = items.length;
    list.resizeToFit(8);
    list.visible = items.length > 0;
  }
}

/** Whoever fought for the player's side cheers, or gets his breath back on one knee. */
const showHero = (loader: GLoader3D, isCheering = true): void => {
  new SpinePlayer().loadSpineByModelId(
    player => {
      player.playAnimation(isCheering ? SPINE_ANI_NAME.idea_pose : 'beaten', true);
      // The negative x mirrors the figure. The layout puts the pivot at the feet, so enlarging by
      // 1.25 leaves them on the ground.
      loader.setScale(-1.25, 1.25);
    },
    loader,
    LocaleData.getCharShowResInfoSelf(),
  );
};

/** The sheet grows downwards: its upper edge is the hero's ground. */
const fitBelow = (sheet: GComponent, objects: readonly GObject[], tips: GObject): void => {
  const rows = objects.map(object => [object]);
  // The 40 and the gap of 22 repeat the padding and gap the layout gives these sheets; change them
  // together.
  stack(sheet, 40, rows, { gap: 22, bottom: 40, hangs: true });
  // Read only after stacking, when the height is final. A sheet at 716 that is 316 high puts the
  // tips at 716 + 316 + 24 = 1056.
  tips.y = sheet.y + sheet.height + 24;
};

/**
 * Only installs the renderer; each caller sets the count afterwards.
 */
const drawItems = (list: Items, items: readonly BonuseItem[], markOf: (index: number) => string = () => ''): void => {
  list.itemRenderer = (index, { parts: { label_name, group_item, loader_superscript } }) => {
    const item = items[index];
    if (!item) return;
    label_name.text = item.name;
    setUIGroupItem(item, group_item);
    // Written for each cell drawn, marked or not, so a reused cell cannot keep the mark of another
    // reward.
    loader_superscript.url = markOf(index);
  };
};

/** A change of 0 has its plus, but is not good news. */
const scoreText = (score: number, change: number): string => {
  const { STR102, STR103 } = StrVal.LYBATTLE_RESULT;
  // Text and colour switch at different points: 12 takes STR102 in the good colour, 0 takes STR102
  // in the other, and -12 takes STR103. The change is passed with its own sign.
  return stringFormat(change >= 0 ? STR102 : STR103, [score, getEnoughColorToHEX(change > 0, 1).toUpperCase(), change]);
};
