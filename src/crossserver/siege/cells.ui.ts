/** What several screens of the siege show. */
import {
  caption,
  column,
  cover,
  type Element,
  frame,
  over,
  type Place,
  picture,
  rays,
  ribbon,
  scene,
  shape,
  skeleton,
} from '../../kit/pieces';

/** Behind pop-ups that hide all other screens: without it they would lie in the dark. */
export const dusk = [
  scene('scene_siegeWall'),
  shape({ at: 'fill', margin: [-230, 0], color: 'night', opacity: 0.6, through: true }),
] as const;

/** How far a city has grown: grey stars that the code lights. */
export const stars = (place: (index: number) => Place) => ({
  star1: picture('star_gold', place(0)),
  star2: picture('star_gold', place(1)),
  star3: picture('star_gold', place(2)),
});

/** How an attack or a whole battle has ended: a city in the light, a word on a ribbon, and what there is to tell. */
export const ending = <const E extends Element & { readonly parts: object }>(
  city: string,
  word: string,
  tone: 'jade' | 'gold' | 'vermilion',
  told: E,
) =>
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 750, height: 1040, gap: 20, align: 'center', justify: 'center' },
        rays({ at: 'top', y: -40, size: 800, through: true }),
        frame({ width: 540, height: 430, through: true }, picture(`${city}@430`, { at: 'center' }), {
          loader_spine2: skeleton({ at: 'bottom', y: 0, width: 2, height: 2, through: true }),
        }),
        ribbon(word, tone, { margin: [-74, 0, 0, 0], through: true }),
        told,
        { label_next: caption('【点击空白区域继续】', { size: 24, align: 'center', through: true }) },
      ),
    },
  );
