/** The way through the lands, measured from its lower end: each land is so high, and its steps lie at these distances. */
import { baseOf, landOf, stepsOf } from './records.ts';

export const LAND = 1301;
/** From its lower edge to where its score begins. */
export const GROUND = 347;
const [FIRST, NEXT, LAST] = [510, 180, 500];

/** From one step to the next. */
export const distanceTo = (step: number): number => (step ? NEXT : FIRST);

/** How far somebody has come above the ground of his land. */
export function climbed(area: number, season: number, score: number): number {
  let base = baseOf(area, season);
  let height = 0;
  for (const [i, step] of stepsOf(area, season).entries()) {
    if (score < step.score) return height + ((score - base) / (step.score - base)) * distanceTo(i);
    height += distanceTo(i);
    base = step.score;
  }
  const border = landOf(area, season)?.upgradeScore ?? base;
  return height + LAST * Math.min((score - base) / (border - base || border), 1);
}

/** How far the page is turned up so that he sees the steps that he has taken. */
export function seenSteps(area: number, season: number, score: number): number {
  const steps = stepsOf(area, season);
  const taken = steps.filter((step) => score >= step.score).length;
  return NEXT * taken + (taken === steps.length ? 146 : 0);
}
