import type { ActivityTower } from '#generated/messages';
import { newTower, slotFor } from '../../../src/tables/rapids';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { type Attributes, basics, Sum } from '../../battle/attributes';
import type { Server } from '../../core/server';
import type { Tables } from '../../core/tables';
import { isNeighbour, type Player } from '../../core/world';
import { activityOf, keepActivity, tellActivity } from '../../player/activities';
import { attributesOf } from '../../player/attributes';
import { newDay } from '../../player/hooks';
import { board, climbedBy } from '../../player/neighbours';

const offered = 3;

const knownTower = (player: Player): ActivityTower | undefined => activityOf(player, ACTIVITY_ID.MONSTOR_TOWER)?.activityTower;

/** The player's climb. It begins with the first look. */
export const towerOf = (player: Player): ActivityTower => {
  const known = knownTower(player);
  if (known) return known;
  const activityTower = newTower();
  keepActivity(player, ACTIVITY_ID.MONSTOR_TOWER, { activityTower });
  return activityTower;
};

/** The highest stage that a player has ever cleared. */
export const highestStage = (player: Player): number => knownTower(player)?.highTier ?? 0;

const stagesAFloor = 10;

/** What a sweep up to the best of all days brings: the floors that were cleared whole pay for it. */
export const sweepRewards = (tables: Tables, highTier: number): readonly string[] =>
  tables.rows('Activities.109.quick').flatMap(({ groupID, bonuseID }) => (Number(groupID) <= highTier / stagesAFloor ? [bonuseID] : []));

/** A new day: everybody begins at the foot again, and whoever has been far enough up to be paid for it can sweep his way there. */
export const restTower = newDay((server, player) => {
  const tower = knownTower(player);
  if (!tower) return;
  Object.assign(tower, {
    curTier: 0,
    quick: sweepRewards(server.tables, tower.highTier).length ? 1 : 0,
    buffList: [],
    buff: [],
    buffNum: 0,
  });
  tellActivity(server, player, ACTIVITY_ID.MONSTOR_TOWER);
});

/** Players by the highest stage that they have ever cleared, among neighbours who climb with their level. */
export const towerBoard = board(() => player => (isNeighbour(player) ? climbedBy(player, 10, 1.5) : highestStage(player)) || undefined);

// ---- buffs

const buffOf = (tables: Tables, id: number) => tables.find('Activities.109.buff', 'id', id);

/** What somebody can do with the buffs of a climb. */
export const withBuffs = (tables: Tables, attributes: Attributes, { buff: buffs }: ActivityTower): Attributes => {
  const gains = new Sum();
  for (const { buffId, buffLevel } of buffs) {
    const buff = buffOf(tables, buffId);
    if (buff) gains.add(Number(buff.buffId), Number(buff.buffParam) * buffLevel);
  }
  // What happens by chance is counted in percent already.
  const grows = (id: number) => basics.some(({ final }) => final === id);
  return attributes.map((value, place) => {
    const gain = gains.attributes[place] ?? 0;
    return grows(place + 1) ? Math.round(value * (1 + gain / 100)) : value + gain;
  });
};

/** What the player can do in the tower: there he has his buffs too. */
export const attributesInTower = (tables: Tables, player: Player): Attributes =>
  withBuffs(tables, attributesOf(tables, player), towerOf(player));

/** Buffs of different attributes, so that there is something to choose. */
const drawBuffs = ({ tables, chance }: Server): number[] => {
  const drawn: number[] = [];
  let left = tables.rows('Activities.109.buff');
  while (drawn.length < offered) {
    const buff = chance.pick(left);
    if (!buff) break;
    drawn.push(Number(buff.id));
    left = left.filter(({ buffId }) => buffId !== buff.buffId);
  }
  return drawn;
};

/** Ends the choice that waits; the next one comes, if any is left. */
export const nextChoice = (server: Server, tower: ActivityTower): void => {
  tower.buffList = tower.buffNum ? drawBuffs(server) : [];
  tower.buffNum = Math.max(0, tower.buffNum - 1);
};

export const putBuff = (tower: ActivityTower, slot: number, buffId: number): void => {
  const held = tower.buff[slot];
  tower.buff[slot] = { buffId, buffLevel: held?.buffId === buffId ? held.buffLevel + 1 : 1 };
};

/** How dear a buff is to the player: first his wishes in their order, then its quality. */
const worthOf = (tables: Tables, { preinstall }: ActivityTower, id: number, level = 1): number => {
  const buff = buffOf(tables, id);
  const wish = preinstall.indexOf(Number(buff?.buffId));
  return (wish < 0 ? 0 : preinstall.length - wish) * 1000 + Number(buff?.trait ?? 0) * level;
};

/** Makes every choice that waits as the player wishes. Where all slots are taken, the poorest buff has to go for a better one. */
export const chooseByWishes = (server: Server, tower: ActivityTower): void => {
  const { tables } = server;
  while (tower.buffList.length) {
    const [best = 0] = tower.buffList.toSorted((one, other) => worthOf(tables, tower, other) - worthOf(tables, tower, one));
    const worths = tower.buff.map(({ buffId, buffLevel }) => worthOf(tables, tower, buffId, buffLevel));
    const free = slotFor(tower.buff, best);
    const poorest = worths.indexOf(Math.min(...worths));
    if (free >= 0) putBuff(tower, free, best);
    else if (worthOf(tables, tower, best) > (worths[poorest] ?? Number.POSITIVE_INFINITY)) putBuff(tower, poorest, best);
    nextChoice(server, tower);
  }
};

// ---- climbing

/** The floor of the stage that comes next; at the top it is the last one. */
const floorAbove = (tables: Tables, stage: number): number =>
  Number((tables.find('Activities.109.tier', 'id', stage + 1) ?? tables.find('Activities.109.tier', 'id', stage))?.tierID);

/** Takes the player up to a cleared stage: slots open on the way, and each floor that he enters offers a buff. */
export const climbTo = (server: Server, tower: ActivityTower, stage: number): void => {
  const { tables } = server;
  tower.buffNum += floorAbove(tables, stage) - floorAbove(tables, tower.curTier);
  tower.curTier = stage;
  tower.highTier = Math.max(tower.highTier, stage);
  const open = tables.rows('Activities.109.trench').filter(({ tierID }) => Number(tierID) <= stage).length;
  while (tower.buff.length < open) tower.buff.push({ buffId: 0, buffLevel: 0 });
  if (!tower.buffList.length) nextChoice(server, tower);
  if (tower.preinstallStart) chooseByWishes(server, tower);
};
