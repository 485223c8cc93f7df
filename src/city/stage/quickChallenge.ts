import { sum } from '#framework/helpers/lists';
import { getConst } from '#framework/lookups';
import { table } from '#framework/table';
import { getArmyPower } from '#hero/properties/power';
import type { StageLine } from './lines.ts';

/** Constants of the lines: the stage above which the button comes, and how many stages have to be easy. */
const LIMITS: Record<StageLine, readonly [open: string, ahead: string]> = {
  1: ['ADV_QUICK_CHALLENGE_OPEN_STAGE', 'ADV_QUICK_CHALLENGE_LIMIT'],
  2: ['ADV_QUICK_CHALLENGE_OPEN_STAGE2', 'ADV_QUICK_CHALLENGE_LIMIT2'],
};

/** Whether the next stages are so easy for this power that they can be fought in one go. */
export function mayChallengeQuickly(line: StageLine, stageId: number, isPassLast: boolean, power: number): boolean {
  const ahead = getConst(LIMITS[line][1], 1);
  return !isPassLast && Array.from({ length: ahead }, (_, i) => stageId + i).every((id) => mayPass(line, id, power));
}

/** Whether this stage can be won in passing: who has begun goes on as far as his power reaches. */
export const mayPass = (line: StageLine, stageId: number, power: number): boolean =>
  stageId > getConst(LIMITS[line][0], 1) && isEasy(line, stageId, power);

/** As the danger sign says it before a battle. */
function isEasy(line: StageLine, stageId: number, power: number): boolean {
  const stage = table.getFromGroup('stage', line, stageId, null);
  if (!stage) return false;
  const [easy] = getConst('BATTLE_SIGN_POWER_RATIO', [1, 1, 1]);
  return !(sum(stage.Army.map((army) => getArmyPower(army))) / power > easy);
}
