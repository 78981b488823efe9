import type { ChatInfo } from '#generated/messages';
import type { ChatEmoji } from '#generated/tables';
import { escapeMarkup, stringFormat } from '../../foundation/helpers';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { CHAT_CHANNELTYPE } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';

const { WORLD, FACTION } = CHAT_CHANNELTYPE;

/** A message that is one picture: "{", its id, "}". */
export const isEmoji = (content: string): boolean => content.startsWith('{');
export const emojiOf = (content: string): ChatEmoji | undefined => {
  const [, id] = /^\{([^}]*)\}/.exec(content) ?? [];
  return id === undefined ? undefined : LocaleData.getChatEmojiItem(id);
};

export const isOwn = ({ senderInfo }: ChatInfo): boolean => senderInfo.guid === GameServerData.getInstance().getPlayerFullInfo().base.guid;

const lastOf = (channel: CHAT_CHANNELTYPE): ChatInfo | undefined => GameServerData.getInstance().getChatRoomMsgs(channel).at(-1);

/** Where something was said last, in the world or in the clan. */
export const newestChannel = (): typeof WORLD | typeof FACTION => {
  const [world, clan] = [lastOf(WORLD), lastOf(FACTION)];
  return clan && (!world || world.time < clan.time) ? FACTION : WORLD;
};

/** The line that other screens show, with markup. Undefined while nobody has said anything. */
export const newestLine = (): string | undefined => {
  const message = lastOf(newestChannel());
  if (!message) return undefined;
  const { channelType, senderInfo, content } = message;
  const { STR1: world, STR2: clan, STR6: line } = StrVal.LYCHATROOM;
  const words = emojiOf(content)?.describe ?? escapeMarkup(content);
  return stringFormat(line, [channelType === WORLD ? world : clan, escapeMarkup(senderInfo.name ?? ''), words]);
};
