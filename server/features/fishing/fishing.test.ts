/*
 * Plays fishing through a started server, from casting and wearing to pond upgrades and refining.
 * Every test gets its own server and player from enter, which also hands out the server's own info
 * of that player, so replies, pushes and stored state can be compared. The fixed seed makes the
 * draws repeatable, and waiting is done by turning the clock.
 */
import { expect, test, vi } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { faultsIn } from '../../battle/testing';
import { BarePlayer, startServer } from '../../testing';

const bait = 120001;
const minute = 60_000;

/** Somebody who plays with his eyes open: he wears what is better, and breaks down the rest. */
const enter = () => {
  const joined = startServer({ seed: 11 });
  const player = new BarePlayer(joined);
  const { guid } = player.enter().info.base;
  const own = joined.server.world.players.get(guid);
  if (!own) throw new Error('the role is gone');
  const { info } = own;
  const decide = () => {
    // The copy settles which pieces are gone through, while the replies take them out of
    // info.forgeEquips. A piece without diffCombatPower counts as no better and is broken down.
    for (const { eid, diffCombatPower = 0 } of [...info.forgeEquips]) {
      const isBetter = diffCombatPower > 0;
      // With breakdown 1 the piece worn before doesn't come back among the catches. That leaves
      // the list empty, which the next cast requires.
      const reply = isBetter ? player.ask('attachEquip', { equipId: eid, breakdown: 1 }) : player.ask('breakdown', { equipIds: [eid] });
      expect(reply?.errorcode).toBe(0);
    }
  };
  return {
    ...joined,
    player,
    info,
    fish: () => {
      expect(player.ask('forge', { count: 1 })?.errorcode).toBe(0);
      decide();
    },
    decide,
    claimTasks: () => {
      // The tasks are read anew in each round, since a claim can change which one stands there.
      // Twenty rounds bound the loop in case a task stays at state 2.
      for (let round = 0; round < 20; round++) {
        const done = [{ id: info.mainTaskId, state: info.mainState }, ...info.breakTask].find(({ state }) => state === 2);
        if (!done) return;
        expect(player.ask('takeTaskBonuses', { id: done.id })?.errorcode).toBe(0);
      }
    },
  };
};

test('from the first cast to a refined sword', () => {
  const game = enter();
  const { player, info, clock } = game;
  const { base } = info;
  const fishUntil = (isEnough: () => boolean) => {
    // The limit keeps a condition that is never met from hanging the test; the checks that follow
    // would then fail instead.
    for (let cast = 0; cast < 500 && !isEnough(); cast++) {
      game.fish();
      game.claimTasks();
    }
  };

  // Challenging a stage is refused at first; the same request is answered with 0 further down,
  // after the casts and claims.
  expect(player.ask('challengestage', { stageId: 1 })?.errorcode).toBe(PErrCode.activation_sys_insufficient);
  expect(player.ask('takeCreateBonuses', {})?.bonusesResult).toMatchObject({ money: 1000, stone: 100 });
  fishUntil(() => info.finishCount >= 3);
  expect(player.told('activationNotify')).toContainEqual({ type: 'sys', sys: { id: 2, take: 1, finish: 0 } });
  expect(player.ask('takeGuideBonuses', { id: 2 })?.bonusesResult.stone).toBe(50);

  // The first opponents fall at once; for the others somebody has to dress up, and to break through the level cap.
  for (let attempt = 0; attempt < 100 && base.curStageLevel < 10; attempt++) {
    const stage = base.curStageLevel + 1;
    // A missing reply fails the test here, so the checks below can rely on a battle result.
    const reply = player.ask('challengestage', { stageId: stage }) ?? expect.fail();
    const { isWin } = reply.battleResult;
    expect(faultsIn(reply.battleResult)).toStrictEqual([]);
    // After a defeat the reply names the last stage cleared: losing against stage 4 answers 3.
    expect(reply).toMatchObject({ errorcode: 0, stageId: isWin ? stage : stage - 1 });
    // A win brings 200, the tenth stage 600, and a defeat no money at all.
    expect(reply.bonusesResult.money).toBe(isWin ? (stage === 10 ? 600 : 200) : undefined);
    if (isWin) continue;
    for (let cast = 0; cast < 5; cast++) game.fish();
    game.claimTasks();
    // The reply isn't checked, because a breakthrough is refused as long as its tasks are open.
    // The next defeat simply leads to another try.
    player.ask('breakthrough', {});
  }
  expect(base.curStageLevel).toBe(10);
  expect(player.ask('challengestage', { stageId: 10 })?.errorcode).toBe(PErrCode.stage_level_cleared);
  expect(base.phase).toBe(2);
  expect(base.level).toBeGreaterThan(5);
  expect(player.told('newBreakTaskChanged')[0]?.tasks.map(({ id }) => id)).toStrictEqual([4021, 4022, 4023]);

  const chapter = player.ask('claimchapterreward', {});
  expect(chapter?.bonusesResultArr).toMatchObject([{ stone: 100 }]);
  // The defaults keep the destructuring from throwing when nothing was pushed; the check on
  // diffCombatPower then fails. The empty rest proves that just one piece was told.
  const [{ forgeEquip: weapon } = {}, ...others] = player.told('onForgeEquipAdd');
  expect(others).toEqual([]);
  // Whoever fishes automatically would throw away what doesn't make him stronger.
  expect(weapon?.diffCombatPower).toBeGreaterThan(0);
  // Taking the reward again is no error, but gives an empty list.
  expect(player.ask('claimchapterreward', {})?.bonusesResultArr).toStrictEqual([]);
  game.decide();

  const before = base.evolutionLevel;
  expect(player.ask('evolve', {})?.evolveFinishTime).toBe(base.evolveFinishTime);
  expect(player.ask('evolve', {})?.errorcode).toBe(PErrCode.player_grow_evolve_upgrading);
  // The upgrade ends by the clock alone, without another request, and is told exactly once.
  clock.turn(5 * minute);
  expect(player.told('onEvolveFinish')).toStrictEqual([{ evolutionLevel: before + 1, evolveFinishTime: 0 }]);

  expect(player.ask('equipRefineLevelUp', {})?.errorcode).toBe(PErrCode.activation_sys_insufficient);
  // Refining was refused just above because its system is closed; from here on that check no
  // longer stands in the way.
  player.ask('setActivationSkip', {});
  player.ask('addItems', { param: '120025,500;120038,1;' });
  player.ask('addattr', { type: 2, value: 100_000 });
  const power = Number(base.combatPower);
  const refined = player.ask('equipRefineLevelUp', {});
  expect(refined?.equipRefineInfo).toMatchObject({ level: 0, slot: 1 });
  expect(refined?.equipRefines[0]).toMatchObject({ slot: 1, level: 1, levelAttr: ['26', '3', '2'] });
  expect(Number(base.combatPower)).toBeGreaterThan(power);
  // Together with the refinement above these 119 make 120. The state then stands at level 10 and
  // slot 0, so one level takes 12 blows.
  for (let blow = 1; blow < 120; blow++) expect(player.ask('equipRefineLevelUp', {})?.errorcode).toBe(0);
  expect(player.ask('equipRefineLevelUp', {})?.errorcode).toBe(PErrCode.equip_refine_level_by_phase);
  expect(player.ask('equipRefinePhaseUp', {})?.errorcode).toBe(PErrCode.level_not_enough);
  // The phase was refused for want of a player level, so the level is raised before the same
  // request is made again.
  player.ask('directLevel', { targetLevel: 42 });
  expect(player.ask('equipRefinePhaseUp', {})?.equipRefineInfo).toMatchObject({ level: 10, phase: 2, slot: 0 });
  expect(game.logged).toStrictEqual([]);
});

test('nobody fishes, wears or breaks down what is not there', () => {
  const { player, info } = enter();
  expect(player.ask('breakdown', {})?.errorcode).toBe(PErrCode.equip_breakdown_empty);
  // Two pieces of bait in one cast need a higher pond level than a new player has.
  expect(player.ask('forge', { count: 2 })?.errorcode).toBe(PErrCode.player_evolution_stamina_below_level);
  const [piece] = player.ask('forge', { count: 1 })?.forgeEquips ?? [];
  expect(player.ask('forge', { count: 1 })?.errorcode).toBe(PErrCode.equip_forge_not_empty);
  expect(player.ask('attachEquip', { equipId: 1, breakdown: 0 })?.errorcode).toBe(PErrCode.equip_forge_not_found);
  expect(player.ask('attachEquip', { equipId: piece?.eid ?? 0, breakdown: 0 })?.battleEquips).toHaveLength(1);
  // A worn piece has left the catches, so breaking it down by its id finds nothing.
  expect(player.ask('breakdown', { equipIds: [piece?.eid ?? 0] })?.errorcode).toBe(PErrCode.equip_forge_not_found);
  // Leaves a single piece of bait. The cast that uses it up has to be cleared away first, because
  // forge looks for leftover catches before it counts the bait.
  for (const item of info.items) item.count = item.protoId === bait ? 1 : item.count;
  player.ask('forge', { count: 1 });
  player.ask('breakdown', {});
  expect(player.ask('forge', { count: 1 })?.errorcode).toBe(PErrCode.equip_forge_item_not_enough);
});

test('the pond gives duel tickets until there are enough, also with several pieces of bait at once', () => {
  const { player, info, server } = enter();
  const ticket = 120003;
  // At this level the pond accepts two pieces of bait in one cast.
  info.base.evolutionLevel = 3;
  player.ask('addItem', { protoId: ticket, count: 2 });
  // So lucky that every piece of bait brings one.
  vi.spyOn(server.chance, 'next').mockReturnValue(0.01);
  expect(player.ask('forge', { count: 2 })?.forgeEquips).toHaveLength(2);
  // Two tickets were there and two more are drawn, but there is room for three, so one of the
  // drawn ones is dropped.
  expect(info.items.find(({ protoId }) => protoId === ticket)?.count).toBe(3);
});

test('what comes off lies among the catches again, measured against what is worn now', () => {
  const { player } = enter();
  player.ask('deliveryEquip', { cfgId: '10107' });
  player.ask('deliveryEquip', { cfgId: '10907' });
  const [weak, strong] = player.told('onForgeEquipAdd').map(({ forgeEquip }) => forgeEquip.eid);
  player.ask('attachEquip', { equipId: weak ?? 0, breakdown: 0 });
  const reply = player.ask('attachEquip', { equipId: strong ?? 0, breakdown: 0 });
  expect(reply?.battleEquips).toMatchObject([{ eid: strong }]);
  expect(reply?.forgeEquips).toMatchObject([{ eid: weak }]);
  // The weak piece was worn without a rival at first; now it is compared with the strong one and
  // comes out negative.
  expect(reply?.forgeEquips[0]?.diffCombatPower).toBeLessThan(0);
});

test('levels stop at the cap, and the level is told before the experience', () => {
  const { player, info } = enter();
  // Forgets the pushes from entering, so that the order checked below comes from addExp alone.
  player.pushes.length = 0;
  player.ask('addExp', { exp: 1000 });
  // Four level-ups cost 20, 29, 44 and 65, together 158, so 842 of the 1000 remain. What is left
  // at the cap is kept.
  expect(info.base).toMatchObject({ level: 5, exp: 1000 - 20 - 29 - 44 - 65 });
  const names = player.pushes.map(({ name }) => name).filter(name => name.startsWith('player'));
  expect(names.slice(0, 2)).toStrictEqual(['playerLevelChanged', 'playerAttrChanged']);
  expect(player.ask('breakthrough', {})?.errorcode).toBe(PErrCode.player_grow_breakthrough_task_not_finish);
});

test('a pond upgrade goes on while nobody is there, and rice ends it early', () => {
  const { player, info, clock, server } = enter();
  player.ask('addattr', { type: 2, value: 1000 });
  player.ask('addItem', { protoId: 120002, count: 9 });
  expect(player.ask('speedUpEvolve', { count: 1 })?.errorcode).toBe(PErrCode.player_grow_evolve_no_upgrading);
  player.ask('evolve', {});
  const sped = player.ask('speedUpEvolve', { count: 9 });
  // Nine are offered, but one is enough to end the upgrade, and no more than that is taken.
  expect(sped).toMatchObject({ evolveFinishTime: 0, itemRemoves: [{ count: 1 }] });
  expect(player.told('onEvolveFinish')).toHaveLength(1);

  player.ask('evolve', {});
  // Saved in the middle of the second upgrade. The first server goes on to level 3 by itself,
  // while the later one starts from the save at level 2 and finishes the upgrade once its own
  // clock has turned.
  const saved = server.world.save();
  clock.turn(20 * minute);
  expect(info.base.evolutionLevel).toBe(3);
  const later = startServer({ saved });
  const again = new BarePlayer(later);
  expect(again.enter().info.base.evolutionLevel).toBe(2);
  later.clock.turn(20 * minute);
  expect(again.told('onEvolveFinish')).toStrictEqual([{ evolutionLevel: 3, evolveFinishTime: 0 }]);
});
