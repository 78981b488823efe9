import { GTween } from '../engine/tween';
import type { Controller } from './Controller';
import type { Gear, GearValue } from './data';
import type { GearProperty, GObject } from './GObject';

interface Wheel {
  readonly property: GearProperty;
  readonly controller: Controller;
  /** Page → value; the own value stands at -1 and for every page that says nothing. */
  readonly pages: Map<number, GearValue>;
  readonly tween: number;
}

/** What the pages of its component change on one object. What code sets belongs to the page that is shown then. */
export class Gears {
  readonly #wheels: Wheel[] = [];
  readonly owner: GObject;
  #turning = false;

  constructor(owner: GObject, data: readonly Gear[], controllerOf: (name: string) => Controller | undefined) {
    this.owner = owner;
    for (const gear of data) {
      const controller = controllerOf(gear.controller);
      if (!controller) continue;
      const pages = new Map(Object.entries(gear.pages).map(([page, value]): [number, GearValue] => [Number(page), value]));
      const own = owner.readGear(gear.property);
      if (own !== undefined) pages.set(-1, own);
      this.#wheels.push({ property: gear.property, controller, pages, tween: gear.tween ?? 0 });
    }
  }

  /** Whether the pages shown now let it be seen. */
  get shown(): boolean {
    return this.#wheels.every(({ property, controller, pages }) => property !== 'visible' || pages.get(controller.selectedIndex) !== false);
  }

  turn(controller: Controller, animated = true): void {
    for (const wheel of this.#wheels) {
      if (wheel.controller !== controller) continue;
      if (wheel.property === 'visible') this.owner.refreshVisible();
      else this.#apply(wheel, animated);
    }
  }

  /** Code changed this property: the page keeps it. */
  note(property: GearProperty): void {
    if (this.#turning) return;
    for (const wheel of this.#wheels) {
      if (wheel.property !== property) continue;
      const value = this.owner.readGear(property);
      if (value !== undefined) wheel.pages.set(pageOf(wheel), value);
    }
  }

  /** The owner followed its parent: all pages follow. */
  shift(x: number, y: number, width: number, height: number): void {
    for (const { property, controller, pages } of this.#wheels) {
      if (property !== 'place' && property !== 'size') continue;
      const by = property === 'place' ? [x, y] : [width, height];
      for (const [page, value] of pages) {
        // The page that is shown has noted it already.
        if (typeof value !== 'object' || page === controller.selectedIndex) continue;
        if (page === -1 && !pages.has(controller.selectedIndex)) continue;
        pages.set(
          page,
          value.map((part, index) => part + (by[index] ?? 0)),
        );
      }
    }
  }

  #apply(wheel: Wheel, animated: boolean): void {
    const value = wheel.pages.get(wheel.controller.selectedIndex) ?? wheel.pages.get(-1);
    if (value === undefined) return;
    const from = this.owner.readGear(wheel.property);
    GTween.kill(wheel);
    if (!animated || !wheel.tween || typeof value !== 'object' || typeof from !== 'object') {
      this.#write(wheel, value);
      return;
    }
    GTween.to(0, 1, wheel.tween)
      .setTarget(wheel)
      .onUpdate(({ value: share }) => {
        if (this.owner.isDisposed) GTween.kill(wheel);
        else
          this.#write(
            wheel,
            value.map((end, index) => (from[index] ?? end) + (end - (from[index] ?? end)) * share),
          );
      });
  }

  #write(wheel: Wheel, value: GearValue): void {
    this.#turning = true;
    this.owner.writeGear(wheel.property, value);
    this.#turning = false;
  }
}

/** The page that a value set by code belongs to. */
const pageOf = ({ controller, pages }: Wheel): number => (pages.has(controller.selectedIndex) ? controller.selectedIndex : -1);
