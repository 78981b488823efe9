import type { ChatInfo } from '#generated/messages';
import { escapeMarkup, stringFormat } from '../../foundation/helpers/text';
import { update } from '../../foundation/views';
import { CHAT_CHANNELTYPE } from '../../vocabulary/enums';
import type { ViewName } from '../../vocabulary/views';
import { tables } from '../tables';
import { tellHub } from './effects';
import type { Group } from './group';
import type { Notice, PlayerInfo } from './records';

const NOTICES = 20;
/** Of each channel. All that is said in a day would slow down whoever stays that long. */
const MESSAGES = 1000;
/** The same text three times within this many seconds blocks the channel for the next 7200. */
const REPEAT = 300;
const BLOCK = 7200;

const histories: ReadonlyMap<number, keyof PlayerInfo['chatHistory']> = new Map([
  [CHAT_CHANNELTYPE.PLAYER, 'private'],
  [CHAT_CHANNELTYPE.WORLD, 'world'],
  [CHAT_CHANNELTYPE.SYSTEM, 'system'],
  [CHAT_CHANNELTYPE.ACTIVITY, 'activity'],
  [CHAT_CHANNELTYPE.FACTION, 'laborUnion'],
] as const);

/** The screens besides the hub that show the newest chat line. */
const strips = [
  'LyPalaceMain',
  'LyBrumeIsle',
  'LyBrumeIsleLand',
  'LyConquestSeek',
  'LyConquestSeekMain',
  'LyGrabCity',
  'LyGrabCityTower',
  'LyGrabCityZone',
  'LyGrabCityBattle',
] as const satisfies readonly ViewName[];

const tellStrips = (): void => {
  tellHub({ isChatRoomMsg: true });
  for (const strip of strips) update(strip, { isChatRoomMsg: true });
};
/** Lines that were shown have to go. */
const showTalkAnew = (): void => {
  tellStrips();
  update('LyChatRoom');
};

/** An emoji travels as its id in braces. */
const isEmoji = ({ content }: ChatInfo) => content.startsWith('{');

export const chat = {
  /** All activities share one list. */
  getChatRoomInfos(channel: number, _activityId?: number | string): ChatInfo[] | undefined {
    const name = histories.get(channel);
    if (!name) return undefined;
    this.fullInfo.chatHistory[name] ??= [];
    return this.fullInfo.chatHistory[name];
  },
  getChatRoomMsgs(channel: number, activityId?: number | string): ChatInfo[] {
    return (this.getChatRoomInfos(channel, activityId) ?? []).filter(({ senderInfo }) => !this.isPlayerBlacklist(senderInfo.guid));
  },
  isPlayerBlacklist(guid: string | undefined): boolean {
    return this.fullInfo.blacklist?.some(player => player.guid === guid) ?? false;
  },

  isChatRoomLimit: (starts: readonly number[], time: number): boolean => starts.some(start => start <= time && time <= start + BLOCK),
  /** The message that blocked the player in this channel, while the block lasts. */
  isChatRoomLimitSend(channel: number, activityId?: number | string): ChatInfo | undefined {
    const infos = this.getChatRoomInfos(channel, activityId) ?? [];
    const { guid } = this.fullInfo.base;
    const triggers: ChatInfo[] = [];
    const starts: number[] = [];
    for (const [index, info] of infos.entries()) {
      if (info.senderInfo.guid !== guid || isEmoji(info) || this.isChatRoomLimit(starts, info.time)) continue;
      let same = 0;
      for (let earlier = index - 1; earlier >= 0 && same < 2; earlier--) {
        const other = infos[earlier];
        if (!other || info.time - other.time > REPEAT) break;
        if (other.senderInfo.guid === guid && other.content === info.content) same += 1;
      }
      if (same < 2) continue;
      triggers.push(info);
      starts.push(info.time);
    }
    return this.isChatRoomLimit(starts, this.getServerTime()) ? triggers.at(-1) : undefined;
  },

  /** Takes the oldest notice that nobody has shown yet. */
  getInsertNotice(): Notice | undefined {
    return this.fullInfo.notice.shift();
  },

  /** What a clan says is not for those who have left it. */
  forgetClanTalk(): void {
    this.fullInfo.chatHistory.laborUnion = [];
    showTalkAnew();
  },

  env_chatInfoChanged({ chatInfo }) {
    const infos = this.getChatRoomInfos(chatInfo.channelType, chatInfo.activityId) ?? [];
    infos.push(chatInfo);
    if (infos.length > MESSAGES) infos.shift();
    if (chatInfo.channelType === CHAT_CHANNELTYPE.WORLD || chatInfo.channelType === CHAT_CHANNELTYPE.FACTION) tellStrips();
  },
  on_blockPlayer({ blacklist }) {
    this.fullInfo.blacklist = blacklist ?? [];
    showTalkAnew();
  },
  env_tickerInfoChanged({ tickerInfo }) {
    const row = tables.getTickerItem(tickerInfo.tickerId);
    if (!row) return;
    const t = tickerInfo;
    const values = [
      escapeMarkup(t.playerName ?? ''),
      t.phase,
      t.artifact,
      t.treeLevel,
      t.winnerServer,
      escapeMarkup(t.winnerName ?? ''),
      t.loserServer,
      escapeMarkup(t.loserName ?? ''),
      t.winStreak,
      t.endStreak,
      t.reward,
      t.rewardAmount,
      t.pet,
      t.time,
      t.eliteMonsterName,
      t.goldFingerName,
    ];
    const { notice } = this.fullInfo;
    notice.push({
      tickerInfo,
      content: stringFormat(
        row.content,
        values.map(value => value ?? ''),
      ),
    });
    notice.splice(0, notice.length - NOTICES);
    tellHub({ isNotice: true });
  },
} satisfies Group;
