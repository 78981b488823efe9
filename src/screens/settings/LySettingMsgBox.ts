/*
 * Runs one dialog with two uses, chosen by the type it is opened with: a new name or a gift code.
 * Both send what was typed and close in the callback of the request, so after a refusal the text
 * is still there to correct. The price of a new name is drawn at the start and again by redraw().
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { faultOfName } from '../../state/names';
import { showBonusesResult } from '../../state/rewards';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LySettingMsgBox.ui';

const texts = StrVal.LYSETTING;

const ownName = (): string => GameServerData.getInstance().getPlayerFullInfo().base.name;

/** What the player is asked for. */
export const DIALOG = { rename: 1, code: 2 } as const;

interface Params {
  readonly type: number;
}

/** Takes a new name, or a gift code. What was typed stays until the server accepts it. */
export class LySettingMsgBox extends ViewLayer<typeof ui> {
  /**
   * Taken when the dialog is created, so that redraw() can tell whether the name has changed
   * since.
   */
  readonly #nameBefore = ownName();

  onViewCreate({ type }: Params): void {
    const { group_main } = this.parts;
    const { label_title, group_rename, group_code, btn_rename, btn_code } = group_main.parts;
    // Anything other than DIALOG.rename shows the form for the code.
    const isRename = type === DIALOG.rename;
    bringUp(this, group_main);
    label_title.text = isRename ? texts.STR20 : texts.STR9;
    group_rename.visible = isRename;
    group_code.visible = !isRename;
    btn_rename.onClick(() => this.#rename());
    btn_code.onClick(() => this.#redeem());
    this.#showCost();
  }

  /** The new name may hold already, only the answer was lost. */
  override redraw(): void {
    const { group_rename, label_name } = this.parts.group_main.parts;
    // Closes only if the name has changed since the opening and is now the one typed. Without the
    // first comparison, a player who had typed the present name would lose the dialog at the next
    // redraw.
    if (group_rename.visible && ownName() !== this.#nameBefore && ownName() === label_name.text) this.close();
    else this.#showCost();
  }

  /** A card, and one of the times a day. */
  #showCost(): void {
    const { label_renameNum, group_itemNum } = this.parts.group_main.parts;
    const { label_itemNum } = group_itemNum.parts;
    const { changeNameCardId, changeNameCardLimit } = LocaleData.getPlayerRoot();
    const model = GameServerData.getInstance();
    // renameNum is what is left, so it is taken from the limit: with a limit of 2 and 2 left the
    // label says 0 of 2, and with none left 2 of 2, where the colour is asked for with false.
    const used = Number(changeNameCardLimit) - model.getPlayerFullInfo().base.renameNum;
    const cards = model.getItemCountByProtoId(changeNameCardId);
    label_renameNum.text = stringFormat(texts.STR33, [used, changeNameCardLimit]);
    label_renameNum.color = getEnoughColor(used < Number(changeNameCardLimit));
    label_itemNum.text = stringFormat(texts.STR34, [cards, 1]);
    label_itemNum.color = getEnoughColor(cards >= 1);
  }

  #rename(): void {
    const name = this.parts.group_main.parts.label_name.text;
    // An empty result means that the name may be sent; otherwise the fault is itself the message,
    // and no request goes out.
    const fault = faultOfName(name);
    if (fault) showMsgTip(fault);
    else this.ask('rename', { name }, () => this.close());
  }

  #redeem(): void {
    const cdkey = this.parts.group_main.parts.label_code.text;
    this.ask('cdkey', { cdkey }, ({ bonusesResult }) => {
      showBonusesResult(bonusesResult);
      this.close();
    });
  }
}
