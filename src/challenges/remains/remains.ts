import type { ActivityRemains, PlayerCard, TowerClearance } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYREMAINS;
const model = () => GameServerData.getInstance();

export const isOpen = (): boolean => model().isActivationSys(SYSYTEM_ID.secret_area);

export const ownRemains = (): ActivityRemains =>
  model().getActivityState(ACTIVITY_ID.REMAINS)?.data?.activityRemains ?? { curTier: 0, award: 0, serverAwardLog: [] };

/** Who has cleared the stages that count for the whole server. */
export const towerLog = (): readonly TowerClearance[] =>
  model().getActivityGlobalState(ACTIVITY_ID.REMAINS)?.data?.activityGlobalRemains?.towerLog ?? [];

/** A stage in words, like 第3层2关; `otherwise` when there is none with that id. */
export const stageText = (id: number | string | undefined, text: string = texts.STR2, otherwise = ''): string => {
  const stage = LocaleData.getTowerByCurTier(id);
  return stage ? stringFormat(text, [stage.chapter_id, stage.stage_id]) : otherwise;
};

/** Somebody as the boards show him: what he wears comes under another name here. */
export const explorer = (player: PlayerCard): PlayerCard => ({ ...player, avatar: player.model });

// ---- milestones of the whole server, one on each page

export interface Milestone {
  readonly id: string;
  readonly towerId: string;
  readonly people: string;
}

export const milestones = () => LocaleData.getRows('Activities.204.serverAward');

/** The stages whose milestones enough players have reached, in the order of the log. */
const reached = (rows: readonly Milestone[], log: readonly TowerClearance[]): readonly Milestone[] =>
  log.flatMap(({ sId, playerList }) => {
    const row = rows.find(({ towerId }) => Number(towerId) === sId);
    return row && playerList.length >= Number(row.people) ? [row] : [];
  });

/** Reached, and not claimed yet. */
export const dueStages = (rows: readonly Milestone[], log: readonly TowerClearance[], claimed: readonly number[]): readonly number[] =>
  reached(rows, log)
    .map(({ towerId }) => Number(towerId))
    .filter(stage => !claimed.includes(stage));

/** Where the pages open: at the last milestone that was reached, or behind it once it has been claimed, if there is one more. */
export const openingPage = (rows: readonly Milestone[], log: readonly TowerClearance[], claimed: readonly number[]): number => {
  const last = reached(rows, log).at(-1);
  const page = last ? Number(last.id) + (claimed.includes(Number(last.towerId)) ? 1 : 0) : 1;
  return Math.min(page, rows.length);
};

/** Some milestones ahead can be looked at, as far as there are any. */
export const lastPage = (rows: readonly Milestone[], log: readonly TowerClearance[]): number => Math.min(rows.length, log.length + 4);

// ---- the player's own

/** What is hidden on the floors, from the lowest on. */
export const secrets = () => LocaleData.getRows('Activities.204.Award').toSorted((one, other) => Number(one.id) - Number(other.id));

export const secretsDue = (): boolean => {
  const { curTier, award } = ownRemains();
  return secrets().some(({ id, towerId }) => Number(towerId) <= curTier && Number(id) > award);
};
