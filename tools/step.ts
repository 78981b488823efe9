/** One step of the build: reads some folders, writes assets and generated sources. */
export interface Step {
  readonly name: string;
  /** Files and folders whose change makes the step run again, relative to the project. */
  readonly reads: readonly string[];
  /** Names of the steps whose results this one reads. */
  readonly after?: readonly string[];
  /** Returns what the build should tell: names without a recipe, texts that do not fit. An exception fails the step. */
  run(output: Output): Promise<readonly string[]> | readonly string[];
}

/** Writes below `build/`, under a temporary name first, and only when the content changed. */
export interface Output {
  /** `path` is relative to `build/`, like `assets/data/Items.json` or `generated/messages.ts`. */
  write(path: string, content: string | Uint8Array): Promise<void>;
  /** Reads what an earlier step wrote. */
  read(path: string): Promise<Uint8Array>;
  /** The folder for results that only the step itself reads again, made when missing. */
  cache(): Promise<string>;
}
