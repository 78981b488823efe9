/**
 * Texts for buying an item, or for saying where else it comes from.
 */
export const ACTIVITY_SHOPBUY = {
  STR1: '获取途径',
  STR2: '拥有：{0}',
  STR3: '物品已售罄。',
  STR4: '数量：{0}',
  STR5: '购买',
  STR6: '商铺中暂无售卖。',
  STR7: '此物品在活动中获得',
  STR8: '使用',
  STR9: '商铺暂未开放',
};
