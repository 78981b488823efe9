// Pictures of the events: the siege's cities and field, posters, banners, the clan's courtyard, the battlefield of the eight wilds, maps, wheels.

import { air } from './air';
import { cities } from './cities';
import { clanYard } from './clanYard';
import { eightWilds } from './eightWilds';
import { festivals } from './festivals';
import { frames } from './frames';
import { gatherings } from './gatherings';
import { isle } from './isle';
import { rebirth } from './rebirth';
import { siegeField } from './siegeField';
import { siegeWeapons } from './siegeWeapons';
import { veinChart } from './veinChart';
import { wheels } from './wheels';

const albums = [
  cities,
  siegeWeapons,
  frames,
  festivals,
  gatherings,
  air,
  rebirth,
  clanYard,
  eightWilds,
  isle,
  veinChart,
  wheels,
  siegeField,
];
/** Each gives the SVG text; where one stands twice on a page, each takes a prefix of its own. */
export const pictures: Readonly<Record<string, (prefix?: string) => string>> = Object.assign({}, ...albums.map(({ pictures }) => pictures));
export const sizes: Readonly<Record<string, readonly [width: number, height: number]>> = Object.assign(
  {},
  ...albums.map(({ sizes }) => sizes),
);
