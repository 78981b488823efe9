/**
 * Texts of the attribute pop-up; STR204 turns a name and 5 into "name +5%", STR201 into "name 5".
 */
export const LYDETAILATTR = {
  STR2: '基础属性',
  STR3: '战斗属性',
  STR4: '战斗抗性',
  STR5: '特殊属性',
  STR101: '[size=42]详[/size]细属性',
  STR102: '累计加成',
  STR103: '敌人信息',
  STR201: '{0} {1}',
  STR202: '{0} {1}%',
  STR203: '{0} +{1}',
  STR204: '{0} +{1}%',
};
