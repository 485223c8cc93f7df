import { existsSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Output, type Write } from './output.ts';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'output-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

const open = (salt = 'a') => new Output(join(folder, 'resource'), join(folder, 'index.json'), salt);
const files = () => readdirSync(join(folder, 'resource')).sort();

test('only what has changed is made again, and what nobody needs any more goes', async () => {
  const make = vi.fn((text: string) => (write: Write) => write('note.txt', text));
  const build = async (texts: string[], { salt = 'a', keepOld = false } = {}) => {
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

  const second = await build(['one', 'three'], { keepOld: true });
  expect(second.made).toEqual(['three']);
  expect(files()).toHaveLength(3); // an open page may still ask for the second one

  rmSync(join(folder, 'resource', second.urls[0]));
  expect((await build(['one', 'three'])).made).toEqual(['one']);
  expect(files()).toEqual(second.urls.toSorted());

  expect((await build(['one'], { salt: 'b' })).made).toEqual(['one']);
});

test('a failure leaves nothing that passes for a result', async () => {
  const output = open();
  const fail = output.once('one', async (write) => {
    await write('note.txt', 'half');
    throw new Error('no more ink');
  });
  await expect(fail).rejects.toThrow('no more ink');
  expect(await output.once('one', (write) => write('note.txt', 'whole'))).toMatch(/^note-\w+\.txt$/);
  output.finish();
  expect(files()).toHaveLength(1);
  expect(existsSync(join(folder, 'index.json'))).toBe(true);
});
