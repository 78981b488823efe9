/*
 * Holds the table of test commands that the console lists, each a label and a function taking the
 * typed text. Commands that need figures are wrapped in numbers, which parses and checks the text
 * before anything is sent; others pass the text on as it is or ignore it. Most then go through
 * ask, which sends one request and shows its tip on success, or stays silent when the tip is
 * empty. Bulk gifts are gathered by give into a single addItems request.
 */
import { AudioManager } from '../../foundation/AudioManager';
import { showMsgTip } from '../../foundation/flow';
import { guide } from '../../foundation/guide';
import { stringFormat, TimeToStr } from '../../foundation/helpers';
import { request } from '../../foundation/request';
import { settings } from '../../foundation/settings';
import { close, openAbove, openAnew } from '../../foundation/views';
import { GameServer } from '../../shared/GameServer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { RequestName, Sent } from '../../state/model/group';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { playerAttrChanged } from '../../vocabulary/constants/items';

/** What a tester can ask for. */
interface Command {
  /** What it does, and what is to be typed for it. */
  readonly label: string;
  /**
   * Gets the raw text of the field, which may be empty, so each command has to do its own
   * checking.
   */
  readonly run: (typed: string) => void;
}

const added = '已添加。';
const done = '成功';

/**
 * Looked up on each call: the table below is built when the module loads, but the model is reached
 * for only when a command runs.
 */
const model = () => GameServerData.getInstance();

/** Asks the server, and says so when it has done it. */
const ask = <N extends RequestName>(name: N, args: Sent<N>, tip = ''): void => request(name, args, () => tip && showMsgTip(tip));

/** So many whole numbers, joined by commas. Whoever types something else hears what is missing. */
const numbers =
  (count: number, act: (...typed: [number, number, number, number]) => void) =>
  (text: string): void => {
    // Splits at the plain and the full-width comma. A blank piece is turned into NaN by hand
    // because Number('') would be 0: "5,,7" becomes 5, NaN, 7 and is refused when three numbers
    // are wanted.
    const typed = text.split(/[,，]/).map(piece => (piece.trim() ? Number(piece) : Number.NaN));
    // Places that were not typed become 0, so act can be called with four values whatever count
    // is.
    const [first = 0, second = 0, third = 0, fourth = 0] = typed;
    // Only the first count pieces are checked, and further ones are let through. Fractions and
    // values beyond the safe integer range are refused; zero and negative numbers pass.
    if (typed.length >= count && typed.slice(0, count).every(Number.isSafeInteger)) act(first, second, third, fourth);
    else showMsgTip(stringFormat(count === 1 ? '请输入一个整数' : '请输入{0}个整数，用逗号隔开', [count]));
  };

/** Some of each of these things. */
const give = (things: readonly { readonly id: string }[], count: number): void =>
  ask('addItems', { param: things.map(({ id }) => `${id},${count};`).join('') });

/**
 * The battle is fought by the server. The view opens only once the answer is there, with the stage
 * and chapter bonuses joined into one string.
 */
const fightStage = (stageId: number): void =>
  request('testchallengestage', { stageId }, ({ battleResult, bonusesResult, chapterBonusesResult }) =>
    openAnew('LyBattleMain', {
      resultParams: {
        battleResult,
        bonuseString: model().bonusesResultsToString([bonusesResult, chapterBonusesResult]),
        typeInfo: { type: BATTLE_TYPE.STAGE },
      },
    }),
  );

/** A palace, and whoever shall live there: the tester himself when nobody is named. */
const listInPalace = (text: string): void => {
  // Taken from the text itself, because numbers would turn a name that is not numeric into NaN. A
  // piece of one character or none counts as nobody: "12,8001" sends palace 12 with player 8001,
  // "12" sends the palace alone.
  const playerId = text.split(/[,，]/)[1] ?? '';
  // A count of 1 lets the player's piece pass unchecked, as only the palace has to be a number.
  numbers(1, palaceId => ask('palaceListed', { palaceId, ...(playerId.length > 1 ? { playerId } : {}) }, added))(text);
};

/** Turning the clock moves everybody's days, so it is left to one server. */
const turnClock = (text: string): void => {
  // The server is compared before the text is parsed, so on another server even well-formed input
  // only brings the notice. On the right one "1,2,30,0" sends 1 day, 2 hours, 30 minutes and 0
  // seconds, and the tip reads the server time after the answer has come.
  if (GameServer.getLoginParams()?.serverItem.serverId !== settings.clockServerId) showMsgTip('此接口暂停使用。');
  else
    numbers(4, (day, hour, min, sec) =>
      request('settime', { day, hour, min, sec }, () => showMsgTip(added + TimeToStr(model().getServerTime()))),
    )(text);
};

const showClock = (text: string): void => {
  // Exactly "1" opens the panel; anything else, an empty field included, closes it.
  if (text === '1') openAbove('FmDebugStatus');
  else close('FmDebugStatus');
};

/**
 * LyGM finds a command by its place in this array, so the order here is the order on the screen.
 */
export const commands: readonly Command[] = [
  { label: '增加主角属性[属性类型,数值]', run: numbers(2, (type, value) => ask('addAttrEntity', { type, value }, added)) },
  { label: '开启所有系统', run: () => ask('setActivationSkip', {}, '已开启') },
  { label: '添加物品[protoId,数量]', run: numbers(2, (protoId, count) => ask('addItem', { protoId, count }, added)) },
  { label: '物品表所有物品+10000', run: () => give(LocaleData.getAllItemProto(), 10_000) },
  { label: '所有神通碎片+51', run: () => give(LocaleData.getRows('Theurgy.theurgy'), 51) },
  { label: '雾影岛 2- 9', run: () => ask('testsetzoneLevel', { level: 2, searchCnt: 9 }) },
  { label: '攻城掠地下一个阶段', run: () => ask('siegeNextState', {}) },
  { label: '免费礼包领取[1免费]', run: numbers(1, id => ask('siegeGift', { id }, '已添加')) },
  {
    label: '所有门客碎片+5000',
    // The rows are mapped because give reads id, while the pieces wanted here stand under
    // debris_id. Pieces 101 and 102 would be sent as "101,5000;102,5000;".
    run: () =>
      give(
        LocaleData.getRows('EliteMonster.elitemonster').map(({ debris_id: id }) => ({ id })),
        5000,
      ),
  },
  { label: '金币(云英、灵石)[数量]', run: numbers(1, value => ask('addattr', { type: playerAttrChanged.money, value }, added)) },
  { label: '钻石(玉壁、仙玉) [数量]', run: numbers(1, value => ask('addattr', { type: playerAttrChanged.stone, value }, added)) },
  { label: '升到指定等级', run: numbers(1, targetLevel => ask('directLevel', { targetLevel }, added)) },
  { label: '加经验[数量]', run: numbers(1, exp => ask('addExp', { exp }, added)) },
  { label: '设置主线任务[ID]只往后调', run: numbers(1, taskId => ask('finishMainTask', { taskId }, added)) },
  { label: '挑战指定关卡[id]', run: numbers(1, fightStage) },
  { label: '设置仙树等级', run: () => ask('evolveUp', {}, added) },
  { label: '入住翠微榜[宫殿id,玩家id]不填玩家则是自己', run: listInPalace },
  { label: '设置开服天数', run: numbers(1, day => ask('setopenday', { day }, added)) },
  { label: '加服务器时间[天数,小时,分钟,秒]', run: turnClock },
  { label: '状态调试面板[1显示0不显]', run: showClock },
  { label: '坊市限购刷新[1刷日月限-2仅刷日限]', run: numbers(1, day => ask('shopUp', { day }, added)) },
  {
    label: '累充累天 开关 id = 0累充 = 1累天 type 活动id 例如输入: 0,1 开启累充',
    run: numbers(2, (id, type) => ask('onOpenTotalCharge', { id, type }, '累充累天开启')),
  },
  { label: '刷新帮派日常', run: () => ask('clanRefreshDaily', {}, '刷新帮派日常') },
  { label: '神通所有表印记+1', run: () => give(LocaleData.getRows('Theurgy.seal'), 1) },
  { label: '播放音乐/音效[填路径如audio/eft_getitem]', run: path => AudioManager.playEFT(path) },
  { label: '测试引导[引导类型]', run: guideType => guide.startGuide({ guideType, isForce: true }) },
  { label: '刷新帮派神秘商人', run: () => ask('clanRefreshMerchant', {}, '刷新帮派神秘商人') },
  { label: '发放装备', run: cfgId => ask('deliveryEquip', { cfgId }, '发放装备') },
  { label: '仙缘积分增加', run: numbers(1, score => ask('addxyscore', { score }, '仙缘积分增加')) },
  { label: '设置修行等级', run: numbers(1, level => ask('addVeinLevel', { level }, done)) },
  { label: '开启帮派充值', run: () => ask('clanStartRechargeAct', { id: 1 }, '开启帮派充值') },
  {
    label: '添加所有宠物',
    // Asks for no more pets than the backpack's total capacity, taken from the start of the table.
    // Pets already owned are not subtracted.
    run: () => give(LocaleData.getRows('Pet.items').slice(0, model().getPlayerFullInfo().base.petBackpackCapacity), 1),
  },
  { label: '增加帮派经验', run: numbers(1, exp => ask('clanAddExp', { exp }, done)) },
  { label: '增加个人贡献和战功', run: numbers(1, count => ask('addClanPoint', { count }, done)) },
  { label: '八荒进入下一个阶段', run: () => ask('conquestNextPhase', {}, done) },
  { label: '八荒增加玩家进入场景', run: numbers(1, count => ask('conquestAddPlayer', { count }, done)) },
  { label: '单刀赴会增加声望', run: numbers(1, prestige => ask('clanSoloAddPrestige', { prestige }, done)) },
];
