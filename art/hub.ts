/** The lake of the hub: what stands still as one picture, what lives on it as a rig over the same ground. */
import { chest } from './effects/chest';
import type { Pose, Rig, RigKey, RigPart } from './kit/rig';
import { still } from './kit/still';
import { svg } from './kit/style';
import { lakeBirds, lakeLotus, lakePavilion, lakeSky, lakeWater } from './scenes/lakeLayers';

const width = 750;
const height = 1624;
/** Below this line the hub's panel lies over the water. */
const covered = 1190;
/** All movements of the lake come round together. */
const round = 24;

export const inner = (text: string): string => text.replace(/^<svg[^>]*>|<\/svg>$/g, '');
const definitions = (text: string): string => /<defs>.*?<\/defs>/s.exec(text)?.[0] ?? '';
const drawn = (text: string): string => inner(text).replace(definitions(text), '');

/** Lines of light on the water, each as its own path. */
const glintPaths = /<path d="M[^"]*" fill="([^"]+)"(?: opacity="([^"]+)")?[^>]*\/>/g;

/** Sky, hills, pavilion and the water that mirrors them; light, flowers and birds belong to the rig. */
const ground = (): string => {
  const water = lakeWater('hub-water');
  const still = definitions(water) + drawn(water).replaceAll(glintPaths, '');
  return svg(width, height, inner(lakeSky('hub-sky')) + inner(lakePavilion('hub-hall')) + still);
};

/** A fisher's rod with its line, for the great button. */
const rod = (): string =>
  svg(
    120,
    96,
    '<g fill="none" stroke="#4a2a0c" stroke-linecap="round" stroke-linejoin="round">' +
      '<path stroke-width="8" d="M12,88L34,62"/><path stroke-width="5" d="M32,64Q58,28 92,10"/><path stroke-width="2.6" d="M92,10Q104,5 110,12"/>' +
      '<circle cx="38" cy="64" r="7" stroke-width="4"/>' +
      '<path stroke-width="2.4" d="M110,12C108,30 104,42 106,62"/><path stroke-width="3" d="M106,62v10a8,8 0 0 1 -15,4l5,-3"/></g>',
  );

export const jadeLacquer = ['#143b35', '#2b7a68', '#69c2a5'] as const;
/** The case of the supreme treasure as it stands on its button, in the middle of the picture as of the button. */
const treasureCase = (): string => still(chest('hub-case', jadeLacquer), [-100, -158, 200, 208]);

export const hubPictures: Readonly<Record<string, () => string>> = { hub_lake: ground, hub_rod: rod, hub_case: treasureCase };

type Track = readonly RigKey[];
/** Sways through `poses` again and again, `times` times a round, beginning at its own moment. */
const sway = (times: number, shift: number, pose: (turn: number) => Pose): Track => {
  const steps = times * 4;
  return Array.from({ length: steps + 1 }, (_, step): RigKey => [(round * step) / steps, pose(step / 4 + shift), 'inout']);
};
const wave = (turn: number): number => Math.sin(turn * 2 * Math.PI);

interface Living extends RigPart {
  readonly track: Track;
}

/** Neighbouring lines of light glitter together. */
const glints = (): readonly Living[] => {
  const lines = [...drawn(lakeWater('glint')).matchAll(glintPaths)].flatMap(([path, fill = '', opacity = '1']) =>
    [...path.matchAll(/M([\d.]+),([\d.]+)[^M"]*/g)].map(([d, x, y]) => ({ d, x: Number(x), y: Number(y), fill, opacity })),
  );
  const seen = lines.filter(({ y }) => y < covered).sort((a, b) => a.y - b.y);
  const share = 5;
  return Array.from({ length: Math.ceil(seen.length / share) }, (_, index) => {
    const group = seen.slice(index * share, (index + 1) * share);
    const [{ x, y } = { x: 0, y: 0 }] = group;
    return {
      name: `glint${index}`,
      at: [x, y],
      draw: `<g transform="translate(${-x} ${-y})">${group.map(line => `<path d="${line.d}" fill="${line.fill}" opacity="${line.opacity}"/>`).join('')}</g>`,
      track: sway(6 + (index % 3), index * 0.37, turn => ({ x: 9 * wave(turn), alpha: 0.62 + 0.38 * wave(turn * 2 + index) })),
    };
  });
};

const mist = (index: number, x: number, y: number, wide: number, opacity: number): Living => ({
  name: `mist${index}`,
  at: [x, y],
  draw:
    `<radialGradient id="mist"><stop stop-color="#fdf6e0" stop-opacity="${opacity}"/><stop offset=".5" stop-color="#fdf6e0" stop-opacity="${opacity * 0.5}"/>` +
    `<stop offset="1" stop-color="#fdf6e0" stop-opacity="0"/></radialGradient><ellipse rx="${wide}" ry="${wide / 7}" fill="url(#mist)"/>`,
  track: sway(1, index * 0.31, turn => ({ x: 90 * wave(turn), alpha: 0.7 + 0.3 * wave(turn * 2) })),
});

/** Each plant rocks around the point where it lies on the water. */
const lotus = (): readonly Living[] => {
  const text = lakeLotus('lotus');
  const parts = [...drawn(text).matchAll(/<use href="(#[\w-]+)" transform="translate\(([\d.]+) ([\d.]+)\)([^"]*)"\/>/g)];
  const leaf = parts[0]?.[1];
  return parts.map(([, shape = '', x = '0', y = '0', scale = ''], index) => {
    const turn = shape === leaf ? 0.6 : 2.4;
    const phase = Math.floor(index / 2) * 0.29;
    return {
      name: `lotus${index}`,
      at: [Number(x), Number(y)],
      draw: `${definitions(text)}<use href="${shape}" transform="${scale.trim() || 'scale(1)'}"/>`,
      track: sway(5, phase, at => ({ y: 2.4 * wave(at), rotate: turn * wave(at + 0.2) })),
    };
  });
};

const birds = (): Living => ({
  name: 'birds',
  at: [290, 350],
  draw: `<g transform="translate(-290 -350)">${inner(lakeBirds('birds'))}</g>`,
  track: [
    [0, { x: -230, y: 30, alpha: 0 }],
    [2, { x: -190, y: 24 }],
    [21, { x: 330, y: -40, scaleX: 0.8, scaleY: 0.8 }],
    [round, { x: 400, y: -50, scaleX: 0.76, scaleY: 0.76, alpha: 0 }],
  ],
});

/** Its origin is the upper left corner of the picture that it belongs to. */
export const lakeLife = (): Rig => {
  const living = [birds(), mist(0, 190, 712, 300, 0.5), mist(1, 560, 728, 340, 0.55), ...glints(), mist(2, 330, 800, 380, 0.3), ...lotus()];
  return {
    parts: living.map(({ name, at, draw = '' }) => ({ name, at, draw })),
    points: { center: ['birds', 0, 0] },
    animations: { stand: { length: round, keys: Object.fromEntries(living.map(({ name, track }) => [name, track])) } },
  };
};
