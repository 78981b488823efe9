import { LyMsgBox } from './LyMsgBox';

/** The same question above everything, the busy overlay included. */
export class FmMsgBox extends LyMsgBox {}
