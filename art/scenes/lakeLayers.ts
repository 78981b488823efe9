import { svg } from '../kit/style';
import { lake } from './lake';

const elements = (text: string): readonly string[] => {
  const list: string[] = [];
  let depth = 0,
    from = 0;
  for (const tag of text.matchAll(/<(\/?)\w[^>]*?(\/?)>/g)) {
    if (!depth) from = tag.index;
    depth += tag[1] ? -1 : tag[2] ? 0 : 1;
    if (!depth) list.push(text.slice(from, tag.index + tag[0].length));
  }
  return list;
};
type Layers = Readonly<Record<'sky' | 'hills' | 'pavilion' | 'water' | 'birds' | 'lotus', readonly string[]>>;
const layer =
  (choose: (parts: Layers) => readonly string[]) =>
  (prefix = 'lake') => {
    const [, defs = '', body = ''] = /<defs>(.*?)<\/defs>(.*)<\/svg>$/s.exec(lake(prefix)) ?? [],
      all = elements(body),
      shore = all.findIndex(part => part.startsWith('<use')),
      flowers = all.findLastIndex(part => !part.startsWith('<use')) + 1,
      birds = all.findIndex(part => part.includes('#2c4f4a'));
    const [, name] = /#([\w-]+)/.exec(all[shore] ?? '') ?? [],
      land = elements(defs).find(part => part.includes(`id="${name}"`)) ?? '',
      behind = elements(land.replace(/^<g[^>]*>|<\/g>$/g, ''));
    return svg(
      750,
      1624,
      choose({
        sky: all.slice(0, shore).filter((_, i) => i !== birds),
        hills: behind.slice(0, -3),
        pavilion: behind.slice(-3),
        water: all.slice(shore + 1, flowers),
        birds: all.slice(birds, birds + 1),
        lotus: all.slice(flowers),
      }).join(''),
      defs,
    );
  };
/** The lake in five layers, back to front; together they are the scene `lake`. Sky and hills. */
export const lakeSky: (prefix?: string) => string = layer(part => [...part.sky, ...part.hills]);
/** The birds over the lake. */
export const lakeBirds: (prefix?: string) => string = layer(part => part.birds);
/** The pavilion on the far shore, with its trees. */
export const lakePavilion: (prefix?: string) => string = layer(part => part.pavilion);
/** The water with all that is mirrored in it. */
export const lakeWater: (prefix?: string) => string = layer(part => part.water);
/** The lotus in front. */
export const lakeLotus: (prefix?: string) => string = layer(part => part.lotus);
