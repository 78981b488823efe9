/*
 * Carries out the commands of the debug console by calling the same helpers that change the player
 * elsewhere, and sets up battles between described fighters. Most of these handlers check their
 * input first and refuse before anything is changed. Lists of ids arrive as text and go through
 * readPairs, both for things to add and for the helpers of a fighter.
 */
import { playerAttrChanged } from '../../../src/vocabulary/constants/items';
import type { Attributes } from '../../battle/attributes';
import { fight } from '../../battle/battle';
import { type Fighter, monsterFighter, petHelper, retainerHelper } from '../../battle/fighter';
import { type Context, handlers, refuse } from '../../core/handlers';
import { extraAttributes, refreshPower } from '../../player/attributes';
import { deliver, give, needRoom } from '../../player/bag';
import { makePiece } from '../../player/equipment';
import { playerFighter } from '../../player/fighter';
import { gainExp, setLevel } from '../../player/level';
import { watchPond } from '../../player/pond';
import { unlockSystems } from '../../player/systems';
import { skipToTask } from '../../player/tasks';
import { changeValue } from '../../player/values';

/** Entries like "20001,5;0,0": ids, each with a level or a count. */
const readPairs = (text: string) =>
  text
    .split(';')
    .map(entry => entry.split(',').map(Number))
    .filter(([id]) => id)
    .map(([id = 0, number = 0]) => ({ id, number }));

/** A fighter as the test-battle editor describes him. */
interface Described {
  /**
   * Numbers written as text, one for each place; testFighter turns them into the attributes.
   */
  readonly attr: readonly string[];
  /**
   * Entries with the id 0 fall away and later ones move up, while a level of 0 counts as 1. So
   * "0,0;20012,10" gives one retainer of level 10 in place 1.
   */
  readonly elites: string;
  readonly pets: string;
}

/** He looks like the player. */
const testFighter = ({ tables, player }: Context, { attr, elites, pets }: Described): Fighter => {
  const attributes: Attributes = attr.map(Number);
  return {
    ...playerFighter(tables, player, attributes),
    pets: readPairs(pets).map(({ id, number }, place) => petHelper(tables, id, number || 1, place + 1)),
    retainers: readPairs(elites).map(({ id, number }, place) => retainerHelper(tables, id, number || 1, place + 1)),
  };
};

/** What the debug console and the test-battle editor ask for. The server answers only with --debug. */
export const tools = handlers({
  addItem({ server, player }, thing) {
    needRoom(player, [thing]);
    return { itemInserts: give(server, player, thing.protoId, thing.count) };
  },

  addItems({ server, player }, { param }) {
    const things = readPairs(param).map(({ id, number }) => ({ protoId: id, count: number }));
    // Room is asked for the whole list before the first thing is given; asking one by one could
    // leave the list half handed out.
    needRoom(player, things);
    return { itemInserts: things.flatMap(({ protoId, count }) => give(server, player, protoId, count)) };
  },

  addattr({ server, player }, { type, value }) {
    // Looks up the name that belongs to the code. An unknown code leaves it undefined, and so it
    // ends in the refusal below, like a known name that is not handled here.
    const [name] = Object.entries(playerAttrChanged).find(([, code]) => code === type) ?? [];
    if (name === 'exp') gainExp(server, player, value);
    else if (name === 'money' || name === 'physical' || name === 'stone' || name === 'chance') changeValue(server, player, name, value);
    else refuse('param_error');
  },

  addAttrEntity({ server, player }, { type, value }) {
    const { gains } = extraAttributes(player);
    // Gains add up over calls, with a missing one counted as 0: 5 and then 3 make 8. The power is
    // worked out again afterwards, as it would otherwise lag behind.
    gains[type] = (gains[type] ?? 0) + value;
    refreshPower(server, player);
  },

  addExp({ server, player }, { exp }) {
    gainExp(server, player, exp);
  },

  directLevel({ server, player, tables }, { targetLevel }) {
    // A level that the table does not have is refused before setLevel sees it.
    if (!tables.find('PlayerGrow.level', 'level', targetLevel)) refuse('param_error');
    setLevel(server, player, targetLevel);
    // Read only now, so that the reply has the level and phase that setLevel left behind.
    const { level, phase } = player.info.base;
    return { level, phase };
  },

  setActivationSkip({ server, player }) {
    unlockSystems(server, player, true);
  },

  finishMainTask({ server, player }, { taskId }) {
    if (!skipToTask(server, player, taskId)) refuse('task_must_gt_maintask_id');
  },

  evolveUp({ server, player, now }) {
    // An evolution that ends now is already due, so watchPond can deal with it at once instead of
    // at the next visit.
    player.info.base.evolveFinishTime = now;
    watchPond(server, player);
  },

  addVeinLevel({ player, tables }, { level }) {
    if (!tables.find('Vein.level', 'level', level)) refuse('param_error');
    player.info.veinInfo.veinLevel = level;
    return { veinLevel: level };
  },

  /** A piece of the tables; those that are caught come as they might be caught now. */
  deliveryEquip({ server, player, tables }, { cfgId }) {
    // An id that is no equipment is given as an ordinary item. From a row only the slot and the
    // quality are used; the level is that of the player.
    const row = tables.find('Equip.equip', 'id', cfgId);
    if (!row) give(server, player, Number(cfgId), 1);
    else
      deliver(server, player, makePiece(server, { slot: Number(row.slot), quality: Number(row.quality), level: player.info.base.level }));
  },

  /** Without an attacker the player fights himself, without a monster the second fighter stands against him. */
  testbattle(context, { attackEntity, defenceEntity, monsterID }) {
    const { tables, chance, player } = context;
    const attacker = attackEntity ? testFighter(context, attackEntity) : playerFighter(tables, player);
    // A monsterID wins over a described defender, and one that yields no fighter is refused. An id
    // of 0 counts as none.
    const defender = monsterID ? (monsterFighter(tables, monsterID) ?? refuse('param_error')) : testFighter(context, defenceEntity);
    return { battleResult: fight(tables, chance, attacker, defender) };
  },
});
