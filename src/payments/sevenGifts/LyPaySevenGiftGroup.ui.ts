/*
 * Builds four looks of one screen, which differ in the scene and in what stands before it. The
 * offers helper lays down the shared frame: scene, timer, tabs, contents, ribbon and pay button; a
 * look hands in its own pieces, which go between the scene and the timer. Names given to pieces
 * become the parts that LyPaySevenGiftGroup.ts reads, so renaming one here breaks it there. The
 * list of pieces is taken as a constant type, which lets the names of a look's own pieces reach
 * its type as well.
 */
import type { Content } from '../../kit/draft';
import {
  caption,
  close,
  column,
  cover,
  frame,
  headline,
  help,
  layout,
  list,
  loader,
  over,
  picture,
  row,
  scene,
  skeleton,
  text,
  timer,
  title,
  touch,
} from '../../kit/pieces';
import { buy, contents, priceTab, things } from '../offers.ui';

/** Words on a ribbon: what the gifts are good for. */
const promised = { size: 32, bold: true, color: 'glow', align: 'center', grow: 1 } as const;

/** Somebody, whose place and size the gift names: counted from where the feet stand. */
const guest = (sample: string, size: number, scale = 1) =>
  frame(
    { x: -size / 2, y: -size, width: size, height: size, pivot: [0.5, 1], anchor: true, scale, through: true },
    { loader_spine_role: skeleton({ at: 'fill', sample }) },
  );

/** Days pass, the gifts change: above what they are about, below what is in them. */
const offers = <const A extends readonly Content[]>(heading: string, place: string, lift: number, ...show: A) =>
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 30, 12], gap: 14, align: 'center', opaque: true },
        frame(
          { width: 682, height: 540 },
          {
            group_view: frame(
              { at: 'fill', clip: true },
              scene(place, { margin: [-lift, 0, 0, 0] }),
              picture('rays', { size: 900, at: 'center', y: 20, alpha: 0.7 }),
              picture('shade', { at: 'bottom', width: 682, height: 220 }),
            ),
          },
          ...show,
          { label_time: timer('', { at: 'bottom left', x: 24, y: -20, width: 300, markup: true, sample: '活动剩余：08:42:10' }) },
        ),
        {
          list_group: list(priceTab, {
            columns: 3,
            width: 644,
            height: 168,
            gap: [12, 18],
            pad: [2, 4],
            scroll: false,
            sample: ['30元', '68元', '98元', '128元', '198元', '328元'].map(price => ({ title: price })),
          }),
        },
        frame(
          { width: 640, height: 104 },
          { list_item: contents(104, { at: 'left', width: 640, gap: 16, sample: things.slice(0, 3) }) },
          {
            img_arrow: row(
              { x: 372, y: 18, height: 68, width: 230, pad: [0, 20, 12, 20], back: 'ribbon_vermilion', through: true },
              { title: text('', { ...promised, sample: '4083%' }) },
            ),
          },
        ),
        { btn_pay: buy('gold', '30元', { width: 420, height: 92 }) },
        { label_count: text('', { size: 24, color: 'note', align: 'center', width: 420, sample: '每日限购：3/3' }) },
        { label_title: title(heading), btn_close: close() },
      ),
    },
  );

/** One retainer, as large as the picture. */
const retainer = (look: string, who: string, words: string) =>
  [
    picture('stage', { at: 'bottom', x: 90, y: -4, width: 420, through: true }),
    { group_place: frame({ x: 431, y: 486, width: 2, height: 2, scale: 0.75, through: true }, { group_spine_ram: guest(look, 335, 2) }) },
    {
      label_name: headline('', {
        size: 58,
        color: 'pale',
        stroke: 4,
        fit: 'box',
        leading: 4,
        at: 'top left',
        x: 30,
        y: 60,
        width: 70,
        height: 300,
        valign: 'top',
        sample: who,
      }),
    },
    { btn_detail: help({ at: 'top right', x: -20, y: 60 }) },
    row(
      { at: 'bottom left', x: 14, y: -84, width: 290, height: 70, pad: [0, 50, 12, 50], back: 'ribbon_vermilion' },
      { label_desc: text('', { ...promised, sample: words }) },
    ),
  ] as const;

/** One of two pets with its name. */
const pets = [
  picture('stage', { at: 'bottom', x: -170, y: -96, width: 290, through: true }),
  picture('stage', { at: 'bottom', x: 170, y: -96, width: 290, through: true }),
  {
    group_place: frame(
      { x: 171, y: 408, width: 2, height: 2, scale: 1.6, through: true },
      { group_spine_ram: guest('thumb_cw_dragon_1', 142) },
    ),
  },
  {
    // The gifts put the second one 50 to the left and 80 up from here: onto the stage.
    group_place2: frame(
      { x: 591, y: 536, width: 2, height: 2, scale: 1.6, through: true },
      { group_spine_ram2: guest('thumb_cw_fox_1', 142) },
    ),
  },
  row(
    { at: 'top', y: 64, width: 640, height: 72, justify: 'between' },
    row({ gap: 4 }, { label_name: caption('', { size: 34, width: 140, align: 'right', sample: '小青龙' }), btn_detail: help() }),
    row({ gap: 4 }, { label_name2: caption('', { size: 34, width: 140, align: 'right', sample: '赤霄狐' }), btn_detail2: help() }),
  ),
  row(
    { at: 'bottom', x: -170, y: -64, width: 290, height: 66, pad: [0, 50, 12, 50], back: 'ribbon_vermilion' },
    { label_desc: text('', { ...promised, sample: '持续眩晕' }) },
  ),
  row(
    { at: 'bottom', x: 170, y: -64, width: 290, height: 66, pad: [0, 50, 12, 50], back: 'ribbon_vermilion' },
    { label_desc2: text('', { ...promised, sample: '高额暴击' }) },
  ),
] as const;

/** A secret art: a touch on it tells everything. */
const art = (sample: string, who: string) =>
  frame(
    { width: 190, height: 290 },
    picture('card_6', { at: 'fill' }),
    { loader_icon: loader({ at: 'top', y: 40, size: 140, sample }) },
    { label_name: headline('', { size: 34, color: 'pale', spacing: 0, stroke: 2, at: 'bottom', y: -54, width: 160, sample: who }) },
    { loader_detail: loader({ at: 'top right', x: -8, y: 10, size: 44 }, 'help'), btn_detail: touch() },
  );
/**
 * Three cards of 190 with two gaps of 18 take 606 of the 640, and centring leaves 17 on either
 * side. The numbers in group_skill1 to group_skill3 matter: the class gathers the cards by that
 * common beginning and deals the ids of the gift to them in turn. Every card has a label_name
 * inside its own frame, apart from the label_name of the heading, which gets the first word after
 * the rate; label_desc gets the second.
 */
const arts = [
  row(
    { at: 'center', y: -4, width: 640, height: 290, gap: 18, justify: 'center' },
    {
      group_skill1: art('books_taiji_5', '太极拳经'),
      group_skill2: art('books_swallow_5', '惊鸿步'),
      group_skill3: art('books_flame_5', '赤焰刀'),
    },
  ),
  column(
    { at: 'top', y: 52, width: 400, gap: 0, align: 'center' },
    { label_name: headline('', { size: 46, stroke: 4, spacing: 6, width: 400, sample: '绝学' }) },
  ),
  row(
    { at: 'bottom right', x: -14, y: -14, width: 290, height: 66, pad: [0, 50, 12, 50], back: 'ribbon_vermilion' },
    { label_desc: text('', { ...promised, sample: '自选推荐' }) },
  ),
] as const;

/**
 * The digit at the end of the name is the look a gift asks for in its background, so both names
 * have to keep it. The 300 goes into the scene as a top margin of -300. This look also serves as
 * the base of the part types in the class.
 */
const one = layout(
  'LyPaySevenGiftGroup1',
  'LyPaySevenGiftGroup1',
  offers('绝世特惠', 'scene_palaceOfFame', 300, ...retainer('thumb_ren_general_1', '燕北归', '反击连击')),
);
/**
 * Made of the same pieces as the first look, with another scene, a smaller lift and another sample
 * retainer. The part types in the class are drawn from the first, third and fourth look, so a part
 * added here alone would be unknown there.
 */
export const two = layout(
  'LyPaySevenGiftGroup2',
  'LyPaySevenGiftGroup2',
  offers('绝世特惠', 'scene_isleDusk', 200, ...retainer('thumb_ren_maiden_1', '青羽', '免伤提升')),
);
/**
 * Has a second place, name, detail button and ribbon, which the class fills from the second guest
 * in the background. Its digit is the one the class compares with for pets: it turns the first
 * figure round and picks another wording for the time.
 */
export const three = layout('LyPaySevenGiftGroup3', 'LyPaySevenGiftGroup3', offers('绝世特惠', 'scene_petGarden', 260, ...pets));
/**
 * Has neither a group_place nor a detail button beside the heading, which is why those parts are
 * optional in the class. Its digit sends the gift to the drawing of arts and makes commas part the
 * description.
 */
export const four = layout('LyPaySevenGiftGroup4', 'LyPaySevenGiftGroup4', offers('绝世特惠', 'scene_scrollStudy', 200, ...arts));
/**
 * The class takes this as its type for the look with one retainer.
 */
export default one;
