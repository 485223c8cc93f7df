/*
 * Checks which picture is chosen for items, heroes and players. Names that follow from numbers
 * alone are compared in one table of cases; the others are looked up in small tables bound before
 * each test, where units and items share ids on purpose, so that a result shows which of the two
 * was asked. Tables and query are emptied afterwards.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ITEM_CLASS } from '#framework/def/items';
import { NO_PIC } from '#framework/helpers/shared';
import { setQuery } from '#framework/query';
import { table } from '#framework/table';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { getCountryFlagByHid } from './factionImages.ts';
import {
  getGrowRateImg,
  getHeroQualityIcon,
  getRareImgLabel2,
  getSkillTypeImg,
  RARE_LABEL_TYPE,
} from './heroImages.ts';
import { getItemQualityFrame, getItemRareFrame, getRunicQualityIcon, getTreasureType } from './itemImages.ts';
import { getHeroIcon, getHeroQuality, getHeroRare, getItemIcon, getUnitConfig } from './items.ts';
import { getAvatarSource, getNvipImage, getSubNameSource, getVipImage } from './playerImages.ts';

beforeEach(() => {
  // The server's clock is set to the local one, since the expiry times below are reckoned from
  // `Date.now()`.
  setServerTime(Date.now(), localTimeZone);
  table.bind('unit', { 7: { country: 3, quality: 6, rare: 2, job: 1 }, 8: { country: 1, icon: 'unit8', job: 2 } });
  table.bind('item', {
    7: { icon: 'item7', class: ITEM_CLASS.Hero, quality: 2, rare: 1 },
    71: { icon: 'item71' },
    8: { icon: 'item8', quality: 4, rare: 3 },
    90: { class: ITEM_CLASS.StarHero, source: 7, icon: 'item90' },
  });
});

afterEach(() => {
  table.clear();
  setQuery({});
});

// These calls run while the file is loaded, before `beforeEach` binds a table, so no row can have
// a part in them.
test.each([
  [getItemQualityFrame(9, 2), 'Kuannew-06_png'],
  [getItemQualityFrame(10), 'Kuang-09_png'],
  [getItemQualityFrame(10, 3), 'W-DiaoW-ZBS10_png'],
  [getItemQualityFrame(0, 3), ''],
  [getItemQualityFrame(11), undefined],
  [getItemQualityFrame(1, 4), undefined],
  [getItemRareFrame(), undefined],
  [getItemRareFrame(3), 'TXK-XiYD04_png'],
  [getHeroQualityIcon(8), 'item_04008_png'],
  [getRunicQualityIcon(7), 'item_04044_png'],
  [getTreasureType(4, 1), 'wp_type_4_png'],
  [getSkillTypeImg(4, true), 'W-YXSK-biao02H_png'],
  [getSkillTypeImg(6), NO_PIC],
  [getGrowRateImg(1), 'grade_7_png'],
])('picture %#: %s', (name, expected) => {
  expect(name).toBe(expected);
});

test('a hero item with stars shows its unit', () => {
  // Item 90 has no country itself; its source, 7, leads to the unit with country 3.
  expect(getCountryFlagByHid(90)).toBe('Jbiao-zz03_png');
  // Unit 8 has neither quality nor rarity, so the 4 and the 3 come from the item of the same id.
  expect([getUnitConfig(90, 'country'), getUnitConfig(8, 'quality'), getUnitConfig(8, 'rare')]).toEqual([3, 4, 3]);
  // Where both have a value the unit's wins: hero 7 has quality 6, not the item's 2.
  expect([getHeroQuality(7), getHeroQuality(8), getHeroRare(7), getHeroRare(8)]).toEqual([6, 4, 2, 3]);
  expect(getRareImgLabel2(7, RARE_LABEL_TYPE.NAME)).toBe('W-YXXY-BQ0_png');
  // Id 1 is in neither table, and that is an error rather than an empty name.
  expect(() => getCountryFlagByHid(1)).toThrow();
});

test('a hero looks different from 10 stars on, if there is such an item', () => {
  // Ten stars take the icon of item 71. At 20 stars hero 7 looks as it did at 9, and hero 8,
  // without such an item, shows its unit's icon.
  const icons = [9, 10, 20].map((star) => getHeroIcon({ cid: 7, star }));
  expect([...icons, getHeroIcon({ cid: 8, star: 10 })]).toEqual(['item7', 'item71', 'item7', 'unit8']);
  expect(getItemIcon(1)).toBe('');
});

test('a portrait has variants for the levels of its player', () => {
  table.bind('headIcon', {
    1: { 1: { icon: 'a' }, 2: { icon: 'b', vip: 3 }, 3: { icon: 'c', vip: 9 } },
    2: { 1: { icon: 'd', vip: 5 } },
  });
  const avatarUrl = 'https://head.test/1.jpg';
  const portrait = (avatarId?: number, vip?: number) => getAvatarSource({ avatarId, avatarUrl, vip });
  // The highest variant that the level reaches is taken: 3 is enough for the second, 10 for the
  // one that asks for 9. Portrait 2 has a single variant, which shows even below its level.
  expect([portrait(1), portrait(1, 3), portrait(1, 10), portrait(2, 1)]).toEqual(['a_png', 'b_png', 'c_png', 'd_png']);
  // An id without portraits is tried as an item; if that fails too, or there is no id, the
  // player's own address is used.
  expect([portrait(8), portrait(), portrait(3)]).toEqual(['item8_png', avatarUrl, avatarUrl]);
});

test('a name tag is there until it expires', () => {
  // An expiry of -1 means that the tag does not run out.
  const tag = (subNameExpire: number) => getSubNameSource({ subName: { subNameId: 8, subNameExpire } });
  expect([tag(-1), tag(Date.now() + 1000), tag(Date.now() - 1000), getSubNameSource({})]).toEqual([
    'item8',
    'item8',
    '',
    '',
  ]);
});

test('badges of the VIP ladders', () => {
  table.bind('vip', { 1: { micon: 's', icon: 'm', licon: 'l' } });
  table.bind('nvip', { 1: { micon: 's', licon: 'l' } });
  expect([0, 1, 2].map((size) => getVipImage(1, size))).toEqual(['s', 'm', 'l']);
  // This row has no middle icon, and no other size stands in for it.
  expect([0, 1, 2].map((size) => getNvipImage(1, size))).toEqual(['s', undefined, 'l']);
  expect(getVipImage(2)).toBeUndefined();
});
