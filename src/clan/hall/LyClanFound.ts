/*
 * Collects what a new clan needs and asks the server to found it. The view starts with ready-made
 * texts and the first flag, and shows the player's stones against the price. The flag is held as a
 * position in the table: LyClanFlag sends a new one through onViewUpdate, and #flagId turns it
 * into an id for the picture and the request. The clan is entered once the server has answered.
 */
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { isSaleOffBranch01 } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { enterClan, flagUrl, texts } from '../clans';
import type ui from './LyClanFound.ui';

/** A new clan gets its name and its flag. */
export class LyClanFound extends ViewLayer<typeof ui> {
  /** A row of the flags. */
  #flag = 0;

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_clan, img_flag, btn_clanFlag } = main.parts;
    const { label_name, label_declaration, label_notice } = main.parts;
    bringUp(this, main);
    label_name.text = '';
    label_name.promptText = texts.STR149;
    label_declaration.text = texts.STR134;
    label_notice.text = texts.STR135;
    // Where isSaleOffBranch01() holds, these two fields can't be edited, and the ready-made texts
    // set above go out with the request.
    for (const field of [label_declaration, label_notice]) field.touchable = !isSaleOffBranch01();
    img_flag.onClick(() => open('LyClanFlag'));
    btn_clanFlag.onClick(() => open('LyClanFlag'));
    btn_clan.onClick(() => this.#found());
    this.#showCost();
    // Takes the same path as a later choice, so the position and the picture are set together from
    // the start.
    this.onViewUpdate({ flag: 0 });
  }

  /** Another flag has been chosen. */
  override onViewUpdate({ flag }: { readonly flag: number }): void {
    this.#flag = flag;
    this.parts.main.parts.img_flag.url = flagUrl(this.#flagId);
  }

  get #flagId(): number {
    return Number(LocaleData.getClanFlag()[this.#flag]?.id);
  }

  #showCost(): void {
    const { label_stone } = this.parts.main.parts.group_stone.parts;
    const { stone } = GameServerData.getInstance().getPlayerFullInfo().base;
    const price = Number(LocaleData.getClanRoot().createClanStone);
    label_stone.text = stringFormat(texts.STR5, [stone, price]);
    // Having exactly the price counts as enough: 1000 stones against a price of 1000 give true.
    label_stone.color = getEnoughColor(stone >= price);
  }

  #found(): void {
    const { label_name, label_declaration, label_notice, btn_needApply } = this.parts.main.parts;
    if (!label_name.text) {
      showMsgTip(texts.STR92);
      return;
    }
    // The tick and the field run opposite ways: ticked sends 0, cleared sends 1.
    const needApply = btn_needApply.selected ? 0 : 1;
    const charter = {
      name: label_name.text,
      flag: this.#flagId,
      needApply,
      notice: label_notice.text,
      declaration: label_declaration.text,
    };
    this.ask('createClan', charter, () => {
      enterClan();
      showMsgTip(texts.STR130);
    });
  }
}
