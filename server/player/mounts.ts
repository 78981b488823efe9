/*
 * Supplies the free starting mount, and works back from a mount's level and leftover `item` to
 * everything it was ever fed.
 */
import type { PlayerFullInfo } from '#generated/messages';
import type { Tables } from '../core/tables';

type Mount = NonNullable<PlayerFullInfo['mount']>;

/** The mount that comes for nothing. */
export const firstMount = (tables: Tables): Mount => {
  const tid = Number(tables.rows('Mount.mounttype')[0]?.id);
  return { tid, cid: 0, stage: 1, level: 1, item: 0, tactivate: String(tid), cactivate: '' };
};

/** How much the mount was ever fed. */
export const fedSoFar = (tables: Tables, mount: Mount | undefined): number => {
  let before = 1;
  let fed = mount?.item ?? 0;
  // Rows must come by rising `mount_level_max`. With 5 a level up to 10 and 8 up to 20, level 12
  // and 3 left over give 3 + 9*5 + 2*8 = 64.
  for (const { mount_level_max, level_sum } of tables.rows('Mount.mountlevel')) {
    const reached = Math.min(mount?.level ?? 1, Number(mount_level_max));
    fed += Math.max(0, reached - before) * Number(level_sum);
    before = reached;
  }
  return fed;
};
