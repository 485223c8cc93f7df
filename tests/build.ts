/** Builds the page that the whole-game tests open, once before they run. */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { sampleEditions } from '../tools/sampleEditions.ts';

export const PAGE = 'build/page';

const SETTINGS = 'build/page.json';

export function setup(): void {
  mkdirSync('build', { recursive: true });
  // the page has its names for the tests, and its own server for everything
  const settings = { debug: true, realPay: true, queryUser: './userinfo', editions: sampleEditions };
  writeFileSync(SETTINGS, JSON.stringify(settings));
  const env = { ...process.env, SETTINGS, NODE_ENV: 'production', VITEST: '' };
  execFileSync('node_modules/.bin/vite', ['build', '--outDir', PAGE, '--logLevel', 'warn'], { env, stdio: 'inherit' });
}
