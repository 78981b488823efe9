import { caption, column, cover, frame, layout, loader, over, picture, ribbon, skeleton, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** The blessing that a like has drawn for today. */
export default layout(
  'LyPalace',
  'LyPalaceBuffStart',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 750, height: 900, gap: 30, align: 'center', justify: 'center' },
        { img_back: picture('rays', { at: 'center', size: 900, through: true }) },
        { loader_spine: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
        picture('glow', { at: 'center', size: 640, through: true }),
        ribbon('天道祝福', 'gold', { through: true }),
        { loader_name: loader({ width: 560, height: 178, sample: 'word_shibangongbei@178' }) },
        frame(
          { width: 640, height: 168, through: true },
          picture('toast', { at: 'fill' }),
          {
            label_title: text('', {
              at: 'top',
              y: 28,
              width: 600,
              size: 30,
              bold: true,
              color: 'pale',
              align: 'center',
              sample: '分解装备获得3倍经验，最多触发10次。',
            }),
          },
          {
            label_desc: text('', {
              at: 'bottom',
              y: -32,
              width: 400,
              size: 28,
              color: 'pale',
              markup: true,
              align: 'center',
              sample: '今日剩余：[color=#52EE3E]10/10[/color]',
            }),
          },
        ),
        { label_tips: caption(StrVal.COMMON.STR9, { size: 24, align: 'center', through: true }) },
      ),
    },
  ),
);
