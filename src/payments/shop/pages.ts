import { nToFStr } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { Layout, PartsOf } from '../../kit/parts';
import { UIPackage } from '../../kit/UIPackage';
import { getItemIconUrl } from '../../shared/ui/cells';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { PayExquisitePage } from '../../vocabulary/enums';
import type { LyPayExquisite } from './LyPayExquisite';
import type { recharge } from './recharge.ui';

/** What the shop and its pages are opened with. */
export interface ShopParams {
  /** A `PayExquisitePage`. */
  readonly page?: number;
  /** The card that comes to the front, or the currency that is shown. */
  readonly type?: string;
  /** The fund that is shown. */
  readonly payOtherType?: string;
}

type Parts = PartsOf<typeof recharge>;
/** All pages show the player's money; some also the next reward for spending it. */
export type Head = Pick<Parts, 'group_value_chance' | 'group_value_stone'> & Partial<Pick<Parts, 'group_leichong'>>;

/** A page while it is open. Its timers belong to its panel, and end with it. */
export interface ShopPage {
  readonly panel: GComponent<Head>;
  /** Shows everything as it is now. */
  redraw(): void;
  /** What it has asked of others ends here. */
  leave?(): void;
}

/** Puts the panel of a page behind the bar at the foot, as large as the screen. */
export const placePanel = <L extends Layout>(shop: LyPayExquisite, name: string): GComponent<PartsOf<L>> => {
  const screen = shop.getUiPanel();
  const panel = UIPackage.createObject<L>('LyPayExquisite', name);
  panel.setSize(screen.width, screen.height);
  return screen.addChildAt(panel, 0);
};

export const showMoney = ({ parts }: GComponent<Head>): void => {
  const { chance, stone } = GameServerData.getInstance().getPlayerFullInfo().base;
  parts.group_value_chance.parts.label_count.text = chance;
  parts.group_value_stone.parts.label_count.text = nToFStr(stone);
};

/** The head of a page. From the other pages of a shop, the vouchers lead to where they are sold. */
export const initHead = (panel: GComponent<Head>, shop?: LyPayExquisite): void => {
  const { group_value_chance, group_value_stone } = panel.parts;
  group_value_stone.parts.loader_icon.url = getItemIconUrl(bonusType.stone);
  if (shop) group_value_chance.onClick(() => shop.turnTo(PayExquisitePage.RECHARGE));
  showMoney(panel);
};
