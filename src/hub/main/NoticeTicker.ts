/*
 * Runs one notice at a time from right to left through the clipped strip. A call during a run does
 * nothing; after a run it calls itself again, and when no notice is left it hides the strip and
 * stops until called anew.
 */
import { GTween } from '../../engine/tween';
import { type Hub, model } from './hub';

const pixelsPerSecond = 100;
const pause = 500;

/** News of the whole server pass by one after the other. */
export class NoticeTicker {
  isPlayNotice = false;
  readonly #hub: Hub;

  constructor(hub: Hub) {
    this.#hub = hub;
  }

  doPlayNoticeIfHave(): void {
    if (this.isPlayNotice) return;
    const { group_notice_b } = this.#hub.parts;
    const { group_notice_s } = group_notice_b.parts;
    const notice = model().getInsertNotice();
    group_notice_b.visible = notice !== undefined;
    if (!notice) return;
    this.isPlayNotice = true;
    const { label_notice } = group_notice_s.parts;
    label_notice.text = notice.content;
    // The text starts just outside the right edge and ends just outside the left: a window of 350
    // and a text of 250 make 600, hence 6 seconds.
    const way = label_notice.width + group_notice_s.width;
    GTween.to(group_notice_s.width, -label_notice.width, way / pixelsPerSecond)
      .setTarget(label_notice, 'x')
      .onComplete(() => {
        this.isPlayNotice = false;
        group_notice_b.visible = false;
        this.#hub.setTimeout(() => this.doPlayNoticeIfHave(), pause);
      });
  }
}
