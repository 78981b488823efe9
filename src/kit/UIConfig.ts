import type { FontMetrics } from './fonts';

/** What holds for the whole interface. */
export const UIConfig = {
  /** The font of every text that names none. */
  defaultFont: '',
  /** Address of the click sound of every button. */
  buttonSound: '',
  /** Kept for who asks; text here needs no padding against cut letters. */
  autoFixTextFieldPadding: true,
  /** Texts in this font are measured with these widths from now on. */
  registerFont(_name: string, _font: FontMetrics): void {},
  getFontByName(_name: string): FontMetrics | undefined {
    return undefined;
  },
};
