import type { MountMounttype } from '#generated/tables';
import { Events } from '../../kit/events';
import type { GList } from '../../kit/GList';
import type { PartsOf } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import type { mountCell } from './cells.ui';
import { isUnlocked, mountNow, showCell } from './mounts';

/** The one in the middle is the second that can be seen. */
const middle = 1;
/** How much larger it is. */
const growth = 0.24;

/** All kinds of mounts in a ring. The one in the middle is looked at. */
export class MountRing {
  readonly #list: GList<PartsOf<typeof mountCell>>;
  readonly #look: (kind: MountMounttype) => void;
  readonly #kinds = LocaleData.getMountTypeItems();
  #current = -1;

  constructor(list: GList<PartsOf<typeof mountCell>>, look: (kind: MountMounttype) => void) {
    this.#list = list;
    this.#look = look;
    list.loop = true;
    list.itemRenderer = (index, cell) => {
      const kind = this.#kinds[index];
      if (!kind) return;
      showCell(cell, { modelId: kind.modelId, isLocked: !isUnlocked(mountNow(), kind), isUsed: Number(kind.id) === mountNow().tid });
      cell.parts.btn_frame.selected = index === this.#current;
      cell.parts.btn_frame.setClick(() => this.#center(index));
    };
    list.on(Events.SCROLL, () => this.#scale());
    list.on(Events.SCROLL_END, () => this.#turnTo(this.#wrap(list.firstVisible + middle)));
    list.numItems = this.#kinds.length;
    const ridden = this.#kinds.findIndex(({ id }) => Number(id) === mountNow().tid);
    this.#center(ridden < 0 ? middle : ridden);
  }

  /** Draws the cells anew. */
  redraw(): void {
    this.#list.numItems = this.#kinds.length;
    this.#scale();
  }

  /** Looks at the one so many places further on. */
  step(by: number): void {
    this.#center(this.#wrap(this.#current + by));
  }

  #wrap(index: number): number {
    return (index + this.#kinds.length) % this.#kinds.length;
  }

  #center(index: number): void {
    this.#list.scrollToItem(this.#wrap(index - middle), false, true);
    this.#turnTo(index);
  }

  #turnTo(index: number): void {
    const isNew = index !== this.#current;
    this.#current = index;
    this.redraw();
    const kind = this.#kinds[index];
    if (isNew && kind) this.#look(kind);
  }

  /** The nearer to the middle, the larger. */
  #scale(): void {
    const { scroll, rows } = this.#list;
    for (const row of rows) {
      const distance = Math.abs(row.x + row.width / 2 - scroll.x - scroll.viewWidth / 2);
      const scale = 1 + growth * Math.max(0, 1 - distance / row.width);
      row.setScale(scale);
    }
  }
}
