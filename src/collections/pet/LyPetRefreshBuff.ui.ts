/*
 * Lays out a sheet where a pet's four passives can be locked and rolled anew. Controller c1 picks
 * between 'before', where the well holds two lines of words, and 'rolled', where it holds the four
 * new passives and the buttons to cancel and to save appear. Controller c2 is separate from it and
 * sets whether one cost or two stand above the buttons. The locks have a row of their own beneath
 * the old passives and are matched to them by number.
 */
import { costCell, petBuff } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import { petStars } from '../../kit/common/pets.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  layout,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  pressable,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/** A passive that may be kept as it is. */
const held = () =>
  frame({ width: 150, height: 72, opaque: true }, petBuff({ at: 'fill' }), {
    group_suo: picture('mark_locked', { at: 'top left', x: -4, y: -6, size: 34, hidden: true }),
  });

/**
 * A lock that stays as it was pressed: the same mark is drawn faint at 50 while up, and in full at
 * 56 while down. Its frame is as wide as a held passive and both rows use a gap of 15, so each
 * lock falls right under the passive of its number; a change of width or gap has to be made in
 * both.
 */
const lock = () =>
  pressable(
    frame(
      { width: 150, height: 72 },
      { button: controller('up', 'down') },
      picture('mark_locked', { at: 'center', width: 50, height: 50, alpha: 0.35, on: { button: 'up' } }),
      picture('mark_locked', { at: 'center', width: 56, height: 56, on: { button: 'down' } }),
    ),
    { mode: 'check', press: 1 },
  );

/**
 * With c2 at 'one' the first cost stands at x 20; at 'two' it moves to -120 and the second shows
 * at 140, which sets them 260 apart. The pet's figure lies beside group_view and not in it, so the
 * clipping there cuts the scenery but not the pet.
 */
export default layout(
  'LyPet',
  'LyPetRefreshBuff',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { c1: controller('before', 'rolled'), c2: controller('one', 'two') },
        { label_str124: title(texts.STR124), btn_close1: close() },
        frame(
          { height: 320 },
          {
            group_view: frame(
              { at: 'fill', clip: true, through: true },
              picture('scene_petGarden', { at: 'center', y: 20 }),
              picture('stage', { at: 'bottom', y: -38, width: 310, height: 88 }),
            ),
          },
          { loader_spine: petFigure(240, { at: 'bottom', y: -80, sample: 'thumb_cw_panda_1' }) },
          { group_star: use(petStars, { at: 'bottom', y: -8 }) },
        ),
        { label_str125: name(texts.STR125, { size: 28, align: 'center' }) },
        row({ gap: 15, justify: 'center' }, numbered('group_oldBuff', 1, 4, held)),
        row({ height: 72, gap: 15, justify: 'center' }, numbered('btn_suo', 1, 4, lock)),
        frame(
          { back: 'well', height: 152 },
          column(
            { at: 'fill', gap: 14, justify: 'center', on: { c1: 'before' } },
            { label_str126: text(texts.STR126, { size: 25, align: 'center' }) },
            { label_str127: note(texts.STR127, { size: 25, align: 'center' }) },
          ),
          column(
            { at: 'fill', gap: 14, justify: 'center', on: { c1: 'rolled' } },
            { label_str129: name(texts.STR129, { size: 28, align: 'center', color: 'worse' }) },
            row({ gap: 10, justify: 'center' }, numbered('group_newBuff', 1, 4, held)),
          ),
        ),
        frame(
          { height: 144 },
          {
            group_coin1: use(costCell, {
              at: 'top',
              x: 20,
              change: { c2: { two: { x: -120 } } },
              sample: { loader_item: 'goods_pearl_4', label_number: '86/20' },
            }),
            group_coin2: use(costCell, {
              at: 'top',
              x: 140,
              on: { c2: 'two' },
              sample: { loader_item: 'goods_key_4', label_number: '12/20' },
            }),
          },
          row(
            { at: 'bottom', height: 84, gap: 20 },
            { btn_cancel: button('paper', texts.STR130, { width: 170, height: 84, on: { c1: 'rolled' } }) },
            { btn_refreshBuffSkill: button('gold', texts.STR128, { width: 260, height: 84 }) },
            { btn_saveRefreshBuffSkill: button('jade', texts.STR131, { width: 170, height: 84, on: { c1: 'rolled' } }) },
          ),
        ),
      ),
    },
  ),
);
