/*
 * Lists the sets of retainers with their bonus, their members and the button that starts or raises
 * a set. Sets are worked out afresh from the tables and the player's retainers at each redraw,
 * then sorted and kept, and the list's renderer reads them by index. A successful request, or a
 * return to the front, leads to another redraw. The red point uses the same calculation without
 * needing an open view.
 */
import type { EliteMonsterEncyclopedia } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { open, update } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { showBondGain, showBondLevels } from '../../shared/ui/bonds';
import { getEnoughColorToHEX } from '../../shared/ui/colours';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { PointRedData } from '../../state/PointRedData';
import { canSetRise, type RetainerSet, retainerSets } from '../../tables/retainers';
import { SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyEliteGroup.ui';
import { entryOf, levelText, model, player, showFace } from './retainers';

/**
 * Taken from the layout's type, so that a part renamed there shows up here as a type error.
 */
type Card = GComponent<PartsOf<typeof ui>['group_main']['parts']['list_jiban']['cell']['parts']>;

const texts = StrVal.LYELITEMONSTER;
const ink = 0x16191c;
const complete = 0x2b841c;
const missing = 0xd52e26;

const setsNow = (): RetainerSet[] => retainerSets(LocaleData.getRows, player().elitemonsterInfo);

/** Sets that can begin come first, then those that can rise. */
const inOrder = (sets: readonly RetainerSet[]): RetainerSet[] => {
  // Rank 2 is a set at level 0 that can begin, 1 a begun set that can rise, and 0 the rest.
  const rank = (set: RetainerSet) => (canSetRise(set) ? (set.level ? 1 : 2) : 0);
  // Equal ranks go by id, the higher first. toSorted leaves the given array as it was.
  return sets.toSorted((a, b) => rank(b) - rank(a) || Number(b.id) - Number(a.id));
};

/** What a level gives: the last of its bonuses stands for it. */
const gainOf = (row: EliteMonsterEncyclopedia): string => {
  // Keeps the columns that have a bonus name and a value other than '0'; ids and conditions fall
  // away because they have no such name.
  const gains = Object.entries(row).filter(([column, value]) => StrVal.ELITEATTRGROUP_NAME[column] && value !== '0');
  const [column = '', value = ''] = gains.at(-1) ?? [];
  return `${StrVal.ELITEATTRGROUP_NAME[column]}:${value}%`;
};

/** Retainers who have known each other for long, and what they do together. */
export class LyEliteGroup extends ViewLayer<typeof ui> {
  static isViewRedPoint(): boolean {
    // The system has to be active as well; one set that can begin or rise is then enough.
    return model().isActivationSys(SYSYTEM_ID.elite) && setsNow().some(canSetRise);
  }

  #sets: readonly RetainerSet[] = [];

  onViewCreate(): void {
    const { btn_closeMask, group_main } = this.parts;
    const { btn_close, list_jiban } = group_main.parts;
    playCommonGroupAni(group_main);
    btn_closeMask.onClick(() => this.close());
    btn_close.onClick(() => this.close());
    list_jiban.virtual = true;
    list_jiban.itemRenderer = (index, card) => {
      const set = this.#sets[index];
      if (set) this.#showSet(card, set);
    };
    this.redraw();
  }

  /** Somebody may have risen meanwhile. */
  override onViewShowFront(): void {
    this.redraw();
  }
  override onViewDestroy(): void {
    update('LyEliteMonster');
  }

  override redraw(): void {
    // Stored before the count is set, since drawing a card looks its set up here. A set that has
    // just risen may move to another place.
    this.#sets = inOrder(setsNow());
    this.parts.group_main.parts.list_jiban.numItems = this.#sets.length;
  }

  #showSet(card: Card, set: RetainerSet): void {
    const { label_name, label_arrt, btn_info, btn_up, list_eliteM } = card.parts;
    label_name.text = set.row.resonance_name;
    showBondGain(label_arrt, gainOf(set.row), set.level > 0);
    // At the highest level there is no next row, and the button disappears.
    btn_up.visible = set.next !== undefined;
    btn_up.title = set.level ? texts.STR25 : texts.STR26;
    btn_up.grayed = !canSetRise(set);
    PointRedData.getInstance().updateManualPoint(btn_up, canSetRise(set));
    // Cards are reused while the list scrolls, so the button is bound to its set at each drawing.
    btn_up.setClick(() => this.ask('activateOrUpgradeEliteMonsterEncyclopedia', { resonanceId: set.id }, () => this.redraw()));
    btn_info.setClick(() => this.#showLevels(set));
    // A constant further down the module. It is ready by now, because cards are drawn long after
    // the module has loaded.
    showProgress(card, set);
    list_eliteM.itemRenderer = (index, cell) => {
      const { protoId = '', level = 0 } = set.members[index] ?? {};
      const proto = LocaleData.getEliteMonsterProto(protoId);
      if (!proto) return;
      showFace(cell, entryOf(proto));
      // Written after showFace: the cell has one label, which carries level and name together.
      cell.parts.label_grade.text = levelText(level) + proto.name;
      cell.setClick(() => open('LyEliteInfo', { protoId }));
    };
    list_eliteM.numItems = set.members.length;
  }

  #showLevels({ id, row, members }: RetainerSet): void {
    const levels = LocaleData.getOneTypeEncyclopedia(id).map((step, index) => {
      // The first level asks merely that a member is there, which counts as level 1; later ones
      // take their threshold from the table. Members at 12, 10 and 9 against a threshold of 10
      // give 2 of 3, not reached.
      const needed = index ? Number(step.all_monsters_level_reached) : 1;
      const ready = members.filter(({ level }) => level >= needed).length;
      const isReached = ready >= members.length;
      const counts = [getEnoughColorToHEX(isReached), ready, members.length];
      // The first level's text has no threshold to name, hence the different template with one
      // argument less.
      return {
        level: step.resonance_level,
        condition: index ? stringFormat(texts.STR29, [needed, ...counts]) : stringFormat(texts.STR28, counts),
        gain: gainOf(step),
        isReached,
      };
    });
    showBondLevels(this.getUiPanel(), row.resonance_name, levels);
  }
}

/** How many members are there, or far enough. */
const showProgress = ({ parts: { label_grade, label_des } }: Card, { level, next, ready, members }: RetainerSet): void => {
  const isEnough = ready >= members.length;
  const counts = [getEnoughColorToHEX(isEnough), ready, members.length];
  // Before the set has begun, the place of the level shows the count, such as (2/3), in the colour
  // for complete or missing.
  label_grade.text = level ? levelText(level) : `(${ready}/${members.length})`;
  label_grade.color = level ? ink : isEnough ? complete : missing;
  // Three cases: not begun, on the way to a next level with its threshold, and finished, where a
  // fixed text needs no counts.
  if (!level) label_des.text = stringFormat(texts.STR23, counts);
  else label_des.text = next ? stringFormat(texts.STR24, [next.all_monsters_level_reached, ...counts]) : texts.STR64;
};
