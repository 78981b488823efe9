/*
 * Looks at the builds that are recommended for growing stronger: praising one, the order this
 * gives, and the details of its equipment, pets, gems and arts. A friend praises first, so the
 * counts start uneven. The player then adds his own praise and later opens the view again to find
 * the most praised build in front.
 */
import { expect, test } from 'vitest';
import { enterHub } from '../game';
import { tapEntry } from '../steps';

test('a build is praised once, the most praised comes first, and each of its parts can be looked at', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  // The friend's praise is why build 4 stands at 1 before the player taps.
  player.meet('friend').ask('strongerPraise', { praise: 4 });
  await tapEntry(player, '我要变强');
  await player.picture('stronger');
  player.tap('btn_attr4');
  expect([player.text('label_attr'), player.text('btn_praise')]).toEqual(['装备:闪避、反击', '1']);
  // The first tap raises the count from 1 to 2 without a word; the second leaves it at 2 and is
  // answered by the tip.
  for (const tip of ['', '已经赞过了']) {
    player.tap('btn_praise');
    await player.run(300);
    expect([player.text('btn_praise'), player.tip() || '']).toEqual(['2', tip]);
  }
  // Two taps, but one request with 4: the second tap never reached the server.
  expect(player.sent('strongerPraise')).toEqual([{ praise: 0 }, { praise: '4' }]);

  for (const [part, detail, told] of [
    ['btn_pet', 'proup_pet1.label_name', /^Lv.200 0阶 /],
    ['btn_vien', 'list_gen[3].label_name', /\(4\/4\)$/],
    ['list_elite[1]', 'group_elite.label_skillLevel', /^60级$/],
  ] as const) {
    player.tap(`LyPlayerStronger.${part}`);
    await player.until('LyPlayerTisp');
    await player.run(600);
    // Cuts a short name for the picture out of the part: `btn_pet` gives pet, `btn_vien` gives
    // vien, `list_elite[1]` gives _eli.
    await player.picture(`stronger-${part.slice(4, 8)}`);
    expect(player.text(`LyPlayerTisp.${detail}`)).toMatch(told);
    player.tap('LyPlayerTisp.btn_close');
    await player.run(300);
  }
  player.tap('LyPlayerStronger.loader_use2');
  await player.until('LyTheurgyInfoStronger');
  await player.run(600);
  await player.picture('stronger-art');
  player.tap('LyTheurgyInfoStronger.btn_back');
  await player.run(300);
  const first = player.text('list_elite[0].label_name');
  player.tap('LyPlayerStronger.btn_elite');
  expect(player.text('list_elite[0].label_name')).not.toBe(first);

  player.tap('btn_zx');
  expect([player.text('btn_attr1.label_name'), player.text('btn_praise')]).toEqual(['绝技', '0']);
  player.tap('btn_zrm');
  expect([player.text('label_attr'), player.text('btn_praise')]).toEqual(['装备:闪避、反击', '2']);
  await player.run(300);
  await player.picture('stronger-order');
  player.tap('btn_close1');
  await player.run(300);
  await tapEntry(player, '我要变强');
  expect(player.text('label_attr')).toBe('装备:闪避、反击');
});
