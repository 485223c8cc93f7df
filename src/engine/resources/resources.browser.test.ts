/*
 * Puts `Resources` through loading, releasing, holding, retrying and loading by group, with data
 * addresses for nearly all files. The tests share one instance, so each brings its own catalogue
 * and the hook empties the instance afterwards. Two tests put their own function in place of the
 * text loader to make a fetch fail.
 */
import type { Texture } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { loaders } from './loaders.ts';
import { Resources } from './resources.ts';

const resources = new Resources();
afterEach(() => {
  vi.restoreAllMocks();
  resources.clear();
});

function picture(color: string): string {
  const canvas = document.createElement('canvas');
  canvas.width = 4;
  canvas.height = 4;
  const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
  pen.fillStyle = color;
  pen.fillRect(0, 0, 4, 4);
  return canvas.toDataURL();
}

// Both names lead to the same key in `fileOf`, so `one` and `two` are one texture. The first
// release only takes a name from the file's set; the second empties the set and unloads, so the
// last `getAsync` has to load anew.
test('a released picture is there again when it is wanted at once, and stays for another name of the same file', async () => {
  const url = picture('red');
  const entry = { type: 'image', url } as const;
  resources.useCatalogue({ version: '1', resources: { one_png: entry, two_png: entry }, groups: {} }, '');
  const [one, two] = [await resources.getAsync<Texture>('one_png'), await resources.getAsync<Texture>('two_png')];
  resources.release('one_png');
  expect([resources.get('one_png'), two.destroyed]).toEqual([undefined, false]);
  resources.release('two_png');
  const again = await resources.getAsync<Texture>('one_png');
  expect([one.destroyed, again.destroyed, again.source?.width]).toEqual([true, false, 4]);
});

test('what is on the stage is not released', async () => {
  resources.useCatalogue(
    { version: '1', resources: { a_png: { type: 'image', url: picture('blue') } }, groups: {} },
    '',
  );
  await resources.getAsync('a_png');
  // Counts only on what is already held, hence the wait for the load before it.
  resources.hold('a_png');
  expect(resources.release('a_png')).toBe(false);
  resources.letGo('a_png');
  expect(resources.release('a_png')).toBe(true);
});

test('what is asked for in a tunnel comes behind it', async () => {
  const entry = { type: 'text', url: 'data:text/plain,A' } as const;
  resources.useCatalogue({ version: '1', resources: { a: entry }, groups: {} }, '');
  const line = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const load = vi.spyOn(loaders.text, 'load').mockImplementation(async () => {
    if (!navigator.onLine) throw new TypeError('Failed to fetch');
    return 'A';
  });
  const text = resources.getAsync('a');
  await vi.waitFor(() => expect(load).toHaveBeenCalled());
  // Gives the failure time to get through `fetch` to its wait for the line.
  await new Promise((done) => setTimeout(done));
  // Comes before the event, because the second try asks `onLine` too, and with `retries` at 1
  // another failure is final.
  line.mockReturnValue(true);
  dispatchEvent(new Event('online'));
  expect(await text).toBe('A');
});

test('a group tells its progress, and goes on when one of its files is missing', async () => {
  const text = (content: string) => ({ type: 'text', url: `data:text/plain,${content}` }) as const;
  const entries = { a: text('A'), b: { type: 'text', url: 'nowhere.txt' } as const, c: text('C') };
  resources.useCatalogue({ version: '1', resources: entries, groups: { all: ['a', 'b', 'c'] } }, '');
  // Replaced by hand, which `restoreAllMocks` does not undo, so the `finally` has to put it back.
  const load = loaders.text.load;
  loaders.text.load = (url, entry) => (url === 'nowhere.txt' ? Promise.reject(new Error('404')) : load(url, entry));
  const heard: unknown[] = [];
  resources.on('progress', (...event) => heard.push(event.slice(0, 3)));
  resources.on('itemError', (...event) => heard.push(event));
  try {
    expect(await resources.loadGroup('all')).toBe(false);
  } finally {
    loaders.text.load = load;
  }
  expect(heard).toContainEqual(['all', 'b']);
  // Failures count as done too, so the last progress is 3 of 3 whichever file ends last.
  expect(heard.at(-1)).toEqual(['all', 3, 3]);
  expect([resources.get('a'), resources.get('c'), resources.isGroupLoaded('all')]).toEqual(['A', 'C', false]);
});
