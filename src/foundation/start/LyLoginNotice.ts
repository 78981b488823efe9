/*
 * Fills the announcement window from the JSON text it is opened with, and lets three buttons close
 * it.
 */
import { playCommonGroupAni } from '../ui/animations';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyLoginNotice.ui';

/** Shows the first of the announcements. */
export class LyLoginNotice extends ViewLayer<typeof ui> {
  onViewCreate({ notice }: { readonly notice: string }): void {
    const { btn_close, group_loginNotice } = this.parts;
    const { btn_close1, btn_ok, label_name, group_notice } = group_loginNotice.parts;
    // Must parse to a list of entries. Malformed JSON throws here and an empty list on the next
    // line, both before any label is filled or button connected.
    const [first]: readonly { readonly table: string; readonly content: string }[] = JSON.parse(notice);
    if (!first) throw new Error('an announcement without entries');
    label_name.text = first.table;
    group_notice.parts.label_txt.text = first.content;
    for (const button of [btn_close, btn_close1, btn_ok]) button.onClick(() => this.close());
    playCommonGroupAni(group_loginNotice);
  }
}
