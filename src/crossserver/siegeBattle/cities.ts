/** The cities of the siege, as all screens of its battles know them. */
import type { SiegeClan } from '#generated/messages';
import { showMsgTip } from '../../foundation/flow';
import { serverName } from '../../foundation/platform';
import { open } from '../../foundation/views';
import { Events } from '../../kit/events';
import type { GComboBox } from '../../kit/GComboBox';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { GrabCityState } from '../../vocabulary/enums';
import { ownCity, phaseNow, siege, texts } from '../siege/event';

export const isOwnCity = ({ guid }: SiegeClan): boolean => guid === ownCity()?.guid;

/** While they prepare, all cities are under protection. */
export const isTruce = (): boolean => phaseNow() === GrabCityState.ready1 || phaseNow() === GrabCityState.ready2;
export const isBattle = (): boolean => phaseNow() === GrabCityState.battle1 || phaseNow() === GrabCityState.battle2;

/** Clans that meet on one field. */
export interface Group {
  readonly stage: number;
  readonly packet: number;
  readonly name: string;
}
const letters = ['A-', 'B-', 'C-', 'D-', 'E-', 'F-', 'G-', 'H-'];

/** Those of the first field, then those whose clans have advanced. */
const groups = (): Group[] => {
  const { primaryName = '', advancedName = '' } = LocaleData.getGrabCityRoot() ?? {};
  const { initial = 0, advanced = 0 } = siege() ?? {};
  const ofStage = (stage: number, count: number, field: string) =>
    letters.slice(0, count).map((letter, index) => ({ stage, packet: index + 1, name: letter + field }));
  return [...ofStage(1, initial, primaryName), ...ofStage(2, advanced, advancedName)];
};
/** The group of the own clan, or the first one. */
export const ownGroup = (): Group | undefined => {
  const own = ownCity();
  const all = groups();
  return all.find(({ stage, packet }) => stage === own?.stage && packet === own.packet) ?? all[0];
};

/** Offers all groups, with the own one chosen. */
export const offerGroups = (selector: GComboBox): void => {
  const names = groups().map(({ name }) => name);
  selector.items = names;
  selector.selectedIndex = names.indexOf(ownGroup()?.name ?? '');
};
export const whenChosen = (selector: GComboBox, show: (group: Group | undefined) => void): void => {
  selector.on(Events.STATUS_CHANGED, () => show(groups()[selector.selectedIndex]));
};

/** Asks how the clans of a group stand. */
export const askGroup = (
  view: Pick<ViewLayer, 'ask'>,
  group: Group | undefined,
  show: (cities: readonly SiegeClan[], group: Group) => void,
): void => {
  if (group) view.ask('siegeGroupPacketClanRank', { stage: group.stage, packet: group.packet }, ({ rankList }) => show(rankList, group));
};

/** Clans that stand in for missing ones come from no server. */
export const homeOf = ({ serverId }: SiegeClan): string => (serverId === 0 ? texts.STR126 : serverName(serverId));

/** Why this city can't be attacked now. */
const refusalOf = (city: SiegeClan): string | undefined => {
  const own = ownCity();
  if (isTruce()) return texts.STR127;
  if (city.stage !== own?.stage || city.packet !== own.packet) return texts.STR128;
  if (isOwnCity(city)) return texts.STR129;
  return city.present ? undefined : texts.STR130;
};
/** Leads before the walls of a city. */
export const attackCity = (city: SiegeClan): void => {
  const refusal = refusalOf(city);
  if (refusal) showMsgTip(refusal);
  else if (isBattle()) open('LyGrabCityBattle', city);
};
