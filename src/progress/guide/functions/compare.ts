/**
 * Compares two loosely typed values by an operator given as text. Both become numbers first; a
 * missing one becomes NaN, for which only '!=' holds. An operator not in the table gives false.
 */
const operators: Readonly<Record<string, (value: number, target: number) => boolean>> = {
  '>=': (value, target) => value >= target,
  '>': (value, target) => value > target,
  '<=': (value, target) => value <= target,
  '<': (value, target) => value < target,
  '==': (value, target) => value === target,
  '!=': (value, target) => value !== target,
};

/** What is missing differs from everything, and a yes counts as 1. */
export function compare(value: unknown, target: unknown, operator = '>='): boolean {
  if (!Object.hasOwn(operators, operator)) return false;
  return operators[operator](numberOf(value), numberOf(target));
}

const numberOf = (value: unknown): number =>
  value === undefined || value === null ? Number.NaN : Number(value as number);
