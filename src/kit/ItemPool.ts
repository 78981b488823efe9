import type { GComponent } from './GComponent';
import { makers } from './makers';

/** Rows that were made and are not shown now, by the address of their component. */
export class ItemPool {
  readonly #rows = new Map<string, GComponent[]>();

  take(url: string): GComponent {
    return this.#rows.get(url)?.pop() ?? makers.fromUrl(url);
  }

  park(url: string, row: GComponent): void {
    const rows = this.#rows.get(url);
    if (rows) rows.push(row);
    else this.#rows.set(url, [row]);
  }

  scanAll(visit: (row: GComponent) => void): void {
    for (const rows of this.#rows.values()) for (const row of [...rows]) visit(row);
  }

  dispose(): void {
    this.scanAll(row => row.dispose());
    this.#rows.clear();
  }
}
