import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { fightOff } from '../../battle/battle';
import { monsterFighter } from '../../battle/fighter';
import { handlers, refuse } from '../../core/handlers';
import type { Tables } from '../../core/tables';
import { tellActivity } from '../../player/activities';
import { rankedCard } from '../../player/card';
import { fighterIn } from '../../player/fighter';
import { between } from '../../player/neighbours';
import { giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { invasionBoard, invasionOf, noteStrike } from './invasion';

/** Who comes from a phase on, one behind the other. */
const invadersFrom = (tables: Tables, phase: number) =>
  tables.rows('Activities.108.Invasion').flatMap(({ phaseId, monsterId, bonusesId }) =>
    (Number(phaseId) < phase ? [] : monsterId.split(',')).flatMap(id => {
      const fighter = monsterFighter(tables, id);
      return fighter ? [{ phase: Number(phaseId), bonusesId, fighter }] : [];
    }),
  );

/** The cult at the gates: three fights a day, in which every blow counts. */
export const invasion = handlers({
  /** Whoever falls leaves a chest, and the next one steps in. The one who stands at the end leaves something too, and waits for the next fight. */
  challengeInvasion({ server, player, tables, chance }) {
    needSystem(player, SYSYTEM_ID.invasion);
    const own = invasionOf(server, player);
    const invaders = invadersFrom(tables, own.curPhase);
    const [first, ...others] = invaders.map(({ fighter }) => fighter);
    if (!first || own.challengeCount < 1) refuse('activity_invasion_not_num');
    const defender = fighterIn(tables, player, 'invasion');
    const { battleResult, damage, fallen, left } = fightOff(tables, chance, defender, first, others);
    own.challengeCount--;
    const met = invaders.slice(0, fallen + 1);
    own.curPhase = met.at(-1)?.phase ?? own.curPhase;
    noteStrike(server, player, damage);
    tellActivity(server, player, ACTIVITY_ID.INVASION);
    noteDeed(server, player, MainTaskType.strangeAnimalInvade, 1);
    const bonusesResultArr = met.map(({ bonusesId }) => giveRewards(server, player, bonusesId));
    // The gate is held by whoever is still there when they withdraw.
    return { battleResult: { ...battleResult, isWin: fallen > 0 || left.attacker > 0 }, damage, bonusesResultArr };
  },
  getInvasionRank({ server, player }, range) {
    needSystem(player, SYSYTEM_ID.invasion);
    const own = invasionBoard.placeOf(server, player);
    return { rankOf: own?.rank ?? -1, score: own?.score ?? 0, ranks: between(invasionBoard.list(server), range).map(rankedCard) };
  },
});
