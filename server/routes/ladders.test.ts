/*
 * Plays ladders, shard purchases, quests and a newcomer's orders through requests of a guest, and
 * compares the replies with the player's document. `visit` opens a visit and keeps its closing
 * function in `end`, which runs after each test. To reach a late stage or a finished quest without
 * playing up to it, the tests write progress straight into the document before they ask.
 */
import { afterEach, expect, test } from 'vitest';
import { questId } from '#content/tables/events';
import { campsId, heroQuestId, ladderIds } from '#content/tables/ids';
import { blade, zhaoyun } from '#content/tables/shards';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { did } from '#server/deeds';
import { visitAs } from '#server/testing';
import type { ItemCount } from '#ui/rows/items';

let end: () => Promise<unknown>;
afterEach(() => end());

const wins = ({ data }: { data?: unknown }) => (data as { win: boolean }).win;

async function visit(account: string, runs: number[] = []) {
  const visit = await visitAs(account, { runs });
  end = visit.end;
  return visit;
}

const HEROES = ladderIds.zhaoyun;

test('a won stage pays and leads on, and behind the last one nobody fights', async () => {
  const { guest, document } = await visit('midway');
  const fight = () => guest.ask(route.claimActivity, { actId: HEROES, args: 'battle' });
  // The record names the stage to be fought next, so a victory at 1 leaves 2.
  document.activity[HEROES].record = { stage: 1 };
  const held = countOf(document, zhaoyun.shard);
  const won = await fight();
  expect([won.code, wins(won), document.activity[HEROES].record]).toEqual([0, true, { stage: 2 }]);
  // The first thing in the reward is the shard, as a pair of id and count.
  expect(countOf(document, zhaoyun.shard)).toBe(held + (won.reward as ItemCount[])[0][1]);

  // There is no stage 9 to fight, so the request fails before any fight.
  document.activity[HEROES].record = { stage: 9 };
  expect((await fight()).code).toBe(code.FAIL);
});

test('a lost stage moves nothing', async () => {
  const { guest, document } = await visit('early');
  const actId = ladderIds.lvbu;
  document.activity[actId].record = { stage: 8 };
  const lost = await guest.ask(route.claimActivity, { actId, args: 'battle' });
  // A defeat is still an answered fight: it has a result but no reward, and the record stays at 8.
  expect([wins(lost), lost.reward, document.activity[actId].record]).toEqual([false, undefined, { stage: 8 }]);
});

test('each faction has a ladder of its own', async () => {
  const { guest, document } = await visit('midway', [campsId]);
  // Here the argument is the number of the faction, not the word that starts a battle elsewhere.
  const fight = (args: unknown) => guest.ask(route.claimActivity, { actId: campsId, args });
  expect(wins(await fight(3))).toBe(true);
  expect(wins(await fight(3))).toBe(true);
  expect(wins(await fight(1))).toBe(true);
  // Camp records count the stages cleared: two victories against faction 3 and one against faction
  // 1. Faction 5 has no camp.
  expect(document.activity[campsId].record).toEqual({ stage: { 1: 1, 3: 2 } });
  expect((await fight(5)).code).toBe(code.FAIL);
});

test('what the ladder pays buys who waits at its top', async () => {
  const { guest, document } = await visit('midway');
  for (const { id, shard, price } of [zhaoyun, blade]) {
    const held = countOf(document, id);
    // Brings the bag to one shard below the price: with a price of 50 and 12 in the bag, 37 are
    // granted and 49 are held.
    grant(document, [[shard, price - 1 - countOf(document, shard)]]);
    expect((await guest.ask(route.itemBuy, { cid: id, count: 1 })).code).not.toBe(0);
    grant(document, [[shard, 1]]);
    expect((await guest.ask(route.itemBuy, { cid: id, count: 1 })).code).toBe(0);
    expect([countOf(document, shard), countOf(document, id)]).toEqual([0, held + 1]);
  }
});

test('the sage comes along when the others have been claimed', async () => {
  const { guest, document } = await visit('midway', [heroQuestId]);
  const quests = document.questActivity ?? {};
  const ids = [1, 2, 3, 4].map((place) => questId(heroQuestId, place));
  const claim = async (qid: number) => (await guest.ask(route.claimQuestActivity, { actId: heroQuestId, qid })).code;
  // Gives the first three quests progress without claiming them.
  for (const id of ids.slice(0, 3)) quests[id] = [99];
  // Progress of the others is not enough for the fourth; they must be claimed. The loop below
  // therefore has to reach it last.
  expect(await claim(ids[3])).toBe(code.CANT_CLAIM);
  for (const id of ids) expect(await claim(id)).toBe(0);
  expect(await claim(ids[3])).toBe(code.CANT_CLAIM);
});

test('a newcomer has six orders, and who was there before none', async () => {
  const { guest, document } = await visit('somebody new');
  expect(document.aquest?.[41]).toEqual([0]);
  // The stage is written by hand, so `did` has to report it before the order can be claimed.
  document.stage.stageId = 6;
  const before = countOf(document, itemIds.ITEM_HERO_RECRUIT);
  did(document, 'stage');
  const claim = async () => (await guest.ask(route.claimAquest, { id: 41 })).code;
  expect([await claim(), await claim()]).toEqual([0, code.CANT_CLAIM]);
  expect(countOf(document, itemIds.ITEM_HERO_RECRUIT)).toBe(before + 1);
  // The next visit overwrites `end`, so the first one must be closed here; afterEach closes only
  // the second.
  await end();
  const { document: veteran } = await visit('midway');
  expect(veteran.aquest?.[46]).toEqual([-1]);
});
