/*
 * These tests play through the first days of a carnival as the account 'early' and check what each
 * claim gives or refuses. Each test starts its own visit and closes it with `end`. Requests go
 * through the guest's routes, while the tests read the player's document directly and also write
 * to it, to set up a state without playing for it. Two of them hold the clock in a local `now`, so
 * that days pass only when the test adds them.
 */
import { expect, test } from 'vitest';
import { boxId, carnivalChestId, carnivalId } from '#content/tables/ids';
import { letterIds } from '#content/tables/social/mail';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { OneDay } from '#framework/time/serverTime';
import { route } from '#net/route';
import { countOf } from './bag.ts';
import { lettersOf } from './letters.ts';
import { visitAs } from './testing.ts';
import type { Player } from './world.ts';

const { ITEM_DIAMOND } = itemIds;
/** Of the first day. */
const [sign, quests] = [carnivalId + 11, carnivalId + 12];

test('each day opens at midnight; gifts, packs and chests are given once', async () => {
  let now = Date.UTC(2027, 0, 4, 4);
  const { guest, document, end } = await visitAs('early', { now: () => now }, '3');
  // Returns the reply's code with the net change in diamonds, so a pack that costs more than it
  // gives shows as a negative number and a refusal as 0.
  const claim = async (actId: number, args: unknown) => {
    const before = countOf(document, ITEM_DIAMOND);
    const { code } = await guest.ask(route.claimActivity, { actId, args });
    return [code, countOf(document, ITEM_DIAMOND) - before];
  };
  document.vip = 1;
  expect([await claim(sign, 1), await claim(sign, 1)]).toEqual([
    [0, 20],
    [code.CANT_CLAIM, 0],
  ]);
  expect([await claim(sign, 2), await claim(sign, 3)]).toEqual([
    [0, -113],
    [code.VIP_NOET_ENOUGH, 0],
  ]);
  // Only the two claims that succeeded are marked; the refused third left no trace.
  expect(document.activity[sign].record).toEqual({ claim: { 1: 1, 2: 1 } });

  const chests = () => document.activity[carnivalChestId].record;
  expect(chests()).toEqual({ cnt: 90, claim: { 1: 1 } });
  const quest = 100 * quests + 1;
  // Progress is written straight into the document, so the quest can be claimed at once without
  // doing what it asks.
  document.questActivity = { ...document.questActivity, [quest]: [1] };
  await guest.ask(route.claimQuestActivity, { actId: quests, qid: quest });
  // Claiming the quest lifts the chests' count from 90 to 100, and nothing of the score item stays
  // in the bag.
  expect([chests(), countOf(document, itemIds.ITEM_SEVENCARNIVAL_SCORE)]).toEqual([{ cnt: 100, claim: { 1: 1 } }, 0]);
  const chest = (id: number) => claim(carnivalChestId, { act: 'claim', id });
  expect([await chest(2), await chest(2), await chest(3)]).toEqual([
    [0, 20],
    [code.CANT_CLAIM, 0],
    [code.CANT_CLAIM, 0],
  ]);

  // Ids step by ten for each day: day 4 is `carnivalId + 40`, and its sign is `sign + 30`, that is
  // `carnivalId + 41`.
  const isOpen = (day: number) => `${carnivalId + 10 * day}` in document.activity;
  expect([3, 4].map(isOpen)).toEqual([true, false]);
  expect((await claim(sign + 30, 1))[0]).toBe(code.ACTIVITY_END);
  now += OneDay;
  // Day 4 is looked for only after a request at the new time; day 1 stays open beside it.
  await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect([1, 4, 5].map(isOpen)).toEqual([true, true, false]);
  expect(await claim(sign + 30, 1)).toEqual([0, 20]);
  await end();
});

test('chests that nobody has opened by the end come by letter, also after an absence', async () => {
  let now = Date.UTC(2027, 0, 4, 4);
  const { server, guest, document, end } = await visitAs('early', { now: () => now }, '3');
  // Chest 1 counts as taken, so the letter must hold only what the other chests reached by 145
  // would have given.
  document.activity[carnivalChestId].record = { cnt: 145, claim: { 1: 1 } };
  // nor has he fought the world boss: what waits there comes by such letters, too
  delete document.revolt;
  delete document.questRevolt;
  const letters = () => {
    const { players } = server.world;
    const box = lettersOf(players.get(document.userId) as Player);
    return [...box.values()].filter(({ template }) => template === letterIds.unclaimed);
  };
  now += 10 * OneDay;
  // The second sync shows that the letter is not sent again: the list below must hold exactly one.
  for (let i = 0; i < 2; i++) await guest.ask(route.sync, { timeStamp: now, timeZone: 0 });
  expect(letters().map(({ attach }) => attach)).toEqual([
    [
      [ITEM_DIAMOND, 50],
      [boxId(1), 3],
    ],
  ]);
  await end();
});

test('an advert moves the quests that ask for one, and no further than they ask', async () => {
  const { guest, document, end } = await visitAs('early', {}, '3');
  const adverts = 100 * quests + 7;
  // Two adverts are watched, but the quest's progress must stop at 1.
  await guest.ask(route.watchAdv, { type: 'carnival', args: {} });
  await guest.ask(route.watchAdv, { type: 'carnival', args: {} });
  expect(document.questActivity?.[adverts]).toEqual([1]);
  await end();
});
