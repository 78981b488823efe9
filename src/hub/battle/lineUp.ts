import type { BattleEntity, BattleResult } from '#generated/messages';
import { series } from '../../kit/series';
import { UIPackage } from '../../kit/UIPackage';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import type { BattleField } from './BattleField';
import type { FigureObject, Looks, Slot } from './BattleFigure';
import { BattleObject, type Participant } from './BattleObject';
import type { foe, own } from './LyBattleMain.ui';

const lookOf = (modelId: string | undefined): Looks => ({ role: LocaleData.getModelShowInfo(modelId ?? '') });

const looksOfMain = ({ protoID, character, phase, appearance, mountType, mountSkin }: BattleEntity): Looks => {
  if (Number(protoID)) return lookOf((LocaleData.getMonsterProto(protoID) ?? single(LocaleData.getPetProto(protoID)))?.modelId);
  return { role: LocaleData.getCharShowResInfo(character, phase, appearance), mount: LocaleData.getMountShowResInfo(mountType, mountSkin) };
};

/** Everybody of one side in the order of its slots: first pet, main figure, second pet, three retainers. */
const sideOf = (entity: BattleEntity): readonly ((Participant & { readonly looks: Looks }) | undefined)[] => {
  const { entityID, petInfoArr = [], eliteInfoArr = [] } = entity;
  const pet = (index: number) => {
    const info = petInfoArr[index];
    const looks = info && lookOf(single(LocaleData.getPetProto(info.protoID))?.modelId);
    return info && looks && { entityID, petProtoID: info.protoID, pos: info.pos, looks };
  };
  const retainer = (index: number) => {
    const eliteInfo = eliteInfoArr[index];
    const looks = eliteInfo && lookOf(LocaleData.getEliteMonsterProto(eliteInfo.protoID)?.modelId);
    return eliteInfo && looks && { entityID, eliteProtoID: eliteInfo.protoID, pos: eliteInfo.pos, eliteInfo, looks };
  };
  const values = { hp: entity.battleHP, maxHP: entity.battleMaxHP, anger: entity.battleAnger, maxAnger: entity.battleMaxAnger };
  return [pet(0), { entityID, values, looks: looksOfMain(entity) }, pet(1), retainer(0), retainer(1), retainer(2)];
};

/** Gives everybody who takes part a place: the defender's side the even slots, the attacker's the odd ones. */
export const lineUp = (field: BattleField, { entityAttack, entityDefence }: BattleResult): void => {
  const { group_battle, group_start } = field.parts;
  const { group_iner_ctn } = group_battle.parts;
  const places = series(group_iner_ctn, 'init_entity').map(({ x, y, scaleX, scaleY }) => ({ x, y, scaleX, scaleY }));
  const heads = series(group_start, 'group_head');
  group_iner_ctn.removeChildren(true);
  const [right, left] = [sideOf(entityDefence), sideOf(entityAttack)];
  for (let index = 0; index < places.length + heads.length; index++) {
    const participant = (index % 2 === 0 ? right : left)[Math.floor(index / 2)];
    if (!participant) continue;
    const head = heads[index - places.length];
    const slot: Slot = { slot: index, ...(places[index] ?? { x: head?.x ?? 0, y: head?.y ?? 0, scaleX: 1, scaleY: 1 }) };
    const figure: FigureObject | undefined = places[index] && group_iner_ctn.addChild(newFigure(index % 2 === 1));
    field.battleObjects.push(new BattleObject(field, participant, { slot, figure, head, looks: participant.looks }));
  }
};

const newFigure = (isOwn: boolean): FigureObject =>
  isOwn
    ? UIPackage.createObject<typeof own>('LyBattleMain', 'group_object')
    : UIPackage.createObject<typeof foe>('LyBattleMain', 'group_object_foe');
