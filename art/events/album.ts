import { paint, trimmed } from '../kit/landscape/canvas';

/** Pictures that belong together. The prefix keeps the gradients of one apart from another's on the same page. */
export const album = () => {
  const pictures: Record<string, (prefix?: string) => string> = {};
  const sizes: Record<string, readonly [width: number, height: number]> = {};
  /** The points in a picture where cells, markers and buttons belong. */
  const places: Record<string, readonly (readonly [x: number, y: number])[]> = {};
  const picture = (label: string, width: number, height: number, draw: () => string): void => {
    sizes[label] = [width, height];
    const first = [...label].reduce((n, c) => n * 31 + c.charCodeAt(0), 7) % 99991;
    pictures[label] = (prefix = label) => trimmed(paint(prefix, first, width, height, draw));
  };
  return { pictures, sizes, places, picture };
};
