import type { Scene } from '../kit/types';
import { battleBamboo, battleBridge, battlePass, battleRiver, battleTemple } from './battlefields';
import { arena, isleDawn, isleDusk, isleMoon, palaceOfFame, siegeWall } from './greatPlaces';
import { dragonGate, starTerrace } from './journey/clouds';
import { bambooSea, egretAcademy, twinTrees } from './journey/groves';
import { crowRidge, lockPass, thunderRidge } from './journey/heights';
import { paperLane, scaleCity } from './journey/nights';
import { peachVillage, rainTown, villageBridge } from './journey/villages';
import { poisonValley, sandPost, swordPlain } from './journey/wastes';
import { frozenRiver, lastSea, moonLake, reedMarsh } from './journey/waters';
import { lake, title } from './lake';
import { plain } from './plain';
import { clanHall, scrollStudy, treasureVault } from './rooms';
import { seasons, stageMap } from './stageMap';
import { storm, tribulation } from './storm';
import { challengePeak, rapidsTower, ruinedTower } from './towers';
import { festivalNight, shopStreet } from './town';
import { escortYard, petGarden, recruitInn, stableYard } from './yards';

/** The battle ground of each chapter, by the name its picture has in the game. */
export const grounds: Readonly<Record<string, Scene>> = {
  bg_bridge: villageBridge,
  bg_river: reedMarsh,
  bg_garden: peachVillage,
  bg_pass: crowRidge,
  bg_street: rainTown,
  bg_bamboo: bambooSea,
  bg_temple: egretAcademy,
  bg_siege: lockPass,
  bg_festival: scaleCity,
  bg_temple2: twinTrees,
  bg_bridge2: paperLane,
  bg_poison: poisonValley,
  bg_sand: sandPost,
  bg_snow: frozenRiver,
  bg_ruin: swordPlain,
  bg_thunder: thunderRidge,
  bg_lake_moon: moonLake,
  bg_sea: lastSea,
  bg_isle_dawn: starTerrace,
  bg_rapids: dragonGate,
};
/** Where the landmark of a ground begins, from above. */
export const landmarks: Readonly<Record<string, number>> = {
  bg_bridge: 570,
  bg_river: 560,
  bg_garden: 580,
  bg_pass: 226,
  bg_street: 500,
  bg_bamboo: 580,
  bg_temple: 560,
  bg_siege: 590,
  bg_festival: 550,
  bg_temple2: 400,
  bg_bridge2: 560,
  bg_poison: 510,
  bg_sand: 512,
  bg_snow: 590,
  bg_ruin: 484,
  bg_thunder: 460,
  bg_lake_moon: 530,
  bg_sea: 418,
  bg_isle_dawn: 420,
  bg_rapids: 366,
};
/** All backgrounds by name. */
export const scenes: Readonly<Record<string, Scene>> = {
  lake,
  title,
  battleRiver,
  battleBamboo,
  battlePass,
  battleTemple,
  battleBridge,
  challengePeak,
  rapidsTower,
  ruinedTower,
  clanHall,
  scrollStudy,
  treasureVault,
  stableYard,
  petGarden,
  recruitInn,
  escortYard,
  arena,
  isleDawn,
  isleDusk,
  isleMoon,
  siegeWall,
  palaceOfFame,
  festivalNight,
  shopStreet,
  tribulation,
  storm,
  plain,
  villageBridge,
  reedMarsh,
  peachVillage,
  crowRidge,
  rainTown,
  bambooSea,
  egretAcademy,
  lockPass,
  scaleCity,
  twinTrees,
  paperLane,
  poisonValley,
  sandPost,
  frozenRiver,
  swordPlain,
  thunderRidge,
  moonLake,
  lastSea,
  starTerrace,
  dragonGate,
  ...Object.fromEntries(seasons.map(season => [`stage_${season}`, stageMap(season)])),
};
