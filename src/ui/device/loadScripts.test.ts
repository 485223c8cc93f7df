/*
 * Runs the loaders against a stubbed document whose head answers an appended script in a
 * microtask: onerror when its address contains "broken", otherwise onload.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { loadOneScript, loadScript } from './loadScripts.ts';

afterEach(() => vi.unstubAllGlobals());

test('code files run one after another, and whoever waits hears of a failure', async () => {
  const asked: string[] = [];
  const append = (script: HTMLScriptElement) => {
    asked.push(script.src);
    queueMicrotask(() => (script.src.includes('broken') ? script.onerror?.('') : script.onload?.(new Event('load'))));
  };
  vi.stubGlobal('document', { baseURI: 'https://game.test/', head: { append }, createElement: () => ({}) });
  const load = (...files: string[]) => new Promise((done) => loadScript(files, done));

  expect(await load('a.js', 'b.js')).toBe(true);
  expect(await load('broken.js', 'c.js')).toBe(false);
  expect(await load('https://stranger.test/evil.js')).toBe(false);
  expect(await loadOneScript('https://game.test/d.js', false)).toBe(true);
  // c.js is absent because the chain ends at broken.js, and the stranger's address because it is
  // refused before an element is appended.
  expect(asked).toEqual(['./a.js', './b.js', './broken.js', 'https://game.test/d.js']);
});
