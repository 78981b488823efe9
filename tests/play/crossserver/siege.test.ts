/*
 * Plays the siege from the sign-up to the prizes, with its tower, packs and guesses. enterSiege
 * puts the player into a named phase and nextSiegePhase moves on from there, while enterLobby
 * opens the siege from the hub; some tests open a view directly instead. The prepare hooks fill
 * the player's pouch, and scores are written into the server's siege where a fight would take too
 * long to play. Three tests also cut the line, and expect open views and pending rewards to
 * outlive it.
 */
import { expect, test } from 'vitest';
import { contenders } from '../../../server/features/siege/clans';
import { pouchOf, tokenPlace } from '../../../server/features/siege/pouch';
import { citiesByScore, fighterOf } from '../../../server/features/siege/siege';
import { towerOf } from '../../../server/features/siege/tower';
import { clans, join } from '../../../server/player/clans';
import { changeValue } from '../../../server/player/values';
import type { Player } from '../game';
import { seen, tapEntry } from '../steps';
import { enterSiege, nextSiegePhase } from './siege';

/**
 * Waits until the view can be closed, taps its back button and lets it go. Without a name it is
 * the reward view.
 */
const dismiss = async (player: Player, name = 'LyItemReward'): Promise<void> => {
  await player.run(1000);
  player.tap(`${name}.btn_back`);
  await player.run(600);
};

/** Somebody may call to the eight wilds first. */
const enterLobby = async (player: Player): Promise<void> => {
  if (player.views().includes('LyConquestSeekStart')) player.tap('LyConquestSeekStart.btn_close');
  await player.run(900);
  await tapEntry(player, '攻城掠地');
};

test('the sign-up ends before the player’s eyes: the city can be prepared at once, and gifts make it grow', async () => {
  const player = await enterSiege('signUp', {
    prepare(role, server) {
      changeValue(server, role, 'money', 2500);
      // Bricks go straight into the pouch, where each kind of token has its place in one list.
      pouchOf(role).tokens[tokenPlace.brick] = 6;
    },
  });
  await enterLobby(player);
  await player.picture('siege-sign-up');
  expect(player.sees('btn_pileUp')).toBe(false);
  await nextSiegePhase(player);
  // Seven or eight hours are both right, since the time shown depends on how much has passed since
  // the phase began.
  expect(player.text('label_stateTime')).toMatch(/^备战中：0[78]:/);
  await player.picture('siege-ready');

  player.tap('btn_pileUp');
  await seen(player, 'city', 'LyGrabCityReady');
  player.tap('btn_gx1');
  await dismiss(player);
  player.tap('btn_gx2');
  await seen(player, 'city-given', 'LyItemReward');
  await dismiss(player);
  expect([player.text('label_clanLevel'), player.text('label_gxNumber1')]).toEqual(['2级', '9']);
  player.tap('btn_jg');
  await player.run(900);
  await player.picture('siege-defenders');
  player.tap('label_look');
  await seen(player, 'givers', 'LyGrabCityStats');
});

test('a good guess pays, and so do the places; everybody thanks the champion', async () => {
  const player = await enterSiege('ready2');
  await enterLobby(player);
  await player.picture('siege-first-result');
  // Whatever lies on top is closed, so the name of the view with the result need not be known
  // here.
  await dismiss(player, player.views().at(-1));
  player.tap('btn_chests');
  await player.until('LyGrabCityGuess');
  await player.run(1200);
  // Three places are free for guesses. Rows 0, 2 and 3 take them and 4 is refused; the second tap
  // on 2 frees the middle place, and 5 moves in there. That makes 0, 5, 3.
  for (const place of [0, 2, 3, 4, 2, 5]) player.tap(`list_item[${place}].btn_check`);
  player.tap('btn_save');
  await player.run(300);
  expect(player.tip()).toBe('保存成功');
  const { guessing = [] } = player.sent('siegeGuessing').at(-1) ?? {};
  // The fourth found no place, and what came last took the one that was free again.
  const order = player.client.opened('LyGrabCityGuess')?.parts.group_main.parts.list_item.rows ?? [];
  // The request carries guids and the rows show names, so each guid is turned into the name of its
  // city before the two are compared.
  expect(guessing.map(guid => citiesByScore(player.server).find(city => city.guid === guid)?.name)).toEqual(
    [0, 5, 3].map(place => order[place]?.parts.label_name.text),
  );
  await player.picture('siege-guess');

  await nextSiegePhase(player);
  const { city, defender } = fighterOf(player.server, player.role) ?? expect.fail();
  // The player's own city gets a score far ahead, so it wins when the phase ends. This has to
  // happen between the two phase changes. The guess is overwritten too, with the winner in its
  // first place, and so it is sure to pay.
  defender.harm = city.harm = city.score = 1e9;
  defender.guess = [city.guid, '', ''];
  await nextSiegePhase(player);
  await player.run(1000);
  await player.picture('siege-guess-result');
  player.tap('btn_reward');
  await seen(player, 'guess-rewards', 'LyGrabCityGuessReward');
  player.tap('list_item[0].btn_take');
  await dismiss(player);
  expect(player.sees('LyGrabCityGuessReward.list_item[0].btn_take')).toBe(false);
  player.tap('LyGrabCityGuessReward.btn_back');
  player.tap('LyGrabCityGuess.btn_back');
  await player.run(600);

  await player.picture('siege-over');
  player.tap('btn_like');
  await player.until('LyPalaceLike');
  await dismiss(player, 'LyPalaceLike');
  await dismiss(player);
  await player.picture('siege-liked');
  // Tapping a disabled control throws, which is how the test sees that nobody can be thanked
  // twice.
  expect(() => player.tap('btn_like')).toThrow('disabled');
  player.tap('btn_reward');
  await seen(player, 'clan-prizes', 'LyGrabCityAward');
  player.tap('btn_clanGet');
  await dismiss(player);
  // The prizes of the clan and the player's own are on two pages of the same view, and each is
  // taken separately.
  player.tap('btn_gr');
  await player.run(900);
  await player.picture('siege-own-prizes');
  player.tap('btn_myGet');
  await dismiss(player);
  expect(() => player.tap('btn_myGet')).toThrow('disabled');
  // The siege ends while he still looks at the prizes: who has won can be read until he leaves.
  await nextSiegePhase(player);
  expect(player.tip()).toBe('活动已经结束');
  player.tap('LyGrabCityAward.btn_close1');
  await player.run(600);
  await player.picture('siege-ended');
  // The champion is compared with the city that was made to win above; his name stays readable
  // although joining is over.
  expect([player.text('group_clanTop1.label_clanName'), player.sees('btn_join')]).toEqual([city.name, false]);
});

test('chests of the tower open one by one, or all that the charms are enough for', async () => {
  const player = await enterSiege('ready1', {
    prepare(role) {
      pouchOf(role).tokens[tokenPlace.charm] = 60;
    },
  });
  player.client.open('LyGrabCityTower');
  await seen(player, 'tower', 'LyGrabCityTower');
  player.tap('btn_check_auto');
  // Opening everything at once is locked until the first tier is done, so this tap gives only a
  // tip.
  await player.run(100);
  expect(player.tip()).toBe('通关1重后开启');
  // Which chest hides the way up is not fixed, so they are opened in turn until btn_next appears.
  for (let site = 1; !player.sees('btn_next'); site++) {
    player.tap(`group_baoxiang${site}.graph_click`);
    await player.until('LyItemReward');
    await dismiss(player);
  }
  player.tap('group_baoxiang1.graph_click');
  await player.picture('siege-tower-found');
  player.tap('btn_next');
  await player.run(300);
  player.tap('btn_check_auto');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await seen(player, 'tower-searched', 'LyItemReward');
  await dismiss(player);
  await player.picture('siege-tower-higher');
  // Only the digits of the name count. The button led to tier 2, so a higher number shows that the
  // search climbed on by itself; a name without digits would become 0 and fail.
  expect(Number(player.text('label_name').replace(/\D/g, ''))).toBeGreaterThan(2);
  player.tap('btn_reward');
  await seen(player, 'tower-rewards', 'LyGrabCityTowerReward');
});

test.each(['one chest', 'all of them'])(
  'whoever loses the line while the tower opens %s can go on, and sees what was found',
  async chests => {
    const player = await enterSiege('ready1', {
      prepare(role) {
        pouchOf(role).tokens[tokenPlace.charm] = 60;
        // On the second tier the first is behind him, so both ways of opening chests are available
        // at once.
        towerOf(role).tier = 2;
      },
    });
    player.client.open('LyGrabCityTower');
    await player.run(1500);
    if (chests === 'one chest') player.tap('group_baoxiang1.graph_click');
    else {
      player.tap('btn_check_auto');
      await player.until('LyMsgBox');
      player.tap('btn_confirm');
    }
    await player.run(300);
    // The mask shows that the answer is still on its way, so the line breaks in the middle of the
    // opening.
    expect(player.views()).toContain('FmMask');
    player.dropLine();
    await player.until('LyItemReward');
    await dismiss(player);
    player.tap('LyGrabCityTower.btn_close');
    await player.run(300);
    // That the tower can be closed shows that no mask is left over it.
    expect(player.views()).not.toContain('LyGrabCityTower');
  },
);

test('after a broken line the siege goes on with what is known until its new record has come', async () => {
  const player = await enterSiege('ready1');
  player.client.open('LyGrabCity');
  await player.run(1500);
  // Gives the object the client holds at the moment. The test compares identity, so a new record
  // counts as new even with the same content.
  const record = () => player.client.GameServerData.getInstance().getGrabCityPlayer();
  const old = record();
  // The new record comes two seconds late. One second after the second entry the city is opened,
  // so it has to work with the old one.
  player.server.troubles.holdBack('siegeGetDatail', 2000);
  player.dropLine();
  await player.until(() => player.sent('entergame').length === 2);
  await player.run(1000);
  player.tap('LyGrabCity.btn_pileUp');
  await player.until('LyGrabCityReady');
  expect(record()).toBe(old);
  await player.until(() => record() !== old);
});

test('packs help the buyer at once and his clan as well; a broken line closes nothing', async () => {
  const player = await enterSiege('battle1', { prepare: (role, server) => changeValue(server, role, 'chance', 50) });
  await enterLobby(player);
  player.tap('btn_gift');
  await seen(player, 'packs', 'LyGrabCityGift');
  player.tap('list_all[0].btn_go');
  await dismiss(player);
  // The first pack is handed over directly, while this one asks for a confirmation before it is
  // bought.
  player.tap('list_all[3].btn_go');
  await player.until('LyMsgBox');
  player.tap('btn_confirm');
  await seen(player, 'pack-bought', 'LyItemReward');
  // What both packs brought, one number for each kind of token, in the order of tokenPlace.
  expect(pouchOf(player.role).tokens).toEqual([4, 1, 0, 16]);
  await dismiss(player);
  await player.picture('siege-packs-taken');
  player.tap('LyGrabCityGift.btn_close');
  player.tap('btn_assist');
  await seen(player, 'help', 'LyGrabCityClanHelp');
  player.tap('list_help[0].btn_clanClaimRecharge');
  await dismiss(player);
  await player.picture('siege-help-taken');

  const others = ['LyGrabCityReady', 'LyGrabCityAward', 'LyGrabCityGift', 'LyGrabCityTower', 'LyGrabCityZongLan'] as const;
  // The views are opened on top of each other and left open, so the reconnect has to bring all of
  // them up to date at once.
  for (const name of others) {
    player.client.open(name);
    await player.run(900);
  }
  await player.picture('siege-schedule');
  const days = () => [0, 1].map(fight => player.text(`LyGrabCityZongLan.list_item1[${fight}].label_date1`));
  expect(days()).toEqual(['6/21', '6/22']);
  // The next siege has come when the line stands again.
  player.server.world.clockOffset += 7 * 24 * 3600;
  player.dropLine();
  await player.run(8000);
  // The clock was moved by seven days while the schedule stayed open, so 6/21 and 6/22 become 6/28
  // and 6/29 without opening it anew.
  expect(days()).toEqual(['6/28', '6/29']);
  expect(player.views()).toEqual(expect.arrayContaining(['LyGrabCity', 'LyGrabCityClanHelp', ...others]));
  // With the other views closed the lobby is in front again, and its countdown has to be running
  // still.
  for (const name of [...others, 'LyGrabCityClanHelp'] as const) player.client.close(name);
  await player.run(1000);
  const before = player.text('label_stateTime');
  await player.run(2000);
  expect(player.text('label_stateTime')).not.toBe(before);
});

test('who joins a clan on the way reads its place among those that sign up', async () => {
  const player = await enterSiege('signUp', { isInClan: false });
  await enterLobby(player);
  expect(player.text('label_myRank')).toBe('暂未加入帮派');
  player.tap('label_goJoin');
  await player.until('LyClanJoin');
  // The server keeps its list of clans for a second, and does not hear of what the test does in it.
  await player.run(1000);
  const [, second = expect.fail()] = clans(player.server);
  // The player joins on the server, without a tap; the client hears of it and opens LyClan by
  // itself.
  join(player.server, second.clan, player.role);
  await player.until('LyClan');
  await player.run(3000);
  player.tap('LyClan.btn_close');
  await player.run(900);
  // findIndex counts from 0 and places from 1: third in the list is index 2 and reads as place 3.
  // A clan that is not found would give 0.
  const place = contenders(player.server).findIndex(({ guid }) => guid === second.info.guid) + 1;
  expect(player.text('label_myRank')).toBe(`我的帮派排名：${place}`);
});
