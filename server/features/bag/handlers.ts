/*
 * Opens chests, uses items and merges material. Opening and using go the same way: findItems
 * checks the stack, the gains are worked out, needRoom checks them against the bag, and only then
 * does takeStack remove the items and giveGains hand out the rest. A refusal ends the request at
 * once, so this order keeps a player from losing items for nothing.
 */
import { itemtype } from '../../../src/vocabulary/constants/items';
import { type Context, handlers, refuse } from '../../core/handlers';
import { give, needRoom, take, takeStack } from '../../player/bag';
import { drawGains, giveGains } from '../../player/rewards';
import { needSystem } from '../../player/systems';

/** What so many of a stack are, when there are as many. */
const findItems = ({ player, tables }: Context, instId: number, count: number) => {
  const item = player.info.items.find(({ id }) => id === instId) ?? refuse('item_not_exist');
  if (item.count < count) refuse('item_num_no_enough');
  return tables.find('Items.item', 'id', item.protoId) ?? refuse('item_not_exist');
};

interface Choice {
  readonly index: number;
  readonly count: number;
}

/** One reward a chest, as the player has chosen them. */
const readChoices = (rewards: readonly string[], count: number, choices: readonly Choice[] = []): readonly string[] => {
  // Without a list of choices the sum is 0, so opening chosen chests that way is refused.
  if (choices.reduce((sum, choice) => sum + choice.count, 0) !== count) refuse('item_chest_choose_error');
  // Indexes count from 1: index 2 with count 6 gives the second reward six times, while 0 or a
  // place past the end is refused.
  return choices.flatMap(choice => new Array<string>(choice.count).fill(rewards[choice.index - 1] ?? refuse('item_chest_choose_error')));
};

export const bag = handlers({
  openChest(context, { instId, count, chestSelectArr }) {
    const { server, player } = context;
    const { subType, data, limitation } = findItems(context, instId, count);
    const isChosen = subType === itemtype.chooseChest;
    if (!isChosen && subType !== itemtype.randomChest) refuse('item_not_chest');
    // A limitation of 0 or an empty one asks for no system.
    if (Number(limitation)) needSystem(player, Number(limitation));
    const rewards = isChosen ? readChoices(data.split(','), count, chestSelectArr) : new Array<string>(count).fill(data);
    const gains = rewards.flatMap(reward => drawGains(server, reward));
    needRoom(player, gains);
    const itemRemoves = takeStack(player, instId, count);
    return { itemRemoves, bonusesResult: giveGains(server, player, gains) };
  },

  /** Items that stand for a value, some for more than one of it, or hold a fixed reward. */
  useitem(context, { instId, count }) {
    const { server, player } = context;
    const { subType, data, value } = findItems(context, instId, count);
    const isValue = subType === itemtype.playerAttr;
    if (!isValue && subType !== itemtype.fixedChest) refuse('item_cannot_use');
    // With 5 in data, three items are worth 15; empty data or 0 counts as 1. A fixed reward is
    // drawn once for each item.
    const gains = isValue
      ? [{ type: value, protoId: 0, count: count * (Number(data) || 1) }]
      : Array.from({ length: count }, () => drawGains(server, data)).flat();
    needRoom(player, gains);
    const itemRemoves = takeStack(player, instId, count);
    return { itemRemoves, effectResult: { bonusesResultArr: [giveGains(server, player, gains)] } };
  },

  mergeItem({ server, player, tables }, { mergeId, count }) {
    const recipe = tables.find('ItemMerge.item', 'id', mergeId) ?? refuse('param_error');
    if (count < 1) refuse('param_error');
    // Material goes first, so a shortage ends the request before anything is given.
    const itemRemoves = take(player, Number(recipe.itemId), count * Number(recipe.count));
    return { itemInserts: give(server, player, Number(recipe.mergeItemId), count), itemRemoves };
  },
});
