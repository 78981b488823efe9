import type { NodeComponent } from '../engine/node';
import { host } from '../engine/stage';
import type { GRichTextField } from '../kit/GRichTextField';

/** Hears the links of a rich text: `<on click='onClick' param='…'>`. Sits on the field's node. */
export class RichTextBehaviour implements NodeComponent {
  #clickFunc: ((event: unknown, param: string) => void) | null = null;

  setOnClick(handler: ((event: unknown, param: string) => void) | null): void {
    this.#clickFunc = handler;
  }

  onClick(event: unknown, param: string): void {
    this.#clickFunc?.(event, param);
  }
}

/** Opens a link from a text in the browser. Texts come from outside, so anything but a web address is left alone. */
export const openLink = (address: string): void => {
  if (/^https?:\/\//i.test(address)) host.openAddress(address);
  else console.warn(`not a web address: ${address}`);
};

/** Has the links of a text open in the browser. */
export const openLinksOf = (label: GRichTextField): void =>
  label.node.addComponent(new RichTextBehaviour()).setOnClick((_event, address) => openLink(address));
