/*
 * Drives the model the way a server does and checks what the bag holds, which screens are told and
 * which text describes a reward. A test begins with `enter`, which takes a starting state and
 * gives the model, then feeds it messages through `push` or `answer`, and reads the result from
 * the model's getters or from `heard`. State is shared between calls, so it is restarted before
 * each test, and once more for each request in the last one, which builds its replies from the
 * schema.
 */
import { beforeEach, expect, test } from 'vitest';
import type { BonusesResult, ItemInsert, RequestName } from '#generated/messages';
import type { Field } from '../../sproto';
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import { answer, enter, heard, push, restart, schema } from './testing';

const stack = (id: number, protoId: number, count: number) => ({ id, protoId, count });
const arrives = (item: ReturnType<typeof stack>): ItemInsert => ({ create: 1, itemInst: { item } });
const pet = (id: number, protoId: number) => ({
  id,
  protoId,
  level: 1,
  devourLevel: 0,
  soulLevel: 0,
  assignPet: 0,
  isLock: 0,
  buffSkill: [],
  soulSkill: [],
  refreshBuffSkill: [],
  attackPercentage: 0,
  defensePercentage: 0,
  healthPercentage: 0,
});

beforeEach(restart);

test('stacks grow, arrive and go, and are counted together', () => {
  const model = enter({ items: [stack(1, 120001, 5), stack(2, 120001, 3)] });
  // Stack 1 grows to 7, and with the 3 of stack 2 the kind counts 10. Ids of kinds may be text or
  // numbers.
  push('itemInserts', { itemInserts: [{ itemid: 1, addCount: 2 }, arrives(stack(3, 120014, 4))], source: 0 });
  expect([model.getItemCount('120001'), model.getItemCount(120014), model.getItemInstByProtoId(120001)?.id]).toEqual([10, 4, 1]);
  // `destory: 1` drops the whole stack whatever `count` says: stack 1 goes with all its 7, while
  // stack 2 goes from 3 to 2.
  push('itemRemoves', {
    itemRemoves: [
      { itemid: 1, count: 1, destory: 1 },
      { itemid: 2, count: 1 },
    ],
  });
  expect([model.getItemCount(120001), model.getItems().map(({ id }) => id)]).toEqual([2, [2, 3]]);
});

test('what hangs on an item is refreshed once for the whole list', () => {
  enter({ items: [stack(1, 120001, 5)] });
  const stamina = { itemid: 1, addCount: 3 };
  // The stamina comes twice but is told once. The mount stands last on purpose of the expected
  // result: its `subType` is what counts for the list, and a stamina item after it would replace
  // that value.
  push('itemInserts', { itemInserts: [stamina, stamina, arrives(stack(2, 130001, 1))], source: 0 });
  expect(heard()).toEqual(['update LyMainPage {"isPlayerAttrChanged":true}', 'dot LyMountSkin', 'dot LyBackPack']);
  // `heard` no longer repeats the earlier refreshes here, and spending does not refresh the back
  // pack.
  push('itemRemoves', { itemRemoves: [{ itemid: 2, count: 1, destory: 1 }] });
  expect(heard()).toEqual(['dot LyMountSkin']);
});

test('an item that the tables do not know, or that is not there, does not stop the others', () => {
  const model = enter({ items: [stack(1, 199999, 1)] });
  // Item 404 is not held, so it is logged and skipped. Item 1 has no table row but still grows
  // from 1 to 2, and the third insert is reached.
  push('itemInserts', { itemInserts: [{ itemid: 404, addCount: 1 }, { itemid: 1, addCount: 1 }, arrives(stack(2, 120001, 6))], source: 0 });
  expect([model.getItemCount(199999), model.getItemCount(120001)]).toEqual([2, 6]);
});

test('what was won is still told right when its stack has grown since', () => {
  const model = enter();
  // The second insert grows the stack made by the first. The model must keep a copy: if it kept
  // the object from the reply, that would read 9 by the time the text is made, and 9 + 4 would
  // give 13.
  const bonusesResult = { inserts: [arrives(stack(1, 120001, 5)), { itemid: 1, addCount: 4 }] };
  answer('openChest', { bonusesResult });
  expect([model.getItemCount(120001), model.bonusesResultsToString([bonusesResult])]).toEqual([9, '1,120001,9']);
});

test('a retainer that came later can be taken away again', () => {
  const model = enter();
  // An elite monster has no `count` of its own, so holding it counts as one.
  answer('recruitsingleelitemonster', { itemInserts: [{ create: 1, itemInst: { elitemonster: { id: 9, protoId: 20001, level: 1 } } }] });
  expect(model.getItemCount(20001)).toBe(1);
  // The way out is chosen by the `INST_TYPE` that was filled in on arrival, so this also checks
  // that a retainer from a reply got one.
  push('itemRemoves', { itemRemoves: [{ itemid: 9, count: 1, destory: 1 }] });
  expect([model.getItemCount(20001), model.getEliteMonsterById('9')]).toEqual([0, null]);
});

// Free seals go from 3 to 1 when 2 are spent. Spending 2 of 2 removes the field instead of leaving
// 0, and a seal that never had the field does not gain one.
test.each([
  ['some are left free', 3, 2, 1],
  ['none is left free', 2, 2, undefined],
  ['none was free', undefined, 1, undefined],
])('seals spent: %s', (_name, placeCount, count, free) => {
  // Spreading `undefined` adds nothing, so in the last case the key is absent and not merely
  // undefined.
  const seal = { ...stack(1, 40001, 5), ...(placeCount && { placeCount }) };
  const model = enter({ theurgyInfo: { theurgies: [], theurgyFrag: [], theurgySeal: [seal], theurgyCatalog: [], guaranteedCount: 0 } });
  push('itemRemoves', { itemRemoves: [{ itemid: 1, count }] });
  expect(model.getPlayerFullInfo().theurgyInfo.theurgySeal).toMatchObject([{ count: 5 - count }]);
  expect(model.getPlayerFullInfo().theurgyInfo.theurgySeal[0]?.placeCount).toBe(free);
});

// Level 2 already changes the skill but not yet the skin; level 5 changes both.
test.each([
  [0, '50', '900'],
  [2, '52', '900'],
  [5, '54', '901'],
])('a pet of soul level %i fights and looks by what it has unlocked', (soulLevel, skill, skin) => {
  const model = enter();
  const owned = { ...pet(1, 10001), soulLevel };
  expect([model.getPetSoulSkillIdByPet(owned), model.getPetSkinByPet(owned)]).toEqual([skill, skin]);
});

test('only untouched pets that stay at home can be exchanged', () => {
  // Of four pets of one kind, 1 is summoned, 3 has been levelled and 4 has devoured, which leaves
  // 2.
  const pets = [pet(1, 10001), pet(2, 10001), { ...pet(3, 10001), level: 2 }, { ...pet(4, 10001), devourLevel: 1 }];
  const petModuleInfo = { pet: pets, petADSCount: 0, petDrawCount: 0, ownerPetRecord: [], activityPetEncyclopedia: [] };
  const model = enter({ petModuleInfo }, { summonPet: 1 });
  expect(model.getPetInstsByQuality(3).map(({ id }) => id)).toEqual([2]);
  // Pet 404 is not held: the reply must not add it, so the number of pets stays 4. The next reply
  // raises pet 2 to level 2, and nothing is left to exchange.
  answer('leveluppet', { pet: { ...pet(404, 10001) } });
  answer('leveluppet', { pet: { ...pet(2, 10001), level: 2 } });
  expect([model.getPetInstsByQuality('3'), heard(), model.getPetNum(10001)]).toEqual([[], ['dot LyPetLevel'], 4]);
});

const reward = (result: Partial<BonusesResult>): BonusesResult => ({ inserts: [], ...result });
// Where a record has an `addCount`, it wins over the count of the new stack: the first case adds 5
// and 5, not the whole stack on top. In the case with 221 and 220 the order differs from that of
// the record, because values are written in the order of `bonusType`.
test.each<[string, (BonusesResult | undefined)[], string]>([
  [
    'equal things are added up where they first occur',
    [
      reward({ inserts: [{ ...arrives(stack(5, 120001, 5)), addCount: 5 }], money: 300 }),
      reward({ inserts: [{ itemid: 1, addCount: 5 }], money: 200, stone: 10 }),
    ],
    '1,120001,10;2,500;4,10',
  ],
  ['a new stack without an amount counts whole', [reward({ inserts: [arrives(stack(5, 120014, 7))] })], '1,120014,7'],
  ['a pet is one', [reward({ inserts: [{ create: 1, itemInst: { pet: pet(5, 10001) } }] })], '1,10001,1'],
  [
    'a catch is written as equipment',
    [reward({ inserts: [{ itemInst: { equip: { eid: 1, cid: 10101, slot: 1, quality: 1, level: 1, attrs: '' } } }] })],
    '301,10101,1',
  ],
  [
    'what is not held is left out',
    [undefined, reward({ inserts: [{ itemid: 404, addCount: 1 }], brumeIsleBox2: 1, brumeIsleScore: 2 })],
    '221,2;220,1',
  ],
  ['nothing is nothing', [undefined], ''],
])('reward text: %s', (_name, results, text) => {
  // The one held stack lets `itemid: 1` be resolved to 120001. Making the text puts nothing in the
  // bag.
  expect(enter({ items: [stack(1, 120001, 5)] }).bonusesResultsToString(results)).toBe(text);
});

test('values are read where each of them stands', () => {
  const festival = { startTime: 0, endTime: 0, state: 1, sortIndex: 1, name: '', desc: '', detail: '', icon: '', data: '' };
  const outing = { crystal: 7, pumpCount: 3, score: 40 };
  // The data of activity 5 is given no prototype, so reading it must not rely on methods inherited
  // from `Object`.
  const model = enter({
    dynamicActivityParams: [{ ...festival, id: 5, clasz: ACTIVITY_CLASZ.BUDDYMASS }],
    activityStates: [
      { activityId: 704, data: { activityQunYin: { rank: 1, highRank: 1, score: 8, shop: [] } } },
      { activityId: 5, data: { activityAnimalFairyland: Object.assign(Object.create(null), outing) } },
    ],
  });
  // 102 is the score of activity 704, and 106, 107 and 109 are the three numbers of the outing.
  // `constructor` stands for names that each plain object inherits: they must count 0 and not be
  // taken for a value type.
  const amounts = { 6: 120, 4: 100, 102: 8, 106: 7, 107: 3, 109: 40, 104: 0, 201: 0, 207: 0, 222: 0, constructor: 0 };
  expect(Object.fromEntries(Object.keys(amounts).map(type => [type, model.getValueTypeCount(type)]))).toEqual(amounts);
});

/** A reply with a thing in each place for things, and something in every other place. */
const fullReply = (record: string) => {
  // `gained` also numbers the stacks, so that each counted one has an id of its own, from 101 up.
  let [gained, spent] = [0, 0];
  // Goes down through the records of the schema. `isHeld` turns false below `unclaimedReward` and
  // stays so for all that lies deeper. A record that contained itself would never end.
  const fill = (name: string, isHeld: boolean): object => {
    if (name === 'itemInsert') {
      // A thing that waits to be claimed is still built, so that the reply is complete, but it is
      // not expected in the bag.
      if (isHeld) gained++;
      return arrives(stack(100 + gained, 120001, 1));
    }
    if (name === 'itemRemove') {
      spent++;
      return { itemid: 1, count: 1 };
    }
    const contentOf = ({ name: field, type }: Field) => {
      // What still waits to be claimed is only told of.
      if (typeof type === 'object') return fill(type.record, isHeld && field !== 'unclaimedReward');
      return { integer: 1, double: 1, string: '1', boolean: true, binary: new Uint8Array() }[type];
    };
    const fields = schema.model.types.get(name)?.fields ?? [];
    return Object.fromEntries(fields.map(field => [field.name, field.list ? [contentOf(field)] : contentOf(field)]));
  };
  // The counters are right only after the whole reply is filled, so this must come before they are
  // read.
  const reply = fill(record, true);
  return { reply, gained, spent };
};

test('whatever a reply brings lies in the bag, once, and what was paid is gone', async () => {
  const { repeating } = await import('./rewards');
  const isRequest = (name: string): name is RequestName => !/^(entergame|createcharcter)$/.test(name);
  const wrong = schema.model.messages.flatMap(({ name, response }) => {
    if (response === null || !isRequest(name)) return [];
    const { reply, gained, spent } = fullReply(response);
    // Only the gain is set to 0 for a repeating reply. If such a reply also carried a cost, it
    // would be skipped by the bag and reported here.
    const due = repeating.includes(name) ? 0 : gained;
    restart();
    // Payment comes from another kind than the gain, so the two sums cannot hide each other; 50
    // leaves room for many costs of 1.
    const model = enter({ items: [stack(1, 120014, 50)] });
    // One request serves all handlers, so it holds the fields that different ones read.
    answer(name, reply, { type: 1, id: 1, payOtherType: '1', guessing: [] });
    const bag = [model.getItemCount(120001), 50 - (model.getItemCount(120014) ?? 0)];
    return bag[0] === due && bag[1] === spent ? [] : [`${name} brings ${due} and takes ${spent}, the bag says ${bag}`];
  });
  // Mismatches are gathered first, so one run names all the requests that go wrong.
  expect(wrong).toEqual([]);
});
