/** The views of this folder, each exported by its name. */
export { LyBattleDetail } from './battle/LyBattleDetail';
export { LyBattleMain } from './battle/LyBattleMain';
export { LyBattleResult } from './battle/LyBattleResult';
export { LyAttachEquip } from './equip/LyAttachEquip';
export { LyEquipRefine } from './equip/LyEquipRefine';
export { LyEquipRefineBrokenLens } from './equip/LyEquipRefineBrokenLens';
export { LyEquipTips } from './equip/LyEquipTips';
export { LyAutomation } from './main/LyAutomation';
export { LyMainPage } from './main/LyMainPage';
export { LyEvolution } from './pond/LyEvolution';
export { LyBreakStage } from './stage/LyBreakStage';
export { LyStage } from './stage/LyStage';
export { LyStageReward } from './stage/LyStageReward';
export { LyThunder } from './stage/LyThunder';
