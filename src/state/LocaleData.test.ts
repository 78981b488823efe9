/*
 * Checks which gift packs and gifts to choose are offered, against small tables that each test
 * attaches before it asks. The player is the one shared instance with some methods replaced: `own`
 * sets what he has bought, and `unlocked` says which systems are active for him.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { smallDocuments } from '../tables/testing';
import { GameServerData } from './GameServerData';
import { LocaleData } from './LocaleData';

const player = GameServerData.getInstance();
const unlocked = new Set<number | string>();
vi.spyOn(player, 'isActivationSys').mockImplementation(id => unlocked.has(id));
afterEach(() => unlocked.clear());

const bought = (id: number, count: number) => ({ id, count, expiredTime: 0 });
const own = (records: Partial<Pick<ReturnType<typeof player.getPlayerFullInfo>, 'xianyouGroup' | 'openGift'>>) => {
  const info = { xianyouGroup: [], openGift: [], ...records };
  vi.spyOn(player, 'getPlayerFullInfo').mockReturnValue(Object.assign(Object.create(null), info));
  // Tables hold ids as text and the records hold numbers, so the id is converted before it is
  // compared.
  vi.spyOn(player, 'getPayGiftGroupRecord').mockImplementation(id => info.xianyouGroup.find(gift => gift.id === Number(id)));
};

test('gift packs stand in their groups, without those bought out and those that no table knows', () => {
  const gift = (id: string, giftGroupId: string, buyCount: string) => ({ id, giftGroupId, buyCount, optionItems: '' });
  LocaleData.attach(smallDocuments({ 'Pay.gift': [gift('12', '10', '2'), gift('5', '10', '1'), gift('7', '9', '1')] }));
  own({ xianyouGroup: [bought(12, 1), bought(404, 0), bought(5, 0), bought(7, 1)] });
  const show = (groups: ReturnType<typeof LocaleData.getActiveGiftGroups>) =>
    groups.map(({ giftGroupId, giftItems }) => [giftGroupId, ...giftItems.map(({ id }) => id)]);
  // Order goes by number: 9 before 10 and 5 before 12, which text order would turn round.
  expect(show(LocaleData.getActiveGiftGroups())).toEqual([
    ['9', '7'],
    ['10', '5', '12'],
  ]);
  // With `true`, pack 7 drops out, as 1 of 1 is bought, and its empty group 9 goes with it. Pack
  // 12 stays with 1 of 2.
  expect(show(LocaleData.getActiveGiftGroups(true))).toEqual([['10', '5', '12']]);
  expect(LocaleData.getActiveSevenGiftGroups()).toEqual([]);
});

test('a gift to choose is offered once each of its choices has something', () => {
  const content = { equipId: '0', protoId: '0', count: '2', btype: '', bvalue: '' };
  LocaleData.attach(
    smallDocuments({
      'Pay.optionGift': [{ id: '1' }, { id: '2' }, { id: '404' }],
      'Pay.gift': [
        { id: '1', optionItems: '11,12' },
        { id: '2', optionItems: '' },
      ],
      'Pay.item': [
        { ...content, id: '1', groupId: '11', sysId: '', protoId: '120001', btype: '4', bvalue: '30' },
        { ...content, id: '2', groupId: '12', sysId: '13', protoId: '120004' },
      ],
    }),
  );
  // Gift 1 needs both groups 11 and 12, and the only item of 12 waits for system 13. Gift 2 has no
  // groups to wait for, and 404 has no row in Pay.gift.
  const offered = () => LocaleData.getPayGiftDailyChooseItems().map(({ id }) => id);
  expect(offered()).toEqual(['2']);
  unlocked.add('13');
  expect(offered()).toEqual(['1', '2']);
  expect(LocaleData.getPayChooseBonuseItemsByGroup(11).map(({ type, count }) => [type, count])).toEqual([
    ['1', '2'],
    ['4', '30'],
  ]);
});
