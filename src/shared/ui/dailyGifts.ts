import { open, statics } from '../../foundation/views';
import type { itemCell } from '../../kit/common/cells.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { getBonuseItemsByBonusesId, showBonusesResult, showItemReward } from '../../state/rewards';
import type { ViewLayer } from '../ViewLayer';
import { setUIGroupItem } from './cells';

/** Where something waits that a card gives today. */
type Place = GComponent<{ readonly GroupItem: { readonly kind: 'box'; readonly parts: PartsOf<typeof itemCell> } }>;
type Screen = Pick<ViewLayer, 'ask'>;

/** Shows the first thing of a reward, or nothing at all. */
const showGift = (place: Place, bonuses: string | undefined, take: () => void): void => {
  place.visible = bonuses !== undefined;
  if (bonuses !== undefined) setUIGroupItem(getBonuseItemsByBonusesId(bonuses)[0], place.parts.GroupItem, take);
};

const weekEntry = (entryId: number): { readonly id: number } | undefined => statics('LyPayUniteWeekCard')?.unitxWeekTakeData(entryId);

/** What the week card has for a screen today, by the number of its entry. `taken` hears when it was taken. */
export const showWeekCardGift = (screen: Screen, place: Place, entryId: number, taken: () => void): void => {
  const entry = weekEntry(entryId);
  const row = entry && LocaleData.getPayWeekCard(entry.id);
  showGift(place, row?.bonuses, () => {
    if (row?.isFree === '1') open('LyPayUniteWeekCard', { type: 1 });
    else if (entry)
      screen.ask('takeWeekCard', { id: entry.id }, ({ bonusesArr }) => {
        taken();
        showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString(bonusesArr) });
      });
  });
};

/** What a life card gives each day: its place among them, and the request that takes it. */
const lifeCards = {
  takeEliteMonsterCardCard: 0,
  takePetCard: 1,
  takeTheurgyCard: 2,
} as const;

export const showLifeCardGift = (
  screen: Screen,
  place: Place,
  request: keyof typeof lifeCards,
  isWaiting: boolean,
  taken: () => void,
): void => {
  const row = isWaiting ? LocaleData.getRows('Pay.compositeLifeCard')[lifeCards[request]] : undefined;
  showGift(place, row?.bonuses, () =>
    screen.ask(request, {}, ({ bonusesResult }) => {
      taken();
      showBonusesResult(bonusesResult);
    }),
  );
};
