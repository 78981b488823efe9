import type { TowerBuff } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { Layout, PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { setUIDescTipItem } from '../../shared/ui/cells';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type { buff } from './buffs.ui';
import { stageAfter, texts } from './tower';

type Buff = PartsOf<typeof buff>;
type BuffRow = NonNullable<ReturnType<typeof LocaleData.getTowerBuffItem>>;

/** The eight places for buffs: as cells of their own, or as a list. */
type Places = {
  readonly list_attr: { readonly kind: 'list'; readonly cell: Layout<Buff> };
  readonly group_attr?: { readonly kind: 'group' };
} & { readonly [K in `group_attr${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7}`]?: { readonly kind: 'box'; readonly parts: Buff } };

/** What a buff does at some level. */
export const effectOf = ({ buffId, buffParam }: BuffRow, level = 1): string =>
  stringFormat(StrVal.LYDETAILATTR.STR204, [StrVal.ENTITI_NAMES[Number(buffId)], Number(buffParam) * level]);

/** The frame tells how good a buff is; without one it is empty, or locked. */
export const showFrame = ({ parts }: GComponent<Buff>, trait = ''): void => {
  parts.loader_frame.url = `ui://LyActivityMonsterTower/frame_buff${trait}`;
};

const showSlot = (cell: GComponent<Buff>, slot: TowerBuff | undefined, lockedBelow: string, isSelectable: boolean): void => {
  const { label_attr, label_lock, label_level, loader_level, img_arrow } = cell.parts;
  const held = slot && LocaleData.getTowerBuffItem(slot.buffId);
  const opens = slot ? undefined : stageAfter(Number(lockedBelow));
  img_arrow.visible = false;
  label_lock.text = opens ? stringFormat(texts.STR12, [opens.tierID, opens.stageID]) : '';
  label_attr.text = held?.name ?? '';
  label_level.text = held ? String(slot.buffLevel) : '';
  loader_level.url = held ? `ui://LyActivityMonsterTower/frame_buff-subscript${held.trait}` : '';
  showFrame(cell, slot ? held?.trait : '0');
  const tip = held && { name: held.name, level: String(slot.buffLevel), desc: effectOf(held, slot.buffLevel) };
  setUIDescTipItem(cell, isSelectable ? null : tip);
};

/** Shows the buffs that the player has in the tower. In a list they can be there to choose one: the first, until another open one is tapped. */
export const fillAttr8Comp = (places: GComponent<Places>, slots: readonly TowerBuff[], isList = false, isSelectable = false): void => {
  const { list_attr, group_attr } = places.parts;
  const trenches = LocaleData.getTowerTrenchItems();
  const show = (cell: GComponent<Buff> | undefined, index: number) => {
    if (cell) showSlot(cell, slots[index], trenches[index]?.tierID ?? '', isSelectable);
  };
  list_attr.visible = isList;
  if (group_attr) group_attr.visible = !isList;
  if (!isList) {
    for (const [index, cell] of series(places, 'group_attr').entries()) show(cell, index);
    return;
  }
  list_attr.itemRenderer = (index, cell) => {
    show(cell, index);
    if (isSelectable && slots[index]) cell.parts.btn_frame.setClick(() => choose(list_attr.rows, index));
  };
  list_attr.numItems = trenches.length;
  if (isSelectable) choose(list_attr.rows, 0);
};

/** Puts the ring around one of several buffs. */
export const choose = (cells: readonly GComponent<Buff>[], chosen: number): void => {
  for (const [index, { parts }] of cells.entries()) parts.btn_frame.selected = index === chosen;
};

/** Which one has the ring, counted from 0. */
export const chosenOf = (cells: readonly GComponent<Buff>[]): number =>
  Math.max(
    0,
    cells.findIndex(({ parts }) => parts.btn_frame.selected),
  );
