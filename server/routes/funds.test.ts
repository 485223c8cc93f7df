/*
 * Plays a newcomer through the fund routes and checks the reply codes together with what the
 * player's document holds afterwards. A new visit is made before each test, and its guest and
 * document are shared through the variables below. Stages, level and VIP are written straight into
 * that document, which the routes then read, while purchases go through the pay route and open the
 * claims that depend on them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { countOf, grant } from '#server/bag';
import { type Guest, type Visit, visitAs } from '#server/testing';
import { gradesOf } from '#shop/funds/grades';

const { ITEM_DIAMOND } = itemIds;
/**
 * The numbers that the routes take as type: 1 is measured in stages, 2 in levels.
 */
const [STAGES, LEVELS] = [1, 2];

let visit: Visit;
let guest: Guest;
let document: PlayerDocument;

beforeEach(async () => {
  visit = await visitAs('newcomer');
  // The parentheses are needed, since a statement that starts with a brace would be read as a
  // block.
  ({ guest, document } = visit);
});
afterEach(() => visit.end());

/**
 * In chargeType the words after the fund's name choose type and grade, as in fundRebate_1_2; a
 * plan is chosen by subId instead.
 */
const order = (id: number, chargeType: string, subId?: number) =>
  guest.ask(route.pay, { id, channel: 'default', chargeType, subId });
const diamonds = () => countOf(document, ITEM_DIAMOND);
const codeOf = async (reply: Promise<object>) => ((await reply) as { code: number }).code;
const passes = (stages: number) => Object.assign(document.stage, { stageId: stages + 1 });

const { SDK_PAY_FAILED, INVEST_HASBUY, CANT_CLAIM } = code;

test('a grade is climbed, bought and claimed, each of it once', async () => {
  const [first, second, third] = gradesOf(STAGES);
  const [payId, nextPayId] = [first.rids[0], second.rids[0]];
  const climb = async (rows: { id: number }[]) => {
    for (const { id } of rows) expect(await codeOf(guest.ask(route.fundRebateClaimSub, { type: STAGES, id }))).toBe(0);
  };
  // The fallback is there for the type of at(). The refusal below needs the last milestone to ask
  // for more stages than the first.
  const [start, end] = [first.rows[0], first.rows.at(-1) ?? first.rows[0]];
  passes(start.cnt);
  expect(await codeOf(guest.ask(route.fundRebateClaimSub, { type: STAGES, id: end.id }))).toBe(CANT_CLAIM);
  await climb([start]);
  expect(await codeOf(guest.ask(route.fundRebateClaimSub, { type: STAGES, id: start.id }))).toBe(CANT_CLAIM);
  // One milestone of the grade is claimed but the rest are not, so isReady still turns the
  // purchase down.
  expect(await codeOf(order(payId, 'fundRebate_1_1'))).toBe(SDK_PAY_FAILED);

  passes(1000);
  // The first milestone is left out because it was claimed above, and a second claim would not
  // answer 0.
  await climb([...first.rows.slice(1), ...second.rows, ...third.rows]);
  // A deep copy, because the document is changed in place and would otherwise be compared with
  // itself.
  const before = structuredClone(document);
  const lies: [number, string][] = [
    [payId, 'fundRebate_1_2'], // the price of a cheaper one
    [payId, 'fundRebate_1_9'],
    [payId, 'fundRebate___proto___1'],
    [payId, 'fundRebate'],
    [third.rids[0], 'fundRebate_1_3'], // it asks for a VIP level
  ];
  for (const lie of lies) expect(await codeOf(order(...lie)), `${lie}`).toBe(SDK_PAY_FAILED);
  // All milestones are claimed by now, so what is lacking here is the purchase.
  expect(await codeOf(guest.ask(route.fundRebateClaimGrade, { type: STAGES, grade: 1 }))).toBe(CANT_CLAIM);
  expect(document).toEqual(before);

  expect(await codeOf(order(payId, 'fundRebate_1_1'))).toBe(0);
  expect(await codeOf(order(payId, 'fundRebate_1_1'))).toBe(INVEST_HASBUY);
  // Counted after the milestones have paid, so that the difference holds the grade's reward alone.
  const held = diamonds();
  expect(await codeOf(guest.ask(route.fundRebateClaimGrade, { type: STAGES, grade: 1 }))).toBe(0);
  const stored = first.rows.reduce((sum, { high }) => sum + high[0][1], 0);
  expect(diamonds() - held).toBe(stored);
  expect(await codeOf(guest.ask(route.fundRebateClaimGrade, { type: STAGES, grade: 1 }))).toBe(CANT_CLAIM);
  // A grade that has paid out still counts as bought, so it cannot be paid for again.
  expect(await codeOf(order(payId, 'fundRebate_1_1'))).toBe(INVEST_HASBUY);
  expect(await codeOf(order(nextPayId, 'fundRebate_1_2'))).toBe(0);
  // Grade 1 is bought and paid out (2), grade 2 is bought and still waits for its claim (1).
  expect(document.fundRebate?.[STAGES].gradeDict).toEqual({ 1: 2, 2: 1 });
});

test('a free grade needs no money, but all its milestones', async () => {
  const [free] = gradesOf(LEVELS);
  document.level = 99;
  const claim = () => codeOf(guest.ask(route.fundRebateClaimGrade, { type: LEVELS, grade: 1 }));
  expect(await claim()).toBe(CANT_CLAIM);
  for (const { id } of free.rows) await guest.ask(route.fundRebateClaimSub, { type: LEVELS, id });
  // The awaits in the array run from left to right, so the first claim succeeds and the second
  // finds it done.
  expect([await claim(), await claim()]).toEqual([0, CANT_CLAIM]);
});

test('one claim of a plan gives what is due: what is free, and what was bought', async () => {
  const rows = Object.values(table.getGroup('balancePlan', STAGES) ?? {});
  const payId = table.get('const', 'BALANCE_PLAN_1').value as number[];
  // Exactly enough for the second milestone, which leaves the third out of reach.
  passes(rows[1].cnt);
  const claim = async (id: number) => {
    const reply = await guest.ask(route.claimBalancePlan, { type: STAGES, id });
    return reply.code === 0 ? reply.reward : reply.code;
  };
  expect([await claim(1), await claim(1), await claim(3)]).toEqual([rows[0].low, CANT_CLAIM, CANT_CLAIM]);
  // The pay id belongs to plan 1 while subId names plan 2; the next order has the right plan and a
  // wrong id.
  expect(await codeOf(order(payId[0], 'balancePlan', 2))).toBe(SDK_PAY_FAILED);
  expect(await codeOf(order(1, 'balancePlan', 1))).toBe(SDK_PAY_FAILED);
  expect(await codeOf(order(payId[0], 'balancePlan', 1))).toBe(0);
  expect(await codeOf(order(payId[0], 'balancePlan', 1))).toBe(INVEST_HASBUY);
  // Milestone 1 gave its free part before the purchase, so now it gives only the paid one;
  // milestone 2 gives both at once.
  expect([await claim(1), await claim(2), await claim(2)]).toEqual([
    rows[0].high,
    [...(rows[1].low ?? []), ...rows[1].high],
    CANT_CLAIM,
  ]);
});

test('a tier of the growth plan is bought for diamonds, by those who may', async () => {
  const { value: tiers } = table.get('const', 'GROWTH_PLAN') as { value: [vip: number, tier: number, price: number][] };
  const [vip, tier, price] = tiers[1];
  const [first, second] = Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid }) => sid === tier);
  const buy = () => codeOf(guest.ask(route.buyGrowthPlan, { type: tier }));
  const claim = (qid: number) => codeOf(guest.ask(route.claimGrowthPlan, { type: tier, qid }));
  // Twice the price, so that the second purchase is refused for being a repeat and not for want of
  // diamonds.
  grant(document, [[ITEM_DIAMOND, 2 * price]]);
  const before = diamonds();
  expect([await claim(first.id), await buy()]).toEqual([CANT_CLAIM, code.VIP_NOET_ENOUGH]);
  // The level is just what the first milestone asks for, and the second must ask for more to be
  // refused.
  Object.assign(document, { vip, level: first.count });
  expect([await buy(), await buy()]).toEqual([0, INVEST_HASBUY]);
  expect([await claim(first.id), await claim(first.id), await claim(second.id)]).toEqual([0, CANT_CLAIM, CANT_CLAIM]);
  expect(before - diamonds()).toBe(price - first.fixedReward[0][1]);
});
