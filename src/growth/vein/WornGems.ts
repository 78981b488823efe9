/*
 * Draws the worn gems into their places and names the sets they form, reading both from veinInfo()
 * at each show. A tap on a filled place or on a set opens the one shared GemTip, which is released
 * through dispose.
 */
import type { Gem } from '#generated/messages';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { playOnce } from '../../shared/ui/effects';
import { LocaleData } from '../../state/LocaleData';
import { GemTip } from './GemTip';
import { gemIcon, veinInfo } from './gems';
import type ui from './LyVein.ui';

type Main = GComponent<PartsOf<typeof ui>['main']['parts']>;

/** The name of an empty place. */
const faint = 0.7;

/** The twelve places with the gems that are worn there, and the sets that these make up. */
export class WornGems {
  readonly #main: Main;
  readonly #tip = new GemTip();

  constructor(main: Main) {
    this.#main = main;
  }

  /** `attGid` is a gem that has just been put there. */
  show(attGid?: number): void {
    this.#showPlaces(attGid);
    this.#showSets();
  }

  #showPlaces(attGid?: number): void {
    const { battleGems } = veinInfo();
    const slots = LocaleData.getRows('Vein.slot');
    series(this.#main.parts.group_viens, 'place').forEach((place, index) => {
      // Places and table rows are matched by position, and the gem is then found by the row's en.
      // The places must therefore stand in the order of the table.
      const gem = battleGems.find(({ slot }) => slot === slots[index]?.en);
      const { label_name, loader_gem, label_level, n60, effect } = place.parts;
      label_name.text = slots[index]?.name ?? '';
      label_name.alpha = gem ? 1 : faint;
      n60.visible = gem !== undefined;
      loader_gem.url = gem ? gemIcon(gem) : '';
      label_level.text = gem ? `${gem.level}` : '';
      // An empty place passes undefined, so that no earlier gem stays behind the tap.
      place.setClick(gem && (() => this.#tip.show(gem, place)));
      if (gem && gem.gid === attGid) playOnce(effect, 'jm_xiuxing_shangzheng', 'animation');
    });
  }

  /** Behind each set stands its best gem. */
  #showSets(): void {
    const sets = new Map<number, Gem[]>();
    for (const gem of veinInfo().battleGems) if (gem.setId) sets.set(gem.setId, [...(sets.get(gem.setId) ?? []), gem]);
    // A Map keeps the order of insertion, so the labels follow the order in which the sets first
    // occur among the worn gems.
    const shown = [...sets.values()];
    series(this.#main, 'label_zuhe').forEach((label, index) => {
      const gems = shown[index] ?? [];
      // The sort makes a copy and is stable: of qualities 3, 5, 5 the first 5 is taken.
      const [best] = gems.toSorted((a, b) => b.quality - a.quality);
      label.visible = best !== undefined;
      label.text = best ? `${LocaleData.getVeinAttrSetById(best.setId)?.name} (${gems.length})` : '';
      label.setClick(best && (() => this.#tip.show(best, label)));
    });
  }

  dispose(): void {
    this.#tip.dispose();
  }
}
