/** What the gallery puts into cells until the game does. */
import type { Sample } from '../draft';

/** An item in a `group_item`: `rewards({ sample: [sampleItem(4, 'goods_tea_4', '20')] })`. */
export const sampleItem = (grade: number, icon: string, count = ''): Sample => ({
  'group_item.loader_back': `quality_${grade}`,
  'group_item.loader_icon': icon,
  'group_item.label_count': count,
});

export type Thing = readonly [grade: number, icon: string, count?: string];
/** Several items of one row as samples: `sampleItems('list_item', [4, 'goods_tea_4', '20'], [5, 'chests_box_4'])`. */
export const sampleItems = (list: string, ...things: readonly Thing[]): Sample =>
  Object.fromEntries(
    things.flatMap(([grade, icon, count], index) =>
      Object.entries(sampleItem(grade, icon, count)).map(([key, value]) => [`${list}.${index}.${key}`, value]),
    ),
  );
