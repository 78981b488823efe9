import type { Pushes } from '#generated/messages';

/** Puts large messages together that the server sends in pieces. */
export class BigMessages {
  readonly #open = new Map<number, { readonly len: number; readonly pieces: Uint8Array[]; held: number }>();

  begin({ index, len }: Pushes['bigdataHeader']): void {
    this.#open.set(index, { len, pieces: [], held: 0 });
  }

  /** The whole message, once its last piece is there. */
  add({ index, data }: Pushes['bigdataContent']): Uint8Array | undefined {
    const message = this.#open.get(index);
    if (!message) {
      console.error('no bigdataHeader', index);
      return undefined;
    }
    message.pieces.push(data);
    message.held += data.length;
    if (message.held < message.len) return undefined;
    this.#open.delete(index);
    const whole = new Uint8Array(message.held);
    let place = 0;
    for (const piece of message.pieces) {
      whole.set(piece, place);
      place += piece.length;
    }
    return whole;
  }

  clear(): void {
    this.#open.clear();
  }
}
