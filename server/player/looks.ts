import type { PlayerFullInfo } from '#generated/messages';
import { lasts } from '../../src/tables/looks';
import { Personalization, wornAs } from '../../src/vocabulary/constants/items';
import { midnightOf } from '../core/clock';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { refreshPower } from './attributes';

type Look = PlayerFullInfo['personalization'][number];
type Kind = Pick<Look, 'type' | 'cfgId'>;

const recordOf = ({ info }: Player, { type, cfgId }: Kind): Look | undefined =>
  info.personalization.find(look => look.type === type && look.cfgId === cfgId);

/** A look that the player owns now. */
export const lookOf = (server: Server, player: Player, kind: Kind): Look | undefined => {
  const look = recordOf(player, kind);
  return look && lasts(look, server.now()) ? look : undefined;
};

/** Looks that are owned for some days go at the midnight after the last one; those for 0 days stay. */
const endAfter = (server: Server, days: number): number => (days ? midnightOf(server.now(), days + 1) : 0);

/** Has the player own a look from now on. */
export const keepLook = (server: Server, player: Player, kind: Kind, days = 0): Look => {
  const look = { ...kind, value: '1', expire: endAfter(server, days) };
  const old = recordOf(player, kind);
  if (old) return Object.assign(old, look);
  player.info.personalization.push(look);
  return look;
};

export const tellLook = (server: Server, { info }: Player, look: Look): void =>
  server.tell(info.base.guid, 'personalizationChange', { change: 1, ...look });

const earn = (server: Server, player: Player, type: number, id: string | undefined): void => {
  const kind = { type, cfgId: Number(id) };
  if (kind.cfgId && !lookOf(server, player, kind)) tellLook(server, player, keepLook(server, player, kind));
};

/** Whom portraits show: how their table calls the kind, and what kind of look they are. */
const portraits = {
  suit: ['1', Personalization.HEAD_SUIT],
  appearance: ['2', Personalization.HEAD_ACTIVITY],
  retainer: ['3', Personalization.HEAD_ELITEMONSTER],
  pet: ['4', Personalization.HEAD_PET],
} as const;

/** The portrait of somebody comes with him. */
export const earnPortrait = (server: Server, player: Player, whom: keyof typeof portraits, id: string | number): void => {
  const [kind, look] = portraits[whom];
  earn(server, player, look, server.tables.findAll('Character.avatar', 'typeId', id).find(({ type }) => type === kind)?.id);
};

/** Suits come with the phases of the own character, and so do their portraits. */
export const ownSuits = (server: Server, player: Player): void => {
  const { character, phase } = player.info.base;
  const group = server.tables.find('Character.character', 'id', character)?.suitGroup;
  for (const suit of server.tables.findAll('Character.suit', 'group', group)) {
    if (Number(suit.phase) > phase) continue;
    earn(server, player, Personalization.MODEL_SUIT, suit.id);
    earnPortrait(server, player, 'suit', suit.phase);
  }
};

/** Everybody who has ever joined the player. */
export const ownPortraits = (server: Server, player: Player): void => {
  const { petModuleInfo, elitemonsterInfo } = player.info;
  for (const id of petModuleInfo.ownerPetRecord) earnPortrait(server, player, 'pet', id);
  for (const { protoId } of elitemonsterInfo.elitemonster) earnPortrait(server, player, 'retainer', protoId);
};

/** What has run out is neither owned nor worn any more. Clients see by themselves that a look has ended. */
export const dropOldLooks = (server: Server, player: Player): void => {
  const { info } = player;
  const over = info.personalization.filter(look => !lasts(look, server.now()));
  if (!over.length) return;
  info.personalization = info.personalization.filter(look => !over.includes(look));
  for (const { type, cfgId } of over) {
    const field = wornAs.get(type);
    if (field && info.base[field] === cfgId) takeOff(server, player, field);
  }
  refreshPower(server, player);
};

export const takeOff = (server: Server, { info }: Player, key: 'appearance' | 'avatar' | 'avatarBorder' | 'chatBubble' | 'title'): void => {
  info.base[key] = 0;
  server.tell(info.base.guid, 'playerAttrChanged', { key, value: '0' });
};
