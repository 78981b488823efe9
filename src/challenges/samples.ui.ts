/** What lists of rewards show in the gallery. */
const things = [
  [5, 'chests_box_4', '2'],
  [4, 'books_swallow_4', '1'],
  [6, 'gems_drop_4', '10'],
  [3, 'goods_tea_4', '40'],
  [2, 'goods_line_4', '20'],
] as const;

const cell = (prefix: string, [grade, icon, count]: (typeof things)[number], counted = true) => ({
  [`${prefix}loader_back`]: `quality_${grade}`,
  [`${prefix}loader_icon`]: icon,
  [`${prefix}label_count`]: counted ? count : ' ',
});

/** For a list of `itemCell`. Drops have no numbers. */
export const prizes = (count = 4) => things.slice(0, count).map(thing => cell('', thing));
export const drops = things.map(thing => cell('', thing, false));
/** For `rewards()`, whose rows hold a `group_item`. */
export const gifts = (count = 4) => things.slice(0, count).map(thing => cell('group_item.', thing));
