import { beforeEach, expect, test, vi } from 'vitest';
import { frame } from '../../engine/frame';
import { guide } from '../../foundation/guide';
import { open, opened } from '../../foundation/views';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { LyBattleResult } from './LyBattleResult';
import type { ResultParams, TypeInfo } from './launch';
import { recordedBattle } from './report.testing';
import { openBattleStage } from './testing';

const done = vi.hoisted(() => ({ log: [] as string[] }));
const note =
  (word: string) =>
  (...args: unknown[]) =>
    void done.log.push([word, ...args.map(arg => JSON.stringify(arg))].join(' '));
vi.mock('../../shared/ui/purchases', () => ({ tryShowPayFirstGift: (kind: number) => done.log.push(`first gift ${kind}`) }));
vi.mock('../../foundation/views', async original => ({
  ...(await original<typeof import('../../foundation/views')>()),
  statics: () => ({ tryShowPayGiftGroupBattle: () => done.log.push('gift group') }),
}));

beforeEach(async () => {
  await openBattleStage({ LyBattleResult });
  done.log = [];
});

const heads = { duelIcon1: '', duelIcon2: '', duelName1: '甲', duelName2: '乙' };
const show = (isWin: boolean, typeInfo: TypeInfo, more: Partial<ResultParams> = {}) => {
  open('LyBattleResult', { battleResult: { ...recordedBattle(), isWin }, typeInfo, ...more });
  const view = opened('LyBattleResult');
  if (!view) throw new Error('no result is open');
  return view.parts;
};

const { STAGE, INVASION, CLAN, MONSTER_TOWER, DUEL, CLANSOLO } = BATTLE_TYPE;
test.each<[string, boolean, TypeInfo, readonly string[]]>([
  ['a won stage', true, { type: STAGE }, []],
  ['a lost stage', false, { type: STAGE }, ['first gift 2', 'gift group']],
  ['a lost hunt', false, { type: INVASION, damage: 5 }, ['gift group']],
  ['a lost clan battle', false, { type: CLAN, desc1: '', desc3: '' }, []],
])('%s gives the music back, then tells its mode, then offers what helps', (_, isWin, typeInfo, offers) => {
  const { btn_back } = show(isWin, { ...typeInfo, callBack: note('mode') }, { closeBack: note('music') });
  btn_back.fireClick();
  expect(done.log).toEqual(['music', 'mode', ...offers]);
  expect(opened('LyBattleResult')).toBeUndefined();
});

test('the next floor of the tower follows by itself, unless the player leaves', () => {
  const info = () => ({ type: MONSTER_TOWER, towerCDText: '下一关：3-2', towerCDCall: note('next') });
  const { btn_tower_cd } = show(true, info()).group_result.parts;
  expect(btn_tower_cd.title).toBe('下一关(3秒)');
  frame.run(2900);
  expect(done.log).toEqual([]);
  frame.run(200);
  expect([done.log, opened('LyBattleResult')]).toEqual([['next'], undefined]);
  show(true, info()).btn_back.fireClick();
  frame.run(5000);
  expect(done.log).toEqual(['next']);
});

test.each([
  [12, '（+12）', '27FF88'],
  [0, '（+0）', 'E63C16'],
  [-7, '（-7）', 'E63C16'],
])('a duel that changes the score by %i says so', (duelScoreAdd1, words, color) => {
  const scores = { duelScore1: 100, duelScore2: 90, duelScoreAdd1, duelScoreAdd2: 0 };
  const { label_score_left } = show(true, { type: DUEL, ...heads, ...scores }).group_result_duel.parts.group_vs.parts;
  expect(label_score_left.text).toBe(`【积分】100[color=#${color}]${words}[/color]`);
});

test('who has won a clan fight is never without health', () => {
  const health = { clansoloHpValue1: 0, clansoloHpMax1: 0, clansoloHpValue2: 300, clansoloHpMax2: 900 };
  const info = { type: CLANSOLO, ...heads, ...health, playerScore: 330, scoreChange: 12 };
  const { bar_hp_left, bar_hp_right } = show(true, info).group_result_clanSolo.parts.group_outani.parts;
  expect([bar_hp_left.value, bar_hp_left.max, bar_hp_right.value]).toEqual([1, 1, 0]);
});

test('rewards are listed, and a lost player is shown the way to grow', () => {
  const { group_loot } = show(true, { type: STAGE }, { bonuseString: '2,500;1,120001,3' }).group_result.parts.group_outani.parts;
  expect([group_loot.visible, group_loot.parts.list_item.numItems]).toEqual([true, 2]);
  opened('LyBattleResult')?.close();
  const startGuide = vi.spyOn(guide, 'startGuide');
  const { group_help, group_loot: nothing } = show(false, { type: STAGE }).group_result.parts.group_outani.parts;
  group_help.parts.btn_lostGo1.fireClick();
  expect([nothing.visible, startGuide.mock.calls]).toEqual([false, [[{ guideType: '3' }]]]);
});

test.each([
  [true, 3],
  [true, 12],
  [false, 3],
  [false, 12],
])('won: %s, %i rewards lie on the sheet, below whatever else it says', (isWin, count) => {
  const bonuseString = Array.from({ length: count }, (_, index) => `1,${120001 + (index % 3)},1`).join(';');
  const { back_win, back_lost, group_outani } = show(isWin, { type: STAGE }, { bonuseString }).group_result.parts;
  frame.run(1000);
  const { group_help, group_loot } = group_outani.parts;
  const { label_reward, list_item } = group_loot.parts;
  const sheet = isWin ? back_win : back_lost;
  expect(group_loot.y + label_reward.y).toBeGreaterThan(isWin ? sheet.y : group_help.y + group_help.height);
  expect(group_loot.y + list_item.y + list_item.height).toBeLessThan(sheet.y + sheet.height);
  expect(sheet.y + sheet.height).toBeLessThan(1260);
});
