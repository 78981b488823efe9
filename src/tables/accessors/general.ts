/*
 * Builds the lookup functions for a mixed group of tables, from tasks and stages to chat emojis,
 * out of the building blocks of a Reader. Many entries are finders bound to a section and column
 * as they stand. The others wrap functions made at the top, because they need a filter, a fallback
 * or a changed result, and ask those for rows when they are called.
 */
import type { Key } from '../find';
import type { Reader } from '../reader';

export const general = ({ all, first, every, firstOrAll, root }: Reader) => {
  const stages = all('Stage.items');
  const presentations = all('Skill.effect_show');
  const getPresentation = first('Skill.effect_show', 'id');
  const doneOrNot = first('Player.specialTaskType', 'conditionType');
  const words = all('SensitiveWord.word');
  const emojis = all('Chat.emoji');
  // Filled by the first getSensitiveWords call and shared with later callers, hence readonly. An
  // empty list is kept too, as ??= only replaces null or undefined.
  let sensitive: readonly string[] | undefined;

  return {
    getActivation: first('Activation.sys', 'id'),
    getActivationAll: all('Activation.sys'),
    /** A task, despite the name. */
    getTaskRoot: first('Task.item', 'id'),
    getTaskByType: every('Task.item', 'type'),
    /** Whether tasks of that condition are shown as done or not done, without a count. */
    getTaskSpecialTaskType: (conditionType: Key) => doneOrNot(conditionType) !== undefined,
    getStageItem: first('Stage.items', 'id'),
    /** The last stage of each chapter. */
    getStageChapterRewardItems: () => stages().filter(stage => stage.chapter_reward.length > 1),
    getSkillProto: first('Skill.skill', 'id'),
    // An unknown id gives undefined unless orFirst is set; then the first row stands in, if there
    // is one.
    getSkillEffectShow: (id: Key, orFirst?: boolean) => getPresentation(id) ?? (orFirst ? presentations()[0] : undefined),
    getSkillBuffItem: first('Skill.buff', 'id'),
    getMonsterProto: first('Monster.items', 'monster_id'),
    getCombatAttrs: first('CombatAttrs.attr', 'id'),
    getAdXml: first('Ad.ad', 'id'),
    getBoostById: first('Boost.item', 'id'),
    getCounterByKey: first('Counter.item', 'key'),
    getConditionItem: first('Condition.condition', 'id'),
    getChatEmojiItem: first('Chat.emoji', 'id'),
    getChatEmojiItems: emojis,
    /** The one that a whole message stands for. */
    getChatEmojiByCode: (content: string) => emojis().find(({ id }) => content === `{${id}}`),
    getTickerItem: first('Ticker.ticker', 'id'),
    getGuideItem: first('NewGuide.guidGroup', 'id'),
    getPlayerRoot: root('Player'),
    getStronger: all('stronger.list'),
    getStrongerAttr: firstOrAll('stronger.attr', 'id'),
    getStrongerGameOptions: firstOrAll('stronger.gameOptions', 'id'),
    getStrongerAttrSet: firstOrAll('stronger.attrSet', 'id'),
    /** The same list at every call. */
    getSensitiveWords: () => (sensitive ??= words().map(({ word }) => word)),
  };
};
