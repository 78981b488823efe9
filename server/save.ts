import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** The file that keeps a game between two runs. */
export class SavedGame {
  readonly file: string;
  readonly #log: (text: string) => void;
  #last = '';
  #isFailing = false;

  constructor(file: string, log: (text: string) => void) {
    this.file = file;
    this.#log = log;
  }

  read(): string | undefined {
    return existsSync(this.file) ? readFileSync(this.file, 'utf8') : undefined;
  }

  /** Makes room for a new game. The former one stays beside it. */
  putAside(): void {
    if (existsSync(this.file)) renameSync(this.file, `${this.file}.old`);
  }

  /** Whoever reads the file while it is written, or after a power cut, finds the former game. */
  write(text: string): void {
    if (text === this.#last) return;
    const folder = dirname(this.file);
    if (!existsSync(folder)) mkdirSync(folder);
    writeFileSync(`${this.file}.new`, text, { mode: 0o600, flush: true });
    renameSync(`${this.file}.new`, this.file);
    this.#last = text;
  }

  /** Writes while people play: a full disk is told once, and nobody is thrown out. Returns whether it went well. */
  tryWrite(text: string): boolean {
    try {
      this.write(text);
      if (this.#isFailing) this.#log('the game is saved again');
      this.#isFailing = false;
    } catch (error) {
      if (!this.#isFailing) this.#log(`THE GAME IS NOT SAVED, the server keeps trying: ${error instanceof Error ? error.message : error}`);
      this.#isFailing = true;
    }
    return !this.#isFailing;
  }
}
