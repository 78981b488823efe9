import { showMsgTip } from '../foundation/flow';
import type { Failed } from '../foundation/request';
import { createRole } from '../shared/roleCreation';
import { ViewLayer } from '../shared/ViewLayer';
import type { Sent } from '../state/model/group';
import { faultOfName } from '../state/names';
import type ui from './LyLoginCreateRole.ui';

interface Params {
  /** What `entergame` was sent with. */
  readonly params: Sent<'entergame'>;
  readonly callback: Failed | null;
}

/** Asks for a name before a role is made. The session makes roles without it; servers name them. */
export class LyLoginCreateRole extends ViewLayer<typeof ui> {
  /** Makes the role when the name will do. Answers 0, or why there is none. */
  static onBtnCreateClick(callback: Failed | null, params: Sent<'entergame'>, character: number, name: string): void {
    const refusal = faultOfName(name);
    if (refusal) {
      showMsgTip(refusal);
      return;
    }
    createRole(
      params,
      character,
      () => callback?.(0),
      errorcode => {
        showMsgTip(errorcode);
        callback?.(errorcode);
      },
    );
  }

  onViewCreate({ params, callback }: Params): void {
    const { input_name, btn_create } = this.parts;
    btn_create.onClick(() => LyLoginCreateRole.onBtnCreateClick(callback, params, 1, input_name.text));
  }
}
