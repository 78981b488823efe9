/** What the screens of retainers ask of the player's record and the tables. */
import type { EliteMonsterElitemonster } from '#generated/tables';
import { bestFirst, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { RetainerAttr } from '../../shared/ui/retainers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { EliteMonster } from '../../state/model/records';
import type { modelShowInfo } from '../../tables/accessors/looks';
import { StrVal } from '../../vocabulary/StrVal';

/** Somebody whom the player has, or could have. */
export interface Entry {
  readonly proto: EliteMonsterElitemonster;
  readonly own: EliteMonster | null;
  /** Fragments held, and how many the next step takes. */
  readonly ownDebr: number;
  readonly needNumber: number;
  readonly isAtTop: boolean;
  readonly modelShowInfo: modelShowInfo;
  readonly inTeam: boolean;
}

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();

/** Who stands where in the team that fights: three ids, "0" for an empty place. */
export const lineUp = (): string[] => {
  const { eliteMonsterTeam, eliteMonsterBattleTeamId } = player().base;
  return membersOf(eliteMonsterTeam[eliteMonsterBattleTeamId - 1]?.eliteMonsterId);
};
export const nobody = '0';
export const membersOf = (team = ''): string[] => {
  const ids = team.split(';');
  return [0, 1, 2].map(place => ids[place] || nobody);
};
/** A team as the server reads it. */
export const teamText = (ids: readonly string[]): string => [0, 1, 2].map(place => `${ids[place] ?? nobody};`).join('');

export const levelRow = (protoId: string | number, level: number) => LocaleData.getEliteMonsterLevel(protoId, level);

export const entryOf = (proto: EliteMonsterElitemonster): Entry => {
  const own = model().getLyEliteMonsterByProto(proto.id);
  return {
    proto,
    own,
    ownDebr: model().getItemCount(proto.debris_id) ?? 0,
    needNumber: Number(own ? levelRow(proto.id, own.level)?.upgrade_cost : proto.debris_count),
    isAtTop: own !== null && levelRow(proto.id, own.level + 1)?.level !== String(own.level + 1),
    modelShowInfo: LocaleData.getModelShowInfo(proto.modelId),
    inTeam: own !== null && lineUp().includes(String(own.id)),
  };
};

/** Enough fragments are there for the next step, and there is one. */
export const isReady = ({ ownDebr, needNumber, isAtTop }: Entry): boolean => !isAtTop && ownDebr >= needNumber;

/** Puts those first for whom the marks come first, then the best ones. */
export const sorted = (entries: readonly Entry[], marks: (entry: Entry) => readonly boolean[]): Entry[] =>
  bestFirst(entries, entry => [...marks(entry).map(Number), Number(entry.proto.quality), -Number(entry.proto.id)]);

/** Everybody: whoever is ready comes first, then who is here already. */
export const roster = (): Entry[] =>
  sorted(LocaleData.getRows('EliteMonster.elitemonster').map(entryOf), entry => [isReady(entry), !isReady(entry) && entry.own !== null]);

export const levelText = (level: number | string): string => stringFormat(StrVal.LYELITEMONSTER.STR22, [level]);

export const gainText = ({ name, num }: RetainerAttr): string => `${name}+${num}%`;

type Face = { readonly laoder_qua: { readonly kind: 'loader' }; readonly laoder_icon: { readonly kind: 'loader' } };

/** The portrait on the ground of its quality; a pale one belongs to somebody who is not here. */
export const showFace = (cell: GComponent<Face>, { proto, modelShowInfo, own }: Entry, isPale = own === null): void => {
  const { laoder_qua, laoder_icon } = cell.parts;
  laoder_qua.url = `ui://CCommon/item_back${proto.quality}`;
  laoder_icon.url = `ui://CCommon/${modelShowInfo.icon_square}`;
  laoder_icon.grayed = isPale;
};
