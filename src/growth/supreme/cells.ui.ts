import {
  caption,
  controller,
  frame,
  type LoaderStyle,
  loader,
  numbered,
  type Place,
  picture,
  pressable,
  row,
  skeleton,
  text,
} from '../../kit/pieces';

/** What the five look like in the gallery. */
export const five = [
  ['finger_1', 'books_flame_5', '枸杞源源不绝'],
  ['finger_2', 'weapons_sword_8', '侠侣尽在我手'],
  ['finger_3', 'weapons_sabre_7', '门客纷至沓来'],
  ['finger_4', 'weapons_sword_3', '装备随心所欲'],
  ['finger_5', 'books_wind_5', '秘籍万法皆通'],
] as const;

const effect = { width: 2, height: 2, through: true } as const;

/** A supreme treasure in its light, 560 x 470; its origin is the middle. */
export const splendour = (sample: string) =>
  [
    picture('rays', { size: 760, at: 'center', alpha: 0.85, through: true }),
    picture('glow', { size: 520, at: 'center', through: true }),
    { loader_spine_bj: skeleton({ at: 'center', ...effect }) },
    { loader_spine_frame: skeleton({ at: 'center', ...effect }) },
    { loader_spine_main: skeleton({ at: 'center', width: 300, height: 300, through: true, sample }) },
    { loader_spine_star: skeleton({ at: 'center', ...effect }) },
  ] as const;

/** The slogan, from above downwards. */
export const slogan = (sample: string, place: Place = {}) =>
  frame({ width: 64, height: 290, ...place }, picture('tip', { at: 'fill' }), {
    label_right: text('', {
      size: 36,
      brush: true,
      color: 'glow',
      fit: 'box',
      leading: 4,
      align: 'center',
      at: 'fill',
      margin: [16, 12, 12, 14],
      sample,
    }),
  });

/** The name in its brush. */
export const called = (sample: string, style: LoaderStyle = {}) => loader({ width: 330, height: 108, sample, ...style });

/** Five stars that the code lights. */
export const lights = <N extends string>(name: N, size = 44) =>
  row(
    { gap: 4, height: size },
    numbered(name, 1, 5, () => loader({ size }, 'star_gold')),
  );

/** What a draw or a star costs. */
export const price = (sample: string) => caption('', { size: 28, color: 'ink', stroke: 0, width: 118, sample });
export const held = { back: 'strip', width: 210, height: 56, pad: [0, 8, 0, 20], gap: 10 } as const;

/** A pictureless button that is chosen or not: tabs at the foot. */
export const way = (words: string) =>
  pressable(
    frame(
      { width: 200, height: 84 },
      { button: controller('up', 'down') },
      picture('button_paper', { at: 'fill', on: { button: 'up' } }),
      picture('button_jade', { at: 'fill', on: { button: 'down' } }),
      {
        title: text(words, {
          size: 32,
          bold: true,
          align: 'center',
          at: 'fill',
          margin: [0, 14, 7, 14],
          change: { button: { down: { color: 'cream' } } },
        }),
      },
    ),
    { mode: 'radio' },
  );
