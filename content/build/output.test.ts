/*
 * Runs Output against a temporary folder and looks at which files and results remain. The index
 * and the archive lie beside the resource folder, and each new Output reads the index that an
 * earlier `finish` wrote, so it stands for a new build. Two outputs with different resource
 * folders still share one archive.
 */
import { existsSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Archive } from './archive.ts';
import type { Write } from './files.ts';
import { Output } from './output.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'output-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

const open = (salt = 'a', resource = 'resource') =>
  new Output(join(folder, resource), join(folder, `${resource}.json`), salt, new Archive(join(folder, 'archive')));
const files = () => readdirSync(join(folder, 'resource')).sort();

test('only what has changed is made again, and what nobody needs any more goes', async () => {
  const make = vi.fn((text: string) => (write: Write) => write('note.txt', text));
  const build = async (texts: string[], { salt = 'a', keepOld = false } = {}) => {
    // Forgets the calls of earlier builds, so that `made` lists only what this build had to make.
    make.mockClear();
    const output = open(salt);
    const urls = [];
    for (const text of texts) {
      urls.push(
        await output.once(text, (write) => {
          return make(text)(write);
        }),
      );
    }
    output.finish(keepOld);
    return { urls, made: make.mock.calls.flat() };
  };

  const first = await build(['one', 'two']);
  expect(first.made).toEqual(['one', 'two']);
  expect(files()).toEqual(first.urls.toSorted());
  expect(first.urls[0]).not.toBe(first.urls[1]);

  // The new index names only "one" and "three"; the file of "two" stays because `keepOld` also
  // counts the entries read from the index before.
  const second = await build(['one', 'three'], { keepOld: true });
  expect(second.made).toEqual(['three']);
  expect(files()).toHaveLength(3); // an open page may still ask for the second one

  // With its file gone "one" is made again, while "three" is taken over. The file of "two" goes
  // now, since neither index names it.
  rmSync(join(folder, 'resource', second.urls[0]));
  expect((await build(['one', 'three'])).made).toEqual(['one']);
  expect(files()).toEqual(second.urls.toSorted());

  // The salt is part of the key, so "one" is made again although its file is there.
  expect((await build(['one'], { salt: 'b' })).made).toEqual(['one']);
});

test('a failure leaves nothing that passes for a result', async () => {
  const output = open();
  // The file is written before the error, but a result is stored only after `make` has resolved.
  // So the second call makes it anew, and `finish` removes the half one.
  const fail = output.once('one', async (write) => {
    await write('note.txt', 'half');
    throw new Error('no more ink');
  });
  await expect(fail).rejects.toThrow('no more ink');
  expect(await output.once('one', (write) => write('note.txt', 'whole'))).toMatch(/^note-\w+\.txt$/);
  output.finish();
  expect(files()).toHaveLength(1);
  expect(existsSync(join(folder, 'resource.json'))).toBe(true);
});

const dot = 'xmlns="http://www.w3.org/2000/svg" width="2" height="2">';

test('painters work aside, and tell what went wrong; what is painted once need not be painted by others', async () => {
  const [output, other] = [open(), open('a', 'other')];
  const order = (svg: string) =>
    ({ path: 'image/dot.webp', scale: 1, quality: 'flat', svg: `<svg ${svg}</svg>` }) as const;
  try {
    await expect(output.paint('image', order('width="2">'))).rejects.toThrow('SVG');
    await expect(output.paint('image', order(`${dot}<text>曹🐉</text>`))).rejects.toThrow('The title face lacks 🐉');
    const url = await output.paint('image', order(dot));
    const write = vi.fn(() => order(dot));
    // The third argument equals the default input of the order above, which gives the same key;
    // the archive then supplies the file and `write` is not called.
    expect(await other.paint('image', write, JSON.stringify(order(dot)))).toBe(url);
    expect(write).not.toHaveBeenCalled();
    for (const place of ['resource', 'other']) expect(existsSync(join(folder, place, url))).toBe(true);
  } finally {
    await output.close();
    await other.close();
  }
});
