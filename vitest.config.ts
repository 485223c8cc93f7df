import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findChromium } from './tools/chromium.ts';
import { skinClasses } from './tools/skin-classes-plugin.ts';

const exclude = ['node_modules/**', 'build/**', 'dist/**'];

/** A busy machine must not fail a test: only what hangs runs out of time. */
const patient = { testTimeout: 120_000, hookTimeout: 120_000, expect: { poll: { timeout: 60_000 } } };

const inWorld = { ...patient, setupFiles: 'tools/testSetup.ts' };

export default defineConfig({
  test: {
    browser: { connectTimeout: 600_000 }, // of all projects, which cannot set it themselves
    // most of them wait for a browser, or for time to pass: a few more than there are cores keep all of them busy
    maxWorkers: Math.ceil(availableParallelism() * 1.25),
    projects: [
      {
        extends: 'vite.config.ts',
        test: {
          name: 'node',
          include: ['{src,content,server,tools}/**/*.test.ts'],
          exclude: [...exclude, '**/*.browser.test.ts'],
          ...inWorld,
        },
      },
      {
        extends: 'vite.config.ts',
        plugins: [skinClasses(fileURLToPath(new URL('src', import.meta.url)))],
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.ts'],
          exclude,
          ...inWorld,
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
          ...patient, // the server begins as in a process of its own: what it needs, it loads by itself
        },
      },
    ],
  },
});
