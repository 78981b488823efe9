import type { GButton } from '../../kit/GButton';
import type { GTextField } from '../../kit/GTextField';

const rgb = (red: number, green: number, blue: number): number => (red << 16) | (green << 8) | blue;
/** Six hexadecimal digits, for colour tags inside texts. */
export const toHex = (color: number): string => color.toString(16).padStart(6, '0');

const qualities = [
  rgb(248, 115, 55),
  rgb(114, 116, 106),
  rgb(89, 139, 39),
  rgb(47, 102, 159),
  rgb(106, 56, 139),
  rgb(164, 81, 32),
  rgb(132, 31, 31),
  rgb(137, 114, 8),
  rgb(29, 143, 185),
  rgb(0, 173, 193),
  rgb(56, 64, 241),
  rgb(107, 58, 255),
  rgb(190, 82, 7),
  rgb(250, 55, 55),
  rgb(184, 163, 18),
] as const;

/** Colour of a quality on paper. */
export const getQualityColor = (quality: string | number): number => qualities[Number(quality)] ?? qualities[0];

const tints = [
  '',
  '#E7E7E7',
  '#B6F279',
  '#61A8F1',
  '#C576F8',
  '#F9A73D',
  '#E9502C',
  '#FCF35B',
  '#66D6FF',
  '#4ED2A4',
  '#608bff',
  '#c593d4',
  '#f08253',
  '#ea5252',
  '#afebbc',
  '#fab6e4',
];
/** The same on dark ground, for colour tags. */
export const getQualityColor2 = (quality: string | number): string => tints[Number(quality)] || '#d86cfb';

const plain = ['', '#598b27', '#2f669f', '#6a388a', '#904a44', '#862017'];
export const getQualityColor1 = (quality: string | number): string => plain[Number(quality)] ?? '';

const arts: Readonly<Record<string, readonly [number, number]>> = {
  1: [rgb(156, 221, 123), rgb(89, 139, 39)],
  2: [rgb(137, 207, 249), rgb(47, 120, 159)],
  3: [rgb(205, 180, 255), rgb(106, 56, 138)],
};
/** The name of an art on its pale card: light letters with a deep edge, which makes them readable there. */
export const setTheurgyNameColor = (label: GTextField, quality: string | number): void => {
  [label.color, label.strokeColor] = arts[quality] ?? [rgb(255, 194, 82), rgb(140, 68, 29)];
  label.stroke = 3;
};

/** How bright letters on paper may be, from 0 to 1. */
const brightest = 0.115;
const gamma = 2.2;
/** The same colour, as deep as it takes to be read on paper. */
export const deepened = (color: number): number => {
  const parts = [color >> 16, (color >> 8) & 255, color & 255];
  const [red = 0, green = 0, blue = 0] = parts.map(part => (part / 255) ** gamma);
  const share = Math.min(1, (brightest / (0.2126 * red + 0.7152 * green + 0.0722 * blue)) ** (1 / gamma));
  return parts.reduce((sum, part) => sum * 256 + Math.round(part * share), 0);
};
/** A text whose colour tags are meant for dark ground, on paper. */
export const withDeepTags = (text: string): string =>
  text.replace(/(?<=\[color=#)[\da-f]{6}/gi, color => toHex(deepened(Number.parseInt(color, 16))));
/** For colours that the game gives, on paper. */
export const setPaleColor = (label: GTextField, color: number): void => {
  label.tone = deepened;
  label.color = color;
};

const pick = (colours: Readonly<Record<number, number>>, key: string | number, other: number): number => colours[Number(key)] ?? other;

export const getRankColor = (rank: string | number): number =>
  pick({ 1: rgb(193, 114, 43), 2: rgb(131, 110, 199) }, rank, rgb(76, 127, 195));
export const getRankBonuseColor = (rank: string | number): number =>
  pick({ 1: rgb(212, 132, 27), 2: rgb(180, 131, 255), 3: rgb(113, 171, 210) }, rank, rgb(103, 118, 92));

/** Enough, and not enough. */
const enough: Readonly<Record<number, readonly [number, number]>> = {
  1: [rgb(39, 255, 136), rgb(230, 60, 22)],
  2: [rgb(0, 0, 0), rgb(128, 128, 128)],
  3: [rgb(0, 0, 0), rgb(230, 34, 34)],
};
export const getEnoughColor = (isEnough: boolean, style = 0): number =>
  (enough[style] ?? [rgb(43, 132, 28), rgb(213, 48, 38)])[isEnough ? 0 : 1];
export const getEnoughColorToHEX = (isEnough: boolean, style = 0): string => toHex(getEnoughColor(isEnough, style));
export const getEnoughColorString = (isEnough: boolean, text: string): string =>
  `[color=${getEnoughColorToHEX(isEnough).toUpperCase()}]${text}[/color]`;

export const getCompleteColor = (isDone: boolean): number => (isDone ? rgb(243, 255, 236) : rgb(22, 25, 26));

interface TabLook {
  readonly size?: number;
  readonly color: number;
  readonly stroke: number | null;
}
const chosen: TabLook = { size: 32, color: rgb(120, 92, 55), stroke: rgb(255, 254, 198) };
/** Chosen and other tabs, by style. */
const tabs: Readonly<Record<number, readonly [TabLook, TabLook]>> = {
  2: [
    { color: rgb(255, 253, 202), stroke: rgb(201, 82, 82) },
    { color: rgb(66, 35, 31), stroke: null },
  ],
  3: [chosen, { size: 27, color: rgb(34, 140, 120), stroke: rgb(244, 247, 187) }],
  4: [chosen, { size: 27, color: rgb(59, 88, 119), stroke: rgb(227, 248, 255) }],
  5: [chosen, { size: 27, color: rgb(133, 77, 30), stroke: rgb(255, 220, 180) }],
};
const plainTabs: readonly [TabLook, TabLook] = [
  { color: rgb(94, 77, 41), stroke: rgb(255, 255, 255) },
  { color: rgb(215, 207, 154), stroke: rgb(111, 121, 71) },
];

/** Colours a tab's title by whether it is chosen. */
export const updateTabButtonColor = (tab: GButton<{ readonly title: { readonly kind: 'text' } }>, style = 0): void => {
  const { title } = tab.parts;
  const look = (tabs[style] ?? plainTabs)[tab.selected ? 0 : 1];
  title.color = look.color;
  title.strokeColor = look.stroke;
  if (look.size) title.fontSize = look.size;
};
