import { expect, test } from 'vitest';
import type { Output } from './output.ts';
import { makeTexts, readLanguages, skinTexts } from './texts.ts';

test('texts of all files of a language are found, and missing ones are remembered', () => {
  const [chinese, english] = readLanguages({
    zh_cn: { preload: {} },
    en: { preload: { LOADING: 'Loading' }, shop: { 购买: 'Buy' }, heroes: { 曹操: 'Cao Cao', 购买: 'Buy' } },
  });
  expect(english.say('购买', 'skins')).toBe('Buy');
  expect(english.say('出售', 'table shop')).toBe('出售');
  expect([...english.missing]).toEqual([['出售', 'table shop']]);
  expect(chinese.say('出售', 'table shop')).toBe('出售');
  expect(chinese.missing.size).toBe(0);
});

test('of two translations the first one counts, and both places are told', () => {
  const [english] = readLanguages({ en: { a: { 主: 'Main' }, b: { 主: 'Lord' } } });
  expect(english.say('主', 'skins')).toBe('Main');
  expect(english.conflicts).toEqual(['texts/en/b: "主" is "Main" elsewhere']);
});

test('the client gets lists and records as text, and skin texts by number', async () => {
  const written: Record<string, unknown> = {};
  const output = {
    once: (_input: string, make: (write: (path: string, text: string) => Promise<string>) => Promise<string>) =>
      make(async (path, text) => {
        written[path] = JSON.parse(text);
        return path;
      }),
  } as unknown as Output;
  const [english] = readLanguages({
    en: {
      preload: { LABEL_OK: 'OK 100%', WEEK_SHORT: ['Mon'], LOGIN_ERRORS: { 10: 'No #1' } },
      skin: { 领取: 'Claim' },
    },
  });
  const { idOf, texts } = skinTexts();
  expect([idOf('购买'), idOf('领取'), idOf('购买')]).toEqual([1, 2, 1]);
  const { preload_json, skin_json } = await makeTexts(english, texts, new Set([2]), output);
  const read = async ({ url }: { url: string }) => (await fetch(url)).json();
  expect(await read(preload_json)).toEqual({
    LABEL_OK: 'OK 100%',
    WEEK_SHORT: '["Mon"]',
    LOGIN_ERRORS: '{"10":"No #1"}',
  });
  expect(await read(skin_json)).toEqual({ 2: 'Claim' });
  expect(written).toEqual({ 'text/en-skin.json': { 1: '购买' } });
});
