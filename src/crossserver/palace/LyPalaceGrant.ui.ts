/*
 * Lays out the sheet on which a title holder picks a greeting: a palace scene with a crowd on top,
 * the greeting on a strip across its foot, and below it the buttons to draw another or send it.
 * LyPalaceGrant takes its part names from here, so a renamed part has to be renamed there too.
 */
import { living } from '../../kit/common/figures.ui';
import { button, close, cover, frame, layout, over, paper, picture, row, text, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPALACE;

/** Somebody in the crowd, who looks up. */
const guest = (who: string, x: number, looks: 'left' | 'right') => living(who, 0.56, { at: 'bottom', x, y: -58 }, looks);

/**
 * Guests left of the middle look right and those on the right look left, so all face the maiden at
 * the centre. The strip's margin of -88 pulls it up over the scene.
 */
export default layout(
  'LyPalace',
  'LyPalaceGrant',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR101, { size: 34, spacing: 1 }), btn_close: close() },
        {
          group_view: view(
            'scene_palaceOfFame',
            [375, 690],
            { width: 646, height: 560, zoom: 0.87, through: true },
            picture('glow', { at: 'bottom', y: -70, size: 440 }),
            living('ren_maiden', 1, { at: 'bottom', y: -128 }),
            guest('ren_scholar', -250, 'right'),
            guest('ren_girl', -150, 'right'),
            guest('ren_drunkard', 150, 'left'),
            guest('ren_healer', 250, 'left'),
          ),
        },
        frame({ width: 646, height: 136, margin: [-88, 0, 0, 0] }, picture('row_on', { at: 'fill', margin: [0, 20] }), {
          label_desc: text('', {
            at: 'fill',
            margin: [0, 50],
            size: 46,
            brush: true,
            color: 'bronze',
            spacing: 4,
            align: 'center',
            sample: '名扬四海，誉满天下',
          }),
        }),
        row(
          { gap: 24, width: 646, justify: 'center' },
          {
            btn_rand: button('paper', texts.STR102, { width: 230, height: 84 }),
            btn_send: button('gold', texts.STR103, { width: 340, height: 84 }),
          },
        ),
      ),
    },
  ),
);
