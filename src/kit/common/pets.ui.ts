/** What all screens with pets show: the stars, its passive skills, its picture in a list. */
import type { Place } from '../draft';
import { caption, frame, group, layout, loader, numbered, picture, row, text, use } from '../pieces';
import { petBuffCell } from './cells.ui';

/** Five places for stars; the pictures of those that shine are set by the code. */
const stars = (size: number, unlit: number) =>
  frame(
    { width: 5 * size, height: size },
    row({ at: 'fill', gap: 0 }, ...Array.from({ length: 5 }, () => picture('star_off', { size, alpha: unlit }))),
    row(
      { at: 'fill', gap: 0 },
      numbered('img_star', 1, 5, index => loader({ size, sample: index < 4 ? 'ui://LyPet/star_0' : '' })),
    ),
  );

/** How often a pet has taken in another of its kind: five stars of a colour, then the next. */
export const petStars = layout('CCommon', 'GroupPetStar', stars(38, 0.6));
/** The same for cells. */
export const petStarsSmall = layout('CCommon', 'GroupPetStarSmall', stars(19, 0));

/** The eight passive skills of a pet: `group_buff1` to `group_buff4` are its own, the others come from its soul. */
export const petPassives = (width = 646, style: Place = {}, columns: 2 | 4 = 4) => {
  const cell = (index: number) =>
    use(petBuffCell, {
      width: (width - 10 * (columns - 1)) / columns,
      height: columns === 4 ? 64 : 56,
      sample: { title: passives[index - 1] ?? '', img_quality: `ui://CCommon/frame_fangkuaidi${grades[index - 1]}` },
    });
  return row(
    { width, height: columns === 4 ? 138 : 248, gap: columns === 4 ? 10 : 8, wrap: true, justify: 'between', ...style },
    numbered('group_buff', 1, 8, cell),
  );
};
const passives = ['护体', '连击', '最终增伤', '疾足', '暴击', '强化绝学伤害', '吸血', '厚皮'];
const grades = [1, 2, 3, 1, 2, 3, 2, 1];

/** A pet's picture with its level and stars, and whether it is at the player's side or locked. */
export const petFace = (size = 104) =>
  frame(
    { width: size, height: size },
    { img_quality: loader({ at: 'fill', sample: 'ui://CCommon/frame3' }) },
    { img_icon: loader({ size: size - 16, at: 'center', sample: 'head_cw_fox_1' }) },
    picture('shade', { at: 'bottom', y: -7, width: size - 16, height: 34, alpha: 0.6 }),
    { label_level: caption('', { size: 22, align: 'right', at: 'bottom right', width: size - 18, x: -9, y: -6, sample: '31级' }) },
    { group_star: use(petStarsSmall, { at: 'top', y: 7 }) },
    group('group_isLock', frame({ at: 'bottom left', x: -2, y: 2, width: 34, height: 34 }, picture('mark_locked', { at: 'fill' })), {
      hidden: true,
    }),
    group(
      'group_summonPet',
      row(
        { at: 'top left', x: -6, y: 25, height: 30, pad: [0, 8], back: 'tag_vermilion' },
        text('出战', { size: 22, bold: true, color: 'cream', fit: 'grow' }),
      ),
      { hidden: true },
    ),
  );

export const petCell = layout('CCommon', 'GroupPetIcon', petFace());
