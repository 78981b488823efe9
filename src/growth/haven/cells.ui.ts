import { frame, picture, pressable, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** Goods in a row of samples. */
export const goods = (grade: number, icon: string, level: string) => ({
  loader_back: `quality_${grade}`,
  loader_icon: icon,
  label_count: level,
});

/** Idle guards and all of them: leads to where they are hired. */
export const guards = (width: number) =>
  pressable(
    frame(
      { width, height: 72 },
      picture('button_paper', { at: 'fill' }),
      { title: text(StrVal.LYHAVEN.STR7, { size: 32, bold: true, spacing: 3, align: 'center', at: 'fill', margin: [0, 116, 7, 116] }) },
      { label_free: text('', { size: 24, bold: true, color: 'note', at: 'left', x: 18, y: -3, width: 108, sample: '闲 【2】' }) },
      {
        label_all: text('', {
          size: 24,
          bold: true,
          color: 'note',
          align: 'right',
          at: 'right',
          x: -18,
          y: -3,
          width: 108,
          sample: '【6】 总 ',
        }),
      },
    ),
  );
