/*
 * These tests log a player in with a document edited beforehand and read what RecruitManager
 * derives from it: sums for the red dots, the list of pools, the handbook and the wish that is
 * followed. `open` does the login and hands back the manager, so edits to the document have to go
 * in through its argument. The requests of `doRecruit` are caught by a spy, and nothing answers
 * them. The two wishes are shared by the whole module, and the test that opens one closes it
 * again.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { clock } from '#engine/clock';
import { countLive, watchLive } from '#engine/live';
import { kuser } from '#framework/kuser';
import type { PlayerDocument } from '#framework/protocol';
import { DataSource } from '#framework/values/dataSource';
import { logInWithHeroes } from '#hero/fakeHeroes';
import { network } from '#net/network';
import { route } from '#net/route';
import { logOut } from '#player/fakeLogin';
import { addRecord, newHero, newThing } from '#server/bag';
import { Recommend } from './lineUps/recommend.ts';
import { RecruitManager } from './recruitManager.ts';

// The last test logs out by itself, hence the check before logging out here.
afterEach(() => {
  if (kuser.isLoggedIn) logOut();
  vi.restoreAllMocks();
});

/** Two wishes, of which none is open yet. */
const wishes = [301, 302].map((id) => ({ id, open: new DataSource(false) }));

class ActivityMan {
  activityTypeDict = { recruitWish: wishes };
}

function open(edit: (document: PlayerDocument) => unknown = () => {}): RecruitManager {
  logInWithHeroes(edit, 'midway', {
    'recommend.Recommend': Recommend,
    'recruit.RecruitManager': RecruitManager,
    'campaign.ActivityMan': ActivityMan,
  });
  // The constructor puts `followWishes` off with `setCallLater`, so the clock has to move before
  // `dsWishActId` can follow anything.
  clock.advance();
  clock.advance();
  return kuser.recruit;
}

/** Only these things lie in the bag. */
const holding = (things: Record<number, number>) => (document: PlayerDocument) => {
  // Things with a cid from 101 to 1999 are thrown out first, so that what the account already
  // holds cannot add to the expected sums.
  for (const [sid, { cid }] of Object.entries(document.inventory)) {
    if (cid < 2000 && cid > 100) delete document.inventory[sid];
  }
  for (const [id, count] of Object.entries(things)) addRecord(document, newThing(Number(id), count));
};

// Simple orders count as one yes or no: nine give 0, ten give 1. Orders of the great pools count
// singly, so 3 and 2 make 5. The free pull of pool 10 belongs to equipment and stays out, which
// leaves 2.
test.each([
  ['nine orders of the simple pool', { 111: 9 }, {}, 0],
  ['ten of them', { 111: 10 }, {}, 1],
  ['orders of the great pool and of its second one', { 128: 3, 1104: 2 }, {}, 5],
  ['free pulls', {}, { 3: { freeCount: 2 }, 10: { freeCount: 1 } }, 2],
])('%s light the dot of heroes', (_name, things, pools, dot) => {
  const recruit = open((document) => {
    holding(things)(document);
    Object.assign(document, { recruit: pools, combHero: {} });
  });
  expect(recruit.upHero.value).toBe(dot);
});

test('pools are told in their order, and what the server sent stays as it is', () => {
  // The entries 4 and 9 are no records and have to be dropped.
  const sent = { 10: { freeCount: 1 }, 3: { freeCount: 0 }, 4: 7, 9: null } as unknown as PlayerDocument['recruit'];
  const { dsRecruit } = open((document) => {
    document.recruit = sent;
  });
  expect(dsRecruit.value).toEqual([
    { id: 3, freeCount: 0 },
    { id: 10, freeCount: 1 },
  ]);
  // The id is added to a copy; the remote record still has none.
  expect(kuser.remote.fetch('recruit.3')).toEqual({ freeCount: 0 });
});

// The limit concerns tens of one pool: five pulls from pool 3 pass, and so do tens from pools 1
// and 10.
test.each([
  [3, 10, false],
  [3, 5, true],
  [1, 10, true],
  [10, 10, true],
])('with no tens left in pool 3, pool %i sends %i: %s', (pool, num, isSent) => {
  const recruit = open((document) => {
    document.counter.today.recruitTenAcer = 20;
  });
  // The spy never replies, so a request that was sent leaves `heard` empty, while a refused one
  // calls `done` at once.
  const request = vi.spyOn(network, 'request').mockImplementation(() => undefined as never);
  const heard: string[] = [];
  recruit.doRecruit(
    pool,
    0,
    num,
    () => heard.push('answer'),
    () => heard.push('done'),
  );
  expect(request.mock.calls.filter(([to]) => to === route.recruit)).toHaveLength(Number(isSent));
  expect(heard).toEqual(isSent ? [] : ['done']);
});

test('a hero counts as met once he was there in any form, and brings his reward once', () => {
  // The second hero is in `had` in a later form alone, yet his first form must be found through
  // `getOrginCid`.
  const [met, risen] = [heroNamed('caocao'), heroNamed('zhouyu', 2)];
  const recruit = open((document) => {
    for (const [sid, { armors }] of Object.entries(document.inventory)) if (armors) delete document.inventory[sid];
    document.nh = { had: { [met]: 1, [risen]: 1 }, claimed: {} };
    // He is now both in `had` and in the bag, and must still count once.
    addRecord(document, newHero(met));
  });
  expect([heroNamed('zhouyu'), heroNamed('simayi')].map((id) => recruit.hasHeroHandbook(id))).toEqual([true, false]);
  expect(recruit.upHandbook.value).toBe(1);
  kuser.remote.apply({ [`nh.claimed.${met}`]: 1 });
  expect(recruit.upHandbook.value).toBe(0);
});

test('the wish that is open, or was last', () => {
  const { dsWishActId } = open();
  const told = [dsWishActId.value];
  for (const isOpen of [true, false]) {
    // Closing the wish again must not bring back 0: the id 302 stays.
    wishes[1].open.value = isOpen;
    told.push(dsWishActId.value);
  }
  expect(told).toEqual([0, 302, 302]);
});

test('it leaves nothing behind', () => {
  // One round goes before the watch starts, so whatever is made just once is not counted against
  // the three that follow.
  open();
  logOut();
  watchLive(true);
  for (let i = 0; i < 3; i++) {
    open();
    logOut();
  }
  clock.advance();
  expect(countLive()).toEqual({});
  watchLive(false);
});
