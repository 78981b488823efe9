/*
 * Lays out the invitation window: a scene with three foes on top, the time of the battle laid over
 * its lower edge, then the countdown, the first prize, the button to enter and the check box.
 * Pieces with their own `at` are placed by hand, the others follow each other in the column.
 */
import {
  button,
  check,
  close,
  column,
  cover,
  frame,
  heading,
  layout,
  over,
  picture,
  ribbon,
  row,
  skeleton,
  text,
  timer,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { awards } from '../cells.ui';

/**
 * The pivot is the middle of the lower edge, so scaling keeps the feet in place and grows the
 * figure upwards: at 1.2 it stands about 382 high, at 0.85 about 270. The name serves both as the
 * skeleton and as part of the sample's name.
 */
const foe = (who: string, x: number, scale: number) =>
  skeleton({ at: 'bottom', x, y: -40, width: 318, height: 318, scale, pivot: [0.5, 1], sample: `thumb_${who}_1` }, who);

/**
 * The column's gap of 20 and lower padding of 34 return in the view's call of `stack`; change them
 * in both places.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeekStart',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [20, 20, 34, 20], gap: 20, align: 'center', opaque: true },
        {
          group_view: frame(
            { width: 666, height: 452, clip: true },
            picture('scene_swordPlain', { at: 'top', y: -470 }),
            foe('yg_demon', 0, 1.2),
            foe('ren_bandit', -190, 0.85),
            foe('ren_pirate', 196, 0.85),
            picture('shade', { at: 'bottom', width: 666, height: 130 }),
          ),
        },
        row(
          { at: 'top', y: 408, width: 640, height: 40, justify: 'center' },
          {
            label_battle: text('', {
              size: 32,
              bold: true,
              color: 'pale',
              markup: true,
              align: 'center',
              width: 620,
              sample: '[6月9日][color=#FEEBA0]20:00:00-20:15:00[/color]',
            }),
          },
        ),
        ribbon('八荒探秘', 'vermilion', { at: 'top', y: -50 }),
        { btn_close: close({ y: -30 }) },
        { label_cd: timer('', { width: 330, height: 48, size: 28, markup: true, sample: '报名中：[color=#48D667]05:12:33[/color]' }) },
        heading('魁首可得', { width: 620 }),
        { list_award: awards({ size: 88, count: 5, align: 'center' }) },
        { btn_enter: button('gold', '前往参战', { width: 420, height: 84 }) },
        { btn_check: check(StrVal.LYCONQUESTSEEK.STR14) },
      ),
    },
  ),
);
