import type { ConquestFighter } from '#generated/messages';
import { parseTimeToString, stringFormat } from '../../foundation/helpers';
import type { Point } from '../../kit/GObject';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { frameOf, hasPlace, model, now } from './battle';
import { effects, Figure } from './Figure';
import type ui from './LyConquestSeekMain.ui';
import { texts, wilds } from './wilds';

const speed = 400;
/** Seconds between two messages of the own place, while the stick is held. */
const pause = 0.15;
/** Whoever stands so far away has not walked there: without the stick he only ends his last step. */
const leap = { walking: 300, atRest: 60 } as const;

/** The player in the middle of the screen: the map moves under him. */
export class OwnHero {
  readonly id: string;
  readonly figure: Figure;
  readonly #view: ViewLayer<typeof ui>;
  /** What follows when he has fallen. */
  readonly #fallen: () => void;
  #life: number;
  #countdown = 0;

  constructor(view: ViewLayer<typeof ui>, myself: ConquestFighter, fallen: () => void) {
    this.#view = view;
    this.#fallen = fallen;
    this.id = myself.id;
    this.#life = myself.hp;
    this.figure = new Figure('group_player', myself, speed, pause);
    this.figure.dress({
      name: model().getPlayerFullInfo().base.name,
      icon: `ui://CCommon/${LocaleData.getCharShowResInfoSelf().icon}`,
      frame: frameOf(wilds()?.myInfo.combatRankOf),
      life: myself.hp,
      fullLife: myself.hpMax,
    });
    this.figure.showPrice(myself.streakKill);
    const { group_playerMap, group_conquestRevive } = view.parts;
    group_playerMap.addChild(this.figure.panel);
    group_conquestRevive.parts.btn_conquestRevive.setClick(() => this.#rise());
    this.#lieDown(this.isDown);
    this.#showWait(0);
    this.#moveMap();
  }

  get isDown(): boolean {
    return this.#life <= 0;
  }
  /** Where the server has last seen him. */
  get place(): Point {
    return this.figure.glide.goal;
  }

  hear(myself: ConquestFighter, isAtRest: boolean): void {
    const wasDown = this.isDown;
    this.#life = myself.hp;
    this.figure.life = myself.hp;
    if (hasPlace(myself)) {
      const { glide } = this.figure;
      glide.aim(myself);
      if (glide.left > (isAtRest ? leap.atRest : leap.walking)) glide.jump(myself);
      this.figure.showPrice(myself.streakKill);
    }
    if (this.isDown && !wasDown) this.#fall();
    // The answer to his wish to rise may have been lost with the line.
    if (wasDown && !this.isDown) this.#lieDown(false);
  }

  glide(seconds: number): void {
    this.figure.glide.step(seconds);
    this.#moveMap();
  }

  #moveMap(): void {
    const { x, y } = this.figure.glide.place;
    this.#view.parts.group_map.setPosition(this.#view.width / 2 - x, this.#view.height / 2 - y);
  }

  #fall(): void {
    this.figure.play(effects.death, {}, () => {
      if (this.isDown) {
        this.#lieDown(true);
        this.#showWait((wilds()?.myself?.reviveTime ?? 0) - now());
      }
      this.#fallen();
    });
  }

  #lieDown(isDown: boolean): void {
    this.#view.parts.group_conquestRevive.visible = isDown;
    this.figure.panel.visible = !isDown;
  }

  /** Whoever has fallen catches his breath first. */
  #showWait(seconds: number): void {
    const { group_revive, label_reviveTime, btn_conquestRevive } = this.#view.parts.group_conquestRevive.parts;
    this.#view.clearTimeout(this.#countdown);
    group_revive.visible = seconds > 0;
    btn_conquestRevive.visible = seconds <= 0;
    label_reviveTime.text = stringFormat(texts.STR29, [parseTimeToString(seconds)]);
    if (seconds > 0) this.#countdown = this.#view.setTimeout(() => this.#showWait(seconds - 1), 1000);
  }

  #rise(): void {
    this.#view.ask('conquestRevive', {}, () => this.#lieDown(false));
  }
}
