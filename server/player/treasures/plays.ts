/*
 * Counts what was played for the treasures that grow by it, and renews the player's attributes
 * once a count earns another stack. Deeds come in through `notePlaysOf`, are turned into a play
 * and go on to `notePlays`. The count is kept in the treasure's own `taskCount`, and stacks are
 * worked out from it each time.
 */
import { treasureGain } from '../../../src/tables/treasures';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { refreshPower } from '../attributes';
import { stacksNow, treasureAttrs } from './treasures';

/** What some treasures count: `gainStackableActivity`. The deeds of tasks tell of most of it, the others call `notePlays`. */
export const treasurePlays = { adventure: 1, duel: 2, explore: 3, demons: 4, invasion: 5, rapids: 6, arena: 7, clan: 8 } as const;

/**
 * A deed that is not listed gives undefined, and `notePlaysOf` then drops it.
 */
const playsByDeed: ReadonlyMap<unknown, number> = new Map([
  [MainTaskType.adventure, treasurePlays.adventure],
  [MainTaskType.fight, treasurePlays.duel],
  [MainTaskType.companionExplore, treasurePlays.explore],
  [MainTaskType.challengeMonster, treasurePlays.demons],
  [MainTaskType.strangeAnimalInvade, treasurePlays.invasion],
]);

/** Something was played so many times: the treasures that live on it grow stronger. */
export const notePlays = (server: Server, player: Player, play: number, times: number): void => {
  const { info } = player;
  const { tables } = server;
  const module = info.magicWeaponModuleInfo;
  const counting = module.magicWeapon.filter(({ protoId }) => {
    const treasure = tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId);
    return treasure?.gainType === treasureGain.cumulative && Number(treasure.gainStackableActivity) === play;
  });
  if (!counting.length) return;
  // Reads `taskCount` as it stands when called, so `before` has to be taken ahead of the loop that
  // raises the counts.
  const stacks = () => counting.reduce((sum, treasure) => sum + stacksNow(tables, treasure), 0);
  const before = stacks();
  for (const treasure of counting) treasure.taskCount += times;
  // A copy, so that later counting cannot change what this message holds.
  server.tell(info.base.guid, 'magicWeaponTaskCountChange', { magicWeapon: structuredClone(counting) });
  // Without a new stack the attributes stay as they were, and the client needs only the count.
  if (stacks() === before) return;
  module.magicWeaponAttrs = treasureAttrs(tables, info);
  const { magicWeaponEncyclopedia, magicWeaponAttrs } = module;
  server.tell(info.base.guid, 'magicWeaponEncyclopediaChange', { magicWeaponEncyclopedia, magicWeaponAttrs });
  refreshPower(server, player);
};

export const notePlaysOf = (server: Server, player: Player, deed: unknown, times: number): void => {
  const play = playsByDeed.get(deed);
  // `times` is 0 when `noteDeed` only reports a changed record; that is no play.
  if (play && times) notePlays(server, player, play, times);
};
