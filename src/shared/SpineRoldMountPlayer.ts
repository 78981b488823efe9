import type { GComponent } from '../kit/GComponent';
import type { GLoader3D } from '../kit/GLoader3D';
import { LocaleData } from '../state/LocaleData';
import type { modelShowInfo } from '../tables/accessors/looks';
import { SPINE_ANI_NAME } from '../vocabulary/constants/resources';
import { BodyPointType } from '../vocabulary/enums';
import { type Model, SpinePlayer, spineNameOf } from './SpinePlayer';
import { getSkeAniBonePos } from './ui/effects';

/** The component "group_spine_ram". */
export type RiderParts = {
  readonly loader_spine_role: { readonly kind: 'skeleton' };
  readonly loader_spine_mount: { readonly kind: 'skeleton' };
};
type Done = (pair: SpineRoldMountPlayer) => void;

/** Keeps a rider's legs in the saddle, whatever the rest of the body does. */
const saddle = { animation: 'seat', track: 4 } as const;

/** Puts a rider into the saddle of the mount, which stands on the ground; without one, on his own feet. `point` names the place of his body that sits. */
export const mountUp = (rider: GLoader3D, mount: GLoader3D, point: string = BodyPointType.none): void => {
  const { content: role } = rider;
  rider.y = rider.restY;
  if (!mount.content) {
    role?.clearTrack(saddle.track);
    return;
  }
  if (role?.animations.some(({ name }) => name === saddle.animation)) role.setAnimation(saddle.track, saddle.animation, true);
  const hip = getSkeAniBonePos(rider, point);
  rider.y += hip.y - mount.lift * mount.scaleY;
  mount.x = mount.restX - hip.x;
};

/** A rider on a mount, or either of them alone. */
export class SpineRoldMountPlayer {
  readonly loader_spine_role: GLoader3D;
  readonly loader_spine_mount: GLoader3D;
  rolePlayer: SpinePlayer | null = null;
  mountPlayer: SpinePlayer | null = null;
  /** The shown look, or the skeleton's name. */
  roleShowInfo: modelShowInfo | string | null = null;
  mountShowInfo: modelShowInfo | null = null;

  constructor({ parts }: GComponent<RiderParts>) {
    this.loader_spine_role = parts.loader_spine_role;
    this.loader_spine_mount = parts.loader_spine_mount;
  }

  /** Shows a look, or nobody. A look that is shown already is not loaded again, and then nobody is called. */
  loadSpineRole(model?: Model | null, callback?: Done): this {
    this.rolePlayer ??= new SpinePlayer();
    return this.#show(this.rolePlayer, this.loader_spine_role, model, callback, look => {
      this.roleShowInfo = look;
    });
  }

  /** The same for the mount. */
  loadSpineMount(model?: Model | null, callback?: Done): this {
    this.mountPlayer ??= new SpinePlayer();
    return this.#show(this.mountPlayer, this.loader_spine_mount, model, callback, look => {
      this.mountShowInfo = look;
    });
  }

  /** Always answers: at once when that skeleton is shown already. */
  loadSpineRoleByName(spineName: string, callback?: Done): this {
    this.rolePlayer ??= new SpinePlayer();
    const isNew = this.#load(this.rolePlayer, this.loader_spine_role, spineName, () => {
      this.roleShowInfo = spineName;
      this.updateMountPos();
      callback?.(this);
    });
    if (!isNew) callback?.(this);
    return this;
  }

  getRolePlayer(): SpinePlayer | null {
    return this.rolePlayer;
  }

  updateMountPos(): void {
    mountUp(this.loader_spine_role, this.loader_spine_mount, this.mountShowInfo?.point);
  }

  #show(
    player: SpinePlayer,
    loader: GLoader3D,
    model: Model | null | undefined,
    callback: Done | undefined,
    keep: (look: modelShowInfo | null) => void,
  ): this {
    const look = model ? LocaleData.getModelShowInfo(model) : null;
    const shown = (): void => {
      keep(look);
      this.updateMountPos();
      callback?.(this);
    };
    if (!look?.spine) {
      player.clearPlayer();
      shown();
    } else {
      this.#load(player, loader, spineNameOf(look), () => {
        player.playAnimation(SPINE_ANI_NAME.stand, true);
        shown();
      });
    }
    return this;
  }

  #load(player: SpinePlayer, loader: GLoader3D, name: string, done: () => void): boolean {
    if (player.getLastSpineName() === name) return false;
    player.loadSpine(done, loader, name);
    return true;
  }
}
