import type { Gem } from '#generated/messages';
import { showSpine } from '../../foundation/ui/effects';
import { open, opened, statics, update } from '../../foundation/views';
import { LocaleData } from '../../state/LocaleData';
import { type Hub, model, player } from './hub';

/** What the vein screen keeps for everybody while its automatic mode runs. */
interface VeinStatics {
  veinAutoInfo?: { readonly count: number; readonly speed: number } | undefined;
  /** Seconds; 0 until the vein screen has loaded its animation. */
  readonly stimulateAnimTime: number;
  onReachVein(gem: Gem): boolean;
}

const isVein = (found: unknown): found is VeinStatics => typeof Object(found).onReachVein === 'function';
const vein = (): VeinStatics | undefined => {
  const found: unknown = statics('LyVein');
  return isVein(found) ? found : undefined;
};

const beforeExcite = 200;
const usualAnimTime = 1.67;

/** Opens vein after vein by itself, also while the player looks at something else, and stops at a gem worth keeping. */
export class VeinLoop {
  readonly #hub: Hub;
  #veinAutoTimeOut: number | undefined;
  #veinAnimCbTo: number | undefined;

  constructor(hub: Hub) {
    this.#hub = hub;
  }

  /** The vein button: whatever waits is shown there. */
  open(): void {
    this.setGemTip(false);
    this.#hub.clearTimeout(this.#veinAutoTimeOut);
    open('LyVein');
  }

  setGemTip(isShown: boolean): void {
    this.#hub.parts.group_gemTip.visible = isShown;
  }

  /** The mark on the vein button turns while the mode runs. */
  showRunning(): void {
    const { loader_spineEff } = this.#hub.parts.btn_gem.parts;
    const isRunning = vein()?.veinAutoInfo !== undefined;
    if (isRunning && !loader_spineEff.content) showSpine(loader_spineEff, 'jm_xiuxing_zd');
    if (!isRunning && loader_spineEff.content) loader_spineEff.freeSpine();
    loader_spineEff.visible = isRunning;
  }

  /** The vein screens have taken over. */
  stopTimers(): void {
    this.#hub.clearTimeout(this.#veinAutoTimeOut);
    this.#hub.clearTimeout(this.#veinAnimCbTo);
  }

  /** Begins, or goes on after the player has decided on a gem. */
  start(): void {
    this.setGemTip(false);
    if (model().getItemCountByProtoId(LocaleData.getVeinRoot().exciteItemId) === 0) this.#end();
    else if (player().veinInfo.pendingGems.length > 0) this.#present();
    else this.vein_onAutomation();
  }

  /** One step: decide on the new gems, or ask for the next ones. */
  vein_onAutomation(): void {
    const gems = sort();
    if (gems.gemsIds.length > 0) this.#discard(gems, () => open('LyVeinChange'));
    else if (gems.isKept) open('LyVeinChange');
    else this.#veinAutoTimeOut = this.#hub.setTimeout(() => this.#excite(), beforeExcite);
  }

  #discard({ isKept, gemsIds }: Sorted, present: () => void): void {
    this.#hub.ask('discardGems', { gemsIds }, () => {
      if (isKept) {
        present();
        return;
      }
      this.vein_onAutomation();
      update('LyVein', { isRefresVein: true });
    });
  }

  #excite(): void {
    const info = vein()?.veinAutoInfo;
    if (!info) return;
    this.#hub.ask(
      'veinExcite',
      { count: info.count },
      () => {
        update('LyVein', { isAutoExciteAnim: true });
        const isRunning = vein()?.veinAutoInfo !== undefined;
        if (isRunning)
          this.#veinAnimCbTo = this.#hub.setTimeout(
            () => this.#excited(),
            (1000 * (vein()?.stimulateAnimTime || usualAnimTime)) / info.speed,
          );
        else {
          this.#end();
          update('LyVein', { isRefresVein: true });
        }
      },
      () => this.#end(),
    );
  }

  #excited(): void {
    update('LyVein', { isRefresVein: true });
    const gems = sort();
    if (gems.gemsIds.length > 0) {
      this.#hub.clearTimeout(this.#veinAutoTimeOut);
      this.#discard(gems, () => this.#present());
    } else if (gems.isKept) this.#present();
  }

  /** A gem worth keeping: on the vein screen it is compared at once, elsewhere the button says so. */
  #present(): void {
    if (opened('LyVein')) open('LyVeinChange');
    else this.setGemTip(true);
  }

  #end(): void {
    const found = vein();
    if (found) found.veinAutoInfo = undefined;
    update('LyVein', { isAutoStateChange: 0 });
    this.showRunning();
  }
}

interface Sorted {
  /** Something is worth keeping. */
  readonly isKept: boolean;
  /** What goes. */
  readonly gemsIds: number[];
}

const sort = (): Sorted => {
  const { pendingGems } = player().veinInfo;
  const dropped = pendingGems.filter(gem => !vein()?.onReachVein(gem));
  return { isKept: dropped.length < pendingGems.length, gemsIds: dropped.map(({ gid }) => gid) };
};
