/*
 * Shows the old combat power with the signed change beside it and plays the entry transition. Half
 * a second after that it counts up or down to the new power, waits as long again, plays the
 * transition backwards and closes itself. Both the green and the red pair of label and arrow are
 * filled and placed, but only the pair that fits the sign is visible.
 */
import { nToFStr } from '../../foundation/helpers/numbers';
import { atOnce } from '../../foundation/views';
import { showSpine } from '../ui/effects';
import { edgeOfPanel, floatOn } from '../ui/places';
import { ViewLayer } from '../ViewLayer';
import type ui from './FmGuideFifgtPower.ui';

/**
 * At 12.5 ms a step, the count is meant to take half a second.
 */
const steps = 40;
/** Where the band's emblem ends. */
const emblem = 70;

interface Params {
  readonly power: string | number;
  readonly powernew: string | number;
}

/** Counts from the old combat power to the new one. */
export class FmGuideFifgtPower extends ViewLayer<typeof ui> {
  onViewCreate({ power, powernew }: Params): void {
    this.touchable = false;
    // Made a number here, since `#count` adds to it and a string would be joined instead.
    const old = Number(power);
    const change = Number(powernew) - old;
    const { group_main } = this.parts;
    floatOn(this, () => {
      group_main.y = edgeOfPanel() - group_main.height / 2;
    });
    const { img_band, mian, loader_spine, loader_spine2, t0 } = group_main.parts;
    const { label_green, label_red, img_green, img_red } = mian.parts;
    // No change at all counts as more, so it shows green with a plus.
    const isMore = change >= 0;
    for (const part of [label_green, img_green]) part.visible = isMore;
    for (const part of [label_red, img_red]) part.visible = !isMore;
    for (const label of [label_green, label_red]) label.text = `${isMore ? '+' : '-'}${nToFStr(Math.abs(change))}`;
    this.#show(old);
    // Centres the figures in the band right of the emblem, so it has to follow `#show`, which sets
    // their width. With a band of 520 and figures of 310 they start 70 + (450 - 310) / 2 = 140
    // from its left edge.
    mian.x = img_band.x + emblem + (img_band.width - emblem - mian.width) / 2;
    showSpine(loader_spine, 'jm_zhanlizengjia', { loop: false });
    t0.play(() => {
      showSpine(loader_spine2, 'jm_zhanlizengjia02', { loop: false });
      this.setTimeout(() => this.#count(old, change), 500);
    });
  }

  /** The change follows the power, however many digits that has by now. */
  #show(power: number): void {
    const { mian } = this.parts.group_main.parts;
    const { label_power, label_green, label_red, img_green, img_red } = mian.parts;
    // The text comes first, because the width it gives the label places the change, then the
    // arrow, then the end of the group.
    label_power.text = nToFStr(power);
    for (const label of [label_green, label_red]) label.x = label_power.x + label_power.width + 10;
    for (const arrow of [img_green, img_red]) arrow.x = label_green.x + label_green.width;
    mian.width = img_red.x + img_red.width;
  }

  #count(old: number, change: number): void {
    const { t0 } = this.parts.group_main.parts;
    let step = 0;
    const timer = this.setInterval(() => {
      // From 1000 to 1100 each step is worth 2.5, rounded down: 1002, 1005, 1007 and so on, until
      // the fortieth shows 1100.
      this.#show(old + Math.floor((change / steps) * ++step));
      if (step < steps) return;
      this.clearInterval(timer);
      this.setTimeout(() => t0.playReverse(() => atOnce.close(this.getViewUuid())), 500);
    }, 12.5);
  }
}
