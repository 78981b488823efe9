/*
 * Draws arts by advert and by scroll and turns the wheel, then compares the replies with the
 * role's own records. The helper enter puts scrolls and tickets straight into the bag, and the
 * tests read or overwrite the same info that the requests work on.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { BarePlayer, startServer } from '../../testing';

const scroll = 120020;
const ticket = 120041;

/** Somebody who may draw arts, with so many scrolls and tickets. */
const enter = (scrolls: number, tickets = 0) => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  player.enter();
  player.ask('setActivationSkip', {});
  const [{ info } = expect.fail('nobody came')] = joined.server.world.players.values();
  info.items.push({ id: 1, protoId: scroll, count: scrolls }, { id: 2, protoId: ticket, count: tickets });
  return { player, info, tables: joined.server.tables };
};

test('an art is drawn for each of two adverts a day', () => {
  const { player, info } = enter(0);
  const draw = () => player.ask('theurgyDeriveForAd', {})?.errorcode;
  expect(draw()).toBe(PErrCode.ad_count_not_enough);
  for (let time = 0; time < 3; time++) player.ask('watchad', { type: 1 });
  // Three adverts were watched, yet the third draw is refused, since the limit is two a day.
  expect([draw(), draw(), draw()]).toEqual([0, 0, PErrCode.ad_count_not_enough]);
  // Each draw adds one to the guarantee; one of the best quality would have set it back to 0.
  expect([info.theurgyInfo.guaranteedCount, info.ad]).toEqual([2, [{ adId: 3, count: 2 }]]);
});

test('the last reward is the end of the way, and those that wait stay together', () => {
  const { player, info } = enter(400);
  Object.assign(info.base, { theurgyDeriveSpecialCount: 1345, theurgyDeriveSpecialBonusesList: '391008' });
  expect(player.ask('theurgyDerive', { count: 10 })).toMatchObject({
    errorcode: 0,
    theurgyDeriveSpecialCount: 1355,
    theurgyDeriveSpecialBonusesList: '391008-391009',
  });
  // Ten more would make 1508, but the count stops at 1500, the last milestone. The reward reached
  // on the way joins the two that have not been taken yet.
  info.base.theurgyDeriveSpecialCount = 1498;
  expect(player.ask('theurgyDerive', { count: 10 })).toMatchObject({
    errorcode: 0,
    theurgyDeriveSpecialCount: 1500,
    theurgyDeriveSpecialBonusesList: '391008-391009-391010',
  });
});

test('the wheel gives what lies at the place where it stops, the rarest thing least often', () => {
  const { player, info, tables } = enter(0, 300);
  for (let turn = 0; turn < 300; turn++) {
    // A prize that was never won has no entry here and counts as 0 below.
    const before = new Map(info.items.map(({ protoId, count }) => [protoId, count]));
    const reply = player.ask('takeTheurgySpecialLottery', {});
    const prize = Number(tables.find('Theurgy.specialProbability', 'id', reply?.id)?.bonusesId);
    expect(info.items.find(({ protoId }) => protoId === prize)?.count).toBe((before.get(prize) ?? 0) + 1);
  }
  const [common = 0, rare = 0, best = 0] = [132002, 132003, 132004].map(id => info.items.find(({ protoId }) => protoId === id)?.count);
  expect(common > rare && rare > best && best > 0).toBe(true);
  // The 300 turns have taken one ticket each, so none is left for this one.
  expect(player.ask('takeTheurgySpecialLottery', {})?.errorcode).toBe(PErrCode.item_num_no_enough);
});
