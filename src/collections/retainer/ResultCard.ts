import type { EliteMonsterDebris } from '#generated/messages';
import { ease } from '../../engine/ease';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { getQualityColor } from '../../shared/ui/colours';
import { playOnce, showSpine } from '../../shared/ui/effects';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyEliteDrawReward.ui';

type Cell = GComponent<PartsOf<typeof ui>['list_all']['cell']['parts']>;

const height = 1200;
/** Every second card lies a little lower. */
const lower = 40;
/** The glow around a card and the light in which it turns, by quality. */
const lights: Readonly<Record<string, readonly [edge: string, flash: string]>> = {
  2: ['lv', '1'],
  3: ['lan', '2'],
  4: ['zi', '3'],
  5: ['cheng', '4'],
  6: ['hong', '5'],
};

/** One who has left his card: it falls with its back up, and turns over. */
export class ResultCard {
  readonly #screen: ViewLayer;
  readonly #cell: Cell;
  readonly #place: number;
  readonly #left: EliteMonsterDebris;
  readonly #figure = new SpinePlayer();
  /** The next card may turn while this one still falls. */
  readonly #tweens: { kill(): void }[] = [];
  #isTurned = false;

  constructor(screen: ViewLayer, cell: Cell, place: number, left: EliteMonsterDebris) {
    this.#screen = screen;
    this.#cell = cell;
    this.#place = place;
    this.#left = left;
    const { n9, loader_qua, loader_di, label_count, loader_card, loader_3deffect, loader_icon } = cell.parts;
    // Its face is there from the start, behind the back, so that nothing has to be fetched when it turns.
    n9.visible = true;
    loader_icon.visible = false;
    loader_qua.url = `ui://LyEliteMonster/frame_get${this.#quality}`;
    loader_di.url = `ui://LyEliteMonster/frame_getD${this.#quality}`;
    label_count.text = left.debrisCount;
    label_count.color = getQualityColor(this.#quality);
    loader_card.freeSpine();
    loader_3deffect.freeSpine();
    this.#figure.loadSpineByModelId(() => this.#pose(), loader_icon.parts.loader_icon, this.#who?.modelId ?? '');
  }

  fall(landed: () => void): void {
    const rest = this.#rest;
    this.#cell.setScale(1);
    this.#cell.y = rest - height;
    const tween = this.#screen.viewTween(this.#cell).delay(0.1 * this.#place);
    this.#tweens.push(tween.to(0.7, { y: rest }, { easing: ease.BackInOut }).call(landed).start());
  }

  turn(done: () => void): void {
    const tween = this.#screen
      .viewTween(this.#cell)
      .delay(0.25 * this.#place)
      .to(0.25, { scaleX: 0 });
    this.#tweens.push(
      tween
        .call(() => this.#show())
        .to(0.2, { scaleX: 1 })
        .call(done)
        .start(),
    );
  }

  /** Lies where it belongs at once, with its face up. */
  finish(): void {
    for (const tween of this.#tweens) tween.kill();
    this.#cell.setScale(1);
    this.#cell.y = this.#rest;
    if (!this.#isTurned) this.#show();
  }

  get #rest(): number {
    return this.#place % 2 ? 0 : lower;
  }
  get #who() {
    return LocaleData.getEliteMonsterByDebrisid(this.#left.debrisProtoId);
  }
  get #quality(): string {
    return this.#who?.quality ?? '';
  }
  /** A single fragment is nothing to celebrate. */
  get #isRare(): boolean {
    return this.#left.debrisCount > 1;
  }

  #show(): void {
    const { n9, loader_icon, loader_card, loader_3deffect } = this.#cell.parts;
    this.#isTurned = true;
    n9.visible = false;
    loader_icon.visible = true;
    this.#pose();
    const [edge, flash] = lights[this.#quality] ?? [];
    if (!this.#isRare || !edge || !flash) return;
    showSpine(loader_3deffect, 'jm_menke_biankuang_tx', { animation: edge });
    playOnce(loader_card, 'jm_menke_fanpai', flash);
  }

  /** Whoever is here in full moves; a fragment shows a still picture. */
  #pose(): void {
    this.#figure.setTimeScale(this.#isTurned && this.#isRare ? 1 : 0);
  }
}
