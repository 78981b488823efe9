import { type Args, open, statics } from '../../foundation/views';
import type { chatStrip } from '../../kit/common/chat.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';

type Strip = GComponent<PartsOf<typeof chatStrip>>;

/** The newest line of the chat, which the model's news of a message bring up to date. */
export const showNewestLine = ({ parts }: Strip): void => {
  const newest = statics('LyChatRoom')?.getChatShowMainPage() ?? '';
  parts.label_content.text = newest;
  parts.label_quiet.visible = !newest;
};
/** Shows the newest line, and the whole chat on a tap: where it was said, or as `room` says. */
export const leadToChat = (strip: Strip, room: Args<'LyChatRoom'>[0] = { isNewMsgChannel: true }): void => {
  strip.onClick(() => open('LyChatRoom', room));
  showNewestLine(strip);
};
