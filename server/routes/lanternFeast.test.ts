/*
 * Tries the three parts of the feast, the wheel, the red packets and the gifts at set hours,
 * through requests of guests. Where the hour matters, a test hands the server a clock of its own
 * and moves it, followed by a sync request, before it looks at the result. Fixed seeds keep the
 * draws of the wheel and the packets the same in each run. Each test closes its visit itself at
 * the end.
 */
import { expect, test } from 'vitest';
import { HOUR_IN_DIAMONDS } from '#content/tables/curves';
import { lanternFeastIds } from '#content/tables/ids';
import { priceOf } from '#content/tables/shops';
import type { WheelRecord } from '#festivals/lanternWheel/records';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { table } from '#framework/table';
import { OneDay, OneHour, OneSecond } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { connect, type Guest, visitAs } from '#server/testing';
import { midnightBefore } from '#server/wallClock';

const { wheel, packets, hours } = lanternFeastIds;
const { ITEM_DIAMOND } = itemIds;

const claim = (guest: Guest, actId: number, args?: unknown) =>
  guest.ask(route.claimActivity, args === undefined ? { actId } : { actId, args });

// The wheel

test('one turn a day is free; lanterns count for chests, and the news come when the light stands still', async () => {
  // One hour past midnight, so that the day does not turn until the test wants it to.
  let now = midnightBefore(Date.now()) + OneHour;
  const { document, guest, server, end } = await visitAs('somebody', { runs: [wheel], seed: 3, now: () => now });
  await guest.ask(route.switchChannel, { channel: 'lanternR', switch: 1, inZone: true });
  // Reads the record anew at each call, as a turn or a new day may have replaced it.
  const record = (): WheelRecord => document.activity[wheel].record ?? {};
  const diamonds = () => countOf(document, ITEM_DIAMOND);
  const turn = (act: string) => claim(guest, wheel, { act });
  const before = diamonds();
  const first = await turn('r1');
  const [lit] = first.lanternIdx as number[];
  // The free turn pays what the table holds for the lantern that was lit, and its time is kept in
  // `t`.
  expect([first.reward, record().t]).toEqual([
    table.getFromGroup('lanternFestivalTurntable', wheel, lit).rewards.map((thing) => [...thing]),
    now,
  ]);
  // Nobody hears of the prize yet; the news arrive with the sync three seconds later.
  expect(guest.pushes.some(({ lanternR }) => lanternR)).toBe(false);
  now += 3 * OneSecond;
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(guest.pushes.filter(({ lanternR }) => lanternR)).toEqual([{ lanternR: [`${lit}`, document.nickName] }]);

  const bag = diamonds();
  expect(bag).toBeGreaterThanOrEqual(before);
  // Sets the diamonds to exactly the price of ten turns. All of them are spent, so what the bag
  // holds afterwards is what the turns have won.
  grant(document, [[ITEM_DIAMOND, 10 * HOUR_IN_DIAMONDS - bag]]);
  const ten = await turn('r10');
  const won = (ten.reward as [number, number][]).find(([id]) => id === ITEM_DIAMOND)?.[1] ?? 0;
  // The free turn counts as well: 1 and 10 make 11.
  expect([(ten.lanternIdx as number[]).length, diamonds(), record().cnt]).toEqual([10, won, 11]);
  const chests: unknown[] = [];
  for (const id of [1, 1, 2, 9]) chests.push((await claim(guest, wheel, { act: 'c', id })).code);
  // Chest 1 opens once; asking again, or asking for chest 2 or 9, gives the same refusal.
  expect(chests).toEqual([code.OK, code.CANT_CLAIM, code.CANT_CLAIM, code.CANT_CLAIM]);

  const isFreeAfter = async (ms: number, language?: string) => {
    // A call without a language overwrites the earlier one with undefined, so the korean clock
    // holds for a single look.
    Object.assign(server.world.players.get(document.userId) ?? {}, { language });
    now += ms;
    await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
    // The turn is free again once the time of the last free one has gone from the record.
    return !record().t;
  };
  // From a little after one o'clock this leads to a little after noon, still on the same day.
  const noon = 11 * OneHour;
  expect([await isFreeAfter(noon), await isFreeAfter(0, 'korea'), await isFreeAfter(noon + OneHour)]).toEqual([
    ...[false, true, true],
  ]);
  await turn('r1');
  // The turn was taken just after midnight, so eleven hours later it is the same day, and a day
  // after that the next.
  expect([await isFreeAfter(noon), await isFreeAfter(OneDay)]).toEqual([false, true]);
  await end();
});

test('a lantern is worth what it takes', () => {
  const lanterns = Object.values(table.getGroup('lanternFestivalTurntable', wheel) ?? {});
  const all = lanterns.reduce((sum, { weight }) => sum + weight, 0);
  // The mean price of a turn's prize: with weights 1 and 3 and prices 400 and 80 it is 100 + 60 =
  // 160. Only the first reward of a lantern is priced.
  const worth = lanterns.reduce((sum, { rewards, weight }) => sum + (weight * priceOf(rewards[0])) / all, 0);
  expect(lanterns).toHaveLength(12);
  // The mean may differ from HOUR_IN_DIAMONDS by less than five percent either way.
  expect(Math.abs(worth / HOUR_IN_DIAMONDS - 1)).toBeLessThan(0.05);
});

// Red packets

type Packets = Record<string, { cu: string[]; t: number }>;

test('who pays hands out a packet; others catch a share, once, and the last ones hear that it is empty', async () => {
  const { server, guest, document, end } = await visitAs('giver', { runs: [packets], seed: 3 });
  const enter = async (id: string) => {
    const guest = await connect(server);
    await guest.ask(route.login, { id, zone: '1' });
    return guest;
  };
  const other = await enter('catcher');
  const given = (await claim(guest, packets, { act: 'query' })).act as Packets;
  // A packet has shares left while fewer names stand in `cu` than `t` allows: the first and the
  // third are open, the second is empty.
  expect(Object.values(given).map(({ cu, t }) => cu.length < t)).toEqual([true, false, true]);

  await guest.ask(route.pay, { id: 1, channel: 'default', chargeType: 'undefined' });
  await guest.ask(route.queryEntry);
  await other.ask(route.queryEntry);
  // Pushes without `zr` are left out; each of the others holds the kind of news, the key and the
  // packet.
  const news = other.pushes.flatMap(({ zr }) => (zr ? [zr as [string, string, { n: string }]] : []));
  expect(news.map(([kind, , packet]) => [kind, packet.n])).toEqual([['new', document.nickName]]);
  // The key of the new packet is known only from the news, and the claims below need it.
  const [[, key]] = news;
  const caught = await claim(other, packets, { act: 'claim', key });
  expect([caught.code, (caught.reward as unknown[]).length]).toEqual([code.OK, 1]);
  expect((await claim(other, packets, { act: 'claim', key })).code).toBe(code.ALREADY_CLAIMED);
  // The second packet was empty from the start.
  expect((await claim(other, packets, { act: 'claim', key: '2' })).code).toBe(code.SOLD_OUT);

  const late = [await enter('third'), await enter('fourth'), await enter('fifth')];
  const codes: unknown[] = [];
  // One after another, since the order decides who goes without: four shares are left in the third
  // packet, and the fifth guest finds none.
  for (const one of [guest, other, ...late]) codes.push((await claim(one, packets, { act: 'claim', key: '3' })).code);
  expect(codes).toEqual([code.OK, code.OK, code.OK, code.OK, code.SOLD_OUT]);
  expect(other.pushes).toContainEqual({ zr: ['empty', '3'] });
  // These four connections were opened beside the visit, so they are closed by hand before it
  // ends.
  for (const one of [other, ...late]) one.client.disconnect();
  await end();
});

test('where no packets fall the list is empty, and nothing else is answered', async () => {
  const { guest, end } = await visitAs('somebody', { day: 1 });
  // The query is answered even while the activity is not running; a claim is refused.
  expect(await claim(guest, packets, { act: 'query' })).toMatchObject({ code: code.OK, act: {} });
  expect((await claim(guest, packets, { act: 'claim', key: '1' })).code).toBe(code.ACTIVITY_END);
  await end();
});

test('the realm gives at its hours, by the clock of the player', async () => {
  const noon = midnightBefore(Date.now()) + 12 * OneHour;
  let now = noon;
  const { guest, end } = await visitAs('somebody', { runs: [hours], now: () => now });
  const answers: unknown[] = [];
  // The zone is given in minutes, negative towards the east: -480 is eight hours ahead of UTC, and
  // -840 fourteen.
  const look = async (time: number, timeZone = -480) => {
    // Sets the clock instead of adding to it, so a later look may lie before an earlier one.
    now = time;
    await guest.ask(route.sync, { timeStamp: now, timeZone });
    answers.push((await claim(guest, hours)).code);
  };
  await look(noon - 1);
  await look(noon);
  await look(noon + OneHour);
  await look(noon + 2 * OneHour);
  await look(noon + 2 * OneHour, -840); // six zones further east it is eight o'clock already
  // One o'clock is seven in the evening six zones further east. These hours have a gift of their
  // own, so the one claimed at noon does not stand in the way.
  await look(noon + OneHour, -840);
  await look(noon + OneDay);
  const { OK, CANT_CLAIM, ALREADY_CLAIMED } = code;
  // At two o'clock the noon gift is over, which differs from having claimed it; on the next day
  // noon gives again.
  expect(answers).toEqual([CANT_CLAIM, OK, ALREADY_CLAIMED, CANT_CLAIM, CANT_CLAIM, OK, OK]);
  await end();
});
