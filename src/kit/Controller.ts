import type { ControllerData } from './data';
import { Emitter, Events, GEvent } from './events';

/** Turns a component from page to page; the layout says what each page changes. */
export class Controller extends Emitter {
  readonly name: string;
  readonly pages: readonly string[];
  readonly #turned: (controller: Controller) => void;
  #selected: number;

  constructor(data: ControllerData, turned: (controller: Controller) => void) {
    super();
    this.#turned = turned;
    this.name = data.name;
    this.pages = data.pages;
    this.#selected = data.selected;
  }

  /** -1 for no page: then everything is as it was designed. */
  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(index: number) {
    if (index === this.#selected) return;
    this.#selected = index;
    this.#turned(this);
    this.emit(Events.STATUS_CHANGED, new GEvent(Events.STATUS_CHANGED, null));
  }

  get selectedPage(): string {
    return this.pages[this.#selected] ?? '';
  }
  set selectedPage(name: string) {
    this.selectedIndex = this.pages.indexOf(name);
  }
}
