import type { TransitionData } from './data';
import type { GComponent } from './GComponent';

export interface PlayOptions {
  /** How often, -1 without end. */
  readonly times?: number;
  /** Seconds to wait before it begins. */
  readonly delay?: number;
  /** The stretch to play, in seconds of the time line. */
  readonly from?: number;
  readonly to?: number;
}

/** A time line that moves the children of a component. It runs on while they are hidden. */
export class Transition {
  readonly name: string;

  readonly owner: GComponent;
  readonly data: TransitionData;

  constructor(owner: GComponent, data: TransitionData) {
    this.owner = owner;
    this.data = data;
    this.name = data.name;
  }

  /** The whole length in seconds. */
  get duration(): number {
    return 0;
  }
  get playing(): boolean {
    return false;
  }

  play(_done?: () => void, _options: PlayOptions = {}): void {}
  playReverse(_done?: () => void, _options: PlayOptions = {}): void {}
  /** Ends it without its completion: where it stands, or at its end. */
  stop(_atEnd = false): void {}
}
