import type { GLoader } from '../../kit/GLoader';
import type { GLoader3D } from '../../kit/GLoader3D';
import { SpinePlayer } from '../../shared/SpinePlayer';
import { playOnce } from '../../shared/ui/effects';

const steps = 'jm_menke_shangzheng';

/** One place of the team: whoever stands there comes and goes with a cloud of dust. */
export class Stand {
  readonly #sign: GLoader;
  readonly #place: GLoader3D;
  readonly #dust: GLoader3D;
  readonly #figure = new SpinePlayer();
  #modelId = '';

  constructor(sign: GLoader, place: GLoader3D, dust: GLoader3D) {
    this.#sign = sign;
    this.#place = place;
    this.#dust = dust;
  }

  /** Without a model the place is empty. */
  show(modelId = ''): void {
    const before = this.#modelId;
    if (modelId === before) return;
    this.#modelId = modelId;
    this.#sign.visible = !modelId;
    if (!modelId) {
      this.#figure.clearPlayer();
      playOnce(this.#dust, steps, 'xiazhen');
    } else if (before) this.#stand();
    else playOnce(this.#dust, steps, 'shangzhen', () => this.#stand());
  }

  #stand(): void {
    if (this.#modelId) this.#figure.loadSpineByModelId(null, this.#place, this.#modelId);
  }
}
