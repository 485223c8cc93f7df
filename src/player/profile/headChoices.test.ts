import { afterEach, beforeEach, expect, test } from 'vitest';
import { ITEM_CLASS } from '#framework/def/items';
import { changeRow, replaceTable } from '#framework/fakeTables';
import { kuser, setUser } from '#framework/kuser';
import { setQuery } from '#framework/query';
import { RemoteObject } from '#framework/remote';
import { getServerTime } from '#framework/time/serverTime';
import { frames, portraits } from './headChoices.ts';

/**
 * Held from the time of loading, because `setUser` changes what `kuser` refers to.
 */
const before = kuser;

/** A player who has had the heroes 3 and 6. */
function play(document: object): void {
  const remote = new RemoteObject();
  remote.init(document);
  setUser({ remote, recruit: { hasHeroHandbook: (id: number) => [3, 6].includes(id) } } as unknown as typeof kuser);
}

// The query names the login channel with which a row's `channel` is compared.
beforeEach(() => setQuery({ gchn: 'here' }));

afterEach(() => {
  setUser(before);
  setQuery({});
});

test('of the variants the last one that the levels allow counts, and what is lent ends', () => {
  const now = getServerTime();
  const lent = { getByReward: 1 };
  replaceTable('headFrame', {
    1: { 1: {}, 2: { vip: 3 }, 3: { nvip: 5 } },
    2: { 1: { vip: 9 } },
    3: { 1: lent },
    4: { 1: lent },
    5: { 1: { ...lent, channel: 'elsewhere' } },
    6: { 1: { ...lent, channel: 'elsewhere' } },
    7: { 1: { channel: 'elsewhere' } },
    8: { 1: { channel: 'here' } },
  });
  // VIP 4 allows variant 2 of frame 1, but `nvip` 2 is too low for variant 3. Frame 2 needs VIP 9,
  // so its first variant is listed as unusable. The loans of 3 and 5 still run, that of 4 is over,
  // and 6 is left out because its loan is over and its channel is another. Frame 8 is in use and
  // comes first.
  play({ headFrameId: 8, vip: 4, nvip: 2, hadFrame: { 3: now + 9999, 4: now - 1, 5: now + 9999, 6: now - 1 } });
  expect(frames().map(({ id, subId, achieve }) => [id, subId, achieve])).toEqual([
    [8, '1', true],
    [1, '2', true],
    [3, '1', true],
    [5, '1', true],
    // free of needs, but for another channel: it is listed all the same
    [7, '1', true],
    [2, '1', false],
    [4, '1', false],
  ]);
});

test('the forms of one hero share a portrait', () => {
  const hero = (id: number, more: object = {}) => ({ id, class: ITEM_CLASS.Hero, ...more });
  // Hero 4 is a form of 3 and adds nothing, and 5 is never listed. Hero 7 is a form of 6, which
  // the player has had, so it appears under its own id and can be used.
  const rows = [hero(2), hero(3), hero(4, { orginID: 3 }), hero(5, { noShow: 1 }), hero(7, { orginID: 6 }), hero(9)];
  replaceTable('item', Object.fromEntries([{ id: 1, class: ITEM_CLASS.ITEM }, ...rows].map((row) => [row.id, row])));
  // Makes hero 9 usable although the player has never had it.
  changeRow('const', 'DEFAULT_AVATAR_ID', { value: [9] });
  replaceTable('headIcon', { 8: { 1: { vip: 1 } } });
  play({ avatarId: 7, avatarUrl: 'account.png' });
  expect(portraits().map(({ id, achieve }) => [id, achieve])).toEqual([
    [7, true],
    [0, true],
    [3, true],
    [9, true],
    [2, false],
    [8, false],
  ]);
});
