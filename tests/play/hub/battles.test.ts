/*
 * Lets the server's code fight out forty battles between random fighters and plays each result
 * through the client's battle view. A spy on setCurrHP notes the health that each entity was last
 * given, and this is compared with the server's verdict once the result view opens. One Chance,
 * built with a fixed number, serves both the line-ups and the fights, so an added or moved draw
 * changes the battles that follow it.
 */
import { expect, test, vi } from 'vitest';
import { fight } from '../../../server/battle/battle';
import { type Fighter, monsterFighter, petHelper, retainerHelper } from '../../../server/battle/fighter';
import { skillOf } from '../../../server/battle/skills';
import { Chance } from '../../../server/core/chance';
import { Tables } from '../../../server/core/tables';
import { loadBuild } from '../../../server/load';
import { setReporter } from '../../../src/engine/report';
import { LocaleUser } from '../../../src/foundation/LocaleUser';
import { close, open, opened } from '../../../src/foundation/views';
import { BattleObject } from '../../../src/hub/battle/BattleObject';
import { LyBattleMain } from '../../../src/hub/battle/LyBattleMain';
import { openBattleStage, until } from '../../../src/hub/battle/testing';
import { FmWait } from '../../../src/shared/frames/FmWait';
import { ViewLayer } from '../../../src/shared/ViewLayer';
import { BATTLE_TYPE } from '../../../src/vocabulary/constants/battle';

/**
 * Stands in for the result view: that it opens is the sign that a battle has been shown to its
 * end.
 */
class Result extends ViewLayer {
  onViewCreate(): void {}
}

const tables = new Tables(loadBuild().tables);
const chance = new Chance(11);
const idsOf = (section: 'Pet.items' | 'EliteMonster.elitemonster'): number[] => tables.rows(section).map(({ id }) => Number(id));
const [pets, retainers] = [idsOf('Pet.items'), idsOf('EliteMonster.elitemonster')];
const arts = tables.rows('Theurgy.theurgy');
const monsters = tables.rows('Monster.items').slice(1, 200);

/** As strong as that monster, with everything that a player can bring along. */
const anybody = (monsterId: string): Fighter => {
  const monster = monsterFighter(tables, monsterId);
  // Spreading nothing would give a fighter with a look and companions but no strength of its own,
  // so an unknown id stops the test here.
  if (!monster) throw new Error('there is no such monster');
  return {
    ...monster,
    look: {
      protoID: 0,
      character: chance.between(1, 4),
      phase: chance.between(1, 7),
      appearance: 0,
      mountType: chance.between(0, 5),
      mountSkin: 0,
    },
    pets: [1, 2].map(pos => petHelper(tables, chance.pick(pets) ?? 0, chance.between(1, 20), pos)),
    retainers: [1, 2, 3].map(pos => retainerHelper(tables, chance.pick(retainers) ?? 0, chance.between(1, 10), pos)),
    arts: ['1', '2', '3'].map(type => {
      // The draw is among the rows of one type, so a fighter brings one art each of types 1, 2 and
      // 3.
      const art = chance.pick(arts.filter(row => row.type === type));
      return { type: Number(type), skill: skillOf(tables, Number(art?.phaseSkillId.split(',')[chance.between(0, 5)])) };
    }),
  };
};

test('whatever the server fights out, the client shows it to its end', async () => {
  const faults: unknown[] = [];
  const last = new Map<number, number>();
  // Kept before the spy takes its place, because the mock still has to set the health; reading it
  // back afterwards records what the object holds, not what was passed in.
  const { setCurrHP } = BattleObject.prototype;
  vi.spyOn(BattleObject.prototype, 'setCurrHP').mockImplementation(function (this: BattleObject, ...args) {
    setCurrHP.apply(this, args);
    last.set(this.participant.entityID, this.getCurrHP());
  });
  await openBattleStage({ LyBattleMain, LyBattleResult: Result, FmWait });
  setReporter(error => faults.push(error));
  LocaleUser.setUser('BATTLE_SPEED', '3');
  for (let count = 0; count < 40; count++) {
    const monster = chance.pick(monsters)?.monster_id ?? '';
    const battleResult = fight(tables, chance, anybody(monster), anybody(monster));
    open('LyBattleMain', { resultParams: { battleResult, typeInfo: { type: BATTLE_TYPE.STAGE } } });
    await until(() => opened('LyBattleResult') !== undefined);
    expect(last.get(battleResult.entityDefence.entityID) === 0).toBe(battleResult.isWin);
    // Were the old result left open, the next round's wait would end at once.
    close('LyBattleResult');
    close('LyBattleMain');
  }
  expect(faults).toEqual([]);
});
