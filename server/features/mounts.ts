/*
 * Gives a player the first mount of the table, once: its system must be unlocked and no mount may
 * exist yet. The type is also copied into the base data before power is refreshed.
 */
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../core/handlers';
import { refreshPower } from '../player/attributes';
import { needSystem } from '../player/systems';

export const mounts = handlers({
  /** The first mount comes for nothing. */
  mountOpen({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.mount);
    const { info } = player;
    if (info.mount) refuse('mount_is_open');
    const tid = Number(tables.rows('Mount.mounttype')[0]?.id);
    info.mount = { tid, cid: 0, stage: 1, level: 1, item: 0, tactivate: String(tid), cactivate: '' };
    info.base.mountType = tid;
    refreshPower(server, player);
    return { mount: info.mount };
  },
});
