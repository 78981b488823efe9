import type { EquipRefine } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers/text';
import { open, openAbove } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { GObject } from '../../kit/GObject';
import type { Parts } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import type { BonuseItem, BonuseProto } from '../../state/rewards';
import { single } from '../../tables/find';
import { bonusType, itemtype } from '../../vocabulary/constants/items';
import { UI_EFF } from '../../vocabulary/constants/resources';
import { StrVal } from '../../vocabulary/StrVal';
import type { ViewName } from '../../vocabulary/views';
import { getEnoughColorString } from './colours';
import { setGlow } from './effects';
import { anchorOf } from './places';

type Id = string | number;
type Click = (() => void) | null;

interface Loader {
  readonly kind: 'loader';
}
interface Text {
  readonly kind: 'text';
}
interface Button {
  readonly kind: 'button';
  readonly parts: Parts;
}

/** What a cell must have to show an item, and what it may have. */
type ItemCell = {
  readonly loader_icon: Loader;
  readonly btn_frame: Button;
  readonly loader_back?: Loader | undefined;
  readonly img_count?: { readonly kind: 'image' } | undefined;
  readonly label_count?: Text | undefined;
  readonly loader_spine_item?: { readonly kind: 'skeleton' } | undefined;
};

const picture = (name: string): string => `ui://CCommon/${name}`;

/** The picture of an item, by its id, its row, or the code of a value type. */
export const getItemIconUrl = (item: Id | BonuseProto): string =>
  picture((typeof item === 'object' ? item : LocaleData.getItemProto(item))?.icon ?? '');

export const getTheurgyIconUrl = (art: Id | { readonly icon: string }, isFront: boolean): string => {
  const { icon = '' } = (typeof art === 'object' ? art : LocaleData.getTheurgyById(art)) ?? {};
  return `ui://LyTheurgy/${isFront ? 'f' : 'y'}_${icon}`;
};

/** Pets and secret arts count one quality up. */
export const shownQuality = ({ type, proto }: BonuseItem): number =>
  Number(proto.quality) + (type === bonusType.item && (LocaleData.isPet(proto.id) || LocaleData.isTheurgy(proto.id)) ? 1 : 0);

/** The frame, picture and count that a cell shows for a reward. */
const faceOf = (item: BonuseItem): { readonly quality: number; readonly icon: string; readonly count: string } => {
  const { type, proto, count } = item;
  const quality = shownQuality(item);
  const isObject = type === bonusType.item;
  if (isObject && LocaleData.isTheurgy(proto.id)) return { quality, icon: `suipian_${proto.icon}`, count };
  if (isObject && LocaleData.isPet(proto.id)) return { quality, icon: proto.icon, count };
  const isSingle = isObject && LocaleData.isEquip(proto.id) && !(Number(count) > 1);
  return { quality, icon: proto.icon, count: isSingle ? '' : count };
};

/** The tip that explains an item. */
const tipOf = ({ type, proto }: BonuseItem): ViewName => {
  if (type !== bonusType.item) return 'LyItemTips';
  if (LocaleData.isPet(proto.id)) return 'LyItemPetTips';
  if (LocaleData.isMagicWeapon(proto.id) || LocaleData.isMagicWeaponFrag(proto.id)) return 'LyMagicWeaponAttr';
  return proto.subType === itemtype.randomChest || proto.subType === itemtype.chooseChest ? 'LyItemBoxTips' : 'LyItemTips';
};

/** Shows an item in a cell, or an empty cell. A tap explains it, unless it has its own `onClick`. */
export const setUIGroupItem = (
  item: BonuseItem | null | undefined,
  cell: GComponent<ItemCell>,
  onClick?: Click,
  isWithoutGlow = false,
): void => {
  if (item?.type === bonusType.equip) {
    setUIGroupEquip(item.proto.id, cell, onClick);
    return;
  }
  const { loader_icon, btn_frame, loader_back, img_count, label_count, loader_spine_item } = cell.parts;
  const face = item ? faceOf(item) : { quality: 1, icon: '', count: '' };
  const hasCount = face.count !== '' && face.count !== '0';
  if (loader_back) loader_back.url = picture(`daojuku_${face.quality}`);
  loader_icon.url = face.icon && picture(face.icon);
  if (label_count) {
    label_count.text = face.count;
    label_count.visible = hasCount;
    if (img_count) img_count.visible = hasCount;
  }
  const explain = item && (() => openAbove(tipOf(item), { bonuseItem: item, ...anchorOf(btn_frame) }));
  btn_frame.setClick(onClick ?? explain ?? undefined);
  const isRare = item?.type === bonusType.item && Number(item.proto.quality) > 4 && !isWithoutGlow;
  if (loader_spine_item) setGlow(loader_spine_item, isRare ? UI_EFF.loader_spine_item : undefined);
};

/** One thing more than there is room for makes all of them a little smaller, so that none is overlooked; many scroll. */
const smallest = 0.8;
const fitAcross = (list: GList): void => {
  if (!list.scrollPane?.horizontal) return;
  const [width, height] = [list.width * list.scaleX, list.height * list.scaleY];
  const share = width / list.fittingLength();
  const scale = share < 1 && share >= smallest ? share : 1;
  if (scale === list.scaleX) return;
  list.setScale(scale);
  list.setSize(width / scale, height / scale);
};

/** Fills a list each of whose rows holds such a cell. */
export const listItems = (
  list: GList<{ readonly group_item: { readonly kind: 'box'; readonly parts: ItemCell } }>,
  items: readonly BonuseItem[],
): void => {
  list.itemRenderer = (index, { parts }) => setUIGroupItem(items[index], parts.group_item);
  list.numItems = items.length;
  fitAcross(list);
};

/** A piece of equipment: one that a player has, or a row of the table. */
export interface EquipShown {
  readonly quality: Id;
  readonly level?: Id | undefined;
  readonly slot?: Id | undefined;
  /** The row that it is made after. */
  readonly cid?: Id | undefined;
  readonly icon?: string | undefined;
  readonly name?: string | undefined;
  /** Values of its attributes, joined by ",". */
  readonly attrs?: string | undefined;
}

type EquipCell = {
  readonly loader_icon: Loader;
  readonly btn_frame?: Button | undefined;
  readonly loader_back?: Loader | undefined;
  readonly label_count?: Text | undefined;
  readonly label_solt?: Text | undefined;
  readonly group_star?:
    | {
        readonly kind: 'box';
        readonly parts: { readonly con_star: { readonly kind: 'controller' } } & {
          readonly [K in `img_star${1 | 2 | 3 | 4 | 5}`]: Loader;
        };
      }
    | undefined;
  readonly loader_spine_item?: { readonly kind: 'skeleton' } | undefined;
};

/** Shows a piece of equipment with its level and stars. A tap compares it, unless it has its own `onClick`. */
export const setUIGroupEquip = (equipment: string | EquipShown, cell: GComponent<EquipCell>, onClick?: Click): void => {
  const equip = typeof equipment === 'string' ? LocaleData.getEquipProto(equipment) : equipment;
  const { loader_icon, btn_frame, loader_back, label_count, label_solt, group_star, loader_spine_item } = cell.parts;
  btn_frame?.setClick(onClick ?? (equip && (() => showEquipInfo(btn_frame, equip))) ?? undefined);
  if (group_star) group_star.visible = false;
  const level = equip && 'level' in equip ? equip.level : undefined;
  if (!equip || !level) {
    loader_spine_item?.freeSpine();
    if (loader_back) loader_back.url = picture('item_back0');
    for (const label of [label_count, label_solt]) if (label) label.text = '';
    loader_icon.url = '';
    return;
  }
  const grade = single(LocaleData.getEquipQualityProto(equip.quality));
  const star = Number(grade?.star ?? 0);
  const look = star || Number(equip.quality);
  const glow = new Map<string, string>(Object.entries(UI_EFF)).get(`equip_${Math.min(look, 15)}`);
  if (loader_spine_item) setGlow(loader_spine_item, Number(equip.quality) > 4 ? glow : undefined);
  const row = 'cid' in equip && equip.cid ? LocaleData.getEquipProto(equip.cid) : equip;
  loader_icon.url = picture(row?.icon ?? '');
  if (label_count) label_count.text = stringFormat(StrVal.COMMON.STR18, [level]);
  if (label_solt) label_solt.text = single(LocaleData.getSoltQualityProto(equip.slot))?.name ?? '';
  if (loader_back) loader_back.url = picture(`item_back${look}`);
  if (!group_star || !grade || !star) return;
  const { con_star, ...stars } = group_star.parts;
  group_star.visible = true;
  con_star.selectedIndex = Math.min(LocaleData.getEquipStarNumByStar(grade.id, star) - 1, 4);
  for (const image of Object.values(stars)) image.url = picture(`icon_level${star}`);
};

/** Explains a piece of equipment beside the object that shows it. Another player's comes with how their slots are refined. */
export const showEquipInfo = (anchor: GObject, equipInst: EquipShown, equipRefines?: readonly EquipRefine[]): void =>
  open('LyEquipTips', { equipInst, equipRefines, ...anchorOf(anchor) });

type HeadCell = { readonly loader_icon: Loader; readonly btn_frame: Button };

/** Shows a retainer's head. A tap explains the retainer, unless it has its own `onClick`. */
export const setUIEliteItem = (
  retainer: Id | { readonly id: string; readonly modelId: string } | null | undefined,
  cell: GComponent<HeadCell>,
  onClick?: Click,
  eliteInfo?: { readonly eliteLevel: number },
): void => {
  const { loader_icon, btn_frame } = cell.parts;
  const eliteProto = typeof retainer === 'object' ? retainer : LocaleData.getEliteMonsterProto(retainer);
  const avatar = LocaleData.getModelItem(eliteProto?.modelId)?.avatar;
  loader_icon.url = avatar ? picture(avatar) : '';
  const explain = eliteProto && (() => openAbove('LyEliteTips', { eliteProto, eliteInfo, ...anchorOf(btn_frame) }));
  btn_frame.setClick(onClick ?? explain ?? undefined);
};

/** What a small tip says of a skill or a buff. */
export interface DescTip {
  readonly name: string;
  readonly level: string;
  readonly desc: string;
}

/** Has a tap on a cell show a text beside it. */
export const setUIDescTipItem = (cell: GComponent<{ readonly btn_frame: Button }>, descTip?: DescTip | null): void => {
  const { btn_frame } = cell.parts;
  btn_frame.setClick(descTip ? () => openAbove('LyMonsTowerBuffTips', { descTip, ...anchorOf(btn_frame) }) : undefined);
};

/** What something costs, and whether the player has it. */
export const setNeedItemGroup = (
  cost: GComponent<{ readonly loader_item: Loader; readonly label_number: Text }>,
  iconUrl: string,
  held: Id,
  needed: Id,
): void => {
  cost.parts.loader_item.url = iconUrl;
  cost.parts.label_number.text = getEnoughColorString(Number(held) >= Number(needed), `${held}/${needed}`);
};
