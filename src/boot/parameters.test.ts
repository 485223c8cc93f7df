/*
 * Checks how the address, the player's stored choice and the build settle the query, the switches
 * and the language together. The helper open puts an address in place and runs the three steps in
 * the order in which the client starts. They write to shared objects and to the device's storage,
 * so each test sets its stored and build values before open, and everything is put back after each
 * test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { config } from '#framework/config';
import { FONT_FAMILY, setFontFamily } from '#framework/fonts';
import { pub } from '#framework/pub';
import { query, setQuery } from '#framework/query';
import { writeDevice } from '#framework/storage';
import { initLanguage } from './language.ts';
import { extract_search, initQuery } from './parameters.ts';
import { applySwitches } from './switches.ts';

/**
 * Copied before any test runs, since the steps change config in place.
 */
const defaults = { ...config };

/** Reads the parameters of a page with this address. */
function open(address: string): void {
  vi.stubGlobal('location', new URL(address, 'http://game.test/'));
  vi.stubGlobal('document', {});
  initQuery();
  applySwitches();
  initLanguage();
}

afterEach(() => {
  setQuery({});
  // Assigning overwrites but does not delete, so caddoH5Page is cleared by name.
  Object.assign(config, defaults, { caddoH5Page: undefined });
  Object.assign(pub, { language: 'default', isLongLauage: false });
  setFontFamily('SimHei');
  writeDevice(pub.LS_LANGUAGE, '');
  writeDevice('nosdk', '');
  vi.unstubAllGlobals();
});

test('reads the query of an address', () => {
  expect(extract_search(null)).toEqual({});
  // The last of two equal names wins, a value may contain further equals signs, what cannot be
  // decoded stays as it was, and a parameter without a name is dropped. __proto__ has to come out
  // as an ordinary entry.
  const read = extract_search('?a=1&a=2&b=x%20y=z&bare&broken=%E4%ZZ&__proto__=p&=none');
  expect(Object.entries(read)).toEqual([
    ['a', '2'],
    ['b', 'x y'],
    ['bare', expect.stringMatching(/^(?!1$|false$)./)],
    ['broken', '%E4%ZZ'],
    ['__proto__', 'p'],
  ]);
});

// A stored language goes before the address only if it is known: korea wins over en, klingon does
// not. The path in the last row must fall back too, because the language becomes part of the
// catalogue's address.
test.each([
  ['?', '', 'zh_cn'],
  ['?language=en', '', 'en'],
  ['?language=en', 'korea', 'korea'],
  ['?language=en', 'klingon', 'en'],
  ['?plat=ios&language=zh-Hans-CN', '', 'zh_cn'],
  ['?plat=ios&language=zh-Hans-CN&oversea=1', '', 'zh_os'],
  ['?plat=android&language=zh_tw', '', 'zh_tw'],
  ['?plat=android&language=zh_HK_tw', '', 'zh_cn'],
  ['?sdk=tralla', 'en', 'zh_cn'],
  ['?sdk=pashet&language=zh_os', '', 'zh_os'],
  ['?language=../../other', '', 'zh_cn'],
])('a page opened with %s by a player who chose "%s" speaks %s', (address, stored, language) => {
  writeDevice(pub.LS_LANGUAGE, stored);
  open(address);
  expect(pub.language).toBe(language);
  expect(pub.isLongLauage).toBe(language === 'en');
});

test('Vietnamese has a font of its own', () => {
  open('?language=vn');
  expect(FONT_FAMILY).toBe('cafeta');
});

test.each([
  ['?', {}, { useSdk: false, realPay: false, debug: false, withConsole: false }],
  ['?sdk=Brel&pay=1', {}, { useSdk: true, realPay: true }],
  ['?pay=false', { useSdk: true, realPay: true }, { useSdk: false, realPay: false }],
  ['?testServer=1', {}, { debug: true, withConsole: true }],
  ['?kdbg', {}, { debug: true, withConsole: false }],
])('the switches of %s in a build with %o', (address, build, expected) => {
  Object.assign(config, build);
  // Set for every row, so the second one shows that an sdk named in the address outweighs it, and
  // the third that it switches off the build's own.
  writeDevice('nosdk', '1');
  open(address);
  expect(config).toMatchObject(expected);
});

test('the build fills in what the page leaves out', () => {
  // kexSDK stays set for the second address as well, which shows that a page matching caddoH5Page
  // goes before it and also turns the requested vn into en.
  config.kexSDK = 'Brel';
  open('?app_id=7');
  expect(query).toMatchObject({ sdk: 'Brel', ssl: '1', app_id: '7', kec_id: '100', language: 'zh_cn' });
  config.caddoH5Page = 'portal.test/game/index.html';
  open('http://portal.test/game/index.html?language=vn');
  expect(query).toMatchObject({ sdk: 'caddoH5', language: 'en', pay: '1' });
});
