/*
 * Shows the chat of one channel at a time and sends what the player types or picks. Opening, tab
 * taps, updates of the view and new messages all lead to updateChanelList, which sets channelType,
 * fetches the lines from the model into chatInfosCurr and refills the list. The list renderer
 * reads chatInfosCurr, so that field has to be replaced before the list is told its length. Typed
 * text passes a chain of checks before the server is asked; a face goes out as its id in braces.
 */
import type { ChatInfo } from '#generated/messages';
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { getChatLimitRMB, isBinaryDebug, setBuildCurrent } from '../../foundation/platform';
import { settings } from '../../foundation/settings';
import { bringUp } from '../../shared/ui/animations';
import { updateTabButtonColor } from '../../shared/ui/colours';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { onShowActivationTisp } from '../../shared/ui/notices';
import { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { CHATMONEY_NUM_LEVEL, trustedLevel } from '../../tables/chat';
import { looksOf } from '../../tables/writing';
import { AUDIO_SOURCE } from '../../vocabulary/constants/resources';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { CHARLENGTH } from '../../vocabulary/constants/ui';
import { BUILD_TYPE, CHAT_CHANNELTYPE } from '../../vocabulary/enums';
import { PErrCode } from '../../vocabulary/PErrCode';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyChatRoom.ui';
import { showMessage } from './Message';
import { emojiOf, isEmoji, isOwn, newestChannel, newestLine } from './messages';

/**
 * Both may be left out, and the room then opens on the world channel. If both are given, the
 * activity wins.
 */
interface Params {
  /** Opens the room of an activity, which has a tab only then. */
  readonly activityId?: number | string | null;
  /** Opens where something was said last. */
  readonly isNewMsgChannel?: boolean;
}

const texts = StrVal.LYCHATROOM;
const { WORLD, FACTION, ACTIVITY } = CHAT_CHANNELTYPE;
/** Whoever has scrolled up so far is reading, and is left there when something new comes. */
const reading = 100;

const model = () => GameServerData.getInstance();

/** What everybody says, what the clan says, and what the player has to say to that. */
export class LyChatRoom extends ViewLayer<typeof ui> {
  static getChatContentEmoji = emojiOf;
  static isChatContentEmoji = isEmoji;
  static getChatShowChannel = newestChannel;
  static getChatShowMainPage = newestLine;
  static isSideRight = isOwn;

  activityId = 0;
  channelType: CHAT_CHANNELTYPE = WORLD;
  chatInfosCurr: readonly ChatInfo[] = [];

  onViewCreate({ activityId, isNewMsgChannel }: Params = {}): void {
    const { group_main } = this.parts;
    const { list_chat, btn_send } = group_main.parts;
    AudioManager.playEFT(AUDIO_SOURCE.EFT_COMMOM_LAYER);
    bringUp(this, group_main);
    btn_send.onClick(() => this.#send());
    list_chat.virtual = true;
    list_chat.itemRenderer = (index, row) => {
      // The line before decides whether the time is told again. Row 0 has none, gets undefined and
      // so shows its time.
      const message = this.chatInfosCurr[index];
      if (message) showMessage(row, message, this.chatInfosCurr[index - 1]);
    };
    // Has to be set before the tabs are built and the lines fetched, since both depend on it. A
    // missing or null id becomes 0, which means no activity.
    this.activityId = Number(activityId ?? 0);
    this.#buildTabs();
    this.#buildEmojis();
    this.registerRequest(({ chatInfo }) => this.#hear(chatInfo), 'chatInfoChanged');
    this.updateChanelList(this.activityId ? ACTIVITY : isNewMsgChannel ? newestChannel() : WORLD, true);
  }

  /** Somebody has been blocked, or is heard again; or the player has left his clan. */
  override onViewUpdate(): void {
    // The clan channel cannot stay open without a clan, so the view falls back to the world. toEnd
    // is left out, so a reader keeps his place.
    this.updateChanelList(this.channelType === FACTION && !model().isClanHas() ? WORLD : this.channelType);
  }
  override redraw(): void {
    this.updateChanelList(this.channelType);
  }

  get #tabs() {
    const { btn_chanel_world, btn_chanel_faction, btn_chanel_activity } = this.parts.group_main.parts;
    return [
      { channel: WORLD, tab: btn_chanel_world, name: texts.STR1 },
      { channel: FACTION, tab: btn_chanel_faction, name: texts.STR2 },
      { channel: ACTIVITY, tab: btn_chanel_activity, name: texts.STR3 },
    ] as const;
  }

  #buildTabs(): void {
    this.parts.group_main.parts.btn_chanel_activity.visible = this.activityId !== 0;
    for (const { channel, tab, name } of this.#tabs) {
      tab.title = name;
      tab.onClick(() => {
        if (channel !== FACTION || model().isClanHas()) {
          this.updateChanelList(channel, true);
          return;
        }
        // The refused tab must not look open; channelType and the list stay as they were.
        tab.selected = false;
        showMsgTip(PErrCode.chat_player_not_clan);
      });
    }
  }

  /** Shows what was said in a channel until now. A reader stays where he is, unless he is led `toEnd`. */
  updateChanelList(channel: CHAT_CHANNELTYPE, toEnd = false): void {
    const { label_title, list_chat, img_null } = this.parts.group_main.parts;
    this.channelType = channel;
    for (const { channel: own, tab, name } of this.#tabs) {
      tab.selected = own === channel;
      // The open tab takes no touch, so a second tap can neither unselect it nor fetch the list
      // again.
      tab.touchable = !tab.selected;
      updateTabButtonColor(tab);
      if (tab.selected) label_title.text = name;
    }
    this.chatInfosCurr = model().getChatRoomMsgs(channel, this.activityId);
    // Measured before the row count changes, because new rows move maxY. With maxY 900 and y 750
    // the distance is 150, more than 100, and the reader stays; with y 850 it is 50 and the list
    // goes to its end.
    const isReading = !toEnd && list_chat.scroll.maxY - list_chat.scroll.y > reading;
    if (toEnd) setFguiGlistDelayNumItems(list_chat, this.chatInfosCurr.length, 0.01);
    else list_chat.numItems = this.chatInfosCurr.length;
    if (!isReading) list_chat.scrollToEnd();
    img_null.visible = !this.chatInfosCurr.length;
  }

  #hear({ channelType }: ChatInfo): void {
    if (channelType === this.channelType) this.updateChanelList(channelType);
  }

  #buildEmojis(): void {
    const { btn_emoji, group_emoji } = this.parts.group_main.parts;
    const { graph_mask, list_emoji } = group_emoji.parts;
    const emojis = LocaleData.getChatEmojiItems();
    group_emoji.visible = false;
    graph_mask.onClick(() => {
      group_emoji.visible = false;
    });
    btn_emoji.onClick(() => {
      if (maySpeak()) group_emoji.visible = true;
    });
    list_emoji.virtual = true;
    list_emoji.itemRenderer = (index, { parts: { icon } }) => {
      icon.url = `ui://LyChatRoom/${emojis[index]?.image}`;
    };
    // The face with id 7 goes out as {7}, which emojiOf turns back into its picture.
    list_emoji.onClickItem(index =>
      this.#say(`{${emojis[index]?.id}}`, () => {
        group_emoji.visible = false;
      }),
    );
    list_emoji.numItems = emojis.length;
  }

  #send(): void {
    const { input_content } = this.parts.group_main.parts;
    const content = input_content.text;
    // The order matters. The command is compared first, so it needs no right to speak; maySpeak
    // tells its own reason; a length equal to the limit still passes. #isHeld stands last because
    // it already records the line while it answers.
    if (settings.debugCommand && content === settings.debugCommand) openTestTools();
    else if (!maySpeak()) return;
    else if (!looksOf(content)) showMsgTip(texts.STR7);
    else if (content.length > CHARLENGTH.CHATROOM) showMsgTip(stringFormat(texts.STR8, [CHARLENGTH.CHATROOM]));
    else if (!this.#isHeld(content))
      this.#say(content, () => {
        input_content.text = '';
      });
  }

  #say(content: string, done: () => void): void {
    this.ask('sendMsgChat', { content, channelType: this.channelType, activityId: this.activityId }, done);
  }

  /** Whoever says the same again and again goes on talking, but only to himself. */
  #isHeld(content: string): boolean {
    const repeated = model().isChatRoomLimitSend(this.channelType, this.activityId);
    if (!repeated || model().isHavePay() || model().getPlayerFullInfo().base.level >= trustedLevel) return false;
    // The earlier message lends its sender and channel; words and time are new. Server time is
    // used because rows compare their times to decide whether to show one.
    const chatInfo = { ...repeated, content, time: model().getServerTime() };
    // Into the model first: #hear fetches the lines from there and would otherwise miss this one.
    model().env_chatInfoChanged({ chatInfo });
    this.#hear(chatInfo);
    return true;
  }
}

const openTestTools = (): void => {
  // Elsewhere the command does nothing, and it is not sent as a message either, since #send has
  // already taken this branch.
  if (!isBinaryDebug()) return;
  setBuildCurrent(BUILD_TYPE.ALPHA);
  showMsgTip('已打开GM');
};

/** Says what is still missing, if anything is. */
const maySpeak = (): boolean => {
  if (!model().isActivationSys(SYSYTEM_ID.CHAT_OPEN)) {
    onShowActivationTisp(SYSYTEM_ID.CHAT_OPEN);
    return false;
  }
  // With a price above 0 the money paid counts, otherwise the level. Reaching the mark is enough:
  // at a price of 6, a player who has paid 6 may speak, while 5 brings the tip with both numbers.
  const price = getChatLimitRMB();
  const [format, has, needs] =
    price > 0
      ? [texts.STR9, model().getPayChargeMoney(), price]
      : [texts.STR10, model().getPlayerFullInfo().base.level, CHATMONEY_NUM_LEVEL];
  if (has < needs) showMsgTip(stringFormat(format, [has, needs]));
  return has >= needs;
};
