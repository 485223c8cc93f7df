/** Funds: paid for once, they pay back as the player passes stages or rises. */
import { code } from '#framework/code';
import { itemIds } from '#framework/def/items';
import { getConst } from '#framework/lookups';
import type { PlayerDocument } from '#framework/protocol';
import { table } from '#framework/table';
import { route } from '#net/route';
import { answer, type Routes } from '#server/answer';
import { grant, type ItemPair, spend } from '#server/bag';
import { whole } from '#server/checks';
import { reaches } from '#server/quests';
import { sellNamed } from '#server/selling';
import { type Grade, gradesOf } from '#shop/funds/grades';
import { CLAIMED, type Tier } from '#shop/funds/records';
import { addInCost } from '#ui/costs/costLists';
import type { ItemCount } from '#ui/rows/items';

/** Of rebates and plans alike; the other one counts levels. */
const BY_STAGES = 1;
/**
 * What gradeDict holds for a grade; no entry means neither. Both values are truthy, so a plain
 * check for an entry finds bought and paid out grades alike.
 */
const [BOUGHT, DONE] = [1, 2];

/**
 * Any type other than 1 is measured in levels, so callers look up the table row or grade by type
 * first.
 */
const progressOf = (type: number, document: PlayerDocument): number =>
  reaches[type === BY_STAGES ? 'stage' : 'level'](document);

/**
 * The list that is granted is also the one sent back, so the player is shown what he got. Callers
 * mark the claim as done before they come here.
 */
function give(document: PlayerDocument, things: readonly ItemCount[]): { reward: ItemPair[] } {
  const reward: ItemPair[] = [];
  addInCost(reward, things);
  grant(document, reward);
  return { reward };
}

// Rebates

function rebateOf(document: PlayerDocument, type: number | string) {
  // Creates the missing records, so it is called when something is about to be written. The checks
  // read with optional chaining instead, and a refused call leaves no empty records behind.
  document.fundRebate ??= {};
  document.fundRebate[type] ??= { gradeDict: {}, subDict: {} };
  return document.fundRebate[type];
}

/**
 * Compared as strings because a purchase brings its words as text, '1', while a claim brings the
 * number 1.
 */
const findGrade = (type: number | string, grade: number | string): Grade | undefined =>
  gradesOf(type).find((one) => String(one.grade) === String(grade));

/** All its milestones were claimed, and the player is who the grade asks for. */
function isReady({ rows, svip = 0, card }: Grade, type: number | string, document: PlayerDocument, now: number) {
  const claimed = document.fundRebate?.[type]?.subDict ?? {};
  // A grade that names no card asks for none. Otherwise the card must end later than now; one that
  // ends at this very moment no longer counts.
  const hasCard = card === undefined || (document.card?.[card]?.endTime ?? 0) > now;
  return rows.every(({ id }) => claimed[id]) && document.vip >= svip && hasCard;
}

// A grade goes through three steps: its milestones are claimed, it is paid for here, and then
// fundRebateClaimGrade pays it out. An unknown grade has no pay ids at all.
sellNamed('fundRebate', {
  payIds: ({ words: [type, grade] }) => findGrade(type, grade)?.rids ?? [],
  refuse({ words: [type, word], document, now }) {
    const grade = findGrade(type, word);
    // Comes before the check of readiness, so a repeated purchase is told that it is bought
    // already.
    if (document.fundRebate?.[type]?.gradeDict[word]) return code.INVEST_HASBUY;
    return grade && isReady(grade, type, document, now) ? undefined : code.SDK_PAY_FAILED;
  },
  deliver({ words: [type, grade], document }) {
    // The purchase only marks the grade and hands out nothing itself; the reward waits for the
    // claim.
    rebateOf(document, type).gradeDict[grade] = BOUGHT;
    return [];
  },
});

// Plans

const payIdsOf = (plan?: string | number) => getConst<readonly number[]>(`BALANCE_PLAN_${plan}`, []);

function planOf(document: PlayerDocument, plan: string | number) {
  document.balancePlan ??= {};
  document.balancePlan[plan] ??= {};
  return document.balancePlan[plan];
}

sellNamed('balancePlan', {
  payIds: ({ subId }) => payIdsOf(subId),
  // Progress is not asked for: a plan may be bought before any of its milestones is reached.
  refuse: ({ subId = '', document }) => (document.balancePlan?.[subId]?.buy ? code.INVEST_HASBUY : undefined),
  deliver({ subId = '', document }) {
    // Milestones whose free part was taken earlier can now be claimed once more for the paid part.
    planOf(document, subId).buy = 1;
    return [];
  },
});

/**
 * Shared by all the refusals below, so no handler may write into it.
 */
const nothing = { code: code.CANT_CLAIM };

export default {
  [route.fundRebateClaimSub]: answer({ type: whole, id: whole }, ({ payload: { type, id }, document }) => {
    const row = table.getFromGroup('fundRebate', type, id, null);
    // Reaching the count exactly is enough. Unknown rows are refused here too, before rebateOf
    // could create a record for a type that does not exist.
    if (!row || progressOf(type, document) < row.cnt) return nothing;
    const { subDict } = rebateOf(document, type);
    if (subDict[id]) return nothing;
    // This entry stops a second claim and is also what isReady looks for when the grade is to be
    // bought.
    subDict[id] = 1;
    return give(document, row.low);
  }),

  [route.fundRebateClaimGrade]: answer({ type: whole, grade: whole }, ({ payload, document, world }) => {
    const { type } = payload;
    const grade = findGrade(type, payload.grade);
    const state = document.fundRebate?.[type]?.gradeDict[payload.grade];
    // A grade without pay ids skips the purchase, so its milestones, VIP level and card are
    // checked here; for a paid one, refuse has done that.
    const isFree = grade && !state && !grade.rids.length && isReady(grade, type, document, world.now());
    // A grade already paid out fails both ways: its state is not BOUGHT, and having a state it
    // cannot be free.
    if (!grade || (state !== BOUGHT && !isFree)) return nothing;
    rebateOf(document, type).gradeDict[grade.grade] = DONE;
    return give(
      document,
      grade.rows.flatMap(({ high }) => high),
    );
  }),

  /** What is free and what the plan pays, if both are due. */
  [route.claimBalancePlan]: answer({ type: whole, id: whole }, ({ payload: { type, id }, document }) => {
    const row = table.getFromGroup('balancePlan', type, id, null);
    if (!row || progressOf(type, document) < row.cnt) return nothing;
    const plan = document.balancePlan?.[type];
    const { low, high } = plan?.claim?.[id] ?? {};
    // Undefined when the free part was taken before or the row has none; the paid part also needs
    // the plan to be bought.
    const free = low ? undefined : row.low;
    const paid = high || !plan?.buy ? undefined : row.high;
    if (!free && !paid) return nothing;
    const { claim = {} } = planOf(document, type);
    // The entry is replaced whole, so earlier marks are carried over. If low was taken before the
    // purchase, a claim after it writes low 1 and high 1, but gives the high part alone.
    claim[id] = { ...((low || free) && { low: 1 }), ...((high || paid) && { high: 1 }) };
    // Put back because the default above is a new object that does not belong to the plan yet.
    planOf(document, type).claim = claim;
    return give(document, [...(free ?? []), ...(paid ?? [])]);
  }),

  [route.buyGrowthPlan]: answer({ type: whole }, ({ payload: { type }, document }) => {
    // Types count from 1 and the list from 0: type 2 reads entry 1, and type 0 finds nothing and
    // fails.
    const tier = getConst<readonly Tier[]>('GROWTH_PLAN', [])[type - 1];
    if (!tier) return { code: code.FAIL };
    const [vip, , price] = tier;
    if (document.growthPlan?.[type]) return { code: code.INVEST_HASBUY };
    if (document.vip < vip) return { code: code.VIP_NOET_ENOUGH };
    // Spending comes after all the other checks, so a refused purchase costs nothing.
    const short = spend(document, [[itemIds.ITEM_DIAMOND, price]]);
    if (short) return short;
    const milestones = Object.values(table.getAll('growth_plan') ?? {}).filter(({ sid }) => sid === type);
    // Each milestone of the tier gets its entry now. The claim relies on that: an entry under type
    // and qid proves that the tier was bought and that the milestone belongs to it.
    document.growthPlan = {
      ...document.growthPlan,
      [type]: Object.fromEntries(milestones.map(({ id }) => [id, { state: 0 }])),
    };
    return {};
  }),

  [route.claimGrowthPlan]: answer({ type: whole, qid: whole }, ({ payload: { type, qid }, document }) => {
    const row = table.get('growth_plan', qid, null);
    const milestone = document.growthPlan?.[type]?.[qid];
    if (!row || !milestone || milestone.state === CLAIMED || document.level < row.count) return nothing;
    // The milestone is the object inside the document, so setting its state is enough to keep it.
    milestone.state = CLAIMED;
    return give(document, row.fixedReward);
  }),
} satisfies Routes;
