/** All pictures whose names hold some words, each with its name beneath: npm run gallery pictures WORD … */
import { picture as find, pictureNames } from '../../art/index';
import type { DraftedLayout } from '../../src/kit/draft';
import { frame, layout, picture, text } from '../../src/kit/pieces';

const [cell, room, most] = [250, 180, 6];

export const shelfOf = (words: readonly string[]): readonly DraftedLayout[] => {
  const names = pictureNames.filter(name => words.every(word => name.includes(word)));
  // Without words every() would let all names through, so an empty search has to be caught here.
  if (!words.length || !names.length) return [];
  const cells = names.map((name, index) => {
    const { width, height } = find(name) ?? { width: 1, height: 1 };
    console.log(`${name}  ${Math.round(width)} × ${Math.round(height)}`);
    // Shrinks to fit and never enlarges: 360 × 90 gives min(1, 0.5, 2) = 0.5, so it is drawn at
    // 180 × 45.
    const scale = Math.min(1, room / width, room / height);
    return frame(
      { x: (index % most) * cell, y: Math.floor(index / most) * cell, width: cell, height: cell },
      picture(name, { at: 'center', y: -16, width: width * scale, height: height * scale }),
      text(name, { size: 22, align: 'center', at: 'bottom', y: -6, width: cell - 8, fit: 'shrink' }),
    );
  });
  // Eight names fill one row of six and begin a second: 1500 × 500. The last row counts in full,
  // however few it holds.
  const size = { width: Math.min(most, names.length) * cell, height: Math.ceil(names.length / most) * cell };
  return [layout('pictures', words.join('-'), frame(size, ...cells))];
};
