/*
 * Answers where the player stands on the main line, reading the player's data anew at each call so
 * that progress shows at once.
 */
import type { StageItems } from '#generated/tables';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';

const base = () => GameServerData.getInstance().getPlayerFullInfo().base;

export const isAdventureOpen = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.adventure);

/** The next stage to beat; the last one when all are beaten. */
export const nextStage = (): StageItems | undefined => {
  // With 25 stages, progress 24 and progress 25 both lead to stage 25.
  const { curStageLevel } = base();
  return LocaleData.getStageItem(curStageLevel + 1) ?? LocaleData.getStageItem(curStageLevel);
};

export const chapterOf = ({ chapter_id }: StageItems): readonly StageItems[] =>
  LocaleData.getRows('Stage.items').filter(stage => stage.chapter_id === chapter_id);
