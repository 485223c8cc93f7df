/** @namespace global */

/**
 * Rounds to six decimals, which takes away what binary fractions leave behind: 170 * 0.7 is 118.99999999999999. Every
 * amount passes this before it is cut to a whole number or printed.
 */
export function exact(value: number): number {
  return Number(value.toFixed(6));
}

/** A number, or a text that is one from end to end. */
export function isNumeric(value: unknown): boolean {
  if (typeof value !== 'number' && typeof value !== 'string') return false;
  return !Number.isNaN(Number(value) - Number.parseFloat(String(value)));
}

/** A text that holds a whole number is none. */
export function isInteger(value: unknown): boolean {
  return typeof value === 'number' && Math.floor(value) === value;
}

/** A number cut towards zero; of a text the whole number that it begins with. */
export function roundToZero(value: number | string): number {
  return typeof value === 'string' ? Number.parseInt(value, 10) : Math.trunc(value);
}

export function clamp(value: number, low: number, high: number): number {
  if (value < low) return low;
  if (value > high) return high;
  return value;
}

export function nlerp(a: number, b: number, t: number): number {
  return (1 - t) * a + t * b;
}

/** Adds or subtracts with four exact decimals, for property percentages. */
export function numCount(a: number, b: number, operator: '+' | '-', scale = 10000): number {
  const [wholeA, wholeB] = [a, b].map((value) => Math.trunc(exact(value * scale)));
  return (operator === '+' ? wholeA + wholeB : wholeA - wholeB) / scale;
}

/** 0.12345 gives 12.35%. */
export function toPercent(value: number): string {
  return `${Math.round(exact(value * 10000)) / 100}%`;
}

/** Whole percents: 0.125 gives 13%. */
export function toPercent2(value: number): string {
  return `${Math.round(exact(value * 100))}%`;
}

export function compareNum(a: number, b: number): number {
  return a - b;
}
