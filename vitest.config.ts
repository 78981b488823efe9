import { defineConfig } from 'vitest/config';

// Neighbours live by the clock: what they do between two midnights would be something else in another time zone.
process.env.TZ = 'UTC';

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
          testTimeout: 60_000,
        },
      },
      {
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          testTimeout: 120_000,
          hookTimeout: 60_000,
          fileParallelism: false,
        },
      },
    ],
  },
});
