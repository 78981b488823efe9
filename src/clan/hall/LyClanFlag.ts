/*
 * Shows the flags to pick from and passes on the one picked. Membership decides both the list and
 * what the confirm button does: a founder's choice goes back to LyClanFound, a leader's goes to
 * the server. The choice is kept in #selected as a position within the filtered list of #flags, so
 * the rows, the preview and the request must go by the same filter.
 */
import { update } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { CLAN_ROLE } from '../../vocabulary/constants/systems';
import { flagUrl, ownClan, ownRole, redrawClan } from '../clans';
import type ui from './LyClanFlag.ui';

const basic = '1';

/** Chooses the flag of a clan: of one that is being founded, or of the player's own. */
export class LyClanFlag extends ViewLayer<typeof ui> {
  #selected = 0;

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_ok, label_str60, list_flag } = main.parts;
    const isMember = GameServerData.getInstance().isClanHas();
    const isAllowed = !isMember || ownRole() === CLAN_ROLE.leader;
    bringUp(this, main);
    label_str60.visible = !isAllowed;
    btn_ok.enabled = isAllowed;
    btn_ok.onClick(() => (isMember ? this.#change() : this.#choose()));
    list_flag.onClickItem(index => this.#select(index));
    this.#list(isMember);
    // Comes after #list, since the row to be selected must exist by then.
    this.#select(0);
  }

  /** Those that can be won lie behind the five that everybody may fly. */
  #flags(isMember = GameServerData.getInstance().isClanHas()) {
    return LocaleData.getClanFlag().filter(({ type }) => isMember || type === basic);
  }

  #list(isMember: boolean): void {
    const { list_flag } = this.parts.main.parts;
    const { clanInfo, clanFlag = [] } = ownClan();
    const flags = this.#flags(isMember);
    list_flag.itemRenderer = (index, { parts }) => {
      const { id = '', type } = flags[index] ?? {};
      parts.img_flag.url = flagUrl(id);
      // The table's id is converted before comparing, because clanInfo.flag is a number: '3' would
      // not equal 3 under ===.
      parts.label_isFlag.visible = isMember && Number(id) === clanInfo?.flag;
      parts.img_ownFlag.visible = isMember ? !clanFlag.some(({ flagId }) => flagId === Number(id)) : type !== basic;
    };
    list_flag.numItems = flags.length;
  }

  #select(index: number): void {
    const { list_flag, img_icon } = this.parts.main.parts;
    this.#selected = index;
    list_flag.selectedIndex = index;
    img_icon.url = flagUrl(this.#flags()[index]?.id ?? '');
  }

  #choose(): void {
    // The position is sent, not the id. LyClanFound looks it up in the unfiltered table, so
    // position 2 means the same flag in both as long as the basic flags stand first there.
    update('LyClanFound', { flag: this.#selected });
    this.close();
  }

  #change(): void {
    const flag = Number(this.#flags()[this.#selected]?.id);
    // Confirming the flag already flown closes the sheet without a request.
    if (flag === ownClan().clanInfo?.flag) {
      this.close();
      return;
    }
    this.ask('clanEditInfo', { flag }, () => {
      redrawClan();
      this.close();
    });
  }
}
