/*
 * Logs a made-up player in, lets `Compound` build its sources, and reads their values back. Most
 * tests go through `open`, which empties the bag and formations, adds the wanted heroes and pieces
 * and moves the clock on. Table rows are changed before that login, because `Compound` reads its
 * limits while it is constructed. Later changes go through the live sources, so the tests also
 * prove that the values follow.
 */
import { afterEach, expect, test } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { equipId } from '#content/tables/ids';
import { clock } from '#engine/clock';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { DataSource } from '#framework/values/dataSource';
import { logInWithHeroes } from '#hero/fakeHeroes';
import type { HeroRecord } from '#items/records';
import { logOut } from '#player/fakeLogin';
import { addRecord, newHero, newThing } from '#server/bag';
import { Compound } from './compound.ts';

afterEach(() => logOut());

/**
 * The mixed case below needs both to share one quality: four of the first and one of the second
 * make five.
 */
const OF_5 = [heroNamed('xuchu'), heroNamed('xiaoqiao')];

/** The forge is open. */
class UnlockManager {
  getOpen = () => true;

  constructor() {
    // `Compound` takes this source up in its field initialisers. Without it `upArmors` would watch
    // a fallback that stays false.
    kuser.open.armorCompound = new DataSource<unknown>(1);
  }
}

/** Nobody but these heroes and pieces. */
function open(heroes: [cid: number, growth: Partial<HeroRecord>][], pieces = 0, level = 1): Compound {
  const edit = (document: PlayerDocument) => {
    document.inventory = {};
    document.level = level;
    // With no formations, none of the added heroes is a fighter.
    Object.assign(document, { embattle: {}, embattleSlot: {} });
    for (const [cid, growth] of heroes) addRecord(document, newHero(cid, growth));
    // The last argument runs from 1 to 6 and starts again, so five pieces are five different ones.
    for (let i = 0; i < pieces; i++) addRecord(document, newThing(equipId(3, 0, 1 + (i % 6))));
  };
  logInWithHeroes(edit, 'midway', { 'guide.UnlockManager': UnlockManager, 'compound.Compound': Compound });
  // The constructor hands `followTeams` to `setCallLater`, so time has to pass before the object
  // is complete.
  clock.advance();
  clock.advance();
  return kuser.compound;
}

// The last value is the dot, 0 or 1. A locked hero still counts: 4 + 1 reaches five.
test.each<[string, [number, Partial<HeroRecord>][], number]>([
  ['four of a quality', [[OF_5[0], { cnt: 4 }]], 0],
  [
    'five of a quality, whoever they are',
    [
      [OF_5[0], { cnt: 4 }],
      [OF_5[1], { isLock: true }],
    ],
    1,
  ],
  ['five with a star', [[OF_5[0], { cnt: 5, star: 1 }]], 0],
  ['five of the best', [[heroNamed('caocao'), { cnt: 5 }]], 0],
])('%s', (_name, heroes, dot) => {
  expect(open(heroes).upHeros.value).toBe(dot);
});

test('eggs are counted apart', () => {
  changeRow('const', 'MAKE_EGG_IDLIST', { value: [OF_5[0]] });
  changeRow('const', 'MAX_EGG_QUALITY', { value: 6 });
  const { upHeros, upEggs } = open([[OF_5[0], { cnt: 5 }]]);
  expect([upHeros.value, upEggs.value]).toEqual([0, 1]);
});

// Five of a kind is above the limit and four is not; heroes are named before pieces when both
// would do.
test.each([
  [5, 5, 1, '有武将闲置'],
  [0, 5, 1, '有装备闲置'],
  [4, 4, 1, null],
  [9, 9, 31, null],
])('with %i heroes and %i pieces, at level %i, the entry calls %s', (heroes, pieces, level, text) => {
  const own = Array.from({ length: heroes }, (): [number, object] => [OF_5[0], {}]);
  // Recipes for 2 and 3 put the end at 4 or higher, so pieces of these qualities count as usable.
  for (const quality of [2, 3]) changeRow('makeConf', [2, quality], { cost: [] });
  expect(open(own, pieces, level).upHover.value ?? null).toBe(text);
});

test('spare pieces are no news before the smithy is open', () => {
  const { upHover } = open([], 5);
  const smithy = kuser.open.armorCompound as DataSource<unknown>;
  // `upHover` has this source among its inputs, so a write is enough to change the text.
  smithy.value = 0;
  expect(upHover.value ?? null).toBe(null);
  smithy.value = 1;
  expect(upHover.value).toBe('有装备闲置');
});

test('who fights is not to spare, from the login on', () => {
  logInWithHeroes(
    (document) => {
      const team = Object.keys(document.embattle.main_1[0]);
      document.level = 1;
      // The bag holds just the team, under the team's own sids and all of one quality, so only
      // their fighting keeps them from counting.
      document.inventory = Object.fromEntries(team.map((sid) => [sid, { ...newHero(OF_5[0]), cnt: 1 }]));
      Object.assign(document, { assist: {} });
    },
    'midway',
    { 'compound.Compound': Compound },
  );
  clock.advance();
  clock.advance();
  expect([kuser.compound.upHeros.value, kuser.compound.upHover.value ?? null]).toEqual([0, null]);
});

test('pieces light their dot when their hall is open, raised ones only when they are not refined', () => {
  changeRow('makeConf', [2, 2], { cost: [] });
  changeRow('makeConf', [2, 3], { cost: [] });
  const { upArmors } = open([], 5);
  const [sid] = kuser.inventory.itemArmorList.value.map(({ sid }) => sid);
  expect(upArmors.value).toBe(true);
  // A breach alone leaves the piece among the five.
  kuser.remote.apply({ [`inventory.${sid}.breachLv`]: 1 });
  expect(upArmors.value).toBe(true);
  // Refining takes one piece out, and four are too few.
  kuser.remote.apply({ [`inventory.${sid}.refineLevel`]: 1 });
  expect(upArmors.value).toBe(false);
});
