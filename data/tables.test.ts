/*
 * Checks the built tables through the same accessors that the screens use, one case for each thing
 * a screen relies on.
 */
import { expect, test } from 'vitest';
import { accessors } from '../src/tables';
import { builtTable } from '../src/tables/testing';
import { itemtype } from '../src/vocabulary/constants';

const tables = accessors(builtTable);
/**
 * A companion without duels leaves undefined here, which the case below counts as a fault too.
 */
const firstDuels = tables.getRows('Companion.companion').map(({ id }) => tables.getCompanionDuelById(id)[0]);
const chests: readonly string[] = [itemtype.randomChest, itemtype.chooseChest];
/**
 * Cells are text, so `canUse` is compared with '1' and not with a number.
 */
const shut = tables.getRows('Items.item').filter(({ subType, canUse }) => chests.includes(subType) && canUse !== '1');
const tooShort = (ids: readonly string[]) => ids.filter(id => id.length < 2);

// Where a case expects an empty list, a failure shows the very entries that are at fault.
test.each<[string, unknown, unknown]>([
  ['a place for each of the twelve slots', tables.getRows('Equip.slot').length, 12],
  ['a page for each of the seven builds', tables.getStronger().length, 7],
  ['an item for values that have none', tables.getItemProto(160002)?.id, '160002'],
  ['a first duel with everybody that anybody may fight', firstDuels.filter(d => d?.playerLevel !== '1' || d.likingLevel !== '1'), []],
  ['portraits that do not count as none', tooShort(tables.getCharacterAvatar().map(({ id }) => id)), []],
  ['no chest that the bag would never open', shut.map(({ name }) => name), []],
  ['twenty chapters with a reward at their end', tables.getStageChapterRewardItems().length, 20],
])('the screens find %s', (_, found, expected) => expect(found).toEqual(expected));
