import type { ListData } from './data';
import type { GEvent } from './events';
import { GComponent } from './GComponent';
import type { Parts } from './parts';

/** Rows of one kind, made from the layout's cell. */
export class GList<P extends Parts = Parts> extends GComponent {
  /** Address of the component of a row. */
  row = '';
  arrangement: ListData['arrangement'] = 'column';
  columns = 0;
  lineGap = 0;
  columnGap = 0;
  margin: readonly [number, number, number, number] = [0, 0, 0, 0];
  selection: NonNullable<ListData['selection']> = 'none';
  /** Makes only the rows that can be seen, and uses them again. */
  virtual = false;
  /** Goes on with the first row after the last. Makes it virtual. */
  loop = false;
  /** While set, rows appear when the function that it is given is called. */
  delayOnChildAdd: ((reveal: () => void) => void) | null = null;
  /** Rows that are not shown now. */
  readonly itemPool = { scanAll(_visit: (row: GComponent<P>) => void): void {} };
  /** Setting the same number draws every row anew. */
  numItems = 0;
  /** The first selected row, or -1. Setting it by code tells nobody. */
  selectedIndex = -1;

  /** Draws row number `index`. */
  itemRenderer(_index: number, _item: GComponent<P>): void {}
  /** The address of the component of a row, where they differ. */
  itemProvider(_index: number): string {
    return this.row;
  }

  /** The rows that exist now, in the order of their indices. */
  get rows(): readonly GComponent<P>[] {
    return [];
  }
  /** The row that shows this index, if it exists now. */
  getRow(_index: number): GComponent<P> | undefined {
    return undefined;
  }
  /** Which index a row shows; -1 when none. */
  indexOf(_row: GComponent<P>): number {
    return -1;
  }
  get firstVisible(): number {
    return 0;
  }
  /** Called with the index and row that were tapped. */
  onClickItem(_handler: (index: number, row: GComponent<P>, event: GEvent) => void): void {}
  get selectedIndices(): readonly number[] {
    return [];
  }
  addSelection(_index: number): void {}
  removeSelection(_index: number): void {}
  clearSelection(): void {}
  /** Brings a row into view; with `first` to the upper (or left) edge. An index past the end means the last row. */
  scrollToItem(_index: number, _animated = false, _first = false): void {}
  scrollToEnd(_animated = false): void {}
  /** Makes the list as long as its rows, up to `most` of them. */
  resizeToFit(_most?: number): void {}
}
