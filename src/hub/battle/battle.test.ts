import { afterEach, expect, test, vi } from 'vitest';
import { ViewLayer } from '../../foundation/ViewLayer';
import { open, opened } from '../../foundation/views';
import { LocaleUser } from '../../state/LocaleUser';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { BattleObject } from './BattleObject';
import { FlyingTexts } from './FlyingTexts';
import { LyBattleMain } from './LyBattleMain';
import { recordedBattle } from './report.testing';
import { openBattleStage, until } from './testing';

class Result extends ViewLayer {
  onViewCreate(): void {}
}
afterEach(() => vi.restoreAllMocks());

/** Notes who does what, in the order in which it happens. */
const steps = (): string[] => {
  const log: string[] = [];
  const { playAnimation, setCurrHP } = BattleObject.prototype;
  vi.spyOn(BattleObject.prototype, 'playAnimation').mockImplementation(function (this: BattleObject, ...args) {
    if (args[0] !== 'stand') log.push(`${this.displayInfo.slot} ${args[0]}`);
    playAnimation.apply(this, args);
  });
  vi.spyOn(BattleObject.prototype, 'setCurrHP').mockImplementation(function (this: BattleObject, ...args) {
    log.push(`${this.displayInfo.slot} has ${args[0]}`);
    setCurrHP.apply(this, args);
  });
  const { showDamageText } = FlyingTexts.prototype;
  vi.spyOn(FlyingTexts.prototype, 'showDamageText').mockImplementation(function (this: FlyingTexts, ...args) {
    log.push(`${args[0].displayInfo.slot} says ${args[1]} ${args[2] ?? ''}`);
    showDamageText.apply(this, args);
  });
  return log;
};

test('fifteen rounds tell the same story at every speed', async () => {
  const play = async (speed: string) => {
    await openBattleStage({ LyBattleMain, LyBattleResult: Result });
    LocaleUser.setUser('BATTLE_SPEED', speed);
    const log = steps();
    open('LyBattleMain', { resultParams: { battleResult: recordedBattle(), typeInfo: { type: BATTLE_TYPE.STAGE } } });
    await until(() => opened('LyBattleResult') !== undefined);
    vi.restoreAllMocks();
    return log;
  };
  const slow = await play('1');
  console.log(slow.join('\n'));
  expect(await play('2')).toEqual(slow);
  expect(await play('3')).toEqual(slow);
});
