/*
 * Runs the ceremony for a treasure that was won: it grows into view, and the player drags it down
 * into a case. The start of a drag stops the arrival and the hints, each move turns the remaining
 * height into size and light, and letting go either keeps the treasure or puts everything back and
 * waits again. The case plays 'Open', 'Stand' and 'Close' along the way. Only the end of 'Close'
 * calls doneCall and closes the view.
 */
import type { GoldFingerList } from '#generated/tables';
import { ease } from '../../engine/ease';
import type { Node } from '../../engine/node';
import { AudioManager } from '../../foundation/AudioManager';
import type { FguiGTween } from '../../foundation/FguiGTween';
import { Events } from '../../kit/events';
import type { GObject, Point } from '../../kit/GObject';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playOnce } from '../../shared/ui/effects';
import { coverUIToRootPos } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { AUDIO_SOURCE, UI_EFF_NAME } from '../../vocabulary/constants/resources';
import type ui from './LyGoldFingerSucc.ui';
import { nameUrl, showSplendour } from './marvels';

interface Params {
  readonly goldItem: GoldFingerList;
  /** Once the case has closed over it. */
  readonly doneCall?: () => void;
}

/** So long the player may look before a hand shows what to do. */
const patience = 2000;
/** A treasure that is let go so close to the lower edge falls into its case. */
const reach = 100;
/** Seconds that it falls. */
const fall = 0.25;
/** So small it is when it arrives there. */
const smallest = 0.2;

/** A supreme treasure has been won. The player lays it into its case, and only that ends the ceremony. */
export class LyGoldFingerSucc extends ViewLayer<typeof ui> {
  readonly #case = new SpinePlayer();
  #doneCall: (() => void) | undefined;
  /**
   * The resting place, read before any drag. #prepareHints works out the hand's way from it, and a
   * missed drop returns to it.
   */
  #start: Point = { x: 0, y: 0 };
  /**
   * The timer of the hints that are still to come. #take clears it, so that no hand appears during
   * a drag.
   */
  #hint = 0;
  /**
   * Stays undefined until the figure has loaded, hence the optional call in #take.
   */
  #arrival: FguiGTween<Node> | undefined;
  #blink!: FguiGTween<GObject>;
  #wave!: FguiGTween<GObject>;

  onViewCreate({ goldItem, doneCall }: Params): void {
    AudioManager.playEFT(AUDIO_SOURCE.EFT_GETITEM);
    this.#doneCall = doneCall;
    const { parts } = this.parts.group_main;
    const { loader_name, label_right, loader_spine, loader_spine_main } = parts;
    loader_name.url = nameUrl(goldItem, true);
    label_right.text = goldItem.tip;
    showSplendour(parts, UI_EFF_NAME.spine_baoxia_liusha);
    new SpinePlayer().loadSpine(() => this.#arrive(), loader_spine_main, goldItem.spineName);
    this.#case.loadSpine(() => this.#open(), loader_spine, UI_EFF_NAME.spine_jinshouzhi_z);
    this.#start = { x: loader_spine_main.x, y: loader_spine_main.y };
    this.#prepareHints();
    this.#wait();
    loader_spine_main.draggable = true;
    loader_spine_main.on(Events.DRAG_START, () => this.#take());
    loader_spine_main.on(Events.DRAG_MOVE, () => this.#follow());
    loader_spine_main.on(Events.DRAG_END, () => this.#letGo());
  }

  /** It comes nearer until it fills the frame. */
  #arrive(): void {
    const { content } = this.parts.group_main.parts.loader_spine_main;
    if (!content) return;
    // Without this the figure would already stand at full size and the tween would have nothing to
    // grow.
    this.#shrink(smallest);
    this.#arrival = this.viewTween(content.node).to(0.6, { scaleX: 1, scaleY: 1 }, { easing: ease.BackOut }).start();
  }

  #open(): void {
    this.#case.playAnimation('Open', false);
  }

  // ---- a hand shows the way to who waits

  #prepareHints(): void {
    const { label_desc, img_hand, loader_spine_main, bounds } = this.parts.group_main.parts;
    const half = loader_spine_main.height / 2;
    // The hand is centred on the treasure's middle. With a start at y 100, a treasure 200 high, a
    // hand 40 high and bounds 700 high, it moves from 100 + 100 - 20 = 180 to 100 + 700 - 100 - 20
    // = 680.
    const from = this.#start.y + half - img_hand.height / 2;
    const to = this.#start.y + bounds.height - half - img_hand.height / 2;
    // Both tweens are only built here. #wait starts them, and starts the same two again after a
    // missed drop.
    this.#blink = this.viewTween<GObject>(label_desc).to(1, { alpha: 0 }).to(1, { alpha: 1 }).repeat();
    this.#wave = this.viewTween<GObject>(img_hand)
      .to(1, { y: to }, { easing: ease.QuadOut })
      .delay(1)
      .to(0.1, { y: from }, { easing: ease.QuadOut })
      .repeat();
    img_hand.y = from;
  }

  #wait(): void {
    const { label_desc, img_hand } = this.parts.group_main.parts;
    label_desc.visible = img_hand.visible = false;
    // The text's alpha goes back to 1 because a blink that was cut short or a drag may have left
    // it faded.
    this.#hint = this.setTimeout(() => {
      label_desc.visible = img_hand.visible = true;
      label_desc.alpha = 1;
      this.#blink.start();
      this.#wave.start();
    }, patience);
  }

  // ---- the way into the case

  #take(): void {
    const { bounds, loader_spine_main, img_hand } = this.parts.group_main.parts;
    const from = coverUIToRootPos(bounds);
    // The opposite corner is converted as well and the size taken from the difference, so that
    // dragBounds holds root coordinates throughout.
    const to = coverUIToRootPos(bounds, { x: bounds.width, y: bounds.height });
    loader_spine_main.dragBounds = { ...from, width: to.x - from.x, height: to.y - from.y };
    this.clearTimeout(this.#hint);
    // The arrival writes the same scale as #follow, so the two would work against each other if it
    // ran on.
    this.#arrival?.kill();
    this.#blink.kill();
    this.#wave.kill();
    img_hand.visible = false;
    this.#case.playAnimation('Stand', true);
  }

  /** How far it still is above the lower edge of its way. */
  get #height(): number {
    const { bounds, loader_spine_main } = this.parts.group_main.parts;
    return bounds.y + bounds.height - loader_spine_main.y - loader_spine_main.height;
  }

  #follow(): void {
    const { bounds, loader_spine_main, label_desc } = this.parts.group_main.parts;
    // Runs from 1 at the top of the bounds to 0 at their lower edge. Half way down, the scale is
    // 0.8 * 0.5 + 0.2 = 0.6. The bounds have to be taller than the treasure, or the divisor is not
    // positive.
    const way = this.#height / (bounds.height - loader_spine_main.height);
    this.#shrink((1 - smallest) * way + smallest);
    label_desc.alpha = way;
    this.#shine(way);
  }

  /**
   * Scales the content inside the loader and not the loader itself, whose height #height relies
   * on. Until the figure has loaded it does nothing.
   */
  #shrink(scale: number): void {
    const { content } = this.parts.group_main.parts.loader_spine_main;
    if (content) content.node.scaleX = content.node.scaleY = scale;
  }

  /** The light around it goes with it. */
  #shine(alpha: number): void {
    const { loader_spine_frame, loader_spine_star } = this.parts.group_main.parts;
    loader_spine_frame.alpha = loader_spine_star.alpha = alpha;
  }

  #letGo(): void {
    // A drop exactly 100 above the edge still counts. From any higher, place, size, light and case
    // return to their state before the drag.
    if (this.#height <= reach) {
      this.#keep();
      return;
    }
    this.parts.group_main.parts.loader_spine_main.setPosition(this.#start.x, this.#start.y);
    this.#shrink(1);
    this.#shine(1);
    this.#open();
    this.#wait();
  }

  /** It falls in, light bursts out, and the lid closes. */
  #keep(): void {
    const { group_main } = this.parts;
    const { loader_spine_main, loader_spine_burst } = group_main.parts;
    // Touch ends first, because a second drag during the fall could run #keep again and with it
    // doneCall.
    group_main.touchable = false;
    const { content } = loader_spine_main;
    // Shrinks over the same 0.25 seconds as the fall below, so the treasure vanishes just as it
    // arrives.
    if (content) this.viewTween(content.node).to(fall, { scaleX: 0, scaleY: 0 }, { easing: ease.QuadIn }).start();
    this.viewTween<GObject>(loader_spine_main)
      .to(fall, { x: this.#start.x, y: loader_spine_burst.y - loader_spine_main.height / 2 }, { easing: ease.QuadIn })
      .call(() => {
        AudioManager.playEFT(AUDIO_SOURCE.EFF_EQUIP_DOWNHERO);
        playOnce(loader_spine_burst, 'jm_zhanlizengjia02', 'Stand');
      })
      .start();
    // Starts together with the fall and does not wait for it. doneCall runs before close, while
    // the view is still open.
    this.#case.playAnimation('Close', false, 0, null, () => {
      this.#doneCall?.();
      this.close();
    });
  }
}
