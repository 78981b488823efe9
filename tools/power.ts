/**
 * Measures by battles what the tables say of strength: how much stronger a skill makes whoever brings it (`worth` in
 * data/Server.skill.tsv), and how strong somebody must be to win every second time against an opponent with all who help
 * it (`monster_power` in data/Monster.items.tsv). Run it when opponents, skills or the rules of battle have changed:
 * node tools/run.mjs tools/power.ts
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { type Fighter, monsterFighter } from '../server/battle/fighter';
import { type Skill, skillOf } from '../server/battle/skills';
import { startServer } from '../server/testing';
import { Rivals } from './rivals';

const { server } = startServer({ seed: 1 });
const { tables } = server;
const rivals = new Rivals(server);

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

/** The main line, heart demons, and opponents in the arena. The others have more health than one battle is meant to take. */
const isMeasured = /^[238]\d{6}$/;

fill('data/Monster.items.tsv', 'monster_power', id => {
  const opponent = isMeasured.test(id) ? monsterFighter(tables, id) : undefined;
  return (
    opponent && String(Math.round(rivals.evenPower(Number(tables.find('Monster.items', 'monster_id', id)?.monster_power), () => opponent)))
  );
});

const middling = 20_000;
const pet = { protoID: 11001, pos: 1, level: 1, skill: skillOf(tables, 1100101) };
const artTypes = new Map(tables.rows('Theurgy.theurgy').map(({ phaseSkillId, type }) => [phaseSkillId.split(',')[0], Number(type)]));

/** The combat power that stands even against somebody middling with such company. */
const evenAgainst = (company: Partial<Fighter>) => rivals.evenPower(middling, () => ({ ...rivals.draw(middling), ...company }), 8000);
const evenAgainstPet = evenAgainst({ pets: [pet] });

/** How many percent stronger the skill makes its side. Arts of the third type join a pet; those of the fourth are attributes, like sets of gems. */
const worthOf = (id: string, skill: Skill): number => {
  const type = artTypes.get(id);
  if (type === 4 || id.startsWith('2010')) return 0;
  if (type === 3) return 100 * (evenAgainst({ pets: [pet], arts: [{ type, skill }] }) / evenAgainstPet - 1);
  if (type) return 100 * (evenAgainst({ arts: [{ type, skill }] }) / middling - 1);
  const helper = { ...pet, skill };
  return 100 * (evenAgainst(id.startsWith('16') ? { retainers: [helper] } : { pets: [helper] }) / middling - 1);
};

const tenths = (value: number) => String(Math.max(0, Math.round(10 * value)) / 10);
fill('data/Server.skill.tsv', 'worth', id => {
  const steps = Number(tables.find('Server.skill', 'id', id)?.steps);
  const [first, last] = [worthOf(id, skillOf(tables, Number(id))), worthOf(id, skillOf(tables, Number(id) + steps - 1))];
  return `${tenths(first)}+${tenths((last - first) / (steps - 1))}`;
});
