/*
 * Lays out the treasure screen: the figure before a scene with name, owner, stars and description,
 * then the six growth steps and the two buttons. step builds each row and ends the names of its
 * parts with the level. The view class gathers those parts by prefix and takes their index as the
 * level, so the numbering has to begin at 0 and have no gaps.
 */
import { marvelFigure } from '../../kit/common/figures.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  layout,
  over,
  paper,
  picture,
  rich,
  row,
  scene,
  shape,
  text,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { lights } from './cells.ui';

const texts = StrVal.LYGOLDFINGER;

/**
 * Sample texts for the six steps, indexed by level. The labels themselves start empty, and redraw
 * fills them from LocaleData.
 */
const said = [
  '可将一位绝世侠侣换成另一位，随机得到，每日1次',
  '可将一位绝世侠侣换成指定的另一位，每日1次',
  '可将一位神话侠侣换成另一位，随机得到，每日1次',
  '可将一位神话侠侣换成指定的另一位，每日1次',
  '侠侣属性提升10%',
  '侠侣属性提升20%',
] as const;
/**
 * Decides only how the steps look before the first redraw: 0 to 2 lit, 3 to 5 grey. After that the
 * real star count sets both pictures.
 */
const lit = (level: number): boolean => level < 3;

/** A step of its growth: grey until it has got there. */
const step = <N extends 0 | 1 | 2 | 3 | 4 | 5>(level: N) =>
  row(
    { height: 70, gap: 18 },
    frame(
      { width: 60, height: 70 },
      shape({ x: 28, y: 40, width: 4, height: 66, color: '#b79a68', hidden: level === 5 }),
      { [`img_stepgray${level}`]: picture('node_off', { size: 52, hidden: lit(level) }) } as {
        /**
         * A computed key would widen to any string, so the cast brings the exact name back:
         * step(2) offers img_stepgray2 to typed code.
         */
        readonly [K in `img_stepgray${N}`]: ReturnType<typeof picture>;
      },
      { [`img_step${level}`]: picture('node_on', { size: 52, hidden: !lit(level) }) } as {
        /**
         * Hidden exactly when the grey picture is shown. The two share a size and a place, so only
         * one of them may be visible at a time.
         */
        readonly [K in `img_step${N}`]: ReturnType<typeof picture>;
      },
      text(`${level}`, { size: 24, bold: true, color: 'bronze', align: 'center', at: 'center', width: 40 }),
    ),
    {
      [`label_tips${level}`]: text('', { size: 26, fit: 'box', leading: 6, width: 500, height: 66, grow: 1, sample: said[level] ?? '' }),
    } as { readonly [K in `label_tips${N}`]: ReturnType<typeof text> },
  );

/**
 * The steps stand 8 apart and are 70 high. The connecting line starts at y 40 and is 66 high, so
 * it ends at 106, which is 28 into the next step, and joins the two nodes. Step 5 has nothing
 * below it and hides its line.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerLevel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18, pad: [30, 30, 34, 30] },
        { btn_close: close() },
        frame(
          { width: 646, height: 420 },
          scene('scene_starTerrace', { margin: 0 }),
          picture('rays', { size: 440, at: 'center', y: -30, alpha: 0.8 }),
          picture('glow', { size: 440, at: 'center', y: -40 }),
          { loader_spine_main: marvelFigure(260, { at: 'center', y: -40, sample: 'weapons_sword_8' }) },
          picture('shade', { at: 'bottom', width: 646, height: 190 }),
          {
            label_name: caption('', {
              size: 54,
              bold: false,
              brush: true,
              color: 'glow',
              stroke: 4,
              at: 'top left',
              x: 28,
              y: 22,
              width: 260,
              sample: '倚天剑',
            }),
          },
          {
            label_owner: rich('', {
              size: 24,
              color: 'pale',
              align: 'right',
              at: 'top right',
              x: -24,
              y: 34,
              width: 300,
              sample: '拥有者：[color=#F4E9D6]江南钓客[/color]',
            }),
          },
          row({ at: 'bottom', y: -96, height: 44 }, lights('img_star', 44)),
          {
            label_desc: text('', {
              size: 24,
              color: 'pale',
              fit: 'box',
              leading: 8,
              align: 'center',
              at: 'bottom',
              y: -16,
              width: 580,
              height: 70,
              sample: '剑身映得出人影，映出来的却总不止你一个。天涯海角，它认得那位该来的人。',
            }),
          },
        ),
        column({ width: 646, back: 'well', pad: [14, 20], gap: 8 }, step(0), step(1), step(2), step(3), step(4), step(5)),
        row(
          { width: 646, gap: 24 },
          { btn_use: button('jade', texts.STR203, { width: 270, height: 84 }) },
          { btn_upgrade: button('gold', texts.STR202, { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);
