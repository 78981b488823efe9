/*
 * Plays one player on a fresh server to check when requests about arts and seals are refused, how
 * far a purse carries a level-up and how seals merge. The helper enter leaves two owned arts and
 * two single seals. It also hands out the server's own records, so a level or sum written there
 * counts for the next request.
 */
import { expect, test } from 'vitest';
import type { Arguments, RequestName } from '#generated/messages';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import type { ErrorName } from '../../core/handlers';
import { unlockSystems } from '../../player/systems';
import { BarePlayer, startServer } from '../../testing';

const ink = 120006;
/** 绝学 of the best quality, of the plainest, and one that is not owned. */
const [best, plain, foreign] = [30003, 30001, 30002] as const;

const enter = () => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const own = joined.server.world.players.get(player.enter().info.base.guid) ?? expect.fail('the role is gone');
  unlockSystems(joined.server, own, true);
  player.ask('addItems', { param: `${best},100;${plain},50;40101,1;40201,1;` });
  // The id of an art is also the item id of its fragments, so these requests spend what was just
  // added.
  for (const theurgyId of [best, plain]) player.ask('theurgyBreakthrough', { theurgyId });
  return { player, info: own.info, arts: own.info.theurgyInfo.theurgies };
};

test('an art gets no further than its phase, its seals and the purse allow', () => {
  const { player, info, arts } = enter();
  const refused = <N extends RequestName>(reason: ErrorName, name: N, args: Arguments<N>) => {
    expect(player.ask(name, args)?.errorcode, `${name} ${JSON.stringify(args)}`).toBe(PErrCode[reason]);
  };
  refused('theurgy_not_own', 'theurgyAttach', { theurgyId: foreign });
  refused('theurgy_frag_not_enough', 'theurgyBreakthrough', { theurgyId: foreign });
  refused('money_not_enough', 'theurgyLevelUp', { theurgyId: best, count: 1 });
  refused('theurgy_not_reset', 'theurgyReset', { theurgyId: best });
  refused('theurgy_level_not_enough', 'theurgyAttachSeal', { theurgyId: best, sealId: 40101, slot: 1 });
  // At level 1 the seal requests stop at the level check; at 50 they get on to the checks after
  // it.
  for (const art of arts) art.level = 50;
  refused('theurgy_max_level_by_phase', 'theurgyLevelUp', { theurgyId: best, count: 1 });
  // The slot is checked before the level. Slot 1 of this art gets past that check further down, so
  // it has one place.
  refused('theurgy_slot_not_found', 'theurgyAttachSeal', { theurgyId: plain, sealId: 40101, slot: 2 });
  refused('theurgy_not_match', 'theurgyAttachSeal', { theurgyId: best, sealId: 40201, slot: 1 });
  refused('theurgy_seal_not_found', 'theurgyAttachSeal', { theurgyId: best, sealId: 40102, slot: 1 });
  // The empty first place stays as 0 in front of the filled second one. Once that is cleared too,
  // the list is empty.
  expect(player.ask('theurgyAttachSeal', { theurgyId: best, sealId: 40101, slot: 2 })?.theurgy.seal).toEqual([0, 40101]);
  refused('theurgy_seal_amount_not_enough', 'theurgyAttachSeal', { theurgyId: plain, sealId: 40101, slot: 1 });
  refused('theurgy_slot_no_seal', 'theurgyDetachSeal', { theurgyId: best, slot: 1 });
  expect(player.ask('theurgyDetachSeal', { theurgyId: best, slot: 2 })?.theurgy.seal).toEqual([]);
  refused('stone_not_enough', 'theurgyReset', { theurgyId: best });
  refused('theurgy_catalog_insufficient', 'theurgyCatalogLevelUp', { theurgyCatalogId: 1 });
  expect(info.theurgyInfo.theurgySeal.map(({ placeCount }) => placeCount)).toEqual([1, 1]);
});

test('as many levels come as there is enough for', () => {
  const { player, info, arts } = enter();
  player.ask('addItems', { param: `${ink},160;` });
  info.base.money = 10_000;
  // Levels 2 and 3 use up 155 ink, and the 5 left are too few for level 4, so it stops at 3 though
  // 10 were asked for.
  expect(player.ask('theurgyLevelUp', { theurgyId: best, count: 10 })?.theurgy.level).toBe(3);
  // 70 and 85, 200 and 400.
  expect([info.items.find(({ protoId }) => protoId === ink)?.count, info.base.money]).toEqual([5, 9400]);
  expect(arts[0]?.level).toBe(3);
});

test('nine seals become one of the third level at once', () => {
  const { player, info } = enter();
  player.ask('addItems', { param: '40101,8;40102,1;' });
  // With the one from enter there are nine of 40101. They make three of 40102, four with the one
  // held, and three of those make one 40103. Gain and loss of 40102 cancel out, so a single insert
  // is reported.
  expect(player.ask('mergeSealByType', { theurgyType: 1 })?.itemInserts).toHaveLength(1);
  expect(info.theurgyInfo.theurgySeal.map(({ protoId, count, placeCount }) => [protoId, count, placeCount])).toEqual([
    [40201, 1, 1],
    [40102, 1, 1],
    [40103, 1, 1],
  ]);
});
