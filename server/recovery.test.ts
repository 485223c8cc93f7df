/*
 * Runs the client's own counter and the server's `recover` side by side on one fake clock. In each
 * step time passes, both are read, the server spends, and its patch goes to the client before the
 * next step.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InteriorManger } from '#city/chapel/interiorManger';
import { clock } from '#engine/clock';
import { itemIds } from '#framework/def/items';
import { kuser } from '#framework/kuser';
import { getServerTime } from '#framework/time/serverTime';
import { modelManagers } from '#hero/fakeHeroes';
import { logIn, logOut } from '#player/fakeLogin';
import { Title } from '#progress/title/title';
import { freshDocument } from './accounts/fresh.ts';
import { record } from './document.ts';
import { recover, spendPoints } from './recovery.ts';

beforeEach(() => {
  vi.useFakeTimers({ now: 1_800_000_000_000 });
});
afterEach(() => {
  logOut();
  clock.reset();
  vi.useRealTimers();
});

const MINUTE = 60_000;

test('client and server agree on points that come back, whatever is spent in between', () => {
  const held = freshDocument(getServerTime(), '1', 1);
  const managers = { ...modelManagers, 'title.Title': Title, 'interior.InteriorManger': InteriorManger };
  // The client gets a copy of its own, so what the server spends can reach it only through the
  // patches.
  const { interiorManger } = logIn({ remote: structuredClone(held), managers });
  const seen: [client: number, server: number][] = [];
  const steps: [passes: number, costs: number][] = [
    [0, 200], // everything at once
    [90_000, 1],
    [MINUTE, 0],
    [5 * MINUTE + 1, 3],
    [300 * MINUTE, 50], // away for hours
    [30_000, 0],
    [31_000, 10],
  ];
  for (const [passes, costs] of steps) {
    vi.advanceTimersByTime(passes);
    clock.advance();
    const { document, patch } = record(held);
    seen.push([interiorManger.upPrestige.dsCounter.value, recover(document, itemIds.ITEM_PERSTIGE, getServerTime())]);
    // Undefined means that there were enough points.
    expect(spendPoints(document, itemIds.ITEM_PERSTIGE, costs, getServerTime())).toBeUndefined();
    kuser.remote.apply(patch() ?? {});
    vi.advanceTimersByTime(0);
    clock.advance();
    clock.advance();
  }
  expect(seen.map(([client]) => client)).toEqual(seen.map(([, server]) => server));
  // Spending all 200 sets the next point 60 seconds ahead. After 90 seconds one is there and the
  // next is due at 120, so half a minute is not lost. Spending 50 from the full store starts a new
  // minute: 30 seconds later there are still 150, after 61 seconds 151.
  expect(seen.map(([, server]) => server)).toEqual([200, 1, 1, 6, 200, 150, 151]);
});
