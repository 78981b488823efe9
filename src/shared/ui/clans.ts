import type { ClanCard } from '#generated/messages';
import { open } from '../../foundation/views';
import type { GList } from '../../kit/GList';
import type { Parts } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import type { ViewLayer } from '../ViewLayer';
import { setFguiGlistDelayNumItems } from './lists';

/** The picture of a clan's flag; one that no table knows has none. */
export const flagUrl = (flag: string | number): string => {
  const icon = LocaleData.getClanFlagById(flag)?.icon;
  return icon ? `ui://CCommon/${icon}` : '';
};

/** Shows a clan from a list, with who is in it. */
export const showClan = (view: Pick<ViewLayer, 'ask'>, calnItem: ClanCard): void =>
  view.ask('getMembersByClan', { clanId: calnItem.clanId ?? '' }, ({ members }) => open('LyClanInfo', { members, calnItem }));

const medals = 3;

interface ClanLine {
  readonly label_level: string;
  /** Beside the level: whose clan it is, or where. */
  readonly label_leaderName: string;
  readonly label_score: string;
}

type Text = { readonly kind: 'text' };
type Picture = { readonly kind: 'loader' };
/** A clan in the ranking of an event. */
type Row = {
  readonly img_rank: Picture;
  readonly label_rank: Text;
  readonly img_flag: Picture;
  readonly label_name: Text;
  readonly label_level: Text;
  readonly label_leaderName: Text;
  readonly label_score: Text;
  readonly btn_item: { readonly kind: 'button'; readonly parts: Parts };
};

/** Clans from the best on: medals for the first three, numbers for the others. A touch shows who is in a clan, where there is a view that asks for it. */
export const listClans = (
  view: Pick<ViewLayer, 'ask'> | null,
  list: GList<Row>,
  clans: readonly ClanCard[],
  describe: (clan: ClanCard) => ClanLine,
): void => {
  list.virtual = true;
  list.itemRenderer = (index, { parts }) => {
    const clan = clans[index];
    if (!clan) return;
    const place = index + 1;
    const line = describe(clan);
    parts.img_rank.url = place <= medals ? `ui://CCommon/frame_ranking_0${place}` : '';
    parts.label_rank.text = place <= medals ? '' : `${place}`;
    parts.img_flag.url = flagUrl(clan.flag);
    parts.label_name.text = clan.name;
    parts.label_level.text = line.label_level;
    const { label_leaderName: leader, label_level } = parts;
    leader.text = line.label_leaderName;
    leader.x = line.label_level ? leader.restX : label_level.restX;
    leader.width = leader.initWidth + leader.restX - leader.x;
    parts.label_score.text = line.label_score;
    parts.btn_item.touchable = view !== null;
    parts.btn_item.setClick(view ? () => showClan(view, clan) : undefined);
  };
  setFguiGlistDelayNumItems(list, clans.length);
};
