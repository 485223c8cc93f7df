/*
 * Plays the egg feast through a guest's requests and checks the replies against the document. Some
 * tests write hammers and eggs straight into the activity record, then smash one egg or all and
 * compare what is left. Another earns hammers by a quest and by paying, and expects them in the
 * record instead of the bag. The last one sends no request: it weighs the prize table against the
 * price of a hammer.
 */
import { expect, test } from 'vitest';
import { questId } from '#content/tables/events';
import { hammerId, moonEggIds } from '#content/tables/ids';
import { eggPrizes } from '#content/tables/moonEggs';
import { payFor } from '#content/tables/packagePrices';
import { priceOf } from '#content/tables/shops';
import type { EggRecord } from '#festivals/eggs/records';
import { code } from '#framework/code';
import { route } from '#net/route';
import { countOf } from '#server/bag';
import { visitAs } from '#server/testing';

const { eggs, quests, packages } = moonEggIds;
const NO_HAMMER = 4012;

async function visit() {
  const visit = await visitAs('somebody', { runs: [eggs, quests, packages], seed: 3 });
  // A function, because the handlers put a new record object in place of the old one; a reference
  // kept from before would show old values.
  const record = (): EggRecord => visit.document.activity[eggs].record ?? {};
  const smash = (args: unknown) => visit.guest.ask(route.claimActivity, { actId: eggs, args });
  return { ...visit, record, smash };
}

test('a hammer breaks an egg, and three broken ones are laid anew', async () => {
  const { document, record, smash, end } = await visit();
  document.activity[eggs].record = { hcnt: 3, egg: [0, 1, 0] };
  const codes: unknown[] = [];
  // Egg 1 is already broken, while 3 and -2 name no egg. Then 0 gives [1, 1, 0], 2 completes the
  // row and clears it to [0, 0, 0], and 1 leaves [0, 1, 0]. Only these three blows cost a hammer.
  for (const egg of [1, 3, -2, 0, 2, 1]) codes.push((await smash(egg)).code);
  expect(codes).toEqual([code.CANT_CLAIM, code.FAIL, code.FAIL, code.OK, code.OK, code.OK]);
  // The record is read before the last blow is asked for. That blow aims at a whole egg, so the
  // missing hammer is what refuses it.
  expect([record(), (await smash(0)).code]).toEqual([{ hcnt: 0, egg: [0, 1, 0] }, NO_HAMMER]);
  await end();
});

test('all hammers at once: the reward is that of so many eggs, and the lucky are told of', async () => {
  const { document, guest, record, smash, end } = await visit();
  // Joined before the smashing, since the notices compared below are read from the guest's pushes.
  await guest.ask(route.switchChannel, { channel: 'smashEgg', switch: 1, inZone: true });
  document.activity[eggs].record = { hcnt: 400, egg: [0, 1, 0] };
  const reply = await smash(-1);
  // Two blows complete [0, 1, 0] and clear it. The other 398 make 132 full rows and 2 more blows,
  // hence [1, 1, 0].
  expect([reply.code, reply.win, record()]).toEqual([code.OK, true, { hcnt: 0, egg: [1, 1, 0] }]);
  const reward = reply.reward as [number, number][];
  // Item 2 is the currency the prices are in, so its count is its worth; other things are priced.
  const worth = reward.reduce((sum, thing) => sum + (thing[0] === 2 ? thing[1] : priceOf(thing)), 0);
  expect(worth / 400).toBeGreaterThan(15);
  const { historyNotice } = await guest.ask(route.getHistoryNotice, { type: 'smashEgg' });
  const told = guest.pushes.flatMap(({ smashEgg }) => (smashEgg ? [smashEgg] : []));
  expect(told.length).toBeGreaterThan(0);
  expect((historyNotice as { msg: unknown }[]).at(-1)?.msg).toEqual(told.at(-1));
  await end();
});

test('hammers of quests and packages never lie in the bag', async () => {
  const { document, guest, record, end } = await visit();
  const before = record().hcnt ?? 0;
  const quest = questId(quests, 2);
  document.questActivity = { ...document.questActivity, [quest]: [99] };
  expect((await guest.ask(route.claimQuestActivity, { actId: quests, qid: quest })).code).toBe(code.OK);
  const order = { id: payFor(6), channel: 'default', chargeType: `${packages}`, subId: 1 };
  const codes: unknown[] = [];
  for (let i = 0; i < 4; i++) {
    codes.push((await guest.ask(route.pay, order)).code);
    // Delivery raises the count that refuses a further order, so each order is delivered before
    // the next is placed.
    await guest.ask(route.queryEntry);
  }
  expect(codes).toEqual([code.OK, code.OK, code.OK, code.INVEST_HASBUY]);
  // One hammer comes from the quest and five from each of three packages, so 16 are added, and the
  // bag holds none.
  expect([record().hcnt, countOf(document, hammerId)]).toEqual([before + 1 + 3 * 5, 0]);
  expect(document.activity[packages].record).toMatchObject({ recharge: { 1: 3 } });
  await end();
});

test('an egg holds what its hammer is worth', () => {
  const all = eggPrizes.reduce((sum, { weight }) => sum + weight, 0);
  const DIAMOND = 2;
  const worth = eggPrizes.reduce(
    (sum, { thing, weight }) => sum + weight * (thing[0] === DIAMOND ? thing[1] : priceOf(thing)),
    0,
  );
  // The weighted mean of the prizes may differ from a hammer's price by less than 3. A change to
  // weights or prizes can break this.
  expect(Math.abs(worth / all - priceOf([hammerId, 1]))).toBeLessThan(3);
});
