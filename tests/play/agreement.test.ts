/*
 * Plays a long stretch of the game by requests alone, without screens, and compares the two sides'
 * knowledge of the player. The server changes its record and sends answers, from which the client
 * has to rebuild the same state. Each request goes through ask, which runs the frames until the
 * answer is in and insists that it was granted. The steps therefore depend on their order: items
 * are given before they are used, and things are gained before they are raised.
 */
import { expect, test } from 'vitest';
import type { Reply, RequestName } from '#generated/messages';
import { sendMail } from '../../server/player/mails';
import { frame } from '../../src/engine/frame';
import { GameServer } from '../../src/shared/GameServer';
import { GameServerData } from '../../src/state/GameServerData';
import { enterWithoutScreens } from './session';

/** Asks as a screen does, and waits. */
const ask = <N extends RequestName>(name: N, args: Parameters<typeof GameServer.prototype.send<N>>[1]): void => {
  // Stays undefined if no answer comes within the 100 milliseconds below. The check then fails,
  // and the request's name in the message tells which one it was.
  let answer: Reply<N> | undefined;
  GameServer.getInstance().send(name, args, reply => {
    answer = reply;
  });
  frame.run(100);
  expect(answer?.errorcode, name).toBe(0);
};

/** What the client adds to things that are owned, and what it hears of in other ways or when it asks. */
const apart = new Set(['proto', 'INST_TYPE', 'new', 'chatHistory', 'activityStates', 'activityGlobalStates', 'dynamicActivityParams']);
/**
 * Brings both sides into one plain form. The trip through JSON leaves out the names in apart at
 * any depth, turns a Map into a list of its values, and drops fields that are undefined, so that
 * only the content is compared.
 */
const known = (info: object): object =>
  JSON.parse(JSON.stringify(info, (name, value) => (apart.has(name) ? undefined : value instanceof Map ? [...value.values()] : value)));

test('after a while of playing, the client knows what the server knows', () => {
  const { server, player } = enterWithoutScreens();
  const { info } = player;
  // The server's record is the pattern: all it holds must be found on the client, which may know
  // more besides. Both sides are read anew at each call.
  const agree = () => expect(known(GameServerData.getInstance().getPlayerFullInfo())).toMatchObject(known(info));
  agree();

  ask('takeCreateBonuses', {});
  for (let cast = 0; cast < 60; cast++) {
    ask('forge', { count: 1 });
    // Goes over a copy, because putting on or breaking down a piece changes the list while the
    // loop runs.
    for (const { eid, diffCombatPower = 0 } of [...info.forgeEquips]) {
      // Only better pieces are put on. Every third cast, from 0 on, leaves the replaced piece
      // whole, so both ways of the request are played.
      if (diffCombatPower > 0) ask('attachEquip', { equipId: eid, breakdown: cast % 3 ? 1 : 0 });
    }
    // Asked only when something is left, since a refused request would fail the test.
    if (info.forgeEquips.length) ask('breakdown', {});
    const { mainTaskId, mainState, breakTask } = info;
    // The states are read once before the loop. Taking the main task's prize moves the role to the
    // next task, which has its turn in the next cast.
    for (const { id, state } of [{ id: mainTaskId, state: mainState }, ...breakTask]) if (state === 2) ask('takeTaskBonuses', { id });
    if (info.finishCount >= 3) ask('challengestage', { stageId: info.base.curStageLevel + 1 });
  }
  agree();
  // Guards against a loop that changed nothing, in which case both sides would agree without
  // proving much.
  expect(info.base.curStageLevel).toBeGreaterThan(3);

  for (const { id, finish } of info.activation.sys) if (finish === 0) ask('finishGuide', { id });
  if (info.base.phase === 1) ask('breakthrough', {});
  ask('evolve', {});
  ask('speedUpEvolve', { count: 3 });
  ask('setActivationSkip', {});
  // Pairs of item and count, each closed by a semicolon: '120004,5;' gives five of item 120004.
  ask('addItems', { param: '120004,5;120025,40;130001,20;130014,2;123008,1;' });
  ask('addattr', { type: 2, value: 50_000 });
  for (let blow = 0; blow < 14; blow++) ask('equipRefineLevelUp', {});
  // Chests are opened by the id of the owned stack and not by the kind of item. Without such a
  // stack it is 0.
  const chest = (protoId: number) => info.items.find(item => item.protoId === protoId)?.id ?? 0;
  ask('openChest', { instId: chest(130001), count: 15 });
  ask('openChest', { instId: chest(130014), count: 2, chestSelectArr: [{ index: 1, count: 2 }] });
  ask('openChest', { instId: chest(123008), count: 1, chestSelectArr: [{ index: 2, count: 1 }] });
  ask('veinExcite', { count: 1 });
  // One cast ends with a gem put in, the next with the gems thrown away, so both ways of emptying
  // the pending list are compared.
  ask('attachGems', { gemsId: info.veinInfo.pendingGems[0]?.gid ?? 0, discard: 1 });
  ask('veinExcite', { count: 1 });
  ask('discardGems', { gemsIds: info.veinInfo.pendingGems.map(({ gid }) => gid) });
  ask('addItems', { param: '120020,3200;120041,3;' });
  // Makes 160 draws in all, ahead of the special prizes taken next.
  for (let time = 0; time < 16; time++) ask('theurgyDerive', { count: 10 });
  ask('takeTheurgySpecialLottery', {});
  ask('takeTheurgySpecialBonuses', {});
  ask('mergeItem', { mergeId: 5, count: 1 });
  ask('addItems', { param: '30003,150;30001,50;120006,9000;40101,8;40102,1;' });
  ask('addattr', { type: 2, value: 100_000 });
  for (const theurgyId of [30001, 30003, 30003]) ask('theurgyBreakthrough', { theurgyId });
  for (const theurgyId of [30001, 30003]) ask('theurgyAttach', { theurgyId });
  for (let step = 1; step <= 3; step++) ask('theurgyLevelUp', { theurgyId: 30003, count: 10 });
  ask('mergeSealByType', { theurgyType: 1 });
  // All three go into slot 1, so the second and third have to replace the seal that is there.
  for (const sealId of [40101, 40103, 40101]) ask('theurgyAttachSeal', { theurgyId: 30003, sealId, slot: 1 });
  ask('theurgyDetachSeal', { theurgyId: 30003, slot: 1 });
  // The seal is put back so that the reset has one to deal with.
  ask('theurgyAttachSeal', { theurgyId: 30003, sealId: 40101, slot: 1 });
  ask('theurgyReset', { theurgyId: 30003 });
  ask('addItems', { param: '120050,10;120051,20;70001,8;' });
  for (const consumptionCount of [1, 10]) ask('recruitMagicWeapon', { consumptionCount, isAds: false });
  ask('activationMagicWeapon', { protoId: 70001 });
  // The answer to the activation must have brought a weapon; without one the default stops the
  // test here.
  const [{ id: magicWeaponId } = expect.fail()] = info.magicWeaponModuleInfo.magicWeapon;
  ask('upgradeMagicWeapon', { magicWeaponId });
  for (let star = 2; star <= 5; star++) ask('advanceMagicWeapon', { magicWeaponId });
  ask('exchangeMagicWeapon', {});
  for (let fight = 0; fight < 10; fight++) ask('challengestage', { stageId: info.base.curStageLevel + 1 });
  ask('addItems', { param: '15001,3;120008,5000;120009,900;120012,100;120031,50;' });
  ask('addattr', { type: 4, value: 1000 });
  ask('expandpetinventory', {});
  // Three pets of one kind with different parts: main stays, twin is raised and then devoured,
  // other helps in battle and is released at the end. Twin must not be used after devourpet, nor
  // other after petrelease.
  const [main = 0, twin = 0, other = 0] = info.petModuleInfo.pet.filter(({ protoId }) => protoId === 15001).map(({ id }) => id);
  ask('recruitpet', { petProtoId: 11001, petPosition: 1 });
  ask('refreshrecruitingpets', { isADS: 0 });
  ask('setpetpitysystem', { petProtoId: '15002' });
  ask('summonpet', { petId: main });
  ask('assignPetToBattle', { mainPetId: main, assignPetId: other });
  ask('leveluppet', { petId: twin });
  ask('devourpet', { devourerPetId: main, preyPetId: twin });
  ask('togglepetlock', { petId: main, isLocked: 1 });
  for (let level = 1; level <= 5; level++) ask('petSoul', { id: main });
  ask('setSoulSkiiBuff', { id: main, slot: 1, buffId: 2306 });
  ask('petreset', { petId: main });
  ask('petrelease', { petId: other });
  ask('addItems', { param: '120007,151;20001,1;20002,1;20003,1;25001,20;25018,30;' });
  ask('recruitsingleelitemonster', {});
  for (let time = 0; time < 30; time++) ask('recruitmultipleelitemonsters', {});
  ask('openSpecialguarantees', { itemId: 1 });
  ask('activiteEliteMonster', { eliteMonsterProtoId: 20018 });
  // The record's own id is needed from here on. It differs from the 20001 that names the kind.
  const retainer = info.elitemonsterInfo.elitemonster.find(({ protoId }) => protoId === 20001)?.id ?? 0;
  ask('levelUpEliteMonster', { eliteMonsterId: retainer });
  ask('activateOrUpgradeEliteMonsterEncyclopedia', { resonanceId: 1 });
  // A team is written as three ids, each closed by a semicolon; here one retainer is followed by
  // two zeros.
  ask('editteamcomposition', { teamId: 2, eliteMonsterIdStr: `${retainer};0;0;` });
  ask('setelitemonsterbattleteamid', { teamId: 2 });
  ask('addItems', { param: '150001,1;150004,1;120019,30;120022,3;120028,3;' });
  ask('unlockCompanion', { companionId: 3 });
  ask('unlockCompanion', { companionId: 6 });
  for (const companionId of [3, 6]) ask('increaseCompanionLiking', { companionId, itemId: 120019, count: 10 });
  ask('unlockCompanionSkin', { skinId: 601 });
  ask('changeCompanionSkin', { companionId: 6, skinId: 601 });
  ask('increaseCompanionLiking', { companionId: 6, itemId: 120019, count: 10 });
  ask('duelCompanion', { companionId: 3, duelPhase: 1 });
  ask('explore', { ten: 1 });
  ask('addExploreStamina', { count: 2 });
  sendMail(server, player, { title: '', content: '', senderName: '', attaches: '1,120001,5;2,300;5,400' });
  // A mail comes unasked, so no call of ask waits for it. Without these frames the client might
  // not have it when its contents are taken.
  frame.run(100);
  ask('quickTakeMailBonuses', {});
  ask('rename', { name: '江上渔翁' });
  ask('cdkey', { cdkey: 'YIGAN888' });
  ask('addItems', { param: '160103,2;160202,1;160102,1;' });
  ask('levelUpAppearance', { appearance: 1003 });
  ask('levelUpAppearance', { appearance: 1003 });
  ask('editPersonalization', { type: 2, cfgId: 1003 });
  ask('unlockAvatarBorder', { id: 12 });
  ask('unlockChatBubble', { id: 11 });
  ask('editPersonalization', { type: 8, cfgId: 11 });
  ask('changeCharacter', { character: 2 });
  ask('mountOpen', {});
  // Read after mountOpen, as the mount may not be there before.
  ask('mountCat', { tid: info.mount?.tid ?? 0 });
  ask('addItems', { param: '120003,2;' });
  ask('getDuelInfo', {});
  ask('refreshDuelList', {});
  // The opponent is picked from the client's list, so this also shows that the refreshed list has
  // arrived.
  ask('duel', { opponentId: GameServerData.getInstance().getDuelInfo().duelList[0]?.guid ?? '' });
  // The first fight is a full one; the two quick ones come after it.
  for (const isQuick of [0, 1, 1]) ask('monsterKingChallenge', { id: 1001, isQuick });
  ask('challengeInvasion', {});
  ask('remainsBattle', {});
  ask('queryChallengeList', {});
  ask('challengeOpp', { oppRank: 4850, battleModelInfo: { character: 1, phase: 1 } });
  ask('refreshQunYinList', {});
  ask('qunyin_buy', { count: 2 });
  // Written on the server alone. The answers to the requests below have to carry these ids to the
  // client, or the last comparison fails.
  info.goldFinger.ids = [1, 2, 3, 4, 5].map(id => ({ id, level: id === 4 ? 4 : 0 }));
  ask('addItems', { param: '120039,5;120040,10;14001,1;25030,9;30007,50;' });
  ask('pumpGoldFinger', { count: 5 });
  ask('levelUpGoldFinger', { id: 1 });
  // Looks from the end of the list, where the pet given a few lines above is expected, so that
  // older ones are left alone.
  ask('replacePetInst', { petId: info.petModuleInfo.pet.findLast(({ protoId }) => protoId === 14001)?.id ?? 0 });
  ask('exchangeDebris', { id: info.elitemonsterInfo.elitemonsterDebris.find(({ protoId }) => protoId === 25030)?.id ?? 0, count: 9 });
  ask('replaceTheurgyFrag', { instId: info.theurgyInfo.theurgyFrag.find(({ protoId }) => protoId === 30007)?.id ?? 0, count: 3 });
  ask('onReplaceEquip', { slot: 5 });
  agree();
  // The new day resets counts on the server without being asked for each of them. The second
  // comparison shows whether the client has heard of all that.
  ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  agree();
});
