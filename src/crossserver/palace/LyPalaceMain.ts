/*
 * Runs the mountain: a house opens the room of its palace, the big button gives the daily like,
 * and red points mark what can still be liked. Houses and palaces are matched by position alone,
 * the first button with the first row of the table. Creating the view wires the buttons, scrolls
 * to the first palace that can be liked and then plays the arrival. Later changes pass through one
 * method that repaints the marks, and its result tells where to scroll.
 */
import type { GuideLines } from '../../foundation/guide';
import { open, statics } from '../../foundation/views';
import { series } from '../../kit/series';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { leadToChat, showNewestLine } from '../../shared/ui/chat';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import type ui from './LyPalaceMain.ui';
import { isPalaceOpen, likeState, model, showLike, texts, thank, tryLike } from './palaces';

/**
 * Without an id this asks for the like of the hall, with one for that palace. Any state other than
 * open counts as no.
 */
const canLike = (palaceId?: string): boolean => model().getSelfPalaceLike(palaceId) === likeState.open;

/** The mountain with the fifteen palaces of those who have won a title. */
export class LyPalaceMain extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.PALACE]: { find: ({ btn_dianzan }) => btn_dianzan },
  };
  /** The tutorial leads here without a pause. */
  static isSkipPlayAni = false;

  /**
   * Static, like the one for the rooms, so a red point elsewhere can be worked out while this view
   * is closed.
   */
  static isViewRedPointDianZan(): boolean {
    return isPalaceOpen() && canLike();
  }
  static isViewRedPointRoom(): boolean {
    // One palace that can still be liked is enough.
    return isPalaceOpen() && LocaleData.getPalaceItems().some(({ id }) => canLike(id));
  }

  onViewCreate(): void {
    const { btn_close, btn_detail, btn_shenyu, btn_xuanjinsi, btn_dianzan, group_chat, group_main } = this.parts;
    showSpine(group_main.parts.loader_spine, 'cj_cuiweibang', { animation: 'Stand' });
    // A house beyond the end of the table keeps an empty title, and its tap does nothing.
    for (const [index, button] of this.#houses.entries()) {
      const palaceItem = LocaleData.getPalaceItems()[index];
      button.title = palaceItem?.name ?? '';
      button.onClick(() => palaceItem && open('LyPalaceRoom', { palaceItem }));
    }
    btn_close.onClick(() => this.close());
    btn_detail.onClick(() => open('LyGuideDetail', { title: texts.STR12, detail: LocaleData.getPalaceRoot().detail }));
    btn_shenyu.onClick(() => open('LyGuideDetail', { title: texts.STR1, detail: statics('LyGuideDetail')?.getTiandaoDesc() }));
    btn_xuanjinsi.onClick(() => open('LyPalaceShop'));
    btn_dianzan.onClick(() => tryLike(() => this.#like()));
    leadToChat(group_chat, { activityId: null });
    // Repaints the marks without scrolling, so the mountain does not move under somebody who is
    // looking around.
    this.registerRequest(() => this.#showLikes(), 'onPalaceMyInfoChange');
    this.#leadToLike();
    this.#arrive();
  }
  override onViewShowFront(): void {
    this.#leadToLike();
  }
  override redraw(): void {
    this.#showLikes();
  }
  /**
   * The two flags are independent, and a call without arguments does nothing.
   */
  override onViewUpdate({ isChatRoomMsg, isRenewed }: { readonly isChatRoomMsg?: boolean; readonly isRenewed?: boolean } = {}): void {
    if (isChatRoomMsg) showNewestLine(this.parts.group_chat);
    if (isRenewed) this.#leadToLike();
  }

  get #houses() {
    return series(this.parts.group_main, 'btn_house');
  }

  /** The palaces come out of the fog. */
  #arrive(): void {
    // The flag is used up by one opening; the next one plays the clouds again.
    if (LyPalaceMain.isSkipPlayAni) {
      LyPalaceMain.isSkipPlayAni = false;
      return;
    }
    const setShown = (isShown: boolean) => {
      for (const button of this.#houses) button.visible = isShown;
    };
    const panel = this.getUiPanel();
    setShown(false);
    // Touch comes back only through arrived, so each way on from here has to end there.
    panel.touchable = false;
    const arrived = () => {
      // Shown here once more, so the houses are there at the end whether or not the earlier
      // callback has run.
      setShown(true);
      panel.touchable = true;
    };
    new SpinePlayer().loadSpine(
      clouds =>
        clouds.playAnimation(
          'animation',
          false,
          0,
          () => setShown(true),
          () => {
            clouds.clearPlayer();
            arrived();
          },
        ),
      this.parts.loader_yunwu,
      'cj_yunwu_guochang',
    );
  }

  /** Shows what can still be liked today: the hall, and which palaces. Answers those. */
  #showLikes() {
    showLike(this.parts.btn_dianzan);
    // The filter also does work: it visits each house and sets its red point, then hands back
    // those still open, in the order of their numbers.
    return this.#houses.filter((button, index) => {
      const isOpen = canLike(LocaleData.getPalaceItems()[index]?.id);
      PointRedData.getInstance().updateManualPoint(button, isOpen);
      return isOpen;
    });
  }
  /** The same, and goes to the first of the palaces. */
  #leadToLike(): void {
    const { scrollPane } = this.parts.group_main;
    const [first] = this.#showLikes();
    // Puts the house a third of the way down the view. The fifth palace lies at y 788, so with a
    // view height of 1334 the target is 788 - 444.7 = 343.3.
    if (first && scrollPane) scrollPane.to(0, first.y - scrollPane.viewHeight / 3, true);
  }

  #like(): void {
    // Type 1 is the hall and needs no palace; a room sends type 2 with its id.
    this.ask('palaceLike', { likeType: 1 }, ({ stone, buffId }) => {
      showLike(this.parts.btn_dianzan);
      // The first palace in table order that has a holder. If all are empty, thank gets no id.
      const highest = LocaleData.getPalaceItems().find(({ id }) => model().getPalaceInfos(id).length);
      // The buff waits until the thanks are over, and opens only if the reply names one.
      thank(highest?.id, stone, () => buffId && open('LyPalaceBuffStart', { buffId }));
    });
  }
}
