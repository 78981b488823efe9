import * as platform from '../../foundation/platform';
import { setUIGroupItem } from '../../foundation/ui/cells';
import { getBonuseItemsByBonusesId, showItemReward } from '../../foundation/ui/rewards';
import { open, statics } from '../../foundation/views';
import { LocaleData } from '../../state/LocaleData';
import { model, type PetScreen, player } from './pets';

/** The pets' own entry of the week card. */
const petEntry = 3;
/** Their place among the life cards. */
const petLifeCard = 1;

/** What the cards of the player give today and can be taken here. */
export const showCards = (screen: PetScreen): void => {
  showWeekCard(screen);
  showPetCard(screen);
};

/** What the week card has for pets today. */
const weekEntry = (): { readonly id: number } | null | undefined =>
  platform.isBinaryExamine() ? undefined : statics('LyPayUniteWeekCard')?.unitxWeekTakeData?.(petEntry);

const showWeekCard = (screen: PetScreen): void => {
  const { group_left } = screen.parts.group_pet.parts;
  const entry = weekEntry();
  const row = entry && LocaleData.getPayWeekCard(entry.id);
  group_left.visible = Boolean(row);
  if (!entry || !row) return;
  const take = () =>
    screen.ask('takeWeekCard', { id: entry.id }, ({ bonusesArr }) => {
      showCards(screen);
      showItemReward({ bonuseString: model().bonusesResultsToString(bonusesArr) });
    });
  const tap = row.isFree === '1' ? () => open('LyPayUniteWeekCard', { type: 1 }) : take;
  setUIGroupItem(getBonuseItemsByBonusesId(row.bonuses)[0], group_left.parts.GroupItem, tap);
};

const showPetCard = (screen: PetScreen): void => {
  const { group_right } = screen.parts.group_pet.parts;
  const { petCard, petCardTake } = player();
  const row = LocaleData.getRows('Pay.compositeLifeCard')[petLifeCard];
  group_right.visible = petCard !== 0 && petCardTake !== 1 && row !== undefined;
  if (!group_right.visible) return;
  setUIGroupItem(getBonuseItemsByBonusesId(row?.bonuses ?? '')[0], group_right.parts.GroupItem, () =>
    screen.ask('takePetCard', {}, ({ bonusesResult }) => {
      showCards(screen);
      showItemReward({ bonuseString: model().bonusesResultsToString([bonusesResult]) });
    }),
  );
};
