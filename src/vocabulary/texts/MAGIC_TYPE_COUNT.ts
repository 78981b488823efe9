import { lookup } from '../shapes';

/** What treasures do, with how many the player has. */
export const MAGIC_TYPE_COUNT = /* @__PURE__ */ lookup({
  1: '直接增益({0}/{1})',
  2: '累加属性({0}/{1})',
  3: '经济属性({0}/{1})',
  4: '活动增益({0}/{1})',
});
