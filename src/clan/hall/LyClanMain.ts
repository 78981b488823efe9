/*
 * Fills the clan's hall from `ownClan()` and opens the views that lie behind its buttons.
 * `onViewCreate` wires the buttons and the row renderer once, then calls `redraw`, which also
 * answers later news about the clan. `redraw` puts the sorted members into `#members` before it
 * sets the row count, and the list then has `#show` draw each row by its index. The renderer must
 * be in place before that first `redraw`.
 */
import type { ClanMember } from '#generated/messages';
import { nToFStr, pastTimeToString, stringFormat } from '../../foundation/helpers';
import { isSaleOffBranch01 } from '../../foundation/platform';
import { open } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { bringUp } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { fitSheet } from '../../shared/ui/lists';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { CLAN_ROLE } from '../../vocabulary/constants/systems';
import { byRole, flagUrl, leaveClan, ownClan, ownRole, placesAt, roleUrl, texts } from '../clans';
import type ui from './LyClanMain.ui';

/**
 * Taken from the layout's own type, so a part renamed in the cell fails to compile here.
 */
type Row = GComponent<PartsOf<typeof ui>['main']['parts']['list_people']['cell']['parts']>;

/** The clan's hall: how far it has come, and everybody in it. */
export class LyClanMain extends ViewLayer<typeof ui> {
  /**
   * Held in the order of the rows: row 0 shows entry 0. It is replaced as a whole, not edited in
   * place.
   */
  #members: readonly ClanMember[] = [];

  onViewCreate(): void {
    const { main } = this.parts;
    const { btn_clanTisp, btn_clanLog, img_flag, group_vx, list_people } = main.parts;
    bringUp(this, main);
    btn_clanTisp.onClick(() => open('LyClanManage'));
    btn_clanLog.onClick(() => open('LyClanLog', { type: 0 }));
    img_flag.onClick(() => open('LyClanFlag'));
    if (isSaleOffBranch01()) group_vx.visible = false;
    list_people.virtual = true;
    list_people.itemRenderer = (index, row) => {
      const member = this.#members[index];
      // An index beyond the members leaves its row as it is.
      if (member) this.#show(row, member);
    };
    // Somebody joins, leaves or has another post.
    for (const news of ['onClanMemberChange', 'onClanInfoChange'] as const) this.registerRequest(() => this.redraw(), news);
    this.redraw();
  }

  override redraw(): void {
    const { clanInfo, clanMember = [] } = ownClan();
    // Without clan info nothing is touched, so the figures and rows drawn before stay.
    if (!clanInfo) return;
    const { img_flag, label_number, bar_point, label_name, label_combatPower, label_level, label_declaration, list_people } =
      this.parts.main.parts;
    const { flag, level, exp, name, combatPower, declaration } = clanInfo;
    img_flag.url = flagUrl(flag);
    label_number.text = stringFormat(texts.STR5, [clanMember.length, placesAt(level)]);
    // The experience the current level asks for is the full length of the bar: 3860 of 6000 fills
    // about 64%.
    bar_point.max = Number(LocaleData.getClanByLevel(level)?.exp);
    bar_point.value = exp;
    label_name.text = name;
    label_combatPower.text = nToFStr(combatPower);
    label_level.text = stringFormat(texts.STR2, [level]);
    label_declaration.parts.label_dec.text = declaration;
    // `toSorted` makes a new array, so the clan's shared member list keeps its order. This comes
    // before the count is set, as the renderer reads `#members`.
    this.#members = clanMember.toSorted(byRole);
    list_people.numItems = clanMember.length;
    fitSheet(list_people);
  }

  #show({ parts }: Row, member: ClanMember): void {
    const { playerId, playerInfo, role, dailyPoint, clanPoint, isOnline } = member;
    // When `myselfInfo` is absent this compares with undefined, and no row counts as the player's
    // own.
    const isOwn = playerId === ownClan().myselfInfo?.playerId;
    parts.label_name.text = playerInfo.name ?? '';
    parts.label_combatPower.text = nToFStr(playerInfo.combatPower ?? '0');
    parts.label_point.text = stringFormat(texts.STR5, [dailyPoint, clanPoint]);
    parts.img_role.url = roleUrl(role);
    showHead(parts.group_head, playerInfo);
    parts.group_head.setClick(() => onShowPlayerInfo(playerId));
    parts.label_lastOfflineTime.text = isOnline ? texts.STR131 : pastTimeToString(playerInfo.lastOfflineTime ?? 0);
    // Two conditions: the viewer is at least a deputy and stands strictly above the member. A
    // deputy thus gets no button on another deputy or on the leader, and equal roles rule out his
    // own row.
    parts.btn_clanTisp.visible = ownRole() >= CLAN_ROLE.deputy && ownRole() > role;
    parts.btn_clanTisp.setClick(() => open('LyClanTisp', { tispType: 2, clanMemberItem: member }));
    parts.btn_leaveClan.visible = isOwn;
    // Reads back the visibility set just above, so it must come after it. Page 0 leaves room for a
    // button below the time, page 1 is for rows that show none.
    parts.c1.selectedIndex = parts.btn_clanTisp.visible || isOwn ? 0 : 1;
    parts.btn_leaveClan.setClick(() => leaveClan(this));
  }
}
