/*
 * Fills one list row for each entry of commands: the label supplies the prompt of the field, and
 * the button hands the text standing there to run, unchecked. The close button fires the
 * backdrop's click, so both leave by one path.
 */
import { promptOf } from '../../kit/prompt';
import { ViewLayer } from '../../shared/ViewLayer';
import { commands } from './commands';
import type ui from './LyGM.ui';

/** The console of test builds: a line for each command. */
export class LyGM extends ViewLayer<typeof ui> {
  onViewCreate(): void {
    const { btn_back, group_main } = this.parts;
    const { btn_close, list_item } = group_main.parts;
    btn_back.onClick(() => this.close());
    btn_close.onClick(() => btn_back.fireClick());
    list_item.itemRenderer = (index, { parts: { label_des, btn_sure } }) => {
      const command = commands[index];
      label_des.promptText = promptOf(command?.label ?? '');
      btn_sure.setClick(() => command?.run(label_des.text));
    };
    list_item.numItems = commands.length;
  }
}
