import { showMsgTip } from '../../foundation/flow';
import { Events } from '../../kit/events';
import type { GComponent } from '../../kit/GComponent';
import type { Point } from '../../kit/GObject';
import type { PartsOf } from '../../kit/parts';
import { GameServer } from '../../shared/GameServer';
import type ui from './LyConquestSeekMain.ui';

/** So far from the middle a thumb may tremble. */
const dead = 15;
const force = 2;
/** A step for each unit of force. */
const stride = 15;
/** Seconds from one wish to the next; the first one comes later. */
const pause = { first: 0.2, next: 0.1 } as const;

/** Where the knob stands on an axis of this length, and what that means. */
const steer = (at: number, length: number): readonly [place: number, force: number] => {
  const off = at - length / 2;
  return [Math.max(0, Math.min(at, length)), off > dead ? force : off < -dead ? -force : 0];
};

/** Tells the server ten times a second where the thumb wants to go. */
export class Stick {
  readonly #pad: GComponent<PartsOf<typeof ui>['group_arrow']['parts']>;
  #x = 0;
  #y = 0;
  #timer = 0;
  /** A refusal is told once, until the thumb lets go. */
  #isRefused = false;

  constructor(pad: GComponent<PartsOf<typeof ui>['group_arrow']['parts']>) {
    this.#pad = pad;
    const { btn_joystick } = pad.parts;
    btn_joystick.on(Events.TOUCH_BEGIN, event => {
      event.capture();
      this.#timer = 0;
      this.#isRefused = false;
      this.#light(true);
    });
    btn_joystick.on(Events.TOUCH_MOVE, ({ x, y }) => this.#follow(pad.globalToLocal(x, y)));
    btn_joystick.on(Events.TOUCH_END, () => this.#release());
    this.#release();
  }

  get isAtRest(): boolean {
    return this.#x === 0 && this.#y === 0;
  }

  /** Time goes on while the player stands there. */
  step(seconds: number, { x, y }: Point): void {
    if (this.isAtRest) return;
    this.#timer += seconds;
    if (this.#timer <= pause.first) return;
    this.#timer = pause.next;
    const wish = { x: round(x + stride * this.#x), y: round(y + stride * this.#y) };
    // Nobody waits for it: other fingers go on.
    GameServer.getInstance().send('conquestMove', wish, undefined, errorcode => {
      if (!this.#isRefused) showMsgTip(errorcode);
      this.#isRefused = true;
    });
  }

  #follow({ x, y }: Point): void {
    const [left, toSide] = steer(x, this.#pad.width);
    const [top, down] = steer(y, this.#pad.height);
    this.#x = toSide;
    this.#y = down;
    this.#place(left, top);
  }

  #release(): void {
    this.#x = 0;
    this.#y = 0;
    this.#timer = 0;
    this.#place(this.#pad.width / 2, this.#pad.height / 2);
    this.#light(false);
  }

  #place(x: number, y: number): void {
    const { btn_joystick } = this.#pad.parts;
    btn_joystick.setPosition(x - btn_joystick.width / 2, y - btn_joystick.height / 2);
  }
  #light(on: boolean): void {
    const { img_di, btn_joystick } = this.#pad.parts;
    img_di.visible = on;
    btn_joystick.parts.btn_yuan.visible = on;
  }
}

const round = (value: number): number => Math.round(value * 100) / 100;
