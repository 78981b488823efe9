import { guard } from '../engine/report';
import type { GEvent } from './events';
import type { GObject } from './GObject';
import { GTextField } from './GTextField';
import type { LinkArea, Piece } from './typeset';

/**
 * A text that reads `<color=#…> <size=…> <b> <i> <u> <outline> <br/>` as well, and links: a tap on
 * `<on click='onClick' param='…'>` calls `onClick(event, param)` of the components on its node.
 */
export class GRichTextField extends GTextField {
  override hitTest(x: number, y: number): GObject | null {
    if (!this.touchable || !this.shown) return null;
    const point = this.fromParent(x, y);
    return this.#linkAt(point.x, point.y) ? this : super.hitTest(x, y);
  }

  override click(event: GEvent): void {
    super.click(event);
    const point = this.globalToLocal(event.x, event.y);
    const link = this.#linkAt(point.x, point.y);
    if (!link) return;
    for (const component of this.node.components) guard(() => component.onClick?.(event, link.link));
  }

  protected override pieces(): readonly Piece[] {
    return this.read(this.text, true, true);
  }

  #linkAt(x: number, y: number): LinkArea | undefined {
    return this.links.find(area => x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height);
  }
}
