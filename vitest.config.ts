import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium } from './tools/chromium.ts';

const exclude = ['node_modules/**', 'build/**', 'dist/**'];

export default defineConfig({
  test: {
    projects: [
      {
        extends: 'vite.config.ts',
        test: {
          name: 'node',
          include: ['{src,content,server,tools}/**/*.test.ts'],
          exclude: [...exclude, '**/*.browser.test.ts'],
          setupFiles: 'tools/testSetup.ts',
          isolate: false,
        },
      },
      {
        extends: 'vite.config.ts',
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          exclude,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 800, height: 1422 },
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
      {
        extends: 'vite.config.ts',
        test: {
          name: 'game',
          include: ['tests/**/*.test.ts'],
          exclude,
          globalSetup: 'tests/build.ts',
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
