/*
 * Covers three decisions about addresses: the scheme a page may use, the gate it connects to and
 * the scripts it may run. All of them read shared state, namely the query, the build's config and
 * browser globals, so each test sets its own and `afterEach` puts it back.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { useBuild } from '../build.ts';
import { config } from '../config.ts';
import { drawGate } from '../gate.ts';
import { setQuery } from '../query.ts';
import { tURL } from './addresses.ts';
import { isOurCode } from './loadScript.ts';

const defaults = { ...config };

afterEach(() => {
  setQuery({});
  useBuild(defaults);
  config.scriptRoots = undefined;
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test.each([
  ['http:', {}, 'https://a.test/x?u=http://b', undefined, 'http://a.test/x?u=http://b'],
  ['https:', {}, 'http://a.test', undefined, 'https://a.test'],
  ['http:', { https: '1' }, 'http://a.test', undefined, 'https://a.test'],
  ['http:', { ssl: '1' }, 'a.test', 'ws', 'wss://a.test'],
  ['https:', {}, 'ws://a.test', 'ws', 'wss://a.test'],
  ['http:', {}, 'a.test/x', undefined, 'a.test/x'],
  ['file:', {}, 'file:///app/badwords.lz', undefined, 'file:///app/badwords.lz'],
])('on an %s page with %o, %s (%s) becomes %s', (protocol, query, url, scheme, expected) => {
  vi.stubGlobal('location', { protocol });
  setQuery(query);
  expect(tURL(url, scheme)).toBe(expected);
});

test.each([
  ['no wish', {}, false, 'gate.test:4001'],
  ['another gate of the build', { host: 'gate2.test', port: '4002' }, false, 'gate2.test:4002'],
  ["the page's own host", { host: 'game.test', port: '9' }, false, 'game.test:9'],
  ['a stranger', { host: 'evil.test' }, false, 'gate.test:4001'],
  ["a stranger's port on a gate", { port: '9' }, false, 'gate.test:4001'],
  ['a stranger, for developers', { host: '10.0.0.7', port: '9' }, true, '10.0.0.7:9'],
])('the gate for %s', (_what, query, debug, expected) => {
  vi.stubGlobal('location', new URL('http://game.test/'));
  // Fixes the draw between the two gates, so a refused wish ends at the same one in each run.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  useBuild({
    debug,
    gateList: [
      ['gate.test', 4001],
      ['gate2.test', 4002],
    ],
  });
  // On in all rows, so the refused stranger shows that this flag is not enough: the build's own
  // `debug` decides.
  config.debug = true; // as the page parameter `kdbg` does
  setQuery(query);
  expect(drawGate().join(':')).toBe(expected);
});

test.each([
  ['https://cdn.test/game/lib/a.js?v=1', true],
  ['lib/a.js', true],
  ['https://cdn.test/game/../other/a.js', false],
  ['http://cdn.test/game/a.js', false],
  ['https://cdn.test.evil.test/game/a.js', false],
  ['https://account.test/kex.js?v=2', true],
  ['https://account.test/kex.js.evil', false],
  ['https://sdk.test/v2/a.js', true],
  ['data:text/javascript,alert(1)', false],
])('code from %s may run: %s', (url, allowed) => {
  vi.stubGlobal('document', { baseURI: 'https://cdn.test/game/index.html' });
  useBuild({ cdnRoot: './', kexjs: 'https://account.test/kex.js', scriptRoots: ['https://sdk.test/v2/'] });
  expect(isOurCode(url)).toBe(allowed);
});
