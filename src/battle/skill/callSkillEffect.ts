/** @namespace battle */
import type { BattleUnit } from '../contracts/unit.ts';

type SkillAction = (source: BattleUnit, target: BattleUnit, ...args: never[]) => unknown;

/** What an effect can do beside showing pictures, by its `func`. Still to be written. */
const actions = new Map<string, SkillAction>();

/** Other names, such as those of states, do nothing here. */
export function callSkillEffect(
  name: string,
  source: BattleUnit,
  target: BattleUnit,
  args: readonly unknown[] = [],
): void {
  actions.get(name)?.(source, target, ...(args as never[]));
}
