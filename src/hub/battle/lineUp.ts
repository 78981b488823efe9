/*
 * Turns the two entities of a battle report into BattleObjects and puts them on the field. Each
 * side is first laid out as a list of six with gaps for whoever is absent, and lineUp then
 * interleaves both lists into slot numbers, so a slot tells side and role at once. The children of
 * the scene named init_entity serve as a pattern: their positions are read, they are removed, and
 * new figures take their places.
 */
import type { BattleEntity, BattleResult } from '#generated/messages';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import type { BattleField } from './BattleField';
import type { FigureObject, Looks } from './BattleFigure';
import { BattleObject, type Participant } from './BattleObject';
import { nameOfMonster } from './effects';
import type { foe, own } from './LyBattleMain.ui';
import type { TypeInfo } from './launch';

const lookOf = (modelId: string | undefined): Looks => ({ role: LocaleData.getModelShowInfo(modelId ?? '') });

const looksOfMain = ({ protoID, character, phase, appearance, mountType, mountSkin }: BattleEntity): Looks => {
  // A protoID other than 0 is looked up as a monster and, failing that, as a pet, neither with a
  // mount; 0 means a player, dressed by character and mount.
  if (Number(protoID)) return lookOf((LocaleData.getMonsterProto(protoID) ?? single(LocaleData.getPetProto(protoID)))?.modelId);
  return { role: LocaleData.getCharShowResInfo(character, phase, appearance), mount: LocaleData.getMountShowResInfo(mountType, mountSkin) };
};

/** Everybody of one side in the order of its slots: first pet, main figure, second pet, three retainers. */
const sideOf = (entity: BattleEntity, name: string | undefined): readonly ((Participant & { readonly looks: Looks }) | undefined)[] => {
  const { entityID, petInfoArr = [], eliteInfoArr = [] } = entity;
  const pet = (index: number) => {
    const info = petInfoArr[index];
    const looks = info && lookOf(single(LocaleData.getPetProto(info.protoID))?.modelId);
    // An absent pet yields undefined and not a shorter list, so everyone after it keeps the right
    // slot.
    return info && looks && { entityID, petProtoID: info.protoID, pos: info.pos, looks };
  };
  const retainer = (index: number) => {
    const eliteInfo = eliteInfoArr[index];
    const looks = eliteInfo && lookOf(LocaleData.getEliteMonsterProto(eliteInfo.protoID)?.modelId);
    return eliteInfo && looks && { entityID, eliteProtoID: eliteInfo.protoID, pos: eliteInfo.pos, eliteInfo, looks };
  };
  // Health and anger belong to the entity as a whole, so only the main figure carries them.
  const values = { hp: entity.battleHP, maxHP: entity.battleMaxHP, anger: entity.battleAnger, maxAnger: entity.battleMaxAnger };
  return [
    pet(0),
    { entityID, values, looks: looksOfMain(entity), ...(name ? { name } : {}) },
    pet(1),
    retainer(0),
    retainer(1),
    retainer(2),
  ];
};

/** Players are named by whoever shows their battle; against all others it is the player himself who attacks. */
const namesOf = ({ entityDefence }: BattleResult, info: TypeInfo | undefined): readonly (string | undefined)[] =>
  info && 'duelName1' in info
    ? [info.duelName1, info.duelName2]
    : [GameServerData.getInstance().getPlayerFullInfo().base.name, nameOfMonster(entityDefence.protoID)];

/** How far a rider stands back, or the heads of two mounts would meet in the middle. */
const mountRoom = 28;

/** Gives everybody who takes part a place: the defender's side the even slots, the attacker's the odd ones. */
export const lineUp = (field: BattleField, report: BattleResult, info: TypeInfo | undefined): void => {
  const { group_battle, group_start } = field.parts;
  const { group_iner_ctn } = group_battle.parts;
  // Copied into plain objects before removeChildren below takes the pattern children away.
  const places = series(group_iner_ctn, 'init_entity').map(({ x, y, scaleX, scaleY }) => ({ x, y, scaleX, scaleY }));
  const heads = series(group_start, 'group_head');
  group_iner_ctn.removeChildren(true);
  // The attacker's name comes first in the pair, matching duelName1 and duelName2.
  const [ownName, foeName] = namesOf(report, info);
  const [right, left] = [sideOf(report.entityDefence, foeName), sideOf(report.entityAttack, ownName)];
  // Slots run through the places first and the heads after them. Slot 7 is odd and 7 / 2 rounds
  // down to 3, so it is the attacker's first retainer; with six places it gets head 1.
  for (let index = 0; index < places.length + heads.length; index++) {
    const participant = (index % 2 === 0 ? right : left)[Math.floor(index / 2)];
    if (!participant) continue;
    const head = heads[index - places.length];
    const slot = { slot: index, ...(places[index] ?? { x: head?.x ?? 0, y: head?.y ?? 0, scaleX: 1, scaleY: 1 }) };
    // Both sides move away from the middle: the right one by +28, the left one by -28.
    if (participant.looks.mount) slot.x += index % 2 === 0 ? mountRoom : -mountRoom;
    // Beyond the places there is no figure, and the participant is shown by a head alone.
    const figure: FigureObject | undefined = places[index] && group_iner_ctn.addChild(newFigure(index % 2 === 1));
    // Gaps are skipped, so an index in battleObjects is not a slot; look figures up by their slot.
    // The list is only appended to, so it should be empty beforehand.
    field.battleObjects.push(new BattleObject(field, participant, { slot, figure, head, looks: participant.looks }));
  }
};

/**
 * The two sides use separate components, and the odd slots get the attacker's.
 */
const newFigure = (isOwn: boolean): FigureObject =>
  isOwn
    ? UIPackage.createObject<typeof own>('LyBattleMain', 'group_object')
    : UIPackage.createObject<typeof foe>('LyBattleMain', 'group_object_foe');
