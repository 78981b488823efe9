/**
 * Texts of battle results; STR102 writes the plus sign itself, STR103 does not, and both put "#"
 * before the colour {1}.
 */
export const LYBATTLE_RESULT = {
  STR1: '下一关({0}秒)',
  STR2: '本次战斗伤害：{0}',
  STR3: '下一关：{0}-{1}',
  STR4: '挑战失败，请再接再厉！',
  STR5: '你可以通过以下方式增加实力！',
  STR101: '奖励获得',
  STR102: '【积分】{0}[color=#{1}]（+{2}）[/color]',
  STR103: '【积分】{0}[color=#{1}]（{2}）[/color]',
  STR201: '华山之巅排名上升至：[color=#FDEE74]{0}(+{1})[/color]',
  STR202: '成功战胜对方[color=#FDEE74]{0}[/color]次',
};
