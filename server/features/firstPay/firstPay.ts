import type { FirstPay, FirstPayItem } from '#generated/messages';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { newDay, opener } from '../../player/hooks';

/** Of one reward: it has to be waited for, can be claimed, was claimed. */
export const firstPayState = { waiting: 0, due: 1, claimed: 2 } as const;

const rowOf = ({ tables }: Server, { id }: FirstPayItem) => tables.find('Pay.gift', 'id', id);

/** All tiers, the cheapest first, each with a reward for so many days. */
const makeOffer = ({ tables }: Server): FirstPay => {
  const rows = tables.findAll('Pay.gift', 'giftGroupId', tables.settings('Pay').firstPay);
  const dayOf = (row: (typeof rows)[number]) => rows.filter(({ money }) => money === row.money).indexOf(row) + 1;
  return {
    isLast: 0,
    items: rows.map(row => ({
      id: Number(row.id),
      money: Number(row.money),
      needDay: dayOf(row),
      hasPay: 0,
      state: firstPayState.waiting,
    })),
  };
};

export const tellFirstPay = (server: Server, { info }: Player): void =>
  server.tell(info.base.guid, 'firstPayChanged', { firstGift: structuredClone(info.firstPay) });

/** Rewards that were paid for become due. Answers whether any did. */
const fallDue = ({ info }: Player, isDue: (item: FirstPayItem) => boolean): boolean => {
  const due = (info.firstPay?.items ?? []).filter(item => item.hasPay && item.state === firstPayState.waiting && isDue(item));
  for (const item of due) item.state = firstPayState.due;
  return due.length > 0;
};

/** Some rewards need no other day, but a level. */
const fallDueByLevel = (server: Server, player: Player): boolean =>
  fallDue(player, item => {
    const level = Number(rowOf(server, item)?.takeLevel);
    return level > 0 && player.info.base.level >= level;
  });

/** The offer begins at a level. */
export const watchFirstPay = opener((server, player) => {
  const { info } = player;
  if (isNeighbour(player) || info.base.level < Number(server.tables.settings('Pay').firstPayNeedLevel)) return;
  const isNew = !info.firstPay;
  info.firstPay ??= makeOffer(server);
  if (fallDueByLevel(server, player) || isNew) tellFirstPay(server, player);
});

/** A tier was paid for: its first reward is due at once. */
export const payTier = (server: Server, player: Player, money: number): void => {
  const tier = player.info.firstPay?.items.filter(item => item.money === money) ?? [];
  for (const item of tier) item.hasPay = 1;
  fallDue(player, item => item === tier[0]);
  fallDueByLevel(server, player);
  tellFirstPay(server, player);
};

/** A new day: of each tier the next reward can be claimed. */
export const renewFirstPay = newDay((server, player) => {
  const items = player.info.firstPay?.items ?? [];
  const next = items.filter(item => items.find(({ money, state }) => money === item.money && state === firstPayState.waiting) === item);
  if (fallDue(player, item => next.includes(item))) tellFirstPay(server, player);
});
