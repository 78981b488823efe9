import type { ClanCard } from '#generated/messages';
import { LocaleData } from '../../state/LocaleData';
import type { ViewLayer } from '../ViewLayer';
import { open } from '../views';

/** The picture of a clan's flag; one that no table knows has none. */
export const flagUrl = (flag: string | number): string => {
  const icon = LocaleData.getClanFlagById(flag)?.icon;
  return icon ? `ui://CCommon/${icon}` : '';
};

/** Shows a clan from a list, with who is in it. */
export const showClan = (view: Pick<ViewLayer, 'ask'>, calnItem: ClanCard): void =>
  view.ask('getMembersByClan', { clanId: calnItem.clanId ?? '' }, ({ members }) => open('LyClanInfo', { members, calnItem }));
