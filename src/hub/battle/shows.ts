import { ease } from '../../engine/ease';
import { GTween } from '../../engine/tween';
import { AudioManager } from '../../foundation/AudioManager';
import type { GObject } from '../../kit/GObject';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { BodyPointType } from '../../vocabulary/enums';
import type { BattleField } from './BattleField';
import type { BattleObject } from './BattleObject';

const tremor = [
  [14, -9],
  [-12, 8],
  [9, 6],
  [-6, -5],
  [3, 2],
  [0, 0],
] as const;

/** Bursts from every wound. */
export const impactSpine = 'tx_burst';

/** How hard something hits: the size of the star, how far it throws back, how much the ground trembles. */
const forces = {
  blow: { star: 0.9, back: 26, tremble: 0.3 },
  heavy: { star: 1.6, back: 50, tremble: 1 },
} as const;

type Steps = ReturnType<BattleField['getGTween']>;

/** What a blow does to the eye. Nothing of it holds up the battle or changes where somebody stands. */
export class Shows {
  readonly #field: BattleField;

  constructor(field: BattleField) {
    this.#field = field;
  }

  /** Slips out of the way and back. */
  dodge(figure: BattleObject): void {
    const body = figure.displayObj?.parts.group_spine_ram;
    if (!body) return;
    const aside = body.restX + (figure.isLeftSide() ? -70 : 70);
    this.#move(body, tween => tween.to(0.1, { x: aside }, { easing: ease.QuadOut }).delay(0.15).to(0.2, { x: body.restX }));
  }

  /** A blow lands. Critical ones and the last one are heavy: the air lights up, too. */
  blow(target: BattleObject, isHeavy: boolean): void {
    const force = forces[isHeavy ? 'heavy' : 'blow'];
    const { x, y } = target.getSkeAniBoneInContentPos(BodyPointType.center);
    const star = this.#field.addSpineEffect(impactSpine, false, false);
    star.setPosition(x, y);
    star.setScale(force.star);
    this.recoil(target, force.back);
    this.#tremble(force.tremble);
    if (!isHeavy) return;
    this.#flash();
    AudioManager.playEFT(AUDIO_SOURCE.EFF_EQUIP_DOWNHERO);
    // Whoever falls does not reel, which is what is heard otherwise.
    if (target.getCurrHP() <= 0) AudioManager.playEFT(AUDIO_SOURCE.EFT_BATTLE_HIT);
  }

  /** Thrown back and bent by the blow, flushed with pain. */
  recoil(figure: BattleObject, distance: number = forces.blow.back): void {
    const body = figure.displayObj?.parts.group_spine_ram;
    if (!body) return;
    const side = figure.isLeftSide() ? -1 : 1;
    const bent = { x: body.restX + side * distance, rotation: (side * distance) / 5 };
    this.#move(body, tween =>
      tween.to(0.05, bent, { easing: ease.QuadOut }).delay(0.06).to(0.22, { x: body.restX, rotation: 0 }, { easing: ease.QuadOut }),
    );
    const role = body.parts.loader_spine_role;
    role.color = 0xffa48a;
    this.#move(role, tween =>
      tween.delay(0.14).call(() => {
        role.color = 0xffffff;
      }),
    );
  }

  #flash(): void {
    const { graph_flash } = this.#field.parts;
    graph_flash.alpha = 0.45;
    this.#move(graph_flash, tween => tween.to(0.3, { alpha: 0 }, { easing: ease.QuadOut }));
  }

  #tremble(strength: number): void {
    const { loader_back, group_battle } = this.#field.parts;
    const { group_iner_ctn, group_iner_eft } = group_battle.parts;
    for (const ground of [loader_back, group_iner_ctn, group_iner_eft])
      this.#move(ground, tween => {
        for (const [x, y] of tremor) tween.to(0.045, { x: ground.restX + x * strength, y: ground.restY + y * strength });
        return tween;
      });
  }

  /** In place of whatever still moves it. */
  #move(object: GObject, steps: (tween: Steps) => Steps): void {
    GTween.kill(object);
    this.#field.run(steps(this.#field.getGTween(object)));
  }
}
