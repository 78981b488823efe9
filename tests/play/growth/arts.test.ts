/*
 * Plays the study of arts: making them from fragments, wearing and raising them, their seals and
 * the catalogs. Stories that need a certain state write it with `art` straight into the server's
 * role in `prepare`, before the study is opened; the others begin with items in the bag. They then
 * act through the client and compare its texts and requests with what the server holds.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player } from '../game';

const ink = 120006;
/** 绝学 of the highest and of the lowest quality, and one of each other type. */
const [best, plain, ...others] = [30003, 30001, 30021, 30039, 30058] as const;

/** An art as the server keeps it. */
const art = (
  cfgId: number,
  more: {
    /**
     * The type is not derived from `cfgId`, so an art of another type has to name it, as 30058
     * does with 4.
     */
    readonly type?: number;
    readonly level?: number;
    readonly phase?: number;
    /**
     * With 1 the art is worn, and the stories find it under `loader_use` and the number of its
     * place.
     */
    readonly status?: number;
    /**
     * Ids of the seals that the art bears, one for each place that is taken.
     */
    readonly seal?: number[];
  } = {},
) => ({ cfgId, type: 1, level: 1, phase: 1, status: 0, frag: 0, seal: [], ...more });

const openStudy = async (player: Player) => {
  player.tap('btn_theurgy');
  await player.until('LyTheurgy');
  await player.run(1000);
};

test('enough fragments become arts; one of each type is worn, and makes stronger', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [best]: 50, [plain]: 49, 30021: 120, 30039: 50, 30058: 50 },
    values: { money: 90_000 },
  });
  await openStudy(player);
  const { base, theurgyInfo } = player.role.info;
  // 50 fragments make an art, so the plain one with 49 is missing, and 120 of 30021 still give a
  // single art.
  expect(theurgyInfo.theurgies.map(({ cfgId }) => cfgId)).toEqual([best, ...others]);
  const power = Number(base.combatPower);
  // The four buttons choose the type. One art of each type exists here, so the first in the list
  // is the one to wear.
  for (const place of [0, 1, 2, 3]) {
    player.tap(`btn_${place}`);
    player.tap('list_theurgy[0]');
    await player.until('LyTheurgyInfo');
    await player.run(600);
    if (place === 0) await player.picture('arts-new');
    player.tap('btn_chuzhan');
    await player.run(300);
    expect(player.sees('btn_chuzhan')).toBe(false);
    player.tap('LyTheurgyInfo.btn_close');
    await player.run(300);
  }
  expect(Number(base.combatPower)).toBeGreaterThan(power);
  await player.picture('arts');
  player.tap('LyTheurgy.btn_close');
  await player.run(500);
  expect(player.text('btn_theurgy')).toContain('1级');
});

test('with the tick an art is raised as far as its phase allows; then it needs the next phase', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [ink]: 30_000, [best]: 60 },
    values: { money: 900_000, stone: 300 },
    prepare: ({ info }) => {
      // Level 20 in phase 1 leaves five levels up to this phase's limit of 25.
      info.theurgyInfo.theurgies = [art(best, { level: 20, status: 1 })];
    },
  });
  await openStudy(player);
  player.tap('loader_use0');
  await player.until('LyTheurgyInfo');
  await player.run(600);
  player.tap('btn_isTen');
  await player.picture('arts-info');
  player.tap('btn_sj');
  await player.run(300);
  // The tick asks for several levels at once, but the client cuts the count to the 5 that the
  // phase still allows. The art then stands at 25 and offers the next phase instead.
  expect(player.sent('theurgyLevelUp')).toEqual([{ theurgyId: best, count: 5 }]);
  expect(player.text('label_stage')).toBe('25级');
  player.tap('btn_tupo');
  await player.until('LyTheurgyTuPo');
  await player.run(600);
  await player.picture('arts-phase');
  player.tap('LyTheurgyTuPo.btn_tupo');
  await player.run(500);
  await player.picture('arts-phase-done');
  expect(player.text('LyTheurgyInfo.label_des1')).toContain('2阶');
});

test('three seals become a better one, which an art bears until it is taken back to its beginning', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { [ink]: 10, 40101: 4, 40102: 1, 40403: 1 },
    values: { stone: 300 },
    prepare: ({ info }) => {
      info.theurgyInfo.theurgies = [art(best, { level: 60, phase: 3, status: 1 })];
    },
  });
  await openStudy(player);
  player.tap('loader_use0');
  await player.until('LyTheurgyInfo');
  await player.run(600);
  player.tap('loader_yj2');
  await player.until('LyTheurgySeal');
  await player.run(600);
  player.tap('btn_merge');
  await player.run(300);
  await player.picture('arts-merged');
  // Merging uses three of the four 40101 and adds one 40102 to the one in the bag, which puts that
  // better seal second in the list.
  expect(player.text('list_all[1].label_name')).toBe('浅雕日印');
  player.tap('group_getSeal.btn_back');
  player.tap('list_all[1]');
  await player.picture('arts-seals');
  const power = Number(player.role.info.base.combatPower);
  player.tap('btn_zhuangbei');
  await player.run(300);
  expect(player.sent('theurgyAttachSeal')).toEqual([{ theurgyId: best, sealId: 40102, slot: 2 }]);
  expect(Number(player.role.info.base.combatPower)).toBeGreaterThan(power);
  player.tap('LyTheurgySeal.btn_close');
  await player.run(300);
  expect(player.text('loader_yj2.label_name')).toBe('强化爆伤+4.08%');
  await player.picture('arts-sealed');

  player.tap('btn_chongzhi');
  await player.run(300);
  await player.picture('arts-reset');
  player.tap('group_reset.main.btn_chongzhi');
  await player.until('LyItemReward');
  await player.run(600);
  await player.picture('arts-refund');
  // Compares `placeCount` along with `count`, so a seal that came back in one number but not in
  // the other is noticed.
  const seals = (list: readonly { readonly protoId: number; readonly count: number; readonly placeCount?: number | undefined }[]) =>
    list.map(({ protoId, count, placeCount }) => [protoId, count, placeCount]);
  // 4 − 3 = 1 of the first seal and 1 + 1 = 2 of the second, the worn one included again after the
  // reset. The server and the client must agree on this.
  const all = [
    [40101, 1, 1],
    [40102, 2, 2],
    [40403, 1, 1],
  ];
  expect(seals(player.role.info.theurgyInfo.theurgySeal)).toEqual(all);
  expect(seals(player.client.GameServerData.getInstance().getPlayerFullInfo().theurgyInfo.theurgySeal)).toEqual(all);
});

test('who has all arts of a catalog activates it, and raises it with their phases', async () => {
  const player = await enterHub({
    allSystems: true,
    // The phases differ on purpose: they suffice for activating the catalog and raising it once to
    // level 2, but the next raise is refused with a tip.
    prepare: ({ info }) => {
      info.theurgyInfo.theurgies = [
        art(30058, { type: 4, phase: 2 }),
        art(plain, { phase: 2 }),
        art(30023, { type: 2, phase: 3 }),
        art(30002),
      ];
    },
  });
  await openStudy(player);
  player.tap('btn_group');
  await player.until('LyTheurgyGroup');
  await player.run(300);
  player.tap('list_jiban[0].btn_active');
  await player.run(300);
  player.tap('list_jiban[0].btn_up');
  await player.run(300);
  expect([player.text('list_jiban[0].label_grade'), player.role.info.theurgyInfo.theurgyCatalog]).toEqual(['2级', [{ id: 1, level: 2 }]]);
  await player.picture('arts-catalogs');
  player.tap('list_jiban[0].btn_up');
  await player.run(300);
  expect(player.tip()).toBe('组合内秘籍阶数不足');
  player.tap('list_jiban[0].btn_info');
  await player.run(300);
  await player.picture('arts-catalog-levels');
  player.tap('group_jbInfo.btn_back');
  player.tap('list_jiban[0].list_thes[0]');
  await player.until('LyTheurgyGroupInfo');
  await player.run(600);
  await player.picture('arts-member');
});

test('an art that has all there is calls for nothing more', async () => {
  const player = await enterHub({
    allSystems: true,
    items: { 40101: 4, [best]: 50 },
    prepare: ({ info }) => {
      // The plain one has a single place for a seal, and it is taken; the other has reached its last phase.
      info.theurgyInfo.theurgies = [
        art(plain, { level: 60, phase: 3, status: 1, seal: [40102] }),
        art(30021, { type: 2, level: 200, phase: 25, status: 1, seal: [40102, 40102] }),
      ];
    },
  });
  await openStudy(player);
  // The bag holds four seals and enough fragments for another art, yet neither place may show its
  // red point: these two arts have no use for them.
  expect([0, 1].map(place => player.sees(`loader_use${place}.img_red_point`))).toEqual([false, false]);
});
