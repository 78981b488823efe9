/*
 * Plays the pet garden from the first recruit to the last step of a soul: feeding, beginning anew,
 * releasing, rolling passives, learning from a twin, helping, and rewards for what was spent.
 * Apart from the newcomer's story, the tests go in through enterGarden, where the items bring pets
 * along and prepare sets levels and passives directly in the role. The buttons are then tapped in
 * the client, and the expectations read both the screen and the role. Where one view lies on
 * another, the upper one is closed or confirmed first.
 */
import { expect, test } from 'vitest';
import { taskState } from '../../../src/vocabulary/constants/tasks';
import { enterHub } from '../game';
import { closeReward, loseAnswer } from '../steps';

test('a newcomer finds a friend, walks with it and feeds it, without buying anything', async () => {
  const player = await enterHub({
    task: 1008,
    prepare({ info }) {
      // The task is already fulfilled, so the first claim moves on to 1009. Three more claims in
      // this story, one after each lesson, lead to 1012 at the end.
      info.mainState = taskState.claimable;
    },
  });
  const { info } = player.role;
  const claimTask = async () => {
    player.tap('group_task.img_di');
    await closeReward(player);
  };
  const enterGarden = async () => {
    // Whoever explains something is heard first.
    while (player.views().includes('LyGuideStart') && player.sees('LyGuideStart.group_detail')) {
      player.tap('graph_back');
      await player.run(200);
    }
    player.tap('btn_pet');
    await player.until('LyPet');
    await player.run(1500);
  };
  const leaveGarden = async () => {
    player.tap('btn_close1');
    await player.run(1000);
  };
  await claimTask();
  expect(info).toMatchObject({ mainTaskId: 1009, mainState: 1 });

  await player.until('LyActivationOpen');
  await player.run(600);
  player.tap('LyActivationOpen.btn_close');
  await player.until('LyGuideStart');
  await enterGarden();
  expect(player.sees('group_noPet')).toBe(true);
  await player.picture('pet-none');
  player.tap('btn_zh');
  await player.run(2000);
  await player.picture('pet-pool');
  player.tap('btn_recruitpet');
  await player.until('LyPetTisp');
  await player.run(1500);
  await player.picture('pet-welcome');
  player.tap('LyPetTisp.btn_close');
  await player.run(1000);
  expect(player.sees('list_recruitingPet[0].group_petItem.group_state2')).toBe(true);
  player.tap('btn_close2');
  await player.run(500);
  expect(player.sees('group_noPet')).toBe(false);
  await leaveGarden();
  await claimTask();

  const before = Number(info.base.combatPower);
  await enterGarden();
  player.tap('btn_summonpet');
  await player.run(1000);
  expect(Number(info.base.combatPower)).toBeGreaterThan(before);
  await leaveGarden();
  await claimTask();

  await enterGarden();
  player.tap('btn_leveluppet');
  await player.run(1000);
  await player.picture('pet-fed');
  expect(player.text('label_petLevel')).toBe('2级');
  await leaveGarden();
  expect(player.text('btn_pet')).toBe('2级');
  await claimTask();
  expect(info.mainTaskId).toBe(1012);
});

/** Somebody with pets, in their garden. */
const enterGarden = async (options: Parameters<typeof enterHub>[0]) => {
  const player = await enterHub({ allSystems: true, level: 30, ...options });
  player.tap('btn_pet');
  await player.until('LyPet');
  await player.run(1500);
  return player;
};

test('a pet of level 20 fights better; all that it was fed comes back when it begins anew', async () => {
  const player = await enterGarden({
    items: { 15002: 1, 14001: 1, 11001: 2, 120008: 50_000 },
    values: { stone: 1000 },
    prepare({ info }) {
      const [cat] = info.petModuleInfo.pet;
      if (!cat) throw new Error('there is no pet');
      // Level 19 is one feeding short of 20, so a single tap crosses the mark and opens LyPetTisp.
      Object.assign(cat, { level: 19, soulLevel: 0, devourLevel: 7 });
      // The button on the main page shows the level of the summoned pet, so this one has to be
      // summoned for the checks for 20 below.
      info.base.summonPet = cat.id;
    },
  });
  player.tap('btn_leveluppet');
  await player.until('LyPetTisp');
  await player.run(1500);
  await player.picture('pet-learnt');
  expect([player.text('LyPetTisp.label_level'), player.text('LyPetTisp.label_newLevel')]).toEqual(['19级', '20级']);
  player.tap('LyPetTisp.btn_close');
  await player.run(1500);
  await player.picture('pet-roster');
  expect(player.text('LyMainPage.btn_pet')).toContain('20');

  player.tap('btn_petreset');
  await player.until('LyMsgBox');
  await player.run(1000);
  await player.picture('pet-reset');
  player.tap('LyMsgBox.btn_confirm');
  await player.until('LyItemReward');
  await player.run(1500);
  // From level 1 to level 20 there are 19 steps, so 1900 is 100 a step on average.
  expect(player.text('LyItemReward.list_item[0].group_item.label_count')).toBe('1900');
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  expect(player.text('label_petLevel')).toBe('1级');
  expect(player.text('LyMainPage.btn_pet')).not.toContain('20');

  // The last one in the list leaves; whoever stands first is chosen then.
  player.tap('list_pet[3]');
  await player.run(500);
  player.tap('btn_petrelease');
  await player.until('LyMsgBox');
  await player.run(1000);
  await player.picture('pet-release');
  player.tap('LyMsgBox.btn_confirm');
  await closeReward(player);
  expect(player.role.info.petModuleInfo.pet).toHaveLength(3);
  expect(player.text('label_petCount')).toBe('侠侣(3/6)');

  // Three buttons share LyPetPopup, so it is closed before the next one is tapped. The tip about a
  // passive lies above the popup and has to go first.
  for (const [button, name] of [
    ['btn_qualityDec', 'odds'],
    ['btn_skillDec', 'skills'],
    ['btn_buffDec', 'passives'],
  ]) {
    player.tap(`LyPet.${button}`);
    await player.until('LyPetPopup');
    await player.run(1500);
    await player.picture(`pet-${name}`);
    if (name === 'passives') {
      player.tap('LyPetPopup.list_buff[5]');
      await player.until('LyPetBuffTips');
      await player.picture('pet-passive');
      player.tap('LyPetBuffTips.btn_close');
      await player.run(300);
    }
    player.tap('LyPetPopup.btn_close');
    await player.run(500);
  }
  player.tap('btn_jb');
  await player.run(1000);
  await player.picture('pet-bonds');
});

test('two passives are held back, the others roll; a roll that nobody wants has cost its price and changes nothing', async () => {
  // Each level is the place plus one, from 1 to 4, so a level tells later which place it belongs
  // to.
  const passives = [2101, 2201, 2301, 2102].map((buffId, place) => ({ buffId, buffLevel: place + 1 }));
  const player = await enterGarden({
    items: { 15004: 1, 120012: 100, 120013: 200 },
    prepare({ info }) {
      Object.assign(info.petModuleInfo.pet[0] ?? {}, { devourLevel: 5, buffSkill: passives });
    },
  });
  player.tap('btn_refreshBuff');
  await player.until('LyPetRefreshBuff');
  await player.run(1500);
  player.tap('btn_suo1');
  player.tap('btn_suo2');
  player.tap('btn_refreshBuffSkill');
  await player.run(1000);
  await player.picture('pet-roll');
  // lockArr has one entry per passive, in order: 1 holds it back, 0 lets it roll. The locks on
  // places 1 and 2 give [1, 1, 0, 0].
  expect(player.sent('refreshBuffSkill')).toMatchObject([{ lockArr: [1, 1, 0, 0] }]);
  expect([1, 2].map(slot => player.text(`group_newBuff${slot}.title`))).toEqual(['护体', '连击']);
  player.tap('btn_cancel');
  await player.run(1000);
  const { info } = player.role;
  expect(info.petModuleInfo.pet[0]).toMatchObject({ buffSkill: passives, refreshBuffSkill: [] });
  // One roll has cost 20 of 100 and 40 of 200, and cancelling doesn't give them back.
  expect(info.items.filter(({ protoId }) => protoId === 120012 || protoId === 120013).map(({ count }) => count)).toEqual([80, 160]);

  // All but one can be held back.
  player.tap('btn_suo3');
  // Places 1 and 2 are still held back from the first roll, and 3 has just joined them, so the
  // fourth lock is refused.
  player.tap('btn_suo4');
  await player.run(100);
  expect(player.tip()).toBe('至少要保留一个可洗练的技能');
  player.tap('btn_refreshBuffSkill');
  await player.run(1000);
  player.tap('btn_saveRefreshBuffSkill');
  await player.until('LyMsgBox');
  await player.run(500);
  player.tap('LyMsgBox.btn_confirm');
  await player.run(1000);
  const kept = info.petModuleInfo.pet[0]?.buffSkill ?? [];
  expect(kept.slice(0, 3)).toEqual(passives.slice(0, 3));
  // Which passive the fourth place gets is left to chance, so only the level is compared: it stays
  // with the place.
  expect(kept[3]).toMatchObject({ buffLevel: 4 });
});

test('another three come by, and who wishes for a mythic pet meets it at the fifth one', async () => {
  const player = await enterGarden({
    items: { 120009: 2000 },
    prepare({ info }) {
      Object.assign(info.base, { petPitySystemCount: 4, recruitingPets: [{ petProtoId: 14001, state: 1 }] });
      Object.assign(info, { lifeCard: 1 });
      info.petModuleInfo.petDrawCount = 1;
    },
  });
  player.tap('btn_zh');
  await player.run(1000);
  player.tap('btn_petSet');
  await player.until('LyPetSet');
  await player.run(1500);
  player.tap('LyPetSet.list_pet[2]');
  await player.run(200);
  await player.picture('pet-wish');
  player.tap('btn_setpetpitysystem');
  await player.run(1000);
  // The label counts down: 5 less the 4 already counted leaves 1. Once the wished pet has come, it
  // stands at 5 again.
  expect(player.text('label_petSetCount')).toBe('1/5');
  player.tap('btn_refresh1');
  await player.until('LyMsgBox');
  await player.run(500);
  player.tap('LyMsgBox.btn_confirm');
  await player.run(2500);
  await player.picture('pet-met');
  expect(player.role.info.base.recruitingPets.map(({ petProtoId }) => petProtoId)).toContain(15003);
  expect(player.text('label_petSetCount')).toBe('5/5');
  expect(player.text('label_hxDesc')).toBe('奖励还需消耗1490同心玉');
});

test('a pet learns from its twin, which has learnt from four others and leaves', async () => {
  const player = await enterGarden({
    items: { 15001: 3, 11001: 1 },
    prepare({ info }) {
      // All three are of the same kind and get their parts by their order in the list: the
      // learner, the twin with four lessons of its own, and one that is locked.
      const [main, twin, locked] = info.petModuleInfo.pet.filter(({ protoId }) => protoId === 15001);
      Object.assign(main ?? {}, { level: 9, devourLevel: 7, buffSkill: [{ buffId: 2101, buffLevel: 1 }] });
      Object.assign(twin ?? {}, { level: 5, devourLevel: 4 });
      Object.assign(locked ?? {}, { isLock: 1 });
    },
  });
  const gains = () => [1, 2, 3].map(line => player.text(`group_select1.label_petAttr${line}`));
  player.tap('btn_devourpet');
  await player.until('LyPetDevourpet');
  await player.run(1500);
  await player.picture('pet-devour');
  player.tap('group_select');
  await player.run(500);
  await player.picture('pet-twins');
  player.tap('list_preyPet[1].img_bg');
  await player.run(100);
  expect(player.tip()).toBe('该侠侣已上锁，需解锁后才能进行操作');
  player.tap('list_preyPet[0].img_bg');
  await player.run(500);
  await player.picture('pet-prey');
  // The twin counts for itself and for the four it has learnt from: five steps, worth 15% here, or
  // 3% each on average.
  expect(gains()).toEqual(['生命+15%', '攻击+15%', '防御+15%']);
  player.tap('LyPetDevourpet.btn_devourpet');
  await player.until('LyMsgBox');
  await player.run(500);
  player.tap('LyMsgBox.btn_confirm');
  await closeReward(player);
  await player.picture('pet-devoured');
  expect(player.views()).not.toContain('LyPetDevourpet');
  player.tap('LyPetTisp.btn_close');
  await player.run(1000);
  await player.picture('pet-stars');
  expect(player.text('label_petCount')).toBe('侠侣(3/6)');
  expect(player.text('label_petLevel')).toBe('9级·0阶·虚灵');

  // One of the first level has cost nothing, so nothing comes back.
  player.tap('list_pet[1]');
  // A locked pet can't be prey, so it is chosen and unlocked first. Then the learner has to be
  // chosen again, since btn_devourpet works for the chosen pet.
  player.tap('btn_togglepetlock');
  await player.run(500);
  player.tap('list_pet[0]');
  player.tap('btn_devourpet');
  await player.until('LyPetDevourpet');
  await player.run(1000);
  player.tap('group_select');
  player.tap('list_preyPet[0].img_bg');
  player.tap('LyPetDevourpet.btn_devourpet');
  await player.until('LyPetTisp');
  await player.run(1500);
  expect(player.views()).not.toContain('LyItemReward');
  // devourLevel went from 7 to 13: five for the twin with its four lessons, one for the last pet.
  // The 11001 stands first although it is written last in items, which fits the ascending order in
  // which JavaScript walks an object's integer keys.
  expect(player.role.info.petModuleInfo.pet).toMatchObject([{ protoId: 11001 }, { level: 9, devourLevel: 13 }]);
});

test('a lesson of which only the answer was lost is not asked for again', async () => {
  const player = await enterGarden({ items: { 15001: 2 } });
  player.tap('btn_devourpet');
  await player.until('LyPetDevourpet');
  await player.run(1000);
  player.tap('group_select');
  player.tap('list_preyPet[0].img_bg');
  await loseAnswer(player, 'devourpet', 'LyPetDevourpet.btn_devourpet');
  await player.run(5000);
  // One of the two pets is gone, so the server has carried out the lesson whose answer was lost,
  // and the client is back in the garden with the right count.
  expect([player.views().at(-1), player.text('label_petCount')]).toEqual(['LyPet', '侠侣(1/6)']);
});

test('one pet helps another: who is chosen helps only when that is confirmed', async () => {
  const player = await enterGarden({
    items: { 15002: 1, 14001: 1, 11001: 1 },
    prepare({ info }) {
      const main = info.petModuleInfo.pet.find(({ protoId }) => protoId === 14001);
      info.base.summonPet = main?.id ?? 0;
    },
  });
  const { info } = player.role;
  // Goes from the id of the summoned pet to its assignPet, and from there to the helper's protoId.
  // As long as nobody helps, the result is undefined.
  const helperOf = () => {
    const { pet: pets } = info.petModuleInfo;
    const main = pets.find(({ id }) => id === info.base.summonPet);
    return pets.find(({ id }) => id === main?.assignPet)?.protoId;
  };
  const choose = async (place: number) => {
    player.tap('btn_petAssign');
    await player.until('LyPetAssign');
    await player.run(1000);
    // Once a helper is in place the view offers btn_change, before that btn_select; choose serves
    // both cases.
    player.tap(player.sees('LyPetAssign.btn_change') ? 'LyPetAssign.btn_change' : 'LyPetAssign.btn_select');
    await player.until('LyPetAssignAll');
    await player.run(1500);
    player.tap(`LyPetAssignAll.list_pet[${place}]`);
    await player.run(200);
    await player.picture('pet-helpers');
    // This button only hands the choice back to LyPetAssign. The one of the same name there makes
    // it count, and choose leaves that tap to the caller.
    player.tap('LyPetAssignAll.btn_assignPetToBattle');
    await player.run(1000);
  };
  const before = Number(info.base.combatPower);
  await choose(1);
  await player.picture('pet-helper');
  expect(player.text('LyPetAssign.label_petAttr1')).toBe('生命+4.5%');
  expect(helperOf()).toBeUndefined();
  player.tap('LyPetAssign.btn_assignPetToBattle');
  await player.run(1000);
  await player.picture('pet-helped');
  expect(helperOf()).toBe(15002);
  expect(Number(info.base.combatPower)).toBeGreaterThan(before);

  await choose(0);
  player.tap('LyPetAssign.btn_close1');
  await player.run(1000);
  expect(helperOf()).toBe(15002);
});

test('who has spent 4600 on pets has three rewards waiting; those of a round that is over wait too', async () => {
  const player = await enterGarden({
    prepare({ info: { base } }) {
      // The finished round took 30,000, so 4,600 of the 34,600 belong to the second. In each
      // entry, bonuses lists the milestones still to be taken: the twentieth of round 1 and the
      // first three of round 2.
      base.petConsumption = 34_600;
      base.petConsumptionReward = [
        { id: 1, bonuses: [20] },
        { id: 2, bonuses: [1, 2, 3] },
      ];
    },
  });
  // The place is counted from 0, whereas bonuses counts from 1: place 19 is milestone 20.
  const take = async (milestone: number) => {
    player.tap(`LyPetRecruitpet.list_bonuses[${milestone}].btn_get`);
    await closeReward(player);
  };
  player.tap('btn_zh');
  await player.run(1000);
  player.tap('loader_bx3');
  await player.until('LyPetRecruitpet');
  await player.run(2000);
  player.tap('LyPetRecruitpet.btn_right');
  await player.run(1500);
  await player.picture('pet-track');
  expect(player.text('LyPetRecruitpet.list_bonuses[3].group_bubble.label_need')).toBe('4600');
  await take(0);
  await take(2);
  // The id sent is not the milestone but its place among those still waiting. Once the first is
  // taken, [1, 2, 3] has become [2, 3], where milestone 3 stands second, hence id 2. Accordingly,
  // milestone 2 is the one left at the end.
  expect(player.sent('takeConsumptionBonuse')).toEqual([
    { groupId: 2, id: 1 },
    { groupId: 2, id: 2 },
  ]);
  await player.picture('pet-track-taken');

  player.tap('LyPetRecruitpet.group_point1');
  await player.run(500);
  // The last milestone of the round has to be dragged into reach. Each of the three drags is
  // followed by a run in which the list can come to rest.
  await player.drag('LyPetRecruitpet.list_bonuses', 0, -500);
  await player.run(2000);
  await player.drag('LyPetRecruitpet.list_bonuses', 0, -500);
  await player.run(2000);
  await player.drag('LyPetRecruitpet.list_bonuses', 0, -500);
  await player.run(2000);
  await player.picture('pet-track-over');
  await take(19);
  // Round 1 has nothing left, so its whole entry is gone, and with it the second point.
  expect(player.role.info.base.petConsumptionReward).toEqual([{ id: 2, bonuses: [2] }]);
  expect(player.sees('LyPetRecruitpet.group_point2')).toBe(false);
});

test('a pet whose soul has taken a human shape is no larger than it was', async () => {
  const player = await enterGarden({
    items: { 14001: 1, 15001: 1 },
    prepare({ info }) {
      // At step 20 a soul has reached its end: below, no material is shown for another step, and
      // tapping the button sends nothing.
      for (const pet of info.petModuleInfo.pet) pet.soulLevel = 20;
    },
  });
  await player.picture('pet-person');
  player.tap('btn_soul');
  await player.until('LyPetSoul');
  await player.run(1500);
  await player.picture('pet-soul-top');
  expect(player.sees('LyPetSoul.group_item')).toBe(false);
  player.tap('LyPetSoul.btn_soul');
  player.tap('LyPetSoul.btn_skill4');
  await player.until('LyPetSoulSkill');
  await player.run(1000);
  await player.picture('pet-soul-look');
  expect(player.sent('petSoul')).toEqual([]);
});

test('the fifth step of a soul opens a place, and the passive that is chosen for it makes stronger', async () => {
  const player = await enterGarden({
    items: { 15001: 1, 120031: 30 },
    prepare({ info }) {
      const [pet] = info.petModuleInfo.pet;
      // Step 3 is two short of the place that opens at 5. The passive 2302 waits in a roll, which
      // keeps it out of the choice below.
      Object.assign(pet ?? {}, { soulLevel: 3, buffSkill: [{ buffId: 2201, buffLevel: 2 }], refreshBuffSkill: [2302] });
      info.base.summonPet = pet?.id ?? 0;
    },
  });
  const { info } = player.role;
  player.tap('btn_soul');
  await player.until('LyPetSoul');
  await player.run(1500);
  player.tap('LyPetSoul.btn_soul');
  await player.run(1500);
  await player.picture('pet-soul');
  expect(player.text('LyPetSoul.label_name')).toBe('塑形4阶·虚灵');
  // This tap doesn't finish the fifth step but asks first which passive is to fill the new place.
  player.tap('LyPetSoul.btn_soul');
  await player.until('LyPetSoulBuff');
  await player.run(1000);
  const before = Number(info.base.combatPower);
  // What waits in a roll is not to be had twice.
  expect(() => player.tap('LyPetSoulBuff.list_buff[7]')).toThrow('disabled');
  player.tap('LyPetSoulBuff.list_buff[6]');
  await player.run(200);
  await player.picture('pet-soul-passive');
  player.tap('LyPetSoulBuff.btn_save');
  await player.run(1500);
  // Saving has brought the step from 4 to 5 and filled the place with passive 2301, at level 10.
  expect(info.petModuleInfo.pet[0]).toMatchObject({ soulLevel: 5, soulSkill: [{ buffId: 2301, buffLevel: 10 }] });
  expect(Number(info.base.combatPower)).toBeGreaterThan(before);
  await player.picture('pet-soul-5');
  for (const [gain, name] of ['attribute', 'place', 'skill', 'look'].entries()) {
    player.tap(`LyPetSoul.btn_skill${gain + 1}`);
    await player.until('LyPetSoulSkill');
    await player.run(1000);
    await player.picture(`pet-soul-${name}`);
    player.tap('LyPetSoulSkill.btn_close1');
    await player.run(500);
  }
  // The next step costs more than is left.
  player.tap('LyPetSoul.btn_soul');
  await player.run(300);
  // The refused step leaves the soul where it was.
  expect([player.tip(), info.petModuleInfo.pet[0]?.soulLevel]).toEqual(['需要的物品数量不够', 5]);
});
