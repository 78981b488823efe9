/*
 * Lets a player change his name and redeem gift codes. Both handlers make their checks first and
 * change things afterwards, so a refused request costs neither a card nor a code.
 */
import { handlers, refuse } from '../../core/handlers';
import { shelf } from '../../core/world';
import { needRoom, take } from '../../player/bag';
import { changeName, checkName } from '../../player/names';
import { giveGains, parseGains } from '../../player/rewards';

const usedCodes = shelf('giftCodes', (): { readonly codes: string[] } => ({ codes: [] }));

export const settings = handlers({
  /** The client counts down itself how often one may still be renamed today. */
  rename({ server, player, tables }, { name }) {
    const { base } = player.info;
    checkName(server, name);
    if (base.renameNum < 1) refuse('player_not_rename_num');
    const itemRemoves = take(player, Number(tables.settings('Player').changeNameCardId), 1);
    changeName(server, player, name);
    base.renameNum--;
    return { itemRemoves };
  },

  /** Once a player, whatever the case in which it was typed. */
  cdkey({ server, player, tables, now }, { cdkey }) {
    const { code, reward, lastDay } =
      tables.find('Server.giftCode', 'code', cdkey.trim().toUpperCase()) ?? refuse('activationCode_not_exist');
    const { codes } = usedCodes(player);
    if (codes.includes(code)) refuse('activationCode_used');
    // The clock counts seconds, Date.parse milliseconds. The last day itself still counts, up to
    // its final second, and a code without a last day does not expire.
    if (lastDay && now * 1000 > Date.parse(`${lastDay}T23:59:59`)) refuse('activationCode_expired');
    const gains = parseGains(reward);
    // Must come before the code is noted as used, or a full bag would cost the player his gift.
    needRoom(player, gains);
    codes.push(code);
    return { bonusesResult: giveGains(server, player, gains) };
  },
});
