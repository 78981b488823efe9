/*
 * Answers what players ask of the palaces: looking at the hall and its roll, liking, greeting and
 * buying. The three kinds of like share palaceLike, whose helpers check and mark the guest's
 * record and return the reward; palaceLike then reports the record and pays the stones. Since the
 * helpers mark before payment, a repeated request meets a refusal. Greetings bring the very item
 * that palaceBuyGoods takes as its price.
 */
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import { give, needRoom, take } from '../../player/bag';
import { grantState, grantStateOf, guestOf, holders, listInPalace, tellGuest } from '../../player/palaces';
import { needSystem } from '../../player/systems';
import { changeValue } from '../../player/values';
import { grantOf, grantToAll, hallFor, isGrantOpen, rollOf } from './hall';

/** Once a day for the whole hall: a blessing comes with it. */
const likeHall = ({ player, tables, chance }: Context) => {
  const guest = guestOf(player);
  if (guest.hasLiked) refuse('palace_like_today_already');
  const blessing = chance.weighted(tables.rows('Palace.buff'), ({ weight }) => Number(weight));
  // buffCount counts the uses of the blessing, so a new one starts from 0.
  Object.assign(guest, { hasLiked: true, buffId: Number(blessing?.id), buffCount: 0 });
  return { stone: Number(tables.settings('Palace').mainLikeStone), buffId: guest.buffId };
};

const likePalace = ({ server, player, tables }: Context, palaceId: number) => {
  const { palaces } = guestOf(player);
  if (!holders(server).some(stay => stay.palaceId === palaceId)) refuse('palace_no_player');
  if (palaces.includes(palaceId)) refuse('palace_like_already');
  // Changes the guest's own list in place, which is what refuses the next like for this palace.
  palaces.push(palaceId);
  return { stone: Number(tables.settings('Palace').palaceLikeStone) };
};

/** Answers what a holder has granted. Who skips it gets nothing. */
const answerGrant = ({ server, player, tables, chance }: Context, playerId: string, isSkipped: boolean) => {
  const { answered } = guestOf(player);
  if (playerId === player.info.base.guid) refuse('palace_grant_not_myself');
  const grant = grantOf(server, playerId) ?? refuse('palace_no_grant');
  if (!isGrantOpen(server, grant)) refuse('palace_grant_expire');
  if (answered.includes(playerId)) refuse('palace_like_already');
  // Noted even when skipped, so a skipped grant cannot be answered later for stones.
  answered.push(playerId);
  // The range is text with a comma. A single number serves as both ends, so the reward is then
  // fixed.
  const [least = 0, most = least] = tables.settings('Palace').grantLikeStoneRange.split(',').map(Number);
  return { stone: isSkipped ? 0 : chance.between(least, most) };
};

/** The hall of those who have won a title. */
export const palaces = handlers({
  palaceGetInfo({ server, player }) {
    return hallFor(server, player);
  },
  palaceGetHistoryInfo({ server }, { palaceId }) {
    return { palaceHistoryInfo: rollOf(server, palaceId) };
  },

  palaceLike(context, { likeType, param = '', skipGrant = false }) {
    const { server, player } = context;
    needSystem(player, SYSYTEM_ID.palace);
    // Wrapped in functions so that just the chosen one runs, with its checks and marks. Types 1 to
    // 3 map to places 0 to 2; any other finds nothing and is refused.
    const likes = [() => likeHall(context), () => likePalace(context, Number(param)), () => answerGrant(context, param, skipGrant)];
    const reply = (likes[likeType - 1] ?? refuse('param_error'))();
    tellGuest(server, player);
    // A skipped grant returns 0 stones and leaves the value untouched.
    if (reply.stone) changeValue(server, player, 'stone', reply.stone);
    return reply;
  },

  palaceGrant({ server, player, tables }, { grantCfgId }) {
    if (!tables.find('Palace.grant', 'id', grantCfgId)) refuse('param_error');
    // The two refusals differ: without a title no greeting is possible, while with one it has
    // already been sent.
    const state = grantStateOf(server, player);
    if (state === grantState.noTitle) refuse('palace_not_in_palace');
    if (state === grantState.granted) refuse('palace_grant_today_already');
    return { itemInserts: grantToAll(server, player, grantCfgId) };
  },

  /** Each of the goods is sold once. */
  palaceBuyGoods({ server, player, tables }, { goodsId }) {
    needSystem(player, SYSYTEM_ID.palace);
    const { itemId, count } = tables.find('Palace.goods', 'id', goodsId) ?? refuse('param_error');
    const bought = player.info.palaceBuyGoods;
    if (bought.includes(String(goodsId))) refuse('palace_goods_already_buy');
    const thing = { protoId: Number(itemId), count: 1 };
    // Room is checked before the price is taken, so a full bag costs nothing.
    needRoom(player, [thing]);
    const itemRemoves = take(player, Number(tables.settings('Palace').grantItemId), Number(count));
    bought.push(String(goodsId));
    return { itemRemoves, itemInserts: give(server, player, thing.protoId, thing.count) };
  },

  /** A tool for tests. */
  palaceListed({ server, player, tables }, { palaceId, playerId }) {
    if (!tables.find('Palace.palace', 'id', palaceId)) refuse('param_error');
    // Without a playerId the caller moves in; an unknown one is refused.
    listInPalace(server, playerId ? (server.world.players.get(playerId) ?? refuse('player_not_exist')) : player, palaceId);
    return undefined;
  },
});
