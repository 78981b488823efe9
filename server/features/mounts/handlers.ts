/*
 * Runs a player's mount from the first one to its levels, stages, types and looks. Everything
 * works on the one record in info.mount, whose unlocked types and looks are kept as text. Requests
 * first check that the step is allowed, then take the price, and change the record last. Whatever
 * alters the visible ride goes through changeLook, which copies it into the base data.
 */
import { skinsOf, writeSkins } from '../../../src/tables/mounts';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { refreshPower } from '../../player/attributes';
import { take } from '../../player/bag';
import { firstMount } from '../../player/mounts';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';

const mountOf = ({ info }: Player) => info.mount ?? refuse('mount_not_open');

/** Others see who rides there, and in which look. */
const changeLook = (server: Server, player: Player) => {
  // The base data holds its own copy of type and look, so both must be written again whenever tid
  // or cid changes.
  const mount = mountOf(player);
  Object.assign(player.info.base, { mountType: mount.tid, mountSkin: mount.cid });
  refreshPower(server, player);
  return { mount };
};

export const mounts = handlers({
  /** The first mount comes for nothing. */
  mountOpen({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.mount);
    const { info } = player;
    if (info.mount) refuse('mount_is_open');
    info.mount = firstMount(tables);
    return changeLook(server, player);
  },

  /** Feeds it, up to the next level; 0 raises the stage, whose last level was reached. */
  mountUpgrades({ server, player, tables }, { count }) {
    const mount = mountOf(player);
    const stage = tables.find('Mount.mountlevel', 'mount_stage', mount.stage) ?? refuse('param_error');
    const isFull = mount.level >= Number(stage.mount_level_max);
    if (count < 0) refuse('param_error');
    if (count === 0) {
      if (!isFull) refuse('mount_not_level');
      // Looked up before anything is taken, so that a mount at the last stage costs the player no
      // items.
      if (!tables.find('Mount.mountlevel', 'mount_stage', mount.stage + 1)) refuse('mount_level_max');
      const itemRemoves = take(player, Number(stage.stage_item_id), Number(stage.stage_sum));
      // The level stays as it is. Feeding goes on only if the new stage's mount_level_max lies
      // above it.
      mount.stage++;
      refreshPower(server, player);
      return { mount, costResult: { itemRemoves } };
    }
    if (isFull) refuse('mount_level_max');
    // Takes no more than the level still needs: with level_sum 10, 7 already fed and a count of 5,
    // three are taken. The level rises, item returns to 0, and the other two stay in the bag.
    const fed = Math.min(count, Number(stage.level_sum) - mount.item);
    const itemRemoves = take(player, Number(stage.level_item_id), fed);
    mount.item += fed;
    if (mount.item >= Number(stage.level_sum)) {
      mount.level++;
      mount.item = 0;
    }
    refreshPower(server, player);
    noteDeed(server, player, MainTaskType.vehicleUpgrade, fed);
    return { mount, costResult: { itemRemoves } };
  },

  mountUnlock({ server, player, tables }, { tid }) {
    const mount = mountOf(player);
    const row = tables.find('Mount.mounttype', 'id', tid) ?? refuse('param_error');
    // Split into whole ids, since a search in the plain text would find 1 inside 11.
    if (mount.tactivate.split(',').includes(row.id)) refuse('mount_unlocked');
    changeValue(server, player, 'stone', -Number(row.count));
    mount.tactivate += `,${row.id}`;
    return { mount };
  },

  mountCat({ server, player }, { tid }) {
    const mount = mountOf(player);
    if (!mount.tactivate.split(',').includes(`${tid}`)) refuse('mount_not_unlocked');
    mount.tid = tid;
    return changeLook(server, player);
  },

  /** Activates a look, or raises it. */
  mountClothes({ server, player, tables }, { cid }) {
    const mount = mountOf(player);
    const row = tables.find('Mount.mountclothes', 'id', cid) ?? refuse('param_error');
    const itemRemoves = take(player, Number(row.item_id), Number(row.count));
    const skins = skinsOf(mount);
    // A look not owned yet counts as 0, so its first activation writes 1 and later ones add 1. The
    // map is written back as text.
    mount.cactivate = writeSkins(skins.set(row.id, (skins.get(row.id) ?? 0) + 1));
    refreshPower(server, player);
    return { mount, costResult: { itemRemoves } };
  },

  /** Wears a look; 0 takes it off. */
  mountCatClothes({ server, player }, { cid }) {
    const mount = mountOf(player);
    // 0 stands for no look and needs no entry among the skins.
    if (cid && !skinsOf(mount).has(`${cid}`)) refuse('mount_not_clothes');
    mount.cid = cid;
    return changeLook(server, player);
  },
});
