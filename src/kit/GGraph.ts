/*
 * Draws a rectangle by giving its node one shape description, built anew whenever colour, opacity
 * or size changes; gears can read and set the colour.
 */
import type { ChildData, GearValue } from './data';
import { type GearProperty, GObject } from './GObject';

/** A plain coloured rectangle. */
export class GGraph extends GObject {
  #color = 0;
  #opacity = 1;
  #radius = 0;

  get color(): number {
    return this.#color;
  }
  set color(value: number) {
    this.#color = value;
    this.#draw();
    // A colour set by code thereby belongs to the page that is shown.
    this.noteGear('color');
  }
  get opacity(): number {
    return this.#opacity;
  }
  set opacity(value: number) {
    this.#opacity = value;
    this.#draw();
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind !== 'shape') return;
    // Written to the fields and not through the setters, so that it is drawn once, with all three
    // values, and no gear is noted.
    this.#color = data.color;
    this.#opacity = data.opacity ?? 1;
    this.#radius = data.radius ?? 0;
    this.#draw();
  }

  override covers(x: number, y: number): boolean {
    // At opacity 0 it covers nothing, wherever the point lies.
    return this.#opacity > 0 && this.drawnAt(x, y);
  }

  override readGear(property: GearProperty): GearValue | undefined {
    return property === 'color' ? this.#color : super.readGear(property);
  }
  override writeGear(property: GearProperty, value: GearValue): void {
    if (property === 'color' && typeof value === 'number') this.color = value;
    else super.writeGear(property, value);
  }

  protected override sized(): void {
    // The description holds a copy of the size, which would otherwise stay the old one.
    this.#draw();
  }

  #draw(): void {
    this.node.content = {
      kind: 'shape',
      width: this.width,
      height: this.height,
      color: this.#color,
      alpha: this.#opacity,
      radius: this.#radius,
    };
  }
}
