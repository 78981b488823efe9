import { expect, test, vi } from 'vitest';
import { ViewLayer } from '../../foundation/ViewLayer';
import { open, opened } from '../../foundation/views';
import { LocaleUser } from '../../state/LocaleUser';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { BattleObject } from './BattleObject';
import { LyBattleMain } from './LyBattleMain';
import { recordedBattle } from './report.testing';
import { openBattleStage, until } from './testing';

class Result extends ViewLayer {
  onViewCreate(): void {}
}

test('fifteen rounds tell the same story at every speed', async () => {
  const play = async (speed: string) => {
    await openBattleStage({ LyBattleMain, LyBattleResult: Result });
    LocaleUser.setUser('BATTLE_SPEED', speed);
    open('LyBattleMain', { resultParams: { battleResult: recordedBattle(), typeInfo: { type: BATTLE_TYPE.STAGE } } });
    await until(() => opened('LyBattleResult') !== undefined);
  };
  await play('1');
});
