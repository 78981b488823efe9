import { bar, caption, column, controller, frame, heading, layout, list, loader, type Place, picture } from '../../kit/pieces';

/** Up to ten stars: five golden ones, then red ones over them. */
export const starRow = (step = 24, size = 26, place: Place = {}) =>
  frame(
    { width: step * 4 + size, height: size, through: true, ...place },
    { c1: controller(11) },
    ...[1, 2, 3, 4, 5].map(star => {
      const place = { size, x: (star - 1) * step, y: 0 } as const;
      const pages = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
      return frame(
        { at: 'fill' },
        picture('star_off', { ...place, on: { c1: pages(0, star - 1) } }),
        picture('star_gold', { ...place, on: { c1: pages(star, star + 4) } }),
        picture('star_vermilion', { ...place, on: { c1: pages(star + 5, 10) } }),
      );
    }),
  );

/** A treasure in its niche, in the light of its quality. */
const niche = (width: number) =>
  frame(
    { width, height: 204, opaque: true },
    picture('row', { at: 'fill' }),
    { loader_back: loader({ at: 'top', y: 9, width: width - 6, height: 118, fit: 'stretch', sample: 'ui://LyMagicWeapon/dec_shelf4' }) },
    picture('glow', { size: 140, at: 'top', y: -2 }),
    { loader_icon: loader({ size: 112, at: 'top', y: 11, sample: 'treasures_mirror_1' }) },
    { label_level: caption('', { size: 24, at: 'top left', x: 10, y: 10, width: 80, sample: '12级' }) },
    { group_star: starRow(23, 26, { at: 'top', y: 132 }) },
    { bar_progress: bar('jade', { at: 'bottom', y: -12, width: width - 22, height: 26, shows: 'both', value: 40 }) },
    { img_red_point: picture('dot', { at: 'top right', x: -4, y: 4, hidden: true, through: true }) },
  );
export const treasure = layout('LyMagicWeapon', 'TreasureCell', niche(206));
/** So narrow that four members of a set stand side by side. */
export const member = layout('LyMagicWeapon', 'TreasureMember', niche(152));

/** What the gallery shows of a treasure: its picture, its quality, and how far it has come. */
export type Piece = readonly [icon: string, grade: number, level?: string, stars?: number];
export const pieces = (...all: readonly Piece[]) =>
  Object.fromEntries(
    all.flatMap(([icon, grade, level = '', stars = 0], index) =>
      Object.entries({
        loader_icon: `treasures_${icon}_1`,
        loader_back: `ui://LyMagicWeapon/dec_shelf${grade}`,
        label_level: level,
        group_star: level ? 'shown' : 'hidden',
        'group_star.c1': String(stars),
      }).map(([key, value]) => [`list_iner.${index}.${key}`, value]),
    ),
  );

/** Treasures of one quality or effect. */
export const shelf = layout(
  'LyMagicWeapon',
  'TreasureShelf',
  column(
    { width: 640, gap: 12 },
    { label_title: heading('', { sample: '传说(3/8)' }) },
    { list_iner: list(treasure, { columns: 3, gap: [10, 11], height: 204, scroll: false, sample: 3 }) },
  ),
);
