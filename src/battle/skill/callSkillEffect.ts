/** @namespace battle */
import type { BattleUnit } from '../contracts/unit.ts';
import { blink, charge, freeze, grab, jump, projectile, push, revive, stun } from './actions.ts';

type SkillAction = (source: BattleUnit, target: BattleUnit, ...args: never[]) => unknown;

/** What an effect can do beside showing pictures, by its `func`. */
const actions = new Map<string, SkillAction>(
  Object.entries({ projectile, grab, charge, push, jump, stun, freeze, revive, blink }),
);

/** Other names, such as those of states, do nothing here. */
export function callSkillEffect(
  name: string,
  source: BattleUnit,
  target: BattleUnit,
  args: readonly unknown[] = [],
): void {
  actions.get(name)?.(source, target, ...(args as never[]));
}
