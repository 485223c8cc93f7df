/*
 * Runs the text helpers on chosen values and compares the exact strings that a player reads.
 * Language and server clock are shared state, so the hook after each test puts them back, and
 * tests that depend on particular star rows write them with changeRow first. Inputs such as 170 *
 * 0.7 come out of floating point just below the true value, so they hold only while the helpers
 * apply exact before they cut.
 */
import { afterEach, expect, test } from 'vitest';
import type { Label } from '#engine/text/label';
import { changeRow } from '#framework/fakeTables';
import { type LanguageCode, pub } from '#framework/pub';
import { num2str } from '#framework/text/shortNumber';
import { localTimeZone, setServerTime } from '#framework/time/serverTime';
import { toastRaw } from '#framework/toasts';
import { toastItemUse } from '../costs/toastItemUse.ts';
import { shortName } from '../rows/players.ts';
import { getAgio, getDiscount, getDisscountLabel } from './discounts.ts';
import { getSkillUnlockDesc } from './heroTexts.ts';
import { formatTp, getProperty, itoa, toFix, toFixLengthNums } from './numberTexts.ts';
import { getOnlineState } from './onlineState.ts';
import { getPropStr, setHeroProperty } from './propertyTexts.ts';
import { getHeroRankTx2 } from './starWords.ts';

afterEach(() => {
  toastRaw.fill();
  // The discount test leaves the language at English, which would change the units and percents of
  // whatever runs next.
  pub.language = 'default';
  setServerTime(Date.now(), localTimeZone);
});

// Units start at ten millions, so 9,999,999.5 keeps its digits. The small k appears only for whole
// thousands without floor: 12,000,000 gives 12000k, while a floored 12,345,670 gives 12345K.
test.each<[LanguageCode, (value: number, floor?: boolean) => string, number, boolean, string]>([
  ['zh_cn', itoa, 9_999_999.5, false, '9999999.5'],
  ['zh_cn', itoa, 12_345_670, false, '1234.57万'],
  ['zh_cn', itoa, 20_000_000, false, '2000万'],
  ['zh_cn', itoa, 12_345_670, true, '1234万'],
  ['zh_tw', itoa, 12_345_670, false, '12345.67K'],
  ['en', itoa, 12_000_000, false, '12000k'],
  ['en', itoa, 12_345_670, true, '12345K'],
  ['en', itoa, 170 * 0.7, true, '119'],
  ['zh_tw', num2str, 199_999, false, '19万'],
])('in %s %o writes %d, floor %s, as %s', (language, write, value, floor, text) => {
  pub.language = language;
  expect(write(value, floor)).toBe(text);
});

test('numbers in other forms', () => {
  expect([9999, 12_345, 123_456, 1_234_567_890].map(formatTp)).toEqual(['9999', '1.2万', '12万', '12亿']);
  expect([toFix(3, 2), toFix(2.71999, 2), toFix(170 * 0.7, 2)]).toEqual(['3', '2.72', '119']);
  // Padding never shortens, so 1234 stays four digits long. 1.005 * 100 falls just under 100.5 and
  // would round to 100 without exact; with it the result is 101 / 100.
  expect([toFixLengthNums(7, 3), toFixLengthNums(1234, 3), getProperty(1.005)]).toEqual(['007', '1234', 1.01]);
});

// Length is not a plain count of characters: fourteen Latin letters fit, but ten Chinese
// characters are cut to six. The emoji are cut between whole ones, not inside a surrogate pair.
test.each([
  [undefined, ''],
  [' 1234567 ', '1234567'],
  ['  abcdefghijklmnop  ', 'abcdefghijklm…'],
  ['abcdefghijklmn', 'abcdefghijklmn'],
  ['一二三四五六七八九十', '一二三四五六…'],
  ['ab😀😀😀😀', 'ab😀😀…'],
])('the name %j is shown as %j', (name, shown) => {
  expect(shortName(name)).toBe(shown);
});

test('discounts tell the tenths to pay, in English the percents off', () => {
  expect([0.85, 0.57, 0.8].map(getDiscount)).toEqual(['8.5折', '5.7折', '8折']);
  pub.language = 'en';
  // 0.849 leaves 84.9 percent to pay, hence 15.1 off. Only the number follows the language here;
  // the text around it stays Chinese.
  expect([0.85, 0.849].map(getDiscount)).toEqual(['15折', '15.1折']);
  // The badge digits are cut from the decimal string: "0.8" has only one, so the second becomes 0,
  // and "1" has none, so there is no badge.
  expect([0.85, 0.8, 1].map(getDisscountLabel)).toEqual([
    'label_discount_8_5_png',
    'label_discount_8_0_png',
    undefined,
  ]);
  expect([getAgio([7]), getAgio('75'), getAgio([])]).toEqual([
    'label_discount_7_0_png',
    'label_discount_7_5_png',
    undefined,
  ]);
});

test('values of properties are cut in lines and rounded elsewhere', () => {
  const values = { phyAtk: 118.9, crtRat: 0.123456, atkSpd: 1.239 };
  // Empty objects do for labels because modes below 2 only assign the text.
  const labels = { phyAtk: {}, crtRat: {}, atkSpd: {} } as Record<keyof typeof values, Label>;
  setHeroProperty(labels, values, 1);
  const shown = () => Object.values(labels).map(({ text }) => text);
  expect(shown()).toEqual(['物理攻击 +118', '暴击 +12.34%', '攻击速度 +1.23']);
  setHeroProperty(labels, { phyAtk: 170 * 0.7, crtRat: 0.57, atkSpd: 1 - 0.01 }, 1);
  expect(shown()).toEqual(['物理攻击 +119', '暴击 +57%', '攻击速度 +0.99']);
  // x has no row in plist and is shown as it is. 0.12345 rounds up to 12.35% here, where a line
  // would cut it to 12.34%.
  const alone = { phyAtk: 118.9, crtRat: 0.12345, atkSpd: 2, x: 2 };
  expect(Object.entries(alone).map(([name, value]) => getPropStr(name, value))).toEqual(['118', '12.35%', '2.00', '2']);
});

test('what unlocks a skill', () => {
  // A rank of 0 is left out of the unlock text, so step 10 reads as the bare name1, while step 12
  // adds its 2.
  changeRow('heroStar', [6, 10], { star: 1, rank: 0, name1: '神' });
  changeRow('heroStar', [6, 12], { star: 1, rank: 2, name1: '神' });
  expect(getSkillUnlockDesc(6, { star: 3 })).toBe('3星解锁');
  expect(getSkillUnlockDesc(6, { star: 12 })).toBe('神2解锁');
  // The quality is named only when it exceeds the base quality, here 6 over 5.
  expect(getSkillUnlockDesc(5, { star: 10 }, 6)).toBe('品质6 神解锁');
  expect(getSkillUnlockDesc(6, { playerLevel: 30 })).toBe('主公30级解锁');
  expect(getSkillUnlockDesc(6, {}, 7)).toBe('品质7解锁');
});

test('a tier and its rank, also where the table leaves out a rank of 0', () => {
  changeRow('heroStar', [6, 10], { star: 1, rank: undefined });
  changeRow('heroStar', [6, 12], { star: 1, rank: 2 });
  // Step 0 returns an empty text before the table is asked.
  expect([10, 12, 0].map((step) => getHeroRankTx2(6, step))).toEqual(['神+0', '神+2', '']);
});

test('a player is online unless he is known to have left', () => {
  setServerTime(Date.now(), localTimeZone);
  expect(getOnlineState({})).toBe('在线');
  expect(getOnlineState({ isOnline: false, lastLogout: Date.now() - 3 * 3_600_000 })).toBe('离线3小时');
});

test('a toast multiplies the one number in braces', () => {
  const shown: string[] = [];
  toastRaw.fill((text) => shown.push(text));
  // Only a single number in braces is multiplied, 5 * 3 = 15; with two of them the text stays
  // untouched.
  for (const text of ['a{5}b', 'plain', '{1}{2}']) toastItemUse(text, 3);
  expect(shown).toEqual(['a15b', 'plain', '{1}{2}']);
});
