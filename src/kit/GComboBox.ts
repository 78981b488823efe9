import type { ComponentData } from './data';
import { Events, GEvent } from './events';
import { GButton } from './GButton';
import type { GComponent } from './GComponent';
import { GList } from './GList';
import { GRoot } from './GRoot';
import { makers } from './makers';
import type { Parts } from './parts';

/**
 * One of several texts, chosen from a list that opens beside it. Tells `Events.STATUS_CHANGED` when the player has chosen,
 * and `Events.OPEN` when the rows stand in `list`.
 */
export class GComboBox<out P extends Parts = Parts> extends GButton<P> {
  /** What each text stands for. */
  values: readonly string[] = [];
  #items: readonly string[] = [];
  #selected = -1;
  #dropdownUrl = '';
  #rows = 6;
  #dropdown: GComponent | null = null;

  get items(): readonly string[] {
    return this.#items;
  }
  set items(value: readonly string[]) {
    this.#items = value;
    this.#show();
  }

  /** Setting it by code tells nobody. */
  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(value: number) {
    this.#selected = value;
    this.#show();
  }

  /** The value of the chosen text. */
  get value(): string {
    return this.values[this.#selected] ?? '';
  }
  set value(value: string) {
    this.selectedIndex = this.values.indexOf(value);
  }

  /** The rows, once it was opened. */
  get list(): GList | null {
    const list = this.#dropdown?.getChild('list');
    return list instanceof GList ? list : null;
  }

  override construct(data: ComponentData): void {
    super.construct(data);
    this.#dropdownUrl = data.combo?.dropdown ?? '';
    this.#rows = data.combo?.rows ?? 6;
  }

  protected override clicked(event: GEvent): void {
    const answered = event.answered;
    super.clicked(event);
    if (!answered) this.open();
  }

  open(): void {
    if (this.isDisposed || !this.#dropdownUrl) return;
    const dropdown = this.#dropdown ?? makers.fromUrl(this.#dropdownUrl);
    this.#dropdown = dropdown;
    const { list } = this;
    if (!list) return;
    list.itemRenderer = (index, row) => {
      if (!(row instanceof GButton)) return;
      row.title = this.#items[index] ?? '';
      row.selected = index === this.#selected;
    };
    list.offAll(Events.CLICK_ITEM);
    list.on(Events.CLICK_ITEM, event => this.#choose(event.index));
    list.numItems = this.#items.length;
    const frame = dropdown.height - list.height;
    list.resizeToFit(this.#rows);
    const { height } = list;
    dropdown.height = frame + height;
    list.height = height;
    dropdown.width = this.width;
    GRoot.inst.showPopup(dropdown, this, undefined, true);
    this.emit(Events.OPEN, new GEvent(Events.OPEN, this));
  }

  protected override disposed(): void {
    super.disposed();
    this.#dropdown?.dispose();
  }

  #choose(index: number): void {
    if (this.#dropdown) GRoot.inst.hidePopup(this.#dropdown);
    if (index === this.#selected) return;
    this.selectedIndex = index;
    this.emit(Events.STATUS_CHANGED, new GEvent(Events.STATUS_CHANGED, this));
  }

  #show(): void {
    const text = this.#items[this.#selected];
    if (text !== undefined) this.title = text;
  }
}
