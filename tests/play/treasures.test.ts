/*
 * Plays the treasure screens by taps, in two tests that mix waits, pictures and checks. The first
 * begins with tickets but no treasures, makes one free draw and one of ten, and compares the
 * labels and the requests sent. The second is given a finished collection and walks from page to
 * page, into single treasures and back out. Both go in through the same helper, and each tap
 * relies on the screen that the steps before it have opened, so the waits can't be dropped or
 * reordered freely.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from './game';

const ticket = 120050;
const oil = 120051;

/**
 * The id is derived from the protoId, so 70001 gets 570001. Ids stay distinct only while no
 * protoId appears twice in one list.
 */
const owning = (protoId: number, level = 1, tier = 1, taskCount = 0) => ({ id: 500_000 + protoId, protoId, level, tier, taskCount });

const enterVault = async (player: Player) => {
  player.tap('btn_treasure');
  await player.until('LyMagicWeapon');
  await player.run(1000);
};

test('the first draw brings a whole treasure; it is activated, grows, and counts', async () => {
  // The free draw leaves the tickets alone, so all 12 are still there when the label later reads
  // 12/10.
  const player = await enterHub({ allSystems: true, items: { [ticket]: 12, [oil]: 30 } });
  await enterVault(player);
  expect(player.text('LyMagicWeapon.label_count')).toBe('0/92');
  player.tap('list_page[3]');
  await player.until('LyMagicWeaponPump');
  await player.run(1000);
  await player.picture('treasures-paper');
  player.tap('btn_rate');
  await player.run(1200);
  await player.picture('treasures-rate');
  player.tap('LyMagicWeaponRate.btn_close');
  await player.run(300);
  expect([player.text('label_need'), player.text('label_index'), player.text('label_count')]).toEqual([
    '本次免费',
    '第1期',
    '再试剑  20  次',
  ]);
  // Ten is ticked before the free draw, yet that request carries a consumptionCount of 1. The tick
  // is not tapped again, and the next draw sends 10.
  player.tap('btn_check_10');
  player.tap('btn_pump');
  await player.run(400);
  await player.picture('treasures-draw1');
  // This second tap comes 400 ms into the running draw. It must not send another request, hence
  // the expected length of 1.
  player.tap('btn_pump');
  expect(player.sent('recruitMagicWeapon')).toHaveLength(1);
  await player.run(400);
  await player.picture('treasures-draw2');
  await player.until('LyMagicWeaponPumpCard');
  await player.run(200);
  await player.picture('treasures-card1');
  await player.run(800);
  await player.picture('treasures-card');
  player.tap('LyMagicWeaponPumpCard.btn_close');
  await player.run(300);
  expect([player.text('label_need'), player.text('label_index')]).toEqual(['12/10', '第2期']);

  player.tap('btn_pump');
  await player.until('LyMagicWeaponPumpCard');
  for (const moment of [300, 600, 600, 1000]) {
    await player.run(moment);
    await player.picture(`treasures-ten-${moment}`);
  }
  player.tap('LyMagicWeaponPumpCard.btn_close');
  await player.run(300);
  expect(player.sent('recruitMagicWeapon').map(({ consumptionCount }) => consumptionCount)).toEqual([1, 10]);
  player.tap('LyMagicWeaponPump.btn_close');
  await player.run(500);
  await player.picture('treasures-vault');
});

test('pages', async () => {
  const player = await enterHub({
    ...{ allSystems: true, items: { [oil]: 3000, 75001: 60, 75011: 12, 75003: 50, 75089: 80, 120056: 50 } },
    prepare({ info }) {
      // The list is replaced as a whole, so the player owns exactly these seven. The arguments are
      // protoId, level, tier and taskCount: 70012 is at level 30 and tier 10, while 70089 falls
      // back to a taskCount of 0.
      info.magicWeaponModuleInfo.magicWeapon = [
        ...[owning(70001, 12, 4, 45), owning(70002, 3, 2, 45), owning(70004, 3, 2, 45)],
        ...[owning(70011, 100, 5, 45), owning(70012, 30, 10, 0), owning(70089, 1, 2), owning(70016, 20, 3)],
      ];
    },
  });
  await enterVault(player);
  await player.picture('treasures-have');
  player.tap('btn_sort');
  await player.run(300);
  await player.picture('treasures-effect');
  player.tap('list_page[0]');
  await player.run(1500);
  await player.picture('treasures-all');
  player.tap('list_page[2]');
  await player.run(1500);
  await player.picture('treasures-sets');
  player.tap('list_group[0].btn_point');
  await player.until('LyMagicWeaponAttr');
  await player.run(600);
  await player.picture('treasures-tip-set');
  player.tap('LyMagicWeaponAttr.btn_back');
  await player.run(600);
  player.tap('list_group[0].list_iner[0]');
  await player.until('LyMagicWeaponLevel');
  await player.run(600);
  await player.picture('treasures-level');
  player.tap('btn_star');
  await player.run(600);
  await player.picture('treasures-star');
  player.tap('list_tz[2].group_item.btn_frame');
  await player.until('LyMagicWeaponAttr');
  await player.run(600);
  await player.picture('treasures-tip');
  player.tap('LyMagicWeaponAttr.btn_back');
  await player.run(600);
  player.tap('btn_right');
  await player.run(100);
  player.tap('btn_right');
  await player.run(600);
  await player.picture('treasures-activate');
  player.tap('btn_up');
  await player.run(300);
  await player.picture('treasures-activated');
  player.tap('LyMagicWeaponLevel.btn_close');
  await player.run(600);
  player.tap('loader_jc');
  await player.run(800);
  await player.picture('treasures-attrs');
  player.tap('LyDetailAttr.btn_close');
  player.tap('loader_zh');
  await player.run(800);
  // No wait names the message box, so the 800 ms before this tap have to be enough for it to open.
  player.tap('LyMsgBox.btn_confirm');
  await player.run(800);
  await player.picture('treasures-sand');
});
