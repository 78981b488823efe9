import { runOf } from '../../server/player/dynamicActivities';
import { ACTIVITY_CLASZ, SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import type { Visitor } from './visitor';

/** What stands in the record itself, beside the things in the bag. */
const amounts = { 云英: 'money', 玉璧: 'stone' } as const;

interface Flow {
  earned: number;
  spent: number;
  readonly by: Map<string, number>;
}

/** Minutes without a level, a system or a stage, on the road or in a tower, that one can bear. */
const patience = 60;

/** Of anything that is earned in such an amount, at least this share should find a use. */
const enough = { amount: 50, share: 0.5 } as const;

/** In the first hours there is something new at least so often, in minutes. */
const beginning = { lasts: 180, patience: 15 } as const;

/** Minutes that a main task may take, by the level from which on it may; whatever takes longer, or hardly lasts there, is named. */
const paces = [
  { level: 1, least: 0, most: 12 },
  { level: 50, least: 0, most: 30 },
  { level: 80, least: 10, most: 60 },
] as const;

/** Systems that have nothing to show until their festival comes. */
const festivals = new Map<number, number>([
  [SYSYTEM_ID.OPENCELEBRATION, ACTIVITY_CLASZ.OPENCELEBRATION],
  [SYSYTEM_ID.FORTUNE, ACTIVITY_CLASZ.FORTUNE],
  [SYSYTEM_ID.REINCARNATIONHALL, ACTIVITY_CLASZ.REINCARNATIONHALL],
  [SYSYTEM_ID.ELITEMONSTOR_LL, ACTIVITY_CLASZ.ELITEMONSTOR_LL],
  [SYSYTEM_ID.PSYCHICINSIGHT, ACTIVITY_CLASZ.PSYCHICINSIGHT],
  [SYSYTEM_ID.BUDDYMASS, ACTIVITY_CLASZ.BUDDYMASS],
]);

const whole = (number: number): string => String(Math.round(number));

/** Notes how far somebody has come, and what he earned and spent where. */
export class Journal {
  readonly #visitor: Visitor;
  readonly #flows = new Map<string, Flow>();
  /** What was new, with the minute of play. */
  readonly #news: { readonly what: string; readonly at: number }[] = [];
  /** Minutes spent on each thing. */
  readonly #times = new Map<string, number>();
  readonly #walls: string[] = [];
  readonly #offPace: string[] = [];
  #task = { id: 0, since: 0, level: 0 };
  #day = 1;
  #standstill = 0;
  #before = { level: 1, stage: 0, systems: 0, climbed: 0 };
  #movedAt = 0;
  #holds = new Map<string, number>();

  constructor(visitor: Visitor) {
    this.#visitor = visitor;
  }

  /** Does something, and books what it has brought and cost under the name that it answers with. */
  book(act: () => string): void {
    if (!this.#holds.size) this.#holds = this.#count();
    const begun = this.#visitor.minutes;
    const under = act();
    this.#times.set(under, (this.#times.get(under) ?? 0) + this.#visitor.minutes - begun);
    const now = this.#count();
    for (const [currency, amount] of now) this.#flow(currency, under, amount - (this.#holds.get(currency) ?? 0));
    for (const [currency, amount] of this.#holds) if (!now.has(currency)) this.#flow(currency, under, -amount);
    this.#holds = now;
    this.#watch();
  }

  #count(): Map<string, number> {
    const { info, tables } = this.#visitor;
    const holds = new Map<string, number>(Object.entries(amounts).map(([name, key]) => [name, info.base[key]]));
    for (const { protoId, count } of info.items) {
      const name = tables.find('Items.item', 'id', protoId)?.name ?? '';
      holds.set(name, (holds.get(name) ?? 0) + count);
    }
    const { point = 0, glory = 0 } = info.clan.myselfInfo ?? {};
    holds.set('帮派贡献', point).set('荣耀', glory);
    return holds;
  }

  #flow(currency: string, under: string, change: number): void {
    if (!change) return;
    const flow = this.#flows.get(currency) ?? { earned: 0, spent: 0, by: new Map() };
    this.#flows.set(currency, flow);
    if (change > 0) flow.earned += change;
    else flow.spent -= change;
    flow.by.set(under, (flow.by.get(under) ?? 0) + change);
  }

  #note(what: string): void {
    if (!this.#news.some(news => news.what === what)) this.#news.push({ what, at: this.#visitor.minutes });
  }

  #watch(): void {
    const { info, minutes, tables } = this.#visitor;
    const { level, curStageLevel: stage } = info.base;
    const systems = info.activation.sys.length;
    const climbed = this.#climbed();
    if (stage) this.#note('first victory');
    if (info.petModuleInfo.pet.length) this.#note('first pet');
    for (const { id } of info.activation.sys) this.#noteSystem(id);
    if (info.clanSoloOpen?.isOpen) this.#note(tables.settings('ClanSolo').name);
    if (info.conquestOpen) this.#note(tables.settings('Conquest').name);
    if (info.mainTaskId !== this.#task.id) this.#nextTask();
    for (const mark of [60, 80, 100]) if (level >= mark) this.#note(`level ${mark}`);
    const still = minutes - this.#movedAt;
    this.#standstill = Math.max(this.#standstill, still);
    const { level: levelBefore, stage: stageBefore } = this.#before;
    if (level === levelBefore && stage === stageBefore && systems === this.#before.systems && climbed === this.#before.climbed) return;
    if (still > patience) this.#walls.push(`${whole(still)} min at level ${levelBefore}, stage ${stageBefore} (day ${this.#day})`);
    this.#before = { level, stage, systems, climbed };
    this.#movedAt = minutes;
  }

  #noteSystem(id: number): void {
    const system = this.#visitor.tables.find('Activation.sys', 'id', id);
    const festival = festivals.get(id);
    if (system && (!festival || runOf(this.#visitor.player, festival))) this.#note(system.name);
  }

  #nextTask(): void {
    const { info, minutes, tables } = this.#visitor;
    const { id, since, level } = this.#task;
    const took = minutes - since;
    const pace = paces.findLast(({ level: from }) => level >= from);
    if (pace && (took < pace.least || took > pace.most)) this.#offPace.push(`${whole(took)} ${tables.find('Task.item', 'id', id)?.desc}`);
    this.#task = { id: info.mainTaskId, since: minutes, level: info.base.level };
  }

  /** When one had to wait too long for something new. */
  #lulls(): readonly string[] {
    const end = Math.min(beginning.lasts, this.#visitor.minutes);
    const times = this.#news.filter(({ at }) => at < end).map(({ at }) => at);
    return [...times, end].flatMap((at, place) => {
      const before = times[place - 1] ?? 0;
      return at - before > beginning.patience ? `${whole(before)} to ${whole(at)}` : [];
    });
  }

  /** Stages of both towers. */
  #climbed(): number {
    const records = this.#visitor.info.activityStates.map(({ data }) => data);
    return records.reduce((sum, data) => sum + (data?.activityTower?.highTier ?? data?.activityRemains?.curTier ?? 0), 0);
  }

  describeDay(day: number): string {
    const { info, power } = this.#visitor;
    const { base, breakTask, battleEquips } = info;
    const waits = breakTask.filter(({ state }) => state === 1).map(({ id }) => this.#visitor.tables.find('Task.item', 'id', id)?.desc);
    const holds = ['云英', '玉璧', '枸杞', '酒米', '朝露', '同心玉', '养精丸', '香茗', '珊瑚', '松烟墨', '桐油', '百炼钢', '江湖令'];
    const parts = [
      `day ${String(day).padStart(2)}`,
      `level ${base.level}`,
      `stage ${base.curStageLevel}`,
      `power ${power}`,
      `pond ${base.evolutionLevel}`,
      `task ${info.mainTaskId}`,
      `best worn ${Math.max(0, ...battleEquips.map(({ quality }) => quality))}`,
      `stood still ${whole(this.#standstill)} min${waits.length ? `, waits for ${waits.join('，')}` : ''}`,
      holds.map(name => `${name} ${this.#holds.get(name) ?? 0}`).join(' '),
    ];
    this.#day = day + 1;
    this.#standstill = 0;
    return parts.join(' · ');
  }

  describeRoad(): string {
    const even = [...this.#visitor.evenFights].map(([mode, { fought, won }]) => `${mode} ${won} of ${fought}`);
    const idle = [...this.#flows].filter(([, { earned, spent }]) => earned >= enough.amount && spent < enough.share * earned);
    const times = [...this.#times].sort(([, one], [, other]) => other - one).map(([name, minutes]) => `${name} ${whole(minutes)}`);
    return [
      `new, by the minute: ${this.#news.map(({ what, at }) => `${what} ${at < 10 ? at.toFixed(1) : whole(at)}`).join(', ')}`,
      `nothing new for long, by the minute: ${this.#lulls().join(', ') || 'never'}`,
      `walls: ${this.#walls.join('; ') || 'none'}`,
      `hardly used: ${idle.map(([currency, { earned, spent }]) => `${currency} ${spent} of ${earned}`).join(', ') || 'nothing'}`,
      `even fights won: ${even.join(', ')}`,
      `main tasks that take too long or hardly any time, in minutes: ${this.#offPace.join(', ') || 'none'}`,
      `minutes spent: ${times.join(', ')}`,
    ].join('\n');
  }

  /** Each currency with what it came from and went to; the ones that mostly gather come first. */
  describeMoney(): string {
    const unused = ({ earned, spent }: Flow) => (earned - spent) / Math.max(1, earned);
    return [...this.#flows]
      .sort(([, one], [, other]) => unused(other) - unused(one))
      .map(([currency, flow]) => {
        const by = [...flow.by].sort(([, one], [, other]) => other - one).map(([name, change]) => `${name} ${whole(change)}`);
        return `${currency}: earned ${whole(flow.earned)}, spent ${whole(flow.spent)} (${by.join(', ')})`;
      })
      .join('\n');
  }
}
