/*
 * Types a text out page by page, driven by two sources: an interval of the view and taps on
 * graph_back. Both go through #show, which alone writes the label and moves the page index.
 */
import type { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyGuideStart.ui';

const typingTime = 100;

/** She says a few pages, letter by letter. A tap completes the page, the next one turns it. */
export class Speech {
  readonly #group;
  readonly #done: () => void;
  readonly #typeStrArr: readonly string[];
  #typeStrIndex = 0;
  #textIndex = 0;
  #isTyping = true;

  constructor(view: ViewLayer<typeof ui>, detail: string, done: () => void) {
    this.#group = view.parts.group_detail;
    this.#done = done;
    this.#typeStrArr = detail.split('&');
    const { graph_back } = this.#group.parts;
    graph_back.onClick(() => this.#tap());
    view.setInterval(() => this.#type(), typingTime);
  }

  get #line(): string {
    return this.#typeStrArr[this.#typeStrIndex] ?? '';
  }

  #type(): void {
    if (this.#isTyping) this.#show(this.#textIndex + 1);
  }

  #tap(): void {
    if (this.#isTyping) this.#show(this.#line.length);
    else if (this.#typeStrIndex < this.#typeStrArr.length) this.#isTyping = true;
    else this.#done();
  }

  #show(letters: number): void {
    this.#group.parts.group_main.parts.label_desc.text = this.#line.slice(0, letters);
    this.#textIndex = letters;
    // A finished page advances the index at once, while its text stays on the label. With two
    // pages the index is 1 after the first, so a tap resumes typing; at 2 a tap calls #done.
    if (letters < this.#line.length) return;
    this.#isTyping = false;
    this.#typeStrIndex++;
    this.#textIndex = 0;
  }
}
