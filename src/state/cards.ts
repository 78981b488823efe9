/*
 * Looks up what the month and life cards grant, in two ways: by card alone, whether or not the
 * player holds it, and by what is held at the moment. The rows come from the card table, while the
 * player's model decides which cards are held and which treasures count towards the gifts. A
 * benefit row can then be turned into bonus items.
 */
import { giftsOfCard } from '../tables/cards';
import { SYSYTEM_ID } from '../vocabulary/constants/systems';
import { MonthCardItemType, MonthCardType } from '../vocabulary/enums';
import { GameServerData } from './GameServerData';
import { type BonuseItem, getBonuseItem } from './rewards';
import { tables } from './tables';

type Benefit = ReturnType<typeof tables.getPayOtherCardItems>[number];

export const benefitsOf = (card: MonthCardType): readonly Benefit[] => tables.getPayOtherCardItems(card);

export const getMonthCardGiveDailyItem = (card: MonthCardType, kind: MonthCardItemType): Benefit | undefined =>
  benefitsOf(card).find(({ ptype }) => ptype === kind);

/** What a card gives, with what the player's treasures add to it. */
export const getMonthCardGiveBonuseItems = (card: MonthCardType, kind: MonthCardItemType): BonuseItem[] => {
  const benefit = getMonthCardGiveDailyItem(card, kind);
  return benefit ? giftsOf(benefit) : [];
};

export const giftsOf = (benefit: Benefit): BonuseItem[] => {
  const model = GameServerData.getInstance();
  // The system check comes first, so a treasure adds nothing while its system is not activated.
  const hasTreasure = (id: number) => model.isActivationSys(SYSYTEM_ID.magicWeapon) && model.getMagicWeaponInst(id) !== undefined;
  return giftsOfCard(benefit, hasTreasure).map(({ type, protoId, count }) => getBonuseItem(type, undefined, protoId || undefined, count));
};

/** A benefit that the player enjoys now, if any card that they hold gives it. */
export const getMonthLifeCardActiveItem = (kind: MonthCardItemType, card?: MonthCardType): Benefit | undefined => {
  const model = GameServerData.getInstance();
  const isHeld = (type: string) => (type === MonthCardType.Month ? model.isHaveMonthCard() : model.isHaveLifeCard());
  // With no card named, the first matching row in table order wins: a player who holds both cards
  // gets one row, not a sum.
  return tables.getPayOtherCardItems().find(({ type, ptype }) => ptype === kind && (card === undefined || type === card) && isHeld(type));
};

/** How many arena tokens can be held. */
export const getDuelItemLimitCount = (): number => {
  // Each card is asked for separately so that both counts add up. A card that is not held gives 0:
  // a base limit of 10 with 5 from the month card alone makes 15.
  const more = (card: MonthCardType) => Number(getMonthLifeCardActiveItem(MonthCardItemType.duel_item, card)?.count ?? 0);
  return Number(tables.getEvolutionRoot().duelItemDropLimit) + more(MonthCardType.Month) + more(MonthCardType.Life);
};
