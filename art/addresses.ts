import { drawn, picture, pictureNames } from './catalog';
import { lettering } from './kit/signs.mjs';
import { P, svg } from './kit/style.mjs';
import type { Picture } from './recipe';

/** What is shown where nothing was drawn yet: a plain plate. */
export const standIn: Picture = {
  svg: svg(96, 96, `<rect x="4" y="4" width="88" height="88" rx="12" fill="${P.paperDeep}" stroke="${P.line}" stroke-width="3"/>`),
  width: 96,
  height: 96,
};

type Shelf = Readonly<Record<string, () => Picture | undefined>>;

const named = (names: RegExp): Shelf =>
  Object.fromEntries(pictureNames.filter(name => names.test(name)).map(name => [name, () => picture(name)]));
const also = (names: Readonly<Record<string, string>>): Shelf =>
  Object.fromEntries(Object.entries(names).map(([name, recipe]) => [name, () => picture(recipe)]));

/** Words that fly up in a battle, by their kind. */
const cries = { 1: '暴击', 2: '反击', 3: '连击', 4: '闪避', 5: '吸血', 6: '协同' };

/** What code asks each package for. */
const shelves: Readonly<Record<string, Shelf>> = {
  CCommon: named(/^/),
  CCommonBG: {
    ...named(/^bg_/),
    ...also({ bg_cuiweibang_yulan: 'scene_palaceOfFame', bg_jiliuta: 'scene_rapidsTower', bg_jiliuta_s: 'bg_rapids_s' }),
    ...also({ bg_cuiweibang_wudao1: 'bg_temple', bg_cuiweibang_wudao2: 'bg_siege', bg_cuiweibang_wudao3: 'bg_thunder' }),
  },
  LyBattleMain: {
    ...named(/^skill_/),
    ...Object.fromEntries(Object.entries(cries).map(([kind, word]) => [`battle_text${kind}`, () => drawn(lettering(word, 'word'))])),
  },
};

export const addressed = (packageName: string, name: string): Picture | undefined => shelves[packageName]?.[name]?.();
export const addressNames = (packageName: string): readonly string[] => Object.keys(shelves[packageName] ?? {});
