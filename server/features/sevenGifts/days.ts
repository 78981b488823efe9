import { isNeighbour } from '../../core/world';
import { newDay } from '../../player/hooks';
import { serverDay } from '../../player/systems';

/** What each of the first days is about: pets twice, retainers twice, secret arts twice. */
const themes = ['60001', '60003', '60005', '60007', '60009', '60011'];

/** In the first days of a server each day has gifts of its own. */
export const renewDayGifts = newDay((server, player) => {
  if (isNeighbour(player)) return;
  const { info } = player;
  const theme = themes[serverDay(player, server) - 1];
  const hadGifts = Boolean(info.openGift?.length);
  info.openGift = theme ? server.tables.findAll('Pay.gift', 'giftGroupId', theme).map(({ id }) => ({ id: Number(id), count: 0 })) : [];
  if (theme) server.tell(info.base.guid, 'openGiftAdd', { gifts: structuredClone(info.openGift) });
  else if (hadGifts) server.tell(info.base.guid, 'openGiftDisappeared', {});
});
