import { type FontMetrics, fontSettings, metricsOf, registerMetrics } from './fonts';

/** What holds for the whole interface. */
export const UIConfig = {
  /** The font of every text that names none. */
  get defaultFont(): string {
    return fontSettings.defaultFont;
  },
  set defaultFont(name: string) {
    fontSettings.defaultFont = name;
  },
  /** Address of the click sound of every button that has none of its own. */
  buttonSound: '',
  /** Kept for who asks; text here needs no padding against cut letters. */
  autoFixTextFieldPadding: true,
  /** Texts in this font are measured with these widths from now on; `redraw` measures those that stand already. */
  registerFont(name: string, font: FontMetrics): void {
    registerMetrics(name, font);
  },
  getFontByName(name: string): FontMetrics | undefined {
    return metricsOf(name);
  },
};
