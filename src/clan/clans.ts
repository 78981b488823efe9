import type { ClanCard, ClanMember } from '#generated/messages';
import { showMsgBox } from '../foundation/flow';
import { stringFormat } from '../foundation/helpers';
import { close, open, update } from '../foundation/views';
import type { GLoader } from '../kit/GLoader';
import type { GTextField } from '../kit/GTextField';
import type { ViewLayer } from '../shared/ViewLayer';
import { GameServerData } from '../state/GameServerData';
import { LocaleData } from '../state/LocaleData';
import { CLAN_ROLE } from '../vocabulary/constants/systems';
import { LyMsgBox } from '../vocabulary/constants/ui';
import { StrVal } from '../vocabulary/StrVal';

export { flagUrl, showClan } from '../shared/ui/clans';

export const texts = StrVal.LYCLAN;

/** The player's own clan, as far as it is known. */
export const ownClan = () => GameServerData.getInstance().getPlayerFullInfo().clan;
export const ownRole = (): number => ownClan().myselfInfo?.role ?? 0;

/** The badge of how far a clan has risen; a phase without a row has none. */
export const badgeUrl = (phase: string | number | undefined): string => {
  const row = LocaleData.getRows('Clan.phase').find(({ id }) => id === String(phase));
  return row ? `ui://CCommon/${row.icon}` : '';
};
export const roleUrl = (role: number): string => `ui://LyClan/role${role}`;
/** How many members a clan of a level holds. */
export const placesAt = (level: number | undefined): number => Number(LocaleData.getClanByLevel(level)?.number ?? 0);

/** A medal for the first three rows, a number for the others. */
export const showPlace = (
  { label_rank, loader_rank }: { readonly label_rank: GTextField; readonly loader_rank: GLoader },
  index: number,
): void => {
  const hasMedal = index < 3;
  label_rank.text = hasMedal ? '' : `${index + 1}`;
  loader_rank.url = hasMedal ? `ui://CCommon/frame_ranking_0${index + 1}` : '';
};

interface Names {
  readonly label_name: GTextField;
  readonly label_level: GTextField;
  readonly label_leaderName: GTextField;
}
export const showNames = ({ label_name, label_level, label_leaderName }: Names, { name, level, leaderName }: ClanCard): void => {
  label_name.text = name;
  label_level.text = stringFormat(texts.STR2, [level ?? 0]);
  label_leaderName.text = leaderName ?? '';
};

/** The highest role first, among equals the strongest. */
export const byRole = (one: ClanMember, other: ClanMember): number =>
  other.role - one.role || Number(other.playerInfo.combatPower) - Number(one.playerInfo.combatPower);

/** The player has joined or founded a clan: its courtyard opens. */
export const enterClan = (): void => {
  close('LyClanFound');
  close('LyClanJoin');
  open('LyClan');
};

/** What can't be taken back can be confirmed only after three seconds. */
export const askTwice = (contentText: string, callConfirm: () => void): void =>
  showMsgBox({ style: LyMsgBox.STYLE_TWO2, contentText, callConfirm });

/** The player has gone of his own accord, from the courtyard or from the hall. */
export const leaveScreens = (): void => {
  for (const name of ['LyClanTisp', 'LyClanMain', 'LyClan'] as const) close(name);
};
export const leaveClan = (view: Pick<ViewLayer, 'ask'>): void =>
  askTwice(ownRole() === CLAN_ROLE.leader ? texts.STR148 : texts.STR147, () => view.ask('leaveClan', {}, leaveScreens));
export const dissolveClan = (view: Pick<ViewLayer, 'ask'>): void =>
  askTwice(`${texts.STR56}？`, () => view.ask('dissolveClan', {}, leaveScreens));

/** What the leader or an officer has changed is redrawn wherever it is shown. */
export const redrawClan = (): void => {
  for (const view of ['LyClan', 'LyClanMain', 'LyClanManage'] as const) update(view, {});
};
