/*
 * Offers what the player may do with one member: change the post, hand over the leadership, remove
 * him, or, where the leader is meant, leave or dissolve the clan. `onViewCreate` picks the page by
 * both roles and wires the buttons, and `#showPosts` adds counts and limits for the posts.
 * Requests about the member end in `#finish` once the reply is there. Nothing is refreshed in
 * place, because the view closes after a change.
 */
import type { ClanMember } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { escapeMarkup } from '../../kit/markup';
import { bringUp } from '../../shared/ui/animations';
import { showHead } from '../../shared/ui/heads';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { CLAN_ROLE } from '../../vocabulary/constants/systems';
import { askTwice, dissolveClan, leaveScreens, ownClan, ownRole, redrawClan, texts } from '../clans';
import type ui from './LyClanTisp.ui';

interface Params {
  readonly tispType: number;
  readonly clanMemberItem: ClanMember;
}

/** Pages of `c1`, by who looks at whom. */
const pages = { leader: 0, deputy: 1, atLeader: 2 } as const;

/** What an officer can do with a member. */
export class LyClanTisp extends ViewLayer<typeof ui> {
  onViewCreate({ clanMemberItem: member }: Params): void {
    const { main } = this.parts;
    const { label_name2, group_head, c1, btn_clanKickMember, btn_leaveClanSelf, btn_dissolveClanSelf } = main.parts;
    const { playerId, playerInfo, role } = member;
    const name = playerInfo.name ?? '';
    bringUp(this, main);
    label_name2.text = name;
    showHead(group_head, playerInfo);
    // The member's role is tested first, so the leader's entry opens `atLeader` whoever looks.
    // Only then does the viewer's role decide.
    c1.selectedIndex = role === CLAN_ROLE.leader ? pages.atLeader : ownRole() === CLAN_ROLE.deputy ? pages.deputy : pages.leader;
    // The label above takes the name as it is, but this question is markup, so the name is escaped
    // or its characters could be read as tags.
    btn_clanKickMember.onClick(() =>
      askTwice(stringFormat(texts.STR27, [escapeMarkup(name)]), () => this.ask('clanKickMember', { playerId }, () => this.#finish())),
    );
    btn_leaveClanSelf.onClick(() => this.ask('leaveClan', {}, leaveScreens));
    btn_dissolveClanSelf.onClick(() => dissolveClan(this));
    this.#showPosts(member);
  }

  #showPosts({ playerId, playerInfo, role }: ClanMember): void {
    const { btn_clanDesignateMember1, btn_clanDesignateMember2, btn_clanDesignateMember9, btn_clanDesignateMember10 } =
      this.parts.main.parts;
    const { clanMember = [], clanInfo } = ownClan();
    const level = LocaleData.getClanByLevel(clanInfo?.level);
    // `most` is the number of places the clan's level grants; undefined means there is no limit.
    const posts = [
      { post: CLAN_ROLE.member, button: btn_clanDesignateMember1, text: texts.STR52, most: undefined },
      { post: CLAN_ROLE.elite, button: btn_clanDesignateMember2, text: texts.STR7, most: Number(level?.elite) },
      { post: CLAN_ROLE.deputy, button: btn_clanDesignateMember9, text: texts.STR6, most: Number(level?.deputy) },
    ];
    for (const { post, button, text, most } of posts) {
      const held = clanMember.filter(member => member.role === post).length;
      button.title = stringFormat(text, [held, most]);
      // With two elite places and one held the button works; with two held it is off. It is off
      // for the post the member already has, too. If the level has no data, `most` is NaN, the
      // comparison fails and limited posts stay closed.
      button.enabled = role !== post && (most === undefined || held < most);
      // `post` is bound anew in each turn of the loop, so every button sends its own role.
      button.onClick(() => this.ask('clanDesignateMember', { playerId, role: post }, () => this.#finish()));
    }
    btn_clanDesignateMember10.enabled = role !== CLAN_ROLE.leader;
    btn_clanDesignateMember10.onClick(() =>
      askTwice(stringFormat(texts.STR26, [escapeMarkup(playerInfo.name ?? '')]), () =>
        this.ask('transferLeader', { playerId }, () => this.#finish()),
      ),
    );
  }

  /**
   * Reached only from replies, so the clan is redrawn after the server has answered.
   */
  #finish(): void {
    redrawClan();
    this.close();
  }
}
