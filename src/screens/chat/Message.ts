import type { ChatInfo } from '#generated/messages';
import { timeToAgo } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { showHead } from '../../shared/ui/heads';
import { onShowPlayerInfo } from '../../shared/ui/notices';
import { setTitleIconByTitleId } from '../../shared/ui/titles';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyChatRoom.ui';
import { emojiOf, isOwn } from './messages';

type Row = PartsOf<typeof ui>['group_main']['parts']['list_chat']['cell']['parts'];
type Speaker = GComponent<Row['group_left']['parts']>;

const lowest = 160;
const below = 10;
/** Room behind the words, beside what the bubble keeps before them. */
const behind = 10;
/** Room above for the time. */
const above = 34;
/** After so many seconds of silence the time is told again. */
const silence = 3600;

/** Shows what somebody said, the player's own words on the right. The row is as high as they are. */
export const showMessage = (row: GComponent<Row>, message: ChatInfo, before: ChatInfo | undefined): void => {
  const { group_left, group_right, img_time, label_time } = row.parts;
  const [speaker, other] = isOwn(message) ? [group_right, group_left] : [group_left, group_right];
  speaker.visible = true;
  other.visible = false;
  showSender(speaker, message);
  const isTimed = !before || message.time - before.time >= silence;
  for (const part of [img_time, label_time]) part.visible = isTimed;
  label_time.text = timeToAgo(message.time);
  speaker.y = isTimed ? 0 : -above;
  row.height = Math.max(lowest, speaker.y + showContent(speaker, message.content) + below);
};

/** What somebody has chosen to stand behind his words. Its tail points at him. */
const bubbleOf = (message: ChatInfo): string => {
  const bubble = LocaleData.getCharacterChatBubble().find(({ id }) => Number(id) === message.senderInfo.chatBubble);
  if (isOwn(message)) return `ui://CCommon/${bubble?.icon ?? 'chat_own_0'}`;
  return `ui://CCommon/${bubble ? `${bubble.icon}_other` : 'chat_other_0'}`;
};

const showSender = ({ parts }: Speaker, message: ChatInfo): void => {
  const { guid = '', name = '', phase, title } = message.senderInfo;
  showHead(parts.group_head, message.senderInfo);
  parts.img_text.parts.loader_bubble.url = bubbleOf(message);
  parts.btn_frame.setClick(() => onShowPlayerInfo(guid));
  parts.label_name.text = name;
  setTitleIconByTitleId(parts.loader_phase, phase, title);
  placeBadge(parts);
};

/** The badge follows the name, on either side. */
const placeBadge = ({ label_name, loader_phase }: Speaker['parts']): void => {
  const { x, width, textWidth, align } = label_name;
  loader_phase.x = align === 'right' ? x + width - textWidth - loader_phase.width * loader_phase.scaleX : x + textWidth;
};

/** Answers where it ends. */
const showContent = ({ parts: { loader_content, label_content, img_text } }: Speaker, content: string): number => {
  const emoji = emojiOf(content);
  for (const part of [label_content, img_text]) part.visible = !emoji;
  loader_content.visible = emoji !== undefined;
  if (emoji) {
    loader_content.url = `ui://LyChatRoom/${emoji.image}`;
    return loader_content.y + loader_content.height;
  }
  label_content.text = content;
  const edge = { x: Math.abs(label_content.x - img_text.x), y: label_content.y - img_text.y };
  img_text.setSize(label_content.width + edge.x + behind, label_content.height + 2 * edge.y);
  return img_text.y + img_text.height;
};
