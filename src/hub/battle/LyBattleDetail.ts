import { ViewLayer } from '../../shared/ViewLayer';
import type ui from './LyBattleDetail.ui';

/** The server's own account of a battle, for test builds. */
export class LyBattleDetail extends ViewLayer<typeof ui> {
  onViewCreate({ detail }: { readonly detail: string }): void {
    const { group_content, btn_close } = this.parts.group_main.parts;
    group_content.parts.label_text.text = detail;
    btn_close.onClick(() => this.close());
  }
}
