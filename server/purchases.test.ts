/*
 * Checks how purchases move the offers that run. The first test hands a record straight to the
 * counter. The second registers handlers for two families, gives each an activity with the same
 * three prices, and then buys, claims and lets days pass through a server whose clock is the local
 * `now`. One family keeps its sum for the whole run, the other starts anew each day, so the same
 * purchases must leave different records and letters.
 */
import { expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { beginActivity } from './calendar.ts';
import { lettersOf } from './letters.ts';
import {
  answerClaims,
  countMoney,
  countSales,
  followDays,
  onItsDay,
  type Purchase,
  waitingRewards,
} from './purchases.ts';
import { visitAs } from './testing.ts';
import type { Player } from './world.ts';

/** No other offer gives them. */
const { ITEM_HORN, ITEM_UPDATE_USERNAME } = itemIds;
const [WHOLE, DAILY] = [801, 802];
/** In China it is two in the morning. */
const OPENED = Date.UTC(2027, 0, 4, 18);

test('cents add up to the sum that is asked for', () => {
  changeRow('rechargeReward', [WHOLE, 1], { id: 1, charge: 30 });
  const record = { day: 1, count: 0, claim: {}, recharge: {} } as Purchase['record']; // other offers keep more
  // The prices come to exactly 30, the charge of the row. Plain floating-point addition could end
  // a hair below it and miss the reward, which is why the counter rounds its sum.
  for (const price of [0.99, 19.99, 0.02, 9]) {
    const pay = { ...table.getFromGroup('pay', 'default', 1), pay: price };
    countMoney()({ row: { id: WHOLE, clientType: 'whole' }, record, pay, document: {} as PlayerDocument });
  }
  expect(record).toMatchObject({ count: 30, claim: { 1: 1 } });
});

test('a purchase moves each offer that runs, and what nobody has claimed comes by letter', async () => {
  // The server reads this variable through the function given to `visitAs`, so adding a day here
  // moves its clock.
  let now = OPENED;
  countSales('whole', countMoney());
  followDays('whole', { waiting: waitingRewards });
  answerClaims('whole');
  countSales('daily', countMoney(onItsDay));
  answerClaims('daily', onItsDay);
  followDays('daily', { waiting: waitingRewards, isDaily: true });
  const { server, guest, document, end } = await visitAs('somebody', { now: () => now });
  for (const [id, clientType, thing] of [
    [WHOLE, 'whole', ITEM_HORN],
    [DAILY, 'daily', ITEM_UPDATE_USERNAME],
  ] as const) {
    changeRow('activity', id, { id, clientType, runs: { from: 1, to: 2 } });
    // Row n costs 6n and gives n things, so the amount in a letter tells which rows it came from.
    for (const row of [1, 2, 3]) {
      changeRow('rechargeReward', [id, row], { id: row, day: row, charge: 6 * row, rewards: [[thing, row]] });
    }
    beginActivity(document, id, now);
  }
  const pay = async (id: number) => {
    expect((await guest.ask(route.pay, { id, channel: 'default', chargeType: 'undefined' })).code).toBe(code.OK);
    await guest.ask(route.queryEntry);
  };
  const records = () => [WHOLE, DAILY].map((id) => document.activity[id]?.record);
  // Other letters are left out: what counts is an attachment with one of the two things that
  // belong to these offers.
  const letters = () => {
    const player = server.world.players.get(document.userId) as Player;
    return [...lettersOf(player).values()].flatMap(({ attach = [] }) =>
      attach.some(([id]) => id === ITEM_HORN || id === ITEM_UPDATE_USERNAME) ? [attach] : [],
    );
  };

  await pay(1); // 6
  await pay(1);
  expect(records()).toMatchObject([
    { day: 1, count: 12, claim: { 1: 1, 2: 1 } },
    { day: 1, count: 12, claim: { 1: 1 } },
  ]);
  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(records()).toMatchObject([
    { day: 2, count: 12, claim: { 1: 1, 2: 1 } },
    { day: 2, count: 0, claim: {} },
  ]);
  // The 12 paid also cover the price of daily row 2, but that row belongs to the second day. A
  // single thing in the letter shows that row 1 alone was waiting.
  expect(letters()).toEqual([[[ITEM_UPDATE_USERNAME, 1]]]);

  const claim = async (actId: number, args: unknown) => (await guest.ask(route.claimActivity, { actId, args })).code;
  // In order: a waiting reward, the same again, a row at 18 with 12 paid, a row that does not
  // exist, an id that is no number, and a daily row whose day is past.
  const claims = [
    [WHOLE, 1],
    [WHOLE, 1],
    [WHOLE, 3],
    [WHOLE, 9],
    [WHOLE, '2'],
    [DAILY, 1],
  ] as const;
  const codes: unknown[] = [];
  for (const [actId, row] of claims) codes.push(await claim(actId, row));
  const { CANT_CLAIM, ALREADY_CLAIMED, FAIL } = code;
  expect(codes).toEqual([0, ALREADY_CLAIMED, CANT_CLAIM, CANT_CLAIM, FAIL, CANT_CLAIM]);
  // A claimed row stays at 0 and is not removed: `??=` in the counter would otherwise let a later
  // purchase fill it again.
  expect(records()[0]).toMatchObject({ claim: { 1: 0, 2: 1 } });
  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The repeated sync must not bring a second letter. The two horns are from row 2, as row 1 was
  // claimed.
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect([records(), letters()]).toEqual([
    [undefined, undefined],
    [[[ITEM_UPDATE_USERNAME, 1]], [[ITEM_HORN, 2]]],
  ]);
  await end();
});
