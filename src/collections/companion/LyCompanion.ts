/*
 * Runs a screen with two pages, friends and outings, and answers for its red points without being
 * open. On creation it wires the buttons, then keeps a function that shows the friends and an
 * `Outings` object; `redraw` runs both. A change of stamina shows the outings anew and leaves the
 * friends alone.
 */
import { AudioManager } from '../../foundation/AudioManager';
import type { GuideLines } from '../../foundation/guide';
import { open } from '../../foundation/views';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { GUIDE_TYPE, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import { canDuel, isReady, model, player } from './companions';
import { wireFriends } from './friends';
import type ui from './LyCompanion.ui';
import { Outings } from './Outings';

const texts = StrVal.LYCOMPANION;

/** The player's friends among the beasts, and the places where they are met. */
export class LyCompanion extends ViewLayer<typeof ui> {
  static readonly guides: GuideLines<typeof ui> = {
    [GUIDE_TYPE.COMPANION_EXPLORE]: [{ find: ({ main }) => main.parts.btn_yl }, { find: ({ main }) => main.parts.btn_addExploreStamina }],
  };

  /** A guide that leads in here does not wait for the screen to open. */
  static isSkipPlayAni = false;

  /** Somebody can be befriended. */
  static isViewRedPoint(): boolean {
    // The system is asked first, so the player's companion data is not read while it is inactive.
    return model().isActivationSys(SYSYTEM_ID.companion) && player().companionData.companionCounter.some(isReady);
  }
  static isViewRedPointBattle(): boolean {
    return model().isActivationSys(SYSYTEM_ID.companion) && player().companionData.companions.some(canDuel);
  }

  /**
   * Both are set in `onViewCreate`, which the `!` promises to the type checker; `redraw` fails if
   * it runs earlier.
   */
  #showFriends!: () => void;
  #outings!: Outings;

  onViewCreate(): void {
    const { btn_close, main } = this.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    // The flag is static and outlives the view, so it is used up here; otherwise later openings
    // would go without the animation too.
    if (LyCompanion.isSkipPlayAni) LyCompanion.isSkipPlayAni = false;
    else playCommonGroupAni(main);
    btn_close.onClick(() => this.close());
    main.parts.btn_close1.onClick(() => this.close());
    this.#wireTabs();
    this.#showFriends = wireFriends(main);
    this.#outings = new Outings(this, () => this.redraw());
    // Has to come after the two assignments above, which it uses.
    this.redraw();
    this.registerRequest(() => this.#outings.show(), 'onExploreStaminaChange');
  }

  #wireTabs(): void {
    const { c1, btn_xy, btn_yl, btn_what, btn_what2, label_bxl } = this.parts.main.parts;
    const { companionGameplayGuide, exploreGameplayGuide } = LocaleData.getCompanionRoot();
    label_bxl.text = texts.STR13;
    btn_xy.onClick(() => {
      label_bxl.text = texts.STR13;
    });
    btn_yl.onClick(() => {
      // The heading changes with the click and not with `c1`. While outings are inactive, the
      // notice appears, `c1` goes back to the first tab and the heading is left as it was.
      if (model().isActivationSys(SYSYTEM_ID.COMPANION_EXPLORE)) label_bxl.text = texts.STR41;
      else {
        onShowActivationTisp(SYSYTEM_ID.COMPANION_EXPLORE);
        c1.selectedIndex = 0;
      }
    });
    btn_what.onClick(() => open('LyGuideDetail', { title: texts.STR54, detail: companionGameplayGuide }));
    btn_what2.onClick(() => open('LyGuideDetail', { title: texts.STR55, detail: exploreGameplayGuide }));
  }

  override redraw(): void {
    this.#showFriends();
    this.#outings.show();
  }
}
