/**
 * Measures by battles what the tables say of strength, with players as the balance tool plays them:
 *
 *     node tools/run.mjs tools/power.ts              how often somebody wins who has just the power that an opponent shows
 *     node tools/run.mjs tools/power.ts skills       how much stronger a skill makes: `worth` in data/Server.skill.tsv
 *     node tools/run.mjs tools/power.ts opponents    how strong one must be to win every second time: `monster_power` in
 *                                                    data/Monster.items.tsv, and data/Server.guard.tsv for those made by formula
 *
 * Skills come first, since the power of players tells of them. Build the tables after each.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { powerOf } from '../server/battle/attributes';
import type { Fighter } from '../server/battle/fighter';
import { type Skill, skillOf } from '../server/battle/skills';
import { startServer } from '../server/testing';
import { chanceIn, climbRapids, closest, modesOf, monster } from './power/modes';
import { Rivals } from './power/rivals';

const { values, positionals } = parseArgs({ options: { seeds: { type: 'string', default: '1,2,3,4,5,6,7,8' } }, allowPositionals: true });

const { server } = startServer({ seed: 1 });
const { tables, chance } = server;
const players = Rivals.play(server, values.seeds.split(',').map(Number));

/** Fills a column of a sheet; rows without an answer stay as they are. */
const fill = (file: string, column: string, measure: (id: string) => string | undefined): void => {
  const [head = '', ...lines] = readFileSync(file, 'utf8').split('\n');
  const place = head.split('\t').indexOf(column);
  const filled = lines.map(line => {
    const cells = line.split('\t');
    const value = cells[0] && measure(cells[0]);
    return value ? cells.with(place, value).join('\t') : line;
  });
  writeFileSync(file, [head, ...filled].join('\n'));
};

// ---- skills

const measureSkills = (): void => {
  const middling = 200_000;
  const nobody = { arts: [], pets: [], retainers: [] };
  const alone = players.map(({ fighter }) => ({ power: powerOf(fighter.attributes), fighter: { ...fighter, ...nobody } }));
  const pet = { protoID: 11001, pos: 1, level: 1, skill: skillOf(tables, 1100101) };
  const artTypes = new Map(tables.rows('Theurgy.theurgy').map(({ phaseSkillId, type }) => [phaseSkillId.split(',')[0], Number(type)]));

  /** By how much stronger than somebody with such company one has to be to stand even, who is alone. */
  const evenAgainst = (company: Partial<Fighter>) =>
    alone.evenFactor(() => ({ power: middling, fighter: { ...alone.draw(middling), ...company } }), 8000);
  const evenAgainstPet = evenAgainst({ pets: [pet] });

  /** How many percent stronger the skill makes its side. Arts of the third type join a pet; those of the fourth are attributes, like sets of gems. */
  const worthOf = (id: string, skill: Skill): number => {
    const type = artTypes.get(id);
    if (type === 4 || id.startsWith('2010')) return 0;
    if (type === 3) return 100 * (evenAgainst({ pets: [pet], arts: [{ type, skill }] }) / evenAgainstPet - 1);
    if (type) return 100 * (evenAgainst({ arts: [{ type, skill }] }) - 1);
    const helper = { ...pet, skill };
    return 100 * (evenAgainst(id.startsWith('16') ? { retainers: [helper] } : { pets: [helper] }) - 1);
  };

  const tenths = (value: number) => String(Math.max(0, Math.round(10 * value)) / 10);
  fill('data/Server.skill.tsv', 'worth', id => {
    const steps = Number(tables.find('Server.skill', 'id', id)?.steps);
    const [first, last] = [worthOf(id, skillOf(tables, Number(id))), worthOf(id, skillOf(tables, Number(id) + steps - 1))];
    return `${tenths(first)}+${tenths((last - first) / (steps - 1))}`;
  });
};

// ---- opponents

const measureOpponents = (): void => {
  // By the first figure of their ids. The others have more health than one battle is meant to take.
  const challengers = new Map([
    ['2', players.at('adventure')],
    ['3', players.at('demons')],
    ['8', players.at('duel')],
  ]);
  fill('data/Monster.items.tsv', 'monster_power', id => {
    const fighters = id.length === 7 && challengers.get(id.charAt(0));
    if (!fighters) return undefined;
    const opponent = monster(server, id);
    return String(Math.round(opponent.power * fighters.evenFactor(() => opponent)));
  });
  const guards = tables.rows('Activities.109.tier').map(({ monsterID }) => {
    const { fighter } = monster(server, monsterID);
    return { power: powerOf(fighter.attributes), fighter };
  });
  const percentFor = (power: string, enter: (climbers: Rivals, stage: number) => Rivals) => {
    const near = closest(guards, Number(power));
    const [first] = near;
    if (!first) throw new Error('the tower in the rapids is empty');
    const factor = enter(players, first.place).evenFactor(() => (chance.pick(near) ?? first).opponent, 20_000);
    return String(Math.round(1000 * factor) / 10);
  };
  fill('data/Server.guard.tsv', 'elsewhere', power => percentFor(power, climbers => climbers));
  fill('data/Server.guard.tsv', 'rapids', power => percentFor(power, climbRapids(server)));
};

// ---- what players find

const showChances = (): void => {
  const levels = [10, 20, 30, 45, 60, 70, 80, 90, 100, 110];
  const line = (name: string, cells: readonly string[]) => console.log(name.padEnd(15) + cells.map(cell => cell.padStart(5)).join(''));
  line('level', levels.map(String));
  for (const mode of modesOf(server)) {
    const chances = levels.map(level => chanceIn(server, mode, players.ofLevel(level)));
    line(
      mode.name,
      chances.map(share => (share === undefined ? '-' : `${Math.round(100 * share)}%`)),
    );
  }
};

const [task] = positionals;
if (task === 'skills') measureSkills();
else if (task === 'opponents') measureOpponents();
else showChances();
