import type { Sections } from '#generated/tables';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { fromTables, type Tables } from '../core/tables';

/** Words of `effect`, which data/README.md explains: what happens at once, and what stays on the own side or on the other. */
const atOnce = [
  ...(['chance', 'hit', 'blows', 'rising', 'again', 'critical', 'critical_damage', 'pierce', 'desperate', 'finish'] as const),
  ...(['drain', 'heal', 'rescue', 'cleanse', 'dispel', 'rage', 'steal_rage', 'down_rage', 'stun', 'confuse'] as const),
] as const;
const onOwnSide = ['up', 'regrow', 'shield', 'absorb', 'reflect', 'riposte', 'blind', 'revive', 'revive_health'] as const;
const onOtherSide = ['down', 'burn', 'poison', 'weak'] as const;
const words = [...atOnce, ...onOwnSide, ...onOtherSide] as const;
export type Word = (typeof words)[number];

const isAmong = <W extends string>(list: readonly W[], word: string): word is W => list.some(known => known === word);

/** What `up_` and `down_` change. The first four change in percent, the rest by points. */
const attributes: Readonly<Record<string, number>> = {
  health: ENTITIATTR.HEALTH_GROWUP_PCT,
  attack: ENTITIATTR.ATTACK_GROWUP_PCT,
  defense: ENTITIATTR.DEFENSE_GROWUP_PCT,
  agility: ENTITIATTR.SPEED_GROWUP_PCT,
  combo: ENTITIATTR.CHANCE_COMBO,
  counter: ENTITIATTR.CHANCE_COUNTER,
  critical: ENTITIATTR.CHANCE_CRITICAL,
  dodge: ENTITIATTR.CHANCE_MISS,
  lifesteal: ENTITIATTR.CHANGE_VAMPIRE,
  stun: ENTITIATTR.CHANCE_VERTIGO,
  combo_resistance: ENTITIATTR.RESISTANCE_COMBO,
  counter_resistance: ENTITIATTR.RESISTANCE_COUNTER,
  critical_resistance: ENTITIATTR.RESISTANCE_CRITICAL,
  dodge_resistance: ENTITIATTR.RESISTANCE_MISS,
  lifesteal_resistance: ENTITIATTR.RESISTANCE_VAMPIRE,
  stun_resistance: ENTITIATTR.RESISTANCE_VERTIGO,
  final_reduction: ENTITIATTR.FINAL_REDUCE_DAMADE,
  pet: ENTITIATTR.ENHANCE_SPIRIT_PET,
  art: ENTITIATTR.ENHANCE_MAGIC,
};

export interface Deed {
  readonly word: Word;
  /** What `up` and `down` change, by `ENTITIATTR`; 0 for every other word. */
  readonly attribute: number;
  readonly amount: number;
  /** How long it lasts, or how many blows there are. */
  readonly times: number;
}

export interface Skill {
  readonly id: number;
  /** Row of `Skill.buff` that shows what it leaves behind; 0 for none. */
  readonly buff: number;
  /** How many percent of combat power it adds to its side. */
  readonly worth: number;
  readonly deeds: readonly Deed[];
}

export const staysOnOwnSide = ({ word }: Deed): boolean => isAmong(onOwnSide, word);
export const staysOnOtherSide = ({ word }: Deed): boolean => isAmong(onOtherSide, word);

/** Whatever has no rounds of its own lasts for the whole battle. */
const always = 99;

type Row = Sections['Server.skill'];

const parseDeed = (text: string, numberAt: (place: string) => number, { name }: Row): Deed => {
  const [, full = '', place = '', times] = /^(\w+)(?::(=?\d+))?(?:,(\d+))?$/.exec(text) ?? [];
  const [, direction, changed = ''] = /^(up|down)_(?!rage)(\w+)$/.exec(full) ?? [];
  const word = direction ?? full;
  const attribute = direction ? attributes[changed] : 0;
  if (!isAmong(words, word) || attribute === undefined) throw new Error(`skill "${name}" does something unknown: "${text}"`);
  return { word, attribute, amount: place.startsWith('=') ? Number(place.slice(1)) : numberAt(place), times: Number(times ?? always) };
};

const parse = (id: number, row: Row, rise: number): Skill => {
  const grown = (number = '') => {
    const [first = 0, growth = 0] = number.split('+').map(Number);
    return first + growth * rise;
  };
  const numbers = row.numbers.split(' ').map(grown);
  const numberAt = (place: string) => numbers[Number(place)] ?? 0;
  const deeds = row.effect.split(' ').map(text => parseDeed(text, numberAt, row));
  return { id, buff: Number(row.buffID), worth: grown(row.worth), deeds };
};

/** Where each step of a growing skill comes from; the souls of pets add strength (`data/Skill.skill.ts`). */
const stepsOf = (row: Row): (readonly [id: number, step: { readonly row: Row; readonly rise: number }])[] =>
  (/^1[45]/.test(row.id) ? [0, 1, 2, 3, 4, 5] : [0]).flatMap(strength =>
    Array.from(
      { length: Number(row.steps) },
      (_, step) => [Number(row.id) + 10 * strength + step, { row, rise: step + 2 * strength }] as const,
    ),
  );

const steps = fromTables(tables => new Map(tables.rows('Server.skill').flatMap(stepsOf)));

/** A skill by its row of `Skill.skill`. What is not told of does what a plain attack does. */
export const skillOf = (tables: Tables, id: number): Skill => {
  const found = steps(tables).get(id);
  return found
    ? parse(id, found.row, found.rise)
    : { id, buff: 0, worth: 0, deeds: [{ word: 'hit', attribute: 0, amount: 100, times: 1 }] };
};
