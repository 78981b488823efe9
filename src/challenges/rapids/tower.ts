import type { ActivityTower } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { newTower } from '../../tables/rapids';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';

export const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/** Where the player stands in the tower, and what he carries there. Whoever has never climbed it stands at its foot. */
export const towerNow = (): ActivityTower =>
  GameServerData.getInstance().getActivityState(ACTIVITY_ID.MONSTOR_TOWER)?.data?.activityTower ?? newTower();

/** The stage that comes after so many; at the top it is the last one. */
export const stageAfter = (cleared: number) => LocaleData.getTowerItem(cleared + 1) ?? LocaleData.getTowerItem(cleared);

/** How far somebody has come, by a stage's number; before the first one it is that one. */
export const progressText = (stage: number): string => {
  const row = LocaleData.getTowerItem(stage || 1);
  return row ? stringFormat(texts.STR201, [row.tierID, row.stageID]) : '';
};
