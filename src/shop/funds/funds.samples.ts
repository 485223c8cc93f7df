/*
 * Builds views of the fund pages in chosen states, ready to be looked at. Each sample first writes
 * the player's state and only then creates its view, because pages read that state while they are
 * built. Some views are created by their registered name through hub; others wrap a bare page in a
 * view of their own.
 */
import { createByName } from '#engine/registry';
import { kuser } from '#framework/kuser';
import { ScaleMode } from '#ui/layers';
import { View } from '#ui/view';
import { gradesOf } from './grades.ts';
import type { GradeItem, IrFundRebate, IrFundRebateGroup } from './irFundRebate.ts';
import { PanelBuyFundNotice } from './panelBuyFundNotice.ts';
import { WidgetLvFund_2, type WidgetRebate35_2_advance, WidgetStageFund_2 } from './rebateTree.ts';
import { WidgetStageFund_2new } from './widgetFundRebate.ts';

const stand = (state: object) => kuser.remote.apply(state);
/**
 * Counts as claimed the whole of the first grades and the first few milestones of the grade after
 * them. So claimed(1, 1, 1) holds all of grade 1 and one milestone of grade 2; when no grade
 * follows, nothing is added.
 */
const claimed = (type: number, grades: number, more = 0) => {
  const [before, next] = [gradesOf(type).slice(0, grades), gradesOf(type)[grades]];
  const rows = [...before.flatMap(({ rows }) => rows), ...(next?.rows.slice(0, more) ?? [])];
  return Object.fromEntries(rows.map(({ id }) => [id, 1]));
};
const STAGES = 'campaign.PanelNymphWish';
const hub = (name: string, ...args: unknown[]) => createByName<View>(name, ...args);

/** Two milestones of the second grade wait. */
export const rebate = () => {
  stand({ 'stage.stageId': 100, fundRebate: { 1: { gradeDict: { 1: 2 }, subDict: claimed(1, 1, 1) } } });
  return hub(STAGES, 1);
};
/**
 * The same milestones as in rebate, but with nothing bought, so the first grade is full and on
 * offer.
 */
export const rebateForSale = () => {
  stand({ 'stage.stageId': 100, fundRebate: { 1: { gradeDict: {}, subDict: claimed(1, 1, 1) } } });
  return hub(STAGES, 1);
};
/** It can be taken out, but only with a card. */
export const rebateNeedsCard = () => {
  // Grades 1 and 2 are paid out and the milestones of the third are claimed, which leaves the card
  // as the only thing lacking.
  stand({ level: 99, fundRebate: { 2: { gradeDict: { 1: 2, 2: 2 }, subDict: claimed(2, 3) } } });
  return hub(STAGES, 2);
};
export const rebateDone = () => {
  stand({ 'stage.stageId': 400, fundRebate: { 1: { gradeDict: { 1: 2, 2: 2, 3: 2 }, subDict: claimed(1, 3) } } });
  return hub(STAGES, 1);
};

const alone = (page: WidgetRebate35_2_advance) => {
  const view = new View({ scaleMode: ScaleMode.SCALE });
  view.addChild(Object.assign(page, { width: 800, height: 1132 }));
  return view;
};
export const stageTree = () => {
  stand({ 'stage.stageId': 100, fundRebate: { 1: { gradeDict: { 1: 2 }, subDict: claimed(1, 1, 1) } } });
  return alone(new WidgetStageFund_2());
};
export const levelTree = () => {
  stand({ level: 42, fundRebate: { 2: { gradeDict: {}, subDict: claimed(2, 1) } } });
  return alone(new WidgetLvFund_2());
};

/** A milestone was claimed. */
export const flight = () => {
  stand({ 'stage.stageId': 100, fundRebate: { 1: { gradeDict: { 1: 2 }, subDict: claimed(1, 1, 1) } } });
  const view = new View({ scaleMode: ScaleMode.SCALE });
  const page = view.addChild(Object.assign(new WidgetStageFund_2new(), { width: 800, height: 1132 }));
  view.setTimeout(
    () => {
      // The third argument rises from 1 to 3, so the second and third milestones of grade 2 become
      // claimed at once.
      stand({ 'fundRebate.1.subDict': claimed(1, 1, 3) });
      // No request is made here, so the callback that a real claim would hand on is called
      // directly, with the cell of the third milestone (index 2) as the start.
      const [, second] = page.ls.rows as IrFundRebateGroup[];
      (page.ls.data as GradeItem[])[1].stored((second.ls.rows as IrFundRebate[])[2].wgtItem2);
    },
    null,
    1000,
  );
  return view;
};

/**
 * Keys start at 1, as the ids do: firstRows(3, { low: 1 }) gives 1, 2 and 3, which share one and
 * the same object.
 */
const firstRows = (count: number, halves: object) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [i + 1, halves]));
const plan = (type: number, record: object) => stand({ balancePlan: { [type]: record } });

export const stageFund = () => {
  stand({ 'stage.stageId': 63 });
  plan(1, { claim: firstRows(3, { low: 1 }) });
  return hub('campaign.PanelCoceral', 5, 1);
};
export const stageFundBought = () => {
  stand({ 'stage.stageId': 63 });
  // Milestones 1 to 3 are used up, while the fourth has only its free half taken, so its bought
  // half is still open.
  plan(1, { buy: 1, claim: { ...firstRows(3, { low: 1, high: 1 }), 4: { low: 1 } } });
  return hub('campaign.PanelCoceral', 5, 1);
};
export const levelFund = () => {
  stand({ level: 42 });
  return hub('campaign.PanelCoceral', 5, 2);
};
export const notice = () => {
  stand({ level: 42 });
  return new PanelBuyFundNotice(2);
};
export const growth = () => {
  // Milestones 101 to 104 are claimed (3); 105 to 107 are bought but not taken.
  stand({
    level: 42,
    growthPlan: { 1: Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((i) => [100 + i, { state: i < 5 ? 3 : 0 }])) },
  });
  return hub('campaign.PanelWelfare', 2);
};
export const growthNotBought = () => {
  kuser.vip.oldVip = 0; // no rise to celebrate
  stand({ level: 42, vip: 0, growthPlan: {} });
  return hub('campaign.PanelWelfare', 2);
};

/**
 * Only the samples in this list get a seenAfter; flight is not among them.
 */
const samples = [
  rebate,
  rebateForSale,
  rebateNeedsCard,
  rebateDone,
  stageTree,
  levelTree,
  stageFund,
  stageFundBought,
  levelFund,
  notice,
  growth,
  growthNotBought,
];
for (const sample of samples) Object.assign(sample, { seenAfter: 12_000 });
