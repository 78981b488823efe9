import type { Attributes } from '../battle/attributes';
import { type Fighter, strikeOf } from '../battle/fighter';
import type { Tables } from '../core/tables';
import type { Player } from '../core/world';
import { attributesAt, attributesOf } from './attributes';
import { companyOf } from './company';
import type { treasurePlaces } from './treasures/treasures';

/** A player as a battle sees him, with his own attributes or with others. */
export const playerFighter = (tables: Tables, player: Player, attributes: Attributes = attributesOf(tables, player)): Fighter => {
  const { name, character, phase, appearance, mountType, mountSkin } = player.info.base;
  const suit = tables.findAll('Character.suit', 'group', character).findLast(row => Number(row.phase) <= phase);
  return {
    name,
    attributes,
    look: { protoID: 0, character, phase, appearance, mountType, mountSkin },
    strike: strikeOf(tables, suit?.modelId),
    ...companyOf(tables, player.info),
  };
};

/** The same in a place where some treasures do more than elsewhere. */
export const fighterIn = (tables: Tables, player: Player, place: keyof typeof treasurePlaces): Fighter =>
  playerFighter(tables, player, attributesAt(tables, player, place));
