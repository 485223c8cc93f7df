/*
 * Follows one player through battles, resets, gifts and the closing of the lantern bridge, then
 * checks the balance of the matches by fighting a hundred of them. The first test moves its own
 * clock past the end of the fights and past the end of the shop, and writes records by hand to
 * reach late states. The second test skips the requests and calls opponentFor and fightFor
 * directly, keeping its own count of victories and defeats.
 */
import { afterEach, expect, test } from 'vitest';
import { lanternCoinId, lanternMatchIds } from '#content/tables/ids';
import type { LanternRecord } from '#festivals/matches/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '../bag.ts';
import { fightFor } from '../fight/fightFor.ts';
import { lettersOf } from '../letters.ts';
import { type Visit, visitAs } from '../testing.ts';
import { peopleNear } from '../town/people.ts';
import type { Player } from '../world.ts';
import { opponentFor } from './lanternMatches.ts';

const { match } = lanternMatchIds;
let visit: Visit;
afterEach(() => visit.end());

const recordIn = ({ activity }: PlayerDocument) => activity[match].record as LanternRecord;

test('three defeats close the bridge until the lanterns are lit again, and after five days only the shop is open', async () => {
  let now = Date.now();
  visit = await visitAs('midway', { runs: [match], now: () => now, seed: 1 });
  const { guest, document } = visit;
  const ask = (args: object) => guest.ask(route.claimActivity, { actId: match, args });
  const before = countOf(document, lanternCoinId);
  document.activity[match].record = {};
  const first = await ask({ opt: 'battle' });
  expect(first).toMatchObject({ code: 0, uid: expect.any(String), data: expect.any(Object) });
  expect(countOf(document, lanternCoinId)).toBeGreaterThan(before);

  // Three defeats are the limit, and nine resets lie far enough along for the price to have
  // stopped rising.
  document.activity[match].record = { winNum: 4, loseNum: 3, resetNum: 9 };
  expect((await ask({ opt: 'battle' })).code).toBe(code.FAIL);
  grant(document, [[itemIds.ITEM_DIAMOND, 1000]]);
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  expect((await ask({ opt: 'reset' })).code).toBe(0);
  // With no defeat left there is nothing to reset. The diamonds are compared after this call, so
  // the refusal is shown to cost nothing.
  expect((await ask({ opt: 'reset' })).code).toBe(code.FAIL);
  expect(diamonds - countOf(document, itemIds.ITEM_DIAMOND)).toBe(210); // the last price stays
  expect(recordIn(document)).toEqual({ winNum: 4, loseNum: 0, resetNum: 10 });

  now += 5 * OneDay;
  // Fighting ends after five days, while the gifts below can still be claimed.
  expect((await ask({ opt: 'battle' })).code).toBe(code.ACTIVITY_END);
  const claim = (id: number, isFree?: 1) => ask({ opt: 'claim', id, isFree }).then((reply) => reply.code);
  // The four victories open the free gift of step 1, once. Step 3 is refused, and so is the paid
  // gift of step 1 until something has been bought.
  expect([await claim(1, 1), await claim(1, 1), await claim(3, 1), await claim(1)]).toEqual([
    0,
    code.ALREADY_CLAIMED,
    code.CANT_CLAIM,
    code.CANT_CLAIM,
  ]);
  await guest.ask(route.pay, { id: 1, channel: 'default', chargeType: 'undefined' });
  expect(await claim(1)).toBe(0);

  now += 2 * OneDay; // the shop has closed
  await guest.ask(route.sync, { timeStamp: now, timeZone: -480 });
  const letters = [...lettersOf(visit.server.world.players.get(document.userId) as Player).values()];
  // Gifts that were reached but not fetched arrive by letter after the shop has closed.
  expect(letters.map(({ attach }) => attach)).toContainEqual([[itemIds.ITEM_HERO_SOUL, 5]]);
});

test.each(['midway', 'a player of level 20'])(
  'of a hundred matches %s wins about three of five',
  async (who) => {
    visit = await visitAs('midway', { seed: 5 });
    const { world } = visit.server;
    // The visit is the same in both cases; in the second, somebody of the realm at level 20 fights
    // in the guest's place.
    const [id] = who === 'midway' ? [visit.document.userId] : peopleNear(1, { level: 20 }, 1);
    const player = world.players.get(id) as Player;
    const record = { winNum: 0, loseNum: 0 };
    for (let seed = 0; seed < 100; seed++) {
      // The record grows with each match, so each opponent depends on all the results before.
      const opponent = opponentFor(world, player, record) as Player;
      const fight = fightFor({ player }, { player: opponent }, { seed });
      // A fight that ends without a result counts as a defeat.
      record['win' in fight && fight.win ? 'winNum' : 'loseNum']++;
    }
    // Sixty victories are the balance, since 60 equals 1.5 times 40; from 51 to 71 will pass.
    expect(record.winNum).toBeGreaterThan(50);
    expect(record.winNum).toBeLessThan(72);
  },
  60_000,
);
