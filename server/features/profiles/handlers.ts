/*
 * Answers a query about a player by his guid with a profile built from his card, pet, clan and
 * stored information. The handler finds him, passes him through `catchUp`, and lets `describe`
 * read what that returns. Fields that strangers may not read are blanked on the copy that is sent,
 * and the stored ones stay as they are.
 */
import type { PlayerInformation } from '#generated/messages';
import { profileGemAttrs } from '../../../src/vocabulary/constants/battle';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { cardOf, summonedPet } from '../../player/card';
import { clanInfoOf, clanOf } from '../../player/clans';
import { catchUp } from '../../player/neighbours';

const describe = (server: Server, player: Player): PlayerInformation => {
  const { info } = player;
  const clan = clanOf(server, player);
  // The message spells this field `serverid`, so it is taken out of the card and put back under
  // that name.
  const { serverId: serverid, ...card } = cardOf(player);
  const summoned = summonedPet(player);
  // Order matters in both spreads: `ip` and `contact` must follow what is spread, or the real
  // values would overwrite the blanks. Gem attributes go out one for each entry of
  // `profileGemAttrs`, in that order, with '0' where the player has none.
  return {
    simpleBase: {
      ...card,
      serverid,
      // Where somebody connects from is nobody else's business.
      ip: '',
      summonPetProtoId: summoned?.protoId ?? 0,
      playerEntityAttr: info.playerEntityAttr,
    },
    battleEquips: info.battleEquips,
    equipRefines: info.equipRefines,
    mount: info.mount,
    veinInfo: { ...info.veinInfo, attrs: profileGemAttrs.map(place => info.veinInfo.attrs[place] ?? '0') },
    elitemonster: info.elitemonsterInfo.elitemonster,
    petInfo: summoned,
    battleTheurgy: info.theurgyInfo.theurgies.filter(({ status }) => status === 1),
    // How to reach its leader is for members.
    clanInfo: clan && { ...clanInfoOf(server, clan), contact: '' },
  };
};

export const profiles = handlers({
  queryPlayerInfo({ server }, { guid }) {
    return { playerInformation: describe(server, catchUp(server, server.world.players.get(guid) ?? refuse('player_not_exist'))) };
  },
});
