import { ease } from '../../engine/ease';
import { FguiGTween } from '../../foundation/FguiGTween';
import type { GComponent } from '../../kit/GComponent';
import type { Point } from '../../kit/GObject';
import { GTextField } from '../../kit/GTextField';

const fonts = { damage: 'ui://CCommon/font_bmp_damage', cure: 'ui://CCommon/font_bmp_cure' } as const;

/** Its letters are pictures, which no font size makes larger. */
const size = 64 / 48;

/**
 * An amount that flies up from the head of whoever it happens to, for less than half a second. It ends with him, and then `done` is not called.
 * Where he is only a part of the component, `from` says where he is.
 */
export const flyNumber = (
  figure: GComponent,
  text: string | number,
  font: keyof typeof fonts = 'damage',
  done?: () => void,
  from: Point = { x: figure.width / 2, y: 0 },
): void => {
  const number = figure.addChild(new GTextField());
  Object.assign(number, { font: fonts[font], letterSpacing: -10, autoSize: 'both', text, touchable: false });
  number.setPivot(0.5, 0.5, true);
  number.setScale(size);
  number.setPosition(from.x, from.y);
  FguiGTween.new(number)
    .by(0.1, { y: -50, scaleX: 0.5, scaleY: 0.5 }, { easing: ease.QuadOut })
    .delay(0.2)
    .by(0.1, { y: -50, scaleX: -0.5, scaleY: -0.5 }, { easing: ease.QuadIn })
    .call(() => {
      number.dispose();
      done?.();
    })
    .start();
};
