/*
 * Runs the screen of the daily invasion fight, with the present invader, its pet and drops, the
 * tries left and the time to the next day. Opening it wires the buttons, starts a one-second clock
 * and draws the invader. Activity news and redraw both lead back to #showInvader, which reads
 * counters and tables afresh instead of keeping a copy. #fight asks the server for the outcome and
 * passes the answer on to the battle view, so nothing about the result is worked out here.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { behindClouds } from '../../foundation/clouds';
import { showMsgTip } from '../../foundation/flow';
import type { GuideLines } from '../../foundation/guide';
import { getNextDateTime, splitTimeString, stringFormat } from '../../foundation/helpers';
import { open, openAnew } from '../../foundation/views';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playCommonGroupAniBook } from '../../shared/ui/animations';
import { setUIGroupItem } from '../../shared/ui/cells';
import { getEnoughColorToHEX } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { getBonuseItemsByBonusesId } from '../../state/rewards';
import { single } from '../../tables/find';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { ACTIVITY_ID, GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { StrVal } from '../../vocabulary/StrVal';
import { getChallengeCount, getRemainCount } from '../counters';
import type { Mode } from '../modes';
import type ui from './LyActivityInvasion.ui';

const texts = StrVal.LYACTIVITY_INVASION;
const model = () => GameServerData.getInstance();

/** Who stands before the gate now. */
const invaderNow = () => {
  // Without an activity state the phase is undefined, its text matches no row, and the first row
  // stands in. Only an empty table leaves no invader at all, which both callers allow for. Table
  // ids are text, hence String before comparing.
  const phase = model().getActivityState(ACTIVITY_ID.INVASION)?.data?.activityInvasion?.curPhase;
  const phases = LocaleData.getRows('Activities.108.Invasion');
  return phases.findLast(({ phaseId }) => phaseId === String(phase)) ?? phases[0];
};

/** The demon cult comes every day. One fights them for damage: whoever deals most leads the day's board. */
export class LyActivityInvasion extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.INVASION]: { find: ({ group_main }) => group_main.parts.btn_battle },
  };
  static readonly getRemainCount = getRemainCount;
  static readonly getChallengeCount = getChallengeCount;

  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * The counter is asked only once the system is open, and a single try left is enough for the
   * dot.
   */
  static isViewRedPoint(): boolean {
    return model().isActivationSys(SYSYTEM_ID.invasion) && getRemainCount() > 0;
  }

  /**
   * One player for each loader, kept as long as the view, so that invader and pet are loaded apart
   * from each other.
   */
  readonly #invader = new SpinePlayer();
  readonly #pet = new SpinePlayer();

  onViewCreate({ outItem: { name } }: { readonly outItem: Pick<Mode, 'name'> }): void {
    const { btn_back, group_main } = this.parts;
    const { label_title, btn_detail, btn_reward, btn_rank, btn_battle } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag holds for one opening: whoever sets it skips the animation once, and the next line
    // resets it so that later openings play it again.
    if (!LyActivityInvasion.isSkipPlayAni) playCommonGroupAniBook(group_main);
    LyActivityInvasion.isSkipPlayAni = false;
    btn_back.onClick(() => this.close());
    label_title.text = name;
    btn_detail.onClick(() => open('LyGuideDetail', { title: name, detail: LocaleData.getActivityXml(ACTIVITY_ID.INVASION)?.desc ?? '' }));
    btn_reward.onClick(() => open('LyActivityInvasionReward'));
    // The board opens from within the answer because it needs the ranks as soon as it is created.
    btn_rank.onClick(() => this.ask('getInvasionRank', { from: 1, to: 200 }, board => open('LyActivityInvasionRank', board)));
    btn_battle.onClick(() => this.#fight());
    PointRedData.getInstance().registerPoint(btn_battle, PointRedType.LyActivityInvasionBattle);
    // A first call by hand fills the clock at once; the interval alone would leave it empty for a
    // second.
    this.#tick();
    this.setInterval(() => this.#tick(), 1000);
    this.#showInvader();
    // News may bring another phase, so the invader is looked up again and not remembered from the
    // opening.
    this.watchActivity(ACTIVITY_ID.INVASION, () => behindClouds(this, () => this.#showInvader()));
  }

  /** The answer to a fight may have been lost with the line. */
  override redraw(): void {
    this.#showInvader();
  }

  /** Until the day is settled. */
  #tick(): void {
    // Server time comes in seconds while getNextDateTime works in milliseconds, so it is
    // multiplied first and the difference divided again: 3600000 left becomes 3600 for the label.
    const now = model().getServerTime() * 1000;
    this.parts.group_main.parts.label_time.text = splitTimeString((getNextDateTime(now) - now) / 1000);
  }

  #showInvader(): void {
    const { loader_poster, label_monster, list_item, label_count, btn_battle, loader_spine_role, loader_spine_pet } =
      this.parts.group_main.parts;
    const left = getRemainCount();
    // The total is put together from both counters: with 2 left and 1 counted as fought, the label
    // reads 2 of 3.
    const most = left + getChallengeCount();
    label_count.text = stringFormat(texts.STR11, [getEnoughColorToHEX(left > 0), left, most]);
    btn_battle.grayed = left <= 0;

    const invader = invaderNow();
    // The id field may name several monsters parted by commas, and the first one is shown: '7,8'
    // gives '7'.
    const monster = LocaleData.getMonsterProto(invader?.monsterId.split(',')[0]);
    // The count and the button are already up to date here, so a missing table row holds back the
    // invader's picture, name and drops but not the tries.
    if (!invader || !monster) return;
    loader_poster.url = `ui://CCommonBG/${invader.img_poster}`;
    label_monster.text = monster.monster_name;
    const drops = getBonuseItemsByBonusesId(invader.bonusesId);
    list_item.itemRenderer = (index, cell) => {
      const drop = drops[index];
      // The spread makes a copy with an empty count, so the cell shows no number and the entry in
      // drops keeps its own.
      setUIGroupItem(drop && { ...drop, count: '' }, cell);
    };
    list_item.numItems = drops.length;
    this.#invader.loadSpineByModelId(null, loader_spine_role, monster.modelId);
    // A pet id of a single character, like an empty one, means no pet. The loader is then freed,
    // or the pet of an earlier invader would stay beside the new one.
    const pet = monster.pet_id.length > 1 ? single(LocaleData.getPetProto(monster.pet_id)) : undefined;
    if (pet) this.#pet.loadSpineByModelId(null, loader_spine_pet, pet.modelId);
    else loader_spine_pet.freeSpine();
  }

  #fight(): void {
    // Counted again at the click, and without a try left the player gets a tip and no request goes
    // out.
    if (getRemainCount() <= 0) {
      showMsgTip(texts.STR12);
      return;
    }
    // By the time of the answer another one may stand there.
    const { img_battle = '' } = invaderNow() ?? {};
    this.ask('challengeInvasion', {}, ({ battleResult, damage, bonusesResultArr }) => {
      // Without a bonus the key is left out of resultParams altogether, instead of being passed on
      // as undefined or empty.
      const bonuseString = bonusesResultArr && model().bonusesResultsToString(bonusesResultArr);
      const typeInfo = { type: BATTLE_TYPE.INVASION, damage };
      openAnew('LyBattleMain', { img_battle, resultParams: { battleResult, ...(bonuseString ? { bonuseString } : {}), typeInfo } });
    });
  }
}
