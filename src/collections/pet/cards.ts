import { showLifeCardGift, showWeekCardGift } from '../../shared/ui/dailyGifts';
import { type PetScreen, player } from './pets';

/** The pets' own entry of the week card. */
const petEntry = 3;

/** What the cards of the player give today and can be taken here. */
export const showCards = (screen: PetScreen): void => {
  const { group_left, group_right } = screen.parts.group_pet.parts;
  const { petCard, petCardTake } = player();
  const again = () => showCards(screen);
  showWeekCardGift(screen, group_left, petEntry, again);
  showLifeCardGift(screen, group_right, 'takePetCard', petCard !== 0 && petCardTake !== 1, again);
};
