/** The yard of the agency: a road for each load of goods, from the own gate to the wilderness, and the cart that it lies on. */
import { at, deep, fill, line, oval } from './kit/hand';
import { P, svg } from './kit/style';

const sand = '#e8d3a4';
const rut = '#bd9a64';
const wood = '#a8713c';

/** Lies flat on the ground, so that it is wider than high. */
const stone = (x: number, y: number, size: number): string =>
  oval('#a58d68', x, y + 1.5, size, size * 0.6) + oval('#d3bf97', x, y, size, size * 0.55);
const tuft = (x: number, y: number): string =>
  fill(
    '#7f9a4d',
    `M${x - 9},${y}Q${x - 8},${y - 9} ${x - 12},${y - 13}Q${x - 4},${y - 9} ${x - 2},${y - 4}Q${x},${y - 13} ${x + 2},${y - 17}Q${x + 4},${y - 9} ${x + 4},${y - 4}Q${x + 8},${y - 9} ${x + 13},${y - 11}Q${x + 9},${y - 5} ${x + 9},${y}Z`,
  );

/** A pennant at the end of the road. */
const pennant = (x: number, color: string, side: 1 | -1): string => {
  const cloth = `M${x},20H${x + side * 34}L${x + side * 25},33L${x + side * 34},46H${x}Z`;
  return (
    oval('#6b4f2c', x, 92, 13, 4, ' opacity=".35"') +
    line(deep(wood, 0.6), 7, `M${x},14V92`) +
    line('#c98f52', 3, `M${x - 1},15V90`) +
    fill(deep(color, 0.5), cloth, ' transform="translate(0 2)"') +
    fill(color, cloth) +
    line('#ffe6a8', 2, `M${x + side * 6},26H${x + side * 22}M${x + side * 6},40H${x + side * 22}`) +
    oval(P.gold, x, 12, 5)
  );
};

/** 702 x 108. No two neighbours have their stones and grass at the same places: `along` moves them. */
const road = (along: number) => (): string => {
  const far = (x: number): number => 70 + ((x + along) % 560);
  const edge = 'M22,52Q120,46 230,50T470,48T680,52Q698,54 698,74Q698,96 678,98Q560,103 430,99T200,101T24,98Q4,95 4,74Q4,54 22,52Z';
  const ruts = (y: number): string => `M30,${y}Q180,${y - 3} 340,${y}T672,${y}`;
  return svg(
    702,
    108,
    fill('#6b4f2c', edge, ' opacity=".3" transform="translate(0 5)"') +
      fill(sand, edge) +
      line('#f6e8c6', 3, 'M24,56Q120,50 230,54T470,52T678,56', ' opacity=".8"') +
      line(rut, 4, ruts(70) + ruts(88), ' opacity=".55"') +
      line(rut, 2, 'M120,79h12M260,80h9M402,78h14M548,80h10', ' opacity=".5"') +
      [
        [92, 99, 6],
        [104, 102, 4],
        [318, 101, 5],
        [486, 50, 5],
        [596, 100, 7],
      ]
        .map(([x = 0, y = 0, size = 0]) => stone(far(x), y, size))
        .join('') +
      tuft(far(168), 54) +
      tuft(far(420), 104) +
      tuft(far(540), 54) +
      pennant(26, P.jade, 1) +
      pennant(676, P.vermilion, -1),
  );
};

/** 156 x 60: the bed of a cart, seen from its side. */
const cart = (): string => {
  const wheel = (x: number): string =>
    oval(P.ink, x, 38, 20) +
    oval(wood, x, 38, 17) +
    oval('#ecd2a0', x, 38, 12) +
    line(
      deep(wood, 0.3),
      3,
      [0, 1, 2]
        .map(
          spoke =>
            `M${[at(13, (spoke * Math.PI) / 3), at(-13, (spoke * Math.PI) / 3)].map(([dx, dy]) => `${x + Number(dx)},${38 + Number(dy)}`).join('L')}`,
        )
        .join(''),
    ) +
    oval(P.gold, x, 38, 4.5);
  return svg(
    156,
    60,
    oval('#6b4f2c', 78, 55, 66, 5, ' opacity=".35"') +
      line(P.ink, 10, 'M8,24H148') +
      line('#c98f52', 6, 'M8,24H148') +
      fill(P.ink, 'M20,4H136V30H20Z') +
      fill(wood, 'M23,7H133V27H23Z') +
      fill('#c98f52', 'M23,7H133V13H23Z') +
      line(deep(wood, 0.5), 2, 'M50,7V27M78,7V27M106,7V27') +
      wheel(46) +
      wheel(110),
  );
};

export const yardPictures: Readonly<Record<string, () => string>> = {
  escort_road_1: road(0),
  escort_road_2: road(190),
  escort_road_3: road(350),
  escort_cart: cart,
};
