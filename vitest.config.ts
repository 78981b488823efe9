import { defineConfig } from 'vitest/config';

// Neighbours live by the clock: what they do between two midnights would be something else in another time zone.
process.env.TZ = 'UTC';

/** Ends what hangs. A slow machine only takes longer: no test needs a limit of its own. */
const limits = { testTimeout: 600_000, hookTimeout: 600_000 };

export default defineConfig({
  test: {
    // What a test logs is shown only when it fails.
    silent: 'passed-only',
    projects: [
      {
        test: {
          name: 'node',
          include: ['{src,server,tools,art,data}/**/*.test.ts', 'tests/{play,rules}/**/*.test.ts'],
          globalSetup: 'tests/play/bundle.ts',
          ...limits,
        },
      },
      {
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          ...limits,
          fileParallelism: false,
        },
      },
    ],
  },
});
