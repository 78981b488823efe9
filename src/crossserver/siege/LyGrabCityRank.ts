/*
 * Shows the rankings of the siege in one of two forms, chosen by the `type` of the data it is
 * opened with. For candidates there is one list of clans by power and no tabs. Otherwise it opens
 * on the players by damage, and the clan tab asks for the clans by points. Both clan lists go
 * through `#showClans`, which is told by `worth` what to write as a clan's value.
 */
import type { ClanCard } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { rankText, showBoard } from '../../shared/ui/board';
import { flagUrl, listClans } from '../../shared/ui/clans';
import { ViewLayer } from '../../shared/ViewLayer';
import type { Reply } from '../../state/model/group';
import { ownCity, texts } from './event';
import type ui from './LyGrabCityRank.ui';

/** The clans that want to take part. */
interface Candidates extends Pick<Reply<'siegeClanCombatPowerRank'>, 'rankList' | 'selfClan'> {
  readonly type: number;
}
/** Who has dealt most damage: type 2. */
interface Players extends Pick<Reply<'siegegroupPlayerRank'>, 'rankList' | 'selfPlayerInfo'> {
  readonly type: number;
}
/**
 * Anything but type 2 is treated as a list of candidates.
 */
const isOfPlayers = (ranking: Candidates | Players): ranking is Players => ranking.type === 2;

const powerOf = ({ combatPower = '0' }: ClanCard): string => `${texts.STR150}:${nToFStr(combatPower)}`;
const scoreOf = ({ score = 0 }: ClanCard): string => `${texts.STR151}:${nToFStr(score)}`;
const damage = (harm = 0): string => stringFormat(texts.STR148, [nToFStr(harm)]);

/** By power who may take part; later the players by what they have dealt, and the clans by their points. */
export class LyGrabCityRank extends ViewLayer<typeof ui> {
  onViewCreate(ranking: Candidates | Players): void {
    const { group_main } = this.parts;
    const { btn_gr, btn_bp, label_title, group_place } = group_main.parts;
    bringUp(this, group_main);
    if (!isOfPlayers(ranking)) {
      btn_gr.visible = btn_bp.visible = false;
      // The list moves up into the room of the hidden tabs and grows by as much, so its lower edge
      // stays: with tabs of 60, y 100 and height 500 become 40 and 560.
      group_place.y -= btn_bp.height;
      group_place.height += btn_bp.height;
      // No tab can be clicked here, so the clan page is set by hand.
      group_main.parts.c1.selectedPage = 'btn_bp';
      label_title.text = texts.STR143;
      this.#showClans(ranking, powerOf);
      return;
    }
    // The clans are asked for again at each click, whereas the players come with the opening data
    // and are drawn once.
    btn_bp.onClick(() => this.ask('siegeGroupScoreClanRank', {}, reply => this.#showClans(reply, scoreOf)));
    this.#showPlayers(ranking);
  }

  #showClans(
    { rankList, selfClan }: { readonly rankList: ClanCard[]; readonly selfClan?: ClanCard },
    worth: (clan: ClanCard) => string,
  ): void {
    const { parts } = this.parts.group_main;
    listClans(null, parts.list_clan, rankList, clan => ({
      label_level: '',
      label_leaderName: stringFormat(texts.STR149, [clan.leaderName]),
      label_score: worth(clan),
    }));
    // A clan without a rank counts as 0. It then gets the words of `rankText` in place of a
    // number, and its value stays empty.
    const rank = selfClan?.rankOf ?? 0;
    parts.img_empty_mask1.visible = !rankList.length;
    parts.group_selfclan.visible = selfClan !== undefined;
    parts.label_str94.visible = !selfClan;
    parts.label_clanName.text = selfClan?.name ?? '';
    parts.label_flag.url = selfClan ? flagUrl(selfClan.flag) : '';
    parts.label_clanRank.text = rank > 0 ? stringFormat(texts.STR152, [rank]) : rankText(rank);
    parts.label_myClanRankScore.text = selfClan && rank > 0 ? worth(selfClan) : '';
  }

  #showPlayers({ rankList, selfPlayerInfo }: Players): void {
    const { parts } = this.parts.group_main;
    // Without a city of one's own, 0 is passed as the rank and the own damage is left blank,
    // whatever the reply holds.
    const takesPart = ownCity() !== undefined;
    showBoard(parts, takesPart ? selfPlayerInfo.rankOf : 0, rankList, {
      champion: ({ harm }) => damage(harm),
      other: ({ harm }) => damage(harm),
    });
    parts.label_desc.text = texts.STR147;
    parts.label_selfdamage.text = takesPart ? damage(selfPlayerInfo.harm) : '';
  }
}
