/** What drifts behind the panels of a place, so that it breathes: `air('petals')` comes right after the picture of the place. */
import type { Element, Move, Place } from '../draft';
import { always, frame, layout, picture, use } from '../pieces';

type Way = readonly [from: number, to: number];
interface Flight {
  /** Where it hangs in the layout. */
  readonly x: number;
  readonly y: number;
  /** From there, beyond one edge of the screen and beyond the other. */
  readonly across: Way;
  readonly down: Way;
  readonly seconds: number;
  readonly turn?: Way;
  readonly scale?: number;
}

/** Each flies for itself. It is already on its way when the place is entered: how far, says the place where it hangs. */
const flying = (look: string, flights: readonly Flight[]) =>
  Object.fromEntries(
    flights.flatMap(({ x, y, across, down, seconds, turn = [0, 0], scale = 1 }, index): (readonly [string, Element])[] => {
      const of = `thing${index}`;
      const begun = down[0] === down[1] ? -across[0] / (across[1] - across[0]) : -down[0] / (down[1] - down[0]);
      const at = (way: Way): number => way[0] + (way[1] - way[0]) * begun;
      const rest = seconds * (1 - begun);
      const leg = (time: Way, part: (way: Way) => Way): Move => ({ of, time, x: part(across), y: part(down), turn: part(turn) });
      return [
        [of, picture(look, { x, y, scale, through: true, keep: ['start', 'start'] })],
        [
          `flight${index}`,
          always(
            -1,
            leg([0, rest], way => [at(way), way[1]]),
            leg([rest, seconds], way => [way[0], at(way)]),
          ),
        ],
      ];
    }),
  );

const sky = { width: 750, height: 1334, through: true } as const;
/** The tallest screens are so high. */
const tall = 1720;

const cloudRow = (x: number, y: number, seconds: number, scale: number): Flight => ({
  ...{ x, y, seconds, scale },
  across: [-x - 380, 790 - x],
  down: [0, 0],
});
export const clouds = layout(
  'CCommon',
  'AirClouds',
  frame(sky, flying('air_cloud', [cloudRow(60, 150, 74, 1), cloudRow(360, 330, 56, 0.7), cloudRow(210, 520, 92, 1.2)])),
);

const petal = (x: number, y: number, seconds: number, scale: number): Flight => ({
  ...{ x, y, seconds, scale },
  across: [(-y * 240) / tall, 240 - (y * 240) / tall],
  down: [-y - 60, tall - y],
  turn: [0, 540],
});
export const petals = layout(
  'CCommon',
  'AirPetals',
  frame(
    sky,
    flying('air_petal', [
      ...[petal(60, 60, 24, 1), petal(420, 250, 21, 0.8), petal(200, 440, 27, 1.1), petal(610, 640, 23, 0.9)],
      ...[petal(90, 830, 20, 0.8), petal(500, 1020, 29, 1.2), petal(330, 1220, 25, 1)],
    ]),
  ),
);

const lamp = (x: number, y: number, seconds: number, scale: number): Flight => ({
  ...{ x, y, seconds, scale },
  across: [-30, 30],
  down: [tall - y, -y - 110],
});
export const lanterns = layout(
  'CCommon',
  'AirLanterns',
  frame(sky, flying('air_lantern', [lamp(70, 300, 46, 0.8), lamp(590, 180, 58, 0.6), lamp(500, 520, 40, 1), lamp(170, 760, 52, 0.9)])),
);

const kinds = { clouds, petals, lanterns };
/** Where a place scrolls, `style` hangs it into it. */
export const air = (kind: keyof typeof kinds, style: Place = { at: 'fill' }): Element => use(kinds[kind], { through: true, ...style });
