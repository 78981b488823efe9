/*
 * Fills a sheet with the names and descriptions that the caller hands over, and closes on its
 * button. The rows come ready made, so nothing is looked up or refreshed here.
 */
import { playCommonGroupAni } from '../ui/animations';
import { fitSheet } from '../ui/lists';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyGuideDesc.ui';

interface Params {
  readonly title: string;
  readonly contentItems: readonly { readonly name: string; readonly desc: string }[];
}

/** Names with what is to be said of them. */
export class LyGuideDesc extends ViewLayer<typeof ui> {
  onViewCreate({ title, contentItems }: Params): void {
    const { group_main } = this.parts;
    const { label_title, btn_close, list_item } = group_main.parts;
    label_title.text = title;
    list_item.itemRenderer = (index, row) => {
      row.parts.label_name.text = contentItems[index]?.name ?? '';
      row.parts.label_desc.text = contentItems[index]?.desc ?? '';
    };
    // The renderer is in place before the count is set, and fitSheet comes last because it needs
    // the final number of rows.
    list_item.numItems = contentItems.length;
    fitSheet(list_item);
    btn_close.onClick(() => this.close());
    playCommonGroupAni(group_main);
  }
}
