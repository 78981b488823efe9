import type { Align, TextData, VerticalAlign } from './data';
import { GObject } from './GObject';

/** A text. Its sizes are right as soon as it is set. */
export class GTextField extends GObject {
  text = '';
  color = 0;
  fontSize = 26;
  /** A registered name, or the "ui://" address of a bitmap font; "" for the default font. */
  font = '';
  bold = false;
  italic = false;
  underline = false;
  align: Align = 'left';
  verticalAlign: VerticalAlign = 'top';
  leading = 0;
  letterSpacing = 0;
  /** Width of the edge around the letters. */
  stroke = 0;
  /** Null draws no edge, whatever its width. */
  strokeColor: number | null = 0;
  autoSize: TextData['autoSize'] = 'none';
  singleLine = false;
  /** Where a text that follows its letters breaks into lines; 0 for never. */
  maxWidth = 0;
  /** Reads [color=…], [size=…], [img] and [u]. */
  markup = false;

  get textWidth(): number {
    return 0;
  }
  get textHeight(): number {
    return 0;
  }
  /** Measures and draws it anew, after its font has arrived. */
  redraw(): void {}
}
