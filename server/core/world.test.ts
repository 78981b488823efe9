/*
 * Saves worlds to text and loads them again to check how `shelf` upgrades notes: missing top-level
 * fields are filled in, and each step runs once, counted by the version saved with the notes.
 */
import { expect, test } from 'vitest';
import { shelf, World } from './world';

interface Siege {
  round: number;
  readonly cities: { readonly name: string; gates: number }[];
}
const freshSiege = (): Siege => ({ round: 0, cities: [{ name: 'new', gates: 3 }] });
const addGates = ({ cities }: Siege) => {
  for (const city of cities) city.gates ??= 1;
};
const doubleGates = ({ cities }: Siege) => {
  for (const city of cities) city.gates *= 2;
};

test('notes of an older game get what they lack, and go through each new step once', () => {
  const reload = (world: World) => World.load(world.save());
  const old = new World();
  // Without steps no version is stored, and a later load counts that as 0.
  shelf('siege', () => ({ cities: [{ name: 'old' }] }))(old);
  const later = reload(old);
  expect(shelf('siege', freshSiege, [addGates])(later)).toMatchObject({ round: 0, cities: [{ name: 'old', gates: 1 }] });

  const siegeOf = (world: World) => shelf('siege', freshSiege, [addGates, doubleGates])(world).cities;
  const latest = reload(later);
  // Saved at version 1, the notes skip addGates and take only doubleGates: 1 * 2 = 2.
  expect(siegeOf(latest)).toEqual([{ name: 'old', gates: 2 }]);
  // At version 2 no step is left; doubling again would give 4.
  expect(siegeOf(reload(latest))).toEqual([{ name: 'old', gates: 2 }]);
  // What begins with all of them takes none.
  const fresh = new World();
  siegeOf(fresh);
  expect(siegeOf(reload(fresh))).toEqual([{ name: 'new', gates: 3 }]);
});
