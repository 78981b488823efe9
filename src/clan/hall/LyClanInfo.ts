/*
 * Shows the card of a clan and its members. The caller hands over both, and the view itself sends
 * no request: onViewCreate fills the head of the sheet from the card, then sorts the members by
 * role and gives them to the list. A tap on a member leads on to that player's own information.
 */
import type { ClanCard, ClanMember } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { ViewLayer } from '../../shared/ViewLayer';
import { byRole, flagUrl, placesAt, roleUrl, texts } from '../clans';
import type ui from './LyClanInfo.ui';

interface Params {
  readonly members: readonly ClanMember[];
  readonly calnItem: ClanCard;
}

/** Any clan: what it says of itself, and who is in it. */
export class LyClanInfo extends ViewLayer<typeof ui> {
  onViewCreate({ members, calnItem }: Params): void {
    const { main } = this.parts;
    bringUp(this, main);
    this.#showClan(calnItem);
    // toSorted makes a new array, so the caller's members keep their order.
    this.#showMembers(members.toSorted(byRole));
  }

  /**
   * The defaults stand in for fields the card leaves out: without a level, for example, placesAt
   * and the level label both get 0.
   */
  #showClan({ flag, number = 0, level = 0, name, shortId = '', notice = '', combatPower = '0' }: ClanCard): void {
    const { img_flag, label_number, label_name, label_level, label_guid, label_declaration, label_combatPower } = this.parts.main.parts;
    img_flag.url = flagUrl(flag);
    label_number.text = stringFormat(texts.STR9, [number, placesAt(level)]);
    label_name.text = name;
    label_level.text = stringFormat(texts.STR2, [level]);
    label_guid.text = stringFormat(texts.STR3, [shortId]);
    label_declaration.text = notice;
    label_combatPower.text = nToFStr(combatPower);
  }

  #showMembers(members: readonly ClanMember[]): void {
    const { list_people } = this.parts.main.parts;
    list_people.virtual = true;
    // Rows of a virtual list are reused while scrolling, so a pass has to write every part again,
    // the tap included, or a row would keep something of an earlier member.
    list_people.itemRenderer = (index, { parts }) => {
      const member = members[index];
      if (!member) return;
      const { name = '', combatPower = 0, phase, title } = member.playerInfo;
      parts.label_name.text = name;
      parts.label_combatPower.text = nToFStr(combatPower);
      parts.img_role.url = roleUrl(member.role);
      setTitleIconByTitleId(parts.loader_phase, phase, title);
      showHead(parts.group_head, member.playerInfo);
      parts.btn_item.setClick(() => onShowPlayerInfo(member.playerId));
    };
    list_people.numItems = members.length;
  }
}
