import { lookup } from '../shapes';

/** What adds to the effect of a treasure, by its `gainStackableActivity`. */
export const LYMAGAIC_ACTIVITY = /* @__PURE__ */ lookup({
  1: '每{0}次冒险',
  2: '每{0}次江湖擂台',
  3: '每{0}次兽友游历',
  4: '每{0}次心魔试炼',
  5: '每{0}次魔教来袭',
  6: '每{0}次激流塔',
  7: '每{0}次华山论剑',
  8: '每{0}次禁地挑战',
});
