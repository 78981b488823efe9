import { controller, frame, type Place, picture, pressable, text } from '../../kit/pieces';

const word = { size: 38, bold: true, spacing: 6, align: 'center', at: 'fill', margin: [0, 20, 8, 20] } as const;

/** Likes the hall or one palace, once a day; `words` stand there until then. */
export const likeButton = (words: string, place: Place) =>
  pressable(
    frame(
      { width: 380, height: 92 },
      { c1: controller('like', 'liked') },
      picture('button_gold', { at: 'fill', on: { c1: 'like' } }),
      picture('button_dim', { at: 'fill', on: { c1: 'liked' } }),
      text(words, { ...word, color: 'bronze', on: { c1: 'like' } }),
      text('已点赞', { ...word, color: '#574e3f', on: { c1: 'liked' } }),
    ),
    place,
  );
