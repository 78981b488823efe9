/*
 * Parses the notice as a JSON array, puts its first entry on the sheet, then fits the sheet to the
 * text and arranges the button beneath it. Broken JSON or an empty array throws before anything is
 * shown.
 */
import { playCommonGroupAni } from '../shared/ui/animations';
import { stack } from '../shared/ui/places';
import { ViewLayer } from '../shared/ViewLayer';
import type ui from './LyLoginNotice.ui';

/** Shows the first of the announcements. */
export class LyLoginNotice extends ViewLayer<typeof ui> {
  onViewCreate({ notice }: { readonly notice: string }): void {
    const { btn_close, group_loginNotice } = this.parts;
    const { btn_close1, btn_ok, label_name, img_well, group_notice } = group_loginNotice.parts;
    const { label_txt } = group_notice.parts;
    const [first]: readonly { readonly table: string; readonly content: string }[] = JSON.parse(notice);
    if (!first) throw new Error('an announcement without entries');
    label_name.text = first.table;
    label_txt.text = first.content;
    // The sheet is as high as its words, up to where they are scrolled.
    img_well.height = group_notice.height = Math.min(img_well.height, label_txt.height + 2 * label_txt.y);
    // Stacking has to follow the new heights, or the button would stand where the full sheet
    // ended. A text 300 high that starts at 24 makes a sheet of 348.
    stack(group_loginNotice, img_well.y, [[img_well, group_notice], [btn_ok]], { gap: 24, bottom: 36 });
    for (const button of [btn_close, btn_close1, btn_ok]) button.onClick(() => this.close());
    playCommonGroupAni(group_loginNotice);
  }
}
