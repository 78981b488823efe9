/*
 * Lays out the page of spending rewards and the row for one tier. Two controllers shape a row
 * independently: c1 switches the background and the button, c2 switches the left side between a
 * treasure and a single item. LeiTotal sets both by number, so the page orders far, ready, taken
 * and treasure, thing have to stay as they are. In a row, list_item ends at 548 and the buttons
 * begin at 556, which leaves 8 between them.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { marvelFigure } from '../../kit/common/figures.ui';
import { sampleItems, type Thing } from '../../kit/common/samples.ui';
import { bar, button, controller, frame, layout, list, loader, name, picture, seal, touch, use } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { contents } from '../offers.ui';
import { line, shopPage } from './parts.ui';

const texts = StrVal.LYPAYALLENTRY;

/**
 * Shared by the stage picture, its touch area and the plain background, so the tap area matches
 * the picture. Its middle is 12 + 142 = 154, and the figure, its name (64 + 90) and the item cell
 * (92 + 62) are centred on the same line.
 */
const stage = { at: 'left', x: 12, width: 284, height: 184 } as const;
/**
 * Smaller than the stage by 6 on each side, 284 against 272 and 184 against 172, so the tip
 * background shows as a border around the scene.
 */
const vault = { at: 'left', x: 18, width: 272, height: 172, zoom: 0.5, on: { c2: 'thing' } } as const;

/** A tier: a supreme treasure between its curtains, or a single thing from the vault. What can be taken shines. */
const tier = layout(
  'LyPayExquisite',
  'SpendingTierCell',
  frame(
    { width: 702, height: 208 },
    { c1: controller('far', 'ready', 'taken'), c2: controller('treasure', 'thing') },
    picture('row', { at: 'fill', on: { c1: ['far', 'taken'] } }),
    picture('row_on', { at: 'fill', on: { c1: 'ready' } }),
    picture('gift_stage', { ...stage, on: { c2: 'treasure' } }),
    { loader_spine_main: marvelFigure(128, { at: 'left', x: 154 - 291 / 2, y: -20, on: { c2: 'treasure' }, sample: 'weapons_sword_8' }) },
    { loader_name: loader({ at: 'bottom left', x: 64, y: -10, width: 180, height: 58, on: { c2: 'treasure' }, sample: 'finger_2_2' }) },
    { graph_click: touch({ ...stage, on: { c2: 'treasure' } }) },
    picture('tip', { ...stage, on: { c2: 'thing' } }),
    { group_vault: view('scene_treasureVault', [375, 800], vault, picture('glow', { at: 'center', size: 260 })) },
    {
      group_item: use(itemCell, {
        size: 124,
        at: 'left',
        x: 92,
        on: { c2: 'thing' },
        sample: { loader_icon: 'chests_box_6', loader_back: 'quality_6', label_count: '2' },
      }),
    },
    {
      label_name: name('', { size: 28, at: 'top left', x: 316, y: 20, width: 366, sample: '再消耗240代金券可得' }),
    },
    { list_item: contents(72, { at: 'left', x: 316, y: 4, width: 232 }) },
    {
      bar_progress: bar('gold', { at: 'bottom left', x: 316, y: -20, width: 366, value: 62, shows: 'both' }),
    },
    frame(
      { at: 'right', x: -18, y: 4, width: 128, height: 76 },
      { btn_goto: button('paper', texts.STR112, { width: 128, at: 'center', on: { c1: 'far' } }) },
      { btn_take: button('jade', texts.STR113, { width: 128, at: 'center', on: { c1: 'ready' } }) },
      { img_taken: seal('claimed', { width: 128, at: 'center', on: { c1: 'taken' } }) },
    ),
  ),
);

type State = 'far' | 'ready' | 'taken';
/**
 * Sets no c2, so the sample stays on the first page, treasure. A relic of 2 gives the name picture
 * finger_2_2.
 */
const marvel = (c1: State, words: string, relic: number, look: string, ...things: readonly Thing[]) => ({
  c1,
  label_name: words,
  loader_spine_main: look,
  loader_name: `finger_${relic}_2`,
  ...sampleItems('list_item', ...things),
});
/**
 * Keys with a dot reach into a nested part: group_item.label_count is the label inside the item
 * cell. A grade of 6 gives quality_6.
 */
const thing = (c1: State, words: string, grade: number, icon: string, count: string) => ({
  c1,
  c2: 'thing',
  label_name: words,
  'group_item.loader_icon': icon,
  'group_item.loader_back': `quality_${grade}`,
  'group_item.label_count': count,
});

/**
 * LeiTotal creates this panel by the name group_page_leitotal and takes its row type from
 * list_leitotal, so either name has to change together with that class.
 */
export const leiTotal = layout(
  'LyPayExquisite',
  'group_page_leitotal',
  shopPage(
    'scene_palaceOfFame',
    '累充有礼',
    { label_time: line('已累计获得[color=#55F351]560[/color]代金券') },
    {
      list_leitotal: list(tier, {
        gap: 12,
        height: 1000,
        grow: 1,
        sample: [
          marvel(
            'ready',
            '已达成获得500代金券',
            1,
            'books_flame_5',
            [6, 'goods_key_5', '10'],
            [5, 'goods_pill_5', '20'],
            [4, 'icon_jade', '600'],
          ),
          thing('far', '再消耗120代金券可得', 6, 'chests_chest_6', '2'),
          marvel(
            'far',
            '再消耗440代金券可得',
            2,
            'weapons_sword_8',
            [6, 'chests_box_6', '2'],
            [5, 'gems_round_5', '15'],
            [4, 'icon_jade', '980'],
          ),
          thing('far', '再消耗940代金券可得', 5, 'goods_ink_5', '50'),
          marvel('far', '再消耗1440代金券可得', 3, 'weapons_sabre_7'),
          thing('taken', '已达成获得100代金券', 4, 'goods_tea_4', '20'),
        ],
      }),
    },
  ),
);
