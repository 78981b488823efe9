/*
 * Takes chat lines into their rooms and keeps the players' blacklists. A typed line is reduced to
 * what can be seen, then checked for system, level, channel, length, words, interval and
 * repetition, and only then said with the sender's card. The memory of recent lines and silences
 * belongs to the player and is changed by the repetition check alone, while the blacklist lies in
 * his info.
 */
import { CHATMONEY_NUM_LEVEL, trustedLevel } from '../../../src/tables/chat';
import { looksOf, visible } from '../../../src/tables/writing';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { CHAT_CHANNELTYPE } from '../../../src/vocabulary/enums';
import { isRecent, unlessFar } from '../../core/clock';
import { handlers, refuse } from '../../core/handlers';
import { type Player, shelf } from '../../core/world';
import { cardOf } from '../../player/card';
import { clanRoom, say, worldRoom } from '../../player/chat';
import { hasSensitive } from '../../player/names';
import { needSystem } from '../../player/systems';

/** Who says the same thing three times in five minutes is not heard for two hours. */
const repeats = { most: 3, within: 300, silence: 7200 } as const;

/**
 * One noted line; its time is in seconds, like the limits in repeats.
 */
interface Said {
  readonly room: string;
  readonly content: string;
  readonly time: number;
}
/**
 * Silence is kept by room, so being silenced in one room does not close another.
 */
const memory = shelf('chat', (): { said: Said[]; readonly silentUntil: Record<string, number> } => ({ said: [], silentUntil: {} }));

/**
 * One payment or a high enough level will do. Lines of trusted players are noted like others, but
 * no silence is held against them.
 */
const isTrusted = ({ info }: Player) => (info.payIds?.length ?? 0) > 0 || info.base.level >= trustedLevel;

const checkRepeats = (player: Player, said: Said, isEmoji: boolean): void => {
  const notes = memory(player);
  // This comes before the line is noted, so a line refused here does not count as a repeat. A
  // silence that lies too far ahead, as after the clock was set back, is dropped.
  if (!isTrusted(player) && !isEmoji && said.time <= unlessFar(notes.silentUntil[said.room] ?? 0, said.time)) refuse('chat_coolingTime');
  // Taking the distance both ways also drops notes from a time that now lies in the future.
  notes.said = [...notes.said.filter(({ time }) => Math.abs(said.time - time) <= repeats.within), said];
  const same = notes.said.filter(({ room, content }) => room === said.room && content === said.content);
  // The new line is already among them, so the third one is still heard and the silence starts
  // with the next. Emojis are noted for the interval but silence nobody.
  if (!isEmoji && same.length >= repeats.most) notes.silentUntil[said.room] = said.time + repeats.silence;
};

const channels = {
  [CHAT_CHANNELTYPE.WORLD]: worldRoom,
  [CHAT_CHANNELTYPE.FACTION]: clanRoom,
} as const;
/**
 * Object.entries gives the keys as text, hence the conversion; an unknown channel finds nothing
 * and is refused by the caller.
 */
const roomFinder = (channel: number) => Object.entries(channels).find(([id]) => Number(id) === channel)?.[1];

export const chat = handlers({
  sendMsgChat({ server, player, tables, now }, { content: typed, channelType, activityId }) {
    // All checks and the line that is passed on use this text, not the typed one.
    const content = visible(typed);
    needSystem(player, SYSYTEM_ID.CHAT_OPEN);
    // Some builds ask for a payment instead.
    if (player.info.base.level < CHATMONEY_NUM_LEVEL && !isTrusted(player)) refuse('level_not_enough');
    const roomOf = roomFinder(channelType) ?? refuse('chat_channel_close');
    const room = roomOf(player) ?? refuse('chat_player_not_clan');
    const { contentLength, interval } = tables.settings('Chat');
    if (!looksOf(content) || content.length > Number(contentLength)) refuse('chat_content_len_err');
    if (hasSensitive(tables, content)) refuse('chat_content_illegality');
    // Whoever has said nothing yet counts as having last spoken at time 0.
    if (isRecent(memory(player).said.at(-1)?.time ?? 0, now, Number(interval))) refuse('chat_too_frequent');
    // This check comes last because it notes the line: what was refused above must not count as
    // said.
    checkRepeats(player, { room, content, time: now }, tables.finders.getChatEmojiByCode(content) !== undefined);
    say(server, room, { channelType, activityId, senderInfo: cardOf(player), content, time: now }, roomOf);
    return undefined;
  },

  /** `flag` 1 adds one player; 0 takes one off, or all of them. */
  blockPlayer({ server, player, tables }, { flag, counterId }) {
    const { info } = player;
    const isBlocked = info.blacklist.some(({ guid }) => guid === counterId);
    if (flag) {
      const other = server.world.players.get(counterId ?? '') ?? refuse('player_not_exist');
      if (other === player) refuse('chat_send_to_self');
      if (isBlocked) refuse('chat_blacklist_has');
      if (info.blacklist.length >= Number(tables.settings('Player').blacklistLimit)) refuse('chat_blacklist_limit');
      // The card is a picture of the other player at this moment; the guid is what identifies him
      // later.
      info.blacklist.push(cardOf(other));
    } else {
      if (counterId && !isBlocked) refuse('chat_blacklist_not');
      info.blacklist = counterId ? info.blacklist.filter(({ guid }) => guid !== counterId) : [];
    }
    return { blacklist: info.blacklist };
  },
});
