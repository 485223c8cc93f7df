/*
 * Checks how skins and pictures are sorted into the first screen, the city and the rest by the
 * imports and quoted names of scripts. Each test writes a few scripts into a temporary folder of
 * its own, because the functions under test read them from disk. Skins and catalogues are handed
 * over as plain objects.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Theme } from '../../src/engine/skins/format.ts';
import { findCitySkins, findFirstScreen, splitCatalogue, splitTheme } from './firstScreen.ts';

let src: string;
beforeEach(() => {
  mkdirSync('build', { recursive: true });
  src = mkdtempSync('build/src-');
});
afterEach(() => rmSync(src, { recursive: true }));

const write = (files: Record<string, string>) => {
  for (const [file, source] of Object.entries(files)) {
    mkdirSync(dirname(join(src, file)), { recursive: true });
    writeFileSync(join(src, file), source);
  }
};

const LAMP = '/** @namespace ui */\nexport class Lamp {}';
const skin = (tag: string, props = {}) => ({ tag: 'skin', children: [{ tag, props }] });
const theme: Theme = {
  skins: {
    Login: skin('lamp', { skin: 'Plate' }),
    Plate: skin('image', { source: 'plate_png' }),
    Plate_en: skin('image', { source: 'plate-en_png' }),
    Shop: skin('lamp'),
  },
};

test('skins and pictures come first when a source of the login or its skins name them', () => {
  write({
    'boot/login.ts': "import type { Shop } from '#shop/shop';\nimport '#player/login';",
    'player/login.ts': "import '../ui/lamp.ts';\nexport const parts = ['Login', 'lamp'];",
    'ui/lamp.ts': `${LAMP}\nexport class Image {}`,
    'shop/shop.ts': "export const skin = 'Shop';",
  });
  // The type import of the shop is not followed, so Shop stays out. Login brings Plate through its
  // skin property, and Plate_en joins as the language variant of a shown skin.
  const first = findFirstScreen(theme, src);
  expect(first.problems).toEqual([]);
  expect(Object.keys(splitTheme(theme, first.skins, new Set()).later.skins)).toEqual(['Shop']);

  const sheet = (...members: string[]) => ({ type: 'sheet', url: '', members }) as const;
  // The scripts quote lamp, so lamp2_png counts as shown once its number and ending are cut off;
  // shop2_png has no such name.
  const resources = { a_json: sheet('plate_png', 'shop_png'), b_json: sheet('lamp2_png'), c_json: sheet('shop2_png') };
  const groups = { preload: [], login: [], load: ['c_json'] };
  const parts = splitCatalogue({ version: '1', resources, groups }, first);
  expect(parts.first.resources).toEqual({ a_json: sheet('plate_png'), b_json: sheet('lamp2_png') });
  // A sheet shown in part is in both catalogues, here with all its members; b_json is complete in
  // the first and not repeated.
  expect(parts.more.resources).toEqual({ a_json: resources.a_json, c_json: resources.c_json });
});

test('the city has the skins that its sources name, and those of the classes within', () => {
  // tower.ts names City, whose lamp tag leads to ui/lamp.ts, and the Glow quoted there brings that
  // skin. Starting scripts of the city that do not exist here are passed over.
  write({
    'city/openMainTower.ts': "import '#city/tower';",
    'city/tower.ts': "export const skin = 'City';",
    'ui/lamp.ts': "/** @namespace ui */\nexport class Lamp extends widget('Glow') {}",
    'shop/shop.ts': "export const skin = 'Shop';",
  });
  const skins = { ...theme.skins, City: skin('lamp'), Glow: skin('group'), Glow_en: skin('group') };
  const { first, more, later } = splitTheme({ skins }, new Set(['Login']), findCitySkins({ skins }, src));
  const names = [first, more, later].map(({ skins }) => Object.keys(skins));
  expect(names).toEqual([['Login'], ['City', 'Glow', 'Glow_en'], ['Plate', 'Plate_en', 'Shop']]);
});

test('a class that a skin of the login names has to come with it', () => {
  // login.ts quotes Plate but imports nothing, so the class for its image tag is not known. The
  // language variant is checked as well, hence two problems.
  write({ 'boot/login.ts': "export const skin = 'Plate';", 'ui/lamp.ts': LAMP });
  expect(findFirstScreen(theme, src).problems).toEqual([
    'Plate belongs to the first screen: src/boot/login.ts has to import ui.Image',
    'Plate_en belongs to the first screen: src/boot/login.ts has to import ui.Image',
  ]);
});
