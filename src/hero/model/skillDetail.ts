/**
 * What a skill does, told with the numbers of its level.
 *
 * @namespace hero
 */
import type { Label } from '#engine/text/label';
import { exact, toPercent } from '#framework/helpers/numbers';
import { error } from '#framework/log';
import { str_s, str_ts } from '#framework/strings';
import { table } from '#framework/table';
import { TextScheme } from '#framework/text/textScheme';
import { getPropStr } from '#ui/texts/propertyTexts';
import type { EffectRow } from '../rows.ts';
import { valueAt } from './valueAt.ts';

/** "abs" and "x2". */
function modify(value: number, modifier = ''): number {
  // The whole word is compared before the prefix. "x2" turns 30 into 60, "abs" turns -15 into 15,
  // and an empty modifier leaves the value as it is.
  if (modifier === 'abs') return Math.abs(value);
  return modifier.startsWith('x') ? value * Number(modifier.slice(1)) : value;
}

/**
 * Math.floor would make 2 of a sum that floating point leaves just below 3, so the value passes
 * through exact first.
 */
const whole = (value: number) => String(Math.floor(exact(value)));

const formats: Readonly<Record<string, ((value: number) => string) | undefined>> = {
  '%': toPercent,
  '#': whole,
  '*': (value) => value.toFixed(2),
};

/** By the kind of an argument, which stands before its first colon. */
const kinds: Readonly<
  Record<string, ((effect: Partial<EffectRow>, level: number, more: string[]) => string) | undefined>
> = {
  // In "prop:12:atk:x2" the rest after the effect is ["atk", "x2"]. The key picks the same
  // property from the base and from what the levels add.
  prop: ({ property, propertyAdd }, level, [key, modifier]) =>
    getPropStr(key, modify(valueAt(level, property?.[key], propertyAdd?.[key]), modifier)),
  key: ({ keyBase, keyAdd }, level, [modifier]) => toPercent(modify(valueAt(level, keyBase, keyAdd), modifier)),
  power: ({ basePower, powerAdd }, level, [modifier]) => whole(modify(valueAt(level, basePower, powerAdd), modifier)),
  // A format that is not listed, or none at all, falls back to String, so the number is then told
  // without rounding.
  adjust: ({ adjustBase, adjustAdd }, level, [format, modifier]) =>
    (formats[format] ?? String)(modify(valueAt(level, adjustBase, adjustAdd), modifier)),
};

const templateOf = (skillId: number): string => table.get('skill', skillId, null)?.detail ?? '';

/** What each argument of the template says. */
export function tellArguments(skillId: number, level: number): Record<string, string> {
  const values: Record<string, string> = {};
  // Values are stored under the full argument name, because the template looks them up by that
  // same text.
  for (const name of new TextScheme(templateOf(skillId)).args) {
    const [kind, effect, ...more] = name.split(':');
    // The own-property check keeps inherited names such as "constructor" from passing for a kind.
    const tell = Object.hasOwn(kinds, kind) ? kinds[kind] : undefined;
    // Level 0 is told as level 1, since valueAt multiplies a plain gain by level - 1 and would
    // subtract one step. An effect without a row becomes an empty object, whose numbers come out
    // as 0. An unknown kind is logged and gets no value.
    if (tell) values[name] = tell(table.get('effect', effect, null) ?? {}, Math.max(level, 1), more);
    else error('skill detail: ', name, skillId);
  }
  return values;
}

export function getSkillDetail(skillId: number, level = 1): string {
  return str_s(templateOf(skillId), tellArguments(skillId, level));
}

const DESCRIPTION = 2480;

/** In the font of descriptions when no other one is named. */
export function setSkillDetailDesc(label: Label, skillId: number, level = 1, font = DESCRIPTION): void {
  str_ts(label, font, templateOf(skillId), tellArguments(skillId, level));
}
