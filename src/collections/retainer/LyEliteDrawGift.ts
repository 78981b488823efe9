/*
 * Shows the chests a player holds and the progress towards the next one. The player's base data
 * gives both the counter and the list of earned ids; the view turns the ids into groups of equal
 * chests, and the renderers read those groups by index. Renderers are therefore wired before the
 * lists get their counts. Opening a chest ends in a redraw, which reads the player's data again.
 */
import { stringFormat } from '../../foundation/helpers';
import { open } from '../../foundation/views';
import { bringUp } from '../../shared/ui/animations';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { StrVal } from '../../vocabulary/StrVal';
import { type Chest, explainChest, milestones, openChest, showChestIcon } from './chests';
import type ui from './LyEliteDrawGift.ui';
import { player } from './retainers';

const texts = StrVal.LYELITEMONSTER;

/** Chests that were earned by drinking tea, and how far it is to the next. */
export class LyEliteDrawGift extends ViewLayer<typeof ui> {
  /** Equal chests lie together; the first one is opened first. */
  #groups: readonly (readonly Chest[])[] = [];

  onViewCreate(): void {
    const { group_main } = this.parts;
    const { n27, n29, group_pro, list_n } = group_main.parts;
    const last = milestones().at(-1);
    bringUp(this, group_main);
    n29.text = last?.times ?? '';
    n27.onClick(() => last && explainChest(last, n27));
    this.#wireMilestones();
    list_n.itemRenderer = (index, { parts: { group_show, label_name, label_own, btn_com } }) => {
      const chests = this.#groups[index];
      const first = chests?.[0];
      if (!first) return;
      showChestIcon(group_show, first);
      label_name.text = first.text;
      label_own.text = stringFormat(texts.STR57, [chests.length]);
      btn_com.setClick(() => this.#open(first));
    };
    this.#show();
    // Cell 0 is the start, so a count equal to the number of milestones leaves out the last one.
    // With four milestones, cells 1 to 3 show the first three, and the fourth stands apart in n27
    // and n29.
    setFguiGlistDelayNumItems(group_pro.parts.list_item, milestones().length);
    const { value, max, width } = group_pro.parts.pro_score;
    // This needs the value that #show has just put into the bar. Halfway to the maximum scrolls by
    // half the bar's width.
    group_pro.scroll.x = (value / max) * width;
  }

  #wireMilestones(): void {
    this.parts.group_main.parts.group_pro.parts.list_item.itemRenderer = (index, { parts }) => {
      const row = milestones()[index - 1];
      // The start has no row and counts as 0, so it is reached from the beginning. Its chest,
      // setting and line stay hidden.
      const isReached = player().base.elityMonsterDrawCardRewardCount >= Number(row?.times ?? 0);
      parts.item.visible = row !== undefined;
      parts.n10.visible = row !== undefined;
      parts.line.visible = isReached && row !== undefined;
      parts.label_score.text = row?.times ?? '0';
      parts.label_score.grayed = parts.n12.grayed = !isReached;
      if (!row) return;
      showChestIcon(parts.item, row);
      parts.item.setClick(() => explainChest(row, parts.item));
    };
  }

  override redraw(): void {
    this.#show();
    this.parts.group_main.parts.group_pro.parts.list_item.numItems = milestones().length;
  }

  #show(): void {
    const { group_pro, list_n, group_null } = this.parts.group_main.parts;
    const { elityMonsterDrawCardReward: earned, elityMonsterDrawCardRewardCount } = player().base;
    // An id without a milestone row drops out here. An id that occurs twice yields two chests,
    // which is how the count in label_own comes about.
    const chests = earned.flatMap(id => milestones().find(row => row.id === String(id)) ?? []);
    const kinds = [...new Set(chests.map(({ group }) => group))].sort((a, b) => Number(b) - Number(a));
    this.#groups = kinds.map(kind => chests.filter(({ group }) => group === kind));
    group_pro.parts.pro_score.value = elityMonsterDrawCardRewardCount;
    list_n.numItems = this.#groups.length;
    fitSheet(list_n);
    group_null.visible = !this.#groups.length;
  }

  /** From some the player chooses who comes. */
  #open(chest: Chest): void {
    // A chest of type '1' needs a guest first, so the choosing view opens it and asks for the
    // update of this one afterwards.
    if (chest.type === '1') open('LyEliteGiftChoose', chest);
    else openChest(this, chest, undefined, () => this.redraw());
  }
}
