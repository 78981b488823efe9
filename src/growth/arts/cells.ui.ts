/*
 * Builds the pieces from which screens about arts and seals are put together, most of them as
 * functions so that a caller can pass its own sizes, words or extra parts. The keys, such as
 * loader_icon or group_lock, are the names by which screen code reaches a part, so renaming one
 * breaks that code; showSealPlaces, for example, fills the places made here. Both kinds of seal
 * place come from one builder and both list cells from another, so a change in either builder
 * reaches both of its users. The sample values only stand in until real data is set.
 */
import { artCell } from '../../kit/common/arts.ui';
import {
  type Content,
  caption,
  column,
  frame,
  group,
  layout,
  loader,
  name,
  note,
  picture,
  pressable,
  row,
  section,
  text,
  use,
} from '../../kit/pieces';

/**
 * Sample for the art cell in about. Its keys have to be part names of artCell. The four pictures
 * end in 4 because the grade is part of the picture name, just as showCard appends the quality of
 * an art.
 */
const art = {
  label_name: '万剑归宗',
  loader_icon: 'scrolls_sword_4',
  loader_dikuang: 'ui://LyTheurgy/frame_name4',
  loader_qua: 'ui://LyTheurgy/frame_kuang4',
  loader_grade: 'ui://LyTheurgy/frame_dj4',
  label_grade: '32级',
} as const;

/** What an art is: its cell, its name, its level and when it works. Below that there is room for one row more. */
export const about = <const A extends readonly Content[]>(...more: A) =>
  frame(
    { width: 646, height: 240 },
    { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyTheurgy/frame_infoBg4' }) },
    row(
      { at: 'fill', pad: [18, 22], gap: 24 },
      { group_item: use(artCell, { sample: art }) },
      column(
        { grow: 1, gap: 8 },
        row(
          { height: 48 },
          {
            label_name: text('', {
              size: 38,
              bold: true,
              color: '#8c441d',
              grow: 1,
              sample: '万剑归宗',
            }),
          },
          { label_stage: name('', { size: 30, color: 'gold', align: 'right', width: 100, sample: '32级' }) },
        ),
        { label_des1: note('', { size: 24, sample: '4阶 (怒气达到10000释放)' }) },
        picture('divider', { width: 420 }),
        row({ height: 84 }, ...more),
      ),
    ),
  );

/**
 * Each value grows by the same share, so the three in gains divide the row evenly whatever their
 * words are.
 */
const value = (sample: string) => name('', { size: 26, grow: 1, align: 'center', sample });
/** What the level of an art gives. */
export const gains = () =>
  row({ width: 612, height: 40 }, { label_gj: value('攻击:1280') }, { label_sm: value('生命:12,600') }, { label_fy: value('防御:640') });

/** Words of any length in a window that scrolls. */
export const sentences = (height: number, sample = '怒气满时化出万道剑影，对全体对手造成320%伤害，并令其防御降低两成，持续两回合。') =>
  frame(
    { width: 606, height, clip: true, scroll: 'vertical' },
    { label_skillDes: text('', { size: 26, fit: 'wrap', leading: 12, x: 0, y: 0, width: 606, sample }) },
  );

export const heading = (words: string) => section(words, { size: 28 });

/**
 * Everything is optional: without an icon the place shows the cell_add picture as one that waits
 * for a seal, and a missing locked counts as open. Only namedSealPlace reads name.
 */
interface SealSample {
  readonly icon?: string;
  readonly name?: string;
  readonly effect?: string;
  readonly locked?: boolean;
}
/**
 * Words stand to the right of the picture. In a place 296 wide they run from 106 to 284, clear of
 * the box that ends at 92.
 */
const beside = { size: 24, at: 'right', x: -12, width: 178 } as const;

/**
 * Shared by the place and by the frame that namedSealPlace puts around it, so that the inner one
 * fills the outer exactly.
 */
const size = { width: 296, height: 100 } as const;

/**
 * The box of 80 at 12 and the icon of 64 at 20 have the same middle, 52, so resizing one means
 * moving it too. The lock comes last in order to cover the words as well.
 */
const placeFor = <const A extends readonly Content[]>(sample: SealSample, ...words: A) =>
  frame(
    { ...size, opaque: true },
    picture('row', { at: 'fill' }),
    { loader_dikuang: loader({ size: 80, at: 'left', x: 12, sample: sample.icon ? 'quality_4' : 'cell_add' }) },
    { loader_icon: loader({ size: 64, at: 'left', x: 20, sample: sample.icon ?? '' }) },
    ...words,
    group(
      'group_lock',
      frame({ at: 'fill' }, picture('row_dim', { at: 'fill' }), picture('mark_locked', { size: 48, at: 'left', x: 26 }), {
        label_lock: text('', { size: 26, color: 'dim', at: 'right', x: -14, width: 180, sample: '50级解锁' }),
      }),
      { hidden: !sample.locked },
    ),
  );

/** A place for a seal, and what the seal does. */
export const sealPlace = (sample: SealSample = {}) =>
  placeFor(sample, { label_name: text('', { ...beside, fit: 'box', leading: 4, height: 66, sample: sample.effect ?? '' }) });

/** The same with the name of the seal. */
export const namedSealPlace = (sample: SealSample = {}) =>
  frame(
    size,
    { group_seal: placeFor(sample, { label_buff: name('', { ...beside, y: -17, sample: sample.name ?? '' }) }) },
    { label_name: text('', { ...beside, y: 17, sample: sample.effect ?? '' }) },
  );

/** A purse that leads to where more can be had. */
export const stock = (icon: string, sample: string) =>
  frame({ width: 176, height: 72 }, picture('purse', { at: 'center', width: 176, height: 46 }), {
    loader_icon: loader({ size: 54, at: 'left', x: -4, sample: icon }),
    label_number: text('', { size: 26, bold: true, color: 'pale', align: 'center', at: 'center', x: 2, width: 84, sample }),
    btn_add: pressable(frame({ width: 176, height: 72, opaque: true }, picture('plus', { at: 'right', size: 36, x: -2 })), {
      at: 'fill',
      press: 1,
    }),
  });

/**
 * Takes the function that makes the words, so the two cells differ in nothing but the style of
 * their text. label_name and label_buff share one spot at the bottom: filling both would print one
 * over the other.
 */
const sealOn = (words: typeof text) =>
  frame(
    { width: 140, height: 170, opaque: true },
    { loader_dikuang: loader({ size: 112, at: 'top', y: 4, sample: 'quality_4' }) },
    { loader_icon: loader({ size: 90, at: 'top', y: 15, sample: 'seals_moon_3' }) },
    { label_count: caption('', { size: 24, align: 'right', at: 'top', x: -6, y: 82, width: 96, sample: '3' }) },
    { label_name: words('', { size: 24, align: 'center', at: 'bottom', y: -14, width: 140, sample: '望月印' }) },
    { label_buff: words('', { size: 24, align: 'center', at: 'bottom', y: -14, width: 140 }) },
  );
/** A seal in a list, with how many are free. */
export const sealCell = layout('LyTheurgy', 'group_seal', sealOn(text));
/** The same where it lies in the light. */
export const gotSealCell = layout('LyTheurgy', 'group_sealGot', sealOn(caption));
