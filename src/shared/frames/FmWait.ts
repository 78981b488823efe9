import { atOnce } from '../../foundation/views';
import type { Layout } from '../../kit/parts';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmWait.ui';

/** Catches every touch for as long as somebody asks for it. */
class Lock<L extends Layout> extends ViewLayer<L> {
  #count = 0;

  override onViewUpdate({ count }: { readonly count: number }): void {
    this.#count += count;
    if (this.#count <= 0) atOnce.close(this.getViewUuid());
  }
}

/** The network is busy. */
export class FmWait extends Lock<typeof ui> {
  onViewCreate(): void {
    const { trans_circle } = this.parts;
    trans_circle.play(() => trans_circle.play(undefined, { times: -1, from: 2.5, to: 3.5 }));
  }
}

/** Nothing to see: an animation plays. */
export class FmMask extends Lock<Layout> {
  onViewCreate(): void {}
}
