/*
 * Fills two lists side by side from data at hand, without asking the server: the city levels from
 * the prepare table, and the members handed over on opening, ranked by their gifts. Both are built
 * once in onViewCreate and are not refreshed while the window is open.
 */
import type { SiegeMember } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { texts } from './event';
import type ui from './LyGrabCityStats.ui';

/** What the levels of a city are worth, and who has given how much for them. */
export class LyGrabCityStats extends ViewLayer<typeof ui> {
  onViewCreate(members: readonly SiegeMember[]): void {
    const { btn_back, group_main } = this.parts;
    const { list_all, list_all2 } = group_main.parts;
    btn_back.onClick(() => this.close());
    // Ids are compared as numbers, since as text 10 would come before 9.
    const levels = LocaleData.getRows('Activities.707.prepare').toSorted((one, other) => Number(one.id) - Number(other.id));
    list_all.itemRenderer = (index, { parts }) => {
      parts.label_level.text = stringFormat(texts.STR26, [levels[index]?.level]);
      parts.label_buff.text = stringFormat(texts.STR27, [levels[index]?.buff]);
    };
    setFguiGlistDelayNumItems(list_all, levels.length);
    // toSorted makes a new array, so the caller's list of members keeps its order.
    const givers = members.toSorted((one, other) => other.donate - one.donate);
    list_all2.itemRenderer = (index, { parts }) => {
      parts.label_name.text = givers[index]?.name ?? '';
      parts.label_number.text = givers[index]?.donate ?? 0;
    };
    setFguiGlistDelayNumItems(list_all2, givers.length);
  }
}
