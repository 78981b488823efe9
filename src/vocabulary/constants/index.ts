// The groups that everybody knows. What else these files hold is imported from them.
export { BATTLE_TYPE, buff_type, ENTITIATTR, EQUIPATTR, SKILL_SHOWTYPE } from './battle';
export {
  bonusesEventSourceType,
  bonusType,
  GOLDFINGER_TYPE,
  INST_TYPE,
  itemProtoId,
  itemtype,
  kingAddCompanion,
  Personalization,
  playerAttrChanged,
  propertyID,
} from './items';
export * from './payments';
export {
  AUDIO_SOURCE,
  AUDIO_SOURCE_FGUICOMMOM_CLICK,
  FONT_NAME,
  PACKAGE_FGUIS,
  PRELOAD_FGUIS,
  RESOURCE_DIR,
  SPINE_ANI_NAME,
  SPINE_ENV_NAME,
  SPINE_FISHING_NAME,
  SPROTO_EMPTY,
  SPROTO_FILE,
  UI_EFF,
  UI_EFF_NAME,
} from './resources';
export * from './settings';
export * from './systems';
export {
  BUDDYTaskType,
  FortuneTaskType,
  MainTaskType,
  MenKeTFTaskType,
  openCelebrationTaskType,
  ReincarnationHallTaskType,
  StageTaskType,
  THEURGYGDTASK,
  taskType,
} from './tasks';
export * from './ui';
