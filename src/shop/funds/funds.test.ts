/*
 * Checks the values behind the fund pages without any screen. Each test logs a player in with a
 * given state, pushes changes through kuser.remote.receive, and reads the states, red dots and
 * open flags that the managers derive from them. The managers must react to each push by
 * themselves, since nothing here asks them to update. The player is logged out after every test,
 * so that the next login starts with new managers.
 */
import { afterEach, expect, test } from 'vitest';
import { itemIds } from '#framework/def/items';
import { changeRow } from '#framework/fakeTables';
import { kuser } from '#framework/kuser';
import { table } from '#framework/table';
import { logIn, logOut } from '#player/fakeLogin';
import { GrowFundNew, StageFundManager } from './balancePlans.ts';
import { FakeStages } from './fakeStages.ts';
import { Fund, FundRebateManager } from './fundRebate.ts';
import { gradesOf } from './grades.ts';
import { GrowFund } from './growFund.ts';

/**
 * Answers from the player's state alone: a record under the id is enough and endTime is not looked
 * at, so { 14: { endTime: 1 } } counts as a card.
 */
class Cards {
  hasCard = (id: number) => !!kuser.remote.fetch('card', {})[id];
}

const managers = {
  'world.StageManager': FakeStages,
  'campaign.Card': Cards,
  'campaign.FundRebateManager': FundRebateManager,
  'campaign.StageFundManager': StageFundManager,
  'campaign.GrowFundNew': GrowFundNew,
  'campaign.GrowFund': GrowFund,
};
const enter = (remote: object) => logIn({ remote, managers });
afterEach(logOut);

const claimed = (rows: readonly { id: number }[]) => Object.fromEntries(rows.map(({ id }) => [id, 1]));

test('milestones and grades of a rebate follow what was passed, claimed and bought', () => {
  const [first, second, third] = gradesOf(Fund.stages);
  // A stage counts once it is passed, so the stage is one beyond the third milestone. Three
  // milestones then wait (3), the fourth is ahead (2), and no grade is complete (-1).
  const { fundRebate } = enter({ stage: { stageId: first.rows[2].cnt + 1 } });
  const grades = () => Object.values(fundRebate.gradeStates[1]).map(({ value }) => value);
  const dot = () => kuser.redot.fundRebate1?.value;
  expect([Object.values(fundRebate.subStates[1]).slice(0, 4), grades(), dot()]).toEqual([
    [3, 3, 3, 2],
    [-1, -1, -1],
    3,
  ]);
  const subDict = claimed([...first.rows, ...second.rows, ...third.rows]);
  // Every milestone is claimed but no grade is bought. The grades stand at 0, and a mere offer
  // does not light the dot.
  kuser.remote.receive({ 'stage.stageId': 500, 'fundRebate.1': { gradeDict: {}, subDict } });
  expect([grades(), dot()]).toEqual([[0, 0, 0], 0]);
  // Grade 1 is paid out (2) and grade 2 is bought and waits (1), so the dot counts one.
  kuser.remote.receive({ 'fundRebate.1.gradeDict': { 1: 2, 2: 1 } });
  expect([grades(), dot()]).toEqual([[2, 1, 0], 1]);
});

test('a free grade waits, unless it asks for a VIP level or a card', () => {
  const [free] = gradesOf(Fund.levels);
  // Reads the state of the same grade before and after the player gets both VIP 3 and card 14. A
  // grade without needs waits from the start, [1, 1]; one with either need goes from 0 to 1.
  const standOf = (needs: object) => {
    for (const { id } of free.rows) changeRow('fundRebate', [Fund.levels, id], needs);
    const { fundRebate } = enter({ level: 99, fundRebate: { 2: { gradeDict: {}, subDict: claimed(free.rows) } } });
    const before = fundRebate.gradeStates[2][1].value;
    kuser.remote.receive({ vip: 3, card: { 14: { endTime: 1 } } });
    const after = fundRebate.gradeStates[2][1].value;
    // The function runs three times within one test, so each login is ended here and not left to
    // afterEach.
    logOut();
    return [before, after];
  };
  expect([standOf({}), standOf({ svip: 3 }), standOf({ card: 14 })]).toEqual([
    [1, 1],
    [0, 1],
    [0, 1],
  ]);
});

test('a plan offers what is free, then what was bought, and closes when it is used up', () => {
  const rows = Object.values(table.getGroup('balancePlan', 1) ?? {});
  const { stageFund } = enter({ stage: { stageId: rows[2].cnt + 1 } });
  const states = () => Object.values(stageFund.dsState).map(({ value }) => value);
  const dot = () => kuser.redot.stageFund?.value;
  expect([states().slice(0, 4), dot()]).toEqual([[1, 1, 1, 0], 3]);
  // Taking the free half leaves milestone 1 locked (4), and a locked milestone drops out of the
  // dot: 3 becomes 2.
  kuser.remote.receive({ balancePlan: { 1: { claim: { 1: { low: 1 } } } } });
  expect([states().slice(0, 4), dot()]).toEqual([[4, 1, 1, 0], 2]);
  // The purchase turns the locked milestone into one whose bought half waits (2). The other two
  // stay at 1, as their free halves come first.
  kuser.remote.receive({ 'balancePlan.1.buy': 1 });
  expect([states().slice(0, 4), dot()]).toEqual([[2, 1, 1, 0], 3]);
  // With both halves of each milestone taken, the only state left is 3, and the plan is no longer
  // open.
  const all = Object.fromEntries(rows.map(({ id }) => [id, { low: 1, high: 1 }]));
  kuser.remote.receive({ 'stage.stageId': 999, 'balancePlan.1.claim': all });
  expect([new Set(states()), dot(), kuser.open.stageFund?.value]).toEqual([new Set([3]), 0, 0]);
});

test('the plan for levels calls nobody who has not bought it', () => {
  const rows = Object.values(table.getGroup('balancePlan', 2) ?? {});
  changeRow('balancePlan', [2, rows[0].id], { low: [] }); // a column that it shares with the other plan
  // A level counts as soon as it is reached, so there is no + 1 here as there is for stages.
  const { growFundNew } = enter({ level: rows[2].cnt });
  const states = () => Object.values(growFundNew.dsState).map(({ value }) => value);
  expect([states().slice(0, 4), kuser.redot.growFundNew?.value]).toEqual([[4, 4, 4, 0], 0]);
  // Milestone 2 has its bought half taken (3), so of the three that were reached two are left to
  // call for.
  kuser.remote.receive({ balancePlan: { 2: { buy: 1, claim: { 2: { high: 1 } } } } });
  expect([states().slice(0, 4), kuser.redot.growFundNew?.value]).toEqual([[2, 3, 2, 0], 2]);
});

test('the growth plan counts what waits, and the first tier as long as it can be bought', () => {
  const rows = Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid }) => sid === 1);
  const stands = () => [kuser.redot.growFund?.value, kuser.open.growFund?.value];
  // The level reaches two milestones, but nothing is bought and 499 diamonds are one short of the
  // price, so nothing is counted.
  enter({ vip: 9, level: rows[1].count, inventory: { 1: { cid: itemIds.ITEM_DIAMOND, cnt: 499 } } });
  expect(stands()).toEqual([0, false]);
  kuser.remote.receive({ 'inventory.1.cnt': 500 });
  expect(stands()).toEqual([1, false]);
  const record = (state: number) => Object.fromEntries(rows.map(({ id }) => [id, { state }]));
  // Now the two milestones that were reached wait. The offer of the first tier no longer adds its
  // 1, because the tier has a record.
  kuser.remote.receive({ growthPlan: { 1: record(0) } });
  expect(stands()).toEqual([2, true]);
  kuser.remote.receive({ growthPlan: { 1: record(3) } });
  expect(stands()).toEqual([0, false]);
  // Drops the record of the first milestone. One without a record must count neither as waiting
  // nor as something still open, or the plan would never close for this player.
  const { [rows[0].id]: _, ...older } = record(3); // bought before the table grew
  kuser.remote.receive({ growthPlan: { 1: older } });
  expect(stands()).toEqual([0, false]);
  logOut();
  // The tier is looked up during the update and must be allowed to be absent, even for a player
  // whose VIP level is high enough.
  changeRow('const', 'GROWTH_PLAN', null); // a world that does not sell them
  enter({ vip: 9 });
  expect(stands()).toEqual([0, false]);
});
