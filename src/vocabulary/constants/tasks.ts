/** Task lists: the `type` of task rows. */
export const taskType = {
  main: '1',
  break: '4',
  xianyuan: '5',
  clan: '6',
  invite: '7',
  rebate: '8',
} as const;

/** States of tasks. */
export const taskState = { running: 1, claimable: 2, claimed: 3 } as const;

/** The same of tasks that belong to an activity of the server's own making. */
export const festiveTaskState = { running: 0, claimable: 1, claimed: 2 } as const;

/** What main-line and score-pass tasks ask for. */
export const MainTaskType = {
  cutTree: 1,
  breakdown: 2,
  adventureMax: 3,
  adventure: 4,
  level: 5,
  evolution: 6,
  stage: 7,
  equip: 8,
  fight: 9,
  share: 10,
  animalUpgrade: 11,
  animalCall: 12,
  vehicleUpgrade: 13,
  mountainTrigger: 14,
  strangeAnimalInvade: 15,
  landGatherSelf: 16,
  landGatherOthers: 17,
  challengeMonster: 18,
  gremlinCall: 19,
  clanDamage: 20,
  surfAds: 21,
  breakdownByMoney: 22,
  havenNums: 23,
  companionGift: 24,
  companionExplore: 25,
  joinClan: 26,
  gremlinActivite: 27,
  gremlinUpgrade: 28,
  passTower: 29,
  summonPet: 30,
} as const;

/** What level-cap breakthrough tasks ask for. */
export const StageTaskType = {
  cutTree: 1,
  adventureMax: 3,
  level: 5,
  evolution: 6,
} as const;

/** What tasks of the celebration ask for. */
export const openCelebrationTaskType = {
  cutTree: 1,
  upgrade: 2,
  treeUpgrade: 3,
  equip: 4,
  vehicleUpgrade: 5,
  animalUpgrade: 6,
  animalCall: 7,
  mountainTrigger: 8,
  fight: 9,
  challengeMonster: 10,
  strangeAnimalInvade: 11,
  passTower: 12,
  landGatherSelf: 13,
  landGatherOthers: 14,
  share: 15,
} as const;

/** What tasks of the fortune activity ask for. */
export const FortuneTaskType = {
  cutTree: 1,
  share: 2,
  forumSign: 3,
  gameHub: 4,
  animalUpgrade: 5,
  animalCall: 6,
  theurgyUpgrade: 7,
  theurgyPump: 8,
  dhamaUpgrade: 9,
  dhamaPump: 10,
  gremlinUpgrade: 11,
  gremlinCall: 12,
} as const;

/** What tasks of the reincarnation hall ask for. */
export const ReincarnationHallTaskType = {
  costAnimalStone: 1,
  theurgyPump: 2,
  dhamaPump: 3,
  gremlinCall: 4,
} as const;

/** What tasks of the retainer trial ask for. */
export const MenKeTFTaskType = {
  cutTree: 1,
  fight: 2,
  companionExplore: 3,
  strangeAnimalInvade: 4,
  gremlinUpgrade: 5,
  gremlinCall: 6,
  landGatherSelf: 7,
  landGatherOthers: 8,
  share: 9,
} as const;

/** What tasks of the buddy mass ask for. */
export const BUDDYTaskType = {
  cutTree: 1,
  fight: 4,
  vehicleUpgrade: 5,
  mountainTrigger: 6,
  landGatherSelf: 2,
  landGatherOthers: 3,
  share: 7,
  adventure: 8,
  challengeMonster: 9,
  animalUpgrade: 10,
  gremlinUpgrade: 11,
  gremlinCall: 12,
} as const;

/** What tasks of the psychic insight ask for. */
export const THEURGYGDTASK = {
  cutTree: 1,
  fight: 4,
  vehicleUpgrade: 5,
  mountainTrigger: 6,
  landGatherSelf: 2,
  landGatherOthers: 3,
  share: 7,
  strangeAnimalInvade: 8,
  challengeMonster: 9,
  animalUpgrade: 10,
  theurgyUpgrade: 11,
  theurgyUP: 12,
  theurgySealHC: 13,
  attackQunying: 14,
} as const;
