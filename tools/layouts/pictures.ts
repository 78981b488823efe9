/** Pictures by the names that layouts use: a recipe, an address, or a recipe at another height. */
import { addressed, picture, standIn } from '../../art/index';
import type { Picture } from '../../art/recipe';

const resized = new Map<string, Picture | undefined>();

/** Pieces that stretch only sideways are drawn at the height that a layout wants: `title@60`. */
const atHeight = (name: string, height: number): Picture | undefined => {
  const whole = picture(name);
  if (!whole) return undefined;
  const scale = height / whole.height;
  const width = whole.width * scale;
  const { slice } = whole;
  return {
    ...whole,
    width,
    height,
    svg: whole.svg.replace(/width="[\d.]+" height="[\d.]+"/, `width="${width}" height="${height}"`),
    ...(slice ? { slice: [slice[0] * scale, slice[1], slice[2] * scale, slice[3]] as const } : {}),
  };
};

/** `art:NAME`, `ui://PACKAGE/NAME` or a bare name. */
export const find = (url: string): Picture | undefined => {
  if (!url) return undefined;
  if (url.startsWith('ui://')) {
    const [, , packageName = '', ...name] = url.split('/');
    return addressed(packageName, name.join('/'));
  }
  const name = url.replace(/^art:/, '');
  const [base = '', height] = name.split('@');
  if (!height) return picture(name);
  if (!resized.has(name)) resized.set(name, atHeight(base, Number(height)));
  return resized.get(name);
};

export { standIn };
