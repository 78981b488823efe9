/*
 * Checks that whatever was earned but not claimed before its time ran out comes by mail, exactly
 * once. Each entry of `prizes` names a starting moment, a way to earn and the gains expected.
 * `enter` sets up a clan member at that moment, lets him earn and logs him out; then either
 * `stayOn` or `sleepOver` carries the world past the end. `lettersOf` adds up the letters that
 * match, so a missing or a doubled one shows as a wrong amount. The last test repeats an end by
 * setting the clock back.
 */
import { expect, test } from 'vitest';
import { payGiftType } from '../src/vocabulary/constants/payments';
import { ACTIVITY_ID } from '../src/vocabulary/constants/systems';
import { MainTaskType } from '../src/vocabulary/constants/tasks';
import type { Player } from './core/world';
import { fighterOf } from './features/clanSolo/solo';
import { noteStrike } from './features/invasion/invasion';
import { isleOf } from './features/isle/isle';
import { takePlace } from './features/ladder/ladder';
import { putInBasket } from './features/wilds/conquest';
import { enrol } from './features/wilds/course';
import { activityOf } from './player/activities';
import { standingOf } from './player/clans';
import { noteSpending } from './player/offers';
import { merge, parseGains, writeGains } from './player/rewards';
import { unlockSystems } from './player/systems';
import { noteDeed } from './player/tasks';
import { enterClanAt, momentOf } from './player/testing';
import { changeValue } from './player/values';
import { BarePlayer, startServer } from './testing';

type Played = ReturnType<typeof enterClanAt>;

/** Everything that can be earned and then claimed, and whose time ends. */
interface Prize {
  /**
   * Also the title of the test. The last test finds its prize by this text, so the two must be
   * changed together.
   */
  readonly what: string;
  /** When it is earned, and when its time is over. The server's days are those of June. */
  readonly from: string;
  /**
   * A day without an hour: the tests add the time themselves.
   */
  readonly until: string;
  /** Words of the letter that brings it. */
  readonly letter: string;
  /**
   * The sum over all matching letters, with the parts in the order of text and not of numbers, as
   * `lettersOf` sorts them: 201,900 stands before 4,140.
   */
  readonly brings: string;
  /**
   * Runs while the player is logged in, with all systems unlocked and 1000 `chance` to spend.
   */
  earn(played: Played): void;
}

/**
 * The id is given as the message, so that a failure in a row of purchases says which one was
 * refused.
 */
const buy = ({ own }: Played, id: number) => expect(own.ask('buyGiftWithChance', { id })?.errorcode, `${id}`).toBe(0);
const fish = ({ server, player }: Played) => noteDeed(server, player, MainTaskType.cutTree, 50);

/**
 * Fails at once when the activity is not there at the chosen moment, instead of leaving a wrong
 * sum to puzzle over later.
 */
const record = ({ player }: Played, id: string | number) => activityOf(player, String(id)) ?? expect.fail(`there is no activity ${id}`);

const prizes: readonly Prize[] = [
  { what: 'tasks of the clan', from: '06-04T12:00', until: '06-05', letter: '帮派事务', brings: '201,60;202,100;203,20', earn: fish },
  {
    what: 'chests of the clan',
    from: '06-04T23:30',
    until: '06-05',
    letter: '烟雨楼',
    brings: '1,120001,70;201,900;4,140',
    // The first one is claimed.
    earn: ({ own }) => expect(own.ask('clanClaimActive', {})?.errorcode).toBe(0),
  },
  {
    what: 'what the clan has won at its boss',
    from: '06-04T23:30',
    until: '06-05',
    letter: '烟雨楼',
    brings: '1,131003,14',
    earn({ own, player }) {
      own.ask('clanClaimActive', {});
      const standing = standingOf(player);
      // The letters about the chests carry the same words and would be added to the sum. With the
      // node at 5 none of them comes.
      standing.dailyActiveNode = 5;
      // In seconds: he now counts as having joined a day earlier.
      standing.joinTime -= 24 * 3600;
    },
  },
  {
    what: "the weekend's help of the clan",
    // Those who help come later that day.
    from: '06-08T09:00',
    until: '06-10',
    letter: '烟雨楼',
    brings: '1,120001,40;4,100',
    earn({ own, player }) {
      own.ask('getClanDuelDamageRank', {});
      standingOf(player).dailyActiveNode = 5;
    },
  },
  {
    what: 'a place in the arena, each night',
    from: '06-04T12:00',
    until: '06-05',
    letter: '江湖擂台每日',
    brings: '1,120003,4;2,3200;4,160',
    // The place comes without any deed after `enter`.
    earn() {},
  },
  {
    what: 'a place on the mountain, each night',
    from: '06-04T12:00',
    until: '06-05',
    letter: '华山论剑每日',
    brings: '102,120;4,28',
    // The place is given directly, without a fight.
    earn: ({ server, player }) => takePlace(server, player, 4000),
  },
  {
    what: 'cards of the week and for good',
    from: '06-04T12:00',
    until: '06-05',
    letter: '联合周卡、终身特权',
    brings: '1,120001,30;1,120006,800;1,120007,7;1,120008,600;1,120009,105;1,120020,160;4,660',
    earn(played) {
      for (const id of [119, 120, 121, 122]) buy(played, id);
      played.own.ask('takeWeekCard', { id: 2 });
      played.own.ask('takePetCard', {});
    },
  },
  { what: "the pass's tasks", from: '06-04T12:00', until: '06-05', letter: '“风云录”', brings: '1,120001,10', earn: fish },
  {
    what: "the pass's milestones and steps",
    from: '06-04T12:00',
    until: '06-12',
    letter: '这一卷风云录写完了',
    brings: '1,120001,50;1,120007,5;4,100',
    // Tasks, score and the two purchases add up to one letter's worth. These gifts need a type
    // beside their id, so `buy` does not fit.
    earn(played) {
      fish(played);
      played.own.ask('addxyscore', { score: 35 });
      for (const giftId of [1001201, 1001202]) played.own.ask('buyGiftWithChance', { giftType: Number(payGiftType.xianyuanGift), giftId });
    },
  },
  {
    what: "the isle's task",
    from: '06-04T12:00',
    until: '06-05',
    letter: '雾影岛',
    brings: '1,120034,1;4,50',
    earn({ server, player }) {
      // Marks the tasks as done and unclaimed, without playing them.
      for (const task of isleOf(server, player).domainTask) task.takeState = 1;
    },
  },
  {
    what: 'tasks and pass of the contest',
    from: '06-03T12:00',
    until: '06-05',
    letter: '“单刀赴会”',
    brings: '1,120001,225;1,120009,10;1,120020,10;2,3000;201,500;207,300',
    earn({ server, own, player }) {
      own.ask('clanSoloGetInfo', {});
      // Writes into the record that the server keeps, so no fights have to be played.
      Object.assign(fighterOf(server, player), { fightCount: 3, winCount: 12 });
    },
  },
  {
    what: 'what lies in the basket in the wilds',
    from: '06-04T12:00',
    until: '06-06',
    letter: '八荒探秘奖励',
    brings: '1,120001,50;4,60',
    earn({ server, own, player }) {
      own.ask('getConquestInfo', {});
      enrol(server, player);
      putInBasket(server, player, '393001');
    },
  },
  {
    what: 'a place at the gates',
    from: '06-04T12:00',
    until: '06-05',
    letter: '魔教来袭',
    brings: '1,120005,6;4,600',
    earn: ({ server, player }) => noteStrike(server, player, 1e9),
  },
  {
    what: "the celebration's tasks, which lead to its milestones",
    from: '06-04T12:00',
    until: '06-08',
    letter: '“开服庆典”',
    brings: '4,100',
    earn: ({ server, player }) => noteDeed(server, player, MainTaskType.cutTree, 2000),
  },
  {
    what: 'how far one has come',
    from: '06-04T12:00',
    until: '06-08',
    letter: '开服冲榜',
    brings: '1,120001,200;2,20000;4,1000',
    earn: ({ player }) => {
      player.info.base.curStageLevel = 300;
    },
  },
  {
    what: 'what was spent on a day',
    from: '06-04T12:00',
    until: '06-08',
    letter: '福榜同行',
    brings: '1,120007,3;4,60',
    // The same purchase also leads to letters of its own. They do not carry these words and stay
    // out of the sum.
    earn: played => buy(played, 119),
  },
  {
    what: "the hall's tasks",
    from: '06-04T12:00',
    until: '06-07',
    letter: '“轮回殿”',
    brings: '1,120009,30',
    earn: ({ server, player }) => noteDeed(server, player, 'petStone', 100),
  },
  {
    what: 'steps of the turntable',
    from: '06-04T12:00',
    until: '06-07',
    letter: '“藏经飞盘”',
    brings: '1,120001,50;1,120007,5',
    // Without a turntable in the record the score would go into an empty object and be lost, and
    // the comparison of the letters would fail.
    earn: played => Object.assign(record(played, ACTIVITY_ID.TURNTABLE).activityTurntable ?? {}, { score: 30 }),
  },
  { what: "the oracle's tasks of the day", from: '06-08T12:00', until: '06-09', letter: '“问签”', brings: '2,1000', earn: fish },
  {
    what: 'a place among those who pay',
    from: '06-08T12:00',
    until: '06-15',
    letter: '充值',
    brings: '1,120039,10;1,120050,25;4,5000',
    earn: ({ server, player }) => noteSpending(server, player, 1e6, 0),
  },
  {
    what: "the retainers' trial: what was paid",
    from: '06-16T12:00',
    until: '06-22',
    letter: '“门客历练”',
    brings: '1,120007,1',
    earn: ({ server, player }) => noteSpending(server, player, 600, 0),
  },
  {
    what: "points in the pets' pool, and the place that they win",
    from: '06-24T12:00',
    until: '06-29',
    letter: '侠侣踏青第',
    brings: '1,120009,21;4,210',
    earn: played => Object.assign(record(played, 50022).activityAnimalFairyland ?? {}, { poolScore: 9000 }),
  },
  {
    what: 'the light of insight',
    from: '06-29T12:00',
    until: '07-06',
    letter: '“灵光一现”',
    brings: '1,120006,700;1,120007,2;1,120020,140;1,120050,1;1,132003,1;2,20000',
    earn: ({ server, player }) => noteDeed(server, player, 'artDraw', 100),
  },
];

/** Everything that the letters with these words bring together. */
const lettersOf = ({ info }: Player, words: string) => {
  // The words may stand in the title, the text or the name of the sender; one of them is enough.
  const letters = info.mails.filter(({ title, content, senderName }) => [title, content, senderName].some(text => text.includes(words)));
  // Equal gains from several letters become one: 2,100 and 2,200 give 2,300. A letter sent twice
  // is therefore seen as a doubled amount.
  const gains = writeGains(merge(letters.flatMap(({ attaches }) => parseGains(attaches))));
  // Sorted, so that the order in which the letters came does not matter.
  return gains.split(';').sort().join(';');
};

/** Time goes on without the player; the server does so too. Then he comes back. */
const stayOn = ({ server, player, clock, own }: Played, until: number): Player => {
  // The server counts in seconds and the clock is turned in milliseconds.
  clock.turn(1000 * (until - server.now()));
  own.enter();
  return player;
};

/** The server is off all the time. Then the player comes back. */
const sleepOver = ({ server }: Played, until: number): Player => {
  const after = startServer({ saved: server.world.save() });
  // The offset is in seconds. It is set before the player enters, so that he comes into the later
  // time and the new server has the whole gap to make up for.
  after.server.world.clockOffset += until - after.server.now();
  // A new client is needed, as the old one belongs to the server that was left behind.
  const { guid } = new BarePlayer(after).enter().info.base;
  return after.server.world.players.get(guid) ?? expect.fail('he is gone');
};

const enter = ({ from, earn }: Prize): Played => {
  const played = enterClanAt(`2024-${from}`);
  const { server, own, player } = played;
  unlockSystems(server, player, true);
  changeValue(server, player, 'chance', 1000);
  earn(played);
  // Logged out before the end comes, so that the letters must reach somebody who is away.
  own.close();
  return played;
};

/**
 * The days that pass after the end. They give a second payment the chance to show, and prizes of
 * each night add up over them: from noon on 4 June to noon on 8 June there are four midnights.
 */
const nights = 3;

test.each(prizes)('$what: what nobody has claimed in time is in the mail, once, and whether or not the server was on', prize => {
  const later = momentOf(`2024-${prize.until}T12:00`) + nights * 24 * 3600;
  // Each way gets a player and a server of its own, since passing the time uses them up. Both must
  // bring the same.
  const ways = [stayOn, sleepOver].map(pass => lettersOf(pass(enter(prize), later), prize.letter));
  expect(ways).toEqual([prize.brings, prize.brings]);
});

test('what has ended does not end once more on a clock that is put right by an hour', () => {
  const prize = prizes.find(({ what }) => what === 'how far one has come') ?? expect.fail();
  const played = enter(prize);
  // Five seconds after midnight, so the end has just been passed and its letters are sent.
  const end = momentOf(`2024-${prize.until}T00:00:05`);
  stayOn(played, end);
  // An hour back puts the clock before the end again. The player enters within that hour, and then
  // the same midnight comes a second time.
  played.server.world.clockOffset -= 3600;
  played.own.enter();
  expect(lettersOf(stayOn(played, end + 3600), prize.letter)).toBe(prize.brings);
});
