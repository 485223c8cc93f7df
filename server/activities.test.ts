/*
 * Checks how an activity lives in a player's document: on which days it runs, what its quests
 * count, what its shop has in stock and how an order for money reaches it. Rows go into the tables
 * with `changeRow`, then `followCalendar` or `beginActivity` puts the event into the document, and
 * a visiting guest sends the requests. Deeds are reported straight to `did`. Where days pass, the
 * clock is a variable that the visit reads: the test adds a day to it and sends a sync, which does
 * the work of the morning.
 */
import { expect, test } from 'vitest';
import { QuestKind } from '#activity/goals/questKinds';
import { days, eachWeek, week } from '#content/tables/calendar';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { table } from '#framework/table';
import { OneDay, OneHour } from '#framework/time/serverTime';
import { route } from '#net/route';
import { freshDocument } from './accounts/fresh.ts';
import { sellActivity, sellBundles } from './activities.ts';
import { countOf } from './bag.ts';
import { beginActivity, type Days, followCalendar } from './calendar.ts';
import { did } from './deeds.ts';
import { visitAs } from './testing.ts';

const { ITEM_DIAMOND, ITEM_GOLD } = itemIds;
const EVENT = 7;
/** In China it is two in the morning. */
const OPENED = Date.UTC(2027, 0, 4, 18);

// Columns: name, the days it runs, the day of the realm on which somebody begins (from 1), and the
// first and last day he should find. `week(2, 1, 5)` first runs on days 22 to 26 and again every
// 28 days: 50 to 54 is the second time, and day 325 falls between 302 to 306 and 330 to 334.
test.each<[string, Days, number, [first: number, last: number] | undefined]>([
  ['the day before', days(8, 14), 7, undefined],
  ['its last day', days(8, 14), 14, [8, 14]],
  ['over', days(8, 14), 15, undefined],
  ['its results', { ...days(8, 14), shows: 2 }, 16, [8, 16]],
  ['not in the first fortnight', eachWeek(1, 3), 3, undefined],
  ['third day of the first week', eachWeek(1, 3), 325, [323, 325]],
  ['the same week after four', week(2, 1, 5), 22 + 28, [50, 54]],
  ['another week', week(2, 1, 5), 325, undefined],
])('%s', (_name, runs, day, expected) => {
  // The row has to be there before the document is made, as nothing else in this test begins the
  // event.
  changeRow('activity', EVENT, { id: EVENT, clientType: 'event', runs });
  const now = OPENED + (day - 1) * OneDay + OneHour;
  const { activity } = freshDocument(now, '1', 1, OPENED);
  // Two hours before `OPENED` is midnight in China, where day 1 begins. Records hold seconds,
  // hence the division.
  const midnight = (which: number) => (OPENED - 2 * OneHour + (which - 1) * OneDay) / 1000;
  // The end is the midnight after the last day: for days 8 to 14 it is the start of day 15.
  const times = expected && { b: midnight(expected[0]), e: midnight(expected[1] + 1) };
  // Without expected days `times` is undefined, so the test then asks that there be no record.
  expect(activity[EVENT]).toEqual(times && expect.objectContaining(times));
});

/** As a feature would write it. */
function makeEvent(): void {
  const row = { id: EVENT, clientType: 'event', begins: { eggs: 1 } };
  // Runs on days 22 and 23. The goods below belong to the first and the second day of the event,
  // not of the realm.
  changeRow('activity', EVENT, { ...row, runs: week(2, 1, 2) });
  const quest = { actId: EVENT, count: 2, fixedReward: [[ITEM_GOLD, 5]] as const };
  changeRow('activityReward', [EVENT, 701], { ...quest, id: 701, deed: 'stage' });
  changeRow('activityReward', [EVENT, 702], { ...quest, id: 702, count: 1, deed: 'day', daily: true });
  const bundle = { id: 1, price: [[ITEM_DIAMOND, 10]] as const, reward: [[ITEM_GOLD, 3]] as const, times: 2 };
  changeRow('activityShop', [EVENT, 1], { 1: bundle });
  changeRow('activityShop', [EVENT, 2], { 2: { ...bundle, id: 2, vipLimit: 3 } });
}

test('an event with quests and a shop, from its first day to the morning after its last one', async () => {
  let now = OPENED;
  // Has to come before `followCalendar`: it registers the morning's work that puts the goods into
  // the record.
  sellBundles('event');
  const visit = await visitAs('somebody', { now: () => now, day: 22 });
  const { guest, document } = visit;
  makeEvent(); // the server has bound the world's own tables
  followCalendar(document, now);
  // Without a count the shop sells one.
  const buy = (shopId: number, count?: number) =>
    guest.ask(route.claimActivity, { actId: EVENT, args: { shopId, count } });
  const claim = async (qid: number) => (await guest.ask(route.claimQuestActivity, { actId: EVENT, qid })).code;

  did(document, 'stage');
  // One stage of the two that are asked for: the count stands at 1 and nothing can be claimed.
  expect([await claim(701), document.questActivity?.[701]]).toEqual([code.CANT_CLAIM, [1]]);
  did(document, 'stage', 5);
  const gold = countOf(document, ITEM_GOLD);
  // Entries are evaluated in order, so the gold is counted after both claims: 5 and not 10 shows
  // that the second one gave nothing.
  expect([await claim(701), await claim(701), countOf(document, ITEM_GOLD) - gold]).toEqual([0, code.CANT_CLAIM, 5]);

  const diamonds = countOf(document, ITEM_DIAMOND);
  // Two are in stock. Three are too many, two empty the stock at 2 × 10 diamonds, and one more
  // finds none left. Bundle 2 belongs to the second day, so it gets another code than goods that
  // have run out.
  const codes = [(await buy(1, 3)).code, (await buy(1, 2)).code, (await buy(1)).code, (await buy(2)).code];
  expect(codes).toEqual([4204, 0, 4204, code.SELL_OUT]);
  expect(diamonds - countOf(document, ITEM_DIAMOND)).toBe(20);
  // `eggs` comes from `begins` in the row and outlives the purchase, because the shop spreads the
  // old record into the new one.
  expect(document.activity[EVENT].record).toEqual({ eggs: 1, day: 1, shops: { 1: { count: 0 } } });

  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // The claimed quest keeps its -1 overnight. The daily one was begun anew, and the new day itself
  // has already counted for it.
  expect(document.questActivity).toMatchObject({ 701: [-1], 702: [1] });
  // Yesterday's bundle is refused as goods of another day, today's because the player's VIP is
  // below 3.
  expect([await claim(702), (await buy(1)).code, (await buy(2)).code]).toEqual([
    0,
    code.SELL_OUT,
    code.VIP_NOET_ENOUGH,
  ]);

  now += OneDay;
  // Asked on day 24 before the sync, both are refused. The sync that follows takes the record and
  // the quests out of the document.
  expect([await claim(702), (await buy(2)).code]).toEqual([code.ACTIVITY_END, code.ACTIVITY_END]);
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect([document.activity[EVENT], document.questActivity?.[701]]).toEqual([undefined, undefined]);
  await visit.end();
});

test('who comes late finds the last goods that were brought, and they are not brought again', async () => {
  let now = OPENED;
  sellBundles('event');
  const { guest, document, end } = await visitAs('somebody', { now: () => now, day: 24 });
  makeEvent();
  // Replaces the two days that `makeEvent` wrote by five, so that day 24 is the third day and has
  // no goods of its own.
  changeRow('activity', EVENT, { id: EVENT, clientType: 'event', runs: week(2, 1, 5) });
  document.vip = 3;
  followCalendar(document, now);
  // The last day with goods, up to the third, is the second, so its bundle is there with its full
  // stock of 2.
  expect(document.activity[EVENT].record).toMatchObject({ day: 2, shops: { 2: { count: 2 } } });
  expect((await guest.ask(route.claimActivity, { actId: EVENT, args: { shopId: 2 } })).code).toBe(0);

  now += OneDay;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  // On the fourth day the goods are still those of day 2. They were there before this morning, so
  // the stock stays at 1 instead of going back to 2.
  expect(document.activity[EVENT].record).toMatchObject({ day: 2, shops: { 2: { count: 1 } } });
  await end();
});

test('what an event sells for money is sold while it runs', async () => {
  sellActivity('fundNew', {
    // The words are what follows the activity's id in `chargeType`: only "3" can be bought here,
    // with row 1 of "pay". An empty list means that there is no such thing, which is why the order
    // for "4" fails.
    payIds: ({ words }) => (words[0] === '3' ? [1] : []),
    deliver({ activity, row }) {
      activity.record = { sold: row.id };
      return [[ITEM_GOLD, 7]];
    },
  });
  const { guest, document, end } = await visitAs('midway');
  const [college] = Object.values(table.getAll('activity') ?? {}).filter(({ clientType }) => clientType === 'fundNew');
  const order = async (word: number) =>
    (await guest.ask(route.pay, { id: 1, channel: 'default', chargeType: `${college.id}_${word}` })).code;
  const gold = countOf(document, ITEM_GOLD);
  expect([await order(4), await order(3)]).toEqual([code.SDK_PAY_FAILED, 0]);
  await guest.ask(route.queryEntry);
  expect([countOf(document, ITEM_GOLD) - gold, document.activity[college.id].record]).toEqual([
    7,
    { sold: college.id },
  ]);
  // Two seconds after the start of 1970, so the activity is long over, though its row and its
  // record are still there.
  document.activity[college.id].e = 2;
  expect(await order(3)).toBe(code.ACTIVITY_END);
  await end();
});

test('a quest that asks whether something is reached goes to 1, and is claimed once', async () => {
  const { guest, document, end } = await visitAs('midway');
  const row = { actId: EVENT, type: QuestKind.REACH, reach: 'stage' } as const;
  changeRow('activity', EVENT, { id: EVENT, clientType: 'event' });
  changeRow('activityReward', [EVENT, 1], { ...row, id: 1, count: 57 });
  changeRow('activityReward', [EVENT, 2], { ...row, id: 2, count: 58 });
  beginActivity(document, EVENT);
  const claim = async (qid: number) => (await guest.ask(route.claimQuestActivity, { actId: EVENT, qid })).code;
  // Such a quest holds 1 or 0, not the stage itself: 57 is reached from the beginning, 58 is not.
  expect([document.questActivity?.[1], document.questActivity?.[2]]).toEqual([[1], [0]]);
  expect([await claim(1), await claim(1), await claim(2)]).toEqual([0, code.CANT_CLAIM, code.CANT_CLAIM]);
  document.stage.stageId = 59;
  // Changing the stage counts nothing by itself; the deed makes the quests look again before the
  // next line reads them.
  did(document, 'stage');
  expect([document.questActivity?.[2], await claim(2)]).toEqual([[1], 0]);
  await end();
});

test('a place in the arena is reached by whoever stands there or before it', async () => {
  const { document, end } = await visitAs('midway');
  const row = { actId: EVENT, type: QuestKind.PLACE, reach: 'arenaPlace' } as const;
  const places = [200, 188, 187, 100];
  changeRow('activity', EVENT, { id: EVENT, clientType: 'event' });
  for (const [i, count] of places.entries()) changeRow('activityReward', [EVENT, i + 1], { ...row, id: i + 1, count });
  const reached = () => places.map((_, i) => document.questActivity?.[i + 1]?.[0]);
  beginActivity(document, EVENT);
  // A smaller number is a better place: 188 is reached and 187 is not, so this player stands at
  // 188.
  expect(reached()).toEqual([1, 1, 0, 0]);
  document.gladiator = { topRank: 120 };
  did(document, 'arena');
  // With 120 as his best place he has also reached 187, but not 100.
  expect(reached()).toEqual([1, 1, 1, 0]);
  await end();
});
