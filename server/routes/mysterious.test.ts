/*
 * Tries the offers of the way through a guest's requests: paying for one, taking a gift, watching
 * an advert, and finding more while farming. Each test starts with a new visit whose offers
 * include a gift and then a sale. The tests move a shared clock to let offers end, and read the
 * outcome from reply codes and from the document.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';

const { ITEM_DIAMOND, ITEM_HERO_RECRUIT } = itemIds;

let now: number;
let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  now = Date.UTC(2027, 0, 4, 1, 30);
  // The clock is passed as a function, so a later change of now is seen by the server without a
  // new visit.
  visit = await visitAs('midway', { now: () => now });
  ({ guest, document } = visit);
});
afterEach(async () => {
  // Runs after a failed test too, so a mocked Math.random does not leak into the next one.
  vi.restoreAllMocks();
  await visit.end();
});

const claim = async (time: string) => (await guest.ask(route.claimMysterious, { time })).code;

test('a sale costs what it says, and is there once', async () => {
  const [, sale] = Object.keys(document.mysterious ?? {});
  const { showCost = [0, 0], fixReward } = table.get('mysterious', document.mysterious?.[sale].id ?? 0);
  const before = [countOf(document, ITEM_DIAMOND), countOf(document, ITEM_HERO_RECRUIT)];
  // The second claim finds the sale gone. 'toString' is a name that every object inherits, so it
  // checks that only the offers' own keys count.
  expect([await claim(sale), await claim(sale), await claim('toString')]).toEqual([
    ...[code.OK, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
  const after = [countOf(document, ITEM_DIAMOND), countOf(document, ITEM_HERO_RECRUIT)];
  expect(after).toEqual([before[0] - showCost[1], before[1] + fixReward[0][1]]);
});

test('a gift asks for power, a sale ends, and an advert takes only what is for adverts', async () => {
  const [gift, sale] = Object.keys(document.mysterious ?? {});
  const offers = document.mysterious ?? {};
  const watch = async (time: string) => (await guest.ask(route.watchAdv, { type: 'mysterious', args: { time } })).code;
  // More power than the guest has, so the gift is refused for power and stays in the list.
  offers[gift].power = 99_000_000;
  // Three hours are enough to end the sale, while the gift remains.
  now += 3 * OneHour;
  expect([await claim(gift), await claim(sale), await watch(gift)]).toEqual([
    ...[code.MYSTERIOUS_POWER, code.CANT_CLAIM, code.CANT_CLAIM],
  ]);
  offers[gift].adv = true;
  // Once marked adv, the same gift is refused to a plain claim and given for an advert, in spite
  // of the power it asks for. Afterwards no offer is left.
  expect([await claim(gift), await watch(gift), document.mysterious]).toEqual([code.CANT_CLAIM, code.OK, {}]);
});

test('more turn up while the heroes fight, but never too many', async () => {
  // Zero is the lowest roll, so every chance tested by "less than" succeeds.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const found: unknown[] = [];
  for (let i = 0; i < 3; i++) {
    now += OneHour;
    found.push((await guest.ask(route.claimFarmReward, { type: 1, boss: false })).mysterious);
  }
  // the sale of the beginning ends meanwhile
  expect([found, Object.keys(document.mysterious ?? {}).length]).toEqual([[[1], [1], undefined], 3]);
});
