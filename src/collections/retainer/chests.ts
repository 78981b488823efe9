/** The chests that stand along the way of tea. */
import type { EliteMonsterSpecialguarantees } from '#generated/tables';
import { openAbove } from '../../foundation/views';
import type { GComponent } from '../../kit/GComponent';
import type { GObject } from '../../kit/GObject';
import { getItemIconUrl } from '../../shared/ui/cells';
import { anchorOf } from '../../shared/ui/places';
import type { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItem, showBonusesResult } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';

/**
 * A row of the table: its id tells the server which chest is meant, while its icon is an item id
 * that also gives the picture, the quality and the tip.
 */
export type Chest = EliteMonsterSpecialguarantees;
/**
 * Only these two loaders are needed, so cells of different layouts can show a chest.
 */
type Cell = { readonly loader_back: { readonly kind: 'loader' }; readonly loader_icon: { readonly kind: 'loader' } };

/**
 * A function, so that the table is read when a screen asks and not while modules load.
 */
export const milestones = () => LocaleData.getRows('EliteMonster.specialguarantees');

export const showChestIcon = (cell: GComponent<Cell>, { icon }: Chest): void => {
  cell.parts.loader_back.url = `ui://CCommon/item_back${LocaleData.getItemProto(icon)?.quality}`;
  cell.parts.loader_icon.url = getItemIconUrl(icon);
};

/**
 * The chest is explained as one piece of its icon's item, with the tip anchored to the tapped
 * cell.
 */
export const explainChest = ({ icon }: Chest, cell: GObject): void =>
  openAbove('LyItemTips', { bonuseItem: getBonuseItem(bonusType.item, undefined, icon, 1), ...anchorOf(cell) });

/** Opens an earned chest; in some the player has chosen who waits. */
export const openChest = (screen: Pick<ViewLayer, 'ask'>, { id }: Chest, eliteMonsterProtoId: string | undefined, done: () => void): void =>
  screen.ask('openSpecialguarantees', { itemId: id, ...(eliteMonsterProtoId && { eliteMonsterProtoId }) }, ({ itemInserts }) => {
    // The caller catches up first, and the rewards are shown after that.
    done();
    showBonusesResult({ inserts: itemInserts });
  });
