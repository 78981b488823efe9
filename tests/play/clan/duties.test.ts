/*
 * Takes a clan member through what a day offers: the boss, the shop, help, the merchant, and the
 * renewal at midnight. enterClan builds him on the server before the client starts, sets the
 * clock, and leaves him in the courtyard, from which visit opens a screen and lets it settle. The
 * deeds then follow on from one another within a test, so purchases and fights made earlier decide
 * what later screens show.
 */
import { expect, test } from 'vitest';
import { clans, join, standingOf } from '../../../server/player/clans';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward, lateEvening, loseAnswer } from '../steps';
import { followFinger } from '../wanderer';

const day = 86_400;
/** When neighbours have done most of what they do, and the merchant is there. */
const afternoon = 15 * 3600;

/** Somebody who joined the strongest clan yesterday, in its courtyard. */
const enterClan = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    level: 60,
    allSystems: true,
    values: { stone: 3000 },
    ...options,
    // It stands after ...options, so that a caller's prepare does not displace this one but is
    // called from it, last, when the clock is set and the member is in place. A caller's values,
    // in contrast, replace the default ones whole.
    prepare(role, server) {
      // Moves the clock to 15:00 UTC of the same day, forwards or back: at 10:00 the offset grows
      // by 18,000 seconds, at 20:00 it shrinks by as much.
      server.world.clockOffset += afternoon - (server.now() % day);
      const [strongest = expect.fail()] = clans(server);
      join(server, strongest.clan, role);
      // now() is read again after the shift, so he joined exactly a day before this afternoon.
      Object.assign(standingOf(role), { joinTime: server.now() - day, point: 5000, glory: 300 });
      options.prepare?.(role, server);
    },
  });
  player.tap('btn_clan');
  await player.until('LyClan');
  await player.run(3000);
  return player;
};
const visit = async (player: Player, door: string, view: Parameters<Player['until']>[0]): Promise<void> => {
  player.tap(door);
  await player.until(view);
  await player.run(900);
};

test('a member takes his place, hurts the boss, and claims what the clan has won', async () => {
  const player = await enterClan();
  await visit(player, 'btn_clanBattle', 'LyClanBattle');
  await player.picture('clan-boss');
  player.tap('btn_clanDuelBuff');
  await player.run(2500);
  player.tap('btn_clanDuel');
  await player.until('LyBattleMain');
  await player.until(() => player.sees('btn_skip'));
  player.tap('btn_skip');
  await player.until('LyBattleResult', 300_000);
  await player.run(2500);
  await player.picture('clan-fight-end');
  player.tap('LyBattleResult.btn_back');
  await player.run(1000);
  await player.picture('clan-boss-after');
  expect(player.text('label_dailyDuelCount')).toBe('挑战次数：2');
  // Two doors lead to LyClanPopup, so each row names its picture itself.
  for (const [door, view, picture] of [
    ['btn_rank', 'LyClanBattleRank', 'clan-boss-rank'],
    ['btn_task', 'LyClanBattleTask', 'clan-boss-tasks'],
    ['btn_calnPopup1', 'LyClanPopup', 'clan-formation'],
    ['btn_calnPopup3', 'LyClanPopup', 'clan-bosses'],
    ['btn_reward', 'LyClanBattleReward', 'clan-boss-rewards'],
  ] as const) {
    await visit(player, door, view);
    await player.picture(picture);
    if (view === 'LyClanBattleReward') {
      player.tap('btn_clanDuelClaimReward');
      await closeReward(player);
    }
    player.tap(`${view}.btn_close`);
    await player.run(400);
  }
  const { duelRewardNum } = player.client.GameServerData.getInstance().getPlayerFullInfo().clan.clanInfo ?? expect.fail();
  expect(player.role.info.items.find(({ protoId }) => protoId === 131003)?.count).toBe(duelRewardNum);
});

test('a member shops, bargains, opens the chests of the day and is helped with his pond', async () => {
  const player = await enterClan();
  await visit(player, 'btn_clanShop', 'LyClanShop');
  await player.picture('clan-shop');
  player.tap('list_shop[0].btn_buy');
  await closeReward(player);
  expect(player.sees('list_shop[0].btn_buy')).toBe(false);
  await visit(player, 'list_shop[1].btn_buy', 'LyActivityShopBuy');
  // One more than the single piece offered at first, which makes the count of 2 below.
  player.tap('LyActivityShopBuy.btn_add');
  await player.run(300);
  await player.picture('clan-buy');
  player.tap('LyActivityShopBuy.btn_buy');
  await closeReward(player);
  expect(player.sent('clanBuyGoods')).toEqual([
    { goodsId: 1, count: 1 },
    { goodsId: 2, count: 2 },
  ]);
  player.tap('LyClanShop.btn_close1');
  await player.run(300);

  await visit(player, 'btn_clanTask', 'LyClanTask');
  await player.picture('clan-tasks');
  player.tap('LyClanTask.btn_xz');
  await player.run(300);
  await player.picture('clan-help');
  // A neighbour has asked.
  player.tap('list_evolve[0].btn_clanEvolveSpeedUp');
  await player.run(300);
  expect(player.text('list_evolve[0].label_evolveHelpCount')).toBe('1/10次');
  player.tap('LyClanTask.btn_rw');
  await player.run(300);
  // Not all of them are done at the pond.
  expect(player.text('list_task[3].label_dec')).toBe('挑战冒险5次');
  // This task leads out of the clan to the stages, so he has to come back through btn_clan before
  // he can visit the merchant.
  player.tap('list_task[3].btn_go');
  await player.until('LyGuideStart');
  await player.run(300);
  followFinger(player);
  await player.until('LyStage');
  player.tap('LyStage.btn_back');
  await player.run(500);
  player.tap('btn_clan');
  await player.until('LyClan');
  await player.run(1000);

  await visit(player, 'btn_clanMerchant', 'LyClanMerchant');
  player.tap('btn_clanMerchantBargain');
  await player.run(500);
  await player.picture('clan-merchant');
  // The same button has changed its meaning: the bargaining is over, and this tap asks whether to
  // buy.
  player.tap('btn_clanMerchantBargain');
  await player.until('LyMsgBox');
  await player.run(500);
  player.tap('btn_confirm');
  await player.until('LyItemReward');
  await player.run(2000);
  await player.picture('clan-bundle');
  expect(player.client.GameServerData.getInstance().getPlayerFullInfo().clan.myselfInfo?.merchantStatus).toBe(2);
});

test('goods of which only the answer was lost are not bought twice: the shelf tells how many are left', async () => {
  const player = await enterClan();
  await visit(player, 'btn_clanShop', 'LyClanShop');
  await visit(player, 'list_shop[1].btn_buy', 'LyActivityShopBuy');
  await loseAnswer(player, 'clanBuyGoods', 'LyActivityShopBuy.btn_buy');
  await closeReward(player);
  // Leaves time in which a repeated purchase would show: it would bring the 4 below down to 3.
  await player.run(3000);
  expect(player.views().at(-1)).toBe('LyClanShop');
  expect(player.text('list_shop[1].label_limit')).toBe('每日限购：4');
});

test('who is still up at midnight finds the shop full again, and can fight the boss anew', async () => {
  // lateEvening runs after the shift to 15:00 and so has the last word on the clock.
  const player = await enterClan({ prepare: lateEvening });
  /** Whether something is offered in a screen, which is taken then. */
  const take = async (view: 'LyClanShop' | 'LyClanBattle', button: string) => {
    player.client.open(view);
    await player.run(900);
    const isOffered = player.sees(button);
    if (isOffered) player.tap(button);
    await player.run(900);
    // Closed whether or not anything was taken, so that no reward lies over the next screen.
    player.client.close('LyItemReward');
    player.client.close(view);
    return isOffered;
  };
  // The elements are awaited from left to right, so the shop is closed before the boss opens.
  const takeAll = async () => [await take('LyClanShop', 'list_shop[0].btn_buy'), await take('LyClanBattle', 'btn_clanDuelBuff')];
  // The second round proves that the offers are used up before midnight; without it the last check
  // would show nothing new.
  expect([await takeAll(), await takeAll()]).toEqual([
    [true, true],
    [false, false],
  ]);
  // This minute carries the clock past midnight.
  await player.run(60_000);
  expect(await takeAll()).toEqual([true, true]);
});
