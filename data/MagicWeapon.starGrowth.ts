/*
 * Gives each treasure ten rows, one a star, with attributes that follow from its id and quality,
 * and a price from `costOf`.
 */
import { type Formula, range } from '../tools/tables/formula';

/** Health, attack, defense, agility. */
const WORTH = [14, 2, 1, 1];

/** The first stars cost the treasure's own fragments, the others dust of its quality. */
const costOf = (treasure: number, quality: number, star: number) =>
  star < 5
    ? { starlevel_cost_item: treasure + 5000, starlevel_cost_amount: 20 * star }
    : { starlevel_cost_item: 120061 - quality, starlevel_cost_amount: star < 10 ? 20 * (star - 4) : 0 };

const stars: Formula = read =>
  read('MagicWeapon.treasureShapeDescription').flatMap(treasure => {
    // Cells are text; without Number, `treasure + 5000` in `costOf` would join digits instead of
    // adding. The remainder by 4 ties both attribute types to their place in `WORTH`.
    const id = Number(treasure.id);
    const quality = Number(treasure.quality);
    return range(1, 10).map(star => {
      // Rises by a fifth a star, from 1 at the first to 2.8 at the tenth.
      const bonus = 1 + (star - 1) / 5;
      return {
        treasure_id: id,
        starlevel: star,
        basic_attribute_type_1: 5 + (id % 4),
        basic_attribute_value_1: ((quality - 2) * star) / 10,
        basic_attribute_type_2: 50 + (id % 4),
        basic_attribute_value_2: (quality - 2) * star * (star + 1) * (WORTH[id % 4] ?? 0),
        activity_type: 1 + (id % 10),
        activity_bonus_type: 40 + (id % 2),
        activity_bonus_value: bonus,
        stackable_bonus_value: bonus,
        instant_bonus_value: bonus,
        ...costOf(id, quality, star),
      };
    });
  });
export default stars;
