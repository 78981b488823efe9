import { Personalization } from '../../src/vocabulary/constants/items';
import type { Server } from '../core/server';
import type { Player } from '../core/world';

/** Portraits of this kind show a suit. */
const suitPortrait = '1';

const own = (server: Server, { info }: Player, type: number, cfgId: string | undefined): void => {
  const look = { type, cfgId: Number(cfgId), value: '1', expire: 0 };
  if (!look.cfgId || info.personalization.some(known => known.type === type && known.cfgId === look.cfgId)) return;
  info.personalization.push(look);
  server.tell(info.base.guid, 'personalizationChange', { change: 1, ...look });
};

/** Suits and their portraits come with the phases of the own character. */
export const ownSuits = (server: Server, player: Player): void => {
  const { character, phase } = player.info.base;
  const group = server.tables.find('Character.character', 'id', character)?.suitGroup;
  for (const suit of server.tables.findAll('Character.suit', 'group', group)) {
    if (Number(suit.phase) > phase) continue;
    own(server, player, Personalization.MODEL_SUIT, suit.id);
    const portraits = server.tables.findAll('Character.avatar', 'typeId', suit.id);
    own(server, player, Personalization.HEAD_SUIT, portraits.find(({ type }) => type === suitPortrait)?.id);
  }
};
