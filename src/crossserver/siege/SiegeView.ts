import { ViewLayer } from '../../foundation/ViewLayer';
import type { Layout } from '../../kit/parts';

/** Shows the siege's record, also when a new phase or a new connection has brought another one. */
export class SiegeView<L extends Layout> extends ViewLayer<L> {
  override onViewUpdate(): void {
    this.redraw();
  }
}
