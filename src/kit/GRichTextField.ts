import { GTextField } from './GTextField';

/** A text with `<color>`, `<size>`, `<b>`, `<i>`, `<u>`, `<outline>`, `<br/>`, `<img>` and click spans as well. */
export class GRichTextField extends GTextField {}
