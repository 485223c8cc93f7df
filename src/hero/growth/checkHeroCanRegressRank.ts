/** @namespace regress */
import { code } from '#framework/code';
import { showMessage } from '#ui/messages/prompts';

/** What is taken back, as the openers of the panels name it. */
export enum RegressKind {
  star = 1,
  refining = 2,
  breach = 4,
}

interface Target {
  /** of a hero */
  data?: { star?: number };
  /** of a piece */
  refineLevel?: number;
  breachLv?: number;
}

export function checkHeroCanRegressRank(target: Target, kind: RegressKind, tells = true): boolean {
  const levels = {
    [RegressKind.star]: target.data?.star,
    [RegressKind.refining]: target.refineLevel,
    [RegressKind.breach]: target.breachLv,
  };
  const can = (levels[kind] ?? 0) > 0;
  if (!can && tells) showMessage(code.CANTREGRESS);
  return can;
}
