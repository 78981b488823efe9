/*
 * Opens the attribute view from the hub, from a battle stage and directly with several kinds of
 * source, and compares the lines it shows. Most sources are arrays in which the position decides
 * the attribute. Filling them with their own positions makes each printed number tell which place
 * it was read from, so a shifted index is seen at once.
 */
import { expect, test } from 'vitest';
import { LyDetailAttrType } from '../../../src/vocabulary/enums';
import { enterHub, type Player } from '../game';

/** What each of the four sections says. */
const read = (player: Player): readonly (readonly string[])[] => {
  const { list_attr1, list_attr2, list_attr3, list_attr4 } =
    player.client.opened('LyDetailAttr')?.parts.group_main.parts ?? expect.fail('no attributes');
  return [list_attr1, list_attr2, list_attr3, list_attr4].map(list => list.rows.map(({ parts }) => parts.label_txt.text));
};
/** A list in which each value is its place. */
const counted = (length: number) => Array.from({ length }, (_, place) => `${place}`);

test('the arrow on the hub lists everything that the player can do', async () => {
  const player = await enterHub({ level: 60 });
  // Health stands at index 49 of the role's attributes, and slice puts it first.
  const [health] = player.role.info.playerEntityAttr.slice(49);
  player.tap('btn_arrows');
  await player.run(500);
  await player.picture('attributes');
  // The third section is skipped here; the tests below read it.
  const [basic, battle, , special] = read(player);
  expect([basic?.[0], battle?.[0], special?.at(-1)]).toEqual([`生命 ${health}`, '暴击 0%', '破甲抗性 0']);
  player.tap('LyDetailAttr.btn_close');
  await player.run(300);
  expect(player.views()).not.toContain('LyDetailAttr');
});

test('others open it with what they know: another player, an opponent, or what looks and skins add', async () => {
  const player = await enterHub({ allSystems: true });
  const { client } = player;
  const show = async (source: Parameters<typeof client.open<'LyDetailAttr'>>[1]) => {
    // Closed first, so that each source is shown by a newly opened view and no lines of the
    // previous one remain.
    client.close('LyDetailAttr');
    client.open('LyDetailAttr', source);
    await player.run(500);
    await player.picture(`attributes-${source.type}`);
    return { title: player.text('label_xxsx'), lines: read(player) };
  };

  // counted(49) fills places 0 to 48, which puts 99999 at 49 as health and 100000 at 50 as attack.
  // The first is still written out and the second becomes 10.00万; places beyond the end read as 0.
  const other = await show({ type: LyDetailAttrType.MAINPAGE, attr: [...counted(49), '99999', '100000'] });
  expect(other.lines[0]).toEqual(['生命 99999', '攻击 10.00万', '防御 0', '敏捷 0']);

  // No array this time but a map of what is activated, from which the view must work out the sums
  // itself.
  const skins = await show({ type: LyDetailAttrType.MOUNTSKIN, cactivate: new Map([['1', 2]]) });
  expect(skins.title).toBe('累计加成');
  expect(skins.lines[2]).toEqual(['抗暴击 +2%', '抗击晕 +2%', '抗连击 +2%', '抗闪避 +2%', '抗反击 +2%', '抗吸血 +2%']);

  // Thirty values run from 0 to 29, so +29% in the last line proves that the list is read to its
  // end.
  const looks = await show({ type: LyDetailAttrType.CHARACTER, attr: counted(30) });
  expect([looks.lines[0]?.[3], looks.lines[1]?.[0], looks.lines[3]?.at(-1)]).toEqual(['敏捷 +3', '击晕 +4%', '战斗抗性 +29%']);

  const companions = await show({ type: LyDetailAttrType.COMPANION, attr: counted(23) });
  // The first section joins two ranges: places 0 to 3 are flat amounts, while 20 to 22 are
  // percentages of the same attributes and follow them. Places 4 to 19 fill the other three
  // sections in order.
  expect(companions.lines).toEqual([
    ['生命 +0', '攻击 +1', '防御 +2', '敏捷 +3', '生命 +20%', '攻击 +21%', '防御 +22%'],
    ['连击 +4%', '反击 +5%', '暴击 +6%', '闪避 +7%', '吸血 +8%', '击晕 +9%'],
    ['抗连击 +10%', '抗反击 +11%', '抗暴击 +12%', '抗闪避 +13%', '抗吸血 +14%', '抗击晕 +15%'],
    ['最终增伤 +16%', '最终减伤 +17%', '强化侠侣 +18%', '强化绝学伤害 +19%'],
  ]);

  client.close('LyDetailAttr');
  player.tap('btn_adventure');
  await player.until('LyStage');
  await player.run(1000);
  player.tap('btn_info');
  await player.run(500);
  await player.picture('attributes-enemy');
  expect(player.text('label_xxsx')).toBe('敌人信息');
  expect(read(player)[3]).toHaveLength(12);
});
