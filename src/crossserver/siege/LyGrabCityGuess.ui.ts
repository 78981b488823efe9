/*
 * Lays out the betting window and the clan cell it is built from. One cell serves as chosen place,
 * candidate and final result, and its `c1` page decides which of its pieces are seen. The window
 * has a `c1` as well, whose pages 'open' and 'settled' exchange the candidates for the result in
 * the same area. `guess` builds the whole window from two cells given to it, so that the same
 * layout can be had with other cells.
 */
import { living } from '../../kit/common/figures.ui';
import {
  button,
  close,
  controller,
  cover,
  entry,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  pressable,
  row,
  section,
  title,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYGRABCITY;

type State = 'free' | 'candidate' | 'result' | 'chosen';
/**
 * The pages of a cell when `clan` is called without any. The names are those that the view writes
 * to `c1`, so both have to change together.
 */
const states: readonly State[] = ['free', 'candidate', 'result', 'chosen'];
/**
 * Flag, name and number of bets belong to the three states that have a clan; 'free' shows the plus
 * sign and the prompt instead. The rank picture is tied to no state.
 */
const taken = { c1: ['candidate', 'result', 'chosen'] } as const;

/** A clan that one can bet on: a free place, a candidate, one of the final three, or one's own choice. */
export const clan = (pages = states) =>
  frame(
    { width: 206, height: 214 },
    { c1: controller(...pages) },
    picture('row', { at: 'fill' }),
    {
      btn_check: pressable(
        frame(
          { width: 206, height: 214 },
          { button: controller('up', 'down') },
          picture('row_on', { at: 'fill', on: { button: 'down' } }),
          picture('check_off', { at: 'top right', x: -10, y: 10, size: 40, on: { button: 'up' } }),
          picture('check_on', { at: 'top right', x: -10, y: 10, size: 40, on: { button: 'down' } }),
        ),
        { mode: 'check', press: 1, at: 'fill', on: { c1: 'candidate' } },
      ),
    },
    picture('cell_add', { at: 'top', y: 44, size: 92, on: { c1: 'free' } }),
    note('请选择', { at: 'bottom', y: -22, width: 180, align: 'center', on: { c1: 'free' } }),
    {
      loader_flag: loader({ at: 'top', y: 26, size: 104, sample: 'icon_bangpaiqizhihuo', through: true, on: taken }),
      label_name: name('', { size: 28, at: 'bottom', y: -46, width: 190, align: 'center', sample: '漠北商会', on: taken }),
      label_count: note('', { at: 'bottom', x: 20, y: -12, width: 60, sample: '128', on: taken }),
    },
    picture('icon_fortune', { at: 'bottom', x: -30, y: -10, size: 34, on: taken }),
    { loader_rank: loader({ at: 'top left', x: -4, y: -8, size: 64, through: true }) },
  );
/**
 * One component for places, candidates and results alike, which lets the view fill all of them
 * with the same method.
 */
const guessed = layout('LyGrabCity', 'GuessedClan', clan());
/**
 * `trio` and `who` belong together by index and serve as samples only.
 */
const trio = ['icon_bangpaiqizhihuo', 'icon_bangpaiqizhimu', 'icon_bangpaiqizhishui'];
const who = ['漠北商会', '青崖书院', '江南渔社'];
/**
 * Takes the cell first and the number later, so that `numbered` can call the result for each
 * place. Numbers start at 1 and arrays at 0: place 2 gets `medal_2` and the second flag and name.
 */
const slots = (cell: typeof guessed) => (index: number) =>
  use(cell, { sample: { loader_rank: `medal_${index}`, loader_flag: trio[index - 1] ?? '', label_name: who[index - 1] ?? '' } });

/**
 * `chosen` fills the three places and `candidate` the list, while the results always use
 * `guessed`. Three cells of 206 with two gaps of 14 make exactly the width of 646. In the lower
 * frame of 444 the list takes all the room while betting is open; once settled, the results take
 * 214 at the top and the scene 212 at the bottom, which leaves 18 between them.
 */
export const guess = (chosen = guessed, candidate = guessed) =>
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { c1: controller('open', 'settled') },
        { label_title: title(texts.STR31), btn_close: close() },
        row(
          { width: 646, height: 116, gap: 16 },
          {
            label_time: name('', {
              size: 30,
              color: 'worse',
              fit: 'box',
              leading: 8,
              width: 360,
              height: 92,
              grow: 1,
              sample: '竞猜开放中：\n18:26:40',
            }),
          },
          { btn_reward: entry('chest_closed', '') },
        ),
        { label_sub1: section(texts.STR32, { width: 646 }) },
        row({ width: 646, gap: 14 }, numbered('group_add', 1, 3, slots(chosen))),
        { label_sub2: section('候选区', { width: 646 }) },
        frame(
          { width: 646, height: 444 },
          {
            list_item: list(candidate, {
              at: 'fill',
              columns: 3,
              gap: [14, 14],
              on: { c1: 'open' },
              sample: [
                {},
                { label_name: '青崖书院', loader_flag: 'icon_bangpaiqizhimu', label_count: '96' },
                { label_name: '江南渔社', loader_flag: 'icon_bangpaiqizhishui', label_count: '88' },
                { label_name: '寒山寺', loader_flag: 'icon_bangpaiqizhijin', label_count: '41' },
                { label_name: '镜湖水寨', loader_flag: 'icon_bangpaiqizhitu', label_count: '23' },
                { label_name: '听雨楼', loader_flag: 'icon_bangpaiqizhimu', label_count: '12' },
              ],
            }),
          },
          row({ at: 'top', width: 646, gap: 14, on: { c1: 'settled' } }, numbered('group_result', 1, 3, slots(guessed))),
          {
            group_view: view(
              'scene_siegeWall',
              [375, 780],
              { at: 'bottom', width: 646, height: 212, zoom: 0.87, through: true, on: { c1: 'settled' } },
              living('ren_smith', 0.62, { at: 'bottom', x: -190, y: -14 }),
              living('ren_general', 0.68, { at: 'bottom', x: 0, y: -10 }),
              living('ren_girl', 0.62, { at: 'bottom', x: 170, y: -16 }, 'left'),
            ),
          },
        ),
        { btn_save: button('gold', texts.STR35, { width: 360, height: 84, on: { c1: 'open' } }) },
      ),
    },
  );

/**
 * The window with the common cell in both roles.
 */
export default layout('LyGrabCity', 'LyGrabCityGuess', guess());
