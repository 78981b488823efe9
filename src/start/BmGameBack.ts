import { ResourceManager } from '../foundation/ResourceManager';
import { GameServer } from '../shared/GameServer';
import { ViewLayer } from '../shared/ViewLayer';

const every = 5000;
/** Whoever comes back to a screen so soon finds all its pictures there. */
const kept = 30_000;

/** Lets go of pictures and skeletons that nobody shows any more, a few at a time, once the player is in the game. */
export class BmGameBack extends ViewLayer {
  override getIsSafeMask(): boolean {
    return false;
  }

  onViewCreate(): void {
    this.setInterval(() => {
      if (GameServer.isGameEnter()) ResourceManager.releaseFguiAssetTex2D(kept);
    }, every);
    this.setTimeout(
      () =>
        this.setInterval(() => {
          if (GameServer.isGameEnter()) ResourceManager.releaseFguiAssetSpine(kept);
        }, every),
      every / 2,
    );
  }
}
