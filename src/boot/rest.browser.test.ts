/*
 * Runs the loading of the rest through a failure, a retry and one call too many. The JSON loader
 * is replaced by one that answers from `FILES` and can be cut off, so the catalogue, the theme and
 * their `more` files come from memory. What `evtd.INIT` reaches is collected in `heard`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { loaders } from '#engine/resources/loaders';
import { resources } from '#engine/resources/resources';
import { clearTheme, findSkin } from '#engine/skins/theme';
import { dispatchEvent, once } from '#framework/events';
import { evtd } from '#framework/evtd';
import { loadRest } from './rest.ts';
import { loadTheme } from './skins.ts';

const heard: string[] = [];

// The factory runs when `loadRest` first imports the features, after the first INIT. Its listener
// can therefore hear only the INIT that `loadRest` sends itself.
vi.mock('./features.ts', () => {
  once(evtd.INIT, () => heard.push('feature'));
  return {};
});

const { load } = loaders.json;

afterEach(() => {
  loaders.json.load = load;
  resources.clear();
  clearTheme();
});

const text = (content: object) =>
  ({ type: 'json', url: `data:application/json,${encodeURIComponent(JSON.stringify(content))}` }) as const;

const FILES: Record<string, unknown> = {
  'res.json': {
    version: '1',
    resources: { skin_json: text({ 1: 'first' }) },
    groups: { preload: ['skin_json'] },
    more: 'more.json?v=2',
  },
  'more.json?v=2': { version: '1', resources: { skin_more_json: text({ 2: 'more' }) }, groups: { load: [] } },
  './resource/skin/default.thm.json?v=1.3.16.29': { skins: { First: { tag: 'skin' } }, more: 'more.json?v=3' },
  './resource/skin/more.json?v=3': { skins: { More: { tag: 'skin' } } },
};

test('the rest joins what the first screen has, after a failure too, and hears that the game has begun', async () => {
  once(evtd.INIT, () => heard.push('login'));
  dispatchEvent(evtd.INIT);
  let isOnline = true;
  loaders.json.load = async (url, entry) => {
    if (url.startsWith('data:')) return load(url, entry);
    if (!isOnline || !(url in FILES)) throw new Error(`${url} does not come`);
    return FILES[url];
  };
  await Promise.all([resources.loadCatalogue('res.json', ''), loadTheme()]);
  const texts = await resources.getAsync('skin_json');
  expect([findSkin('First'), findSkin('More')]).toEqual([{ tag: 'skin' }, undefined]);

  isOnline = false;
  await expect(loadRest()).rejects.toThrow('does not come');
  isOnline = true;
  // The failed attempt cleared the shared promise and left the address of the further skins in
  // place, so this call starts anew.
  await loadRest();
  expect(loadRest()).toBeUndefined();
  // `texts` was fetched before the rest came. The additions go into that same object, so whoever
  // holds it sees them.
  expect(texts).toEqual({ 1: 'first', 2: 'more' });
  expect([findSkin('First'), findSkin('More')]).toEqual([{ tag: 'skin' }, { tag: 'skin' }]);
  // The second INIT waits in `callLater` until the clock advances; `once` keeps 'login' from being
  // heard twice.
  clock.advance();
  expect(heard).toEqual(['login', 'feature']);
});
