/*
 * Edits one text of the clan, its name or its contact, as `reviseType` says. The button sends the
 * typed text, and the reply leads to `#finish`, which redraws the clan and closes the view.
 * `redraw` can finish as well, by comparing the clan's present value with `#before` and with what
 * was typed.
 */
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { getItemIconUrl } from '../../shared/ui/cells';
import { getEnoughColor } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { ownClan, redrawClan, texts } from '../clans';
import type ui from './LyClanRevise.ui';

/**
 * Any other `reviseType` edits the contact.
 */
const rename = 1;

/** Another name for the clan, or another way to reach its leader. */
export class LyClanRevise extends ViewLayer<typeof ui> {
  #isName = false;
  #before = '';

  onViewCreate({ reviseType }: { readonly reviseType: number }): void {
    const { main } = this.parts;
    const { label_title, label_revise, btn_revise, group_needItem } = main.parts;
    const isName = reviseType === rename;
    // Must be set before `#now` is read, because the getter chooses name or contact by it.
    this.#isName = isName;
    this.#before = this.#now;
    bringUp(this, main);
    label_title.text = isName ? texts.STR71 : texts.STR70;
    label_revise.text = this.#before;
    btn_revise.onClick(() => {
      if (isName) this.ask('clanRename', { name: label_revise.text }, () => this.#finish());
      else this.ask('clanEditInfo', { contact: label_revise.text }, () => this.#finish());
    });
    group_needItem.visible = isName;
    this.#showCost();
  }

  /** What was typed may hold already, only the answer was lost. */
  override redraw(): void {
    // Opened with A and typed B: once the clan holds B, it differs from A and equals the field, so
    // the change went through. If the clan still holds A, only the cost is refreshed and the typed
    // text stays.
    if (this.#now !== this.#before && this.#now === this.parts.main.parts.label_revise.text) this.#finish();
    else this.#showCost();
  }

  get #now(): string {
    const { name = '', contact = '' } = ownClan().clanInfo ?? {};
    return this.#isName ? name : contact;
  }

  #showCost(): void {
    const { loader_item, label_number } = this.parts.main.parts.group_needItem.parts;
    const { stone } = GameServerData.getInstance().getPlayerFullInfo().base;
    const price = Number(LocaleData.getClanRoot().clanRenameStone);
    loader_item.url = getItemIconUrl(bonusType.stone);
    label_number.text = stringFormat(texts.STR5, [stone, price]);
    // Having exactly the price is enough: 300 of 300 passes, 299 does not.
    label_number.color = getEnoughColor(price <= stone);
  }

  #finish(): void {
    redrawClan();
    this.close();
  }
}
