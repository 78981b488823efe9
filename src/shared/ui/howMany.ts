/*
 * Lets the player pick a count by slider or by two buttons, and keeps the item cell, the number
 * and a listener in step with it. The slider itself holds the count. Its changes, both buttons and
 * a new limit all go through one private method, which bounds the count, writes it back and
 * reports it.
 */
import { stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import type { Live } from '../../kit/parts';
import type { howMany } from '../../kit/rows';
import { GameServerData } from '../../state/GameServerData';
import type { BonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { owned } from './bag';
import { setUIGroupItem } from './cells';
import { getQualityColor } from './colours';

const texts = StrVal.ACTIVITY_SHOPBUY;

/** How many of an item or a value the player has. */
export const held = ({ type, proto }: BonuseItem): number =>
  type === bonusType.item ? owned(proto.id) : GameServerData.getInstance().getValueTypeCount(type);

/** The sheet that asks how many of a thing it shall be: `howMany(…)` in the layout. */
export class HowMany {
  readonly #parts: Live<ReturnType<typeof howMany>['parts']>;
  readonly #unit: BonuseItem;
  readonly #chosen: (count: number) => void;
  /**
   * Until `limit` is called, the plus button can't get beyond 1.
   */
  #most = 1;

  /** `chosen` hears of every change. */
  constructor(parts: Live<ReturnType<typeof howMany>['parts']>, unit: BonuseItem, chosen: (count: number) => void = () => {}) {
    const { loader_title, label_name, label_have, label_desc, slider_count, btn_sub, btn_add } = parts;
    this.#parts = parts;
    this.#unit = unit;
    this.#chosen = chosen;
    loader_title.url = `ui://CCommon/frame_${unit.proto.quality}_title`;
    label_name.text = unit.name;
    label_name.strokeColor = getQualityColor(unit.proto.quality);
    label_have.text = stringFormat(texts.STR2, [held(unit)]);
    label_desc.text = unit.desc;
    slider_count.on(Events.STATUS_CHANGED, () => this.#choose(this.count));
    btn_sub.onClick(() => this.#choose(this.count - 1));
    btn_add.onClick(() => this.#choose(this.count + 1));
    slider_count.value = 1;
  }

  get count(): number {
    return this.#parts.slider_count.value;
  }

  /** At most so many; 0 when there are none. */
  limit(most: number): void {
    const { slider_count } = this.#parts;
    this.#most = most;
    // The slider's range keeps an upper end of 1 even when there are none; it is disabled instead.
    slider_count.max = Math.max(1, most);
    slider_count.enabled = most > 0;
    // The old count may lie above the new limit, so it is bounded again, and the listener hears of
    // it.
    this.#choose(this.count);
  }

  #choose(count: number): void {
    const { slider_count, group_item, label_num } = this.#parts;
    // The upper bound is applied last and so wins: with a most of 5, 0 becomes 1 and 9 becomes 5,
    // but with a most of 0 the result is 0.
    const chosen = Math.min(this.#most, Math.max(1, count));
    slider_count.value = chosen;
    // The cell shows the total: a unit of 10 chosen 3 times gives 30. The copy leaves the unit's
    // own count as it was for the next change.
    setUIGroupItem({ ...this.#unit, count: String(Number(this.#unit.count) * chosen) }, group_item);
    label_num.text = stringFormat(texts.STR4, [chosen]);
    this.#chosen(chosen);
  }
}
