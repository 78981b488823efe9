/*
 * Opens chests from the bag and checks both the requests sent and what the role owns afterwards.
 * Every test enters through the home list, finds a cell by the icon of the thing it wants, and
 * works in the view that opens from it. The three cases are chests with random content, chests
 * where the player picks, and a chest whose content has no room left.
 */
import { expect, test } from 'vitest';
import { give } from '../../../server/player/bag';
import { enterHub, type Player, type RoleOptions } from '../game';

const basket = 130001;
const petBag = 130011;
const petChoice = 130014;
const artChoice = 142001;

const enterBag = async (options: RoleOptions): Promise<Player> => {
  const player = await enterHub(options);
  player.tap('btn_home');
  await player.until('LyHomeList');
  player.tap('list_item[5].btn_challenge');
  await player.until('LyBackPack');
  await player.run(300);
  return player;
};
const tap = async (player: Player, part: string): Promise<void> => {
  player.tap(part);
  // Gives the server's answer and the view that follows time to arrive before the next step.
  await player.run(500);
};
/** The number of the cell that shows a thing. */
const cellOf = (player: Player, protoId: number): string => {
  const { list_item } = (player.client.opened('LyBackPack') ?? expect.fail('the bag is closed')).parts;
  const { icon } = player.client.LocaleData.getItemProto(protoId) ?? expect.fail('no such thing');
  const place = list_item.rows.findIndex(({ parts }) => parts.loader_icon.url === `ui://CCommon/${icon}`);
  return `LyBackPack.list_item[${place}].btn_frame`;
};

test('of five chests three are opened, then two; the bag follows', async () => {
  const player = await enterBag({ items: { [basket]: 5, 160002: 1, 120017: 12, 120002: 3 } });
  await player.picture('bag');
  await tap(player, cellOf(player, basket));
  await player.picture('bag-random');
  expect(player.text('label_count')).toBe('已拥有: 5');
  // The number starts at 1, so two taps make 3.
  for (let more = 0; more < 2; more++) player.tap('btn_add');
  expect(player.text('label_haveNumber')).toBe('使用: 3');
  await tap(player, 'btn_use');
  await tap(player, 'LyItemReward.btn_back');
  expect([player.text('label_count'), player.text('label_haveNumber')]).toEqual(['已拥有: 2', '使用: 1']);
  // Two taps from 1 would make 3 again, but two chests are left, and the request below carries 2.
  player.tap('btn_add');
  player.tap('btn_add');
  await tap(player, 'btn_use');
  await tap(player, 'LyItemReward.btn_back');
  expect(player.sent('openChest').map(({ count }) => count)).toEqual([3, 2]);
  expect(player.views()).not.toContain('LyBagRandom');
  expect(player.role.info.items.some(({ protoId }) => protoId === basket)).toBe(false);
  // The emptied stack has lost its cell, so findIndex gives -1.
  expect(cellOf(player, basket)).toContain('[-1]');
  await tap(player, 'btn_craft');
  await player.picture('bag-merge');
  // 120018 was not among the items given; its cell stands in the list that btn_craft brings up.
  await tap(player, cellOf(player, 120018));
  expect(player.views()).toContain('LyItemCraft');
});

test('a chest of choice gives what the player picks, one thing for each chest', async () => {
  const player = await enterBag({ allSystems: true, items: { [petChoice]: 3, [artChoice]: 2 } });
  await tap(player, cellOf(player, petChoice));
  const press = (index: number, button: string) => player.tap(`list_item[${index}].${button}`);
  player.tap('btn_use');
  // Three chests allow three picks: one at 0 and two at 2 use them up, so the fourth tap, at 4,
  // has no effect.
  for (const index of [0, 2, 2, 4]) press(index, 'btn_add');
  await player.picture('bag-choose');
  press(2, 'btn_jianshao');
  press(2, 'btn_jianshao');
  // Two taps have already brought this row from 2 to 0; the third must not take it below.
  press(2, 'btn_jianshao');
  // Now there is room again, and row 4 gets its one. One chest of the three stays unused.
  press(4, 'btn_add');
  await tap(player, 'btn_use');
  expect(player.sent('openChest').map(({ chestSelectArr }) => chestSelectArr)).toEqual([
    [
      { index: 1, count: 1 },
      { index: 5, count: 1 },
    ],
  ]);
  expect(player.role.info.petModuleInfo.pet).toHaveLength(2);
  await tap(player, 'LyItemReward.btn_back');
  // The view stays open for the remaining chest, with the picks set back to 0.
  expect([player.text('label_count'), player.text('LyBagChoose.list_item[0].label_number')]).toEqual(['已拥有: 1', '0']);
  await tap(player, 'LyBagChoose.btn_back');
  await tap(player, cellOf(player, artChoice));
  player.tap('list_the[1].btn_add');
  await player.run(300);
  await player.picture('bag-choose-art');
  await tap(player, 'btn_use');
  expect(player.role.info.theurgyInfo.theurgyFrag.map(({ protoId }) => protoId)).toEqual([30002]);
});

test('a full garden is told apart from other refusals', async () => {
  const player = await enterBag({
    allSystems: true,
    items: { [petBag]: 2 },
    prepare(role, server) {
      const { base } = role.info;
      // As many pets as the garden holds, so that the next one has no place.
      give(server, role, 12001, base.petBackpackCapacity);
    },
  });
  await tap(player, cellOf(player, petBag));
  await tap(player, 'btn_use');
  // The full garden brings a question that leads to LyPet, and no tip beside it.
  expect([player.text('LyMsgBox.label_text'), player.tip()]).toEqual(['侠侣背包已满， 是否前往开拓', false]);
  await player.picture('bag-full');
  await tap(player, 'LyMsgBox.btn_ok');
  await player.until('LyPet');
  await tap(player, 'LyPet.btn_close');
  // The chests vanish from the role while LyBagRandom is still open. The same button is now
  // refused for another reason, which must come as a plain tip without the question.
  player.role.info.items = [];
  await tap(player, 'LyBagRandom.btn_use');
  expect([player.views().includes('LyMsgBox'), player.tip()]).toEqual([false, '道具不足']);
});
