/*
 * Runs nameFault on a table of names, each under its own language and with one bad word set, and
 * compares the returned number; undefined means that the name passes.
 */
import { afterEach, expect, test } from 'vitest';
import { type LanguageCode, pub } from '#framework/pub';
import { setBadWords } from '#ui/texts/badWords';
import { nameFault } from './nameFault.ts';

afterEach(() => {
  pub.language = 'default';
  setBadWords('');
});

// The second name has eight characters with its space, so 1223 instead of 1226 proves that the
// space is looked for before the length.
test.each<[name: string, language: LanguageCode, fault: number | undefined]>([
  ['', 'zh_cn', 1224],
  ['常山 赵子龙将军', 'zh_cn', 1223],
  ['常山赵子龙君', 'zh_cn', undefined],
  ['常山赵子龙将军', 'zh_cn', 1226],
  ['Guinevere', 'en', undefined],
  ['老贼', 'en', 1225],
])('"%s" in %s: %s', (name, language, fault) => {
  pub.language = language;
  setBadWords('贼');
  expect(nameFault(name)).toBe(fault);
});
