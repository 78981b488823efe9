/** What several screens of the siege show. */
import {
  caption,
  column,
  cover,
  type Element,
  frame,
  type Named,
  over,
  type Place,
  picture,
  rays,
  ribbon,
  row,
  scene,
  shape,
  skeleton,
  text,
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

/** What a round means for the player's clan: `verdict({ label_dec: fate('…') }, { label_dec2: standing(1, 100, 2) })`. */
export const verdict = <const F extends Named, const S extends Named>(word: F, detail: S) =>
  column({ width: 690, back: 'toast', pad: [30, 50, 30, 50], gap: 18 }, word, row({}, detail));
export const fate = (sample: string) => text('', { size: 34, bold: true, color: 'glow', align: 'center', sample });
export const standing = (place: number, points: number, overall: number) => {
  const [inGroup, gained, ofAll] = [place, `+${points}`, overall].map(value => `[color=#27FF88]${value}[/color]`);
  return text('', {
    size: 26,
    color: 'pale',
    markup: true,
    align: 'center',
    fit: 'box',
    width: 240,
    grow: 1,
    height: 84,
    leading: 12,
    sample: `帮派在本轮晋级赛中，小组排名第${inGroup}名，积分${gained}，总排名第${ofAll}名`,
  });
};
