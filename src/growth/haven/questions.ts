/*
 * Lays two questions over a view: one before jade is spent on new goods, one that offers new goods
 * for an advert. Each panel belongs to its call and sends its request through the view; declining
 * just disposes of the panel.
 */
import { watchAdvert } from '../../shared/ui/adverts';
import { getItemIconUrl, setNeedItemGroup } from '../../shared/ui/cells';
import { layOver } from '../../shared/ui/places';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import type { adRefresh, refresh } from './LyHaven.ui';

/** Asks before jade is spent on new goods. `silence` hears whether the player wants to be asked again. */
export const askToRefresh = (view: ViewLayer, price: number, silence: (isSilenced: boolean) => void): void => {
  const panel = layOver<typeof refresh>(view.getUiPanel(), 'LyHaven', 'group_refreshHaven');
  const { group_needItem, btn_gou, btn_close, btn } = panel.parts.main.parts;
  const close = () => panel.dispose();
  // Sets the jade in hand against the price. The price is for display here, as the request does
  // not carry it.
  setNeedItemGroup(group_needItem, getItemIconUrl(bonusType.stone), GameServerData.getInstance().getValueTypeCount(bonusType.stone), price);
  // Reported on each click, so the choice counts even if the player then declines.
  btn_gou.onClick(() => silence(btn_gou.selected));
  btn.onClick(() => view.ask('refreshHavenResource', {}, close));
  btn_close.onClick(close);
  panel.parts.btn_backMask.onClick(close);
};

/** Offers something rare for watching an advert. */
export const offerAdvert = (view: ViewLayer): void => {
  const panel = layOver<typeof adRefresh>(view.getUiPanel(), 'LyHaven', 'group_adRefresh');
  const { btn_sure, btn_ad, btn_close } = panel.parts.main.parts;
  const close = () => panel.dispose();
  // The request waits for watchAdvert to call back, and the panel stays until that request is
  // answered.
  btn_ad.onClick(() => watchAdvert(view, () => view.ask('refreshHavenResourceByAds', {}, close)));
  for (const button of [btn_sure, btn_close, panel.parts.btn_backMask]) button.onClick(close);
};
