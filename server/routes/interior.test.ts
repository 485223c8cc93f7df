/*
 * Sends requests to a server started anew for each test and checks captives, visits and shared
 * boxes by the replies and by the players' documents. The server reads its time from `now`, and
 * Math.random is mocked, so a test decides for itself what hour it is and who is lucky. `now` is
 * never set back between tests, which is why times are reckoned from it and not from a fixed date.
 * A test enters as one or more accounts, then asks through the functions it got back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { heroNamed } from '#content/tables/cast';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { startServer } from '#server/start';
import { connect } from '#server/testing';

const HOUR = 3_600_000;
/**
 * A captive agrees when the number drawn is below his chance, so 0 wins against any chance above
 * zero, and 0.99 loses against any chance up to 0.99.
 */
const LUCKY = 0;
const UNLUCKY = 0.99;

let now = Date.now();
let server: Awaited<ReturnType<typeof startServer>>;
let chance = vi.spyOn(Math, 'random');
beforeEach(async () => {
  // The server starts before luck is fixed, so LUCKY holds only for what is drawn afterwards.
  server = await startServer({ now: () => now });
  chance = vi.spyOn(Math, 'random').mockReturnValue(LUCKY);
});
afterEach(async () => {
  vi.restoreAllMocks();
  await server.close();
});

async function enter(id: string, change: Partial<PlayerDocument> = {}) {
  const { ask, pushes } = await connect(server);
  await ask(route.login, { id, zone: '1' });
  const [{ document }] = server.world.account(id).players.values();
  // The change goes straight into the document the server works with, so it counts from the next
  // request on.
  Object.assign(document, change);
  const captives = async () => Object.entries((await ask(route.queryPoachHero, {})).poachHeroInfo as object);
  return { ask, pushes, document, captives };
}

/** What was to happen meanwhile is done before the next request. */
async function pass(time: number): Promise<void> {
  now += time;
  // A fresh connection asks here without a login, so no player of the test is touched by the
  // question itself.
  await (await connect(server)).ask(route.queryEntry);
}

test('a captive who agrees is in the bag, and his place is empty; one who does not has cost as much', async () => {
  const { ask, document, captives } = await enter('midway');
  const before = await captives();
  const [[key, { cid }]] = before;
  // The same key is used for all three calls: refused, won, and asked for again when he is gone.
  const call = () => ask(route.poachHero, { key: Number(key), onekey: 0 });
  const heroes = countOf(document, cid);

  chance.mockReturnValue(UNLUCKY);
  expect((await call()).reward).toEqual([]);
  // Counted after the refusal, so that the drop checked below is the cost of the second call
  // alone.
  const left = countOf(document, itemIds.ITEM_PERSTIGE);
  chance.mockReturnValue(LUCKY);
  expect(await call()).toMatchObject({ code: 0, reward: [[cid, 1]], capture: [] });
  expect(countOf(document, cid)).toBe(heroes + 1);
  expect(countOf(document, itemIds.ITEM_PERSTIGE)).toBeLessThan(left);
  expect(await captives()).toHaveLength(before.length - 1);
  // Winning him removed his key, so this call finds nobody and fails.
  expect((await call()).code).toBe(code.FAIL);
  const { historyPoachInfo } = await ask(route.queryHistoryPoach, {});
  expect(Object.values(historyPoachInfo as object)).toEqual([{ nickName: document.nickName, cid }]);
});

test('he hears only who has the office, and is gone after a day', async () => {
  const { ask, captives } = await enter('midway');
  const proud = (await captives()).find(([, { cid }]) => cid === heroNamed('zhangliao'));
  // His terms ask for a higher title than this player has, and luck, which is still on, does not
  // help.
  expect((await ask(route.poachHero, { key: Number(proud?.[0]), onekey: 0 })).code).toBe(code.FAIL);
  // Captives are keyed by the time they leave, and a day later the last of those times has passed.
  now += 24 * HOUR;
  expect(await captives()).toEqual([]);
});

test('who may ask on and on does so until the prestige ends, and pays for what was asked', async () => {
  const { ask, document, captives } = await enter('rich');
  const [[key]] = await captives();
  chance.mockReturnValue(UNLUCKY);
  // The asking goes on until the points run short. As earlier questions were paid for, the reply
  // is an empty reward and not the shortage.
  expect((await ask(route.poachHero, { key: Number(key), onekey: 1 })).reward).toEqual([]);
  expect(countOf(document, itemIds.ITEM_PERSTIGE)).toBeLessThan(40);
  // Now the very first question cannot be paid, so the shortage itself comes back.
  expect((await ask(route.poachHero, { key: Number(key), onekey: 0 })).code).not.toBe(0);
});

test('the first captive of all agrees when he is asked again', async () => {
  const { ask, document, captives } = await enter('somebody new', { level: 30, claimLootTs: now - 8 * HOUR });
  const { capture } = await ask(route.claimFarmReward, { type: 1, boss: false });
  // The first captive is reported as captured but does not stand in the list; he is asked for
  // under the key -1.
  expect([capture, await captives()]).toEqual([[document.firstNPoach?.cid], []]);
  chance.mockReturnValue(UNLUCKY);
  const call = () => ask(route.poachHero, { key: -1, onekey: 0 });
  // Luck is off for both calls: the first raises his count to 1 and fails, the second raises it to
  // 2, where he agrees without a draw.
  expect([(await call()).reward, (await call()).reward]).toEqual([[], [[document.firstNPoach?.cid, 1]]]);
  expect((await call()).code).toBe(code.FAIL);
});

test('a visit takes one chance, and leaves a bargain that can be bought once', async () => {
  const { ask, document } = await enter('rich');
  const open = async () =>
    Object.keys(((await ask(route.visitQuery, { tid: '100002' })).result as { evts: object }).evts);
  const before = await open();
  const { result } = await ask(route.lookfor, { id: 3 });
  const [[key]] = Object.entries((result as { evts: object }).evts);
  expect(await open()).toEqual([...before, key]);
  // One visit has been paid and four are left, which the loop at the end uses up before the
  // refusal.
  expect(countOf(document, itemIds.LOOKFOR)).toBe(4);

  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  const buy = () => ask(route.visitOp, { id: Number(key) });
  expect(await buy()).toMatchObject({ code: 0, index: 0, reward: [expect.any(Array)] });
  // The diamonds are read before the second purchase is sent, since the elements are evaluated in
  // order: 88 is the price of one.
  expect([countOf(document, itemIds.ITEM_DIAMOND), (await buy()).code]).toEqual([diamonds - 88, code.HAS_END]);
  for (let visit = 0; visit < 4; visit++) expect((await ask(route.lookfor, { id: 3 })).code).toBe(0);
  expect((await ask(route.lookfor, { id: 3 })).code).toBe(code.DOUNTVISIT_COUNT);
});

test('a box opens for three, each gets the same, and nobody twice', async () => {
  const owner = await enter('rich');
  const others = await Promise.all(['one', 'another'].map((id) => enter(id)));
  const box = 2;
  const join = ({ ask }: (typeof others)[number]) => ask(route.visitOp, { tid: '100002', id: box, act: 1 });
  const held = () => [owner, ...others].map(({ document }) => countOf(document, itemIds.ITEM_DIAMOND));
  const before = held();
  // The joins are awaited one by one, as their order decides the codes. The owner is refused
  // because he takes part anyway, and the first guest is refused on his second try.
  const codes = [await join(owner), await join(others[0]), await join(others[0]), await join(others[1])];
  expect(codes.map((reply) => reply.code)).toEqual([code.FAIL, 0, code.FAIL, 0]);
  await pass(3000);
  // The owner is paid like the two who joined, although his own join failed.
  expect(held()).toEqual(before.map((count) => count + 60));
  expect((await join(others[1])).code).toBe(code.HAS_END);
});

test('when nobody else is online, two people of the realm hear the call', async () => {
  const { ask, document } = await enter('rich');
  const diamonds = countOf(document, itemIds.ITEM_DIAMOND);
  expect((await ask(route.visitOp, { tid: '100002', id: 2, act: 2 })).code).toBe(0);
  await pass(7000);
  // Seven seconds after the call nothing has been paid yet; the eighth brings the 60 diamonds.
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBe(diamonds);
  await pass(1000);
  expect(countOf(document, itemIds.ITEM_DIAMOND)).toBe(diamonds + 60);
});
