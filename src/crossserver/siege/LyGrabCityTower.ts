/*
 * Runs the treasure tower, where the player opens nine chests on each tier and then moves up. The
 * server decides what is found: a press asks it, and the reply is shown at once or after the
 * opening animation, as the skip tick says. Chest draws a single niche from the shared siege
 * record, while LyGrabCityTower owns the nine chests, sends the requests and locks the screen
 * while they open. Neither keeps its own copy of the tower, so a redraw is enough after a change.
 */
import { lockMask, showMsgBox, showMsgTip, unlockMask } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getItemIconUrl, setUIGroupItem } from '../../shared/ui/cells';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { isTicked, rememberTick } from '../../shared/ui/choices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { goodOf, showItemReward } from '../../state/rewards';
import { lastTier } from '../../tables/siege';
import { bonusType } from '../../vocabulary/constants/items';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { siege, texts } from './event';
import type ui from './LyGrabCityTower.ui';

/**
 * Taken from the first niche to stand for all nine, which the layout builds with one function.
 */
type Niche = GComponent<PartsOf<typeof ui>['group_main']['parts']['group_baoxiang1']['parts']>;

const tower = () => siege()?.playerInfo;

/** One of the nine chests of a tier. */
class Chest {
  readonly #player = new SpinePlayer();
  readonly #niche: Niche;
  readonly #place: number;

  constructor(niche: Niche, place: number) {
    this.#niche = niche;
    this.#place = place;
    // rest is handed over as a callback, so the pose is chosen from the tower record at the time
    // it runs and not when the chest is made.
    this.#player.loadSpine(() => this.rest(), niche.parts.loader_spine, UI_EFF_NAME.spine_jiuchong_baoxiang);
  }

  get isOpen(): boolean {
    // Without a record, or with any other value than 1, the chest counts as closed.
    return tower()?.tower?.[this.#place] === 1;
  }
  /** Stands as the server knows it, with what was found in it. */
  show(): void {
    this.rest();
    const { group_item } = this.#niche.parts;
    // An entry holds id and count parted by a comma: '5,3' gives id '5' and count '3'. A missing
    // entry becomes '', which splits into a single empty id, and the item is then hidden.
    const [id = '', count = ''] = (tower()?.towerLog?.[this.#place] ?? '').split(',');
    group_item.visible = id !== '';
    if (id) setUIGroupItem(goodOf(id, count), group_item);
  }
  rest(): void {
    this.#player.playAnimation(this.isOpen ? 'stand_empty' : 'stand_off', true);
  }
  /**
   * Changes only the looks. isOpen still follows the record, so a later show puts the true state
   * back.
   */
  close(): void {
    this.#niche.parts.group_item.visible = false;
    this.#player.playAnimation('stand_off', true);
  }
  /** `done` is called also when the record comes anew and every chest is shown as it stands. */
  open(done: () => void): void {
    this.#player.playAnimation('open', false, 0, null, done, true);
  }
}

/** Nine tiers of nine chests. One chest of each hides the way up, and at the top waits a great prize. */
export class LyGrabCityTower extends ViewLayer<typeof ui> {
  #chests: readonly Chest[] = [];
  /** Nothing can be touched while a chest opens. */
  #isMasked = false;

  onViewCreate(): void {
    const { btn_close, group_chat, group_main } = this.parts;
    const { btn_detail, btn_reward, btn_next, btn_check_auto, btn_check_skip, loader_icon } = group_main.parts;
    btn_close.onClick(() => this.close());
    leadToChat(group_chat, { activityId: null });
    btn_detail.onClick(() => {
      const { towerName = '', detailTower = '' } = LocaleData.getGrabCityRoot() ?? {};
      open('LyGuideDetail', { title: towerName, detail: detailTower });
    });
    btn_reward.onClick(() => open('LyGrabCityTowerReward'));
    btn_next.onClick(() => this.ask('siegeTowerNext', {}, () => this.redraw()));
    // Keeps the tick under the same setting that #openChest and #search read when a reply comes.
    rememberTick(btn_check_skip, FIELD_SV.GRABCITY_SKIP);
    btn_check_auto.onClick(() => this.#offerSearch());
    loader_icon.url = getItemIconUrl(bonusType.grabCityDraw);
    // The index in this list is the chest's place, counted from 0. It picks the chest's entry in
    // the tower record and in its log.
    this.#chests = this.#niches().map((niche, place) => {
      niche.parts.graph_click.onClick(() => this.#openChest(place));
      return new Chest(niche, place);
    });
    this.redraw();
  }
  override onViewUpdate({ isRenewed }: { readonly isRenewed?: boolean; readonly isChatRoomMsg?: boolean } = {}): void {
    showNewestLine(this.parts.group_chat);
    // Updates also come for chat messages. Redrawing for those would put a chest back to rest in
    // the middle of its opening.
    if (isRenewed) this.redraw();
  }
  override onViewDestroy(): void {
    // The lock lies outside this view, so closing the view while a chest opens would otherwise
    // leave it on.
    this.#mask(false);
  }

  #niches(): readonly Niche[] {
    const { group_baoxiang1, group_baoxiang2, group_baoxiang3, group_baoxiang4, group_baoxiang5 } = this.parts.group_main.parts;
    const { group_baoxiang6, group_baoxiang7, group_baoxiang8, group_baoxiang9 } = this.parts.group_main.parts;
    const lower = [group_baoxiang6, group_baoxiang7, group_baoxiang8, group_baoxiang9];
    // The order matters: it has to follow the numbers in the names, because place 0 is sent to the
    // server as site 1.
    return [group_baoxiang1, group_baoxiang2, group_baoxiang3, group_baoxiang4, group_baoxiang5, ...lower];
  }

  override redraw(): void {
    for (const chest of this.#chests) chest.show();
    this.#count();
  }
  #count(): void {
    const { label_name, label_count, btn_next } = this.parts.group_main.parts;
    const { towerTier = 1, towerOpen } = tower() ?? {};
    label_name.text = stringFormat(texts.STR84, [towerTier]);
    // The second figure is the tier's own number: 26 held on tier 3 reads 26/3.
    label_count.text = `${GameServerData.getInstance().getValueTypeCount(bonusType.grabCityDraw)}/${towerTier}`;
    btn_next.visible = towerOpen === 1;
    btn_next.icon = `ui://LyGrabCity/${towerTier === lastTier ? 'word_chongzhibaota' : 'word_qianwangxiayiceng'}`;
  }

  #mask(isOn: boolean): void {
    // Passes on only real changes, so that lockMask and unlockMask are called in turn, although
    // #play asks for the lock again with each chest.
    if (isOn === this.#isMasked) return;
    this.#isMasked = isOn;
    if (isOn) lockMask();
    else unlockMask();
  }

  #openChest(place: number): void {
    const chest = this.#chests[place];
    if (!chest || chest.isOpen) return;
    // The server counts sites from 1, so place 0 is sent as 1 and place 8 as 9.
    this.ask('siegeTowerOpen', { site: place + 1 }, ({ bonusesResult }) => {
      // Shows this chest and the counts alone, leaving the other eight as they are. The reward
      // comes last, after any animation.
      const show = () => {
        chest.show();
        this.#count();
        showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonusesResult) });
      };
      if (isTicked(FIELD_SV.GRABCITY_SKIP)) show();
      else this.#play([chest], show);
    });
  }

  /** Opens chests one after the other. */
  #play([chest, ...others]: readonly Chest[], done: () => void): void {
    // Each finished chest calls #play with the rest. The lock holds between chests and is lifted
    // when none is left, before done runs, so the reward can be touched. An empty list goes
    // straight to done.
    this.#mask(chest !== undefined);
    if (chest) chest.open(() => this.#play(others, done));
    else done();
  }

  #offerSearch(): void {
    const { btn_check_auto } = this.parts.group_main.parts;
    // The box serves as a plain button: the tick that a press sets is taken off again at once.
    btn_check_auto.selected = false;
    // On the first tier, or without a record, there is only a tip and nothing is asked of the
    // server.
    if ((tower()?.towerTier ?? 1) <= 1) showMsgTip(texts.STR85);
    else {
      const charm = LocaleData.getItemProto(bonusType.grabCityDraw)?.name;
      showMsgBox({
        style: LyMsgBox.STYLE_TWO,
        contentText: stringFormat(texts.STR86, [charm]),
        cancelText: texts.STR87,
        confirmText: texts.STR88,
        callConfirm: () => this.#search(),
      });
    }
  }
  #search(): void {
    this.ask('siegeTowerAllOpen', {}, ({ bonusesResult }) => {
      const show = () => {
        this.redraw();
        showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonusesResult) });
      };
      if (isTicked(FIELD_SV.GRABCITY_SKIP)) {
        show();
        return;
      }
      // All nine are shown closed first, those opened earlier too, so that the whole tier plays
      // from the start. The redraw in show then puts every chest as the record has it.
      for (const chest of this.#chests) chest.close();
      this.#play(this.#chests, show);
    });
  }
}
