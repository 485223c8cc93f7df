/**
 * Which skills one tap raises, and what that costs.
 *
 * @namespace hero2
 */

import { table } from '#framework/table';
import { addInCost, type Cost, minusInCost } from '#ui/costs/costLists';
import type { Skill } from '../model/skill.ts';
import type { SkillUpRow } from '../rows.ts';

/** As many levels as one request raises a skill by. */
const PASSES = 20;

export interface SkillPlan {
  cids: number[];
  /** levels to add, in the order of `cids` */
  upLvs: number[];
  costArr: Cost[];
}

export const skillUpRow = (level: number): SkillUpRow | null => table.get('skillUp', level, null);

/** What has no price is as high as it gets. */
export const checkCostExist = (row: SkillUpRow | null | undefined): row is SkillUpRow => !!row?.cost?.length;

const nextStep = (level: number, playerLevel: number): SkillUpRow | null => {
  const row = level > 0 ? skillUpRow(level) : null;
  return checkCostExist(row) && row.needLevel <= playerLevel ? row : null;
};

export const canRise = ({ dsLevel }: Skill, playerLevel: number): boolean => !!nextStep(dsLevel.value, playerLevel);

/** A level for each of them in turn, so that a short purse serves the first ones. `held` tells how much of a thing there is. */
export function planLevels(skills: readonly Skill[], playerLevel: number, held: (id: number) => number): SkillPlan {
  const costArr: Cost[] = [];
  const levels = skills.map(({ dsLevel }) => dsLevel.value);
  for (let pass = 0; pass < PASSES; pass++) {
    levels.forEach((level, i) => {
      const cost = nextStep(level, playerLevel)?.cost as Cost[] | undefined;
      if (!cost) return;
      addInCost(costArr, cost);
      if (costArr.some(([id, count]) => count > held(id))) minusInCost(costArr, cost);
      else levels[i]++;
    });
  }
  const raised = skills.flatMap(({ cid, dsLevel }, i) =>
    levels[i] > dsLevel.value ? [[cid, levels[i] - dsLevel.value]] : [],
  );
  return { cids: raised.map(([cid]) => cid), upLvs: raised.map(([, by]) => by), costArr };
}
