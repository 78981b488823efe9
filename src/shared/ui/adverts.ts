import { showMsgTip } from '../../foundation/flow';
import { doSdkRewardVideoAD } from '../../foundation/platform/extras';
import { getMonthLifeCardActiveItem } from '../../state/cards';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { MonthCardItemType } from '../../vocabulary/enums';

/** Shows an advert, unless a card spares it the player. `done` hears only of success, and only while the view is open. */
export const watchAdvert = (view: { readonly isDisposed: boolean }, done: () => void): void =>
  doSdkRewardVideoAD(errmsg => {
    if (view.isDisposed) return;
    if (errmsg === undefined) done();
    else showMsgTip(errmsg);
  }, getMonthLifeCardActiveItem(MonthCardItemType.skip_ad));

/** How many adverts are worth something today, and how many of them are left: `kind` is a row of the Ad table. */
export const advertsToday = (kind: string): { readonly left: number; readonly most: number } => {
  const most = Number(LocaleData.getAdXml(kind)?.count ?? 0);
  return { left: most - (GameServerData.getInstance().getAdData(kind)?.count ?? 0), most };
};
