/** The views of this folder, each exported by its name. */
export { LyBattleDetail } from './battle/LyBattleDetail';
export { LyBattleMain } from './battle/LyBattleMain';
export { LyBattleResult } from './battle/LyBattleResult';
export { LyAttachEquip } from './equip/LyAttachEquip';
export { LyEquipTips } from './equip/LyEquipTips';
