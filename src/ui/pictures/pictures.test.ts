/*
 * Checks the names that the picture look-ups give for qualities, ranks, ids and levels, and what
 * comes out where there is no picture: undefined, an empty string or NO_PIC. The first cases need
 * only the fixed lists; the later tests first write the table rows they rely on, then compare
 * several answers at once, in the order of the calls.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ITEM_CLASS } from '#framework/def/items';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { NO_PIC } from '#framework/helpers/shared';
import { setQuery } from '#framework/query';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { getHeroIcon, getHeroQuality, getHeroRare, getItemIcon, getUnitConfig } from '../rows/items.ts';
import { getCountryFlagByHid } from './factionImages.ts';
import {
  getGrowRateImg,
  getHeroQualityIcon,
  getRareImgLabel2,
  getSkillTypeImg,
  RARE_LABEL_TYPE,
} from './heroImages.ts';
import { getItemQualityFrame, getItemRareFrame, getRunicQualityIcon, getTreasureType } from './itemImages.ts';
import { getAvatarSource, getNvipImage, getSubNameSource, getVipImage } from './playerImages.ts';

const [CAO_CAO, SUN_QUAN] = [630_001, 630_021];

// Tags expire by server time but the tests reckon from Date.now(), so both clocks must agree.
beforeEach(() => setServerTime(Date.now(), localTimeZone));

afterEach(() => setQuery({}));

// Mostly the edges of each list: its last entry, one past it, and a kind that does not exist.
// Skill type 4 gives picture 02 because types do not follow the numbering of the pictures.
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
  changeRow('item', 90, { class: ITEM_CLASS.StarHero, source: SUN_QUAN });
  changeRow('unit', SUN_QUAN, { quality: 6, rare: 2 });
  changeRow('item', SUN_QUAN, { rare: 1 });
  changeRow('unit', CAO_CAO, { quality: undefined, rare: undefined });
  changeRow('item', CAO_CAO, { quality: 4, rare: 3 });
  expect(getCountryFlagByHid(90)).toBe('Jbiao-zz03_png');
  // Item 90 leads to its source unit; the other unit has no quality or rarity of its own, so its
  // item row supplies 4 and 3.
  const ofUnit = [getUnitConfig(90, 'country'), getUnitConfig(CAO_CAO, 'quality'), getUnitConfig(CAO_CAO, 'rare')];
  expect(ofUnit).toEqual([3, 4, 3]);
  expect([SUN_QUAN, CAO_CAO].map((id) => [getHeroQuality(id), getHeroRare(id)])).toEqual([
    [6, 2],
    [4, 3],
  ]);
  // The label reads the item row before the unit row, so rarity 1 wins here although getHeroRare
  // gives 2.
  expect(getRareImgLabel2(SUN_QUAN, RARE_LABEL_TYPE.NAME)).toBe('W-YXXY-BQ0_png');
  expect(() => getCountryFlagByHid(1)).toThrow();
});

test('a hero looks different from 10 stars on, if there is such an item', () => {
  changeRow('unit', SUN_QUAN, { icon: undefined });
  // The id is the hero's with a 1 appended, 6300211. Only 10 stars find it; 9 and 20 keep the
  // ordinary head.
  changeRow('item', `${SUN_QUAN}1`, { icon: 'risen' });
  const icons = [9, 10, 20].map((star) => getHeroIcon({ cid: SUN_QUAN, star }));
  expect(icons).toEqual(['head-sunquan_png', 'risen', 'head-sunquan_png']);
  expect([getHeroIcon({ cid: CAO_CAO, star: 10 }), getItemIcon(-1)]).toEqual(['head-caocao_png', '']);
});

test('a portrait has variants for the levels of its player', () => {
  replaceTable('headIcon', {
    1: { 1: { icon: 'a' }, 2: { icon: 'b', vip: 3 }, 3: { icon: 'c', vip: 9 } },
    2: { 1: { icon: 'd', vip: 5 } },
  });
  const avatarUrl = 'https://head.test/1.jpg';
  const portrait = (avatarId?: number, vip?: number) => getAvatarSource({ avatarId, avatarUrl, vip });
  // The last variant within the level wins: level 3 reaches 'b', level 10 reaches 'c'. Portrait 2
  // needs 5, so at level 1 its first variant serves anyway.
  expect([portrait(1), portrait(1, 3), portrait(1, 10), portrait(2, 1)]).toEqual(['a_png', 'b_png', 'c_png', 'd_png']);
  // Without variants the item's icon is used, and without an item the account's picture.
  expect([portrait(CAO_CAO), portrait(), portrait(-1)]).toEqual(['head-caocao_png', avatarUrl, avatarUrl]);
});

test('a name tag is there until it expires', () => {
  const tag = (subNameExpire: number) => getSubNameSource({ subName: { subNameId: 8, subNameExpire } });
  // An expiry of -1 means no end.
  const shown = [tag(-1), tag(Date.now() + 1000), tag(Date.now() - 1000), getSubNameSource({})];
  const unknown = getSubNameSource({ subName: { subNameId: 99_000_000 } });
  expect([...shown, unknown]).toEqual(['icon-bell_png', 'icon-bell_png', '', '', '']);
});

test('badges of the VIP ladders', () => {
  changeRow('vip', 1, { micon: 's', icon: 'm', licon: 'l' });
  changeRow('nvip', 1, { micon: 's', licon: 'l' });
  expect([0, 1, 2].map((size) => getVipImage(1, size))).toEqual(['s', 'm', 'l']);
  expect([0, 1, 2].map((size) => getNvipImage(1, size))).toEqual(['s', undefined, 'l']);
  expect(getVipImage(99)).toBeUndefined();
});
