/*
 * Checks the rules for runes without a screen: which are offered for a place, when a place shows
 * its dot, and which steps of a set are listed. A test first fills the bag with put and then logs
 * in, because logIn copies the bag into the account. The results come from the runicManager of
 * that login and from getRunicSetSkills.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { runicId } from '#content/tables/ids';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { type HeroRecord, NOBODY, type RunicRecord } from '#items/records';
import { logOut } from '#player/fakeLogin';
import { logInWithHeroes } from '../fakeHeroes.ts';
import { getRunicSetSkills } from './setSkills.ts';

/** `midway` wears set 1 of quality 5 in the first four places; his bag has only these runes. */
const bag: Record<string, RunicRecord> = {};
/**
 * Must be called before logIn. The fields in grown win over the defaults of a free rune at level
 * 1.
 */
const put = (sid: string, quality: number, set: number, slot: number, grown = {}) => {
  bag[sid] = { ...{ cid: runicId(quality, set, slot), cnt: 1, heroSid: NOBODY, level: 1, exp: 0, order: 0 }, ...grown };
};

function logIn(): HeroRecord {
  logInWithHeroes((document) => {
    for (const [sid, { cid, heroSid }] of Object.entries(document.inventory)) {
      // Removes the free runes of the account, so that the tests know each one in the bag; worn
      // ones stay. A cid such as 735000 gives 73 here.
      if (Math.floor(cid / 10_000) === 73 && heroSid === NOBODY) delete document.inventory[sid];
    }
    Object.assign(document.inventory, bag);
  });
  return kuser.heroManage.heroes[kuser.embattle.embattleHeroSids[0]].data as HeroRecord;
}

beforeEach(() => {
  // The bag outlives a test, so it is emptied in place.
  for (const sid of Object.keys(bag)) delete bag[sid];
});
afterEach(() => logOut());

test('runes are offered for their place, also worn ones, as long as the hero wears few of their kind', () => {
  put('9001', 5, 2, 4);
  put('9002', 3, 3, 1);
  const hero = logIn();
  const { runicManager } = kuser;
  const offered = (slot: number, except: string | null = null) =>
    runicManager.getWearCandidates(slot, hero, except).map(({ sid }) => sid);
  // places 1 and 4 hold runes of one kind, and no more than two are worn
  expect(offered(4)).toEqual([]);
  // Naming the worn rune as the exception leaves one of its kind, and 1 is below the limit of 2.
  // The worn rune itself is offered too.
  expect(offered(4, hero.treasure[4].sid)).toEqual(expect.arrayContaining(['9001', hero.treasure[4].sid]));
  // It belongs to place 1, so no limit could bring it to place 4.
  expect(offered(4, hero.treasure[4].sid)).not.toContain('9002');
  logOut();
  // The limit is read when a RunicManager is built, so the row is changed between logout and the
  // next login.
  changeRow('const', 'TREASURE_TYPE_COUNT', { value: 99 });
  logIn();
  expect(kuser.runicManager.getWearCandidates(4, hero).map(({ sid }) => sid)).toContain('9001');
});

// The worn rune is of quality 5 and level 8: level 9 lights the dot, level 8 doesn't. Another set
// doesn't count even at quality 8, nor does a rune with a wearer.
test.each<[string, Parameters<typeof put>, boolean]>([
  ['a better one of the set', ['9001', 6, 1, 2], true],
  ['a higher one of the same quality', ['9001', 5, 1, 2, { level: 9 }], true],
  ['an equal one', ['9001', 5, 1, 2, { level: 8 }], false],
  ['a better one of another set', ['9001', 8, 2, 2], false],
  ['one that somebody wears', ['9001', 6, 1, 2, { heroSid: '2' }], false],
])('the dot of a filled place: %s', (_name, rune, isOn) => {
  put(...rune);
  const { sid = '' } = logIn();
  const hero = kuser.heroManage.heroes[sid];
  expect(kuser.runicManager.getRunicRedot(2, hero.data, hero.getRunic(2))).toBe(isOn);
});

type Shown = [need: number, quality: number, counted: number];

// A step takes the quality of its weakest needed rune: of 6, 5, 5, 3 the second best is 5 and the
// fourth best 3. The number counted stops at the need, so three runes of at least 5 show as 2.
// With just 6 and 5, the step of four is listed once for each quality, with 2 and 1 runes.
test.each<[qualities: number[], shown: Shown[]]>([
  [
    [6, 5, 5, 3],
    [
      [2, 5, 2],
      [4, 3, 4],
      [6, 3, 4],
    ],
  ],
  [
    [6, 5],
    [
      [2, 5, 2],
      [4, 5, 2],
      [4, 6, 1],
    ],
  ],
  [[], []],
])('the steps that are shown for runes of the qualities %j', (qualities, shown) => {
  logIn();
  // The runes all belong to set 1 and take the places from 1 on, in the order of the list.
  const { skills } = getRunicSetSkills(qualities.map((quality, i) => ({ cid: runicId(quality, 1, i + 1) })));
  expect(skills.map(({ need, qua, cnt }) => [need, qua, cnt])).toEqual(shown);
});
