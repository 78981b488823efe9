/*
 * Lets a player draw gems, wear them, break them down and raise the odds of better ones. New gems
 * wait in `pendingGems`, and no others can be drawn until that list is empty. Gems that are broken
 * down give experience, which may raise the vein's level, and items for the bag. Wearing a gem
 * replaces the whole `veinInfo`, so code that follows has to read it from `info` again.
 */
import type { Gem, ItemInsert } from '#generated/messages';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { give, take } from '../../player/bag';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { drawGem, replaceGem, withGems } from '../../player/veins';

const gainExp = ({ tables }: Server, { info }: Player, amount: number): void => {
  const { veinInfo } = info;
  veinInfo.veinExp += amount;
  // One amount may bring several levels. If two levels needed 10 and 20, 35 would raise both and
  // leave 5.
  for (;;) {
    const needed = tables.find('Vein.level', 'level', veinInfo.veinLevel)?.exp;
    const hasNext = tables.find('Vein.level', 'level', veinInfo.veinLevel + 1);
    // Without a next level the experience stays and goes on growing.
    if (!hasNext || veinInfo.veinExp < Number(needed)) return;
    veinInfo.veinExp -= Number(needed);
    veinInfo.veinLevel++;
  }
};

/** Gems that go leave experience, and dew for the pets. */
const letGo = (server: Server, player: Player, gems: readonly Gem[], expOf: (gem: Gem) => number): ItemInsert[] => {
  const { rewardForDiscardItemId, rewardForDiscardAmount } = server.tables.settings('Vein');
  gainExp(
    server,
    player,
    gems.reduce((sum, gem) => sum + expOf(gem), 0),
  );
  // The items depend only on how many gems go; their quality counts for experience alone.
  return give(server, player, Number(rewardForDiscardItemId), gems.length * Number(rewardForDiscardAmount));
};

export const veins = handlers({
  /** Every item brings a new gem, which waits to be worn or forgotten. */
  veinExcite({ server, player, tables }, { count }) {
    needSystem(player, SYSYTEM_ID.gem);
    const { veinInfo } = player.info;
    // The new gems replace the list below, so any that still waited would be lost.
    if (veinInfo.pendingGems.length) refuse('vein_gems_pending_not_empty');
    // Only counts with a row of their own are allowed, and that row also says which vein level
    // they need.
    const step = tables.find('Vein.stamina', 'count', count) ?? refuse('param_error');
    if (veinInfo.veinLevel < Number(step.level)) refuse('level_not_enough');
    const itemRemoves = take(player, Number(tables.settings('Vein').exciteItemId), count);
    veinInfo.pendingGems = Array.from({ length: count }, () => drawGem(server, player));
    refreshPower(server, player);
    noteDeed(server, player, MainTaskType.mountainTrigger, count);
    return { itemRemoves, pendingGems: veinInfo.pendingGems };
  },

  /** Wears a new gem. The one before it is broken down, or waits in its place. */
  attachGems({ server, player }, { gemsId, discard }) {
    // Holds `info` and not `veinInfo`, because the record is exchanged below and a kept one would
    // be the old one.
    const { info } = player;
    const gem = info.veinInfo.pendingGems.find(({ gid }) => gid === gemsId) ?? refuse('vein_gems_not_found');
    // Has to be looked up before the new gem goes in, or the new gem would be found in its place.
    const worn = info.veinInfo.battleGems.find(({ slot }) => slot === gem.slot);
    const others = info.veinInfo.pendingGems.filter(one => one !== gem);
    info.veinInfo = withGems(info.veinInfo, replaceGem(info.veinInfo, { ...gem, diffCombatPower: undefined }));
    // Set on the new record. A gem that is kept goes to the front of the list; if the slot was
    // empty, only the others remain.
    info.veinInfo.pendingGems = worn && !discard ? [worn, ...others] : others;
    // Runs after the exchange, so the experience goes into the new record. A gem of quality 3
    // brings 3 here.
    const itemInserts = worn && discard ? letGo(server, player, [worn], ({ quality }) => quality) : [];
    refreshPower(server, player);
    // Read last, since `letGo` may have raised level and experience.
    const { battleGems, pendingGems, veinLevel, veinExp, attrs } = info.veinInfo;
    return { battleGems, pendingGems, itemInserts, veinLevel, veinExp, attrs };
  },

  discardGems({ server, player }, { gemsIds }) {
    const { veinInfo } = player.info;
    const gems = veinInfo.pendingGems.filter(({ gid }) => gemsIds.includes(gid));
    if (!gemsIds.length) refuse('vein_gems_discard_empty');
    // An id sent twice counts once: two equal ids need only one gem. If any id is unknown, no gem
    // goes at all.
    if (gems.length < new Set(gemsIds).size) refuse('vein_gems_not_found');
    veinInfo.pendingGems = veinInfo.pendingGems.filter(gem => !gems.includes(gem));
    // One more than the quality: a gem of quality 3 brings 4 experience.
    const itemInserts = letGo(server, player, gems, ({ quality }) => 1 + quality);
    return { pendingGems: veinInfo.pendingGems, itemInserts, veinExp: veinInfo.veinExp, veinLevel: veinInfo.veinLevel };
  },

  /** Each item raises the odds of better gems by one step. */
  veinLearn({ player, tables }, { count }) {
    needSystem(player, SYSYTEM_ID.gem);
    const { veinInfo } = player.info;
    const top = Number(tables.rows('Vein.learn').at(-1)?.levelUpper);
    // Zero or less would pass the check for the top, and a negative count would lower the level.
    if (count < 1) refuse('param_error');
    // Refused as a whole, not cut down: at 8 of 10, two more are fine and three are not, and no
    // item is taken.
    if (veinInfo.learnLevel + count > top) refuse('vein_learn_level_max');
    const itemRemoves = take(player, Number(tables.settings('Vein').learnItemId), count);
    veinInfo.learnLevel += count;
    return { learnLevel: veinInfo.learnLevel, itemRemoves };
  },
});
