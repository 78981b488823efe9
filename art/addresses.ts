import { picture, pictureNames } from './catalog';
import { P, svg } from './kit/style.mjs';
import type { Picture } from './recipe';

/** What is shown where nothing was drawn yet: a plain plate. */
export const standIn: Picture = {
  svg: svg(96, 96, `<rect x="4" y="4" width="88" height="88" rx="12" fill="${P.paperDeep}" stroke="${P.line}" stroke-width="3"/>`),
  width: 96,
  height: 96,
};

export const addressed = (packageName: string, name: string): Picture | undefined =>
  packageName === 'CCommon' ? picture(name) : undefined;
export const addressNames = (packageName: string): readonly string[] => (packageName === 'CCommon' ? pictureNames : []);
