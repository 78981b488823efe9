/**
 * Texts of the backpack; STR7 takes the colour first, then the two numbers of the selected count.
 */
export const LYBACKPACK = {
  STR1: '行[size=36]囊[/size]',
  STR2: '已拥有: {0}',
  STR3: '合成',
  STR4: '合成材料',
  STR5: '可合成: {0}/{1}',
  STR6: '使用: {0}',
  STR7: '已选择：[color={0}]({1}/{2})[/color]',
  STR8: '{0}后过期',
  STR9: '数量： {0}',
  STR10: '侠侣背包已满， 是否前往开拓',
  STR11: '单次最大可开启数量{0}个',
};
