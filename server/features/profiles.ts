/*
 * Answers a query about a player by his guid with a profile put together from his stored
 * information. The handler looks him up among the players of the world and refuses an unknown guid
 * before `describe` reads anything.
 */
import type { PlayerInformation } from '#generated/messages';
import { handlers, refuse } from '../core/handlers';
import type { Player } from '../core/world';

const describe = ({ info, serverId }: Player): PlayerInformation => {
  const { base } = info;
  // The base holds the id of the summoned pet, while the reply needs its prototype. Without a
  // match `petInfo` stays undefined and `summonPetProtoId` becomes 0.
  const summoned = info.petModuleInfo.pet.find(({ id }) => id === base.summonPet);
  return {
    simpleBase: {
      guid: base.guid,
      name: base.name,
      ip: base.ip,
      level: base.level,
      phase: base.phase,
      title: base.title,
      serverid: serverId,
      character: base.character,
      appearance: base.appearance,
      avatar: base.avatar,
      mountType: base.mountType,
      mountSkin: base.mountSkin,
      summonPetProtoId: summoned?.protoId ?? 0,
      combatPower: base.combatPower,
      playerEntityAttr: info.playerEntityAttr,
    },
    battleEquips: info.battleEquips,
    equipRefines: info.equipRefines,
    mount: info.mount,
    veinInfo: info.veinInfo,
    elitemonster: info.elitemonsterInfo.elitemonster,
    petInfo: summoned,
    battleTheurgy: info.theurgyInfo.theurgies.filter(({ status }) => status === 1),
    clanInfo: info.clan.clanInfo,
  };
};

/**
 * The lookup goes by the guid that was asked for, so the asking player's own state plays no part.
 */
export const profiles = handlers({
  queryPlayerInfo({ server }, { guid }) {
    return { playerInformation: describe(server.world.players.get(guid) ?? refuse('player_not_exist')) };
  },
});
