/*
 * Checks what the update check makes of two files at the content root, with `fetch` answering from
 * the `files` record and with 404 for a name that is not in it. The answer about the package comes
 * from one file; side services come from the other and are written into `config` in the
 * background, so tests wait for them separately.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { config } from '../config.ts';
import { plat } from '../plat.ts';
import { resetUpdateCheck } from './update.ts';

const defaults = { ...config };
let files: Record<string, unknown>;

beforeEach(() => {
  vi.stubGlobal('location', new URL('http://game.test/'));
  vi.stubGlobal('fetch', async (url: string) => {
    // An address without the content root or the random `v` yields no name and so a 404.
    const name = /^https:\/\/cdn\.test\/(.*)\?v=0\.\d+/.exec(url)?.[1] ?? '';
    return name in files ? Response.json(files[name]) : new Response('', { status: 404 });
  });
  Object.assign(config, { cdnRoot: 'https://cdn.test/', version: '1.3.16.29' });
  files = {};
});

afterEach(() => {
  // Assigning the defaults cannot remove a member that a test added, hence the explicit
  // `packageHosts`.
  Object.assign(config, defaults, { packageHosts: undefined });
  resetUpdateCheck();
  vi.unstubAllGlobals();
});

const ZIP = 'https://cdn.test/new.zip';

test.each([
  ['the same version', { version: '1.3.16.29', zipUrl: ZIP }, false, []],
  ['an older version', { version: '1.3.16.28', zipUrl: ZIP }, true, [ZIP]],
  ['a package for our version', { version: '2', zipUrl: '', zipUrls: { '1.3.16': ZIP } }, true, [ZIP]],
  [
    'a package of a host that the build names',
    { version: '2', zipUrl: 'http://more.test/a.zip' },
    true,
    ['http://more.test/a.zip'],
  ],
  ['a package of a stranger', { version: '2', zipUrl: 'https://cdn.test.evil.test/a.zip' }, true, []],
  ['a package that is no web address', { version: '2', zipUrl: 'file://cdn.test/a.zip' }, true, []],
  ['a file without a version', {}, false, []],
  ['no file', undefined, false, []],
])('%s', async (_what, file, needUpdate, resList) => {
  if (file) files['config.json'] = file;
  config.packageHosts = ['more.test'];
  expect(await plat.checkNeedUpdate()).toEqual({ needUpdate, resList });
});

test('developers need no update', async () => {
  files['config.json'] = { version: '2', zipUrl: ZIP };
  config.debug = true;
  expect(await plat.checkNeedUpdate()).toEqual({ needUpdate: false, resList: [] });
});

test('the remote file replaces side services, and is not asked again once it has failed', async () => {
  files['serverConfig.json'] = { queryUsers: ['http://users.test/'], queryBattles: 'broken' };
  await plat.checkNeedUpdate();
  // A list of one address makes the random draw certain.
  await vi.waitFor(() => expect(config.queryUser).toBe('http://users.test/'));
  expect(config.queryBattle).toBe(defaults.queryBattle);

  files = {};
  await plat.checkNeedUpdate();
  // Lets the failed fetch be recorded; a check made sooner would still ask for the file.
  await new Promise((resolve) => setTimeout(resolve));
  files['serverConfig.json'] = { queryUsers: ['http://other.test/'] };
  await plat.checkNeedUpdate();
  await new Promise((resolve) => setTimeout(resolve));
  expect(config.queryUser).toBe('http://users.test/');
});
