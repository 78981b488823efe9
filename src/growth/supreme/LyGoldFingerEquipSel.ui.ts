/*
 * Lays out a single sheet for choosing an equipment slot: a picture on top, a line with the chosen
 * slot and the uses left, the grid of slots and the button to confirm. The view fills the names,
 * the count and the cells.
 */
import { equipCell } from '../../kit/common/cells.ui';
import { close, cover, frame, layout, list, name, note, over, paper, picture, row, scene, title, use } from '../../kit/pieces';
import { chosen, sure } from './select.ui';

/**
 * Name, picture and grade of each sample. The real cells come from the slot table, so these don't
 * decide how many there are.
 */
const slots = [
  ['冠帽', 'headwear_5', 5],
  ['衣袍', 'robe_5', 5],
  ['腰带', 'belt_4', 4],
  ['靴履', 'boots_4', 4],
  ['护腕', 'bracers_5', 5],
  ['项链', 'necklace_5', 5],
  ['戒指', 'ring_5', 5],
  ['玉佩', 'pendant_4', 4],
] as const;

/**
 * One cell of the grid. btn_frame takes the click and shows which slot is chosen.
 */
const place = frame(
  { width: 128, height: 160 },
  { group_item: use(equipCell, { at: 'top', y: 8 }) },
  { label_slot: name('', { size: 24, at: 'bottom', width: 128, align: 'center', sample: '冠帽' }) },
  { btn_frame: chosen(0, 32) },
);

/**
 * The eight samples and the first four again make twelve, three full rows of four columns. The
 * first becomes equipment_headwear_5 on quality_5.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerEquipSel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        title('铸造装备'),
        { btn_close: close() },
        frame(
          { width: 646, height: 260 },
          scene('bg_ruin', { margin: 0 }),
          picture('shade', { at: 'bottom', width: 646, height: 110 }),
          picture('thumb_ren_smith_1', { size: 240, at: 'bottom', x: -120, y: -8 }),
          picture('weapons_sword_3', { size: 170, at: 'bottom', x: 90, y: -40 }),
        ),
        row(
          { width: 646, height: 44, justify: 'between' },
          { label_name: name('', { size: 32, width: 260, sample: '冠帽' }) },
          { label_count: note('', { size: 26, width: 320, align: 'right', sample: '今日剩余次数：2次' }) },
        ),
        {
          list_equip: list(place, {
            width: 646,
            back: 'well',
            columns: 4,
            align: 'center',
            gap: [10, 22],
            pad: [18, 16],
            scroll: false,
            sample: [...slots, ...slots.slice(0, 4)].map(([label_slot, icon, grade]) => ({
              label_slot,
              'group_item.loader_icon': `equipment_${icon}`,
              'group_item.loader_back': `quality_${grade}`,
            })),
          }),
        },
        { btn_comfirm: sure() },
      ),
    },
  ),
);
