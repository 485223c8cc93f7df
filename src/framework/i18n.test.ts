/*
 * Runs `init` with loaders that answer, fail or give nothing, and compares the whole shared `i18n`
 * object with a copy taken before the first run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { i18n } from './i18n.ts';
import { pub } from './pub.ts';

const builtIn = { ...i18n };

afterEach(() => {
  // Assigning is enough to undo a test, since `init` replaces members but adds none.
  Object.assign(i18n, builtIn);
  pub.language = 'default';
});

test('the texts of the language replace the built-in ones that they name', async () => {
  pub.language = 'en';
  await i18n.init(async () => ({
    LABEL_OK: 'OK',
    LABEL_TIPS: '',
    DURATIONS_1: '["w","d"]',
    DURATIONS_2: '["d"',
    TIME_1: '[{0}:{1}]',
    LOGIN_ERRORS: '{"10":"Login failed"}',
    'TAG_TEST_TAIL\u00a0': 'x',
    NUM_1: 'x',
    init: 'x',
    LABEL_CANCEL: null,
  }));
  // `DURATIONS_2` lacks its closing bracket and `TIME_1` is bracketed but no JSON, so both stay
  // texts.
  expect(i18n).toEqual({
    ...builtIn,
    LABEL_OK: 'OK',
    LABEL_TIPS: '',
    DURATIONS_1: ['w', 'd'],
    DURATIONS_2: '["d"',
    TIME_1: '[{0}:{1}]',
    LOGIN_ERRORS: { 10: 'Login failed' },
  });
});

test('the built-in texts stay for the default language and when there are no others', async () => {
  const load = vi.fn(async () => {
    throw new Error('not found');
  });
  await i18n.init(load);
  // The default language returns before it loads anything.
  expect(load).not.toHaveBeenCalled();
  pub.language = 'vn';
  await i18n.init(load);
  await i18n.init(async () => undefined);
  expect(i18n).toEqual(builtIn);
});
