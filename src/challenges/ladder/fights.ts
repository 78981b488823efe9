import type { ActivityQunYin, LadderEntry, Reply } from '#generated/messages';
import { openAnew } from '../../foundation/views';
import { headsOf } from '../../shared/ui/board';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { givesWay } from '../../tables/ladder';
import { BATTLE_TYPE } from '../../vocabulary/constants/battle';
import { cardOf, rule } from './ladder';

/** Who has no place yet climbs from here. */
const foot = 10_000;

type Outcome = Reply<'challengeOpp'>;

/** What all results of the ladder tell. */
const told = (opponent: LadderEntry, { battleResult, itemInserts }: Outcome, rounds: number) => {
  const found = itemInserts && GameServerData.getInstance().bonusesResultsToString([{ inserts: itemInserts }]);
  return {
    ...(found ? { bonuseStringGoldFinger: found } : {}),
    battleResult,
    typeInfo: { type: BATTLE_TYPE.CROSS_QUNYIN, ...headsOf(cardOf(opponent)), qunyinScore: rule('score') * rounds },
  };
};

const request = (opponent: LadderEntry) => {
  const { character = 1, phase = 1 } = cardOf(opponent);
  return { oppRank: opponent.rank, battleModelInfo: { character, phase } };
};

/** Fights for a higher place. Who gives way without a fight is not watched either. `done` hears who stands where now. */
export const climb = (
  view: ViewLayer,
  opponent: LadderEntry,
  own: ActivityQunYin | undefined,
  done: (opps: readonly LadderEntry[]) => void,
  failed: (errorcode: number | string) => void,
): void => {
  const from = Math.max(0, own?.rank ?? 0) || foot;
  const isCrush = givesWay(opponent, own?.highRank ?? 0);
  view.ask(
    'challengeOpp',
    request(opponent),
    reply => {
      const result = told(opponent, reply, 1);
      const { battleResult, typeInfo } = result;
      if (battleResult && !isCrush) {
        const reached = { qunyinRank: opponent.rank, qunyinRankUp: from - opponent.rank };
        openAnew('LyBattleMain', { resultParams: { ...result, battleResult, typeInfo: { ...typeInfo, ...reached } } });
      } else openAnew('LyBattleResult', { ...result, typeInfo: { ...typeInfo, qunyinCount: 1 } });
      done(reply.opps ?? []);
    },
    failed,
  );
};

/** Beats who stands below, for the score alone: once, or as often as `count` says. */
export const sweep = (
  view: ViewLayer,
  opponent: LadderEntry,
  count: number | undefined,
  done: () => void,
  failed: (errorcode: number | string) => void,
): void =>
  view.ask(
    'challengeOpp',
    { ...request(opponent), ...(count === undefined ? {} : { count }) },
    reply => {
      const rounds = count ?? 1;
      const result = told(opponent, reply, rounds);
      openAnew('LyBattleResult', { ...result, typeInfo: { ...result.typeInfo, qunyinCount: rounds } });
      done();
    },
    failed,
  );
