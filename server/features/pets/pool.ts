import type { RecruitingPet } from '#generated/messages';
import type { Sections } from '#generated/tables';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { refreshesToMythic } from '../../player/pets';
import { noteDeed } from '../../player/tasks';

type Kind = Sections['Pet.items'];

const offered = 3;
const mythic = '5';

/** A quality by its odds, then any kind of it that is not there yet. */
const drawKind = ({ tables, chance }: Server, drawn: readonly Kind[], quality?: string): Kind | undefined => {
  const wanted = quality ?? chance.weighted(tables.rows('Pet.pool'), ({ weights }) => Number(weights))?.quality;
  return chance.pick(tables.findAll('Pet.items', 'quality', wanted).filter(kind => !drawn.includes(kind)));
};

/** Counts a refresh for whoever holds a life card: the last of the count brings a mythic pet. */
const isMythicDue = ({ info: { lifeCard, petModuleInfo } }: Player): boolean => {
  if (!lifeCard) return false;
  petModuleInfo.petDrawCount--;
  if (petModuleInfo.petDrawCount > 0) return false;
  petModuleInfo.petDrawCount = refreshesToMythic;
  return true;
};

/** The pet that the player wishes for comes in place of the mythic one that completes the count. */
const grantWish = ({ tables }: Server, { info: { base } }: Player, kinds: Kind[]): void => {
  const place = kinds.findIndex(({ quality }) => quality === mythic);
  const wish = tables.find('Pet.items', 'id', base.petPitySystemId);
  if (place < 0 || !wish || ++base.petPitySystemCount < Number(tables.settings('Pet').gurantees_trigger)) return;
  base.petPitySystemCount = 0;
  if (!kinds.includes(wish)) kinds[place] = wish;
};

/** Three others come by. */
export const drawPets = (server: Server, player: Player): RecruitingPet[] => {
  const kinds: Kind[] = [];
  const isDue = isMythicDue(player);
  for (let place = 0; place < offered; place++) {
    const kind = drawKind(server, kinds, isDue && place === 0 ? mythic : undefined);
    if (kind) kinds.push(kind);
  }
  grantWish(server, player, kinds);
  return kinds.map(({ id }) => ({ petProtoId: Number(id), state: 1 }));
};

/** Everything spent on pets counts towards the rewards of a track, which begins anew with the first point beyond its end. */
export const countSpending = (server: Server, player: Player, amount: number): void => {
  const { base } = player.info;
  const milestones = server.tables.rows('Pet.specialGuarantees');
  const length = Number(milestones.at(-1)?.consumption);
  const before = base.petConsumption;
  base.petConsumption += amount;
  const roundOf = (spent: number) => Math.max(1, Math.ceil(spent / length));
  for (let id = roundOf(before); id <= roundOf(base.petConsumption); id++) {
    const reached = milestones.filter(({ consumption }) => {
      const total = (id - 1) * length + Number(consumption);
      return before < total && total <= base.petConsumption;
    });
    const bonuses = reached.map(milestone => Number(milestone.id));
    const group = base.petConsumptionReward.find(round => round.id === id);
    if (group) group.bonuses.push(...bonuses);
    else base.petConsumptionReward.push({ id, bonuses });
  }
  const { petConsumption, petConsumptionReward } = base;
  server.tell(base.guid, 'updateConsumptionBonuse', { petConsumption, petConsumptionReward });
  noteDeed(server, player, 'petStone', amount);
};
