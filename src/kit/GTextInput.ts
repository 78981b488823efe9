import { GTextField } from './GTextField';

/** A field to type into. Tells `Events.TEXT_CHANGED` and `Events.EDIT_END`. */
export class GTextInput extends GTextField {
  /** Shown while it is empty; reads markup. */
  promptText = '';
  password = false;
  multiline = false;
  /** 0 for any length. */
  maxLength = 0;
  editable = true;
  /** Opens it for typing, as a tap does. */
  requestFocus(): void {}
}
