/*
 * Works out the opponents in two towers and in the companions' duels. A tower turns floor and
 * stage into id, level and strength, while a duel row brings its own id and level; both end in
 * `opponent`, which reckons attributes, chances and power. The power is then scaled along a curve
 * from `Server.guard`.
 */
import { type Formula, halfUp, range } from '../tools/tables/formula';

/**
 * These are column names as well: `opponent` writes each one plain and once more with `_resis`
 * behind it.
 */
const STRENGTHS = ['crit', 'stun', 'combo', 'eva', 'counter', 'lifesteal'] as const;
type Strength = (typeof STRENGTHS)[number];
type Look = readonly [name: string, modelId: number, first: Strength, second: Strength];

/**
 * The place in the list is the stage on a floor, so the order matters, and the last look gets the
 * greater strength.
 */
const RAPIDS: readonly Look[] = [
  ['探路虾兵', 7101, 'counter', 'stun'],
  ['巡滩水寇', 7016, 'combo', 'crit'],
  ['吐泡大蟾', 7008, 'stun', 'counter'],
  ['缠桅青蛇', 7015, 'lifesteal', 'crit'],
  ['执叉蟹将', 7007, 'counter', 'stun'],
  ['没脚水鬼', 7020, 'lifesteal', 'eva'],
  ['掀舟玄龟', 7075, 'counter', 'lifesteal'],
  ['逐浪力士', 7021, 'stun', 'crit'],
  ['推潮夜叉', 7079, 'crit', 'stun'],
  ['断流蛟君', 7087, 'combo', 'lifesteal'],
];
const REMAINS: readonly Look[] = [
  ['扫地木偶', 7010, 'counter', 'stun'],
  ['拉锯铜人', 7057, 'stun', 'counter'],
  ['翻书纸鹤', 7064, 'eva', 'combo'],
  ['上弦铁犬', 7009, 'combo', 'crit'],
  ['送茶偶娘', 7023, 'eva', 'combo'],
  ['执尺石匠', 7060, 'stun', 'crit'],
  ['守炉火狮', 7089, 'stun', 'counter'],
  ['千手机关', 7040, 'counter', 'crit'],
  ['无面监工', 7047, 'combo', 'stun'],
  ['圣匠遗影', 7058, 'counter', 'stun'],
];

/**
 * Has to rise by `at`, since `between` stops at the first place beyond the one it looks for.
 */
type Points = readonly (readonly [at: number, value: number])[];

/** The value at some place, on straight lines between those that are known. */
const between = (points: Points, at: number): number => {
  // Comes to -1 from the last point on, and the last value then holds for everything beyond.
  // Before the first point the first value holds, and an empty list gives 0.
  const above = points.findIndex(([place]) => place > at);
  const [from = 0, value = 0] = points.at(above < 0 ? -1 : Math.max(0, above - 1)) ?? [];
  const [to = from, next = value] = points[above] ?? [];
  return to > from ? value + ((next - value) * Math.max(0, at - from)) / (to - from) : value;
};

/** The quality that a player of some levels wears. */
const WORN: Points = [
  [1, 1],
  [10, 4],
  [50, 13],
  [100, 35],
  [130, 40],
];
/**
 * Level 30 lies halfway between 10 and 50, so it gives 4 + 9 * 20 / 40 = 8.5.
 */
const wornAt = (level: number): number => between(WORN, level);

/**
 * An opponent has `k` times what a player of that level has who wears twelve caught pieces (README.md). `needed` says for
 * what his attributes come to how many percent of it a player must have to win every second time.
 */
const opponent = (id: number, level: number, k: number, [name, modelId, first, second]: Look, needed: Points) => {
  // Grows by 7 percent for each step of `wornAt`, on top of the level.
  const growth = (10 + 3 * level + (level * level) / 20) * 1.07 ** (wornAt(level) - 1);
  const hp = halfUp(k * (200 + 20 * (level - 1) + 2 * (level * level + level - 2) + 34.25 * growth));
  const atk = halfUp(k * (20 + 3 * (level - 1) + (level * level) / 4 + 5.15 * growth));
  const def = halfUp(k * (10 + level - 1 + (level * level) / 8 + 3.25 * growth));
  const spd = halfUp(k * (10 + level - 1 + (level * level) / 20 + 1.7 * growth));
  // `k` counts up to 1.2 here and the chance stops at 60. At level 40 with `k` 0.9 it is 12 * 0.9
  // = 10.8 before rounding.
  const best = Math.min(60, halfUp((2 + level / 4) * Math.min(k, 1.2)));
  const half = halfUp(best / 2);
  const strengthOf = (strength: Strength) => (strength === first ? best : strength === second ? half : 0);
  const resistanceTo = (strength: Strength) => halfUp(strength === first ? (best * 2) / 3 : best / 3);
  const resistances = STRENGTHS.reduce((sum, strength) => sum + resistanceTo(strength), 0);
  // The same weights as in `powerOf` of server/battle/attributes.ts; if they drift apart, the two
  // powers can no longer be compared.
  const power = (hp / 10 + atk + def + spd) * (1 + (best + half) / 400 + resistances / 800);
  return {
    monster_id: id,
    monster_name: name,
    monster_power: halfUp((power * between(needed, power)) / 100),
    modelId,
    pet_id: 0,
    rune_1: 0,
    rune_2: 0,
    rune_3: 0,
    hp,
    atk,
    def,
    spd,
    ...Object.fromEntries(STRENGTHS.map(strength => [strength, strengthOf(strength)])),
    ...Object.fromEntries(STRENGTHS.map(strength => [`${strength}_resis`, resistanceTo(strength)])),
  };
};

interface Tower {
  readonly firstId: number;
  readonly floors: number;
  readonly looks: readonly Look[];
  readonly level: (stage: number) => number;
  readonly strength: { readonly usual: number; readonly last: number };
  /** The column of `Server.guard` for whoever climbs there. */
  readonly climber: 'elsewhere' | 'rapids';
}
const TOWERS: readonly Tower[] = [
  { firstId: 1000000, floors: 109, looks: RAPIDS, level: stage => 5 + 0.6 * stage, strength: { usual: 0.9, last: 1.1 }, climber: 'rapids' },
  {
    firstId: 7000000,
    floors: 50,
    looks: REMAINS,
    level: stage => 50 + 0.28 * stage,
    strength: { usual: 0.95, last: 1.15 },
    climber: 'elsewhere',
  },
];

/**
 * Floor 2, stage 3 of the first tower has id 1002003 and is the 13th stage overall, which sets its
 * level. The factor 10 relies on ten looks to a floor.
 */
const inTower = ({ firstId, floors, looks, level, strength }: Tower, needed: Points) =>
  range(1, floors).flatMap(floor =>
    looks.map((look, place) => {
      const stage = place + 1;
      const k = stage === looks.length ? strength.last : strength.usual;
      return opponent(firstId + 1000 * floor + stage, level(10 * (floor - 1) + stage), k, look, needed);
    }),
  );

/** Those whom the towers and the companions' duels ask for; everybody else has a name of their own in the sheet. */
const opponents: Formula = read => {
  const modelOf = new Map(read('Companion.companion').map(({ id, modelId }) => [id, Number(modelId)]));
  // The rows of `Server.guard` must be in rising order of power, as `between` needs them.
  const neededBy = (column: Tower['climber']): Points => read('Server.guard').map(row => [Number(row.power), Number(row[column])]);
  const forCompanions = neededBy('elsewhere');
  const companions = read('Companion.duel').map(({ monsterId, name, companionId, playerLevel }) =>
    opponent(Number(monsterId), Number(playerLevel), 0.9, [name, modelOf.get(companionId) ?? 0, 'combo', 'eva'], forCompanions),
  );
  return [...TOWERS.flatMap(tower => inTower(tower, neededBy(tower.climber))), ...companions];
};
export default opponents;
