import { isLineLost } from '../../foundation/request';
import { open, opened, statics, update } from '../../foundation/views';
import { showSpine } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { type Hub, model, player } from './hub';

const autoInfo = () => statics('LyVein')?.veinAutoInfo;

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
    const isRunning = autoInfo() !== undefined;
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

  /** Decides on what came, and goes on when nothing of it is worth keeping. */
  vein_onAutomation(): void {
    const { isKept, gemsIds } = sort();
    if (gemsIds.length > 0) this.#hub.ask('discardGems', { gemsIds }, () => this.vein_onAutomation());
    else if (isKept) this.#present();
    else this.#veinAutoTimeOut = this.#hub.setTimeout(() => this.#excite(), beforeExcite);
    update('LyVein', { isRefresVein: true });
  }

  #excite(): void {
    const info = autoInfo();
    if (!info) return;
    this.#hub.ask(
      'veinExcite',
      { count: info.count },
      () => {
        update('LyVein', { isAutoExciteAnim: true });
        // Who has ended it meanwhile decides on what came when he likes.
        if (!autoInfo()) {
          update('LyVein', { isAutoStateChange: 0, isRefresVein: true });
          return;
        }
        const seconds = (statics('LyVein')?.stimulateAnimTime || usualAnimTime) / info.speed;
        this.#veinAnimCbTo = this.#hub.setTimeout(() => this.vein_onAutomation(), 1000 * seconds);
      },
      code => {
        if (!isLineLost(code)) this.#end();
      },
    );
  }

  /** The line is back. What was asked for when it dropped may have come or not: it goes on with what there is. */
  resume(): void {
    if (!autoInfo()) return;
    this.stopTimers();
    this.vein_onAutomation();
  }

  /** A gem worth keeping: on the vein screen it is compared at once, elsewhere the button says so. */
  #present(): void {
    if (opened('LyVein')) open('LyVeinChange');
    else this.setGemTip(true);
  }

  #end(): void {
    statics('LyVein')?.turnAuto();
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
  const dropped = pendingGems.filter(gem => !statics('LyVein')?.onReachVein(gem));
  return { isKept: dropped.length < pendingGems.length, gemsIds: dropped.map(({ gid }) => gid) };
};
