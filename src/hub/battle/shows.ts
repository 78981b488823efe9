import { ease } from '../../engine/ease';
import { GTween } from '../../engine/tween';
import type { GObject } from '../../kit/GObject';
import type { BattleField } from './BattleField';
import type { BattleObject } from './BattleObject';

const tremor = [
  [10, -7],
  [-9, 6],
  [7, 5],
  [-5, -4],
  [3, 2],
  [0, 0],
] as const;

type Steps = ReturnType<BattleField['getGTween']>;

/** What a blow does to the eye. Nothing of it holds up the battle or changes where somebody stands. */
export class Shows {
  readonly #field: BattleField;

  constructor(field: BattleField) {
    this.#field = field;
  }

  /** The fighters come in from their sides while the curtain opens; who stands in front comes last. */
  entrance(): void {
    const figures = this.#field.battleObjects.filter(({ displayObj }) => displayObj);
    for (const [index, figure] of figures.sort((one, other) => one.displayInfo.y - other.displayInfo.y).entries()) {
      const body = figure.displayObj?.parts.group_spine_ram;
      if (!body) continue;
      const from = body.restX + (figure.isLeftSide() ? -420 : 420);
      body.x = from;
      this.#move(body, tween => tween.delay(0.08 * index).to(0.5, { x: body.restX }, { easing: ease.CubicOut }));
    }
  }

  /** Slips out of the way and back. */
  dodge(figure: BattleObject): void {
    const body = figure.displayObj?.parts.group_spine_ram;
    if (!body) return;
    const aside = body.restX + (figure.isLeftSide() ? -70 : 70);
    this.#move(body, tween => tween.to(0.1, { x: aside }, { easing: ease.QuadOut }).delay(0.15).to(0.2, { x: body.restX }));
  }

  /** Thrown back a little, flushed with pain. */
  recoil(figure: BattleObject): void {
    const body = figure.displayObj?.parts.group_spine_ram;
    if (!body) return;
    const back = figure.isLeftSide() ? -18 : 18;
    this.#move(body, tween => tween.to(0.06, { x: body.restX + back }).to(0.22, { x: body.restX }, { easing: ease.QuadOut }));
    const role = body.parts.loader_spine_role;
    role.color = 0xffbba6;
    this.#move(role, tween =>
      tween.delay(0.12).call(() => {
        role.color = 0xffffff;
      }),
    );
  }

  /** The ground trembles and the air lights up. */
  critical(): void {
    const { loader_back, group_battle, graph_flash } = this.#field.parts;
    const { group_iner_ctn, group_iner_eft } = group_battle.parts;
    graph_flash.alpha = 0.4;
    this.#move(graph_flash, tween => tween.to(0.3, { alpha: 0 }, { easing: ease.QuadOut }));
    for (const ground of [loader_back, group_iner_ctn, group_iner_eft])
      this.#move(ground, tween => {
        for (const [x, y] of tremor) tween.to(0.045, { x: ground.restX + x, y: ground.restY + y });
        return tween;
      });
  }

  /** In place of whatever still moves it. */
  #move(object: GObject, steps: (tween: Steps) => Steps): void {
    GTween.kill(object);
    this.#field.run(steps(this.#field.getGTween(object)));
  }
}
