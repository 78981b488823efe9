import { GIFT_GROU } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { Appointments, hour, isRecent, midnightOf, minute, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { supplier, watcher } from '../../player/hooks';
import { contentsOf } from '../../player/offers';
import { isUnlocked } from '../../player/systems';

/** Nobody is offered something more often. */
const pause = 2 * hour;

const notes = shelf('limitedGifts', () => ({
  /** When each group was offered last, in seconds. */
  offeredAt: {} as Record<string, number>,
}));
const ends = new Appointments();

/** Takes back what has run out, now and whenever it is time. */
export const watchLimitedGifts = watcher((server, player) => {
  const { info } = player;
  const now = server.now();
  const isOver = ({ expiredTime = 0 }) => expiredTime <= now;
  const over = (info.xianyouGroup ?? []).filter(isOver);
  const left = (info.xianyouGroup ?? []).filter(gift => !isOver(gift));
  info.xianyouGroup = left;
  for (const { id } of over) server.tell(info.base.guid, 'expiredGiftExipred', { id });
  if (!left.length) return;
  const next = Math.min(...left.map(({ expiredTime = 0 }) => expiredTime));
  ends.make(server.clockOf(player), player, () => watchLimitedGifts(server, player), 1000 * (next - now));
});

/** Offers the gifts of a group for some hours, once a day and never too soon after others. */
const offerGroup = (server: Server, player: Player, group: string): void => {
  const { offeredAt } = notes(player);
  const now = server.now();
  if (isNeighbour(player) || !isUnlocked(player, SYSYTEM_ID.ALL_RECHARGE)) return;
  if (Object.values(offeredAt).some(at => isRecent(at, now, pause)) || unlessFar(offeredAt[group] ?? 0, now) >= midnightOf(now)) return;
  const gifts = server.tables
    .findAll('Pay.gift', 'giftGroupId', group)
    .map(({ id, expiredTime }) => ({ id: Number(id), count: 0, expiredTime: now + minute * Number(expiredTime) }));
  const offered = player.info.xianyouGroup ?? [];
  // What came before midnight may still be there.
  if (gifts.some(({ id }) => offered.some(gift => gift.id === id))) return;
  offeredAt[group] = now;
  player.info.xianyouGroup = [...offered, ...gifts];
  server.tell(player.info.base.guid, 'expiredGiftsAdd', { gifts: structuredClone(gifts) });
  watchLimitedGifts(server, player);
};

/** The group that holds a thing. */
const groupWith = (server: Server, protoId: number): string | undefined =>
  server.tables
    .rows('Pay.gift')
    .filter(({ expiredTime, giftGroupId }) => Number(expiredTime) > 0 && giftGroupId !== GIFT_GROU.GIFT_GROU_BATTLERPOWER_ID)
    .find(({ fixItems }) => contentsOf(server, fixItems).some(gain => gain.protoId === protoId))?.giftGroupId;

/** Whatever somebody had too little of comes at the right time. */
export const offerMore = supplier((server, player, need) => {
  const group = need === 'strength' ? GIFT_GROU.GIFT_GROU_BATTLERPOWER_ID : groupWith(server, need);
  if (group) offerGroup(server, player, group);
});
