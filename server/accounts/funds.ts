/** How far ready players are with their funds. */
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { gradesOf } from '#shop/funds/grades';
import { CLAIMED } from '#shop/funds/records';

type Funds = Pick<PlayerDocument, 'fundRebate' | 'balancePlan' | 'growthPlan'>;

/** The state of so many of them, in their order. */
const first = <T>(rows: readonly { id: number }[], count: number, state: T): Record<string, T> =>
  Object.fromEntries(rows.slice(0, count).map(({ id }) => [id, state]));

const milestones = (type: number) => gradesOf(type).flatMap(({ rows }) => rows);
const planned = (type: number) => Object.values(table.getGroup('balancePlan', type) ?? {});
const tier = (id: number, claimed: number) => {
  const rows = Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid }) => sid === id);
  return { ...first(rows, rows.length, { state: 0 }), ...first(rows, claimed, { state: CLAIMED }) };
};
const both = { low: 1, high: 1 };

/** One more stage, and the first vault is full; he has bought the plan for stages, and no other. */
export const begunFunds = (): Funds => ({
  fundRebate: { 1: { gradeDict: {}, subDict: first(milestones(1), 4, 1) } },
  balancePlan: { 1: { buy: 1, claim: { ...first(planned(1), 4, { low: 1 }), ...first(planned(1), 3, both) } } },
});

/** The last vault of the stages is full; all other funds have something left. */
export const grownFunds = (): Funds => ({
  fundRebate: {
    1: { gradeDict: { 1: 2, 2: 2 }, subDict: first(milestones(1), milestones(1).length, 1) },
    2: { gradeDict: { 1: 2 }, subDict: first(milestones(2), 6, 1) },
  },
  balancePlan: { 1: { buy: 1, claim: first(planned(1), 2, both) } },
  growthPlan: { 1: tier(1, 5) },
});
